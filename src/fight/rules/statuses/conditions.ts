/*
 * Decides whether the conditions written in a skill row hold. The text is split at semicolons into
 * expressions, which are parsed once and kept by their text; each evaluation hands them the owner
 * map of the moment, and they get their operands through getValue. That looks a name up among the
 * global values, read from the map, or among the values of a fighter that the map holds. Unknown
 * names are reported instead of thrown, and an evaluation that throws counts as a condition that
 * doesn't hold.
 */
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { H5Console } from '../../../framework/h5Console';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import type { SkillRow } from '../rows';
import {
  countAllTargetBuffBTypeOverLap,
  getPlayerBuffCountByBType,
  getPlayerBuffCountByID,
  getPlayerBuffCountByType,
  getPlayerBuffOverlayByBType,
  getPlayerBuffShield,
  getPlayerDebuffCanBeDispelCount,
  getPlayerDebuffCount,
} from '../util/buffQueries';
import { getPlayerNearEnemyNum } from '../util/places';
import {
  elementRestrain,
  getPlayerElementGodCount,
  getPlayerPosLine,
  getPlayerPosLineAlineGodCount,
  getPlayerPosLineGodCount,
  getPlayerTotemCountByIndex,
} from '../util/teams';
import { IFExpression } from './ifExpression';
import { reportOnce } from './reportOnce';
import type { TypedMap } from './typedMap';

/** What the operands of a condition can name: "attacker.hp", "global.cutHp". */
export interface ConditionOwners {
  /**
   * handleIFSOK fills in self and target before it evaluates; whatever else a condition names must
   * already be in the map.
   */
  self: Player3D;
  target: Player3D;
  attacker: Player3D;
  cutHp: number;
  buffID: number;
  buffType: number;
  buffBType: number;
  buffIsDebuff: number;
  skillIndex: number;
  isCrit: boolean;
  isReboundInjure: boolean;
}

export type ConditionOwnerMap = TypedMap<ConditionOwners>;

const FIGHTER_OWNERS = ['self', 'target', 'attacker'] as const;

/**
 * Wraps a reading that needs both fighters: 0 if either is missing, and a boolean becomes 1 or 0.
 */
const between =
  (read: (self: Player3D, target: Player3D) => number | boolean) => (map: ConditionOwnerMap) => {
    const self = map.get('self');
    const target = map.get('target');
    return self && target ? Number(read(self, target)) : 0;
  };

/**
 * A plain value that was not put into the map reads as undefined; the flags and the readings
 * between two fighters give 0 instead.
 */
const GLOBAL_VALUES = new Map<string, (map: ConditionOwnerMap) => number | undefined>(
  Object.entries({
    cutHp: map => map.get('cutHp'),
    buffID: map => map.get('buffID'),
    buffType: map => map.get('buffType'),
    buffBType: map => map.get('buffBType'),
    buffIsDebuff: map => map.get('buffIsDebuff'),
    skillIndex: map => map.get('skillIndex'),
    elementRestrain: between((self, target) => elementRestrain(self, target)),
    distanceAB: between((a, b) => PlayerUtil.distance(a.getX(), a.getZ(), b.getX(), b.getZ())),
    isCrit: map => (map.get('isCrit') ? 1 : 0),
    isReboundInjure: map => (map.get('isReboundInjure') ? 1 : 0),
  } satisfies Record<string, (map: ConditionOwnerMap) => number | undefined>),
);

/** Names that carry a number in any kind of brackets: "countBuffByBType(11)". */
const COUNTS = Object.entries<(fighter: Player3D, number: number) => number>({
  countBuffByBType: getPlayerBuffCountByBType,
  countBuffByType: getPlayerBuffCountByType,
  countBuffByID: getPlayerBuffCountByID,
  countNearEnemyNum: getPlayerNearEnemyNum,
  totemCountIndex: getPlayerTotemCountByIndex,
  elementTeammateCount: getPlayerElementGodCount,
  posLineTeammateCount: getPlayerPosLineGodCount,
  posLineAliveTeammateCount: getPlayerPosLineAlineGodCount,
  countAllTargetBuffBTypeOverLap: countAllTargetBuffBTypeOverLap,
  countBuffBTypeOverLap: getPlayerBuffOverlayByBType,
});

/**
 * Looked up by the exact name and before COUNTS, so "totemCount" and "totemCountIndex(1)" don't
 * get mixed up. An undefined, as from a fighter without a fightDataGetter, becomes 0 in
 * getPlayerValue.
 */
