/*
 * Runs the main summon page: a list with the activity draws first and the god draws after them,
 * and the bar of gathered power. A draw information reply rebuilds godDraws and notes when it
 * came, and _setListNum puts both sources into the list. From then on a tick each second works out
 * the times left from that moment, and asks the server again when a day or a timed draw has ended.
 * Rows are reused, so each rendering first clears what the last one left.
 */
import { tutorial } from '../../../../core/tutorial';
import {
  type DrawKind,
  DrawType,
  JiTanCostProtoManager,
} from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { funcHasOpen } from '../../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { toDateTime } from '../../../../framework/utils/times';
import { clock } from '../../../../platform/clock';
import * as wire from '../../../../protocol/luckyDraw';
import { getFreeNum, TYPE_ONE, TYPE_TEN } from '../../../common/draws/drawPrices';
import { sendDraw } from '../../../common/draws/drawResult';
import { takeDraw } from '../../../common/draws/takeDraw';
import { openGodBagFullTips } from '../../../common/gods/godWarnings';
import { onTap } from '../../../framework/buttonEffects';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { page } from '../../../framework/page';
import { setGListDrag } from '../../../framework/utils/listDrag';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import { type ActivityDraw, ActivityDraws } from './activityDraws';
import { _setActItem } from './activityRow';
import { formatNextDayFiveHours, showCountdown, type ViewOf } from './drawButtons';
import { _isDoubleAct, type DrawRow, drawGodRow, resetRow } from './godDrawRow';
import { MiracleDrawItem } from './miracleDrawItem';
import { PowerBar } from './powerBar';

const View = layout(PageJiTan2, 'JiTanMain', { list: 'm_jitanList', power: 'm_clickObj' });

/**
 * The type tells the two sorts of entry apart: 0 is a god draw, 1 an activity draw.
 */
interface GodDraw {
  type: 0;
  cost: DrawKind;
  drawInfo: wire.LuckyDrawInfo;
}

export type JiTanListData = GodDraw | ActivityDraw;

const FRIENDSHIP_FUNCTION = 7007;
const GREEN = '#00FF00';
const CLOCK_RETRY = 10;
/** What the tutorial hears after a draw, by its count and its kind. */
const guidePoints: Readonly<Record<number, Readonly<Record<number, number>>>> = {
  [TYPE_ONE]: { [DrawType.common]: 100005, [DrawType.high]: 100006 },
  [TYPE_TEN]: { [DrawType.high]: 200016 },
};
const activityEvents = ['Refresh', 'RedPoint', 'CloseActivity', 'AddActivity'].map(
  name => `NewActivity_${name}`,
);

const config = JiTanCostProtoManager.Instance;

/** The summon of gods: a row for each draw that the player can use now, and the power that draws gather. */
export class JiTanMainCmd extends page(View) {
  private godDraws: GodDraw[] = [];
  private readonly activities = new ActivityDraws(() => this._setListNum());
  private readonly miracle = new MiracleDrawItem(() => this._setListNum());
  private power!: PowerBar;
  /** The kind that is to be brought into view. The page hands it over at every change: it counts once. */
  private _displayData: unknown;
  private hasScrolled = false;
  /** Until the reply the list has the rows of the last showing, which may stand elsewhere. */
  private isListFresh = false;
  /** When the draw information came, by the client's clock; and the server time at which its day ends. */
  private toldAt = 0;
  /**
   * Infinity means that no end is known: the tick never reaches it, and showTimes shows no
   * countdown.
   */
  private dayEnd = Number.POSITIVE_INFINITY;

  override initLogic() {
    const { list, power } = this.ui;
    this.power = new PowerBar(this.View as ViewOf<'JiTanMain'>);
    list.rows<JiTanListData>((entry, row) => this.renderJitanListItem(entry, row));
    onTap(power, () => {
      this.playBtnSound();
      openDialog(Type.JiTanEnergyTip, null, { callback: (element: number) => this._reqUsePower(element) });
    });
    this.listen(wire.ResDrawInfoMsg, message => this.onDrawInfo(message));
    this.listen(wire.ResPowerMsg, ({ value }) => this.power.show(value));
    // The rows are redrawn at once, since a draw changes what the player can pay; free draws and
    // power follow with the replies.
    this.listen(wire.ResDrawResultMsg, () => {
      list.redraw();
      this.reqJitanInfo();
    });
    this.listen(wire.ResBuyAdvTicketMsg, () => this._setListNum());
    this.listen(wire.ResArmScoreInfoMsg, () => this.activities._addActList());
    for (const event of activityEvents) this.listen(event, () => this.activities._addActList());
    this.every(SECOND, () => this.tick());
  }

