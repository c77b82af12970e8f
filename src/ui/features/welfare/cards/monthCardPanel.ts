/*
 * Shows two month cards, each with a bar of diamonds towards its cost and, while it runs, the days
 * that are left. On display the cards are drawn from the data at hand and fresh recharge info is
 * requested; a change of that data draws them again. drawCard sets the cost from config against
 * the server's record of the card, and the expiry time decides between the two looks.
 */
import { ResPath } from '../../../../core/resPath';
import { DIAMONDS } from '../../../../data/config/currencies';
import { q_month_card } from '../../../../data/config/moneyTables';
import { getRichIcon } from '../../../../data/text/icons';
import { services } from '../../../../framework/services';
import { DAY_SECONDS, SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { inGreen } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { getTimeUnit, TimeUnit } from '../../../../framework/utils/times';
import type { View as ViewOf } from '../../../../platform/kit/package';
import { ReqRechargeInfoMsg, ResRechargeInfoMsg } from '../../../../protocol/recharge';
import { welfarePanel } from '../../../common/welfarePanel';
import { layout } from '../../../framework/layout';
import { link_Click } from '../../../framework/utils/links';
import { SetProcessRect } from '../../../framework/utils/styling';
import { PageMonthCard } from '../../../packages/PageMonthCard';

const View = layout(PageMonthCard, 'Main', { small: 'm_left', big: 'm_right', tip: 'm_tipText' });

type Card = ViewOf<(typeof PageMonthCard)['components']['CardCom']>;

/**
 * Each value is both the key of the config row and the modelId by which the server's records are
 * matched.
 */
const Model = { big: 1, small: 2 } as const;

/** The two cards that recharged diamonds switch on for a month. */
export class MonthCardPanel extends welfarePanel(View) {
  override initLogic() {
    const { small, big, tip } = this.ui;
    small.m_bg.url = `${ResPath.UIPath}bg_monthcard_ry.png`;
    big.m_bg.url = `${ResPath.UIPath}bg_monthcard_zz.png`;
    for (const card of [small, big]) {
      card.m_button.title = lang('8023');
      card.m_desc_1.ubb = lang('2509');
      card.m_desc_2.ubb = lang('2510');
      this.click(card.m_button, () => link_Click('Panel_1291'));
    }
    tip.ubb = lang('2501');
    // Who holds a card isn't asked to recharge for it.
    this.hideUntilTold(ResRechargeInfoMsg, small.m_bar, small.m_button, big.m_bar, big.m_button);
    this.listen(services.data.onChangeRecharge, this.drawCards);
  }

  override onDisplay() {
    // Draws what is already known, so cards don't have to wait for the answer to the request
    // below.
    this.drawCards();
    this.MsgDispatcher.sendNetData(new ReqRechargeInfoMsg());
  }

  private drawCards() {
    // After a lost connection the cards are unknown for a moment, not ended.
    const { RechargeInfoData } = services.data;
    if (!RechargeInfoData) return;
    drawCard(this.ui.big, Model.big, RechargeInfoData);
    drawCard(this.ui.small, Model.small, RechargeInfoData);
  }
}

function drawCard(
  { m_bar, m_desc_3, m_activation, m_lab }: Card,
  modelId: number,
  { cardInfos }: ResRechargeInfoMsg,
): void {
  const needed = q_month_card.get(modelId)?.q_cost_diamond;
  // Without a config row there is no cost to measure against, so the card is left untouched.
  if (needed === undefined) return;
  // The server tells only of cards for which something was paid.
  const { expireTime = 0, value = 0 } = cardInfos.findLast(card => card.modelId === modelId) ?? {};
  // The expiry is in seconds and the server's clock is divided down to match. A card without a
  // record has expiry 0, so its time left is negative and it counts as not running. If a model has
  // several records, the last one counts.
  const left = expireTime - GameUtils.ServerTime / SECOND;
  // A running card shows a full bar whatever was paid. Otherwise a value of 120 towards 300 shows
  // 120/300.
  const current = left > 0 ? needed : value;
  SetProcessRect(m_bar.m_bar, current, needed);
  m_bar.m_num.ubb = `${inGreen(current)}/${needed}`;
  m_desc_3.ubb = lang('2503', rich(getRichIcon(DIAMONDS) + needed));
  // Page 1 is the running card, page 0 the one still to be switched on.
  m_activation.selectedIndex = Number(left > 0);
  if (left <= 0) return;
  m_lab.m_n0.text = lang('2504');
  // A day that has begun counts in full: one and a half days left show as 2.
  m_lab.m_n1.text = String(Math.ceil(left / DAY_SECONDS));
  m_lab.m_n2.text = getTimeUnit(TimeUnit.day);
}
