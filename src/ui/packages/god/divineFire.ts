/*
 * Describes a dialog of two facing cards, their price rows and a copy dialog as plain data: sizes,
 * named children and the changes tied to a controller page. The table does nothing by itself. Each
 * cell is reached through a string such as 'PageGod/GodFireItem', whose last part is a key below,
 * so a key and the strings that use it have to be renamed together. Shared placements such as
 * frame and oneButton come from places.
 */
import { frame, oneButton } from '../places';

/**
 * The page number in a gear counts the names after the controller's own, so in GodFireDlg page 0
 * is 'next' and page 1 is 'full'. itemNil and item2 share x 384, y 298 and the size 292 by 380,
 * and each page hides one of them. The cards span 44 to 336 and 384 to 676, which leaves 48 for
 * the arrow of 40. In GodFireItem the attribute list is 114 high: three rows of 34 with two gaps
 * of 4 take 110.
 */
export const divineFire = {
  GodFireDlg: {
    size: [720, 1080],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['roleBg', 'loader', { x: 36, y: 92, w: 648, h: 190, fit: 'cover' }],
      ['itemNil', 'PageGod/GodFireItemNil', { x: 384, y: 298 }],
      ['item1', 'PageGod/GodFireItem', { x: 44, y: 298 }],
      ['item2', 'PageGod/GodFireItem', { x: 384, y: 298 }],
      ['arrow', 'shape', { center: 'x', y: 460, w: 40, h: 40, skin: 'arrow' }],
      ['line', 'shape', { x: 40, y: 696, right: 40, h: 2, skin: 'line' }],
      ['costs1', 'list', { x: 50, y: 744, w: 620, h: 172, item: 'PageGod/MaterialSlot', flow: 'right', gap: 14, align: 'center' }],
      ['costs2', 'list', { x: 50, y: 926, w: 620, h: 42, item: 'PageGod/GodFirePrice', flow: 'right', gap: 14, align: 'center' }],
      ['button', 'PageGod/StyleButton', oneButton],
      ['title', 'text', { x: 60, y: 706, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 56, y: 104, w: 400, h: 166, skin: 'name', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', 'next', 'full']],
    gears: [
      { on: 'c1', page: 0, child: 'itemNil', set: { visible: false } },
      { on: 'c1', page: 1, child: 'item2', set: { visible: false } },
    ],
  },
  GodFireItemNil: {
    size: [292, 380],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['content', 'text', { x: 16, y: 170, w: 260, skin: 'heading', align: 'center', wrap: true }],
    ],
  },
  GodFireItem: {
    size: [292, 380],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['quality', 'shape', { x: 8, y: 8, right: 8, h: 48, skin: 'label' }],
      ['god', 'CommonCom/ItemIconCom', { x: 20, y: 70 }],
      ['rarity', 'CommonCom/GodRarity', { x: 20, y: 182 }],
      ['godFire', 'PageGod/FireMark', { x: 172, y: 100 }],
      ['attrs', 'list', { x: 12, y: 256, right: 12, h: 114, item: 'PageGod/GodFireAttr', gap: 4 }],
      ['baseTitle', 'text', { x: 14, y: 222, w: 264, h: 30, skin: 'soft' }],
      ['fireTitle', 'text', { x: 140, y: 66, w: 144, h: 30, skin: 'soft', align: 'center' }],
      ['name', 'rich', { x: 8, y: 8, right: 8, h: 48, skin: 'name', align: 'center' }],
      ['line', 'shape', { x: 192, y: 134, w: 40, h: 4, skin: 'line' }],
    ],
  },
  GodFirePrice: {
    size: [240, 40],
    children: [
      ['icon', 'loader', { x: 20, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 62, y: 0, w: 178, h: 40 }],
    ],
  },
  GodFireAttr: {
    size: [268, 34],
    children: [
      ['icon', 'loader', { x: 4, y: 2, w: 30, h: 30 }],
      ['value', 'rich', { x: 42, y: 0, right: 0, h: 34 }],
    ],
  },
  GodFireCopyDlg: {
    size: [720, 640],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 36, y: 92, w: 648, h: 260, fit: 'cover' }],
      ['line', 'shape', { x: 40, y: 364, right: 40, h: 2, skin: 'line' }],
      ['button', 'AppPreload/Button', oneButton],
      ['h1', 'text', { x: 60, y: 376, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 60, y: 416, w: 600, h: 100, align: 'center', wrap: true }],
    ],
  },
} as const;
