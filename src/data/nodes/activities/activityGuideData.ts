/*
 * Turns missions of guide activities into pop-ups and shows them one at a time. A return to the
 * main page collects new ones into a queue, and `openNext` takes the first and opens its dialog.
 * The message that it was shown leads to `record`, which remembers it and asks for the next. What
 * was shown is kept in memory only, for as long as this object lives.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import { ActivityPanelId } from './activityKinds';
import { ButtonInfo, getButtonInfo } from './buttonInfo';
import type { NewActivityNode } from './newActivityNode';
import { paramsAt } from './widgetParams';

export const GuideModel = { activity: 1036, mission: 2067 } as const;
/** The target that the shell opens. */
export const PARTNER_GIFT = 'TunvGift';

const Widget = { picture: 0, tip: 1, target: 2, button: 3 } as const;

/** One pop-up that points to an activity. */
export class ActivityGuideParam {
  private constructor(
    readonly activityID: bigint,
    readonly mission: ActivityMissionInfo,
  ) {}

  static getParam(activityId: bigint, mission: ActivityMissionInfo): ActivityGuideParam {
    return new ActivityGuideParam(activityId, mission);
  }

  getBgUrl(): string {
    return this.textAt(Widget.picture);
  }

  getTipsText(): string {
    return this.textAt(Widget.tip);
  }

  getSpecialFuncKey(): string {
    // Any other target gives an empty text, and `getFunckey` is the one that reads it.
    return this.textAt(Widget.target) === PARTNER_GIFT ? PARTNER_GIFT : '';
  }

  /** Two numbers are arguments of the grouped panel. */
  getFunckey(): string {
    // "3,7" becomes "129_3_7", while "3002" stays as it is. Numbers after the second are dropped.
    const [first, second] = this.textAt(Widget.target).split(',');
    return second === undefined ? first : `${ActivityPanelId.grouped}_${first}_${second}`;
  }

  getButton(): ButtonInfo {
    return new ButtonInfo(getButtonInfo(paramsAt(this.mission.widgets, Widget.button)));
  }

  isSame(activityId: bigint, mission: ActivityMissionInfo): boolean {
    // Compared by index and not by object, so a mission whose record was replaced still counts as
    // the same.
    return this.activityID === activityId && this.mission.index === mission.index;
  }

  private textAt(ctrlIndex: number): string {
    // Empty where the widget has no first parameter.
    return paramsAt(this.mission.widgets, ctrlIndex)[0] ?? '';
  }
}

const isAmong = (list: readonly ActivityGuideParam[], { activityID, mission }: ActivityGuideParam) =>
  list.some(one => one.isSame(activityID, mission));

/** Shows the pop-ups of activities when the player comes back to the main page: one after another, each once. */
export class ActivityGuideData {
  /** Comes with the pop-up that has just been shown. */
  static readonly OPENED_ACTIVITY_DLG = 'OPENED_ACTIVITY_DLG_MSG';

  /**
   * Those still to be shown, first come first. One leaves the queue when its dialog is asked for,
   * before it counts as opened.
   */
  private m_datas: ActivityGuideParam[] = [];
  private m_opened: ActivityGuideParam[] = [];

  constructor(private readonly node: NewActivityNode) {
    const hub = MsgDispatcher.Instance;
    hub.addListener(Message.BACK_MAIN_PAGE, this, this.check);
    hub.addListener(Message.OPEN_WAIT_DLG, this, this.openNext);
    hub.addListener(ActivityGuideData.OPENED_ACTIVITY_DLG, this, this.record);
  }

  private check(): void {
    // Goes through activities whose details have arrived, so one that is only listed adds nothing
    // yet.
    for (const [activityId, { modelType, missions }] of this.node.GetActivityInfoes()) {
      if (modelType !== GuideModel.activity) continue;
      for (const mission of missions.filter(one => one.modelType === GuideModel.mission)) {
        const found = ActivityGuideParam.getParam(activityId, mission);
        if (!isAmong(this.m_opened, found) && !isAmong(this.m_datas, found)) this.m_datas.push(found);
      }
    }
    this.openNext();
  }

  private openNext(): void {
    // These checks come before the `shift`: a pop-up taken out while another waits would be lost.
    if (
      !this.m_datas.length ||
      !services.uiSystem ||
      services.uiSystem.hasWait(DialogWindowType.ActivityGuideDlg)
    )
      return;
    const next = this.m_datas.shift()!;
    // Between leaving the queue and being recorded, a pop-up is in neither list, so `check` can
    // queue it again. That second copy is passed over here, and each further call has one fewer
    // left.
    if (isAmong(this.m_opened, next)) this.openNext();
    else services.openDialog(DialogWindowType.ActivityGuideDlg, { args: [next], isModal: true });
  }

  private record(shown: ActivityGuideParam): void {
    // A repeated message for the same pop-up stops here and doesn't push the queue on.
    if (isAmong(this.m_opened, shown)) return;
    this.m_opened.push(shown);
    this.openNext();
  }
}
