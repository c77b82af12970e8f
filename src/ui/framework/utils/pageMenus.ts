import { ResPath } from '../../../core/resPath';
import { langList } from '../../../framework/utils/lang';

/** The tabs in the foot of pages: the text with their names, and the name of their icons. */
const menus: Readonly<Record<number, readonly [names: string | null, icon?: string]>> = {
  2: ['659', 'treasurehunt'],
  3: [null, 'bag'],
  4: ['MenuPageShop', 'shop'],
  5: ['MenuPageGod', 'god'],
  6: [null, 'godinfo'],
  8: ['MenuPageVip', 'vip'],
  9: ['MenuPageSociety', 'society'],
  11: [null, 'set'],
  12: ['MenuPageHolyLand', 'holyland'],
  14: ['MenuPageJiTan', 'jitan'],
  15: ['111002', 'gvg'],
  16: ['MenuPageVip', 'vip'],
  20: ['MenuPageRank', 'rank'],
  22: ['MenuPageGuild', 'guild'],
  23: ['Copy', 'DailyCopy'],
  24: ['MenuPageBoss', 'boss'],
  30: ['MenuPageShip', 'ship'],
  34: ['MenuPageSmelt', 'smelt'],
  37: ['MenuPageLightCopy', 'lamp'],
  43: [null, 'arena'],
  46: ['555', 'office'],
  48: ['MenuPageElementStar', 'ElementStar'],
  64: ['113002', 'pk_zszd'],
};

export function getPageMenu(pageType: number): string[] {
  const [names] = menus[pageType] ?? [];
  return names ? langList(names) : [];
}

/** The icons add "_" and the number of the tab. */
export function getPageMenuIconPath(pageType: number): string {
  const [, icon] = menus[pageType] ?? [];
  return icon ? ResPath.getMenuIcon(icon) : '';
}
