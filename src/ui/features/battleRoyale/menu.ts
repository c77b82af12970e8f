/*
 * Shows entries as rows of a list and reports which one was pressed. The entries are shared with
 * the caller and not copied; a change of their marks is written into them, and the same list is
 * then set again to redraw the rows.
 */
import { onPress } from '../../framework/buttonEffects';
import type { ViewOf } from './map/views';

export class MenuInfo {
  rp = false;
  isNew = false;

  constructor(
    readonly key = 0,
    readonly icon = '',
    readonly title = '',
  ) {}

  setRp(rp: boolean): this {
    this.rp = rp;
    return this;
  }

  setNew(isNew: boolean): this {
    this.isNew = isNew;
    return this;
  }
}

/** A column of icons with their red points. */
export class Menu {
  private m_infos: readonly MenuInfo[] = [];
  private m_cb?: (index: number, entry: MenuInfo) => void;

  constructor(private readonly m_com: ViewOf<'Menu'>) {
    m_com.m_items.rows<MenuInfo>((entry, row, index) => {
      row.m_icon.url = entry.icon;
      row.m_title.text = entry.title;
      row.m_rp.visible = entry.rp;
      row.m_new.visible = entry.isNew;
      row.m_line.visible = index < this.m_infos.length - 1;
      // The callback is looked up at the press, so it may be set or replaced after the rows are
      // drawn.
      onPress(row, () => this.m_cb?.(index, entry));
    });
  }

  setMenu(infos: readonly MenuInfo[]): void {
    const list = this.m_com.m_items;
    // Must precede the items, because the rows read its length to leave out the line under the
    // last one.
    this.m_infos = infos;
    list.items = infos;
    list.fitToRows();
    // Repeats the list's top offset below it: a height of 300 at y 10 gives 320.
    this.m_com.height = list.height + 2 * list.y;
  }

  updateRp(key: number, rp: boolean, isNew = false): void {
    for (const entry of this.m_infos) if (entry.key === key) entry.setRp(rp).setNew(isNew);
    this.setMenu(this.m_infos);
  }

  addOnClick(callback: (index: number, entry: MenuInfo) => void): void {
    this.m_cb = callback;
  }
}
