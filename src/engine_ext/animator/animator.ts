import { Quaternion, Vector3 } from 'three';
import type { Mesh } from '../model/mesh';
import { SkinnedMeshSprite3D } from '../scene/meshSprite3D';
import { Skin } from '../scene/skin';
import { type SpeedHooks, scaledStep } from '../scene/speedHooks';
import type { Sprite3D, SpriteComponent } from '../scene/sprite3D';
import { type AnimationClip, TrackType } from './animationClip';
import type { AnimationNode } from './animationNode';
import type { Avatar } from './avatar';
import { type AnimatedObject, AnimatorControllerLayer, AnimatorState, PlayType } from './controllerLayer';
import type { AnimatorPlayState } from './playState';

const positionA = new Vector3();
const positionB = new Vector3();
const rotationA = new Quaternion();
const rotationB = new Quaternion();

/** Plays clips on the skeleton of a model, or on the sprites below its own. */
export class Animator implements SpriteComponent, SpeedHooks {
  _jqGetNowSpeedMode: SpeedHooks['_jqGetNowSpeedMode'] = null;
  _jqSpeedFunc1: SpeedHooks['_jqSpeedFunc1'] = null;
  _jqSpeedFunc2: SpeedHooks['_jqSpeedFunc2'] = null;
  _jqSpeedFunc3: SpeedHooks['_jqSpeedFunc3'] = null;

  destroyed = false;
  protected readonly layers: AnimatorControllerLayer[] = [];
  /** Sprites that follow a bone, with its name. */
  protected readonly links = new Map<Sprite3D, string>();
  private _avatar: Avatar | null = null;
  private bones = new Map<string, AnimationNode>();

  constructor(readonly owner: Sprite3D) {}

  /** The skeleton that this animator moves. Shown copies of one model each have their own. */
  get avatar() {
    return this._avatar;
  }
  set avatar(avatar: Avatar | null) {
    this._avatar = avatar;
    this.bones = new Map();
    const note = (node: AnimationNode) => {
      this.bones.set(node.name, node);
      node.children.forEach(note);
    };
    if (avatar) note(avatar._rootNode);
    for (const child of this.owner.children) {
      if (child instanceof SkinnedMeshSprite3D) child.makeSkin = avatar && this.makeSkin;
    }
  }

  readonly findNode = (name: string) => this.bones.get(name);

  private readonly makeSkin = (mesh: Mesh) =>
    mesh._bindPoseIndices.length ? new Skin(mesh, this.findNode) : null;

  getControllerLayer(layer = 0): AnimatorControllerLayer | undefined {
    return this.layers[layer];
  }

  /** Its states find what they move here, so the skeleton must stand. */
  addControllerLayer(layer: AnimatorControllerLayer) {
    this.layers.push(layer);
    for (const state of layer.states.values()) {
      state._nodeOwners = state.clip._nodes.map((_, i) => this.findAnimated(state.clip, i));
    }
  }

  getDefaultState(layer = 0): AnimatorState | null {
    return this.layers[layer]?.defaultState ?? null;
  }

  getCurrentAnimatorPlayState(layer = 0): AnimatorPlayState | undefined {
    return this.layers[layer]?._currentPlayState;
  }

  /** Plays a state, or the default one. The state that plays already goes on unless a time is given. */
  play(name?: string, layerIndex = 0, normalizedTime?: number) {
    const layer = this.layers[layerIndex];
    const state = name === undefined ? layer?.defaultState : layer?.states.get(name);
    if (!layer || !state) return;
    const play = layer._currentPlayState;
    if (state !== layer._currentState || normalizedTime !== undefined) {
      layer._currentState = state;
      layer._playType = PlayType.playing;
      play._resetPlayState((normalizedTime ?? 0) * state.clip.duration, state.clip._nodes.length);
      state.enter();
    } else {
      play.resetFrameIndices(state.clip._nodes.length);
    }
  }

  /** Fades to a state over a part of the clip that plays now. */
  crossFade(name: string, fade: number, layerIndex = 0, normalizedTime?: number) {
    const layer = this.layers[layerIndex];
    const state = layer?.states.get(name);
    if (!layer || !state) return;
    const current = layer._currentState;
    if (!current || layer._playType === PlayType.none) {
      this.play(name, layerIndex, normalizedTime);
      return;
    }
    if (layer._playType === PlayType.playing) this.fillSlots(layer, current, state);
    else this.refreshSlots(layer, state);
    layer._crossState = state;
    layer._crossDuration = fade * current.clip.duration;
    layer._crossPlayState._resetPlayState(
      (normalizedTime ?? 0) * state.clip.duration,
      state.clip._nodes.length,
    );
    state.enter();
  }

  /** Notes the place or turn that an object has now, as what a fade may start from. */
  saveCrossData(layer: AnimatorControllerLayer, type: number, object: AnimatedObject, slot: number) {
    layer._crossFixedValues[slot] =
      type === TrackType.position
        ? { type, value: object.localPosition.clone() }
        : type === TrackType.rotation
          ? { type, value: object.localRotation.clone() }
          : { type };
  }

