import { playButtonSound } from '../../../core/soundType';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import type { List } from '../../../platform/kit/list';
import type { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { onTap } from '../buttonEffects';
import { BaseUI } from './baseUI';

/** One tab. */
export class TabItemInfo {
  hasRp = false;
  /** A tab that isn't open takes no room. */
  isOpen = true;

  constructor(
    /** Its picture. */
    public url = '',
    public name = '',
  ) {}

  setRp(hasRp: boolean): this {
    this.hasRp = hasRp;
    return this;
  }
  setOpen(isOpen: boolean): this {
    this.isOpen = isOpen;
    return this;
  }
}

export class TabUIParam {
  constructor(
    public selectedIndex = 0,
    public items: TabItemInfo[] = [],
  ) {}
}

type TabRow = Component & {
  m_select: Controller;
  m_icon: Loader;
  m_rp: DisplayNode;
  /** Only tabs with a title have it. */
  m_title?: TextField;
};

const iconTab = 'CommonCom/TabItem';
const aligns = ['left', 'center', 'right'] as const;

/** A row of tabs, in a component with a list `tabs`. Listeners may keep the player on a tab. */
export class TabUI extends BaseUI<Component & { readonly m_tabs: List }, TabUIParam> {
  /** Both carry the tab's number and its `TabItemInfo`. */
  static readonly MSG_ITEM_CHANGING = 'TabUI.itemChanging';
  static readonly MSG_ITEM_CHANGED = 'TabUI.itemChanged';

  /** A tap on the tab that is shown sounds too, though it changes nothing. */
  soundsAlways = false;

  private state = new TabUIParam();
  private itemWidth = 110;
  private mayChange = true;

  constructor(view: Component & { readonly m_tabs: List }, item = iconTab) {
    super(view);
    view.m_tabs.item = item;
    view.m_tabs.arrange({ flow: 'right', foldHidden: true });
    view.m_tabs.rows<TabItemInfo>((tab, row, index) => this.drawTab(tab, row as TabRow, index));
  }

  override onUpdate(param = this.state): void {
    this.state = param;
    const { m_tabs } = this.view;
    m_tabs.items = param.items;
    m_tabs.scrollTo(param.selectedIndex);
  }

  /** Shows at the next update. */
  setSelectedIndex(index: number): void {
    this.state.selectedIndex = index;
  }
  /** For listeners of `MSG_ITEM_CHANGING`: the tabs stay as they are. */
  preventChange(): void {
    this.mayChange = false;
  }
  setListAlign(align: 0 | 1 | 2): void {
    this.view.m_tabs.arrange({ align: aligns[align] });
  }
  setTabItemGap(columnGap: number): void {
    this.view.m_tabs.arrange({ columnGap });
  }
  setTabItemWidth(width: number): void {
    this.itemWidth = width;
  }

  private drawTab(tab: TabItemInfo, row: TabRow, index: number): void {
    row.visible = tab.isOpen;
    row.m_select.selectedIndex = index === this.state.selectedIndex ? 1 : 0;
    row.m_icon.url = tab.url;
    row.name = `tab${index}`;
    row.m_rp.visible = tab.hasRp;
    if (row.m_title) row.m_title.text = tab.name;
    else row.width = this.itemWidth;
    // The chosen tab may have moved, and another one stands under the finger.
    onTap(row, () => this.change(index, tab));
  }

  private change(index: number, tab: TabItemInfo): void {
    if (index === this.state.selectedIndex) {
      if (this.soundsAlways) playButtonSound();
      return;
    }
    this.mayChange = true;
    this.event(TabUI.MSG_ITEM_CHANGING, index, tab);
    if (!this.mayChange) return;
    this.state.selectedIndex = index;
    playButtonSound();
    this.event(TabUI.MSG_ITEM_CHANGED, index, tab);
    this.onUpdate();
  }
}

/** For `setListAlign`. */
export const CENTRED = 1;
