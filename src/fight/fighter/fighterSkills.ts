import type { AttackEvent, BaseEvent } from '../../framework/gamelib/machineEvents';
import { CPUBaseTS } from '../rules/control/cpuBaseTS';
import { UseSkillParam } from '../rules/damage/hitRecords';
import { PlayerSkillSelector } from './managers';
import type { Player3D } from './player3D';
import type { SkillInfoD3 } from './skillInfoD3';
import { SkillScope } from './skillScope';

const BIG_SKILL_KIND = 7;

type Decision = (use: UseSkillParam, event: AttackEvent) => void;

/** What a fighter can strike with. Its actions tell when a blow lands; its controller decides what comes of it. */
export class FighterSkills {
  private readonly m_skillSelector: PlayerSkillSelector;
  private readonly m_skillScope = new SkillScope();
  private m_decideFuncDic: Partial<Record<number, Decision>> = {};

  constructor(private readonly fighter: Player3D) {
    this.m_skillSelector = new PlayerSkillSelector(fighter);
  }

  getSkillSelector(): PlayerSkillSelector {
    return this.m_skillSelector;
  }

  getSkillScope(): SkillScope {
    return this.m_skillScope;
  }

  /** After `setCPU`. Kinds 1 to 3 are the normal attacks, 4 to 6 the specials, 7 the big skill. */
  makeDecideFuncDic() {
    const cpu = this.fighter.getCPU();
    if (!(cpu instanceof CPUBaseTS)) return;
    this.m_decideFuncDic = {
      1: (use, event) => cpu.onDecideAttack1WithEvent(use, event),
      2: (use, event) => cpu.onDecideAttack2WithEvent(use, event),
      3: (use, event) => cpu.onDecideAttack3WithEvent(use, event),
      4: (use, event) => cpu.onDecideSp1WithEvent(use, event),
      5: (use, event) => cpu.onDecideSp2WithEvent(use, event),
      6: (use, event) => cpu.onDecideSp3WithEvent(use, event),
      7: (use, event) => cpu.onDecideSkill3WithEvent(use, event),
    };
  }

  useSkill(isNormalAttack: boolean, kind: number, event: AttackEvent) {
    const { fighter } = this;
    if (fighter.isDeleted || fighter.isDie() || fighter.getFightData().thanatosis) return;
    this.m_decideFuncDic[kind]?.(this.makeSkillUse(isNormalAttack, kind), event);
  }

  makeSkillUse(isNormalAttack = false, kind = BIG_SKILL_KIND): UseSkillParam {
    const { targets } = this.fighter;
    const use = new UseSkillParam();
    use.isNormalAttack = isNormalAttack;
    use.useSkillEnum = kind;
    use.self = this.fighter;
    use.mainTarget = isNormalAttack ? targets.getBlowTarget() : targets.getMainTarget();
    use.secondTarget = targets.getSecondTarget();
    return use;
  }

  /** The anger is spent by now, so the choice only tells whether the fighter has skills at all. */
  _useSkillOnBigSkill(choice: SkillInfoD3 | null, event: AttackEvent) {
    if (choice) this.useSkill(false, BIG_SKILL_KIND, event);
  }

  onCautionBoxEvent(event: BaseEvent) {
    this.m_skillScope.add(event.getID());
  }

  onDelete() {
    this.m_skillSelector.onDelete();
    this.m_skillScope.onDelete();
  }
}
