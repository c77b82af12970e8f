/*
 * Describes as plain data the window of offline earnings and the coin row that its two coin lists
 * repeat. Facts stand on top, the two coin columns side by side below them, then a grid of items
 * and the closing button. Backgrounds are listed before what stands on them, so the order of the
 * children matters. The words of the blue button are a child of their own laid over it, with touch
 * switched off so that a tap reaches the button.
 */
import type { Components } from '../../../platform/kit/package';
import { frame, oneButton } from '../places';

/**
 * Left half of a fact row. It ends at 60 + 220 = 280, exactly where the value begins, so change
 * both together. Each row gives its own y: 276, 318 and 360, a step of 42 for texts 40 high.
 */
const label = { x: 60, w: 220, h: 40, skin: 'soft' } as const;
/**
 * Right half of a fact row, ending at 280 + 380 = 660. The level row puts two values and an arrow
 * into this space: it narrows the first to 110, so it ends at 390, just before the arrow at 396.
 * Such overrides work only because they are written after the spread.
 */
const value = { x: 280, w: 380, h: 40, size: 24, bold: true } as const;
/**
 * Shared by both coin columns, which add only their x. The width equals that of the row in
 * OffLineCoin, and the height holds three rows: 3 × 46 + 2 × 4 = 146 of 150. The lists end at y
 * 624 and the blue button starts at 626, so a taller list would run into it.
 */
const coins = { y: 474, w: 270, h: 150, item: 'CommonCom/OffLineCoin', gap: 4 } as const;

/**
 * The item name in the coin lists ends in the key OffLineCoin, so rename both together. The
 * closing "as const" keeps names and numbers as literal types, and "satisfies" checks the shape
 * without widening them.
 */
export const offline = {
  /** What was earned while the player was away. */
  OffLineExp: {
    size: [720, 1144],
    children: [
      ['panel', 'shape', { ...frame, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 22, w: 660, h: 230, fit: 'cover' }],
      ['miao', 'loader', { x: 500, y: 80, w: 170, h: 170 }],
      ['plate', 'shape', { x: 50, y: 42, w: 380, h: 62, skin: 'plate' }],
      ['title', 'text', { x: 60, y: 48, w: 360, h: 50, skin: 'title', align: 'center' }],
      ['facts', 'shape', { x: 36, y: 266, w: 648, h: 144, skin: 'well' }],
      ['t4', 'text', { ...label, y: 276 }],
      ['time', 'text', { ...value, y: 276 }],
      ['t2', 'text', { ...label, y: 318 }],
      ['level_1', 'text', { ...value, y: 318, w: 110 }],
      ['arrow', 'shape', { x: 396, y: 326, w: 24, h: 24, skin: 'arrow' }],
      ['level_2', 'text', { ...value, x: 440, y: 318, w: 200, color: '#8cff50' }],
      ['t1', 'text', { ...label, y: 360 }],
      ['map', 'text', { ...value, y: 360 }],
      ['coinsWell', 'shape', { x: 36, y: 422, w: 318, h: 260, skin: 'well' }],
      ['t3', 'text', { x: 60, y: 432, w: 270, h: 36, skin: 'heading' }],
      ['list_1', 'list', { ...coins, x: 60 }],
      ['extraWell', 'shape', { x: 366, y: 422, w: 318, h: 260, skin: 'well' }],
      ['t5', 'text', { x: 390, y: 432, w: 230, h: 36, skin: 'heading' }],
      ['wjh', 'shape', { x: 632, y: 434, w: 32, h: 32, skin: 'lock' }],
      ['list_2', 'list', { ...coins, x: 390 }],
      ['bt_go', 'button', { x: 410, y: 626, w: 230, h: 48, skin: 'buttonBlue' }],
      ['go_font', 'text', { x: 410, y: 626, w: 230, h: 46, skin: 'buttonText', size: 20, align: 'center', touchable: false }],
      ['itemsWell', 'shape', { x: 36, y: 694, w: 648, h: 290, skin: 'well' }],
      ['t6', 'text', { x: 60, y: 704, w: 600, h: 36, skin: 'heading' }],
      ['list_3', 'list', { x: 60, y: 746, w: 600, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: 14 }],
      ['tip', 'text', { x: 40, y: 994, w: 640, h: 36, skin: 'soft', align: 'center' }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  OffLineCoin: {
    size: [270, 46],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 42, h: 42 }],
      ['num', 'text', { x: 54, y: 0, w: 216, h: 46, size: 24, bold: true }],
    ],
  },
} as const satisfies Components;
