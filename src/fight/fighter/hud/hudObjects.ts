/*
 * Keeps flat sprites over points of the 3D scene. An object that is given a piece or a deletion
 * delay registers with `UpdateCore`; from there `onUpdate` checks that the fight still exists, has
 * `update` project the point and move the sprite, and runs down the delay. Deletion goes through
 * `onDelete`, where `release` gives up the piece before the manager is asked to forget the object.
 * Subclasses differ mainly in what they hold and in whether `release` disposes of it, pools it or
 * leaves it alone.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { UpdateCore } from '../../../d3/core/updateCore';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { Transition } from '../../../platform/kit/transition';
import type { DisplayNode } from '../../../platform/node';
import { gameScreen } from '../../../platform/screen';
import { TextField } from '../../../platform/text/textField';
import type { BaseFight } from '../../base/baseFight';
import { HUDPoolType, recycleHUDRes } from './hudPool';

export interface HUDPoint {
  x: number;
  y: number;
  z: number;
}

/**
 * Means that no deletion is planned. A countdown may land on the same value, 10 ms left less a
 * frame of 11, but `onUpdate` deletes the object in that same call, so the two are not confused.
 */
const NEVER = -1;
/** A buff's word begins so far below the point that it is given. */
const BUFF_TEXT_DROP = 5;

/** A flat piece that follows a point of the scene. Where nobody looks it has no sprite, and costs no frame time. */
export abstract class HUDObject {
  isDeleted = false;

  private readonly m_d3Pos = { x: 0, y: 0, z: 0 };
  /** In pixels of the canvas. */
  private readonly m_offset = { x: 0, y: 0, z: 0 };
  private readonly m_outPos = { x: 0, y: 0, z: 0 };
  /**
   * The last result with its offset, before scaling to the stage. It starts away from zero so that
   * a first result of 0, 0, 0 still counts as a move.
   */
  private readonly m_lastPos = { x: 1, y: 1, z: 1 };
  private m_lockInScreen = false;
  private m_delayToDeleteSelfTime = NEVER;
  private m_hudType = 0;
  private isUpdated = false;

  constructor(private readonly m_fight: BaseFight) {}

  abstract getSprite(): DisplayNode | null;

  getFight(): BaseFight {
    return this.m_fight;
  }

  set3DPos(x: number, y: number, z: number) {
    assign(this.m_d3Pos, x, y, z);
  }

  set2DOffset(x: number, y: number, z: number) {
    assign(this.m_offset, x, y, z);
  }

  setLockInScreen(on: boolean) {
    this.m_lockInScreen = on;
  }

  /** Milliseconds of real time. */
  delayToDeleteSelf(ms: number) {
    this.m_delayToDeleteSelfTime = ms;
    this.beginUpdates();
  }

  setHUDType(type: number) {
    this.m_hudType = type;
  }

  getHUDType(): number {
    return this.m_hudType;
  }

  onUpdate() {
    if (this.m_fight.isDeleted) {
      this.onDelete();
      return;
    }
    // Over a hidden fight the sprite stays put while the countdown goes on;
    // `HUDManager.onShowFight` makes up for the missed moves.
    if (this.m_fight.isShow) this.update();
    if (this.m_delayToDeleteSelfTime === NEVER) return;
    this.m_delayToDeleteSelfTime -= clock.delta;
    if (this.m_delayToDeleteSelfTime <= 0) this.onDelete();
  }

  /** Moves the sprite to where its point is seen now. */
  update() {
    const sprite = this.getSprite();
    if (!sprite || this.m_fight.isDeleted) return;
    const camera = this.m_fight.getCamera();
    if (!camera || camera.destroyed) return;
    const { m_offset: offset, m_lastPos: last } = this;
    const seen = camera.project(this.m_d3Pos, this.m_outPos);
    assign(seen, seen.x + offset.x, seen.y + offset.y, seen.z + offset.z);
    // The sprite is left alone while the result is unchanged, so a new lock setting takes effect
    // with the next change of the projected place.
    if (seen.x === last.x && seen.y === last.y && seen.z === last.z) return;
    assign(last, seen.x, seen.y, seen.z);

    // From canvas pixels to stage units: 300 on a canvas 1500 wide becomes 150 on a stage 750
    // wide. The lock clamps after this, and clamps the position, not the sprite's edges.
    const { stageWidth, stageHeight, canvasWidth, canvasHeight } = gameScreen.fit;
    const x = (seen.x * stageWidth) / canvasWidth;
    const y = (seen.y * stageHeight) / canvasHeight;
    if (this.m_lockInScreen)
      sprite.setPosition(clamp(x, 0, ScreenConfig.WINDOW_WIDTH), clamp(y, 0, ScreenConfig.WINDOW_HIGHT));
    else sprite.setPosition(x, y);
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    // The piece is given up before `removeObject` asks for the sprite, so a pooled one stays
    // hidden on its layer. A `HUDLoader` still has its sprite then, and the manager takes it off.
    this.release();
    if (this.isUpdated) UpdateCore.Instance.remove(this);
    this.m_fight.field.getHUDManager()?.removeObject(this);
  }

