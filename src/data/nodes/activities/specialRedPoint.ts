import { cfg, isOn } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import type { WidgetInfo } from '../../../protocol/activities';
import { ButtonState, WidgetType } from './activityKinds';
import { ButtonInfo, getButtonInfo } from './buttonInfo';

/** Its buttons never count. */
const UNWATCHED_MISSION = 2064;

const areWatched = () => isOn(cfg.specialRedPointDemsa);

/** Red points for gifts that can be taken, whatever the server counts. Only under a start-up setting. */
export class ActivitySpecialRp {
  private readonly m_need_acts = ['WeekGift', 'AdvertGift', 'AdvertGiftOptional', 'GreatGiftPackAdvert'];

  private get m_node() {
    return services.data.ActivityNode;
  }

  getActivityRpByKey(key: number): boolean {
    const info = this.m_node.getActTopInfoByKey(key);
    return !!info && this.getActivityIdRp(info.activityId);
  }

  /** Without the activity's detail it asks for that, and red points are drawn anew when it has come. */
  getActivityIdRp(activityId: bigint): boolean {
    if (!areWatched() || !this.isWatched(activityId)) return false;
    const detail = this.m_node.GetActivityInfoByID(activityId);
    if (!detail) {
      if (!this.m_node.forDetail.has(activityId))
        this.m_node.ReqActivityInfo(activityId, () => services.data.RPData.UpdateNotify());
      return false;
    }
    return detail.missions
      .filter(({ modelType }) => modelType !== UNWATCHED_MISSION)
      .some(({ widgets }) => widgets.some(widget => this.isButtonComRp(widget, ButtonState.ready)));
  }

  isActivityButtonRp(activityId: bigint, widget: WidgetInfo, state: number): boolean {
    return this.isButtonComRp(widget, state) && this.isWatched(activityId);
  }

  isButtonComRp(widget: WidgetInfo, state: number): boolean {
    return widget.type === WidgetType.button && this.isButtonParamsRp(widget.params, state);
  }

  isButtonRp(buttonInfo: ButtonInfo | null | undefined, state: number): boolean {
    return areWatched() && buttonInfo?.state === state;
  }

  isButtonParamsRp(params: readonly string[], state: number): boolean {
    return this.isButtonRp(new ButtonInfo(getButtonInfo(params)), state);
  }

  private isWatched(activityId: bigint): boolean {
    return this.m_need_acts.includes(this.m_node.getActTopInfo(activityId)?.activityType ?? '');
  }
}

/** The place for red points of functions under the same setting. */
export class FunctionSpecialRp {}

export class SpecialRedPoint {
  static readonly Instace = new SpecialRedPoint();
  readonly funcDataRp = new FunctionSpecialRp();
  readonly activityDataRp = new ActivitySpecialRp();
}
