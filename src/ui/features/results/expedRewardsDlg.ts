/*
 * Lists the rewards for stages reached in the campaign and lets the player claim them. List and
 * banner stay hidden until the server has told which targets are claimed. That message and the
 * answer to a claim both lead to a refresh on the next frame, which reads the state anew from the
 * shared expedition node. A click only sends the request; the row changes when the answer comes.
 */
import { ResPath } from '../../../core/resPath';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import type { StageTarget } from '../../../data/config/campaignTables';
import { getSimpleItems } from '../../../data/text/simpleItems';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResExpedTargetInfosMsg, ResExpedTargetRewardMsg } from '../../../protocol/expedition';
import { dialog } from '../../framework/dialog';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageResult } from '../../packages/PageResult';
import type { Part } from './resultView';

const View = layout(PageResult, 'ExpedRewards', { frame: 'm_bgCom', banner: 'm_banner', tasks: 'm_tasks' });

const CLAIMABLE = 2;

/** The rewards for reaching stages of the campaign. */
export class ExpedRewardsDlg extends dialog(View) {
  override initLogic() {
    this.ui.tasks.rows<StageTarget>((target, row) => this.showTarget(target, row));
    this.hideUntilTold(ResExpedTargetInfosMsg, this.ui.banner, this.ui.tasks);
    // The node may hear these messages after this dialog.
    for (const news of [ResExpedTargetInfosMsg, ResExpedTargetRewardMsg])
      this.listen(news, () => this.nextFrame(this.refresh));
  }

  override refresh() {
    const { type, rewards } = services.data.ExpeditonNode.getPassInfo();
    this.title = lang('passRewards');
    this.ui.banner.url = `${ResPath.UIPath}Customs_title${type}${ResPath.FileType[0]}`;
    this.ui.tasks.items = rewards;
  }

  private showTarget(target: StageTarget, { m_desc, m_got, m_button, m_list }: Part<'ExpedReward'>) {
    const campaign = services.data.ExpeditonNode;
    const isGot = campaign.isGot(target.q_id);
    m_desc.text = lang('2003', D3Cfg.getStageName({ q_stageId: target.q_need }));
    m_got.selectedIndex = isGot ? 1 : 0;
    m_button.visible = campaign.isPassTarget(target);
    // Once the reward is claimed the button takes no touches, so this row can't ask for it a
    // second time.
    m_button.touchable = !isGot;
    m_button.m_c1.selectedIndex = CLAIMABLE;
    m_button.title = lang('132');
    this.click(m_button, () => campaign.reqExpedTargetReward(target.q_id));
    const items = getSimpleItems(target.q_reward);
    // The renderer reads `items` by index, so `numItems` must not exceed the length of that array.
    m_list.itemRenderer = (index, icon) => {
      showItem(icon, items[index].itemModelId, items[index].num);
    };
    m_list.numItems = items.length;
  }
}
