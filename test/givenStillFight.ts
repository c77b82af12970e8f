import { expect, it } from 'vitest';
import { q_buffs, q_skills } from '../src/data/config/skillTables';
import type { Player3D } from '../src/fight/fighter/player3D';
import { SkillParamEx } from '../src/fight/rules/damage/hitRecords';
import type { BuffRow, SkillRow } from '../src/fight/rules/rows';
import { makeStatus } from '../src/fight/rules/statuses/makeStatus';
import { Status706 } from '../src/fight/rules/statuses/status706';
import { setRandom } from '../src/framework/random';
import { given } from './given';
import { givenFight } from './givenFight';

export const HP = 10000;
export const SKILL = 990001;

/** Always takes effect, with a fixed value of 1000. */
const SURE = { q_conditionP: 10000, q_effectFormula: 1, q_fixed: 1000 };
const PLAIN_BUFF = { ...SURE, q_main_effect: 100, q_Tvalue: 5, q_triggerTarget: 2 };

/** 1 to 6 do nothing. */
export const Buff = { Sealing: 11, Debuff: 12, Unmovable: 13, Stacking: 14, Bomb: 15 } as const;

const BUFFS: Partial<BuffRow>[] = [
  ...[1, 2, 3, 4, 5, 6].map(q_id => ({ q_id })),
  { q_id: Buff.Sealing, q_typeB: 11, q_is_debuff: 1 },
  { q_id: Buff.Debuff, q_type: 1000, q_is_debuff: 1 },
  { q_id: Buff.Unmovable, q_main_effect: 603 },
  { q_id: Buff.Stacking, q_overlapMode: 1, q_overlapMax: 9 },
  { q_id: Buff.Bomb, q_is_debuff: 1 },
];

/** No luck, no elements and no bonuses: what is dealt arrives as it is. */
const NEUTRAL = [
  'getCritRate',
  'getElement',
  'getDefence',
  'getDmgAddRate',
  'getCureUpRate',
  'getNegUpRate',
  'getAntiNegRate',
];

export function setAttributes(fighter: Player3D, values: Record<string, number>) {
  for (const [name, value] of Object.entries(values))
    Object.assign(fighter.fightDataGetter!, { [name]: () => value });
}

/**
 * `a`, `b` and `c` against `x`, `y` and `z`, who do nothing by themselves. Each has 10000 HP and no anger of 1000.
 * Scripts are run by `a` on `x`.
 */
export function givenStillFight(moreBuffs: Partial<BuffRow>[] = []) {
  const { fight, team1, team2, pass, errors } = givenFight({
    team1: [1001, 1003, 1005],
    team2: [1007, 1008, 1011],
  });
  fight.pauses.stopPlayerUpdate = true;
  const all = [...team1, ...team2];
  const [a, b, c, x, y, z] = all;
  const place = (fighter: Player3D, attack: number, atX: number, atZ: number) => {
    fighter.getCPU()!.clearWaitStatus();
    fighter.getCPU()!.clearContinuousPassiveSkill();
    fighter.getBuffManager()!.clearAllBuff();
    fighter.getFightData().additions.clearAddAttr();
    setAttributes(fighter, Object.fromEntries(NEUTRAL.map(name => [name, 0])));
    setAttributes(fighter, { getAttack: attack, getBaseDmgReduceToHpMax: 0 });
    fighter.health.getBaseHpMax = () => HP;
    fighter.health.setHp(HP);
    fighter.anger.setSpData(1000);
    fighter.anger.setSp(0);
    fighter.setPosition(atX, 0, atZ);
  };
  place(a, 1000, 0, 0);
  place(b, 500, -4, 0);
  place(c, 500, -20, 0);
  place(x, 100, 12, 0);
  place(y, 300, 14, 3);
  place(z, 200, 24, 0);

  given(q_buffs, [...q_buffs.values(), ...[...BUFFS, ...moreBuffs].map(row => ({ ...PLAIN_BUFF, ...row }))]);
  given(q_skills, [...q_skills.values(), { ...SURE, q_id: SKILL, q_type: 2, q_main_effect: 901 }]);
  const skill = q_skills.get(SKILL)!;
  const event = new SkillParamEx({ cutHp: 1000, attacker: y });
  const status = makeStatus(901).setParam(a, x, skill);
  status.addStatusParam('paramEx', event);

  return {
    ...{ fight, pass, a, b, c, x, y, z, skill, event, status },
    /** What has been logged as an error, which then does not fail the test. */
    takeErrors: () => errors.splice(0),
    /** A skill row that differs from the script's in these fields. */
    row: (fields: Partial<SkillRow>): SkillRow => ({ ...skill, ...fields }),
    give: (buffId: number, target: Player3D, user = target) =>
      Status706.handleSingleBuffToTarget(buffId, user, target, target),
    /** Every number that chance draws from now on. */
    draws: (value: number) => setRandom(() => value),
    names: (fighters: readonly (Player3D | null)[]) =>
      fighters.map(one => 'abcxyz'[all.indexOf(one!)] ?? '?').join(''),
  };
}

export type StillFight = ReturnType<typeof givenStillFight>;

export const lost = (...fighters: Player3D[]) =>
  fighters.map(one => one.health.getHpMax() - one.health.getHp());
export const buffsOn = (...fighters: Player3D[]) =>
  fighters.map(one =>
    one
      .getBuffManager()!
      .getBuffListArray()
      .map(buff => buff.getBuffs().q_id),
  );
export const dataOf = (fighter: Player3D) => fighter.getFightData().skillData;
export const slideOf = ({ comSlide }: Player3D) =>
  comSlide.m_slideUpdateRun ? [comSlide.slideToX, comSlide.slideToZ, comSlide.m_speedFactor] : null;

export type ScriptCase = readonly [
  script: string,
  before: ((scene: StillFight) => unknown) | null,
  after: (scene: StillFight) => unknown,
  expected: unknown,
];

/** One test for each case, and one that none of the commands is left without a case. */
export function testScripts(commands: object, cases: readonly ScriptCase[]) {
  it.each(cases)('%s (case %#)', (script, before, after, expected) => {
    const scene = givenStillFight();
    before?.(scene);
    scene.status.doScript(script);
    expect(after(scene)).toEqual(expected);
  });

  it('has a case for every command', () => {
    const used = new Set(cases.flatMap(([script]) => script.split(/[{},;:]/)));
    expect(Object.keys(commands).filter(key => !used.has(key))).toEqual([]);
  });
}
