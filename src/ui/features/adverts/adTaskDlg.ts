/*
 * Lists tasks that are fulfilled by watching adverts, with progress, rewards and a button to claim
 * them. Opening empties the records, and displaying asks the server for them; its reply, or the
 * end of a short wait, draws the list in order of the adverts needed. Claiming sends the task's
 * id, and the answer replaces that one record and redraws the rows.
 */
import { type AdTask, q_view_ads_reward } from '../../../data/config/welfare/incentiveAdMgr';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/rewardedAds';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { greenIfAny, REPLY_WAIT } from './parts';

const View = layout(PageNewActivity, 'AdTasks', { frame: 'm_n0', list: 'm_n1' });

/** Pages of a row. */
const State = { running: 0, claimed: 2 } as const;

/** Rewards for numbers of watched adverts. */
export class AdTaskDlg extends dialog(View) {
  private readonly records = new Map<number, wire.ViewadsEggTask>();

  override initLogic() {
    this.title = lang('217007');
    this.ui.list.rows<AdTask>(({ q_id, q_need, q_reward }, row) => {
      // A task without a record is taken for a running one with no progress.
      const { state = 0, progress = 0 } = this.records.get(q_id) ?? {};
      row.m_state.selectedIndex = state;
      // Before the reply these defaults are mere assumptions, so neither the progress nor the
      // button is shown.
      const isTold = this.hasHeard(wire.ResViewAdsTaskInfosMsg);
      const count = isTold ? `${greenIfAny(progress)}/${q_need}` : '';
      row.m_n2.visible = isTold && state !== State.claimed;
      row.m_n4.html = lang('217006', q_need) + count;
      rollRewards(row.m_n1, numberPairs(q_reward));
      row.m_n2.title = lang('132');
      // The state is the one found when the row was drawn, so a changed record has an effect here
      // after the next redraw. A running task answers with the number of adverts it needs instead
      // of sending a claim.
      this.offers(row.m_n2, () => ({
        whyNot: state === State.running && lang('217006', q_need),
        does: () => this.MsgDispatcher.sendNetData(new wire.ReqViewAdsGetTaskRewardMsg({ taskId: q_id })),
      }));
    });
    this.listen(wire.ResViewAdsTaskInfosMsg, ({ taskInfos }) => {
      for (const task of taskInfos) this.records.set(task.taskModelId, task);
      this.draw();
    });
    this.listen(wire.ResViewAdsGetTaskRewardMsg, ({ taskInfo }) => {
      this.records.set(taskInfo.taskModelId, taskInfo);
      // One record has changed but not the order of the tasks, so the rows are redrawn without
      // setting the items again.
      this.ui.list.redraw();
    });
  }

  override onOpen() {
    this.records.clear();
  }

  override onDisplay() {
    this.MsgDispatcher.sendNetData(new wire.ReqViewAdsTaskInfosMsg());
    this.later(REPLY_WAIT, this.draw);
  }

  private draw() {
    clock.clear(this, this.draw);
    this.ui.list.items = q_view_ads_reward.values().toSorted((a, b) => a.q_need - b.q_need);
  }
}
