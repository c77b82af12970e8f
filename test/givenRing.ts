import { q_god, q_god_lv } from '../src/data/config/godTables';
import { q_buffs, q_lvpre, q_skills } from '../src/data/config/skillTables';
import { TEAM_ENEMY, TEAM_MY, WSkillsUtil } from '../src/fight/constants';
import { GameMessageHandler } from '../src/fight/entry/gameMessageHandler';
import type { FightDataGetterPlayer } from '../src/fight/fighter/getters/fightDataGetterPlayer';
import { GodBuilder } from '../src/fight/fighter/godBuilder';
import type { Player3D } from '../src/fight/fighter/player3D';
import { FightMessageHandler } from '../src/fight/rules/damage/fightMessageHandler';
import { FightMessageParam, UseSkillEnum, UseSkillParam } from '../src/fight/rules/damage/hitRecords';
import type { BuffRow, SkillRow } from '../src/fight/rules/rows';
import { Status706 } from '../src/fight/rules/statuses/status706';
import { setRandom } from '../src/framework/random';
import { GodInfo } from '../src/protocol/godRecords';
import { PlayerAbilityInfo } from '../src/protocol/roleRecords';
import { given } from './given';
import { givenField, STEP } from './givenFight';

const MODEL = 1001;
const HP = 10000;

export interface RingSetup {
  /** How many stand in each team. */
  team1?: number;
  team2?: number;
  /** The only rows of their tables. Unless they say otherwise they are passive, certain and of a fixed value. */
  skills?: readonly Partial<SkillRow>[];
  buffs?: readonly Partial<BuffRow>[];
}

export type Ring = ReturnType<typeof givenRing>;

/**
 * Equal fighters with round numbers who do nothing by themselves, for tests of single rules: 10000 hit points, an
 * attack and a K of 1000, no defence, no misses, no criticals, no anger. `a` and `b` are the first of each team.
 */
export function givenRing({ team1 = 1, team2 = 1, skills = [], buffs = [] }: RingSetup = {}) {
  const field = givenField();
  const always = { q_conditionP: 10000, q_effectFormula: 1 };
  given(
    q_skills,
    skills.map(row => ({ ...always, q_type: WSkillsUtil.T_Passive, ...row })),
  );
  given(
    q_buffs,
    buffs.map(row => ({ ...always, q_main_effect: 100, q_Tvalue: 60, q_triggerTarget: 2, ...row })),
  );
  given(q_god, [
    {
      ...q_god.get(MODEL),
      q_job: 1,
      q_startAnger: 0,
      q_angerSpeed: 0,
      q_maxAnger: 1000,
      q_attAnger_target: 100,
    },
  ]);
  given(q_god_lv, [{ q_id: 1, q_defend_param: '0,1000;1,1000' }]);
  given(q_lvpre, []);

  const fight = GameMessageHandler.Instance.startTempFight('test', undefined)!;
  field.pass(2 * STEP);
  const teamOf = (teamID: number, size: number) =>
    Array.from({ length: size }, (_, i) => {
      const abilityInfo = Object.assign(new PlayerAbilityInfo(), {
        maxHp: BigInt(HP),
        attack: 1000,
        hitRate: 10000,
      });
      const info = Object.assign(new GodInfo(), {
        godId: BigInt(10 * teamID + i),
        modelId: MODEL,
        level: 1,
        abilityInfo,
      });
      const god = GodBuilder.buildGod(fight, info, i + 1, teamID);
      god.setPosition(5 * i, 0, teamID === TEAM_MY ? 10 : -10);
      return god;
    });
  const teams = { team1: teamOf(TEAM_MY, team1), team2: teamOf(TEAM_ENEMY, team2) };

  /** Type and value of every label that has risen. */
  const labels: [number, number][] = [];
  fight.field.getFightLabelManager().handleFightLabel = ({ type, value }) => void labels.push([type, value]);
  return { ...field, ...teams, fight, labels, a: teams.team1[0], b: teams.team2[0] };
}

export type Attributes = {
  [Name in keyof FightDataGetterPlayer]?: FightDataGetterPlayer[Name] extends (
    ...args: never[]
  ) => infer Value
    ? Value
    : never;
};

/** Fixes final attributes by the names of their getters. */
export function fix(fighter: Player3D, attributes: Attributes): Player3D {
  for (const [name, value] of Object.entries(attributes))
    Object.assign(fighter.fightDataGetter!, { [name]: () => value });
  return fighter;
}

/** Every roll from now on. */
export const dice = (roll: number) => setRandom(() => roll);

export const lost = (fighter: Player3D) => HP - fighter.health.getHp();

/** The first step of a normal attack lands. */
export function attack(self: Player3D, target: Player3D) {
  const use = Object.assign(new UseSkillParam(), {
    self,
    isNormalAttack: true,
    useSkillEnum: UseSkillEnum.Attack1,
  });
  FightMessageHandler.Instance.handleFightMessage(new FightMessageParam(use, target));
}

/** Gives a buff as a skill does, and answers the one of that id that the fighter then carries. */
export function wear(carrier: Player3D, buffId: number, user = carrier) {
  Status706.handleSingleBuffToTarget(buffId, user, carrier, carrier);
  return carrier.getBuffManager().getBuff(buffId)!;
}
