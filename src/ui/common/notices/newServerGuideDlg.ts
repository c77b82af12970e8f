/*
 * Presents an activity with the picture, rewards and button caption that its missions carry as
 * widgets. `fill` draws at once with what is known, even if that is nothing, and requests the
 * activity if it is missing; the reply goes through the same `show`. The button closes the window
 * and leads to the activity.
 */
import { GameConfig } from '../../../core/gameConfig';
import { getButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ActivityDetailInfo } from '../../../protocol/activities';
import { dialog } from '../../framework/dialog';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageNewActivity } from '../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'NewServerGuide', {
  close: 'm_close',
  button: 'm_button',
  art: 'm_bg',
  rewards: 'm_rewards',
});

const GUIDE_MISSION = 2064;
const Widget = { picture: 1, rewards: 2, button: 3 } as const;
const ICON_CLICK = 31;

/** Presents one activity of a new server. */
export class NewServerGuideDlg extends dialog(View) {
  override initLogic() {
    this.ui.rewards.rows<string>((reward, icon) => {
      // The first of the three numbers is not used: `1,-1,777` shows 777 of item -1.
      const [, item, count] = reward.split(',').map(Number);
      showItem(icon, item, count, ICON_CLICK);
      itemUIType(icon, 1);
    });
    this.click(this.ui.button, () => {
      const [activityId] = this.args;
      this.onHideSelf();
      // The window closes in any case, but in this state the link is not followed.
      if (services.engineState() !== GameConfig.StateBattleTemp) link_Click(`activity_${activityId}`);
    });
  }

  override fill([activityId]: readonly [activityId: bigint]) {
    const { ActivityNode } = services.data;
    const known = ActivityNode.GetActivityInfoByID(activityId);
    this.show(known);
    if (known) return;
    ActivityNode.ReqActivityInfo(activityId, activity => {
      // The reply may come late, when the window is closed or filled for another activity, whose
      // content it must not replace.
      if (this.hasParent && this.args[0] === activityId) this.show(activity);
    });
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  private show(activity: ActivityDetailInfo | undefined) {
    const { art, rewards, button } = this.ui;
    const widgets = activity?.missions.flatMap(({ modelType, widgets }) =>
      modelType === GUIDE_MISSION ? widgets : [],
    );
    // If several widgets have the same index, the last one counts.
    const paramsOf = (index: number) => widgets?.findLast(({ ctrlIndex }) => ctrlIndex === index)?.params;
    const caption = paramsOf(Widget.button);
    art.url = paramsOf(Widget.picture)?.[0] ?? '';
    // Without an activity or such a widget the list is emptied, so no rewards of an earlier
    // filling remain.
    rewards.items = paramsOf(Widget.rewards) ?? [];
    button.title = caption ? getButtonInfo(caption)[0] : lang('gotodo');
    RewardListRollCtrl.Inst.addList(this, rewards);
  }
}
