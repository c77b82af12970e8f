import { UpdateCore } from '../../d3/core/updateCore';
import { WSTimer } from '../../d3/core/wsTimer';
import type { Player3D } from '../fighter/player3D';

/** The milliseconds of this frame by which lifetimes count: at the normal speed they are those of a wall clock. */
export const lifeDelta = () => WSTimer.delta() / WSTimer.resetSpeed;

/** Watches over a summoned fighter, and takes it off the field when it is dead or its time is over. */
export abstract class Companion {
  isDeleted = false;
  protected m_player: Player3D | null = null;
  /** Milliseconds that are left; 0 or less for no limit. */
  private m_aliveTime = 0;

  constructor() {
    UpdateCore.Instance.add(this);
  }

  setAliveTime(ms: number) {
    this.m_aliveTime = ms;
  }

  setPlayer(fighter: Player3D) {
    this.m_player = fighter;
  }

  /** None once it is deleted. */
  getPlayer(): Player3D | null {
    return this.m_player;
  }

  begin() {
    this.m_player?.mind.initLogicFSM();
  }

  onUpdate() {
    const fighter = this.m_player;
    if (!fighter) return;
    // one that nobody owns hears of its fight's end in no other way
    if (fighter.isDeleted || fighter.getFight().isDeleted) this.onDelete();
    else if (fighter.getFight().scene.isMapMaskShowing()) return;
    else if (fighter.isDie()) this.onDelete();
    else if (this.m_aliveTime > 0) {
      this.m_aliveTime -= lifeDelta();
      if (this.m_aliveTime <= 0) this.onDelete();
    }
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    UpdateCore.Instance.remove(this);
    this.leaveOwner();
    const fighter = this.m_player;
    this.m_player = null;
    if (!fighter) return;
    fighter.onDelete();
    const fight = fighter.getFight();
    if (!fight.isDeleted) fight.field.getPlayerManager()?.removePlayer(fighter);
  }

  /** Runs while the fighter is still there. */
  protected abstract leaveOwner(): void;
}
