import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { D3 } from './D3';
import { thereAndBack } from './parts';
import { banner, bannerTitle, frame, itemRow, oneButton, spot } from './places';

/** What happened to the player's own, and below it what he did to others. */
export const logDialog = <const Nothing extends string, const Event extends string, const Log extends string>(nothing: Nothing, event: Event, log: Log) =>
  ({
    size: [720, 1100],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', { x: 30, y: 98, right: 30, h: 40, skin: 'label' }],
      ['n1', 'shape', { x: 30, y: 588, right: 30, h: 40, skin: 'label' }],
      ['bg0', 'shape', { x: 30, y: 142, right: 30, h: 436, skin: 'well' }],
      ['bg1', 'shape', { x: 30, y: 632, right: 30, bottom: 30, skin: 'well' }],
      ['eventNothing', nothing, { center: 'x', y: 230 }],
      ['logNothing', nothing, { center: 'x', y: 720 }],
      ['events', 'list', { x: 36, y: 148, right: 36, h: 424, item: event, gap: 8, virtual: true }],
      ['logs', 'list', { x: 36, y: 638, right: 36, bottom: 36, item: log, gap: 8, virtual: true }],
      ['eventTitle', 'text', { x: 30, y: 98, w: 660, h: 40, skin: 'heading', align: 'center' }],
      ['personalTitle', 'text', { x: 30, y: 588, w: 660, h: 40, skin: 'heading', align: 'center' }],
    ],
  }) as const;

