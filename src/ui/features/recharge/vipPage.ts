/*
 * Shows the VIP levels that the player may look at as a list, with a panel for the selected one
 * that tells its rights, its gift and its month card. Opening the page clears the selection,
 * displaying it gathers the levels and requests fresh data, and fill draws the header and picks
 * the first level to show. From then on select changes the level and renderVipMain redraws the
 * panel, also when the recharge data changes. Most of the methods read the shared services.data
 * and the two fields shown and selected.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_vip, type VipLevel, VipProtoManager } from '../../../data/config/vipProtoManager';
import { diamondQuestion, getRichIcon } from '../../../data/text/icons';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import {
  ReqRechargeInfoMsg,
  ReqRewardVipMsg,
  ReqVipInfosMsg,
  ResRewardVipMsg,
  type ResVipInfosMsg,
} from '../../../protocol/recharge';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { SetProcessRect } from '../../framework/utils/styling';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageVip } from '../../packages/PageVip';
import { blackTierOf, diamondIcon, VipTab, vipPicture } from './parts';
import { drawDepiction, getDepictArray } from './vipTexts';

const View = layout(PageVip, 'VipPage', {
  mask: 'm_mask',
  level: 'm_level',
  bar: 'm_bar',
  progress: 'm_progress',
  tip: 'm_tip',
  award: 'm_award',
  awardWord: 'm_awardWord',
  toRecharge: 'm_btn_pay',
  note: 'm_n33',
  levels: 'm_textList',
  info: 'm_info',
});

const BIG_MONTH_CARD = 1;
const CARD_NEEDS_RECHARGE = 69063;
const CardButton = { offered: 1, active: 4 } as const;
/**
 * Keyed by the black tier that blackTierOf gives, not by the VIP level. The second entry is a key
 * for lang.
 */
const BLACK_CARDS: Readonly<Record<number, readonly [picture: string, text: string]>> = {
  6: ['zh_heika_pic_01.png', '121003'],
  7: ['zh_heika_pic_02.png', '121004'],
  8: ['zh_heika_pic_03.png', '121005'],
};
/** The list of rights gives up room to a black card and to the month card's extras. */
const Height = { black: 100, extras: 136 } as const;

const tables = VipProtoManager.Instance;
const ownLevel = () => services.data.CharactorInfo.vipLv;
const isBought = (level: number) => !!services.data.VipData?.vips.includes(level);

/** The VIP levels: what each grants, and its gift. */
export class VipPage extends page(View) {
  static readonly getDepictArray = getDepictArray;

  /**
   * In ascending order, which the search for the nearest level in fill relies on.
   */
  private shown: VipLevel[] = [];
  /**
   * Undefined from opening until fill has chosen a level. That is how fill tells the first drawing
   * from later ones.
   */
  private selected: number | undefined;

  override initLogic() {
    const { mask, tip, toRecharge, note, levels, info } = this.ui;
    mask.url = `${ResPath.CommonUIPath}bg002_black.png`;
    info.m_bg.url = `${ResPath.UIPath}vip_bg_c.jpg`;
    tip.m_word1.url = vipPicture('vip_word1');
    tip.m_word2.url = vipPicture('vip_word2');
    tip.m_diamond.url = diamondIcon();
    note.text = lang('102216');
    toRecharge.title = lang('recharge');
    info.m_month.m_n3.text = lang('2511');
    info.m_bought.text = lang('hasbuyed');
    [info.m_giftLabel.text, info.m_formerLabel.text, info.m_priceLabel.text, info.m_buy.title] =
      langList('PageVip_1');
    info.m_rights.rows<string>(drawDepiction);
    levels.rows<VipLevel>(({ q_id, q_desc, q_award_rprice }, cell) => {
      cell.m_name.text = `VIP ${q_id}`;
      cell.m_desc.text = ModeTextProtoManager.Instance.get_q_vip_desc(q_desc);
      // Shown only for a gift that can be bought right now: not bought yet, level reached and
      // money enough. With 500 in hand and a price of 600 it stays hidden.
      cell.m_rp.visible =
        !isBought(q_id) &&
        (services.data.CharactorAllInfo?.money ?? 0) >= q_award_rprice &&
        ownLevel() >= q_id;
      // The cell reads the selection only while it is drawn, so a change of selection needs a
      // redraw of the list.
      cell.m_c1.selectedIndex = Number(q_id === this.selected);
      this.click(cell, () => this.select(q_id, true));
    });
    this.click(toRecharge, openRecharge);
    // Passed as a function because the offer depends on the level that is selected at the time it
    // is asked for.
    this.offers(info.m_buy, () => this.giftOffer);
    this.click(info.m_month.m_n2, () => {
      services.showPrompt(CARD_NEEDS_RECHARGE);
      openRecharge();
    });
    this.listen(services.data.onChangeRecharge, this.renderVipMain);
  }

