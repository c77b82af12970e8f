import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { D3 } from './D3';
import { dialogWell, frame, leftButton, oneButton, rewardRow, rightButton, spot, unseen } from './places';

export const PagePantheon = definePackage('PagePantheon', 'v0am2d5r', {
  /** Five gods on their places, and who gives them strength. */
  Pantheon: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['godModel', 'component', spot(360, 420)],
      ['level0', 'PagePantheon/Place', { x: 20, y: 300 }],
      ['level1', 'PagePantheon/Place', { x: 155, y: 420 }],
      ['level2', 'PagePantheon/Place', { x: 290, y: 270 }],
      ['level3', 'PagePantheon/Place', { x: 425, y: 420 }],
      ['level4', 'PagePantheon/Place', { x: 560, y: 300 }],
      ['leftTalk', 'PagePantheon/PlayerTalk', { x: 20, y: 200, visible: false }],
      ['rightTalk', 'PagePantheon/PlayerTalkRight', { x: 440, y: 200, visible: false }],
      ['cellNum', 'PagePantheon/cellNum', { x: 20, y: 110 }],
      ['line', 'shape', { x: 20, y: 560, right: 20, h: 2, skin: 'goldLine' }],
      ['down', 'PagePantheon/PantheonDown', { x: 0, bottom: 112 }],
      ['progress', 'PagePantheon/Progress', { center: 'x', y: 500 }],
    ],
    controllers: [['type', 'plain', 'resonance']],
    gears: [{ on: 'type', page: 1, child: 'line', set: { h: 4 } }],
  },
  /** A god's level, below his model. */
  Place: {
    size: [140, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['level', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  cellNum: {
    size: [190, 48],
    children: [
      ['numBg', 'shape', { fill: true, skin: 'toast' }],
      ['numPlus', 'shape', { right: 8, y: 8, w: 32, h: 32, skin: 'plus' }],
      ['people', 'shape', { x: 10, y: 8, w: 32, h: 32, skin: 'person' }],
      ['numTxt', 'text', { x: 48, y: 0, w: 100, h: 48, skin: 'number' }],
    ],
  },
  Progress: {
    size: [420, 56],
    opaque: false,
    children: [
      ['bg1', 'shape', { x: 0, y: 26, right: 0, h: 26, skin: 'track' }],
      ['bg2', 'shape', unseen],
      ['fg', 'loader', { x: 3, y: 29, right: 3, h: 20, skin: 'bar' }],
      ['curLv', 'text', { x: 0, y: 0, w: 100, h: 26, skin: 'number' }],
      ['maxLv', 'text', { right: 0, y: 0, w: 100, h: 26, skin: 'number', align: 'right' }],
      ['title', 'text', { center: 'x', y: 0, w: 200, h: 26, skin: 'soft', align: 'center' }],
      ['num', 'text', { x: 0, y: 26, w: 420, h: 26, skin: 'number', align: 'center' }],
      ['effectPos', 'component', spot(210, 39)],
    ],
  },
  PantheonDown: {
    size: [720, 580],
    children: [
      ['cells', 'PagePantheon/PantheonCellCom', { x: 0, y: 0 }],
      ['active', 'AppPreload/Button', { center: 'x', bottom: 10, w: 306, h: 66 }],
      ['buttonCom', 'PagePantheon/DownButtons', { x: 0, bottom: 6 }],
    ],
    controllers: [['type', 'open', 'active']],
    gears: [
      { on: 'type', page: 0, child: 'buttonCom', set: { visible: false } },
      { on: 'type', page: 1, child: 'active', set: { visible: false } },
    ],
  },
  DownButtons: {
    size: [720, 74],
    opaque: false,
    children: [
      ['remove', 'AppPreload/Button', { x: 100, y: 4, w: 240, h: 66, skin: 'buttonBlue' }],
      ['up', 'AppPreload/Button', { right: 100, y: 4, w: 240, h: 66 }],
    ],
  },
  PantheonCellCom: {
    size: [720, 490],
    children: [
      ['fireGods', 'list', { x: 20, y: 10, right: 20, h: 120, ...rewardRow, gap: 10 }],
      ['godCardsList', 'list', { x: 20, y: 140, right: 20, bottom: 0, item: 'CommonCom/ItemIconCom', columns: 6, gap: [8, 26], virtual: true }],
    ],
  },
  fgCom: { size: [106, 106], children: [['god', 'CommonCom/ItemIconCom', { fill: true }]] },
  PantheonBreachDlg: {
    size: [720, 700],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', { x: 40, y: 96, right: 40, h: 2, skin: 'line' }],
      ['button', 'AppPreload/Button', oneButton],
      ['attrList', 'list', { x: 50, y: 116, w: 620, h: 280, item: 'CommonCom/AttrLineCom', columns: 2, gap: 8 }],
      ['costs', 'list', { x: 60, y: 430, w: 600, h: 120, ...rewardRow, gap: 16 }],
    ],
  },
  PantheonUpLevelDlg: {
    size: [720, 560],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', dialogWell],
      ['arrow', 'shape', { center: 'x', y: 146, w: 44, h: 44, skin: 'arrow' }],
      ['xing', 'shape', { center: 'x', y: 200, w: 40, h: 40, skin: 'star' }],
      ['sure', 'AppPreload/Button', oneButton],
      ['costs', 'list', { x: 60, y: 260, w: 600, h: 120, ...rewardRow, gap: 16 }],
      ['curLv', 'text', { x: 110, y: 130, w: 180, h: 70, skin: 'big', align: 'center' }],
      ['nextLv', 'text', { right: 110, y: 130, w: 180, h: 70, skin: 'big', align: 'center' }],
    ],
  },
  RemoveGodDialog: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['arrow', 'shape', { center: 'x', y: 166, w: 44, h: 44, skin: 'arrow' }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
      ['god0', 'CommonCom/ItemIconCom', { x: 170, y: 130 }],
      ['god1', 'CommonCom/ItemIconCom', { right: 170, y: 130 }],
      ['decs', 'rich', { x: 60, y: 290, w: 600, h: 110, align: 'center', valign: 'middle', wrap: true }],
      ['arrowTxt', 'text', { center: 'x', y: 216, w: 140, h: 30, skin: 'soft', align: 'center' }],
    ],
  },
  PlayerTalk: D3.components.PlayerTalk,
  PlayerTalkRight: D3.components.PlayerTalkRight,
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePantheon: typeof PagePantheon;
  }
}
