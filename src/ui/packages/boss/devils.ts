/*
 * Describes the devils' page, its shop and its dialogs as one constant table, where a view lists
 * its children as name, kind and placement, and a kind such as 'PageBoss/Ticket' points to another
 * entry by its key. Renaming a key therefore means changing the strings that mention it.
 * Controllers name a view's pages and gears refer to them by number, counted from 0 after the
 * controller's own name: in DevilMain, pages 0 and 2 of 'type' hide 'empty', so it shows on page
 * 1. DevilRow uses this to put bt_challenge and bt_reward in one place, with one of them hidden on
 * either page.
 */
import { frame, itemRow, oneButton, spot, unseen } from '../places';

/**
 * Shared by the lists of DevilMain, KillerPool and FriendBosses, which spread it last, so its
 * item, gap and flag win over earlier keys while position and size stay with the list. Those lists
 * are 660 wide because DevilRow is, so a wider row means changing all three. A row takes 256 plus
 * a gap of 10: three rows need 3 * 256 + 2 * 10 = 788, which fits the 1000 - 156 - 30 = 814 of
 * FriendBosses. It needs its own 'as const', since the one on devilViews doesn't reach back to
 * keep these values literal.
 */
const devilList = { item: 'PageBoss/DevilRow', gap: 10, virtual: true } as const;
/**
 * Spread into parts that are there to be seen, so that they don't take taps meant for what lies
 * beneath. In DevilRow the shade fills the whole row above bg, so without this it would cover it;
 * bg, the rewards list and the four buttons go without the flag and stay touchable. In
 * BossPreviewItem the hint spans x 248 to 270 and the wish button x 64 to 264, so the hint lies
 * across the button's upper right corner and must let taps through. In TargetBox the glow is 110
 * wide around a box of 76 and sticks out by 17.
 */
const untouched = { touchable: false } as const;

