/*
 * Lays out, as plain data, the screens for sending ships off, grabbing from them, reading past
 * records and weighing two troops against each other. Components nest by naming one another in
 * 'Package/Component' strings, so a renamed key must also be changed wherever such a string
 * mentions it. Controllers hold a numbered state and gears alter children for given numbers; when
 * a state changes, and which texts and pictures are filled in, is left to the code that uses the
 * components. The bare imports bring no names into scope: they get the two packages mentioned in
 * those strings evaluated before definePackage is called here.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, thereAndBack } from './parts';
import { frame, itemRow, oneButton, rewardRow, shade, spot } from './places';

/**
 * Both troop lists of FightPK spread this after their own x, y, w and h, so a position or size
 * added here would override the two lists alike. The const assertion keeps 'right' and 'center' as
 * literal types; without it they would widen to string and no longer fit a union of allowed
 * values. Five icons have four gaps of 14 between them, 56 in all, which leaves 584 of the 640
 * wide list, a little under 117 for each icon; a sixth would bring that down to 95.
 */
const fiveGods = { item: 'CommonCom/ItemIconCom', flow: 'right', gap: 14, align: 'center' } as const;
/** The two sides of a comparison push to and fro, until the bar of the left one is this wide. */
const struggle = (width: number) => ({
  steps: [320, 220, 380, width].flatMap((to, i) => [
    { child: 'own', at: 400 * i, ms: 400, width: to },
    { child: 'swrad', at: 400 * i, ms: 400, x: to - 30 },
  ]),
});

/**
 * Gear pages count from 0 over the names after the controller's own, so a page inserted in front
 * shifts the numbers. PriceButton starts with coin and price hidden; page 1 shows them and cuts
 * the title to 146, so it ends at 160, before the coin at 186. In ShipWindow four cells of 159 and
 * three gaps of 16 fill the 684 wide list exactly, so a frame around cell 2, counted from 0,
 * belongs at 18 + 2 * 175 = 368. In struggle(600) the left bar reaches 600 after 1600 ms, and the
 * 60 wide Clash stops at 570, centred on its edge.
 */
