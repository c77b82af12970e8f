/*
 * Keeps the state of the secret orders, page by page, and works out what their views show. Player
 * info clears everything, loads the level tables and, after a pause, asks for the first page of
 * each order that is open. Replies change the stored page and then go through `dispatch`, which
 * derives reward mark, scroll position and progress, and either moves on to the next page or
 * raises the signal. Views read the results through the getters, which give defaults for a page
 * that hasn't been told.
 */
import { Signal1 } from '../../../framework/signal';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import * as wire from '../../../protocol/secretOrder';
import { q_expedition_stage } from '../../config/campaignTables';
import { AbyssProtoManager } from '../../config/copies/abyssProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { funcHasOpen } from '../../config/qFuncopenProtoManger';
import { needOf, OrderKey, type OrderLevel, SecretOrderMgr } from '../../config/secretOrderMgr';
import { DataNode } from '../dataNode';
import { SecretKeys } from '../functions/functionLists';
import { type OrderValues, progressByScore, progressByStage } from './orderProgress';

/** How the server calls the orders. Abyss and expedition stand the other way round among the functions. */
export const OrderType = {
  god: 1,
  starZone: 2,
  abyss: 3,
  expedition: 4,
  devil: 5,
  sail: 6,
  dungeon: 7,
  guild: 8,
  troy: 9,
  ladder: 10,
  starMaze: 11,
  superRank: 12,
} as const;
export const RewardLine = { normal: 1, paid: 2 } as const;
/**
 * `unknown` is what `extarOpen` gives while no panel of the page has come.
 */
export const PaidLine = { unknown: -1, locked: 0, open: 1 } as const;

/**
 * Milliseconds between the player's info and the first questions.
 */
const AFTER_LOGIN = 1000;
const DISPATCH_DELAY = 100;

/**
 * Joined by name, since the numbers of functions and of order types differ.
 */
const TYPE_OF_KEY = new Map<number, number>(
  Object.entries(OrderKey).map(([name, key]) => [key, OrderType[name as keyof typeof OrderKey]]),
);

/** A page of an order as the server told it. */
interface OrderPanel {
  /**
   * Points, or for an order with several pages the id of a stage.
   */
  score: number;
  /** In server time. */
  endTime: number;
  open: number;
  /** By level. */
  reward: Map<number, wire.SecretRewardBean>;
}

/**
 * Levels by page number. Orders with a single page have it under 0.
 */
type PagesOfLevels = ReadonlyMap<number, readonly OrderLevel[]>;

/** The secret orders: for each of their pages the score, what is claimed, and what follows from both. */
export class SecretDataNode extends DataNode {
  /** Hands over the message that has caused the change. */
  readonly updateNotify2 = new Signal1<object>();

  // by the key of a page
  private readonly info = new Map<string, OrderPanel>();
  private readonly hasReward = new Map<string, boolean>();
  private readonly values = new Map<string, OrderValues>();
  // by type
  private protos: ReadonlyMap<number, PagesOfLevels> = new Map();
  private readonly cVers = new Map<number, number>();
  /**
   * In the order in which the pages were first worked out; a stored list is never empty.
   */
  private readonly showPages = new Map<number, number[]>();
  /** Only that of the page which has changed last. */
  private readonly pageIndex = new Map<number, { page: number; index: number }>();
  /**
   * The page shown. Without an entry `getNowPages` takes the last page told.
   */
  private readonly page = new Map<number, number>();
  /** Claims that wait for their reply, which names no page. */
  private claims: wire.ReqSecretRewardMsg[] = [];
  /**
   * Both lists are sorted on first use and outlive a login, as they depend on the tables alone.
   */
  private expedition_stages?: number[];
  private abyss_zones?: number[];

  init(): void {
    this.onQuietly(wire.ResSecretPanelMsg, message => this.onResSecretPanel(message));
    this.onQuietly(wire.ResSecretRewardMsg, message => this.onResSecretReward(message));
    this.onQuietly(wire.ResSecretOneKeyRewardMsg, message => this.onResSecretOneKeyReward(message));
    this.onQuietly(wire.ResSecretLockUpdateMsg, message => this.onResSecretLockUpdate(message));
    this.onQuietly(ResMyPlayerInfoMsg, message => this.onResMyPlayerInfo(message));
  }

