/*
 * Keeps the season of the arena between servers in `_info` and answers the pages from it: whether
 * the player may fight, whom he may challenge and how he stands. The handlers set up in `init`
 * write the state, and small messages are patched into `_info`; without a season the getters fall
 * back to 0 or nothing. Requests change little themselves and leave that to the answers. Fights
 * and replays are handed to `CrossArenaFights`. The defence is edited in a copy, `DefendTeams`,
 * which is then saved or dropped.
 */
import { GameConfig } from '../../../core/gameConfig';
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { ifStillHere } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { TextField } from '../../../platform/text/textField';
import { ResArenaEnterCntMsg } from '../../../protocol/arena';
import * as wire from '../../../protocol/crossArena';
import { ResCurrencyChangeMsg, ResMyPlayerInfoMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import {
  CrossArenaProtoManager,
  isFreeCard,
  q_troy_battlereward,
} from '../../config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { ItemProtoManager, itemIconUrl } from '../../config/itemProtoManager';
import { OpeningType } from '../../troops/selectGodParam';
import { TROOP_SIZE, TroopGroup } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { DataNode } from '../dataNode';
import { CrossArenaFights } from './crossArenaFights';
import { getRobot, targetPlayerInfo } from './crossArenaPlayers';
import { RankKind } from './rankKind';
import { countdownLine } from './seasonLine';

/** The troops with which the player attacks. */
export const troopIndexs: readonly number[] = TroopGroup.crossArenaAttack;
/**
 * Serves both as the currency id in messages and as the item id under which its name and icon are
 * found.
 */
export const FORCE = -30;

const SeasonEvent = { begun: 0, closed: 1 } as const;
const SeasonText = { running: 0, closed: 3 } as const;
/**
 * Milliseconds, as is the period below.
 */
const BOX_TEXT_PERIOD = 10_000;
const FORCE_PERIOD = 60_000;

export interface DefendTeam {
  troop: number;
  /** 0 for an empty slot. */
  gods: bigint[];
  /** 1 when others don't see it. */
  hide: number;
}

/**
 * 0 as long as no server is configured.
 */
const ownServer = () => GameConfig.Server?.serverID ?? 0;

/** The arena between servers: its season, opponents and reports, the player's force and his troops of defence. */
export class CrossArenaDataNode extends DataNode {
  /** The troops that this node edits: those of the defence. */
  readonly troopIndexs: readonly number[] = TroopGroup.crossArenaDefence;
  readonly getRobot = getRobot;
  readonly targetPlayerInfo = targetPlayerInfo;
  /** The best of the last season, by rank. */
  readonly topData = new Map<number, wire.CrossArenaTopPlayer>();
  endTime = 0n;
  /** Whether the free card of the last fight may still wait: the server hasn't denied it since the player came, or fought. */
  mayHaveCards = true;

  private readonly manager = CrossArenaProtoManager.Instance;
  private readonly fights = new CrossArenaFights(this);
  /**
   * Keyed by `getKey`. Entries made from the season's ranks hold only a summary, without troops.
   */
  private readonly _players = new Map<string, wire.CrossArenaPlayerInfo>();
  private _info?: wire.ResCrossArenaInfoMsg;
  private _match?: wire.ResCrossArenaMatchMsg;
  private _report?: wire.ResCrossArenaReportMsg;
  /**
   * Empty means that no copy is being edited; the next read of `DefendTeams` makes one.
   */
  private _teams: DefendTeam[] = [];
  private _force = 0;
  /**
   * What the box held when the server last told it. It isn't counted on in between.
   */
  private _forceInbox = 0;
  private _roleId = 0n;
  private _level = 0;
  private _todayBuyCnt = 0;

  init(): void {
    this.on(ResMyPlayerInfoMsg, player => this.onLogin(player));
    this.on(wire.ResCrossArenaEventMsg, ({ type }) => {
      // A season that begins is only asked for here; its data comes with `ResCrossArenaInfoMsg`.
      if (type === SeasonEvent.begun) this.ReqCrossArenaInfo();
      if (type !== SeasonEvent.closed) return;
      // From now on `_info` is missing, and `seasonDesc` tells that as closed.
      this.clearData();
      services.floatTip(this.manager.Lang109001(SeasonText.closed));
    });
    this.on(ResArenaEnterCntMsg, ({ todayBuyCnt, ticket }) => {
      this._todayBuyCnt = todayBuyCnt;
      // The ticket belongs to the season and is dropped without one, while the count of purchases
      // is kept either way.
      this.patch({ ticket });
    });
    this.on(wire.ResCrossArenaChallCntMsg, ({ challCnt }) => this.patch({ challCnt }));
    this.on(ResCurrencyChangeMsg, ({ currencyId, num }) => {
      if (currencyId === FORCE) this._force = Number(num);
    });
    this.on(ResPlayerLevelUpMsg, ({ personId, currentLevel }) => {
      // The message may be about another person, so the id is compared first.
      if (personId === this._roleId) this._level = currentLevel;
    });
    this.on(wire.ResCrossArenaInfoMsg, info => {
      // Replaces the season whole, including whatever had been patched into the old one.
      this._info = info;
      for (const { playerSimple } of info.ranks)
        this.store(new wire.CrossArenaPlayerInfo({ playerInfo: playerSimple }));
    });
    this.on(wire.ResCrossArenaMatchMsg, match => this.onMatch(match));
    this.on(wire.ResCrossArenaReportMsg, message => {
      // A report without a server is one from the player's own, so later lookups by server find
      // the right player.
      for (const report of message.reports) report.serverId ||= ownServer();
      // Sorts newest first. The difference is taken before the conversion, as `sort` needs a plain
      // number.
      message.reports.sort((a, b) => Number(b.time - a.time));
      this._report = message;
    });
    this.onQuietly(wire.ResCrossBattleRewardListMsg, ({ rewardIds }) => {
      // Ids without a prototype are skipped. An empty list gives false, so no card is waited for.
      this.mayHaveCards = rewardIds.flatMap(id => q_troy_battlereward.find(id) ?? []).some(isFreeCard);
    });
    this.onQuietly(wire.ResCrossBattleRewardMsg, () => (this.mayHaveCards = false));
    this.onQuietly(wire.ResCrossPlayerInfoMsg, ({ playerInfo }) => this.store(playerInfo));
    this.on(wire.ResCrossArenaBoxMsg, ({ boxTime }) => {
      // Opening has emptied the box, so its count needn't wait for the next answer.
      this._forceInbox = 0;
      this.patch({ lastBoxTime: boxTime });
    });
    // The page of the arena shows the best; further pages are the rankings'.
    this.on(wire.ResCrossGradeRankMsg, ({ fromIndex, ranks, myItem }) =>
      this.patch(fromIndex > 1 ? { myItem } : { ranks, myItem }),
    );
    this.on(wire.ResCrossNotGetForceMsg, ({ froce }) => {
      this._forceInbox = froce;
    });
    this.onQuietly(wire.ResCrossArenaTopMsg, top => this.onResCrossArenaTop(top));
  }

  // the season

  override getData() {
    return this._info;
  }
  get crossInfo() {
    return this._info;
  }
  get zoneId(): number {
    return this._info?.zoneId ?? 0;
  }
  /** Whether the player is below the level that the arena asks for. */
  get limitLv(): boolean {
    return this._level < this.manager.limitLv;
  }
  get seasonStart(): boolean {
    return !!this._info && GameUtils.ServerTime >= Number(this._info.startTime);
  }
  get seasonEnd(): boolean {
    return !!this._info && GameUtils.ServerTime >= Number(this._info.endTime);
  }
  /** Whether the player may fight there now. Where not, `seasonDesc` says why. */
  get isOpen(): boolean {
    // Needs the level, a zone and a running season. `seasonDesc` goes through the same conditions
    // in the same order, so change both together.
    return !this.limitLv && !!this.zoneId && this.seasonStart && !this.seasonEnd;
  }
  /** Seconds that are left. */
  get seasonEndTime(): number {
    return wholeSecondsUntil(this._info?.endTime ?? 0n);
  }

  /** Until the season begins or, once it runs, ends. */
  get secondsToNext(): number {
    return this.seasonStart ? this.seasonEndTime : wholeSecondsUntil(this._info?.startTime ?? 0n);
  }

  get seasonDesc(): string {
    const { manager, _info: info } = this;
    const closed = manager.Lang109001(SeasonText.closed);
    if (this.limitLv) return lang('109015', manager.limitLv);
    // Before the server has answered, the text is empty rather than wrong. Once it has told of a
    // season and none is kept, the season counts as closed.
    if (!info) return hasTold(wire.ResCrossArenaInfoMsg) ? closed : '';
    if (!info.zoneId) return lang('109012');
    if (!this.seasonStart)
      return countdownLine(lang('109013'), secondToTimeStr(wholeSecondsUntil(info.startTime), true));
    if (this.seasonEnd) return closed;
    return countdownLine(manager.Lang109001(SeasonText.running), secondToTimeStr(this.seasonEndTime, true));
  }

  ReqCrossArenaInfo(callback?: () => void): void {
    this.ask(new wire.ReqCrossArenaInfoMsg(), wire.ResCrossArenaInfoMsg, callback);
  }

  ReqCrossArenaTop(callback?: () => void): void {
    this.ask(new wire.ReqCrossArenaTopMsg(), wire.ResCrossArenaTopMsg, callback);
  }

  /**
   * Drops the season with its match, reports and players. The force, the level and the edited
   * troops stay.
   */
  clearData(): void {
    this._info = this._match = this._report = undefined;
    this._players.clear();
  }

  // the player's standing

  get rankPlayers(): readonly wire.CrossArenaRankInfo[] {
    return this._info?.ranks ?? [];
  }
  get mRank(): number {
    return this._info?.myItem.rank ?? 0;
  }
  get mScoreRank(): number {
    // The ranking keeps entries of several kinds, so one of another class counts as no rank.
    const own = services.data.RankNode.getMyRankInfo(RankKind.crossScore);
    return own instanceof wire.CrossArenaRankScore ? own.rank : 0;
  }
  get mGrade(): number {
    return this.own?.grade ?? 0;
  }
  get Score(): number {
    return this.own?.score ?? 0;
  }
  get perScore(): number {
    return this.own?.perScore ?? 0;
  }
  get perForce(): number {
    return this.own?.perFore ?? 0;
  }
  get ticketCnt(): number {
    return this._info?.ticket ?? 0;
  }
  get ticketIcon(): string {
    return itemIconUrl(this.manager.ticketNum);
  }
  get todayBuyCnt(): number {
    return this._todayBuyCnt;
  }
  get freeFightCnt(): number {
    // Without a season this is 0, not the full number. More challenges than free ones give 0 as
    // well.
    return this._info ? Math.max(this.manager.freeCnt - this._info.challCnt, 0) : 0;
  }

  // force

  get mForces(): number {
    return this._force;
  }
  get forceInBox(): number {
    return this._forceInbox;
  }
  get sForcesItem() {
    const { q_icon_id, q_name, q_quality } = ItemProtoManager.Instance.getProto(FORCE);
    return { icon: ResPath.getGoodsIcon(q_icon_id), name: q_name, color: GlobalConst.EquiptColor[q_quality] };
  }

  /** Asks now, and again each minute until it is told to stop. */
  ReqCrossNotGetForce(): void {
    this.send(new wire.ReqCrossNotGetForceMsg());
    // Each call arranges the next, so the requests go on for good unless
    // `clearReqCrossNotGetForce` is called.
    clock.once(FORCE_PERIOD, this, this.ReqCrossNotGetForce);
  }
  clearReqCrossNotGetForce(): void {
    clock.clear(this, this.ReqCrossNotGetForce);
  }

  /** What doesn't fit the player's store would be lost, so he is asked first. */
  ReqCrossArenaBox(): void {
    const open = () => this.send(new wire.ReqCrossArenaBoxMsg());
    const { maxForce } = this.manager;
    // The question is bound to where the player is when he asks, as the answer of the server may
    // come after he has left.
    const ask = ifStillHere(() =>
      services.windows.askToConfirm(lang('109027', this.mForces, maxForce), open),
    );
    // Asks for the content of the box first, because the sum below must not rest on an old count.
    this.ask(new wire.ReqCrossNotGetForceMsg(), wire.ResCrossNotGetForceMsg, () => {
      // Opens at once only if the sum stays below the limit. With a `maxForce` of 100, 60 held and
      // 30 in the box open it, while 60 and 40 lead to the question.
      if (this.mForces + this.forceInBox < maxForce) open();
      else ask();
    });
  }

  /** Keeps a field telling what the box holds, as long as it is shown. Gives how full the box is. */
  setBoxForce(field: TextField | undefined, withMax = true): number {
    // The limit of the box. `maxForce`, used when opening it, is that of the player's store.
    const { maxForces } = this.manager;
    // The timer belongs to the field, so calling this again for the same field replaces it instead
    // of adding a second one.
    if (field) clock.clearAll(field);
    // A field that has left the stage gets no new timer, and so the updates end by themselves.
    if (field?.isOnStage) {
      const held = `[color=${GlobalConst.DEEP_GREEN}]${this.forceInBox}[/color]`;
      field.width = getWidth(field, UBB2HTML(withMax ? `${held}/${maxForces}` : held));
      clock.once(BOX_TEXT_PERIOD, field, () => this.setBoxForce(field, withMax));
    }
    // A share of the limit: 50 of 200 give 0.25. A limit of 0 gives 0 instead of a division by
    // zero.
    return maxForces ? this.forceInBox / maxForces : 0;
  }

  // opponents

  get opponents(): wire.CrossArenaPlayerInfo[] {
    const { playerInfo = [], robIds = [] } = this._match ?? {};
    // Players come first, then robots. An id without a robot drops out, and without a match the
    // list is empty.
    return [...playerInfo, ...robIds.flatMap(id => getRobot(id) ?? [])];
  }

  get matchRefresh(): { milsec: number; sec: number; desc: string } {
    const last = Number(this._info?.lastMatchTime ?? 0);
    // Milliseconds left of the wait, 0 when there was no match yet. With a `refreshCD` of 30000
    // and a match 12500 ago, 17500 are left, which `sec` rounds up to 18.
    const milsec = last ? Math.max(last + this.manager.refreshCD - GameUtils.ServerTime, 0) : 0;
    const sec = Math.ceil(milsec / 1000);
    return { milsec, sec, desc: sec > 0 ? `${lang('refresh')} ${secondToTimeStr(sec)}` : lang('refresh') };
  }

  ReqCrossArenaMatch(needCd: boolean): void {
    this.send(new wire.ReqCrossArenaMatchMsg({ needCd: Number(needCd) }));
  }

  ReqCrossFightDialog(): void {
    // Asks only when no match is held, so opening the window again doesn't use up a refresh.
    if (!this._match) this.ReqCrossArenaMatch(true);
    services.openDialog(DialogWindowType.CrossOpponentsDlg, { isModal: true });
  }

  getKey(playerId: bigint, serverId: number): string {
    // Server 0 stands for the player's own: with own server 7, player 15 has the key `15@7`
    // whether the message names the server or not.
    return `${playerId}@${serverId || ownServer()}`;
  }

  /** A robot has no server. A player whose troops aren't known is asked for. */
  getPlayerInfo(
    playerId: bigint,
    serverId: number,
    callback: (player: wire.CrossArenaPlayerInfo) => void,
  ): void {
    const known = serverId ? this._players.get(this.getKey(playerId, serverId)) : getRobot(Number(playerId));
    // A known player may be a mere summary from the ranks, without troops. Such a one is asked for
    // again.
    if (known?.troops.length) callback(known);
    else this.askForPlayer(playerId, serverId, callback);
  }

  ReqCrossPlayerInfo(playerId: bigint, serverId: number): void {
    const show = (player: wire.CrossArenaPlayerInfo) => services.windows.showCrossArenaPlayer(player);
    // Only robots are shown from what is held here. A player is asked for each time, so the window
    // shows his current state.
    const robot = serverId ? undefined : getRobot(Number(playerId));
    if (robot) show(robot);
    else this.askForPlayer(playerId, serverId, ifStillHere(show));
  }

  // fights

  get fightCDTime(): number {
    return this.fights.fightCDTime;
  }
  /** Newest first, once the server has told them. */
  get reports(): readonly wire.CrossArenaReport[] | undefined {
    return this._report?.reports;
  }

  ReqCrossArenaReport(): void {
    this.send(new wire.ReqCrossArenaReportMsg());
  }

  /** The server knows the opponent from the challenge. */
  ReqEnterSglZone(): void {
    this.fights.start();
  }

  PlayReportVideo(report: wire.CrossArenaReport): void {
    this.fights.playReport(report);
  }

  // troops

  getTeamPower(troops: readonly number[]): number | undefined {
    return services.data.WarTeamData.getTeamPower(troops, CopyTypeName.troyWar);
  }

  /** A copy that may be edited; it is kept until it is saved or dropped. */
  get DefendTeams(): DefendTeam[] {
    const stored = services.data.WarTeamData;
    if (!this._teams.length)
      this._teams = this.troopIndexs.map(troop => ({
        troop,
        gods: Array.from({ length: TROOP_SIZE }, (_, slot) => stored.getWarTeam(troop)[slot] ?? 0n),
        hide: WarTeamMsg.Instance.getTroopHide(troop),
      }));
    return this._teams;
  }

  /**
   * Also gives up unsaved edits: the next read of `DefendTeams` copies the stored troops anew.
   */
  dropTeams(): void {
    this._teams = [];
  }

  setTop(position: number): void {
    // Moves one team to the front and the ones before it back by one. Position 2 of A, B, C gives
    // C, A, B. Each team keeps its `troop`, which tells on saving where it came from.
    this.DefendTeams.unshift(...this.DefendTeams.splice(position, 1));
  }

  /** Saves the edited copy. */
  ReqEditGodTroopGroup(callback?: () => void): void {
    const troops = WarTeamMsg.Instance;
    // The position in the copy decides the place a team is saved to. If the third team was moved
    // to the front, its gods are saved under the first index of `troopIndexs`, though its `troop`
    // is still the third.
    const edits = this.DefendTeams.flatMap(({ troop, gods, hide }, position) => {
      const index = this.troopIndexs[position];
      // A troop that has moved takes its flag and its hallow along.
      if (hide !== troops.getTroopHide(index)) troops.ReqGodTroopHihe(index, hide);
      return troops.editsOf(new Map([[troop, gods]])).map(edit => Object.assign(edit, { index }));
    });
    troops.ReqEditGodTroopGroup(edits, () => {
      // The copy goes only when the save has called back, so until then the edits remain.
      this.dropTeams();
      callback?.();
    });
  }

  /**
   * Lets the player choose the gods of a troop on their own page and saves the choice directly,
   * past the edited copy.
   */
  ReqEditGodTroop({ troop }: DefendTeam, callback?: () => void): void {
    const troops = WarTeamMsg.Instance;
    const { troopIndexs: troopIndex } = this;
    const named = {
      index: troopIndex.indexOf(troop),
      troopIndex,
      zoneModelId: CopyTypeName.troyWar,
      multiple: true,
    };
    const save = (answer: unknown) => {
      // An answer that isn't a `Map` saves nothing, and `callback` isn't called then.
      if (answer instanceof Map) troops.ReqEditGodTroopGroup(troops.editsOf(answer), callback);
    };
    troops.OpenSelectGodPage(named, null, save, OpeningType.fight);
  }

  private get own(): wire.CrossArenaPlayerSimple | undefined {
    return this._info?.myItem.playerSimple;
  }

  /** What comes without a season is dropped. */
  private patch(fields: Partial<wire.ResCrossArenaInfoMsg>): void {
    if (this._info) Object.assign(this._info, fields);
  }

  private store(player: wire.CrossArenaPlayerInfo): void {
    this._players.set(this.getKey(player.playerInfo.playerId, player.playerInfo.serverId), player);
  }

  private askForPlayer(
    playerId: bigint,
    serverId: number,
    take: (player: wire.CrossArenaPlayerInfo) => void,
  ): void {
    // The last function picks the answer about this player, so that several requests under way
    // don't get each other's.
    this.ask(
      new wire.ReqCrossPlayerInfoMsg({ playerId, serverId }),
      wire.ResCrossPlayerInfoMsg,
      ({ playerInfo }) => take(playerInfo),
      ({ playerInfo }) => playerInfo.playerInfo.playerId === playerId,
    );
  }

  private onLogin({ force, personId, level }: ResMyPlayerInfoMsg): void {
    // Taken before `clearData` and the resets below wipe them, to be put back at the end.
    const { _info: info, _forceInbox: inBox } = this;
    this.endTime = 0n;
    this.topData.clear();
    this.clearData();
    this.dropTeams();
    this.fights.reset();
    this._force = Number(force);
    this._roleId = personId;
    this._level = level;
    this._todayBuyCnt = this._forceInbox = 0;
    // Without an earlier season nothing is asked here.
    if (!info) return;
    // After a lost connection the season stands as it was until the answer comes: without it no fight would be free. No
    // screen may be there to ask.
    this._info = info;
    this._forceInbox = inBox;
    this.ReqCrossArenaInfo();
  }

  private onMatch(match: wire.ResCrossArenaMatchMsg): void {
    // The first match starts no wait.
    const waited = this._match ? 0 : this.manager.refreshCD;
    // The first match is dated back by the whole `refreshCD`, so `matchRefresh` finds 0 left.
    // Later ones are dated now and start the full wait. Must run before `_match` is set, which is
    // how the first is told.
    if (match.needCd) this.patch({ lastMatchTime: BigInt(Math.floor(GameUtils.ServerTime - waited)) });
    this._match = match;
    for (const player of match.playerInfo) this.store(player);
  }

  private onResCrossArenaTop({ playerInfo, endTime }: wire.ResCrossArenaTopMsg): void {
    this.topData.clear();
    // The order of the message gives the rank, counted from 1.
    for (const [index, player] of playerInfo.entries()) this.topData.set(index + 1, player);
    this.endTime = endTime;
  }
}

/**
 * Turns a server time in milliseconds into full seconds from now: 2500 left give 2. A time that
 * has passed, or the 0n used when there is no season, gives 0.
 */
const wholeSecondsUntil = (time: bigint) =>
  Math.max(Math.floor((Number(time) - GameUtils.ServerTime) / 1000), 0);
