/*
 * Sells an investment plan and pays out its rewards by player level. The plan object holds the
 * type, the rewards and the server's state. Opening the page asks for that state, and the reply
 * goes into the plan before draw rebuilds header and list from it. A claim is followed by the same
 * request, so rewards change to claimed only by the server's word. When the high plan opens or
 * closes, a new plan takes over and the round starts again.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { showMoneyTxtById } from '../../../data/text/prices';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  ReqGetInvestmentBenefitsMsg,
  ReqInvestmentBenefitsMsg,
  ResInvestmentBenefitsMsg,
} from '../../../protocol/benefits';
import { restButton } from '../../common/restButton';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageCarnival } from '../../packages/PageCarnival';
import { type InvestmentLevelItem, InvestmentPlan, PlanType } from './investmentPlan';

const View = layout(PageCarnival, 'Investment', { list: 'm_listGet', head: 'm_n1' });

const HIGH_INVESTMENT = 1864;

const currentType = () => (funcHasOpen(HIGH_INVESTMENT) ? PlanType.high : PlanType.normal);

/** Sells a plan and pays it out by level: the normal one, or the high one while that is open. */
export class Investment extends welfarePanel(View) {
  /**
   * A plan is made for one type. When the type changes, onDisplay replaces it instead of altering
   * it.
   */
  private plan = new InvestmentPlan(currentType());

  override initLogic() {
    const { list, head } = this.ui;
    list.rows<InvestmentLevelItem>((item, { m_title, m_List_In, m_yilingqu, m_btn: button }) => {
      // The level itself is enough: at level 30 the reward for 30 is due and the one for 31 isn't.
      // Without a purchase, or before the server has told, none is due.
      const isDue = !!this.plan.data?.isBuy && playerLevel() >= item.level;
      m_title.text = lang('investLevel', item.level);
      rollRewards(m_List_In, item.rewards);
      m_yilingqu.visible = this.isClaimed(item);
      button.visible = !this.isClaimed(item);
      button.title = lang('132');
      button.touchable = isDue;
      button.m_color.selectedPage = isDue ? 'gold' : 'grey';
      // Made while the row is drawn, so the claim names the plan and the reward that the row
      // shows.
      const claim = new ReqGetInvestmentBenefitsMsg({ fundType: this.plan.type, qid: item.id });
      this.click(button, () => {
        this.MsgDispatcher.sendNetData(claim);
        // No answer to the claim itself is handled here. The state asked for now is what redraws
        // the row.
        this.ask();
      });
    });
    this.click(head.m_investNow, this.buy);
    this.listen(ResInvestmentBenefitsMsg, state => {
      // A reply for the other type can still arrive after a switch. Stored in this plan, it would
      // show purchases and claims that belong to the other.
      if (state.fundType !== this.plan.type) return;
      this.plan.setData(state);
      this.draw();
    });
    // Other functions may change too; only a change of the plan's type starts a new round.
    this.listen(services.data.onFuncOpenChange, () => currentType() !== this.plan.type && this.onDisplay());
  }

  override onDisplay() {
    if (currentType() !== this.plan.type) this.plan = new InvestmentPlan(currentType());
    // Drawn before the answer is there, so that the header already fits the plan while the list
    // waits empty.
    this.draw();
    this.ask();
  }

  private ask() {
    this.MsgDispatcher.sendNetData(new ReqInvestmentBenefitsMsg({ fundType: this.plan.type }));
  }

  private isClaimed({ id }: InvestmentLevelItem): boolean {
    return !!this.plan.data?.gotQids.includes(id);
  }

  private draw() {
    const { list, head } = this.ui;
    const { bgUrl, payId, items, data } = this.plan;
    head.m_bg.url = bgUrl;
    head.m_n11.ubb = lang(this.plan.isHigh() ? 'investHigh' : 'investNormal');
    // The button needs the server's state as well as a pay id. Without that state, a player who
    // has already bought would be offered the plan again.
    head.m_investNow.visible = !!payId && !!data && !data.isBuy;
    head.m_investNow.title = showMoneyTxtById(payId ?? 0);
    // Before the server has told, a reward that is due would look as if it weren't.
    const shown = data ? items : [];
    // Moves claimed rewards to the end. The sort is stable, so the order within each group is
    // kept: levels 10 (claimed), 20 and 30 show as 20, 30, 10. The plan's own array isn't touched.
    list.items = shown.toSorted((a, b) => Number(this.isClaimed(a)) - Number(this.isClaimed(b)));
  }

  private buy() {
    const { payId, payType } = this.plan;
    restButton(this.ui.head.m_investNow);
    if (payId) SDKOperate.pay(payId, undefined, payType);
  }
}
