/*
 * Draws the page of point boxes, day cells, type tabs and missions. Opening the page and server
 * messages lead to SetData, which draws the merged activity and its boxes and then calls
 * _setDayInfo for the days; that goes on to _setMissions once the details of the drawn day are
 * known. A tap on a day or a tab goes through choose and enters the same path at _setDayInfo.
 * chosenDay is what the player asked for, while _curDay is the day really drawn, so the two can
 * differ.
 */
import { ActivityType, ButtonState } from '../../../data/nodes/activities/activityKinds';
import { paramsAt, widgetAt } from '../../../data/nodes/activities/widgetParams';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, split, toNumber } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import * as wire from '../../../protocol/activities';
import { setText } from '../../common/activities/activityUtils';
import type { ActivityView } from '../../common/activities/activityView';
import { fillList } from '../../common/activities/rewardIcons';
import { ShownActivity } from '../../common/activities/shownActivity';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { MergedActivityPage, namedNumbers } from './mergedActivityPage';
import { drawMarker, drawTabs, type Marker, markerX, moveBar, Prompt, previewBox } from './pageParts';
import { drawMission, HIDDEN, isFreeToClaim } from './targetMissions';

const View = layout(PageNewActivity, 'SevenDayTargetPage', {
  topDays: 'm_n1',
  bottomDays: 'm_n2',
  boxes: 'm_n4',
  types: 'm_n5',
  missions: 'm_n6',
  time: 'm_time',
});

/**
 * Positions in the widget list of the merged activity. Those in Day count in the widget list of a
 * single day, so the two sets must not be mixed.
 */
const Merged = { background: 0, countdown: 1, points: 2 } as const;
const Day = { icon: 0, types: 1 } as const;
const BOX = { right: 10, y: -27 } as const;
/**
 * Passed to moveBar for a plain change of value; a full refresh passes 0 instead.
 */
const BAR_TIME = 100;

/** The seven-day target that the server describes: boxes for points, and the missions of each day by their types. */
export class SevenDayTarget extends MergedActivityPage<ReturnType<typeof View.parts>> {
  protected readonly layout = View;
  protected readonly merged = new ShownActivity(ActivityType.sevenDayTarget);
  /** What the player has chosen. Until then it is the last day that has opened. */
  private chosenDay?: number;
  /**
   * The `sort` of the day drawn last, or undefined while no day is open.
   */
  private _curDay?: number;
  /**
   * The type whose tab is chosen. Undefined, or a type the day lacks, makes _setMissions take the
   * first one.
   */
  private _curType?: number;
  /**
   * Box k belongs to mission k. Boxes are made once and kept for later draws, even while they are
   * off the page.
   */
  private readonly boxes: Marker[] = [];

  /**
   * A day without information yields an empty array, which flatMap drops, so the list may be
   * shorter than the list of keys.
   */
  private get days(): wire.ActivityInfo[] {
    return this.node.sevendDayKeys.flatMap(day => this.node.GetSevenDayActivityInfo(day) ?? []);
  }

  override onDisplay() {
    super.onDisplay();
    this.node.sendOpenActivityPanelMsg(this.merged.id);
  }

  override onRemove() {
    super.onRemove();
    this.node.sendCloseActivityPanelMsg(this.merged.id);
  }

  refresh() {
    this.SetData(true);
  }

  /**
   * Messages about activities other than the merged one and its days are ignored. Details and
   * mission changes redraw in full; other messages redraw too, but let the bar move and leave the
   * background alone.
   */
  protected onChange(id: bigint, message: object): void {
    if (id !== this.merged.id && !this.days.some(day => day.activityId === id)) return;
    this.SetData(
      message instanceof wire.ResActivityDetailInfoMsg || message instanceof wire.ResMissionInfoChangeMsg,
    );
  }

  /** Without `refresh` the bar moves to its value. */
  private SetData(refresh: boolean): void {
    const merged = this.merged.detail;
    if (!merged) return;
    const { boxes, time } = this.ui;
    // The order of this array must match the names on the left. A widget that the server didn't
    // send leaves its name undefined, hence the separate checks below.
    const [background, countdown, points] = [Merged.background, Merged.countdown, Merged.points].map(index =>
      widgetAt(merged.activityWidgets, index),
    );
    if (background && refresh)
      this.sendUIMsg(UIMsgType.background, background.params[0], { ignoreAnim: true });
    if (countdown) setText(this, countdown, time);
    if (points) {
      const [value = 0, max = 0] = points.params.map(toNumber);
      boxes.m_0.visible = true;
      boxes.m_0.text = String(value);
      // The maximum has to be set before the boxes are drawn, because drawBox divides by it to
      // place them.
      boxes.m_progress.max = max;
      moveBar(boxes.m_progress, value, refresh ? 0 : BAR_TIME);
    }
    for (const [k, mission] of merged.missions.entries()) this.drawBox(k, merged.activityId, mission);
    // Boxes beyond the present missions leave the page but stay in the array. drawBox adds them
    // again when the list grows, since they then have no parent.
    for (const box of this.boxes.slice(merged.missions.length)) box.removeSelf();
    this._setDayInfo();
  }

