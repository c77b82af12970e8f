import { sameTile } from '../../../../data/config/battleRoyale/rules';
import { TASK_LESSON } from '../../../../data/config/battleRoyale/tables';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import type { ScrollPane } from '../../../../platform/kit/scrollPane';
import { centreOf, clampTile } from './geometry';
import type { BattleRoyaleScene } from './scene';

/** The share of the way back onto the map that the view makes in a frame. */
const PULL = 0.25;

/** The pane drags and glides by itself. This culls behind it, and draws it back when it has left the diamond. */
export class MapDragBound {
  private hasMoved = false;

  constructor(private readonly scene: BattleRoyaleScene) {}

  init(): void {
    this.pane.bounce = false;
    this.pane.wheel = false;
    this.scene.view.on('scroll', () => this.onScroll(), this);
  }

  onDisplay(): void {
    this.stopInertia();
  }

  stopInertia(): void {
    this.pane.stop();
  }

  /** The view has been put elsewhere. */
  fixLocation(): void {
    this.hasMoved = true;
  }

  update(): void {
    if (!this.pane.dragging) this.pullBack();
    if (!this.hasMoved) return;
    this.hasMoved = false;
    this.scene.clacViewPort();
    MsgDispatcher.Instance.sendEvent(MapEvent.CENTRE_POS, this.scene.screenCentreToTilePos());
  }

  private get pane(): ScrollPane {
    return this.scene.view.scrollPane;
  }

  /** A lesson would go on pointing at where its target was. */
  private onScroll(): void {
    this.fixLocation();
    MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK, TASK_LESSON);
  }

  private pullBack(): void {
    const middle = this.scene.screenCentreToTilePos();
    const nearest = clampTile(middle);
    if (sameTile(middle, nearest)) return;
    const [from, to] = [centreOf(middle), centreOf(nearest)];
    this.stopInertia();
    this.scene.scrollTo(this.pane.posX + (to.x - from.x) * PULL, this.pane.posY + (to.y - from.y) * PULL);
  }
}
