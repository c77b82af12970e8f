import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { logDialog, PageMine } from './PageMine';
import { alike } from './parts';
import { frame, itemRow, oneButton, redPoint, rowButton, spot } from './places';

export const PageSacrifice = definePackage('PageSacrifice', '6lbo3rhp', {
  /** The player's own table, with what he does there. */
  MyDown: {
    size: [720, 760],
    opaque: false,
    children: [
      ['count', 'PageSacrifice/Count', { x: 20, y: 10 }],
      ['line', 'shape', { x: 20, y: 70, right: 20, h: 2, skin: 'goldLine' }],
      ['panel', 'PageSacrifice/DeskPanel', { x: 20, y: 84 }],
      ['buy', 'PageSacrifice/ItemButton', { x: 20, bottom: 10 }],
      ['go', 'AppPreload/Button', { center: 'x', bottom: 10, w: 220, h: 66 }],
      ['gods', 'AppPreload/Button', { right: 20, bottom: 10, w: 200, h: 66, skin: 'buttonBlue' }],
    ],
  },
  /** Five desks in three rows; heroes of one kind merge. */
  DeskPanel: {
    size: [680, 580],
    opaque: false,
    children: [
      ...alike('PageSacrifice/Desk', ['desk_0', 'desk_1', 'desk_2', 'desk_3', 'desk_4'], { x: 0, y: 0 }, [138, 0]),
      ...alike('PageSacrifice/Desk', ['desk_5', 'desk_6', 'desk_7', 'desk_8', 'desk_9'], { x: 0, y: 166 }, [138, 0]),
      ...alike('PageSacrifice/Desk', ['desk_10', 'desk_11', 'desk_12', 'desk_13', 'desk_14'], { x: 0, y: 332 }, [138, 0]),
      ...alike('PageSacrifice/GodCard', ['god_0', 'god_1', 'god_2', 'god_3', 'god_4'], { x: 10, y: 10 }, [138, 0]),
      ...alike('PageSacrifice/GodCard', ['god_5', 'god_6', 'god_7', 'god_8', 'god_9'], { x: 10, y: 176 }, [138, 0]),
      ...alike('PageSacrifice/GodCard', ['god_10', 'god_11', 'god_12', 'god_13', 'god_14'], { x: 10, y: 342 }, [138, 0]),
      ['sell', 'PageSacrifice/SellArea', { center: 'x', bottom: 0 }],
      ['merge', 'PageSacrifice/GodsCompEffect', { x: 0, y: 0, visible: false }],
    ],
  },
  /** Heroes that are dropped here are given away. */
  SellArea: {
    size: [300, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'shape', { x: 20, y: 14, w: 48, h: 48, skin: 'fire' }],
      ['title', 'text', { x: 76, y: 0, w: 214, h: 76, skin: 'soft' }],
    ],
  },
  Desk: {
    size: [128, 156],
    children: [
      ['bg1', 'loader', { fill: true, skin: 'slot' }],
      ['bg2', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
    controllers: [['c1', 'free', 'praying']],
    gears: [{ on: 'c1', page: 1, child: 'bg2', set: { visible: true } }],
  },
  GodCard: {
    size: [108, 136],
    children: [
      ['kuang', 'loader', { fill: true, skin: 'card' }],
      ['quality', 'loader', { x: 0, y: 0, w: 108, h: 108, skin: 'bare' }],
      ['nil', 'shape', { center: 'both', w: 50, h: 50, skin: 'plus', visible: false }],
      ['icon', 'loader', { x: 6, y: 6, w: 96, h: 96 }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['ele', 'loader', { right: 4, y: 4, w: 28, h: 28 }],
      ['stars', 'text', { x: 0, bottom: 28, w: 108, h: 24, skin: 'starText', align: 'center' }],
      ['level', 'text', { x: 8, y: 6, w: 50, h: 24, skin: 'number' }],
      ['text', 'text', { x: 0, bottom: 2, w: 108, h: 26, skin: 'iconName', align: 'center' }],
      ['sel_frame', 'shape', { x: -4, y: -4, right: -4, bottom: -4, skin: 'selected', visible: false }],
      ['red_point', 'shape', redPoint],
      ['questionMark', 'shape', { center: 'both', w: 60, h: 60, skin: 'question', visible: false }],
    ],
    controllers: [
      ['type', 'god', 'empty'],
      ['mark', 'none', 'unknown'],
    ],
    gears: [
      { on: 'type', page: 1, child: ['icon', 'level', 'stars', 'ele'], set: { visible: false } },
      { on: 'type', page: 1, child: 'nil', set: { visible: true } },
      { on: 'mark', page: 1, child: 'questionMark', set: { visible: true } },
    ],
  },
  /** Two heroes become one. */
  GodsCompEffect: {
    size: [680, 580],
    opaque: false,
    children: [
      ['god_0', 'PageSacrifice/GodCard', { x: 180, y: 200 }],
      ['god_1', 'PageSacrifice/GodCard', { x: 390, y: 200 }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'god_0', x: [180, 285], ms: 400, ease: 'cubicIn' },
            { child: 'god_1', x: [390, 285], ms: 400, ease: 'cubicIn' },
            { at: 400, alpha: [1, 0], ms: 200 },
          ],
        },
      ],
    ],
  },
  GodModel: {
    size: [140, 200],
    opaque: false,
    children: [
      ['model', 'component', spot(70, 160)],
      ['name', 'text', { x: 0, y: 170, w: 140, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },
  GodNil: { size: [108, 136], children: [['bg', 'shape', { fill: true, skin: 'slot' }]] },
  Bg: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }]] },
  Hand: { size: [90, 90], opaque: false, children: [['n0', 'shape', { fill: true, skin: 'hand' }]] },
  ItemButton: {
    size: [220, 66],
    children: [
      ['button', 'AppPreload/Button', { fill: true, skin: 'buttonBlue' }],
      ['item', 'CommonCom/IconItem3', { x: 20, y: 13, touchable: false }],
    ],
  },
  Count: {
    size: [190, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 8, y: 6, w: 36, h: 36, skin: 'flag' }],
      ['num', 'text', { x: 52, y: 0, w: 130, h: 48, skin: 'number' }],
    ],
  },
  Process: {
    size: [420, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'loader', { x: 3, y: 3, right: 3, bottom: 3, skin: 'bar' }],
      ['text', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  RecoverMine: {
    size: [320, 60],
    opaque: false,
    children: [
      ['time', 'text', { x: 0, y: 0, w: 200, h: 30, skin: 'number' }],
      ['recover', 'button', { right: 0, y: 0, w: 100, h: 60, skin: 'buttonBlue' }],
      ['leaf', 'shape', { x: 0, y: 30, w: 28, h: 28, skin: 'wood' }],
      ['desc', 'text', { x: 34, y: 30, w: 180, h: 28, skin: 'soft' }],
    ],
    controllers: [['c1', 'own', 'other']],
    gears: [{ on: 'c1', page: 1, child: 'recover', set: { visible: false } }],
  },
  /** Another player's table. */
  OtherDown: {
    size: [720, 560],
    children: [
      ['bg1', 'shape', { x: 0, y: 0, w: 720, h: 130, skin: 'footer' }],
      ['bg2', 'shape', { x: 14, y: 140, right: 14, bottom: 90, skin: 'well' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 24, y: 16 }],
      ['count', 'PageSacrifice/Count', { right: 20, y: 40 }],
      ['gm', 'loader', { x: 340, y: 48, w: 80, h: 36, skin: 'bare' }],
      ['back', 'AppPreload/Button', { x: 40, bottom: 14, w: 260, h: 62, skin: 'buttonBlue' }],
      ['go', 'AppPreload/Button', { right: 40, bottom: 14, w: 260, h: 62 }],
      ['name', 'text', { x: 136, y: 44, w: 200, h: 40, skin: 'name' }],
    ],
  },
  // Dialogs

  GotoOtherDlg: {
    size: [720, 980],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['changeBatch', 'AppPreload/Button', oneButton],
      ['list', 'list', { x: 30, y: 150, right: 30, bottom: 126, item: 'PageSacrifice/OtherItem', gap: 10, virtual: true }],
      ['desc', 'rich', { x: 40, y: 98, w: 640, h: 44, skin: 'soft', align: 'center' }],
    ],
  },
  OtherItem: {
    size: [660, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 380, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 26 }],
      ['steal', 'AppPreload/Button', rowButton],
      ['gods', 'list', { x: 130, y: 56, w: 520, h: 136, scale: 0.62, item: 'PageSacrifice/GodCard', flow: 'right', gap: 8 }],
      ['name', 'text', { x: 130, y: 12, w: 240, h: 38, skin: 'name' }],
    ],
  },
  SacrificeGodsDlg: {
    size: [720, 1040],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageSacrifice/SacrificeGodItem', gap: 10, virtual: true }],
    ],
  },
  SacrificeGodItem: {
    size: [660, 164],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['card', 'PageSacrifice/GodCard', { x: 16, y: 14 }],
      ['rewards', 'list', { x: 140, y: 74, w: 340, h: 106, scale: 0.72, ...itemRow, gap: 10 }],
      ['item', 'CommonCom/IconItem3', { right: 16, y: 18, w: 150 }],
      ['button', 'AppPreload/Button', { right: 16, bottom: 18, w: 150, h: 62 }],
      ['lock', 'shape', { right: 60, bottom: 24, w: 50, h: 50, skin: 'lock', visible: false }],
      ['name', 'text', { x: 140, y: 12, w: 330, h: 34, skin: 'name' }],
      ['desc', 'rich', { x: 140, y: 44, w: 330, h: 28, size: 18 }],
    ],
    controllers: [['c1', 'plain', 'open']],
  },
  GetRewardDlg: {
    size: [720, 760],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 130, right: 0, bottom: 60, skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 290, right: 40, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', { x: 40, y: 560, right: 40, h: 2, skin: 'goldLine' }],
      ['kuang', 'loader', { x: 100, y: 70, w: 520, h: 120, skin: 'plate' }],
      ['n5', 'text', { x: 100, y: 82, w: 520, h: 90, skin: 'big', align: 'center' }],
      ['n6', 'text', { x: 60, y: 206, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['n7', 'text', { x: 60, y: 244, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 320 }],
      ['rewards', 'list', { x: 60, y: 320, w: 600, h: 220, item: 'PageSacrifice/GetCard2', flow: 'right', gap: 14, align: 'center' }],
      ['closeTip', 'text', { x: 60, bottom: 16, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['desc', 'rich', { x: 60, y: 580, w: 600, h: 60, align: 'center', wrap: true }],
      ['layer', 'component', spot(360, 420)],
    ],
  },
  GetCard2: {
    size: [116, 220],
    children: [
      ['card', 'PageSacrifice/GodCard', { x: 4, y: 0 }],
      ['item', 'CommonCom/IconItem3', { x: 0, y: 142, w: 116 }],
      ['process', 'PageSacrifice/Process', { x: 0, y: 184, w: 116 }],
    ],
  },
  SacrificeLogDlg: logDialog('PageSacrifice/Nothing', 'PageSacrifice/LogItem', 'PageSacrifice/LogItem2'),
  Nothing: PageMine.components.Nothing,
  LogItem: {
    size: [640, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 430, y: 76, w: 70, h: 30, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 10 }],
      ['god', 'PageSacrifice/GodCard', { right: 16, y: 10, scale: 0.7 }],
      ['title', 'rich', { x: 126, y: 10, w: 380, h: 64, valign: 'middle', wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 280, h: 30, skin: 'soft' }],
    ],
  },
  LogItem2: {
    size: [640, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 400, y: 76, w: 70, h: 30, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 10 }],
      ['goto', 'AppPreload/Button', { right: 14, center: 'y', w: 140, h: 62 }],
      ['title', 'rich', { x: 126, y: 10, w: 350, h: 64, valign: 'middle', wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 260, h: 30, skin: 'soft' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSacrifice: typeof PageSacrifice;
  }
}
