import { isMapColliderHereFight } from '../../rules/util/places';
import type { Player3D } from '../player3D';

/** Lets a collision handle ask the map of a fighter's fight. */
export class RunICollision {
  private m_player: Player3D | null = null;

  setPlayer(player: Player3D | null) {
    this.m_player = player;
  }

  isUnAccessible(x: number, z: number): boolean {
    return this.m_player !== null && isMapColliderHereFight(this.m_player.getFight(), x, z);
  }
}
