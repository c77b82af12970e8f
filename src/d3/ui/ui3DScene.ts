import type { Object3D } from 'three';
import { ScreenConfig } from '../../core/screenConfig';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { View3D } from '../../platform/leaves';
import type { DisplayNode } from '../../platform/node';
import { wayLeft } from '../../platform/tween';
import { loaded3D, with3D } from './onDemand';
import type { PageWorld } from './pageWorld';
import { type Point3, point3, type ScreenPoint, StageCamera, UNIT } from './stageCamera';

const CAMERA_Z = 30;
/** The fixed camera shows so many units of the scene, whatever the screen. */
const FIXED_HEIGHT = 20;

type Loaded = (effect: Sprite3D) => void;

/** Where a place within a node is on the stage, once the page around it has come in. */
function atRest(node: DisplayNode, x: number, y: number): ScreenPoint {
  const place = node.localToStage(x, y);
  for (let view = node; view.parent; view = view.parent) {
    const left = wayLeft(view, 'y');
    if (left) place.y += view.parent.localToStage(0, left).y - view.parent.localToStage(0, 0).y;
  }
  return place;
}

/** One effect to load, and where it goes. */
export class LoadEffectParam {
  constructor(
    public effectName = '',
    public localPosition: Point3 = point3(),
    public localScale: Point3 = point3(1, 1, 1),
    public onLoadCallback: Loaded | null = null,
  ) {}
}

/**
 * A 3D scene over a part of a page: what the page draws later covers it. It spans the whole stage, wherever its
 * node stands: 64 design units are one unit, x = 0 is the middle of the stage, y = 0 its upper edge, and y rises
 * upwards. The 3D code is loaded with the first thing that a scene shows; until then calls wait.
 *
 * It goes with its node. What it shows stays until somebody clears it.
 */
export class UI3DScene {
  readonly Camera = new StageCamera();
  private readonly settings = { autoClear: false, jqaLight: false };
  private readonly view = new View3D();
  /** On screens taller than the design, what it shows stands lower by this share of the extra height. */
  sinks = 0;
  private fixedCamera = false;
  /** Whether anything was ever to be shown. */
  private isUsed = false;
  private world: PageWorld | undefined;
  /** The node that each effect was put over. */
  private readonly anchors = new WeakMap<object, DisplayNode>();
  /** While the screen changes: where in the scene the nodes of the effects lay. */
  private readonly before = new Map<Object3D, ScreenPoint>();
  /** How often the screen has changed: an effect may have been loading meanwhile. */
  private changes = 0;

  constructor(readonly node: DisplayNode) {
    this.view.fillsStage = true;
    this.view.smooth = false;
    this.view.on('removed', () => {
      this.Camera.destroyed = true;
    });
    this.view.on('onStage', this.follow, this);
    this.view.on('offStage', this.unfollow, this);
    node.addOverlay(this.view);
    this.onResize();
  }

  /** Holds models and effects. It is there as soon as the 3D code is: on every page after the login. */
  get effectLayer(): Sprite3D | undefined {
    const code = loaded3D();
    if (code) this.isUsed = true;
    return code && this.open(code).layer;
  }

  /** Effects do without smooth edges, models don't. */
  showsModels(): void {
    this.view.smooth = true;
  }

  /** Lights models whose skin takes the game's own light. */
  setJQALight(on: boolean): void {
    this.settings.jqaLight = on;
  }

  /** On: the scene is 20 units high on every screen. */
  setFixedCamera(on: boolean): void {
    this.fixedCamera = on;
    if (on) this.aim(FIXED_HEIGHT);
    else this.onResize();
  }

  /** On: each effect that arrives takes the place of all that was there. */
  setAutoClear(on: boolean): void {
    this.settings.autoClear = on;
  }

  /** Fits the scene to the stage, as it does by itself. */
  onResize(): void {
    if (this.Camera.destroyed) return;
    if (!this.fixedCamera) this.aim(ScreenConfig.WINDOW_HIGHT / UNIT);
    if (this.world) this.world.layer.position.y = this.top;
  }

  addEffect(sprite: Sprite3D): void {
    this.inside(({ layer }) => layer.add(sprite));
  }

  addChild(sprite: Sprite3D): void {
    this.addEffect(sprite);
  }

  /** The callback also comes for an effect that is missing. Without a name nothing happens at all. */
  loadEffect(param: LoadEffectParam): void {
    this.inside(world => world.loadEffect(param));
  }

  loadEffectEx(
    name: string,
    { x, y, z }: Point3,
    scale: Point3 = point3(1, 1, 1),
    onLoaded: Loaded | null = null,
  ): void {
    this.loadEffect(new LoadEffectParam(name, point3(x, y, z), { ...scale }, onLoaded));
  }

  /**
   * Loads an effect to the place that `getPos` gives. The offset stays as it is. When the screen changes, the effect goes
   * where the node goes.
   */
  loadEffectAtSprite(
    name: string,
    sprite: DisplayNode,
    offset: Readonly<ScreenPoint>,
    scale?: Point3,
    onLoaded?: Loaded | null,
  ): void {
    this.loadAnchored(name, sprite, () => this.getPos(sprite, { ...offset }), scale, onLoaded);
  }

