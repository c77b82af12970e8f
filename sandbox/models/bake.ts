import { Euler, MathUtils, Quaternion, Vector3 } from 'three';
import type { ClipContent, TrackContent } from '../../src/engine_ext/model/write';
import type { Skeleton } from './body';
import type { Ease, Motion, Pose } from './motions';
import type { Point } from './shapes';

/** Frames a second of the stored clips. */
const RATE = 20;
/** Steps between two frames for what swings by itself. */
const FINE = 2;
/** Rounds that a looping clip runs before it is stored, until what swings has found its rhythm. */
const ROUNDS = 2;

const eases: Record<Ease, (t: number) => number> = {
  soft: t => t * t * (3 - 2 * t),
  rush: t => t ** 2.6,
  spring: t => 1 - Math.cos(t * Math.PI * 1.5) * (1 - t) ** 2,
};

const STILL: Point = [0, 0, 0];
const FULL: Point = [1, 1, 1];
const towards = new Vector3();
const euler = new Euler();

interface BoneState {
  place: Vector3;
  turn: Quaternion;
  size: Vector3;
  worldPlace: Vector3;
  worldTurn: Quaternion;
}

/** Turns a motion into tracks: for each bone that moves its turns, and its places and sizes where they change. */
export function bake(
  motion: Motion,
  bones: Skeleton,
  loose: Readonly<Record<string, number>> = {},
): ClipContent {
  const names = Object.keys(bones);
  const frames = Math.round(motion.duration * RATE);
  const swing = new Swing(bones, loose);
  const stored: Map<string, BoneState>[] = [];
  for (let round = motion.looping ? ROUNDS : 1; round > 0; round--) {
    for (let step = 0; step <= frames * FINE; step++) {
      const pose = poseAt(motion, (step / (frames * FINE)) * motion.duration, bones);
      swing.apply(pose, 1 / (RATE * FINE));
      if (round === 1 && step % FINE === 0) stored.push(pose);
    }
  }
  // a loop ends where it began
  if (motion.looping) stored[stored.length - 1] = stored[0];

  const time = (frame: number) => (frame / frames) * motion.duration;
  const tracks = names.flatMap(name => {
    const states = stored.map(pose => pose.get(name)!);
    const track = (type: number, rest: number[], values: (state: BoneState) => number[]): TrackContent[] => {
      const keys = states.map((state, frame) => [time(frame), ...values(state)]);
      const moves = keys.some(([, ...key]) => key.some((value, i) => Math.abs(value - rest[i]) > 1e-4));
      return moves ? [{ name, type, keys: withoutNeedless(keys) }] : [];
    };
    return [
      ...track(1, offsetOf(name, bones).toArray(), ({ place }) => place.toArray()),
      ...track(2, [0, 0, 0, 1], ({ turn }) => turn.toArray()),
      ...track(3, [1, 1, 1], ({ size }) => size.toArray()),
    ];
  });
  return { duration: motion.duration, looping: motion.looping, tracks: complete(tracks, bones) };
}

/** A clip also says what stands still, or a bone would keep what another clip did to it. */
function complete(tracks: TrackContent[], bones: Skeleton): TrackContent[] {
  const has = (name: string, type: number) =>
    tracks.some(track => track.name === name && track.type === type);
  const rest = Object.keys(bones).flatMap(name => [
    { name, type: 1, keys: [[0, ...offsetOf(name, bones).toArray()]] },
    { name, type: 2, keys: [[0, 0, 0, 0, 1]] },
    ...(name === 'Bip001' || name === 'eyes' ? [{ name, type: 3, keys: [[0, 1, 1, 1]] }] : []),
  ]);
  return [...tracks, ...rest.filter(({ name, type }) => !has(name, type))];
}

