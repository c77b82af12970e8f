/*
 * Draws the cards of the pantheon's two rows, temple and fire, and carries out what a tap on a
 * cell leads to. Both rows share the same drawing and tapping code; a CellRules object tells that
 * code which prices, timers and requests to use. The look worked out by lookOf decides both the
 * card's state and the branch taken on a tap. Whatever costs something goes through takeUp as an
 * offer with its costs, its question and the request to send. Nothing here changes a cell: the
 * code sends requests and draws what the pantheon's data holds.
 */
import { orders } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { DIAMONDS } from '../../../data/config/currencies';
import { costsOf } from '../../../data/config/gods/costs';
import {
  PantheonProtoManager,
  PantheonValue,
  q_fire_unlock,
} from '../../../data/config/holyLand/pantheonProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { CellKind, isLocked } from '../../../data/nodes/holyLand/pantheonCells';
import { getSimpleItem } from '../../../data/text/simpleItems';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodCellBean } from '../../../protocol/pantheon';
import { ifConfirmed } from '../../common/askFirst';
import { alertOK, alertOK2 } from '../../framework/alerts';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { type Offer, takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { mustWait } from '../../framework/utils/mustWait';
import { type PantheonView, pantheon } from './pantheonUtils';

// How a cell looks, and what a tap on it does.

/** In the list, the top gods come before the cells. */
export type Entry = { readonly godId: bigint } | { readonly cell: GodCellBean };
type CellView = PantheonView<'Cell'>;

/** What differs between the two rows of cells. */
interface CellRules {
  /**
   * Tells the shared code which row it is in, for choosing candidates and for the arguments of the
   * dialogs.
   */
  readonly kind: number;
  cells(): readonly GodCellBean[];
  canOpenCell(): boolean;
  secondsLeft(index: number): number;
  unlockPrice(index: number): string | undefined;
  unlock(index: number): void;
  clearCd(index: number): void;
}

const protos = PantheonProtoManager.Instance;
/**
 * These numbers are the pages of m_state, set through selectedIndex in drawCard, so they must stay
 * in step with the layout.
 */
const Look = { god: 0, free: 1, cooling: 2, next: 3, locked: 4 } as const;
const FIRST_CELL_TAPPED = 100095;
const PAY_CONFIRMED = 1;

const templeCells: CellRules = {
  kind: CellKind.temple,
  cells: () => pantheon().getCells(),
  canOpenCell: () => pantheon().canOpenCell(),
  secondsLeft: index => pantheon().getCellCding(index),
  // The temple's price depends on how many cells have been unlocked, not on which one is asked
  // for: with none unlocked row 1 is read, after the first unlocking row 2.
  unlockPrice: () => protos.get_q_temple_unlock(pantheon().getUnlockCellCnt() + 1)?.q_price,
  unlock: index => pantheon().reqPantheonUnlock(index),
  clearCd: index => pantheon().reqPantheonClearCd(index),
};

const fireCells: CellRules = {
  kind: CellKind.fire,
  cells: () => pantheon().getFireInfo().fireCells,
  canOpenCell: () => pantheon().getFireInfo().canOpenCell(),
  secondsLeft: index => pantheon().getFireInfo().getCellCding(index),
  // Here the price belongs to the cell itself. Rows count from 1 and cells from 0, so cell 0 reads
  // row 1.
  unlockPrice: index => q_fire_unlock.get(index + 1)?.q_price,
  unlock: index => pantheon().reqPantheonUnlockInFire(index),
  clearCd: index => pantheon().reqPantheonClearCdInFire(index),
};

export function _renderGods(entry: Entry, item: CellView): void {
  item.m_time.visible = false;
  if ('cell' in entry) {
    // Names such as cell1 are how the tests find a card to tap; fire cells get a prefix of their
    // own so that the two rows can't be confused.
    item.name = `cell${entry.cell.index}`;
    drawCell(templeCells, entry.cell, item);
    return;
  }
  item.name = 'topGod';
  drawCard(item, entry.godId, Look.god);
  item.m_rp.visible = false;
  setCellTap(item);
}

export function drawFireCell(cell: GodCellBean, item: CellView): void {
  item.name = `fireCell${cell.index}`;
  item.m_time.text = cell.remainTime ? pantheon().getFireInfo().getCellCdTxt(cell.index) : '';
  drawCell(fireCells, cell, item);
}

/** One more cell. */
export function offerCell(): Offer {
  const { itemModelId, num } = getSimpleItem(services.globalValue(PantheonValue.cellPrice) ?? '');
  const cells = pantheon().getCells();
  // With a locked cell left, whyNot is false and the offer stands; with none left it holds the
  // text that says why not.
  return {
    whyNot: !cells.some(isLocked) && lang('pantheonFull'),
    ...priced(itemModelId, Number(num), lang('107215', num)),
    does: () => pantheon().reqPantheonBuyCell(),
  };
}

function drawCell(rules: CellRules, cell: GodCellBean, item: CellView): void {
  const look = lookOf(rules, cell);
  drawCard(item, cell.godId, look);
  // The mark needs three things at once: this is the next cell to unlock, it can be opened now,
  // and some hero could go into it.
  item.m_rp.visible =
    look === Look.next && rules.canOpenCell() && pantheon().candidatesFor(rules.kind).length > 0;
  setCellTap(item, () => _onCellClick(rules, cell));
}

function drawCard({ m_god, m_state }: CellView, godId: bigint, look: number): void {
  const god = godId ? GodDataCtrl.Instance.getGodPicByGodId(godId) : undefined;
  m_state.selectedIndex = look;
  if (god) {
    godItemUI(m_god, { modelId: god.modelId, godId, click: HeroClick.none });
    return;
  }
  godItemUInil(m_god);
  m_god.m_icon.url = '';
}

/**
 * The order of the checks matters. Of the locked cells just the first in the row is next: with
 * cells 3 and 4 locked, 3 is next and 4 is locked. A remaining cooldown is looked at before the
 * god, so it wins over both god and free.
 */
function lookOf(rules: CellRules, cell: GodCellBean): number {
  if (isLocked(cell)) return rules.cells().find(isLocked)?.index === cell.index ? Look.next : Look.locked;
  if (cell.remainTime) return Look.cooling;
  return cell.godId ? Look.god : Look.free;
}

function _onCellClick(rules: CellRules, cell: GodCellBean): void {
  const { kind } = rules;
  const { index } = cell;
  if (index === 0 && kind === CellKind.temple) tutorial.guide?.triggerGuideByCodeModel(FIRST_CELL_TAPPED);
  const look = lookOf(rules, cell);
  // The god is checked before the look, so an occupied cell leads to the removal question whatever
  // its look is.
  if (cell.godId) askToRemove(kind, cell);
  else if (look === Look.free) openDialog(DialogWindowType.AddGodDialog, [index, kind]);
  else if (look === Look.cooling) {
    // A function rather than a number, so that the price is worked out from the seconds left at
    // the moment it is asked for.
    const price = () => protos.clearCdPrice(rules.secondsLeft(index));
    // At the end of a cooldown the server is asked for the free cell: there is nothing to pay for.
    const end = () => {
      // The question may stay open until the cooldown has run out. Checking again here keeps the
      // player from paying for a cell that is free by then.
      if (rules.secondsLeft(index)) rules.clearCd(index);
    };
    if (rules.secondsLeft(index))
      takeUp(() => ({ ...priced(DIAMONDS, price(), lang('107214', price())), does: end }));
  } else if (look === Look.next) askToUnlock(rules, index);
  else if (!mustWait(orders.isPaying)) services.floatTip(lang('107211'));
}

function askToRemove(kind: number, { index, godId, keepLvl }: GodCellBean): void {
  const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
  const cooldown = Number(services.globalValue(PantheonValue.removalCooldown));
  // Without a record of the god there is nothing to show, so no dialog opens.
  if (god) openDialog(DialogWindowType.WSDRemoveGodDialog, [index, god, god.level, keepLvl, kind, cooldown]);
}

/** The question shows how much of the money the player has. */
const priced = (id: number, num: number, question: string) => ({
  costs: [{ id, num }],
  // The request follows on the one answer that confirms; any other answer ends the matter without
  // sending anything.
  question: (yes: () => void) => alertOK2(id, question, answer => answer === PAY_CONFIRMED && yes()),
});

function askToUnlock(rules: CellRules, index: number): void {
  const written = rules.unlockPrice(index);
  // Without a price for this cell nothing is offered, and the tap has no effect.
  if (!written) return;
  const costs = costsOf(written);
  const forWhom = rules.kind === CellKind.fire ? ` ${lang('pantheonForFire')}` : '';
  // The question names the amount of the first cost, so a written price must give at least one.
  const question = lang('107223', costs[0].num) + forWhom;
  takeUp(() => ({
    costs,
    question: yes => alertOK(question, ifConfirmed(yes), { okTitle: lang('sure') }),
    does: () => rules.unlock(index),
  }));
}
