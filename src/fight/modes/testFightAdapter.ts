import { D3Const } from '../../d3/core/d3Const';
import { GodBaseAbility } from '../../data/config/godBaseAbility';
import type { q_god } from '../../data/config/godTables';
import type { Row } from '../../data/config/table';
import { skillsOf } from '../../data/nodes/player/godForShow';
import type { ReplayObject } from '../../data/replays/replayObject';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { GodInfo } from '../../protocol/godRecords';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import {
  BaseFightAdapter,
  buildWithoutPassives,
  letAct,
  letDragonsEnter,
  prepareGods,
} from '../entry/baseFightAdapter';
import { DisplayEffect, handleGodsPos } from '../entry/godPlacing';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { registerAdapter } from '../registry';
import { lineUp, storedTroop } from '../replay/lineUp';
import { TestFight } from './testFight';

type GodRow = Row<typeof q_god>;

export type BeginTestFight = (
  fight: TestFight,
  team1: readonly GodRow[],
  team2: readonly GodRow[],
  level1: number,
  level2: number,
) => void;

/** A bare record is played with the troops that the tool names; a replay brings its own. */
interface TestArguments {
  record?: unknown;
  replay?: ReplayObject;
}

declare module '../registry' {
  interface FightArguments {
    test: TestArguments | undefined;
  }
}

const STARS = 5;
const PLACES = 5;

/** Makes the test fight, and its troops from the rows that the tool names. */
export class TestFightAdapter extends BaseFightAdapter {
  makeFight({ replay, record = replay?.record }: TestArguments = {}): TestFight {
    const fight = new TestFight();
    // from the start, so that nobody learns a passive skill
    fight.isServerFight = fight.m_testRecord = !!replay || record !== undefined;
    fight.rules.enableUIClickBigSkill = !fight.m_testRecord;
    fight.setRecord(record ?? null);
    fight.scene.setMainCharBeginPos(D3Const.FIRST_PLAYER_OFFSET_X, D3Const.FIRST_PLAYER_OFFSET_Z);
    fight.camera.setTestFightAddCamera();
    fightScreen.page.setListTitle('', '');
    fightScreen.page.setZoneModelId(0);
    this.showUIDoor();
    fight.loadTestMap();
    const open = () => {
      this.hideUIDoor();
      fight.camera.setCameraDefaultPos();
      if (replay) beginReplay(fight, replay);
      else fightScreen.openTestTool(fight, TestFightAdapter.begin);
    };
    fight.scene.awaitForSceneLoaded(open, () => this.hideUIDoor());
    return fight;
  }

  static readonly begin: BeginTestFight = (fight, team1, team2, level1, level2) => {
    const infos = (rows: readonly GodRow[], level: number, teamID: number) =>
      rows.map((row, index) => TestFightAdapter.makeGodInfo(row, level, BigInt(100 * teamID + index + 1)));
    TestFightAdapter.beginWith(fight, infos(team1, level1, TEAM_MY), infos(team2, level2, TEAM_ENEMY));
  };

  /** Whoever was on the field goes; the troops appear, and the fight begins when all stand. */
  static beginWith(fight: TestFight, team1: readonly GodInfo[], team2: readonly GodInfo[]) {
    if (fight.isDeleted) return;
    fight.onFightOverSkill();
    fight.clearPlayer();
    fight.field.getPlayerManager().resetPID();
    fight.field.getFightDieManager().clear();
    fight.field.getFightRecordManager().clear();
    fight.restartFight();
    const home = fight.scene.getMainCharBeginPos();
    enter(fight, team1, TEAM_MY, home.x, home.z);
    enter(fight, team2, TEAM_ENEMY, D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z);
    fight.field.getDragonFightManager().onClearDragon();
    // a record brings its own flights, and what their skills did
    if (!fight.m_testRecord) letDragonsEnter(fight);
    fight.bars.setAllHpBarAlpha(0);
    fight.camera.setCameraDefaultPos();
    clock.once(D3Const.INIT_FSM_DELAY_SORT, fight, start);
  }

  static makeGodInfo(row: GodRow, level: number, godId: bigint): GodInfo {
    const info = new GodInfo({
      godId,
      modelId: row.q_id,
      level,
      starCnt: STARS,
      skills: skillsOf(row.q_skillId),
    });
    TestFightAdapter.calGodAbilityInfo(row, info, STARS);
    return info;
  }

  /** Gives a god what his model has at his level with so many stars, without any gear. */
  static calGodAbilityInfo(row: GodRow, info: GodInfo, stars: number) {
    const ability = () => new GodBaseAbility(row.q_id, info.level, info.breakcnt, stars, 0).getBaseAbility();
    info.abilityInfo = ability();
    info.abilityInfoPve = ability();
  }
}

/** A sixth god stands where the first does. */
function enter(fight: TestFight, infos: readonly GodInfo[], teamID: number, x: number, z: number) {
  const gods: Player3D[] = infos.flatMap(
    (info, index) => buildWithoutPassives(fight, info, (index % PLACES) + 1, teamID) ?? [],
  );
  // a record's hit points include all bonuses
  if (!fight.m_testRecord) prepareGods(gods, {});
  handleGodsPos(gods, DisplayEffect.inTurn, x, z);
}

function beginReplay(fight: TestFight, { otherMsg }: ReplayObject) {
  try {
    for (const teamID of [TEAM_MY, TEAM_ENEMY]) lineUp(fight, teamID, storedTroop(otherMsg, teamID));
  } catch (error) {
    H5Console.error("The troops of a replay can't be built", error);
    fight.onRecordBroken();
    return;
  }
  fight.bars.setAllHpBarAlpha(0);
  fight.camera.setCameraDefaultPos();
  clock.once(D3Const.INIT_FSM_DELAY_SORT, fight, start);
}

/** One function for all starts, so that a second press takes the place of the first. */
function start(this: TestFight) {
  this.bars.countHpMaxTeam1();
  this.bars.countHpMaxTeam2();
  this.bars.m_firstInitHp = this.bars.m_firstInitHpTeam1 = true;
  this.bars.updateGodInfo(false);
  this.bars.startUpdateUIHp();
  // a record moves the fighters itself
  if (!this.m_testRecord) letAct(this.field.getPlayerManager().getAllPeople());
  this.beginFight();
  fightScreen.page.showEnterFightEffect(this.bars.collectGodInfo());
}

registerAdapter('test', TestFightAdapter);
