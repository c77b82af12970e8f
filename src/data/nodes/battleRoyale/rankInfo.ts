/*
 * Holds the rankings of players and of guilds in two maps of lists, keyed by the flag of the
 * ranking. Rows come in one at a time through the setters, which build an entry and let `enter`
 * remove whatever it contradicts. The lists aren't kept in order; sorting happens on reading. A
 * lookup of one place or of the player's own entry searches all that is held, while the lists and
 * counts stop at the first gap. A flag without a list means that nothing has been told yet, which
 * is different from an empty list.
 */
import { services } from '../../../framework/services';
import type { BRGuildRankBean } from '../../../protocol/battleRoyale';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { RankFlag } from '../../config/battleRoyale/rules';
import { GuildInfo } from '../guild/guildInfo';
import { RoleInfo } from '../society/roleInfo';

export class BattleRoyaleRoleRank {
  readonly role: RoleInfo;

  constructor(
    readonly rank: number,
    role: RoleSimpleBean | RoleInfo,
    readonly resource = 0n,
    readonly killCnt = 0,
    readonly eliminateCnt = 0,
    readonly score = 0,
  ) {
    // A `RoleInfo` that is passed in is shared, not copied, so later changes to it show in this
    // entry too.
    this.role = role instanceof RoleInfo ? role : new RoleInfo(role);
  }
}

export class BattleRoyaleGuildRank {
  readonly guildId: bigint;
  readonly guildInfo: GuildInfo;
  readonly score: bigint;

  constructor(
    readonly rank: number,
    { facade, rankScore }: BRGuildRankBean,
  ) {
    this.guildId = facade.guildId;
    this.guildInfo = new GuildInfo(facade);
    this.score = rankScore;
  }
}

/** The rankings by their flag, filled page by page. */
export class BattleRoyaleRankInfo {
  readonly personalRank = new Map<number, BattleRoyaleRoleRank[]>();
  readonly guildRank = new Map<number, BattleRoyaleGuildRank[]>();

  init(): void {
    this.clearPersonalRank();
    this.clearGuildRank();
  }

  setPersonalRank(
    flag: number,
    role: RoleSimpleBean,
    offset: number,
    position: number,
    resource = 0n,
    kills = 0,
    eliminations = 0,
    score = 0,
  ): void {
    // The two must add up to a rank counted from 1, because `fromTheFirst` expects the first place
    // to be 1. An offset of 20 and a position of 3 give rank 23.
    const entry = new BattleRoyaleRoleRank(offset + position, role, resource, kills, eliminations, score);
    enter(this.personalRank, flag, entry, ({ role }) => role.id === entry.role.id);
  }

  setGuildRank(flag: number, guild: BRGuildRankBean, offset: number, position: number): void {
    const entry = new BattleRoyaleGuildRank(offset + position, guild);
    enter(this.guildRank, flag, entry, held => held.guildId === entry.guildId);
  }

  /** A page of the ranking has come, perhaps an empty one. */
  hear(flag: number): void {
    const lists = this.listsOf(flag);
    // A list that exists is kept, so an empty page doesn't wipe the ones before it.
    if (!lists.has(flag)) lists.set(flag, []);
  }

  /** Whether anything of this ranking has come. Before that nobody knows who isn't in it. */
  hasTold(flag: number): boolean {
    return this.listsOf(flag).has(flag);
  }

  private listsOf(flag: number) {
    // The setters don't ask this method. A flag must go to the setter of its own kind, or
    // `hasTold` looks into the wrong map.
    const isOfGuilds = flag === RankFlag.guilds || flag === RankFlag.guildSituation;
    return isOfGuilds ? this.guildRank : this.personalRank;
  }

  getPersonalRank(flag: number, rank: number): BattleRoyaleRoleRank | undefined {
    return this.personalRank.get(flag)?.find(entry => entry.rank === rank);
  }

  getGuildRank(flag: number, rank: number): BattleRoyaleGuildRank | undefined {
    return this.guildRank.get(flag)?.find(entry => entry.rank === rank);
  }

  getMyPersonalRank(flag: number): BattleRoyaleRoleRank | undefined {
    return this.personalRank.get(flag)?.find(({ role }) => role.id === services.data.CharactorInfo.personId);
  }

  getMyGuildRank(flag: number): BattleRoyaleGuildRank | undefined {
    return this.guildRank.get(flag)?.find(({ guildId }) => guildId === services.data.CharactorInfo.guild);
  }

  getMyGuildRankIndex(flag: number): number {
    // 0 stands for a guild that isn't ranked or isn't known yet, since places count from 1.
    return this.getMyGuildRank(flag)?.rank ?? 0;
  }

  getPersonalRankCount(flag: number): number {
    return this.getPersonalRanks(flag).length;
  }

  getGuildRankCount(flag: number): number {
    return this.getGuildRanks(flag).length;
  }

  getPersonalRanks(flag: number): BattleRoyaleRoleRank[] {
    return fromTheFirst(this.personalRank.get(flag));
  }

  getGuildRanks(flag: number): BattleRoyaleGuildRank[] {
    return fromTheFirst(this.guildRank.get(flag));
  }

  clearPersonalRank(): void {
    this.personalRank.clear();
  }

  clearGuildRank(): void {
    this.guildRank.clear();
  }
}

interface Ranked {
  rank: number;
}

/**
 * The places as far as they are known without a gap. The player's own is told before its page comes, and others change
 * theirs between two pages.
 */
function fromTheFirst<Entry extends Ranked>(entries: readonly Entry[] = []): Entry[] {
  const sorted = entries.toSorted((a, b) => a.rank - b.rank);
  // Ranks 1, 2, 3 and 7 break at index 3, where 4 was due, so the first three are returned. If
  // only the player's own rank 57 is held, the gap is at index 0 and the list is empty.
  const gap = sorted.findIndex(({ rank }, index) => rank !== index + 1);
  return gap < 0 ? sorted : sorted.slice(0, gap);
}

/** Who held the place before has another one now, which isn't known. */
function enter<Entry extends Ranked>(
  lists: Map<number, Entry[]>,
  flag: number,
  entry: Entry,
  isSame: (held: Entry) => boolean,
) {
  // Keeps both owners and ranks unique within a list. With A third and B fourth, B entering at 3
  // removes A and B's old entry, which leaves a gap at 4 until that row is told.
  const others = lists.get(flag)?.filter(held => !isSame(held) && held.rank !== entry.rank) ?? [];
  lists.set(flag, [...others, entry]);
}