  /** Gives up what it holds. */
  protected release() {}

  protected beginUpdates() {
    // A deleted object must not register: `onDelete` returns early the second time and could not
    // take it out again.
    if (this.isUpdated || this.isDeleted) return;
    this.isUpdated = true;
    UpdateCore.Instance.add(this);
  }
}

export class HUDComponent extends HUDObject {
  protected component: Component | null = null;

  setComponent(component: Component | null): this {
    this.component = component;
    if (component) this.beginUpdates();
    return this;
  }

  getComponent(): Component | null {
    return this.component;
  }

  getSprite(): Component | null {
    return this.component;
  }

  setToLeft() {}
  setBeginPos(_point: HUDPoint) {}

  protected override release() {
    this.component?.dispose();
    this.component = null;
  }
}

/** A word or a number that rises from a fighter. Its component is used again. */
abstract class HUDRisingText extends HUDComponent {
  protected abstract readonly transitionName: string;

  getLabel(): TextField | null {
    const label = this.component?.child('label');
    return label instanceof TextField ? label : null;
  }

  getTransition(): Transition | undefined {
    return this.component?.transition(this.transitionName);
  }

  recycleAsFightLabel() {
    const transition = this.getTransition();
    if (transition) {
      // Whoever takes the component from the pool next would otherwise inherit a running
      // transition or a speed set by `setTimeScale`.
      transition.stop(true);
      transition.timeScale = 1;
    }
    recycleHUDRes(HUDPoolType.FightLabel + this.getLabelName(), this.component);
    // With the reference gone, a second call hands null to `recycleHUDRes`, which ignores it, so
    // the component is not pooled twice.
    this.component = null;
  }

  protected abstract getLabelName(): string;

  protected override release() {
    this.recycleAsFightLabel();
  }
}

/** Damage, healing, a miss or anger. It is spent when it has played. */
export class HUDTextAddHp extends HUDRisingText {
  labelName = '';
  _beginPos: HUDPoint | null = null;
  protected readonly transitionName = 't0';

  /**
   * The component must be set before, as no transition starts without one. The end of the
   * transition calls `onDelete`, which pools the component.
   */
  override setBeginPos(point: HUDPoint) {
    this._beginPos = point;
    this.set3DPos(point.x, point.y, point.z);
    if (!this.component) return;
    this.component.setScale(1);
    this.component.alpha = 1;
    this.getTransition()?.play(() => this.onPlayComplete());
  }

  setTimeScale(scale: number) {
    const transition = this.getTransition();
    if (transition) transition.timeScale = scale;
  }

  onPlayComplete() {
    this.onDelete();
  }

  getLoader(): Loader | null {
    return (this.component?.child('loader') as Loader | undefined) ?? null;
  }

  protected getLabelName() {
    return this.labelName;
  }
}

/** The word of a buff. It stays its maker's to delete. */
export class HUDBuffText extends HUDRisingText {
  protected readonly transitionName = 'ani';
  private m_resName = '';

  setResName(name: string) {
    this.m_resName = name;
  }

  /** Lowers the caller's point too. */
  override setBeginPos(point: HUDPoint) {
    // Changes the caller's object: a `y` of 100 becomes 95, and the same point passed again would
    // become 90.
    point.y -= BUFF_TEXT_DROP;
    this.set3DPos(point.x, point.y, point.z);
    this.component?.setScale(1);
    this.getTransition()?.play();
  }

  protected getLabelName() {
    return this.m_resName;
  }
}

export class HUDTextField extends HUDObject {
  /** The pool that its text field goes back to. */
  m_resName = '';
  private field: TextField | null = null;

  setTextField(field: TextField | null) {
    this.field = field;
    if (field) this.beginUpdates();
  }

  getTextField(): TextField | null {
    return this.field;
  }

  getSprite(): TextField | null {
    return this.field;
  }

  protected override release() {
    // `m_resName` is the whole pool key, so it must be set before deletion.
    recycleHUDRes(this.m_resName, this.field);
    this.field = null;
  }
}

export class HUDLoader extends HUDObject {
  private loader: Loader | null = null;

  setLoader(loader: Loader) {
    this.loader = loader;
    this.beginUpdates();
  }

  getLoader(): Loader | null {
    return this.loader;
  }

  getSprite(): Loader | null {
    return this.loader;
  }
}

function assign(point: HUDPoint, x: number, y: number, z: number) {
  point.x = x;
  point.y = y;
  point.z = z;
}
