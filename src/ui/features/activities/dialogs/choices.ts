/*
 * Holds the dialogs in which the player picks rewards: two that offer single candidates and one
 * that offers whole sets of equipment. The candidate dialogs differ in the form of their data;
 * each turns a candidate into an id and an amount through itemOf and leaves sorting, drawing and
 * picking to the shared base class. A tap changes the choice and redraws the list, and the sure
 * button answers the opener.
 */
import { q_god_debris } from '../../../../data/config/godLookTables';
import { q_item } from '../../../../data/config/itemTables';
import { getSortTroopId } from '../../../../data/gods/godTexts';
import type { ActSimProbability } from '../../../../data/nodes/activities/activityRecords';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../../framework/utils/text';
import { fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { itemUIType, showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { setTextScale } from '../../../framework/utils/styling';
import { PageNewActivity } from '../../../packages/PageNewActivity';

const OptionalView = layout(PageNewActivity, 'ActOptionalDlg', {
  frame: 'm_n0',
  list: 'm_list',
  hint: 'm_tip1',
  sure: 'm_button',
});
const SetsView = layout(PageNewActivity, 'ActSelEquipDlg', { frame: 'm_n6', list: 'm_list', sure: 'm_sure' });

const HERO_SHARD = 15;
const NAME_WIDTH = 106;
/**
 * Handed over as the reason for refusal as a plain number, where the candidate dialogs give a
 * finished text.
 */
const NO_SET_CHOSEN = 141001;

/** Shards of heroes first, then what is more precious. */
export function candidateOrder(a: number, b: number): number {
  const [first, second] = [a, b].map(id => q_item.find(id));
  // If either id is missing from the item table, the ids alone decide.
  if (!first || !second) return a - b;
  const shards = [first, second].map(({ q_type }) => Number(q_type === HERO_SHARD));
  const [pieceA, pieceB] = [a, b].map(id => q_god_debris.find(id));
  // Looking at the first item is enough: if just one of the two is a shard, the return below has
  // decided before it gets to the troops.
  const byTroop =
    shards[0] && pieceA && pieceB ? getSortTroopId(pieceA.q_troopId) - getSortTroopId(pieceB.q_troopId) : 0;
  // Each step counts only when those before it give 0. A shard of quality 3 against another item
  // of quality 5 gives 0 - 1 = -1, so the shard leads in spite of its quality.
  return shards[1] - shards[0] || second.q_quality - first.q_quality || byTroop || a - b;
}

/** Lets the player pick some of the candidates. The opener hears the count and the picks, in their order. */
abstract class CandidateChoice<Candidate> extends dialog(OptionalView) {
  private m_selectCount = 1;
  private chosen: Candidate[] = [];

  protected abstract itemOf(candidate: Candidate): readonly number[];

  override initLogic() {
    this.title = lang('3001');
    this.ui.sure.title = lang('sure');
    this.offers(this.ui.sure, () => ({
      whyNot: !this.chosen.length && lang('3002', this.m_selectCount),
      does: () => this.answer(this.m_selectCount, this.chosen),
    }));
  }

  protected offer(count: number, candidates: readonly Candidate[]): void {
    this.m_selectCount = count;
    // A later fill keeps the picks made so far.
    if (this.isFirstFill) this.chosen = [];
    this.ui.hint.ubb = lang('3002', count);
    // toSorted copies, so the opener's array keeps its order.
    const sorted = candidates.toSorted((a, b) => candidateOrder(this.itemOf(a)[0], this.itemOf(b)[0]));
    fillList(this.ui.list, sorted, ({ m_item, m_gou, m_gouBg }, candidate) => {
      const [id, amount] = this.itemOf(candidate);
      showItem(m_item, id, amount);
      itemUIType(m_item);
      setTextScale(m_item.m_name, NAME_WIDTH);
      m_gou.visible = this.chosen.includes(candidate);
      this.click(m_gouBg, () => this.toggle(candidate));
    });
  }

  private toggle(candidate: Candidate): void {
    // Candidates are compared by reference. With a limit of 2 and A and B picked, tapping A leaves
    // B, while tapping C brings only the tip. With a limit of 1 a new pick replaces the old one,
    // so nothing has to be unticked first.
    if (this.chosen.includes(candidate)) this.chosen = this.chosen.filter(other => other !== candidate);
    else if (this.m_selectCount === 1) this.chosen = [candidate];
    else if (this.chosen.length >= this.m_selectCount) services.floatTip(lang('3003', this.m_selectCount));
    else this.chosen.push(candidate);
    // The ticks are set while rows are drawn, so each change needs a redraw.
    this.ui.list.redraw();
  }
}

export class ActOptionalDlg extends CandidateChoice<number[]> {
  protected itemOf = (pair: number[]) => pair;

  override fill([count, candidates]: readonly [count: number, candidates: string]) {
    // A closing ";" leaves an empty piece after the split; filter(Boolean) drops it before the
    // numbers are read.
    this.offer(count, candidates.split(';').filter(Boolean).map(GetNumArray));
  }
}

type WithItem = Pick<ActSimProbability, 'item'>;

export class ActOptional2Dlg extends CandidateChoice<WithItem> {
  /**
   * A candidate without an item becomes id 0 and amount 0, so sorting and drawing still get
   * numbers.
   */
  protected itemOf = ({ item }: WithItem) => [item?.itemModelId ?? 0, Number(item?.num ?? 0)];

  override fill([count, candidates]: readonly [count: number, candidates: readonly WithItem[]]) {
    this.offer(count, candidates);
  }
}

/** Lets the player pick one set of equipment. */
export class ActSelEquipDlg extends dialog(SetsView) {
  /**
   * An index into the sets of the present fill; -1 means that none is chosen.
   */
  private chosen = -1;

  override initLogic() {
    this.title = lang('106431');
    this.ui.sure.title = lang('sure');
    this.offers(this.ui.sure, () => ({
      whyNot: this.chosen < 0 && NO_SET_CHOSEN,
      does: () => this.answer(this.args[0][this.chosen]),
    }));
  }

  override fill([sets, callback]: readonly [sets: readonly string[], callback: (set: string) => void]) {
    // The old index would point into other sets, so each fill starts without a choice.
    this.chosen = -1;
    this.callback = callback;
    fillList(this.ui.list, sets, (row, set, index) => {
      row.m_c1.selectedIndex = Number(index === this.chosen);
      // Only the first number of each pair is shown, as the item's id.
      fillList(row.m_equips, numberPairs(set), (icon, [id]) => showItem(icon, id));
      this.click(row.m_gouDi, () => {
        this.chosen = index;
        this.ui.list.redraw();
      });
    });
  }
}
