import { ScreenConfig } from '../../../core/screenConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { createView } from '../../../platform/kit/build';
import type { ActivityDetailInfo } from '../../../protocol/activities';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { ActivityWidgets } from './activityWidgets';

/** One activity without the hub's icons and tabs, for other pages to embed. Its host calls `onDisplay` and `onRemove`. */
export class ActivityPanel {
  readonly view = createView(PageNewActivity, 'ActivityPanel');
  private readonly widgets = new ActivityWidgets(this.view, this.view.m_bodyList, this.view.m_downs);

  onDisplay(): void {
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this._resize);
    this._resize();
  }

  onRemove(): void {
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this._resize);
  }

  refreshActivityData(
    detail: ActivityDetailInfo | null | undefined,
    functionId: number,
    refresh = true,
  ): void {
    services.data.ActivityNode.m_curFunc = functionId;
    if (detail) this.widgets.show(detail, refresh);
  }

  /** Before another activity, whose detail may come late: a tap on the old one's buttons would still be for that. */
  clear(): void {
    this.widgets.clear();
  }

  private _resize(): void {
    this.view.height = ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosYForFringe;
    this.widgets.resize();
  }
}