  // requests

  ReqSecretPanel(type: number, page: number): void {
    this.send(new wire.ReqSecretPanelMsg({ type, page }));
  }

  ReqSecretPanelByKey(key: number): void {
    const type = this.key2Type(key);
    // Only the first page is asked for; `dispatch` asks for the following one when a page is used
    // up.
    if (funcHasOpen(key)) this.ReqSecretPanel(type, this.getPages(type)[0]);
  }

  ReqSecretReward(type: number, modelId: number, rewardType: number, page = 0): void {
    const claim = new wire.ReqSecretRewardMsg({ type, page, modelId, rewardType });
    // Kept so that `onResSecretReward` can find the page again.
    this.claims.push(claim);
    this.send(claim);
  }

  ReqSecretOneKeyReward(type: number, page = 0): void {
    this.send(new wire.ReqSecretOneKeyRewardMsg({ type, page }));
  }

  // orders and their pages

  key2Type(key: number): number {
    return TYPE_OF_KEY.get(key) ?? 0;
  }
  ismultipage(type: number): boolean {
    return type === OrderType.abyss || type === OrderType.expedition;
  }
  isMultiPage(key: number): boolean {
    return this.ismultipage(this.key2Type(key));
  }
  getPages(type: number): number[] {
    const pages = [...(this.protos.get(type)?.keys() ?? [])];
    // Without levels there is still page 0, so callers can rely on a first page.
    return pages.length ? pages : [0];
  }
  /** Those of which the server has told. */
  getShowPages(type: number): readonly number[] {
    return this.showPages.get(type) ?? [this.ismultipage(type) ? 1 : 0];
  }
  getNowPages(type: number): number {
    return this.page.get(type) ?? this.getShowPages(type).at(-1)!;
  }
  getcVer(type: number): number {
    return this.cVers.get(type) ?? 0;
  }

  /** The place of a stage among all of its mode, from 1; 0 for none. */
  getStageIndex(type: number, stageId: number): number {
    const rising = (ids: readonly number[]) => ids.toSorted((a, b) => a - b);
    if (type === OrderType.expedition) {
      this.expedition_stages ??= rising(q_expedition_stage.keys());
      return this.expedition_stages.indexOf(stageId) + 1;
    }
    if (type !== OrderType.abyss) return 0;
    this.abyss_zones ??= rising(
      AbyssProtoManager.Instance.getAbyssZoneProtos(CopyTypeName.copyChasm).map(floor => floor.q_id),
    );
    // `indexOf` gives -1 for an unknown stage, which becomes 0.
    return this.abyss_zones.indexOf(stageId) + 1;
  }

  // one page

  getKey(type: number, page: number): string {
    // Type 3 and page 12 give "312". The keys stay distinct as long as only types 3 and 4 have
    // pages other than 0, since no other type begins with these digits.
    return `${type}${page}`;
  }
  getInfo(type: number, page: number): OrderPanel | undefined {
    return this.info.get(this.getKey(type, page));
  }
  getProtos(type: number, page: number): OrderLevel[] {
    const levels = this.protos.get(type)?.get(page) ?? [];
    // Levels without a version count for every season of the order; the others only if they match
    // the version of the latest panel.
    return levels.filter(({ q_version }) => !q_version || q_version === this.getcVer(type));
  }
  /** Seconds left. */
  getTime(type: number, page: number): number {
    const end = this.getInfo(type, page)?.endTime ?? 0;
    // Rounded down to whole seconds, and 0 once the end has passed or while no panel is known.
    return Math.max(Math.floor((end - GameUtils.ServerTime) / 1000), 0);
  }
  getValue(type: number, page: number): number {
    return this.getInfo(type, page)?.score ?? 0;
  }
  /** See `PaidLine`. */
  extarOpen(type: number, page: number): number {
    return this.getInfo(type, page)?.open ?? PaidLine.unknown;
  }
  hasGetReward(type: number, page: number, qId: number): [normal: number, paid: number] {
    const { obtain = 0, extarObtain = 0 } = this.getInfo(type, page)?.reward.get(qId) ?? {};
    return [obtain, extarObtain];
  }
  checkReward(type: number, page: number): boolean {
    return !!this.hasReward.get(this.getKey(type, page));
  }
  /** The level to scroll to. */
  getPageIndex(type: number, page: number): number {
    const known = this.pageIndex.get(type);
    // The index is kept for one page of each type; any other page starts at the top.
    return known?.page === page ? known.index : 0;
  }
  getValues(type: number, page: number): OrderValues {
    return this.values.get(this.getKey(type, page)) ?? [];
  }

