/*
 * Animates the icons of a reward list and marks hero pieces on them. The timers and tweens of an
 * icon are kept under the icon itself, which lets `stopPopping` end them without any handle;
 * `popIn` calls it first, so an icon can be started again at any time.
 */
import { q_god_debris } from '../../../data/config/godLookTables';
import { q_god_rdebris } from '../../../data/config/gods/godGrowthTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ItemType } from '../../../data/config/itemTables';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import type { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';
import type { GiftReward } from '../../framework/icons/rewardList';
import type { CommonCom } from '../../packages/CommonCom';

export type RewardIcon = View<(typeof CommonCom)['components']['RewardIconCom']>;

const between = 100;
const popTime = 100;
const popFrom = 1.6;

/** Marks pieces that are enough for a hero. */
export function showLucky(
  { m_lucky }: RewardIcon,
  { itemModelId = 0, num }: GiftReward,
  marks: boolean,
): void {
  // Without `marks` no table is asked. Visibility is set in either case, as a reused row may still
  // show the mark. With 50 pieces needed, 50 are marked and 49 are not.
  const isPiece = marks && ItemProtoManager.Instance.getProto(itemModelId).q_type === ItemType.godPiece;
  const debris = isPiece && (q_god_rdebris.find(itemModelId) ?? q_god_debris.find(itemModelId));
  m_lucky.visible = !!debris && num >= debris.q_needDebrisNum;
}

/** Lets icons appear one after the other, each shrinking into its place. */
export function popIn(icon: DisplayNode, index: number): void {
  stopPopping(icon);
  icon.setPivot(0.5, 0.5);
  icon.setScale(popFrom);
  icon.visible = false;
  // The delay equals the length of the tween, so each icon starts as the one before it settles:
  // index 3 waits 300.
  clock.once(between * index, icon, () => {
    icon.visible = true;
    tween(icon, { scaleX: 1, scaleY: 1 }, popTime, { ease: ease.quadOut });
  });
}

/**
 * Leaves scale and visibility where they were; an icon stopped while waiting stays hidden until
 * `popIn` runs again.
 */
export function stopPopping(icon: DisplayNode): void {
  clock.clearAll(icon);
  stopTweens(icon);
}
