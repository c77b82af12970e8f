/*
 * Draws up to three buttons in a column and closes the gaps between them. `_setVipShow` is the
 * full pass: black card, activity, places, then the pay button. `maySell` and `cardTime` are
 * worked out at each use, so visibility and places follow the same conditions. While a card runs,
 * a timer calls the full pass again at its end, which takes the card away and moves the others up.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { JiTanCostProtoManager } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_vip } from '../../../data/config/vipProtoManager';
import { InnerOpenFuncId } from '../../../data/nodes/functions/innerOpenFuncId';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { LocalStorge } from '../../../framework/utils/localStorge';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { neighbours } from '../../framework/neighbours';
import { getIcon } from '../../framework/utils/functionIcons';
import { link_Click } from '../../framework/utils/links';
import { setTextScale } from '../../framework/utils/styling';
import { isFirstPayNew } from '../buttons/functionEntry';
import { openFirstRecharge } from '../buttons/openFunction';
import type { HeaderView, PayButtonView } from '../mainView';
import type { PageState } from '../pageState';

const VIP = 116;
const FIRST_RECHARGE = 117;
const RECHARGE = 127;
/** Cards from this one on don't count as one here. */
const LAST_CARD = 8;

// from top to bottom; each button moves up into the place of one that is missing
const places = [137, 241, 345] as const;
/**
 * The distance between neighbouring entries of `places`: 241 - 137 and 345 - 241. Change them
 * together.
 */
const step = 104;

/** What the player may buy or take part in: up to three buttons below his money. */
export class PayButtons {
  has_black_card = false;

  constructor(
    private readonly view: HeaderView,
    private readonly column: DisplayNode,
    private readonly page: PageState,
  ) {}

  _setVipShow(): void {
    this.setBlackCard();
    this.setNewActivityIcon();
    this.setRightTopIconPos();
    const { m_vip: button } = this.view;
    button.visible = this.maySell;
    if (!button.visible) return;
    // The first recharge goes before VIP while its function is open, and just that offer carries a
    // title.
    const isFirst = funcHasOpen(FIRST_RECHARGE);
    const id = isFirst ? FIRST_RECHARGE : VIP;
    drawButton(button, id, isFirst ? getFuncName(id) : '', () => this._onVip(id));
    // `drawButton` switches the effect off, so this has to come after it.
    button.m_effectNode.visible = isFirst && isFirstPayNew();
  }

  /** Opens the offer of the pay button; of VIP levels one may be named. */
  _onVip(id: number, vipLevel = 0): void {
    if (id === FIRST_RECHARGE) {
      openFirstRecharge(1, 1);
      // The mark is stored before the icons are refreshed, so that the refresh can already find
      // it.
      LocalStorge.isOpenFirstPay = '1';
      neighbours.mainPage?.refreshIcons();
    } else link_Click(vipLevel > 0 ? `Panel_${VIP}_${vipLevel}` : `Panel_${VIP}`);
  }

  private get maySell(): boolean {
    const isOpen = funcHasOpen(RECHARGE);
    return !this.page.m_setGuide && GameConfig.ios_pay_enabled && isOpen;
  }

  /** Until the black card ends, in milliseconds; 0 without one. */
  private get cardTime(): number {
    // A card that can't be sold, or a page of another type, counts as no card. Button, timer and
    // places all rely on this one answer.
    if (!this.maySell || this.page.m_Type !== 0) return 0;
    const { blackIds, blackId, blackAdRemainTime } = services.data.CharactorInfo;
    // The end is a bigint, and `BigInt` throws on a fraction, so the server's time is rounded down
    // first. An end of 5000 at 3200.7 leaves 1800; a card that has run out gives 0 and not a
    // negative time.
    return blackIds && blackId < LAST_CARD
      ? Math.max(Number(blackAdRemainTime - BigInt(Math.floor(GameUtils.ServerTime))), 0)
      : 0;
  }

  setBlackCard(): void {
    // Drops the timer of an earlier call, as the card may have gone or got another end since.
    clock.clear(this, this._setVipShow);
    const { m_black_card: button, m_bcard } = this.view;
    const { cardTime } = this;
    this.has_black_card = button.visible = cardTime > 0;
    m_bcard.selectedIndex = this.has_black_card ? 1 : 0;
    if (!this.has_black_card) return;
    const level = JiTanCostProtoManager.Instance.next_black_vipLv;
    drawButton(button, VIP, '', () => this._onVip(VIP, level), 'icon_heika_84');
    const { vipLv, diamond } = services.data.CharactorInfo;
    const price = q_vip.find(level)?.q_award_rprice ?? 0;
    // Replaces the red point that `drawButton` has set from the VIP function: here it means that
    // the offered level is reached and the diamonds suffice. A missing table row gives a price of
    // 0.
    button.m_RedPoint.visible = level > 0 && vipLv >= level && diamond >= price;
    clock.once(cardTime, this, this._setVipShow);
  }

  setNewActivityIcon(): void {
    const { m_serverTask: button } = this.view;
    const id = InnerOpenFuncId();
    button.visible = id !== -1 && this.page.m_Type === 0;
    if (button.visible) drawButton(button, id, getFuncName(id), () => this.page.onClickButton(id));
  }

  /** Places the buttons, and the right column below them. */
  setRightTopIconPos(): void {
    const isCity = this.page.m_Type === 0;
    const pays = this.maySell && isCity;
    const shown = [this.cardTime > 0, pays, InnerOpenFuncId() !== -1 && isCity];
    // Counts the shown buttons above a given one, which is also its index in `places`. Without a
    // card but with the other two, pay stands at 137 and activity at 241.
    const before = (button: number) => shown.slice(0, button).filter(Boolean).length;
    this.view.m_vip.y = places[shown[0] ? 1 : 0];
    this.view.m_serverTask.y = places[before(2)];
    // Two shown buttons put the column at 238 + 104 = 342, three at 446, and none at 134. Page
    // type 1 has a fixed place.
    this.column.y = this.page.m_Type === 1 ? 260 : 238 + step * (before(3) - 1);
  }
}

/**
 * Sets a button's whole look back to the default for its function. Callers that want another red
 * point or an effect set it afterwards.
 */
function drawButton(
  button: PayButtonView,
  id: number,
  title: string,
  tapped: () => void,
  icon = getIcon(id),
): void {
  button.m_ButtonIcon.url = ResPath.getMainIcon(icon);
  button.m_ButtonName.text = title;
  setTextScale(button.m_ButtonName, button.m_ButtonName.width);
  button.m_RedPoint.visible = services.data.RPData.hasRP(id);
  button.m_effectNode.visible = false;
  addButtonEffects(button, 1);
  onTap(button, tapped);
}
