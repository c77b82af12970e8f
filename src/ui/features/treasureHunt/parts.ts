import type { CostInfo } from '../../../data/config/gods/costs';
import { huntSetting } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import type { View } from '../../../platform/kit/package';
import { warpColorStrByQuality } from '../../framework/utils/itemTexts';
import type { PageTanBao } from '../../packages/PageTanBao';

export type HuntView<Name extends keyof (typeof PageTanBao)['components']> = View<
  (typeof PageTanBao)['components'][Name]
>;

/** Raised by the reward window, with the `type` and `count` of the hunt to repeat. */
export const MSG_ONE_MORE = 'MSG_TANBAO_ONE_MORE';

/** What so many spins cost: one, or the many that can be had at once. Nothing on a wheel without a price. */
export function priceOf(type: number, count: number): CostInfo[] {
  const [id, num] = huntSetting(type, count === 1 ? 'PER_CONSUME' : 'CONTINUATION_CONSUME');
  return id === undefined ? [] : [{ id, num }];
}

export const iconInText = (itemId: number, size: number) =>
  `<img src="${itemIconUrl(itemId)}" width="${size}" height="${size}" align="middle"/>`;

export function colouredName(itemId: number): string {
  const item = q_item.find(itemId);
  return item ? warpColorStrByQuality(item.q_quality, item.q_name) : '';
}
