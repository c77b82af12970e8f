/*
 * Defines the layouts of a sea voyage: the main screen with what drifts over it, and the dialogs
 * for the ship, plunder, reports, bosses, boxes, tasks and a treasure map. Small components such
 * as Amount, TroopRow and Captain are reused by path in several dialogs, so a change in their size
 * has to be checked against the lists and windows that hold them. Spread constants supply settings
 * that recur, and helpers turn lists of names into evenly spaced children. Variants such as ship,
 * boss and box are all present in one component, and a controller hides those that don't apply.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet, titled } from './parts';
import { frame, itemRow, leftButton, oneButton, redPoint, rewardRow, rightButton, spot } from './places';

/**
 * Settings for a row of Amount labels, spread into lists that add their own place and size. An
 * Amount is 190 wide, so two with the gap of 10 take 390 and fit the lists of 400; three take 590,
 * which fits the 660 of NextLevel. There are thus only 10 units to spare before a wider label or
 * gap cuts the second one off. The const assertion keeps 'right' a literal type; without it the
 * property would widen to string and no longer match a fixed set of flow values.
 */
const amounts = { item: 'PageOnePiece/Amount', flow: 'right', gap: 10 } as const;
/**
 * Sets the horizontal alignment and nothing else, so it leaves a valign alone wherever it is
 * spread, as in SeaButton, whose title adds valign top. In NextLevel it joins amounts on a list,
 * where it centres the row of labels instead of a text.
 */
const centred = { align: 'center' } as const;
/**
 * Two loaders, n0 and n1, that both fill their parent, one over the other. Box and FlyBoxCom use
 * this very array, so they have the same child names, and changing the array in place would alter
 * both. Box adds the t0 transition: five turns of 100 ms start at 0, 100, 200, 300 and 400, the
 * last bringing the rotation back to 0, and at 500 the box grows to 1.3 over 400 ms. The label
 * tag_white at 600 thus falls 100 ms into the growth, and the whole lasts 900 ms.
 */
const boxLayers = alike('loader', ['n0', 'n1'], { fill: true });
/**
 * Size of one treasure card, used for the card itself, for the spacing in cardRow and for the
 * grid, which is 4 × 175 = 700 by 4 × 183 = 732. TreasureDlgCom doesn't derive its numbers from
 * it: the grid is shown at scale 0.92, 644 by about 673, in a well of 656 by 690. From x 38 that
 * leaves 6 on either side, as the well runs from 32 to 688. Larger cards therefore need a smaller
 * scale or a larger well.
 */
const CARD = { w: 175, h: 183 };
/**
 * Builds one row of the treasure grid, counting rows from 0. With the pivot in the middle and
 * anchored set, x and y give a card's centre, so half a card is added: row 0 lies at y 91.5 and
 * row 3 at 183 × 3.5 = 640.5, whose lower edge is 732, the grid's height. The step of [175, 0]
 * puts the four centres at x 87.5, 262.5, 437.5 and 612.5. A turn or scaling then acts around the
 * card's middle. The const type parameter keeps the names as literals instead of plain strings.
 */
const cardRow = <const Names extends readonly string[]>(names: Names, row: number) =>
  alike('PageOnePiece/TreasureCard', names, { x: CARD.w / 2, y: CARD.h * (row + 0.5), pivot: [0.5, 0.5], anchored: true }, [CARD.w, 0]);

/**
 * SailEventItemCom has two independent controllers: type picks ship, boss or box, while n4 stays
 * hidden unless box is on page 1, whatever the type. For a ship n4 moves to (220, 80); otherwise
 * it keeps (110, 150). TroopRows steps by 95 and the TroopRow lists use 86 + 9, so three rows take
 * 276 in either form. TroopRow scales its gods list by 0.8: 620 becomes 496, which from x 162 ends
 * at 658 in a row of 660. TaskButton has no gear for pages 0 and 1, so both keep the look that
 * titled gives.
 */
