/*
 * Lays out one dialog that serves two views, with the tabs, list cells and gears they need. The
 * `type` controller chooses the view: each of its pages hides the children that belong only to the
 * other, and children named in neither gear are left alone by it. The lists create their cells
 * from the entries named in `item`, and the widths are matched: four packets of 146 with three
 * gaps of 10 take 614 of 620, and three cash gears of 196 with two gaps take 608. `satisfies
 * Components` checks the shape yet keeps the literal names in the type.
 */
import type { Components } from '../../../platform/kit/package';
import { titled } from '../parts';
import { closeCorner, frame, oneButton, redPoint, rewardRow } from '../places';

/**
 * Shared by `n1` and `n2`, which lie on exactly the same spot because only one is meant to be
 * seen: `type` page 0 hides `n2` and page 1 hides `n1`. If either dropped out of its gear, the two
 * pictures would cover each other. `n3` and `n4` are paired in the same way at x 200, y 110. This
 * picture spans x 60 to 210 and y 50 to 200, so the smaller one overlaps it by 10 at the side and
 * ends level with it at 200; move both pairs together.
 */
const headPicture = { x: 60, y: 50, w: 150, h: 150 } as const;
/**
 * Gives the background of one condition row; just `y` differs, so the rows keep the same edges and
 * height. 450 gives a row down to 534 and 550 one down to 634, with 16 between them. The texts are
 * not children of the row but siblings with their own coordinates, so a row that is moved leaves
 * them behind: `n17` to `n19` go with the first, `n20` to `n25` with the second. The second row
 * holds two lines, at 554 and 592, the lower ending at 630, so a height under 80 would let it
 * stick out.
 */
const condition = (y: number) => ({ x: 50, y, w: 620, h: 84, skin: 'row' }) as const;

/** Red packets that add money to a balance, and the gears in which it is withdrawn. */
export const cashBack = {
  RedPacketRewardCom: {
    size: [720, 1040],
    children: [
      ['back', 'shape', { ...frame, skin: 'panel' }],
      ['n0', 'loader', { x: 30, y: 20, right: 30, h: 210, fit: 'cover', skin: 'well' }],
      ['n1', 'loader', headPicture],
      ['n2', 'loader', headPicture],
      ['n3', 'loader', { x: 200, y: 110, w: 90, h: 90 }],
      ['n4', 'loader', { x: 200, y: 110, w: 90, h: 90 }],
      ['n5', 'button', { right: 94, y: 14, w: 56, h: 56, skin: 'help', text: '?' }],
      ['n6', 'button', closeCorner],
      ['n7', 'CommonCom/CashTab', { x: 50, y: 244 }],
      ['n8', 'CommonCom/CashTab', { x: 370, y: 244 }],
      ['n9', 'AppPreload/Button', oneButton],
      ['n10', 'list', { x: 50, y: 376, w: 620, h: 460, item: 'CommonCom/CashPacket', columns: 4, gap: 10, align: 'center' }],
      ['n11', 'list', { x: 50, y: 330, w: 620, h: 90, item: 'CommonCom/CashGear', flow: 'right', gap: 10, align: 'center' }],
      ['n12', 'list', { x: 50, y: 676, w: 620, h: 120, ...rewardRow }],
      ['n15', 'shape', condition(450)],
      ['n17', 'text', { x: 70, y: 450, w: 200, h: 84, skin: 'soft' }],
      ['n18', 'text', { x: 280, y: 450, w: 150, h: 84, skin: 'gold', align: 'right' }],
      ['n19', 'text', { x: 440, y: 450, w: 100, h: 84 }],
      ['n16', 'shape', condition(550)],
      ['n20', 'text', { x: 70, y: 554, w: 200, h: 36, skin: 'soft' }],
      ['n21', 'text', { x: 70, y: 592, w: 200, h: 38 }],
      ['n22', 'text', { x: 280, y: 554, w: 200, h: 36, skin: 'soft' }],
      ['n23', 'text', { x: 280, y: 592, w: 150, h: 38, skin: 'gold', align: 'right' }],
      ['n24', 'text', { x: 440, y: 592, w: 80, h: 38 }],
      ['n25', 'rich', { x: 520, y: 592, w: 140, h: 38, align: 'right' }],
      ['n26', 'rich', { x: 50, y: 842, w: 620, h: 44, skin: 'heading', align: 'center' }],
      ['n27', 'rich', { x: 50, y: 888, w: 620, h: 40, align: 'center' }],
      ['n28', 'rich', { x: 50, y: 324, w: 620, h: 44, align: 'center' }],
    ],
    controllers: [['type', 'packets', 'gears']],
    gears: [
      { on: 'type', page: 0, child: ['n2', 'n4', 'n11', 'n12'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n1', 'n3', 'n10', 'n28'], set: { visible: false } },
    ],
  },
  CashTab: {
    kind: 'button',
    size: [300, 66],
    children: [...titled('bg', 'title', 'tab'), ['n3', 'shape', redPoint]],
    controllers: [['chosen', 'no', 'yes']],
    gears: [{ on: 'chosen', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  CashPacket: {
    size: [146, 220],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'packet' }],
      ['n1', 'text', { x: 4, y: 8, w: 138, h: 32, size: 18, align: 'center' }],
      ['n4', 'text', { x: 4, y: 108, w: 138, h: 44, skin: 'title', align: 'center' }],
      ['n3', 'text', { x: 4, y: 152, w: 138, h: 28, size: 18, align: 'center' }],
      ['n2', 'text', { x: 4, y: 182, w: 138, h: 30, skin: 'gold', size: 18, align: 'center' }],
      ['got', 'shape', { center: 'x', y: 44, w: 64, h: 64, skin: 'tick', visible: false }],
    ],
    controllers: [
      ['c1', 'first', 'later'],
      ['c2', 'closed', 'opened'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'n1', set: { alpha: 0.7 } },
      { on: 'c2', page: 1, child: 'got', set: { visible: true } },
      { on: 'c2', page: 1, child: 'n0', set: { alpha: 0.5 } },
    ],
  },
  CashGear: {
    size: [196, 86],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['n1', 'text', { x: 20, y: 0, w: 80, h: 86, skin: 'title', align: 'right' }],
      ['title', 'text', { x: 106, y: 0, w: 64, h: 86, skin: 'name' }],
      ['n3', 'shape', redPoint],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 1, child: 'n0', set: { skin: 'tabChosen' } }],
  },
} as const satisfies Components;
