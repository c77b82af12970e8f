/*
 * Lays out the screens for looking through and wearing skins as plain data: a list page, a dialog
 * for one skin, a tips window and the rows and cells they repeat. The only call is the one that
 * hands this literal to definePackage. Components reach each other through 'package/name' strings,
 * so the row of the list page and the head of the dialog are found by text, and a rename has to be
 * made at both ends. The bare imports bring in no names; they load the other packages that those
 * strings point to.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageGod';
import { closeCorner, frame, itemRow } from './places';

/**
 * GodHead is 660 by 600 and sits at 30, 92, exactly over bg, so its troopBg at 16, 18 lands at 46,
 * 110 in the dialog, inside the 80-unit square of troopClick. Moving one means moving the other.
 * head and stage are untouchable so that they don't take the presses meant for bg beneath them.
 * Page 0 of c1 hides the skill title and icon together. In SkinRow gap follows the itemRow spread,
 * so 14 wins over a gap set there. Five SkinCells need 5 x 106 + 4 x 16 = 594 of the 640 in skins;
 * a sixth would need 716.
 */
export const PageGodSkin = definePackage('PageGodSkin', 'godskins', {
  SkinIntroduce: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['list', 'list', { x: 18, y: 110, right: 18, bottom: 206, item: 'PageGodSkin/SkinRow', gap: 10, virtual: true }],
      ['book', 'AppPreload/Button', { center: 'x', bottom: 132, w: 280, h: 62, pages: { color: 1 } }],
    ],
  },
  SkinRow: {
    size: [684, 216],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 20, y: 12, w: 170, h: 36, skin: 'name' }],
      ['title', 'text', { x: 196, y: 12, w: 380, h: 36, skin: 'soft' }],
      ['num', 'rich', { right: 20, y: 12, w: 80, h: 36, align: 'right' }],
      ['line', 'shape', { x: 14, y: 54, right: 14, h: 2, skin: 'line' }],
      ['god', 'CommonCom/ItemIconCom', { x: 24, y: 68 }],
      ['rarity', 'CommonCom/GodRarity', { x: 26, y: 178 }],
      ['arrow', 'shape', { x: 146, y: 106, w: 30, h: 30, skin: 'arrow' }],
      ['list', 'list', { x: 192, y: 68, right: 14, h: 138, ...itemRow, gap: 14 }],
    ],
  },
  GodSkinDlg: {
    size: [720, 1200],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['bg2', 'loader', { x: 30, y: 92, w: 660, h: 600, fit: 'cover', skin: 'well' }],
      ['bg', 'loader', { x: 30, y: 92, w: 660, h: 600, fit: 'cover', touchable: true }],
      ['stage', 'component', { fill: true, touchable: false }],
      ['head', 'PageGodSkin/GodHead', { x: 30, y: 92, touchable: false }],
      ['troopClick', 'component', { x: 36, y: 98, w: 80, h: 80 }],
      ['well', 'shape', { x: 30, y: 702, right: 30, h: 216, skin: 'well' }],
      ['quality', 'loader', { x: 39, y: 711, w: 116, h: 116 }],
      ['icon', 'CommonCom/ItemIconCom', { x: 44, y: 716 }],
      ['name', 'rich', { x: 178, y: 714, w: 346, h: 46, skin: 'name' }],
      ['attrs', 'list', { x: 164, y: 770, w: 370, h: 140, item: 'PageGodSkin/SkinAttribute', gap: 6 }],
      ['skillTitle', 'text', { x: 544, y: 716, w: 140, h: 42, skin: 'heading', size: 20, align: 'center' }],
      ['skill', 'CommonCom/SkillIconCom', { x: 561, y: 770 }],
      ['skins', 'list', { x: 40, y: 934, w: 640, h: 112, item: 'PageGodSkin/SkinCell', flow: 'right', gap: 16, align: 'center' }],
      ['tipIcon', 'shape', { x: 44, y: 1060, w: 28, h: 28, skin: 'tip' }],
      ['tip', 'text', { x: 80, y: 1056, w: 600, h: 36, skin: 'soft' }],
      ['wear', 'PageGod/StyleButton', { center: 'x', bottom: 30 }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skillTitle', 'skill'], set: { visible: false } }],
  },
  GodHead: {
    size: [660, 600],
    opaque: false,
    children: [
      ['top', 'shape', { x: 6, y: 6, right: 6, h: 84, skin: 'toast' }],
      ['troopBg', 'loader', { x: 16, y: 18, w: 60, h: 60 }],
      ['troop', 'text', { x: 32, y: 34, w: 28, h: 28, visible: false }],
      ['name', 'text', { x: 92, y: 12, w: 250, h: 38, skin: 'name' }],
      ['title', 'text', { x: 92, y: 52, w: 540, h: 30, skin: 'soft' }],
      ['sex', 'loader', { x: 380, y: 16, w: 30, h: 30 }],
      ['rarity', 'CommonCom/GodRarity', { x: 440, y: 16 }],
      ['bottom', 'shape', { x: 6, y: 542, right: 6, h: 52, skin: 'toast' }],
      ['job', 'text', { x: 24, y: 548, w: 126, h: 40 }],
      ['power', 'CommonCom/PowerNumCom', { center: 'x', y: 548 }],
      ['level1', 'text', { x: 470, y: 548, w: 110, h: 40, align: 'right' }],
      ['level2', 'text', { x: 582, y: 548, w: 66, h: 40 }],
    ],
  },
  SkinAttribute: {
    size: [370, 40],
    children: [
      ['icon', 'loader', { x: 6, y: 4, w: 32, h: 32 }],
      ['name', 'rich', { x: 48, y: 0, w: 210, h: 40, skin: 'soft' }],
      ['num', 'text', { right: 10, y: 0, w: 96, h: 40, skin: 'good', align: 'right' }],
    ],
  },
  SkinCell: {
    size: [106, 106],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['corner', 'shape', { x: 0, y: 0, w: 76, h: 26, skin: 'badge' }],
      ['worn', 'text', { x: 0, y: 0, w: 76, h: 26, size: 16, bold: true, align: 'center' }],
    ],
  },
  /** Its parts below the head are placed by what they hold. */
  WearFashionTips: {
    size: [720, 760],
    children: [
      ['MainBg', 'shape', { ...frame, skin: 'panel' }],
      ['head', 'shape', { x: 30, y: 20, w: 596, h: 130, skin: 'well' }],
      ['Quality', 'loader', { x: 39, y: 27, w: 116, h: 116 }],
      ['Close', 'button', closeCorner],
      ['Item', 'CommonCom/ItemIconCom', { x: 44, y: 32 }],
      ['ItemName', 'rich', { x: 168, y: 42, w: 440, h: 38, skin: 'name' }],
      ['itemType', 'text', { x: 168, y: 92, w: 90, h: 30, skin: 'soft' }],
      ['topDesc', 'text', { x: 262, y: 92, w: 340, h: 30 }],
      ['MUse', 'text', { x: 44, y: 160, w: 620, h: 32, skin: 'heading' }],
      ['MUse2', 'text', { x: 44, y: 194, w: 632, h: 56, wrap: true }],
      ['Basic', 'PageGodSkin/FashionAttributes', { x: 40, y: 254 }],
      ['Describ', 'shape', { x: 40, y: 350, w: 640, h: 113, skin: 'well' }],
      ['Des', 'text', { x: 56, y: 364, w: 608, h: 88, skin: 'soft', wrap: true }],
      ['QD', 'AppPreload/Button', { center: 'x', y: 480, w: 260, h: 62 }],
      ['GetWayDes', 'text', { x: 44, y: 556, w: 400, h: 32, skin: 'heading' }],
      ['getWayList', 'list', { x: 40, y: 592, w: 640, h: 100, item: 'CommonCom/GetWayItemCom', gap: 10 }],
    ],
  },
  FashionAttributes: {
    size: [640, 88],
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, bottom: 12, skin: 'well' }],
      ['text', 'rich', { x: 16, y: 20, right: 16, bottom: 12, wrap: true }],
    ],
  },
});

/**
 * Merges into the module that definePackage comes from, so this path has to resolve to the same
 * file as the import at the top.
 */
declare module '../../platform/kit/package' {
  // Exists for the type checker alone and leaves nothing at run time, so the definition itself
  // still runs only when this module is imported.
  interface Packages {
    /**
     * The type is taken from the constant, so there is no second list of components to keep in
     * step with the layout.
     */
    PageGodSkin: typeof PageGodSkin;
  }
}