/** The devils' page with its shop, and their dialogs. */
export const devilViews = {
  DevilMain: {
    size: [720, 1068],
    opaque: false,
    children: [
      ['mask', 'loader', { x: 0, y: 0, w: 720, h: 112, fit: 'cover', skin: 'toast' }],
      ['ticket', 'PageBoss/Ticket', { x: 16, y: 12 }],
      ['cd', 'PageBoss/TicketTime', { x: 16, y: 68 }],
      ['n2', 'text', { x: 200, y: 68, w: 110, h: 34, skin: 'soft', align: 'right' }],
      ['time', 'PageBoss/Period', { x: 316, y: 70 }],
      ['n39', 'AppPreload/Button', { right: 16, y: 8, w: 210, h: 54, skin: 'buttonBlue' }],
      ['empty', 'text', { x: 80, y: 330, w: 560, h: 120, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 30, y: 122, w: 660, bottom: 320, ...devilList }],
      ['hope', 'PageBoss/Lamp', { center: 'x', bottom: 122 }],
      ['hopeBoss', 'PageBoss/hopeBossItem', { x: 16, bottom: 60 }],
      ['hopeBtn', 'AppPreload/Button', { center: 'x', bottom: 60, w: 250, h: 70, skin: 'buttonBlue' }],
      ['n41', 'PageBoss/Wishes', { center: 'x', bottom: 8 }],
      ['bt_unrivaled', 'AppPreload/Button', { right: 16, bottom: 140, w: 200, h: 62, skin: 'buttonBlue' }],
      ['bt_friend', 'AppPreload/Button', { right: 16, bottom: 64, w: 200, h: 62, skin: 'buttonBlue' }],
    ],
    controllers: [
      ['type', 'unknown', 'empty', 'listed'],
      ['state', 'plain', 'event'],
    ],
    gears: [
      { on: 'type', page: [0, 2], child: 'empty', set: { visible: false } },
      { on: 'state', page: 0, child: ['bt_unrivaled', 'time', 'n2'], set: { visible: false } },
    ],
  },
  Ticket: {
    size: [190, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 4, y: 2, w: 44, h: 44 }],
      ['num', 'rich', { x: 50, y: 0, w: 100, h: 48, size: 24, align: 'center', valign: 'middle' }],
      ['add', 'shape', { right: 8, y: 10, w: 28, h: 28, skin: 'plus' }],
    ],
  },
  TicketTime: {
    size: [150, 34],
    children: [
      ['icon', 'shape', { x: 12, y: 5, w: 24, h: 24, skin: 'clock' }],
      ['title', 'text', { x: 44, y: 0, w: 106, h: 34 }],
    ],
  },
  Period: {
    size: [264, 30],
    opaque: false,
    children: [
      ['start', 'text', { x: 0, y: 0, w: 120, h: 30, align: 'right' }],
      ['dash', 'text', { x: 120, y: 0, w: 24, h: 30, align: 'center', text: '–' }],
      ['end', 'text', { x: 144, y: 0, w: 120, h: 30 }],
    ],
  },
  Lamp: {
    size: [260, 190],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, skin: 'bare' }],
      // Its effect stands 36 to the left and 225 above, and its own place counts twice.
      ['n2', 'component', spot(83, 160)],
    ],
  },
  Wishes: {
    size: [250, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'rich', { x: 8, y: 0, w: 200, h: 46, align: 'center', valign: 'middle' }],
      ['add', 'shape', { right: 8, y: 9, w: 28, h: 28, skin: 'plus' }],
    ],
  },
  /** The devil that was wished for. */
  hopeBossItem: {
    size: [200, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['add', 'shape', { center: 'x', y: 14, w: 104, h: 104, skin: 'addSlot' }],
      ['god', 'loader', { center: 'x', y: 14, w: 104, h: 104, skin: 'slot' }],
      ['desc', 'text', { x: 8, y: 124, w: 184, h: 36, align: 'center' }],
    ],
    controllers: [['c1', 'none', 'wished']],
    gears: [
      { on: 'c1', page: 0, child: 'god', set: { visible: false } },
      { on: 'c1', page: 1, child: 'add', set: { visible: false } },
    ],
  },
  DevilHp: {
    size: [310, 28],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['blood', 'loader', { x: 4, y: 4, w: 301, h: 20, skin: 'barRed' }],
      ['hp', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  /** A devil in any list. */
  DevilRow: {
    size: [660, 256],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['shade', 'shape', { fill: true, skin: 'shade', ...untouched }],
      ['boss_icon', 'loader', { x: 14, y: 14, w: 130, h: 130, skin: 'slot', ...untouched }],
      ['level', 'text', { x: 20, y: 112, w: 118, h: 30, skin: 'number', align: 'right', ...untouched }],
      ['logo', 'shape', { x: 8, y: 104, w: 44, h: 44, skin: 'skull', ...untouched }],
      ['n56', 'shape', { x: 34, y: 34, w: 90, h: 90, skin: 'tick', ...untouched }],
      ['new', 'text', { x: 18, y: 14, w: 100, h: 28, skin: 'number', color: '#ffe45c', ...untouched }],
      ['n0', 'text', { x: 158, y: 10, w: 320, h: 38, skin: 'title', size: 24, ...untouched }],
      ['lv', 'text', { right: 18, y: 10, w: 160, h: 34, skin: 'heading', align: 'right', ...untouched }],
      ['slider', 'PageBoss/DevilHp', { x: 158, y: 52, ...untouched }],
      ['discoverer', 'text', { x: 158, y: 86, w: 100, h: 30, skin: 'soft', ...untouched }],
      ['owner', 'text', { x: 260, y: 86, w: 150, h: 30, ...untouched }],
      ['gm', 'loader', { x: 412, y: 86, w: 62, h: 30, skin: 'bare', ...untouched }],
      ['join', 'text', { x: 158, y: 120, w: 190, h: 32, skin: 'soft', ...untouched }],
      ['num_count', 'PageBoss/Count', { x: 350, y: 118, ...untouched }],
      ['rewards', 'list', { x: 14, y: 160, w: 390, h: 106, scale: 0.8, ...itemRow }],
      ['cd', 'PageBoss/TicketTime', { x: 328, bottom: 28, ...untouched }],
      ['rank_bt', 'AppPreload/Button', { right: 14, y: 50, w: 164, h: 54, skin: 'buttonBlue' }],
      ['preview', 'AppPreload/Button', { right: 14, y: 112, w: 164, h: 54, skin: 'buttonBlue' }],
      ['bt_challenge', 'AppPreload/Button', { right: 14, bottom: 14, w: 164, h: 62 }],
      ['bt_reward', 'AppPreload/Button', { right: 14, bottom: 14, w: 164, h: 62 }],
    ],
    controllers: [['state', 'alive', 'killed']],
    gears: [
      { on: 'state', page: 0, child: ['bt_reward', 'n56'], set: { visible: false } },
      { on: 'state', page: 1, child: ['bt_challenge', 'slider', 'join', 'num_count', 'cd'], set: { visible: false } },
    ],
  },
  // The event's shop

  DevilShop: {
    size: [720, 1068],
    opaque: false,
    children: [
      ['plate', 'shape', { x: 8, y: 10, w: 704, h: 440, skin: 'toast' }],
      ['tip', 'text', { x: 28, y: 20, w: 664, h: 56, align: 'center', valign: 'middle', wrap: true }],
      ['list_1', 'list', { x: 20, y: 82, w: 680, h: 280, item: 'PageBoss/DevilGoods', flow: 'right', gap: 8 }],
      ['fresh_bt', 'PageBoss/NextRound', { center: 'x', y: 374 }],
      ['n27', 'text', { x: 28, y: 462, w: 664, h: 44, skin: 'heading', align: 'center' }],
      ['list_2', 'list', { x: 20, y: 514, w: 680, bottom: 10, item: 'PageBoss/DevilGoods', columns: 4, gap: 8 }],
    ],
    controllers: [['state', 'running', 'finished']],
    gears: [{ on: 'state', page: 0, child: 'fresh_bt', set: { visible: false } }],
  },
  NextRound: {
    kind: 'button',
    size: [340, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['fresh', 'text', { x: 10, y: 0, w: 200, h: 64, skin: 'buttonText', align: 'center' }],
      ['icon', 'loader', { x: 212, y: 12, w: 40, h: 40 }],
      ['needNum', 'text', { x: 256, y: 0, w: 76, h: 64, skin: 'buttonText' }],
    ],
  },
  DevilGoods: {
    size: [164, 276],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['item', 'CommonCom/ItemIconCom', { x: 29, y: 16 }],
      ['nameBg', 'shape', { x: 6, y: 124, w: 152, h: 46, skin: 'label' }], // some names are dark
      ['Name', 'rich', { x: 6, y: 122, w: 152, h: 50, size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['CostKind', 'loader', { x: 32, y: 174, w: 32, h: 32 }],
      ['Price', 'rich', { x: 68, y: 174, w: 90, h: 32, valign: 'middle' }],
      ['sellOut', 'text', { x: 4, y: 174, w: 156, h: 32, skin: 'bad', size: 18, align: 'center' }],
      ['n48', 'AppPreload/Button', { x: 10, bottom: 10, w: 144, h: 54 }],
      ['n2', 'shape', { x: 14, y: 2, w: 136, h: 26, skin: 'badge' }],
      ['final', 'text', { x: 14, y: 2, w: 136, h: 26, skin: 'number', size: 18, align: 'center' }],
    ],
  },
  // Dialogs

  KillerPool: {
    size: [720, 1100],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['target', 'text', { x: 34, y: 100, w: 140, h: 50, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['target_num', 'text', { x: 34, y: 150, w: 140, h: 44, skin: 'title', align: 'center' }],
      ['boxes', 'PageBoss/TargetBar', { x: 180, y: 98 }],
      ['list', 'list', { x: 30, y: 216, w: 660, bottom: 160, ...devilList }],
      ['tip', 'text', { x: 30, bottom: 112, w: 660, h: 40, skin: 'soft', align: 'center' }],
      ['bt_fresh', 'AppPreload/Button', { ...oneButton, skin: 'buttonBlue' }],
    ],
  },
  TargetBar: { size: [510, 110], opaque: false, children: [['progress', 'progress', { x: 0, y: 32, w: 460, h: 22 }]] },
  TargetBox: {
    size: [76, 106],
    children: [
      ['guang', 'shape', { x: -17, y: -17, w: 110, h: 110, skin: 'glow', ...untouched }],
      ['box', 'loader', { x: 0, y: 0, w: 76, h: 76 }],
      ['num', 'text', { x: 0, y: 76, w: 76, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  FriendBosses: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageBoss/Ticket', { right: 30, y: 96 }],
      ['empty', 'text', { x: 80, y: 440, w: 560, h: 80, skin: 'soft', size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['n3', 'list', { x: 30, y: 156, w: 660, bottom: 30, ...devilList }],
    ],
  },
  /** A devil has come. */
  DevilComes: {
    size: [720, 900],
    children: [
      ['n0', 'PageBoss/Coming', { x: 0, y: 0 }],
      ['n1', 'loader', { center: 'x', y: 52, w: 520, h: 100, skin: 'bare' }],
      ['n3', 'text', { center: 'x', y: 68, w: 310, h: 60, skin: 'title', align: 'center' }],
      ['face', 'loader', { center: 'x', y: 200, w: 200, h: 200 }],
      ['level', 'text', { center: 'x', y: 376, w: 200, h: 34, skin: 'number', size: 26, align: 'center' }],
      ['name', 'text', { x: 60, y: 460, w: 600, h: 48, skin: 'title', align: 'center' }],
      ['n2', 'text', { x: 60, y: 504, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['hpBar', 'PageBoss/DevilHp', { center: 'x', y: 544 }],
      ['time', 'rich', { x: 160, y: 578, w: 400, h: 36, size: 24, align: 'center' }],
      ['ticket', 'PageBoss/Ticket', { x: 30, y: 700 }],
      ['cd', 'PageBoss/TicketTime', { x: 50, y: 754 }],
      ['fight_bt', 'loader', { center: 'x', y: 630, w: 170, h: 170, skin: 'bare' }],
      ['fightTitle', 'text', { center: 'x', y: 796, w: 200, h: 40, skin: 'title', align: 'center', ...untouched }],
      ['close', 'button', { right: 26, y: 66, w: 56, h: 56, skin: 'close', text: '×' }],
    ],
  },
  /** Between two bands that run against each other. */
  Coming: {
    size: [720, 900],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['list_top', 'list', { x: 0, y: 0, w: 720, h: 48, item: 'PageBoss/Omen', flow: 'right', virtual: true }],
      ['list_down', 'list', { x: 0, bottom: 0, w: 720, h: 48, item: 'PageBoss/Omen', flow: 'right', virtual: true }],
      ['edge0', 'shape', { x: 0, y: 0, w: 720, h: 3, skin: 'goldLine' }],
      ['edge1', 'shape', { x: 0, y: 45, w: 720, h: 3, skin: 'goldLine' }],
      ['edge2', 'shape', { x: 0, bottom: 45, w: 720, h: 3, skin: 'goldLine' }],
      ['edge3', 'shape', { x: 0, bottom: 0, w: 720, h: 3, skin: 'goldLine' }],
    ],
  },
  Omen: {
    size: [90, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'omen' }],
      ['icon', 'shape', { center: 'x', y: 8, w: 32, h: 32, skin: 'skull' }],
    ],
  },
  HopeEffect: { size: [720, 600], opaque: false, children: [['hope', 'PageBoss/Lamp', { center: 'x', y: 260 }]] },
  BossPreviewDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['icon_attend', 'shape', unseen],
      ['bosses', 'list', { x: 26, y: 156, right: 26, bottom: 30, item: 'PageBoss/BossPreviewItem', columns: 2, gap: 12, virtual: true }],
      ['n5', 'text', { x: 40, y: 92, w: 640, h: 56, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** A devil that the player may wish for. */
  BossPreviewItem: {
    size: [328, 300],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['shade', 'shape', { fill: true, skin: 'shade', ...untouched }],
      ['chosen', 'shape', { fill: true, skin: 'selected', ...untouched }],
      ['boss_icon', 'loader', { x: 16, y: 66, w: 130, h: 130, skin: 'slot' }],
      ['name', 'text', { x: 10, y: 12, w: 308, h: 38, skin: 'name', size: 22, align: 'center' }],
      ['n1', 'rich', { x: 156, y: 66, w: 160, h: 130, align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'text', { x: 156, y: 62, w: 160, h: 32, skin: 'soft', align: 'center' }],
      ['god', 'CommonCom/ItemIconCom', { x: 184, y: 96 }],
      ['done', 'text', { x: 16, y: 196, w: 130, h: 28, skin: 'good', align: 'center' }],
      ['wish', 'AppPreload/Button', { center: 'x', bottom: 16, w: 200, h: 60 }],
      ['hint', 'shape', { right: 58, y: 218, w: 22, h: 22, skin: 'redPoint', ...untouched }],
    ],
    controllers: [
      ['c1', 'locked', 'open'],
      ['c2', 'plain', 'wished'],
    ],
    gears: [
      { on: 'c1', page: 0, child: ['n2', 'god', 'hint'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'n1', set: { visible: false } },
      { on: 'c2', page: 0, child: ['chosen', 'done'], set: { visible: false } },
    ],
    transitions: [['t0', { steps: [{ child: 'hint', alpha: [0, 1], ms: 700 }] }]],
  },
  DevilRewards: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageBoss/DevilRewardGroup', gap: 10 }],
    ],
  },
  DevilRewardGroup: {
    size: [660, 206],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n3', 'text', { x: 20, y: 10, w: 620, h: 38, skin: 'heading' }],
      ['n2', 'text', { x: 20, y: 48, w: 620, h: 32, skin: 'soft' }],
      ['n4', 'list', { x: 20, y: 86, w: 620, h: 106, ...itemRow }],
    ],
  },
} as const;
