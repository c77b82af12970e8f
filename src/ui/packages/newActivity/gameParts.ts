// What the titles share that fill the hub's page with one game.

export const BUTTON = 'PageNewActivity/ActButton';
export const WHOLE_PAGE = [720, 924] as const;
export const backdrop = { x: 14, y: 6, right: 14, bottom: 0, fit: 'cover', skin: 'card' } as const;
export const backdropRim = ['rim', 'shape', { x: 14, y: 6, right: 14, bottom: 0, skin: 'rim', touchable: false }] as const;
export const timeLine = { x: 110, y: 18, w: 500, h: 40, skin: 'gold', align: 'center' } as const;
export const helpCorner = { right: 30, y: 20, w: 62, h: 62, skin: 'help', text: '?' } as const;
export const oddsCorner = { x: 30, y: 20, w: 62, h: 62, skin: 'magnifier' } as const;
/** Darkens a picture under the texts at its top. */
export const shade = (h: number) => ['shade', 'shape', { x: 22, y: 12, right: 22, h, skin: 'label' }] as const;
/** The places of a held amount: its plate, its icon and its number. */
export const purse = (x: number, y: number) =>
  [
    { x, y, w: 170, h: 44, skin: 'label' },
    { x: x + 8, y: y + 4, w: 36, h: 36 },
    { x: x + 52, y, w: 110, h: 44, skin: 'number' },
  ] as const;