const FIGHTER_VALUES = new Map(
  Object.entries<(fighter: Player3D) => number | undefined>({
    PID: p => p.pID,
    attackTargetPID: p => p.targets.getMainTarget()?.pID,
    sex: p => p.fightDataGetter?.getSex(),
    lv: p => p.fightDataGetter?.getLevel(),
    element: p => p.fightDataGetter?.getElement(),
    star: p => p.fightDataGetter?.getStar(),
    job: p => p.fightDataGetter?.getJob(),
    shield: getPlayerBuffShield,
    hp: p => p.health.getHp(),
    hpMax: p => p.health.getHpMax(),
    anger: p => p.anger.getSp(),
    angerMax: p => p.anger.getSpMax(),
    angerMiss: p => p.anger.getSpMax() - p.anger.getSp(),
    lingfudaozhangFeiJian: p => p.getFightData().skillData.lingfudaozhangFeiJian,
    attack: p => p.fightDataGetter?.getAttack(),
    teamID: p => p.teamID,
    posLine: getPlayerPosLine,
    debuffCount: getPlayerDebuffCount,
    debuffCountCanBeDispel: getPlayerDebuffCanBeDispelCount,
    totemCount: p => p.getFightData().totemCount,
    countSelfSpecialTag: p => p.getFightData().selfTagCounter,
    beInjureCounterValue: p => p.fightDataGetter?.getInjureCounter(),
    isPetOrPhantom: p => Number(p.isPhantom() || p.isPetBB()),
    isPet: p => Number(p.isPetBB()),
    teamPlayerCount: p => p.getFight().field.getPlayerManager().getAllTeamPlayer(p.teamID).length,
    enemyCount: p =>
      p.getFight().field.getPlayerManager().getAllDiffTeamPlayerForce(p.teamID, SUMMONED_TOO).length,
    dieTeammateCount: p => p.getFight().field.getFightDieManager().countTeam(p.teamID),
    luolanReliveCount: p => p.getFightData().skillData.luolanReliveCount,
    niemoxisiIgnoreInjureCount: p => p.getFightData().skillData.niemoxisiIgnoreInjureCount,
    aklsSuckBloodTag: p => p.getFightData().skillData.aklsSuckBloodTag,
    limitReliveCount: p => p.getFight().scene.sceneData.getTeamData(p.teamID).limitRelive,
  }),
);

/** By the text of `q_if`. */
const parsed = new Map<string, IFExpression<ConditionOwnerMap>[]>();

/** Whether all conditions of a skill row hold. One that cannot be worked out does not. */
export function handleIFSOK(
  self: Player3D | null,
  target: Player3D | null,
  skills: SkillRow,
  owners: ConditionOwnerMap,
): boolean {
  if (!skills.q_if) return true;
  // Written on each evaluation, as the map can outlive it and still hold the fighters of an
  // earlier one.
  setOwner(owners, 'self', self);
  setOwner(owners, 'target', target);
  try {
    // Parsing is inside the try too: a text that cannot be parsed makes the conditions fail. The
    // first false one ends the check.
    return expressionsOf(skills.q_if).every(expression => expression.isResultTrue(owners));
  } catch (cause) {
    reportOnce(`The condition "${skills.q_if}" of skill ${skills.q_id} failed`, cause);
    return false;
  }
}

/** Setting nothing takes the former value away, which a `JQ_Map` would keep. */
export function setOwner<K extends keyof ConditionOwners>(
  owners: ConditionOwnerMap,
  key: K,
  value: ConditionOwners[K] | null | undefined,
) {
  if (value === null || value === undefined) owners.delete(key);
  else owners.set(key, value);
}

/** The number behind an operand: a number, "global.name" or "owner.name". */
export function getValue(operand: string, owners: ConditionOwnerMap): number | undefined {
  const number = Number(operand);
  // Numbers go first, since "1.5" would otherwise be split at its dot into an owner "1" and a name
  // "5".
  if (!Number.isNaN(number)) return number;
  const [owner] = operand.split('.', 1);
  const name = operand.slice(owner.length + 1);
  if (owner === 'global') {
    const read = GLOBAL_VALUES.get(name);
    if (!read) reportOnce(`No condition is called "${operand}"`);
    // Undefined both for an unknown name and for a plain value that the map lacks; the caller gets
    // it as it is.
    return read?.(owners);
  }
  const key = FIGHTER_OWNERS.find(known => known === owner);
  // Undefined for an unknown owner and for a known one that the map lacks; key tells the two apart
  // below. Either way the operand counts as 0.
  const fighter = key && owners.get(key);
  if (fighter) return getPlayerValue(fighter, name);
  if (key) H5Console.log(`A condition asks for "${owner}", and there is none`);
  else reportOnce(`No owner of conditions is called "${owner}"`);
  return 0;
}

export function getPlayerValue(fighter: Player3D | null | undefined, name: string): number {
  // A deleted fighter reads 0 for every name, even an unknown one, and nothing is reported.
  if (!fighter || fighter.isDeleted) return 0;
  const read = FIGHTER_VALUES.get(name);
  if (read) return read(fighter) ?? 0;
  for (const [prefix, count] of COUNTS) {
    // For "countBuffByBType(11)" the slice skips the 16 letters and the opening bracket and drops
    // the closing one, leaving 11. The first matching prefix wins, so a new name must not begin
    // with one listed before it.
    if (name.startsWith(prefix)) return count(fighter, Number(name.slice(prefix.length + 1, -1)));
  }
  reportOnce(`No condition is called "${name}"`);
  return 0;
}

function expressionsOf(text: string) {
  // Kept for good and shared by all rows with the same text, so an expression must hold nothing
  // that belongs to one evaluation.
  let expressions = parsed.get(text);
  if (!expressions) {
    expressions = text
      .split(';')
      .map(one => IFExpression.createFromIFStr<ConditionOwnerMap>(one).setGetPlayerValueFunc(getValue));
    // Reached once every part could be parsed; a text that fails is tried again the next time.
    parsed.set(text, expressions);
  }
  return expressions;
}
