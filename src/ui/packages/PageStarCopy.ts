/*
 * Describes, as nested data, a ring of maze cards with its entry button, the map of a maze with
 * its event list and pop-up notices, and the sheets for buffs and items. The ring is sized from
 * the constants below, so that its middle card sits in the centre of a 720 wide page. Using code
 * sets a controller's page, and gears then show, hide or restyle children; it also fills the
 * lists, pictures and texts. PageWarTeam is imported without a name because the map places its
 * SkipSwitch by string, so the import is needed although it looks unused.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageWarTeam';
import { listSheet, titled } from './parts';
import { frame, oneButton, shade, spot } from './places';

/**
 * Has to equal the width that StarCopyCardCom and MazePicture write out as 444, because neither
 * reads this constant. The list takes step minus width as its gap: 384 - 444 = -60, so
 * neighbouring cells overlap by 60. Changing only this number would break the step: with 464 here
 * the gap would be -80, and cards still 444 wide would lie 364 apart instead of 384.
 */
const CARD_WIDTH = 444;
/** From one card of the ring to the next. Those at the sides are shrunk, so they may overlap. */
export const CARD_STEP = 384;
/**
 * Room for the middle card and one step to either side: 444 + 2 * 384 = 1212. This is wider than
 * the page, so MazeRing starts the list at (720 - 1212) / 2 = -246. Unscrolled, the cells begin at
 * -246, 138 and 522; the middle one covers 138 to 582, whose centre is 360, the middle of the
 * page. MazePicture lies inside the cell with its pivot in the middle, so it can be scaled without
 * changing the cell that the list lays out.
 */
const RING_WIDTH = CARD_WIDTH + 2 * CARD_STEP;
/**
 * Spread into the line under the map's title, the Hint text, n1 of MapTips and the NewBuff
 * description, after their boxes, so a key added here would win over the same key written before
 * it. MazePicture writes the same three settings out itself and does not follow a change made
 * here.
 */
const centred = { align: 'center', valign: 'middle', wrap: true } as const;
/**
 * The chest and the gem of an EventCard share this box, and (128 - 72) / 2 = 28 centres it in the
 * height of the card. Both start hidden because the gears of c1 only turn them on, the chest on
 * page 2 and the gem on page 3. Visible from the start, they would lie on top of each other on
 * pages 0 and 1.
 */
const eventSign = { x: 30, y: 28, w: 72, h: 72, visible: false } as const;
/**
 * The same box as the star of StargazeNodeCom, so a chest or gem takes its exact place. Event
 * pages 1 to 3 hide the star; page 2 shows the chest, page 3 the gem and page 1 neither. The
 * controller c1 works apart from this: its question mark on page 3 is a skin of the star and stays
 * unseen unless event is 0, and its fading on page 0 touches disc and star but not these two
 * signs.
 */
const nodeSign = { x: 25, y: 25, w: 50, h: 50, visible: false } as const;

/**
 * In MapTips the gears list the pages on which a child is hidden, so a new page must join each of
 * those lists, or it would show everything at once. On page 1, for example, shade, paper, n2 and
 * n4 remain; on page 2 just n3. MazeButton turns grey on page 5, so removing one of its unused
 * pages would shift that number. The map's event list is 264 high, exactly two items of 128 and a
 * gap of 8. EventItem wraps its card so that the slide from -680 or 680 moves the card, not the
 * cell placed by the list.
 */
