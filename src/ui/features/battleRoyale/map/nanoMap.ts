/*
 * Draws the small map in the corner: a frame around what the screen shows, the castles that have a
 * mark, and the storm. `initUI` must come first, and until then `update` does nothing. Press, move
 * and release share `touch` and `isMoved`, which tell a drag from a tap. A drag scrolls the scene
 * directly, a tap only sends an event.
 */
import { ScreenConfig } from '../../../../core/screenConfig';
import { TASK_LESSON } from '../../../../data/config/battleRoyale/tables';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import type { Loader } from '../../../../platform/kit/loader';
import { Shape } from '../../../../platform/leaves';
import { DisplayNode } from '../../../../platform/node';
import { pointer } from '../../../../platform/pointer';
import { centreOf, type Pixel, Projection } from './geometry';
import { MapCfg } from './mapCfg';
import { MapUtils } from './mapUtils';
import { castleMarks, showDanger } from './miniMap';
import type { BattleRoyaleScene } from './scene';
import { packageImage, putOn, type ViewOf } from './views';

/** The map in a corner of the screen. A drag on it scrolls the scene, a tap asks for the mini map. */
export class NanoMap {
  private readonly projection = new Projection(MapCfg.nanoMapW, MapCfg.nanoMapH, { x: 11, y: 13 });
  private readonly layerDraw = Object.assign(new DisplayNode(), { touchable: false });
  private readonly frame = this.layerDraw.add(new Shape({ border: 2, borderColor: '#ffffff' }));
  /**
   * Kept from one `update` to the next and filled from the front, so an icon belongs to no
   * particular castle.
   */
  private readonly icons: Loader[] = [];
  private ui?: ViewOf<'NanoMap'>;
  private dangerArea = 0;
  /** Where the finger came down, while it is down. */
  private touch?: Pixel;
  private isMoved = false;

  constructor(private readonly scene: BattleRoyaleScene) {}

  initUI(ui: ViewOf<'NanoMap'>): void {
    this.ui = ui;
    ui.add(this.layerDraw);
    ui.on('press', ({ x, y }) => Object.assign(this, { touch: { x, y }, isMoved: false }), this);
    ui.on('move', at => this.onMove(ui, at), this);
    ui.on('release', ({ isCancelled }) => this.onRelease(isCancelled), this);
    this.clear();
  }

  update(): void {
    if (!this.ui) return;
    this.setDangerArea(this.scene.dangerArea);
    this.layerDraw.visible = true;
    const screen = this.scene.getScreenRect();
    putOn(this.layerDraw, this.frame, this.projection.toPicture(screen));
    // The frame shrinks by the same scale as its position, so it covers just the part of the map
    // that is on the screen.
    this.frame.setSize(screen.width * this.projection.scaleX, screen.height * this.projection.scaleY);

    let shown = 0;
    for (const { castleId, point } of MapUtils.getMapInfo().mapCastle.values()) {
      const mark = castleMarks[MapUtils.checkCampType(castleId)];
      if (!mark) continue;
      const icon = (this.icons[shown++] ??= packageImage(...mark));
      // An icon used before may have served a castle of another camp, so picture and pivot are set
      // each time.
      icon.url = MapCfg.uiPkgPath + mark[0];
      icon.setPivot(...mark[1]);
      icon.setScale(0.5);
      putOn(this.layerDraw, icon, this.projection.toPicture(centreOf(point)));
    }
    // With five icons and three castles shown, the last two are taken out of the list and disposed
    // of.
    for (const spare of this.icons.splice(shown)) spare.dispose();
  }

  setDangerArea(area: number): void {
    // The flash therefore plays only when the area changes, though `update` calls this each time.
    if (!this.ui || area === this.dangerArea) return;
    this.dangerArea = area;
    showDanger(this.ui.m_danger, area);
    this.ui.m_danger.transition(`flash${area}`)?.play();
  }

  clear(): void {
    this.layerDraw.visible = false;
    // Forgetting the area lets the next `update` show the storm again, even if it is the same one.
    this.dangerArea = 0;
    if (this.ui) showDanger(this.ui.m_danger, 0);
  }

  private onMove(ui: DisplayNode, at: Pixel): void {
    if (!this.touch) return;
    // Once the finger has slipped, the touch stays a drag until it is released.
    this.isMoved ||= pointer.slipped;
    if (!this.isMoved) return;
    const { x, y } = this.projection.toMap(ui.stageToLocal(at.x, at.y));
    this.scene.dragBound.stopInertia();
    // Puts the point under the finger into the middle of the window: with a window 750 wide, 2000
    // on the map scrolls to 1625.
    this.scene.scrollTo(x - ScreenConfig.WINDOW_WIDTH / 2, y - ScreenConfig.WINDOW_HIGHT / 2);
  }

  private onRelease(isCancelled: boolean): void {
    // A release without a press on this map is ignored.
    if (!this.touch) return;
    this.touch = undefined;
    if (!this.isMoved && !isCancelled) MsgDispatcher.Instance.sendEvent(MapEvent.CLICK_NANO_MAP);
    MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK, TASK_LESSON);
  }
}
