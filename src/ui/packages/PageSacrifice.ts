/*
 * Lays out an altar page, where heroes stand on a grid of desks, and its dialogs for visiting
 * others, offering, rewards, speeding up and the log. SacrificeMain serves the player's own altar
 * and another player's: its mode controller hides the lower part that doesn't apply. GodCard is
 * the shared piece, used on the desks, in the merge effect and in several dialogs, so a change to
 * it reaches them all. The log dialog and its Nothing component come from PageMine, which is read
 * while this module loads; PageMine must therefore be ready first and must not import this module
 * back.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { logDialog, PageMine } from './PageMine';
import { alike } from './parts';
import { across, frame, oneButton, redPoint, spot, unseen } from './places';

/**
 * Three rows of Produce, each 32 high and 340 wide, fill the 96 exactly, with no gap. The place is
 * left out on purpose of reuse: SacrificeGodItem puts the list at 134, 50 and UnlockingDlg at 240,
 * 460. Both write x and y before spreading this object, so an x or y added here would silently
 * override theirs. The same holds for the y given before shareList below. In SacrificeGodItem the
 * list ends at 474, and the price begins at 660 - 16 - 150 = 494, so there is room for only 20
 * more.
 */
const produceList = { w: 340, h: 96, item: 'PageSacrifice/Produce' } as const;
/** What each god on the altar adds. */
const shareList = { x: 40, w: 640, h: 170, item: 'PageSacrifice/GetCard2', flow: 'right', gap: 10, align: 'center' } as const;

/**
 * In DeskPanel a desk's number is row times 5 plus column, with steps of 136 and 120: desk_7 is
 * row 1, column 2, at 272, 120. Its card god_7 is at 286, 127, because a card of 100 by 100 sits
 * in a desk of 128 by 114 with margins of 14 and 7. A change to either size or step must be made
 * in both sets. The cards come after all the desks, so a card moved across the grid isn't covered
 * by a desk. Beads has its own c1 for own and other, separate from mode, so both need setting.
 */