  /** The same, with a place that is measured from the node's own corner. */
  loadEffectWithin(name: string, node: DisplayNode, place: ScreenPoint, onLoaded?: Loaded | null): void {
    this.loadAnchored(name, node, () => this.placeWithin(node, place), undefined, onLoaded);
  }

  private loadAnchored(
    name: string,
    node: DisplayNode,
    place: () => Point3,
    scale?: Point3,
    onLoaded?: Loaded | null,
  ): void {
    const { changes } = this;
    this.loadEffectEx(name, place(), scale, effect => {
      if (this.changes === changes) this.anchors.set(effect, node);
      else this.putOver(effect, node, place());
      onLoaded?.(effect);
    });
  }

  setEffectPos(effect: Sprite3D, sprite: DisplayNode, offset: Readonly<ScreenPoint>): void {
    this.putOver(effect, sprite, this.getPos(sprite, { ...offset }));
  }

  private putOver(effect: Sprite3D, node: DisplayNode, { x, y, z }: Point3): void {
    effect.position.set(x, y, z);
    this.anchors.set(effect, node);
    this.before.delete(effect);
  }

  /**
   * The place of the scene over a node, moved by design units. The node's own x and y count once more: offsets are
   * measured that way. The offset itself is filled and returned.
   */
  getPos<P extends ScreenPoint>(sprite: DisplayNode, offset: P): P & Point3 {
    // The owner may hear of another screen before the scene does.
    this.onResize();
    const place = atRest(sprite, sprite.x + offset.x, sprite.y + wayLeft(sprite, 'y') + offset.y);
    place.y -= ScreenConfig.UIPosYForFringe;
    this.Camera.convertScreenCoordToOrthographicCoord(place, offset);
    return Object.assign(offset, { z: 0 });
  }

  /** Where an effect or a model stands over a place within a node. */
  placeWithin(node: DisplayNode, { x, y }: ScreenPoint): Point3 {
    const place = atRest(node, x, y);
    return this.convertScreenCoord(place.x, place.y - ScreenConfig.UIPosYForFringe);
  }

  /** The place of the scene at a place of the stage. What it holds stands lower by the notch. */
  convertScreenCoord(x: number, y: number): Point3 {
    this.onResize();
    return Object.assign(this.Camera.convertScreenCoordToOrthographicCoord({ x, y }, point3()), { z: 0 });
  }

  /** Where a place of the scene is drawn, in pixels of the canvas. */
  to2DPox(place: Point3): Point3 {
    return this.Camera.project(place);
  }

  /** Destroys all models and effects. Effects that are still loading don't come any more. */
  clearEffect(): void {
    if (this.isUsed) this.inside(world => world.clear());
  }

  clear(): void {
    this.clearEffect();
  }

  /** For an owner who drops it while its node stays: it goes with all that it shows. */
  onDelete(): void {
    this.view.dispose();
  }

  private unfollow(): void {
    this.before.clear();
    MsgDispatcher.Instance.removeListener(Message.BEFORE_STAGE_RESIZE, this, this.remember);
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this.refit);
  }

  private follow(): void {
    this.onResize();
    MsgDispatcher.Instance.addListener(Message.BEFORE_STAGE_RESIZE, this, this.remember);
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.refit);
  }

  private remember(): void {
    // The screen may change several times in a frame.
    if (this.before.size) return;
    for (const effect of this.world?.layer.children ?? []) {
      const sprite = this.anchors.get(effect);
      if (sprite?.isOnStage) this.before.set(effect, this.originOf(sprite));
    }
  }

  private refit(): void {
    this.changes++;
    this.onResize();
    // The windows may not have taken their new places yet.
    clock.callLater(this, this.moveAlong);
  }

  private moveAlong(): void {
    for (const [effect, from] of this.before) {
      const sprite = this.anchors.get(effect);
      if (!sprite?.isOnStage) continue;
      const to = this.originOf(sprite);
      effect.position.x += to.x - from.x;
      effect.position.y += to.y - from.y;
    }
    this.before.clear();
  }

  /** By the game's measures of the screen: before it changes, they are still the old ones. */
  private originOf(sprite: DisplayNode): ScreenPoint {
    const { WINDOW_WIDTH, WINDOW_HIGHT, UIPosYForFringe } = ScreenConfig;
    const unit = this.Camera.orthographicVerticalSize / WINDOW_HIGHT;
    const { x, y } = atRest(sprite, 0, 0);
    return { x: (x - WINDOW_WIDTH / 2) * unit, y: (UIPosYForFringe - y) * unit };
  }

  /** Where its page begins, below a notch. */
  private get top(): number {
    const { downOffset, UIPosYForFringe } = ScreenConfig;
    return -(UIPosYForFringe + this.sinks * Math.max(downOffset - UIPosYForFringe, 0)) / UNIT;
  }

  private aim(height: number): void {
    this.Camera.orthographicVerticalSize = height;
    Object.assign(this.Camera.position, { x: 0, y: -height / 2, z: CAMERA_Z });
  }

  private inside(act: (world: PageWorld) => void): void {
    this.isUsed = true;
    with3D(code => act(this.open(code)));
  }

  private open({ PageWorld, OrthographicView }: NonNullable<ReturnType<typeof loaded3D>>): PageWorld {
    if (!this.world) {
      this.world = new PageWorld(this.view, new OrthographicView(this.Camera), this.settings);
      this.world.layer.position.y = this.top;
    }
    return this.world;
  }
}
