/*
 * Lays out the mine page and its dialogs as plain data: each component has a size, an ordered list
 * of children and, where its look varies, controllers with gears. Children refer to other
 * components by 'Package/Component' strings, so AppPreload and CommonCom are imported only to be
 * loaded, while D3 is imported by name because two of its components are taken over here as
 * values. Small builders produce the repeated shapes, and logDialog is exported with the names of
 * its rows and its empty notice as parameters. Everything is built once, when the module loads,
 * and no game logic runs here.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { D3 } from './D3';
import { alike, thereAndBack, titled } from './parts';
import { frame, itemRow, oneButton, redPoint, spot } from './places';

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

/**
 * Builds one of the two buttons in "menu", which differ only in their sign. The width of 94 is
 * tied to that parent: 196 wide, it puts "up" at 2 to 96, the dividing line at 97 to 99 and
 * "diary" at 100 to 194, so a wider button would run over the line. Inside, the sign ends at 8 +
 * 58 = 66 and the title fills 72 to 100, exactly the lower edge. The title gets no text here. As a
 * const arrow function it has to stand above PageMine, which calls it while the module loads.
 */
const menuButton = (sign: string) =>
  ({
    kind: 'button',
    size: [94, 100],
    children: [
      ['sign', 'shape', { center: 'x', y: 8, w: 58, h: 58, skin: sign }],
      ['title', 'text', { x: 0, y: 72, w: 94, h: 28, skin: 'iconName', align: 'center' }],
    ],
  }) as const;

/**
 * The shared row of the page's foot buttons; x is left out because each button sets its own. The
 * row starts 12 below "mineCount", which ends at 966 + 96 = 1062. With w 210 the own page has
 * buttons at 130 to 340 and 380 to 590, and the other page at 24 to 234, 255 to 465 and 486 to
 * 696, a gap of 21. The two sets overlap, so they can share the row only while the "type" gears
 * hide one of them. A new width means working out all five x values again and changing the size of
 * TwoLineButton, also 210 by 70.
 */
const footButton = { y: 1074, w: 210, h: 70 } as const;

/**
 * Gears name a page by its index, counted from 0 after the controller's own name. In MainMine,
 * page 0 of "type" is 'own' and hides the visitor's buttons, and page 1 is 'other' and hides the
 * player's; in BatchButton, page 3 is 'waiting' and turns the background grey. Inserting or
 * reordering page names therefore shifts what the gears act on. The keys below are also what
 * strings such as 'PageMine/Yield' refer to, so rename both together. Later children lie above
 * earlier ones, which is why backgrounds come first. In spreads the last value wins: "redPoint0"
 * replaces the shared right with 104.
 */