export const PageStarCopy = definePackage('PageStarCopy', 'starcpy1', {
  /** The star maze: mazes to turn through, and the way in. */
  StarCopyMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'PageStarCopy/Backdrop', { fill: true }],
      ['n2', 'PageStarCopy/Rays', { center: 'x', y: 330, sinks: 0.5 }],
      ['n1', 'PageStarCopy/MazeRing', { x: 0, y: 180, sinks: 0.5 }],
      ['n3', 'PageStarCopy/MazeButton', { center: 'x', bottom: 60 }],
      ['n4', 'PageStarCopy/TicketBox', { x: 24, bottom: 64 }],
      ['n5', 'PageStarCopy/MenuButton', { right: 20, bottom: 54 }],
      ['n6', 'AppPreload/Button', { right: 20, y: 96, w: 200, h: 52, skin: 'buttonBlue' }],
    ],
  },
  Backdrop: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', endless: true, skin: 'page' }]] },
  Rays: {
    size: [600, 600],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }],
      ['n1', 'loader', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }],
    ],
  },
  MazeRing: {
    size: [720, 860],
    opaque: false,
    children: [
      [
        'n0',
        'list',
        {
          x: (720 - RING_WIDTH) / 2,
          y: 0,
          w: RING_WIDTH,
          h: 860,
          item: 'PageStarCopy/StarCopyCardCom',
          flow: 'right',
          gap: CARD_STEP - CARD_WIDTH,
          virtual: true,
        },
      ],
    ],
  },
  StarCopyCardCom: { size: [444, 834], opaque: false, children: [['n0', 'PageStarCopy/MazePicture', { x: 0, y: 0, pivot: [0.5, 0.5] }]] },
  MazePicture: {
    size: [444, 834],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'text', { x: 20, y: 620, w: 404, h: 60, skin: 'title', align: 'center' }],
      ['n2', 'rich', { x: 20, y: 690, w: 404, h: 110, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  MazeButton: {
    kind: 'button',
    size: [306, 72],
    children: titled('bg', 'title'),
    controllers: [['c1', '0', 'active', '2', '3', '4', 'disabled']],
    gears: [{ on: 'c1', page: 5, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  TicketBox: {
    size: [180, 64],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { x: 71, y: 32, w: 28, h: 28, skin: 'plus' }],
      ['n2', 'text', { x: 10, y: 4, w: 130, h: 28, skin: 'small' }],
      ['n3', 'rich', { x: 10, y: 30, w: 130, h: 30, skin: 'number' }],
    ],
  },
  MenuButton: {
    kind: 'button',
    size: [110, 120],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84, skin: 'round' }],
      ['menuName', 'text', { x: 0, y: 90, w: 110, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },

  StarCopyMapCom: {
    size: [720, 1280],
    children: [
      // It lies behind a notch, too.
      ['n0', 'loader', { x: 0, y: -100, w: 720, bottom: 0, fit: 'cover', endless: true }],
      ['n10', 'PageStarCopy/BossView', { x: 0, y: 210, w: 720, bottom: 490, visible: false }],
      ['n1', 'PageStarCopy/MapPane', { x: 0, y: 210, w: 720, bottom: 490 }],
      ['n5', 'text', { center: 'x', y: 22, w: 480, h: 52, skin: 'title', align: 'center' }],
      ['n6', 'rich', { x: 20, y: 76, right: 20, h: 40, ...centred }],
      ['n2', 'button', { right: 20, y: 20, w: 60, h: 60, skin: 'close', text: '×' }],
      ['n3', 'PageStarCopy/BuffStrip', { x: 20, y: 126 }],
      ['well', 'shape', { x: 10, bottom: 196, right: 10, h: 284, skin: 'toast' }],
      ['n9', 'PageStarCopy/Hint', { x: 20, bottom: 238 }],
      ['n8', 'list', { x: 20, bottom: 206, right: 20, h: 264, item: 'PageStarCopy/EventItem', gap: 8 }],
      ['n12', 'PageStarCopy/Radar', { center: 'x', bottom: 210, visible: false }],
      ['n11', 'AppPreload/Button', { center: 'x', bottom: 114, w: 306, h: 66 }],
      ['n4', 'PageStarCopy/MapButtons', { x: 20, bottom: 28 }],
      ['switch', 'PageWarTeam/SkipSwitch', { right: 20, bottom: 34 }],
      ['n7', 'PageStarCopy/MapTips', { fill: true }],
    ],
    controllers: [
      ['has', 'no', 'yes'],
      ['next', 'no', 'yes'],
    ],
    gears: [
      { on: 'has', page: 1, child: 'n9', set: { visible: false } },
      { on: 'next', page: 0, child: 'n11', set: { visible: false } },
    ],
  },
  MapPane: { size: [720, 580], scroll: 'both', children: [] },
  BossView: {
    size: [720, 580],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover' }],
      // The boss hovers over it.
      ['circle', 'loader', { x: 110, y: 262, w: 500, h: 140, url: 'res/ui/fazhen_bg.png', touchable: false }],
      ['n2', 'component', spot(360, 400)],
    ],
  },
  StargazeNodeCom: {
    size: [100, 100],
    children: [
      ['glow', 'shape', { x: -30, y: -30, w: 160, h: 160, skin: 'glow', visible: false, touchable: false }],
      ['disc', 'shape', { x: 6, y: 6, w: 88, h: 88, skin: 'round' }],
      ['star', 'shape', { x: 25, y: 25, w: 50, h: 50, skin: 'star' }],
      ['box', 'shape', { ...nodeSign, skin: 'chest' }],
      ['stone', 'shape', { ...nodeSign, skin: 'gem' }],
      ['n2', 'CommonCom/ItemIconCom', { x: 15, y: 15, scale: 0.66, touchable: false }],
      ['here', 'shape', { x: 28, y: -40, w: 44, h: 44, skin: 'arrowDown', visible: false }],
    ],
    controllers: [
      ['c1', 'dark', 'explored', 'current', 'reachable'],
      ['event', 'none', 'monster', 'box', 'stone'],
    ],
    gears: [
      { on: 'c1', page: 0, child: ['disc', 'star'], set: { alpha: 0.3 } },
      { on: 'c1', page: 2, child: 'here', set: { visible: true } },
      { on: 'c1', page: 3, child: 'glow', set: { visible: true } },
      { on: 'c1', page: 3, child: 'star', set: { skin: 'question' } },
      { on: 'event', page: [1, 2, 3], child: 'star', set: { visible: false } },
      { on: 'event', page: 2, child: 'box', set: { visible: true } },
      { on: 'event', page: 3, child: 'stone', set: { visible: true } },
    ],
  },
  StargazeLinkCom: {
    size: [100, 6],
    children: [['line', 'shape', { fill: true, skin: 'white' }]],
    controllers: [['light', 'dark', 'lit']],
    gears: [{ on: 'light', page: 0, child: 'line', set: { alpha: 0.2 } }],
  },
  BuffStrip: {
    size: [680, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n3', 'text', { x: 16, y: 0, w: 140, h: 76, skin: 'heading' }],
      ['n2', 'list', { x: 164, y: 6, right: 60, h: 64, item: 'PageStarCopy/BuffIcon', flow: 'right', gap: 8, touchable: false }],
      ['n1', 'shape', { right: 14, y: 20, w: 36, h: 36, skin: 'magnifier' }],
    ],
  },
  BuffIcon: {
    size: [64, 64],
    children: [
      ['icon', 'loader', { fill: true }],
      ['negative', 'shape', { right: 0, bottom: 0, w: 30, h: 30, skin: 'skull' }],
    ],
  },
  MapButtons: {
    size: [380, 62],
    children: [
      ['n1', 'AppPreload/Button', { x: 0, y: 0, w: 180, h: 62, skin: 'buttonBlue' }],
      ['n2', 'AppPreload/Button', { x: 200, y: 0, w: 180, h: 62, skin: 'buttonBlue' }],
    ],
  },
  Hint: {
    size: [680, 200],
    children: [
      ['picture', 'loader', { center: 'x', y: 0, w: 130, h: 130 }],
      ['text', 'text', { x: 0, y: 140, w: 680, h: 60, skin: 'soft', ...centred }],
    ],
  },
  Radar: {
    size: [240, 250],
    children: [
      ['glow', 'shape', { x: 20, y: 0, w: 200, h: 200, skin: 'glow' }],
      ['needle', 'shape', { x: 50, y: 30, w: 140, h: 140, skin: 'refresh', pivot: [0.5, 0.5] }],
      ['n2', 'text', { x: 0, y: 204, w: 240, h: 40, skin: 'heading', align: 'center' }],
    ],
    transitions: [['t0', { steps: [{ child: 'needle', ms: 600, rotation: [0, 360], label: 'dura' }] }]],
  },
  EventItem: {
    size: [680, 128],
    children: [['n0', 'PageStarCopy/EventCard', { x: 0, y: 0 }]],
    transitions: [
      ['t0', { steps: [{ child: 'n0', ms: 250, x: [-680, 0] }] }],
      ['t1', { steps: [{ child: 'n0', ms: 250, x: [680, 0] }] }],
    ],
  },
  EventCard: {
    size: [680, 128],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch' }],
      ['box', 'shape', { ...eventSign, skin: 'chest' }],
      ['stone', 'shape', { ...eventSign, skin: 'gem' }],
      ['n4', 'CommonCom/ItemIconCom', { x: 14, y: 11, touchable: false }],
      ['name', 'text', { x: 136, y: 16, w: 360, h: 40, skin: 'heading' }],
      ['desc', 'text', { x: 136, y: 60, w: 360, h: 56, skin: 'soft', wrap: true }],
      ['n2', 'PageStarCopy/MazeButton', { right: 16, y: 32, w: 156, h: 64 }],
    ],
    controllers: [['c1', 'none', 'monster', 'box', 'stone']],
    gears: [
      { on: 'c1', page: 2, child: 'box', set: { visible: true } },
      { on: 'c1', page: 3, child: 'stone', set: { visible: true } },
    ],
  },
  MapTips: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['shade', 'shape', shade],
      ['paper', 'shape', { x: 40, y: 460, right: 40, h: 300, skin: 'panel', touchable: false, sinks: 0.5 }],
      ['n1', 'text', { x: 80, y: 480, right: 80, h: 260, color: '#8fd8ff', size: 28, ...centred, touchable: false, sinks: 0.5 }],
      ['n2', 'PageStarCopy/NewBuff', { x: 60, y: 480, touchable: false, sinks: 0.5 }],
      ['n3', 'PageStarCopy/BlockedWarning', { x: 0, y: 748, touchable: false, sinks: 1 }],
      ['n4', 'text', { x: 60, y: 764, right: 60, h: 36, skin: 'soft', align: 'center', touchable: false, sinks: 0.5 }],
      ['n5', 'PageStarCopy/StagePassed', { x: 100, y: 300, sinks: 0.5 }],
    ],
    controllers: [['tip', 'none', 'newBuff', 'blocked', 'blue', 'stagePassed']],
    gears: [
      { on: 'tip', page: [0, 2], child: 'shade', set: { visible: false } },
      { on: 'tip', page: [0, 2, 4], child: ['paper', 'n4'], set: { visible: false } },
      { on: 'tip', page: [0, 1, 2, 4], child: 'n1', set: { visible: false } },
      { on: 'tip', page: [0, 2, 3, 4], child: 'n2', set: { visible: false } },
      { on: 'tip', page: [0, 1, 3, 4], child: 'n3', set: { visible: false } },
      { on: 'tip', page: [0, 1, 2, 3], child: 'n5', set: { visible: false } },
    ],
  },
  NewBuff: {
    size: [600, 260],
    children: [
      ['heading', 'text', { x: 0, y: 10, w: 600, h: 52, skin: 'title', align: 'center' }],
      ['icon', 'PageStarCopy/BuffIcon', { x: 252, y: 72, scale: 1.5 }],
      ['desc', 'text', { x: 20, y: 180, right: 20, h: 70, ...centred }],
    ],
  },
  BlockedWarning: {
    size: [720, 48],
    children: [
      ['bg', 'shape', { x: 160, y: 0, w: 400, h: 48, skin: 'buttonRed' }],
      ['text', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },
  StagePassed: {
    size: [520, 660],
    children: [
      ['n1', 'component', spot(0, -130)], // for the effect above the picture this counts twice
      ['n3', 'loader', { x: 80, y: 120, w: 360, h: 360 }],
      ['n5', 'text', { x: 0, y: 490, w: 520, h: 56, skin: 'title', align: 'center' }],
      ['n4', 'AppPreload/Button', oneButton],
    ],
    transitions: [['t0', { steps: ['n3', 'n5', 'n4'].map(child => ({ child, ms: 400, alpha: [0, 1] as const })) }]],
  },

  StarCopyBuffCom: { size: [720, 700], children: listSheet('well', 'list', 'PageStarCopy/BuffRow') },
  BuffRow: {
    size: [644, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'PageStarCopy/BuffIcon', { x: 16, y: 16 }],
      ['desc', 'text', { x: 100, y: 8, right: 16, h: 80, valign: 'middle', wrap: true }],
    ],
  },
  StarCopyBagCom: {
    size: [720, 320],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 46, y: 136, right: 46, h: 120, item: 'PageStarCopy/StuffIcon', flow: 'right', gap: 40, align: 'center' }],
    ],
  },
  StuffIcon: {
    size: [110, 110],
    children: [
      ['quality', 'loader', { fill: true }],
      ['icon', 'loader', { x: 10, y: 10, w: 90, h: 90 }],
      ['count', 'rich', { x: 4, bottom: 4, right: 8, h: 30, skin: 'number', align: 'right' }],
    ],
  },
  StarCopyUseCom: {
    size: [720, 500],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['stuff', 'PageStarCopy/StuffIcon', { x: 56, y: 108 }],
      ['stuffName', 'text', { x: 190, y: 138, right: 56, h: 50, skin: 'heading', color: '#D83DD9' }],
      ['note', 'text', { x: 56, y: 240, right: 56, h: 36, skin: 'heading' }],
      ['desc', 'text', { x: 56, y: 284, right: 56, h: 90, color: '#8db8e0', wrap: true }],
      ['use', 'AppPreload/Button', oneButton],
    ],
  },
});

/**
 * Matters to the type checker alone. Code that looks a package up through Packages can compile
 * without loading this file at run time, so something still has to import it for the definition to
 * be evaluated.
 */
declare module '../../platform/kit/package' {
  // Adds a single property and leaves the interface open, so the packages imported above can add
  // their own without being mentioned here.
  interface Packages {
    /**
     * Follows the object above by inference, so a component added there needs no edit here, as far
     * as definePackage carries it in its return type. CARD_STEP is not part of this entry and has
     * to be imported by name.
     */
    PageStarCopy: typeof PageStarCopy;
  }
}
