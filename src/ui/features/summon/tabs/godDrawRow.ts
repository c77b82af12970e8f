/*
 * Draws one row of the summon list for a kind of god draw: texts, background, prices, red points
 * and the look of the whole row. Rows are used again for other entries, so resetRow has to run
 * before drawGodRow, which sets some parts only for certain kinds. The two button functions choose
 * icon scale and red point and leave the writing to the shared button helpers. Nothing is kept
 * between calls, and the times are left to the caller.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { DIAMONDS, FRIENDSHIP } from '../../../../data/config/currencies';
import { GlobalProto } from '../../../../data/config/globalProto';
import {
  type DrawKind,
  DrawType,
  JiTanCostProtoManager,
} from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { services } from '../../../../framework/services';
import { shortNumberByUnit } from '../../../../framework/utils/text';
import type { LuckyDrawInfo } from '../../../../protocol/luckyDraw';
import {
  _isSummonEnough,
  dueOf,
  getFreeNum,
  pricesOf,
  TYPE_ONE,
  TYPE_TEN,
} from '../../../common/draws/drawPrices';
import { drawOneButton, drawTenButton, type OneButton, type TenButton, type ViewOf } from './drawButtons';

export type DrawRow = ViewOf<'JiTanRow'>;

/** The pages of a row's controllers. */
export const RowLook = { permanent: 0, limited: 1, friendship: 2, miracle: 4, doubled: 5 } as const;
export const RowButtons = { both: 0, one: 1, ten: 2 } as const;

const RED_POINT_LEVEL = 1001413;
const DOUBLED_PICTURE = 'zh_double_bg';
const CARD_NUMBER_HALF = 7;
const ITEM_SCALE = 0.5;
/**
 * Keyed by the id of the price that is due; an id that is not listed falls back to ITEM_SCALE.
 */
const oneScales: Readonly<Record<number, number>> = { [FRIENDSHIP]: 0.42, [DIAMONDS]: 0.36 };
const tenScales: Readonly<Record<number, number>> = { [FRIENDSHIP]: 0.42, [DIAMONDS]: 0.4 };

const showsRedPoints = () => GlobalProto.Instance.isRpLevel(RED_POINT_LEVEL);

/** The high summon is always there: a time that is left is that of its doubled chances. */
export const _isDoubleAct = (kind: DrawKind, info: LuckyDrawInfo) =>
  kind.q_type === DrawType.high && info.remainingTime > 0;

/** All that a row shows of a kind of draw, but its times. */
export function drawGodRow(row: DrawRow, kind: DrawKind, info: LuckyDrawInfo): void {
  const [one, ten] = [pricesOf(kind, TYPE_ONE), pricesOf(kind, TYPE_TEN)];
  row.m_name.text = kind.q_name;
  row.m_about.text = kind.q_desc;
  row.m_itemBg.url = _getBgUrl(_isDoubleAct(kind, info) ? DOUBLED_PICTURE : kind.q_uibg);
  setOneBtnStatus(row.m_oneBtn, kind, getFreeNum(kind, info));
  setTenBtnStatus(row.m_tenBtn, kind);
  row.m_fpPoint.m_icon.url = one.first ? itemIconUrl(one.first.id) : '';
  row.m_fpPoint.m_num.text = shortNumberByUnit(inBag(FRIENDSHIP));
  // Friendship is asked first and so wins over the doubled and limited looks. The test goes by the
  // first price, not by the one that is due.
  row.m_c1.selectedIndex = one.first?.id === FRIENDSHIP ? RowLook.friendship : lookOf(kind, info);
  row.m_fpPoint.visible = row.m_c1.selectedIndex === RowLook.friendship;
  // A draw without a price is not offered. With a price for one but none for ten the row takes
  // page 1, and the button for ten is hidden below.
  row.m_c2.selectedIndex = !dueOf(one) ? RowButtons.ten : dueOf(ten) ? RowButtons.both : RowButtons.one;
  row.m_oneBtn.visible = !!dueOf(one);
  row.m_tenBtn.visible = !!dueOf(ten);
  row.m_tenBtn.m_c2.selectedIndex = dueOf(one) ? 0 : 1;
  row.m_ticketBtn.visible = kind.q_type === DrawType.high;
  // The name and the card number belong to black draws alone; for other kinds these texts stay
  // empty, as resetRow has left them.
  if (!JiTanCostProtoManager.Instance.isBlackDraw(kind.q_type)) return;
  const { name, blackIds } = services.data.CharactorInfo;
  row.m_n39.text = CutName(name);
  [row.m_n40.text, row.m_n41.text] = halvesOf(blackIds);
}

/** Takes away what an earlier use of the row has left. */
export function resetRow(row: DrawRow): void {
  for (const text of [row.m_name, row.m_about, row.m_timeTxt, row.m_n39, row.m_n40, row.m_n41, row.m_act_num])
    text.text = '';
  for (const part of [row.m_god, row.m_gods, row.m_rewardBox, row.m_fpPoint, row.m_ticketBtn])
    part.visible = false;
  const { m_oneBtn, m_tenBtn } = row;
  // An activity may lack one of the two draws.
  for (const button of [m_oneBtn, m_tenBtn]) {
    // A button that the next entry doesn't use would otherwise stay in sight and keep the click
    // handler of the entry before.
    button.visible = false;
    button.off('click');
  }
  for (const state of [row.m_c2, m_oneBtn.m_c1, m_oneBtn.m_c2, m_tenBtn.m_c1, m_tenBtn.m_c2])
    state.selectedIndex = 0;
}

/**
 * Splits after the seventh character: 1234567890 becomes 1234567 and 890. A number of seven
 * characters or fewer leaves the second half empty.
 */
export const halvesOf = (cardNumber: string) =>
  [cardNumber.slice(0, CARD_NUMBER_HALF), cardNumber.slice(CARD_NUMBER_HALF)] as const;

export function setOneBtnStatus(button: OneButton, kind: DrawKind, free: number): void {
  const prices = pricesOf(kind, TYPE_ONE);
  const price = dueOf(prices);
  // Without a price the id is 0, which is not below 0, so the red point then depends on free draws
  // alone.
  const id = price?.id ?? 0;
  // Tickets light up only the button for ten.
  const invites = free > 0 || (_isSummonEnough(prices.first) && id < 0 && id !== DIAMONDS);
  const hasRedPoint = invites && showsRedPoints();
  drawOneButton(button, { price, iconScale: oneScales[id] ?? ITEM_SCALE, hasRedPoint }, free);
}

export function setTenBtnStatus(button: TenButton, kind: DrawKind): void {
  const prices = pricesOf(kind, TYPE_TEN);
  const price = dueOf(prices);
  const id = price?.id ?? 0;
  // Free draws don't count here. The first price must be affordable, and a price due in diamonds
  // never lights the button, however many the player has.
  const hasRedPoint = _isSummonEnough(prices.first) && id !== DIAMONDS && showsRedPoints();
  drawTenButton(
    button,
    { price, iconScale: tenScales[id] ?? ITEM_SCALE, hasRedPoint },
    id < 0 ? kind.q_text : '',
  );
}

/**
 * Doubled chances come before the activity flag, so a high summon with time left looks doubled
 * even if it is marked as an activity.
 */
function lookOf(kind: DrawKind, info: LuckyDrawInfo): number {
  if (_isDoubleAct(kind, info)) return RowLook.doubled;
  return kind.q_activity ? RowLook.limited : RowLook.permanent;
}

const _getBgUrl = (name: string) => (name ? `${ResPath.UIPath}${name}.jpg` : '');
