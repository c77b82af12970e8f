import { ScreenConfig } from '../../../core/screenConfig';
import { ActivityPanelId } from '../../../data/nodes/activities/activityKinds';
import { ActItemInfo } from '../../../data/nodes/activities/activityRecords';
import { getActButtonInfo, getButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import type { NewActivityNode } from '../../../data/nodes/activities/newActivityNode';
import { sayWhy } from '../../../framework/sayWhy';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import { guarded } from '../../../platform/report';
import type { TextField } from '../../../platform/text/textField';
import {
  type ActivityDetailInfo,
  type ActivityMissionInfo,
  ResWidgetParamsChangeMsg,
  type WidgetInfo,
} from '../../../protocol/activities';
import { UIWndBase } from '../../framework/dialog';
import { _itemShowTips } from '../../framework/icons/clicks';
import type { Layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { introduceGod } from '../gods/godDialogs';
import { clearCd, getItemText, setText, showProgress } from './activityUtils';
import { exchangeText } from './exchangeEntries';
import { ExchangeLists } from './exchangeLists';
import { type ButtonKey, WaitingButton } from './waitingButton';

/** A widget has changed its height. */
export const UPADTE_VIEW_RESIZE = 'UPADTE_VIEW_RESIZE';
/** What the hub's foot tabs take from the page. */
export const FOOT_TABS_HEIGHT = 120;
const TIPS_SOURCE = 3;

/** What to do with the widget of each control index. */
export type WidgetActions = Readonly<Record<number, (widget: WidgetInfo) => void>>;

/** Its own timer opens it again, so no redrawing or leaving of a widget can keep it shut. */
const gate = {
  open() {},
};

/**
 * The title of an activity or the body of one of its missions. Extend `widget(View)` and say in `draw` what goes
 * where. Widgets are pooled: `initLogic` runs for each new view, and `draw` at every change of the activity.
 */
export abstract class NewActivityCom<Ui = unknown> extends UIWndBase<Ui> {
  static hasGuide = false;
  /** The one gate of all throttled requests. */
  static get canReq(): boolean {
    return !clock.has(gate, gate.open);
  }

  /** Milliseconds for which a press shuts the gate. */
  delay = 300;
  readonly GetButtonTitle = getButtonInfo;
  readonly getActButtonInfo = getActButtonInfo;
  readonly getItemText = getItemText;
  readonly _godClickHandler = introduceGod;

  protected activityId = 0n;
  protected widgets: readonly WidgetInfo[] = [];
  /** Of a body. */
  protected missionIndex = -1;
  /** Of a title. */
  protected detail?: ActivityDetailInfo;
  protected readonly exchange = new ExchangeLists(() => this.playBtnSound());
  private readonly waitingButtons = new Map<string, WaitingButton>();
  private fillsPage = false;

  protected get node(): NewActivityNode {
    return services.data.ActivityNode;
  }

  /** `refresh` is false when only parameters have changed. Countdown texts have been stopped. */
  protected abstract draw(refresh: boolean): void;

  /** A title gets the activity's detail last, a body its mission's index. */
  SetData(
    activityId: bigint,
    widgets: readonly WidgetInfo[],
    refresh = true,
    owner: ActivityDetailInfo | number = -1,
  ): void {
    this.activityId = activityId;
    this.widgets = widgets;
    this.missionIndex = typeof owner === 'number' ? owner : -1;
    this.detail = typeof owner === 'number' ? undefined : owner;
    clearCd(this);
    // A title may no longer have the row of a button that waits.
    for (const { timer } of this.waitingButtons.values()) timer.clearTimer();
    this.draw(refresh);
  }

  SetMisData(activityId: bigint, { widgets, index }: ActivityMissionInfo, refresh = true): void {
    this.SetData(activityId, widgets, refresh, index);
  }

  /** Whether it shows something that none of these widgets would draw anew. */
  showsMoreThan(widgets: readonly WidgetInfo[]): boolean {
    const controls = new Set(widgets.map(({ ctrlIndex }) => ctrlIndex));
    return this.widgets.some(({ ctrlIndex }) => !controls.has(ctrlIndex));
  }

  /** Whoever overrides it calls it too. */
  override onRemove(): void {
    RewardListRollCtrl.Inst.remove(this);
    this.exchange.rest();
    for (const { timer } of this.waitingButtons.values()) timer.clearTimer();
  }

  /** Not before: a purchase shows the page anew, and the button must see that its count has changed. */
  override onLeave(): void {
    this.exchange.clear();
    this.waitingButtons.clear();
  }

  /** Hands each widget, in their order, to the action of its control index. A broken one costs only itself. */
  protected walk(actions: WidgetActions, widgets = this.widgets): void {
    for (const one of widgets) {
      guarded(`widget ${one.widgetId} of activity ${this.activityId}`, () => actions[one.ctrlIndex]?.(one));
    }
  }

  /** The action that writes a widget's text into a field. The letters of one that is too long for it get smaller. */
  protected into(field: TextField): (widget: WidgetInfo) => void {
    return one => this.SetText(one, field);
  }

  /** The action that puts a widget's picture behind the page. */
  protected readonly background = ({ params }: WidgetInfo): void =>
    this.sendUIMsg(UIMsgType.background, params[0], { ignoreAnim: true });

  protected missionsOf(...modelTypes: number[]): ActivityMissionInfo[] {
    const missions = this.node.GetActivityInfoByID(this.activityId)?.missions ?? [];
    return missions.filter(({ modelType }) => modelTypes.includes(modelType));
  }

  /** Lets a list roll while its icons don't fit. */
  protected roll(list: List, key = this.missionIndex): void {
    RewardListRollCtrl.Inst.addList(this, list, key);
  }

  /** The wait of a button, kept while the widget is shown. */
  protected waiting(key: ButtonKey): WaitingButton {
    const name = String(key);
    if (!this.waitingButtons.has(name)) this.waitingButtons.set(name, new WaitingButton());
    return this.waitingButtons.get(name)!;
  }

  /** What names a button of this body. */
  protected keyOf(ctrlIndex: number): ButtonKey {
    return [this.activityId, this.missionIndex, ctrlIndex];
  }

  /** Lets a tap on the button send the request of a mission's control. */
  protected sendsOnTap(button: DisplayNode, key: ButtonKey): void {
    this.clickSilently(button, () => this.OnMisButtonClick(...key));
  }

  /**
   * Sends a press, with what the player has chosen in the requirement list unless `text` is given. Tells whether it went
   * out: nothing may wait for the answer to one that was held back.
   */
  OnMisButtonClick(
    activityId: bigint,
    missionIndex: number,
    ctrlIndex: number,
    throttle = true,
    attachParam = -1,
    text?: string | null,
    callback?: ((reply: ResWidgetParamsChangeMsg) => void) | null,
  ): boolean {
    if (throttle) {
      if (!NewActivityCom.canReq) {
        sayWhy('tap', 'activities take one order at a time');
        return false;
      }
      clock.once(this.delay, gate, gate.open);
    }
    this.playBtnSound();
    const chosen = exchangeText(this.exchange._selectData);
    if (chosen === undefined) {
      services.floatTip(lang('108003'));
      return false;
    }
    const view = this.View;
    const answer = callback && ((reply: ResWidgetParamsChangeMsg) => view?.isOnStage && callback(reply));
    return this.node.ReqMissionDo(
      activityId,
      missionIndex,
      ctrlIndex,
      attachParam,
      text ?? chosen,
      false,
      answer,
      ResWidgetParamsChangeMsg,
    );
  }

  SetText(widget: WidgetInfo, field: TextField): void {
    setText(this, widget, field);
  }

  SetProgress(widget: WidgetInfo, bar: DisplayNode | null, field: TextField | null): void {
    showProgress(widget, bar, field);
  }

  setTxtItems(field: TextField, text: string): void {
    field.html = getItemText(text);
  }

  /** For requirements of one kind and for mixed ones. */
  initSelectList(widget: WidgetInfo, list: List): void {
    this.exchange.showRequirements(widget, list);
  }

  initRewardList(widget: WidgetInfo, list: List): void {
    this.exchange.showRewards(widget, list);
  }

  getActItemInfo(text: string): ActItemInfo {
    return new ActItemInfo(GetNumArray(text));
  }

  getActItemInfos(params: readonly string[]): ActItemInfo[] {
    return params.map(text => this.getActItemInfo(text));
  }

  onItemClick(itemModelId: number): void {
    _itemShowTips(1, TIPS_SOURCE, itemModelId, null);
  }

  gotoByFuncId(functionId: number | string): void {
    link_Click(`panel_${functionId}`);
  }

  /** The foot tabs cover the end of a page that shows them. */
  override get downOffset(): number {
    return this.node.m_curFunc === ActivityPanelId.grouped ? -FOOT_TABS_HEIGHT : 0;
  }

  /** For a title that is the whole activity: from now on it reaches down to the page's foot. */
  protected fillPage(): void {
    this.fillsPage = true;
    this.fit();
  }

  /** For its host, when the screen has changed. */
  fit(): void {
    const { WINDOW_HIGHT, UIPosYForFringe } = ScreenConfig;
    if (this.fillsPage && this.View)
      this.View.height = WINDOW_HIGHT - this.View.y - UIPosYForFringe + this.downOffset;
  }

  updateViewResize(): void {
    this.MsgDispatcher.sendEvent(UPADTE_VIEW_RESIZE);
  }
}

/** The base of a title or body that shows this layout. */
export function widget<Ui>(view: Layout<Ui>): abstract new () => NewActivityCom<Ui> {
  abstract class Widget extends NewActivityCom<Ui> {
    override init(): void {
      this.build(view);
    }
  }
  return Widget;
}
