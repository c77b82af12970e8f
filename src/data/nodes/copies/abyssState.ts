/*
 * Keeps the server's answers about the abyss by zone and derives from them what a page needs:
 * floors passed, sweeps and fights left, prices, rewards, and whether a zone is open. The request
 * methods send and mostly return at once; the answers come in through the listeners set in init,
 * which take unasked messages just as well. Getters without a zone argument read curZoneId, so it
 * has to be set before they are read. A change of player empties the stored answers, stops the
 * torch countdowns and asks for the zones anew.
 */
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { plainClock } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import {
  type AbyssFBInfo,
  type AbyssRolePassMsgInfo,
  type AbyssTorchInfo,
  ReqAbyssSglBuyTimesMsg,
  ReqAbyssSglPanelInfoMsg,
  ReqAbyssSglStageRewardMsg,
  ReqAbyssSglzonePassInfoMsg,
  ReqAbyssSglzoneTorchInfoMsg,
  ReqBuyTorchMsg,
  ResAbyssSglBuyTimesMsg,
  ResAbyssSglPanelInfoMsg,
  ResAbyssSglStageRewardMsg,
  ResAbyssSglzonePassInfoMsg,
  ResAbyssSglzoneTorchInfoMsg,
} from '../../../protocol/abyss';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  AbyssProtoManager,
  type AbyssStage,
  type AbyssZone,
  q_abyss_element,
} from '../../config/copies/abyssProtoManager';
import { funcHasOpen, q_funcopen } from '../../config/qFuncopenProtoManger';
import { VipProtoManager } from '../../config/vipProtoManager';
import { DataNode } from '../dataNode';
import { AbyssUtil } from './abyssUtil';

/** A zone can be entered when both flags hold. */
export type OpenData = [isOpenToday: boolean, isUnlocked: boolean, condition: string, opening: string];

const tables = AbyssProtoManager.Instance;

/** What the server has told of the abyss. Members without a zone speak of the one that the page has open. */
export abstract class AbyssState extends DataNode {
  /**
   * A zone of which the server has not told is absent here, and the readers below then count 0 for
   * it.
   */
  readonly abyssInfos = new Map<number, AbyssFBInfo>();
  /**
   * Each object held here is also the key of its countdown in the clock, so clear that timer
   * before you replace or drop the object.
   */
  TorchInfos: Record<number, AbyssTorchInfo | undefined> = {};
  /** By zone, then by floor. */
  RolePassInfos: Record<number, Record<number, AbyssRolePassMsgInfo[] | undefined> | undefined> = {};
  /** 0 for none. */
  curZoneId = 0;
  inSubZone = false;
  /** The one zone for which the page is opened. */
  onlyAbyss: { cfg: AbyssZone } | null = null;
  /** The floor that a win has just unlocked, 0 for none. */
  newFloor = 0;
  private personId?: bigint;

  init(): void {
    this.on(ResAbyssSglzoneTorchInfoMsg, ({ torchInfo }) => this.keepTorches(torchInfo));
    this.onQuietly(ResAbyssSglzonePassInfoMsg, ({ zoneMId, zoneSubMId, passMsgInfo }) => {
      // Builds a new object for the zone, so this floor's list is replaced while its other floors
      // keep theirs.
      this.RolePassInfos[zoneMId] = { ...this.RolePassInfos[zoneMId], [zoneSubMId]: passMsgInfo };
    });
    // AbyssDataNode overrides takeZones to compare the stored floors with the new ones before they
    // are overwritten.
    this.on(ResAbyssSglPanelInfoMsg, ({ abyssFBInfo }) => this.takeZones(abyssFBInfo));
    this.on(ResAbyssSglBuyTimesMsg, ({ zoneId, buyTimes }) => {
      const info = this.abyssInfos.get(zoneId);
      if (info) info.buyTimes = buyTimes;
    });
    this.on(ResAbyssSglStageRewardMsg, ({ zoneId, qid }) => {
      // The zone's own list is changed in place, and a repeated reply must not put the same qid in
      // twice.
      const taken = this.abyssInfos.get(zoneId)?.stageReward;
      if (taken && !taken.includes(qid)) taken.push(qid);
    });
    this.on(ResMyPlayerInfoMsg, ({ personId }) => {
      // The same player may be told of again, which must not empty what is stored. At the first
      // login personId is still undefined, so that counts as a change.
      if (this.personId === personId) return;
      this.personId = personId;
      this.forgetPlayer();
      // Also at the first login: the floors that are passed decide which functions are open.
      this.ReqAbyssSglPanelInfo();
    });
    // The player stays the same here, so the zones are asked for again without dropping anything.
    MsgDispatcher.Instance.addListener(Message.RECONNECT_SOCKET, this, this.ReqAbyssSglPanelInfo);
  }

