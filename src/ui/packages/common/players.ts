/*
 * Describes the windows for naming a player and for viewing another's card, down to the rows and
 * cells inside them. The card holds a troops part, which holds tabs, a summary of three lines and
 * a list of troops by mode. The gears for the tab pages are in that inner part: page 0 hides the
 * tabs and moves the summary up, page 1 shows tabs and summary, page 2 swaps the summary for the
 * list. The honour cell stacks three texts and two pictures in the same places, and its type gears
 * leave one of each visible on each page, so a new type must be entered in those page lists.
 */
import type { Components } from '../../../platform/kit/package';
import { tab, titled } from '../parts';
import { dialogWell, frame, oneButton, redPoint } from '../places';

/**
 * Used by both lists of a mode's troop and by the list of the best troop, so one change moves all
 * three. The height equals that of TroopSlotCom, and with slots 120 wide and no gap five fit in
 * 620: they take 600, and centring leaves 10 at either side, while a sixth would need 720. It ends
 * at y 168, inside rows 176 and 180 high. In the mode's row the two lists lie exactly on each
 * other, and the gvg gears hide one on page 0 and the other on page 1; without them both would
 * show.
 */
const troopSlots = { x: 0, y: 52, w: 620, h: 116, item: 'CommonCom/TroopSlotCom', flow: 'right', gap: 0, align: 'center' } as const;

