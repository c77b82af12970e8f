/*
 * Shows the attributes of a hero as a basic list with a fight list below it, either in two columns
 * under tabs or in one column without them. Both dialogs set up their lists once through
 * prepareLists and pass the data of each fill to showLists, which fills and stacks them. The two
 * calls need the same number of columns, since one arranges the lines and the other reckons the
 * height from them.
 */
import { ResPath } from '../../../core/resPath';
import type { AttributeLines, AttributePanelStruct } from '../../../data/gods/godAttributes';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageGod } from '../../packages/PageGod';
import type { GodView } from './parts';

/** Tab 0 has the attributes against players, tab 1 those against monsters. */
export type AttributeTabs = readonly (readonly [tab: number, basic: AttributeLines, fight: AttributeLines])[];
export type AttributeLists = readonly [basic?: AttributeLines | null, fight?: AttributeLines | null];

const LINE_HEIGHT = 38;
const LIST_MARGIN = 20;
/**
 * The place in this array is the tab number; a number without an entry gets no tab.
 */
const tabLooks = [
  { icon: 'tianming_pvp', name: '102027' },
  { icon: 'tianming_pve', name: '102028' },
];

const TabbedView = layout(PageGod, 'AttributePanel', {
  frame: 'm_bgCom',
  tabs: 'm_tabCom',
  lists: 'm_AttrScrollCom',
});

/** All attributes of a hero, in two columns. */
export class AttributePanel extends dialog(TabbedView) {
  private tabs!: TabCom;
  /**
   * Indexed by the position among the tabs, not by tab number: if just tab 1 is given, it stands
   * at position 0.
   */
  private shown: AttributeTabs = [];

  override initLogic() {
    this.title = lang('102024');
    prepareLists(this.ui.lists, 2);
    this.tabs = new TabCom(this.ui.tabs);
    this.tabs.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.showTab(index));
  }

  override fill(entries: AttributeTabs) {
    const withTab = entries.filter(([tab]) => tabLooks[tab]);
    const items = withTab.map(
      ([tab]) => new TabItemInfo(`${ResPath.sysUrl}${tabLooks[tab].icon}.png`, lang(tabLooks[tab].name)),
    );
    // If no entry has a look, all are kept, so the first is still shown though there are no tabs.
    // Set before setParam, so a change message sent from there would find the new entries.
    this.shown = withTab.length ? withTab : entries;
    this.tabs.setParam(new TabUIParam(0, items));
    this.showTab(0);
  }

  private showTab(index: number) {
    // A position without an entry gives two empty lists, which clears the lines shown before.
    const [, basic = [], fight = []] = this.shown[index] ?? [];
    showLists(this.ui.lists, 2, basic, fight);
  }
}

const PlainView = layout(PageGod, 'AttributePanel2', { frame: 'm_bgCom', lists: 'm_AttrScrollCom' });

/** Two lists of attributes, in one column. */
export class AttributePanel2 extends dialog(PlainView) {
  override initLogic() {
    this.title = lang('102024');
    prepareLists(this.ui.lists, 1);
  }

  override fill([basic, fight]: AttributeLists) {
    // `??` is needed since either list may be null, which a default in the destructuring would let
    // through.
    showLists(this.ui.lists, 1, basic ?? [], fight ?? []);
    // Read after showLists, when the list has its new lines; a title over no lines is hidden.
    this.ui.lists.m_title2.visible = this.ui.lists.m_fightAttrList.numItems > 0;
  }
}

function prepareLists(view: GodView<'AttrScrollCom'>, columns: 1 | 2): void {
  view.m_title1.text = lang('102025');
  view.m_title2.text = lang('102026');
  for (const list of [view.m_baseAttrList, view.m_fightAttrList]) {
    list.item = columns === 1 ? 'PageGod/WideAttrLine' : 'PageGod/AttrLine';
    list.arrange({ columns });
    // The lists are as long as their lines; what holds them scrolls.
    list.touchable = false;
    list.rows<AttributePanelStruct>(({ icon, txt }, row) => {
      row.m_icon.url = icon;
      row.m_txt.html = txt;
    });
  }
}

function showLists(
  { m_baseAttrList, m_fightAttrList, m_title2 }: GodView<'AttrScrollCom'>,
  columns: 1 | 2,
  basic: AttributeLines,
  fight: AttributeLines,
): void {
  const show = (list: typeof m_baseAttrList, lines: AttributeLines) => {
    // Lines given as a function are worked out at the moment they are shown.
    list.items = typeof lines === 'function' ? lines() : lines;
    // Seven lines in two columns make 4 rows, so 4 * 38 + 20 = 172; in one column 7 * 38 + 20 =
    // 286. An empty list keeps the margin of 20.
    list.height = LINE_HEIGHT * Math.ceil(list.numItems / columns) + LIST_MARGIN;
  };
  // Order matters from here on: the basic list needs its new height before the second title can be
  // placed, and the fight list stands below that title.
  show(m_baseAttrList, basic);
  m_title2.y = m_baseAttrList.y + m_baseAttrList.height;
  m_fightAttrList.y = m_title2.y + m_title2.height;
  show(m_fightAttrList, fight);
}
