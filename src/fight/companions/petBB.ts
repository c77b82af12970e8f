import type { Player3D } from '../fighter/player3D';
import { Companion } from './companion';

/** A monster that fights beside whoever summoned it. */
export class PetBB extends Companion {
  private m_fromPlayer: Player3D | null = null;

  setFromPlayer(source: Player3D | null) {
    this.m_fromPlayer = source;
  }

  protected leaveOwner() {
    const source = this.m_fromPlayer;
    if (!source) return;
    // no skill is to fire into a fight that is being taken apart
    if (!source.isDeleted && !source.isDie() && !source.getFight().isDeleted) source.getCPU()?.onPetBBDie();
    source.getBBManager()?.remove(this);
    this.m_fromPlayer = null;
  }
}
