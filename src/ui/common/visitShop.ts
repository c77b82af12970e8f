import { shopPlace } from '../../data/config/shopPages';
import { PageUIType } from '../../framework/pageUIType';
import { openPage } from '../framework/openPage';

/** Opens the shop on the tab of a mode, or on its first when none lists that. */
export function visitShop(shopType: number): void {
  const { page = 0, tagIndex = 0 } = shopPlace(shopType) ?? {};
  openPage(PageUIType.shop, page, { args: tagIndex });
}
