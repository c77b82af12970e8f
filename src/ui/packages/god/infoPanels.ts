/*
 * Lays out read-only windows around one shared scrolling block of attributes. AttributePanel has a
 * row of tabs above that block and AttributePanel2 has none, so the second is 74 shorter and its
 * block starts 74 higher. Both leave 10 above and below the block inside the well: 168 to 770
 * around 178 to 760, and 94 to 696 around 104 to 686. A new height for AttrScrollCom therefore
 * means resizing both windows.
 */
import type { Components } from '../../../platform/kit/package';
import { closeCorner, frame } from '../places';

/**
 * Builds one attribute row for a given width, so the narrow and the wide row keep the same icon,
 * height and text start. The text is tied to the right edge and takes what the icon leaves: 320
 * gives 276 for it, 628 gives 584. The width 320 is bound to AttrScrollCom, whose lists put two
 * columns without a gap into 640; a wider row would no longer fit twice.
 */
const attributeLine = (width: number) =>
  ({
    size: [width, 38],
    children: [
      ['icon', 'loader', { x: 6, y: 4, w: 30, h: 30 }],
      ['txt', 'rich', { x: 44, y: 0, right: 0, h: 38 }],
    ],
  }) as const;

/** Windows that only tell: about attributes, a skill, a thing. */
export const infoPanels = {
  AttributePanel: {
    size: [720, 800],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['tabCom', 'CommonCom/TabCom', { x: 30, y: 94, w: 540 }],
      ['well', 'shape', { x: 30, y: 168, right: 30, bottom: 30, skin: 'well' }],
      ['AttrScrollCom', 'PageGod/AttrScrollCom', { x: 40, y: 178 }],
    ],
  },
  AttributePanel2: {
    size: [720, 726],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 30, y: 94, right: 30, bottom: 30, skin: 'well' }],
      ['AttrScrollCom', 'PageGod/AttrScrollCom', { x: 40, y: 104 }],
    ],
  },
  AttrScrollCom: {
    size: [640, 582],
    scroll: 'down',
    children: [
      ['title1', 'text', { x: 8, y: 0, w: 620, h: 40, skin: 'heading' }],
      ['baseAttrList', 'list', { x: 0, y: 40, w: 640, h: 96, item: 'PageGod/AttrLine', columns: 2, gap: 0 }],
      ['title2', 'text', { x: 8, y: 136, w: 620, h: 40, skin: 'heading' }],
      ['fightAttrList', 'list', { x: 0, y: 176, w: 640, h: 96, item: 'PageGod/AttrLine', columns: 2, gap: 0 }],
    ],
  },
  AttrLine: attributeLine(320),
  WideAttrLine: attributeLine(628),
  SkillInfoPanel: {
    size: [720, 520],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['Close', 'button', closeCorner],
      ['skillItem', 'PageGod/SkillCell', { x: 48, y: 34 }],
      ['descName', 'text', { x: 166, y: 38, w: 450, h: 44, skin: 'title' }],
      ['type', 'text', { x: 166, y: 88, w: 450, h: 32 }],
      ['line', 'shape', { x: 40, y: 150, right: 40, h: 2, skin: 'line' }],
      ['descTxt', 'rich', { x: 50, y: 170, w: 620, h: 132, size: 22, wrap: true, grows: true }],
      ['descTxt2', 'rich', { x: 50, y: 320, w: 620, wrap: true }],
      ['descTxt3', 'rich', { x: 50, y: 400, w: 620, wrap: true }],
    ],
  },
  ExInfoDlg: {
    size: [720, 440],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['close', 'button', closeCorner],
      ['item', 'CommonCom/ItemIconCom', { x: 50, y: 44 }],
      ['quality', 'loader', { x: 44, y: 38, w: 118, h: 118, touchable: false }],
      ['name', 'text', { x: 184, y: 72, w: 430, h: 50, skin: 'name', size: 26 }],
      ['descTitle', 'text', { x: 50, y: 176, w: 620, h: 34, skin: 'heading' }],
      ['well', 'shape', { x: 40, y: 216, right: 40, bottom: 30, skin: 'well' }],
      ['desc', 'rich', { x: 58, y: 230, w: 604, h: 166, wrap: true }],
    ],
  },
} as const satisfies Components;
