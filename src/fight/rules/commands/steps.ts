import { D3Key } from '../../../d3/core/d3Key';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { WHOLE } from '../../../data/config/shares';
import type { JQ_Map } from '../../../framework/jqMap';
import type { Player3D } from '../../fighter/player3D';
import { FightBuff } from '../buffs/fightBuff';
import { FightMessageHandler } from '../damage/fightMessageHandler';
import { BeInjureType, UseSkillEnum, ValueStruct, ValueStructAddHp } from '../damage/hitRecords';
import type { BuffRow, SkillRow } from '../rows';
import { Status706 } from '../statuses/status706';
import type { StatusResult } from '../statuses/statusResult';
import { StatusUtil } from '../statuses/statusUtil';
import { CPUUtil } from '../targets/cpuUtil';
import { getPlayerBuffCountByBType } from '../util/buffQueries';
import { fightOf } from '../util/people';
import type { Scripted } from './command';

// What many commands do. A buff's script may outlive its user, so nothing here counts on the owner being there.

export interface Place {
  getX(): number;
  getZ(): number;
}

/** The totems that commands mean. */
const TOTEM_INDEX = 1;

export const playersOf = (fighter: Player3D) => fightOf(fighter)?.field.getPlayerManager();
export const skillDataOf = (fighter: Player3D) => fighter.getFightData().skillData;
export const attackOf = (fighter: Player3D) => fighter.fightDataGetter?.getAttack() ?? 0;
export const hpShareOf = (fighter: Player3D) => fighter.health.getHp() / fighter.health.getHpMax();
export const shareOf = (amount: number, rate: number) => (amount * rate) / WHOLE;
export const distanceOf = (a: Place, b: Place) => PlayerUtil.distance(a.getX(), a.getZ(), b.getX(), b.getZ());
export const carriesBType = (fighter: Player3D, bType: number) =>
  getPlayerBuffCountByBType(fighter, bType) > 0;
export const petsOf = (fighter: Player3D) =>
  fighter.isDeleted ? [] : fighter.getBBManager().getAllBBPlayer();
export const totemOf = (fighter: Player3D): Place | undefined =>
  fighter.isDeleted ? undefined : fighter.getTotemManager().getTotemListByIndex(TOTEM_INDEX)[0];

/** The record of the passive trigger that ran the script, if one did. */
export const eventOf = (status: Scripted) => status.getStatusParam(D3Key.STATUS_PARAM_KEY_PARAMEX);

/** A copy of the working list, since acting on a fighter can run the same passive skill again. */
export const listOf = (status: Scripted) => [...status.m_playerList];

export function enemiesAround(centre: Place, radius: number, fighter: Player3D): Player3D[] {
  if (!fightOf(fighter)) return [];
  return CPUUtil.getCircleEnemySimple(centre.getX(), centre.getZ(), radius, fighter).map(hit => hit.player3D);
}

/** Sorts in place, the lowest key first; equals keep their order. Each key is read once. */
export function sortBy(fighters: Player3D[], key: (fighter: Player3D) => number | boolean): Player3D[] {
  const keys = new Map(fighters.map(fighter => [fighter, Number(key(fighter))]));
  return fighters.sort((a, b) => keys.get(a)! - keys.get(b)!);
}

/** The value of the highest count in the map that is not above this one. */
export function findSuitablePer(pers: JQ_Map<number, number>, count: number): number | undefined {
  const reached = pers.keys().filter(key => key <= count);
  return reached.length ? pers.get(Math.max(...reached)) : undefined;
}

/** Runs a status of another number on the rows of the script, or on those that are given. */
export function runInnerStatus(
  status: Scripted,
  id: number,
  target: Player3D,
  rows: { skills?: SkillRow | null; buffs?: BuffRow | null; attackTarget?: Player3D } = {
    skills: status.getSkills(),
    buffs: status.getBuffs(),
  },
): StatusResult | null {
  const self = status.getSelf();
  const inner = StatusUtil.makeStatus(id);
  inner.addCalculateValueParamRange(status.getCalculateValueParamMap());
  if (rows.buffs) inner.setParamBuff(self, target, rows.attackTarget ?? self, rows.buffs);
  if (rows.skills) inner.setParam(self, target, rows.skills);
  inner.extra();
  return inner.getResult();
}

/** Lets the buff that runs the script count the damage as its own. */
export function countInjure(status: Scripted, amount: number | undefined) {
  if (amount) status.onMakeInjure?.(amount);
}

/** Deals the anger, heal and damage of an inner status. */
export function handResult(status: Scripted, result: StatusResult | null, target: Player3D) {
  FightBuff.nextHandleRet(result, status.getSelf(), target, false);
}

/** Damage like that of any skill: it can be critical, rebound, and be shared. */
export function injure(
  status: Scripted,
  target: Player3D,
  amount: number,
  how: { of: StatusResult | null; skills?: SkillRow | null; asBigSkill?: boolean },
) {
  const value = new ValueStruct(amount, how.skills, BeInjureType.Skill, how.of?.isPercentInjureFromTargetHp);
  if (how.asBigSkill) value.useSkillEnum = UseSkillEnum.Big;
  FightMessageHandler.Instance.handleValueStructSingle(value, status.getSelf(), target);
}

/** Takes hit points past the rules of damage. Some targets ignore what counts as a share of their HP. */
export function takeHp(status: Scripted, target: Player3D, amount: number, how: { asShareOfHp: boolean }) {
  const value = new ValueStruct(amount, null, BeInjureType.Skill, how.asShareOfHp);
  value.canCrit = value.canBeReboundInjure = value.canBeTriggerBeInjureTogether = false;
  FightMessageHandler.Instance.handleValueStructSingleLoseHp(value, status.getSelf(), target);
}

/** No bonus changes a forced heal, and nothing blocks it. */
export function heal(healer: Player3D, target: Player3D, amount: number, how = { forceAdd: false }) {
  const value = new ValueStructAddHp(amount);
  value.forceAdd = how.forceAdd;
  FightMessageHandler.Instance.handleAddHpStructSingle(value, healer, target);
}

/** Gives a buff with the script's skill row and status. Unless told, the owner is its user and the target its attack target. */
export function giveBuff(
  status: Scripted,
  buffId: number,
  target: Player3D,
  { user = status.getSelf(), attackTarget = target }: { user?: Player3D; attackTarget?: Player3D } = {},
) {
  Status706.handleSingleBuffToTarget(buffId, user, target, attackTarget, status.getSkills(), status);
}

/** Gives a buff as its row has it: no template, and none of the script's calculate parameters. */
export function givePlainBuff(buffId: number, user: Player3D, target: Player3D) {
  Status706.handleSingleBuffToTarget(buffId, user, target, target);
}
