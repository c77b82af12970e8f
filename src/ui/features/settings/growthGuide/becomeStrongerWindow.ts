/*
 * Runs the growth guide: three tabs filled from tables, a fourth button that opens the questions,
 * and a panel with the main troop. Choosing a tab empties the tree, sets the row kind and puts the
 * tab's entries into `rest`, from which `addNext` moves one per frame into the tree. Each entry is
 * a function that draws itself into a row, and `draw` adds the folding to rows that have a content
 * box. Scores come from a server message, after which the troop panel and the rows are drawn again
 * from the shared player data.
 */
import { ResPath } from '../../../../core/resPath';
import { q_getres_desc, q_steertroop, q_stronger_way } from '../../../../data/config/honourProtoManagers';
import { lang } from '../../../../framework/utils/lang';
import type { Component } from '../../../../platform/kit/component';
import type { List } from '../../../../platform/kit/list';
import { TreeList, type TreeNode } from '../../../../platform/kit/treeList';
import { ReqBeStrongScoreInfoMsg, ResBeStrongScoreInfoMsg } from '../../../../protocol/player';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { OpenFAQ } from '../../../framework/utils/openFaq';
import { type Foldable, resetFolding, setFolded } from '../../../framework/widgets/folding';
import { PageStronger } from '../../../packages/PageStronger';
import { drawResource, drawTroop, drawWay } from './entries';
import type { Part } from './score';
import { TroopPanel } from './troopPanel';

const View = layout(PageStronger, 'Window', {
  frame: 'm_n0',
  logo: 'm_n1',
  ways: 'm_n2',
  resources: 'm_n3',
  troops: 'm_n4',
  help: 'm_n5',
  list: 'm_n8',
  troop: 'm_n7',
  page: 'm_page',
});

/**
 * These numbers are also indexes into `tabLooks`, `tabButtons` and the row kinds and the value of
 * the page controller, so all of them have to keep the same order.
 */
const Tab = { ways: 0, resources: 1, troops: 2, help: 3 } as const;
const tabLooks = [
  ['623', 'bianqiang_zr'],
  ['622', 'bianqiang_zy'],
  ['621', 'bianqiang_bq'],
  ['624', 'bianqiang_wt'],
] as const;
/**
 * Has no kind for the help tab, because `_changeUIType` returns before it would look one up.
 */
const rowKinds = ['PageStronger/Way', 'PageStronger/Resource', 'PageStronger/Troop'];

/** Draws an entry into a row of its tab's kind. */
type Entry = (row: never) => void;
type FoldingRow = Part<'Resource'> | Part<'Troop'>;

/**
 * The row types are erased by `never` in `Entry`, so the compiler can't tell whether an entry
 * meets a row of its kind. That rests on `_changeUIType` setting the row kind and the entries for
 * the same tab.
 */
const entriesOf = (tab: number): Entry[] =>
  tab === Tab.ways
    ? q_stronger_way.values().map(way => (row: Part<'Way'>) => drawWay(way, row))
    : tab === Tab.resources
      ? q_getres_desc.values().map(resource => (row: Part<'Resource'>) => drawResource(resource, row))
      : q_steertroop.values().map(troop => (row: Part<'Troop'>) => drawTroop(troop, row));

/**
 * Rows of the ways tab have no content box, so they are drawn but not folded.
 */
const folds = (row: Component): row is FoldingRow => 'm_content' in row;
const foldable = (row: FoldingRow): Foldable => ({
  row,
  headHeight: row.m_header.height,
  box: row.m_content,
  body: row.m_content.m_body,
});

/** The growth guide: ways to grow, where resources come from, and good troops. */
export class BecomeStrongerWindow extends dialog(View) {
  private tree!: TreeList<Entry>;
  private troop!: TroopPanel;
  /** What the tab still lacks: a long list would cost a frame if it were filled at once. */
  private rest: Entry[] = [];

  override initLogic() {
    const list = this.ui.list as unknown as List;
    this.title = lang('growthGuide');
    this.ui.logo.url = `${ResPath.UIPath}bianqiang_logo.png`;
    this.tabButtons.forEach((button, tab) => {
      const [name, icon] = tabLooks[tab];
      button.title = lang(name);
      button.m_icon.url = `${ResPath.commUrl}${icon}.png`;
      this.click(button, () => this._changeUIType(tab));
    });
    this.tree = new TreeList(list, (node, row) => this.draw(node, row));
    // A new choice in the panel draws the tree again.
    this.troop = new TroopPanel(this.ui.troop, () => this.tree.redraw());
    // A row is reused for other entries, so its folding is undone before it shows one that may be
    // in another state.
    list.recycled = (_, row) => folds(row) && resetFolding(foldable(row));
    // Both show the scores of this message: the panel their sum, the rows of the ways tab one
    // each.
    this.listen(ResBeStrongScoreInfoMsg, () => {
      this.troop.refresh();
      this.tree.redraw();
    });
  }

  override onOpen() {
    this.troop.forgetChoice();
    this._changeUIType(Tab.ways);
  }

  override onDisplay() {
    this.troop.reload();
    // Takes up the filling with what `rest` still holds when the window is shown anew. With
    // nothing left, the call ends at once.
    this.nextFrame(this.addNext);
    this.MsgDispatcher.sendNetData(new ReqBeStrongScoreInfoMsg());
  }

  private get tabButtons() {
    const { ways, resources, troops, help } = this.ui;
    return [ways, resources, troops, help];
  }

  private _changeUIType(tab: number) {
    // Returns before anything is changed, so the tab on show stays chosen behind the questions.
    if (tab === Tab.help) {
      OpenFAQ();
      return;
    }
    const { list, page } = this.ui;
    for (const [index, button] of this.tabButtons.entries())
      button.m_state.selectedIndex = index === tab ? 1 : 0;
    page.selectedIndex = tab;
    if (tab === Tab.troops) {
      this.troop.forgetChoice();
      this.troop.reload();
    }
    // The old rows go before the row kind changes; otherwise entries of the former tab could be
    // drawn into rows that lack their parts.
    this.tree.clear();
    list.item = rowKinds[tab];
    this.rest = entriesOf(tab);
    // The first entry is added at once, so the tab isn't empty for a frame. The rest follow one by
    // one.
    this.addNext();
    list.scrollPane.scrollToStart();
  }

  private addNext() {
    // An entry leaves `rest` before it is added, so it can't be added twice even when two calls
    // are waiting, one from the tab and one from `onDisplay`.
    const entry = this.rest.shift();
    if (!entry) return;
    // Asked before adding, while the tree is still empty for the first entry. That one starts
    // open, except among the resources, where all start closed.
    const isOpen = !this.tree.nodes.length && this.ui.page.selectedIndex !== Tab.resources;
    this.tree.add(entry, undefined, isOpen);
    this.nextFrame(this.addNext);
  }

  private draw(node: TreeNode<Entry>, row: Component) {
    // Fills the row first, because the body takes its content, and for resources its height, from
    // this call before the folding is applied.
    node.data(row as never);
    if (!folds(row)) return;
    row.m_n5.rotation = node.expanded ? 90 : 0;
    onTap(row.m_header, () => this.tree.toggle(node));
    setFolded(foldable(row), node.expanded, () => {
      // Among the resources the list is scrolled so that the entry in question comes first, as its
      // sources may reach below the visible part.
      if (this.ui.page.selectedIndex === Tab.resources) this.tree.scrollTo(node, { first: true });
    });
  }
}