export const PageSacrifice = definePackage('PageSacrifice', '6lbo3rhp', {
  /** The gods' models and the desks' effects have fixed places on the stage; the parts stand to suit them. */
  SacrificeMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bgList', 'list', { ...across, y: 640, bottom: 0, item: 'PageSacrifice/Bg', align: 'center', touchable: false }],
      ['bg', 'loader', { x: 0, y: 0, w: 720, h: 650, fit: 'cover', skin: 'page' }],
      ['bg1', 'loader', { x: 0, y: 610, w: 720, h: 44, endless: true, skin: 'bare' }],
      ['model', 'component', spot(0, 0)],
      ['name0', 'PageSacrifice/GodModel', { x: 4, y: 570 }],
      ['name1', 'PageSacrifice/GodModel', { x: 272, y: 590 }],
      ['name2', 'PageSacrifice/GodModel', { x: 540, y: 570 }],
      ['name3', 'PageSacrifice/GodModel', { x: 104, y: 418 }],
      ['name4', 'PageSacrifice/GodModel', { x: 440, y: 418 }],
      ['myDown', 'PageSacrifice/MyDown', { x: 0, y: 610 }],
      ['otherDown', 'PageSacrifice/OtherDown', { x: 0, y: 680 }],
      ['beads', 'PageSacrifice/Beads', { center: 'x', y: 150 }],
      ['process', 'PageSacrifice/Process', { center: 'x', y: 374, w: 220 }],
      ['menu', 'PageSacrifice/Menu', { right: 10, y: 104 }],
      ['potential', 'PageSacrifice/PotentialBall', { x: 20, y: 156 }],
      ['produce', 'PageSacrifice/Produce', { x: 14, y: 104, w: 300 }],
    ],
    controllers: [['mode', 'own', 'other']],
    gears: [
      { on: 'mode', page: 0, child: 'otherDown', set: { visible: false } },
      { on: 'mode', page: 1, child: ['myDown', 'menu'], set: { visible: false } },
    ],
  },
  Beads: {
    size: [240, 222],
    opaque: false,
    children: [
      ['enchant', 'loader', { center: 'x', y: 0, w: 130, h: 130, skin: 'bare', touchable: true }],
      ['bubble', 'PageSacrifice/Bubble', { x: 166, y: -14 }],
      ['rp', 'shape', { ...redPoint, right: 14, y: -18 }],
      ['countLine', 'PageSacrifice/CountLine', { center: 'x', y: 134 }],
      ['recover', 'PageSacrifice/RecoverMine', { center: 'x', y: 134 }],
      ['time', 'text', { center: 'x', y: 184, w: 200, h: 30, skin: 'number', align: 'center' }],
    ],
    controllers: [['c1', 'own', 'other']],
    gears: [
      { on: 'c1', page: 0, child: 'recover', set: { visible: false } },
      { on: 'c1', page: 1, child: ['countLine', 'time'], set: { visible: false } },
    ],
  },
  Bubble: {
    size: [56, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['icon', 'loader', { x: 6, y: 6, w: 44, h: 44 }],
    ],
  },
  CountLine: {
    size: [140, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['num', 'rich', { x: 8, y: 0, w: 86, h: 46, size: 24, align: 'center', valign: 'middle' }],
      ['plus', 'shape', { right: 12, y: 8, w: 30, h: 30, skin: 'plus' }],
    ],
  },
  Menu: {
    size: [140, 160],
    opaque: false,
    children: alike('AppPreload/Button', ['speedUp', 'log', 'exchange'], { x: 0, y: 0, w: 140, h: 50, skin: 'buttonBlue' }, [0, 55]),
  },
  PotentialBall: {
    size: [84, 84],
    children: [
      ['icon', 'loader', { fill: true, skin: 'bare' }],
      ['rp', 'shape', redPoint],
    ],
  },
  Produce: {
    size: [340, 32],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 32, h: 32 }],
      ['txt', 'rich', { x: 38, y: 0, right: 0, h: 32, valign: 'middle' }],
    ],
  },
  /** The player's own table, with what he does there. */
  MyDown: {
    size: [720, 540],
    opaque: false,
    children: [
      ['count', 'PageSacrifice/Count', { x: 20, y: 408 }],
      ['line', 'shape', { ...across, y: 42, h: 2, skin: 'goldLine' }],
      ['panel', 'PageSacrifice/DeskPanel', { x: 21, y: 48 }],
      ['buy', 'PageSacrifice/ItemButton', { center: 'x', y: 456 }],
      ['go', 'AppPreload/Button', { x: 20, y: 466, w: 200, h: 66, skin: 'buttonBlue' }],
      ['gods', 'AppPreload/Button', { right: 20, y: 466, w: 200, h: 66, skin: 'buttonBlue' }],
    ],
  },
  /** Five desks in three rows; heroes of one kind merge. */
  DeskPanel: {
    size: [680, 490],
    opaque: false,
    children: [
      ...alike('PageSacrifice/Desk', ['desk_0', 'desk_1', 'desk_2', 'desk_3', 'desk_4'], { x: 0, y: 0 }, [136, 0]),
      ...alike('PageSacrifice/Desk', ['desk_5', 'desk_6', 'desk_7', 'desk_8', 'desk_9'], { x: 0, y: 120 }, [136, 0]),
      ...alike('PageSacrifice/Desk', ['desk_10', 'desk_11', 'desk_12', 'desk_13', 'desk_14'], { x: 0, y: 240 }, [136, 0]),
      ...alike('PageSacrifice/GodCard', ['god_0', 'god_1', 'god_2', 'god_3', 'god_4'], { x: 14, y: 7 }, [136, 0]),
      ...alike('PageSacrifice/GodCard', ['god_5', 'god_6', 'god_7', 'god_8', 'god_9'], { x: 14, y: 127 }, [136, 0]),
      ...alike('PageSacrifice/GodCard', ['god_10', 'god_11', 'god_12', 'god_13', 'god_14'], { x: 14, y: 247 }, [136, 0]),
      ['sell', 'PageSacrifice/SellArea', { center: 'x', bottom: 0, visible: false }],
      ['merge', 'PageSacrifice/GodsCompEffect', { x: 0, y: 0, visible: false }],
    ],
  },
  /** Heroes that are dropped here are given away. */
  SellArea: {
    size: [560, 84],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'shape', { x: 20, y: 14, w: 48, h: 48, skin: 'fire' }],
      ['title', 'rich', { x: 76, y: 0, right: 20, h: 84, size: 24, align: 'center', valign: 'middle' }],
    ],
  },
  Desk: {
    size: [128, 114],
    children: [
      ['bg1', 'loader', { fill: true, skin: 'slot' }],
      ['bg2', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
    controllers: [['c1', 'free', 'praying']],
    gears: [{ on: 'c1', page: 1, child: 'bg2', set: { visible: true } }],
  },
  GodCard: {
    size: [100, 100],
    children: [
      ['kuang', 'loader', { fill: true, skin: 'card' }],
      ['quality', 'loader', { fill: true, skin: 'bare' }],
      ['nil', 'shape', { center: 'both', w: 50, h: 50, skin: 'plus', visible: false }],
      ['icon', 'loader', { x: 6, y: 6, w: 88, h: 88 }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['ele', 'loader', { right: 4, y: 4, w: 28, h: 28 }],
      ['stars', 'text', { x: 0, bottom: 4, w: 100, h: 24, skin: 'starText', align: 'center' }],
      ['level', 'text', { x: 8, bottom: 4, w: 70, h: 24, skin: 'number' }],
      ['text', 'text', { x: 0, bottom: 2, w: 100, h: 26, skin: 'iconName', align: 'center' }],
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
    size: [100, 100],
    opaque: false,
    children: [
      ['god_0', 'PageSacrifice/GodCard', { x: 0, y: 0 }],
      ['god_1', 'PageSacrifice/GodCard', { x: 0, y: 0 }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'god_0', x: [-56, 0], ms: 350, ease: 'cubicIn' },
            { child: 'god_1', x: [56, 0], ms: 350, ease: 'cubicIn' },
          ],
        },
      ],
    ],
  },
  GodModel: {
    size: [176, 30],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['name', 'text', { fill: true, skin: 'iconName', align: 'center' }],
    ],
  },
  GodNil: { size: [100, 100], children: [['bg', 'shape', { fill: true, skin: 'slot' }]] },
  Bg: { size: [720, 240], children: [['n0', 'loader', { fill: true, fit: 'cover', endless: true, skin: 'page' }]] },
  Hand: { size: [90, 90], opaque: false, children: [['n0', 'shape', { fill: true, skin: 'hand' }]] },
  ItemButton: {
    kind: 'button',
    size: [250, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['priceBg', 'shape', { x: 78, y: 14, right: 8, h: 48, skin: 'toast' }],
      ['icon', 'loader', { x: 14, y: 8, w: 60, h: 60 }],
      ['item', 'CommonCom/IconItem3', { x: 84, y: 18, touchable: false }],
      ['plus', 'shape', { right: 12, y: 24, w: 28, h: 28, skin: 'plus' }],
      ['rp', 'shape', redPoint],
    ],
  },
  Count: {
    size: [190, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 8, y: 6, w: 36, h: 36, skin: 'person' }],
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
    size: [220, 80],
    children: [
      ['time', 'text', { x: 0, y: 48, w: 220, h: 30, skin: 'number', align: 'center' }],
      ['recover', 'shape', { x: 0, y: 0, w: 220, h: 44, skin: 'toast' }],
      ['leaf', 'shape', { x: 10, y: 8, w: 28, h: 28, skin: 'wood' }],
      ['desc', 'text', { x: 40, y: 0, w: 170, h: 44, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'waiting']],
    gears: [{ on: 'c1', page: 0, child: 'time', set: { visible: false } }],
  },
  /** Another player's table. */
  OtherDown: {
    size: [720, 280],
    children: [
      ['bg1', 'shape', { x: 8, y: 0, right: 8, bottom: 0, skin: 'panel' }],
      ['bg2', 'shape', { x: 20, y: 150, right: 20, h: 2, skin: 'goldLine' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 30, y: 22 }],
      ['count', 'PageSacrifice/Count', { right: 20, y: 40 }],
      ['gm', 'loader', { x: 340, y: 48, w: 80, h: 36, skin: 'bare' }],
      ['back', 'AppPreload/Button', { x: 40, bottom: 34, w: 260, h: 62, skin: 'buttonBlue' }],
      ['go', 'AppPreload/Button', { right: 40, bottom: 34, w: 260, h: 62 }],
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
    size: [660, 158],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 380, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 26 }],
      ['steal', 'AppPreload/Button', { right: 12, y: 6, w: 150, h: 48 }],
      ['help', 'shape', { right: 170, y: 12, w: 34, h: 34, skin: 'wood' }],
      ['gods', 'list', { x: 130, y: 56, w: 540, h: 100, scale: 0.9, item: 'PageSacrifice/GodCard', flow: 'right', gap: 8 }],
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
    size: [660, 156],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['card', 'PageSacrifice/GodCard', { x: 16, y: 28 }],
      ['rewards', 'list', { x: 134, y: 50, ...produceList }],
      ['item', 'CommonCom/IconItem3', { right: 16, y: 22, w: 150 }],
      ['button', 'AppPreload/Button', { right: 16, bottom: 18, w: 150, h: 62 }],
      ['lock', 'shape', { right: 60, bottom: 24, w: 50, h: 50, skin: 'lock', visible: false }],
      ['name', 'text', { x: 134, y: 10, w: 200, h: 36, skin: 'name' }],
      ['desc', 'text', { x: 340, y: 14, w: 140, h: 30, skin: 'soft' }],
    ],
    controllers: [['c1', 'plain', 'offered']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  GetRewardDlg: {
    size: [720, 760],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 10, y: 130, right: 10, bottom: 60, skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 420, right: 40, h: 2, skin: 'goldLine' }],
      ...alike('shape', ['n2', 'n5', 'n6', 'n7', 'layer'], unseen),
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 280 }],
      ['rewards', 'list', { y: 500, ...shareList }],
      ['closeTip', 'text', { x: 60, bottom: 16, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['desc', 'rich', { x: 60, y: 440, w: 600, h: 40, align: 'center' }],
    ],
  },
  UnlockingDlg: {
    size: [720, 660],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 10, y: 130, right: 10, bottom: 60, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['card', 'PageSacrifice/GodCard', { center: 'x', y: 280 }],
      ['desc', 'rich', { x: 60, y: 404, w: 600, h: 40, align: 'center' }],
      ['rewards', 'list', { x: 240, y: 460, ...produceList }],
      ['closeTip', 'text', { x: 60, bottom: 16, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  SpeedUpDlg: {
    size: [720, 770],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['desc', 'rich', { x: 50, y: 104, w: 620, h: 44, align: 'center' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 160 }],
      ['rewards', 'list', { y: 300, ...shareList }],
      ['slider', 'CommonCom/CountSliderCom', { center: 'x', y: 530 }],
      ['desc2', 'rich', { x: 50, y: 610, w: 620, h: 36, skin: 'soft', align: 'center' }],
      ['button', 'AppPreload/Button', oneButton],
      ['price', 'rich', { ...oneButton, skin: 'buttonText', size: 24, align: 'center', valign: 'middle', touchable: false }],
    ],
  },
  GetCard2: {
    size: [116, 170],
    children: [
      ['card', 'PageSacrifice/GodCard', { x: 8, y: 0 }],
      ['item', 'CommonCom/IconItem3', { x: 0, y: 104, w: 116 }],
      ['process', 'PageSacrifice/Process', { x: 0, y: 148, w: 116, h: 18 }],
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
      ['god', 'PageSacrifice/GodCard', { right: 12, y: 8 }],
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

/**
 * The merge needs this file to be a module, which its imports and exports make it; in a plain
 * script the same lines would declare a new module instead.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Nothing is taken over from PageMine, so a change to that component there changes this type
     * and the empty log here as well.
     */
    PageSacrifice: typeof PageSacrifice;
  }
}
