import { PlayerUtil } from '../../d3/core/playerUtil';
import type { q_monster_pos_cfg } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import { WMath } from '../../framework/gamelib/wMath';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { MakeMonsterParam, MonsterFactory } from '../field/monsterFactory';
import { StateMachineHelper } from '../fighter/animation/stateMachineHelper';
import type { Player3D } from '../fighter/player3D';
import { letSwordsFly } from '../missiles/swords';
import { FightObjectTagHook } from '../records';
import { InjureAdapter } from '../rules/damage/injureAdapter';
import { handleSingleGodDisplayEffect } from '../rules/util/effects';
import { makeEnemy } from '../zone/enemyTeam';
import type { MonsterIDPos } from '../zone/monsterTexts';

export type MonsterPoint = Row<typeof q_monster_pos_cfg>;

/** A pack appears at least so far from the gods' leader, where the map allows it. */
const LEAST_DISTANCE = 24;
/** Half the side of the area around a point in which its monsters stand. */
const SPREAD = 7;
/** A pack waits until a god is this near, or one of it is hurt. It looks up so often, in milliseconds. */
const SIGHT = 20;
const LOOK_PERIOD = 250;

/** Brings the packs of the idle fight onto the field, and takes their monsters back for the next. */
export class ReplenishMonsterOperator {
  private monsters: readonly MonsterIDPos[] = [];
  private level = 1;
  private copyID = 1;
  private canUsePreparer = false;
  private waiting: Player3D[] = [];

  constructor(private readonly fight: BaseFight) {}

  setMonsterIDList(monsters: readonly MonsterIDPos[], level: number, copyID: number) {
    this.monsters = monsters;
    this.level = level;
    this.copyID = copyID;
  }

  setCanUsePreparer(can: boolean) {
    this.canUsePreparer = can;
  }

  /** The pack comes to one of these groups of points, as far as there is room among `most` enemies. */
  replenishMonsterInPointList(most: number, pointLists: readonly (readonly MonsterPoint[])[]) {
    const room = most - this.fight.field.getPlayerManager().getAllTeamPlayer(TEAM_ENEMY).length;
    const points = this.choosePoints(pointLists);
    for (const [index, { id, pos }] of this.monsters.slice(0, Math.max(room, 0)).entries()) {
      const monster = this.take(id);
      if (!monster) continue;
      monster.teamPos = pos;
      this.bringIn(monster, points[index % points.length]);
    }
    if (this.waiting.length) clock.loop(LOOK_PERIOD, this, this.lookOut);
  }

  /** Takes a monster out of the fight. The dead are left to be seen falling. */
  saveMonster(monster: Player3D) {
    monster.getTotemManager().clear();
    monster.getBBManager().clear();
    monster.getPhantomManager().clear();
    monster.getBuffManager().clearAllBuff();
    letSwordsFly(monster, null);
    if (!monster.isDie()) monster.look.hideForSkill();
    monster.onSave();
    this.fight.field.getPlayerManager()?.removePlayer(monster);
    const id = monster.identity.getMonsterCfg()?.q_id;
    if (id && this.canUsePreparer) this.fight.field.getPlayer3DPreparer().save(id, monster);
    else monster.onDelete();
  }

  clear() {
    this.monsters = [];
    this.waiting = [];
    clock.clearAll(this);
  }

  /** Some group that the gods have to walk to. Without any, a pack comes to where enemies usually stand. */
  private choosePoints(pointLists: readonly (readonly MonsterPoint[])[]): readonly MonsterPoint[] {
    const lists = pointLists.filter(points => points.length);
    if (!lists.length) return [{ q_id: 0, q_pos_x: 0, q_pos_y: 0 }];
    const from =
      this.fight.gods.getAliveLeader()?.getLocalPosition() ?? this.fight.scene.getMainCharBeginPos();
    const far = lists.filter(
      ([{ q_pos_x, q_pos_y }]) => PlayerUtil.distance(from.x, from.z, q_pos_x, q_pos_y) >= LEAST_DISTANCE,
    );
    const choice = far.length ? far : lists;
    return choice[WMath.randomInt(0, choice.length - 1)];
  }

  private take(id: number): Player3D | null {
    const { fight, level, copyID } = this;
    const stocked = this.canUsePreparer ? fight.field.getPlayer3DPreparer().tryGet(id, level, copyID) : null;
    if (!stocked) return makeEnemy(fight, id, level, copyID);
    stocked.isSaved = false;
    InjureAdapter.reliveTarget(stocked, stocked);
    StateMachineHelper.forceEnterIdle(stocked.motion.getStateMachine());
    stocked.mind.clearCurAction();
    stocked.targets.setTarget(null);
    stocked.anger.setSp(0);
    stocked.look.showForSkill();
    stocked.labels.hideHpBarImmediately();
    return stocked;
  }

  private bringIn(monster: Player3D, { q_pos_x: beginX, q_pos_y: beginZ }: MonsterPoint) {
    const { fight } = this;
    monster.getFightData().fightObjectTag ??= new FightObjectTagHook();
    const area = new MakeMonsterParam(fight, { beginX, beginZ, randomRadius: SPREAD });
    MonsterFactory.handleMonsterPosAreaRandom(monster, area);
    const leader = fight.gods.getAliveLeader();
    if (leader) monster.motion.lookAtPoint(leader.getX(), leader.getZ(), true);
    if (fight.isShow) handleSingleGodDisplayEffect(monster, fight, monster.getX(), monster.getZ(), false);
    monster.mind.initLogicFSM();
    monster.mind.setFSMStop(true);
    this.waiting.push(monster);
    fight.addPlayer(monster);
    fight.onRefreshMonster(monster);
  }

  private lookOut() {
    const gods = this.fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY);
    const isAlarmed = (monster: Player3D) =>
      monster.isDeleted ||
      monster.health.getHp() < monster.health.getHpMax() ||
      gods.some(god => PlayerUtil.distance(god.getX(), god.getZ(), monster.getX(), monster.getZ()) < SIGHT);
    if (!this.waiting.some(isAlarmed)) return;
    for (const monster of this.waiting.splice(0)) if (!monster.isSaved) monster.mind.setFSMStop(false);
    clock.clear(this, this.lookOut);
  }
}
