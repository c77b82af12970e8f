/*
 * Lays out the dungeon screens: the controls over the explored floor, dialogs for the troop,
 * items, tasks and goods, and two games, a quiz and a contest of hands. Entries refer to each
 * other and to other packages by 'Package/Entry' strings, which is why PageShop is imported
 * without a name: DgaShopDlg uses its GoodsCell. Parts of PageAdventure serve both ways, as
 * imported helpers and as strings. scenePanel builds the top of three dialogs, whose own children
 * follow it, and controllers switch the marks that show the result of a game.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { exploreHead, roundButton } from './PageAdventure';
import './PageShop';
import { alike, listSheet, thereAndBack } from './parts';
import { frame, itemRow, oneButton, panelClose, rewardRow, rowButton, sheet } from './places';

/**
 * These names are used twice, for the three loaders in Hands and for the three buttons of
 * DgaMoraDlg, so picture and button share a name. In Hands `alike` gets no step and the loaders
 * lie on one spot; the buttons step by 180 from x 85 and end at 595, which leaves 85 in a panel of
 * 680. The transition t0 names 'finger1' literally and moves that loader alone, so a rename has to
 * reach it as well.
 */
const HANDS = ['finger1', 'finger2', 'finger3'] as const;
/**
 * Both users override parts of this after the spread, where the later key wins. DgaFightGodsDlg
 * sets y and h so that the grid ends at 320, inside a well that ends at 560 - 230 = 330.
 * DgaUseEventDlg is 586 wide instead of 720, so it also goes down to four columns and a smaller
 * row gap; with x 51 and the inherited `right` of 48 its grid is 487 wide.
 */
const godGrid = { x: 48, y: 124, right: 48, h: 270, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 34], virtual: true } as const;

/** A panel whose upper part is a picture, with a plate for its title. */
const scenePanel = <const Picture extends string>(picture: Picture, height: number) =>
  [
    ['panel', 'shape', { fill: true, skin: 'panel' }],
    [picture, 'loader', { x: 24, y: 100, right: 24, h: height, fit: 'cover' }],
    ['plate', 'shape', { center: 'x', y: 22, w: 420, h: 62, skin: 'plate' }],
    ['title', 'text', { center: 'x', y: 22, w: 380, h: 62, skin: 'title', align: 'center' }],
  ] as const;

/**
 * What follows scenePanel has to clear its picture, which ends at 100 + height. With heights 320,
 * 280 and 340 that is 420, 380 and 440, and the next text starts 10 lower each time. In DgaMoraDlg
 * the crowns stand over the hands: `won` has its centre at 125 + 35 = 160, like anim1 (70 + 90),
 * and `lost` at 520, like anim2. Both start hidden, and c0 shows one mark for each of pages 1 to
 * 3. In QuizAnswer pages 1 and 2 both show `right`, page 3 shows `wrong`, and page 0 neither.
 */
