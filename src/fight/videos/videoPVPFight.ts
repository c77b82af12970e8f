import type { StoredRecord } from '../../data/replays/entries';
import { type AffectAttInfo, type LongObject, RoundResult } from '../../data/replays/replayObject';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { H5Console } from '../../framework/h5Console';
import { JQ_Map } from '../../framework/jqMap';
import { clock } from '../../platform/clock';
import type { CrossFightResult } from '../../protocol/crossArena';
import type { GodInfo } from '../../protocol/godRecords';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { afterGameTime } from '../entry/fightEnterUtil';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyUtil } from '../zone/copyUtil';
import { type Callback, type EndEntry, RecordedFight, ROUND_MARKERS } from './recordedFight';

/** By round. */
export interface RoundLists {
  gods1: GodInfo[][];
  gods2: GodInfo[][];
  places1: number[][];
  places2: number[][];
  statistics: ShowRecord[][];
}

/** One side of one round. */
export interface RoundTeam {
  gods: readonly GodInfo[];
  places: readonly number[];
  bonuses?: AffectAttInfo;
}

/** Builds a round and lets it enter. Only the first has `onLoaded`. */
export type EnterRound = (team1: RoundTeam, team2: RoundTeam, onLoaded: Callback) => void;

/** Milliseconds from a later round's start until the record goes on, and from the last entry until the end. */
const RESUME_DELAY = 100;
const END_DELAY = 1500;

/** One record of several rounds, each a troop against a troop. The ids of fighters go on from round to round. */
export class VideoPVPFight extends RecordedFight {
  m_nowRound = 1;
  /** The team that has won, for each finished round. */
  readonly m_fightResult: number[] = [];

  private lists: RoundLists = { gods1: [], gods2: [], places1: [], places2: [], statistics: [] };
  private m_preResultList: CrossFightResult[] = [];
  private m_initSFR = false;
  private m_firstLoadOver: Callback = null;
  private m_affectAttInfo1?: AffectAttInfo;
  private m_affectAttInfo2?: AffectAttInfo;

  constructor(private readonly enterRound: EnterRound) {
    super();
    this.rules.team2BigSkillSpShow = true;
  }

  setFightBaseInfo(lists: RoundLists) {
    this.lists = lists;
  }

  setFightBaseInfo2(
    selfName: string | undefined,
    enemyName: string | undefined,
    record: StoredRecord,
    onFinish: Callback,
    onLoaded: Callback,
    results: readonly CrossFightResult[],
  ) {
    this.setOtherMsg(selfName, enemyName, this.lists.statistics.flat());
    this.setRecord(record);
    this.setFinish(onFinish);
    this.m_firstLoadOver = onLoaded;
    this.m_preResultList = [...results];
  }

  setAffectAttInfo(mine: AffectAttInfo | undefined, theirs: AffectAttInfo | undefined) {
    this.m_affectAttInfo1 = mine;
    this.m_affectAttInfo2 = theirs;
  }

  refreshNextRound() {
    this.clearAllGod();
    const index = this.m_nowRound - 1;
    const { gods1, gods2, places1, places2 } = this.lists;
    if (!gods1[index] || !gods2[index]) throw new Error(`It has no troops for round ${this.m_nowRound}`);
    this.enterRound(
      { gods: gods1[index], places: places1[index] ?? [], bonuses: this.m_affectAttInfo1 },
      { gods: gods2[index], places: places2[index] ?? [], bonuses: this.m_affectAttInfo2 },
      this.m_firstLoadOver,
    );
    this.m_firstLoadOver = null;
  }

  onBeginEffect() {
    CopyUtil.playerRound(this.m_nowRound);
  }

  getNextResult() {
    const isWon = this.m_preResultList.shift()?.result === RoundResult.team1Won;
    this.m_fightResult.push(isWon ? TEAM_MY : TEAM_ENEMY);
  }

  onPVPNextRound() {
    this.getNextResult();
    this.showMarkers();
    this.m_nowRound++;
    this.m_SFRRunLogic.pause();
    this.clearField();
    this.attempt(() => this.refreshNextRound());
  }

  override onSFREndFight(entry: EndEntry) {
    this.getNextResult();
    this.showMarkers();
    this.stopRecord();
    afterGameTime(END_DELAY, this, () => this.end(() => this.onEndFightVideoHandle(entry)));
  }

  onEndFightVideoHandle(_entry: EndEntry) {
    this.m_onFinish?.();
  }

  override onBtnLeaveVideoHandle() {
    this.m_onFinish?.();
  }

  /** The record tells each round's totals of hit points, so the bars wait for it. */
  protected beginRecord() {
    if (this.m_initSFR) {
      this.bars.stopUpdateUIHp();
      clock.once(RESUME_DELAY, this, this.resume);
    } else this._initSFRRun();
    this.m_initSFR = true;
    this.showMarkers();
  }

  protected showMarkers() {
    fightScreen.page.refreshFightTeamWord(ROUND_MARKERS, ROUND_MARKERS, this.m_fightResult);
  }

  private resume() {
    if (this.isOver) {
      H5Console.log('战斗已经结束，不需要继续播放录像');
      return;
    }
    this.m_SFRRunLogic.continue();
    this.bars.startUpdateUIHp();
  }
}

/** A value that a replay keeps of a fighter from one round to the next. */
type SavedValue = readonly [value: number, maximum: number];

/** A plunder at sea: the winners of a round stay for the next, as that one has left them. */
export class VideoOceanFight extends VideoPVPFight {
  /** By round. Where a round has no list, its whole troop fights. */
  roundFightLongIDTeam1: readonly LongObject[][] | undefined;
  roundFightLongIDTeam2: readonly LongObject[][] | undefined;
  recordTeamIndex: number | undefined;

  readonly saveSFRHp = new JQ_Map<number, SavedValue>();
  readonly saveSFRSp = new JQ_Map<number, SavedValue>();
  /** Those who stood at the end of the round before. */
  private survivors: { teamID: number; godId: bigint; hp: SavedValue; sp: SavedValue }[] = [];

  setRecordTeamIndex(index: number | undefined) {
    this.recordTeamIndex = index;
  }

  /** Rounds count from 1. */
  isGodFightOnRound(teamID: number, round: number, godId: bigint): boolean {
    const ids = (teamID === TEAM_MY ? this.roundFightLongIDTeam1 : this.roundFightLongIDTeam2)?.[round - 1];
    return !ids || ids.some(id => VideoFightUtil.changeLongFromobj(id) === godId);
  }

  override onPVPNextRound() {
    this.survivors = [...this.fightersOf(TEAM_MY), ...this.fightersOf(TEAM_ENEMY)].map(god => ({
      teamID: god.teamID,
      godId: god.getFightData().tsLongID,
      hp: [god.health.getHp(), god.health.getHpMax()],
      sp: [god.anger.getSp(), god.anger.getSpMax()],
    }));
    super.onPVPNextRound();
  }

  /** A survivor is built anew: what he had is kept under his new id. */
  override addPlayer(fighter: Player3D) {
    super.addPlayer(fighter);
    const { tsLongID } = fighter.getFightData();
    const before = this.survivors.find(
      ({ teamID, godId }) => teamID === fighter.teamID && godId === tsLongID,
    );
    if (!before) return;
    this.saveSFRHp.set(fighter.pID, before.hp);
    this.saveSFRSp.set(fighter.pID, before.sp);
  }

  /** A side loses a marker with each troop, whichever round it falls in. */
  protected override showMarkers() {
    fightScreen.page.refreshFightTeamWord(ROUND_MARKERS, ROUND_MARKERS, this.m_fightResult, true);
  }
}
