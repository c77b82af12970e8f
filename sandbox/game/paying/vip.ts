/*
 * Sells one gift per VIP level for diamonds and gives the office gift once for nothing. Both are
 * remembered in the same kept record, which the handlers check first and mark before they give.
 */
import { q_getvip, q_vip } from '../../../src/data/config/vipProtoManager';
import * as wire from '../../../src/protocol/recharge';
import { DIAMONDS } from '../../content/items';
import { PaidFunction } from '../../content/vip';
import { opensWhile } from '../functions';
import { on } from '../handlers';
import { keep } from '../player';
import { paidDiamonds, VIP_STEP } from '../recharge';
import { recordOf } from '../record';
import { refuse } from '../refuse';
import { give, pay } from '../wallet';

const gifts = keep('vipGifts', () => ({ levels: [] as number[], hasOfficeGift: false }));

on(wire.ReqVipInfosMsg, ({ player, send }) => {
  // The goal for level n is n times VIP_STEP: at VIP 2 it is three steps, less what has been paid
  // so far, and never below 0.
  const upgradeRequiresDimond = Math.max((player.vip + 1) * VIP_STEP - paidDiamonds(player), 0);
  send(new wire.ResVipInfosMsg({ vip: player.vip, upgradeRequiresDimond, vips: gifts(player).levels }));
});

on(wire.ReqRewardVipMsg, (turn, { vip }) => {
  const { levels } = gifts(turn.player);
  const row = q_vip.find(vip);
  if (!row || vip > turn.player.vip || levels.includes(vip)) return refuse(turn);
  // The level is marked after the payment has succeeded, so a player who is short of diamonds can
  // try again.
  if (!pay(turn, `${DIAMONDS},${row.q_award_rprice}`)) return;
  levels.push(vip);
  give(turn, row.q_award_warrior, { shownBy: wire.ResRewardVipMsg });
  turn.send(new wire.ResRewardVipMsg({ vip }));
});

opensWhile(PaidFunction.officeGift, ({ player }) => !gifts(player).hasOfficeGift);

on(wire.ReqVipGetFreeRewardMsg, turn => {
  const own = gifts(turn.player);
  const [offer] = q_getvip.values();
  // A record without guanzhiLv counts as level 0.
  if (own.hasOfficeGift || (recordOf(turn.player).guanzhiLv ?? 0) < offer.q_need_lv) return;
  own.hasOfficeGift = true;
  give(turn, offer.q_award, { shownBy: wire.ResVipGetFreeRewardMsg });
  turn.send(new wire.ResVipGetFreeRewardMsg());
});
