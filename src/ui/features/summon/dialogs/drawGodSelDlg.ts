/*
 * Lets the player pick one god out of a given choice, narrowed by element, and answers with the
 * pick. `fill` stores the choice, `_onTop` sets the filter and both lists, and `_onItem` records a
 * pick. The row drawers compare with `filter` and `chosen`, so these fields must change before the
 * lists are set or redrawn. The slot of the wished god lies outside the lists and is drawn by
 * `_setCurGod`.
 */
import { ResPath } from '../../../../core/resPath';
import { q_god } from '../../../../data/config/godTables';
import { getGodTroop, sortByGodModelId } from '../../../../data/gods/godTexts';
import { lang } from '../../../../framework/utils/lang';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { godItemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';

const View = layout(PageJiTan2, 'DrawGodSelDlg', {
  frame: 'm_n6',
  upper: 'm_bg1',
  lower: 'm_bg2',
  wished: 'm_god',
  filters: 'm_topList',
  gods: 'm_list',
  sure: 'm_sure',
  cancel: 'm_cancel',
  note: 'm_xinText',
});

export type WishArgs = readonly [wished: number, choice: readonly number[], description: string];

const ALL = 0;
const FILTERS = [ALL, 1, 2, 3, 4, 5];
const NOBODY_CHOSEN = 133001;

/** Lets the player choose the god that he wishes for; answers with its model. */
export class DrawGodSelDlg extends dialog(View) {
  private filter = ALL;
  private chosen = 0;
  private choice: readonly number[] = [];

  override initLogic() {
    const { upper, lower, filters, gods, sure, cancel } = this.ui;
    this.title = lang('WishSummon');
    upper.url = lower.url = `${ResPath.CommonUIPath}zh_xy_bg.png`;
    sure.title = lang('save');
    cancel.title = lang('cancel');
    // With `chosen` at 0 or below, `whyNot` is the message id; from 1 upwards it is false and the
    // answer can be given.
    this.offers(sure, () => ({
      whyNot: this.chosen <= 0 && NOBODY_CHOSEN,
      does: () => this.answer(this.chosen),
    }));
    this.click(cancel, () => this.onHideSelf());
    filters.rows<number>((element, tab) => {
      tab.name = `element${element}`;
      tab.m_bg.url = `${ResPath.sysUrl}jinji_erjicaidan${element === this.filter ? 2 : 1}.png`;
      tab.m_typeIcon.url = getGodTroop(element);
      onTap(tab, () => this._onTop(element));
    });
    gods.rows<number>((model, icon) => {
      icon.name = `god${model}`;
      godItemUI(icon, { modelId: model, click: HeroClick.none });
      godItemUIMask(icon, model === this.chosen ? Overlay.ticked : Overlay.none);
      onTap(icon, () => this._onItem(model));
    });
  }

  override fill([wished, choice, description]: WishArgs) {
    // Only the first fill takes over the wish that was passed in; a later one would otherwise undo
    // what the player has picked meanwhile. The filter is kept below for the same reason.
    if (this.isFirstFill) this.chosen = wished;
    this.choice = choice;
    this.ui.note.m_desc.html = description;
    this._onTop(this.isFirstFill ? ALL : this.filter);
    this._setCurGod();
  }

  private _onTop(element: number) {
    this.filter = element;
    // The items are the same each time; setting them again is what lets the tabs show which filter
    // is now current.
    this.ui.filters.items = FILTERS;
    // `filter` makes a new array, so the sort leaves the caller's `choice` alone. A model without
    // a row in q_god shows up under `ALL` only, as it has no element to match.
    this.ui.gods.items = this.choice
      .filter(model => element === ALL || q_god.find(model)?.q_troopId === element)
      .sort(sortByGodModelId);
  }

  private _onItem(model: number) {
    this.chosen = model;
    // The items stay the same and only the tick moves, so a redraw is enough.
    this.ui.gods.redraw();
    this._setCurGod();
  }

  private _setCurGod() {
    // A `chosen` of 0, or one that the table does not know, empties the slot.
    if (q_god.find(this.chosen)) godItemUI(this.ui.wished, { modelId: this.chosen, click: HeroClick.none });
    else godItemUInil(this.ui.wished);
  }
}
