import { AvatarRenderer3D } from '../../d3/object/avatarRenderer3D';
import { WMath } from '../../framework/gamelib/wMath';
import { clock } from '../../platform/clock';
import { PointXZ, TEAM_MY } from '../constants';
import { DynamicFormation } from '../fighter/dynamicFormation';
import type { Player3D } from '../fighter/player3D';
import { handleSingleGodDisplayEffect, hideLastLightEffect, preloadGodSkill } from '../rules/util/effects';

/** How gods come onto the field. */
export const DisplayEffect = { none: 0, inTurn: 1, together: 2 } as const;

/** Milliseconds between two gods who appear in turn, and from the start of an effect until its god stands in it. */
const TURN = 250;
const ARRIVAL = 100;
/** So far from the map's middle stands one whose place can't be reached. */
const STRAY = 10;

/** Places gods in their formation around a point, and dresses them. */
export function handleGodsPos(gods: readonly Player3D[], displayEffect: number, x: number, z: number) {
  hideLastLightEffect(gods);
  for (const [index, god] of gods.entries()) {
    const fight = god.getFight();
    const spot = spotOf(god, x, z);
    const stand = () => {
      if (!god.isDeleted) god.setPosition(spot.x, 0, spot.z);
    };
    const appear = () => {
      if (god.isDeleted) return;
      clock.once(ARRIVAL, fight, stand);
      handleSingleGodDisplayEffect(god, fight, spot.x, spot.z, god.teamID === TEAM_MY, null);
    };
    if (displayEffect === DisplayEffect.inTurn) clock.once(TURN + TURN * index, fight, appear);
    else if (displayEffect === DisplayEffect.together) clock.once(1, fight, appear);
    else stand();
  }
  loadNextGodCloth(gods, 0);
}

/** One model loads at a time, so that the first god is there soon. */
export function loadNextGodCloth(gods: readonly Player3D[], index: number) {
  const fight = gods[0]?.getFight();
  if (!fight || fight.isDeleted) return;
  clock.frameOnce(1, fight, () => {
    if (index === 1 && gods[0].teamID === TEAM_MY) clock.frameOnce(1, fight, () => preloadGodSkill(gods));
    const god = gods[index];
    if (!god) return;
    const renderer = god.isDeleted ? null : god.look.getAvatarRenderer();
    const next = () => {
      renderer?.off(AvatarRenderer3D.EVENT_LOAD_3_OVER, next);
      renderer?.off('deleted', next);
      loadNextGodCloth(gods, index + 1);
    };
    if (!renderer) {
      next();
      return;
    }
    renderer.once(AvatarRenderer3D.EVENT_LOAD_3_OVER, next);
    renderer.once('deleted', next);
    god.look.dressTryOnCloth();
  });
}

function spotOf(god: Player3D, x: number, z: number): PointXZ {
  const spot =
    god.teamID === TEAM_MY
      ? DynamicFormation.getTeam1Pos(x, z, god.teamPos)
      : DynamicFormation.getTeam2Pos(x, z, god.teamPos);
  if (god.getFight().field.getMapManager().canReach(x, z, spot.x, spot.z)) return spot;
  return new PointXZ(WMath.randomInt(-STRAY, STRAY), WMath.randomInt(-STRAY, STRAY));
}
