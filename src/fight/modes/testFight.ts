/*
 * Drives a fight on a fixed test map in one of two ways, chosen by m_testRecord when it begins.
 * With a record, a runner reads its entries and is advanced on each update, calling back here for
 * the time limit, the end or a failure. Without one, anger grows over time as the troops fight.
 * The log is switched on for as long as the fight exists, and its lines are gathered in a list.
 */
import { PlayerUtil } from '../../d3/core/playerUtil';
import { WSTimer } from '../../d3/core/wsTimer';
import { HallowsProtoManager } from '../../data/config/holyLand/hallowsProtoManager';
import { q_mapbase } from '../../data/config/monsterTables';
import { SFRAction, SFRecord, SFRMove } from '../../data/replays/entries';
import { H5Console } from '../../framework/h5Console';
import { BaseFight } from '../base/baseFight';
import { skillOfHallow } from '../base/fightHallows';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { fightScreen } from '../ports';
import { SFRReader } from '../replay/reader';
import { recordRunOf, type ShowsRecord } from '../replay/runner';
import { AngerOverTime } from './angerOverTime';

const TEST_MAP = 3046;
const HALLOW_SKILL_1 = 100001;
const HALLOW_SKILL_2 = 200001;

/** For developers: two troops of their choice fight, or a record is played. It never ends by itself and sends nothing. */
export class TestFight extends BaseFight implements ShowsRecord {
  m_fightLogList: string[] = [];
  /** Plays `m_record` in the place of a fight. */
  m_testRecord = false;
  m_record: unknown = null;
  /** The team that the record has named as its winner; 0 until then. */
  recordedWinner = 0;

  readonly m_SFRRunLogic = recordRunOf(this);
  private readonly angerOverTime = new AngerOverTime(this);
  /**
   * Field initialisers run before the rest of the constructor, so this still reads the setting as
   * it was before the fight switched it on.
   */
  private readonly wasLogOn = PlayerUtil.showFightLog;

  constructor() {
    super();
    PlayerUtil.showFightLog = true;
  }

  override onDelete() {
    // Checked before the base class does its part, so that a repeated deletion doesn't put the old
    // setting back over a newer one.
    if (!this.isDeleted) PlayerUtil.showFightLog = this.wasLogOn;
    super.onDelete();
    this.angerOverTime.stop();
    this.m_SFRRunLogic.onDelete();
  }

  setRecord(record: unknown) {
    this.m_record = record;
  }

  loadTestMap() {
    this.scene.initSceneWithMapData(q_mapbase.find(TEST_MAP));
  }

  override beginFight() {
    // The flag and the record must both be set by now; changing them later doesn't start the
    // runner.
    if (this.m_testRecord) {
      this.isServerFight = true;
      this._initSFRRun();
    } else {
      this.angerOverTime.begin();
    }
    super.beginFight();
  }

  _initSFRRun() {
    this.m_SFRRunLogic.readRecordList(SFRReader.read(this.m_record));
    this.m_SFRRunLogic.run();
  }

  override onUpdate() {
    if (this.m_testRecord) this.m_SFRRunLogic.onUpdate(WSTimer.deltaNoSpeed());
    super.onUpdate();
  }

  onSFRLimitTime({ limitTime }: { limitTime: number }) {
    // The record gives seconds and the page takes thousandths: 90 becomes 90000.
    fightScreen.page.externalSetTime(1000 * limitTime);
  }

  onSFREndFight({ winTeam }: { winTeam: number }) {
    // Stored before onFightOver, so that whatever runs from there can already read the winner.
    this.recordedWinner = winTeam;
    this.bars._innerUpdateUIHpTeam1();
    this.bars._innerUpdateUIHp();
    this.onFightOver();
  }

  onRecordBroken() {
    this.onBtnLeaveImpl();
  }

  override onBtnLeaveImpl() {
    this.ending.delayFightOver(true, 0);
  }

  useShengWu1() {
    this.useTestHallow(HALLOW_SKILL_1, TEAM_MY);
  }

  useShengWu2() {
    this.useTestHallow(HALLOW_SKILL_2, TEAM_ENEMY);
  }

  /** The list itself, which goes on growing. */
  getFightLogList(): string[] {
    // A list fetched before clearPlayer stops growing, because that method puts a new array in its
    // place; fetch it again after a restart.
    return this.m_fightLogList;
  }

  override onReceiveFightLog(line: string) {
    this.m_fightLogList.push(line);
    super.onReceiveFightLog(line);
  }

  makeTestMove(time: number, pID: number, x: number, z: number) {
    return Object.assign(new SFRMove(), { time, type: SFRecord.TYPE_MOVE, pID, x, z });
  }

  makeTestAction(time: number, pID: number, action: number) {
    return Object.assign(new SFRAction(), { time, type: SFRecord.TYPE_ACTION, pID, action });
  }

  /** Empties the field for another start. */
  clearPlayer() {
    if (this.isDeleted) return;
    const fighters = this.field.getPlayerManager();
    for (const fighter of fighters.getAllPeople()) fighters.deletePlayer(fighter);
    this.gods.setMainGod(null);
    this.m_fightLogList = [];
  }

  private useTestHallow(id: number, teamID: number) {
    const hallowSkill = HallowsProtoManager.Instance.get_holyrelic_skill(id);
    // A missing row is only logged; the skill then stays undefined and no hallow is used.
    if (!hallowSkill) H5Console.error(`The test hallow ${id} has no row`);
    const skill = hallowSkill && skillOfHallow(hallowSkill);
    if (skill) this.hallows.useHallowImpl(skill, teamID);
  }
}
