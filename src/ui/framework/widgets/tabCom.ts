/*
 * Joins a centred tab row to a text field that names the selected tab. The name is written on two
 * paths: by a tap, through the changed event, and by `setParam`. `tabUI` holds the list, and a
 * red-dot change goes back through its `update`.
 */
import type { Component } from '../../../platform/kit/component';
import type { TextField } from '../../../platform/text/textField';
import { BaseUI } from './baseUI';
import { CENTRED, type TabItemInfo, TabUI, type TabUIParam } from './tabUI';

type View = Component & {
  readonly m_tabUI: ConstructorParameters<typeof TabUI>[0];
  readonly m_name: TextField;
};

/** Tabs in the middle of the room beside the name of the selected one. */
export class TabCom extends BaseUI<View> {
  readonly tabUI: TabUI;

  constructor(view: View) {
    super(view);
    this.tabUI = new TabUI(view.m_tabUI);
    this.tabUI.setListAlign(CENTRED);
    this.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (_index: number, tab: TabItemInfo) => this.showName(tab));
  }

  setParam(param: TabUIParam): void {
    this.tabUI.update(param);
    // `TabUI` sends its changed event only after a tap, so the name is written here too. With no
    // items it becomes empty.
    this.showName(param.items[param.selectedIndex]);
  }

  updateRpAt(index: number, hasRp: boolean): void {
    const { param } = this.tabUI;
    const tab = param?.items[index];
    if (!param || !tab) return;
    tab.setRp(hasRp);
    this.tabUI.update(param);
  }

  override onDestroy(): void {
    this.tabUI.destroy();
  }

  private showName(tab: TabItemInfo | undefined): void {
    this.view.m_name.text = tab?.name ?? '';
  }
}
