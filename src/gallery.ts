/*
 * Draws the components of one UI package as a grid of cards, or a list of packages to click, as
 * the page's address asks. All package modules are loaded before anything is built. Each card gets
 * a view of its own, because samples are filled into it and a controller may be turned to another
 * page. The filling goes down through the nested parts and the rows of lists.
 */
import { createView } from './platform/kit/build';
import { Component } from './platform/kit/component';
import { Label } from './platform/kit/label';
import { List } from './platform/kit/list';
import { findPackage, type PackageSource } from './platform/kit/package';
import { ProgressBar } from './platform/kit/progressBar';
import { skins } from './platform/kit/skins';
import { Shape } from './platform/leaves';
import { stage } from './platform/node';
import { gameScreen } from './platform/screen';
import { TextField } from './platform/text/textField';
import { startBrowser } from './platform/web/browser';
import { gameTheme } from './ui/framework/gameTheme';

// Shows every component of a UI package, once for each page of its controllers:
// gallery.html?package=PageShop, and &component=Shop for one alone. Without a package it lists them all.

const width = 1440;
const captionHeight = 34;
/** How far a component is seen beyond its edges. Masks reach over the whole screen, and would hide the other cards. */
const rim = 12;
/**
 * Maps each path to a function that loads the module. `start` calls the functions, and `showIndex`
 * reads the package names from the paths.
 */
const files = import.meta.glob(['./ui/packages/*.ts', '../test/packages/*.ts', '!./**/*.test.ts']);

async function start(): Promise<void> {
  gameScreen.settings.designWidth = width;
  startBrowser(document.querySelector('canvas')!);
  skins.define(gameTheme);
  // Components stand in those of other packages.
  await Promise.all(Object.values(files).map(load => load()));
  const query = new URLSearchParams(location.search);
  // A missing or unknown package name finds nothing and so leads to the index.
  const source = findPackage(query.get('package') ?? '');
  if (source) showPackage(source, query.get('component'));
  else showIndex();
}

function showPackage(source: PackageSource, only: string | null): void {
  document.title = source.name;
  const cards = makeList();
  for (const name in source.components) {
    if (only && name !== only) continue;
    cards.add(makeCard(source, name));
    // The card above leaves the controllers as they are and stands for page 0, so the count begins
    // at 1. Controllers with 3 and 2 pages add 2 + 1 cards.
    for (const [controller, ...pages] of source.components[name].controllers ?? [])
      for (let page = 1; page < pages.length; page++) cards.add(makeCard(source, name, controller, page));
  }
}

function showIndex(): void {
  // "./ui/packages/PageShop.ts" becomes "PageShop". Names under which no package is found drop
  // out.
  const names = Object.keys(files)
    .map(file => file.replace(/^.*\/|\.ts$/g, ''))
    .filter(findPackage);
  const list = makeList();
  for (const name of names) {
    const entry = list.add(caption(name, 24));
    entry.setSize(320, 40);
    // The new address loads the page again, and `start` then finds the package in it.
    entry.on('click', () => location.assign(`?package=${name}`));
  }
}

function makeList(): List {
  const list = stage.add(new List());
  // The column gap is twice `rim`, so the visible rims of two neighbours meet but don't overlap.
  list.arrange({ flow: 'grid', columnGap: 24, lineGap: 24, margin: [24, 24, 24, 24] });
  const resize = () => list.setSize(stage.width, stage.height);
  stage.on('resize', resize);
  resize();
  return list;
}

/**
 * The view must exist first, as the other parts take their sizes from it. The name and controller
 * have to be ones that the package knows.
 */
function makeCard(source: PackageSource, name: string, controller?: string, page = 0): Component {
  const card = new Component();
  const view = createView(source.name, name)!;
  const title = card.add(caption(controller ? `${name}  ${controller} = ${page}` : name, 16));
  const back = card.add(new Shape({ fill: '#161b26' }));
  back.setSize(view.width, view.height);
  back.y = captionHeight;
  const pane = card.add(new Component());
  pane.clip = true;
  // The pane begins `rim` up and to the left, and the view is moved back by as much inside it, so
  // it lies exactly on its background. A view of 200 x 100 gets a pane of 224 x 124.
  pane.setPosition(-rim, captionHeight - rim);
  pane.setSize(view.width + 2 * rim, view.height + 2 * rim);
  pane.add(view).setPosition(rim, rim);
  fillWithSamples(view);
  if (controller) view.controller(controller)!.selectedIndex = page;
  // A title wider than the view widens the card, or it would run into the next one. The rim isn't
  // counted.
  card.setSize(Math.max(view.width, title.textWidth), view.height + captionHeight);
  return card;
}

function caption(text: string, size: number): TextField {
  const field = new TextField(text);
  field.fontSize = size;
  field.color = '#9fb4dd';
  field.autoSize = 'both';
  return field;
}

/** Gives parts that screens fill something to show. */
function fillWithSamples(view: Component): void {
  // Texts and titles that are already set stay, as `||=` fills only empty ones. In a label, text
  // fields other than "title" are left alone.
  for (const child of view.children) {
    if (child instanceof Label) child.title ||= child.name;
    const isSecondTitle = view instanceof Label && child.name !== 'title';
    if (child instanceof TextField && !isSecondTitle) child.text ||= child.name;
    else if (child instanceof List) fillList(child);
    else if (child instanceof Component) fillWithSamples(child);
    // Asked after the filling, so parts added by it count. The outline goes into the child, which
    // leaves the list of this loop unchanged.
    if (child instanceof Component && !child.children.length) outline(child);
    if (child instanceof ProgressBar) child.value = 60;
  }
}

/** Shows where an empty part lies. */
function outline(part: Component): void {
  // These are the size of the part and hide the design width of the same name.
  const { width, height } = part;
  part.add(new Shape({ border: 1, borderColor: '#7f6a9e', radius: 4 })).setSize(width, height);
  part.add(caption(part.name, 12)).setPosition(4, 2);
}

function fillList(list: List): void {
  // Set before the number of items, so that the rows find it when they are made. Lists within rows
  // are filled the same way.
  list.itemRenderer = (_index, row) => fillWithSamples(row);
  // Without an item there is nothing to make rows from.
  if (list.item) list.numItems = 6;
}

start();
