import { Scene3D } from '../../engine_ext/scene/scene3D';
import { DisplayNode } from '../../platform/node';
import { center } from './center';

/** The display layers under the fights' own, from back to front. */
const LAYERS = [
  'layerHUDLow',
  'layerGame',
  'layerHUDTop',
  'layerOperation',
  'layerGuide',
  'layerBigSkill',
] as const;

/** So many screens wide and high is the area on which fights take the pointer. */
const REACH = 5;

/** Builds the layers of the fights and lets the player's hand reach the one on screen. */
export class D3Engine {
  /** Once, under the display layer of the fights; width and height are those of the screen. */
  static init(display: DisplayNode, width: number, height: number) {
    if (center.layerPool) return;
    center.layerPool = new Scene3D('layerPool');
    center.layerPool.active = false;
    center.layerPool2D = new DisplayNode();
    center.layerPool2D.visible = false;
    center.layerPool2D.touchable = false;
    for (const name of LAYERS) {
      const layer = new DisplayNode();
      layer.name = name;
      layer.opaque = false;
      display.add(layer);
      center[name] = layer;
    }
    display.setSize(REACH * width, REACH * height);
    display.opaque = true;
    routePointer(display);
  }
}

function routePointer(display: DisplayNode) {
  const dragCamera = () => {
    const fight = center.displayFight;
    return fight && !fight.isDeleted ? fight.field.getDragCameraManager() : null;
  };
  display.on('press', () => {
    const camera = dragCamera();
    if (!camera) return;
    const fight = center.displayFight!;
    if (fight.rules.canClickOperate) fight.field.getOperateManager().makeTouchRay();
    // a press that begins while a drag is on ends that drag first
    camera._moveCameraUp();
    camera._moveCameraDown();
  });
  display.on('release', () => dragCamera()?._moveCameraUp());
  display.on('leave', () => dragCamera()?._moveCameraUp());
  display.on('move', () => dragCamera()?._moveCameraSlide());
}
