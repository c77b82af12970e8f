/*
 * Keeps the client's picture of the guild's season boss and carries a challenge from the join
 * request to the result window. Server messages write into one shared info object and are passed
 * on as a single event, while getters turn its clock times into countdowns and permissions. A
 * challenge waits for two answers, the end panel and the ranking, in whichever order they come.
 * Once both are there, or the wait is over, the ranking is built and the fight is replayed or its
 * result shown. The video started last is remembered, so a replay that arrives late for another
 * one is ignored.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { hasTold } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { untilClock } from '../../../framework/utils/calendar';
import { DAY_SECONDS, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondsUntil } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import * as wire from '../../../protocol/guildBoss';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ReqSvrFightSglZoneMsg, ResEndPanelItemsMsg } from '../../../protocol/zoneFight';
import { monstersOf } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { GuildBossProtoMgr, q_guildboss, q_guildboss_lv } from '../../config/guild/guildBossProtoMgr';
import { superMonsterConfigToMaxHp } from '../../config/monsterGroups';
import { q_monster_model } from '../../config/monsterTables';
import { fetchReplay } from '../../replays/fetchRecord';
import { HurtData, type ModeData } from '../../replays/resultData';
import { BossInfo } from '../../troops/bossInfo';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { dynamicInfo, recordIdOf } from '../../zoneFights/endPanels';
import { clearResults } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { BossDmgRank, GuildBossVideo, VideoFrom } from './guildBossVideo';
import { ownGuildId } from './guildDataModel';

/** The boss's hit points are told as a share of this. */
export const FULL_HP_RATE = 10000;
/**
 * Serves both as the count asked for and as the test for the end: an answer with fewer rows is the
 * last page.
 */
export const RANK_PAGE_SIZE = 30;
/** Whether a ranking is a page of the list, or comes with a fight. */
export const RankFlag = { page: 0, fight: 1 } as const;
/** What an end panel tells. */
export const SeasonFact = { damage: '2', best: '21', thisFight: '22' } as const;

/** Milliseconds for which a fight's result waits for its ranking. */
const PATIENCE = 3000;

const tables = GuildBossProtoMgr.Instance;

/** Times are the server's, in milliseconds. */
export class GuildBossInfo {
  bossMId = 0;
  lvMid = 0;
  /**
   * Counted out of FULL_HP_RATE, so 2500 means that a quarter of the hit points is left.
   */
  hpRate = 0;
  /** When the season stops; 0 while that isn't known. */
  sStopTime = 0;
  /** When the guild may cheer again. */
  cStopTime = 0;
  /** Challenges left today; -1 until the server has told. */
  challengeCnt = -1;
  /**
   * Number of the page taken last, counted from 1; 0 while none has come.
   */
  hurtRankPage = 0;
  hurtRankReqEnd = false;
  hurtRankList: wire.GuildSeasonBossDmgRankBean[] = [];
  /**
   * Rows of the latest challenge. The player's row is the same object as mDmgRank of its video, so
   * a change to one shows in the other.
   */
  fightHurtRanks: BossDmgRank[] = [];
  playerRankKey = '';
  guildRankKey = '';
}

/** A challenge whose two answers are on their way. */
interface Challenge {
  video: GuildBossVideo;
  ranking?: readonly wire.GuildSeasonBossDmgRankBean[];
}

/** The boss whom the guild fights through a season. The server fights, the client replays. */
export class GuildBossDataNode extends DataNode {
  /** Raised with the message that has changed either of the guild's bosses. */
  static readonly UPDATE_GUILD_BOSS_MSG = 'UPDATE_GUILD_BOSS_MSG';

  private data = new GuildBossInfo();
  private readonly road = new ZoneFight();
  /**
   * Set when the server is asked to fight and cleared when the result is shown; a fight's ranking
   * that arrives outside that span is dropped.
   */
  private challenge?: Challenge;
  private video?: GuildBossVideo;

