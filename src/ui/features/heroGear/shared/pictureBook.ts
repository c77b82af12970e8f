/*
 * Shows gear icons under a row of tabs, both supplied by a subclass. A refresh or a tap on a tab
 * leads to select, which notes the tab and hands both lists their items; the row callbacks set up
 * in initLogic then draw them.
 */
import { ResPath } from '../../../../core/resPath';
import { dialog } from '../../../framework/dialog';
import { itemUI } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { itemRow } from './parts';

const View = layout(CommonCom, 'GodArtifactPicDialog', {
  heading: 'm_title',
  close: 'm_close',
  tabs: 'm_ChooseList',
  items: 'm_items',
});

export type BookTab = readonly [key: number, picture: string];
export interface BookEntry {
  id: number;
  /** Of the tab under which it stands. */
  key: number;
}

/**
 * Recognised by identity and not by its key, so a subclass tab with key 0 would still filter.
 */
const ALL: BookTab = [0, 'beibao_quanbu'];

/** Shows gear that there is in the game, all of it or by tabs. */
export abstract class PictureBook extends dialog(View) {
  protected abstract readonly tabs: readonly BookTab[];
  /** What a tap on an entry does, see `ItemClick`. */
  protected abstract readonly clickCode: number;
  private selected = ALL;

  /** In the order of their table. */
  protected abstract entries(): BookEntry[];

  override initLogic() {
    this.ui.items.rows<BookEntry>(({ id }, icon) => itemUI(icon, id, { click: this.clickCode }));
    this.ui.tabs.rows<BookTab>((tab, view) => {
      view.name = tab[1];
      // One share more than the subclass has tabs, for ALL. With a list 600 wide, four tabs and a
      // gap of 10, each tab gets 600 / 5 - 10 = 110.
      view.width = this.ui.tabs.width / (this.tabs.length + 1) - this.ui.tabs.rules.columnGap;
      view.m_icon.url = `${ResPath.sysUrl}${tab[1]}.png`;
      view.m_select.selectedPage = tab === this.selected ? 'selected' : 'normal';
      this.click(view, () => tab !== this.selected && this.select(tab));
    });
  }

  override refresh() {
    this.select(this.isFirstFill ? ALL : this.selected);
  }

  private select(tab: BookTab) {
    const quality = ({ id }: BookEntry) => itemRow(id).q_quality;
    // Set before the tabs get their items, because their rows compare themselves with it to look
    // selected.
    this.selected = tab;
    this.ui.tabs.items = [ALL, ...this.tabs];
    // ALL is sorted by rising quality, then by id, in place on the array that entries returns; a
    // single tab keeps the order of the table.
    this.ui.items.items =
      tab === ALL
        ? this.entries().sort((a, b) => quality(a) - quality(b) || a.id - b.id)
        : this.entries().filter(({ key }) => key === tab[0]);
  }
}
