/*
 * Turns a row of the drop table and an optional stretch of idle time into sorted display texts,
 * adapted to the player's job, sex and level.
 */
import { services } from '../../../framework/services';
import { split } from '../../../framework/utils/text';
import { q_expedition_stage } from '../../config/campaignTables';
import { q_sgl_zone_drop } from '../../config/copies/dropOutManager';
import { GOLD } from '../../config/currencies';
import { ticksIn } from '../../config/idleIncome';

/** What a drop shows, with the gold of so many idle seconds, as texts "item,count". Currencies come last. */
export function getReward(dropId: number, goldSeconds: number): string[] {
  const { ExpeditonNode, CharactorInfo: player } = services.data;
  const counts = new Map<number, number>();
  const add = (item: number, count: number) => counts.set(item, (counts.get(item) ?? 0) + count);

  // Zero seconds skip the lookup, and a stage that isn't found adds no gold either.
  const stage = goldSeconds ? q_expedition_stage.find(ExpeditonNode.HookStageId) : null;
  if (stage) add(GOLD, Math.floor(ticksIn(goldSeconds) * stage.q_hookGold));

  for (const entry of split(q_sgl_zone_drop.find(dropId)?.q_show, ';').filter(Boolean)) {
    // For a player of level 30 "7,10,&1" adds 300 of item 7, while "7,10,&2_1" is skipped unless
    // his job is 1. Repeated items are summed into one text.
    const [item, count, condition = ''] = entry.split(',');
    const [mark, wanted] = condition.split('_');
    if (mark === '&2' && String(player.job) !== wanted) continue;
    if (mark === '&3' && String(player.sex) !== wanted) continue;
    add(Number(item), Number(count) * (mark === '&1' ? player.level : 1));
  }
  // Ids from zero up are sorted ascending; negative ones keep the order in which they were added.
  const items = [...counts].filter(([id]) => id >= 0).sort(([a], [b]) => a - b);
  return [...items, ...[...counts].filter(([id]) => id < 0)].map(pair => pair.join(','));
}