export const PageOnePiece = definePackage('PageOnePiece', 'onepiec1', {
  // The sea

  /** The voyage: ships, bosses and boxes drift over the sea. */
  OnePieceMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      // It begins behind a notch, and must reach the lower edge all the same.
      ['n0', 'list', { x: 0, y: 0, right: 0, bottom: -100, item: 'PageOnePiece/Sea', flow: 'right', virtual: true, touchable: false }],
      ['n1', 'PageOnePiece/Layer', { fill: true }],
      ['n9', 'PageOnePiece/SailEventItemCom', { center: 'x', bottom: 280 }],
      ['n10', 'shape', { center: 'x', y: 104, w: 360, h: 44, skin: 'toast' }],
      ['n14', 'text', { center: 'x', y: 104, w: 360, h: 44, skin: 'gold', ...centred }],
      ['n11', 'PageOnePiece/SeaButton', { x: 14, bottom: 50 }],
      ['n12', 'PageOnePiece/SeaButton', { x: 144, bottom: 50 }],
      ['n13', 'PageOnePiece/SeaButton', { right: 14, bottom: 50 }],
      ['n15', 'PageOnePiece/SeaButton', { right: 144, bottom: 50 }],
    ],
  },
  Layer: { size: [720, 1280], opaque: false, children: [] },
  Sea: { size: [720, 1600], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'sea' }]] },
  SeaButton: {
    kind: 'button',
    size: [124, 116],
    children: [
      ['bg', 'shape', { x: 18, y: 0, w: 88, h: 88, skin: 'round' }],
      ['icon', 'loader', { x: 28, y: 10, w: 68, h: 68 }],
      ['title', 'text', { x: 0, y: 90, w: 124, h: 44, skin: 'iconName', ...centred, valign: 'top' }],
      ['n0', 'shape', { ...redPoint, right: 16 }],
    ],
  },
  SailEventItemCom: {
    size: [220, 260],
    opaque: false,
    children: [
      ['n1', 'PageOnePiece/ShipPanel', { x: 0, y: 0 }],
      ['n2', 'PageOnePiece/SeaBoss', { x: 0, y: 0 }],
      ['n3', 'PageOnePiece/SeaBox', { x: 0, y: 0 }],
      ['n4', 'loader', { x: 110, y: 150, w: 96, h: 96, pivot: [0.5, 0.9], anchored: true, touchable: true, visible: false }],
    ],
    controllers: [
      ['type', 'ship', 'boss', 'box'],
      ['box', 'still', 'wobbles'],
    ],
    gears: [
      { on: 'type', page: 0, child: ['n2', 'n3'], set: { visible: false } },
      { on: 'type', page: 0, child: 'n4', set: { x: 220, y: 80 } },
      { on: 'type', page: 1, child: ['n1', 'n3'], set: { visible: false } },
      { on: 'type', page: 2, child: ['n1', 'n2'], set: { visible: false } },
      { on: 'box', page: 1, child: 'n4', set: { visible: true } },
    ],
  },
  ShipPanel: {
    size: [220, 260],
    children: [
      ['n0', 'PageOnePiece/ShipCom', { x: 20, y: 30 }],
      ['n2', 'CommonCom/PowerNumCom', { x: 25, y: 190, w: 170 }],
      ['n3', 'shape', { ...redPoint, right: 16, y: 184 }],
      ['n4', 'text', { x: 0, y: 232, w: 220, h: 28, skin: 'iconName', ...centred }],
      ['n5', 'CommonCom/ServerLabelCom', { x: 10, y: 30, w: 60 }],
      ['n6', 'CommonCom/RoleHeadCom', { x: -92, y: 150, touchable: false }],
    ],
  },
  /**
   * A ship from its parts: body, depot, paddle, sail, cannon, head. Here as below the spray plays at the waterline: the
   * place of its anchor counts twice, and an offset comes on top.
   */
  ShipCom: {
    size: [180, 160],
    opaque: false,
    children: [...alike('loader', ['n0', 'n1', 'n2', 'n3', 'n4', 'n5'], { fill: true }), ['n6', 'component', spot(-18, -62)]],
  },
  SeaBoss: {
    size: [220, 260],
    children: [
      ['n5', 'component', spot(55, 58)],
      ['whirl', 'loader', { x: 10, y: 40, w: 200, h: 170 }],
      ['n3', 'CommonCom/ItemIconCom', { center: 'x', y: 56, touchable: false }],
      ['n4', 'text', { x: 0, y: 208, w: 220, h: 30, skin: 'iconName', ...centred }],
    ],
    controllers: [['dead', 'no', 'yes']],
    gears: [{ on: 'dead', page: 1, child: 'n3', set: { alpha: 0.3 } }],
  },
  SeaBox: {
    size: [220, 260],
    children: [
      ['n1', 'component', spot(55, 67)],
      ['raft', 'loader', { x: 30, y: 120, w: 160, h: 70 }],
    ],
  },

  // What the dialogs share

  Amount: {
    kind: 'label',
    size: [190, 44],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 40, h: 40 }],
      ['title', 'rich', { x: 46, y: 0, w: 144, h: 44 }],
    ],
  },
  GodCell: {
    size: [120, 106],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 0 }],
      ['red', 'shape', { ...redPoint, right: 8 }],
    ],
  },
  TroopRow: {
    size: [660, 86],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 12, y: 4, w: 146, h: 34, skin: 'name' }],
      ['power', 'CommonCom/PowerNumCom', { x: 6, y: 40, w: 154 }],
      ['gods', 'list', { x: 162, y: 1, w: 620, h: 106, scale: 0.8, item: 'PageOnePiece/GodCell', flow: 'right' }],
      ['held', 'shape', { fill: true, skin: 'selected', touchable: false, visible: false }],
    ],
  },
  /** Three troops that can be dragged on one another. */
  TroopRows: { size: [660, 276], children: alike('PageOnePiece/TroopRow', ['troop0', 'troop1', 'troop2'], { x: 0, y: 0 }, [0, 95]) },
  Captain: {
    size: [660, 104],
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 8, y: 4 }],
      ['office', 'loader', { x: 120, y: 6, w: 44, h: 44, leads: 'name' }],
      ['name', 'text', { x: 170, y: 6, w: 250, h: 44, skin: 'name' }],
      ['guild', 'PageOnePiece/Amount', { x: 120, y: 54 }],
    ],
  },

  // The ship

  BoatInfoDlgCom: {
    size: [720, 1040],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, w: 660, h: 620, fit: 'cover' }],
      ['n2', 'PageOnePiece/ShipCom', { x: 162, y: 250, scale: 2.2 }],
      ['plate', 'shape', { center: 'x', y: 110, w: 420, h: 52, skin: 'toast' }],
      ['n14', 'text', { center: 'x', y: 110, w: 420, h: 52, skin: 'heading', ...centred }],
      ...alike('PageOnePiece/PartButton', ['n4', 'n7', 'n8'], { x: 44, y: 200 }, [0, 170]),
      ...alike('PageOnePiece/PartButton', ['n5', 'n6', 'n9'], { x: 566, y: 200 }, [0, 170]),
      ['well', 'shape', { x: 30, y: 730, right: 30, bottom: 30, skin: 'well' }],
      ['n15', 'text', { x: 54, y: 750, w: 210, h: 44, skin: 'name' }],
      ['n12', 'list', { x: 280, y: 750, w: 400, h: 44, ...amounts }],
      ['n13', 'list', { x: 54, y: 814, w: 626, h: 180, item: 'PageOnePiece/ValueRow', gap: 20 }],
    ],
  },
  PartButton: {
    kind: 'button',
    size: [110, 140],
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 110, h: 110, skin: 'card' }],
      ['icon', 'loader', { x: 8, y: 8, w: 94, h: 94 }],
      ['title', 'text', { x: 0, y: 110, w: 110, h: 30, skin: 'iconName', ...centred }],
      ['n2', 'shape', redPoint],
    ],
  },
  ValueRow: {
    size: [626, 44],
    children: [
      ['n2', 'text', { x: 0, y: 0, w: 210, h: 44, skin: 'name' }],
      ['n1', 'list', { x: 226, y: 0, w: 400, h: 44, ...amounts }],
    ],
  },
  /** Its screen stacks the blocks and fits the height. */
  PartInfoDlgCom: {
    size: [720, 900],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n7', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['card', 'shape', { x: 40, y: 36, w: 130, h: 130, skin: 'card' }],
      ['n2', 'loader', { x: 48, y: 44, w: 114, h: 114 }],
      ['n8', 'text', { x: 190, y: 30, w: 430, h: 48, skin: 'heading' }],
      ['n9', 'rich', { x: 190, y: 84, w: 490, h: 82, wrap: true, grows: true }],
      ['n3', 'PageOnePiece/Defence', { x: 30, y: 190 }],
      ['n4', 'PageOnePiece/NextLevel', { x: 30, y: 300 }],
      ['n13', 'PageOnePiece/SailFoot', { x: 30, y: 600 }],
    ],
  },
  Defence: {
    size: [660, 320],
    children: [
      ['n3', 'text', { x: 0, y: 0, w: 660, h: 40, skin: 'heading', ...centred }],
      ['n2', 'PageOnePiece/TroopRows', { x: 0, y: 44 }],
    ],
  },
  NextLevel: {
    size: [660, 280],
    children: [
      ['well', 'shape', { x: 0, y: 0, w: 660, h: 140, skin: 'well' }],
      ['n10', 'rich', { x: 20, y: 14, w: 620, wrap: true }],
      ['n5', 'list', { x: 0, y: 156, w: 660, h: 44, ...amounts, ...centred }],
      ['n6', 'AppPreload/Button', { center: 'x', y: 214, w: 306, h: 66 }],
      ['redPoint', 'shape', { ...redPoint, right: 172, y: 208 }],
    ],
  },
  /** Below a sail of the top level. */
  SailFoot: {
    size: [660, 126],
    children: [
      ['n14', 'text', { x: 0, y: 0, w: 660, h: 36, skin: 'soft', ...centred }],
      ['n11', 'AppPreload/Button', { ...leftButton, x: 56, bottom: 16 }],
      ['n12', 'AppPreload/Button', { ...rightButton, x: 368, bottom: 16 }],
    ],
  },

  // Plunder

  RobDlgCom: {
    size: [720, 1120],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, w: 660, h: 320, fit: 'cover' }],
      ['n2', 'PageOnePiece/ShipCom', { x: 216, y: 150, scale: 1.6 }],
      ['plate', 'shape', { x: 30, y: 96, w: 660, h: 48, skin: 'toast' }],
      ['n14', 'text', { x: 46, y: 96, w: 340, h: 48, skin: 'heading' }],
      ['n19', 'rich', { right: 46, y: 96, w: 280, h: 48, align: 'right' }],
      ['captain', 'PageOnePiece/Captain', { x: 30, y: 426 }],
      ['n5', 'CommonCom/PowerCom', { right: 34, y: 432 }],
      ['n16', 'text', { x: 30, y: 534, w: 660, h: 40, skin: 'heading', ...centred }],
      ['well', 'shape', { x: 24, y: 576, w: 672, h: 288, skin: 'well' }],
      ['n11', 'list', { x: 30, y: 582, w: 660, h: 276, item: 'PageOnePiece/TroopRow', gap: 9 }],
      ['n18', 'text', { x: 30, y: 690, w: 660, h: 60, skin: 'soft', ...centred }],
      ['n17', 'text', { x: 44, y: 880, w: 220, h: 44, skin: 'name' }],
      ['n12', 'list', { x: 280, y: 880, w: 400, h: 44, ...amounts }],
      ['n21', 'rich', { x: 44, y: 944, w: 340, h: 44 }],
      ['n20', 'PageOnePiece/SkipSwitch', { right: 34, y: 944 }],
      ['n13', 'AppPreload/Button', oneButton],
    ],
  },
  SkipSwitch: {
    size: [260, 44],
    children: [
      ['box', 'shape', { x: 0, y: 2, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 2, y: 4, w: 36, h: 36, skin: 'tick' }],
      ['n3', 'text', { x: 50, y: 0, w: 210, h: 44 }],
    ],
    controllers: [['switch', 'watch', 'skip']],
    gears: [{ on: 'switch', page: 0, child: 'tick', set: { visible: false } }],
  },
  FightTeamDialogCom: {
    size: [720, 1060],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['n2', 'PageOnePiece/Captain', { x: 30, y: 24 }],
      ['n4', 'list', { x: 30, y: 136, w: 660, h: 276, item: 'PageOnePiece/TroopRow', gap: 9 }],
      ['n9', 'shape', { x: 40, y: 462, right: 40, h: 3, skin: 'goldLine' }],
      ['n0', 'loader', { center: 'x', y: 418, w: 90, h: 90 }],
      ['n3', 'PageOnePiece/Captain', { x: 30, y: 508 }],
      ['n5', 'PageOnePiece/TroopRows', { x: 30, y: 620 }],
      ['n10', 'text', { x: 30, y: 908, w: 660, h: 36, skin: 'soft', ...centred }],
      ['n6', 'AppPreload/Button', { x: 36, bottom: 36, w: 200, h: 66, skin: 'buttonBlue' }],
      ['n7', 'AppPreload/Button', { x: 260, bottom: 36, w: 200, h: 66, skin: 'buttonBlue' }],
      ['n8', 'AppPreload/Button', { x: 484, bottom: 36, w: 200, h: 66 }],
    ],
  },
  RecordDlgCom: {
    size: [720, 980],
    children: [...listSheet('well', 'list', 'PageOnePiece/Report'), ['empty', 'text', { x: 40, y: 460, w: 640, h: 60, skin: 'soft', ...centred }]],
  },
  Report: {
    size: [644, 164],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['mark', 'loader', { x: 14, y: 6, w: 36, h: 36 }],
      ['outcome', 'text', { x: 56, y: 6, w: 230, h: 36, skin: 'name' }],
      ['time', 'text', { x: 290, y: 6, w: 180, h: 36, skin: 'soft', align: 'right' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 16, y: 54 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 128, y: 60, w: 60 }],
      ['name', 'text', { x: 198, y: 54, w: 270, h: 42, skin: 'name' }],
      ['loot', 'list', { x: 128, y: 106, w: 350, h: 44, ...amounts }],
      ['replay', 'AppPreload/Button', { right: 12, y: 14, w: 150, h: 62, skin: 'buttonBlue' }],
      ['revenge', 'AppPreload/Button', { right: 12, y: 88, w: 150, h: 62 }],
    ],
  },

  // Bosses, boxes, tasks and the treasure map

  BossDlgCom: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, w: 660, h: 560, fit: 'cover' }],
      ['plate', 'shape', { center: 'x', y: 110, w: 420, h: 52, skin: 'toast' }],
      ['n5', 'text', { center: 'x', y: 110, w: 420, h: 52, skin: 'heading', ...centred }],
      ['n6', 'text', { x: 30, y: 668, w: 660, h: 44, skin: 'heading', ...centred }],
      ['n3', 'list', { x: 40, y: 720, w: 640, h: 110, ...rewardRow }],
      ['n7', 'PageOnePiece/Amount', { x: 316, y: 846 }],
      ['n4', 'AppPreload/Button', oneButton],
    ],
  },
  BoxDlgCom: {
    size: [720, 900],
    children: [
      // The places of their effects count twice.
      ['n0', 'component', spot(207, 367)],
      ['n1', 'PageOnePiece/Box', { x: 360, y: 374, pivot: [0.5, 0.5], anchored: true }],
      ['n2', 'component', spot(207, 312)],
      ['n3', 'text', { x: 60, y: 580, w: 600, h: 100, skin: 'heading', wrap: true, ...centred }],
    ],
    transitions: [['t0', { steps: [{ child: 'n3', ms: 300, alpha: [1, 0] }] }]],
  },
  Box: {
    size: [300, 300],
    children: boxLayers,
    transitions: [
      [
        't0',
        {
          steps: [...[-8, 8, -8, 8, 0].map((rotation, i) => ({ at: 100 * i, ms: 100, rotation })), { at: 500, ms: 400, scale: [1, 1.3] }],
          labels: { tag_white: 600 },
        },
      ],
    ],
  },
  FlyBoxCom: { size: [300, 300], children: boxLayers },
  TreasureDlgCom: {
    size: [720, 954],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n6', 'rich', { x: 44, y: 98, w: 540, h: 56, skin: 'heading' }],
      ['n1', 'loader', { right: 44, y: 96, w: 60, h: 60, touchable: true }],
      ['well', 'shape', { x: 32, y: 160, w: 656, h: 690, skin: 'well' }],
      ['n5', 'PageOnePiece/TreasureGrid', { x: 38, y: 168, scale: 0.92 }],
      ['n7', 'text', { x: 60, y: 872, w: 330, h: 44, align: 'right' }],
      ['n4', 'PageOnePiece/Amount', { x: 406, y: 872 }],
    ],
  },
  TreasureGrid: {
    size: [4 * CARD.w, 4 * CARD.h],
    children: [
      ...cardRow(['n0', 'n1', 'n2', 'n3'], 0),
      ...cardRow(['n4', 'n5', 'n6', 'n7'], 1),
      ...cardRow(['n8', 'n9', 'n10', 'n11'], 2),
      ...cardRow(['n12', 'n13', 'n14', 'n15'], 3),
    ],
  },
  TreasureCard: {
    size: [CARD.w, CARD.h],
    children: [
      ['n0', 'loader', { x: 1, y: 1, right: 1, bottom: 1, fit: 'stretch' }],
      ['n1', 'loader', { fill: true }],
    ],
  },
  SailTaskDlgCom: {
    size: [720, 980],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageOnePiece/SailTask', gap: 8, virtual: true }],
    ],
  },
  SailTask: {
    size: [660, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 20, y: 52, w: 430, h: 106, ...itemRow }],
      ['n2', 'PageOnePiece/TaskButton', { right: 16, bottom: 30 }],
      ['n3', 'rich', { x: 20, y: 8, w: 620, h: 40, skin: 'name' }],
    ],
  },
  TaskButton: {
    kind: 'button',
    size: [160, 66],
    children: [...titled('bg', 'n2'), ['tick', 'shape', { center: 'both', w: 60, h: 60, skin: 'tick', visible: false }]],
    controllers: [['type', 'plain', 'claim', 'go', 'grey', 'claimed']],
    gears: [
      { on: 'type', page: 2, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'type', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
      { on: 'type', page: 4, child: 'bg', set: { visible: false } },
      { on: 'type', page: 4, child: 'tick', set: { visible: true } },
    ],
  },
});

/**
 * Reopens the kit's module for the type checker and produces no code. The path must lead to the
 * same module as the import of definePackage, because TypeScript merges only into a module it can
 * resolve and reports an error otherwise.
 */
declare module '../../platform/kit/package' {
  // Merges with the kit's interface of the same name instead of replacing it, so the entries of
  // other packages remain. Two declarations of the same key would have to agree in type.
  interface Packages {
    /**
     * The key is the string passed to definePackage and also the first part of paths such as
     * 'PageOnePiece/Amount', so a new package name has to be changed in all of these places.
     */
    PageOnePiece: typeof PageOnePiece;
  }
}