  init(): void {
    // The way to the boss shows whether he can be fought.
    this.onQuietly(ResMyPlayerInfoMsg, ({ guild: guildId }) => this.begin(guildId));
    this.onQuietly(ResGuildIdAndNameMsg, ({ guildId }) => this.begin(guildId));
    MsgDispatcher.Instance.addListener(
      Message.NEW_DAY,
      this,
      () => ownGuildId() && this.ReqGuildSeasonBoss(),
    );
    // Both messages carry the boss and the season's countdown, but the ranking keys come only with
    // the full answer, so a panel change leaves the known keys standing.
    this.on(wire.ResGuildSeasonBossMsg, wire.NotifyBossPanelChangeMsg, message => {
      const { bossMId, lvMid, hpRate } = message.bossBean;
      Object.assign(this.data, { bossMId, lvMid, hpRate, sStopTime: timeIn(message.seasonStopCd) });
      if (message instanceof wire.ResGuildSeasonBossMsg) {
        this.data.playerRankKey = message.playerRankKey;
        this.data.guildRankKey = message.guildRankKey;
      }
      tell(message);
    });
    this.on(wire.ResSeasonBossCheerMsg, message => {
      this.data.cStopTime = timeIn(message.cheerCd);
      tell(message);
    });
    this.on(wire.ResGuildSeasonBossTicketMsg, message => {
      this.data.challengeCnt = message.challengeCnt;
      tell(message);
    });
    this.on(wire.ResGuildSeasonBossDmgRanksMsg, message => {
      // The same message answers two needs. A page goes into the long list, while a fight's
      // ranking is kept with its challenge, because it may come before the end panel.
      if (message.rankFlg !== RankFlag.fight) this.takeRankPage(message);
      else if (this.challenge) {
        this.challenge.ranking = message.rankBeans;
        this.showChallenge(false);
      }
    });
  }

  /**
   * With a guild the old values stand until the answer overwrites them. Without one, a new object
   * takes their place, so a caller must not hold on to what getData once returned.
   */
  private begin(guildId: bigint): void {
    if (guildId) this.ReqGuildSeasonBoss();
    else this.data = new GuildBossInfo();
  }

  override getData(): GuildBossInfo {
    return this.data;
  }

  // what the page shows

  get bossId(): number {
    return this.data.bossMId;
  }
  get bossLevel(): number {
    return this.data.lvMid;
  }
  get bossHP(): number {
    return this.data.hpRate;
  }
  get seasonStopCd(): number {
    return secondsUntil(this.data.sStopTime);
  }
  /** Seconds until the server's clock next shows the time at which seasons begin. */
  get seasonStartCd(): number {
    const [hours, minutes, seconds] = tables.startHMS;
    const wait = untilClock(GameUtils.SrvZoneTimeMs, hours, minutes, seconds);
    // Part of a second counts as a whole one, so 1,500 ms give 2. The remainder turns a wait of
    // exactly one day into 0.
    return Math.ceil(wait / SECOND) % DAY_SECONDS;
  }
  get chearCd(): number {
    return secondsUntil(this.data.cStopTime);
  }
  get LeftCount(): number {
    // Hides the -1 of an untold count, which therefore also keeps canFightBoss false until the
    // tickets are known.
    return Math.max(this.data.challengeCnt, 0);
  }
  /** Between two seasons nobody can fight, and a cheer would be wasted. */
  get isResting(): boolean {
    // The stop time is 0 both before the first answer and when no season runs; asking whether the
    // message has come tells the two apart.
    return hasTold(wire.ResGuildSeasonBossMsg) && this.seasonStopCd <= 0;
  }
  get canFightBoss(): boolean {
    return this.seasonStopCd > 0 && this.LeftCount > 0 && this.enoughTineInGuild;
  }
  /** While the members aren't known, the server alone judges. */
  get enoughTineInGuild(): boolean {
    // addTime is in seconds. With a memberCd of 3600, a member who joined 3000 seconds ago must
    // still wait; an unknown one counts as having joined at 0.
    const joined = guild().mMemberData?.addTime ?? 0;
    return GameUtils.ServerTime / SECOND - joined >= tables.memberCd;
  }
  /** The same holds here. */
  get cheerJobLimit(): boolean {
    // True means that the player is barred from cheering.
    return !!guild().mMemberData && !guild().may('q_change_boss');
  }
  get enoughActCheer(): boolean {
    return guild().bossActivity >= tables.cheerCost[1];
  }

  get bossInfo(): BossInfo {
    const { q_boss_id: group = 0 } = q_guildboss.find(this.bossId) ?? {};
    const { q_mon_factor: toughness = '' } = q_guildboss_lv.find(this.bossLevel) ?? {};
    // The first monster of the group lends the boss its id and name, while the hit points are
    // worked out from the whole group and the level's factor.
    const [id = 0] = group ? monstersOf(group) : [];
    const maxHp = superMonsterConfigToMaxHp(group && toughness ? `${group},${toughness}` : '') ?? 0;
    // Rounded up so that a boss with a small share left doesn't show 0: of 999 hit points, a rate
    // of 1 gives 0.0999, shown as 1.
    const hp = Math.ceil((maxHp * this.bossHP) / FULL_HP_RATE);
    const name = id ? (q_monster_model.find(id)?.q_name ?? '') : '';
    return new BossInfo({ id, name, level: this.bossLevel, hp, maxHp });
  }

