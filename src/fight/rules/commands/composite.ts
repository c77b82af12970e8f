import { D3Const } from '../../../d3/core/d3Const';
import { WHOLE } from '../../../data/config/shares';
import { WArray } from '../../../framework/gamelib/wArray';
import { WMath } from '../../../framework/gamelib/wMath';
import type { Player3D } from '../../fighter/player3D';
import { FightFunc } from '../damage/fightFunc';
import { COMPOSITE_PARAMS } from '../statuses/scriptKeys';
import { StatusId } from '../statuses/statusId';
import { WStatusUtil } from '../statuses/wStatusUtil';
import { getPlayerGoodBuffList } from '../util/buffQueries';
import { enemiesOf, fightOf } from '../util/people';
import { numbersOf, type Param, type Scripted } from './command';
import {
  attackOf,
  countInjure,
  enemiesAround,
  giveBuff,
  givePlainBuff,
  hpShareOf,
  injure,
  listOf,
  playersOf,
  runInnerStatus,
  shareOf,
  sortBy,
} from './steps';

// The skills of hallows and dragons, which act on a whole side.

const HOLY_AREA = { range: 50, intervalTime: 500, triggerTime: 500, lifeTime: 3000 };
const CHAIN_LENGTH = 3;

/** Takes chance, buff and reward from "compositeP1" to "compositeP3": those of the list lose their good buffs to an enemy of theirs. */
export function compositeSW1(status: Scripted) {
  const [chance, buffIfNone, rewardBuff] = compositeParams(status);
  if (chance === undefined || !WStatusUtil.checkRight(chance)) return;
  const attackTarget = status.getSelf();
  for (const robbed of listOf(status)) {
    const goodBuffs = getPlayerGoodBuffList(robbed);
    if (!goodBuffs.length) {
      if (buffIfNone) giveBuff(status, buffIfNone, robbed, { attackTarget });
      continue;
    }
    const receiver = playersOf(robbed)?.getRandomTarget(robbed);
    if (!receiver) continue;
    for (const buff of goodBuffs) {
      robbed.getBuffManager()?.onBeDetach(buff);
      // Before it is given: a record is told then how long it lasts.
      buff.time.refreshTime();
      receiver.getBuffManager()?.addBuff(buff);
      if (rewardBuff) giveBuff(status, rewardBuff, receiver, { user: receiver, attackTarget });
    }
  }
}

/** Takes radius and buff from "compositeP1" and "compositeP2": the target gives the buff to its enemies around it. */
export function compositeSW3(status: Scripted) {
  const [radius, buffId] = compositeParams(status);
  const target = status.getTarget();
  if (!target || radius === undefined || !buffId) return;
  for (const enemy of enemiesAround(target, radius, target)) givePlainBuff(buffId, target, enemy);
}

/** buff|buff ...: an area at the target's place keeps giving them to the owner's team. */
export function compositeLong1(status: Scripted, param: Param) {
  const dragon = status.getSelf();
  const target = status.getTarget();
  if (!target) return;
  fightOf(dragon)
    ?.field.getDragonFightManager()
    .addHolyArea({
      ...HOLY_AREA,
      x: target.getX(),
      z: target.getZ(),
      dragon,
      m_status: status,
      buffIDList: numbersOf(param),
      effectName: D3Const.DragonAreaEff,
    });
}

/** hpLine|buffAbove|buffAll|buffBelow: kills the enemies below that share of HP. */
export function compositeLong2(status: Scripted, param: Param) {
  const [hpLine, buffAbove, buffAll, buffBelow] = numbersOf(param, 4);
  for (const enemy of otherTeam(status)) {
    giveBuff(status, buffAll, enemy);
    const below = hpShareOf(enemy) * WHOLE < hpLine;
    giveBuff(status, below ? buffBelow : buffAbove, enemy);
    if (below) kill(status, enemy);
  }
}

/** killChance|buffA|buffB: kills one enemy, or else gives all of them both buffs. */
export function compositeLong3(status: Scripted, param: Param) {
  const [killChance, buffA, buffB] = numbersOf(param, 3);
  const enemies = otherTeam(status);
  if (!enemies.length) return;
  if (WMath.randomInt(1, WHOLE) < killChance) return kill(status, WArray.randomElement(enemies)!);
  for (const enemy of enemies) {
    giveBuff(status, buffA, enemy);
    giveBuff(status, buffB, enemy);
  }
}

/** base|step|chainBuff|buffA|buffB|buffEach: a chain through the strongest enemies, weaker by a step at each. */
export function compositeLong4(status: Scripted, param: Param) {
  const [base, step, chainBuff, buffA, buffB, buffEach] = numbersOf(param, 6);
  const chain = sortBy(enemiesOf(status.getSelf()), enemy => -attackOf(enemy)).slice(0, CHAIN_LENGTH);
  chain.forEach((enemy, place) => {
    compositeLong4MakeInjure(status, enemy, shareOf(base, WHOLE - step * place));
    compositeLong4MakeBuff(buffA, buffB, status, enemy);
    giveBuff(status, buffEach, enemy);
    if (place > 0) giveBuff(status, chainBuff, enemy, { user: chain[place - 1] });
  });
}

/** That share of the row's plain damage. */
function compositeLong4MakeInjure(status: Scripted, target: Player3D, share: number) {
  const result = runInnerStatus(status, StatusId.Injure, target);
  const damage = Math.floor(shareOf(result?.injureHp ?? 0, share));
  countInjure(status, damage);
  injure(status, target, damage, { of: result, skills: status.getSkills() });
}

/** The first buff; for a target that carries it already, the second. */
function compositeLong4MakeBuff(buffA: number, buffB: number, status: Scripted, target: Player3D) {
  giveBuff(status, target.getBuffManager()?.hasBuff(buffA) ? buffB : buffA, target);
}

/** A buff that was given just before may have killed it already, and nobody dies twice. */
function kill(status: Scripted, enemy: Player3D) {
  if (!enemy.isDeleted && !enemy.isDie()) FightFunc.dragonKill(status.getSelf(), enemy);
}

const compositeParams = (status: Scripted) => COMPOSITE_PARAMS.map(key => status.get901ParamMap().get(key));

function otherTeam(status: Scripted): Player3D[] {
  const self = status.getSelf();
  return playersOf(self)?.getAllDiffTeamPlayerForce(self.teamID) ?? [];
}