  override onOpen() {
    this.hasScrolled = false;
    this._displayData = undefined;
    services.data.JiTanData.clearDecomposeGods();
  }

  override onDisplay() {
    this.isListFresh = false;
    // Asked first: rows that came later would push the others away from a finger, or from the kind that is wanted.
    this.activities._addActList();
    this.reqJitanInfo();
    services.data.JiTanData.reqArmScoreInfo();
  }

  /**
   * Timers that have a row as their owner don't end with the page's own, so they are cleared row
   * by row. The list also gets its touch scrolling back for the next showing.
   */
  override onRemove() {
    this.activities.end();
    this.ui.list.scrollPane.touch = true;
    this.power.clearEffect();
    for (const row of this.ui.list.children) clock.clearAll(row);
  }

  override fill(drawType?: unknown) {
    this._displayData = drawType;
    this.scrollToWanted();
  }

  reqJitanInfo() {
    this.MsgDispatcher.sendNetData(new wire.ReqDrawInfoMsg());
    this.MsgDispatcher.sendNetData(new wire.ReqPowerMsg());
  }

  /**
   * The order counts: scrollToWanted and tick use an index in this array as the index of the row
   * in the list.
   */
  private get jitanData(): readonly JiTanListData[] {
    return [...this.activities.rows, ...this.godDraws];
  }

  private onDrawInfo({ drawInfos }: wire.ResDrawInfoMsg) {
    this.toldAt = GameUtils.ServerTime;
    this.isListFresh = true;
    // The rows follow the order of the config, not that of the reply. A kind the server doesn't
    // mention gets no row, and if it is mentioned twice the last entry wins.
    this.godDraws = config.ProtosArr.filter(isOffered).flatMap(cost => {
      const drawInfo = drawInfos.findLast(info => info.type === cost.q_type);
      return drawInfo ? [{ type: 0 as const, cost, drawInfo }] : [];
    });
    this.awaitNewDay();
    this.activities._addActList();
  }

  /**
   * While ServerTime is still 0 no day end can be worked out, so this calls itself again after
   * CLOCK_RETRY until the clock is known.
   */
  private awaitNewDay() {
    const isClockKnown = GameUtils.ServerTime > 0;
    this.dayEnd = isClockKnown ? formatNextDayFiveHours() : Number.POSITIVE_INFINITY;
    if (!isClockKnown) this.later(CLOCK_RETRY, this.awaitNewDay);
  }

  /**
   * The activity helpers hold this as a callback and may call it late, so a page that is already
   * disposed of must not touch its list.
   */
  private _setListNum() {
    if (this.isDispose) return;
    const { list } = this.ui;
    list.items = this.jitanData;
    setGListDrag(list);
    this.scrollToWanted();
  }

  /**
   * Scrolls once per opening, and only after a reply has put fresh rows in the list. With two
   * activities in front, the first god draw is found at index 2. A kind that isn't in the list
   * leaves hasScrolled false, so a later change can still bring it into view.
   */
  private scrollToWanted() {
    const index = this.jitanData.findIndex(row => row.type === 0 && row.cost.q_type === this._displayData);
    if (index < 0 || this.hasScrolled || !this.isListFresh) return;
    this.hasScrolled = true;
    this.ui.list.scrollTo(index, { animated: true });
  }

  /**
   * A row may have shown another entry before. Its timers go first, or they would write the old
   * entry's time into the new one.
   */
  private renderJitanListItem(entry: JiTanListData, row: DrawRow) {
    clock.clearAll(row);
    resetRow(row);
    if (entry.type === 1) {
      if (entry.flag === 'LotteryMiracleDraw') this.miracle.setInfo(row, entry);
      else _setActItem(row, entry, () => this._setListNum());
      return;
    }
    const { cost, drawInfo } = entry;
    row.m_yuLanBtn.name = 'yuLanBtn';
    row.m_oneBtn.name = `oneBtn${cost.q_type}`;
    row.m_tenBtn.name = `tenBtn${cost.q_type}`;
    drawGodRow(row, cost, drawInfo);
    this.showTimes(row, entry);
    this.click(row.m_yuLanBtn, () => openDialog(Type.DragonSummonPreview, cost));
    this.click(row.m_ticketBtn, () => openDialog(Type.JiTanBuyItemDialog));
    this.click(row.m_oneBtn, () => this.oneBtnClick(cost));
    this.click(row.m_tenBtn, () => this.tenBtnClick(cost));
  }

