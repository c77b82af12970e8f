/*
 * Lays out two windows: a full-height one with a scrolling list of tasks, and a lower one where
 * heroes are picked for a task from a grid. A list names the component for its rows in item, so
 * taskList leads to TaskItem, which in turn holds the buttons for the states of a task. Those
 * states are controllers: a name followed by its pages, which gears address by number from 0.
 * AppPreload and CommonCom are imported without bindings because their components appear here only
 * as strings such as 'AppPreload/Button'.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, itemRow, leftButton, rightButton } from './places';

/**
 * The three buttons of TaskItem overlap at its right edge, so each page of c1 hides two of them:
 * page 0 leaves expedButton, page 1 speedUpButton and page 2 getButton. A fourth button would have
 * to be hidden on all three pages. RefreshButton works the same way, as refreshTxt covers the
 * place of icon and num. CondIcon goes the other way for c2: bg2 and num start hidden, and page 1
 * shows them. Page names can change freely within the gears, but reordering the pages changes what
 * the gears do.
 */
export const PageGodExpedition = definePackage('PageGodExpedition', '1ihz087i', {
  /** Tasks to which heroes are sent. */
  GodExpeditionMainPanel: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n18', 'shape', { x: 14, y: 106, right: 14, h: 104, skin: 'well' }],
      ['titleIcon', 'loader', { x: 28, y: 118, w: 80, h: 80, skin: 'flag' }],
      ['privilegeButton', 'PageGodExpedition/PrivilegeButton', { x: 130, y: 112 }],
      ['refreshButton', 'PageGodExpedition/RefreshButton', { right: 240, y: 124 }],
      ['oneKeyButton', 'AppPreload/Button', { right: 24, y: 126, w: 200, h: 64, skin: 'buttonBlue' }],
      ['taskList', 'list', { x: 14, y: 226, right: 14, bottom: 14, item: 'PageGodExpedition/TaskItem', gap: 12, virtual: true }],
      ['noText', 'text', { x: 60, y: 600, w: 600, h: 60, skin: 'soft', size: 24, align: 'center' }],
    ],
  },
  PrivilegeButton: {
    kind: 'button',
    size: [110, 92],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 64, h: 64, skin: 'crown' }],
      ['name', 'text', { x: 0, y: 64, w: 110, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
  RefreshButton: {
    kind: 'button',
    size: [190, 66],
    children: [
      ['btnBg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['refreshIcon', 'shape', { x: 14, y: 13, w: 40, h: 40, skin: 'refresh' }],
      ['icon', 'loader', { x: 60, y: 16, w: 34, h: 34 }],
      ['num', 'text', { x: 98, y: 0, w: 50, h: 66, skin: 'number' }],
      ['refreshTxt', 'text', { x: 60, y: 0, w: 122, h: 66, skin: 'buttonText', size: 20 }],
    ],
    controllers: [['c1', 'free', 'price']],
    gears: [
      { on: 'c1', page: 0, child: ['icon', 'num'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'refreshTxt', set: { visible: false } },
    ],
  },
  TaskItem: {
    size: [692, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['qualityBg', 'loader', { x: 4, y: 4, right: 4, h: 54, fit: 'stretch' }],
      ['ItemList', 'list', { x: 30, y: 70, w: 430, h: 110, ...itemRow }],
      ['getButton', 'AppPreload/Button', { right: 16, bottom: 24, w: 180, h: 66 }],
      ['expedButton', 'PageGodExpedition/ExpedButton', { right: 16, bottom: 24 }],
      ['speedUpButton', 'PageGodExpedition/SpeedUpButton', { right: 16, bottom: 8 }],
      ['name', 'text', { x: 30, y: 10, w: 400, h: 42, skin: 'name', size: 22 }],
      ['difficulty', 'text', { right: 20, y: 10, w: 220, h: 42, skin: 'name', align: 'right' }],
    ],
    controllers: [['c1', 'open', 'away', 'back']],
    gears: [
      { on: 'c1', page: 0, child: ['getButton', 'speedUpButton'], set: { visible: false } },
      { on: 'c1', page: 1, child: ['getButton', 'expedButton'], set: { visible: false } },
      { on: 'c1', page: 2, child: ['expedButton', 'speedUpButton'], set: { visible: false } },
    ],
  },
  ExpedButton: {
    kind: 'button',
    size: [180, 96],
    opaque: false,
    children: [
      ['expedButton', 'AppPreload/Button', { x: 0, y: 34, w: 180, h: 62 }],
      ['icon', 'loader', { x: 40, y: 0, w: 30, h: 30 }],
      ['num', 'text', { x: 76, y: 0, w: 90, h: 30, skin: 'number' }],
    ],
  },
  SpeedUpButton: {
    kind: 'button',
    size: [200, 120],
    opaque: false,
    children: [
      ['btn', 'AppPreload/Button', { x: 0, y: 56, w: 200, h: 62, skin: 'buttonBlue' }],
      ['progressBg', 'shape', { x: 0, y: 28, right: 0, h: 22, skin: 'track' }],
      ['progressFg', 'loader', { x: 3, y: 31, right: 3, h: 16, skin: 'barGreen' }],
      ['timeIcon', 'shape', { x: 0, y: 0, w: 26, h: 26, skin: 'clock' }],
      ['icon', 'loader', { x: 10, y: 72, w: 30, h: 30 }],
      ['txt', 'text', { x: 44, y: 56, w: 150, h: 62, skin: 'buttonText', size: 20 }],
      ['timeTxt', 'text', { x: 32, y: 0, w: 168, h: 26, skin: 'number' }],
    ],
  },
  /** Who is to go. */
  GodExpeditionEditor: {
    size: [720, 1040],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 36, y: 92, right: 36, h: 270, skin: 'well' }],
      ['condTxt', 'text', { x: 60, y: 100, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['condList', 'list', { x: 44, y: 144, right: 44, h: 78, item: 'PageGodExpedition/CondIcon', flow: 'right', gap: 8, align: 'center' }],
      ['needGodList', 'list', { x: 60, y: 238, w: 600, h: 110, ...itemRow, gap: 24, align: 'center' }],
      ['topList', 'list', { x: 60, y: 376, w: 600, h: 70, item: 'PageGodExpedition/TopBtnItem', flow: 'right', gap: 8, align: 'center' }],
      ['godBagList', 'list', { x: 63, y: 460, w: 594, h: 410, item: 'PageGodExpedition/BagGod', columns: 5, gap: [16, 14], virtual: true }],
      ['timeIcon', 'shape', { x: 120, y: 890, w: 32, h: 32, skin: 'clock' }],
      ['timeTxt', 'text', { x: 160, y: 888, w: 170, h: 36, skin: 'name' }],
      ['costIcon', 'loader', { x: 430, y: 888, w: 36, h: 36 }],
      ['num', 'text', { x: 474, y: 888, w: 170, h: 36, skin: 'name' }],
      ['oneKeyExpedButton', 'AppPreload/Button', leftButton],
      ['expedButton', 'AppPreload/Button', rightButton],
    ],
  },
  BagGod: {
    size: [106, 106],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['tasking_img', 'PageGodExpedition/AwayMark', { x: 0, y: 0 }],
    ],
  },
  AwayMark: {
    size: [106, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'iconShade' }],
      ['title', 'text', { x: 0, y: 38, w: 106, h: 30, skin: 'name', align: 'center' }],
    ],
  },
  /** What the heroes of a task must have. */
  CondIcon: {
    size: [190, 74],
    children: [
      ['bg1', 'shape', { fill: true, skin: 'slot' }],
      ['bg2', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['rarity', 'CommonCom/GodRarity', { x: 0, y: 22 }],
      ['troop', 'loader', { center: 'both', w: 54, h: 54 }],
      ['num', 'shape', { right: -2, y: -2, w: 28, h: 28, skin: 'tick', visible: false }],
    ],
    controllers: [
      ['c1', 'star', 'troop'],
      ['c2', 'open', 'met'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'troop', set: { visible: false } },
      { on: 'c1', page: 1, child: 'rarity', set: { visible: false } },
      { on: 'c2', page: 1, child: ['bg2', 'num'], set: { visible: true } },
    ],
  },
  TopBtnItem: {
    size: [90, 70],
    children: [
      ['bg', 'loader', { fill: true, skin: 'tab' }],
      ['typeIcon', 'loader', { center: 'both', w: 48, h: 48 }],
    ],
  },
});

/**
 * Adds to the kit's module instead of replacing it, which TypeScript does only because this file
 * is itself a module with imports and exports. The path must resolve to the same module that
 * definePackage comes from, or the entry would not reach the interface used there. The block
 * leaves no code behind at run time.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so each package can add its own entry from its own file. An
  // entry of the same name declared elsewhere with a different type is a compile error, which
  // keeps package names unique among differing tables.
  interface Packages {
    /**
     * The key matches the first argument of definePackage and the prefix in child types such as
     * 'PageGodExpedition/TaskItem'. Renaming the package means changing the key, that argument and
     * those strings together. The typeof refers to the constant above, not to this property, so
     * there is no circle.
     */
    PageGodExpedition: typeof PageGodExpedition;
  }
}
