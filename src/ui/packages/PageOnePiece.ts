import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, titled } from './parts';
import { frame, itemRow, spot } from './places';

export const PageOnePiece = definePackage('PageOnePiece', 'onepiec1', {
  /** The voyage: ships, bosses and boxes drift over the sea. */
  OnePieceMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 720, h: 1280, item: 'PageOnePiece/Sea', touchable: false }],
      ['n1', 'component', { x: 0, y: 92, w: 720, h: 1060 }],
      ['n9', 'PageOnePiece/SailEventItemCom', { x: 260, y: 640 }],
      ['n10', 'shape', { x: 14, y: 104, w: 290, h: 44, skin: 'toast' }],
      ['n14', 'text', { x: 14, y: 104, w: 290, h: 44, skin: 'gold', align: 'center' }],
      ['n11', 'PageOnePiece/SeaButton', { x: 20, bottom: 130 }],
      ['n12', 'PageOnePiece/SeaButton', { x: 130, bottom: 130 }],
      ['n13', 'PageOnePiece/SeaButton', { right: 130, bottom: 130 }],
      ['n15', 'PageOnePiece/SeaButton', { right: 20, bottom: 130 }],
    ],
  },
  Sea: { size: [720, 640], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'sea' }]] },
  SeaButton: {
    kind: 'button',
    size: [96, 96],
    children: [
      ['icon', 'loader', { x: 8, y: 0, w: 80, h: 80, skin: 'roundGold' }],
      ['n0', 'shape', { right: 2, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  SailEventItemCom: {
    size: [220, 260],
    opaque: false,
    children: [
      ['n1', 'PageOnePiece/ShipPanel', { x: 0, y: 0 }],
      ['n2', 'PageOnePiece/SeaBoss', { x: 0, y: 0 }],
      ['n3', 'PageOnePiece/SeaBox', { x: 0, y: 0 }],
      ['n4', 'shape', { x: 60, y: 70, w: 100, h: 100, skin: 'chest', visible: false }],
    ],
    controllers: [
      ['type', 'ship', 'boss', 'box'],
      ['box', 'still', 'wobbles'],
    ],
    gears: [
      { on: 'type', page: 0, child: ['n2', 'n3'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n1', 'n3'], set: { visible: false } },
      { on: 'type', page: 2, child: ['n1', 'n2'], set: { visible: false } },
    ],
  },
  ShipPanel: {
    size: [220, 260],
    opaque: false,
    children: [
      ['n0', 'PageOnePiece/ShipCom', { x: 20, y: 40 }],
      ['n2', 'PageOnePiece/ShipPower', { x: 30, y: 200 }],
      ['n3', 'shape', { right: 20, y: 40, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['n4', 'text', { x: 0, y: 232, w: 220, h: 28, skin: 'iconName', align: 'center' }],
      ['n5', 'CommonCom/ServerLabelCom', { x: 10, y: 0 }],
      ['n6', 'CommonCom/RoleHeadCom', { x: 70, y: 0, scale: 0.6 }],
    ],
  },
  /** A ship from its parts. */
  ShipCom: {
    size: [180, 160],
    opaque: false,
    children: [...alike('loader', ['n0', 'n1', 'n2', 'n3', 'n4', 'n5'], { fill: true }), ['n6', 'component', spot(90, 80)]],
  },
  ShipPower: {
    size: [160, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['num', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  SeaBoss: {
    size: [220, 260],
    opaque: false,
    children: [
      ['n3', 'CommonCom/RoleHeadCom', { center: 'x', y: 60 }],
      ['n4', 'text', { x: 0, y: 190, w: 220, h: 30, skin: 'number', align: 'center' }],
      ['n5', 'component', spot(110, 130)],
    ],
    controllers: [['dead', 'no', 'yes']],
    gears: [{ on: 'dead', page: 1, child: 'n3', set: { alpha: 0.4 } }],
  },
  SeaBox: {
    size: [220, 260],
    opaque: false,
    children: [
      ['box', 'shape', { x: 60, y: 70, w: 100, h: 100, skin: 'chest' }],
      ['n1', 'component', spot(110, 120)],
    ],
  },
  SailTaskDlgCom: {
    size: [720, 980],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageOnePiece/SailTask', gap: 8, virtual: true }],
    ],
  },
  SailTask: {
    size: [660, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 20, y: 52, w: 430, h: 106, ...itemRow }],
      ['n2', 'PageOnePiece/TaskButton', { right: 16, bottom: 30 }],
      ['n3', 'rich', { x: 20, y: 8, w: 620, h: 40, skin: 'name' }],
    ],
  },
  TaskButton: {
    size: [160, 66],
    children: titled('bg', 'n2'),
    controllers: [['type', 'gold', 'blue', 'grey']],
    gears: [
      { on: 'type', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'type', page: 2, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageOnePiece: typeof PageOnePiece;
  }
}
