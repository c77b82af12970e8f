/*
 * Keeps the client's state of the battle royale and turns the server's messages into changes of
 * that state and into events for the screens. Messages that carry a whole state replace or merge
 * what is held, while notices change single parts, whose bytes are decoded by a flag and then told
 * apart by their class. Season, map, own castle, rankings and guide live in objects of their own,
 * and the root class joins them where a question needs several, as a storm warning needs the
 * stage, the progress time and the castle's place. Handlers outside feed it, and a new season's
 * opening must empty it through `forgetSeason`.
 */
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { rich, warpWords } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import * as wire from '../../../protocol/battleRoyale';
import { castleInfoBeans, decodeBean, royaleRankBeans } from '../../../protocol/beanBytes';
import { BattleRoyaleProtoMgr } from '../../config/battleRoyale/battleRoyaleProtoMgr';
import * as rules from '../../config/battleRoyale/rules';
import { q_battleroyal_warning, Setting, type StageRow } from '../../config/battleRoyale/tables';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import { funcHasOpen } from '../../config/qFuncopenProtoManger';
import { RoleInfo } from '../society/roleInfo';
import { BattleRoyaleFightRecord } from './fightRecord';
import { BattleRoyaleGuideInfo } from './guideInfo';
import { BattleRoyaleLog } from './log';
import { InfoEvent, MapEvent } from './mapEvent';
import { BattleRoyaleMapInfo } from './mapInfo';
import { BattleRoyaleMyCastleInfo } from './myCastleInfo';
import { BattleRoyaleRankInfo } from './rankInfo';
import { BattleRoyaleSeason } from './season';

/**
 * The id passed to `funcHasOpen`, both for the entrance here and for the invitation in the message
 * handlers.
 */
export const BATTLE_ROYALE = 205;
/** A warning that ends so shortly before its troop arrives has ended in an attack. */
const ARRIVAL_MARGIN = 1500;
/** The types of the records in which the attacker won. */
const ATTACKER_WON = [0, 11, 13];

/**
 * A missing text becomes an empty string, so callers can fill in words or return it without a
 * check.
 */
export const royaleText = (id: number): string =>
  ModeTextProtoManager.Instance.get_q_battle_royale_desc(id) ?? '';

/** All that the client knows of the battle royale. */
export class BattleRoyaleInfo {
  /**
   * Fields are initialised in the order written, so the map has to stand before the castle that is
   * built on it, and the season before the replay handler.
   */
  readonly mapInfo = new BattleRoyaleMapInfo();
  readonly myCastle = new BattleRoyaleMyCastleInfo(this.mapInfo);
  readonly rankInfo = new BattleRoyaleRankInfo();
  readonly guide = new BattleRoyaleGuideInfo();
  season = new BattleRoyaleSeason();
  /**
   * The handler keeps this very season object. `setSeason` and `setSeasonStage` therefore change
   * the season in place; assigning another object to `season` would leave the handler asking the
   * old one.
   */
  fightRecordHandler = new BattleRoyaleFightRecord(this.season);
  attackwarnings: wire.AttackWarningBean[] = [];
  fightRecords: wire.BRRecordBean[] = [];
  /**
   * Filled by pushed records alone. Records that come with a requested page do not count as new.
   */
  newFightRecordIds: bigint[] = [];
  /** Whether the lobby has shown the course of a season since the login. */
  isOpenedProcess = false;
  /** The fall of the player's castle, until he has seen its result. */
  m_outFlg: wire.NotifyBeenEliminateMsg[] = [];
  m_newFightRecordRp = false;
  m_addBuffRp = false;
  private m_result: wire.NotifyTopOneMsg[] = [];
  private m_enterRp = true;

