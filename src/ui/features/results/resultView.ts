/*
 * Gives the parts of the result window readable names and says which blocks belong to which page.
 * `ResultView` maps the names to children of the packaged component, and `Header` and `Page`
 * number the states of its two controllers. `PAGE_BLOCKS` chooses the blocks of a page, while
 * `BLOCKS` alone decides their order on the screen. The lists therefore have to agree on the names
 * used in `ResultView`.
 */
import { ResPath } from '../../../core/resPath';
import type { View } from '../../../platform/kit/package';
import { layout } from '../../framework/layout';
import { PageResult } from '../../packages/PageResult';

type Components = (typeof PageResult)['components'];
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const ResultView = layout(PageResult, 'WarResult', {
  header: 'm_c1',
  page: 'm_c2',
  effectHost: 'm_topEffectBg',
  headerArea: 'm_topBox',
  banner: 'm_n155',
  buttons: 'm_buttonBox',
  recordIcon: 'm_bt_Record',
  tasks: 'm_task',
  hint: 'm_n200',
  // the blocks
  mvp: 'm_mvp',
  office: 'm_n238',
  skipped: 'm_n217',
  desc: 'm_desc',
  share: 'm_shareGroup',
  arena: 'm_arena',
  extra: 'm_extra',
  ladder: 'm_ladder',
  worldBoss: 'm_worldBoss',
  thresholds: 'm_thresholds',
  bands: 'm_bands',
  gBoss: 'm_gBoss',
  sides: 'm_sides',
  statueTitle: 'm_zsghTitle',
  conditions: 'm_conditions',
  rounds: 'm_rounds',
  rewards: 'm_rewardBox',
  ways: 'm_failBox',
});

/**
 * States of `m_c1`. The lists of banner effects and titles are indexed by the same numbers, so a
 * new state needs an entry in both.
 */
export const Header = { victory: 0, defeat: 1, finish: 2 } as const;
/**
 * Numbered the other way round from `Header`: victory is 1 here and 0 there, so the two can't
 * stand in for one another.
 */
export const EffectType = { defeat: 0, victory: 1 } as const;

/**
 * States of `m_c2`, so the values have to match the component and can't be renumbered here; 12 has
 * no name. A page added here needs an entry in `PAGE_BLOCKS`, which the layout reads without a
 * fallback.
 */
export const Page = {
  win: 0,
  richWin: 1,
  worldBoss: 2,
  defeat: 3,
  arenaWin: 4,
  arenaLoss: 5,
  bare: 6,
  defeatWithRewards: 7,
  compareWin: 8,
  compareLoss: 9,
  guildBoss: 10,
  crossArena: 11,
  report: 13,
  skippedAbyss: 14,
  office: 15,
  mvp: 16,
  statue: 17,
  activityBoss: 18,
  transcend: 19,
  extraWin: 20,
  extraLoss: 21,
  ladderWin: 22,
  ladderLoss: 23,
  seasonBoss: 24,
} as const;

/** From the top. On any page `desc` shows when a mode has written something into it, and `rewards` when something was won. */
export const BLOCKS = [
  'desc',
  'mvp',
  'office',
  'skipped',
  'share',
  'arena',
  'extra',
  'ladder',
  'worldBoss',
  'thresholds',
  'bands',
  'gBoss',
  'sides',
  'statueTitle',
  'conditions',
  'rounds',
  'rewards',
  'ways',
] as const;
/**
 * Derived from the list, so a block missing there can't be named in `PAGE_BLOCKS`. The names must
 * also be keys of `ResultView`, by which the layout fetches them.
 */
export type Block = (typeof BLOCKS)[number];

/** What each page shows besides. One with `rewards` says so when nothing was won. */
export const PAGE_BLOCKS: Readonly<Record<number, readonly Block[]>> = {
  [Page.win]: ['rewards'],
  [Page.richWin]: ['rewards'],
  [Page.worldBoss]: ['worldBoss', 'rewards'],
  [Page.defeat]: ['ways'],
  [Page.arenaWin]: ['arena', 'rewards'],
  [Page.arenaLoss]: ['arena', 'rewards'],
  [Page.bare]: [],
  [Page.defeatWithRewards]: ['rewards', 'ways'],
  [Page.compareWin]: ['share'],
  [Page.compareLoss]: ['share'],
  [Page.guildBoss]: ['thresholds', 'rewards'],
  [Page.crossArena]: ['rounds', 'rewards'],
  [Page.report]: ['sides'],
  [Page.skippedAbyss]: ['skipped', 'rewards'],
  [Page.office]: ['office', 'rewards'],
  [Page.mvp]: ['mvp', 'rewards'],
  [Page.statue]: ['statueTitle', 'rewards'],
  [Page.activityBoss]: ['bands', 'rewards'],
  [Page.transcend]: ['conditions', 'rewards'],
  [Page.extraWin]: ['extra', 'rewards'],
  [Page.extraLoss]: ['extra', 'rewards'],
  [Page.ladderWin]: ['ladder', 'rewards'],
  [Page.ladderLoss]: ['ladder', 'rewards'],
  [Page.seasonBoss]: ['gBoss', 'rewards'],
};

export const resultMark = (isWon: boolean) => `${ResPath.sysUrl}jinji_icon_${isWon ? 'win' : 'lose'}.png`;
