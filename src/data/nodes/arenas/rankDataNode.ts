/*
 * Collects the answers of many ranking messages into one store, by kind of list and then by rank,
 * and sends the requests for their pages. Most answers are brought to one shape and pass through
 * `take`, which merges a page into its list, trims what lies beyond a shortened end and then files
 * the player's own entry. The peak arena and the extra rank keep their data in nodes of their own,
 * to which the methods here pass the question on. State is written before listeners are told, so
 * they can read it at once.
 */
import { hasTold } from '../../../core/orders';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { Signal1 } from '../../../framework/signal';
import { ReqGetArenaRanksMsg, ResArenaRankEntrysInfoMsg, ResMyArenaRankMsg } from '../../../protocol/arena';
import {
  ReqCrossGradeRankMsg,
  ReqCrossSocreRankMsg,
  ResCrossArenaEventMsg,
  ResCrossGradeRankMsg,
  ResCrossSocreRankMsg,
} from '../../../protocol/crossArena';
import { ReqCrossGvgRankMsg, ResCrossGvgRankMsg } from '../../../protocol/crossGuildWar';
import { ReqCrossLadderRankMsg, ResCrossLadderRankMsg } from '../../../protocol/crossLadder';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  AbyssRankItem,
  ExpedRankItem,
  ReqRankAddStarsMsg,
  ReqRankInfoMsg,
  ResAbyssElementRankInfoMsg,
  ResAbyssRankInfoMsg,
  ResExpedRankInfoMsg,
  ResGodElementScoreRankInfoMsg,
  ResGodPowerRankInfoMsg,
  ResLevelRankInfoMsg,
  ResPowerRankInfoMsg,
  ResRankAddStarsMsg,
} from '../../../protocol/rankings';
import { ResMyGradeInfoMsg } from '../../../protocol/superRank';
import { DataNode } from '../dataNode';
import { TopRankModel } from '../peakArena/topRankDataNode';
import { type clientRankData, type LikedArenaEntry, type RankEntry, toRankData } from './clientRankData';
import { LAST_RANK, RankKind, ranksOfPage } from './rankKind';

/**
 * The shape that `take` reads. Without `leftNums` the answer says nothing of likes, and the number
 * known so far stays.
 */
interface ListAnswer {
  readonly fromIndex: number;
  readonly items: readonly RankEntry[];
  readonly myItem?: RankEntry;
  readonly leftNums?: number;
}

const NEW_CROSS_SEASON = 0;

/** All rankings, which grow page by page, and the player's own entry in each. */
export class RankDataNode extends DataNode {
  /** Raised with the message that has changed an entry of the player's own. */
  readonly updateNotify2 = new Signal1<object>();
  /** The lists whose entries can be liked, with the red point that says a like is due. */
  readonly thumbParam: Readonly<Record<number, number | undefined>> = {
    [RankKind.expedition]: 1319,
    [RankKind.arena]: 1310,
    [RankKind.abyss]: 1314,
  };
  /** The page of the last answer that this node keeps, whatever its list. */
  Page = 0;
  /** The same for each list: a page of the arena isn't told again to who has it. */
  private readonly pages = new Map<number, number>();
  /**
   * By kind, then by rank. Pages may come in any order, so the order of the inner map isn't that
   * of the ranks.
   */
  private readonly lists = new Map<number, Map<number, RankEntry>>();
  /**
   * By kind. For the arena this is the whole message, for the other lists an entry.
   */
  private readonly own = new Map<number, RankEntry | ResMyArenaRankMsg>();
  private readonly likesLeft = new Map<number, number>();

