import { isPointLegal, makePointLegal } from '../../../d3/core/groundPoints';
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { PointXZ } from '../../../d3/core/pointXZ';
import { WMath } from '../../../framework/gamelib/wMath';
import { MathUtils } from '../../../framework/mathUtils';
import { StateMachineHelper } from '../../fighter/animation/stateMachineHelper';
import type { Player3D } from '../../fighter/player3D';
import { FightFunc } from '../damage/fightFunc';
import { RunMapKey } from '../statuses/scriptKeys';
import { buffIgnoreControlAction } from '../util/buffQueries';
import { fightOf, isGone, tellEveryone } from '../util/people';
import { getEnemyCenterPoint } from '../util/places';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import { canBeMoved, jump, ringPoint, slide } from './forcedMoves';
import { listOf, type Place, totemOf } from './steps';

// Commands that move fighters by force.

const DEFAULT_SPEED = 90;
const DEFAULT_RADIUS = 3;
/** By the type of `forceMoveTargetSpecial`: what becomes of the target's offset from the owner. */
const OFFSET_FACTORS: Readonly<Record<number, number | undefined>> = { 1: 1, 2: 1.5 };

/** The search for a place to shoot from makes one pass for every two units of range, down to this. */
const LEAST_RANGE = 4;
const RANGE_STEP = 2;
const POINTS_IN_PASS = 13;
const ANGLE_STEP = 30;

/** The owner jumps to the free point at its range from its main target that is farthest from the enemies. */
export function flashToBestShootPos(status: Scripted) {
  const self = status.getSelf();
  const fight = fightOf(self);
  const target = self.targets.getMainTarget();
  if (!fight || !target) return;
  const radius = self.mind.getAttackRange();
  const enemies = getEnemyCenterPoint(self);
  const here = new PointXZ(self.getX(), self.getZ());
  const there = new PointXZ(target.getX(), target.getZ());

  let best: PointXZ | undefined;
  let farthest = -1;
  let angle = WMath.randomInt(0, 360);
  for (let pass = radius; pass >= LEAST_RANGE; pass -= RANGE_STEP) {
    for (let i = 0; i < POINTS_IN_PASS; i++) {
      // The stepped sine knows only one turn.
      angle = MathUtils.formatAngle(angle + ANGLE_STEP * i);
      const { x, y: z } = MathUtils.getCirclePoint(there.x, there.z, radius, angle);
      const distance = PlayerUtil.distance(x, z, enemies.x, enemies.z);
      if (distance <= farthest || !isPointLegal({ x, z }, here, fight)) continue;
      best = new PointXZ(x, z);
      farthest = distance;
    }
  }
  if (!best) return;
  const { x, z } = makePointLegal(best, there, fight);
  jump(self, x, z);
  self.targets.lookAtTarget(target, true);
}

/** radius: pulls the target that near. */
export function forceMoveTargetToSelfRound(status: Scripted, param: Param) {
  const target = status.getTarget();
  if (!canBeMoved(target)) return;
  slide(target, ringPoint(status.getSelf(), numberOf(param) || DEFAULT_RADIUS, target), speedOf(status));
}

/** radius|milliseconds */
export function addMoveActionToTotem(status: Scripted, param: Param) {
  const totem = totemOf(status.getSelf());
  if (totem) gatherAround(totem, status, param);
}

/** radius|milliseconds */
export function addMoveActionToSelfRound(status: Scripted, param: Param) {
  gatherAround(status.getSelf(), status, param);
}

/** 1 or 2: the target is pushed along with the owner's own slide. */
export function forceMoveTargetSpecial(status: Scripted, param: Param) {
  const self = status.getSelf();
  const target = status.getTarget();
  const factor = OFFSET_FACTORS[numberOf(param)];
  if (!factor || !canBeMoved(target)) return;
  const { slideToX, slideToZ, m_speedFactor } = self.comSlide;
  const x = slideToX + factor * (target.getX() - self.getX());
  const z = slideToZ + factor * (target.getZ() - self.getZ());
  slide(target, { x, z }, m_speedFactor);
}

export function strikeupTarget(status: Scripted) {
  strikeupTargetImpl(status.getTarget());
}

export function strikeupList(status: Scripted) {
  for (const target of listOf(status)) strikeupTargetImpl(target);
}

function strikeupTargetImpl(target: Player3D | null) {
  // One whom the same script has just killed would get up again.
  if (!canBeMoved(target) || isGone(target)) return;
  StateMachineHelper.forceEnterIdle(target.motion.getStateMachine());
  StateMachineHelper.enterStrikeUp(target.motion.getStateMachine());
  tellEveryone(target, cpu => cpu.onSeePeopleBeStrikeUp(target));
}

/** The first of the list who cannot be moved saves those after it too. */
function gatherAround(centre: Place, status: Scripted, param: Param) {
  const [radius = 0, time = 0] = numbersOf(param);
  for (const fighter of status.m_playerList) {
    if (buffIgnoreControlAction(fighter)) return;
    const { x, z } = ringPoint(centre, radius > 0 ? radius : DEFAULT_RADIUS, fighter);
    FightFunc.addSingleSlideAction(fighter, x, z, speedOf(status), time, true);
  }
}

const speedOf = (status: Scripted) => status.getRunMap().get(RunMapKey.forceMoveTargetSpeed) || DEFAULT_SPEED;
