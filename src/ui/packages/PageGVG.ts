import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet, titled } from './parts';
import { dialogWell, frame, itemRow, oneButton, pageBack, rowButton, sheet, spot, unseen } from './places';

/** A line of the bracket that comes from `low` and goes on at `high`; it turns golden for who has won. */
const bend = (low: number, high: number) =>
  ({
    size: [240, 80],
    opaque: false,
    children: [
      ['n0', 'shape', { x: low, y: 40, w: 4, h: 40, skin: 'line' }],
      ['n1', 'shape', { x: 0, y: 38, w: 94, h: 4, skin: 'line' }],
      ['n2', 'shape', { x: high, y: 0, w: 4, h: 40, skin: 'line' }],
      ['n3', 'shape', { x: low, y: 40, w: 4, h: 40, skin: 'goldLine', visible: false }],
      ['n4', 'shape', { x: 0, y: 38, w: 94, h: 4, skin: 'goldLine', visible: false }],
      ['n5', 'shape', { x: high, y: 0, w: 4, h: 40, skin: 'goldLine', visible: false }],
    ],
    controllers: [
      ['c1', 'plain', 'won'],
      ['fighting', 'won', 'fights'],
    ],
    gears: [{ on: 'c1', page: 1, child: ['n3', 'n4', 'n5'], set: { visible: true } }],
  }) as const;

