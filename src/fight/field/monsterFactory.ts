/*
 * Builds a monster from its table rows and leaves it to the caller to add it to the fight. An
 * order carries the fight, the IDs and the placement. The factory first checks that the needed
 * rows exist, then fills in a fresh fighter: identity, health, motion, anger, looks, place, and
 * last its state machine and controller. Hit points are worked out from what was stored on the
 * fighter's identity, so the identity has to be filled first. Placement is a separate step that
 * picks a grid cell, a random free spot or the begin point itself.
 */
import { D3Const } from '../../d3/core/d3Const';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { q_god } from '../../data/config/godTables';
import { q_lvattr_base, q_monster_model, q_sglzone_mon_factor } from '../../data/config/monsterTables';
import { WHOLE } from '../../data/config/shares';
import type { Row } from '../../data/config/table';
import { WMath } from '../../framework/gamelib/wMath';
import { H5Console } from '../../framework/h5Console';
import type { BaseFight } from '../base/baseFight';
import { StateMachineBuilder } from '../fighter/animation/stateMachineBuilder';
import { FightDataGetterMonster } from '../fighter/getters/fightDataGetterMonster';
import { Player3D } from '../fighter/player3D';
import { CPUBaseTS } from '../rules/control/cpuBaseTS';
import { arrangeRectangle, isMapColliderHereFight, isOtherPeopleHere } from '../rules/util/places';

type MonsterRow = Row<typeof q_monster_model>;

/** Stands in for a monster that has no row. */
const FALLBACK_MONSTER = 101;
const NAME_COLOR = '#00FF00';
/** Between two places of the spiral. */
const GRID_STEP = 5;
const AREA_HALF_SIZE = 15;
const AREA_TRIES = 30;
/** How far a monster that is set down keeps from the main god, and from everybody else. */
const MAIN_GOD_DISTANCE = 3;
const OTHERS_DISTANCE = 2;

/**
 * None matches no branch in handleMonsterPos, so such a monster stays where it was built until the
 * caller moves it.
 */
export enum MonsterPlacement {
  /** The caller places it. */
  None = 0,
  Spiral = 1,
  Area = 2,
  Fixed = 3,
}

/** The order for one monster. */
export class MakeMonsterParam {
  monsterID = 0;
  monsterLevel = 1;
  /** The row of `q_sglzone_mon_factor`. */
  monsterCopyID = 1;
  teamID = 0;
  /** A `MonsterPlacement`, around the begin point. */
  randomType: number = MonsterPlacement.None;
  beginX = 0;
  beginZ = 0;
  /** The size of its group, and its place in it. */
  allNumber = 1;
  index = 0;
  /** Half the side of the area; -1 for the usual. */
  randomRadius = -1;
  /** 0 for the usual. */
  moveSpeed = 0;
  applyPassiveSkill = true;
  /** For callers only: the row decides who is a boss. */
  isBoss = false;

  /**
   * The assignment runs after the defaults are set, so a field left out keeps its default, but one
   * passed explicitly as undefined overwrites it.
   */
  constructor(
    public fight: BaseFight,
    fields?: Partial<MakeMonsterParam>,
  ) {
    Object.assign(this, fields);
  }
}

export class MonsterFactory {
  /** The caller adds it to the fight. With a row missing there is none, and the log says so. */
  static makeSingleMonster(param: MakeMonsterParam): Player3D | null {
    const { fight, monsterID, monsterLevel, monsterCopyID } = param;
    const players = fight.field.getPlayerManager();
    // A deleted fight, or one without a player manager, gives null with no log entry, unlike a
    // missing row.
    if (fight.isDeleted || !players) return null;
    const row = MonsterFactory.safeGetMonsterCfg(monsterID);
    const god = row && q_god.find(row.q_addgod);
    // Tested before a fighter is built or an ID is taken, so a refused order uses up neither. The
    // god is looked up through the monster's row, which may already be the fallback's, while the
    // log names the ID that was asked for.
    if (!god || !q_lvattr_base.find(monsterLevel) || !q_sglzone_mon_factor.find(monsterCopyID)) {
      H5Console.error(
        `Monster ${monsterID} lacks a row: its own, its god's, of level ${monsterLevel} or factor ${monsterCopyID}`,
      );
      return null;
    }

    const monster = new Player3D(fight);
    monster.pID = players.getNextID();
    monster.teamID = param.teamID;
    monster.isMonster = true;
    monster.isBoss = row.q_type === D3Const.monsterType3;

    monster.getFightData().tsModelID = row.q_addgod;
    monster.identity.initBattleSkill(row.q_addgod);
    monster.identity.setMonsterCfg(row);
    monster.identity.setMonsterLevel(monsterLevel);
    monster.identity.setMonsterCopyID(monsterCopyID);
    monster.fightDataGetter = new FightDataGetterMonster(monster);
    monster.setName(row.q_name);
    monster.setNameColor(NAME_COLOR);
    // calMonsterHp reads the row, level and copy ID back from the identity, so this has to follow
    // the three setters above.
    monster.health.setHpData(MonsterFactory.calMonsterHp(monster));
    // Because 0 stands for the usual speed, a monster that can't move can't be ordered through
    // this field.
    monster.motion.setMoveSpeed(param.moveSpeed || D3Const.moveSpeed);
    monster.anger.setSpData(god.q_maxAnger);
    monster.anger.setSp(god.q_startAnger);
    monster.anger.setSpAdd(god.q_angerSpeed);

    monster.look.dressCloth(D3Const.getClothNameMonster(row));
    // The scale is a percentage, so 150 gives 1.5. A 1 in the table is the exception: it leaves
    // the model's size alone and does not mean one percent.
    if (row.q_scale !== 1) monster.look.setClothScale(row.q_scale / 100);
    MonsterFactory.handleMonsterPos(monster, param);
    monster.setAngle(WMath.randomInt(0, 360));

    monster.motion.setStateMachine(StateMachineBuilder.buildStateMachine(monster));
    monster.setCPU(MonsterFactory.getMonsterCPU(row).setPlayer(monster));
    if (param.applyPassiveSkill) monster.appleCPUPassiveSkill();
    monster.labels.hideHpBarImmediately();
    monster.init();
    return monster;
  }

