import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, iconButton, listSheet, titled } from './parts';
import { frame, itemRow, spot, unseen } from './places';

export const PageCrossLadder = definePackage('PageCrossLadder', 'rp1j3g3z', {
  /** A ladder of players, the best above. */
  LadderMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n10', 'list', { x: 0, y: 0, w: 720, h: 1280, item: 'PageCrossLadder/Di', touchable: false }],
      ['n0', 'list', { x: 0, y: 92, w: 720, h: 1020, item: 'PageCrossLadder/Player' }],
      ['n1', 'component', spot(0, 92)], // models
      ['n2', 'PageCrossLadder/RightBtns', { right: 8, y: 110 }],
      ['n3', 'loader', { x: 0, bottom: 112, right: 0, h: 104, skin: 'footer' }],
      ['n4', 'shape', { x: 0, bottom: 216, right: 0, h: 2, skin: 'goldLine' }],
      ['n5', 'AppPreload/Button', { x: 20, bottom: 132, w: 210, h: 64, skin: 'buttonBlue' }],
      ['n6', 'AppPreload/Button', { right: 20, bottom: 132, w: 210, h: 64 }],
      ['n7', 'PageCrossLadder/Time', { x: 14, y: 104 }],
      ['n8', 'PageCrossLadder/Count', { center: 'x', bottom: 138 }],
      ['n9', 'button', { x: 14, y: 156, w: 84, h: 84, skin: 'roundGold' }],
    ],
  },
  Di: { size: [720, 640], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }]] },
  /** A step of the ladder; "index" says where it stands. */
  Player: {
    size: [720, 300],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 340, y: 0, w: 40, h: 300, skin: 'bare' }],
      ['n1', 'loader', { center: 'x', y: 196, w: 260, h: 76, skin: 'plate' }],
      ['n2', 'shape', { x: 230, y: 200, w: 1, h: 1, visible: false }],
      ['n3', 'shape', { center: 'x', y: 150, w: 220, h: 50, skin: 'groundShadow' }],
      ['n4', 'shape', { x: 30, y: 200, w: 1, h: 1, visible: false }],
      ...alike('shape', ['n5', 'n6'], unseen),
      ['n7', 'shape', { x: 430, y: 200, w: 1, h: 1, visible: false }],
      ['n8', 'component', { center: 'x', y: 10, w: 220, h: 190 }],
      ['n9', 'shape', { center: 'x', y: 0, w: 40, h: 40, skin: 'arrowDown', visible: false }],
      ['n10', 'PageCrossLadder/PlayerCom', { center: 'x', y: 188 }],
      ['n11', 'text', { x: 230, y: 240, w: 260, h: 34, skin: 'starText', size: 22, align: 'center' }],
    ],
    controllers: [
      ['index', 'first', 'second', 'third', 'odd', 'even'],
      ['like', 'none', 'given', 'open'],
    ],
    gears: [
      { on: 'index', page: 3, child: ['n1', 'n10', 'n11'], set: { x: 60 } },
      { on: 'index', page: 3, child: ['n3', 'n8'], set: { x: 80 } },
      { on: 'index', page: 4, child: ['n1', 'n10', 'n11'], set: { x: 400 } },
      { on: 'index', page: 4, child: ['n3', 'n8'], set: { x: 420 } },
    ],
  },
  PlayerCom: {
    size: [260, 60],
    opaque: false,
    children: [
      ['n0', 'CommonCom/ServerLabelCom', { x: 0, y: 0, w: 70 }],
      ['n1', 'CommonCom/PowerCom', { x: 30, y: 30, w: 200, h: 30 }],
      ['n2', 'PageCrossLadder/LikeBtn', { right: -44, y: -6 }],
      ['n3', 'text', { x: 76, y: 0, w: 180, h: 30, skin: 'name' }],
    ],
    controllers: [['like', 'none', 'given', 'open']],
    gears: [
      { on: 'like', page: 0, child: 'n2', set: { visible: false } },
      { on: 'like', page: 1, child: 'n2', set: { alpha: 0.5 } },
    ],
  },
  LikeBtn: {
    kind: 'button',
    size: [64, 64],
    children: [
      ['icon', 'shape', { x: 6, y: 0, w: 52, h: 46, skin: 'heart' }],
      ['title', 'text', { x: 0, y: 42, w: 64, h: 22, skin: 'iconName', align: 'center' }],
    ],
  },
  RightBtns: {
    size: [92, 470],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ...alike('shape', ['n1', 'n2', 'n3', 'n4'], { x: 14, y: 94, right: 14, h: 2, skin: 'line' }, [0, 92]),
      ...alike('PageCrossLadder/IconBtn', ['n5', 'n6', 'n7', 'n8', 'n9'], { x: 8, y: 10 }, [0, 92]),
    ],
  },
  IconBtn: iconButton,
  Time: {
    size: [300, 44],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'text', { fill: true, skin: 'gold', size: 18, align: 'center' }],
    ],
  },
  Count: {
    size: [220, 52],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'rich', { fill: true, align: 'center' }],
    ],
  },
  // Dialogs

  ReportDlg: { size: [720, 1000], children: listSheet('n1', 'n2', 'PageCrossLadder/Report') },
  Report: {
    size: [644, 140],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 10, y: 10, w: 44, h: 44, skin: 'swords' }],
      ['n2', 'shape', { x: 180, y: 88, w: 290, h: 2, skin: 'line' }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 64, y: 22 }],
      ['n14', 'CommonCom/ServerLabelCom', { x: 180, y: 12, w: 70 }],
      ['n4', 'CommonCom/PowerCom', { x: 180, y: 48, w: 200, h: 36 }],
      ['n5', 'loader', { x: 386, y: 48, w: 60, h: 34, skin: 'bare' }],
      ['n6', 'button', { right: 12, bottom: 10, w: 60, h: 60, skin: 'roundGold', text: '▶' }],
      ['n7', 'text', { right: 12, y: 8, w: 130, h: 40, skin: 'heading', align: 'right' }],
      ['n8', 'text', { x: 180, y: 96, w: 90, h: 32, skin: 'soft' }],
      ['n9', 'text', { x: 340, y: 96, w: 60, h: 32, skin: 'good' }],
      ['n10', 'text', { x: 270, y: 96, w: 50, h: 32 }],
      ['n11', 'text', { x: 256, y: 12, w: 190, h: 30, skin: 'name' }],
      ['n12', 'text', { right: 80, bottom: 12, w: 130, h: 28, skin: 'soft', align: 'right' }],
      ['n13', 'text', { x: 340, y: 96, w: 60, h: 32, skin: 'bad', visible: false }],
    ],
    controllers: [['arrow', 'same', 'up', 'down']],
    gears: [
      { on: 'arrow', page: 2, child: 'n9', set: { visible: false } },
      { on: 'arrow', page: 2, child: 'n13', set: { visible: true } },
    ],
  },
  ChampionDlg: { size: [720, 980], children: listSheet('n1', 'n2', 'PageCrossLadder/Champion') },
  Champion: {
    size: [644, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 18, y: 12 }],
      ['n2', 'CommonCom/ServerLabelCom', { x: 132, y: 14, w: 70 }],
      ['n3', 'CommonCom/PowerCom', { x: 132, y: 66, w: 200, h: 38 }],
      ['n4', 'loader', { x: 400, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['n5', 'CommonCom/zhanmengCom', { x: 344, y: 70 }],
      ['n6', 'text', { x: 210, y: 14, w: 190, h: 30, skin: 'name' }],
      ['n7', 'text', { right: 16, y: 14, w: 150, h: 30, skin: 'soft', align: 'right' }],
    ],
  },
  RewardDlg: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ...alike('button', ['n1', 'n2', 'n3', 'n4'], { x: 30, y: 96, w: 160, h: 66, skin: 'tab' }, [166, 0]),
      ['n5', 'shape', { x: 30, y: 176, right: 30, bottom: 110, skin: 'well' }],
      ['n6', 'list', { x: 38, y: 226, right: 38, bottom: 118, item: 'PageCrossLadder/Reward1', gap: 8, virtual: true }],
      ['n7', 'text', { x: 44, y: 182, w: 180, h: 40, skin: 'heading' }],
      ['n8', 'text', { x: 236, y: 182, w: 440, h: 40, skin: 'heading' }],
      ['n9', 'rich', { x: 40, bottom: 60, w: 640, h: 40 }],
      ['n10', 'text', { x: 40, bottom: 26, w: 640, h: 34, skin: 'soft' }],
      ['n11', 'button', { x: 60, y: 230, w: 290, h: 62, skin: 'tab' }],
      ['n12', 'button', { right: 60, y: 230, w: 290, h: 62, skin: 'tab' }],
      ['n13', 'shape', unseen],
      ['n14', 'text', { x: 80, y: 520, w: 560, h: 50, skin: 'soft', align: 'center' }],
    ],
    controllers: [
      ['c1', 'daily', 'season', 'lucky', 'tasks'],
      ['c2', 'today', 'yesterday'],
    ],
    gears: [
      { on: 'c1', page: [0, 1, 3], child: ['n11', 'n12'], set: { visible: false } },
      { on: 'c1', page: 2, child: 'n6', set: { y: 300, h: 630 } },
    ],
  },
  Reward1: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 14, y: 26, w: 70, h: 70, skin: 'crown', visible: false }],
      ['n2', 'list', { x: 190, y: 8, w: 440, h: 108, ...itemRow }],
      ['n3', 'text', { x: 14, y: 0, w: 168, h: 122, skin: 'heading', align: 'center' }],
    ],
    controllers: [['index', 'other', 'first', 'second', 'third']],
    gears: [{ on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } }],
  },
  Reward2: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 190, y: 8, w: 300, h: 108, ...itemRow }],
      ['n2', 'text', { x: 14, y: 0, w: 168, h: 122, skin: 'heading', align: 'center' }],
      ['n3', 'text', { right: 14, y: 0, w: 150, h: 122, skin: 'name', align: 'right' }],
    ],
  },
  Reward3: {
    size: [644, 150],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 16, y: 54, w: 480, h: 106, scale: 0.82, ...itemRow }],
      ['n2', 'PageCrossLadder/ClaimButton', { right: 14, bottom: 20 }],
      ['n3', 'rich', { x: 16, y: 10, w: 610, h: 40 }],
    ],
  },
  ClaimButton: {
    size: [150, 62],
    children: titled('n0', 'n2'),
    controllers: [['type', 'gold', 'blue', 'grey']],
    gears: [
      { on: 'type', page: 1, child: 'n0', set: { skin: 'buttonBlue' } },
      { on: 'type', page: 2, child: 'n0', set: { skin: 'buttonGrey' } },
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCrossLadder: typeof PageCrossLadder;
  }
}
