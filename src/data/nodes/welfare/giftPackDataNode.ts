/*
 * Keeps the limited packs the server offers, counts their time down, announces the first one that
 * is news, and records bought privilege cards. Pack messages share one handler, which first
 * charges the passed time to the packs held, then applies the message, then works out the longest
 * time left and runs the countdown loop only while that is above 0. A login empties the packs but
 * remembers which ones were already told of, until the first answers are complete. Cards have no
 * timer: what is left of them is computed from server time when asked.
 */
import { announce } from '../../../core/announcements';
import { GameConfig } from '../../../core/gameConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { DAY, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { inColor, UBB2HTML } from '../../../framework/utils/markup';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { rich } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import {
  type PrivilegeCardBuyRecord,
  ReqBuyPrivilegeCardMsg,
  ReqPrivileInfoMsg,
  ResBuyPrivilegeCardMsg,
  ResPrivileInfoMsg,
} from '../../../protocol/benefits';
import {
  type GiftPackDetailed,
  ResGiftPackRemovedMsg,
  ResGiftPackUpdateRemainingDataMsg,
  ResNewAvailableGiftPackMsg,
} from '../../../protocol/giftPack';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { FOR_EVER, q_giftpack, q_privilege } from '../../config/giftPackProtoManager';
import { q_god } from '../../config/godTables';
import { getQualityColor, getRarityName } from '../../text/godStars';
import { timeLeftText } from '../../text/timeLeft';
import { OnlineRewards } from './onlineRewards';

const News = { untold: 1, told: 2 } as const;
const WITHDRAWN = 3;
const HERO_TRIGGER = 'GodStar';

/**
 * The login message is among them because it too changes the packs, and so needs the same recount
 * and loop restart at the end of the handler.
 */
const packMessages = [
  ResNewAvailableGiftPackMsg,
  ResGiftPackRemovedMsg,
  ResGiftPackUpdateRemainingDataMsg,
  ResMyPlayerInfoMsg,
] as const;

/** Packs that are offered for a while, privilege cards, and the rewards for being online. */
export class GiftPackDataNode extends OnlineRewards {
  /** By the trigger that has brought them. */
  readonly GiftPackDic = new Map<string, GiftPackDetailed[]>();
  /** Whether the player has looked at the packs since the last one came. */
  isOpenGiftPack = false;
  /** From the notice of a pack until its window shows. */
  hasNewGift = false;
  /** Packs that were no news any more when the connection was lost, though the server may call them so again. */
  private readonly toldBefore = new Set<number>();
  private _maxTimeLength = 0;
  private readonly passed = new PassedSeconds();
  private readonly _data = new Map<number, PrivilegeCardBuyRecord>();

  override init(): void {
    super.init();
    this.on(...packMessages, message => this.NewAvailableGiftPack(message));
    this.onQuietly(ResPrivileInfoMsg, info => this._onResPrivileInfo(info));
    this.onQuietly(ResBuyPrivilegeCardMsg, purchase => this._onResBuyPrivilegeCard(purchase));
    // By then a login has named all packs that are still on offer. What comes later is new.
    MsgDispatcher.Instance.addListener(Message.FIRST_ANSWERS, this, () => this.toldBefore.clear());
  }

  // packs

  get allGiftPacks(): GiftPackDetailed[] {
    // A new array, but of the held packs themselves: the countdown and the updates write through
    // it.
    return [...this.GiftPackDic.values()].flat();
  }
  /** Those that can be bought, and that this client knows. */
  get packsOnOffer(): GiftPackDetailed[] {
    return this.allGiftPacks.filter(
      ({ giftPackId, remainingTime, remainingCnt, status }) =>
        remainingTime > 0 && remainingCnt > 0 && status !== WITHDRAWN && q_giftpack.find(giftPackId),
    );
  }
  /** Seconds until the last of them goes. */
  get maxTimeLength(): number {
    return this._maxTimeLength;
  }

  private NewAvailableGiftPack(message: InstanceType<(typeof packMessages)[number]>): void {
    // One list for each trigger in the table. Without them packsLike finds no list and addPack
    // drops the pack.
    if (!this.GiftPackDic.size)
      for (const { q_trigger_type } of q_giftpack.values()) this.GiftPackDic.set(q_trigger_type, []);
    // Has to come before the message is applied. Otherwise a pack that just arrived would be
    // charged with seconds that passed before it came.
    this._loopGiftTime();
    if (message instanceof ResNewAvailableGiftPackMsg) {
      for (const pack of message.giftPacks) this.addPack(pack);
      this.EndShow();
      // Also starts the tick of the online series, which does nothing until the login time is
      // known.
      clock.loop(SECOND, this, this.tickTime);
    } else if (message instanceof ResGiftPackRemovedMsg) this.removePack(message.giftPackId);
    else if (message instanceof ResMyPlayerInfoMsg) this.beginLogin();
    else this._handleGiftInfoUpdate(message);
    this.findLongest();
    // The loop is started afresh, or left off when no pack on offer has time left.
    clock.clear(this, this._loopGiftTime);
    if (this._maxTimeLength > 0) clock.loop(SECOND, this, this._loopGiftTime);
  }

  private beginLogin(): void {
    // Collected before clearPacks empties the lists. Packs still untold are left out, so they can
    // be announced after the login.
    const told = this.allGiftPacks.filter(({ isFirst }) => isFirst === News.told);
    this.forgetOnlineTimes();
    // Adds to the set without clearing it: if the connection drops again before the packs come,
    // the lists are empty and the earlier ids must survive.
    for (const { giftPackId } of told) this.toldBefore.add(giftPackId);
    this.clearPacks();
    this.hasNewGift = false;
  }