export const PageMine = definePackage('PageMine', 'jhb9wnv7', {
  MainMine: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 720, bottom: 0, fit: 'cover', endless: true, skin: 'page' }],
      ['myText', 'text', { x: 20, y: 100, w: 400, h: 44, skin: 'title' }],
      ['mineLv', 'PageMine/MineLevel', { x: 14, y: 148 }],
      ['sprite', 'PageMine/MinePlayer', { x: 40, y: 250, touchable: false }],
      ...alike('PageMine/Mine', ['mine1', 'mine2'], { x: 40, y: 390 }, [360, 0]),
      ...alike('PageMine/Mine', ['mine3', 'mine4'], { x: 40, y: 676 }, [360, 0]),
      ['owner', 'PageMine/Owner', { right: 14, y: 110 }],
      ['privilegeIcon', 'PageMine/MinePrivilegeIcon', { x: 412, y: 144 }],
      ['menu', 'PageMine/menu', { right: 8, y: 140 }],
      ['mineCount', 'PageMine/MineCount', { center: 'x', y: 966 }],
      ['steal', 'PageMine/TwoLineButton', { x: 130, ...footButton, skin: 'buttonBlue' }],
      ['oneKeyHarvestSelf', 'AppPreload/Button', { x: 380, ...footButton }],
      ['back', 'AppPreload/Button', { x: 24, ...footButton, skin: 'buttonBlue' }],
      ['changeMine', 'AppPreload/Button', { x: 255, ...footButton, pages: { color: 1 } }],
      ['oneKeyHarvestOther', 'PageMine/TwoLineButton', { x: 486, ...footButton }],
    ],
    controllers: [['type', 'own', 'other']],
    gears: [
      { on: 'type', page: 0, child: ['owner', 'back', 'changeMine', 'oneKeyHarvestOther'], set: { visible: false } },
      { on: 'type', page: 1, child: ['myText', 'steal', 'oneKeyHarvestSelf'], set: { visible: false } },
    ],
  },
  /** Has a second, smaller label for languages whose title is long. */
  TwoLineButton: {
    kind: 'button',
    size: [210, 70],
    children: [...titled('bg', 'title'), ['n6', 'text', { fill: true, skin: 'buttonText', size: 20, align: 'center', wrap: true }]],
    controllers: [['type', 'short', 'long']],
    gears: [
      { on: 'type', page: 0, child: 'n6', set: { visible: false } },
      { on: 'type', page: 1, child: 'title', set: { visible: false } },
    ],
  },
  Owner: {
    size: [300, 134],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 18 }],
      ['gm', 'loader', { x: 124, y: 74, w: 70, h: 34, skin: 'bare' }],
      ['name', 'text', { x: 124, y: 28, w: 168, h: 36, skin: 'name' }],
    ],
  },
  /** One mine; "picType" is its kind. */
  Mine: {
    size: [280, 280],
    opaque: false,
    children: [
      ['pic', 'loader', { x: 0, y: 6, w: 280, h: 200, skin: 'bare' }],
      ['collider', 'component', { x: 0, y: 0, w: 280, h: 216, touchable: true }],
      ['hammer', 'PageMine/Hammer', { x: 106, y: 96, visible: false, touchable: false }],
      ['item', 'PageMine/Yield', { center: 'x', y: 186, w: 170, touchable: false }],
      ['time', 'PageMine/RecoverMine', { x: 55, y: 232 }],
      ['bubble', 'PageMine/Product', { center: 'x', y: -6, visible: false, touchable: false }],
      ['recover', 'text', { x: 95, y: 186, w: 126, h: 32, skin: 'soft', touchable: false }],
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
      ['num', 'rich', { x: 40, y: 0, right: 4, valign: 'middle', h: 32, skin: 'number' }],
    ],
  },
  Product: {
    size: [80, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['icon', 'loader', { x: 12, y: 12, w: 56, h: 56, pivot: [0.5, 0.5] }],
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
    size: [384, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['track', 'shape', { x: 16, y: 52, right: 16, h: 28, skin: 'track' }],
      ['fg', 'loader', { x: 18, y: 54, right: 18, h: 24, skin: 'barGreen' }],
      ['recover', 'button', { right: 8, y: 18, w: 60, h: 60, skin: 'round', text: '+' }],
      ['rp', 'shape', { right: 4, y: 12, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['lvDesc', 'text', { x: 16, y: 8, w: 90, h: 36, skin: 'soft' }],
      ['level', 'text', { x: 108, y: 8, w: 84, h: 36, skin: 'number' }],
      ['process', 'text', { x: 16, y: 52, right: 16, h: 28, skin: 'iconName', align: 'center' }],
      ['addition', 'text', { x: 196, y: 8, right: 16, h: 36, skin: 'good', align: 'right' }],
    ],
  },
  /** How often the player may still take and harvest. */
  MineCount: {
    size: [460, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['stealIcon', 'shape', { x: 16, y: 10, w: 32, h: 32, skin: 'hand' }],
      ['harvestIcon', 'shape', { x: 16, y: 52, w: 32, h: 32, skin: 'hammer' }],
      ['add', 'button', { right: 12, y: 18, w: 60, h: 60, skin: 'round', text: '+' }],
      ['time', 'text', { x: 276, y: 8, w: 104, h: 36, skin: 'soft' }],
      ['stealDesc', 'text', { x: 58, y: 8, w: 126, h: 36, skin: 'soft' }],
      ['harvestDesc', 'text', { x: 58, y: 50, w: 126, h: 36, skin: 'soft' }],
      ['stealContent', 'rich', { x: 190, y: 8, w: 80, h: 36, skin: 'number', valign: 'middle' }],
      ['harvestContent', 'rich', { x: 190, y: 50, w: 80, h: 36, skin: 'number', valign: 'middle' }],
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
    size: [196, 108],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['line', 'shape', { x: 97, y: 14, w: 2, bottom: 14, skin: 'line' }],
      ['up', 'PageMine/UpButton', { x: 2, y: 4 }],
      ['diary', 'PageMine/DiaryButton', { x: 100, y: 4 }],
      ['redPoint0', 'shape', { ...redPoint, right: 104 }],
      ['redPoint1', 'shape', redPoint],
    ],
  },
  UpButton: menuButton('arrowUp'),
  DiaryButton: menuButton('mail'),
  /** The sprite who keeps the mines, and what it says. */
  MinePlayer: {
    size: [640, 140],
    opaque: false,
    children: [
      ['figure', 'loader', { center: 'x', y: 10, w: 130, h: 130, skin: 'bare' }],
      ['left', 'PageMine/PlayerTalk', { x: 20, y: 8 }],
      ['right', 'PageMine/PlayerTalkRight', { x: 380, y: 8 }],
    ],
  },
  PlayerTalk: D3.components.PlayerTalk,
  PlayerTalkRight: D3.components.PlayerTalkRight,
  // Dialogs

  MineUpLevelDlg: {
    size: [720, 640],
    children: [
      ['layer_back', 'component', spot(360, 120)],
      ['bg', 'shape', { x: 10, y: 160, right: 10, bottom: 50, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['layer_front', 'component', spot(360, 120)],
      ['changes', 'list', { x: 50, y: 286, w: 620, h: 270, item: 'PageMine/MineUpLevelItem', gap: 8, touchable: false }],
      ['tip', 'text', { x: 60, bottom: 0, w: 600, h: 40, skin: 'soft', align: 'center' }],
      ['desc', 'text', { x: 60, y: 226, w: 600, h: 44, skin: 'gold', align: 'center' }],
    ],
  },
  MineUpLevelItem: {
    size: [620, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['arrow', 'shape', { x: 350, y: 14, w: 32, h: 32, skin: 'arrow' }],
      ['icon', 'loader', { x: 14, y: 10, w: 40, h: 40 }],
      ['text1', 'rich', { x: 66, y: 0, w: 270, h: 60, valign: 'middle' }],
      ['text2', 'rich', { x: 400, y: 0, w: 206, h: 60, skin: 'good', valign: 'middle' }],
    ],
  },
  /** Others, whose mines can be visited. */
  MineListDlg: {
    size: [720, 980],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['changeBatch', 'PageMine/BatchButton', oneButton],
      ['list', 'list', { x: 30, y: 100, right: 30, bottom: 126, item: 'PageMine/OtherMineItem', gap: 10, virtual: true }],
    ],
  },
  BatchButton: {
    kind: 'button',
    size: [306, 66],
    children: titled('bg', 'title', 'buttonBlue'),
    controllers: [['c1', '0', 'ready', '2', 'waiting']],
    gears: [{ on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  OtherMineItem: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { x: 560, y: 10, w: 70, h: 34, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 20 }],
      ['steal', 'PageMine/StealButton', { right: 16, y: 56 }],
      ['items', 'list', { x: 130, y: 60, w: 500, h: 106, scale: 0.66, ...itemRow, gap: 10 }],
      ['name', 'text', { x: 130, y: 14, w: 220, h: 36, skin: 'name' }],
      ['level', 'text', { x: 356, y: 14, w: 190, h: 36, skin: 'gold' }],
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
      ['title', 'rich', { x: 126, y: 16, w: 420, h: 58, wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 300, h: 30, skin: 'soft' }],
    ],
  },
  MineLogItem2: {
    size: [640, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gm', 'loader', { right: 16, y: 6, w: 70, h: 30, skin: 'bare' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 14, y: 10 }],
      ['goto', 'AppPreload/Button', { right: 14, y: 42, w: 140, h: 62 }],
      ['item', 'PageMine/Yield', { x: 376, y: 76, w: 96 }],
      ['title', 'rich', { x: 126, y: 10, w: 350, h: 64, valign: 'middle', wrap: true }],
      ['time', 'text', { x: 126, y: 76, w: 244, h: 30, skin: 'soft' }],
    ],
  },
});

/**
 * Adds to the types of the kit's package module instead of declaring a new one. That works because
 * this file has imports of its own and is therefore a module, and because the path leads to the
 * same file as the import of definePackage at the top; if the kit moves, both paths have to
 * change. The block exists for the type checker alone and leaves nothing behind at run time, so it
 * doesn't load or register the package: that takes a real import of this file.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so each package file can add its own entry without a
  // central list to edit; PageMainCity does the same at its end. The name has to stay exactly
  // "Packages", or a separate, unrelated interface would appear without an error here. Two files
  // may not give one key different types, since the compiler rejects that.
  interface Packages {
    /**
     * Taking the type from the constant keeps this entry in step with the definitions above: a
     * component added or renamed there shows up here with no second edit, as far as definePackage
     * carries it in its result. The key is spelled like the first argument of definePackage and
     * like the prefix in the 'PageMine/...' strings, so a new name has to be given in all three
     * places.
     */
    PageMine: typeof PageMine;
  }
}
