/*
 * Plays a stage's boss fight through the referee, one round for each troop of the player, and sums
 * the rounds up as a result with the facts on damage. The rounds stop after the first loss, so it
 * is enough to ask whether each round that was played was won.
 */
import { q_expedition_mon_build, q_mgroup } from '../../src/data/config/monsterTables';
import { numberPairs } from '../../src/framework/utils/text';
import { zoneId } from '../content/zones';
import { referee, type Verdict } from '../referee';
import type { Facts } from './fights';
import type { Turn } from './handlers';
import { exactSide } from './matches';

const PLAYER = 1;

/** Fights the boss of a stage in the player's place. */
export function judgeBoss(
  turn: Turn,
  stage: number,
  troops: readonly number[],
  stuckMinutes: number,
): { isWon: boolean; facts: Facts } {
  const rounds = bossRounds(turn, stage, troops, stuckMinutes);
  const injureRecordList = rounds.map(({ replay }) => replay.otherMsg.injureRecord ?? []);
  return {
    isWon: rounds.every(({ winner }) => winner === PLAYER),
    facts: { otherMsg: JSON.stringify({ injureRecordList }), ...bestHero(rounds) },
  };
}

/** Troop after troop, until one loses. */
export function bossRounds(
  { player, world }: Turn,
  stage: number,
  troops: readonly number[],
  stuckMinutes: number,
): Verdict[] {
  const boss = q_expedition_mon_build.get(stage);
  const enemies = numberPairs(boss?.q_mon_info);
  const challenger = { level: player.level, vipLv: player.vip, stuckMinutes };
  const rounds: Verdict[] = [];
  // Without a q_troopNum the slice keeps all the troops.
  for (const [round, troop] of troops.slice(0, boss?.q_troopNum).entries()) {
    // Round 0 meets the first entry of the boss's list, round 1 the second; rounds past its end
    // meet the first again.
    const [group, level, factor] = enemies[round] ?? enemies[0];
    // A pair of 12 and 3 becomes three monsters of model 12. A missing count means one.
    const monsters = numberPairs(q_mgroup.find(group)?.q_monGroup).flatMap(([model, count = 1]) =>
      model > 0 ? Array.from({ length: count }, () => ({ model, level, factor })) : [],
    );
    const verdict = referee({
      team1: exactSide(player, troop),
      team2: { monsters },
      seed: world.roll(1e9),
      zone: zoneId('copyExped'),
      place: stage,
      challenger,
    });
    rounds.push(verdict);
    if (verdict.winner !== PLAYER) break;
  }
  return rounds;
}

function bestHero(rounds: readonly Verdict[]): Facts {
  // The entries of all rounds stand side by side and aren't added up by hero, so the best is the
  // highest single entry.
  const own = rounds.flatMap(({ statistics }) => statistics).filter(({ teamID }) => teamID === PLAYER);
  const [best] = own.toSorted((a, b) => b.injure - a.injure);
  if (!best?.godID) return {};
  // Rounded only after adding: 10.6 and 10.6 make 21, not 20.
  const allDmg = own.reduce((sum, { injure }) => sum + injure, 0);
  return { mvpGodId: best.godID, mvpGodDmg: Math.floor(best.injure), allDmg: Math.floor(allDmg) };
}
