/*
 * Describes a screen of reward levels in two columns, and a dialog for buying. The outer component
 * holds a scrolling one, which stacks a list of row backs, a bar and a list of row contents, so
 * the three scroll as one. Controllers name a component's states, and gears change chosen children
 * on a given page, counted from zero in the order written. Pieces point at each other by strings
 * of package and key, so a renamed key must be renamed in those strings too. The nameless imports
 * load modules whose pieces appear only in such strings.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab } from './parts';
import { frame, itemRow, oneButton, rewardRow } from './places';

/**
 * Rows are 135 high in both lists, so four fill the 540 of OrderLevels, and both lists need the
 * same number of rows to stay in step. The dot's middle is 136 + 17 = 153 across and 50 + 17 = 67
 * down, which is where the bar, 14 wide at 146, has its middle and top; moving one means moving
 * the other. Type page 1 lowers the headings from 186 to 252, below the tabs that end at 248.
 * Button page 0 leaves one button, centred by (692 - 300) / 2 = 196.
 */
export const PageSecretOrder = definePackage('PageSecretOrder', 'secordr1', {
  /** A track of rewards, a free one and a paid one. */
  SecretOrderCom: {
    size: [692, 920],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 180, fit: 'cover', skin: 'card' }],
      ['plate', 'shape', { x: 12, y: 12, w: 340, h: 156, skin: 'label' }],
      ['n2', 'button', { right: 12, y: 12, w: 60, h: 60, skin: 'help', text: '?' }],
      ['n13', 'text', { x: 130, y: 18, w: 200, h: 48, skin: 'title' }],
      ['n14', 'text', { x: 28, y: 18, w: 100, h: 48, skin: 'soft' }],
      ['n4', 'loader', { x: 28, y: 70, w: 44, h: 44 }],
      ['n12', 'text', { x: 80, y: 70, w: 250, h: 44, skin: 'number' }],
      ['n15', 'text', { x: 28, y: 18, w: 300, h: 48, skin: 'soft' }],
      ['n16', 'text', { x: 28, y: 66, w: 300, h: 48, skin: 'title' }],
      ['n1', 'shape', { x: 28, y: 124, w: 30, h: 30, skin: 'clock' }],
      ['n17', 'rich', { x: 66, y: 118, w: 230, h: 42 }],
      ['n21', 'shape', { x: 306, y: 124, w: 30, h: 30, skin: 'tip', visible: false }],
      ['n6', 'list', { x: 0, y: 186, w: 692, h: 62, item: 'PageSecretOrder/OrderTab', flow: 'right', gap: 6, align: 'center' }],
      ['n7', 'shape', { x: 0, y: 186, w: 364, h: 42, skin: 'label' }],
      ['paidPlate', 'shape', { x: 370, y: 186, w: 322, h: 42, skin: 'plate' }],
      ...alike('shape', ['crown', 'crown2'], { x: 384, y: 191, w: 32, h: 32, skin: 'crown' }, [262, 0]),
      ['n18', 'text', { x: 4, y: 186, w: 130, h: 40, skin: 'heading', align: 'center' }],
      ['n19', 'text', { x: 194, y: 186, w: 150, h: 40, skin: 'heading', align: 'center' }],
      ['n20', 'text', { x: 422, y: 186, w: 218, h: 42, skin: 'heading', outline: '#2a1c4a', align: 'center' }],
      ['n8', 'PageSecretOrder/OrderLevels', { x: 0, y: 231 }],
      ['n10', 'AppPreload/Button', { x: 366, bottom: 12, w: 300, h: 68 }],
      ['n11', 'AppPreload/Button', { x: 26, bottom: 12, w: 300, h: 68 }],
    ],
    controllers: [
      ['type', 'one', 'pages'],
      ['button', 'claim', 'unlock'],
    ],
    gears: [
      { on: 'type', page: 0, child: ['n6', 'n15', 'n16'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n4', 'n12', 'n13', 'n14'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n7', 'paidPlate', 'n18', 'n19', 'n20'], set: { y: 252 } },
      { on: 'type', page: 1, child: ['crown', 'crown2'], set: { y: 257 } },
      { on: 'button', page: 0, child: 'n10', set: { visible: false } },
      { on: 'button', page: 0, child: 'n11', set: { x: 196 } },
    ],
  },
  OrderTab: tab([210, 60], ['chosen', 'no', 'yes']),
  OrderLevels: {
    size: [692, 540],
    scroll: 'down',
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 692, h: 540, item: 'PageSecretOrder/LevelBack' }],
      ['n1', 'PageSecretOrder/OrderBar', { x: 146, y: 67 }],
      ['n2', 'list', { x: 0, y: 0, w: 692, h: 540, item: 'PageSecretOrder/OrderLevel' }],
    ],
  },
  LevelBack: {
    size: [692, 135],
    children: [
      ['bg', 'shape', { x: 0, y: 4, w: 364, h: 127, skin: 'row' }],
      ['paid', 'shape', { x: 370, y: 4, w: 322, h: 127, skin: 'rowOwn' }],
    ],
  },
  OrderBar: {
    size: [14, 135],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar_v', 'shape', { x: 0, y: 0, w: 14, h: 14, skin: 'bar' }],
    ],
  },
  OrderLevel: {
    size: [692, 135],
    children: [
      ['dot', 'shape', { x: 136, y: 50, w: 34, h: 34, skin: 'round' }],
      ['n6', 'text', { x: 10, y: 26, w: 120, h: 38, skin: 'heading', align: 'center' }],
      ['n2', 'loader', { x: 10, y: 70, w: 34, h: 34 }],
      ['n7', 'text', { x: 30, y: 68, w: 80, h: 38, skin: 'number', align: 'center' }],
      ['n4', 'CommonCom/ItemIconCom', { x: 216, y: 14 }],
      ['n5', 'list', { x: 380, y: 14, w: 302, h: 106, ...itemRow, gap: 14, align: 'center' }],
    ],
    controllers: [
      ['get', 'ahead', 'reached'],
      ['type', 'one', 'pages'],
    ],
    gears: [
      { on: 'get', page: 1, child: 'dot', set: { skin: 'roundGold' } },
      { on: 'type', page: 1, child: 'n2', set: { visible: false } },
    ],
  },
  BuyOrder: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, right: 30, h: 190, fit: 'cover', skin: 'well' }],
      ['n6', 'rich', { x: 50, y: 296, w: 620, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['well', 'shape', { x: 40, y: 380, right: 40, h: 180, skin: 'well' }],
      ['n3', 'list', { x: 60, y: 416, w: 600, h: 120, ...rewardRow }],
      ['n5', 'AppPreload/Button', oneButton],
    ],
  },
});

/**
 * Merges this package's type into the shared Packages interface, under the same key that
 * definePackage is given above. Because Packages is an interface, the block adds to it and does
 * not replace what other packages have put there. The typeof keeps the entry in step with the
 * object above, so a new piece needs no second edit here.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageSecretOrder: typeof PageSecretOrder;
  }
}
