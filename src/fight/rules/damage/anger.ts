/*
 * Works out the anger that a normal attack brings to both sides, and applies gains and cuts to a
 * fighter's bar. Both attack functions scale a base by the weight of the attack's step and by a
 * rate, and let listeners change the amount through an event. They then pass it to one common
 * gate, which holds the bans and the overall rate. Cuts don't go through that gate.
 */
import { WHOLE } from '../../../data/config/shares';
import { TEAM_MY } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { dragonEvents, fightOf, tellEveryone } from '../util/people';
import { FightCalculate } from './fightCalculate';
import { FightTextUtil } from './fightTextUtil';
import { SkillParamEx, type UseSkillParam } from './hitRecords';

/** The anger that a normal attack earns the attacker. */
export function attackAddSp(attacker: Player3D, target: Player3D, use: UseSkillParam) {
  const own = attacker.fightDataGetter;
  if (!own || !target.fightDataGetter) return;
  const { lingfudaozhangFeiJian: swords, lingfudaozhangFeiJianAngle: perSword } =
    attacker.getFightData().skillData;
  // With a base of 100 and 3 swords at 20 each, this is 160.
  const base = own.getAtkAngle() + (swords > 0 ? swords * perSword : 0);
  const weighted = (base * FightCalculate.getGodComatr(attacker, use.useSkillEnum)) / WHOLE;
  const event = new SkillParamEx();
  event.addSp = weighted * (1 + own.getAttackAngerUpRate() / WHOLE);
  // The listener may rewrite `event.addSp`, so the amount is read from the event only afterwards.
  attacker.getCPU()?.onPrepareAddSpFromAttack(target, event);
  handlePlayerAddSp(attacker, event.addSp);
}

/** The anger that a normal attack earns its target. */
export function beAttackAddSp(attacker: Player3D, target: Player3D, use: UseSkillParam, isCrit: boolean) {
  const own = target.fightDataGetter;
  if (!own) return;
  // A percentage, unlike the other rates: 50 of 200 gives 100. The attacker's step then weighs it,
  // so 8000 leaves 80.
  const base = ((attacker.identity.getGodCfg()?.q_attAnger_target ?? 0) / 100) * own.getBeAtkAngle();
  const weighted = (base * FightCalculate.getGodComatr(attacker, use.useSkillEnum)) / WHOLE;
  let gain = weighted * (1 + own.getHitAngerUpRate() / WHOLE);
  if (isCrit) {
    const event = new SkillParamEx({ addSp: gain });
    dragonEvents(target)?.onPeopleBeCritAddSp(target, event);
    if (event.addSp > gain) FightTextUtil.showDoubleSpText(target.teamID, target, gain);
    gain = event.addSp;
  }
  handlePlayerAddSp(target, gain);
}

/** Gives how much the fighter has gained: nobody's anger grows beyond its bar. */
export function handlePlayerAddSp(fighter: Player3D, amount: number): number {
  const own = fighter.fightDataGetter;
  if (fighter.isDeleted || !own) return 0;
  if (fightOf(fighter)?.rules.fightLimitAddSpTeam1 && fighter.teamID === TEAM_MY) return 0;
  if (peopleStopAddSp(fighter)) return 0;
  // A rate below -10000 stops at 0, so a gain can't turn into a loss.
  return fighter.anger.addSp(amount * Math.max(0, 1 + own.getAllSpUpRate() / WHOLE));
}

/** Whether anybody's passive skill keeps the fighter from gaining anger now. */
export function peopleStopAddSp(fighter: Player3D): boolean {
  // One event goes to all listeners, and its flag is read after the last.
  const event = new SkillParamEx();
  tellEveryone(fighter, cpu => cpu.onSeePeopleBeAddSp(fighter, event));
  return !event.canBeAddSp;
}

export function handleCutSp(fighter: Player3D, amount: number) {
  if (!fighter.fightDataGetter) return;
  // With a reduction of 3000, a cut of 100 takes 70.
  fighter.anger.setSp(
    fighter.anger.getSp() - amount * (1 - fighter.fightDataGetter.getCutSpReduce() / WHOLE),
  );
}
