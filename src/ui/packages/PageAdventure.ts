import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, itemRow, leftButton, oneButton, panelClose, redPoint, rewardRow, rightButton, sheet, spot, unseen } from './places';

export const PageAdventure = definePackage('PageAdventure', 'x8klm0fe', {
  /** The hub of all adventures. */
  AdventureMain: {
    size: [720, 1280],
    opaque: false,
    children: [['items', 'list', { x: 20, y: 110, w: 680, h: 1056, item: 'PageAdventure/AdventureItem', gap: 16, virtual: true }]],
  },
  AdventureItem: {
    size: [680, 230],
    children: [
      ['frame', 'shape', { fill: true, skin: 'card' }],
      ['bg', 'loader', { x: 5, y: 5, w: 670, h: 220, fit: 'cover' }],
      ['title', 'text', { x: 30, y: 24, w: 360, h: 56, skin: 'big' }],
      ['stageBg', 'shape', { x: 26, y: 116, w: 230, h: 40, skin: 'label' }],
      ['cond', 'text', { x: 42, y: 116, w: 200, h: 40, skin: 'name' }],
      ['timeBg', 'shape', { x: 26, y: 166, w: 230, h: 40, skin: 'label' }],
      ['time', 'rich', { x: 42, y: 166, w: 200, h: 40, skin: 'name' }],
      ['lock', 'PageAdventure/AdventureLock', { x: 26, y: 104 }],
      ['redPoint', 'shape', redPoint],
    ],
    controllers: [['c1', 'open', 'locked']],
    gears: [
      { on: 'c1', page: 0, child: 'lock', set: { visible: false } },
      { on: 'c1', page: 1, child: 'bg', set: { saturation: 0 } },
    ],
  },
  AdventureLock: {
    size: [330, 56],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'lock' }],
      ['n2', 'rich', { x: 62, y: 0, w: 260, h: 56, skin: 'name' }],
    ],
  },
  /** The chapters of the adventure. */
  AdvMain: {
    size: [720, 1280],
    opaque: false,
    children: [['list', 'list', { x: 20, y: 104, right: 20, bottom: 124, item: 'PageAdventure/AdvCard', columns: 2, gap: 16, virtual: true }]],
  },
  AdvCard: {
    size: [332, 400],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n0', 'shape', { x: 14, bottom: 74, right: 14, h: 56, skin: 'label' }],
      ['n1', 'shape', { x: 14, bottom: 18, right: 14, h: 46, skin: 'well' }],
      ['lock', 'shape', { center: 'x', y: 110, w: 100, h: 100, skin: 'lock' }],
      ['proBg', 'shape', { x: 24, bottom: 30, right: 24, h: 22, skin: 'track' }],
      ['proFg', 'loader', { x: 27, bottom: 33, w: 278, h: 16, skin: 'bar' }],
      ['proTxt', 'text', { x: 24, bottom: 30, w: 284, h: 22, skin: 'small', align: 'center' }],
      ['name', 'text', { x: 14, bottom: 74, w: 304, h: 56, skin: 'title', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['c1', 'open', 'locked', 'shown']],
    gears: [
      { on: 'c1', page: [0, 2], child: 'lock', set: { visible: false } },
      { on: 'c1', page: 1, child: ['proBg', 'proFg', 'proTxt', 'n1'], set: { visible: false } },
    ],
  },
  /** Over the land that is explored. */
  AdvFight: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['backBg', 'loader', { x: 0, y: 0, w: 720, h: 92, skin: 'header' }],
      ['leaveBg', 'loader', { x: 12, y: 16, w: 60, h: 60, skin: 'roundGold' }],
      ['leave', 'loader', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 88, y: 22, w: 260, h: 48, skin: 'title' }],
      ['wenhao', 'shape', { x: 360, y: 32, w: 30, h: 30, skin: 'question' }],
      ['wenhaoBox', 'component', { x: 344, y: 16, w: 62, h: 62 }],
      ['HeadLeftCom', 'component', { x: 430, y: 22, w: 280, h: 50 }],
      ['items', 'list', { x: 20, bottom: 24, w: 560, h: 106, ...itemRow, gap: 10 }],
      ['joystick', 'PageAdventure/Joystick', { x: 40, bottom: 190 }],
      ['menu', 'PageAdventure/AdvMenu', { right: 16, y: 110 }],
      ['soul_force', 'button', { right: 24, bottom: 170, w: 90, h: 90, skin: 'roundGold' }],
      ['god', 'button', { right: 24, bottom: 40, w: 90, h: 90, skin: 'person' }],
      ['map', 'PageAdventure/LittleMap', { x: 16, y: 110 }],
      ['totems', 'list', { right: 16, y: 330, w: 70, h: 300, item: 'PageAdventure/BuffIcon', gap: 8 }],
      ['mapBuffs', 'list', { x: 16, y: 340, w: 70, h: 300, item: 'PageAdventure/BuffIcon', gap: 8 }],
    ],
  },
  Joystick: {
    size: [200, 200],
    opaque: false,
    children: [
      ['img_pan', 'loader', { x: 100, y: 100, w: 200, h: 200, pivot: [0.5, 0.5], anchored: true, skin: 'joystick' }],
      ['img_ball', 'loader', { x: 100, y: 100, w: 84, h: 84, pivot: [0.5, 0.5], anchored: true, skin: 'grip' }],
    ],
  },
  AdvMenu: {
    size: [84, 190],
    opaque: false,
    children: [
      ['menu', 'button', { x: 0, y: 0, w: 84, h: 84, skin: 'roundGold' }],
      ['diary', 'button', { x: 0, y: 100, w: 84, h: 84, skin: 'roundGold' }],
    ],
  },
  LittleMap: {
    size: [220, 220],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['scene', 'PageAdventure/MapScene', { x: 6, y: 6 }],
    ],
  },
  MapScene: { size: [208, 208], children: [['panel', 'component', { x: 0, y: 0, w: 1, h: 1 }]] },
  MapCell: {
    size: [22, 22],
    children: [
      ['bg', 'shape', { fill: true, skin: 'radio' }],
      ['guide', 'shape', { x: 1, y: 1, w: 20, h: 20, pivot: [0.5, 0.5], skin: 'arrowUp' }],
    ],
    controllers: [
      ['c1', 'unknown', 'entered'],
      ['c2', 'other', 'current'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'bg', set: { skin: 'radioDot' } },
      { on: 'c2', page: 0, child: 'guide', set: { visible: false } },
    ],
  },
  MapLine: { size: [6, 16], children: [['bar', 'shape', { fill: true, skin: 'goldLine' }]] },
  BuffIcon: { size: [66, 66], children: [['icon', 'loader', { fill: true, skin: 'portrait' }]] },
  // Chapters

  AdvChaterDlg: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['titleBg1', 'shape', { x: 60, y: 560, right: 60, h: 2, skin: 'line' }],
      ['titleBg2', 'shape', { x: 60, y: 720, right: 60, h: 2, skin: 'line' }],
      ['card', 'PageAdventure/AdvCard', { center: 'x', y: 100 }],
      ['box0', 'PageAdventure/ChapterBox', { x: 130, y: 580 }],
      ['box1', 'PageAdventure/ChapterBox', { right: 130, y: 580 }],
      ['start', 'AppPreload/Button', oneButton],
      ['continue', 'AppPreload/Button', rightButton],
      ['over', 'AppPreload/Button', leftButton],
      ['title', 'text', { center: 'x', y: 516, w: 560, h: 40, skin: 'title', align: 'center' }],
      ['desc', 'rich', { x: 60, y: 734, w: 600, h: 130, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', 'new', 'going']],
    gears: [
      { on: 'c1', page: 0, child: ['continue', 'over'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'start', set: { visible: false } },
    ],
  },
  ChapterBox: {
    size: [200, 130],
    children: [
      ['box', 'loader', { center: 'x', y: 0, w: 84, h: 84, skin: 'chest' }],
      ['bg', 'shape', { x: 0, y: 92, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 3, y: 95, w: 194, h: 18, skin: 'bar' }],
      ['num', 'text', { x: 0, y: 92, w: 200, h: 24, skin: 'small', align: 'center' }],
    ],
  },
  AdvLockDlg: {
    size: [640, 760],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { x: 40, y: 500, right: 40, h: 2, skin: 'line' }],
      ['titleBg2', 'shape', unseen],
      ['card', 'PageAdventure/AdvCard', { center: 'x', y: 80 }],
      ['Close', 'button', panelClose],
      ['descName', 'text', { x: 40, y: 506, w: 560, h: 44, skin: 'heading', align: 'center' }],
      ['descTxt', 'rich', { x: 40, y: 556, w: 560, h: 170, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  AdvRewardDlg: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', sheet],
      ['items', 'list', { x: 48, y: 114, right: 48, bottom: 40, item: 'CommonCom/ItemIconCom', columns: 5, gap: 20, virtual: true }],
    ],
  },
  AdvCompleteDlg: {
    size: [720, 900],
    opaque: false,
    children: [
      ['backEffectBg', 'component', spot(360, 300)],
      ['topdi', 'shape', { x: 0, y: 170, right: 0, bottom: 0, skin: 'panel' }],
      ['topEffectBg', 'component', spot(360, 200)],
      ['n3', 'shape', { x: 100, y: 100, right: 100, h: 120, skin: 'plate' }],
      ['topBox', 'loader', { center: 'x', y: 30, w: 110, h: 110, skin: 'crown' }],
      ['tips', 'PageAdventure/CompleteTips', { x: 40, y: 260 }],
      ['continue', 'AppPreload/Button', rightButton],
      ['end', 'AppPreload/Button', leftButton],
    ],
  },
  CompleteTips: {
    size: [640, 400],
    children: [
      ['n0', 'shape', { fill: true, skin: 'well' }],
      ['n1', 'shape', { center: 'x', y: 40, w: 160, h: 160, skin: 'chest' }],
      ['n2', 'rich', { x: 20, y: 230, w: 600, h: 150, size: 24, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  // Events

  AdvEventDlg: {
    size: [640, 760],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { center: 'x', y: 24, w: 380, h: 62, skin: 'plate' }],
      ['titleBg2', 'shape', { x: 40, y: 440, right: 40, h: 2, skin: 'line' }],
      ['Close', 'button', panelClose],
      ['picture', 'loader', { x: 60, y: 110, w: 520, h: 310, skin: 'well' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 36, w: 280, h: 66 }],
      ['title', 'text', { center: 'x', y: 24, w: 380, h: 62, skin: 'title', align: 'center' }],
      ['desc', 'rich', { x: 50, y: 456, w: 540, h: 130, align: 'center', valign: 'middle', wrap: true }],
      ['desc2', 'rich', { x: 50, y: 590, w: 540, h: 50, skin: 'gold', align: 'center' }],
    ],
  },
  AdvEventDlg2: {
    size: [640, 860],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['n1', 'shape', { center: 'x', y: 24, w: 380, h: 62, skin: 'plate' }],
      ['n2', 'shape', { x: 40, y: 560, right: 40, h: 2, skin: 'line' }],
      ['picture', 'loader', { x: 60, y: 110, w: 520, h: 260, skin: 'well' }],
      ['fight', 'AppPreload/Button', { center: 'x', bottom: 36, w: 280, h: 66 }],
      ['switch', 'button', { right: 30, bottom: 36, w: 70, h: 66, skin: 'refresh' }],
      ['list', 'list', { x: 36, y: 580, w: 568, h: 116, ...rewardRow, gap: 8 }],
      ['name', 'text', { x: 50, y: 380, w: 540, h: 44, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 50, y: 428, w: 540, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['title', 'text', { center: 'x', y: 24, w: 380, h: 62, skin: 'title', align: 'center' }],
      ['atk', 'CommonCom/PowerCom', { center: 'x', y: 512, w: 220, h: 42 }],
    ],
  },
  /** The devil comes. */
  AdvEventDlg4: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'PageAdventure/ComingPicture', { x: 0, y: 300 }],
      ['n1', 'loader', { center: 'x', y: 800, w: 520, h: 120 }],
      ['n4', 'component', spot(360, 560)],
    ],
    transitions: [['t0', { steps: [{ child: 'n1', alpha: [0, 1], scale: [1.6, 1], ms: 300 }] }]],
  },
  ComingPicture: { size: [720, 500], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'shade' }]] },
  AdvGodBagDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', sheet],
      ['gods', 'list', { x: 48, y: 114, right: 48, bottom: 40, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 34], virtual: true }],
    ],
  },
  AdvJournalDlg: {
    size: [720, 980],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 40, y: 104, right: 40, bottom: 34, item: 'CommonCom/TextLineCom', gap: 10, virtual: true }],
    ],
  },
  // Souls

  AdvRarity: {
    size: [130, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['fight', 'shape', unseen],
      ['icon', 'loader', { x: 8, y: 10, w: 40, h: 40, skin: 'fire' }],
      ['num', 'text', { x: 54, y: 4, w: 70, h: 26, skin: 'number' }],
      ['plus', 'text', { x: 54, y: 30, w: 70, h: 26, skin: 'small' }],
    ],
    controllers: [['c1', '0', '1', '2', '3', '4']],
  },
  AdvSoulCard: {
    size: [200, 290],
    children: [
      ['bg0', 'shape', { fill: true, skin: 'card' }],
      ['bg1', 'shape', { x: 12, y: 140, right: 12, bottom: 12, skin: 'well' }],
      ['icon', 'loader', { center: 'x', y: 34, w: 100, h: 100, skin: 'portrait' }],
      ['rarityIcon', 'loader', { x: 8, y: 8, w: 34, h: 34, skin: 'bare' }],
      ['rarityTxt', 'text', { right: 10, y: 8, w: 90, h: 28, skin: 'starText', align: 'right' }],
      ['title', 'text', { x: 10, y: 140, w: 180, h: 36, skin: 'name', size: 18, align: 'center' }],
      ['desc', 'PageAdventure/SoulDesc', { x: 14, y: 176 }],
    ],
    controllers: [['c1', '0', '1', '2', '3', '4']],
  },
  SoulDesc: {
    size: [172, 98],
    children: [['desc', 'rich', { fill: true, size: 16, align: 'center', valign: 'middle', wrap: true }]],
  },
  AdvSoulCard2: {
    size: [360, 560],
    children: [
      ['light0', 'shape', { x: -30, y: -30, w: 420, h: 620, skin: 'selected', visible: false }],
      ...alike('shape', ['light1', 'light2'], unseen),
      ['light3', 'shape', { center: 'x', y: 40, w: 240, h: 240, skin: 'glow' }],
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'shape', { x: 20, y: 290, right: 20, bottom: 20, skin: 'well' }],
      ['n2', 'shape', { x: 20, y: 60, right: 20, h: 2, skin: 'goldLine' }],
      ['n3', 'shape', unseen],
      ['icon', 'loader', { center: 'x', y: 80, w: 170, h: 170, skin: 'portrait' }],
      ['ele', 'loader', { x: 20, y: 250, w: 40, h: 40 }],
      ['rarityIcon', 'loader', { x: 16, y: 12, w: 40, h: 40, skin: 'bare' }],
      ['get', 'shape', { right: 16, y: 12, w: 50, h: 50, skin: 'tick', visible: false }],
      ['rarityTxt', 'text', { right: 20, y: 14, w: 120, h: 36, skin: 'starText', align: 'right' }],
      ['trigger', 'text', { x: 70, y: 250, w: 270, h: 36, skin: 'soft' }],
      ['desc', 'PageAdventure/SoulDesc2', { x: 30, y: 300 }],
      ['all', 'text', { x: 20, y: 250, w: 320, h: 36, skin: 'soft', align: 'center' }],
      ['title', 'text', { x: 20, y: 14, w: 220, h: 40, skin: 'title', size: 24 }],
    ],
    controllers: [
      ['c1', 'plain', 'chosen'],
      ['c2', 'text', 'element'],
      ['c3', '0', '1', '2', '3', '4'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'light0', set: { visible: true } },
      { on: 'c2', page: 0, child: 'ele', set: { visible: false } },
      { on: 'c2', page: 1, child: 'all', set: { visible: false } },
    ],
  },
  SoulDesc2: { size: [300, 230], children: [['desc', 'rich', { fill: true, align: 'center', valign: 'middle', wrap: true }]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageAdventure: typeof PageAdventure;
  }
}
