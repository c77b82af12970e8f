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
    if (!source.isDeleted && !source.isDie()) source.getCPU()?.onPetBBDie();
    source.getBBManager()?.remove(this);
    this.m_fromPlayer = null;
  }
}
