/*
 * What the star maze's screens share: the types of their components, the way to the maze's data
 * and tables, and small helpers for pictures, counts and buffs.
 */
import { ResPath } from '../../../core/resPath';
import { StarCopyMgr } from '../../../data/config/stars/starCopyMgr';
import { type BuffData, BuffType } from '../../../data/nodes/stars/starCopyInfo';
import { StarCopyNode } from '../../../data/nodes/stars/starCopyNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { PageStarCopy } from '../../packages/PageStarCopy';

type Components = (typeof PageStarCopy)['components'];
/**
 * Takes a component's name in PageStarCopy and gives the type of its view, so a misspelt name
 * fails to compile.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const tables = StarCopyMgr.Instance;
export const MAZE_CHANGED = StarCopyNode.MSG_UPDATE_STARCOPY_INFO;

/**
 * Looked up at each call, so that importing this module doesn't need services.data to be ready.
 */
export const maze = () => services.data.starCopyNode;
export const mazePicture = (name: string) => `${ResPath.CommonUIPath}starcopy/${name}`;

/**
 * A count of 3 comes out green, 0 or less red.
 */
export const countText = (count: number) =>
  warpColorStr(count > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, shortNumberByUnit(count));

export function drawBuff(icon: Part<'BuffIcon'>, buff: BuffData): void {
  icon.m_icon.url = buff.icon ?? '';
  icon.m_negative.visible = buff.type === BuffType.negative;
}
