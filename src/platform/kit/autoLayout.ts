import type { Size } from '../box';
import type { ChildSource, ComponentSource, Place } from './package';

/** How large a child is that has no size of its own: by its kind or "Package/Component". */
export type SizeOf = (kind: string) => Size;

export interface Layout {
  size: Size;
  /** One for each child, in their order. */
  places: Place[];
}

const edge = 12;
const gap = 8;

/** Height of the title bar that a dialog's frame has. */
const head = 76;

type Role =
  'back' | 'close' | 'title' | 'redPoint' | 'line' | 'cover' | 'list' | 'button' | 'group' | 'text' | 'other';

const named: readonly (readonly [Role, RegExp])[] = [
  ['close', /^(close\w*|btnClose|leave)$/i],
  ['redPoint', /^(rp|red_?point|redPoint\w*)$/i],
  ['cover', /^(sel_frame|select(ed|Icon|Frame)?|choose|mask\d?)$/i],
  ['back', /^(bg\w*|back\w*|di|kuang|\w+bg)$/i],
  ['line', /^(top|item)?line(top|down|\d)?$/i],
  ['title', /^title$/i],
];

/** Small pictures that a name tells: their skin. */
const marks: readonly (readonly [skin: string, name: RegExp])[] = [
  ['arrow', /arrow|jiantou/i],
  ['tick', /^(gou|got|tick|check|yilingqu)/i],
  ['lock', /lock/i],
  ['star', /star|xing/i],
  ['tip', /tips?Icon|tanhao/i],
  ['plus', /^(add|plus)|plus$/i],
  ['coin', /gold|money|coin/i],
  ['gem', /diamond|zuanshi|crystal/i],
  ['clock', /clock|time/i],
  ['portrait', /head|photo|role|player/i],
  ['chest', /box/i],
  ['swords', /fight|vs$/i],
];

/** Looks of buttons that don't lead on. */
const buttonSkins: readonly (readonly [skin: string, name: RegExp])[] = [
  ['help', /help|wenhao|info$/i],
  ['buttonRed', /del(ete)?|refuse/i],
  ['buttonBlue', /cancel|^qx$|back|disagree|unload|reset|record|preview/i],
];

const skinFor = (name: string, looks: readonly (readonly [string, RegExp])[]): string | undefined =>
  looks.find(([, pattern]) => pattern.test(name))?.[0];

/** Parts of an icon that lie over one another. */
const iconPart = /icon|quality|frame|bg|mask|sel|lock|ele|star/i;

/**
 * Finds places for the children of a component that have none: backgrounds fill it, the close button
 * stands at the top right, the title at the top, lists take the full width, buttons the bottom, and
 * the rest flows between them. Meant to be usable at once, and to be corrected by hand where it counts.
 */
export function autoLayout(name: string, source: ComponentSource, sizeOf: SizeOf): Layout {
  const { kind, children } = source;
  if (kind === 'button' || kind === 'label') return layOutButton(source);
  const pictures = children.filter(
    child => (child[1] === 'loader' || child[1] === 'image') && roleOf(child) !== 'redPoint',
  );
  const isIcon =
    /icon|item|head|cell/i.test(name) &&
    pictures.length > 1 &&
    pictures.every(([part]) => iconPart.test(part));
  return isIcon ? layOutIcon(source) : layOutPanel(source, sizeOf);
}

/** What a child is made with: its own place, and what the layout found for the rest. */
export function completePlace(own: Place = {}, found: Place = {}): Place {
  if (!isPlaced(own)) return { ...found, ...own };
  const { text, w, h } = found;
  const skin = found.skin === 'slot' || found.skin === 'title' ? undefined : found.skin;
  const isMark = found.right !== undefined;
  return { skin, text, ...(isMark && { w, h }), ...own };
}

function isPlaced(place: Place = {}): boolean {
  return (['x', 'y', 'right', 'bottom', 'center', 'fill'] as const).some(key => place[key] !== undefined);
}

function roleOf([name, kind]: ChildSource): Role {
  const isText = kind === 'text' || kind === 'rich';
  const byName = named.find(([, pattern]) => pattern.test(name))?.[0];
  if (byName === 'title') return isText ? 'title' : 'other';
  if (byName && !isText && kind !== 'list' && kind !== 'button') return byName;
  if (byName === 'close') return byName;
  if (isText) return 'text';
  if (kind === 'list' || kind === 'button' || kind === 'group') return kind;
  return 'other';
}

function layOutButton({ kind, size = [150, 50], children }: ComponentSource): Layout {
  const [width, height] = size;
  const hasTitle = children.some(c => roleOf(c) === 'title');
  const skin = kind === 'button' ? 'button' : 'row';
  const places = children.map((child): Place => {
    const role = roleOf(child);
    if (role === 'back') return { fill: true, skin };
    if (role === 'redPoint') return { x: width - 14, y: -6, w: 20, h: 20, skin: 'redPoint' };
    if (role === 'title' || role === 'text') return { fill: true, align: 'center', skin };
    return hasTitle ? { x: 6, y: 6, w: height - 12, h: height - 12 } : { fill: true };
  });
  return { size: { width, height }, places };
}

function layOutIcon({ size = [96, 96], children }: ComponentSource): Layout {
  const [width, height] = size;
  let lines = 0;
  const places = children.map((child): Place => {
    const role = roleOf(child);
    if (role === 'redPoint') return { x: width - 14, y: -6, w: 20, h: 20, skin: 'redPoint' };
    if (role === 'text' || role === 'title')
      return { x: 0, y: height - 20 * ++lines, w: width, h: 20, size: 14, align: 'center', skin: 'text' };
    return role === 'back' ? { fill: true, skin: 'slot' } : { fill: true };
  });
  return { size: { width, height }, places };
}

