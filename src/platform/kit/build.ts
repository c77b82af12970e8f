import type { Size } from '../box';
import { View3D } from '../leaves';
import type { DisplayNode } from '../node';
import { report } from '../report';
import { TextField } from '../text/textField';
import { TextInput } from '../text/textInput';
import { autoLayout, completePlace, type Layout } from './autoLayout';
import { Button } from './button';
import { Component } from './component';
import { Controller } from './controller';
import { factory } from './factory';
import { Gears } from './gears';
import { Group } from './group';
import type { Kinds } from './kinds';
import { Label } from './label';
import { List } from './list';
import { Loader } from './loader';
import { MovieClip } from './movieClip';
import { type ComponentSource, findPackage, type Gear, type PackageSource, type View } from './package';
import { joinSiblings, placeChild } from './placeChild';
import { plainParts } from './plainParts';
import { ProgressBar } from './progressBar';
import { ScrollPane } from './scrollPane';
import { SkinShape } from './skins';
import { Slider } from './slider';
import { Transition } from './transition';

const makers: { readonly [K in keyof Kinds]: () => Kinds[K] } = {
  component: () => new Component(),
  button: () => new Button(),
  label: () => new Label(),
  progress: () => new ProgressBar(),
  slider: () => new Slider(),
  list: () => new List(),
  loader: () => new Loader(),
  image: () => new Loader(),
  text: () => new TextField(),
  rich: () => Object.assign(new TextField(), { markup: 'html' as const }),
  input: () => new TextInput(),
  clip: () => new MovieClip(),
  shape: () => new SkinShape(),
  group: () => new Group(),
  view3d: () => new View3D(),
};

/** A component of a package, found by its address. */
interface Item {
  path: string;
  source: ComponentSource;
}

const classes = new Map<string, new () => Component>();
const layouts = new WeakMap<ComponentSource, Layout>();

/** Makes a view of a package that is at hand: all its members have their types. */
export function createView<C extends Record<string, ComponentSource>, Name extends keyof C & string>(
  source: PackageSource<C>,
  component: Name,
): View<C[Name]>;
/** Makes a view by name; nothing when the package or the component is unknown. */
export function createView(packageName: string, component: string): Component | undefined;
export function createView(from: string | PackageSource, component: string): unknown {
  return createByUrl(`${typeof from === 'string' ? from : from.name}/${component}`);
}

/** Views made ahead of time, by "Package/Component". */
const prepared = new Map<string, Component>();

/** Makes a view that the next `createView` of its name gives. False when there is none. */
export function prepareView(packageName: string, component: string): boolean {
  const path = `${packageName}/${component}`;
  const view = prepared.get(path) ?? createByUrl(path);
  if (view) prepared.set(path, view);
  return !!view;
}

/** The same by address: "Package/Component", "ui://Package/Component" or "ui://" with package and item id. */
export function createByUrl(url: string): Component | undefined {
  const item = findItem(url);
  if (!item) report.error(`The kit knows no component "${url}": is its package loaded?`);
  const view = item && prepared.get(item.path);
  if (!view) return item && make(item);
  prepared.delete(item.path);
  return view;
}

/**
 * Lets the kit make a class of its own for a component, wherever it stands. The later class wins;
 * views that exist already stay what they are.
 */
export function registerClass(url: string, type: new () => Component): void {
  classes.set(pathOf(url), type);
}

factory.create = createByUrl;
factory.knows = url => !!findItem(url);

/** "Package/Component" of an address in any of its forms. */
function pathOf(url: string): string {
  const path = url.replace(/^ui:\/\//, '');
  const [name, ...rest] = path.split('/');
  if (rest.length) return `${findPackage(name)?.name ?? name}/${rest.join('/')}`;
  // Package ids have eight characters; an item's id is its name.
  return `${findPackage(path.slice(0, 8))?.name ?? path.slice(0, 8)}/${path.slice(8)}`;
}

function findItem(url: string): Item | undefined {
  const path = pathOf(url);
  const [packageName, component] = path.split('/');
  const source = findPackage(packageName)?.components[component];
  return source && { path, source };
}

function make({ path, source }: Item): Component {
  const type = classes.get(path);
  const view = type ? new type() : makers[source.kind ?? 'component']();
  view.url = `ui://${path}`;
  fill(view, path, source);
  return view;
}

function fill(view: Component, path: string, source: ComponentSource): void {
  const { size, places } = layoutOf(path, source);
  view.setSize(size.width, size.height);
  view.opaque = source.opaque !== false;
  view.customData = source.customData ?? '';
  const members: Record<string, unknown> = {};
  source.children.forEach(([name, kind], i) => {
    const child = makeChild(kind);
    child.name = name;
    placeChild(view, child, places[i]);
    members[`m_${name}`] = child;
  });
  joinSiblings(view, places);
  const gears = new Gears(view, source.gears ?? []);
  for (const [name, ...pages] of source.controllers ?? []) {
    const controller = new Controller(name, pages, () => gears.turn());
    view.controllers.push(controller);
    members[`m_${name}`] = controller;
  }
  for (const [name, steps] of source.transitions ?? []) {
    const transition = new Transition(view, name, steps);
    view.transitions.push(transition);
    members[`m_${name}`] = transition;
  }
  Object.assign(view, members);
  if (source.scroll) view.scrollPane = new ScrollPane(view, source.scroll);
  if (view instanceof Button) view.dressesItself = !!source.gears?.some(dressesBack);
  gears.turn();
  view.onBuilt();
}

const dressesBack = ({ on, child, set }: Gear): boolean =>
  on !== 'button' && set.skin !== undefined && [child].flat().includes('bg');

function makeChild(kind: string): DisplayNode {
  if (kind.includes('/')) return createByUrl(kind) ?? new Component();
  const node = makers[kind as keyof Kinds]?.() ?? new Component();
  const parts = plainParts[kind];
  if (parts && node instanceof Component) fill(node, kind, parts);
  return node;
}

/** Sizes and places are found once for each component. */
function layoutOf(path: string, source: ComponentSource): Layout {
  const known = layouts.get(source);
  if (known) return known;
  const [width, height] = source.size ?? [100, 100];
  // Stands in while the children are measured, should the component hold itself.
  layouts.set(source, { size: { width, height }, places: [] });
  const { size, places } = autoLayout(path.slice(path.indexOf('/') + 1), source, sizeOf);
  const layout = { size, places: source.children.map(([, , own], i) => completePlace(own, places[i])) };
  layouts.set(source, layout);
  return layout;
}

function sizeOf(kind: string): Size {
  const item = kind.includes('/') ? findItem(kind) : undefined;
  if (item) return layoutOf(item.path, item.source).size;
  const [width, height] = plainParts[kind]?.size ?? [64, 64];
  return { width, height };
}
