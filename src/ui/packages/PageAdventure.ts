/*
 * The layouts of the adventure hub, its chapters, the explored land, its events and the soul cards
 * are described here as plain data. Components use each other through 'Package/Component' strings,
 * both as children and as list items, so renaming one means changing each string that names it.
 * The bare imports go with such strings: AdvEventDlg4, for example, shows 'PageBoss/Coming'.
 * Controllers name a component's states, and gears change a child's properties on given pages; on
 * other pages the child's own properties count. The helpers above the package keep repeated pieces
 * equal, and exploreHead and roundButton are exported for use elsewhere too.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageBoss';
import { alike } from './parts';
import { frame, leftButton, oneButton, panelClose, redPoint, rewardRow, rightButton, sheet, spot, titleTop, unseen } from './places';

/** The head of the controls over a scene. */
export const exploreHead = [
  ['backBg', 'loader', { x: 0, y: 0, w: 720, h: 92, skin: 'header' }],
  ['leaveBg', 'loader', { x: 12, y: 16, w: 60, h: 60, skin: 'round' }],
  ['leave', 'loader', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
  ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
  ['Name', 'text', { x: 88, y: 22, w: 400, h: 48, skin: 'title' }],
  ['wenhao', 'shape', { right: 36, y: 32, w: 30, h: 30, skin: 'question' }],
  ['wenhaoBox', 'component', { right: 20, y: 16, w: 62, h: 62 }],
] as const;

/**
 * Builds a whole component definition, so each call gives a button of its own that differs in the
 * skin of its sign; the package makes four this way. The title is 110 wide on a 90 wide button, so
 * centring puts it 10 beyond either side, and it ends at 68 + 28 = 96, which is 6 below the
 * button. Whatever places these buttons has to leave room for that: AdvMenu sets its second one at
 * y 110, 14 under the first one's title. The const assertion keeps the names and the kind as
 * literal types, while the skin stays a plain string.
 */
export const roundButton = (skin: string) =>
  ({
    kind: 'button',
    size: [90, 90],
    children: [
      ['bg', 'shape', { fill: true, skin: 'round' }],
      ['sign', 'shape', { center: 'x', y: 14, w: 50, h: 50, skin }],
      ['title', 'text', { center: 'x', y: 68, w: 110, h: 28, skin: 'number', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
  }) as const;

/** The colour of a soul's rarity, by the page of a controller. */
const rarityGears = <const On extends string, const Child extends string>(on: On, child: Child) =>
  [
    { on, page: 1, child, set: { skin: 'barBlue' } },
    { on, page: 2, child, set: { skin: 'bar' } },
  ] as const;

/** What a card's further details stand in. */
const soulDetails = { x: 60, y: 860, w: 600, h: 170 } as const;

/**
 * Gears address controller pages by position, counted from 0 after the controller's own name, so
 * reordering the names changes what the gears do. In AdvCard, c1 has 'locked' at 0, 'open' at 1
 * and 'shown' at 2: page 0 hides the progress bar with its well, while pages 1 and 2 hide the
 * lock. The rarity controllers have no gear for page 0, which therefore keeps the barGreen skin
 * given to the child. AdvSoulCard2 is 960 high with its face from 540 down, so a y of -160 in
 * AdvSoulDlg shows the face from 380 to 800, above the details at 860.
 */
export const PageAdventure = definePackage('PageAdventure', 'x8klm0fe', {
  /** The hub of all adventures. */
  AdventureMain: {
    size: [720, 1280],
    opaque: false,
    children: [['items', 'list', { x: 20, y: 110, w: 680, bottom: 10, item: 'PageAdventure/AdventureItem', gap: 10, virtual: true }]],
  },
  /** Six of them fill the page. */
  AdventureItem: {
    size: [680, 180],
    children: [
      ['frame', 'shape', { fill: true, skin: 'card' }],
      ['bg', 'loader', { x: 5, y: 5, w: 670, h: 170, fit: 'cover' }],
      ['title', 'text', { x: 30, y: 14, w: 360, h: 56, skin: 'big' }],
      ['stageBg', 'shape', { x: 26, y: 80, w: 230, h: 40, skin: 'label' }],
      ['cond', 'text', { x: 42, y: 80, w: 200, h: 40, skin: 'name' }],
      ['timeBg', 'shape', { x: 26, y: 126, w: 230, h: 40, skin: 'label' }],
      ['time', 'rich', { x: 42, y: 126, w: 200, h: 40, skin: 'name' }],
      ['lock', 'PageAdventure/AdventureLock', { x: 26, y: 90 }],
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
    children: [['list', 'list', { x: 20, y: 104, right: 20, bottom: 10, item: 'PageAdventure/AdvCard', columns: 2, gap: 16, virtual: true }]],
  },
  AdvCard: {
    size: [332, 400],
    children: [
      ['frame', 'shape', { fill: true, skin: 'card' }],
      ['bg', 'loader', { x: 5, y: 5, right: 5, bottom: 5, fit: 'cover' }],
      ['n0', 'shape', { x: 14, bottom: 74, right: 14, h: 56, skin: 'label' }],
      ['n1', 'shape', { x: 14, bottom: 18, right: 14, h: 46, skin: 'well' }],
      ['lock', 'shape', { center: 'x', y: 120, w: 64, h: 64, skin: 'lock' }],
      ['proBg', 'shape', { x: 24, bottom: 30, right: 24, h: 22, skin: 'track' }],
      ['proFg', 'loader', { x: 27, bottom: 33, w: 278, h: 16, skin: 'bar' }],
      ['proTxt', 'text', { x: 24, bottom: 28, w: 284, h: 26, skin: 'number', align: 'center' }],
      ['name', 'text', { x: 14, bottom: 74, w: 304, h: 56, skin: 'title', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['c1', 'locked', 'open', 'shown']],
    gears: [
      { on: 'c1', page: [1, 2], child: 'lock', set: { visible: false } },
      { on: 'c1', page: 0, child: ['proBg', 'proFg', 'proTxt', 'n1'], set: { visible: false } },
    ],
  },
  /** Over the land that is explored. */
  AdvFight: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...exploreHead,
      ['HeadLeftCom', 'PageAdventure/AdvHead', { x: 16, y: 104 }],
      ['items', 'list', { x: 20, bottom: 378, w: 106, h: 460, item: 'CommonCom/ItemIconCom', gap: 10 }],
      ['joystick', 'PageAdventure/Joystick', { x: 40, bottom: 99 }],
      ['menu', 'PageAdventure/AdvMenu', { right: 0, y: 260 }],
      ['soul_force', 'PageAdventure/SoulButton', { right: 140, bottom: 133 }],
      ['god', 'PageAdventure/GodButton', { right: 24, bottom: 137 }],
      ['map', 'PageAdventure/LittleMap', { right: 16, y: 104 }],
      ['totems', 'list', { x: 16, y: 164, w: 300, h: 66, item: 'PageAdventure/BuffIcon', flow: 'right', gap: 8 }],
      ['mapBuffs', 'list', { x: 16, y: 240, w: 300, h: 66, item: 'PageAdventure/BuffIcon', flow: 'right', gap: 8 }],
    ],
  },
  AdvHead: {
    size: [250, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['progress', 'text', { x: 14, y: 0, right: 14, h: 48, skin: 'name' }],
    ],
  },
  SoulButton: roundButton('fire'),
  GodButton: roundButton('person'),
  MenuButton: roundButton('flag'),
  DiaryButton: roundButton('mail'),
  Joystick: {
    size: [200, 200],
    opaque: false,
    children: [
      ['img_pan', 'loader', { x: 100, y: 100, w: 200, h: 200, pivot: [0.5, 0.5], anchored: true, skin: 'joystick' }],
      ['img_ball', 'loader', { x: 100, y: 100, w: 84, h: 84, pivot: [0.5, 0.5], anchored: true, skin: 'grip' }],
    ],
  },
  AdvMenu: {
    size: [116, 210],
    opaque: false,
    children: [
      ['menu', 'PageAdventure/MenuButton', { x: 6, y: 0 }],
      ['diary', 'PageAdventure/DiaryButton', { x: 6, y: 110 }],
    ],
  },
  LittleMap: {
    size: [140, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['scene', 'PageAdventure/MapScene', { x: 6, y: 6 }],
    ],
  },
  MapScene: { size: [128, 128], children: [['panel', 'component', { x: 0, y: 0, w: 1, h: 1 }]] },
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
  BuffIcon: { size: [66, 66], children: [['icon', 'loader', { fill: true }]] },
  // Chapters

  AdvChaterDlg: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['titleBg1', 'shape', { center: 'x', y: 512, w: 400, h: 48, skin: 'label' }],
      ['titleBg2', 'shape', { x: 60, y: 720, right: 60, h: 2, skin: 'line' }],
      ['card', 'PageAdventure/AdvCard', { center: 'x', y: 100 }],
      ['box0', 'PageAdventure/ChapterBox', { x: 130, y: 570 }],
      ['box1', 'PageAdventure/ChapterBox', { right: 130, y: 570 }],
      ['start', 'AppPreload/Button', oneButton],
      ['continue', 'AppPreload/Button', rightButton],
      ['over', 'AppPreload/Button', leftButton],
      ['title', 'text', { center: 'x', y: 516, w: 560, h: 40, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 60, y: 744, w: 600, h: 130, align: 'center', wrap: true }],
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
      ['box', 'loader', { center: 'x', y: 0, w: 84, h: 84 }],
      ['bg', 'shape', { x: 0, y: 92, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 3, y: 95, w: 194, h: 18, skin: 'bar' }],
      ['num', 'text', { x: 0, y: 92, w: 200, h: 24, skin: 'number', align: 'center' }],
    ],
  },
  AdvLockDlg: {
    size: [640, 760],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { x: 40, y: 500, right: 40, h: 2, skin: 'line' }],
      ['titleBg2', 'shape', { center: 'x', y: 506, w: 400, h: 44, skin: 'label' }],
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
      ['items', 'list', { x: 48, y: 114, right: 48, bottom: 40, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 44], virtual: true }],
    ],
  },
  AdvCompleteDlg: {
    size: [720, 800],
    opaque: false,
    children: [
      ['backEffectBg', 'component', spot(360, 300)],
      ['topdi', 'shape', { ...frame, y: 170, skin: 'panel' }],
      ['topEffectBg', 'component', spot(49, -150)],
      ['n3', 'shape', { x: 100, y: 100, right: 100, h: 120, skin: 'plate' }],
      ['topBox', 'loader', { center: 'x', y: 30, w: 110, h: 110, skin: 'crown' }],
      ['title', 'text', { x: 100, y: 134, right: 100, h: 70, skin: 'big', align: 'center' }],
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
    size: [640, 710],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { center: 'x', y: 24, w: 380, h: 62, skin: 'plate' }],
      ['titleBg2', 'shape', { x: 40, y: 440, right: 40, h: 2, skin: 'line' }],
      ['Close', 'button', panelClose],
      ['picture', 'loader', { x: 60, y: 110, w: 520, h: 310, fit: 'cover' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 36, w: 280, h: 66 }],
      ['title', 'text', { center: 'x', y: 24, w: 380, h: 62, skin: 'title', align: 'center' }],
      ['desc', 'rich', { x: 50, y: 456, w: 540, h: 130, align: 'center', valign: 'middle', wrap: true }],
      ['desc2', 'rich', unseen],
    ],
  },
  AdvEventDlg2: {
    size: [640, 860],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['n1', 'shape', { center: 'x', y: 24, w: 380, h: 62, skin: 'plate' }],
      ['n2', 'shape', { x: 40, y: 560, right: 40, h: 2, skin: 'line' }],
      ['picture', 'loader', { x: 60, y: 110, w: 520, h: 260, fit: 'cover' }],
      ['fight', 'AppPreload/Button', { center: 'x', bottom: 36, w: 280, h: 66 }],
      ['switch', 'PageAdventure/SkipSwitch', { center: 'x', y: 706, visible: false }], // only in the dungeon
      ['list', 'list', { x: 36, y: 580, w: 568, h: 116, ...rewardRow, gap: 8 }],
      ['name', 'text', { x: 50, y: 380, w: 540, h: 44, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 50, y: 428, w: 540, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['title', 'text', { center: 'x', y: 24, w: 380, h: 62, skin: 'title', align: 'center' }],
      ['atk', 'CommonCom/PowerCom', { center: 'x', y: 512, w: 220, h: 42 }],
      ['Close', 'button', panelClose],
    ],
  },
  SkipSwitch: {
    size: [236, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['box', 'shape', { x: 8, y: 6, w: 36, h: 36, skin: 'check' }],
      ['tick', 'shape', { x: 10, y: 8, w: 32, h: 32, skin: 'tick' }],
      ['n3', 'text', { x: 54, y: 0, right: 8, h: 48, skin: 'name', size: 20 }],
    ],
    controllers: [['switch', 'watch', 'skip', 'locked']],
    gears: [
      { on: 'switch', page: 0, child: 'tick', set: { visible: false } },
      { on: 'switch', page: 2, child: 'tick', set: { skin: 'lock' } },
    ],
  },
  /** A god offers his help. */
  AdvEventDlg3: {
    size: [720, 600],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['desc', 'rich', { x: 60, y: 100, w: 600, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 40, y: 200, w: 640, h: 250, item: 'PageAdventure/AssistGod', flow: 'right', gap: 12, align: 'center' }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  AssistGod: {
    size: [200, 250],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 18 }],
      ['power', 'CommonCom/PowerCom', { center: 'x', y: 134, w: 180, h: 42 }],
      ['check', 'button', { center: 'x', y: 186, w: 52, h: 52, skin: 'magnifier' }],
    ],
  },
  /** Whom the poison is for. */
  AdvUseItemDlg2: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['item', 'CommonCom/ItemIconCom', { x: 60, y: 110 }],
      ['name', 'text', { x: 186, y: 110, w: 470, h: 106, skin: 'title' }],
      ['title', 'text', { x: 60, y: 232, w: 600, h: 40, skin: 'heading' }],
      ['desc', 'rich', { x: 60, y: 276, w: 600, h: 90, wrap: true }],
      ['title2', 'text', { x: 60, y: 376, w: 600, h: 40, skin: 'heading' }],
      ['well', 'shape', { x: 50, y: 424, w: 620, h: 140, skin: 'well' }],
      ['list', 'list', { x: 60, y: 440, w: 600, h: 110, ...rewardRow }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  /** The devil comes. */
  AdvEventDlg4: {
    size: [720, 900],
    opaque: false,
    children: [
      ['n0', 'PageBoss/Coming', { x: 0, y: 0 }],
      ['n1', 'loader', { center: 'x', y: 610, w: 520, h: 100 }],
      ['n3', 'text', { center: 'x', y: 626, w: 310, h: 60, skin: 'title', align: 'center' }],
      ['n4', 'shape', unseen],
    ],
    transitions: [['t0', { steps: [{ child: 'n1', alpha: [0, 1], scale: [1.6, 1], ms: 300 }] }]],
  },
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
      ['list', 'list', { x: 40, y: 104, right: 40, bottom: 34, item: 'PageAdventure/JournalDay', gap: 10, virtual: true }],
    ],
  },
  JournalDay: {
    size: [640, 100],
    children: [
      ['n0', 'shape', { x: 0, y: 0, w: 640, h: 44, skin: 'label' }],
      ['n2', 'text', { x: 16, y: 0, w: 600, h: 44, skin: 'heading' }],
      ['n1', 'list', { x: 0, y: 54, w: 640, h: 46, item: 'PageAdventure/JournalLine', gap: 12, touchable: false }],
    ],
  },
  JournalLine: {
    size: [640, 30],
    children: [
      ['time', 'text', { x: 16, y: 2, w: 110, h: 28, skin: 'soft', valign: 'top' }],
      ['talk', 'rich', { x: 134, y: 0, w: 490, h: 28, wrap: true, grows: true }],
    ],
  },
  AdvTotemsDlg: {
    size: [640, 560],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['Close', 'button', panelClose],
      ['title', 'text', titleTop],
      ['totems', 'list', { x: 30, y: 96, right: 30, bottom: 30, item: 'PageAdventure/TotemRow', gap: 10 }],
    ],
  },
  TotemRow: {
    size: [580, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['totem', 'PageAdventure/BuffIcon', { x: 20, y: 32 }],
      ['title', 'text', { x: 106, y: 10, w: 450, h: 38, skin: 'heading' }],
      ['desc', 'rich', { x: 106, y: 50, w: 450, h: 70, wrap: true }],
    ],
  },
  // Souls

  AdvSoulDetailDlg: {
    size: [720, 1280],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['Name', 'text', { x: 88, y: 6, w: 400, h: 48, skin: 'title' }],
      ['leaveBg', 'shape', { x: 18, y: 8, w: 48, h: 48, skin: 'round' }],
      ['leave', 'shape', { x: 29, y: 19, w: 26, h: 26, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 60 }],
      ['wenhaoBox', 'button', { right: 100, y: 10, w: 40, h: 40, skin: 'question' }],
      ['close', 'button', { ...panelClose, y: 4, w: 52, h: 52 }],
      ['title', 'text', { x: 40, y: 70, w: 640, h: 40, skin: 'heading', align: 'center' }],
      ['raritys', 'list', { x: 30, y: 120, w: 660, h: 90, item: 'PageAdventure/AdvRarity', flow: 'right', gap: 15 }],
      ['txt', 'text', { x: 40, y: 222, w: 640, h: 36, skin: 'soft', align: 'center' }],
      ['list', 'list', { x: 40, y: 60, w: 640, h: 1140, item: 'PageAdventure/AdvSoulCard', columns: 3, gap: 20, virtual: true }],
      ['tip', 'text', { x: 40, y: 1206, w: 640, h: 40, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'troop']],
    gears: [{ on: 'c1', page: 0, child: ['title', 'raritys', 'txt'], set: { visible: false } }],
  },
  AdvRarity: {
    size: [210, 90],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['fight', 'shape', unseen],
      ['icon', 'shape', { x: 12, y: 16, w: 58, h: 58, skin: 'barGreen' }],
      ['num', 'text', { x: 12, y: 16, w: 58, h: 58, skin: 'number', size: 28, align: 'center' }],
      ['plus', 'text', { x: 80, y: 16, w: 124, h: 58, skin: 'heading' }],
    ],
    controllers: [['c1', 'plain', 'rare', 'precious']],
    gears: rarityGears('c1', 'icon'),
  },
  AdvSoulCard: {
    size: [200, 300],
    children: [
      ['bg0', 'shape', { fill: true, skin: 'card' }],
      ['bg1', 'shape', { x: 8, y: 184, right: 8, bottom: 8, skin: 'well' }],
      ['icon', 'loader', { center: 'x', y: 46, w: 100, h: 100 }],
      ['rarityIcon', 'shape', { x: 10, y: 10, right: 10, h: 28, skin: 'barGreen' }],
      ['rarityTxt', 'text', { x: 10, y: 10, right: 10, h: 28, skin: 'number', align: 'center' }],
      ['title', 'text', { x: 10, y: 148, w: 180, h: 34, skin: 'name', size: 20, align: 'center' }],
      ['desc', 'PageAdventure/SoulDesc', { x: 14, y: 188 }],
    ],
    controllers: [['c1', 'plain', 'rare', 'precious']],
    gears: rarityGears('c1', 'rarityIcon'),
  },
  SoulDesc: {
    size: [172, 98],
    children: [['desc', 'rich', { fill: true, size: 18, align: 'center', valign: 'middle', wrap: true }]],
  },
  /** Its face lies at the bottom, around the pivot, with which it flies. */
  AdvSoulCard2: {
    size: [220, 960],
    opaque: false,
    children: [
      ['light0', 'shape', { x: -6, y: 534, w: 232, h: 432, skin: 'selected', visible: false }],
      ...alike('shape', ['light1', 'light2', 'n1', 'n2', 'n3', 'trigger'], unseen),
      ['light3', 'component', spot(134, 757)],
      ['n0', 'component', { x: 0, y: 540, w: 220, h: 420, skin: 'card' }],
      ['icon', 'loader', { center: 'x', y: 592, w: 120, h: 120 }],
      ['ele', 'text', { center: 'x', y: 754, w: 30, h: 28, skin: 'number', align: 'center' }],
      ['rarityIcon', 'shape', { x: 12, y: 552, right: 12, h: 30, skin: 'barGreen' }],
      ['get', 'AppPreload/Button', { center: 'x', y: 890, w: 180, h: 56, visible: false }],
      ['rarityTxt', 'text', { x: 12, y: 552, right: 12, h: 30, skin: 'number', align: 'center' }],
      ['desc', 'PageAdventure/SoulDesc', { x: 24, y: 786 }],
      ['all', 'text', { x: 10, y: 754, w: 200, h: 28, skin: 'soft', align: 'center' }],
      ['title', 'text', { x: 10, y: 716, w: 200, h: 36, skin: 'heading', size: 22, align: 'center' }],
    ],
    controllers: [
      ['c1', 'plain', 'chosen'],
      ['c2', 'text', 'element'],
      ['c3', 'plain', 'rare', 'precious'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'light0', set: { visible: true } },
      { on: 'c2', page: 0, child: 'ele', set: { visible: false } },
      { on: 'c2', page: 1, child: 'all', set: { visible: false } },
      ...rarityGears('c3', 'rarityIcon'),
    ],
  },
  SoulDetails: {
    size: [600, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['title', 'text', { x: 20, y: 14, w: 560, h: 40, skin: 'heading', align: 'center' }],
      ['desc2', 'rich', { x: 30, y: 58, w: 540, h: 96, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  SoulGods: {
    size: [680, 230],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['title', 'text', { x: 20, y: 14, w: 640, h: 40, skin: 'heading', align: 'center' }],
      ['gods', 'list', { x: 20, y: 64, w: 640, h: 146, item: 'PageAdventure/SoulGod', flow: 'right', gap: 8, align: 'center' }],
    ],
  },
  SoulGod: {
    size: [120, 146],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 7, y: 0 }],
      ['arrow', 'shape', { x: 6, y: 116, w: 24, h: 24, skin: 'arrowUp' }],
      ['power', 'text', { x: 32, y: 112, w: 88, h: 32, skin: 'good' }],
    ],
  },
  AdvSoulDlg: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['card', 'PageAdventure/AdvSoulCard2', { x: 250, y: -160 }],
      ['details', 'PageAdventure/SoulDetails', soulDetails],
      ['god', 'PageAdventure/SoulGods', { x: 20, y: 840 }],
      ['tip', 'text', { x: 60, y: 1100, w: 600, h: 40, skin: 'soft', align: 'center', touchable: false }],
    ],
  },
  AdvSoulSelDlg: {
    size: [720, 1280],
    children: [
      ['plate', 'shape', { center: 'x', y: 200, w: 440, h: 76, skin: 'plate' }],
      ['title', 'text', { center: 'x', y: 200, w: 400, h: 76, skin: 'title', align: 'center' }],
      ['cards', 'component', { x: 16, y: -180, w: 688, h: 1 }],
      ['details', 'PageAdventure/SoulDetails', soulDetails],
      ['close', 'button', { ...panelClose, right: 30, y: 208 }],
    ],
  },
});

/**
 * Merges one more key into the Packages interface of the kit's module, next to those that the
 * other packages add in the same way. It is a matter of types alone and leaves nothing at run
 * time; the package itself is made by the definePackage call. The path has to lead to the same
 * module as the import at the top, or the key would not reach that interface.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * The type is taken from the constant, so a component that is added, renamed or removed above
     * changes this entry without an edit here. Only a new name for the package itself has to be
     * repeated by hand, in the key and in the typeof.
     */
    PageAdventure: typeof PageAdventure;
  }
}
