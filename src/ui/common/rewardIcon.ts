/*
 * Draws a received reward into an icon and lets a row of such icons pop in. The type of the reward
 * picks the drawing function, and a reward without a branch of its own, or without the data that
 * its branch needs, is drawn as an item. Timers and tweens both hang on the icon itself, which is
 * how a stop finds them.
 */
import { q_god_debris } from '../../data/config/godLookTables';
import { ItemProtoManager } from '../../data/config/itemProtoManager';
import { clock } from '../../platform/clock';
import type { View } from '../../platform/kit/package';
import type { DisplayNode } from '../../platform/node';
import { ease, stopTweens, tween } from '../../platform/tween';
import type { GodInfo } from '../../protocol/godRecords';
import { HeroClick, ItemClick } from '../framework/icons/clicks';
import { hallowsItemUI, magicWeaponUI, secretWeaponUI, skinIcon } from '../framework/icons/gearIcons';
import { godItemUI } from '../framework/icons/heroIcon';
import { itemUI, itemUICnt, itemUIType } from '../framework/icons/itemIcon';
import type { CommonCom } from '../packages/CommonCom';

export type RewardIcon = View<(typeof CommonCom)['components']['RewardIconCom']>;

/** Something that the player has got: an item unless `type` says otherwise. */
export interface GiftReward {
  type?: number;
  itemModelId?: number;
  /** The item of a table's row. */
  q_id?: number;
  num: number | bigint;
  multiple?: number;
  level?: number;
  star?: number;
  skinId?: number;
  fireLv?: number;
  god?: GodInfo;
}

const Kind = { hero: 2, magicWeapon: 3, hallow: 4, skin: 5, multiplied: 6, secretWeapon: 7 } as const;
const godPieces = 15;
const between = 100;
const popTime = 100;
const popFrom = 1.6;
const withName = 0;
const withoutName = 1;

export function showReward(icon: RewardIcon['m_icon'], reward: GiftReward): void {
  const { type, num, god = null, multiple = 1, level, star, skinId = 0, fireLv } = reward;
  // Only null or undefined passes on to the next field, so an id of 0 counts as given.
  const id = reward.itemModelId ?? reward.q_id ?? null;
  if (type === Kind.hero) {
    godItemUI(icon, id, null, null, HeroClick.tips, level, star, skinId, fireLv);
    return;
  }
  if (type === Kind.magicWeapon) magicWeaponUI(icon, god);
  else if (type === Kind.secretWeapon && god) secretWeaponUI(icon, god);
  else if (type === Kind.hallow && id !== null) hallowsItemUI(icon, id);
  else if (type === Kind.skin && id !== null) skinIcon(icon, id, num);
  else {
    itemUI(icon, id, null, ItemClick.tips);
    itemUICnt(icon, num);
  }
  // Type 6 with a multiple of 3 was drawn as an item above and now gets the label x3; with a
  // multiple of 1 it stays without one.
  const isMultiplied = type === Kind.multiplied && multiple > 1;
  itemUIType(icon, isMultiplied ? withName : withoutName);
  if (isMultiplied) icon.m_name.html = `x${multiple}`;
}

/** Marks pieces that are enough for a hero. */
export function showLucky(
  { m_lucky }: RewardIcon,
  { itemModelId = 0, num }: GiftReward,
  marks: boolean,
): void {
  const isPiece = marks && ItemProtoManager.Instance.getProto(itemModelId).q_type === godPieces;
  const needed = isPiece ? q_god_debris.find(itemModelId)?.q_needDebrisNum : undefined;
  // A need of 30 is met by exactly 30 pieces. Without a row there is no need to compare with, and
  // the mark stays hidden.
  m_lucky.visible = needed !== undefined && num >= needed;
}

/** Lets icons appear one after the other, each shrinking into its place. */
export function popIn(icon: DisplayNode, index: number): void {
  // An icon may be used again while its last round still runs, and the old timer would show it too
  // early.
  stopPopping(icon);
  icon.setPivot(0.5, 0.5);
  icon.setScale(popFrom);
  icon.visible = false;
  // Index 0 waits 0 ms and index 3 waits 300. A pop lasts 100 as well, so one ends about when the
  // next begins.
  clock.once(between * index, icon, () => {
    icon.visible = true;
    tween(icon, { scaleX: 1, scaleY: 1 }, popTime, { ease: ease.quadOut });
  });
}

/**
 * Size and visibility stay as they are, so an icon that is stopped before its turn remains hidden.
 */
export function stopPopping(icon: DisplayNode): void {
  clock.clearAll(icon);
  stopTweens(icon);
}
