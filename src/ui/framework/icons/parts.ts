import { getWidth } from '../../../framework/utils/measure';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import { Label } from '../../../platform/kit/label';
import { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';

/** The parts of the common icon. Cells of single packages that look like it have some of them. */
export interface IconParts {
  /** The picture, and what an empty place shows instead. */
  m_icon: Loader;
  m_nil_icon: Loader;
  /** Behind the picture; it takes the taps. */
  m_quality_frame: Loader;
  /** The glow around what is precious, and around limited heroes. */
  m_effect_frame: Component;
  m_god_eff_frame: Component;
  m_sel_frame: DisplayNode;

  m_name: TextField;
  m_stars: TextField;
  m_ele: TextField;
  m_item_num: TextField;
  m_level: TextField;
  /** The level of an arm. */
  m_level2: TextField;
  /** The badge of what lasts for some time only, and how long. */
  m_n83: DisplayNode;
  m_time: TextField;

  m_red_point: DisplayNode;
  /** Another reward may be chosen. */
  m_cz: DisplayNode;
  m_god_angle: DisplayNode;
  m_god_angle2: DisplayNode;
  m_god_dead_img: DisplayNode;

  m_process_di: DisplayNode;
  m_process_red: DisplayNode;
  m_process_green: DisplayNode;
  m_process_orange: DisplayNode;

  /** 0 item, 1 hero, 2 empty place. */
  m_icon_type: Controller;
  /** The state that lies over the icon, see `Overlay`. */
  m_other: Controller;
}

export type IconPart = {
  [K in keyof IconParts]: IconParts[K] extends DisplayNode ? K : never;
}[keyof IconParts];

/** The icon with the parts that it has. */
export const partsOf = (icon: Component) => icon as Component & Partial<IconParts>;

export const Layout = { item: 0, hero: 1, empty: 2 } as const;

export function setLayout(icon: Component, layout: (typeof Layout)[keyof typeof Layout]): void {
  const { m_icon_type } = partsOf(icon);
  if (m_icon_type) m_icon_type.selectedIndex = layout;
}

export function show(icon: Component, visible: boolean, ...names: readonly IconPart[]): void {
  const parts = partsOf(icon);
  for (const name of names) {
    const part = parts[name];
    if (part) part.visible = visible;
  }
}

export function write(field: TextField | undefined, text: string | number): void {
  if (field) field.text = String(text);
}

/** Empties a picture or shows another one. */
export function picture(loader: Loader | undefined, url: string): void {
  if (loader) loader.url = url;
}

/** Writes a text with tags and makes its field as wide as it, about the same middle. */
export function writeFitted(field: TextField | undefined, html: string): void {
  if (!field) return;
  // A field that makes its letters smaller knows how much room it has.
  if (field.autoSize === 'shrink') {
    field.html = html;
    return;
  }
  const before = field.width;
  field.width = getWidth(field, html);
  if (!field.anchored) field.x += (before - field.width) / 2;
}

/** Fills the picture and the text of a small view, whatever it calls them. */
export function showSign(view: Component, url: string, text: string): void {
  if (view instanceof Label) {
    view.icon = url;
    view.title = text;
    return;
  }
  const { icon, title } = signOf(view);
  if (icon) icon.url = url;
  if (title) title.text = text;
}

/** The picture and the text of a small view. */
export function signOf(view: Component): { icon?: Loader; title?: TextField } {
  const icon = view.child('icon') ?? view.children.find(child => child instanceof Loader);
  const title = view.child('title') ?? view.children.find(child => child instanceof TextField);
  return {
    icon: icon instanceof Loader ? icon : undefined,
    title: title instanceof TextField ? title : undefined,
  };
}