  updateCrossData(layer: AnimatorControllerLayer, object: AnimatedObject, slot: number) {
    this.saveCrossData(layer, layer._crossFixedValues[slot].type, object, slot);
  }

  /** Makes a sprite follow a bone until it is unlinked. */
  linkSprite3DToAvatarNode(nodeName: string, sprite: Sprite3D): boolean {
    const node = this.findNode(nodeName);
    if (!node) return false;
    this.links.set(sprite, nodeName);
    sprite.carrier = { owner: this.owner, matrix: () => node.getWorldMatrix() };
    return true;
  }

  unLinkSprite3DToAvatarNode(sprite: Sprite3D): boolean {
    if (!this.links.delete(sprite)) return false;
    // It may follow another model by now.
    if (sprite.carrier?.owner === this.owner) sprite.carrier = null;
    return true;
  }

  onEnable() {
    this.layers.forEach((layer, i) => {
      if (layer.playOnWake) this.play(undefined, i, 0);
    });
  }

  update(seconds: number) {
    const step = scaledStep(this, seconds);
    for (const layer of [...this.layers]) if (this.destroyed || !this.updateLayer(layer, step)) return;
  }

  cloneTo(target: Sprite3D) {
    const copy = new Animator(target);
    this.copyTo(copy);
    target.addComponent(copy);
  }

  destroy() {
    this.destroyed = true;
    this._jqGetNowSpeedMode = null;
    for (const sprite of [...this.links.keys()]) this.unLinkSprite3DToAvatarNode(sprite);
    for (const layer of this.layers.splice(0)) layer.destroy();
    this.avatar = null;
  }

  /** Skeleton, layers and links; the speed hooks belong to whoever shows the copy. */
  protected copyTo(copy: Animator) {
    copy.avatar = this.avatar?.clone() ?? null;
    for (const layer of this.layers) {
      const own = new AnimatorControllerLayer(layer.name);
      own.playOnWake = layer.playOnWake;
      for (const { name, clip } of layer.states.values()) own.addState(new AnimatorState(name, clip));
      own.defaultState = (layer.defaultState && own.states.get(layer.defaultState.name)) ?? null;
      copy.addControllerLayer(own);
    }
    this.copyLinks(copy);
  }

  /** Links the sprites of the copy that stand where the linked ones stand here. */
  protected copyLinks(copy: Animator) {
    for (const [sprite, nodeName] of this.links) {
      const twin = twinOf(sprite, this.owner, copy.owner);
      if (twin) copy.linkSprite3DToAvatarNode(nodeName, twin);
    }
  }

  /** False when the clip has nothing to move yet: the animator then rests for this frame. */
  private updateLayer(layer: AnimatorControllerLayer, step: number): boolean {
    const { _currentState: current, _currentPlayState: play, _crossState: next } = layer;
    if (!current || layer._playType === PlayType.none) return true;
    if (layer._playType === PlayType.playing) {
      if (!current.clip._nodes.length) return false;
      if (play._finish) return true;
      const ended = play.step(step, current.clip);
      pose(current, play);
      if (ended) play._finishCB?.();
      return true;
    }
    if (!next?.clip._nodes.length || !current.clip._nodes.length) return false;
    return this.updateFade(layer, current, next, step);
  }

  private updateFade(
    layer: AnimatorControllerLayer,
    current: AnimatorState,
    next: AnimatorState,
    step: number,
  ) {
    const { _currentPlayState: play, _crossPlayState: nextPlay, _crossDuration: fade } = layer;
    // a clip with less left than the fade lasts runs slower, so as not to end before it
    const left = next.clip.duration - nextPlay._startPlayTime;
    const slowed = left < fade ? left / fade : 1;
    nextPlay.step(step * slowed, next.clip);
    const weight = (nextPlay._elapsedTime - nextPlay._startPlayTime) / slowed / fade;

    if (nextPlay._finish || !(weight < 1)) {
      layer._playType = PlayType.playing;
      layer._currentState = next;
      play.copyFrom(nextPlay);
      pose(next, play);
      if (play._finish) play._finishCB?.();
      return true;
    }

    sampleAll(next, nextPlay);
    const fixed = layer._playType === PlayType.fixedCrossFading;
    if (!fixed) {
      // Its end is told to nobody: the callback is already that of the clip that fades in.
      play.step(step, current.clip);
      sampleAll(current, play);
    }
    this.blend(layer, next, weight, fixed);
    return true;
  }

