/*
 * Turns a devil's table rows into a flat list of rewards and draws that list as icons. The god
 * comes first, then its pieces, then the items named in the award text, and the icons keep this
 * order. The kind stored in each reward decides which of its fields is read when drawing.
 */
import type { PoolRow } from '../../../data/config/devil/devilTables';
import { GetNumArray, split } from '../../../framework/utils/text';
import type { BossView } from '../../common/bosses/damageRow';
import { ItemClick } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUI } from '../../framework/icons/itemIcon';

const Kind = { god: 0, item: 1, text: 2 } as const;

/** One thing that a devil may leave. `reward` is "item,count", for those that a table's text names. */
export class DevilRwardInfo {
  constructor(
    readonly type: number,
    readonly id: number,
    readonly reward = '',
  ) {}
}

export function rewardsOf(pool: PoolRow | undefined, awards: string): DevilRwardInfo[] {
  const god = pool && pool.q_god_id2 > 0 ? [new DevilRwardInfo(Kind.god, pool.q_god_id2)] : [];
  const pieces = pool ? [new DevilRwardInfo(Kind.item, pool.q_god_debris)] : [];
  // Entries are parted by semicolons and empty ones dropped, so "1001,5;1002,1;" gives two rewards
  // and not a blank third.
  const named = split(awards, ';').filter(Boolean);
  return [...god, ...pieces, ...named.map(text => new DevilRwardInfo(Kind.text, 0, text))];
}

export function showDevilRewards(
  list: BossView<'DevilRow'>['m_rewards'],
  rewards: readonly DevilRwardInfo[],
): void {
  list.itemRenderer = (index, icon) => {
    const { type, id, reward } = rewards[index];
    if (type === Kind.god) godItemUI(icon, { modelId: id });
    else itemUI(icon, type === Kind.item ? id : GetNumArray(reward)[0], { click: ItemClick.tips });
  };
  list.numItems = rewards.length;
}
