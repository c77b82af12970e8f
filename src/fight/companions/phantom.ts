import type { Player3D } from '../fighter/player3D';
import { Companion } from './companion';

/** A copy of a fighter that fights for whoever controls it, and goes with him. */
export class Phantom extends Companion {
  /** Its number among those of its controller. */
  id = 0;
  private m_controlPlayer: Player3D | null = null;

  setControlPlayer(controller: Player3D | null) {
    this.m_controlPlayer = controller;
  }

  protected leaveOwner() {
    const controller = this.m_controlPlayer;
    if (!controller) return;
    // no skill is to fire into a fight that is being taken apart
    if (this.m_player && !controller.getFight().isDeleted)
      controller.getCPU()?.onPhantomDiePre(this.m_player);
    controller.getFight().recorder?.onPhantomGone(controller, this.id);
    controller.getPhantomManager()?.remove(this);
    this.m_controlPlayer = null;
  }
}