  init(): void {
    for (const [answer, kind] of [
      [ResLevelRankInfoMsg, RankKind.level],
      [ResPowerRankInfoMsg, RankKind.power],
      [ResGodPowerRankInfoMsg, RankKind.godPower],
      [ResAbyssRankInfoMsg, RankKind.abyss],
      [ResAbyssElementRankInfoMsg, RankKind.abyssElement],
      [ResExpedRankInfoMsg, RankKind.expedition],
    ] as const)
      this.on(answer, message => this.take(kind, message, message));
    // Serves several element lists, so the message itself names its kind.
    this.on(ResGodElementScoreRankInfoMsg, message => this.take(message.sortId, message, message));
    // These answers call their entries `ranks`, so they are copied into an object that has `items`
    // as well. The original message still goes to the listeners.
    this.on(ResCrossSocreRankMsg, ResCrossGradeRankMsg, message => {
      const kind = message instanceof ResCrossSocreRankMsg ? RankKind.crossScore : RankKind.crossGrade;
      this.take(kind, { ...message, items: message.ranks }, message);
    });
    this.on(ResCrossLadderRankMsg, message =>
      this.take(RankKind.ladder, { ...message, items: message.ranks, myItem: message.myRank }, message),
    );
    this.on(ResArenaRankEntrysInfoMsg, message => this.takeArenaPage(message));
    this.onQuietly(ResMyArenaRankMsg, message => this.takeOwn(RankKind.arena, message, message));
    this.onQuietly(ResRankAddStarsMsg, message => this.takeLike(message));
    this.onQuietly(ResCrossArenaEventMsg, message => {
      if (message.type !== NEW_CROSS_SEASON) return;
      // The likes left aren't touched here, unlike at the reset for `ResMyPlayerInfoMsg` below.
      for (const kept of [this.lists, this.pages, this.own])
        for (const kind of [RankKind.crossScore, RankKind.crossGrade]) kept.delete(kind);
      this.updateNotify2.dispatch(message);
    });
    this.onQuietly(ResMyPlayerInfoMsg, message => {
      this.Page = 0;
      for (const kept of [this.likesLeft, this.lists, this.pages, this.own]) kept.clear();
      this.notify();
      this.updateNotify2.dispatch(message);
    });
    // The lists of the peak arena live in its own node, so its changes are passed on as changes of
    // this one.
    MsgDispatcher.Instance.addListener(TopRankModel.MSG_UPDATE_RANK, this, () => this.notify());
  }

  /** Pages count from 1. */
  ReqRankData(kind: number, page: number): void {
    const { topRank, ExtraRank } = services.data;
    // A kind above 0 goes out as it is. Each negative one needs its own request or node; a kind
    // that matches nothing, such as 0, sends nothing.
    if (kind > 0) this.send(new ReqRankInfoMsg({ sortId: kind, fromIndex: page }));
    else if (kind === RankKind.arena) this.send(new ReqGetArenaRanksMsg({ page }));
    else if (kind === RankKind.crossScore) this.send(new ReqCrossSocreRankMsg({ fromIndex: page }));
    else if (kind === RankKind.crossGrade) this.send(new ReqCrossGradeRankMsg({ fromIndex: page }));
    else if (kind === RankKind.ladder) this.send(new ReqCrossLadderRankMsg({ fromIndex: page }));
    else if (kind === RankKind.extraRank) ExtraRank.reqExtraRank(page);
    else if (kind === RankKind.guildWar)
      this.ask(new ReqCrossGvgRankMsg({ page }), ResCrossGvgRankMsg, message =>
        this.takeGuilds(page, message),
      );
    else if (kind === RankKind.peak) topRank.reqShownZone(page);
  }

  ReqRankAddStars(kind: number, rank: number): void {
    this.send(new ReqRankAddStarsMsg({ sortId: kind, rank }));
  }

  getRankInfos(kind: number): RankEntry[] {
    return [...this.getRankDic(kind).values()].sort((a, b) => a.rank - b.rank);
  }

  /** The entries of a list by rank. */
  getRankDic(kind: number): RankDic {
    // For the lists kept here the caller gets the live map, which later pages change.
    const { topRank, ExtraRank } = services.data;
    if (kind === RankKind.peak) return topRank.getRankDict(topRank.getData().showZone);
    return kind === RankKind.extraRank ? ExtraRank.getData().rankDic : this.listOf(kind);
  }

  /** The page of a list that came last. The peak arena and the extra rank count their own. */
  pageOf(kind: number): number {
    const { topRank, ExtraRank } = services.data;
    if (kind === RankKind.peak) return topRank.getData().showPage;
    return kind === RankKind.extraRank ? ExtraRank.getData().rankPage : (this.pages.get(kind) ?? 0);
  }

  /**
   * Typed by kind: the arena gives its message, the other known kinds an entry, and a plain number
   * either of them.
   */
  getMyRankInfo(kind: typeof RankKind.arena): ResMyArenaRankMsg | undefined;
  getMyRankInfo(kind: Exclude<(typeof RankKind)[keyof typeof RankKind], -1>): RankEntry | undefined;
  getMyRankInfo(kind: number): RankEntry | ResMyArenaRankMsg | undefined;
  getMyRankInfo(kind: number) {
    if (kind !== RankKind.extraRank) return this.own.get(kind);
    // Before `ResMyGradeInfoMsg` has come there is no entry to show, so the answer is undefined.
    return hasTold(ResMyGradeInfoMsg) ? services.data.ExtraRank.getData().mExtraRank : undefined;
  }

  getRankData(entry: RankEntry | ResMyArenaRankMsg, kind: number): clientRankData {
    return toRankData(entry, kind);
  }

  /**
   * Also 0 for a list of which no number has been told.
   */
  getLeftThumbNum(kind: number): number {
    return this.likesLeft.get(kind) ?? 0;
  }