  // requests

  ReqGuildSeasonBoss(): void {
    this.send(new wire.ReqGuildSeasonBossMsg());
  }

  ReqSeasonBossCheer(): void {
    this.send(new wire.ReqSeasonBossCheerMsg());
  }

  ReqGuildSeasonBossDmgRanks(page = 1): void {
    // Places count from 0 and pages from 1, so page 3 starts at place 60.
    const from = (page - 1) * RANK_PAGE_SIZE;
    this.send(new wire.ReqGuildSeasonBossDmgRanksMsg({ rankFlg: RankFlag.page, from, cnt: RANK_PAGE_SIZE }));
  }

  /** A page takes its own place and ends the list there, so none can stand twice. */
  private takeRankPage(message: wire.ResGuildSeasonBossDmgRanksMsg): void {
    const { data } = this;
    // A page that would leave a gap is dropped. With 30 rows held, one from place 60 is refused,
    // one from 30 is appended and one from 0 starts the list afresh.
    if (message.from > data.hurtRankList.length) return;
    data.hurtRankList = [...data.hurtRankList.slice(0, message.from), ...message.rankBeans];
    data.hurtRankPage = Math.floor(message.from / RANK_PAGE_SIZE) + 1;
    // A last page that is exactly full leaves this false; the empty page after it then sets it.
    data.hurtRankReqEnd = message.rankBeans.length < RANK_PAGE_SIZE;
    tell(message);
  }

  // a challenge

  ReqJoinSeasonBossSglzone(flg = 0): void {
    this.road.join(new wire.ReqJoinSeasonBossSglzoneMsg({ flg }), () => {
      // Boss and level are noted in the video now, since messages may change the shared data
      // before the result is shown.
      const video = Object.assign(new GuildBossVideo(), { bossMId: this.bossId, lvMid: this.bossLevel });
      const page = Object.assign(SelectGodPageParam.buildBoss(this.bossInfo), { showSwich: true });
      return { page, onOpened: () => this.letServerFight(video) };
    });
  }

  private letServerFight(video: GuildBossVideo): void {
    // Must be set before the request goes out, or a ranking that outruns the panel would find no
    // challenge to join.
    this.challenge = { video };
    this.ask(new ReqSvrFightSglZoneMsg(), ResEndPanelItemsMsg, panel => {
      Object.assign(video, { videoId: recordIdOf(panel) ?? '', serverMsg: panel, skip: this.road.isSkipped });
      // The comparison keeps the timer of an earlier challenge from cutting short the wait of a
      // later one, and does nothing if the result has already been shown.
      clock.once(PATIENCE, this, () => this.challenge?.video === video && this.showChallenge(true));
      this.showChallenge(false);
    });
  }

  /** The challenge is spent, so its result is shown even if its ranking never comes. */
  private showChallenge(isOverdue: boolean): void {
    const { video, ranking } = this.challenge ?? {};
    const panel = video?.serverMsg;
    if (!video || !panel || !(ranking || isOverdue)) return;
    // Cleared before anything is shown, so neither the timer nor a second ranking can show the
    // same challenge again.
    this.challenge = undefined;
    const own = services.data.CharactorInfo;
    const rows = (ranking ?? []).map(({ facade, dmg }) =>
      Object.assign(new BossDmgRank().updateRole(facade), { dmg: Number(dmg) }),
    );
    let mine = rows.find(row => row.roleInfo.id === own.personId);
    // The player may be missing from the ranking, or the ranking may not have come at all; he gets
    // a row either way, so the list is never empty.
    if (!mine) rows.push((mine = new BossDmgRank().updateRole(own)));
    // The panel's figures overrule the ranking's for the player's own row; a fact that is missing
    // or not a number becomes 0.
    mine.dmg = Number(dynamicInfo(panel, SeasonFact.thisFight)) || 0;
    mine.maxDmg = Number(dynamicInfo(panel, SeasonFact.best)) || 0;
    this.data.fightHurtRanks = rows.sort((a, b) => b.dmg - a.dmg);
    video.mDmgRank = mine;
    this.PlayVideoRecord(video);
  }

