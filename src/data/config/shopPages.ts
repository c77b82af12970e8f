import { services } from '../../framework/services';
import { split, toNumber } from '../../framework/utils/text';
import { funcHasOpen } from './qFuncopenProtoManger';
import { num, table, txt } from './table';

/** The shop's pages. Page 0 is row 1. `q_desc` is "title,icon,name,help page,shop,function|..." by tab. */
export const q_shop_desc = table('q_shop_desc', { q_id: num, q_desc: txt });

export interface ShopTab {
  title: string;
  /** A file of the folder of system icons. */
  icon: string;
  /** The title of the page while the tab is open. */
  name: string;
  helpKey: number;
  shopType: number;
  funcKey: number;
}

const pages = q_shop_desc.derive(
  rows => new Map(rows.map(({ q_id, q_desc }) => [q_id - 1, split(q_desc, '|').map(readTab)])),
);

function readTab(entry: string): ShopTab {
  const [title = '', icon = '', name = '', helpKey, shopType, funcKey] = entry.split(',');
  return {
    title,
    icon,
    name,
    helpKey: toNumber(helpKey),
    shopType: toNumber(shopType),
    funcKey: toNumber(funcKey),
  };
}

export const shopTabs = (page: number): readonly ShopTab[] => pages().get(page) ?? [];

/** Where the shop of a type is found. */
export function shopPlace(shopType: number): { page: number; tagIndex: number } | undefined {
  for (const [page, tabs] of pages()) {
    const tagIndex = tabs.findIndex(tab => tab.shopType === shopType);
    if (tagIndex >= 0) return { page, tagIndex };
  }
  return undefined;
}

export const isShopPageOpen = (page: number) => shopTabs(page).some(tab => funcHasOpen(tab.funcKey));

export const shopPageHasRP = (page: number) =>
  shopTabs(page).some(tab => services.data.RPData.hasRP(tab.funcKey));
