import { FightUtil } from '../../rules/util/fightUtil';
import type { Player3D } from '../player3D';

/** Lets a collision handle ask the map of a fighter's fight. */
export class RunICollision {
  private m_player: Player3D | null = null;

  setPlayer(player: Player3D | null) {
    this.m_player = player;
  }

  isUnAccessible(x: number, z: number): boolean {
    return this.m_player !== null && FightUtil.isMapColliderHereFight(this.m_player.getFight(), x, z);
  }
}