  // messages

  /** Works a page out a little later, once for a burst of messages. */
  onMsgHandler(message: object, type: number, page: number): void {
    clock.clearAll(this);
    clock.once(DISPATCH_DELAY, this, () => this.dispatch(message, type, page));
  }

  private onResMyPlayerInfo(message: ResMyPlayerInfoMsg): void {
    const { info, hasReward, values, cVers, showPages, pageIndex, page } = this;
    // Nothing of a former login may remain: old claims or pages would otherwise mix with the new
    // panels.
    for (const kept of [info, hasReward, values, cVers, showPages, pageIndex, page]) kept.clear();
    this.claims = [];
    this.protos = levelsByType();
    this.updateNotify2.dispatch(message);
    // Drops a question still pending, so player info that comes twice within the pause leads to
    // one round.
    clock.clearAll(this);
    clock.once(AFTER_LOGIN, this, this.askForAll);
  }

  private askForAll(): void {
    for (const key of SecretKeys) {
      // The list is built up again from the panels that now come in.
      this.showPages.delete(this.key2Type(key));
      this.ReqSecretPanelByKey(key);
    }
  }

  private onResSecretPanel(message: wire.ResSecretPanelMsg): void {
    const { type, page, score, open, remainTime, rewards, configVersion } = message;
    // Set before `dispatch`, because the levels of the page are filtered by this version.
    this.cVers.set(type, configVersion);
    // Replaces the page as a whole, claims included. The remaining time becomes a point in server
    // time, so `getTime` needs no timer.
    this.info.set(this.getKey(type, page), {
      score,
      open,
      endTime: Number(remainTime) + GameUtils.ServerTime,
      reward: new Map(rewards.map(reward => [reward.modelId, reward])),
    });
    this.dispatch(message, type, page);
  }

  private onResSecretReward(message: wire.ResSecretRewardMsg): void {
    const { type, reward } = message;
    // The oldest claim for this type and level is taken; with two under way, the next reply finds
    // the other.
    const claim = this.claims.find(one => one.type === type && one.modelId === reward.modelId);
    // Without a claim the page can't be known, so the reply is ignored.
    if (!claim) return;
    this.claims = this.claims.filter(one => one !== claim);
    this.book(message, type, claim.page, [reward]);
  }

  private onResSecretOneKeyReward(message: wire.ResSecretOneKeyRewardMsg): void {
    this.book(message, message.type, message.page, message.rewards);
  }

  private book(message: object, type: number, page: number, rewards: readonly wire.SecretRewardBean[]): void {
    const panel = this.getInfo(type, page);
    // A page that no panel has told has nowhere to keep its rewards.
    if (!panel) return;
    // The reply's record replaces the level's former one, for both lines at once.
    for (const reward of rewards) panel.reward.set(reward.modelId, reward);
    this.dispatch(message, type, page);
  }

  private onResSecretLockUpdate(message: wire.ResSecretLockUpdateMsg): void {
    const panel = this.getInfo(message.type, message.page);
    // A repeated unlock changes nothing and raises no signal.
    if (!panel || panel.open === PaidLine.open) return;
    panel.open = PaidLine.open;
    this.dispatch(message, message.type, message.page);
  }