  /** Counts all times down, and asks anew when one of them has run out. */
  private tick() {
    // Goes through activities as well, to keep the index in step with the list, but updates only
    // god draws. An entry that has no row at present is passed over.
    this.jitanData.forEach((entry, index) => {
      const row = this.ui.list.rowOf(index);
      if (row && entry.type === 0) this.showTimes(row, entry);
    });
    // A draw that was told with no time left has no end to wait for; without the first test it
    // would make the page ask at every tick.
    const hasEnded = ({ drawInfo }: GodDraw) => drawInfo.remainingTime > 0 && this.secondsOf(drawInfo) <= 0;
    if (GameUtils.ServerTime >= this.dayEnd || this.godDraws.some(hasEnded)) this.reqJitanInfo();
  }

  private showTimes(row: DrawRow, { cost, drawInfo }: GodDraw) {
    // The wait for a free draw shows only if the kind has free draws at all, none is left now, and
    // the day's end is known.
    const waitsForFree = cost.q_freenum !== 0 && !getFreeNum(cost, drawInfo) && Number.isFinite(this.dayEnd);
    // Rounded up, so that 1.4 seconds left show as 2 and the countdown doesn't vanish before the
    // day has ended.
    const toNewDay = Math.ceil((this.dayEnd - GameUtils.ServerTime) / SECOND);
    showCountdown(row.m_oneBtn, waitsForFree ? toNewDay : 0, GREEN);
    const isDoubled = _isDoubleAct(cost, drawInfo);
    // A permanent draw without doubled chances has no end to show, and its time text stays empty
    // from resetRow.
    if (!isDoubled && !cost.q_activity) return;
    const time = warpColorStr(GREEN, toDateTime(Math.max(this.secondsOf(drawInfo), 0)));
    row.m_timeTxt.html = lang(isDoubled ? 'summonDoubled' : 'endsIn', rich(time));
  }

  /**
   * The server tells the time left only as it was at the reply, so the whole seconds since then
   * are taken off: 3600 told 90.5 seconds ago gives 3510. The result can fall below 0, which
   * showTimes caps and tick takes as the end.
   */
  private secondsOf({ remainingTime }: wire.LuckyDrawInfo): number {
    return remainingTime - Math.floor((GameUtils.ServerTime - this.toldAt) / SECOND);
  }

  private oneBtnClick(kind: DrawKind) {
    drawGods(kind, TYPE_ONE);
  }

  private tenBtnClick(kind: DrawKind) {
    drawGods(kind, TYPE_TEN);
  }

  /**
   * The request is sent only from the callback, so openGodBagFullTips decides whether and when the
   * power is used.
   */
  private _reqUsePower(troopType: number) {
    openGodBagFullTips(1, () => sendDraw(new wire.ReqUsePowerMsg({ troopType })));
  }
}

/**
 * Friendship draws depend on their function being open, and black draws are left out while the
 * tutorial guides the player. Other kinds are always offered, if the server tells of them.
 */
function isOffered({ q_type }: DrawKind): boolean {
  if (config.isFriendshipDraw(q_type)) return funcHasOpen(FRIENDSHIP_FUNCTION);
  return !config.isBlackDraw(q_type) || !services.isGuiding();
}

/**
 * The tutorial is told from takeDraw's callback, not at the press. Ten common draws have no entry
 * in guidePoints, so nothing is triggered for them; the count itself must be TYPE_ONE or TYPE_TEN,
 * as the outer lookup has no fallback.
 */
function drawGods(kind: DrawKind, count: number): void {
  takeDraw(kind, count, () => {
    const point = guidePoints[count][kind.q_type];
    if (point) tutorial.guide?.triggerGuideByCodeModel(point);
  });
}
