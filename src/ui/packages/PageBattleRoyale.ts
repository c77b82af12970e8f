import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { mapViews } from './battleRoyale/map';
import { pageViews } from './battleRoyale/pages';
import { alike } from './parts';
import { frame, itemRow, leftButton, panelClose, rightButton, unseen } from './places';

export const PageBattleRoyale = definePackage('PageBattleRoyale', 'dhgfvtma', {
  ...pageViews,
  ...mapViews,
  TaskCom: {
    size: [260, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title', 'rich', { x: 12, y: 0, right: 12, h: 60, size: 18, valign: 'middle', wrap: true }],
    ],
  },
  DownPanel: {
    size: [720, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'footer' }],
      ['troops', 'list', { x: 10, y: 12, right: 10, h: 128, item: 'PageBattleRoyale/TroopCom', flow: 'right', gap: 8, align: 'center' }],
    ],
  },
  TroopCom: {
    size: [134, 124],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['icon', 'CommonCom/RoleHeadCom', { center: 'x', y: 6, scale: 0.8 }],
      ['state', 'text', { x: 0, bottom: 4, w: 134, h: 26, skin: 'iconName', align: 'center' }],
    ],
  },
  /** A resource that grows or shrinks. */
  ResourceChangeCom: {
    size: [220, 120],
    opaque: false,
    children: [
      ['item1', 'PageBattleRoyale/ResourceNum', { x: 30, y: 60 }],
      ['item2', 'PageBattleRoyale/ResourceNum', { x: 30, y: 20 }],
    ],
    controllers: [['c1', 'gain', 'loss']],
    gears: [
      { on: 'c1', page: 0, child: 'item2', set: { visible: false } },
      { on: 'c1', page: 1, child: 'item1', set: { visible: false } },
    ],
    transitions: [
      ['t0', { steps: [{ child: 'item1', y: [60, 0], alpha: [1, 0], ms: 1400 }] }],
      ['t1', { steps: [{ child: 'item2', y: [20, 70], alpha: [1, 0], ms: 1400 }] }],
    ],
  },
  ResourceNum: {
    size: [160, 44],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 40, h: 40 }],
      ['num', 'text', { x: 46, y: 0, w: 114, h: 44, skin: 'big', size: 28 }],
    ],
  },
  /** An event that the log tells. */
  EventComShow: {
    size: [520, 110],
    opaque: false,
    children: [
      ['player', 'PageBattleRoyale/EventPlayers', { x: 0, y: 0 }],
      ['desc', 'PageBattleRoyale/EventDesc', { x: 0, y: 0 }],
    ],
    controllers: [['c1', 'told', 'fight']],
    gears: [
      { on: 'c1', page: 0, child: 'player', set: { visible: false } },
      { on: 'c1', page: 1, child: 'desc', set: { visible: false } },
    ],
    transitions: [['t0', { steps: [{ x: [-520, 0], alpha: [0, 1], ms: 240, ease: 'quadOut' }] }]],
  },
  EventPlayers: {
    size: [520, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 16, y: 8 }],
      ['name1', 'text', { x: 116, y: 10, w: 120, h: 90, skin: 'name', valign: 'middle', wrap: true }],
      ['vs', 'shape', { center: 'x', y: 30, w: 50, h: 50, skin: 'swords' }],
      ['name2', 'text', { right: 116, y: 10, w: 120, h: 90, skin: 'name', align: 'right', valign: 'middle', wrap: true }],
      ['head2', 'CommonCom/RoleHeadCom', { right: 16, y: 8 }],
    ],
  },
  EventDesc: {
    size: [520, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['desc', 'rich', { x: 20, y: 0, right: 20, h: 60, valign: 'middle', wrap: true }],
    ],
  },
  // Dialogs over a place

  BattleRoyaleCheckCityDlg: {
    size: [640, 460],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['line', 'shape', { x: 30, y: 86, right: 30, h: 2, skin: 'goldLine' }],
      ['camp', 'PageBattleRoyale/CampCom', { x: 30, y: 24 }],
      ['close', 'button', panelClose],
      ['guild', 'CommonCom/zhanmengCom', { x: 60, y: 276 }],
      ['player', 'PageBattleRoyale/PlayerCard', { x: 30, y: 100 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 280, h: 66 }],
      ['position', 'text', { right: 40, y: 276, w: 200, h: 32, skin: 'soft', align: 'right' }],
    ],
  },
  CampCom: {
    size: [300, 50],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 46, h: 46, skin: 'flag' }],
      ['name', 'text', { x: 56, y: 0, w: 244, h: 50, skin: 'title' }],
    ],
  },
  PlayerCard: {
    size: [580, 160],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 24, y: 30 }],
      ['name', 'text', { x: 140, y: 16, w: 220, h: 36, skin: 'name', size: 22 }],
      ['power', 'CommonCom/PowerCom', { x: 140, y: 96, w: 210, h: 44 }],
      ['server', 'CommonCom/ServerLabelCom', { right: 20, y: 16 }],
      ['sex', 'loader', { x: 140, y: 58, w: 30, h: 30, skin: 'bare' }],
      ['gm', 'loader', { x: 180, y: 56, w: 70, h: 34, skin: 'bare' }],
      ['job', 'loader', { right: 20, bottom: 20, w: 60, h: 60, skin: 'bare' }],
    ],
  },
  BattleRoyaleCityDlg: {
    size: [640, 640],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['line', 'shape', { x: 30, y: 86, right: 30, h: 2, skin: 'goldLine' }],
      ['close', 'button', panelClose],
      ['camp', 'PageBattleRoyale/CampCom', { x: 30, y: 24 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 60, y: 276 }],
      ['player', 'PageBattleRoyale/PlayerCard', { x: 30, y: 100 }],
      ['defTeam', 'list', { x: 40, y: 326, w: 560, h: 190, item: 'CommonCom/ItemIconCom', columns: 5, gap: 7 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 280, h: 66 }],
      ['position', 'text', { right: 40, y: 276, w: 200, h: 32, skin: 'soft', align: 'right' }],
    ],
    controllers: [['hasTeam', 'none', 'some']],
    gears: [{ on: 'hasTeam', page: 0, child: 'defTeam', set: { visible: false } }],
  },
  BattleRoyaleInfoDlg: {
    size: [640, 560],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['line', 'shape', { x: 30, y: 86, right: 30, h: 2, skin: 'goldLine' }],
      ['camp', 'PageBattleRoyale/CampCom', { x: 30, y: 24 }],
      ['close', 'button', panelClose],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 280, h: 66 }],
      ['power', 'CommonCom/PowerCom', { x: 40, y: 300, w: 220, h: 44 }],
      ['monster', 'list', { x: 40, y: 170, w: 560, h: 116, ...itemRow }],
      ['name', 'text', { x: 40, y: 100, w: 400, h: 44, skin: 'title' }],
      ['desc', 'rich', { x: 40, y: 356, w: 560, h: 90, wrap: true }],
      ['pos', 'text', { right: 40, y: 300, w: 200, h: 44, skin: 'soft', align: 'right' }],
    ],
  },
  BattleRoyaleCreateDlg: {
    size: [640, 420],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['n2', 'shape', { x: 30, y: 40, right: 30, h: 2, skin: 'goldLine' }],
      ['n3', 'shape', { x: 30, bottom: 90, right: 30, h: 2, skin: 'goldLine' }],
      ['n0', 'shape', { x: 40, y: 150, w: 90, h: 90, skin: 'flag' }],
      ...alike('shape', ['n5', 'n6'], unseen),
      ['desc', 'rich', { x: 150, y: 60, w: 450, h: 250, size: 22, valign: 'middle', wrap: true }],
      ['tip', 'text', { x: 40, bottom: 30, w: 560, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  BattleRoyaleFightDlg: {
    size: [720, 980],
    children: [
      ['vsBG', 'shape', { fill: true, skin: 'panel' }],
      ['vs', 'shape', { center: 'x', y: 330, w: 110, h: 110, skin: 'swords' }],
      ['line', 'shape', { x: 40, y: 480, right: 40, h: 2, skin: 'goldLine' }],
      ['enemy', 'PageBattleRoyale/PlayerCard', { x: 70, y: 40 }],
      ['self', 'PageBattleRoyale/PlayerCard', { x: 70, y: 500 }],
      ['camp', 'PageBattleRoyale/CampCom', { x: 70, y: 40 }],
      ['enemyTeam', 'list', { x: 70, y: 216, w: 580, h: 116, ...itemRow }],
      ['drag', 'list', { x: 70, y: 680, w: 580, h: 116, ...itemRow }],
      ['back', 'AppPreload/Button', leftButton],
      ['fight', 'AppPreload/Button', rightButton],
      ['editor', 'button', { right: 40, y: 500, w: 66, h: 66, skin: 'roundGold' }],
      ['tips', 'text', { x: 60, bottom: 112, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['name', 'text', { x: 70, y: 440, w: 580, h: 36, skin: 'heading', align: 'center' }],
    ],
    controllers: [['type', 'point', 'enemy', 'own', 'ally']],
    gears: [
      { on: 'type', page: 0, child: 'enemy', set: { visible: false } },
      { on: 'type', page: [1, 2, 3], child: 'camp', set: { visible: false } },
    ],
  },
  // Lists

  BattleRoyaleFightDetailDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['details', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageBattleRoyale/FightRow', gap: 10, virtual: true }],
    ],
  },
  FightRow: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['attacker', 'CommonCom/RoleHeadCom', { x: 20, y: 22 }],
      ['defender', 'CommonCom/RoleHeadCom', { right: 180, y: 22 }],
      ['vs', 'shape', { x: 230, y: 40, w: 60, h: 60, skin: 'swords' }],
      ['video', 'button', { right: 20, center: 'y', w: 64, h: 64, skin: 'roundGold', text: '▶' }],
    ],
  },
  BattleRoyaleProcessDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['items', 'list', { x: 30, y: 150, right: 30, bottom: 130, item: 'PageBattleRoyale/StageRow', gap: 8 }],
      ['time', 'text', { x: 40, y: 98, w: 640, h: 44, skin: 'gold', align: 'center' }],
      ['desc', 'rich', { x: 50, bottom: 24, w: 620, h: 96, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  StageRow: {
    size: [660, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 20, y: 10, w: 620, h: 40, skin: 'heading' }],
      ['time', 'text', { x: 20, y: 56, w: 620, h: 36, skin: 'soft' }],
    ],
    controllers: [['state', 'done', 'now', 'later']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  BattleRoyaleRankDlg: {
    size: [720, 1100],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['tab', 'CommonCom/TabUICom', { x: 30, y: 96, right: 30 }],
      ['personalRank', 'list', { x: 30, y: 172, right: 30, bottom: 160, item: 'PageBattleRoyale/RankRow', gap: 8, virtual: true }],
      ['guildRank', 'list', { x: 30, y: 172, right: 30, bottom: 160, item: 'PageBattleRoyale/RankRow', gap: 8, virtual: true }],
      ['myPersonalRank', 'PageBattleRoyale/RankRow', { x: 30, bottom: 30 }],
      ['myGuildRank', 'PageBattleRoyale/RankRow', { x: 30, bottom: 30 }],
    ],
    controllers: [['type', 'personal', 'guild']],
    gears: [
      { on: 'type', page: 0, child: ['guildRank', 'myGuildRank'], set: { visible: false } },
      { on: 'type', page: 1, child: ['personalRank', 'myPersonalRank'], set: { visible: false } },
    ],
  },
  RankRow: {
    size: [660, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 10, y: 20, w: 80, h: 76, skin: 'title', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 100, y: 10 }],
      ['name', 'text', { x: 210, y: 12, w: 240, h: 36, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 210, y: 62 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 330, y: 62, w: 180 }],
      ['res', 'text', { right: 20, y: 12, w: 170, h: 40, skin: 'gold', align: 'right' }],
      ['win', 'text', { right: 20, y: 60, w: 170, h: 40, align: 'right' }],
    ],
  },
  BattleRoyaleGainDlg: {
    size: [720, 900],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['tab', 'CommonCom/TabUICom', { x: 30, y: 96, right: 30 }],
      ['personalGain', 'list', { x: 30, y: 176, right: 30, bottom: 90, item: 'PageBattleRoyale/GainRow', gap: 8 }],
      ['guildGain', 'list', { x: 30, y: 176, right: 30, bottom: 90, item: 'PageBattleRoyale/GainRow', gap: 8 }],
      ['tips', 'text', { x: 40, bottom: 30, w: 640, h: 44, skin: 'soft', align: 'center' }],
    ],
    controllers: [['type', 'personal', 'guild']],
    gears: [
      { on: 'type', page: 0, child: 'guildGain', set: { visible: false } },
      { on: 'type', page: 1, child: 'personalGain', set: { visible: false } },
    ],
  },
  GainRow: {
    size: [660, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 20, y: 0, w: 200, h: 130, skin: 'heading', valign: 'middle', wrap: true }],
      ['items', 'list', { x: 230, y: 12, w: 420, h: 108, ...itemRow }],
    ],
  },
  BattleRoyaleRecordDlg: {
    size: [720, 1060],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['records', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageBattleRoyale/RecordRow', gap: 8, virtual: true }],
    ],
  },
  /** A fight for a place, against a player or a camp. */
  RecordRow: {
    size: [660, 210],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['player', 'PageBattleRoyale/RecordPlayer', { x: 16, y: 60 }],
      ['camp', 'PageBattleRoyale/RecordCamp', { x: 16, y: 60 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 20, bottom: 14 }],
      ['item', 'CommonCom/IconItem3', { right: 190, bottom: 14, w: 150 }],
      ['desc', 'rich', { x: 20, y: 10, w: 430, h: 44 }],
      ['ago', 'text', { right: 16, y: 10, w: 170, h: 44, skin: 'soft', align: 'right' }],
      ['posButton', 'button', { right: 150, y: 80, w: 62, h: 62, skin: 'flag' }],
      ['button', 'button', { right: 16, y: 80, w: 120, h: 62, skin: 'buttonBlue' }],
      ['new', 'shape', { x: -6, y: -6, w: 60, h: 28, skin: 'badge', visible: false }],
    ],
    controllers: [
      ['state', 'won', 'lost'],
      ['type', 'player', 'camp'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'camp', set: { visible: false } },
      { on: 'type', page: 1, child: 'player', set: { visible: false } },
    ],
  },
  RecordPlayer: {
    size: [430, 100],
    opaque: false,
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 0, y: 0 }],
      ['name', 'text', { x: 108, y: 4, w: 200, h: 34, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 108, y: 46 }],
      ['position', 'text', { x: 226, y: 46, w: 110, h: 30, skin: 'soft' }],
      ['gm', 'loader', { x: 320, y: 4, w: 70, h: 34, skin: 'bare' }],
    ],
  },
  RecordCamp: {
    size: [430, 100],
    opaque: false,
    children: [
      ['camp', 'PageBattleRoyale/CampIcon', { x: 0, y: 0 }],
      ['name', 'text', { x: 108, y: 4, w: 300, h: 34, skin: 'name' }],
      ['position', 'text', { x: 108, y: 46, w: 200, h: 30, skin: 'soft' }],
    ],
  },
  CampIcon: { size: [96, 96], children: [['icon', 'loader', { fill: true, skin: 'flag' }]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBattleRoyale: typeof PageBattleRoyale;
  }
}
