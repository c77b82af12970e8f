import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import type { BaseFight } from './baseFight';

/** Everybody uses what he has for the start of a fight, once: when it begins, or when he comes before its end. */
export class OpeningSkills {
  /** Those who have had theirs; nobody before the fight has begun. */
  private opened: WeakSet<Player3D> | null = null;

  constructor(private readonly fight: Pick<BaseFight, 'field' | 'm_checkedFightOver'>) {}

  get hasBegun(): boolean {
    return !!this.opened;
  }

  begin() {
    this.opened ??= new WeakSet();
  }

  /** For another battle on the same scene. */
  restart() {
    this.opened = null;
  }

  handleGodSkillAfterBeginFight() {
    this.begin();
    for (const fighter of this.fight.field.getPlayerManager()?.getAllPeopleExcept(null, SUMMONED_TOO) ?? [])
      this.open(fighter);
  }

  open(fighter: Player3D) {
    if (!this.opened || this.fight.m_checkedFightOver || this.opened.has(fighter) || fighter.isDeleted)
      return;
    this.opened.add(fighter);
    fighter.getCPU()?.onBeginFight();
  }
}