  static getMonsterCPU(row: MonsterRow): CPUBaseTS {
    return new CPUBaseTS(row.q_addgod);
  }

  /**
   * The level's base is multiplied by two shares of WHOLE, the monster's own and the copy's, and
   * rounded down once at the end. A base of 2000 with one and a half WHOLE and then half of WHOLE
   * gives 2000 * 1.5 * 0.5 = 1500. If one of the three rows is missing, the result is 0.
   */
  static calMonsterHp(monster: Player3D): number {
    const base = q_lvattr_base.find(monster.identity.getMonsterLevel())?.q_maxhp ?? 0;
    const own = monster.identity.getMonsterCfg()?.q_r_maxhp ?? 0;
    const factor = q_sglzone_mon_factor.find(monster.identity.getMonsterCopyID())?.q_r_maxhp ?? 0;
    return Math.floor((((base * own) / WHOLE) * factor) / WHOLE);
  }

  /**
   * Undefined comes back only if the fallback row is missing as well.
   */
  static safeGetMonsterCfg(monsterID: number): MonsterRow | undefined {
    return q_monster_model.find(monsterID) ?? q_monster_model.find(FALLBACK_MONSTER);
  }

  static handleMonsterPos(monster: Player3D, param: MakeMonsterParam) {
    if (param.randomType === MonsterPlacement.Spiral) MonsterFactory.handleMonsterPosSpiral(monster, param);
    else if (param.randomType === MonsterPlacement.Area)
      MonsterFactory.handleMonsterPosAreaRandom(monster, param);
    else if (param.randomType === MonsterPlacement.Fixed) monster.setPosition(param.beginX, 0, param.beginZ);
  }

  /**
   * Random numbers play no part: the cell follows from the group's size and the index, so members
   * of one group need different indices. A cell of x 2 and z -1 around the begin point 10, 10
   * gives 20, 5.
   */
  static handleMonsterPosSpiral(monster: Player3D, { allNumber, index, beginX, beginZ }: MakeMonsterParam) {
    const { x, z } = arrangeRectangle(allNumber, index);
    monster.setPosition(beginX + GRID_STEP * x, 0, beginZ + GRID_STEP * z);
  }

  /** In a crowded area it ends up in the middle. */
  static handleMonsterPosAreaRandom(
    monster: Player3D,
    { fight, beginX, beginZ, randomRadius }: MakeMonsterParam,
  ) {
    // Only -1 selects the usual size. A radius of 0 is taken as it is and leaves the begin point
    // as the sole candidate.
    const half = randomRadius === -1 ? AREA_HALF_SIZE : randomRadius;
    for (let i = 0; i < AREA_TRIES; i++) {
      const x = beginX + WMath.randomInt(-half, half);
      const z = beginZ + WMath.randomInt(-half, half);
      // The tests stop at the first hit, so the path check runs only for spots that passed the
      // others. It turns down places cut off from the begin point; without a map manager it counts
      // as no obstacle.
      const isTaken =
        isMapColliderHereFight(fight, x, z) ||
        MonsterFactory.isNearMainChar(monster, x, z, MAIN_GOD_DISTANCE) ||
        isOtherPeopleHere(monster, x, z, OTHERS_DISTANCE) ||
        fight.field.getMapManager()?.pathHaveBlock(x, z, beginX, beginZ);
      if (isTaken) continue;
      monster.setPosition(x, 0, z);
      return;
    }
    // No test is made here, so the begin point is used even if it is occupied.
    monster.setPosition(beginX, 0, beginZ);
  }

  /** Whether less than `distance` would be left between the two bodies. */
  static isNearMainChar(monster: Player3D, x: number, z: number, distance: number): boolean {
    // With no main god, a dead one, or the monster being that god itself, nobody is there to keep
    // away from.
    const god = monster.getFight().gods.getMainGod();
    if (!god || god.isDie() || god === monster) return false;
    // Distances are measured between middles, so both radii are added. With radii of 1 and 1.5 and
    // a distance of 3, a spot 5.4 away is too near, and one exactly 5.5 away is allowed.
    const bodies = monster.motion.getPeopleColliderRange() + god.motion.getPeopleColliderRange();
    return PlayerUtil.distance(x, z, god.getX(), god.getZ()) < distance + bodies;
  }
}