  private drawBox(k: number, activityId: bigint, { widgets, index }: wire.ActivityMissionInfo): void {
    const { boxes } = this.ui;
    this.boxes[k] ??= createView(PageNewActivity, 'SDTReward');
    const box = this.boxes[k];
    // The first three widgets of a box are its state, its rewards and its target, and of each only
    // the first parameter counts.
    const [stateText, rewardText, targetText] = widgets.map(({ params }) => params[0]);
    // A box without a state is treated as hidden.
    const [state, target] = [toNumber(stateText ?? HIDDEN), toNumber(targetText)];
    // Cuts each reward after its first comma: "1,1001,5" becomes "1001,5". Text without a comma
    // stays whole, as indexOf gives -1 and the cut starts at 0.
    const rewards = split(rewardText, ';').map(reward => reward.slice(reward.indexOf(',') + 1));
    const isReady = state === ButtonState.ready;
    if (!box.parent) boxes.add(box);
    drawMarker(box, [GetNumArray(rewards[0])[0], 0], {
      target,
      isReady,
      isClaimed: state === ButtonState.done,
    });
    // The box stands at its share of the bar: a target of 50 with a maximum of 200 gives 0.25. The
    // `|| 1` keeps a maximum of 0 from causing a division by zero.
    box.setPosition(markerX(box, boxes.m_progress, target / (boxes.m_progress.max || 1)) + BOX.right, BOX.y);
    box.visible = state !== HIDDEN;
    // Only a ready box sends a claim. In the other states the tap shows the rewards and the
    // target.
    this.click(box, () => {
      if (isReady) this.node.ReqMissionDo(activityId, index, widgets[0].ctrlIndex);
      else
        previewBox([
          rewards,
          lang(state === ButtonState.notYet ? '132' : '136'),
          false,
          lang('1802', target),
        ]);
    });
  }

  private _setDayInfo(): void {
    const { days, ui } = this;
    const open = days.filter(day => !day.lock);
    // A chosen day that isn't open gives way to the last open one. With no open day the result is
    // undefined.
    const chosen = open.find(day => day.sort === this.chosenDay) ?? open.at(-1);
    // An odd day goes to the top: seven days are split into 4 and 3.
    const _topDayCnt = Math.ceil(days.length / 2);
    // What the new day brings may still be on its way.
    if (chosen?.sort !== this._curDay) ui.missions.items = ui.types.items = [];
    // Must come before the lists are filled, because drawDay compares each day with it to mark the
    // current one.
    this._curDay = chosen?.sort;
    fillList(ui.topDays, days.slice(0, _topDayCnt), (cell, day) => this.drawDay(cell, day));
    fillList(ui.bottomDays, days.slice(_topDayCnt), (cell, day) => this.drawDay(cell, day));
    // Without details the missions stay as they are: empty after a change of day, otherwise as
    // last drawn.
    const detail = this.parts.get(chosen?.activityId);
    if (detail) this._setMissions(detail);
  }

  private drawDay(
    cell: ActivityView<'TargetDay'>,
    { activityId, displayName, lock, sort }: wire.ActivityInfo,
  ): void {
    // The icon comes from the day's own details, which may not have arrived; the name and the lock
    // come from the short information.
    const widgets = this.parts.get(activityId)?.activityWidgets ?? [];
    showItem(cell.m_n0, toNumber(paramsAt(widgets, Day.icon)[0]), 0, ItemClick.none);
    itemUIMask(cell.m_n0, lock ? Overlay.locked : Overlay.none);
    cell.m_name.text = displayName;
    cell.m_name.color = lock ? GlobalConst.WHITE : GlobalConst.DEEP_GREEN;
    cell.m_n1.visible = sort === this._curDay;
    cell.m_rp.visible = this.node.GetRedPoint(activityId) > 0;
    this.click(cell, () => {
      // A locked day only explains itself, and the current day does nothing. Another day starts
      // without a type, so its first tab is taken.
      if (lock) services.showPrompt(Prompt.dayIsClosed, [sort]);
      else if (sort !== this._curDay) this.choose(sort, undefined);
    });
  }

  /**
   * Both choices must be stored before the redraw that reads them. The scroll comes last, when the
   * list holds the new missions.
   */
  private choose(day: number | undefined, type: number | undefined): void {
    this.chosenDay = day;
    this._curType = type;
    this._setDayInfo();
    this.ui.missions.scrollTo(0);
  }

  private _setMissions({ activityId, activityWidgets, missions }: wire.ActivityDetailInfo): void {
    const types = namedNumbers(paramsAt(activityWidgets, Day.types)[0]);
    const ofType = (type?: number) =>
      missions.filter(mission => mission.show && mission.missionType === type);
    // Keeps the tab across redraws as long as the day still has that type.
    if (!types.some(({ id }) => id === this._curType)) this._curType = types[0]?.id;
    fillList(this.ui.missions, ofType(this._curType), (row, mission) =>
      drawMission(row, activityId, mission),
    );
    drawTabs(
      this.ui.types,
      types.map(({ id, name }) => ({
        title: name,
        isChosen: id === this._curType,
        isDue: ofType(id).some(isFreeToClaim),
        // Passing the drawn day makes it the player's choice, so a day that opens later no longer
        // moves the page on.
        choose: () => this.choose(this._curDay, id),
      })),
    );
  }
}