  /** Works out what a page shows, and which page is shown. */
  private dispatch(message: object, type: number, page: number): void {
    const shown = this.showPages.get(type) ?? [];
    this.showPages.set(type, shown.includes(page) ? shown : [...shown, page]);
    const isUsedUp = this.derive(type, page);
    // Only these two messages may turn the page. After a single claim the player stays, even if it
    // was the last reward.
    const isWhole =
      message instanceof wire.ResSecretPanelMsg || message instanceof wire.ResSecretOneKeyRewardMsg;
    const pages = this.getPages(type);
    // The check matters: for an unlisted page `indexOf` gives -1, and adding 1 would lead to the
    // first page.
    const next = pages.includes(page) ? pages[pages.indexOf(page) + 1] : undefined;
    if (isWhole && isUsedUp && next !== undefined) {
      this.page.set(type, next);
      this.ReqSecretPanel(type, next);
      // No signal for the used-up page; the panel just asked for comes through here itself. With
      // pages 1 and 2 used up, this leads on to page 3.
      return;
    }
    // A claim is made on the page that the player looks at.
    if (!(message instanceof wire.ResSecretPanelMsg)) this.page.set(type, page);
    this.updateNotify2.dispatch(message);
  }

  /** Tells whether all normal rewards of the page are claimed. */
  private derive(type: number, page: number): boolean {
    const key = this.getKey(type, page);
    const levels = this.getProtos(type, page);
    const score = this.getValue(type, page);
    const isPaid = this.extarOpen(type, page) === PaidLine.open;
    const claimed = levels.map(({ q_id }) => this.hasGetReward(type, page, q_id));
    // Due is a level that is reached and whose normal reward is unclaimed, or whose paid one is
    // while the paid line is open. With needs of 100, 200 and 300, a score of 250 and only the
    // first level claimed, this is index 1.
    const lastDue = claimed.findLastIndex(
      ([normal, paid], i) => score >= needOf(levels[i]) && (!normal || (isPaid && !paid)),
    );
    // With nothing due, the first level not yet reached; in the same example with both reached
    // levels claimed, index 2. It is -1 when all are reached and claimed.
    const index = lastDue >= 0 ? lastDue : levels.findIndex(level => score < needOf(level));
    // Sets a page only where none is chosen, so news of another page doesn't pull the player away.
    if (index >= 0 && !this.page.get(type)) this.page.set(type, page);
    this.pageIndex.set(type, { page, index: Math.max(index, 0) });
    this.hasReward.set(key, lastDue >= 0);
    this.values.set(
      key,
      this.ismultipage(type)
        ? progressByStage(levels, score, stage => this.getStageIndex(type, stage))
        : progressByScore(levels, score),
    );
    // Paid rewards don't hold a page back. A page without levels counts as used up, since `every`
    // is true for an empty list.
    return claimed.every(([normal]) => normal);
  }
}

/**
 * Called at each login, so `getPages` and `getProtos` work on the tables as they were then. A type
 * missing here would have page 0 and no levels.
 */
function levelsByType(): Map<number, PagesOfLevels> {
  const tables = SecretOrderMgr.Instance;
  // Puts all levels under page 0, so that single-page orders run through the same code as abyss
  // and expedition, whose tables are already split by page.
  const onePage = (levels: { values(): readonly OrderLevel[] }) => new Map([[0, levels.values()]]);
  return new Map<number, PagesOfLevels>([
    [OrderType.god, onePage(tables.q_god_secret_protos)],
    [OrderType.starZone, onePage(tables.q_starzone_secret_protos)],
    [OrderType.abyss, tables.q_stages_abyss],
    [OrderType.expedition, tables.q_stages_exp],
    [OrderType.devil, onePage(tables.q_devil_secret_protos)],
    [OrderType.sail, onePage(tables.q_sail_secret_protos)],
    [OrderType.dungeon, onePage(tables.q_dungeon_secret_protos)],
    [OrderType.guild, onePage(tables.q_guild_secret_protos)],
    [OrderType.troy, onePage(tables.q_troy_secret_protos)],
    [OrderType.ladder, onePage(tables.q_ladder_secret_protos)],
    [OrderType.starMaze, onePage(tables.q_starmaze_secret_protos)],
    [OrderType.superRank, onePage(tables.q_super_rank_sectet_protos)],
  ]);
}
