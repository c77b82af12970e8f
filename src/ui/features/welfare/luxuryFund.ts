/*
 * One page serves two funds. LUXURY and EXCELLENT hold what differs, namely tables, state and
 * messages, behind the same members, and the page reaches them only through this.fund.
 * performDisplay chooses the fund, draws what the node already knows and asks the server; the
 * answer comes as a message and draws again.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import {
  q_excellent_fund,
  q_excellent_fund_cfg,
  q_luxury_fund,
  q_luxury_fund_cfg,
} from '../../../data/config/moneyTables';
import { InnerState } from '../../../data/nodes/activities/innerActivityInfo';
import { showMoneyTxtById } from '../../../data/text/prices';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import * as wire from '../../../protocol/benefits';
import { restButton } from '../../common/restButton';
import { welfarePanel } from '../../common/welfarePanel';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { mutilActivity } from '../../packages/mutilActivity';
import { claimableFirst, type DayReward, drawDay } from './dayRows';
import { headPicture } from './parts';

const View = layout(mutilActivity, 'LuxuryFund', {
  head: 'm_bg',
  list: 'm_items',
  about: 'm_desc',
  preview: 'm_preview',
  buy: 'm_buy',
});

const EXCELLENT_FUNCTION = 1879;

const node = () => services.data.FundDataNode;

/**
 * The members that read a table row or the node are functions, so they look at each use and not
 * once when the module loads.
 */
const LUXURY = {
  picture: 'hd_fund_luxury',
  days: q_luxury_fund,
  payment: () => q_luxury_fund_cfg.get(1),
  // The union is spelled out because EXCELLENT takes its type from LUXURY, while its state is the
  // other message.
  state: (): wire.ResLuxuryFundPanelMsg | wire.ResExcellentFundPanelMsg | undefined => node().luxury,
  ask: () => node().reqLuxuryFundPanel(),
  claim: (qid: number): object => new wire.ReqLuxuryFundRewardMsg({ qid }),
};
const EXCELLENT: typeof LUXURY = {
  picture: 'hd_fund_excellent',
  days: q_excellent_fund,
  payment: () => q_excellent_fund_cfg.get(1),
  state: () => node().excellent,
  ask: () => node().reqExcellentFundPanel(),
  claim: qid => new wire.ReqExcellentFundRewardMsg({ qid }),
};

/** A fund that is bought once and pays on each of its days. */
export class LuxuryFund extends welfarePanel(View) {
  private fund = LUXURY;

  override initLogic() {
    const { list, about, preview, buy } = this.ui;
    about.ubb = lang('fundAbout');
    list.rows<DayReward>((reward, row) => {
      drawDay(reward, row);
      this.click(row.m_btn, () => {
        this.MsgDispatcher.sendNetData(this.fund.claim(reward.id));
        // Nothing is marked as claimed here; the answer to this question brings the new state and
        // redraws the list.
        this.fund.ask();
      });
    });
    this.click(preview, this.showAll);
    this.click(buy, () => {
      const payment = this.fund.payment();
      restButton(buy);
      if (payment) SDKOperate.pay(payment.q_recharge_id, undefined, payment.q_type);
    });
    this.listen(wire.ResLuxuryFundPanelMsg, this.draw);
    // Both messages are heard whichever fund is shown. That does no harm, since draw reads only
    // the state of the chosen fund.
    this.listen(wire.ResExcellentFundPanelMsg, this.draw);
  }

  /**
   * The fund must be set first, as drawing and asking both go through it. Any id but 1879 means
   * LUXURY.
   */
  override performDisplay(funcId: unknown) {
    this.fund = funcId === EXCELLENT_FUNCTION ? EXCELLENT : LUXURY;
    this.ui.head.url = headPicture(this.fund.picture);
    this.draw();
    this.fund.ask();
  }

  private draw() {
    const { list, buy } = this.ui;
    const state = this.fund.state();
    const payment = this.fund.payment();
    // Before the first answer the state is undefined, so the button stays hidden rather than offer
    // a fund that may be bought already.
    buy.visible = !!payment && !!state && !state.isBuy;
    buy.title = showMoneyTxtById(payment?.q_recharge_id ?? 0);
    // On day 3 of a bought fund with gotQids [1], id 1 is done, days 2 and 3 are ready and day 4
    // is not yet. Claimed ids are checked first, because their day has been reached too.
    const stateOf = (id: number, day: number) => {
      if (state?.gotQids.includes(id)) return InnerState.done;
      return state?.isBuy && day <= state.day ? InnerState.ready : InnerState.notYet;
    };
    list.items = claimableFirst(
      this.fund.days.values().map(({ q_id: id, q_level: day, q_reward }) => ({
        id,
        day,
        state: stateOf(id, day),
        items: q_reward,
      })),
    );
  }

  /** All days in their order, whatever is claimed. */
  private showAll() {
    const items = this.fund.days.values().map(({ q_level, q_reward }) => ({
      title: lang('DayX', q_level),
      reward: numberPairs(q_reward).map(([mid, num]) => ({ mid, num })),
    }));
    openDialog(DialogWindowType.RewardPreDlg, [{ title: lang('fundPreview'), items }], { isModal: true });
  }
}
