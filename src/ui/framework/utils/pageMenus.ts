/*
 * Looks up, by page type, what the tabs in a page's foot show. One table feeds both functions:
 * names go through the language texts, icons become a resource path. The two are independent, so a
 * page can have icons without names.
 */
import { ResPath } from '../../../core/resPath';
import { PageUIType as Page } from '../../../framework/pageUIType';
import { langList } from '../../../framework/utils/lang';

/** The tabs in the foot of pages: the text with their names, and the name of their icons. */
const menus: Readonly<Record<number, readonly [names: string | null, icon?: string]>> = {
  [Page.treasureHunt]: ['659', 'treasurehunt'],
  [Page.bag]: [null, 'bag'],
  [Page.shop]: ['MenuPageShop', 'shop'],
  [Page.gods]: ['MenuPageGod', 'god'],
  [Page.godInfo]: [null, 'godinfo'],
  [Page.vip]: ['MenuPageVip', 'vip'],
  [Page.society]: ['MenuPageSociety', 'society'],
  [Page.settings]: [null, 'set'],
  [Page.holyLand]: ['MenuPageHolyLand', 'holyland'],
  [Page.altar]: ['MenuPageJiTan', 'jitan'],
  [Page.guildWar]: ['111002', 'gvg'],
  [Page.recharge]: ['MenuPageVip', 'vip'],
  [Page.rank]: ['MenuPageRank', 'rank'],
  [Page.guild]: ['MenuPageGuild', 'guild'],
  [Page.dailyCopy]: ['Copy', 'DailyCopy'],
  [Page.worldBoss]: ['MenuPageBoss', 'boss'],
  [Page.airship]: ['MenuPageShip', 'ship'],
  [Page.smelt]: ['MenuPageSmelt', 'smelt'],
  [Page.devil]: ['MenuPageLightCopy', 'lamp'],
  [Page.arenaHall]: [null, 'arena'],
  [Page.achievements]: ['555', 'office'],
  [Page.elementStar]: ['MenuPageElementStar', 'ElementStar'],
  [Page.peakArena]: ['113002', 'pk_zszd'],
};

export function getPageMenu(pageType: number): string[] {
  // A page without an entry falls back to an empty one, so callers get an empty list and not an
  // error.
  const [names] = menus[pageType] ?? [];
  // Null names end here too: the bag gives no names, though its icon path exists.
  return names ? langList(names) : [];
}

/** The icons add "_" and the number of the tab. */
export function getPageMenuIconPath(pageType: number): string {
  const [, icon] = menus[pageType] ?? [];
  // An empty path means the page has no icons.
  return icon ? ResPath.getMenuIcon(icon) : '';
}