  /** Nothing of one season's play holds in the next. Its ranking is shown until that begins. */
  forgetSeason(): void {
    // Season, rankings and guide are left alone. The red points are reset directly, without the
    // events that their setters send.
    this.mapInfo.init();
    this.myCastle.init();
    this.attackwarnings = [];
    this.fightRecords = [];
    this.newFightRecordIds = [];
    this.m_outFlg = [];
    this.m_result = [];
    this.m_newFightRecordRp = this.m_addBuffRp = false;
  }

  // The season

  get isShowEnter(): boolean {
    // Both are needed: a season that has begun and the function opened for this player.
    return this.season.isSeasonBegin && funcHasOpen(BATTLE_ROYALE);
  }

  /** It glows while one can still join. */
  get isShowEnterEff(): boolean {
    return this.isShowEnter && this.isCanCreateBaseStage;
  }

  get isCanCreateBaseStage(): boolean {
    return rules.isCanCreateBaseStage(this.season.getStageId());
  }

  get isCanCreateBase(): boolean {
    // A castle that has fallen is not unfounded, so the player cannot found a second one in the
    // same season.
    return this.isCanCreateBaseStage && this.myCastle.getState() === rules.CastleState.unfounded;
  }

  setSeason({ season }: wire.ResBRSeasonInfoMsg): void {
    this.season.setSeason(season);
  }

  setSeasonStage({ stageMId }: wire.NotifyBRStageMsg): void {
    this.season.setStageMId(stageMId);
  }

  getAreaState(area: number): number {
    return rules.getAreaState(area, this.season.getStageId());
  }

  isOpenArea(x: number, y: number): boolean {
    return rules.isOpenArea({ x, y }, this.season.getStageId());
  }

  /**
   * Gives an empty text when the stage has no row or no warning fits the own castle. Otherwise the
   * warning's text is filled either with the storm's period and toll or with the time left.
   */
  getStageTipsText(): string {
    const tables = BattleRoyaleProtoMgr.Instance;
    const stage = tables.getStage(this.season.getStageId());
    const warning = stage && tables.getWarming(this.getWarmingId(stage));
    if (!warning) return '';
    const text = royaleText(warning.q_desc);
    if (warning.q_deduct_res > 0)
      return warpWords(text, tables.getMainOfNumber(Setting.stormPeriod), warning.q_deduct_res);
    // Only the moment is needed here, because the lead was already checked when the warning was
    // chosen. With the numbers 600 and 60 and a progress of 550 the text shows 50 seconds. A row
    // without numbers has no countdown, and its text is returned as it stands.
    const [moment] = rules.parseNumbers(warning.q_time_difference);
    if (moment === undefined) return text;
    return warpWords(text, secondToTimeStr(moment - this.season.getProgressTime(), true));
  }

  /** Whether a castle at this place would be warned. */
  isStormNear(place: rules.Tile): boolean {
    const stage = BattleRoyaleProtoMgr.Instance.getStage(this.season.getStageId());
    return !!stage && this.getWarmingId(stage, place) > 0;
  }

  /** A toll is told while the place is in the storm, anything else before that. 0 for none. */
  getWarmingId(stage: StageRow, { x, y }: rules.Tile = this.myCastle.pos): number {
    // The own castle's state decides even when another place is asked about: without a standing
    // castle no place is warned.
    if (this.myCastle.getState() !== rules.CastleState.standing) return 0;
    const area = rules.getAreaId(x, y);
    // Areas up to the stage's danger level lie in the storm. At level 2 a place in area 2 can
    // match only rows with a toll, a place in area 3 only rows without one.
    const isInStorm = area <= rules.dangerLevel(stage.q_id);
    const fitting = q_battleroyal_warning.values().filter(row => row.q_deduct_res > 0 === isInStorm);
    // The first row that fits wins, so the order of the table matters where several would do.
    return fitting.find(row => this._checkWarmingId(row.q_id, area))?.q_id ?? 0;
  }

