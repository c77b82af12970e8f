import {
  q_camparena_score_award,
  q_camparena_season_award,
} from '../../../data/config/campWar/campArenaProtoMgr';
import type { CampTask } from '../../../data/nodes/campWar/campArenaModel';
import { lang } from '../../../framework/utils/lang';

export interface Award {
  places: string;
  /** "item,count;item,count" */
  rewards: string;
}

export const seasonAwards = (): Award[] =>
  q_camparena_season_award
    .values()
    .map(({ q_awards }, i) => ({ places: lang('place', i + 1), rewards: q_awards }));

/** The last row is for everybody else. */
export function rankingAwards(): Award[] {
  const rows = q_camparena_score_award.values();
  const threshold = rows.at(-2)?.q_end ?? 1;
  return rows.map(({ q_begin, q_end, q_awards }) => ({
    places: q_end > threshold ? `${q_begin}+` : `${q_begin}-${q_end}`,
    rewards: q_awards,
  }));
}

export const isClaimable = ({ rewardState, progress, info }: CampTask): boolean =>
  rewardState === 0 && progress >= info.q_num;

/** Of each chain what is claimed, and the task that comes next. */
export function shownTasks(tasks: readonly CampTask[]): CampTask[] {
  const known = tasks.filter(({ rewardState }) => rewardState === 0 || rewardState === 1);
  return [...new Set(known.map(({ info }) => info.q_type))]
    .flatMap(type => {
      const chain = known
        .filter(({ info }) => info.q_type === type)
        .sort((a, b) => a.info.q_sort - b.info.q_sort);
      const next = chain.findIndex(({ rewardState }) => rewardState === 0);
      return next < 0 ? chain : chain.slice(0, next + 1);
    })
    .sort((a, b) => Number(isClaimable(b)) - Number(isClaimable(a)) || a.rewardState - b.rewardState);
}
