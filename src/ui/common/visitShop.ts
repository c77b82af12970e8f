import { shopPlace } from '../../data/config/shopPages';
import { PageUIType } from '../../framework/pageUIType';
import { openPage } from '../framework/openPage';
import type { PageArgsVO } from '../framework/pageArgs';

/** Opens the shop on the tab of a mode, or on its first when none lists that. Its way back is that of `openPage`. */
export function visitShop(shopType: number, wayBack: Partial<Omit<PageArgsVO, 'args'>> = {}): void {
  const { page = 0, tagIndex = 0 } = shopPlace(shopType) ?? {};
  openPage(PageUIType.shop, page, { args: tagIndex, ...wayBack });
}
