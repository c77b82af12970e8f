import { playButtonSound } from '../../../core/soundType';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { Id } from '../../../data/config/table';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import { openGodDetailDialog } from '../utils/heroDialogs';
import { getItemDialogShow00, ItemOrigin } from '../utils/itemDialogs';
import { partsOf } from './parts';

/**
 * What a tap on an item's icon does: ten times the source, and for tips 0 to list the ways to get the item. Sources
 * from 3 on open the tips, in the form that suits the place (`ItemOrigin`).
 */
export const ItemClick = {
  none: 11,
  /** The handler that is given with the code. */
  own: 21,
  tipsAndWays: 30,
  tips: 31,
  inBag: 40,
  ofHero: 50,
} as const;

/** The same for the icon of a hero. Any other number does nothing. */
export const HeroClick = { none: 1, own: 2, tips: 3 } as const;

/** Owns the taps that icons have from here, so that the next filling finds and replaces them. */
const factory = {};

export type Handler<Args extends unknown[]> = (this: never, ...args: Args) => void;

/** Lets a tap on the icon do this, or nothing, in place of what an earlier filling wanted. */
export function setTap(icon: Component, fn?: () => void): void {
  const target = partsOf(icon).m_quality_frame ?? icon;
  target.offOwner(factory);
  if (fn) target.on('click', fn, factory);
}

/** The same for a tap anywhere on a cell. */
export function setCellTap(cell: Component, fn?: () => void): void {
  cell.offOwner(factory);
  if (fn) cell.on('click', fn, factory);
}

export function itemUIClick<Args extends unknown[]>(
  icon: Component,
  code: number = ItemClick.tipsAndWays,
  modelId: Id | null = null,
  logicId: bigint | null = null,
  caller: object | null = null,
  handler: Handler<Args> | null = null,
  ...args: Args
): void {
  const source = Math.floor(code / 10);
  if (source >= 3) setTap(icon, () => _itemShowTips(code % 10, source, modelId, logicId));
  else if (source === 2 && caller && handler) setTap(icon, () => handler.apply(caller as never, args));
  else setTap(icon);
}

export function _itemShowTips(
  detail: number,
  source: number,
  modelId: Id | null,
  logicId: bigint | null,
): void {
  playButtonSound();
  if (modelId === null && !logicId) {
    H5Console.log('itemRefID 和 itemID 都为null 不足以生成信息提示界面');
    return;
  }
  const items = ItemProtoManager.Instance;
  const held =
    (logicId ? items.getItemBySId(logicId) : undefined) ??
    (modelId === null ? undefined : items.getItemByMId(Number(modelId)));
  if (!held?.item_c || !held.item_s) {
    H5Console.log(`itemRefID ${modelId}  不足以生成信息提示界面`);
    return;
  }
  if (source === ItemOrigin.hero && !logicId) {
    H5Console.warn('天神装备的特殊提示类型 需要带物品的逻辑ID 当前逻辑ID为null');
  }
  getItemDialogShow00(held.item_s, { origin: source, extra: [logicId], showGetWays: detail === 0 });
}

export function godItemUIClick<Args extends unknown[]>(
  icon: Component,
  code: number = HeroClick.tips,
  modelId: Id | null = null,
  godId: bigint | null = null,
  ownerId: bigint | null = null,
  caller: object | null = null,
  handler: Handler<Args> | null = null,
  ...args: Args
): void {
  if (code === HeroClick.tips) setTap(icon, () => _godShowTips(modelId, ownerId ?? ownId(), godId));
  else if (code === HeroClick.own && caller && handler)
    setTap(icon, () => handler.apply(caller as never, args));
  else setTap(icon);
}

/** Tells all about a hero of a player. */
export function _godShowTips(modelId: Id | null, ownerId: bigint | null, godId: bigint | null): void {
  playButtonSound();
  openGodDetailDialog({ ownerId, godId, modelId: Number(modelId ?? 0) });
}

export const ownId = (): bigint | null => services.data.CharactorAllInfo?.personId ?? null;
