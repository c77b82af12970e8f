import { CardSort } from '../../../data/gods/godCards';
import { getTxt } from '../../../data/gods/godTexts';
import type { View } from '../../../platform/kit/package';
import { setCellTap } from '../../framework/icons/clicks';
import type { PageGod } from '../../packages/PageGod';

type SortMenu = View<(typeof PageGod)['components']['sortSelectCom']>;

/** Each order with the number of its caption. */
const ORDERS = [
  [CardSort.level, 2],
  [CardSort.star, 0],
  [CardSort.power, 1],
] as const;

/** Fills the menu that sorts a list of gods. */
export function onRenSortBtn(menu: SortMenu, onChoice: (label: string, kind: number) => void): void {
  const list = menu.m_selectList;
  list.itemRenderer = (index, cell) => {
    const [kind, caption] = ORDERS[index];
    const label = getTxt(caption) ?? '';
    cell.m_title.text = label;
    setCellTap(cell, () => onChoice(label, kind));
  };
  list.numItems = ORDERS.length;
}
