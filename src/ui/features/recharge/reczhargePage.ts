/*
 * Draws the product list with prices, bonuses and card terms, and above the goods the player's VIP
 * level and progress. onDisplay fills the list at once; refreshCards then brings in the end times
 * of the cards, or asks for them and runs again on the change event. The progress bar waits for
 * the server's VIP information, unless the player is at the top level. A tap on a product's button
 * ends in a payment, or for a running card in its link.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { QQGameUtils } from '../../../core/shell/qqGameInfo';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { DIAMONDS } from '../../../data/config/currencies';
import { q_item } from '../../../data/config/itemTables';
import { q_recharge, type Recharge, termOf } from '../../../data/config/moneyTables';
import { q_vip, VipProtoManager } from '../../../data/config/vipProtoManager';
import { getRichIcon } from '../../../data/text/icons';
import { showMoneyTxt } from '../../../data/text/prices';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, rich } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { DisplayNode } from '../../../platform/node';
import { ReqRechargeInfoMsg, ReqVipInfosMsg, ResVipInfosMsg } from '../../../protocol/recharge';
import { restButton } from '../../common/restButton';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { SetProcessRect } from '../../framework/utils/styling';
import { PageVip } from '../../packages/PageVip';
import { diamondIcon, VipTab } from './parts';
import { CARD_KINDS, CardType, type Product, ProductKind, rowInUse, visibleList } from './products';

const View = layout(PageVip, 'ReczhargePage', {
  list: 'm_ChargeList',
  chest: 'm_chest',
  level: 'm_level',
  next: 'm_next',
  bar: 'm_bar',
  need: 'm_need',
  top: 'm_fullLv',
  state: 'm_state',
  toVip: 'm_n18',
  note: 'm_n38',
  hall: 'm_blue',
});

type Cell = ViewOf<(typeof PageVip)['components']['Product']>;

const VIP = 116;
const SPEAKER = 1500450090;
const MONTH_CARDS = [201, 202];
/** The cards that have a record even before they are bought. */
const CARDS_OF_TYPE: Readonly<Record<string, readonly number[]>> = {
  [CardType.bought]: MONTH_CARDS,
  [CardType.subscribed]: [1201, 1202],
};
const Words = { bonus: 0, top: 1, toVip: 2 } as const;
/**
 * The texts form one list addressed by position; a missing one gives an empty text.
 */
const word = (index: number) => langList('PageVip_2')[index] ?? '';

/** Lists what money buys. The shell takes the payment, and the server hands the goods over. */
export class ReczhargePage extends page(View) {
  /** When each card ends, in seconds of server time. */
  private readonly cards = new Map<number, number>();

  override initLogic() {
    const { list, chest, top, toVip, note, hall } = this.ui;
    chest.url = `${ResPath.UIPath}chongzhi_baoxiang1.png`;
    top.text = word(Words.top);
    note.text = lang('102216');
    toVip.title = word(Words.toVip);
    this.click(toVip, () => openPage(PageUIType.vip, VipTab.vip));
    hall.m_open.title = lang('blueVipOpen');
    hall.m_continue.title = lang('blueVipContinue');
    for (const button of [hall.m_open, hall.m_continue]) this.click(button, () => SDKOperate.openBlueVip(1));
    // Each product goes through rowInUse before it is drawn, so a speaker gift is shown and paid
    // for under the q_id of the product that it names.
    list.rows<Product>((product, cell) => this.drawCell(rowInUse(product), cell));
    this.listen(services.data.onChangeRecharge, this.refreshCards);
    this.listen(ResVipInfosMsg, this.drawProgress);
  }

  override onDisplay() {
    this.ui.toVip.visible = GameConfig.ios_pay_enabled;
    this.drawHallBar();
    this.drawHeader();
    // The cells are drawn here with the end times known so far, and again by refreshCards once the
    // records are in the map.
    this.ui.list.items = visibleList();
    this.refreshCards();
  }

  override refresh() {
    this.ui.toVip.m_rp.visible = services.data.RPData.hasRP(VIP);
  }

  private drawHallBar() {
    const { hall, list } = this.ui;
    const isMember = QQGameUtils.isBlueVip;
    hall.visible = GameConfig.isQQGame;
    if (!hall.visible) return;
    hall.m_bg.url = `${ResPath.QQGame}cz_blue.jpg`;
    hall.m_open.visible = !isMember;
    hall.m_continue.visible = isMember;
    // Ends the list where the bar begins: a bar at 900 and a list at 200 give a height of 700.
    list.height = hall.y - list.y;
  }

  private drawHeader() {
    // At the top level no progress is left to show, so the server isn't asked.
    if (!this.drawLevels()) this.MsgDispatcher.sendNetData(new ReqVipInfosMsg());
  }

  /** Says whether the player is at the top. */
  private drawLevels(): boolean {
    const { level, next, state, bar } = this.ui;
    const { vipLv } = services.data.CharactorInfo;
    const isTop = vipLv >= VipProtoManager.Instance.maxVIPLv;
    level.text = `V${vipLv}`;
    // With a highest level of 10, level 4 shows V5 as the next one, and level 10 shows V10 again.
    next.text = `V${isTop ? vipLv : vipLv + 1}`;
    state.selectedIndex = Number(isTop);
    if (isTop) SetProcessRect(bar, 1, 1);
    return isTop;
  }

