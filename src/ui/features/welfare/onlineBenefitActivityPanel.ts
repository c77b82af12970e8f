/*
 * Lists small gifts, each with a button that either claims the gift or shows how long it still has
 * to wait. Displaying the panel sends a request and at once draws what the node already holds;
 * later changes of the node come through refresh. A timer redraws the rows every second, so the
 * waiting times move without new data.
 */
import { q_online_benefit } from '../../../data/config/giftPackProtoManager';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { type OBLevelDetail, ReqOnlineBenefitsMsg } from '../../../protocol/benefits';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageOnlineBenefits } from '../../packages/PageOnlineBenefits';
import { headPicture } from './parts';

const View = layout(PageOnlineBenefits, 'OnlineBenefits', { head: 'm_nav', list: 'm_largeList' });

const node = () => services.data.onLineBenefitNode;

/** Small gifts that come again after a while. */
export class onlineBenefitActivityPanel extends welfarePanel(View) {
  override initLogic() {
    const { head, list } = this.ui;
    head.url = headPicture('onlineBenefit');
    list.rows<OBLevelDetail>(({ benefitId }, { m_title, m_list, m_button: button }) => {
      const benefit = q_online_benefit.find(benefitId);
      // A missing countdown counts as 0, which makes the gift claimable. With 90 seconds left the
      // button is grey, shows that time and takes no touch.
      const left = node().cdString(benefitId) ?? 0;
      m_title.text = benefit?.q_name ?? '';
      rollRewards(m_list, numberPairs(benefit?.q_reward));
      button.title = left > 0 ? secondToTimeStr(left) : lang('132');
      button.m_color.selectedPage = left > 0 ? 'grey' : 'gold';
      button.touchable = !left;
      this.click(button, () => node().clickHandler(benefitId, () => this.flashRows()));
    });
    this.listen(services.data.onLineBenefitChange, this.refresh);
    this.every(SECOND, () => list.redraw());
  }

  override onDisplay() {
    this.MsgDispatcher.sendNetData(new ReqOnlineBenefitsMsg());
    this.refresh();
  }

  private refresh() {
    this.ui.list.items = node().getData()?.onlineStatus ?? [];
  }

  private flashRows() {
    // The node may call back after the panel has been disposed, when its list must be left alone.
    if (this.isDispose) return;
    const { list } = this.ui;
    // A row that rowOf doesn't find is passed over.
    for (let index = 0; index < list.numItems; index++) list.rowOf(index)?.m_tween.play();
  }
}
