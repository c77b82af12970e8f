/*
 * Shows one of two month cards that renew through the store, with its price or the time left, the
 * daily diamonds and the subscription terms. performDisplay chooses the card by the function id
 * before anything else, because the price, the time left and the terms all depend on that choice.
 * Whether the card is held follows from its expiry in the recharge data, so each change of that
 * data leads to a redraw.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { DIAMONDS } from '../../../../data/config/currencies';
import type { q_subscribe } from '../../../../data/config/moneyTables';
import { q_recharge } from '../../../../data/config/moneyTables';
import { RechargeProtoManager } from '../../../../data/config/rechargeProtoManager';
import type { Row } from '../../../../data/config/table';
import { showMoneyTxtById } from '../../../../data/text/prices';
import { timeLeftText } from '../../../../data/text/timeLeft';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { split, warpWords } from '../../../../framework/utils/text';
import { ReqRechargeInfoMsg, ResRechargeInfoMsg } from '../../../../protocol/recharge';
import { restButton } from '../../../common/restButton';
import { welfarePanel } from '../../../common/welfarePanel';
import { rollRewards } from '../../../framework/icons/rewardList';
import { layout } from '../../../framework/layout';
import { showGListEffect } from '../../../framework/utils/listEffects';
import { PageMonthCard } from '../../../packages/PageMonthCard';
import { endBelow, headPicture } from '../parts';

const View = layout(PageMonthCard, 'RssMain', {
  head: 'm_n0',
  buy: 'm_n1',
  daily: 'm_n2',
  about: 'm_n4',
  ground: 'm_well',
  terms: 'm_n5',
  settings: 'm_n6',
  restore: 'm_n7',
  time: 'm_n9',
  state: 'm_state',
});

const SMALL_CARD_FUNCTION = 212;
/**
 * The id serves as the recharge row, the product to pay for and the modelId in the server's
 * records; values names the column that fills the gaps in the terms.
 */
const SMALL = { id: 1202, picture: 'monthcard_ry', values: 'q_values_month2' } as const;
const BIG = { id: 1201, picture: 'monthcard_zz', values: 'q_values_month' } as const;
const TERMS_HEIGHT = 460;
const BUY_REST = 500;
const TitleSize = { held: 24, price: 34 } as const;
/**
 * A function, so the region and the language are read at the tap and not when the module loads.
 */
const nothingToRestore = () => (GameConfig.IS_CN_TW ? '没有找到可恢复购买项' : lang('204008'));

/** One of the two month cards that the store renews. */
export class RssCardPanel extends welfarePanel(View) {
  private card: typeof SMALL | typeof BIG = BIG;

  override initLogic() {
    const { buy, daily, about, terms, settings, restore } = this.ui;
    buy.m_title.italic = true;
    daily.scrollPane.touch = false;
    about.ubb = lang('810');
    settings.title = lang('subscriptionSettings');
    restore.title = lang('811');
    terms.rows<Row<typeof q_subscribe>>((term, row) => {
      const { m_n0: title, m_n1: text } = row;
      // The card is read when the row is drawn, so the same terms carry the numbers of the card
      // that is chosen then.
      const filled = warpWords(term.q_text, split(term[this.card.values], ','));
      title.text = term.q_title;
      text.html = UBB2HTML(filled);
      // Terms differ in length, so the row is measured after its text is set. These heights add up
      // to the rowsHeight that performDisplay uses.
      row.height = text.y + text.height;
      // A row can be drawn more than once. Without this, listeners would pile up and one tap would
      // open the address several times.
      text.off('link');
      if (filled.includes('[/url]')) text.on('link', address => this.openLink(address));
    });
    this.click(buy, () => {
      // Checked at the tap as well, since the button stays visible with another title while the
      // card is held.
      if (this.secondsLeft() > 0) return services.floatTip(lang('204012'));
      restButton(buy, BUY_REST);
      SDKOperate.pay(this.card.id);
    });
    this.click(settings, () => SDKOperate.LoadSubcribe());
    this.click(restore, () => SDKOperate.SubcribeHandle(nothingToRestore()));
    // Whoever holds the card already must not pay for it again.
    this.hideUntilTold(ResRechargeInfoMsg, buy);
    this.listen(services.data.onChangeRecharge, this.redraw);
  }

  override performDisplay(funcId: unknown) {
    const { head, daily, ground, terms } = this.ui;
    const tables = RechargeProtoManager.Instance;
    // Every function id other than the small card's shows the big one.
    this.card = funcId === SMALL_CARD_FUNCTION ? SMALL : BIG;
    head.url = headPicture(this.card.picture);
    rollRewards(daily, [[DIAMONDS, q_recharge.get(this.card.id)?.q_daily ?? 0]]);
    showGListEffect(daily);
    // Must follow the choice of the card, whose id decides the price and the time left.
    this.redraw();
    terms.items = tables.q_subscribe_protos;
    terms.height = TERMS_HEIGHT;
    // The ground ends below the rows, but no lower than the list itself: rows of 300 end it at y +
    // 300, rows of 700 at y + 460.
    endBelow(ground, terms.y + Math.min(terms.rowsHeight, TERMS_HEIGHT));
  }

  private redraw() {
    const { buy, time, state } = this.ui;
    // The drawing goes on without the data and treats the card as not held; the change event draws
    // it again once the data has come.
    if (!services.data.RechargeInfoData) this.MsgDispatcher.sendNetData(new ReqRechargeInfoMsg());
    const left = this.secondsLeft();
    const isHeld = left > 0;
    state.selectedIndex = Number(isHeld);
    buy.title = isHeld ? lang('102115') : showMoneyTxtById(this.card.id);
    buy.m_title.fontSize = isHeld ? TitleSize.held : TitleSize.price;
    // Left as it was when the card isn't held, since the state has switched to page 0 by then.
    if (isHeld) time.ubb = timeLeftText(left);
  }

  private secondsLeft(): number {
    const cards = services.data.RechargeInfoData?.cardInfos;
    // The last record of this card counts. With no data or no record the end is 0, which gives a
    // negative time and so a card that isn't held.
    const end = cards?.findLast(one => one.modelId === this.card.id)?.expireTime ?? 0;
    // The server's clock is brought down to seconds first. Rounding down means that 0.4 seconds
    // left is 0, and the card counts as ended.
    return Math.floor(end - GameUtils.ServerTime / SECOND);
  }

  private openLink(address: string) {
    this.playBtnSound();
    SDKOperate.OpenURL(address);
  }
}
