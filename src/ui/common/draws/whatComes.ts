/*
 * Parses the prize entries of a draw and sums their rates into one line of percentages. `prizesOf`
 * gives a missing rate as 0, which `whatComes` takes for unknown odds when the whole total is 0.
 */
import { RewardType } from '../../../data/nodes/activities/activityKinds';
import type { ProbabilityItem } from '../../../data/nodes/activities/probabilityPreview';
import { cfg, isOn } from '../../../framework/cfg';
import { sum } from '../../../framework/mathUtils';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';

/** What an activity's draw can bring, told as "type,id,count,rate" each. */
export const prizesOf = (entries: readonly string[]): ProbabilityItem[] =>
  entries.map(GetNumArray).map(([type, modelId, num, rate = 0]) => ({ type, modelId, num, rate }));

/** Says in a line how often a draw brings the heroes whom its screen shows, others, and goods. */
export function whatComes(prizes: readonly ProbabilityItem[], shown: readonly number[]): string {
  const total = sum(prizes.map(({ rate }) => rate));
  // Shares are relative to the total, so the rates needn't add up to 10000. `Number` drops the
  // trailing zeros of `toFixed`: 200 of 10000 gives 2, not 2.00.
  const percentOf = (some: readonly ProbabilityItem[]) =>
    Number(((100 * sum(some.map(({ rate }) => rate))) / total).toFixed(2));
  const heroes = prizes.filter(({ type }) => type === RewardType.hero);
  const wanted = heroes.filter(({ modelId }) => shown.includes(modelId));
  const others = heroes.filter(hero => !wanted.includes(hero));
  // This must stand before the first `percentOf`, which would divide by a total of 0. Equal
  // lengths also cover an empty list.
  if (!total || heroes.length === prizes.length || !isOn(cfg.enableDrawRate)) return '';
  const goods = percentOf(prizes.filter(prize => !heroes.includes(prize)));
  return wanted.length
    ? lang('drawShown', wanted.length, percentOf(wanted), percentOf(others), goods)
    : lang('drawHeroes', percentOf(heroes), goods);
}
