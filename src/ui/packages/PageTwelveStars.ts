/*
 * Lays out a full-screen list of palaces and the dialogs that belong to it, as plain data handed
 * to one definePackage call. Each entry gives a size and named children; a child's type is either
 * a basic kind such as 'loader' or a path such as 'PageTwelveStars/RoundButton', which nests
 * another entry. List items are named by the same kind of path, so renaming an entry means
 * changing those strings too. State is held in controllers, and gears change child properties when
 * a controller stands on a given page. The two bare imports run their modules before this one,
 * whose entries nest AppPreload and CommonCom parts.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, titled } from './parts';
import { frame, leftButton, oneButton, rewardRow, rightButton } from './places';

/**
 * The caption under a round button of the foot bar. It reaches from 10 to 48 above the bottom edge
 * (10 + 38), just where the buttons with bottom 48 begin, so changing h or bottom here opens a gap
 * or an overlap. The x comes from each use and centres the caption on its button: the first button
 * has its middle at 1 + 50 = 51, and the caption at -1 + 52 = 51. The n11 caption spreads this
 * first and then sets w to 130, since later keys win; 325 + 65 = 390 is the middle of n8.
 */
const label = { bottom: 10, w: 104, h: 38, skin: 'iconName', align: 'center', valign: 'top' } as const;
/**
 * Holds text settings and no position, size or skin, so it can be spread after those keys without
 * overwriting them. A key added here would win over the same key written before the spread, as
 * skin is in several dialogs. The const assertion keeps 'center' and 'middle' as literal types;
 * without it they would widen to string.
 */
const centred = { align: 'center', valign: 'middle', wrap: true } as const;
/**
 * Shared by OwnSide and EnemySide, so both troops of a fight stay the same size. Width and height
 * are given before scaling: 640 by 144 at 0.5 covers 320 by 72, which is the full width of a side,
 * and ends at 112 + 72 = 184 of its 186 units of height. Five GodSlots of 120 take 600 of the 640,
 * so a sixth would not fit into view.
 */
const troopRow = { x: 0, y: 112, w: 640, h: 144, scale: 0.5, item: 'PageTwelveStars/GodSlot', flow: 'right', gap: 0 } as const;
/**
 * The mark laid over the right part of a side, last among its children so that it is drawn on top.
 * With the pivot in the middle and anchored set, x and y name the centre and not the corner: the
 * box runs from 280 - 36 = 244 to 316 across and from 14 to 86 down, inside the side's 320 units.
 * Without anchored it would start at 280 and stick out to 352.
 */
const stamp = { x: 280, y: 50, w: 72, h: 72, pivot: [0.5, 0.5], anchored: true } as const;

/**
 * In PalaceItem, page 1 of oddEven mirrors the row across its 720 units: new x = 720 - old x -
 * width. For n1 that is 720 - 40 - 300 = 380, and for n4 it is 720 - 60 - 260 = 400. When a child
 * is moved or resized, its gear has to be worked out again. The type controller leaves one of n1,
 * n10 and n9 visible on pages 0, 1 and 2. The last two are centred on 360, n10 by its scaled
 * width: 243 + 130 * 1.8 / 2 = 360. On those pages n4 goes to 230, which centres it too.
 */
