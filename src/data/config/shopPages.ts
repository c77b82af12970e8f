import { services } from '../../framework/services';
import { split, toNumber } from '../../framework/utils/text';
import { funcHasOpen } from './qFuncopenProtoManger';
import { FuncKey2ShopType } from './shopOfFunction';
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

interface ShopPlace {
  page: number;
  tagIndex: number;
}

/** Where the shop of a type is found. */
export const shopPlace = (shopType: number): ShopPlace | undefined =>
  placeOf(tab => tab.shopType === shopType);

/** Where a function leads. One that opens several tabs leads to the first of them. */
export const shopPlaceOfFunction = (functionId: number): ShopPlace | undefined =>
  placeOf(tab => tab.funcKey === functionId) ?? shopPlace(FuncKey2ShopType(functionId, -1));

function placeOf(isWanted: (tab: ShopTab) => boolean): ShopPlace | undefined {
  for (const [page, tabs] of pages()) {
    const tagIndex = tabs.findIndex(isWanted);
    if (tagIndex >= 0) return { page, tagIndex };
  }
  return undefined;
}

/** The tab that is wanted, or the first that is open when the player may not go there yet. */
export function openShopTab(page: number, wanted: number): number {
  const open = shopTabs(page).map(tab => funcHasOpen(tab.funcKey));
  return open[wanted] || !open.includes(true) ? wanted : open.indexOf(true);
}

export const isShopPageOpen = (page: number) => shopTabs(page).some(tab => funcHasOpen(tab.funcKey));

export const shopPageHasRP = (page: number) =>
  shopTabs(page).some(tab => services.data.RPData.hasRP(tab.funcKey));
