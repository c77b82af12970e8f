/*
 * Draws one level of a secret order: its name, the score it needs, one normal reward and a list of
 * paid ones. drawReward works out for each reward whether it is claimed, locked or claimable, and
 * from that come the mask, the animation and what a tap does. Nothing is remembered between
 * drawings; the state is read from secretNode each time, so a row is up to date only after it is
 * drawn again.
 */
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { needOf, OrderKey, type OrderLevel } from '../../../data/config/secretOrderMgr';
import { PaidLine, RewardLine } from '../../../data/nodes/activities/secretDataNode';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { LvStr, numberPairs } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { fillList } from '../../common/activities/rewardIcons';
import { setTap } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { clearSleTween, itemSleTween } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { buySecretOrderDlg } from '../../framework/utils/uiOpeners';
import type { PageSecretOrder } from '../../packages/PageSecretOrder';
import { AbyssText, orders, scoreText } from './orders';

type Row = View<(typeof PageSecretOrder)['components']['OrderLevel']>;

/** The page of an order that is shown. */
export interface ShownPage {
  key: number;
  type: number;
  page: number;
  playBtnSound(): void;
}

const Mask = { claimable: Overlay.none, claimed: Overlay.ticked, locked: Overlay.locked } as const;

export function scoreIcon(key: number): string {
  // An unknown order, or one without a scoreItem, falls back to item 0.
  return itemIconUrl(orders[key]?.scoreItem?.() ?? 0);
}

export function drawLevel(row: Row, level: OrderLevel, shown: ShownPage): void {
  const { key, type, page } = shown;
  const { secretNode } = services.data;
  // Of the normal rewards only the first pair is used; if there is none, its cell is hidden below.
  const [normal] = numberPairs(level.q_normal_reward);
  const paid = numberPairs(level.q_secret_reward);
  // The comparison becomes index 0 or 1; a score equal to the need already counts as reached.
  row.m_get.selectedIndex = Number(secretNode.getValue(type, page) >= needOf(level));
  row.m_type.selectedIndex = Number(secretNode.ismultipage(type));
  row.m_n2.url = scoreIcon(key);
  row.m_n6.text = nameOf(key, level);
  row.m_n7.text = scoreText(key, needOf(level));
  row.m_n4.visible = !!normal;
  if (normal) drawReward(row.m_n4, normal, RewardLine.normal, level, shown);
  fillList(row.m_n5, paid, (cell, reward) => drawReward(cell, reward, RewardLine.paid, level, shown));
}

function nameOf(key: number, { q_lv, q_id }: OrderLevel): string {
  if (key === OrderKey.abyss) return langList('PageAbyssText')[AbyssText.passFloor];
  // The number is q_lv, or q_id where q_lv is 0 or missing.
  return key === OrderKey.expedition ? lang('secret_order4') : LvStr + (q_lv || q_id);
}

function drawReward(
  cell: Component,
  [item, count]: readonly number[],
  line: number,
  level: OrderLevel,
  shown: ShownPage,
): void {
  const { key, type, page } = shown;
  const { secretNode } = services.data;
  const paidLine = secretNode.extarOpen(type, page);
  const isPaid = line === RewardLine.paid;
  const isUnpaid = isPaid && paidLine !== PaidLine.open;
  let mask: number = Mask.claimable;
  // A claimed reward stays ticked whatever else holds. The flags are indexed 0 for the normal line
  // and 1 for the paid one. Otherwise a score of 30 for a need of 50 locks the reward, and so does
  // an unopened paid line even when the score is enough.
  if (secretNode.hasGetReward(type, page, level.q_id)[Number(isPaid)]) mask = Mask.claimed;
  else if (isUnpaid || secretNode.getValue(type, page) < needOf(level)) mask = Mask.locked;

  // A tap tells about the item, unless there is something better to do.
  showItem(cell, item, count);
  itemUIMask(cell, mask);
  // Rewards on an unopened paid line are animated too, although they can't be claimed yet. The
  // other branch clears the tween, as the same cell may have been animated at an earlier drawing.
  if (mask === Mask.claimable || isUnpaid) itemSleTween(cell);
  else clearSleTween(cell);

  if (mask === Mask.claimable) {
    setTap(cell, () => {
      shown.playBtnSound();
      // The line tells the server which of the two rewards of this level is meant.
      secretNode.ReqSecretReward(type, level.q_id, line, page);
    });
  } else if (mask === Mask.locked && isPaid && paidLine === PaidLine.locked) {
    // A locked paid reward leads to the purchase only while the line itself is PaidLine.locked. If
    // it is open and just the score is short, the tap isn't replaced.
    setTap(cell, () => {
      shown.playBtnSound();
      buySecretOrderDlg(key, page);
    });
  }
}
