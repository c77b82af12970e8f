/*
 * Turns server messages into the state held by one `FuncOpenData`, which other code gets through
 * `getData`. A login resets that state and guesses it from level and VIP; later messages correct
 * functions, running activities and adverts. The welfare page is worked out from the same state
 * each time it is asked for, and doing so also registers further activity panels. Openings that
 * come with time are passed on through the callback given to `FuncOpenData`.
 */
import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn } from '../../../framework/cfg';
import { Dictionary } from '../../../framework/dictionary';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import {
  type ActivityInfo,
  ResActivitiesClosedMsg,
  ResActivitiesInfoMsg,
} from '../../../protocol/activities';
import { ResFuncOpenInfoMsg, ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import { ResAdvertisementsMsg } from '../../../protocol/rewardedAds';
import { SUB_ACTIVITIES } from '../activities/activityKinds';
import { InnerActivityHandler } from '../activities/innerActivityHandler';
import { DataNode } from '../dataNode';
import { FuncOpenData } from './funcOpenData';
import { GROWTH, GROWTH_PAGE, isOffered, type WelfareFuncInfo, welfareEntries } from './welfare';

const ADVERTS = 601;
const WELFARE = 128;
const GIFT_PAGE = 118;
const GIFTS_FOR_BEGINNERS = 'zjm_icon_xinshoulibao_130';

/** Feeds the knowledge of what is open, and lists the functions of the welfare page. */
export class OpenNode extends DataNode {
  /**
   * Filled when `simplewelfareKeys` is read, and empty before. It holds the closed entries too, so
   * being in here doesn't mean being shown.
   */
  readonly simplewelfareData = new Dictionary<number, WelfareFuncInfo>();
  /** The rewarded adverts that are offered. */
  adIds: number[] = [];
  /**
   * The callback serves changes without a message, such as a secret order's day or a lifted
   * shield.
   */
  private readonly funcInfo = new FuncOpenData(() => this.notify());

  init(): void {
    // The order counts: `localFuncInit` rebuilds the states from the table, so the adverts are set
    // to none after it, or the table's word for 601 would stand.
    this.on(ResMyPlayerInfoMsg, ({ level, vipLv }) => {
      this.funcInfo.activityDic.clear();
      this.funcInfo.localFuncInit(level, vipLv);
      this.takeAdverts([]);
      this.registerWelfare();
    });
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, () => this.funcInfo.askAnew());
    this.on(ResFuncOpenInfoMsg, message => this.funcInfo.takeAll(message.FuncOpenInfo));
    this.on(ResFuncOpenUpdateListMsg, ({ updateList }) => {
      // Cleared first, so that afterwards it names a function from this update or none.
      this.funcInfo.tempFuncId = 0;
      for (const { nFuncId, nState } of updateList) this.funChange(nFuncId, nState, true);
    });
    this.on(ResActivitiesInfoMsg, ({ activities }) => {
      for (const activity of activities) this.addActivity(activity);
    });
    this.on(ResActivitiesClosedMsg, ({ activityIds }) => {
      for (const running of this.funcInfo.activityDic.values()) {
        // The sets hold ids as strings, because they arrive as bigint; without the conversion
        // nothing would be found.
        for (const id of activityIds) running.delete(String(id));
      }
    });
    for (const event of [InnerActivityHandler.ADD_ACTIVITY_ID, InnerActivityHandler.CLOSE_ACTIVITY])
      MsgDispatcher.Instance.addListener(event, this, this.notify);
    this.on(ResAdvertisementsMsg, ({ enabledAds }) => this.takeAdverts(enabledAds));
    this.onQuietly(ResPlayerVipInfoMsg, ({ playerId, vipLv }) => {
      // Another player's VIP level must not lift the shield. Lifting it notifies by itself through
      // the callback.
      if (playerId === services.data.CharactorInfo.personId) this.funcInfo.onResPlayerVipInfo(vipLv);
    });
  }

  override getData(): FuncOpenData {
    return this.funcInfo;
  }

  funChange(id: number, state: number, isUpdate = false): void {
    this.funcInfo.funChange(id, state, isUpdate);
  }

  private addActivity({ activityId, activityType, belongPanel }: ActivityInfo): void {
    // Sub-activities don't fill a panel: one that has nothing else stays closed.
    if (SUB_ACTIVITIES.includes(activityType)) return;
    const { activityDic } = this.funcInfo;
    for (const panel of GetNumArray(belongPanel)) {
      // An activity may name several panels, as in "129,1290", and joins the set of each. A
      // repeated id changes nothing, so the server may send it again.
      const running = activityDic.get(panel) ?? new Set<string>();
      activityDic.set(panel, running.add(String(activityId)));
    }
  }

  private takeAdverts(ids: number[]): void {
    this.adIds = ids;
    // The count is the state: 0 closes the function, more opens it. No news flag is given, so it
    // isn't announced.
    this.funChange(ADVERTS, ids.length);
  }

  /** The server has told whether the player may pay, which decides what is open. */
  followPayment(): void {
    this.registerWelfare();
    this.notify();
  }

  // the welfare page

  /** Each entrance shows a red point with the entries behind it, but for what the player never gets to see there. */
  private registerWelfare(): void {
    for (const { funcId, belong } of welfareEntries().filter(isOffered)) {
      const entrance = belong === GROWTH ? GROWTH_PAGE : WELFARE;
      // An entry that is itself the entrance is left out, or it would become its own sub-entry.
      if (funcId !== entrance) services.data.RPData.setSubKey(entrance, funcId);
    }
  }

  /** The functions that the page shows now. Asking reads the entries anew. */
  get simplewelfareKeys(): number[] {
    this.simplewelfareData.clear();
    // Goes through the closed entries as well, because each is stored and may add a panel; an
    // empty array then drops it from the result.
    return welfareEntries().flatMap(entry => {
      const { funcId } = entry;
      if (funcId === GIFT_PAGE && services.data.refreshGiftWeekNode.isNoviceGift) {
        entry.funcIcon = GIFTS_FOR_BEGINNERS;
      }
      this.simplewelfareData.set(funcId, entry);
      const { activityKeys } = this.funcInfo;
      // Has to come before the question below. Once 121 is known as a panel, `funcHasOpen` also
      // wants a running activity; before that its state alone would do.
      if (entry.isActivity && funcId > 0 && !activityKeys.includes(funcId)) activityKeys.push(funcId);
      return isOffered(entry) && this.funcInfo.funcHasOpen(funcId) ? [funcId] : [];
    });
  }

  /** All functions of a group, whether they are open or not. */
  welfareAllKeys(group: number): number[] {
    // While this shield is on, the whole group is empty, whatever its entries say.
    if (group === GROWTH && GameConfig.IS_IOS_FB_MINIGAME && isOn(cfg.iosFbShield)) return [];
    return welfareEntries()
      .filter(entry => entry.belong === group && isOffered(entry))
      .map(entry => entry.funcId);
  }
}
