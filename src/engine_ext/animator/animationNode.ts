import { Quaternion, Vector3 } from 'three';

/** Sixteen numbers, column by column; `oneMat` says that they are the identity. */
export type Mat4 = Float32Array & { oneMat?: boolean };

const identity = (): Mat4 => Float32Array.of(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1);

/** out = left × right. `out` may not be one of the two. */
export function matrix4x4MultiplyFFF(left: Mat4, right: Mat4, out: Mat4) {
  if (left.oneMat) {
    out.set(right);
    return;
  }
  for (let c = 0; c < 16; c += 4) {
    const x = right[c];
    const y = right[c + 1];
    const z = right[c + 2];
    const w = right[c + 3];
    for (let r = 0; r < 4; r++)
      out[c + r] = left[r] * x + left[4 + r] * y + left[8 + r] * z + left[12 + r] * w;
  }
}

/** A bone of a model's skeleton. Its matrices are worked out when somebody asks after a change. */
export class AnimationNode {
  name = '';
  parent: AnimationNode | null = null;
  readonly children: AnimationNode[] = [];

  private readonly position = new Vector3();
  private readonly rotation = new Quaternion();
  private readonly scale = new Vector3(1, 1, 1);
  private readonly local = identity();
  private readonly world = identity();
  private localChanged = false;
  private worldChanged = true;

  /** Most bones never change size: their matrix is built from position and rotation alone, until a size is set. */
  constructor(public noScale = false) {}

  get localPosition() {
    return this.position;
  }
  set localPosition(value: Vector3) {
    if (value !== this.position) this.position.copy(value);
    this.changed();
  }

  get localRotation() {
    return this.rotation;
  }
  set localRotation(value: Quaternion) {
    if (value !== this.rotation) this.rotation.copy(value);
    this.changed();
  }

  get localScale() {
    return this.scale;
  }
  set localScale(value: Vector3) {
    if (value !== this.scale) this.scale.copy(value);
    this.noScale = false;
    this.changed();
  }

  addChild(child: AnimationNode) {
    child.parent = this;
    this.children.push(child);
  }

  /** The matrix from this bone to the model. */
  getWorldMatrix(): Mat4 {
    if (!this.worldChanged) return this.world;
    this.worldChanged = false;
    if (!this.parent) {
      this.world.oneMat = true;
      return this.world;
    }
    if (this.localChanged) this.buildLocal();
    matrix4x4MultiplyFFF(this.parent.getWorldMatrix(), this.local, this.world);
    return this.world;
  }

  clone(): AnimationNode {
    const copy = new AnimationNode(this.noScale);
    copy.name = this.name;
    copy.localPosition = this.position;
    copy.localRotation = this.rotation;
    copy.localScale = this.scale;
    copy.noScale = this.noScale;
    for (const child of this.children) copy.addChild(child.clone());
    return copy;
  }

  /** Takes the tree apart, children before their parent. */
  cleanNode() {
    for (const child of this.children.splice(0)) child.cleanNode();
    this.parent = null;
  }

  private changed() {
    this.localChanged = true;
    this.markWorld();
  }

  private markWorld() {
    if (this.worldChanged) return;
    this.worldChanged = true;
    for (const child of this.children) child.markWorld();
  }

  private buildLocal() {
    this.localChanged = false;
    const { local: m, position, noScale } = this;
    // blends leave quaternions a little short, which would shrink the limb
    const { x, y, z, w } = this.rotation;
    const s = 2 / (x * x + y * y + z * z + w * w || 1);
    const sx = noScale ? 1 : this.scale.x;
    const sy = noScale ? 1 : this.scale.y;
    const sz = noScale ? 1 : this.scale.z;
    m[0] = (1 - s * (y * y + z * z)) * sx;
    m[1] = s * (x * y + z * w) * sx;
    m[2] = s * (x * z - y * w) * sx;
    m[4] = s * (x * y - z * w) * sy;
    m[5] = (1 - s * (x * x + z * z)) * sy;
    m[6] = s * (y * z + x * w) * sy;
    m[8] = s * (x * z + y * w) * sz;
    m[9] = s * (y * z - x * w) * sz;
    m[10] = (1 - s * (x * x + y * y)) * sz;
    m[12] = position.x;
    m[13] = position.y;
    m[14] = position.z;
  }
}
