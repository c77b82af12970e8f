/*
 * Turns a ranking unit and its rewards into an entry, and draws entries as rows of a list or as
 * the player's own row. `drawOwnRow` runs the common drawing first and then corrects the place by
 * what the pager knows. The helpers for badge, rank text and player lookup are shared with views
 * that draw rows of their own.
 */
import { CutName } from '../../../../core/playerName';
import type { ActItem } from '../../../../data/nodes/activities/activityRecords';
import { roleOfUnit } from '../../../../data/nodes/activities/crossRankInfo';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { services } from '../../../../framework/services';
import { serverLabel } from '../../../../framework/utils/text';
import type { CrossRankDynBean, CrossRankUnitInfo } from '../../../../protocol/rankings';
import type { ActivityView } from '../../../common/activities/activityView';
import { drawRoleHead } from '../../../common/players/roleHead';
import { setTap } from '../../../framework/icons/clicks';
import { itemRoleHeadnil, setGMIcon } from '../../../framework/icons/portraits';
import { CheckPlayer } from '../../../framework/utils/playerLookup';
import { fillItemsAndHeroes } from '../parts';
import { drawTarget, type RankKind } from './rankKinds';
import type { RankPager } from './rankPager';

/**
 * Ranks 1 to 4 select the controller page of the same number. Rank 5, like 0 for no place, selects
 * page 0.
 */
const LAST_BADGE = 4;
const FROM_RANKING = 3;

/** A unit of a ranking, with what its place earns. */
export class RankEntry {
  readonly rank: number;
  readonly score: bigint;
  readonly role: RoleInfo | undefined;
  readonly dynDatas: readonly CrossRankDynBean[];

  constructor(
    unit: CrossRankUnitInfo,
    readonly rewards: readonly ActItem[],
  ) {
    this.rank = unit.rank;
    this.score = unit.points;
    this.dynDatas = unit.dynDatas;
    this.role = roleOfUnit(unit);
  }

  /**
   * A key that the unit doesn't carry gives an empty text, which callers that want a number turn
   * into 0.
   */
  getDynValue(key: number): string {
    return this.dynDatas.find(value => value.key === key)?.value ?? '';
  }
}

/** The page of a row's controller `m_index`. */
export const badgeOf = (rank: number): number => (rank >= 1 && rank <= LAST_BADGE ? rank : 0);
export const rankText = (rank: number): string => (rank > 0 ? String(rank) : '/');
/**
 * Both ids are compared as text, so the type of `personId` doesn't matter.
 */
export const isOwnRole = ({ idStr }: RoleInfo): boolean =>
  idStr === String(services.data.CharactorInfo.personId);

export function showPlayer(role: RoleInfo): void {
  if (!isOwnRole(role)) CheckPlayer(role.id, FROM_RANKING, { serverId: role.serverId, showBtn: false });
}

/** Without an entry the row is empty. */
export function drawRankRow(
  row: ActivityView<'RankRow'>,
  entry: RankEntry | undefined,
  kind: RankKind,
  isOwn = false,
): void {
  // The defaults carry a missing entry through the same steps, so that everything an earlier
  // player left in the row is overwritten.
  const { rank = 0, role, score, rewards = [] } = entry ?? {};
  row.m_c2.selectedIndex = Number(isOwn);
  row.m_index.selectedIndex = badgeOf(rank);
  row.m_rank.text = rankText(rank);
  // Needs a role as well as a cross ranking, so an empty row shows no server.
  row.m_isCross.selectedIndex = Number(kind.isCross && !!role);
  row.m_server.m_n1.text = role ? serverLabel(role.serverId) : '';
  row.m_name.text = CutName(role?.name);
  if (role) drawRoleHead(row.m_role, role);
  else itemRoleHeadnil(row.m_role);
  setTap(row.m_role, role && (() => showPlayer(role)));
  setGMIcon(row.m_gm, role?.officeRank ?? 0, role?.totalMarkLv);
  drawTarget(row.m_target, kind, score);
  // A missing score has been drawn as 0 above, which would look like a real result, so the target
  // is hidden without an entry.
  row.m_target.visible = !!entry;
  row.m_rewards.visible = rank > 0;
  fillItemsAndHeroes(row.m_rewards, rewards);
}

/** Before the ranking has come nobody knows whether the player has a place. */
export function drawOwnRow(
  row: ActivityView<'RankRow'>,
  entry: RankEntry | undefined,
  kind: RankKind,
  { hasCome }: RankPager,
): void {
  drawRankRow(row, entry, kind, true);
  // Has to follow the common drawing, which writes "/" for a missing entry. That would already
  // claim that the player has no place.
  if (!entry && !hasCome) row.m_rank.text = '';
}
