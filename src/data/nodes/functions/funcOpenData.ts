import { announce, type Topic } from '../../../core/announcements';
import { GameConfig } from '../../../core/gameConfig';
import { cfg, isOn } from '../../../framework/cfg';
import { Dictionary } from '../../../framework/dictionary';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { FuncOpenInfo } from '../../../protocol/functionOpen';
import { type FuncOpen, q_funcopen } from '../../config/qFuncopenProtoManger';
import { FirstRequests } from './firstRequests';
import {
  ACTIVITY_PANELS,
  CARD_FUNCTIONS,
  fbShield,
  InnerActivityCommonKeys,
  PAID_FUNCTIONS,
  SecretKeys,
  SevenDayActivityKeys,
  wxShield,
} from './functionLists';
import { NewFunctions } from './newFunctions';
import { lateOpenRules, openRules } from './openRules';
import { SecretOrderCalendar } from './secretOrderCalendar';
import { GROWTH, GROWTH_PAGE, welfareEntries } from './welfare';

const AVATARS = 159;
/** Announced whatever its row says. */
const LADDER = 703;
const FIRST_RECHARGE = 117;
const CHANNEL_VIP = 14004;
const CHANNEL_GROUP = 14005;
const TICK = 1000;

/** Knows which functions of the game are open for the player. */
export class FuncOpenData {
  /** What the server said of each function; above 0 is open. */
  readonly funcList = new Dictionary<number, number>();
  readonly activityKeys = [...ACTIVITY_PANELS];
  /** The activities that run in each panel. */
  readonly activityDic = new Dictionary<number, Set<string>>();
  /** The function that has opened last, until a level-up window has shown it; 0 for none. */
  tempFuncId = 0;
  /** Whether the server has told of all functions since the login. */
  private isTold = false;
  /** What was open when the connection was lost: what else is open afterwards is news. */
  private openBefore: ReadonlySet<number> | undefined;
  readonly calendar = new SecretOrderCalendar(() => this.changed());

  readonly newFunctions = new NewFunctions(
    id => this.hasState(id) && !(this.isZRShield && this.zandroShieldIds.includes(id)),
  );
  private readonly requests = new FirstRequests();

  /** How long the client has been played, which lifts a shield. */
  private checkIOSWXTime = true;
  private loginTime = 0;
  private loginedTime = 0;
  private iosWXShield = false;

  /** `changed` tells that something has opened or closed by itself. */
  constructor(private readonly changed: () => void) {}

  // questions

  funcHasOpen(id: number): boolean {
    if (id === AVATARS) return true;
    if (this.needShield(id)) return false;
    const state = this.hasState(id);
    if (this.zandroShieldIds.includes(id)) return state && !this.isZRShield;
    if (id in openRules) return openRules[id](state, this, id);

    const inner = services.data.InnerActivity.getData();
    if (inner.hasFunc(id)) return state && inner.isOpen(id);
    if (id in lateOpenRules) return lateOpenRules[id](state, this, id);

    if (this.activityKeys.includes(id)) {
      return state && this.hasActivity(id) && services.data.ActivityNode.HasActivityByPanel(id);
    }
    return state && (GameConfig.ios_pay_enabled || !PAID_FUNCTIONS.includes(id));
  }

  /** Whether the server has opened it. */
  private hasState(id: number): boolean {
    return (this.funcList.get(id) ?? 0) > 0;
  }

  private get openFunctions(): number[] {
    return [...this.funcList.keys()].filter(id => this.hasState(id));
  }

  get_q_funcopen(id: number): FuncOpen | undefined {
    return q_funcopen.get(id);
  }

  hasActivity(panel: number): boolean {
    return !!this.activityDic.get(panel)?.size;
  }

  hasCommonActivity(): boolean {
    return InnerActivityCommonKeys.some(id => this.funcHasOpen(id));
  }

  /** Whether the welfare page has ways to grow to show. */
  hasGrowup(): boolean {
    return welfareEntries().some(
      entry =>
        entry.belong === GROWTH &&
        entry.funcId !== GROWTH_PAGE &&
        (!entry.isPay || GameConfig.ios_pay_enabled) &&
        this.funcHasOpen(entry.funcId),
    );
  }

  // shields

  get isZRShield(): boolean {
    return !!shieldFuncs();
  }

  /** Functions that the publishing channel hides: "function,function" in its settings. */
  get zandroShieldIds(): readonly number[] {
    return GetNumArray(String(shieldFuncs() ?? ''));
  }

