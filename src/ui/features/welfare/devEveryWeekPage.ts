/*
 * Shows the packs of one inner activity, sold for money, with the time until it ends. From display
 * on the page follows the activity's record, and draw refills the list from each record it is
 * handed. A row finds its pack's config through the mission. A click only starts the payment; the
 * row shows the pack as bought once a later draw finds it so.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { getTasks, isBought, PACKS, rowOf } from '../../../data/nodes/activities/devEveryWeekUtils';
import {
  InnerActivityId,
  type InnerActivityInfo,
  type InnerActivityMisInfo,
} from '../../../data/nodes/activities/innerActivityInfo';
import { showMoneyTxtById } from '../../../data/text/prices';
import { endsInText } from '../../../data/text/timeLeft';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { followedActivity, innerInfoOf } from '../../common/activities/followedActivity';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';

const View = layout(mutilActivity, 'DevEveryWeekPage', {
  head: 'm_bg',
  list: 'm_items',
  timer: 'm_timer',
  about: 'm_desc',
});

/** The week's chains of packs for growth. */
export class DevEveryWeekPage extends welfarePanel(View) {
  private readonly activityId = InnerActivityId.weekPack;

  override initLogic() {
    const { head, list, about } = this.ui;
    head.url = headPicture('hd_mzyclb_pic');
    about.ubb = lang('190001');
    list.rows<InnerActivityMisInfo>((mission, row) => {
      // A mission may have no config row. It is then drawn without title and price, and its button
      // does nothing.
      const pack = rowOf(mission);
      row.m_title.text = pack?.q_task_desp ?? '';
      // Turns the answer into a page number: 0 while not bought, 1 once bought.
      row.m_c1.selectedIndex = Number(isBought(mission));
      row.m_count.ubb = lang('190002', mission.getBtnProgressValue());
      row.m_button.title = pack ? showMoneyTxtById(pack.q_recharge_id) : '';
      rollRewards(row.m_list, numberPairs(pack?.q_reward));
      this.click(
        row.m_button,
        () => pack && SDKOperate.pay(pack.q_recharge_id, undefined, pack.q_recharge_type),
      );
    });
    this.every(SECOND, this.drawTime);
  }

  override onDisplay() {
    // The list is filled only through this callback, so it stays empty until there is a record to
    // draw.
    this.own(followedActivity(this.activityId, info => this.draw(info)));
  }

  private draw(info: InnerActivityInfo) {
    // Drawn at once, or a new end time would show only at the next tick.
    this.drawTime();
    this.ui.list.items = getTasks(info.getMissions(PACKS));
  }

  private drawTime() {
    // The record is looked up at each tick, so a replaced one can't leave an old end time running.
    // Without a record the last text stays.
    const info = innerInfoOf(this.activityId);
    if (info) this.ui.timer.ubb = endsInText(info.time);
  }
}
