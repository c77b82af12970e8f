/*
 * Draws a dialog that lists the stage rewards and lets the player claim those that are due. It
 * keeps no state of its own: refresh hands the node's rewardList to the list, and draw fills a
 * line from the stage and what AbyssNode says at that moment. Both the answer to a claim and the
 * node's own notice lead to refresh, so the lines follow changes while the dialog is open.
 */
import { ResPath } from '../../../core/resPath';
import type { AbyssStage } from '../../../data/config/copies/abyssProtoManager';
import { AbyssText } from '../../../data/nodes/copies/abyssUtil';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResAbyssSglStageRewardMsg } from '../../../protocol/abyss';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageAbyss } from '../../packages/PageAbyss';
import { type AbyssView, dropOf, getText, progressHtml } from './parts';

const View = layout(PageAbyss, 'AbyssRewardPanel', { frame: 'm_bg', banner: 'm_bg1', list: 'm_listReward' });

/** All stage rewards of the zone that is open. */
export class AbyssRewardPanel extends dialog(View) {
  override initLogic() {
    this.title = getText(AbyssText.stageRewards);
    this.ui.banner.url = `${ResPath.AbyssPath}infinite_bg_person.png`;
    // The renderer has to be in place before refresh gives the list its items.
    this.ui.list.rows<AbyssStage>((stage, line) => this.draw(stage, line));
    this.listen(ResAbyssSglStageRewardMsg, this.refresh);
    this.listen(services.data.AbyssNode.updateNotify, this.refresh);
  }

  override refresh() {
    this.ui.list.items = services.data.AbyssNode.rewardList;
  }

  private draw(stage: AbyssStage, line: AbyssView<'RewardLineItem'>) {
    const abyss = services.data.AbyssNode;
    const goal = `${getText(AbyssText.reach)} ${stage.q_id} ${getText(AbyssText.reachUnit)}`;
    const progress = progressHtml(abyss.Passedfloor, stage.q_id);
    line.m_labelDesc.html =
      goal + getText(AbyssText.progressOpen) + progress + getText(AbyssText.progressClose);
    rollRewards(line.m_listReward, dropOf(stage.q_stage_reward));
    // The order of the tests counts: a stage that canGet refuses is 'ahead' whatever alreadyGet
    // says, and the rest are told apart as 'done' or 'ready'.
    line.m_c1.selectedPage = !abyss.canGet(stage) ? 'ahead' : abyss.alreadyGet(stage) ? 'done' : 'ready';
    line.m_btnGet.title = lang('132');
    line.m_btnGo.title = getText(AbyssText.go);
    this.click(line.m_btnGet, () => abyss.ReqAbyssSglStageReward(stage.q_floor));
    this.click(line.m_btnGo, () => this.onHideSelf());
  }
}
