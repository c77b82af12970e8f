import type { Controller } from './controller';
import type { Kinds } from './kinds';
import type { Fit } from './loader';
import type { ScrollPane } from './scrollPane';
import type { Transition, TransitionSteps } from './transition';

/** Where a child stands and how it looks at first. All of it is optional: see `autoLayout`. */
export interface Place {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** Distance to the right and lower edge, kept when the parent changes its size. */
  right?: number;
  bottom?: number;
  /** Stays in the middle of the parent. */
  center?: 'x' | 'y' | 'both';
  /** Covers the parent. */
  fill?: true;
  /** The share of the parent's growth in height by which it moves down: half of it keeps it about the middle. */
  sinks?: number;
  /** Centre of scaling and turning; with `anchored` also what x and y name. */
  pivot?: readonly [number, number];
  anchored?: true;
  rotation?: number;
  scale?: number;
  alpha?: number;
  visible?: false;
  touchable?: boolean;
  /** Name of the group that shows, hides and moves the child. */
  group?: string;
  /** Free text for a child whose class reads it. */
  customData?: string;
  /** Pages that a component's controllers begin with, by the controllers' names. */
  pages?: Readonly<Record<string, number>>;

  /** Picture address of a loader or image, and how the picture takes its area. */
  url?: string;
  fit?: Fit;
  /** Lets a loader's picture go on to both sides, mirrored, for windows that are wider than the view. */
  endless?: true;
  /** Name of the sibling behind a loader, which begins in its place while it has no picture. */
  leads?: string;
  /** Name of a drawn look from the theme, for panels, buttons and bars. */
  skin?: string;

  text?: string;
  size?: number;
  color?: string;
  bold?: true;
  outline?: string;
  /** Letters that stand for signs, and what is drawn in their place. */
  signs?: Readonly<Record<string, string>>;
  align?: 'left' | 'center' | 'right';
  /** By itself, a line stands in the middle of its height, and what wraps begins at the top. */
  valign?: 'top' | 'middle' | 'bottom';
  /** Breaks lines. Letters get smaller in a text that has no room; without `h`, it gets as high as it needs. */
  wrap?: true;
  /** The height is the least of a text that wraps, and not its room. */
  grows?: true;

  /** Lists: the row's component as "Package/Component", and how rows stand. */
  item?: string;
  flow?: 'down' | 'right' | 'grid' | 'pages';
  columns?: number;
  gap?: number | readonly [column: number, line: number];
  virtual?: true;
}

/** Name, kind or "Package/Component", place. The order is the drawing order and the index order. */
export type ChildSource = readonly [name: string, kind: string, place?: Place];

/** On `page` of controller `on`, `child` takes the values of `set`; on other pages it has its own. */
export interface Gear {
  on: string;
  page: number | readonly number[];
  child: string | readonly string[];
  set: Partial<
    Pick<Place, 'x' | 'y' | 'w' | 'h' | 'alpha' | 'text' | 'color' | 'url' | 'skin' | 'rotation'>
  > & {
    visible?: boolean;
    saturation?: number;
    scale?: number;
  };
}

export interface ComponentSource {
  kind?: 'component' | 'button' | 'label' | 'progress' | 'slider';
  size?: readonly [width: number, height: number];
  /** Lets taps on empty places through. */
  opaque?: false;
  /** Cuts and scrolls what is larger than the component. */
  scroll?: 'down' | 'right' | 'both';
  children: readonly ChildSource[];
  /** Free text for the component's class. */
  customData?: string;
  /** Name and pages; the first page is selected at first. */
  controllers?: readonly (readonly [name: string, ...pages: string[]])[];
  gears?: readonly Gear[];
  transitions?: readonly (readonly [name: string, steps?: TransitionSteps])[];
}

/** By their names. */
export type Components = Readonly<Record<string, ComponentSource>>;

export interface PackageSource<C = Components> {
  name: string;
  /** The eight characters that resource addresses use. */
  id: string;
  components: C;
}

/** Filled by every package file, so that children of other packages have their types. */
// biome-ignore lint/suspicious/noEmptyInterface: grows by declaration merging
export interface Packages {}

type ComponentsOf<P> = P extends PackageSource<infer C> ? C : never;

type ViewAt<Path extends string> = Path extends `${infer P}/${infer C}`
  ? P extends keyof Packages
    ? C extends keyof ComponentsOf<Packages[P]>
      ? View<ComponentsOf<Packages[P]>[C]>
      : Kinds['component']
    : Kinds['component']
  : Kinds['component'];

type RowOf<P> = P extends { item: infer Path extends string } ? ViewAt<Path> : Kinds['component'];

type ChildView<Kind extends string, P> = Kind extends 'list'
  ? import('./list').List<RowOf<P>>
  : Kind extends keyof Kinds
    ? Kinds[Kind]
    : ViewAt<Kind>;

type Children<C> = C extends { children: infer X extends readonly ChildSource[] }
  ? { readonly [E in X[number] as `m_${E[0]}`]: ChildView<E[1], E[2]> }
  : unknown;
/** It selects its own pages only. */
type ControllerWith<E extends readonly string[]> = Controller &
  (E extends readonly [string, ...infer Pages extends string[]]
    ? { selectedPage: Pages[number] | '' }
    : unknown);

type Controllers<C> = C extends { controllers: infer X extends readonly (readonly [string, ...string[]])[] }
  ? { readonly [E in X[number] as `m_${E[0]}`]: ControllerWith<E> }
  : unknown;
type Transitions<C> = C extends { transitions: infer X extends readonly (readonly [string, ...unknown[]])[] }
  ? { readonly [E in X[number] as `m_${E[0]}`]: Transition }
  : unknown;

type Scrolling<C> = C extends { scroll: string } ? { readonly scrollPane: ScrollPane } : unknown;

/** What the kit builds from a component's source: its kind, with a member for each named part. */
export type View<C> = Kinds[C extends { kind: infer K extends keyof Kinds } ? K : 'component'] &
  Children<C> &
  Controllers<C> &
  Transitions<C> &
  Scrolling<C>;

const byName = new Map<string, PackageSource>();
const byId = new Map<string, PackageSource>();

/**
 * Declares a package: the one list from which both the views and their types are made. Addresses of views may name it
 * by its id; a new package takes any eight letters that are free.
 */
export function definePackage<const Name extends string, const C extends Components>(
  name: Name,
  id: string,
  components: C,
): PackageSource<C> & { name: Name } {
  const source = { name, id, components };
  byName.set(name, source);
  byId.set(id, source);
  return source;
}

export function findPackage(nameOrId: string): PackageSource | undefined {
  return byName.get(nameOrId) ?? byId.get(nameOrId);
}