export const PageMine = definePackage('PageMine', 'jhb9wnv7', {
  /** One mine; "picType" is its kind. */
  Mine: {
    size: [200, 220],
    opaque: false,
    children: [
      ['pic', 'loader', { x: 10, y: 20, w: 180, h: 160, skin: 'slot' }],
      ['collider', 'component', { x: 10, y: 20, w: 180, h: 160 }],
      ['hammer', 'PageMine/Hammer', { x: 120, y: 10 }],
      ['item', 'PageMine/Yield', { x: 40, y: 150 }],
      ['time', 'PageMine/RecoverMine', { x: 0, y: 184 }],
      ['bubble', 'PageMine/Product', { x: 60, y: -30 }],
      ['recover', 'text', { x: 0, y: 186, w: 200, h: 30, skin: 'good', align: 'center' }],
    ],
    controllers: [
      ['picType', '0', '1', '2', '3', '4', '5'],
      ['c2', 'plain', 'waiting'],
    ],
    gears: [{ on: 'c2', page: 0, child: ['time', 'recover'], set: { visible: false } }],
  },
  /** Strikes for as long as somebody mines. */
  Hammer: {
    size: [70, 70],
    opaque: false,
    children: [['hammer', 'loader', { x: 5, y: 5, w: 60, h: 60, skin: 'hammer', pivot: [0.2, 0.9] }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'hammer', rotation: [0, 50], ms: 200, ease: 'quadIn' }, 200, 300) }]],
  },
  Yield: {
    size: [120, 32],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 4, y: 1, w: 30, h: 30 }],
      ['num', 'text', { x: 38, y: 0, w: 78, h: 32, skin: 'number' }],
    ],
  },
  Product: {
    size: [80, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['icon', 'loader', { x: 12, y: 12, w: 56, h: 56 }],
    ],
  },
  /** When a mine is ready again. */
  RecoverMine: {
    size: [200, 36],
    opaque: false,
    children: [
      ['time', 'PageMine/Time', { x: 0, y: 0 }],
      ['recover', 'button', { right: -10, y: -12, w: 60, h: 60, skin: 'refresh' }],
    ],
    controllers: [['c1', 'own', 'other']],
    gears: [{ on: 'c1', page: 1, child: 'recover', set: { visible: false } }],
  },
  Time: {
    size: [130, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  MineLevel: {
    size: [330, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['fg', 'progress', { x: 16, y: 50, w: 240, h: 24 }],
      ['recover', 'button', { right: 8, y: 18, w: 60, h: 60, skin: 'roundGold', text: '+' }],
      ['rp', 'shape', { right: 4, y: 12, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['lvDesc', 'text', { x: 16, y: 8, w: 90, h: 36, skin: 'soft' }],
      ['level', 'text', { x: 108, y: 8, w: 60, h: 36, skin: 'number' }],
      ['process', 'text', { x: 16, y: 50, w: 240, h: 24, skin: 'small', align: 'center' }],
      ['addition', 'text', { x: 170, y: 8, w: 90, h: 36, skin: 'good' }],
    ],
  },
  /** How often the player may still take and harvest. */
  MineCount: {
    size: [330, 96],
    children: [
      ['stealIcon', 'shape', { x: 8, y: 10, w: 32, h: 32, skin: 'hand' }],
      ['harvestIcon', 'shape', { x: 8, y: 52, w: 32, h: 32, skin: 'hammer' }],
      ['add', 'button', { right: 8, y: 18, w: 60, h: 60, skin: 'roundGold', text: '+' }],
      ['time', 'text', { right: 76, y: 8, w: 90, h: 30, skin: 'small', align: 'right' }],
      ['stealDesc', 'text', { x: 48, y: 8, w: 120, h: 36, skin: 'soft' }],
      ['harvestDesc', 'text', { x: 48, y: 50, w: 120, h: 36, skin: 'soft' }],
      ['stealContent', 'text', { x: 170, y: 8, w: 80, h: 36, skin: 'number' }],
      ['harvestContent', 'text', { x: 170, y: 50, w: 80, h: 36, skin: 'number' }],
    ],
  },
  MinePrivilegeIcon: {
    size: [100, 100],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 72, h: 72, skin: 'crown' }],
      ['name', 'text', { x: 0, y: 72, w: 100, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
  menu: {
    size: [90, 180],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['line', 'shape', { x: 14, y: 89, right: 14, h: 2, skin: 'line' }],
      ['up', 'button', { x: 11, y: 12, w: 68, h: 68, skin: 'roundGold' }],
      ['diary', 'button', { x: 11, y: 100, w: 68, h: 68, skin: 'roundGold' }],
      ['redPoint0', 'shape', { right: 8, y: 10, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['redPoint1', 'shape', { right: 8, y: 98, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  MinePlayer: {
    size: [150, 190],
    opaque: false,
    children: [
      ['model', 'component', spot(75, 150)],
      ['name', 'text', { x: 0, y: 160, w: 150, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },
  PlayerTalk: D3.components.PlayerTalk,
  PlayerTalkRight: D3.components.PlayerTalkRight,
  // Dialogs

  MineUpLevelDlg: {
    size: [720, 640],
    opaque: false,
    children: [
      ['layer_back', 'component', spot(360, 120)],
      ['kuang', 'loader', banner],
      ['layer_front', 'component', spot(360, 120)],
      ['changes', 'list', { x: 50, y: 230, w: 620, h: 260, item: 'PageMine/MineUpLevelItem', gap: 8 }],
      ['tip', 'text', bannerTitle],
      ['desc', 'text', { x: 60, bottom: 30, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  MineUpLevelItem: {
    size: [620, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['arrow', 'shape', { x: 350, y: 14, w: 32, h: 32, skin: 'arrow' }],
      ['icon', 'loader', { x: 14, y: 10, w: 40, h: 40 }],
      ['text1', 'rich', { x: 66, y: 0, w: 270, h: 60 }],
      ['text2', 'rich', { x: 400, y: 0, w: 206, h: 60, skin: 'good' }],
    ],
  },
  /** Others, whose mines can be visited. */
  MineListDlg: {
    size: [720, 980],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['changeBatch', 'AppPreload/Button', oneButton],
      ['list', 'list', { x: 30, y: 100, right: 30, bottom: 126, item: 'PageMine/OtherMineItem', gap: 10, virtual: true }],
    ],
  },
  OtherMineItem: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 450, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 20 }],
      ['steal', 'PageMine/StealButton', { right: 16, center: 'y' }],
      ['items', 'list', { x: 130, y: 60, w: 500, h: 106, scale: 0.66, ...itemRow, gap: 10 }],
      ['name', 'text', { x: 130, y: 14, w: 240, h: 36, skin: 'name' }],
      ['level', 'text', { x: 374, y: 14, w: 80, h: 36, skin: 'number' }],
    ],
  },
  StealButton: {
    kind: 'button',
    size: [160, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['hammer', 'shape', { x: 12, y: 13, w: 40, h: 40, skin: 'hammer' }],
      ['title', 'text', { x: 50, y: 0, right: 6, h: 66, skin: 'buttonText', size: 20, align: 'center' }],
    ],
  },
  /** What happened in the player's mines, and what others did. */
  MineLogDlg: logDialog('PageMine/Nothing', 'PageMine/MineLogItem', 'PageMine/MineLogItem2'),
  Nothing: {
    size: [360, 240],
    opaque: false,
    children: [
      ['pic', 'loader', { center: 'x', y: 0, w: 180, h: 170 }],
      ['content', 'text', { x: 0, y: 180, w: 360, h: 50, skin: 'soft', align: 'center' }],
    ],
  },
  MineLogItem: {
    size: [640, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { right: 16, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 10 }],
      ['title', 'rich', { x: 126, y: 10, w: 480, h: 64, valign: 'middle', wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 300, h: 30, skin: 'soft' }],
    ],
  },
  MineLogItem2: {
    size: [640, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { right: 180, y: 76, w: 70, h: 30, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 10 }],
      ['goto', 'AppPreload/Button', { right: 14, center: 'y', w: 140, h: 62 }],
      ['item', 'PageMine/Yield', { x: 330, y: 76 }],
      ['title', 'rich', { x: 126, y: 10, w: 350, h: 64, valign: 'middle', wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 190, h: 30, skin: 'soft' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMine: typeof PageMine;
  }
}
