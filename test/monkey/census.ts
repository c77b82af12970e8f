import { Scene3D } from '../../src/engine_ext/scene/scene3D';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { SignalBase } from '../../src/framework/signal';
import { clock } from '../../src/platform/clock';
import { type DisplayNode, stage } from '../../src/platform/node';

/** How many there are of each kind of thing that could pile up. */
export type Count = ReadonlyMap<string, number>;

/** Counts timers, listeners, nodes and 3D objects. It must be made before the client starts. */
export class Census {
  private readonly signals = new Set<SignalBase<never>>();
  private readonly scenes = new Set<Scene3D>();

  constructor() {
    const { signals, scenes } = this;
    const { add } = SignalBase.prototype;
    SignalBase.prototype.add = function (...args) {
      signals.add(this);
      return add.apply(this, args);
    };
    const addToScene = Scene3D.prototype.add;
    Scene3D.prototype.add = function (...objects) {
      scenes.add(this);
      return addToScene.apply(this, objects);
    };
  }

  take(): Count {
    const count = new Map<string, number>();
    const note = (kind: string) => count.set(kind, (count.get(kind) ?? 0) + 1);
    const hub = MsgDispatcher.Instance;

    // biome-ignore lint/complexity/useLiteralKeys: it is private
    for (const { live, owner } of clock['tasks']) if (live) note(`timers of ${classOf(owner)}`);
    for (const [event, listeners] of hub.dispatcher)
      for (const { caller } of listeners) note(`listeners of ${classOf(caller)} to ${event}`);
    // biome-ignore lint/complexity/useLiteralKeys: it is private
    for (const [id, bindings] of hub['m_netEventDict'])
      for (const { m_caller } of bindings) note(`listeners of ${classOf(m_caller)} to message ${id}`);
    for (const signal of this.signals)
      for (let node = signal.head; node; node = node.next)
        note(`listeners of ${classOf(node.scope)} to signals`);

    const noteNodes = (node: DisplayNode, place: string) => {
      const here = node.name ? `${place}/${node.name}` : place;
      for (const child of [...node.children, ...node.overlays]) {
        note(`nodes in ${here}`);
        noteNodes(child, here);
      }
    };
    noteNodes(stage, '');
    for (const scene of this.scenes) {
      if (scene.destroyed) this.scenes.delete(scene);
      else for (const { name } of shownIn(scene)) note(`3D objects "${name}" in scene "${scene.name}"`);
    }
    return count;
  }
}

/** A screen that was once opened keeps its empty scene, with a camera and a layer. */
const shownIn = ({ children }: Scene3D) =>
  children.flatMap(child => (child.name === 'layer' ? child.children : 'isCamera' in child ? [] : child));

const classOf = (owner: object | null | undefined) => owner?.constructor.name ?? 'nobody';

/** Pools and lists fill up, and then rest. What leaks rises by this much at least, from each quarter to the next. */
const LEAST_RISE = 4;
const PARTS = 4;

/** What never stops growing, in counts that were all taken at the same place. */
export function growing(counts: readonly Count[]): string[] {
  if (counts.length < 2 * PARTS) return [];
  const length = Math.floor(counts.length / PARTS);
  return [...counts.at(-1)!.keys()].flatMap(kind => {
    const lows = Array.from({ length: PARTS }, (_, part) =>
      Math.min(...counts.slice(part * length, (part + 1) * length).map(count => count.get(kind) ?? 0)),
    );
    const neverRests = lows.every((low, part) => part === 0 || low >= lows[part - 1] + LEAST_RISE);
    return neverRests ? [`The ${kind} grow: ${lows.join(', ')}`] : [];
  });
}