  /**
   * goOn calls this after it has set curZoneId and inSubZone, since a change of these plain fields
   * tells nobody by itself.
   */
  dispatch(): void {
    this.notify();
  }

  // requests

  ReqAbyssSglPanelInfo(): void {
    this.send(new ReqAbyssSglPanelInfoMsg());
  }

  ReqAbyssSglzonePassInfo(zoneMId: number, floor: number): void {
    this.send(new ReqAbyssSglzonePassInfoMsg({ zoneMId, zoneSubMId: floor }));
  }

  ReqAbyssSglzoneTorchInfo(zoneMId: number): void {
    this.send(new ReqAbyssSglzoneTorchInfoMsg({ zoneMId }));
  }

  ReqBuyTorch(count: number): void {
    this.send(new ReqBuyTorchMsg({ zoneMId: this.curZoneId, count }));
    // The new count is taken from the answer to this request, so it has to follow the purchase.
    this.ReqAbyssSglzoneTorchInfo(this.curZoneId);
  }

  /** The server knows the price itself. */
  ReqAbyssSglBuyTimes(
    zoneId: number,
    buyTimes: number,
    _price: number,
    done: (reply: ResAbyssSglBuyTimesMsg) => void,
  ): void {
    this.ask(new ReqAbyssSglBuyTimesMsg({ zoneId, buyTimes }), ResAbyssSglBuyTimesMsg, done);
  }

  ReqAbyssSglStageReward(qid: number, done?: (reply: ResAbyssSglStageRewardMsg) => void): void {
    this.ask(new ReqAbyssSglStageRewardMsg({ zoneId: this.curZoneId, qid }), ResAbyssSglStageRewardMsg, done);
  }

  // any zone

  get _all_element_cfg(): readonly AbyssZone[] {
    return q_abyss_element.values();
  }

  getAbyssInfo(zoneId: number): AbyssFBInfo | undefined {
    return this.abyssInfos.get(zoneId);
  }

  getPassedfloor(zoneId: number): number {
    return this.getAbyssInfo(zoneId)?.passedfloor ?? 0;
  }

  /** The sweeps that were bought today. */
  getBuyTimes(zoneId: number): number {
    return this.getAbyssInfo(zoneId)?.buyTimes ?? 0;
  }

  /** The sweeps that need no further payment. */
  getLeftTimes(zoneId: number): number {
    const { buyTimes = 0, sweepedcnt = 0 } = this.getAbyssInfo(zoneId) ?? {};
    // With 2 free sweeps, 3 bought and 4 used, 2 + 3 - 4 leaves 1. The lower bound of 0 covers a
    // player who has used more than his allowance now grants.
    return Math.max(VipProtoManager.Instance.maxSweepFree + buyTimes - sweepedcnt, 0);
  }

  /** Whether the player can pass floors again without a fight, and without paying. */
  hasSweeps(zoneId: number): boolean {
    const [isOpenToday, isUnlocked] = this.getOpenData(zoneId);
    // At least one floor has to be passed, yet a zone that is passed up to its last floor gives
    // false as well.
    const passed = this.getPassedfloor(zoneId);
    return (
      isOpenToday &&
      isUnlocked &&
      VipProtoManager.Instance.maxSweepFree > 0 &&
      this.getLeftTimes(zoneId) > 0 &&
      passed > 0 &&
      passed < tables.getMaxFloor(zoneId)
    );
  }

  /** The fights left in a zone that limits them. */
  getCount({ q_id, q_challenge }: AbyssZone): number {
    // With 5 fights allowed and 3 entered, 2 are left. A zone without a limit gives 0 too, so
    // check that q_challenge is above 0 before you read 0 as used up.
    return Math.max(q_challenge - (this.getAbyssInfo(q_id)?.entercnt ?? 0), 0);
  }

  /**
   * The condition text is filled even when both flags hold, so look at the flags before showing
   * it.
   */
  getOpenData(zoneId: number): OpenData {
    const zone = tables.get_q_element_cfg(zoneId);
    if (!zone) return [false, false, '', ''];
    // The day is that of the server's time zone and not of the device: at 23:00 UTC on a Saturday,
    // a server two hours ahead already has Sunday.
    const today = plainClock(GameUtils.SrvZoneTimeMs).weekday;
    // An empty list of days means open daily, while the text "0" is not empty and stands for
    // Sunday alone.
    const isOpenToday = !zone.q_open_days || GetNumArray(zone.q_open_days).includes(today);
    const isUnlocked = funcHasOpen(zone.q_func);
    return [
      isOpenToday,
      isUnlocked,
      isUnlocked ? lang('abyssClosedToday') : conditionOf(zone),
      zone.q_open_desc,
    ];
  }