  private _checkWarmingId(id: number, area: number): boolean {
    const warning = q_battleroyal_warning.get(id);
    if (!warning?.q_player_area.includes(String(area))) return false;
    const [moment, lead] = rules.parseNumbers(warning.q_time_difference);
    // A row without times holds for as long as its area fits. With the numbers 600 and 60 it
    // begins to fit at a progress of 540, when 600 - 540 = 60 is no longer above the lead.
    return moment === undefined || moment - this.season.getProgressTime() <= lead;
  }

  // Rankings

  setRank({ flg, from, rankBeans, myRankBean }: wire.ResBRRankMsg): void {
    // Told before the entries are stored, and also when the answer brings none.
    this.rankInfo.hear(flg);
    // Who holds nothing yet asks from 0.
    for (const [place, { beanBytes }] of rankBeans.entries())
      this._setRank(flg, beanBytes, Math.max(from, 1), place);
    // The own entry goes the same way as the others, with its rank as the offset and 0 as its
    // place in the page. In a page from 11 the third entry is passed on with 11 and 2. A rank of 0
    // means unranked and is skipped.
    for (const { rank, beanBytes } of myRankBean) if (rank > 0) this._setRank(flg, beanBytes, rank, 0);
  }

  /**
   * The flag selects the class to decode with, and the class of the result selects how the entry
   * is stored. A result of none of these classes is dropped.
   */
  private _setRank(flag: number, bytes: readonly number[], offset: number, position: number): void {
    const entry = decodeBean(bytes, royaleRankBeans.get(flag));
    if (entry instanceof wire.BRGuildRankBean) this.rankInfo.setGuildRank(flag, entry, offset, position);
    else if (entry instanceof wire.BRRoleRankBean)
      this.rankInfo.setPersonalRank(flag, entry.facade, offset, position, 0n, 0, 0, entry.gamePlayScore);
    else if (entry instanceof wire.BRRoleRKDRankBean) {
      // Resource, kills and eliminations fill the arguments that a score ranking passes as zeros.
      const { facade, resource, killCnt, eliminateCnt } = entry;
      this.rankInfo.setPersonalRank(flag, facade, offset, position, resource, killCnt, eliminateCnt);
    }
  }

  // The map

  setMapInfo(view: wire.ResBRViewMsg): void {
    this.mapInfo.setView(view);
  }

  /**
   * The order matters: changes are applied first, then the log lines read the castles about to go,
   * and only then are the objects removed.
   */
  updateMapInfo(change: wire.NotifyBRViewBeanChangeMsg): void {
    const map = this.mapInfo;
    map._updateBRView(change);
    map._showOutLog(change);
    // Counted after the changes, which may have added castles, so that the comparison below sees
    // removals alone. If 12 stand and two of the ids are castles, one broadcast tells of 10.
    const castles = map.mapCastle.size;
    for (const id of change.ids) map._deleteBRView(id);
    if (map.mapCastle.size < castles)
      MsgDispatcher.Instance.sendEvent(
        InfoEvent.BR_BROADCAST_MSG,
        lang('royaleCastlesLeft', map.mapCastle.size),
      );
  }

  /**
   * Empties the map alone; castle, warnings and records stay.
   */
  clearData(): void {
    this.mapInfo.init();
  }

  /** One of `Camp`. */
  getCityType(castleId: bigint): number {
    // Checked before the map is searched, so the own castle is recognised even while the map does
    // not hold it.
    if (castleId === this.myCastle.data.castleId) return rules.Camp.own;
    const castle = this.mapInfo.mapCastle.get(castleId);
    if (!castle) return rules.Camp.none;
    return rules.areAllies(castle.guildId, services.data.CharactorInfo.guild)
      ? rules.Camp.guild
      : rules.Camp.other;
  }

  // The own castle