  private drawProgress({ vip, upgradeRequiresDimond: needed }: ResVipInfosMsg) {
    // The levels are drawn again with each answer. At the top the bar is already full and the
    // answer's numbers are not used.
    if (this.drawLevels()) return;
    const { bar, need } = this.ui;
    const whole = q_vip.find(vip)?.q_score ?? 0;
    // The bar shows what has been earned: a score of 1000 with 300 still needed fills 700 of 1000.
    // A level with no score gets a full bar, which also avoids a whole of 0.
    if (whole > 0) SetProcessRect(bar, whole - needed, whole);
    else SetProcessRect(bar, 1, 1);
    need.ubb = lang('vipNeeds', rich(`${getRichIcon(DIAMONDS)}${needed}`), vip + 1);
  }

  private refreshCards() {
    const { RechargeInfoData } = services.data;
    // Without data this only asks and leaves the cells alone. The listener on onChangeRecharge is
    // the way back in.
    if (!RechargeInfoData) {
      this.MsgDispatcher.sendNetData(new ReqRechargeInfoMsg());
      return;
    }
    for (const { modelId, expireTime } of RechargeInfoData.cardInfos) this.cards.set(modelId, expireTime);
    // A card of the current type with no record gets the end time 0, which means known but not
    // running. That differs from a missing entry, for which drawCard makes the button do nothing.
    for (const id of CARDS_OF_TYPE[String(cfg.cardType)] ?? []) this.cards.set(id, this.cards.get(id) ?? 0);
    this.ui.list.redraw();
  }

  private drawCell(product: Product, cell: Cell) {
    // The columns that a speaker gift may lack count as 0.
    const { q_id, q_type, q_diamond = 0, q_extra = 0, q_display_id = 0 } = product;
    // What has no bonus brings none the first time, either.
    const isFirst =
      q_type === ProductKind.diamonds && q_extra > 0 && !services.data.RechargeNode.hasCharged(q_id);
    cell.m_bg.url = `${ResPath.UIPath}chongzhi_di1.png`;
    cell.m_picture.url = ResPath.getRechargeIcon(q_display_id);
    drawGoods(product, cell);
    // With a q_diamond of 100 and a q_extra of 20, the first purchase shows a bonus of 100 and
    // later ones show 20.
    const bonus = isFirst ? q_diamond : q_extra;
    cell.m_n57.ubb = q_extra > 0 ? `${word(Words.bonus)} ${getRichIcon(DIAMONDS)}${bonus}` : '';
    cell.m_n65.visible = cell.m_n64.visible = isFirst;
    cell.m_n64.text = lang('606');
    cell.m_button.title = showMoneyTxt(product as Recharge);
    // drawCard puts taps on the cell and its picture, so a cell drawn again for another product
    // has to start with empty ones.
    onTap(cell, () => {});
    onTap(cell.m_picture, () => {});
    this.click(cell.m_button, () => this.chargeClickHandler(product, cell.m_button));
    // Must follow the price and the buying tap set above, because drawCard changes both.
    if (CARD_KINDS.includes(q_type)) this.drawCard(q_id, cell);
    // A product with a term gets its daily amount and its number of days in place of the amount
    // and bonus written before.
    const term = termOf(q_id);
    if (!term) return;
    cell.m_amount.text = lang('cardDaily', term.daily);
    cell.m_n57.text = lang('cardTerm', q_recharge.find(q_id)?.q_name, term.days);
  }

  private drawCard(id: number, cell: Cell) {
    const { m_button: button } = cell;
    const end = this.cards.get(id);
    const followLink = () => this.cardClick(id);
    onTap(cell.m_picture, followLink);
    if (end === undefined) {
      onTap(button, () => {});
      return;
    }
    // An end time of 0 lies in the past, so a card that was never bought does not run.
    const runs = end > GameUtils.ServerTime / 1000;
    const isSubscription = String(cfg.cardType) === CardType.subscribed;
    if (isSubscription) {
      // A tap on the button reaches the cell too.
      onTap(cell, () => openDialog(DialogWindowType.RssTipWindow, id, { isFullScreen: true }));
      onTap(button, () => {});
      // The added text follows the price that drawCell has just written. Without that fresh title,
      // each redraw would add it once more.
      button.title = runs ? lang('102115') : button.title + lang('102114');
    } else if (runs) button.title = lang('hasbuyed');
    // Comes last, so that on a running card the link takes the place of the payment or the empty
    // tap.
    if (runs) this.click(button, followLink);
  }

  private chargeClickHandler({ q_id, q_diamond, q_type }: Product, button: DisplayNode) {
    restButton(button);
    SDKOperate.pay(q_id, q_diamond, q_type);
  }

  private cardClick(id: number) {
    // Cards with other numbers, such as 1201, have no link, and a tap on them does nothing here.
    if (MONTH_CARDS.includes(id)) link_Click('Panel_128_185');
  }
}

function drawGoods({ q_diamond = 0, q_reward }: Product, { m_icon, m_amount, m_speaker }: Cell): void {
  // Diamonds go before the reward column. With a q_diamond of 0 and a reward that starts with 5
  // and 3, the cell shows the icon of item 5 and the amount 3.
  const [itemId, count] = q_diamond > 0 ? [DIAMONDS, q_diamond] : GetNumArray(q_reward);
  const item = q_item.find(itemId);
  if (q_diamond > 0) m_icon.url = diamondIcon();
  else m_icon.url = item ? ResPath.getGoodsIcon(item.q_icon_id) : '';
  // A count that is missing or 0 leaves the amount empty.
  m_amount.text = count ? String(count) : '';
  m_speaker.url = itemId === SPEAKER ? `${ResPath.UIPath}chongzhi_speaker_zi.png` : '';
}
