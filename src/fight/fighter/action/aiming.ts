import { isSeal } from '../../rules/util/buffQueries';
import type { Player3D } from '../player3D';

// How walking and striking both choose their target. They differ in the reach alone.

export function isFeignDeath(target: Player3D): boolean {
  return target.getFightData().thanatosis || target.health.noHp();
}

/** The reach counts from the fighter's middle to the target's rim. */
export function isOutOfReach(self: Player3D, target: Player3D, reach: number): boolean {
  const dx = self.getX() - target.getX();
  const dz = self.getZ() - target.getZ();
  return dx * dx + dz * dz > (reach + target.motion.getPeopleColliderRange()) ** 2;
}

/** Sets the fighter's target and gives it. A lock that can't be followed is cleared, and gives none this time. */
export function chooseTarget(self: Player3D, reach: number): Player3D | null {
  const locked = self.targets.getLockTarget();
  if (locked) {
    if (locked.targets.getSelfCanBeTarget() || self.targets.isMislead(locked) || isSeal(self, locked)) {
      self.targets.setTarget(locked);
      return locked;
    }
    self.targets.setLockTarget(null);
    return null;
  }
  const main = self.targets.getMainTarget();
  if (main && stands(self, main, reach)) return main;
  const next = self.getCPU()?.getTargetHandle().getAtkTarget() ?? null;
  self.targets.setTarget(next);
  return next;
}

function stands(self: Player3D, target: Player3D, reach: number): boolean {
  return (
    !isFeignDeath(target) &&
    !target.isDeleted &&
    (target.teamID === self.teamID) === self.targets.attacksTeammates() &&
    !isOutOfReach(self, target, reach) &&
    target.targets.getSelfCanBeTarget() &&
    !self.targets.isMislead(target) &&
    !isSeal(self, target) &&
    target.targets.canBeForMainTarget(self)
  );
}