function poseAt({ poses, looping, duration }: Motion, time: number, bones: Skeleton): Map<string, BoneState> {
  const next = poses.findIndex(([at]) => at > time);
  const to: Pose = next >= 0 ? poses[next] : looping ? poses[0] : poses.at(-1)!;
  const from = poses[next > 0 ? next - 1 : poses.length - 1];
  const start = from[0];
  const end = next >= 0 ? to[0] : looping ? duration : start;
  const share = end > start ? eases[to[4] ?? 'soft']((time - start) / (end - start)) : 1;

  const states = new Map<string, BoneState>();
  const mix = (part: 1 | 2 | 3, name: string, rest: Point) => {
    const a = from[part]?.[name] ?? rest;
    const b = to[part]?.[name] ?? rest;
    return a === b ? new Vector3(...a) : new Vector3(...a).lerp(towards.set(...b), share);
  };
  for (const name of Object.keys(bones)) {
    const { x, y, z } = mix(1, name, STILL).multiplyScalar(MathUtils.DEG2RAD);
    states.set(name, {
      place: mix(2, name, STILL).add(offsetOf(name, bones)),
      turn: new Quaternion().setFromEuler(euler.set(x, y, z, 'YXZ')),
      size: mix(3, name, FULL),
      worldPlace: new Vector3(),
      worldTurn: new Quaternion(),
    });
  }
  return states;
}

/** From the parent to the bone, at rest. */
function offsetOf(name: string, bones: Skeleton): Vector3 {
  const [parent, x, y, z] = bones[name];
  const above = bones[parent];
  return above ? towards.set(x - above[1], y - above[2], z - above[3]) : towards.set(x, y, z);
}

function follow(state: BoneState, parent: BoneState | undefined) {
  state.worldPlace.copy(state.place);
  state.worldTurn.copy(state.turn);
  if (!parent) return;
  state.worldPlace.applyQuaternion(parent.worldTurn).add(parent.worldPlace);
  state.worldTurn.premultiply(parent.worldTurn);
}

/** Capes, hair and ears: each end hangs behind the movement of the body and swings back. */
class Swing {
  private readonly tips = new Map<string, { at: Vector3; speed: Vector3 }>();

  constructor(
    private readonly bones: Skeleton,
    private readonly loose: Readonly<Record<string, number>>,
  ) {}

  apply(pose: Map<string, BoneState>, seconds: number) {
    for (const [name, state] of pose) {
      const [parentName] = this.bones[name];
      const parent = pose.get(parentName);
      // what hangs on a swinging bone moves with it
      follow(state, parent);
      const stiffness = this.loose[name];
      if (stiffness === undefined) continue;
      const rest = this.reach(name).applyQuaternion(state.worldTurn);
      const target = rest.clone().add(state.worldPlace);
      let tip = this.tips.get(name);
      if (!tip) this.tips.set(name, (tip = { at: target.clone(), speed: new Vector3() }));
      tip.speed.addScaledVector(target.clone().sub(tip.at), stiffness * 900 * seconds);
      tip.speed.y -= 6 * seconds;
      tip.speed.multiplyScalar(Math.exp(-7 * seconds));
      tip.at.addScaledVector(tip.speed, seconds);
      // a bone keeps its length
      const actual = tip.at.clone().sub(state.worldPlace).setLength(rest.length());
      tip.at.copy(state.worldPlace).add(actual);

      const bend = new Quaternion().setFromUnitVectors(rest.normalize(), actual.normalize());
      const worldTurn = bend.multiply(state.worldTurn);
      state.turn.copy(parent ? parent.worldTurn.clone().invert() : new Quaternion()).multiply(worldTurn);
      state.worldTurn.copy(worldTurn);
    }
  }

  /** From a bone to its child, or as far again as it is from its parent. */
  private reach(name: string): Vector3 {
    const [parent, ...place] = this.bones[name];
    const child = Object.values(this.bones).find(([of]) => of === name);
    const at = new Vector3(...place);
    if (child) return new Vector3(...(child.slice(1) as [number, number, number])).sub(at);
    const [, ...above] = this.bones[parent];
    return at.sub(new Vector3(...above));
  }
}

/** Leaves out keys that lie on the way between their neighbours. */
function withoutNeedless(keys: number[][]): number[][] {
  const kept = [keys[0]];
  for (let i = 1; i < keys.length; i++) {
    const from = kept[kept.length - 1];
    const to = keys[i + 1];
    const straight =
      to &&
      keys.slice(keys.indexOf(from) + 1, i + 1).every(key => {
        const share = (key[0] - from[0]) / (to[0] - from[0]);
        return key.every((value, k) => Math.abs(from[k] + (to[k] - from[k]) * share - value) < 0.004);
      });
    if (!straight) kept.push(keys[i]);
  }
  return kept;
}
