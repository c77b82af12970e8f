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
 * and has it drawn now, or when its detail has come, and at each change of an inner activity.
 */
export function followedActivity(id: number, draw: DrawActivity) {
  const node = services.data.InnerActivity;
  const redraw = (cause?: object) => {
    const info = innerInfoOf(id);
    if (info) draw(info, cause);
  };
  const following = {
    dispose() {
      MsgDispatcher.Instance.removeListener(InnerActivityHandler.UPDATE_ACTIVITY_INFO, following, redraw);
      node.reqInnerClosePanel(id);
    },
  };
  node.reqInnerOpenPanel(id);
  MsgDispatcher.Instance.addListener(InnerActivityHandler.UPDATE_ACTIVITY_INFO, following, redraw);
  if (innerInfoOf(id)) redraw();
  else node.reqInnerActivityDetail(id);
  return following;
}
