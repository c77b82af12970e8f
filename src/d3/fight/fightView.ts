import type { Scene3D } from '../../engine_ext/scene/scene3D';
import { clock } from '../../platform/clock';
import { View3D } from '../../platform/leaves';
import type { DisplayNode } from '../../platform/node';
import { center } from '../core/center';
import type { FightCamera } from './fightCamera';

/** Shows the scene of a fight. It alone moves clips and particles on, and only while it can be seen. */
export class FightView extends View3D {
  private shownScene: Scene3D | null = null;

  constructor() {
    super();
    this.fillsStage = true;
  }

  open(scene: Scene3D, camera: FightCamera) {
    this.shownScene = scene;
    this.scene = { scene, camera };
    if (!this.parent) center.layerGame?.add(this);
    clock.frameLoop(1, this, this.step);
  }

  /** From the whole stage into a part of a page. */
  moveInto(parent: DisplayNode, width: number, height: number) {
    this.fillsStage = false;
    this.setSize(width, height);
    parent.add(this);
  }

  close() {
    clock.clear(this, this.step);
    this.shownScene = null;
    this.scene = undefined;
    this.dispose();
  }

  private step() {
    if (this.isShown) this.shownScene?.update(clock.delta / 1000);
  }
}