  needShield(id: number): boolean {
    if (SevenDayActivityKeys.includes(id) && String(cfg.auditState) === '1') return true;
    const isOnList = wxShield.includes(id) || fbShield.includes(id);
    if (isOnList && GameConfig.IS_IOS_MINIGAME_AUDIT) return true;
    if (isOnList && GameConfig.IS_MINI_IOS_WX && this.iosWXShield) return true;
    return fbShield.includes(id) && GameConfig.IS_IOS_FB_MINIGAME && isOn(cfg.iosFbShield);
  }

  /** Whether the player still has to play on before the shield is lifted. */
  get isTimeLimit(): boolean {
    return this.loginedTime < 60_000 * Number(cfg.iosWxShieldTime ?? 0);
  }

  private startPlayingTime(vip: number): void {
    this.iosWXShield =
      GameConfig.IS_MINI_IOS_WX &&
      Number(cfg.iosWxShieldTime) > 0 &&
      this.isTimeLimit &&
      vip < Number(cfg.iosWxShieldVIP);
    // One account's VIP level stops the count; for the next one it goes on, or its shield would stay for ever.
    if (!this.checkIOSWXTime && !this.iosWXShield) return;
    this.checkIOSWXTime = false;
    this.loginTime = GameUtils.ServerTime;
    clock.loop(TICK, this, this.countPlayingTime);
  }

  private countPlayingTime(): void {
    this.loginedTime += GameUtils.ServerTime - this.loginTime;
    this.loginTime = GameUtils.ServerTime;
    if (!this.isTimeLimit) this.liftShield();
  }

  onResPlayerVipInfo(vip: number): void {
    if (this.iosWXShield && vip >= Number(cfg.iosWxShieldVIP)) this.liftShield();
  }

  private liftShield(): void {
    clock.clear(this, this.countPlayingTime);
    this.iosWXShield = false;
    this.changed();
  }

  // what the server says

  /** At a login functions open by level; the server then corrects what it knows better. */
  localFuncInit(level: number, vip: number): void {
    if (this.isTold) this.openBefore = new Set(this.openFunctions);
    this.isTold = false;
    this.funcList.clear();
    this.requests.clear();
    for (const { q_id, q_need_taskid, q_needlv, q_needvip } of q_funcopen.values()) {
      if (q_need_taskid > 0) continue;
      const isReached = Math.max(level, 1) >= (q_needlv || 1) && Math.max(vip, 0) >= q_needvip;
      const isOffered = GameConfig.card_enabled || !CARD_FUNCTIONS.includes(q_id);
      this.funcList.set(q_id, isReached && isOffered ? 1 : 0);
    }
    this.startPlayingTime(vip);
  }

  /** The server tells of all functions, as it does at each login. */
  takeAll(states: readonly FuncOpenInfo[]): void {
    const { openBefore } = this;
    for (const { nFuncId, nState } of states) this.funChange(nFuncId, nState);
    this.openBefore = undefined;
    this.isTold = true;
    if (!openBefore) return;
    for (const { nFuncId } of states)
      if (this.hasState(nFuncId) && !openBefore.has(nFuncId)) this.announce(nFuncId);
  }

  /** `isNews` tells that the player is to hear of it. */
  funChange(id: number, serverState: number, isNews = false): void {
    const state = CARD_FUNCTIONS.includes(id) && !GameConfig.card_enabled ? 0 : serverState;
    const hasOpened = state > 0 && !this.hasState(id);
    this.funcList.set(id, state);
    if (state > 0) this.requests.add(id);
    if (hasOpened && isNews) this.announce(id);
  }

  /** A new day has begun. */
  askAnew(): void {
    this.requests.askAnew(this.openFunctions);
  }

  private announce(id: number): void {
    const row = q_funcopen.get(id);
    if (row && (row.q_noticelv > 0 || id === LADDER)) {
      this.tempFuncId = id;
      this.addNewFunc(id);
    }
    const { windows } = services;
    // It may have closed again when the player is free.
    const tell = (topic: Topic, show: () => void) => announce(topic, () => this.hasState(id) && show());
    if (id === FIRST_RECHARGE && GameConfig.ios_pay_enabled) tell('offer', windows.showFirstRecharge);
    if (SecretKeys.includes(id)) services.data.secretNode.ReqSecretPanelByKey(id);
    if (id === CHANNEL_VIP && this.funcHasOpen(id)) tell('news', windows.openZandroVIPDlg);
    if (id === CHANNEL_GROUP && this.funcHasOpen(id)) tell('news', windows.openZandroGroupTip);
  }

  addNewFunc(id: number): void {
    this.newFunctions.add(id);
  }
}

const shieldFuncs = () => (cfg.zandroParam as { shieldFuncs?: unknown } | undefined)?.shieldFuncs;