function layOutPanel(source: ComponentSource, sizeOf: SizeOf): Layout {
  const { children } = source;
  const roles = children.map(roleOf);
  // Without a named background, a nameless first part is one as a rule.
  const [name, kind, place] = children[0] ?? ['', ''];
  const isNameless = /^n\d+$/.test(name) && /^(component|loader|image)$/.test(kind);
  if (!roles.includes('back') && isNameless && !isPlaced(place)) roles[0] = 'back';
  const isWindow = roles.some(role => role === 'close' || role === 'list') || children.length > 8;
  const width = source.size?.[0] ?? (isWindow ? 640 : 360);
  const flow = new Flow(width);
  const back = roles.indexOf('back');
  // A background that is a view of its own is a frame with a title bar.
  if (children[back]?.[1].includes('/')) flow.y = head;
  else if (roles.includes('title') || roles.includes('close')) flow.y = 56;
  const places = new Map<ChildSource, Place>();
  const later: ChildSource[] = [];
  children.forEach((child, i) => {
    // Children that have a place still get their look.
    const room = isPlaced(child[2]) ? new Flow(width) : flow;
    if (roles[i] === 'button' && room === flow) later.push(child);
    else if (roles[i] === 'back' && i !== back)
      places.set(child, { x: edge, right: edge, y: flow.y, h: 48, skin: 'well' });
    else places.set(child, placeInPanel(child, roles[i], room, isWindow, sizeOf));
  });
  flow.newLine();
  const buttons = later.map(child => placeButton(child, flow, sizeOf));
  centreLines(buttons, width);
  later.forEach((child, i) => {
    places.set(child, buttons[i]);
  });
  flow.newLine();
  const height = source.size?.[1] ?? Math.max(flow.y + edge - gap, 40);
  return { size: { width, height }, places: children.map(child => places.get(child)!) };
}

function placeButton([name, kind, place]: ChildSource, flow: Flow, sizeOf: SizeOf): Place {
  const skin = skinFor(name, buttonSkins) ?? 'button';
  if (skin === 'help') return { ...flow.put({ width: 44, height: 44 }, place), skin, text: '?' };
  return { ...flow.put(sizeOf(kind), place), skin };
}

function placeInPanel(child: ChildSource, role: Role, flow: Flow, isWindow: boolean, sizeOf: SizeOf): Place {
  const [name, kind, place] = child;
  const inner = flow.width - 2 * edge;
  switch (role) {
    case 'back':
      // A mere point, at which something is shown later.
      if (place?.w === 1) return {};
      return kind.includes('/') ? { fill: true } : { fill: true, skin: isWindow ? 'panel' : 'row' };
    case 'close':
      return { right: 8, y: 8, w: 44, h: 44, skin: 'close', text: '×' };
    case 'title':
      return { x: 60, y: 10, w: flow.width - 120, h: 36, align: 'center', skin: 'title' };
    case 'redPoint':
      return { right: -6, y: -6, w: 20, h: 20, skin: 'redPoint' };
    case 'cover':
      return { fill: true, skin: /mask/i.test(name) ? 'shade' : 'selected' };
    case 'line':
      return flow.putLine({ width: inner, height: 2 }, place, 'line');
    case 'group':
      return { x: 0, y: 0 };
    case 'list': {
      const row = place?.item ? sizeOf(place.item).height : 80;
      return flow.putLine(
        { width: inner, height: place?.flow === 'right' ? row : Math.max(row, 200) },
        place,
      );
    }
    case 'text': {
      const long = /txt|desc|content|tip|info|text/i.test(name);
      const size = { width: long || !isWindow ? inner : (inner - gap) / 2, height: 28 };
      return long ? { ...flow.putLine(size, place), wrap: true } : flow.put(size, place);
    }
    default: {
      const isPicture = kind === 'loader' || kind === 'image';
      if (!isPicture) return flow.put(sizeOf(kind), place);
      const skin = skinFor(name, marks);
      const size = skin ? { width: 36, height: 36 } : sizeOf(kind);
      return { ...flow.put(size, place), skin: skin ?? 'slot' };
    }
  }
}

function centreLines(places: readonly Place[], width: number): void {
  for (const y of new Set(places.map(place => place.y))) {
    const line = places.filter(place => place.y === y);
    const end = line.at(-1)!;
    const shift = (width - end.x! - end.w! - edge) / 2;
    for (const place of line) place.x! += shift;
  }
}

/** Fills lines from left to right, and the panel from top to bottom. */
class Flow {
  x = edge;
  y = edge;
  private lineHeight = 0;

  constructor(readonly width: number) {}

  put(size: Size, own: Place = {}): Place {
    const w = Math.min(own.w ?? size.width, this.width - 2 * edge);
    const h = own.h ?? size.height;
    if (this.x > edge && this.x + w > this.width - edge) this.newLine();
    const place = { x: this.x, y: this.y, w, h };
    this.x += w + gap;
    this.lineHeight = Math.max(this.lineHeight, h);
    return place;
  }

  putLine(size: Size, own?: Place, skin?: string): Place {
    this.newLine();
    const place = this.put(size, own);
    this.newLine();
    return { ...place, skin };
  }

  newLine(): void {
    if (this.x === edge) return;
    this.x = edge;
    this.y += this.lineHeight + gap;
    this.lineHeight = 0;
  }
}
