/*
 * Turns the `Place` of a child into settings on the live node. `placeChild` first gives the child
 * its style and content, then its size and position, and adds it to the view last. What ties a
 * child to the view's edges becomes a relation, whose numbers are shares of the parent's growth.
 * Siblings that name one another are joined in a second pass, which needs all of them in the view.
 */
import type { DisplayNode } from '../node';
import type { TextField } from '../text/textField';
import { TextInput } from '../text/textInput';
import { Component } from './component';
import { Group } from './group';
import { List } from './list';
import { Loader } from './loader';
import { looks, textOf } from './look';
import type { Place } from './package';
import type { Relation } from './relations';
import { skins } from './skins';

/** Adds a child to a view as its place says, and ties it to the view's edges. */
export function placeChild(view: Component, child: DisplayNode, place: Place): void {
  const text = textOf(child);
  if (text) styleText(text, child, place);
  if (child instanceof List) styleList(child, place);
  if (child instanceof Loader) {
    // A picture that fills its parent is stretched unless the place names another fit.
    child.fit = place.fit ?? (place.fill ? 'stretch' : 'fit');
    child.endless = !!place.endless;
  }
  if (child instanceof Component && place.customData !== undefined) child.customData = place.customData;
  if (child instanceof Component && place.pages) turn(child, place.pages);
  if (place.skin) looks.skin.set(child, place.skin);
  if (place.url) looks.url.set(child, place.url);
  if (place.color) looks.color.set(child, place.color);
  // An empty text counts, unlike an empty url or color, and so can clear what the child showed
  // before.
  if (place.text !== undefined) looks.text.set(child, place.text);
  // Comes after text, skin and picture, since a place without `w` or `h` takes the size that the
  // child has by now.
  standAt(view, child, place);
  child.rotation = place.rotation ?? 0;
  if (place.scale !== undefined) child.setScale(place.scale);
  child.alpha = place.alpha ?? 1;
  child.visible = place.visible ?? true;
  if (place.touchable !== undefined) child.touchable = place.touchable;
  view.add(child);
}

function turn(view: Component, pages: Readonly<Record<string, number>>): void {
  for (const name in pages) {
    const controller = view.controller(name);
    if (controller) controller.selectedIndex = pages[name];
  }
}

/** Joins the children that name one another: either may stand first. */
export function joinSiblings(view: Component, places: readonly (Place | undefined)[]): void {
  places.forEach((place, i) => {
    // Pairs by index, so the view's children must stand in the same order as `places`, with none
    // put in between.
    const child = view.children[i];
    const group = place?.group && view.child(place.group);
    if (group instanceof Group) group.members.push(child);
    const led = place?.leads && view.child(place.leads);
    if (led && child instanceof Loader) child.lead(led);
  });
}

function standAt(view: Component, child: DisplayNode, place: Place): void {
  const { right, bottom, center, fill, pivot } = place;
  // Goes before the position, as an anchored pivot changes what x and y name.
  if (pivot) child.setPivot(pivot[0], pivot[1], place.anchored ?? false);
  const relation: Relation = {};
  if (fill) {
    // The inset narrows the child at the sides only: 10 in a view of 400 gives a width of 380 at x
    // 10. The return below means that edges, centre and sizes of the place do not count with
    // `fill`.
    const inset = (place.skin && skins.get(place.skin).inset) || 0;
    child.setSize(view.width - 2 * inset, view.height);
    child.x = inset;
    child.relation = { width: 1, height: 1 };
    return;
  }
  let w = place.w ?? child.width;
  let h = place.h ?? child.height;
  let x = place.x ?? 0;
  let y = place.y ?? 0;
  // Both edges given stretch the child: in a view of 400, x 20 and right 30 give a width of 350
  // that grows with the view. With `right` alone the width stays and the child moves along with
  // the edge.
  if (right !== undefined && place.x !== undefined) {
    w = view.width - x - right;
    relation.width = 1;
  } else if (right !== undefined) {
    x = view.width - right - w;
    relation.x = 1;
  }
  if (bottom !== undefined && place.y !== undefined) {
    h = view.height - y - bottom;
    relation.height = 1;
  } else if (bottom !== undefined) {
    y = view.height - bottom - h;
    relation.y = 1;
  }
  if (center === 'x' || center === 'both') {
    x = (view.width - w) / 2;
    // Half of the growth goes to each side, which keeps the child in the middle.
    relation.x = 0.5;
  }
  if (center === 'y' || center === 'both') {
    y = (view.height - h) / 2;
    relation.y = 0.5;
  }
  // Replaces the share that `bottom` or `center` has set for y.
  if (place.sinks) relation.y = place.sinks;
  child.setSize(w, h);
  child.setPosition(x, y);
  if (Object.keys(relation).length) child.relation = relation;
}