  private clearPacks(): void {
    // Emptied in place, so that the lists by trigger stay and needn't be built again.
    for (const packs of this.GiftPackDic.values()) packs.length = 0;
  }

  private packsLike(giftPackId: number): GiftPackDetailed[] | undefined {
    const row = q_giftpack.find(giftPackId);
    return row && this.GiftPackDic.get(row.q_trigger_type);
  }

  private addPack(pack: GiftPackDetailed): void {
    const packs = this.packsLike(pack.giftPackId);
    if (!packs) return;
    const place = packs.findIndex(held => held.giftPackId === pack.giftPackId);
    // Deleting tells whether the id was remembered, so the memory silences a pack once. If it is
    // sent as news again later, it is announced.
    if (this.toldBefore.delete(pack.giftPackId)) pack.isFirst = News.told;
    // A held pack is replaced even by a withdrawn one, which packsOnOffer then filters out. The
    // check for payment applies only to packs not held yet.
    if (place >= 0) packs[place] = pack;
    else if (pack.status !== WITHDRAWN && GameConfig.ios_pay_enabled) packs.push(pack);
  }

  private removePack(giftPackId: number): void {
    const packs = this.packsLike(giftPackId) ?? [];
    const place = packs.findLastIndex(held => held.giftPackId === giftPackId);
    if (place >= 0) packs.splice(place, 1);
  }

  private _handleGiftInfoUpdate({ giftPacks }: ResGiftPackUpdateRemainingDataMsg): void {
    for (const { giftPackId, remainingTime, remainingCnt, status } of giftPacks) {
      const held = this.allGiftPacks.find(pack => pack.giftPackId === giftPackId);
      // Changes the held object and leaves isFirst as it is, so a waiting announcement sees the
      // new values. Packs not held are ignored.
      if (held) Object.assign(held, { remainingTime, remainingCnt, status });
    }
  }

  private _loopGiftTime(): void {
    const seconds = this.passed.take();
    // Stops at 0, where packsOnOffer drops the pack though it stays in its list.
    for (const pack of this.allGiftPacks) pack.remainingTime = Math.max(pack.remainingTime - seconds, 0);
    this.findLongest();
    if (!this._maxTimeLength) clock.clear(this, this._loopGiftTime);
  }

  private findLongest(): void {
    // The leading 0 covers an empty offer, for which Math.max would give minus infinity.
    this._maxTimeLength = Math.max(0, ...this.packsOnOffer.map(pack => pack.remainingTime));
  }

  /** Tells of the first pack that is news. */
  private EndShow(): void {
    const pack = this.packsOnOffer.find(one => one.isFirst === News.untold);
    if (!pack) return;
    this.hasNewGift = true;
    this.isOpenGiftPack = false;
    const push = () => this.pushPack(pack.giftPackId);
    const row = q_giftpack.find(pack.giftPackId);
    if (row?.q_trigger_type === HERO_TRIGGER) {
      // Marked when the dialog is shown, not when it is confirmed, so a player who declines isn't
      // asked again by the next message.
      pack.isFirst = News.told;
      const star = q_god.find(row.q_trigger_value)?.q_initStar ?? 0;
      const rarity = inColor(getQualityColor(star), getRarityName(star));
      services.windows.confirmDialog(lang('904', rich(rarity)), push);
      return;
    }
    // A server may call it news at each login.
    announce('offer', () => pack.isFirst === News.untold && push(), row);
  }

  private pushPack(giftPackId: number): void {
    // Looked up again, since time may have passed since the announcement: a pack that has run out,
    // sold out or been withdrawn by then opens nothing.
    const pack = this.packsOnOffer.find(one => one.giftPackId === giftPackId);
    if (!pack) return;
    pack.isFirst = News.told;
    services.windows.openGiftPacks(giftPackId);
  }

  // privilege cards

  get PrivileInfos(): ReadonlyMap<number, PrivilegeCardBuyRecord> {
    return this._data;
  }

  /** Nobody tells when a card has run out. */
  hasPrivileCard(cardId: number): boolean {
    return this.cardLasts(cardId) > 0;
  }

  /** What is left of a card's buying cycle, for display. */
  GetCycleTime(qid: number): string {
    const left = this.cardLasts(qid);
    // A card without end has no number to show and is passed on as 0.
    return UBB2HTML(timeLeftText(Number.isFinite(left) ? Math.trunc(left / SECOND) : 0));
  }

  /** Milliseconds. */
  private cardLasts(qid: number): number {
    const purchase = this._data.get(qid);
    if (!purchase) return 0;
    const days = q_privilege.find(qid)?.q_buying_cycle ?? FOR_EVER;
    // A card without a row also counts as lasting for ever. With a cycle of one day, bought an
    // hour ago, 86,400,000 - 3,600,000 = 82,800,000 is left; after the end the result is negative.
    return days === FOR_EVER ? Infinity : Number(purchase.buyTime) + DAY * days - GameUtils.ServerTime;
  }

  ReqPrivileInfo(): void {
    this.send(new ReqPrivileInfoMsg());
  }

  ReqBuyPrivilegeCard(qid: number): void {
    this.send(new ReqBuyPrivilegeCardMsg({ qid }));
  }

  private _onResPrivileInfo({ privilegeCardList }: ResPrivileInfoMsg): void {
    // The reply is the full list, so cards missing from it are gone.
    this._data.clear();
    for (const purchase of privilegeCardList) this._data.set(purchase.qid, purchase);
  }

  private _onResBuyPrivilegeCard({ record }: ResBuyPrivilegeCardMsg): void {
    // Buying a card again replaces its record, and its cycle runs from the new purchase.
    this._data.set(record.qid, record);
  }
}