export const PageSoulFerry = definePackage('PageSoulFerry', 'soulfer1', {
  /** Ships that carry souls, and how many still may go. */
  SoulFerryCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['map', 'PageSoulFerry/FerryMap', { x: 0, y: 0, right: 0, bottom: 0 }],
      ['effLayer', 'component', spot(0, 0)],
      ['ship1', 'PageSoulFerry/FerryShip', { x: 17, y: 304, sinks: 0.5 }],
      ['ship2', 'PageSoulFerry/FerryShip', { x: 495, y: 262, sinks: 0.5 }],
      ['ship3', 'PageSoulFerry/FerryShip', { x: 477, y: 551, sinks: 0.5 }],
      ['ship4', 'PageSoulFerry/FerryShip', { x: 277, y: 399, sinks: 0.5 }],
      ['ship5', 'PageSoulFerry/FerryShip', { x: 75, y: 621, sinks: 0.5 }],
      ['mship', 'PageSoulFerry/FerryShip', { x: 265, y: 892, sinks: 0.5 }],
      ['tip1', 'PageSoulFerry/FerryCount', { x: 14, y: 108 }],
      ['tip2', 'PageSoulFerry/FerryCount', { right: 14, y: 108 }],
      ['bt1', 'PageSoulFerry/SideButton', { x: 14, bottom: 30 }],
      ['bt2', 'PageSoulFerry/SideButton', { right: 14, bottom: 30 }],
      ['window1', 'PageSoulFerry/ShipWindow', { x: 0, y: 0 }],
      ['window2', 'PageSoulFerry/GrabWindow', { x: 0, y: 0 }],
      ['window3', 'PageSoulFerry/RecordWindow', { x: 0, y: 0 }],
    ],
  },
  FerryMap: {
    size: [720, 1280],
    // Enough for a wide window.
    children: [...alike('loader', ['map0', 'map1', 'map2', 'map3', 'map4', 'map5'], { x: 0, y: 0, w: 721, bottom: 0, fit: 'stretch' })],
  },
  FerryShip: {
    size: [190, 240],
    children: [
      ['mao', 'shape', { x: 35, y: 110, w: 120, h: 40, skin: 'groundShadow' }],
      ['jia', 'shape', { x: 55, y: 50, w: 80, h: 80, skin: 'plus' }],
      ['ship', 'loader', { x: 0, y: 10, w: 190, h: 160 }],
      ['pk', 'PageSoulFerry/Mark', { x: 124, y: 0 }],
      ['bt_lq', 'PageSoulFerry/Mark', { x: 124, y: 0 }],
      ['button', 'PageSoulFerry/NamePlate', { x: 0, y: 172 }],
      ['tip', 'text', { x: -30, y: -26, w: 250, h: 32, skin: 'iconName', align: 'center' }],
    ],
  },
  /** Hangs over a ship that can be claimed, or grabbed. */
  Mark: {
    size: [60, 60],
    children: [['n10', 'PageSoulFerry/Sign', { x: 0, y: 0, pivot: [0.5, 0.5] }]],
    transitions: [['tw', { steps: thereAndBack({ child: 'n10', ms: 300, scale: [1, 1.3] }) }]],
  },
  Sign: {
    size: [60, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold' }],
      ['icon', 'shape', { x: 10, y: 10, w: 40, h: 40, skin: 'gift' }],
    ],
    controllers: [['type', 'claim', 'grab']],
    gears: [
      { on: 'type', page: 1, child: 'bg', set: { skin: 'round' } },
      { on: 'type', page: 1, child: 'icon', set: { skin: 'swordsGold' } },
    ],
  },
  NamePlate: {
    size: [190, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['name', 'text', { x: 6, y: 2, right: 6, h: 28, skin: 'iconName', align: 'center' }],
      ['time', 'text', { x: 6, y: 2, right: 6, h: 28, skin: 'number', align: 'center' }],
      ['power', 'CommonCom/PowerCom', { x: 24, y: 32, w: 190, scale: 0.75 }],
    ],
    controllers: [['type', 'enemy', 'own']],
    gears: [
      { on: 'type', page: 0, child: 'time', set: { visible: false } },
      { on: 'type', page: 1, child: 'name', set: { visible: false } },
    ],
  },
  FerryCount: {
    size: [250, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { x: 14, y: 0, w: 160, h: 48, skin: 'soft' }],
      ['count', 'rich', { right: 14, y: 0, w: 60, h: 48, skin: 'number', align: 'right', valign: 'middle' }],
    ],
  },
  SideButton: {
    kind: 'button',
    size: [140, 150],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84 }],
      ['title', 'text', { x: 0, y: 84, right: 0, h: 28, skin: 'iconName', align: 'center' }],
      ['kuang', 'PageSoulFerry/RefreshPrice', { x: 0, y: 114, skin: 'toast' }],
    ],
  },
  RefreshPrice: {
    size: [140, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['coin', 'loader', { x: 16, y: 3, w: 28, h: 28 }],
      ['price', 'text', { x: 50, y: 0, right: 6, h: 34, skin: 'number' }],
      ['free', 'rich', { x: 4, y: 0, right: 4, h: 34, size: 17, align: 'center', valign: 'middle' }],
    ],
    controllers: [['type', 'price', 'free']],
    gears: [
      { on: 'type', page: 0, child: 'free', set: { visible: false } },
      { on: 'type', page: 1, child: ['coin', 'price'], set: { visible: false } },
    ],
  },

  ShipWindow: {
    size: [720, 640],
    children: [
      ['shade', 'shape', shade],
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['ships', 'list', { x: 18, y: 104, w: 684, h: 190, item: 'PageSoulFerry/ShipCell', flow: 'right', gap: 16 }],
      ['kuang', 'shape', { x: 18, y: 104, w: 159, h: 190, skin: 'selected', touchable: false }],
      ['n7', 'text', { x: 40, y: 310, right: 40, h: 40, skin: 'heading', align: 'center' }],
      ['well', 'shape', { x: 40, y: 358, right: 40, h: 140, skin: 'well' }],
      ['items', 'list', { x: 50, y: 374, right: 50, h: 116, ...rewardRow }],
      ['bt_0', 'AppPreload/Button', oneButton],
      ['bt_1', 'PageSoulFerry/PriceButton', { x: 50, bottom: 36, skin: 'buttonBlue' }],
      ['bt_2', 'PageSoulFerry/PriceButton', { right: 50, bottom: 36 }],
    ],
    controllers: [['type', 'none', 'drawn']],
    gears: [
      { on: 'type', page: 0, child: ['bt_1', 'bt_2'], set: { visible: false } },
      { on: 'type', page: 1, child: 'bt_0', set: { visible: false } },
    ],
  },
  ShipCell: {
    size: [159, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['ship', 'loader', { x: 6, y: 12, right: 6, h: 130 }],
      ['name', 'text', { x: 6, bottom: 10, right: 6, h: 32, skin: 'iconName', align: 'center' }],
    ],
  },
  PriceButton: {
    kind: 'button',
    size: [296, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 14, y: 0, w: 268, h: 66, skin: 'buttonText', align: 'center' }],
      ['coin', 'shape', { x: 186, y: 17, w: 32, h: 32, skin: 'gem', visible: false }],
      ['price', 'text', { x: 222, y: 0, w: 66, h: 66, skin: 'buttonText', visible: false }],
    ],
    controllers: [['type', 'free', 'price']],
    gears: [
      { on: 'type', page: 1, child: ['coin', 'price'], set: { visible: true } },
      { on: 'type', page: 1, child: 'title', set: { w: 146 } },
    ],
  },
  GrabWindow: {
    size: [720, 830],
    children: [
      ['shade', 'shape', shade],
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['texture', 'loader', { x: 40, y: 100, right: 40, h: 200, fit: 'cover' }],
      ['ship', 'loader', { x: 56, y: 116, w: 200, h: 168 }],
      ['n18', 'text', { x: 290, y: 122, w: 150, h: 40, skin: 'iconName' }],
      ['name', 'text', { x: 440, y: 122, w: 226, h: 40, skin: 'iconName', size: 24 }],
      ['power', 'CommonCom/PowerCom', { x: 290, y: 176 }],
      ['n7', 'text', { x: 290, y: 236, w: 150, h: 40, skin: 'iconName' }],
      ['count', 'text', { x: 440, y: 236, w: 100, h: 40, skin: 'iconName', size: 24 }],
      ['n11', 'text', { x: 46, y: 316, right: 46, h: 36, skin: 'heading' }],
      ['gods', 'list', { x: 46, y: 362, right: 46, h: 116, ...rewardRow }],
      ['n12', 'text', { x: 46, y: 500, right: 46, h: 36, skin: 'heading' }],
      ['well', 'shape', { x: 40, y: 544, right: 40, h: 140, skin: 'well' }],
      ['items', 'list', { x: 54, y: 560, right: 54, h: 116, ...itemRow }],
      ['bt', 'AppPreload/Button', oneButton],
    ],
  },
  RecordWindow: {
    size: [720, 820],
    children: [
      ['shade', 'shape', shade],
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 30, y: 96, right: 30, bottom: 30, skin: 'well' }],
      ['list', 'list', { x: 38, y: 104, right: 38, bottom: 38, item: 'PageSoulFerry/RecordRow', gap: 8, virtual: true }],
    ],
  },
  RecordRow: {
    size: [644, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['outcome', 'loader', { x: 14, center: 'y', w: 76, h: 76 }],
      ['story', 'rich', { x: 104, y: 8, right: 16, h: 58, valign: 'middle', wrap: true }],
      ['date', 'text', { x: 104, y: 68, w: 300, h: 28, skin: 'small' }],
      ['age', 'text', { right: 16, y: 68, w: 200, h: 28, skin: 'small', align: 'right' }],
    ],
  },

  /** Two troops that are measured without a fight on the field. */
  FightPK: {
    size: [720, 800],
    children: [
      ['n10', 'AppPreload/DialogDiCom', frame],
      ['player_1', 'CommonCom/RoleHeadCom', { x: 50, y: 108 }],
      ['ttitle', 'text', { x: 166, y: 108, w: 260, h: 40, skin: 'soft' }],
      ['name_1', 'text', { x: 166, y: 152, w: 260, h: 44, skin: 'name' }],
      ['power_1', 'CommonCom/PowerCom', { right: 50, y: 152 }],
      ['list_1', 'list', { x: 40, y: 230, w: 640, h: 110, ...fiveGods }],
      ['hp', 'PageSoulFerry/Struggle', { x: 60, y: 390 }],
      ['list_2', 'list', { x: 40, y: 500, w: 640, h: 110, ...fiveGods }],
      ['player_2', 'CommonCom/RoleHeadCom', { x: 50, y: 640 }],
      ['mtitle', 'text', { x: 166, y: 640, w: 260, h: 40, skin: 'soft' }],
      ['name_2', 'text', { x: 166, y: 684, w: 260, h: 44, skin: 'name' }],
      ['power_2', 'CommonCom/PowerCom', { right: 50, y: 684 }],
    ],
  },
  Struggle: {
    size: [600, 60],
    children: [
      ['enemy', 'shape', { x: 0, y: 14, w: 600, h: 32, skin: 'barRed' }],
      ['own', 'shape', { x: 0, y: 14, w: 300, h: 32, skin: 'barBlue' }],
      ['swrad', 'PageSoulFerry/Clash', { x: 270, y: 0 }],
    ],
    transitions: [
      ['L', struggle(0)],
      ['R', struggle(600)],
    ],
  },
  Clash: {
    size: [60, 60],
    children: [['swords', 'shape', { fill: true, skin: 'swords', pivot: [0.5, 0.5] }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'swords', ms: 150, scale: [1, 1.4] }) }]],
  },
});

/**
 * Merges into the kit's own module instead of declaring a new one. That works because this file
 * has imports and is therefore a module itself, and because the path is the one definePackage is
 * imported from; if the kit moves, both strings have to change together. The block is erased when
 * the code is built, so whatever happens at run time comes from the definePackage call above,
 * which runs only once something imports this file.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so this adds one key beside those declared elsewhere and
  // replaces none of them; a type alias could not be extended this way. If two files declare the
  // same key with different types, the type checker reports an error, so two packages cannot share
  // a name unnoticed.
  interface Packages {
    /**
     * The type is taken from the constant, so what definePackage infers from the object above
     * reaches this entry without a second list to keep up to date. Key, constant and first
     * argument of definePackage are spelled the same, but nothing in this block compares them;
     * rename the three together, along with the 'PageSoulFerry/...' references among the children.
     */
    PageSoulFerry: typeof PageSoulFerry;
  }
}
