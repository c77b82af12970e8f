import { Shape, type ShapeStyle } from '../leaves';

export interface TextStyle {
  size?: number;
  color?: string;
  bold?: boolean;
  outline?: string;
  /** The colour on which such a text stands. */
  ground?: string;
}

/** How a named part looks as long as it has no picture. */
export interface Skin {
  shape?: ShapeStyle;
  /** While a button is pressed. */
  pressed?: ShapeStyle;
  text?: TextStyle;
  /** So far a text stays away from the sides of what it fills. */
  inset?: number;
}

const neutral = {
  panel: { shape: { fill: ['#39465f', '#2a3448'], radius: 12, border: 2, borderColor: '#5d7299' } },
  row: { shape: { fill: '#333f57', radius: 8, border: 1, borderColor: '#4b5c7c' } },
  button: {
    shape: { fill: ['#e2a945', '#bd7d22'], radius: 10, border: 2, borderColor: '#7c4d10', gloss: '#ffe0a0' },
    pressed: { fill: ['#b47a20', '#99621a'], radius: 10, border: 2, borderColor: '#7c4d10' },
    text: { size: 22, color: '#fffbe8', outline: '#5b3508' },
  },
  close: {
    shape: { fill: ['#d0594e', '#9c2f2a'], radius: 22, border: 2, borderColor: '#5e1512' },
    pressed: { fill: '#8a2723', radius: 22, border: 2, borderColor: '#5e1512' },
    text: { size: 24, color: '#ffffff', bold: true },
  },
  slot: { shape: { fill: '#222b3c', radius: 6, border: 1, borderColor: '#4b5c7c' } },
  track: { shape: { fill: '#1a2130', radius: 8, border: 1, borderColor: '#4b5c7c' } },
  bar: { shape: { fill: ['#6fd07c', '#34904a'], radius: 8 } },
  grip: { shape: { fill: '#f4ead0', radius: 14, border: 2, borderColor: '#7c4d10' } },
  input: {
    shape: { fill: '#e9edf5', radius: 6, border: 1, borderColor: '#8494b4' },
    text: { color: '#2a3448' },
  },
  redPoint: { shape: { fill: '#e53935', radius: 10, border: 2, borderColor: '#ffffff' } },
  title: { text: { size: 26, color: '#ffdc64', bold: true } },
  text: { text: { size: 20, color: '#f1f4fa' } },
} satisfies Record<string, Skin>;

const known = new Map<string, Skin>(Object.entries(neutral));

/** The looks that packages name. The theme sets its own before the first view is made. */
export const skins = {
  define(looks: Readonly<Record<string, Skin>>): void {
    for (const name in looks) known.set(name, looks[name]);
  },

  /** An unknown name looks like a panel, so that it can be seen. */
  get(name: string): Skin {
    return known.get(name) ?? neutral.panel;
  },
};

/** A shape that is drawn as a skin says. */
export class SkinShape extends Shape {
  private _skin = '';

  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    this._skin = value;
    this.style = skins.get(value).shape ?? {};
  }
}
