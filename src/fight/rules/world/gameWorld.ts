/*
 * Steps the fighters of one fight in a frame loop that runs from beginLoop to onDelete. A fighter
 * slides first, then the lock of his big skill counts down, then his timers run and he thinks and
 * acts, so he decides from the place he has slid to. The systems read the fight through this
 * world.
 */
import { clock } from '../../../platform/clock';
import type { BaseFight } from '../../base/baseFight';
import { OperateBigSkillCDSystem, PlayerDataSystem, SlideSystem } from './systems';

/** Advances every fighter of a fight once a frame. */
export class GameWorld {
  readonly slideSystem = new SlideSystem(this);
  readonly operateBigSkillCDSystem = new OperateBigSkillCDSystem(this);
  readonly playerDataSystem = new PlayerDataSystem(this);

  constructor(public fight: BaseFight | null) {}

  beginLoop() {
    clock.frameLoop(1, this, this.step);
  }

  onDelete() {
    // Needs the same object and method that beginLoop gave to the clock.
    clock.clear(this, this.step);
    this.fight = null;
  }

  private step() {
    // Held locally, since onDelete may empty the field in the middle of the loop.
    const { fight } = this;
    if (!fight || fight.isDeleted) return;
    for (const player of fight.field.getPlayerManager().members()) {
      // a fighter's step may end the fight
      if (fight.isDeleted) return;
      if (!player) continue;
      this.slideSystem.update(player);
      this.operateBigSkillCDSystem.update(player.comOperateBigSkillCD);
      this.playerDataSystem.update(player);
    }
  }
}