export const PageGVG = definePackage('PageGVG', '3fx5oujo', {
  /** The guild's registration and its troops. */
  Main_Page_0: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'loader', pageBack],
      ['n4', 'loader', { x: 30, y: 112, w: 130, h: 130, skin: 'shield' }],
      ['n22', 'CommonCom/ServerLabelCom', { x: 180, y: 112 }],
      ['n23', 'text', { x: 180, y: 150, w: 110, h: 34, skin: 'soft' }],
      ['n24', 'text', { x: 292, y: 150, w: 120, h: 34, skin: 'heading' }],
      ['n5', 'text', { x: 180, y: 194, w: 90, h: 34, skin: 'soft' }],
      ['n26', 'text', { x: 272, y: 194, w: 110, h: 34, skin: 'gold' }],
      ['n7', 'shape', unseen],
      ['n8', 'loader', { x: 400, y: 192, w: 38, h: 38, skin: 'heart' }],
      ['n9', 'text', { x: 444, y: 194, w: 90, h: 34, skin: 'number' }],
      ['n6', 'loader', { x: 180, y: 112, w: 1, h: 1, visible: false }],
      ...alike('PageGVG/ButtonIcon', ['n13', 'n14', 'n15', 'n16', 'n17'], { x: 24, y: 260 }, [136, 0]),
      ['n18', 'CommonCom/PowerCom', { x: 40, y: 400, w: 220, h: 42 }],
      ['n30', 'rich', { x: 280, y: 400, w: 400, h: 42, align: 'right' }],
      ['n19', 'list', { x: 24, y: 456, w: 672, h: 430, item: 'PageGVG/TeamChild_0', gap: 8, virtual: true }],
      ['n31', 'text', { x: 60, y: 600, w: 600, h: 50, skin: 'heading', align: 'center' }],
      ['n32', 'text', { x: 60, y: 650, w: 600, h: 40, skin: 'soft', align: 'center' }],
      ['n34', 'loader', { center: 'x', y: 470, w: 130, h: 130 }],
      ['n35', 'text', { x: 60, y: 890, w: 600, h: 32, skin: 'soft', align: 'center' }],
      ['n36', 'group'],
      ['n25', 'shape', { x: 200, y: 928, w: 320, h: 44, skin: 'label', group: 'n36' }],
      ['n29', 'rich', { x: 200, y: 928, w: 320, h: 44, align: 'center', group: 'n36' }],
      ['n20', 'AppPreload/Button', { x: 24, bottom: 132, w: 210, h: 66, skin: 'buttonBlue' }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 132, w: 220, h: 66 }],
      ['n21', 'AppPreload/Button', { right: 24, bottom: 132, w: 210, h: 66 }],
      ['layer', 'component', spot(360, 600)],
    ],
    controllers: [
      ['rankType', '0', '1'],
      ['hasTroop', 'none', 'some'],
      ['btnType', '0', '1', '2'],
    ],
    gears: [
      { on: 'hasTroop', page: 0, child: 'n19', set: { visible: false } },
      { on: 'hasTroop', page: 1, child: ['n31', 'n32', 'n34'], set: { visible: false } },
    ],
  },
  ButtonIcon: {
    kind: 'button',
    size: [128, 112],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 80, h: 80, skin: 'roundGold' }],
      ['title', 'text', { x: 0, y: 82, w: 128, h: 28, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { right: 20, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  /** Finds the guild's opponent. */
  Main_Page_1: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n5', 'PageGVG/MatchArea', { x: 30, y: 330 }],
      ['n2', 'shape', { x: 30, y: 96, right: 30, h: 220, skin: 'well' }],
      ['n11', 'shape', { x: 30, y: 650, right: 30, h: 220, skin: 'well' }],
      ['n3', 'PageGVG/GVGGuildCom', { x: 40, y: 106 }],
      ['n13', 'PageGVG/GVGGuildCom', { x: 40, y: 660 }],
      ['n8', 'shape', { center: 'x', y: 560, w: 90, h: 90, skin: 'swords' }],
      ['n6', 'text', { x: 60, y: 600, w: 600, h: 40, skin: 'soft', align: 'center' }],
      ['n7', 'loader', { x: 60, y: 880, w: 100, h: 100 }],
      ['n12', 'rich', { x: 170, y: 884, w: 500, h: 60, skin: 'soft', valign: 'middle', wrap: true }],
      ['n1', 'AppPreload/Button', oneButton],
    ],
    controllers: [['hasTroop', 'none', 'some']],
  },
  /** Rolls through the guilds that may be met. */
  MatchArea: {
    size: [660, 220],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n1', 'list', { x: 120, y: 20, w: 420, h: 180, item: 'PageGVG/RollChild', touchable: false, virtual: true }],
      ['n2', 'shape', { x: 120, y: 78, w: 420, h: 64, skin: 'selected', touchable: false }],
      ['n3', 'shape', { x: 120, y: 78, w: 420, h: 64, skin: 'glow', visible: false, touchable: false }],
    ],
    controllers: [['state', 'none', 'found', 'rolling']],
    gears: [{ on: 'state', page: 0, child: ['n1', 'n2'], set: { visible: false } }],
  },
  RollChild: {
    size: [420, 60],
    children: [
      ['n0', 'loader', { x: 10, y: 5, w: 50, h: 50, skin: 'shield' }],
      ['n1', 'text', { x: 70, y: 0, w: 260, h: 60, skin: 'name' }],
      ['n2', 'CommonCom/ServerLabelCom', { right: 10, y: 15, w: 70 }],
    ],
    controllers: [['state', '0', '1']],
  },
  /** A guild with its place, victories and cheers. */
  GVGGuildCom: {
    size: [640, 200],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 20, y: 20, w: 130, h: 130, skin: 'shield' }],
      ['n2', 'text', { x: 170, y: 16, w: 280, h: 40, skin: 'title' }],
      ['n3', 'CommonCom/ServerLabelCom', { x: 460, y: 20 }],
      ['n4', 'text', { x: 170, y: 62, w: 110, h: 32, skin: 'soft' }],
      ['n5', 'text', { x: 282, y: 62, w: 110, h: 32, skin: 'number' }],
      ['n6', 'text', { x: 400, y: 62, w: 110, h: 32, skin: 'soft' }],
      ['n7', 'text', { x: 512, y: 62, w: 110, h: 32, skin: 'gold' }],
      ['n14', 'loader', { x: 170, y: 104, w: 36, h: 36, skin: 'heart' }],
      ['n8', 'text', { x: 212, y: 104, w: 100, h: 36, skin: 'number' }],
      ['n9', 'CommonCom/PowerCom', { x: 330, y: 102, w: 220, h: 40 }],
      ['n10', 'text', { x: 170, y: 152, w: 200, h: 34, skin: 'soft' }],
      ['n11', 'text', { x: 380, y: 152, w: 240, h: 34 }],
      ['n12', 'loader', { right: 20, y: 16, w: 60, h: 60, skin: 'bare' }],
      ['n13', 'button', { right: 16, bottom: 14, w: 60, h: 60, skin: 'help', text: '?' }],
      ['n15', 'text', { x: 20, y: 156, w: 130, h: 32, skin: 'soft', align: 'center' }],
    ],
    controllers: [
      ['self', 'own', 'other'],
      ['color', '0', '1', '2'],
    ],
    gears: [{ on: 'self', page: 1, child: 'n13', set: { visible: false } }],
  },
  /** The last eight: four slots, two, and the winner. */
  Main_Page_2: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n17', 'loader', pageBack],
      ['n16', 'shape', { x: 20, y: 290, right: 20, bottom: 230, skin: 'well' }],
      ['n0', 'loader', { x: 24, y: 104, w: 100, h: 100, skin: 'shield' }],
      ['n1', 'list', { x: 20, y: 214, w: 680, h: 66, item: 'PageGVG/ButtonTag', flow: 'right', gap: 6, align: 'center' }],
      ['n2', 'shape', unseen],
      ['n3', 'PageGVG/Lines', { x: 0, y: 300 }],
      ['n4', 'PageGVG/GuildCom', { center: 'x', y: 310 }],
      ['n5', 'PageGVG/GuildCom', { x: 40, y: 540 }],
      ['n6', 'PageGVG/GuildCom', { right: 40, y: 540 }],
      ...alike('PageGVG/GuildCom', ['n7', 'n8', 'n9', 'n10'], { x: 24, y: 790 }, [172, 0]),
      ['n11', 'PageGVG/FightStateCom', { center: 'x', y: 560 }],
      ['n12', 'PageGVG/FightStateCom', { x: 76, y: 744 }],
      ['n13', 'PageGVG/FightStateCom', { right: 76, y: 744 }],
      ['n14', 'group'],
      ['n15', 'rich', { x: 140, y: 130, w: 560, h: 44, align: 'center', group: 'n14' }],
    ],
    controllers: [['type', 'groups', 'final']],
  },
  /** The ways of the winners; slots 0 to 5 take n3, n4, n5, n6, n1 and n2. */
  Lines: {
    size: [720, 600],
    opaque: false,
    children: [
      ['n1', 'PageGVG/LineYellowCom_1', { x: 120, y: 90 }],
      ['n2', 'PageGVG/LineYellowCom_2', { x: 360, y: 90 }],
      ['n3', 'PageGVG/LineYellowCom_1', { x: 100, y: 410 }],
      ['n4', 'PageGVG/LineYellowCom_2', { x: 190, y: 410 }],
      ['n5', 'PageGVG/LineYellowCom_1', { x: 440, y: 410 }],
      ['n6', 'PageGVG/LineYellowCom_2', { x: 530, y: 410 }],
    ],
  },
  LineYellowCom_1: bend(0, 90),
  LineYellowCom_2: bend(90, 0),
  /** A guild on its slot. */
  GuildCom: {
    size: [156, 200],
    opaque: false,
    children: [
      ['n0', 'button', { fill: true, skin: 'card' }],
      ['n1', 'shape', { x: 18, y: 20, w: 120, h: 120, skin: 'slot', touchable: false }],
      ['n2', 'loader', { x: 28, y: 30, w: 100, h: 100, skin: 'shield', touchable: false }],
      ['n3', 'shape', { center: 'x', y: -20, w: 50, h: 50, skin: 'crown', visible: false, touchable: false }],
      ['n4', 'shape', { fill: true, skin: 'iconShade', visible: false, touchable: false }],
      ['n5', 'text', { x: 0, y: 60, w: 156, h: 50, skin: 'soft', align: 'center' }],
      ['n6', 'CommonCom/ServerLabelCom', { center: 'x', y: 132 }],
      ['n7', 'text', { x: 0, y: 166, w: 156, h: 30, skin: 'iconName', align: 'center' }],
    ],
    controllers: [
      ['type', 'plain', 'winner'],
      ['has', 'none', 'guild'],
      ['state', 'open', 'won', 'lost'],
    ],
    gears: [
      { on: 'has', page: 0, child: ['n2', 'n6', 'n7'], set: { visible: false } },
      { on: 'has', page: 1, child: 'n5', set: { visible: false } },
      { on: 'type', page: 1, child: 'n3', set: { visible: true } },
      { on: 'state', page: 2, child: 'n4', set: { visible: true } },
    ],
  },
  FightStateCom: {
    size: [150, 60],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { x: 8, y: 10, w: 40, h: 40, skin: 'swords' }],
      ['n2', 'shape', { x: 8, y: 10, w: 40, h: 40, skin: 'clock', visible: false }],
      ['n3', 'shape', { x: 8, y: 10, w: 40, h: 40, skin: 'tick', visible: false }],
      ['n4', 'text', { x: 52, y: 0, w: 94, h: 60, skin: 'number', align: 'center' }],
    ],
    controllers: [['state', 'waiting', 'fighting', 'done']],
    gears: [
      { on: 'state', page: [0, 2], child: 'n1', set: { visible: false } },
      { on: 'state', page: 0, child: 'n2', set: { visible: true } },
      { on: 'state', page: 2, child: 'n3', set: { visible: true } },
    ],
  },
  ButtonTag: {
    size: [160, 62],
    children: titled('n0', 'n1', 'tab'),
    controllers: [['select', 'up', 'down']],
    gears: [{ on: 'select', page: 1, child: 'n0', set: { skin: 'tabChosen' } }],
  },
  MainDownCom: {
    size: [720, 110],
    children: [
      ['n0', 'shape', { fill: true, skin: 'footer' }],
      ...alike('button', ['n1', 'n2', 'n6'], { x: 20, y: 14, w: 70, h: 70, skin: 'roundGold' }, [90, 0]),
      ['n3', 'text', { x: 300, y: 12, w: 200, h: 40, skin: 'soft' }],
      ['n4', 'text', { x: 300, y: 54, w: 200, h: 40, skin: 'gold' }],
      ['n5', 'AppPreload/Button', { right: 20, y: 20, w: 190, h: 66 }],
    ],
    controllers: [['state', '0', '1', '2']],
  },
  FightBtn: {
    kind: 'button',
    size: [170, 62],
    children: [
      ['n0', 'shape', { fill: true, skin: 'button' }],
      ['n1', 'shape', { x: 12, y: 11, w: 40, h: 40, skin: 'swords' }],
      ['n2', 'text', { x: 50, y: 0, right: 6, h: 62, skin: 'buttonText', size: 20, align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
  },
  // Windows

  GVGFightRcdWindow: {
    size: [720, 1060],
    children: [...listSheet('n2', 'n1', 'PageGVG/DetailChild'), ['empty', 'text', { x: 60, y: 460, w: 600, h: 60, skin: 'soft', size: 24, align: 'center' }]],
  },
  /** Two guilds, and what came of it. */
  DetailChild: {
    size: [644, 210],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 24, y: 20, w: 90, h: 90, skin: 'shield' }],
      ['n2', 'loader', { right: 24, y: 20, w: 90, h: 90, skin: 'shield' }],
      ['n3', 'text', { x: 10, y: 116, w: 190, h: 32, skin: 'name', align: 'center' }],
      ['n4', 'text', { right: 10, y: 116, w: 190, h: 32, skin: 'name', align: 'center' }],
      ['n13', 'CommonCom/ServerLabelCom', { x: 50, y: 152 }],
      ['n14', 'CommonCom/ServerLabelCom', { right: 50, y: 152 }],
      ['n5', 'shape', { center: 'x', y: 14, w: 80, h: 80, skin: 'swords' }],
      ['n6', 'text', { center: 'x', y: 100, w: 200, h: 36, skin: 'heading', align: 'center' }],
      ['n7', 'rich', { x: 130, y: 20, w: 140, h: 60, align: 'center' }],
      ['n8', 'rich', { right: 130, y: 20, w: 140, h: 60, align: 'center' }],
      ['n9', 'button', { center: 'x', y: 142, w: 180, h: 60, skin: 'buttonBlue' }],
      ['n10', 'text', unseen],
      ['n11', 'loader', { x: 10, y: 8, w: 50, h: 50, skin: 'bare' }],
      ['n12', 'loader', { right: 10, y: 8, w: 50, h: 50, skin: 'bare' }],
    ],
    controllers: [
      ['over', 'open', 'done'],
      ['win', 'first', 'second'],
    ],
    gears: [{ on: 'over', page: 0, child: ['n11', 'n12'], set: { visible: false } }],
  },
  FightDetailWindow: {
    size: [720, 1100],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageGVG/DetailChild', { x: 38, y: 100 }],
      ['n3', 'shape', { x: 30, y: 322, right: 30, bottom: 30, skin: 'well' }],
      ['n1', 'list', { x: 38, y: 330, right: 38, bottom: 38, item: 'PageGVG/TeamChild_1', gap: 8, virtual: true }],
    ],
  },
  GVGRwdWindow: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, bottom: 190, skin: 'well' }],
      ['n3', 'shape', { x: 30, y: 100, right: 30, h: 40, skin: 'label' }],
      ['n4', 'text', { x: 40, y: 100, w: 180, h: 40, skin: 'heading', align: 'center' }],
      ['n6', 'text', { x: 240, y: 100, w: 430, h: 40, skin: 'heading', align: 'center' }],
      ['n7', 'shape', { x: 30, bottom: 178, right: 30, h: 2, skin: 'goldLine' }],
      ['n8', 'PageGVG/RwdChild', { x: 38, bottom: 36 }],
      ['n9', 'text', unseen],
      ['n1', 'list', { x: 38, y: 148, right: 38, bottom: 200, item: 'PageGVG/RwdChild', gap: 8, virtual: true }],
    ],
  },
  RwdChild: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 14, y: 26, w: 70, h: 70, skin: 'crown', visible: false }],
      ['n2', 'text', { x: 10, y: 0, w: 170, h: 122, skin: 'heading', align: 'center' }],
      ['n3', 'list', { x: 190, y: 8, w: 440, h: 108, ...itemRow }],
      ['n4', 'shape', { x: 184, y: 12, w: 2, h: 98, skin: 'line' }],
      ['n5', 'shape', unseen],
      ['n6', 'text', { x: 10, y: 84, w: 170, h: 30, skin: 'soft', align: 'center' }],
    ],
    controllers: [['index', 'none', 'first', 'second', 'third', 'fourth', 'other']],
    gears: [{ on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } }],
  },
  GVGScheduleWindow: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', sheet],
      ['n1', 'list', { x: 38, y: 104, right: 38, bottom: 38, item: 'PageGVG/ScheduleChild', gap: 8 }],
    ],
  },
  ScheduleChild: {
    size: [644, 130],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 20, y: 35, w: 60, h: 60, skin: 'clock' }],
      ['n2', 'text', { x: 100, y: 12, w: 520, h: 40, skin: 'heading' }],
      ['n4', 'rich', { x: 100, y: 54, w: 520, h: 64, valign: 'middle', wrap: true }],
    ],
    controllers: [['type', 'first', 'last', 'other']],
    gears: [{ on: 'type', page: [0, 1], child: 'n0', set: { skin: 'rowOwn' } }],
  },
  /** The guild's troops in the order in which they fight. */
  GVGTeamWindow: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, bottom: 130, skin: 'well' }],
      ['n3', 'text', { x: 40, y: 100, w: 400, h: 40, skin: 'heading' }],
      ['n4', 'rich', { right: 40, y: 100, w: 240, h: 40, align: 'right' }],
      ['n7', 'AppPreload/Button', { x: 60, bottom: 36, w: 260, h: 66, skin: 'buttonBlue' }],
      ['n6', 'AppPreload/Button', { right: 60, bottom: 36, w: 260, h: 66 }],
      ['n1', 'list', { x: 38, y: 146, right: 38, bottom: 138, item: 'PageGVG/TeamChild_2', gap: 8, virtual: true }],
    ],
    controllers: [['btnType', 'both', 'one']],
    gears: [{ on: 'btnType', page: 1, child: 'n7', set: { visible: false } }],
  },
  TeamChild_0: {
    size: [668, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 14, y: 30, w: 60, h: 60, skin: 'title', align: 'center' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 84, y: 12 }],
      ['n3', 'text', { x: 196, y: 12, w: 280, h: 38, skin: 'name' }],
      ['n4', 'CommonCom/PowerCom', { x: 196, y: 64, w: 200, h: 40 }],
      ['n5', 'AppPreload/Button', rowButton],
    ],
  },
  TeamChild_1: {
    size: [644, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 14, y: 30, w: 60, h: 60, skin: 'title', align: 'center' }],
      ['n2', 'text', { x: 90, y: 0, w: 240, h: 120, skin: 'name' }],
      ['n3', 'text', { right: 20, y: 0, w: 240, h: 120, skin: 'name', align: 'right' }],
    ],
    controllers: [['type', 'open', 'won', 'lost']],
  },
  TeamChild_2: {
    size: [644, 130],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 14, y: 34, w: 60, h: 60, skin: 'title', align: 'center' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 84, y: 17 }],
      ['n3', 'text', { x: 196, y: 12, w: 250, h: 38, skin: 'name' }],
      ['n4', 'CommonCom/PowerCom', { x: 196, y: 72, w: 200, h: 40 }],
      ['n5', 'PageGVG/ButtonTeam', { right: 16, center: 'y' }],
    ],
  },
  ButtonTeam: {
    size: [130, 62],
    children: titled('n0', 'n1'),
    controllers: [['color', 'chosen', 'other']],
    gears: [{ on: 'color', page: 1, child: 'n0', set: { skin: 'buttonBlue' } }],
  },
  TMPreviewWindow: { size: [720, 900], children: listSheet('n2', 'n1', 'PageGVG/TeamChild_0') },
  ChangeTmWindow: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n5', 'shape', dialogWell],
      ['n2', 'list', { x: 60, y: 120, w: 600, h: 430, item: 'PageGVG/ButtonTeam', columns: 4, gap: 22 }],
      ['n4', 'AppPreload/Button', oneButton],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGVG: typeof PageGVG;
  }
}
