/*
 * Decides from an activity's type what its ranking counts, and draws a score accordingly as a
 * stage name, a power or an amount with an icon. A ranking view gets its `RankKind` once from
 * `rankKindOf`, or takes `PLAIN_POINTS`, and passes it on for each score that is drawn.
 */
import { D3Cfg } from '../../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../../data/config/campaignTables';
import { DIAMONDS } from '../../../../data/config/currencies';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import type { ActivityView } from '../../../common/activities/activityView';

/** The pages of the target column. */
const Target = { stage: 0, power: 1, amount: 2 } as const;

/** What a ranking counts, and how that is shown. */
export interface RankKind {
  readonly target: number;
  /** Its picture stands before an amount. */
  readonly item?: number;
  readonly help?: number;
  readonly isCross: boolean;
}

const kinds: Readonly<Record<string, Omit<RankKind, 'isCross'>>> = {
  MainChapter: { target: Target.stage, help: 1060 },
  Recharge: { target: Target.amount, item: DIAMONDS, help: 1058 },
  FightPower: { target: Target.power, help: 1059 },
  LuckDraw: { target: Target.amount, item: 1500500080, help: 1061 },
  Cube: { target: Target.amount, item: 1500450202, help: 1062 },
  Nuclear: { target: Target.amount, item: 1500450301, help: 1063 },
  Cosume: { target: Target.amount, item: DIAMONDS, help: 1064 },
};

export const PLAIN_POINTS: RankKind = { target: Target.amount, isCross: true };

/** By an activity's type: "RankShowLocal" or "CrossRankShow", and what is counted. */
export function rankKindOf(type = ''): RankKind {
  // "CrossRankShowRecharge" splits into its scope and "Recharge", which gives diamonds and a cross
  // ranking; "RankShowLocalCube" gives a local one. A type that doesn't match counts plain points,
  // but as local, because `isCross` is set last and overrides the default.
  const [, scope, counted = ''] = /^(RankShowLocal|CrossRankShow)(\w+)$/.exec(type) ?? [];
  return { ...PLAIN_POINTS, ...kinds[counted], isCross: scope === 'CrossRankShow' };
}

export function drawTarget(view: ActivityView<'RankTarget'>, { target, item }: RankKind, points = 0n): void {
  const stage = target === Target.stage && q_expedition_stage.find(Number(points));
  // All pages are filled, and the controller picks the one that is seen.
  view.m_c1.selectedIndex = target;
  view.m_mapName.m_n1.text = stage ? D3Cfg.getStageName(stage) : '';
  view.m_power.m_Power.text = view.m_num.text = String(points);
  view.m_icon.url = item ? itemIconUrl(item) : '';
}