  /**
   * Creates the list when it is first asked for, so callers can write into the result. A reset
   * discards the map, and whoever still holds the old one sees no further entries.
   */
  private listOf(kind: number) {
    const list = this.lists.get(kind) ?? new Map<number, RankEntry>();
    this.lists.set(kind, list);
    return list;
  }

  private take(kind: number, { fromIndex, items, myItem, leftNums }: ListAnswer, message: object): void {
    this.Page = fromIndex;
    this.pages.set(kind, fromIndex);
    // Compared with undefined because 0 is a real answer: no likes left.
    if (leftNums !== undefined) this.likesLeft.set(kind, leftNums);
    const list = this.listOf(kind);
    for (const entry of items) if (entry.rank <= LAST_RANK) list.set(entry.rank, entry);
    // A new season begins with a shorter list.
    if (items.length < ranksOfPage()) {
      // Example with 30 to a page: page 2 brings ranks 31 to 35, so the end is the larger of 30
      // and 35, and 36 onwards go. If page 2 is empty the end is 30, and page 1 stays whole.
      const end = Math.max((fromIndex - 1) * ranksOfPage(), ...items.map(({ rank }) => rank));
      // A Map allows entries to be deleted while its keys are walked.
      for (const rank of list.keys()) if (rank > end) list.delete(rank);
    }
    if (myItem) this.takeOwn(kind, myItem, message);
  }

  /**
   * The entry is stored first, since listeners of the signal read it back through `getMyRankInfo`.
   */
  private takeOwn(kind: number, entry: RankEntry | ResMyArenaRankMsg, message: object): void {
    this.own.set(kind, entry);
    this.updateNotify2.dispatch(message);
  }

  private takeArenaPage(message: ResArenaRankEntrysInfoMsg): void {
    const { reflashPage, page, entrysInfos, leftNums } = message;
    // Only with 1 does the answer replace entries and the page number. Otherwise the kept list
    // stands, and a `leftNums` of 0 is ignored.
    if (reflashPage === 1)
      this.take(RankKind.arena, { fromIndex: page, items: entrysInfos, leftNums }, message);
    // A page that hasn't changed since yesterday still tells that the player may like again.
    else if (leftNums > 0) this.likesLeft.set(RankKind.arena, leftNums);
    // Runs in both cases and after `take`, so that the stars land on the entries just received.
    // Ranks not in the list are skipped.
    for (const { rank, stars, myAddStars } of message.starsInfos) {
      const entry = this.listOf(RankKind.arena).get(rank);
      if (entry) Object.assign(entry, { stars, myAddStars });
    }
  }

  /**
   * The page comes from the request, as `ReqRankData` passes it along. An empty name or badge of
   * the player's guild is filled in from the guild's own data, in the message itself; values that
   * the server did send are kept.
   */
  private takeGuilds(page: number, message: ResCrossGvgRankMsg): void {
    const { guildInfo, myInfo } = message;
    const guild = services.data.GuildData?.mGuildData?.simpleInfo;
    if (guild) {
      myInfo.name ||= guild.guildName;
      myInfo.badgeQid ||= guild.badgeQid;
    }
    this.take(RankKind.guildWar, { fromIndex: page, items: guildInfo, myItem: myInfo }, message);
    this.notify();
  }

  /**
   * The likes left and the signal are updated even if the entry isn't loaded; `notify` follows
   * only when its stars have changed.
   */
  private takeLike(message: ResRankAddStarsMsg): void {
    const { sortId, rank, stars, leftNums } = message;
    const entry = this.listOf(sortId).get(rank);
    if (entry && canBeLiked(entry) && entry.stars !== stars) {
      // The whole difference is credited to the player, so this must run before `stars` is
      // overwritten. From 7 stars, 1 of them his, to 9 gives 1 + 9 - 7 = 3.
      entry.myAddStars = (entry.myAddStars ?? 0) + stars - (entry.stars ?? 0);
      entry.stars = stars;
      this.notify();
    }
    this.likesLeft.set(sortId, leftNums);
    this.updateNotify2.dispatch(message);
  }
}

/**
 * What the maps kept here and the dictionaries of the other two nodes have in common. A missing
 * rank may be null or undefined.
 */
interface RankDic {
  get(rank: number): RankEntry | null | undefined;
  values(): Iterable<RankEntry>;
}

/**
 * Arena entries are told by their `playerInfo` field, not by class. The check also narrows the
 * type, which lets `takeLike` write the stars.
 */
const canBeLiked = (entry: RankEntry): entry is ExpedRankItem | AbyssRankItem | LikedArenaEntry =>
  entry instanceof ExpedRankItem || entry instanceof AbyssRankItem || 'playerInfo' in entry;
