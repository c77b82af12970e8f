import { FormatBuffer } from '../model/formatBuffer';
import { Resource } from '../scene/resource';

/** What a track moves. Any other number is read as a scale. */
export const TrackType = { property: 0, position: 1, rotation: 2, scale: 3 } as const;

/** Numbers of one key: its time, then the value. */
export const keyStride = (type: number) =>
  type === TrackType.property ? 2 : type === TrackType.rotation ? 5 : 4;

/** One animated value of one node. */
export interface ClipNode {
  name: string;
  type: number;
  /** Place among the clip's nodes. */
  index: number;
  /** For a property: the members that lead from the animated object to the number. */
  propertys: string[];
  /** The member of the found object that is animated in place of the object itself. */
  propertyOwner: string;
  /** Names of the children that lead from the animator's sprite to the animated one. */
  ownerPath: string[];
  /** Key after key, each a time in seconds and its value. */
  keyFrames: Float32Array;
}

/** Key places are cached in 16 bits. */
const MOST_KEYS = 0x7fff;
/** Names that would lead from a sprite into the program itself. */
const FORBIDDEN = new Set(['__proto__', 'constructor', 'prototype']);

export class AnimationClip extends Resource {
  duration = 0;
  islooping = false;
  /** 1 for a clip that was read with a model: it moves the model's skeleton only. */
  mdlType = 0;
  readonly _nodes: ClipNode[] = [];
  readonly _nodesMap = new Map<string, ClipNode[]>();

  /** Reads a clip's bytes; throws when they are cut off or malformed. */
  static _parse(bytes: Uint8Array, ofModel = false): AnimationClip {
    const clip = new AnimationClip();
    clip.mdlType = ofModel ? 1 : 0;
    const file = new FormatBuffer(bytes);
    file.RU2B();
    clip.duration = file.RF();
    clip.islooping = file.RUB() === 1;
    for (let count = file.RU2B(); count > 0; count--) clip.addNode(readNode(file));
    return clip;
  }

  addNode(node: Omit<ClipNode, 'index'>) {
    const added = { ...node, index: this._nodes.length };
    this._nodes.push(added);
    const same = this._nodesMap.get(node.name);
    if (same) same.push(added);
    else this._nodesMap.set(node.name, [added]);
  }

  /** The last node that moves the same value of the same bone; -1 for none. */
  indexOf(name: string, type: number): number {
    return this._nodesMap.get(name)?.findLast(node => node.type === type)?.index ?? -1;
  }

  protected override _disposeResource() {
    this._nodes.length = 0;
    this._nodesMap.clear();
  }
}

function readNode(file: FormatBuffer): Omit<ClipNode, 'index'> {
  const names = () => Array.from({ length: file.RU2B() }, () => file.readText());
  const name = file.readText();
  const type = file.RUB();
  const propertyOwner = file.readText();
  const ownerPath = names();
  const propertys = names();
  const keyFrames = file.readFloats(file.RU4B());
  const keys = keyFrames.length / keyStride(type);
  if (!Number.isInteger(keys) || keys < 1 || keys > MOST_KEYS)
    throw new Error(`track of "${name}" has ${keys} keys`);
  if ([propertyOwner, ...propertys].some(member => FORBIDDEN.has(member)))
    throw new Error(`track of "${name}" moves no number`);
  return { name, type, propertyOwner, ownerPath, propertys, keyFrames };
}
