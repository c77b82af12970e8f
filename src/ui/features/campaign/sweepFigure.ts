import { UIMSweepMap } from '../../../d3/ui/pages/uimSweepMap';
import type { SweepStep } from '../../../data/nodes/campaign/expeditionNode';
import { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';

const LAST_HOP = 2;
/** The figure stands so far from its marker. */
const FIGURE_OFFSET = { x: 30, y: 90 };

/** The little figure that hops from stage to stage during a sweep. */
export class SweepFigure {
  private readonly scene: UIMSweepMap;
  private readonly marker = new DisplayNode();
  /** Moves in the marker's stead, whose position the scene overwrites. */
  private readonly place = { x: 0, y: 0 };

  constructor(private readonly host: DisplayNode) {
    this.scene = new UIMSweepMap(host);
    this.marker.visible = false;
  }

  get isMoving(): boolean {
    return !!this.marker.parent;
  }

  /** `arrived` runs after the last hop. */
  hop({ index, fromPos, toPos, duration }: SweepStep, arrived: () => void): void {
    const { marker, place, scene } = this;
    if (!this.isMoving) this.host.add(marker);
    stopTweens(place);
    Object.assign(place, fromPos);
    tween(place, toPos, duration, {
      ease: ease.backOut,
      update() {
        marker.setPosition(place.x - FIGURE_OFFSET.x, place.y - FIGURE_OFFSET.y);
        scene.refreshPos(marker, fromPos.x, fromPos.y, toPos.x, toPos.y);
      },
      complete() {
        if (index === LAST_HOP) {
          marker.removeSelf();
          arrived();
        }
        scene.showBoom();
      },
    });
  }

  dispose(): void {
    stopTweens(this.place);
    this.marker.dispose();
    this.scene.clear();
    this.scene.onDelete();
  }
}
