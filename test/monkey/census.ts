import { type CountedResource, Resource } from '../../src/engine_ext/scene/resource';
import { Scene3D } from '../../src/engine_ext/scene/scene3D';
import { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { BaseMaterial } from '../../src/engine_ext/shader/baseMaterial';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { SignalBase } from '../../src/framework/signal';
import { clock } from '../../src/platform/clock';
import { type DisplayNode, stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { tweenTargets } from '../../src/platform/tween';

/** How many there are of each kind of thing that could pile up. A kind begins with its family. */
export type Count = ReadonlyMap<string, number>;

const FAMILIES = ['timers', 'listeners', 'nodes', '3D objects', '3D resources', '3D references'];

/** Counts timers, listeners, nodes, 3D objects and their resources. It must be made before the client starts. */
export class Census {
  private readonly signals = new Set<SignalBase<never>>();
  private readonly sprites = new Set<Sprite3D>();
  private readonly resources = new Set<CountedResource>();

  constructor() {
    collect(this.signals, SignalBase.prototype, 'add');
    collect(this.sprites, Sprite3D.prototype, 'add');
    collect(this.resources, Resource.prototype, '_addReference');
    collect(this.resources, BaseMaterial.prototype, '_addReference');
  }

  take(): Count {
    const count = new Map<string, number>();
    const note = (kind: string, amount = 1) => count.set(kind, (count.get(kind) ?? 0) + amount);
    const hub = MsgDispatcher.Instance;

    // biome-ignore-start lint/complexity/useLiteralKeys: they are private
    for (const { live, owner } of clock['tasks']) if (live) note(`timers of ${classOf(owner)}`);
    for (const target of tweenTargets()) note(`timers that move a ${classOf(target)}`);
    for (const [event, listeners] of hub.dispatcher)
      for (const { caller } of listeners) note(`listeners of ${classOf(caller)} to ${event}`);
    for (const [id, bindings] of hub['m_netEventDict'])
      for (const { m_caller } of bindings) note(`listeners of ${classOf(m_caller)} to message ${id}`);
    for (const signal of this.signals) {
      if (!signal.head) this.signals.delete(signal);
      for (let node = signal.head; node; node = node.next)
        note(`listeners of ${classOf(node.scope)} to signals`);
    }
    note('listeners to the pointer', pointer.watchers.size);

    const noteNodes = (node: DisplayNode, place: string) => {
      const here = node.name ? `${place}/${node.name}` : place;
      for (const [type, list] of node['bindings'] ?? []) note(`listeners to ${type} in ${here}`, list.length);
      for (const child of [...node.children, ...node.overlays]) {
        note(`nodes in ${here}`);
        noteNodes(child, here);
      }
    };
    // biome-ignore-end lint/complexity/useLiteralKeys: they are private
    noteNodes(stage, '');

    for (const sprite of this.sprites) {
      if (sprite.destroyed) this.sprites.delete(sprite);
      else if (sprite instanceof Scene3D) {
        note(`3D scenes called "${sprite.name}"`);
        for (const { name } of shownIn(sprite)) note(`3D objects "${name}" in scene "${sprite.name}"`);
      } else if (!sprite.parent) note(`3D objects "${sprite.name}" outside of scenes`);
    }
    for (const resource of this.resources) {
      if (resource.destroyed) this.resources.delete(resource);
      else if (resource.referenceCount) {
        const name = `${classOf(resource)} "${resource.url || Reflect.get(resource, 'name') || ''}"`;
        note(`3D resources ${name}`);
        note(`3D references to ${name}`, resource.referenceCount);
      }
    }
    return count;
  }
}

/** Gathers the objects on which a method is called. */
function collect<T extends object>(gathered: Set<T>, prototype: T, method: keyof T): void {
  const original = prototype[method] as (...args: unknown[]) => unknown;
  Object.assign(prototype, {
    [method](this: T, ...args: unknown[]) {
      gathered.add(this);
      return original.apply(this, args);
    },
  });
}

/** A screen that was once opened keeps its empty scene, with a camera and a layer. */
const shownIn = ({ children }: Scene3D) =>
  children.flatMap(child => (child.name === 'layer' ? child.children : 'isCamera' in child ? [] : child));

const classOf = (owner: object | null | undefined) => owner?.constructor.name ?? 'nobody';

/** Tells of the kinds whose rises from each count to the next pass the test. */
function kindsThat(counts: readonly Count[], isLeak: (rises: number[]) => boolean): string[] {
  return [...(counts.at(-1)?.keys() ?? [])].flatMap(kind => {
    const numbers = counts.map(count => count.get(kind) ?? 0);
    const rises = numbers.slice(1).map((number, i) => number - numbers[i]);
    return isLeak(rises) ? [`The ${kind} grow: ${numbers.join(', ')}`] : [];
  });
}

/** What a screen leaks is the same at each visit. What a fight beside it shows is not. */
export const leaking = (counts: readonly Count[]): string[] =>
  kindsThat(counts, rises => rises.every(rise => rise > 0 && rise === rises[0]));

/** Pools and lists fill up, and then rest. What leaks rises by this much at least, from each quarter to the next. */
const LEAST_RISE = 4;
const PARTS = 4;
/** Each new screen or model adds to these, and each larger fight. Only visits to one screen tell whether they leak. */
const OF_EVERY_MODEL = /3D scenes|3D references|3D resources \w+ ""|"" in scene "layerPool"/;

/** A pool holds as many of an effect as were ever shown at once: no fight, and no rain of earnings, shows more than this. */
const FULLEST_POOL = 45;
const POOLED = /"layerPool"$|"UIEffect_DropItemLight"/;

/** What never stops growing, in counts that were all taken at the same place. */
export function growing(counts: readonly Count[]): string[] {
  const isJudged = ([kind, number]: [string, number]) =>
    !OF_EVERY_MODEL.test(kind) && !(POOLED.test(kind) && number <= FULLEST_POOL);
  const lows = lowsOf(counts);
  const last = new Map([...(lows.pop() ?? [])].filter(isJudged));
  return kindsThat([...lows, last], rises => rises.every(rise => rise >= LEAST_RISE));
}

/** A line for each family: how many there were at least, in each quarter of the time. */
export function totals(counts: readonly Count[]): string[] {
  const sum = (count: Count, family: string) =>
    [...count].reduce((all, [kind, number]) => all + (kind.startsWith(family) ? number : 0), 0);
  const lows = lowsOf(counts.map(count => new Map(FAMILIES.map(family => [family, sum(count, family)]))));
  return lows.length
    ? FAMILIES.map(family => `${family}: ${lows.map(low => low.get(family)).join(', ')}`)
    : [];
}

/** The least of each kind in each quarter of the counts. Too few counts tell nothing. */
function lowsOf(counts: readonly Count[]): Count[] {
  if (counts.length < 2 * PARTS) return [];
  const length = Math.floor(counts.length / PARTS);
  return Array.from({ length: PARTS }, (_, i) => {
    const part = counts.slice(i * length, (i + 1) * length);
    const least = (kind: string) => Math.min(...part.map(count => count.get(kind) ?? 0));
    return new Map([...part[0].keys()].map(kind => [kind, least(kind)]));
  });
}
