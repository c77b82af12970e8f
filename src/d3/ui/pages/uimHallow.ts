/*
 * Draws named effects in a world of its own that lies over a host node and fills the stage. The
 * world's view looks through the one camera created here, so a resize only has to change that
 * camera.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { View3D } from '../../../platform/leaves';
import type { DisplayNode } from '../../../platform/node';
import { OrthographicView, PageWorld } from '../code';
import { type Point3, point3, StageCamera, UNIT } from '../stageCamera';
import { LoadEffectParam } from '../ui3DScene';

const CAMERA_Z = 30;

/** The effects over the hallows. Unlike in other scenes, the origin is the middle of the stage, whatever its notch. */
export class UIMHallow {
  private readonly camera = new StageCamera();
  private readonly world: PageWorld;

  constructor(host: DisplayNode) {
    const view = host.addOverlay(new View3D());
    view.fillsStage = true;
    this.camera.position.z = CAMERA_Z;
    this.onResize();
    this.world = new PageWorld(view, new OrthographicView(this.camera));
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.onResize);
  }

  loadEffectEx(name: string, position: Point3, scale: Point3 = point3(1, 1, 1)): void {
    this.world.loadEffect(new LoadEffectParam(name, { ...position }, { ...scale }));
  }

  clear(): void {
    this.world.clear();
  }

  /**
   * Only stops listening for resizes; the effects go with `clear`.
   */
  onDelete(): void {
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this.onResize);
  }

  private onResize(): void {
    // Only the height changes, 1280 design units giving 20 scene units. The camera's x and y stay
    // 0, which keeps the origin in the middle.
    this.camera.orthographicVerticalSize = ScreenConfig.WINDOW_HIGHT / UNIT;
  }
}
