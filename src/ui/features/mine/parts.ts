/*
 * Gathers the config table, the data node, the picture addresses and the portrait drawing that the
 * mine views share.
 */
import { ResPath } from '../../../core/resPath';
import { MineProtoMgr } from '../../../data/config/copies/mineProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { drawRoleHead } from '../../common/players/roleHead';
import type { PageMine } from '../../packages/PageMine';

// What several of the mine's screens need.

type Components = (typeof PageMine)['components'];
export type MineView<Name extends keyof Components> = View<Components[Name]>;

/** Whose mines are shown. */
export const Target = { own: 0, other: 1 } as const;

export const protos = MineProtoMgr.Instance;
/**
 * A function, unlike `protos`, so `services.data` is read at each call and not when the module
 * loads.
 */
export const mineNode = () => services.data.MineData;

export const minePicture = (file: string) => `${ResPath.CommonUIPath}mine/${file}`;
/**
 * The kind is first mapped to an item, whose icon then stands for the product.
 */
export const productIcon = (kind: number) => itemIconUrl(protos.getItemMid(kind));

/** A portrait that opens its owner's card. */
export function drawMiner(head: Component, bean: RoleSimpleBean): RoleInfo {
  // The tap handler reads the id from this same object, which the caller gets back too.
  const role = new RoleInfo(bean);
  drawRoleHead(head, role, () => mineNode().checkOtherPlayer(role.id));
  return role;
}
