import { MathUtils, Object3D, type Quaternion, type Vector3 } from 'three';
import type { JsonObject, ParseContext } from './kinds';
import type { Scene3D } from './scene3D';

/** What is moved on in every frame of the scene that it is live in. */
export interface Ticking {
  update(seconds: number): void;
}

/** Something that hangs on a sprite and lives with it, as an animator does. */
export interface SpriteComponent extends Partial<Ticking> {
  /** The sprite begins or ceases to be live in a scene. */
  onEnable?(): void;
  onDisable?(): void;
  /** Called on the source once the target and its children stand. */
  cloneTo(target: Sprite3D): void;
  destroy(): void;
}

/** What carries a sprite in place of its parent: a bone of a model. */
export interface Carrier {
  owner: Sprite3D;
  /** From the bone to the owner; none while it is not known. */
  matrix(): ArrayLike<number> | null;
}

type ComponentClass<T> = abstract new (...args: never[]) => T;

/**
 * A node of a 3D scene. It is live while it and all its parents are active and the topmost is a scene;
 * only then do its components run. Angles are in degrees, turned about y, then x, then z.
 */
export class Sprite3D extends Object3D {
  destroyed = false;
  /** A static sprite is never moved by the bone that it is linked to. */
  isStatic = false;
  /** The scene in which the sprite is live. */
  scene: Scene3D | null = null;
  readonly components: SpriteComponent[] = [];
  carrier: Carrier | null = null;

  constructor(name = '') {
    super();
    this.name = name;
    this.rotation.order = 'YXZ';
  }

  get active() {
    return this.visible;
  }
  set active(active: boolean) {
    if (active === this.visible) return;
    this.visible = active;
    this.refreshScene();
  }

  /** The same members as a bone has, so that a clip can move either. */
  get localPosition() {
    return this.position;
  }
  set localPosition(value: Vector3) {
    this.position.copy(value);
  }

  get localRotation() {
    return this.quaternion;
  }
  set localRotation(value: Quaternion) {
    this.quaternion.copy(value);
  }

  get localScale() {
    return this.scale;
  }
  set localScale(value: Vector3) {
    this.scale.copy(value);
  }

  get angleX() {
    return MathUtils.radToDeg(this.rotation.x);
  }
  set angleX(degrees: number) {
    this.rotation.x = MathUtils.degToRad(degrees);
  }

  get angleY() {
    return MathUtils.radToDeg(this.rotation.y);
  }
  set angleY(degrees: number) {
    this.rotation.y = MathUtils.degToRad(degrees);
  }

  get angleZ() {
    return MathUtils.radToDeg(this.rotation.z);
  }
  set angleZ(degrees: number) {
    this.rotation.z = MathUtils.degToRad(degrees);
  }

  /** The direct child of that name. */
  getChildByName(name: string): Sprite3D | undefined {
    return this.children.find((child): child is Sprite3D => child instanceof Sprite3D && child.name === name);
  }

  getChildAt(index: number): Sprite3D | undefined {
    const child = this.children[index];
    return child instanceof Sprite3D ? child : undefined;
  }

  addComponent<T extends SpriteComponent>(component: T): T {
    this.components.push(component);
    if (this.scene) start(component, this.scene);
    return component;
  }

  getComponent<T extends SpriteComponent>(kind: ComponentClass<T>): T | undefined {
    return this.components.find((component): component is T => component instanceof kind);
  }

  override add(...objects: Object3D[]) {
    super.add(...objects);
    for (const object of objects) if (object instanceof Sprite3D) object.refreshScene();
    return this;
  }

  override remove(...objects: Object3D[]) {
    super.remove(...objects);
    for (const object of objects) if (object instanceof Sprite3D) object.refreshScene();
    return this;
  }

  override copy(source: this, recursive = true) {
    super.copy(source, recursive);
    this.isStatic = source.isStatic;
    for (const component of source.components) component.cloneTo(this);
    return this;
  }

  override updateMatrixWorld(force?: boolean) {
    if (!this.ride()) super.updateMatrixWorld(force);
    else for (const child of this.children) child.updateMatrixWorld(true);
  }

  override updateWorldMatrix(updateParents?: boolean, updateChildren?: boolean, force?: boolean): boolean {
    if (!this.ride()) return super.updateWorldMatrix(updateParents, updateChildren, force);
    if (updateChildren) for (const child of this.children) child.updateWorldMatrix(false, true, true);
    return true;
  }

  /** Fills the sprite from the properties of its node in a hierarchy file. */
  _parse(props: JsonObject, _context: ParseContext) {
    const { name, active, isStatic, position, rotation, scale } = props;
    if (typeof name === 'string') this.name = name;
    this.active = active !== false;
    this.isStatic = isStatic === true;
    if (Array.isArray(position)) this.position.fromArray(position.map(Number));
    if (Array.isArray(rotation)) this.quaternion.fromArray(rotation.map(Number));
    if (Array.isArray(scale)) this.scale.fromArray(scale.map(Number));
  }

  /** Takes the sprite out of its scene for good. With `withChildren` off, its children only lose their parent. */
  destroy(withChildren = true) {
    if (this.destroyed) return;
    this.destroyed = true;
    this.removeFromParent();
    for (const child of [...this.children]) {
      if (withChildren && child instanceof Sprite3D) child.destroy();
      else this.remove(child);
    }
    for (const component of this.components.splice(0)) component.destroy();
    this.onDestroy();
  }

  /** Frees what a kind of sprite holds beyond its node. */
  protected onDestroy() {}

  /** A kind of sprite that does something in every frame has this. */
  update?(seconds: number): void;
  onEnable?(): void;
  onDisable?(): void;

  protected sceneAbove(): Scene3D | null {
    return this.parent instanceof Sprite3D ? this.parent.scene : null;
  }

  /** Takes its place from its carrier, if it has one. */
  private ride(): boolean {
    const matrix = !this.isStatic && this.carrier?.matrix();
    if (!matrix) return false;
    const { owner } = this.carrier!;
    owner.updateWorldMatrix(true, false);
    this.matrixWorld.fromArray(matrix).premultiply(owner.matrixWorld);
    // its own place counts again once it is let go
    this.matrixWorldNeedsUpdate = true;
    return true;
  }

  private refreshScene() {
    const scene = this.visible ? this.sceneAbove() : null;
    const old = this.scene;
    if (scene === old) return;
    this.scene = scene;
    const parts = [this, ...this.components];
    if (old) for (const part of parts) stop(part, old);
    if (scene) for (const part of parts) start(part, scene);
    for (const child of [...this.children]) if (child instanceof Sprite3D) child.refreshScene();
  }
}

type LivePart = Partial<Ticking> & Pick<SpriteComponent, 'onEnable' | 'onDisable'>;

function start(part: LivePart, scene: Scene3D) {
  if (part.update) scene.ticking.add(part as Ticking);
  part.onEnable?.();
}

function stop(part: LivePart, scene: Scene3D) {
  scene.ticking.delete(part as Ticking);
  part.onDisable?.();
}
