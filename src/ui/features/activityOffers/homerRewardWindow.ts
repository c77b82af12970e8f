/*
 * Shows what the offer of the level track gives and what it costs, drawn from the mission of type
 * `HomerMission.offer`. Opening begins the shown activity; from then on the activity messages call
 * `refresh`, which leaves the drawing to the next frame, and `draw` reads the widgets of the offer
 * anew. A timer rewrites only the countdown each second.
 */
import { ResPath } from '../../../core/resPath';
import { ActivityType } from '../../../data/nodes/activities/activityKinds';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { fillList, showItemOrHero } from '../../common/activities/rewardIcons';
import { ShownActivity } from '../../common/activities/shownActivity';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setObjPos } from '../../framework/utils/placing';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { countdownText, HomerMission, missionOf, rewardEntries, stateAndLabel } from './homerTrack';

const View = layout(PageNewActivity, 'HomerRewardWindow', {
  picture: 'm_n0',
  rewards: 'm_n1',
  button: 'm_n2',
  text: 'm_n3',
  time: 'm_n4',
});

const Widget = { text: 1, rewards: 2, countdown: 3, button: 4 } as const;
const HIDDEN = 4;
const LABEL_GAP = 12;

/** What unlocking the level track gives, and its price. A tap beside it closes it, and so does the unlocking. */
export class HomerRewardWindow extends dialog(View) {
  override readonly renewal = 'showsAnew';
  override onTapBeside = () => this.onHideSelf();

  private readonly activity = new ShownActivity(ActivityType.homer);
  /**
   * Looked up at each read, so it follows the detail as that changes. It is undefined when the
   * detail holds no offer.
   */
  private get offer() {
    const { detail } = this.activity;
    return detail && missionOf(detail, HomerMission.offer);
  }

  override initLogic() {
    this.ui.picture.url = `${ResPath.UIPath}homer_bg1.png`;
    this.every(1000, this.drawTime);
    this.listen(Message.NewActivity_Refresh, this.refresh);
    this.listen(Message.NewActivity_CloseActivity, this.refresh);
    // Id and offer are read at the tap and not when the handler is bound, so this one binding
    // serves whatever offer is current then.
    this.click(this.ui.button, () => {
      const { id } = this.activity;
      if (id && this.offer) services.data.ActivityNode.ReqMissionDo(id, this.offer.index, Widget.button);
    });
  }

  override onOpen() {
    this.activity.begin();
  }

  /**
   * Counterpart of `addList` in `draw`, which enters the reward list under this window.
   */
  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  override refresh() {
    this.nextFrame(this.draw);
  }

  private draw(): void {
    const { text, rewards, button } = this.ui;
    // After a lost connection the track, which lies below, asks for the detail anew.
    if (!this.activity.isOver && !this.activity.detail) return;
    // Without a detail this is reached only once the activity is over; with a detail, it means
    // that the offer is gone.
    if (!this.offer) {
      this.onHideSelf();
      return;
    }
    const { widgets } = this.offer;
    const { state, label } = stateAndLabel(paramsAt(widgets, Widget.button));
    text.ubb = paramsAt(widgets, Widget.text)[0] ?? '';
    fillList(rewards, rewardEntries(paramsAt(widgets, Widget.rewards)), showItemOrHero);
    RewardListRollCtrl.Inst.addList(this, rewards);
    this.drawTime();
    // The label may have two parts: "a|b" fills both fields, while "a" leaves the second one
    // empty.
    const fields = [button.m_n0, button.m_n1];
    for (const [i, field] of fields.entries()) {
      // Widened to the whole button first, so that the text isn't measured within the narrow width
      // of the last drawing. A text 50.3 wide then gets 51 + 12 = 63.
      field.width = button.width;
      field.text = label.split('|')[i] ?? '';
      field.width = Math.ceil(field.textWidth) + LABEL_GAP;
    }
    setObjPos(fields, button.width / 2);
    button.visible = state !== HIDDEN;
  }

  private drawTime(): void {
    this.ui.time.ubb = countdownText(paramsAt(this.offer?.widgets ?? [], Widget.countdown));
  }
}
