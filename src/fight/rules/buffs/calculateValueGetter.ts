import type { Player3D } from '../../fighter/player3D';
import { FightCalculate } from '../damage/fightCalculate';
import { PreCalculateAttackParam } from '../damage/hitRecords';
import { idsOf, type SkillRow } from '../rows';
import { getSkillsBuffID } from '../statuses/skillValues';
import { getPlayerBuffShield, getPlayerDebuffCount, getPlayerGoodBuffList } from '../util/buffQueries';
import { enemiesOf, fightOf, isSummoned, teamOf } from '../util/people';
import { distanceBetween } from '../util/places';

const NO_LIMIT = -1;

/** The quantities of value formulas that take a damage calculation or a look around, by their value type. */
export class CalculateValueGetter {
  constructor(
    private readonly m_player: Player3D,
    private readonly m_target: Player3D | null,
    private readonly m_skills: SkillRow | null = null,
    private readonly m_preCalculateAttackParam: PreCalculateAttackParam | null = null,
    public m_tempCalDynimacDmgAdd = true,
  ) {}

  /** Skill damage on the target. */
  get1() {
    return this.skillDamage(this.m_preCalculateAttackParam);
  }
  /** The same as if the target had no defence. */
  get3() {
    const settled = new PreCalculateAttackParam();
    settled.ignoreDefence = true;
    return this.skillDamage(settled);
  }

  // the skill's buffs in the team and among the enemies; then their stacks there, and on the target
  get39() {
    return this.skillBuffsOn(teamOf(this.m_player)).length;
  }
  get40() {
    return this.skillBuffsOn(enemiesOf(this.m_player)).length;
  }
  get44() {
    return this.stacksOn(teamOf(this.m_player));
  }
  get45() {
    return this.stacksOn(enemiesOf(this.m_player));
  }
  get48() {
    return this.stacksOn(this.m_target ? [this.m_target] : []);
  }

  // the team's living members of job 1 to 5, and of element 1 to 5
  get50() {
    return this.members('getJob', 1);
  }
  get51() {
    return this.members('getJob', 2);
  }
  get52() {
    return this.members('getJob', 3);
  }
  get53() {
    return this.members('getJob', 4);
  }
  get54() {
    return this.members('getJob', 5);
  }
  get80() {
    return this.members('getElement', 1);
  }
  get81() {
    return this.members('getElement', 2);
  }
  get82() {
    return this.members('getElement', 3);
  }
  get83() {
    return this.members('getElement', 4);
  }
  get84() {
    return this.members('getElement', 5);
  }

  get92() {
    return getPlayerBuffShield(this.m_player);
  }
  /** Blows taken, up to the fighter's limit. */
  get93() {
    const { beInjureCountCounter, skillData } = this.m_player.getFightData();
    return skillData.limit93Value === NO_LIMIT
      ? beInjureCountCounter
      : Math.min(beInjureCountCounter, skillData.limit93Value);
  }
  get94() {
    return this.m_target ? getPlayerGoodBuffList(this.m_target).length : 0;
  }
  get95() {
    return this.m_target ? getPlayerDebuffCount(this.m_target) : 0;
  }
  get96() {
    return this.m_target ? distanceBetween(this.m_player, this.m_target) : 0;
  }
  get98() {
    return this.m_player.getFightData().selfTagCounter;
  }
  get102() {
    return this.m_player.getTotemManager()?.count() ?? 0;
  }
  get103() {
    return this.m_player.getBBManager()?.count() ?? 0;
  }
  /** The target's maximum hit points, up to so many times the attack. */
  get104() {
    return this.upToAttacks(
      this.m_target?.health.getHpMax() ?? 0,
      this.m_player.getFightData().skillData.limit104Value,
    );
  }
  get105() {
    return enemiesOf(this.m_player).length;
  }
  get107() {
    return this.m_player.getFightData().beInjureMax;
  }
  get108() {
    return this.m_player.getFightData().injureCounterAll;
  }
  /** The hit points that the target has lost, up to so many times the attack. */
  get109() {
    const lost = this.m_target ? this.m_target.health.getHpMax() - this.m_target.health.getHp() : 0;
    return this.upToAttacks(lost, this.m_player.getFightData().skillData.limit109Value);
  }
  /** What of the triggering hit goes beyond the target's hit points. */
  get110(hit: { cutHp?: number } | null) {
    return Math.max(0, (hit?.cutHp ?? 0) - (this.m_target?.health.getHp() ?? 0));
  }
  get111() {
    return this.m_player.getPhantomManager()?.count() ?? 0;
  }
  /** The triggering hit as a share of the fighter's maximum hit points. */
  get112(hit: { cutHp?: number } | null) {
    return (hit?.cutHp ?? 0) / this.m_player.health.getHpMax() || 0;
  }

  private skillDamage(preCalculateAttackParam: PreCalculateAttackParam | null): number {
    const fight = fightOf(this.m_player);
    if (!fight) return 0;
    const { enableLvRestrain, enableAccountLvRestrain } = fight.rules;
    return FightCalculate.calInjureSkill(
      {
        self: this.m_player,
        target: this.m_target,
        enableLvRestrain,
        enableAccountLvRestrain,
        preCalculateAttackParam,
      },
      this.m_tempCalDynimacDmgAdd,
    );
  }

  private skillBuffsOn(fighters: readonly Player3D[]) {
    const ids = this.m_skills ? idsOf(getSkillsBuffID(this.m_skills, this.m_player)) : [];
    return fighters.flatMap(fighter => ids.flatMap(id => fighter.getBuffManager()?.getBuff(id) ?? []));
  }

  private stacksOn(fighters: readonly Player3D[]): number {
    return this.skillBuffsOn(fighters).reduce((sum, buff) => sum + buff.getOverlap(), 0);
  }

  private members(read: 'getJob' | 'getElement', value: number): number {
    return teamOf(this.m_player).filter(one => !isSummoned(one) && one.fightDataGetter?.[read]() === value)
      .length;
  }

  private upToAttacks(amount: number, times: number): number {
    return Math.min(amount, (this.m_player.fightDataGetter?.getBaseAttack() ?? 0) * times);
  }
}
