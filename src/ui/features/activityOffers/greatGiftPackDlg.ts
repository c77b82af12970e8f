/*
 * Shows an activity's first mission as a single pack with picture, time left, rewards and a
 * button. fill clears what the last activity left behind and asks for the details. When a refresh
 * message comes, refresh hands the details to SetData, and draw reads them from there. The window
 * closes when the button's state is done or the activity can't be found any more.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import { getButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { Message } from '../../../framework/message';
import { drawButton } from '../../common/activities/activityUtils';
import { widget } from '../../common/activities/newActivityCom';
import { fillItems } from '../../common/activities/rewardIcons';
import type { ButtonKey } from '../../common/activities/waitingButton';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'GreatGiftPack', {
  frame: 'm_frame',
  picture: 'm_bg',
  time: 'm_time',
  rewards: 'm_rewards',
  button: 'm_button',
});

const Activity = { picture: 0, countdown: 1 } as const;
const Mission = { rewards: 1, button: 2 } as const;

/** Offers the first mission of an activity as one great pack. It closes when that is bought, or the activity is over. */
export class GreatGiftPackDlg extends widget(View) {
  override readonly renewal = 'showsAnew';
  override initLogic() {
    this.listen(Message.NewActivity_Refresh, this.refresh);
    this.listen(Message.NewActivity_CloseActivity, this.refresh);
  }

  override fill([activityId]: readonly [activityId: bigint]) {
    this.activityId = activityId;
    const name = this.node.getActTopInfo(activityId)?.displayName;
    // Right after a login the activities aren't named yet.
    if (name || this.isFirstFill) this.title = name ?? ' ';
    const { picture, time, rewards, button } = this.ui;
    // Hidden until draw finds the button's widget, so it can't be tapped before its key and state
    // are known.
    button.visible = false;
    if (this.isFirstFill) {
      // The last opening may have been another activity's.
      picture.url = time.text = '';
      rewards.items = [];
    }
    this.node.ReqActivityInfo(activityId);
  }

  override refresh() {
    const detail = this.node.GetActivityInfoByID(this.activityId);
    if (detail) this.SetData(this.activityId, detail.activityWidgets, true, detail);
    else if (!this.node.getActTopInfo(this.activityId)) this.onHideSelf();
  }

  draw() {
    const { picture, time, rewards, button } = this.ui;
    // Without details or missions this is undefined, and the second walk below gets an empty list.
    const [mission] = this.detail?.missions ?? [];
    this.walk({
      [Activity.picture]: ({ params }) => this.loadURL(picture, params[0]),
      [Activity.countdown]: this.into(time),
    });
    // The first walk covers the activity's own widgets, and this one those of the mission. Their
    // numbers overlap, so the two can't be merged.
    this.walk(
      {
        [Mission.rewards]: ({ params }) => fillItems(rewards, params),
        [Mission.button]: ({ params }) => {
          const [title, state] = getButtonInfo(params);
          // Names the button by activity, mission and widget, so that the waiting state and the
          // tap refer to the same one.
          const key: ButtonKey = [this.activityId, mission.index, Mission.button];
          button.visible = true;
          // Drawing is passed as a function, which leaves it to the waiting state when the button
          // is drawn.
          this.waiting(key).show(button, key, () => drawButton(button, title, state === ButtonState.ready));
          this.sendsOnTap(button, key);
          if (state === ButtonState.done) this.onHideSelf();
        },
      },
      mission?.widgets ?? [],
    );
  }
}
