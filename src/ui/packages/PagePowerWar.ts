import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, thereAndBack } from './parts';
import { frame, itemRow, oneButton, spot, unseen } from './places';

export const PagePowerWar = definePackage('PagePowerWar', 'pyppmujv', {
  // Entering the war

  CampEnter: {
    size: [720, 1040],
    children: [
      ['n1', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, bottom: 130, skin: 'well' }],
      ['n3', 'shape', { x: 50, y: 160, right: 50, h: 2, skin: 'goldLine' }],
      ['n4', 'text', { x: 60, y: 108, w: 600, h: 44, skin: 'heading', align: 'center' }],
      ...alike('shape', ['n5', 'n18', 'n19'], unseen),
      ['n0', 'AppPreload/Button', oneButton],
      ['panelA', 'PagePowerWar/CampPanel', { x: 40, y: 176 }],
      ['panelB', 'PagePowerWar/CampPanel', { x: 40, y: 176 }],
      ['tip', 'rich', { x: 60, bottom: 104, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'first', 'second']],
    gears: [
      { on: 'c1', page: 0, child: 'panelB', set: { visible: false } },
      { on: 'c1', page: 1, child: 'panelA', set: { visible: false } },
    ],
  },
  /** The three camps. */
  CampPanel: {
    size: [640, 700],
    children: alike('PagePowerWar/CampItem', ['item1', 'item2', 'item3'], { x: 0, y: 0 }, [0, 236]),
  },
  CampItem: {
    size: [640, 222],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['name', 'text', { x: 20, y: 14, w: 300, h: 44, skin: 'title' }],
      ['server', 'rich', { x: 330, y: 14, w: 290, h: 44, skin: 'soft', align: 'right' }],
      ['guildCom', 'PagePowerWar/GuildCom', { x: 20, y: 66 }],
    ],
  },
  GuildCom: {
    size: [600, 140],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 14, y: 16, w: 108, h: 108, skin: 'flag' }],
      ['n2', 'loader', { x: 36, y: 30, w: 64, h: 64, skin: 'bare' }],
      ['n3', 'text', { x: 140, y: 14, w: 300, h: 38, skin: 'name' }],
      ['n4', 'text', { x: 140, y: 56, w: 300, h: 34 }],
      ['n5', 'CommonCom/PowerCom', { x: 140, y: 94, w: 200, h: 38 }],
      ['n6', 'CommonCom/RoleHeadCom', { right: 16, y: 22 }],
      ...alike('shape', ['n7', 'n8', 'n9', 'n10'], unseen),
    ],
    controllers: [
      ['color', 'red', 'blue', 'green'],
      ['index', '0', '1', '2'],
    ],
  },
  /** The small map with the time that is left. */
  LittleMapCom: {
    size: [210, 250],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'loader', { x: 8, y: 8, w: 194, h: 190, skin: 'well' }],
      ['n2', 'component', { x: 8, y: 8, w: 194, h: 190 }],
      ['n5', 'shape', { x: 8, y: 202, right: 8, h: 40, skin: 'label' }],
      ['timePre', 'text', { x: 12, y: 202, w: 90, h: 40, size: 16 }],
      ['timeLabel', 'text', { right: 12, y: 202, w: 100, h: 40, skin: 'gold', align: 'right' }],
    ],
  },
  LeftBtns: {
    size: [92, 400],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ...alike('button', ['n1', 'n2', 'n3', 'n4'], { x: 11, y: 12, w: 70, h: 70, skin: 'roundGold' }, [0, 100]),
      ...alike('shape', ['line0', 'line1', 'line2'], { x: 14, y: 96, right: 14, h: 2, skin: 'line' }, [0, 100]),
      ['n2_rp', 'shape', { right: 6, y: 108, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  GuardIcon: {
    size: [70, 90],
    opaque: false,
    children: [
      ['icon', 'shape', { x: 5, y: 0, w: 60, h: 60, skin: 'shield' }],
      ['time', 'text', { x: -15, y: 62, w: 100, h: 26, skin: 'number', align: 'center' }],
    ],
    controllers: [['c1', 'first', 'second', 'third']],
    transitions: [['t0', { steps: thereAndBack({ child: 'icon', y: [0, -8], ms: 500 }), auto: Infinity }]],
  },
  BuffIcon: { size: [60, 60], children: [['icon', 'loader', { fill: true, skin: 'slot' }]] },
  IconBtn: {
    size: [250, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['iconText', 'PagePowerWar/IconText', { x: 16, y: 10 }],
    ],
    controllers: [['c1', 'price', 'free']],
  },
  IconText: {
    size: [218, 48],
    children: [
      ['bg', 'shape', unseen],
      ['icon', 'loader', { x: 20, y: 4, w: 40, h: 40 }],
      ['text', 'text', { x: 66, y: 0, w: 140, h: 48, skin: 'buttonText' }],
    ],
  },
  JournalChildLabel: { kind: 'label', size: [620, 34], children: [['title', 'rich', { fill: true }]] },
  /** Tells who became the guard. */
  GuardEventDlg: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['maskBg', 'shape', { fill: true, skin: 'shade' }],
      ['mask', 'shape', unseen],
      ['bg', 'PagePowerWar/GuardLight', { center: 'x', y: 470 }],
      ['anim', 'PagePowerWar/GuardEventAnim', { center: 'x', y: 500 }],
    ],
    controllers: [['c1', 'again', 'first']],
    gears: [{ on: 'c1', page: 0, child: 'maskBg', set: { visible: false } }],
    transitions: [
      [
        't2',
        {
          steps: [
            { child: 'anim', alpha: [0, 1], scale: [0.8, 1], ms: 250, ease: 'backOut' },
            { at: 2400, child: 'anim', alpha: [1, 0], ms: 300 },
          ],
        },
      ],
    ],
  },
  GuardLight: {
    size: [720, 260],
    opaque: false,
    children: [['n0', 'shape', { center: 'x', y: 0, w: 260, h: 260, skin: 'glow', pivot: [0.5, 0.5] }]],
    transitions: [['t0', { steps: [{ child: 'n0', rotation: [0, 45], ms: 900 }] }]],
  },
  GuardEventAnim: {
    size: [620, 200],
    opaque: false,
    children: [
      ['kuang', 'loader', { fill: true, skin: 'toast' }],
      ['yellowBlock1', 'shape', { x: 0, y: 14, right: 0, h: 3, skin: 'goldLine' }],
      ['yellowBlock2', 'shape', { x: 0, bottom: 14, right: 0, h: 3, skin: 'goldLine' }],
      ['calition1', 'shape', { x: 30, center: 'y', w: 80, h: 80, skin: 'shield' }],
      ['calition2', 'shape', { right: 30, center: 'y', w: 80, h: 80, skin: 'shield' }],
      ['content', 'rich', { x: 120, y: 20, w: 380, h: 160, skin: 'title', align: 'center', valign: 'middle', wrap: true }],
    ],
    transitions: [['t0', { steps: [{ child: 'content', alpha: [0, 1], ms: 300 }] }]],
  },
  HeadFrameCom: {
    size: [300, 330],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, skin: 'card' }],
      ['di_1', 'loader', { x: 40, y: 30, w: 220, h: 220, skin: 'glow' }],
      ['di_2', 'loader', { x: 40, y: 30, w: 220, h: 220, skin: 'bare' }],
      ['effectNode', 'component', spot(150, 140)],
      ['bg2', 'shape', { x: 20, y: 260, right: 20, h: 56, skin: 'label' }],
      ['head', 'CommonCom/RoleHeadCom', { center: 'x', y: 86, scale: 1.3 }],
      ['title', 'text', { x: 10, y: 4, w: 280, h: 34, skin: 'heading', align: 'center' }],
      ['content', 'text', { x: 20, y: 260, w: 260, h: 56, skin: 'gold', align: 'center' }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'di_1', alpha: [0.5, 1], ms: 700 }), auto: Infinity }]],
  },
  // Dialogs

  CampEnergyBuyDlg: {
    size: [720, 620],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', { x: 40, y: 180, right: 40, h: 2, skin: 'line' }],
      ['gods', 'list', { x: 60, y: 200, w: 600, h: 260, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['tip', 'rich', { x: 60, y: 100, w: 600, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['buyButton', 'PagePowerWar/IconBtn', { center: 'x', bottom: 36 }],
    ],
  },
  CampDefenseDlg: {
    size: [720, 980],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['teams', 'list', { x: 30, y: 100, right: 30, bottom: 90, item: 'PagePowerWar/TeamItem', gap: 10, virtual: true }],
      ['num', 'rich', { x: 40, bottom: 36, w: 640, h: 40, align: 'center' }],
      ['xiaoxiaohui', 'loader', { center: 'x', y: 300, w: 220, h: 220 }],
      ['noTips', 'text', { x: 60, y: 540, w: 600, h: 50, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'none', 'some']],
    gears: [{ on: 'c1', page: 1, child: ['xiaoxiaohui', 'noTips'], set: { visible: false } }],
  },
  TeamItem: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 16, y: 22 }],
      ['name', 'text', { x: 128, y: 14, w: 300, h: 36, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { x: 128, y: 86, w: 200, h: 40 }],
      ['gods', 'list', { x: 340, y: 24, w: 440, h: 106, scale: 0.7, ...itemRow }],
    ],
  },
  CampFinalsResult: {
    size: [720, 1180],
    opaque: false,
    children: [
      ['backEffectBg', 'component', spot(360, 300)],
      ['topdi', 'shape', { x: 0, y: 180, right: 0, bottom: 0, skin: 'panel' }],
      ['topEffectBg', 'component', spot(360, 200)],
      ['n3', 'shape', { x: 80, y: 90, right: 80, h: 130, skin: 'plate' }],
      ['title', 'text', { x: 80, y: 110, w: 560, h: 90, skin: 'big', align: 'center' }],
      ['topBox', 'loader', { center: 'x', y: 20, w: 90, h: 90, skin: 'crown' }],
      ['n7', 'text', { x: 60, y: 240, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n8', 'shape', { x: 40, y: 290, right: 40, h: 2, skin: 'goldLine' }],
      ['n9', 'text', { x: 60, y: 750, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['camps', 'list', { x: 40, y: 310, w: 640, h: 420, item: 'PagePowerWar/CampItem', gap: 10 }],
      ['items', 'list', { x: 60, y: 800, w: 600, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['tip', 'text', { x: 60, bottom: 30, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePowerWar: typeof PagePowerWar;
  }
}
