/*
 * Divides one hit between its main target and the teammates that also carry a sharing buff. The
 * teammates' parts are dealt here at once, with label, death step and statistics, while the main
 * target's part is only returned for the caller to land. Without a buff on the target, or without
 * another sharer, the hit comes back unchanged.
 */
import { WHOLE } from '../../../data/config/shares';
import type { Player3D } from '../../fighter/player3D';
import { isPlayerHasInjureShareBuff } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { fightOf } from '../util/people';
import { handleFightRecord } from '../util/statistics';
import { handlePeopleAfterInjure } from './death';
import { FightTextUtil } from './fightTextUtil';
import { BeInjureType, NORMAL_ATTACK_ID, type ValueStruct } from './hitRecords';
import { handlePlayerBeInjure } from './hpCut';

export interface InjureShareInput {
  /** None for a normal attack. */
  vs: ValueStruct | null;
  injureSource: Player3D;
  cutHp: number;
  mainTarget: Player3D;
  beInjureType: number;
}

export interface InjureShareOutput {
  /** What the main target keeps. */
  cutHp: number;
}

export interface InjureShareStruct {
  player: Player3D;
  /**
   * Of 10000, and taken from this sharer's own buff, so sharers of one hit can lose different
   * amounts.
   */
  injureShareReducePer: number;
}

/**
 * The main target counts as one more head: 900 damage with 2 others is 300 each, and a reduction
 * of 2000 leaves 240 of it.
 */
const shareOf = (damage: number, others: number, reducePer: number) =>
  (damage / (others + 1)) * (1 - reducePer / WHOLE);

/** Splits a hit evenly among the teammates that carry a sharing buff, if its target carries one. */
export function handleInjureShare(input: InjureShareInput): InjureShareOutput {
  const { mainTarget, cutHp } = input;
  const [shares, reducePer] = isPlayerHasInjureShareBuff(mainTarget);
  if (!shares) return { cutHp };
  const sharers: InjureShareStruct[] = [];
  const team = fightOf(mainTarget)?.field.getPlayerManager().getAllTeamPlayerButSelf(mainTarget);
  for (const player of team ?? []) {
    const [sharesToo, injureShareReducePer] = isPlayerHasInjureShareBuff(player);
    if (sharesToo) sharers.push({ player, injureShareReducePer });
  }
  if (!sharers.length) return { cutHp };
  handleTeammateInjureShare(input, sharers);
  // Left unrounded, since the callers round down after the transfer that follows.
  return { cutHp: shareOf(cutHp, sharers.length, reducePer) };
}

export function handleTeammateInjureShare(input: InjureShareInput, sharers: readonly InjureShareStruct[]) {
  const { injureSource: source, beInjureType } = input;
  for (const { player, injureShareReducePer } of sharers) {
    const part = Math.floor(shareOf(input.cutHp, sharers.length, injureShareReducePer));
    const applied = handlePlayerBeInjure(player, part, source, beInjureType, false);
    fightLog(player, () => `shares a hit on ${input.mainTarget.getDebugName()}, and takes ${applied}`);
    FightTextUtil.showInjureText(source.teamID, player, applied, false);
    // The fight and the statistics get the whole part, though applied is smaller when this
    // teammate's damage is partly delayed.
    fightOf(player)?.onPeopleBeInjure(player, part);
    handlePeopleAfterInjure(source, player, beInjureType !== BeInjureType.NormalAttack, NORMAL_ATTACK_ID);
    handleFightRecord(part, source, player, input.vs?.isPercentInjureFromTargetHp ?? false);
  }
}