  setMyCastle(castle: wire.ResBRMyCastleInfoMsg): void {
    // Both values must be read before `setData` replaces them. Only a change from standing to out
    // counts as a fall here, so a castle already known as out adds no further notice.
    const stood = this.myCastle.getState() === rules.CastleState.standing;
    const knownId = this.myCastle.data.castleId;
    this.myCastle.setData(castle);
    // The map was told of a castle that was just founded before anybody could know whose it is.
    const home = this.myCastle.getMapMyCastle();
    // Sent only if the castle's id is new to the model and the map already holds the castle.
    if (home && castle.castleId !== knownId) MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_CITY, home);
    // The notice may have been lost with the connection.
    if (stood && castle.state === rules.CastleState.out)
      this.m_outFlg.push(new wire.NotifyBeenEliminateMsg());
  }

  updateMyCastle({ infoBean, troopTaskInfoBean }: wire.NotifyBRCastleInfoChangeMsg): void {
    for (const { flg, beanBytes } of infoBean)
      this.changeCastle(decodeBean(beanBytes, castleInfoBeans.get(flg)));
    // Runs for each notice, also for one without any castle change.
    this.myCastle.updateTaskInfo(troopTaskInfoBean);
  }

  /**
   * Takes one decoded change into the castle. A result of none of these classes, or no result at
   * all, changes nothing.
   */
  private changeCastle(change: object | undefined): void {
    const castle = this.myCastle;
    if (change instanceof wire.BRResourceChangeBean) {
      // The bean brings the new total as well as the difference: the total is stored, the
      // difference is only shown. A loss to the storm plays the warning effect besides.
      castle.setResource(change.resource);
      if (change.way === rules.BY_STORM) MsgDispatcher.Instance.sendEvent(InfoEvent.BR_WARMING_EFFECT_MSG);
      MsgDispatcher.Instance.sendEvent(InfoEvent.BR_RES_EFFECT_MSG, Number(change.change));
    } else if (change instanceof wire.BRFriendHelpTroopBean) castle.updateFriendHelpTroops(change);
    else if (change instanceof wire.BRFriendHelpTroopLeaveBean)
      castle.deleteFriendHelpTroops(change.troopKey.castleId, change.troopKey.troopIdx);
    else if (change instanceof wire.BRMoveCityCastleChangeBean) {
      // Moving also brings a new resource total, which is taken over without the gain or loss
      // effect.
      castle.setResource(change.resource);
      castle.setMoveCityTime(change.moveCityTime);
    } else if (change instanceof wire.BRTypeBuffsBean) {
      castle.addBuffs(change);
      this.setAddBuffRp(true);
      // The buff counts and its red point is lit even if the tables do not know it; only the tip
      // needs the row.
      const buff = BattleRoyaleProtoMgr.Instance.getBuff(change.buffMId);
      const tip = buff && lang('royaleGained', rich(royaleText(buff.q_describe)));
      if (tip)
        MsgDispatcher.Instance.sendEvent(InfoEvent.BR_LOG_TIPS_MSG, new BattleRoyaleLog().setDesc(tip));
    } else if (change instanceof wire.BRPlayInfosBean) castle.updatePlayInfos(change);
  }

  updateTroopState({ state }: wire.ResBRTroopOptMsg): void {
    H5Console.log(`Battle royale: the order to a troop ended with ${state}`);
  }

  // Warnings

  get isAttackCastle(): boolean {
    // Warnings may concern other targets than the own castle, so the target's id is compared.
    return this.attackwarnings.some(warning => warning.enemyTargetId === this.myCastle.data.castleId);
  }

  setAttackwarnings({ attackwarnings }: wire.ResAttackWarningMsg): void {
    this.attackwarnings = attackwarnings;
  }

  /**
   * A notice either ends warnings or brings them. As soon as it names ids to end, its list of
   * warnings is not read.
   */
  updateAttackwarnings({ ids, attackwarning }: wire.NotifyAttackWarningMsg): void {
    for (const id of ids) {
      const ended = this.takeWarning(id);
      const troop = ended && this.mapInfo.mapTeam.get(ended.enemyTroopInMapId);
      // The troop is looked up on the map, so without it there no effect is played. With 1000 left
      // the warning counts as an attack that took place; with 5000 left it ended early and stays
      // silent. An arrival time already past counts as an attack too.
      if (troop && Number(troop.endTime) - GameUtils.ServerTime <= ARRIVAL_MARGIN)
        MsgDispatcher.Instance.sendEvent(InfoEvent.BR_WARMING_EFFECT_MSG);
    }
    if (ids.length) return;
    for (const warning of attackwarning) {
      // An older warning with the same id is taken out first, so that a changed one replaces it
      // instead of standing beside it.
      this.takeWarning(warning.id);
      this.attackwarnings.push(warning);
    }
  }

  private takeWarning(id: bigint): wire.AttackWarningBean | undefined {
    const index = this.attackwarnings.findLastIndex(warning => warning.id === id);
    // The check for a negative index is needed, since `splice(-1, 1)` would remove the last
    // warning for an unknown id.
    return index < 0 ? undefined : this.attackwarnings.splice(index, 1)[0];
  }

  // Records and results

  /** A page may come twice, or overlap what was pushed meanwhile. */
  setRecords({ records }: Pick<wire.ResBRRecordsMsg, 'records'>): void {
    // A map keyed by id keeps the place of the first occurrence and the value of the last. Held
    // records 5 and 6 joined with a page of 6 and 7 give 5, 6, 7, with 6 from the page.
    this.fightRecords = [...new Map([...this.fightRecords, ...records].map(one => [one.id, one])).values()];
  }

  updateRecords({ records }: wire.NotifyBRRecordAddMsg): void {
    // Must be collected before `setRecords` merges the message, or each record would look known.
    const known = new Set(this.fightRecords.map(({ id }) => id));
    this.setRecords({ records });
    for (const { id, type, afacade, dfacade } of records) {
      if (known.has(id)) continue;
      this.newFightRecordIds.push(id);
      // A record without a defending player still counts as new, but there is no second role for a
      // line about a duel.
      if (!dfacade.length) continue;
      // For type 11 the attacker is named as the winner, for type 1 the defender.
      const [winner, loser] = ATTACKER_WON.includes(type) ? [afacade, dfacade[0]] : [dfacade[0], afacade];
      MsgDispatcher.Instance.sendEvent(
        InfoEvent.BR_LOG2_MSG,
        new BattleRoyaleLog().setRole(new RoleInfo(winner), new RoleInfo(loser)),
      );
    }
    if (records.length) this.setFightRecordRp(true);
  }

  isNewRecordId(id: bigint): boolean {
    return this.newFightRecordIds.includes(id);
  }

  clearNewRecordIds(): void {
    this.newFightRecordIds = [];
  }

  /**
   * The notice also carries play figures, which go into the castle. Its state is changed by the
   * caller.
   */
  setOutFlg(notice: wire.NotifyBeenEliminateMsg): void {
    this.m_outFlg.push(notice);
    this.myCastle.updatePlayInfos(notice.playInfo);
  }

  setResult(notice: wire.NotifyTopOneMsg): void {
    this.m_result.push(notice);
  }

  /**
   * The latest notice counts. Without one the result is undefined.
   */
  getResult(): wire.NotifyTopOneMsg | undefined {
    return this.m_result.at(-1);
  }

  // Red points

  setFightRecordRp(isLit: boolean): void {
    // Stored before the event is sent, so that a listener reading the field finds the new value.
    this.m_newFightRecordRp = isLit;
    MsgDispatcher.Instance.sendEvent(InfoEvent.BR_NEW_FIGHT_RECORD_RP_MSG);
  }

  setAddBuffRp(isLit: boolean): void {
    this.m_addBuffRp = isLit;
    MsgDispatcher.Instance.sendEvent(InfoEvent.BR_ADD_BUFF_RP_MSG);
  }

  setEnterRp(isLit: boolean): void {
    this.m_enterRp = isLit;
  }

  /** Without a season there is nothing to see. */
  getEnterRp(): boolean {
    return this.m_enterRp && this.season.hasSeason;
  }
}
