import { ScreenConfig } from '../../core/screenConfig';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { DisplayNode } from '../../platform/node';
import { point3, type StageCamera, UNIT } from './stageCamera';

const COLUMNS = 5;
const CELLS = 10;
const CELL_PITCH = 130;
const MIDDLE = 60;

/** Lays an effect over a cell of a summon's results, `shift` to the right; over a cell that isn't seen it is off. */
export function placeOverGridCell(
  effect: Sprite3D,
  cell: DisplayNode,
  index: number,
  camera: StageCamera,
  shift = 0,
) {
  effect.active = cell.isOnStage && cell.visible;
  if (!effect.active) return;
  const column = index >= 0 && index < CELLS ? index % COLUMNS : 0;
  const middle = cell.localToStage(
    cell.x / CELL_PITCH + MIDDLE - column + shift,
    cell.y / CELL_PITCH + MIDDLE,
  );
  const { x, y } = camera.convertScreenCoordToOrthographicCoord(middle, point3());
  // the layers of scenes are lowered by the notch
  effect.position.set(x, y + ScreenConfig.UIPosYForFringe / UNIT, 0);
}
