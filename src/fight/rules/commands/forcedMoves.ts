import { PlayerUtil } from '../../../d3/core/playerUtil';
import type { PointXZ } from '../../../d3/core/pointXZ';
import type { Player3D } from '../../fighter/player3D';
import { buffIgnoreControlAction } from '../util/buffQueries';
import type { Place } from './steps';

/** Whether a fighter is there, and not proof against being moved by others. */
export const canBeMoved = (fighter: Player3D | null | undefined): fighter is Player3D =>
  !!fighter && !fighter.isDeleted && !buffIgnoreControlAction(fighter);

/** The point at that distance from a centre, on the fighter's side of it. */
export function ringPoint(centre: Place, radius: number, fighter: Place): PointXZ {
  const angle = PlayerUtil.get360AngleForPlayer(centre.getX(), centre.getZ(), fighter.getX(), fighter.getZ());
  return PlayerUtil.getCircleXZ(centre.getX(), centre.getZ(), radius, angle - 90);
}

/** Other fighters are no obstacle to it. */
export function slide(fighter: Player3D, to: { x: number; z: number }, speed: number) {
  fighter.motion.beginSlideUpdate(to.x, to.z, speed, true);
}

/** Puts a fighter somewhere at once. A slide that he is in would carry him off again, so it ends. */
export function jump(fighter: Player3D, x: number, z: number) {
  fighter.comSlide.m_slideUpdateRun = false;
  fighter.comSlideAction.list.length = 0;
  fighter.setPosition(x, 0, z);
}
