/*
 * Draws the life card: its daily rewards, the extra rewards of the current day and one button that
 * pays, claims or rests. RechargeNode holds the state. Opening the page asks the server for it,
 * and both the info and the reward message lead to the same redraw, which reads the node and not
 * the message.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { q_lifetime_card_exreward } from '../../../data/config/moneyTables';
import { RechargeProtoManager } from '../../../data/config/rechargeProtoManager';
import { showMoneyTxtById } from '../../../data/text/prices';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { ResLifeCardInfoMsg, ResLifeCardRewardMsg } from '../../../protocol/recharge';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { mutilActivity } from '../../packages/mutilActivity';
import { headPicture } from './parts';

const View = layout(mutilActivity, 'LifeCard', {
  back: 'm_bg',
  daily: 'm_dailyRewards',
  extra: 'm_extraRewards',
  button: 'm_button',
  help: 'm_help',
  day: 'm_day',
  dailyTitle: 'm_rewardTitle',
  extraTitle: 'm_rewardTitle2',
  about: 'm_desc',
});

const HELP = 1057;
const PAYMENT_TYPE = 100;

/** The card that is bought once and brings something every day. */
export class LifeCardPage extends welfarePanel(View) {
  override initLogic() {
    const { back, button, help, dailyTitle, extraTitle, about } = this.ui;
    back.url = headPicture('hd_zzzsk_pic3');
    dailyTitle.text = lang('2505');
    extraTitle.text = langList('ExteaRewards')[0] ?? '';
    about.ubb = lang('2506');
    // Until the first redraw the button has neither a price nor a claim title to show.
    button.visible = false;
    this.hideUntilHeard(ResLifeCardInfoMsg, button);
    this.click(button, this.buyOrClaim);
    this.click(help, () => showHelpDialog(HELP));
    this.listen(ResLifeCardInfoMsg, this.redraw);
    this.listen(ResLifeCardRewardMsg, this.redraw);
  }

  override onDisplay() {
    services.data.RechargeNode.reqLifeCardInfo();
  }

  private redraw() {
    const { day, daily, button } = this.ui;
    const { getDay, isRecharge, isObtain } = services.data.RechargeNode.lifeCardInfo;
    const card = RechargeProtoManager.Instance.getLifeCardCfg();
    if (!card) return;
    // Looks one day ahead: on day 4 it is row 5 that decides between text 2507, filled with 4, and
    // text 2508.
    day.text = q_lifetime_card_exreward.find(getDay + 1) ? lang('2507', getDay) : lang('2508');
    rollRewards(daily, numberPairs(card.q_reward));
    this.showExtra(getDay);
    button.visible = true;
    // Only a card both bought and claimed ignores taps; an unbought one must stay touchable to be
    // paid for.
    button.touchable = !(isRecharge && isObtain);
    if (isRecharge) {
      button.title = lang(isObtain ? '136' : '132');
      button.m_color.selectedPage = isObtain ? 'grey' : 'gold';
    } else {
      button.title = showMoneyTxtById(Number(card.q_recharge_id));
      button.m_color.selectedPage = 'gold';
    }
  }

  /**
   * Decides by the state at the moment of the tap. A card that is bought and already claimed
   * matches neither branch, so nothing is sent.
   */
  private buyOrClaim() {
    const node = services.data.RechargeNode;
    const product = Number(RechargeProtoManager.Instance.getLifeCardCfg()?.q_recharge_id);
    if (!node.lifeCardInfo.isRecharge) SDKOperate.pay(product, undefined, PAYMENT_TYPE);
    else if (!node.lifeCardInfo.isObtain) node.reqLifeCardReward();
  }

  /** After the last day that has any, the first day's things show with a count of 0. */
  private showExtra(day: number) {
    const { extra } = this.ui;
    const today = q_lifetime_card_exreward.find(day);
    const rewards = numberPairs((today ?? q_lifetime_card_exreward.find(1))?.q_reward);
    rollRewards(extra, rewards);
    // The zeros go in after rollRewards has filled the rows, because the pairs still carry the
    // counts of row 1.
    if (!today) for (const i of rewards.keys()) extra.rowOf(i)!.m_item_num.text = '0';
  }
}
