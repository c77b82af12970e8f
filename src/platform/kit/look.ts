/*
 * Gives gears and `placeChild` one way to read and write a value by its key, whatever kind of node
 * holds it. Some keys go straight to a property of the node. The others first look for the part
 * that carries the value, such as a label's title or the shape behind a component. Where no part
 * fits, reading gives an empty string and writing changes nothing.
 */
import { Picture } from '../leaves';
import type { DisplayNode } from '../node';
import { TextField } from '../text/textField';
import { Button } from './button';
import { Component } from './component';
import { Label } from './label';
import { Loader } from './loader';
import type { Gear } from './package';
import { SkinShape } from './skins';

type Look = Required<Gear['set']>;

/** The values that packages and gears set, on whatever node they stand. */
export const looks: {
  /**
   * Mapped over `Look`, so a key added to a gear's `set` does not compile until it has an entry
   * here.
   */
  readonly [K in keyof Look]: {
    get(node: DisplayNode): Look[K];
    set(node: DisplayNode, value: Look[K]): void;
  };
} = {
  x: plain('x'),
  y: plain('y'),
  w: plain('width'),
  h: plain('height'),
  alpha: plain('alpha'),
  rotation: plain('rotation'),
  visible: plain('visible'),
  saturation: plain('saturation'),
  scale: { get: node => node.scaleX, set: (node, value) => node.setScale(value) },
  text: {
    get: node => textOf(node)?.text ?? '',
    set: (node, value) => {
      const field = textOf(node);
      if (field) field.text = value;
    },
  },
  color: {
    get: node =>
      isTinted(node) ? `#${node.color.toString(16).padStart(6, '0')}` : (textOf(node)?.color ?? ''),
    // The first character is dropped unread, so a tinted node needs the form `#rrggbb`: `#00ff80`
    // becomes 65408. Reading pads with zeros to get the same six digits back. A text keeps the
    // string as it is.
    set: (node, value) => {
      const field = textOf(node);
      if (isTinted(node)) node.color = Number.parseInt(value.slice(1), 16);
      else if (field) field.color = value;
    },
  },
  url: {
    get: node => (node instanceof Loader ? node.url : ''),
    set: (node, value) => {
      if (node instanceof Loader) node.url = value;
    },
  },
  skin: {
    get: node => skinned(node)?.skin ?? '',
    set: (node, value) => {
      // Once `addBack` has put a shape in first place, `skinned` finds it there, so a second skin
      // uses it again. A component whose children begin with something else takes no skin.
      const part = skinned(node) ?? (node instanceof Component && addBack(node));
      if (part) part.skin = value;
    },
  },
};

function plain<K extends 'x' | 'y' | 'width' | 'height' | 'alpha' | 'rotation' | 'saturation' | 'visible'>(
  key: K,
) {
  return {
    get: (node: DisplayNode): DisplayNode[K] => node[key],
    set: (node: DisplayNode, value: DisplayNode[K]): void => {
      node[key] = value;
    },
  };
}

export function textOf(node: DisplayNode): TextField | undefined {
  return node instanceof TextField ? node : node instanceof Label ? node.titleField : undefined;
}

function skinned(node: DisplayNode): Loader | Button | SkinShape | undefined {
  // Must come before the look at the children: a button takes the skin itself, even if its first
  // child is a shape.
  if (node instanceof Loader || node instanceof Button || node instanceof SkinShape) return node;
  const [back] = node.children;
  return node instanceof Component && back instanceof SkinShape ? back : undefined;
}

/** A component without parts of its own gets a shape to show its look. */
function addBack(view: Component): SkinShape | undefined {
  if (view.children.length) return undefined;
  const back = view.add(new SkinShape());
  back.setSize(view.width, view.height);
  // Both shares are 1, so the shape grows by as much as the view and goes on covering it.
  back.relation = { width: 1, height: 1 };
  return back;
}

function isTinted(node: DisplayNode): node is Loader | Picture {
  return node instanceof Loader || node instanceof Picture;
}
