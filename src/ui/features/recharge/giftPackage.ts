/*
 * Shows the gift packs of one type, hands out the free ones and starts the payment for the rest.
 * performDisplay settles the type, asks the node for that page if the type has changed, and draws
 * the list, the header and the countdown from what the node holds. The two change events call it
 * again without arguments, which draws the type kept in the field. Each cell needs both a gift
 * from the node and a table row for its id.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { RechargeProtoManager } from '../../../data/config/rechargeProtoManager';
import { showMoneyTxtById } from '../../../data/text/prices';
import { endsInText } from '../../../data/text/timeLeft';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs, warpWords } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import { restButton } from '../../common/restButton';
import { welfarePanel } from '../../common/welfarePanel';
import { onTap } from '../../framework/buttonEffects';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageArgsVO } from '../../framework/pageArgs';
import { PageVip } from '../../packages/PageVip';

const View = layout(PageVip, 'GiftPackage', { head: 'm_bg', time: 'm_time', list: 'm_giftList' });

type Cell = ViewOf<(typeof PageVip)['components']['body']>;

const WEEKLY = 1;
const PURCHASES_LEFT = 3;
const TitleSize = { free: 24, paid: 26 } as const;

const node = () => services.data.refreshGiftWeekNode;

/** The packs of the week or of the month. */
export class GiftPackage extends welfarePanel(View) {
  private type: number | undefined;

  override initLogic() {
    this.ui.list.rows<number>((id, cell) => this.drawCell(id, cell));
    this.listen(services.data.ongiftchange, () => this.performDisplay());
    this.listen(node().updateNotify, () => this.performDisplay());
  }

  /**
   * With the type forgotten, the next opening asks the node for the page again, even if it is the
   * same one.
   */
  override onRemove() {
    this.type = undefined;
  }

  /** The hub hands over the type; as a page of its own it has the type for its tab. */
  override performDisplay(handed?: unknown, opening?: unknown) {
    // An index below 1 is raised to the weekly type: 0 becomes 1, while 2 stays 2.
    const tab = opening instanceof PageArgsVO ? Math.max(opening.openFootIndex, WEEKLY) : undefined;
    // A number handed over wins, then the tab, then the type already on show.
    const type = typeof handed === 'number' ? handed : (tab ?? this.type);
    if (type === undefined) return;
    // Redraws of the same type must not ask, or an answer that raises a change event would set off
    // the next request.
    if (type !== this.type) node().ReqPage(type);
    this.type = type;
    // Until the answer comes, no pack of the other page is sold here.
    this.ui.list.items = node().getGiftIds(type);
    const weekly = node().isNoviceGift ? 'hd_new_pic' : 'week_gif_title';
    this.ui.head.url = `${ResPath.UIPath}${type === WEEKLY ? weekly : 'month_gift_title'}.jpg`;
    this.drawCountdown();
  }

  private drawCountdown() {
    const left = node().getResetTime(this.type ?? 0);
    this.ui.time.ubb = left > 0 ? endsInText(left) : '';
    // Calls itself again each second while time is left. At 0 the text is empty and the waiting
    // call is cleared.
    if (left > 0) this.later(SECOND, this.drawCountdown);
    else clock.clear(this, this.drawCountdown);
  }

  private drawCell(id: number, { m_list, m_button: button, m_tip, m_c1 }: Cell) {
    const { type = 0 } = this;
    const gift = node().getGift(type, id);
    const row = RechargeProtoManager.Instance.getGiftProto(id);
    onTap(button, () => {});
    // A cell can be drawn again, so rewards, texts and red point are reset before the early
    // return. Without that, a cell with no gift would still show the last one.
    rollRewards(m_list, gift && row ? numberPairs(row.q_reward) : []);
    m_tip.text = button.title = '';
    button.m_redPoint.visible = false;
    // Turns to 1 when the pack is used up: with a q_count of 3, two purchases give 0 and three
    // give 1.
    m_c1.selectedIndex = Number(!!gift && !!row && gift.purchasedCount >= row.q_count);
    if (!gift || !row) return;
    const isFree = !!gift.free;
    // With a q_count of 5 and 2 purchases this reads 3/5: what is left, then the whole.
    const left = ` ${row.q_count - gift.purchasedCount}/${row.q_count}`;
    if (!isFree) m_tip.ubb = warpWords(langList('PageVip_2')[PURCHASES_LEFT] ?? '', left);
    button.m_redPoint.visible = isFree;
    button.title = isFree ? lang('getreward1') : showMoneyTxtById(gift.rechargeId);
    button.m_title.fontSize = isFree ? TitleSize.free : TitleSize.paid;
    this.click(button, () => {
      restButton(button);
      // A free gift is claimed through the node and never reaches the payment.
      if (isFree) node().ReqFreeGift(type, gift.rechargeId);
      else SDKOperate.pay(gift.rechargeId);
    });
  }
}