export const PageDungeon = definePackage('PageDungeon', 'd4ng30n1', {
  /** Over the floor that is explored. */
  DgaFight: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...exploreHead,
      ['HeadLeftCom', 'PageAdventure/AdvHead', { x: 16, y: 104 }],
      ['menu', 'PageDungeon/DgaMenu', { right: 0, y: 110 }],
      ['secretOrder', 'PageDungeon/SecretOrder', { right: 3, y: 334 }],
      ...alike('CommonCom/ItemIconCom', ['item_0', 'item_1'], { x: 24, y: 785 }, [118, 0]),
      ['joystick', 'PageAdventure/Joystick', { x: 40, bottom: 99 }],
      ['godCard', 'PageDungeon/FightGodCard', { right: 104, bottom: 368 }],
      ['switch', 'PageAdventure/SkipSwitch', { right: 104, bottom: 279 }],
      ['soul_force', 'PageAdventure/SoulButton', { right: 140, bottom: 133 }],
      ['god', 'PageAdventure/GodButton', { right: 24, bottom: 137 }],
    ],
  },
  ShopButton: roundButton('gift'),
  DgaMenu: {
    size: [116, 210],
    opaque: false,
    children: [
      ['menu', 'PageDungeon/ShopButton', { x: 6, y: 0 }],
      ['diary', 'PageAdventure/MenuButton', { x: 6, y: 110 }],
    ],
  },
  SecretOrder: {
    kind: 'button',
    size: [116, 130],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84 }],
      ['title', 'text', { x: 0, y: 80, w: 116, h: 48, skin: 'number', align: 'center', wrap: true }],
      ['rp', 'shape', { right: 12, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  FightGodCard: {
    size: [106, 130],
    children: [
      ['godCard', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['bg', 'shape', { x: 0, y: 110, w: 106, h: 20, skin: 'track' }],
      ['fg', 'loader', { x: 3, y: 113, w: 100, h: 14, skin: 'barGreen' }],
    ],
  },
  // The troop

  DgaTeamDlg: {
    size: [680, 820],
    children: [
      ...scenePanel('n0', 320),
      ['n3', 'rich', { x: 40, y: 430, w: 600, h: 120, align: 'center', valign: 'middle', wrap: true }],
      ['well', 'shape', { x: 24, y: 560, right: 24, h: 136, skin: 'well' }],
      ['n1', 'list', { x: 34, y: 574, w: 612, h: 110, ...rewardRow }],
      ['n2', 'AppPreload/Button', oneButton],
      ['n4', 'button', panelClose],
    ],
  },
  DgaFightGodsDlg: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { ...sheet, bottom: 230 }],
      ['gods', 'list', { ...godGrid, y: 150, h: 170 }],
      ['tip', 'rich', { x: 60, y: 350, w: 600, h: 90, align: 'center', wrap: true }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  // Items, tasks and goods

  DgaUseEventDlg: {
    size: [586, 720],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['Close', 'button', panelClose],
      ['icon', 'CommonCom/ItemIconCom', { x: 36, y: 40 }],
      ['name', 'text', { x: 160, y: 40, w: 340, h: 106, skin: 'title' }],
      ['title', 'text', { x: 36, y: 160, w: 514, h: 40, skin: 'heading' }],
      ['desc', 'rich', { x: 36, y: 204, w: 514, h: 90, wrap: true }],
      ['title2', 'text', { x: 36, y: 300, w: 514, h: 40, skin: 'heading' }],
      ['well', 'shape', { x: 24, y: 344, right: 24, h: 262, skin: 'well' }],
      ['gods', 'list', { ...godGrid, x: 51, y: 356, h: 244, columns: 4, gap: [20, 22] }],
      ['buy', 'AppPreload/Button', { x: 18, bottom: 30, w: 236, h: 66, pages: { color: 1 } }],
      ['button', 'AppPreload/Button', { x: 332, bottom: 30, w: 236, h: 66 }],
    ],
  },
  DgaTaskDlg: { size: [720, 960], children: listSheet('well', 'list', 'PageDungeon/TaskRow') },
  TaskRow: {
    size: [644, 172],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['description', 'rich', { x: 20, y: 8, w: 600, h: 40, skin: 'name' }],
      ['rewards', 'list', { x: 20, y: 54, w: 430, h: 108, ...itemRow }],
      ['get', 'AppPreload/Button', rowButton],
      ['yilingqu', 'shape', { right: 56, center: 'y', w: 70, h: 70, skin: 'tick' }],
    ],
  },
  DgaShopDlg: {
    size: [720, 740],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 24, y: 110, right: 24, bottom: 40, item: 'PageShop/GoodsCell', columns: 3, gap: [6, 14], virtual: true }],
      ['tip', 'text', { x: 80, y: 300, w: 560, h: 160, skin: 'soft', align: 'center', valign: 'middle', wrap: true, touchable: false }],
    ],
  },
  // Games

  DgaQuizDlg: {
    size: [680, 850],
    children: [
      ...scenePanel('BG', 280),
      ['content', 'text', { x: 40, y: 390, w: 600, h: 120, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['quizzes', 'list', { x: 50, y: 524, w: 580, h: 290, item: 'PageDungeon/QuizAnswer', gap: 14 }],
      ['close', 'button', panelClose],
    ],
  },
  QuizAnswer: {
    size: [580, 84],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['select', 'shape', { fill: true, skin: 'selected' }],
      ['content', 'text', { x: 70, y: 0, right: 70, bottom: 0, skin: 'name', align: 'center' }],
      ['right', 'shape', { right: 16, center: 'y', w: 48, h: 48, skin: 'tick', visible: false }],
      ['wrong', 'shape', { right: 16, center: 'y', w: 48, h: 48, skin: 'cross', visible: false }],
    ],
    controllers: [['c1', 'plain', 'correct', 'chosenCorrect', 'chosenWrong']],
    gears: [
      { on: 'c1', page: [1, 2], child: 'right', set: { visible: true } },
      { on: 'c1', page: 3, child: 'wrong', set: { visible: true } },
    ],
  },
  DgaMoraDlg: {
    size: [680, 900],
    children: [
      ...scenePanel('bg', 340),
      ['anim1', 'PageDungeon/Hands', { x: 70, y: 150 }],
      ['anim2', 'PageDungeon/Hands', { x: 430, y: 150 }],
      ['ownName', 'text', { x: 60, y: 108, w: 200, h: 36, skin: 'name', align: 'center' }],
      ['otherName', 'text', { x: 420, y: 108, w: 200, h: 36, skin: 'name', align: 'center' }],
      ['won', 'shape', { x: 125, y: 350, w: 70, h: 70, skin: 'crown', visible: false }],
      ['lost', 'shape', { x: 485, y: 350, w: 70, h: 70, skin: 'crown', visible: false }],
      ['even', 'shape', { center: 'x', y: 205, w: 70, h: 70, skin: 'swords', visible: false }],
      ['tips', 'text', { x: 40, y: 450, w: 600, h: 90, align: 'center', valign: 'middle', wrap: true }],
      ['well', 'shape', { x: 24, y: 550, right: 24, h: 136, skin: 'well' }],
      ['bets', 'list', { x: 34, y: 564, w: 612, h: 110, ...rewardRow }],
      ...alike('PageDungeon/HandButton', HANDS, { x: 85, y: 714 }, [180, 0]),
      ['close', 'button', panelClose],
    ],
    controllers: [['c0', 'open', 'won', 'lost', 'even']],
    gears: [
      { on: 'c0', page: 1, child: 'won', set: { visible: true } },
      { on: 'c0', page: 2, child: 'lost', set: { visible: true } },
      { on: 'c0', page: 3, child: 'even', set: { visible: true } },
    ],
  },
  Hands: {
    size: [180, 180],
    opaque: false,
    children: alike('loader', HANDS, { x: 0, y: 0, w: 180, h: 180 }),
    transitions: [['t0', { steps: thereAndBack({ child: 'finger1', y: [0, -24], ms: 260, ease: 'sineInOut' }) }]],
  },
  HandButton: {
    kind: 'button',
    size: [150, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold' }],
      ['icon', 'loader', { x: 20, y: 20, w: 110, h: 110 }],
    ],
  },
});

/**
 * Types only: the block adds nothing at run time, where the call above does the work.
 */
declare module '../../platform/kit/package' {
  // An interface can be reopened like this, a type alias can't.
  interface Packages {
    /**
     * A second member of this name with another type would fail to compile, so a package name has
     * to be unique.
     */
    PageDungeon: typeof PageDungeon;
  }
}
