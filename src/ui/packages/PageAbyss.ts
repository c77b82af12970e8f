/*
 * Lays out the abyss page: an overview of zones, a scrolling list of floors with a footer, and the
 * panels for floor details and rewards. The main panel holds both views at once, and its type
 * controller hides the parts of one while the other shows. Rows and zone tiles work the same way,
 * with controllers for their state and gears that show or hide ticks, locks and buttons. Lists
 * name their row component by a 'package/name' string, so AppPreload and CommonCom are imported
 * for loading alone. Places shared by several components come from the places module, so a change
 * there moves each of them.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { across, frame, itemRow, oneButton, redPoint, unseen } from './places';

/**
 * In the floors view the parts sit above one another from the bottom: the footer takes 114, the
 * next reward spans 124 to 242, and the list stops at 250, so a taller footer or reward must push
 * up what is above it. Some children share one spot and rely on gears: in a reward line btnGet and
 * btnGo have the same rectangle, so ready hides btnGo, ahead hides btnGet, and done hides both and
 * shows gou. In a floor row the tick and the lock also coincide; passed shows the first and later
 * the second, while next shows neither and keeps the skip switch.
 */
export const PageAbyss = definePackage('PageAbyss', 'kjuogdh1', {
  AbyssPanel: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n3', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['n0', 'list', { x: 14, y: 104, right: 14, bottom: 250, item: 'PageAbyss/AbyssLayerItem', gap: 10, virtual: true }],
      ['n1', 'PageAbyss/AbyssDownCom', { x: 0, bottom: 0 }],
      ['n4', 'PageAbyss/NextReward', { x: 14, bottom: 124 }],
      ['n2', 'PageAbyss/AbyssMain', { x: 0, y: 92 }],
    ],
    controllers: [['type', 'zones', 'floors']],
    gears: [
      { on: 'type', page: 0, child: ['n0', 'n1', 'n4'], set: { visible: false } },
      { on: 'type', page: 1, child: 'n2', set: { visible: false } },
    ],
  },
  /** The zones, from below to above. */
  AbyssMain: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['n0', 'PageAbyss/AbyssMainChild', { x: 8, y: 730 }],
      ['n1', 'PageAbyss/AbyssMainChild', { x: 246, y: 750 }],
      ['n2', 'PageAbyss/AbyssMainChild', { x: 484, y: 730 }],
      ['n3', 'PageAbyss/AbyssMainChild', { x: 246, y: 380 }],
      ['n4', 'PageAbyss/AbyssMainChild', { x: 100, y: 390 }],
      ['n5', 'PageAbyss/AbyssMainChild', { x: 392, y: 390 }],
      ['n6', 'PageAbyss/AbyssMainChild', { x: 30, y: 40 }],
      ['n7', 'PageAbyss/AbyssMainChild', { x: 462, y: 40 }],
    ],
  },
  AbyssMainChild: {
    size: [228, 310],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 228, h: 200, skin: 'bare' }],
      ['n1', 'shape', { x: 6, y: 130, w: 216, h: 60, skin: 'label' }],
      ['plate', 'shape', { x: 0, y: 196, w: 228, h: 112, skin: 'label' }],
      ['n2', 'PageAbyss/AbyssFloorText_Normal', { x: 96, y: 236 }],
      ['n3', 'PageAbyss/AbyssFloorText_Big', { x: 96, y: 232, visible: false }],
      ['n4', 'text', { x: 8, y: 236, w: 84, h: 36, skin: 'soft', align: 'right' }],
      ['n5', 'rich', { x: 12, y: 132, w: 204, h: 56, size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['n6', 'text', { x: 4, y: 273, w: 220, h: 34, size: 18, align: 'center' }],
      ['name', 'text', { x: 4, y: 198, w: 220, h: 34, skin: 'gold', align: 'center' }],
      ['rp', 'shape', { right: 6, y: 190, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['lock', 'shape', { center: 'x', y: 66, w: 56, h: 56, skin: 'lock', visible: false }],
    ],
    controllers: [
      ['size', '0', '1', 'big'],
      ['state', 'closed', 'open'],
    ],
    gears: [
      { on: 'size', page: 2, child: 'n2', set: { visible: false } },
      { on: 'size', page: 2, child: 'n3', set: { visible: true } },
      { on: 'state', page: 0, child: 'lock', set: { visible: true } },
      { on: 'state', page: 1, child: ['n5', 'n1'], set: { visible: false } },
    ],
  },
  AbyssFloorText_Normal: {
    size: [126, 36],
    opaque: false,
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 60, h: 36, skin: 'heading', align: 'center' }],
      ['n1', 'text', { x: 62, y: 0, w: 64, h: 36, skin: 'soft' }],
    ],
  },
  AbyssFloorText_Big: {
    size: [126, 44],
    opaque: false,
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 60, h: 44, skin: 'heading', size: 32, align: 'center' }],
      ['n1', 'text', { x: 62, y: 0, w: 64, h: 44, skin: 'soft' }],
    ],
  },
  AbyssDownCom: {
    size: [720, 114],
    children: [
      ['n0', 'shape', { ...across, y: 0, bottom: 0, skin: 'footer' }],
      ['n1', 'button', { x: 16, y: 10, w: 68, h: 68, skin: 'crown' }],
      ['n2', 'button', { x: 116, y: 10, w: 68, h: 68, skin: 'chest' }],
      ['n8', 'loader', { x: 242, y: 10, w: 68, h: 68, skin: 'flag' }],
      ['n6', 'button', { right: 16, y: 18, w: 64, h: 64, skin: 'round', text: '+' }],
      ['n7', 'shape', { x: 166, y: 8, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ...alike('text', ['n3', 'n4'], { x: 4, y: 80, w: 92, h: 26, skin: 'iconName', align: 'center' }, [100, 0]),
      ['n9', 'text', { x: 196, y: 80, w: 160, h: 26, skin: 'iconName', align: 'center' }],
      ['n5', 'rich', { right: 92, y: 14, w: 296, h: 38, align: 'right' }],
      ['n12', 'rich', { right: 92, y: 56, w: 296, h: 38, align: 'right' }],
    ],
  },
  /** What the next stage gives. */
  NextReward: {
    size: [692, 118],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 20, y: 6, w: 324, h: 108, ...itemRow }],
      ['n2', 'rich', { right: 20, y: 0, w: 322, h: 118, size: 28, align: 'right' }],
    ],
  },
  AbyssLayerItem: {
    size: [692, 230],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n1', 'component', { fill: true }],
      ['n2', 'shape', { x: 20, y: 66, w: 470, h: 2, skin: 'line', touchable: false }],
      ['n3', 'list', { x: 20, y: 104, w: 450, h: 110, ...itemRow }],
      ['n4', 'shape', unseen],
      ['n5', 'PageAbyss/FightButton', { right: 20, bottom: 20 }],
      ['n6', 'text', { x: 20, y: 72, w: 300, h: 28, skin: 'soft' }],
      ['n7', 'text', { x: 20, y: 14, w: 60, h: 46, skin: 'soft', align: 'right' }],
      ['n8', 'text', { x: 172, y: 14, w: 80, h: 46, skin: 'soft' }],
      ['n9', 'text', { x: 84, y: 12, w: 84, h: 48, skin: 'big', align: 'center' }],
      ['n10', 'shape', { right: 20, y: 14, w: 50, h: 50, skin: 'tick', visible: false }],
      ['n11', 'shape', { right: 20, y: 14, w: 50, h: 50, skin: 'lock', visible: false }],
      ['n12', 'PageAbyss/SkipSwitch', { right: 20, bottom: 96 }],
      ['n13', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['n14', 'PageAbyss/BuffItem', { x: 280, y: 14 }],
    ],
    controllers: [
      ['c1', 'passed', 'next', 'later'],
      ['c2', 'odd', 'even'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'n10', set: { visible: true } },
      { on: 'c1', page: 0, child: ['n6', 'n12'], set: { visible: false } },
      { on: 'c2', page: 1, child: 'n0', set: { alpha: 0.8 } },
      { on: 'c1', page: 2, child: 'n11', set: { visible: true } },
      { on: 'c1', page: 2, child: 'n12', set: { visible: false } },
    ],
  },
  FightButton: {
    kind: 'button',
    size: [190, 66],
    children: [
      ['n0', 'shape', { fill: true, skin: 'button' }],
      ['n1', 'shape', redPoint],
      ['n2', 'rich', { fill: true, skin: 'buttonText', size: 20, align: 'center', valign: 'middle' }],
    ],
    controllers: [['color', 'gold', 'blue', 'unused']],
    gears: [{ on: 'color', page: 1, child: 'n0', set: { skin: 'buttonBlue' } }],
  },
  /** Whether the fight is skipped. */
  SkipSwitch: {
    size: [170, 60],
    children: [
      ['n0', 'shape', { x: 0, y: 12, w: 36, h: 36, skin: 'check' }],
      ['n1', 'shape', { x: 2, y: 14, w: 32, h: 32, skin: 'tick' }],
      ['n3', 'text', { x: 44, y: 0, w: 126, h: 60, size: 18 }],
    ],
    controllers: [['switch', 'off', 'on', 'locked']],
    gears: [
      { on: 'switch', page: 0, child: 'n1', set: { visible: false } },
      { on: 'switch', page: 2, child: 'n1', set: { skin: 'lock' } },
    ],
  },
  BuffItem: {
    size: [300, 48],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ...alike('shape', ['n1', 'n2'], unseen),
      ['n3', 'text', { x: 10, y: 0, w: 80, h: 48, skin: 'soft' }],
      ['buffs', 'list', { x: 92, y: 4, w: 204, h: 40, item: 'PageAbyss/BuffIcon', flow: 'right', gap: 6 }],
    ],
  },
  BuffIcon: { size: [40, 40], children: [['icon', 'loader', { fill: true, skin: 'slot' }]] },
  /** What waits on a floor, and who has been there. */
  AbyssLayerInfoPanel: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 30, y: 150, right: 30, h: 180, skin: 'well' }],
      ['n2', 'shape', { x: 30, y: 390, right: 30, bottom: 120, skin: 'well' }],
      ['n3', 'shape', { x: 40, y: 142, right: 40, h: 2, skin: 'goldLine' }],
      ['n4', 'shape', { x: 40, y: 382, right: 40, h: 2, skin: 'goldLine' }],
      ['n6', 'list', { x: 38, y: 398, right: 38, bottom: 128, item: 'PageAbyss/PlayerChild', gap: 8, virtual: true }],
      ['n8', 'list', { x: 44, y: 204, w: 632, h: 116, item: 'PageAbyss/RewardItem', flow: 'right', gap: 10 }],
      ['n9', 'text', { x: 40, y: 96, w: 300, h: 44, skin: 'title' }],
      ['n10', 'text', { x: 340, y: 96, w: 180, h: 44, skin: 'soft', align: 'right' }],
      ['n11', 'text', { x: 526, y: 96, w: 160, h: 44, skin: 'heading' }],
      ['n12', 'text', { x: 40, y: 340, w: 400, h: 38, skin: 'heading' }],
      ['n13', 'text', { x: 44, y: 158, w: 400, h: 38, skin: 'heading' }],
      ['n14', 'text', { x: 60, y: 640, w: 600, h: 50, skin: 'soft', align: 'center' }],
      ['n5', 'AppPreload/Button', oneButton],
      ['n7', 'shape', { x: 40, y: 322, right: 40, h: 2, skin: 'line' }],
    ],
  },
  RewardItem: {
    size: [110, 114],
    opaque: false,
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 2, y: 4 }],
      ['n1', 'shape', { x: -2, y: -2, w: 56, h: 26, skin: 'badge' }],
      ['n2', 'text', { x: -2, y: -2, w: 56, h: 26, size: 14, align: 'center' }],
    ],
  },
  PlayerChild: {
    size: [644, 130],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 14, y: 18 }],
      ['n2', 'loader', { x: 300, y: 14, w: 40, h: 34, skin: 'bare' }],
      ['n3', 'loader', { right: 16, y: 14, w: 54, h: 54, skin: 'bare' }],
      ['n4', 'CommonCom/zhanmengCom', { x: 126, y: 84 }],
      ['n8', 'loader', { x: 346, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['n5', 'text', { x: 126, y: 14, w: 170, h: 34, skin: 'name' }],
      ['n6', 'rich', { x: 126, y: 48, w: 200, h: 32, size: 20 }],
      ['n9', 'text', { right: 16, bottom: 14, w: 260, h: 34, skin: 'gold', align: 'right' }],
    ],
    controllers: [['flag', 'none', 'first']],
  },
  AbyssRewardPanel: {
    size: [720, 1060],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['listReward', 'list', { x: 36, y: 220, right: 36, bottom: 36, item: 'PageAbyss/RewardLineItem', gap: 8, virtual: true }],
      ['n0', 'shape', { x: 30, bottom: 30, right: 30, h: 2, skin: 'goldLine' }],
      ['bg1', 'loader', { x: 30, y: 92, right: 30, h: 112, fit: 'cover' }],
      ['bg2', 'shape', { x: 30, y: 204, right: 30, h: 2, skin: 'goldLine' }],
    ],
  },
  RewardLineItem: {
    size: [648, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['labelDesc', 'rich', { x: 18, y: 10, w: 600, h: 36 }],
      ['listReward', 'list', { x: 18, y: 50, w: 440, h: 108, ...itemRow }],
      ['btnGet', 'AppPreload/Button', { right: 16, bottom: 36, w: 150, h: 62 }],
      ['btnGo', 'AppPreload/Button', { right: 16, bottom: 36, w: 150, h: 62, skin: 'buttonBlue' }],
      ['gou', 'shape', { right: 60, bottom: 40, w: 56, h: 56, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', 'ready', 'ahead', 'done']],
    gears: [
      { on: 'c1', page: 0, child: 'btnGo', set: { visible: false } },
      { on: 'c1', page: 1, child: 'btnGet', set: { visible: false } },
      { on: 'c1', page: 2, child: ['btnGet', 'btnGo'], set: { visible: false } },
      { on: 'c1', page: 2, child: 'gou', set: { visible: true } },
    ],
  },
});

/**
 * Only types are added here, and the block vanishes when compiled, so it does not stand in for
 * loading the module. The same holds for the names inside the table: 'CommonCom/RoleHeadCom' or
 * 'AppPreload/DialogDiCom' are plain strings, which is why the bare imports at the top must stay
 * even though no identifier from them is used.
 */
declare module '../../platform/kit/package' {
  // Merged with the members that other package modules add to the same interface, so this one must
  // keep a name of its own. Renaming the interface here would start a separate one, and the
  // package would drop out of the type that the others share.
  interface Packages {
    /**
     * Taken from the constant, so the table stays the single place to edit. The name has to agree
     * with the first argument of definePackage and with the prefix in child and item paths, for
     * example 'PageAbyss/AbyssLayerItem'. That prefix matters for FightButton, which OffLine
     * defines as well: the one here is 190 by 66 with a color controller, the other 236 by 66 with
     * an icon and no controller.
     */
    PageAbyss: typeof PageAbyss;
  }
}
