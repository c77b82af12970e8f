/*
 * Counts how often the player may still enter the daily copies, what the next entry costs and how
 * many he may buy. The server's panel and purchase answers fill a map by zone, while free entries
 * and prices come from the zone table, so the counts have a value even before an answer arrives.
 * Both kinds of answer renew the red point, which sums the entries of the zones within the
 * player's reach. Endings and rewards are not stored but passed on as events or shown in a dialog.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { numberPairs } from '../../../framework/utils/text';
import {
  ReqWingPanelInfoMsg,
  ResBuyCntInfoMsg,
  ResExpArriveTargetMsg,
  ResHurtRewardGoldSglMsg,
  ResWingDiffInfoUpdateMsg,
  ResWingFBDropsMsg,
  ResWingFbEndMsg,
  ResWingPanelInfoMsg,
  type WingDropInfo,
} from '../../../protocol/copies';
import { ResArenaRankPanelItemsMsg, ResEndPanelItemsGodsMsg } from '../../../protocol/zoneFight';
import type { WingFBInfo } from '../../../protocol/zoneRecords';
import { priceAt } from '../../config/arenas/ticketPrices';
import { dailyCopyOf, difficultiesOf, ZoneType } from '../../config/copies/dailyCopies';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { q_vip, VipProtoManager } from '../../config/vipProtoManager';
import { q_sglzone_cfg } from '../../config/zoneTables';
import { DataNode } from '../dataNode';

export type ExtraReward = ResHurtRewardGoldSglMsg | ResExpArriveTargetMsg | ResArenaRankPanelItemsMsg;

const RED_POINT = 149;

const zones = CopyAllProtoManager.Instance;
const freeEntries = (zoneId: number) => q_sglzone_cfg.find(zoneId)?.q_enter_num ?? 0;

/** The prices of a zone's purchases, from the day's first on. */
export const buyPricesOf = (zoneId: number): number[] =>
  numberPairs(q_sglzone_cfg.find(zoneId)?.q_buycost).flat();

/** The daily copies: how often the player may still enter each, and at what price. */
export class GemCopyDataNode extends DataNode {
  private readonly FBInfo = new Map<number, WingFBInfo>();
  private readonly DropInfo = new Map<number, readonly WingDropInfo[]>();

  init(): void {
    this.on(ResWingPanelInfoMsg, ResBuyCntInfoMsg, message => {
      // Stored first, because setRedPoint sums over this map.
      this.FBInfo.set(message.zoneId, message.WingFBInfo);
      this.setRedPoint();
    });
    this.on(ResWingFBDropsMsg, ({ zoneId, allDropinfos }) => this.DropInfo.set(zoneId, allDropinfos));
    this.on(ResWingFbEndMsg, message =>
      MsgDispatcher.Instance.sendEvent(Message.Wing_COPY_TIME_OVER, message),
    );
    this.on(ResWingDiffInfoUpdateMsg, ({ zoneId, diffMax }) => {
      // A zone that has not been told yet is passed over; its full answer brings the difficulty
      // along.
      const info = this.FBInfo.get(zoneId);
      if (info) info.diffMax = diffMax;
    });
    this.on(ResEndPanelItemsGodsMsg, message =>
      MsgDispatcher.Instance.sendEvent(Message.Copy_Reward, message),
    );
    this.on(ResHurtRewardGoldSglMsg, ResExpArriveTargetMsg, ResArenaRankPanelItemsMsg, message =>
      this.openExpReward(message),
    );
  }

  getFBInfo(zoneId: number): WingFBInfo | undefined {
    return this.FBInfo.get(zoneId);
  }

  getDropInfo(zoneId: number): readonly WingDropInfo[] | undefined {
    return this.DropInfo.get(zoneId);
  }

  /** The highest difficulty that the player has passed. */
  getMaxDiff(zoneId: number): number {
    return this.FBInfo.get(zoneId)?.diffMax ?? 0;
  }

  getLeftCnt(zoneId: number): number {
    // With 2 free entries, exTimes 1, 1 bought and 3 used, 2 + 1 + 1 - 3 leaves 1. Without an
    // answer the free entries alone count.
    const { exTimes = 0, buyTimes = 0, enterTimes = 0 } = this.FBInfo.get(zoneId) ?? {};
    return freeEntries(zoneId) + exTimes + buyTimes - enterTimes;
  }

  /** How often the player may still buy his way into a zone. */
  getLeftBuyCnt(zoneId: number): number {
    const info = this.FBInfo.get(zoneId);
    if (info) return info.buyTimesMax - info.buyTimes;
    // Before the first answer no purchase is known, so the whole limit of the player's VIP row
    // applies. The daily copy names the column to read; without a column or a row the limit is 0.
    const column = dailyCopyOf(zoneId)?.vipLimit;
    return (column && q_vip.find(services.data.CharactorInfo.vipLv)?.[column]) ?? 0;
  }

  /** The price of the next entry. */
  getFightCost(zoneId: number): number {
    const info = this.FBInfo.get(zoneId);
    if (!info || this.getLeftCnt(zoneId) > 0) return 0;
    // Counts the entries beyond the free and extra ones. With 2 free, 1 extra, 1 bought and 4
    // used, nothing is left and paid is 4 - 1 - 2 = 1, so one price has been used up and priceAt
    // is asked with 1.
    const paid = info.enterTimes - info.exTimes - freeEntries(zoneId);
    return paid < 0 ? 0 : priceAt(buyPricesOf(zoneId), paid);
  }

  isPowerEnough(zoneId: number): boolean {
    const power = Number(services.data.CharactorAllInfo?.totalFightPower ?? 0);
    // One difficulty within the player's power is enough. A zone without difficulties gives false.
    return difficultiesOf(zoneId).some(row => power >= row.q_limit_power);
  }

  /** Nothing is left, and no higher VIP level would help. */
  isLimitEnter(zoneId: number): boolean {
    const isTopVip = services.data.CharactorInfo.vipLv >= VipProtoManager.Instance.maxVIPLv;
    return isTopVip && this.getLeftCnt(zoneId) + this.getLeftBuyCnt(zoneId) <= 0;
  }

  get totalCnt(): number {
    return this.entriesLeftIn(zones.sglzone_cfg_daily);
  }

  /** The entries that the player is far and strong enough to use. */
  get totalLimitCnt(): number {
    const level = services.data.CharactorInfo?.level ?? 0;
    return this.entriesLeftIn(
      zones.sglzone_cfg_daily.filter(
        zone => level >= zone.q_limit_level && this.isPowerEnough(zone.q_zoneid),
      ),
    );
  }

  ReqAllCopyInfos(): void {
    // The answers come one by one, and each renews the red point, so its number may change several
    // times after this call.
    for (const { q_zoneid: zoneId, q_zonetype } of zones.sglzone_cfg_daily)
      if (q_zonetype !== ZoneType.statues) this.send(new ReqWingPanelInfoMsg({ zoneId }));
  }

  openExpReward(message: ExtraReward): void {
    // It comes as a fight is left, and stays above the window to which that leads back.
    services.openDialog(DialogWindowType.ExteaRewards, {
      args: { arr: message },
      scaleTween: true,
      sortingTop: true,
    });
  }

  private entriesLeftIn(rows: readonly { q_zoneid: number }[]): number {
    return rows.reduce((sum, zone) => sum + this.getLeftCnt(zone.q_zoneid), 0);
  }

  private setRedPoint(): void {
    // The sum itself is handed over, not a mere yes: 2 entries in one zone and 1 in another give
    // 3.
    services.data.RPData.clientSetRP(RED_POINT, this.totalLimitCnt);
  }
}
