import { InnerActivityHandler } from '../../../data/nodes/activities/innerActivityHandler';
import type { InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';

export type DrawActivity = (info: InnerActivityInfo, cause?: object) => void;

/** Nothing until the detail has come. */
export const innerInfoOf = (id: number): InnerActivityInfo | undefined =>
  services.data.InnerActivity.getData().getActivityInfo(id);

/**
 * For a screen's `onDisplay` to own: tells the server that an inner activity's panel is open until the showing ends,
 * and has it drawn now, when its detail has come, and at each change. News of others would move its cards and lists, too.
 */
export function followedActivity(id: number, draw: DrawActivity) {
  const node = services.data.InnerActivity;
  const redraw = (cause?: object) => {
    const info = innerInfoOf(id);
    if (info) draw(info, cause);
  };
  const hear = (message: object, changed: number) => {
    if (changed === id) redraw(message);
  };
  const hub = MsgDispatcher.Instance;
  const following = {
    dispose() {
      hub.removeListener(InnerActivityHandler.UPDATE_ACTIVITY_INFO, following, hear);
      node.reqInnerClosePanel(id);
    },
  };
  hub.addListener(InnerActivityHandler.UPDATE_ACTIVITY_INFO, following, hear);
  node.reqInnerOpenPanel(id);
  node.reqInnerActivityDetail(id);
  redraw();
  return following;
}