/** Who plays: names, cards, troops and honours. */
export const players = {
  ChangeName: {
    size: [720, 420],
    children: [
      ['n12', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', { x: 90, y: 160, right: 90, h: 70, skin: 'input' }],
      ['NewName', 'input', { x: 112, y: 164, w: 496, h: 62, size: 26 }],
      ['prompt', 'text', { x: 112, y: 164, w: 496, h: 62, skin: 'soft', touchable: false }],
      ['QD', 'AppPreload/Button', oneButton],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  ChangeNameDlg: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ['n2', 'CommonCom/ChangeNameBg', { x: 60, y: 240 }],
      ['logo', 'loader', { center: 'x', y: 100, w: 260, h: 60, skin: 'bare' }],
      ['name', 'Login/inputCom', { x: 90, y: 166 }],
      ['icon_man', 'loader', { x: 110, y: 290, w: 200, h: 240 }],
      ['icon_women', 'loader', { x: 410, y: 290, w: 200, h: 240 }],
      ['selectIcon_man', 'button', { x: 90, y: 270, w: 240, h: 290, skin: 'bare' }],
      ['selectIcon_women', 'button', { x: 390, y: 270, w: 240, h: 290, skin: 'bare' }],
      ['gou_man', 'shape', { x: 270, y: 500, w: 48, h: 48, skin: 'tick' }],
      ['gou_women', 'shape', { x: 570, y: 500, w: 48, h: 48, skin: 'tick', visible: false }],
      ['button', 'AppPreload/Button', oneButton],
      ['sexTitle', 'text', { x: 60, y: 574, w: 600, h: 32, skin: 'heading', align: 'center' }],
    ],
    controllers: [['sex', 'none', 'man', 'woman']],
    gears: [
      { on: 'sex', page: [0, 2], child: 'gou_man', set: { visible: false } },
      { on: 'sex', page: 2, child: 'gou_women', set: { visible: true } },
    ],
  },
  ChangeNameBg: {
    size: [600, 330],
    children: [
      ['n0', 'loader', { x: 10, y: 20, w: 280, h: 310, skin: 'card', fit: 'cover' }],
      ['n1', 'loader', { x: 310, y: 20, w: 280, h: 310, skin: 'card', fit: 'cover' }],
      ['n2', 'loader', { x: 30, y: 40, w: 240, h: 270, skin: 'bare', fit: 'cover' }],
      ['n3', 'loader', { x: 330, y: 40, w: 240, h: 270, skin: 'bare', fit: 'cover' }],
    ],
  },
  /** Another player's card. */
  CheckPlayerWindow: {
    size: [720, 1060],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['guild', 'CommonCom/zhanmengCom', { x: 184, y: 180 }],
      ['n52', 'CommonCom/MapStageCom', { right: 48, y: 180 }],
      ['photo', 'CommonCom/RoleHeadCom', { x: 48, y: 108, scale: 1.15 }],
      ['sex', 'loader', { x: 184, y: 104, w: 30, h: 30 }],
      ['list_bt', 'list', { x: 40, y: 894, w: 640, h: 124, item: 'CommonCom/CardButton', flow: 'grid', gap: 12, align: 'center' }],
      ['n43', 'loader', { right: 48, y: 100, w: 90, h: 70 }], // office
      ['blue', 'loader', { x: 530, y: 100, w: 40, h: 40 }],
      ['n59', 'CommonCom/ServerLabelCom', { x: 290, y: 144, w: 80 }],
      ['n60', 'CommonCom/PlayerTroopsCom', { x: 40, y: 252 }],
      ['n61', 'CommonCom/TroyGain', { x: 184, y: 218 }],
      ['name', 'text', { x: 220, y: 100, w: 300, h: 38, skin: 'name', size: 26 }],
      ['lv', 'text', { x: 184, y: 144, w: 100, h: 30, skin: 'gold' }],
      ['cardFrame', 'AppPreload/CardFrameCom', { center: 'x', y: 8, w: 380, h: 70, touchable: false }],
    ],
    controllers: [
      ['c1', '0', '1', 'no dragons', 'dragons'],
      ['troy', '0', '1'],
      ['tab', 'plain', 'overview', 'troops'],
    ],
    gears: [{ on: 'troy', page: 0, child: 'n61', set: { visible: false } }],
  },
  MapStageCom: { size: [230, 32], children: [['n1', 'text', { fill: true, skin: 'soft', align: 'right' }]] },
  CardButton: {
    kind: 'button',
    size: [180, 56],
    children: titled('bg', 'title'),
    controllers: [['c1', '0', 'blue', 'gold']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonBlue' } }],
  },
  zhanmengCom: {
    size: [250, 32],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 32, h: 32, skin: 'shield' }],
      ['title', 'text', { x: 40, y: 0, w: 210, h: 32 }],
    ],
  },
  ServerLabelCom: {
    size: [110, 30],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'text', { fill: true, size: 18, align: 'center' }],
    ],
  },
  TroyGain: {
    size: [400, 32],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 32, h: 32 }],
      ['n1', 'shape', { x: 200, y: 0, w: 32, h: 32, skin: 'star' }],
      ['n2', 'text', { x: 40, y: 0, w: 150, h: 32 }],
      ['n3', 'text', { x: 240, y: 0, w: 150, h: 32 }],
    ],
  },
  PlayerTroopsCom: {
    size: [640, 630],
    children: [
      ['well', 'shape', { x: 0, y: 60, w: 640, h: 570, skin: 'well' }],
      ['n0', 'CommonCom/PlayerTabs', { x: 10, y: 4 }],
      ['n1', 'CommonCom/BestTroopCom', { x: 10, y: 70 }],
      ['n2', 'list', { x: 10, y: 70, w: 620, h: 550, item: 'CommonCom/ModeTroopCom', gap: 8 }],
    ],
    controllers: [['tab', 'plain', 'overview', 'troops']],
    gears: [
      { on: 'tab', page: 0, child: 'n0', set: { visible: false } },
      { on: 'tab', page: 0, child: 'well', set: { y: 0 } },
      { on: 'tab', page: 0, child: 'n1', set: { y: 10 } },
      { on: 'tab', page: [0, 1], child: 'n2', set: { visible: false } },
      { on: 'tab', page: 2, child: 'n1', set: { visible: false } },
    ],
  },
  PlayerTabs: {
    size: [410, 56],
    children: [
      ['n5', 'CommonCom/PlayerTab', { x: 0, y: 0 }],
      ['n6', 'CommonCom/PlayerTab', { x: 210, y: 0 }],
    ],
  },
  PlayerTab: tab([200, 56], ['chosen', 'no', 'yes']),
  /** One of the troops with which a player defends himself in a mode. The guild war has troops of other sizes. */
  ModeTroopCom: {
    size: [620, 176],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 14, y: 8, w: 300, h: 32, skin: 'heading' }],
      ['power', 'CommonCom/PowerNumCom', { right: 10, y: 6, w: 164 }],
      ['n2', 'list', troopSlots],
      ['n3', 'list', troopSlots],
    ],
    controllers: [
      ['gvg', '0', '1'],
      ['showIndex', '0', '1'],
    ],
    gears: [
      { on: 'gvg', page: 0, child: 'n3', set: { visible: false } },
      { on: 'gvg', page: 1, child: 'n2', set: { visible: false } },
      { on: 'showIndex', page: 0, child: 'title', set: { visible: false } },
    ],
  },
  TroopSlotCom: { size: [120, 116], children: [['god', 'CommonCom/ItemIconCom', { center: 'both' }]] },
  BestTroopCom: {
    size: [620, 550],
    children: [
      ['n1', 'CommonCom/TroopLineCom', { x: 0, y: 0 }],
      ['n2', 'CommonCom/DragonLineCom', { x: 0, y: 190 }],
      ['n3', 'CommonCom/HonourLineCom', { x: 0, y: 370 }],
    ],
  },
  TroopLineCom: {
    size: [620, 180],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n5', 'text', { x: 14, y: 8, w: 140, h: 32, skin: 'heading' }],
      ['n9', 'text', { x: 156, y: 0, w: 284, h: 48, skin: 'soft', size: 18, valign: 'middle', wrap: true }],
      ['n3', 'CommonCom/PowerNumCom', { right: 10, y: 6, w: 164 }],
      ['n2', 'list', troopSlots],
    ],
  },
  DragonLineCom: {
    size: [620, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 14, y: 8, w: 300, h: 32, skin: 'heading' }],
      ['power', 'CommonCom/PowerNumCom', { right: 10, y: 6, w: 164 }],
      ['dragonList', 'list', { x: 14, y: 48, right: 14, h: 112, item: 'CommonCom/DragonHeadCom', flow: 'right', gap: 6 }],
      ['none', 'text', { x: 14, y: 48, right: 14, h: 100, skin: 'soft', align: 'center' }],
    ],
  },
  HonourLineCom: {
    size: [620, 180],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n4', 'text', { x: 14, y: 8, w: 300, h: 32, skin: 'heading' }],
      ['n1', 'list', { x: 6, y: 46, right: 6, h: 124, item: 'CommonCom/HonourItemCom', flow: 'right', gap: 4 }],
    ],
  },
  /** A place among others, a grade, or how many trophies the player has. */
  HonourItemCom: {
    size: [98, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'slot' }],
      ['n1', 'loader', { center: 'x', y: 8, w: 52, h: 52, skin: 'starEmpty' }],
      ['n4', 'text', { x: 2, y: 64, right: 2, h: 26, skin: 'name', align: 'center' }],
      ['n5', 'text', { x: 2, y: 64, right: 2, h: 26, size: 15, align: 'center' }],
      ['n7', 'rich', { x: 2, y: 64, right: 2, h: 26, size: 17, align: 'center' }],
      ['n6', 'text', { x: 2, y: 86, right: 2, h: 36, skin: 'soft', size: 14, align: 'center' }],
      ['n8', 'shape', redPoint],
      ['n9', 'shape', { right: 4, y: 4, w: 22, h: 22, skin: 'magnifier' }],
      ['n10', 'loader', { center: 'x', y: 8, w: 52, h: 52, skin: 'starEmpty' }],
    ],
    controllers: [
      ['rank', 'lower', '1', '2', '3', '4'],
      ['type', 'medal', 'place', 'none', 'arena grade', 'trophies', 'league grade'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'n1', set: { skin: 'crown' } },
      { on: 'type', page: 1, child: 'n1', set: { skin: 'star' } },
      { on: 'type', page: 4, child: 'n1', set: { skin: 'cup' } },
      { on: 'type', page: [3, 5], child: 'n1', set: { visible: false } },
      { on: 'type', page: [0, 1, 2, 4], child: 'n10', set: { visible: false } },
      { on: 'type', page: [2, 3, 4, 5], child: 'n4', set: { visible: false } },
      { on: 'type', page: [0, 1, 4], child: 'n5', set: { visible: false } },
      { on: 'type', page: [0, 1, 2, 3, 5], child: 'n7', set: { visible: false } },
    ],
  },
} as const satisfies Components;