  /** The one element that may fight in a zone, 0 for all. */
  getNeedGodEle(zoneId: number): number {
    return tables.get_q_element_cfg(zoneId)?.q_element ?? 0;
  }

  getWarteamTips(zoneId: number): string {
    return tables.get_q_element_cfg(zoneId)?.q_tips ?? '';
  }

  // the zone that is open

  get AbyssInfo(): AbyssFBInfo | undefined {
    return this.getAbyssInfo(this.curZoneId);
  }
  get Passedfloor(): number {
    return this.getPassedfloor(this.curZoneId);
  }
  get MaxFloor(): number {
    return tables.getMaxFloor(this.curZoneId);
  }
  get LeftTimes(): number {
    return this.getLeftTimes(this.curZoneId);
  }
  get BuyTimes(): number {
    return this.getBuyTimes(this.curZoneId);
  }
  get NowBuyPrice(): number {
    // The number already bought is the index of the next price, so with none bought the first
    // price holds.
    return AbyssUtil.getNowBuyPrice(this.curZoneId, this.BuyTimes);
  }
  get TorchCnt(): number {
    // Also 0 while the count is unknown; read TorchInfos itself where that makes a difference.
    return this.TorchInfos[this.curZoneId]?.torchCnt ?? 0;
  }

  /** The next stage reward first, those that are taken last. */
  get rewardList(): AbyssStage[] {
    // toSorted leaves the list it is given as it was. If 10 is taken and 20 and 30 are not, the
    // order becomes 20, 30, 10.
    return tables
      .getStageRewards(this.curZoneId)
      .toSorted((a, b) => Number(this.alreadyGet(a)) - Number(this.alreadyGet(b)) || a.q_id - b.q_id);
  }

  get hasRewardCanGet(): boolean {
    return this.rewardList.some(stage => this.canGet(stage) && !this.alreadyGet(stage));
  }

  canGet(stage: AbyssStage): boolean {
    return this.Passedfloor >= stage.q_id;
  }

  alreadyGet(stage: AbyssStage): boolean {
    return !!this.AbyssInfo?.stageReward.includes(stage.q_floor);
  }

  /**
   * Zones that the list leaves out keep their entry, so an answer about a single zone does not
   * lose the others.
   */
  protected takeZones(zones: readonly AbyssFBInfo[]): void {
    for (const info of zones) this.abyssInfos.set(info.zoneId, info);
  }

  /** Counts down to the next free torch, and asks for it a second later, when the server surely has it. */
  private keepTorches(torches: AbyssTorchInfo): void {
    // The old countdown hangs on the old object. Unless it is cleared before the object is
    // replaced, two countdowns would run for one zone and both would send requests.
    const before = this.TorchInfos[torches.zoneMId];
    if (before) clock.clearAll(before);
    this.TorchInfos[torches.zoneMId] = torches;
    if (torches.freeTorchRecSec <= 0) return;
    const passed = new PassedSeconds();
    passed.take();
    // The seconds are counted down in the stored object, so readers of TorchInfos see the time
    // that is left. From 3, the ticks bring it to 2, 1 and 0, and the fourth tick asks the server.
    clock.loop(1000, torches, () => {
      if (torches.freeTorchRecSec > 0) {
        torches.freeTorchRecSec = Math.max(torches.freeTorchRecSec - passed.take(), 0);
        return;
      }
      // Without this the loop would send another request every second. The answer brings a new
      // object, which starts its own countdown.
      clock.clearAll(torches);
      this.ReqAbyssSglzoneTorchInfo(torches.zoneMId);
    });
  }

  private forgetPlayer(): void {
    // This has to come before TorchInfos is emptied, as the objects are needed to find their
    // timers.
    for (const torches of Object.values(this.TorchInfos)) if (torches) clock.clearAll(torches);
    this.TorchInfos = {};
    this.RolePassInfos = {};
    this.curZoneId = this.newFloor = 0;
    this.inSubZone = false;
    this.abyssInfos.clear();
  }
}

function conditionOf({ q_func }: AbyssZone): string {
  const { q_needabyss = 0, q_needabyss2 = 0, q_needlv = 0 } = q_funcopen.get(q_func) ?? {};
  // A q_needabyss2 other than 0 goes before q_needabyss: with 40 and 20, the text names floor 40.
  // When both are 0, the required level is named instead.
  const floor = q_needabyss2 || q_needabyss;
  return floor ? lang('3301', floor) : lang('funcopen_3', q_needlv);
}