  /** Only places and turns are blended; numbers and sizes hold until the fade ends. */
  private blend(layer: AnimatorControllerLayer, next: AnimatorState, weight: number, fixed: boolean) {
    const from = layer._currentPlayState.values;
    const to = layer._crossPlayState.values;
    layer._crossNodesOwners.forEach((object, slot) => {
      const [fromIndex, toIndex] = layer._crossNodesIndices[slot];
      if (toIndex < 0 || !next._nodeOwners[toIndex] || (!fixed && fromIndex < 0)) return;
      const saved = layer._crossFixedValues[slot];
      if (saved.type === TrackType.position) {
        const start = fixed ? (saved.value as Vector3) : positionA.fromArray(from, fromIndex * 4);
        object.localPosition = object.localPosition.lerpVectors(
          start,
          positionB.fromArray(to, toIndex * 4),
          weight,
        );
      } else if (saved.type === TrackType.rotation) {
        const start = fixed
          ? (saved.value as Quaternion)
          : rotationA.fromArray(from, fromIndex * 4).normalize();
        const end = rotationB.fromArray(to, toIndex * 4).normalize();
        object.localRotation = object.localRotation.slerpQuaternions(start, end, weight);
      }
    });
  }

  private fillSlots(layer: AnimatorControllerLayer, current: AnimatorState, next: AnimatorState) {
    layer._playType = PlayType.crossFading;
    layer._crossNodesOwners = [];
    layer._crossNodesIndices = [];
    layer._crossNodesNames = [];
    layer._crossFixedValues = [];
    const add = (state: AnimatorState, index: number, indices: [number, number]) => {
      const object = state._nodeOwners[index];
      if (!object) return;
      const { name, type } = state.clip._nodes[index];
      const slot = layer._crossNodesOwners.push(object) - 1;
      layer._crossNodesIndices.push(indices);
      layer._crossNodesNames.push(name);
      this.saveCrossData(layer, type, object, slot);
    };
    for (const { name, type, index } of current.clip._nodes)
      add(current, index, [index, next.clip.indexOf(name, type)]);
    for (const { name, type, index } of next.clip._nodes) {
      if (current.clip.indexOf(name, type) < 0) add(next, index, [-1, index]);
    }
  }

  /** A fade during a fade begins at the pose reached so far. The new clip may order its tracks otherwise. */
  private refreshSlots(layer: AnimatorControllerLayer, next: AnimatorState) {
    layer._playType = PlayType.fixedCrossFading;
    layer._crossNodesOwners.forEach((object, slot) => {
      this.updateCrossData(layer, object, slot);
      const name = layer._crossNodesNames[slot];
      layer._crossNodesIndices[slot][1] = next.clip.indexOf(name, layer._crossFixedValues[slot].type);
    });
  }

  private findAnimated(clip: AnimationClip, index: number): AnimatedObject | null {
    const { name, ownerPath, propertyOwner } = clip._nodes[index];
    let object: AnimatedObject | null;
    if (clip.mdlType === 1 || this._avatar) {
      object = (name === '' ? this._avatar?._rootNode : this.findNode(name)) ?? null;
    } else {
      object = descendant(this.owner, ownerPath);
    }
    if (!object || !propertyOwner) return object;
    return (Reflect.get(object, propertyOwner) as AnimatedObject | undefined) ?? null;
  }
}

function sampleAll(state: AnimatorState, play: AnimatorPlayState) {
  for (let i = state.clip._nodes.length - 1; i >= 0; i--) {
    if (state._nodeOwners[i]) play.sample(state.clip, i);
  }
}

/** Puts the clip's values into what it moves. */
function pose(state: AnimatorState, play: AnimatorPlayState) {
  sampleAll(state, play);
  const { values } = play;
  for (let i = state.clip._nodes.length - 1; i >= 0; i--) {
    const object = state._nodeOwners[i];
    if (!object) continue;
    const { type, propertys } = state.clip._nodes[i];
    if (type === TrackType.property) setNumber(object, propertys, values[i * 4]);
    else if (type === TrackType.position)
      object.localPosition = object.localPosition.fromArray(values, i * 4);
    else if (type === TrackType.rotation)
      object.localRotation = object.localRotation.fromArray(values, i * 4);
    else object.localScale = object.localScale.fromArray(values, i * 4);
  }
}

/** Sets a number at the end of a path of members, if the path holds. */
function setNumber(start: object, path: string[], value: number) {
  let at: unknown = start;
  for (const member of path.slice(0, -1)) {
    if (typeof at !== 'object' || at === null) return;
    at = Reflect.get(at, member);
  }
  const last = path.at(-1);
  if (last !== undefined && typeof at === 'object' && at !== null && last in at) Reflect.set(at, last, value);
}

/** The sprite that names lead to; an empty name ends the way. */
export function descendant(from: Sprite3D, path: readonly string[]): Sprite3D | null {
  let at: Sprite3D | undefined = from;
  for (const name of path) {
    if (name === '') break;
    at = at?.getChildByName(name);
  }
  return at ?? null;
}

/** The sprite below `copy` that stands where `sprite` stands below `original`. */
function twinOf(sprite: Sprite3D, original: Sprite3D, copy: Sprite3D): Sprite3D | undefined {
  if (sprite === original) return copy;
  const parent = sprite.parent as Sprite3D | null;
  return parent ? twinOf(parent, original, copy)?.getChildAt(parent.children.indexOf(sprite)) : undefined;
}