  // replays

  PlayVideoRecord(video: GuildBossVideo, isRepeat = false): void {
    this.video = video;
    video.repeatPlay = isRepeat;
    clearResults();
    // Without a recording there is nothing to play. A skipped fight also goes straight to its
    // result, unless the player asks to see it again.
    if (!video.videoId || (video.skip && !isRepeat)) this.showResult(video);
    else if (video.record) this.play(video);
    else
      fetchReplay(video.videoId, (id, record) => {
        // Drops a replay that arrives after another video has been started, which it would
        // otherwise interrupt.
        if (id !== video.videoId || this.video !== video) return;
        video.record = record;
        // When the replay can't be had, the result is still shown if an end panel came with the
        // video; otherwise nothing opens.
        if (record) this.play(video);
        else if (video.serverMsg) this.showResult(video);
      });
  }

  showHurtDialog(video: ModeData['data']): void {
    if (!(video instanceof GuildBossVideo)) return;
    const { roleInfo, targetInfo, clientFightData = [], videoId, serverMsg } = video;
    const args = new HurtData(roleInfo, targetInfo, clientFightData, videoId, serverMsg, othersOf(video));
    // The dialog needs the record. If it is missing, it is loaded and the method calls itself once
    // more; a load that yields nothing ends there, so this can't go round in circles.
    if (video.record)
      services.openDialog(DialogWindowType.WarResultHurtRcdWind, {
        args,
        others: CopyTypeName.crossGuildBoss,
      });
    else
      services.data.arenaSeasonNode.LoadRecord(videoId, (_, record) => {
        video.record = record;
        if (record) this.showHurtDialog(video);
      });
  }

  /** Only beside the player's own fight. */
  get showHurtRank(): boolean {
    return !!this.video?.mDmgRank;
  }

  get mHurtParam(): [begin: number, end: number] {
    const panel = this.video?.serverMsg;
    // Runs from 0 to the fight's full damage, and is 0 to 0 without a panel.
    return [0, Number(panel && dynamicInfo(panel, SeasonFact.thisFight)) || 0];
  }

  /** Moves the player to the damage that the replay has reached, and gives the ranking as it now stands. */
  setmHurtParam(damage: number) {
    // With others at 500 and 300, a player who passes from 200 to 400 moves from third place to
    // second. The stored list itself is sorted, not a copy.
    const mine = this.video?.mDmgRank ?? null;
    if (mine) mine.dmg = damage;
    return { rows: this.data.fightHurtRanks.sort((a, b) => b.dmg - a.dmg), mine };
  }

  private play(video: GuildBossVideo): void {
    const onFinish = () => this.showResult(video);
    // With no handler for fights the result follows at once, so the player isn't left waiting for
    // a replay that can't start.
    if (!fights.handler || !video.record) {
      onFinish();
      return;
    }
    // Only a replay seen again or chosen from the ranking may be left early and shows the loading
    // screen; the first showing of a challenge does neither.
    const isReport = video.repeatPlay || video.fromType === VideoFrom.ranking;
    fights.handler.onPlayFightVideoSeasonGuildBoss({
      replay: video.record,
      onFinish,
      onLoaded: closeAll,
      showsLoading: isReport,
      canLeave: isReport,
    });
  }

  private showResult(video: GuildBossVideo): void {
    WarTeamMsg.Instance.closeFormation();
    // There are no rows when the record was skipped or couldn't be fetched, and the result then
    // rests on the panel alone.
    const rows = video.clientFightData ?? [];
    const result = warResult(CopyTypeName.crossGuildBoss, video.serverMsg, rows, othersOf(video));
    const back = () => services.windows.openGuildBoss('season', video.fromType === VideoFrom.ranking);
    showResultDialog(ofReport(video.dmgRecord, result), back);
  }
}

const guild = () => services.data.GuildNode.getData();
const tell = (message: object) =>
  MsgDispatcher.Instance.sendEvent(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, message);
/**
 * Turns a countdown into a clock time: 90 seconds become the server's time plus 90,000 ms. Zero or
 * less becomes 0, the mark for no time set.
 */
const timeIn = (seconds: number) => (seconds > 0 ? GameUtils.ServerTime + SECOND * seconds : 0);
const othersOf = (video: GuildBossVideo): ModeData => ({
  EUIWnd: DialogWindowType.WarResultHurtRcdWind,
  recordId: video.videoId,
  data: video,
});