  override onOpen() {
    // Without this, a page opened again would keep the old level and ignore the one that its
    // opener asks for.
    this.selected = undefined;
  }

  override onDisplay() {
    // The row of the player's own level names the levels he may see. They are sorted as numbers,
    // since the default order would put 10 before 2, and numbers without a row in the table are
    // dropped.
    this.shown = GetNumArray(q_vip.find(ownLevel())?.q_display_permission)
      .sort((a, b) => a - b)
      .flatMap(level => q_vip.find(level) ?? []);
    this.ui.toRecharge.visible = GameConfig.ios_pay_enabled;
    // Hidden until renderVipMain has a row to describe, so that no half-filled panel is seen.
    this.ui.info.visible = false;
    services.data.VipNode.openVIP = true;
    this.MsgDispatcher.sendNetData(new ReqVipInfosMsg());
    this.MsgDispatcher.sendNetData(new ReqRechargeInfoMsg());
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this.ui.info.m_gifts);
  }

  override fill(_data?: unknown, opening?: PageArgsVO | null) {
    const state = services.data.VipData;
    // The VIP data may not be there yet. The page then stays undrawn until a later call finds it.
    if (!state) return;
    this.drawHeader(state);
    this.ui.levels.items = this.shown;
    // The opener's level comes first, then the level in the VIP data. If the list holds 1 to 8, a
    // wish for 12 gives 8 and a wish for 0 gives 1, the first row.
    const wanted = levelIn(opening?.args) ?? state.vip;
    // A link may name a level that the player can't look at yet.
    const nearest = this.shown.findLast(({ q_id }) => q_id <= wanted) ?? this.shown[0];
    // Only the first fill chooses a level, and it jumps there without animation. Later ones keep
    // what the player has selected and just redraw it.
    if (this.selected === undefined) this.select(nearest?.q_id ?? wanted, false);
    else this.renderVipMain();
  }

  private drawHeader({ upgradeRequiresDimond: needed }: ResVipInfosMsg) {
    const { level, bar, progress, tip, award, awardWord } = this.ui;
    const whole = q_vip.find(ownLevel())?.q_score ?? 0;
    const isTop = ownLevel() >= tables.maxVIPLv;
    // Held at the highest level, so a player at the top sees that level's own picture as the
    // award.
    const next = Math.min(ownLevel() + 1, tables.maxVIPLv);
    // The message tells what is still missing, so the progress is the difference: a whole of 1000
    // with 300 needed fills 700 of 1000. A whole of 0 would leave the bar without a range, so it
    // is drawn full as 1 of 1.
    if (whole > 0) SetProcessRect(bar, whole - needed, whole);
    else SetProcessRect(bar, 1, 1);
    progress.text = whole > 0 && !isTop ? `${whole - needed} / ${whole}` : lang('fullLevel');
    level.text = `V${ownLevel()}`;
    tip.visible = !isTop;
    tip.m_need.text = isTop ? '' : String(needed);
    tip.m_next.text = isTop ? '' : `V${next}`;
    award.url = vipPicture(q_vip.find(next)?.q_icon_id ?? '');
    awardWord.url = vipPicture(blackTierOf(next) ? 'vip_word4' : 'vip_word3');
  }

  private select(level: number, animated: boolean) {
    // A second click on the same level neither scrolls nor redraws. This is also why others call
    // renderVipMain directly when only the data has changed.
    if (level === this.selected) return;
    this.selected = level;
    const { levels } = this.ui;
    // Comes after the field is set, because the cells compare themselves with it.
    levels.redraw();
    const index = this.shown.findIndex(row => row.q_id === level);
    if (index >= 0) levels.scrollTo(index, { animated });
    this.renderVipMain();
  }

  private get selectedRow(): VipLevel | undefined {
    // Undefined if the selected level isn't in the list, which can happen when the list is empty.
    // The panel is then left alone and the offer does nothing.
    return this.shown.find(row => row.q_id === this.selected);
  }

  private renderVipMain() {
    const row = this.selectedRow;
    if (!row) return;
    const { info } = this.ui;
    info.visible = true;
    info.m_title.text = lang('587', row.q_id);
    info.m_former.ubb = getRichIcon(DIAMONDS) + row.q_award_price;
    info.m_price.ubb = getRichIcon(DIAMONDS) + row.q_award_rprice;
    info.m_gift.selectedIndex = Number(isBought(row.q_id));
    rollRewards(info.m_gifts, numberPairs(row.q_award_warrior));
    // Both calls draw their part and tell whether it takes up room. A level with both a black card
    // and extras gives up 100 + 136 = 236.
    const taken =
      (this.drawBlackCard(row) ? Height.black : 0) + (this.drawMonthCard(row) ? Height.extras : 0);
    const { m_month } = info;
    // The rights reach down to the lower edge of the month card, less the room taken. With the
    // card at 600 and 150 high, the rights at 200 and 236 taken, 750 - 200 - 236 = 314 remain.
    info.m_rights.height = m_month.y + m_month.height - info.m_rights.y - taken;
    info.m_rights.items = getDepictArray(row.q_id);
    // The black card sits right under the rights, so their height must be final by now.
    info.m_black.y = info.m_rights.y + info.m_rights.height;
  }

  /** Says whether the level has one. */
  private drawBlackCard({ q_id }: VipLevel): boolean {
    const { m_black, m_c1 } = this.ui.info;
    // A level without a tier looks up 0, which has no entry, and so gets no card.
    const card = BLACK_CARDS[blackTierOf(q_id) ?? 0];
    m_c1.selectedIndex = Number(!!card);
    if (!card) return false;
    m_black.m_picture.url = ResPath.UIPath + card[0];
    m_black.m_about.ubb = lang(card[1]);
    return true;
  }

  /** Says whether the level adds anything to the month card. */
  private drawMonthCard({ q_id, q_month_card_dia, q_month_card_fra }: VipLevel): boolean {
    const { m_month, m_card } = this.ui.info;
    const card = services.data.RechargeInfoData?.cardInfos.findLast(one => one.modelId === BIG_MONTH_CARD);
    // The server time is divided by 1000 to match the unit of expireTime. A missing card counts as
    // expired at 0, and even a running card isn't shown as active on a level above the player's
    // own.
    const isActive = (card?.expireTime ?? 0) > GameUtils.ServerTime / 1000 && ownLevel() >= q_id;
    const { m_n2: button } = m_month;
    button.m_c1.selectedIndex = isActive ? CardButton.active : CardButton.offered;
    button.touchable = !isActive;
    button.title = isActive ? '' : lang('8023');
    // Where payment is switched off, the button stays only as the sign of an active card, which
    // can't be touched.
    button.visible = isActive || GameConfig.ios_pay_enabled;
    // An amount of 0 diamonds adds no entry. If nothing else is listed either, the result is false
    // and the rights keep the room.
    const extras = [
      ...(q_month_card_dia ? [[DIAMONDS, q_month_card_dia]] : []),
      ...numberPairs(q_month_card_fra),
    ];
    rollRewards(m_month.m_extras, extras);
    m_card.selectedIndex = Number(extras.length > 0);
    return extras.length > 0;
  }

  private get giftOffer(): Offer {
    const row = this.selectedRow;
    if (!row) return { does() {} };
    const { q_id: vip, q_award_rprice: price } = row;
    // The first reason that applies wins: a gift already bought, then a level not reached. If
    // neither does, the value is false.
    return {
      whyNot: (isBought(vip) && lang('324')) || (ownLevel() < vip && lang('viplvllack')),
      costs: [{ id: DIAMONDS, num: price }],
      priceField: this.ui.info.m_price,
      question: yes => spendDiamondConfirm(price, 'vipGift', yes, diamondQuestion('215003', price)),
      does: () => {
        // Takes the level from the reply, because the player may have selected another one while
        // waiting.
        this.order(new ReqRewardVipMsg({ vip }), ResRewardVipMsg, reply => this.giftBought(reply.vip));
      },
    };
  }

  private giftBought(level: number) {
    // The list and the panel both ask isBought only while drawing, so both are drawn again after
    // the purchase.
    this.ui.levels.redraw();
    showHappyGetDialog(q_vip.find(level)?.q_award_warrior ?? '');
    this.renderVipMain();
  }
}

/**
 * Used by the class above, which is fine because it is called only on a click, when the whole
 * module has been loaded.
 */
const openRecharge = () => openPage(PageUIType.vip, VipTab.recharge);

/** The level that the opener asks for. */
function levelIn(args: unknown): number | undefined {
  if (typeof args === 'number') return args;
  // Only the first entry counts: ['7', 'x'] gives 7. An empty array, or anything that is neither
  // an array nor a number, ends as NaN and so as undefined.
  const first = Array.isArray(args) ? Number.parseInt(String(args[0]), 10) : Number.NaN;
  return Number.isNaN(first) ? undefined : first;
}