function styleText(text: TextField, child: DisplayNode, place: Place): void {
  // A text has its skin's look; the title of a button or label keeps its own where its skin has none.
  const plain = text === child ? skins.get('text').text : {};
  const skin = (place.skin && skins.get(place.skin).text) || plain;
  // The place wins over the skin, and the skin fills what the place leaves open.
  const { size, color, bold, outline, ground } = { ...skin, ...defined(place) };
  if (size) text.fontSize = size;
  if (color) text.color = color;
  if (bold) text.bold = true;
  if (ground) text.ground = ground;
  // An input gets the ground of the `input` skin whichever skin its place names.
  if (text instanceof TextInput) text.ground = skins.get('input').text?.ground;
  if (outline) {
    text.stroke = 2;
    text.strokeColor = outline;
  }
  if (place.align) text.align = place.align;
  if (place.valign) text.valign = place.valign;
  if (place.signs) text.signs = place.signs;
  // The place's width, height and wrapping belong to the button or label, not to the title inside
  // it, so a title stops here.
  if (text !== child) return;
  if (!place.valign && !place.wrap) text.valign = 'middle';
  text.wordWrap = !!place.wrap;
  // Lines of a paragraph need air between them.
  if (place.wrap) text.leading = Math.round(text.fontSize / 5);
  // A width is fixed by `fill`, by `w` or by two edges. One edge alone only moves the text.
  const hasWidth = place.fill || place.w || (place.x !== undefined && place.right !== undefined);
  const hasHeight = place.fill || place.h || (place.y !== undefined && place.bottom !== undefined);
  if (place.grows) text.leastHeight = place.h ?? 0;
  // With wrapping, a height of 80 makes the letters shrink to fit. With `grows` the same 80 is the
  // least height, and the text gets higher as needed.
  if (place.wrap) text.autoSize = hasHeight && !place.grows ? 'shrink' : 'height';
  else text.autoSize = !hasWidth ? 'both' : hasHeight ? 'shrink' : 'height';
}

/**
 * Leaves out the keys that have no value: spread as `undefined`, they would wipe out the skin's
 * values.
 */
function defined(place: Place): Pick<Place, 'size' | 'color' | 'bold' | 'outline'> {
  const { size, color, bold, outline } = place;
  return {
    ...(size && { size }),
    ...(color && { color }),
    ...(bold && { bold }),
    ...(outline && { outline }),
  };
}

function styleList(list: List, place: Place): void {
  const { flow = 'down', columns = 0, gap = 0, align = 'left', valign = 'top' } = place;
  // One number serves both ways; a pair gives the gap between columns first, then the one between
  // lines.
  const [columnGap, lineGap] = typeof gap === 'number' ? [gap, gap] : gap;
  list.item = place.item ?? '';
  list.virtual = !!place.virtual;
  // Rows going down with two or more columns are a grid; with one column they stay a plain list.
  list.arrange({
    flow: flow === 'down' && columns > 1 ? 'grid' : flow,
    columns,
    columnGap,
    lineGap,
    align,
    valign,
    partsLast: true,
  });
}