export const PageTwelveStars = definePackage('PageTwelveStars', 'twlstar1', {
  /** Twelve palaces, one behind the other. */
  TwelveStarsCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'list', { x: 0, y: 92, w: 720, bottom: 142, item: 'PageTwelveStars/PalaceItem' }],
      ['timeBg', 'shape', { center: 'x', y: 104, w: 200, h: 44, skin: 'toast' }],
      ['n2', 'rich', { center: 'x', y: 104, w: 200, h: 44, ...centred }],
      ['bar', 'shape', { x: 0, right: 0, bottom: 10, h: 130, skin: 'toast' }],
      ['n4', 'PageTwelveStars/RoundButton', { x: 1, bottom: 48 }],
      ['n5', 'text', { x: -1, ...label }],
      ['n1', 'PageTwelveStars/RoundButton', { x: 111, bottom: 48 }],
      ['n3', 'text', { x: 109, ...label }],
      ['n10', 'PageTwelveStars/AssistButton', { x: 221, bottom: 22, visible: false }],
      ['n8', 'PageTwelveStars/RoundButton', { x: 340, bottom: 48 }],
      ['n11', 'text', { ...label, x: 325, w: 130 }],
      ['n6', 'PageTwelveStars/SweepButton', { right: 20, bottom: 40 }],
    ],
  },
  RoundButton: {
    kind: 'button',
    size: [100, 84],
    children: [
      ['bg', 'shape', { x: 8, y: 0, w: 84, h: 84, skin: 'round' }],
      ['icon', 'loader', { x: 16, y: 8, w: 68, h: 68 }],
    ],
  },
  SweepButton: {
    kind: 'button',
    size: [220, 70],
    children: titled('bg', 'title'),
    controllers: [['color', 'gold', 'blue', 'grey']],
    gears: [
      { on: 'color', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'color', page: 2, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  AssistButton: {
    kind: 'button',
    size: [100, 110],
    children: [
      ['bg', 'shape', { x: 8, y: 0, w: 84, h: 84, skin: 'round' }],
      ['icon', 'shape', { x: 22, y: 14, w: 56, h: 56, skin: 'person' }],
      ['badge', 'shape', { right: 2, y: 0, w: 36, h: 30, skin: 'badge' }],
      ['n2', 'text', { right: 2, y: 0, w: 36, h: 30, skin: 'number', align: 'center' }],
      ['n3', 'text', { x: 0, y: 84, w: 100, h: 26, skin: 'iconName', align: 'center' }],
    ],
  },
  PalaceItem: {
    size: [720, 396],
    opaque: false,
    children: [
      ...alike('loader', ['n0', 'n6', 'n7', 'n11', 'n14'], { x: 280, y: 0, w: 160, h: 396 }),
      ['n1', 'PageTwelveStars/Building', { x: 40, y: 50 }],
      ['n2', 'loader', { x: 40, y: 60, w: 60, h: 60 }],
      ['n3', 'shape', { x: 165, y: 4, w: 50, h: 50, skin: 'arrowDown', visible: false }],
      ['n4', 'PageTwelveStars/NamePlate', { x: 60, y: 330 }],
      ['n5', 'PageTwelveStars/PalaceBox', { x: 440, y: 10 }],
      ['n9', 'PageTwelveStars/Building', { x: 210, y: 50 }],
      ['n8', 'shape', { x: 470, y: 80, w: 50, h: 50, skin: 'hand', visible: false }],
      ['n10', 'PageTwelveStars/PalaceBox', { x: 243, y: 90, scale: 1.8 }],
      ['n13', 'PageTwelveStars/AssistSeat', { x: 500, y: 180 }],
    ],
    controllers: [
      ['oddEven', 'odd', 'even'],
      ['type', 'plain', 'box', 'door'],
      ['max', 'no', 'yes'],
    ],
    gears: [
      { on: 'oddEven', page: 1, child: 'n1', set: { x: 380 } },
      { on: 'oddEven', page: 1, child: 'n2', set: { x: 620 } },
      { on: 'oddEven', page: 1, child: 'n3', set: { x: 505 } },
      { on: 'oddEven', page: 1, child: 'n4', set: { x: 400 } },
      { on: 'oddEven', page: 1, child: 'n5', set: { x: 150 } },
      { on: 'oddEven', page: 1, child: 'n13', set: { x: 100 } },
      { on: 'type', page: [1, 2], child: 'n4', set: { x: 230 } },
      { on: 'type', page: 0, child: ['n10', 'n9'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n1', 'n9'], set: { visible: false } },
      { on: 'type', page: 2, child: ['n1', 'n10'], set: { visible: false } },
    ],
  },
  Building: { size: [300, 280], children: [['n0', 'loader', { fill: true, touchable: true }]] },
  NamePlate: {
    size: [260, 44],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n2', 'rich', { fill: true, skin: 'heading', align: 'center' }],
    ],
  },
  PalaceBox: {
    size: [130, 130],
    children: [
      ['n0', 'loader', { x: 5, y: 80, w: 120, h: 46 }],
      ['n1', 'loader', { fill: true, skin: 'glow', visible: false }],
      ['n2', 'loader', { x: 25, y: 20, w: 80, h: 80, touchable: true }],
    ],
  },
  AssistSeat: {
    size: [120, 150],
    children: [
      ['n0', 'loader', { x: 5, y: 90, w: 110, h: 40 }],
      ['n3', 'CommonCom/ItemIconCom', { x: 7, y: 0 }],
      ['n4', 'text', { x: 0, y: 122, w: 120, h: 28, skin: 'iconName', align: 'center' }],
      ['n5', 'shape', { x: 35, y: 30, w: 50, h: 50, skin: 'plus' }],
    ],
  },

  StarsInfoCom: {
    size: [720, 860],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['texture', 'loader', { x: 36, y: 92, right: 36, h: 180, fit: 'cover' }],
      ['desp', 'text', { x: 46, y: 278, right: 46, h: 60, skin: 'soft', ...centred }],
      ['n16', 'text', { x: 46, y: 352, w: 170, h: 40, skin: 'heading' }],
      ['enemyName', 'text', { x: 220, y: 352, w: 240, h: 40, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { x: 470, y: 350 }],
      ['gods', 'list', { x: 46, y: 404, right: 46, h: 124, ...rewardRow }],
      ['n17', 'text', { x: 46, y: 556, right: 46, h: 40, skin: 'heading' }],
      ['rewards', 'list', { x: 46, y: 606, right: 46, h: 116, ...rewardRow }],
      ['start_bt', 'AppPreload/Button', oneButton],
    ],
  },
  /** The star maze uses it too. */
  GodRecoverCom: {
    size: [720, 820],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['n9', 'text', { x: 46, y: 94, right: 46, h: 64, ...centred }],
      ['well', 'shape', { x: 36, y: 166, right: 36, h: 460, skin: 'well' }],
      ['gods', 'list', { x: 58, y: 180, right: 50, h: 432, item: 'CommonCom/ItemIconCom', flow: 'grid', columns: 5, gap: [18, 22], virtual: true }],
      ['n4', 'PageTwelveStars/HeldItems', { center: 'x', y: 646 }],
      ['n6', 'AppPreload/Button', leftButton],
      ['n7', 'AppPreload/Button', rightButton],
    ],
  },
  HeldItems: {
    size: [180, 52],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 12, y: 2, w: 48, h: 48 }],
      ['count', 'rich', { x: 66, y: 0, right: 12, h: 52, skin: 'number', ...centred }],
    ],
  },
  NightMareTipCom: {
    size: [720, 680],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['scene', 'loader', { x: 36, y: 28, right: 36, h: 320, fit: 'cover' }],
      ['n3', 'text', { x: 46, y: 366, right: 46, h: 56, skin: 'title', align: 'center' }],
      ['n4', 'text', { x: 66, y: 430, right: 66, h: 120, ...centred }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  SelectDifficultyCom: {
    size: [720, 800],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['n2', 'text', { x: 46, y: 94, right: 46, h: 64, ...centred }],
      ...alike('loader', ['n5', 'n6'], { x: 46, y: 170, w: 300, h: 320, fit: 'cover' }, [328, 0]),
      ...alike('text', ['n3', 'n4'], { x: 46, y: 500, w: 300, h: 48, skin: 'title', align: 'center' }, [328, 0]),
      ...alike('text', ['n7', 'n9'], { x: 46, y: 560, w: 300, h: 50, skin: 'soft', ...centred }, [328, 0]),
      ...alike('text', ['n8', 'n10'], { x: 46, y: 616, w: 300, h: 50, skin: 'gold', ...centred }, [328, 0]),
      ...alike('AppPreload/Button', ['nightmare', 'hell'], { x: 78, y: 698, w: 236, h: 66, skin: 'buttonBlue' }, [328, 0]),
    ],
  },
  AssisGodCom: {
    size: [720, 740],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['desc', 'text', { x: 46, y: 94, right: 46, h: 64, ...centred }],
      ['well', 'shape', { x: 30, y: 166, right: 30, h: 400, skin: 'well' }],
      ['list', 'list', { x: 46, y: 284, right: 46, h: 164, item: 'PageTwelveStars/AssisGodCard', flow: 'right', gap: 30, align: 'center' }],
      ['list1', 'list', { x: 38, y: 174, right: 38, h: 384, item: 'PageTwelveStars/AssisGodRow', gap: 8 }],
      ['desc1', 'text', { x: 46, y: 574, right: 46, h: 54, skin: 'soft', ...centred }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
    controllers: [['c1', 'one', 'all']],
    gears: [
      { on: 'c1', page: 0, child: 'list1', set: { visible: false } },
      { on: 'c1', page: 1, child: 'list', set: { visible: false } },
    ],
  },
  AssisGodRow: {
    size: [644, 188],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['level', 'text', { x: 16, center: 'y', w: 140, h: 40, skin: 'name', align: 'center' }],
      ['gods', 'list', { x: 166, y: 12, right: 12, h: 164, item: 'PageTwelveStars/AssisGodCard', flow: 'right', gap: 10 }],
    ],
  },
  AssisGodCard: {
    size: [146, 164],
    children: [
      ['head', 'CommonCom/ItemIconCom', { x: 20, y: 4 }],
      ['power', 'text', { x: 6, y: 122, w: 90, h: 36, skin: 'number', align: 'center' }],
      ['check', 'button', { x: 100, y: 120, w: 42, h: 42, skin: 'magnifier' }],
    ],
  },

  AutoFightCom: {
    size: [720, 1040],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 20, y: 92, right: 20, h: 650, skin: 'well' }],
      ['n3', 'list', { x: 26, y: 100, right: 26, h: 634, item: 'PageTwelveStars/AutoFightRow', gap: 8, virtual: true }],
      ['n7', 'text', { x: 46, y: 754, right: 46, h: 40, skin: 'heading' }],
      ['n4', 'list', { x: 46, y: 802, right: 46, h: 116, item: 'CommonCom/ItemIconCom', flow: 'right', gap: 14, virtual: true }],
      ['n5', 'PageTwelveStars/SweepButton', { center: 'x', bottom: 32 }],
    ],
  },
  AutoFightRow: {
    size: [668, 256],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n5', 'text', { x: 16, y: 10, w: 400, h: 44, skin: 'heading' }],
      ['n4', 'button', { right: 16, y: 8, w: 48, h: 48, skin: 'arrow' }],
      ['n6', 'shape', { right: 112, y: 16, w: 32, h: 32, skin: 'clock' }],
      ['n7', 'text', { right: 16, y: 10, w: 90, h: 44, skin: 'number' }],
      ['n1', 'PageTwelveStars/OwnSide', { x: 8, y: 62 }],
      ['n2', 'PageTwelveStars/EnemySide', { x: 342, y: 62 }],
    ],
  },
  OwnSide: {
    size: [320, 186],
    children: [
      ['n0', 'CommonCom/RoleHeadCom', { x: 4, y: 8, scale: 0.9 }],
      ['n2', 'loader', { x: 102, y: 0, w: 70, h: 28 }],
      ['n5', 'text', { x: 102, y: 28, w: 146, h: 34, skin: 'name' }],
      ['n1', 'CommonCom/PowerCom', { x: 98, y: 66, scale: 0.8 }],
      ['n4', 'list', troopRow],
      ['n3', 'loader', stamp],
    ],
  },
  EnemySide: {
    size: [320, 186],
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 4, y: 8, scale: 0.85 }],
      ['n5', 'text', { x: 102, y: 28, w: 146, h: 34, skin: 'name' }],
      ['n1', 'CommonCom/PowerCom', { x: 98, y: 66, scale: 0.8 }],
      ['n4', 'list', troopRow],
      ['n3', 'loader', stamp],
    ],
  },
  GodSlot: { size: [120, 144], children: [['head', 'CommonCom/ItemIconCom', { x: 4, y: 4, scale: 1.12 }]] },
});

/**
 * Adds to the types of the kit module and emits no code. The path has to resolve to the same
 * module that definePackage is imported from, or the compiler rejects the block. It counts as an
 * augmentation because the file has imports and exports of its own.
 */
declare module '../../platform/kit/package' {
  // Interfaces of one name merge, so a package adds its own member here and the kit need not list
  // its packages. A type alias could not be extended in this way.
  interface Packages {
    /**
     * Taken from the const by typeof, so a component added above needs no second entry here. The
     * type is as exact as the one definePackage returns.
     */
    PageTwelveStars: typeof PageTwelveStars;
  }
}
