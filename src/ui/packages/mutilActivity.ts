/*
 * Describes the welfare hub and the pages for cards, funds, offers and returns as layout data,
 * handed to definePackage once when the module loads. A component lists its children as name, kind
 * and placement; controllers name its pages, and gears change children on a given page. Lists and
 * nested parts refer to components by strings such as 'mutilActivity/Item', so a key and the
 * strings that name it have to change together. The hub's welfare slot is 692 wide, and so are the
 * card, fund and offer pages. Body is read from PageNewActivity while this module is evaluated, so
 * that module has to be evaluated first and must not import this one in a circle.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { PageNewActivity } from './PageNewActivity';
import { vista } from './parts';
import { headButton, itemRow, rewardRow, rowButton, unseen } from './places';

/** A picture with what the offers are about and how long they last, over their list. */
const offers = <const Picture extends string, const Item extends string>(picture: Picture, item: Item) =>
  ({
    size: [692, 1000],
    children: [
      [picture, 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['items', 'list', { x: 10, y: 250, w: 672, bottom: 10, item, gap: 8, virtual: true }],
      ['timer', 'rich', { x: 24, y: 190, w: 644, h: 40, skin: 'gold' }],
      ['desc', 'rich', { x: 24, y: 20, w: 644, h: 150, wrap: true }],
    ],
  }) as const;

/**
 * Gears count pages from zero, in the order written after the controller's name. In bg, page 0
 * 'welfare' hides activity, and page 1 'activity' hides welfare and the backdrop; a page name
 * inserted in front would shift both gears to the wrong page. Item swaps btn for gou on page 2
 * 'claimed', while its gears treat pages 0 and 1 alike. In ZandroPage, 'claim' hides n5 and leaves
 * n3 centred at (692 - 270) / 2 = 211. On 'bind', n5 covers 60 to 330 and n3 moves to 362, ending
 * at 632, so 60 stays free on both sides.
 */
export const mutilActivity = definePackage('mutilActivity', 'zhygbvxt', {
  /** The welfare hub. */
  bg: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('welfare'),
      ['welfare', 'component', { x: 14, y: 244, w: 692, bottom: 20 }],
      // An activity leaves the room for the entries by itself.
      ['activity', 'component', { fill: true }],
      ['theActivities', 'list', { x: 10, y: 104, w: 700, h: 132, item: 'PageNewActivity/iconItem', flow: 'right', gap: 6 }],
      ['downs', 'list', { x: 0, bottom: 4, w: 720, h: 104, item: 'mutilActivity/down', flow: 'right', gap: 0, align: 'center' }],
    ],
    controllers: [['type', 'welfare', 'activity']],
    gears: [
      { on: 'type', page: 0, child: 'activity', set: { visible: false } },
      { on: 'type', page: 1, child: ['welfare', 'vista'], set: { visible: false } },
    ],
  },
  down: {
    size: [120, 100],
    children: [
      ['icon', 'loader', { center: 'x', y: 8, w: 76, h: 76 }],
      ['n8', 'shape', { x: -1, y: 10, w: 2, h: 80, skin: 'line', touchable: false }],
      ['n9', 'shape', unseen],
      ['n10', 'shape', { fill: true, skin: 'footChosen', visible: false, touchable: false }],
      ['n11', 'shape', unseen],
      ['redPoint', 'shape', { right: 14, y: 8, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'up', 'down']],
    gears: [{ on: 'c1', page: 1, child: 'n10', set: { visible: true } }],
  },
  JumpCom: {
    size: [672, 90],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'rowOwn' }],
      ['icon', 'loader', { x: 16, y: 13, w: 64, h: 64 }],
      ['name', 'text', { x: 96, y: 0, w: 500, h: 90, skin: 'name', valign: 'middle', wrap: true }],
      ['arrow', 'shape', { right: 20, center: 'y', w: 40, h: 40, skin: 'arrow' }],
    ],
  },
  // Subscriptions and cards

  SubscribePage: {
    size: [692, 920],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['well', 'shape', { x: 0, y: 230, w: 692, h: 590, skin: 'row' }],
      ['conds', 'list', { x: 30, y: 250, w: 632, h: 170, item: 'mutilActivity/SubscribeText', gap: 8 }],
      ['rewards', 'list', { x: 20, y: 430, w: 652, h: 110, ...rewardRow }],
      ['recovery', 'AppPreload/Button', { x: 0, bottom: 20, w: 180, h: 62, skin: 'buttonBlue' }],
      ['setting', 'AppPreload/Button', { right: 0, bottom: 20, w: 180, h: 62, skin: 'buttonBlue' }],
      ['buy', 'AppPreload/Button', { center: 'x', bottom: 16, w: 300, h: 70 }],
      ['content', 'mutilActivity/SubscribeContent', { x: 20, y: 560 }],
      ['title', 'text', { x: 24, y: 14, w: 644, h: 60, skin: 'big', align: 'center' }],
      ['cd', 'rich', { center: 'x', bottom: 28, w: 300, h: 44, size: 26, align: 'center' }],
    ],
    controllers: [['type', 'none', 'purchase', 'subscription']],
    gears: [{ on: 'type', page: [0, 1], child: 'setting', set: { visible: false } }],
  },
  SubscribeText: {
    size: [632, 34],
    children: [
      ['star', 'shape', { x: 0, y: 2, w: 26, h: 26, skin: 'star' }],
      ['title', 'rich', { x: 40, y: 0, w: 590, size: 24, wrap: true }],
    ],
  },
  SubscribeContent: {
    size: [652, 240],
    scroll: 'down',
    children: [['content', 'rich', { x: 0, y: 0, w: 652, skin: 'soft', wrap: true }]],
  },
  LifeCard: {
    size: [692, 900],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['rim', 'shape', { fill: true, skin: 'rim', touchable: false }],
      ['bg1', 'shape', { x: 30, y: 300, right: 30, h: 170, skin: 'well' }],
      ['bg2', 'shape', { x: 30, y: 530, right: 30, h: 170, skin: 'well' }],
      ['dailyRewards', 'list', { x: 46, y: 346, w: 600, h: 112, ...rewardRow }],
      ['extraRewards', 'list', { x: 46, y: 576, w: 600, h: 112, ...rewardRow }],
      ['arrow', 'shape', { center: 'x', y: 480, w: 40, h: 40, skin: 'arrowDown' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 40, w: 306, h: 72 }],
      ['help', 'button', { right: 20, y: 20, w: 66, h: 66, skin: 'help', text: '?' }],
      ['day', 'text', { x: 60, y: 120, w: 572, h: 110, skin: 'big', size: 64, align: 'center' }],
      ['rewardTitle', 'text', { x: 46, y: 306, w: 600, h: 36, skin: 'heading', align: 'center' }],
      ['rewardTitle2', 'text', { x: 46, y: 536, w: 600, h: 36, skin: 'heading', align: 'center' }],
      ['desc', 'rich', { x: 46, y: 716, w: 600, h: 60, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  GloryMonthCardMain: {
    size: [692, 920],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['jump', 'mutilActivity/JumpCom', { x: 10, y: 226, visible: false }],
      ['rewards', 'list', { x: 10, y: 232, w: 672, h: 680, item: 'mutilActivity/Item', gap: 8, virtual: true }],
      ['desc', 'rich', { x: 24, y: 20, w: 400, h: 110, skin: 'name', wrap: true }],
      ['recharge', 'AppPreload/Button', { ...headButton, visible: false }],
    ],
  },
  Item: {
    size: [672, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['list', 'list', { x: 190, y: 12, w: 310, h: 106, ...itemRow }],
      ['gou', 'shape', { right: 64, center: 'y', w: 60, h: 60, skin: 'tick', visible: false }],
      ['btn', 'AppPreload/Button', rowButton],
      ['desp', 'rich', { x: 16, y: 0, w: 166, h: 130, skin: 'heading', size: 20, valign: 'middle', wrap: true }],
    ],
    controllers: [['type', '0', 'open', 'claimed']],
    gears: [
      { on: 'type', page: 2, child: 'btn', set: { visible: false } },
      { on: 'type', page: 2, child: 'gou', set: { visible: true } },
    ],
  },
  LuxuryFund: {
    size: [692, 920],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['items', 'list', { x: 10, y: 232, w: 672, bottom: 6, item: 'mutilActivity/Item', gap: 8, virtual: true }],
      ['desc', 'rich', { x: 24, y: 20, w: 400, h: 110, skin: 'name', wrap: true }],
      ['preview', 'button', { right: 20, y: 20, w: 66, h: 66, skin: 'help', text: '?' }],
      ['buy', 'AppPreload/Button', { ...headButton, visible: false }],
    ],
  },
  // Offers and returns

  CommonGiftPage: offers('bg', 'mutilActivity/Body'),
  DevEveryWeekPage: offers('bg', 'mutilActivity/Body'),
  Page: offers('nav', 'mutilActivity/Item'),
  Body: PageNewActivity.components.MissionRow,
  /** Gives back what was missed. */
  ResBackPage: {
    size: [692, 1000],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ['items', 'list', { x: 10, y: 210, w: 672, bottom: 96, item: 'mutilActivity/ResBackItem', gap: 8, virtual: true }],
      ['foot', 'shape', { x: 10, right: 10, bottom: 0, h: 90, skin: 'row' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 11, w: 460, h: 68, skin: 'buttonBlue' }],
      ['time', 'rich', { x: 24, y: 150, w: 644, h: 40, skin: 'gold' }],
      ['desc', 'rich', { x: 24, y: 20, w: 380, h: 120, wrap: true }],
    ],
  },
  ResBackItem: {
    size: [672, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rewards', 'list', { x: 18, y: 56, w: 306, h: 106, ...itemRow }],
      ['part', 'AppPreload/Button', { right: 210, bottom: 16, w: 130, h: 62, skin: 'buttonBlue' }],
      ['all', 'AppPreload/Button', { right: 12, bottom: 16, w: 190, h: 62 }],
      ['title', 'rich', { x: 18, y: 8, w: 400, h: 42, skin: 'name' }],
    ],
  },
  ZandroPage: {
    size: [692, 900],
    children: [
      ['back', 'shape', { fill: true, skin: 'card' }],
      ['n0', 'loader', { x: 20, y: 20, right: 20, h: 380, fit: 'cover', skin: 'well' }],
      ['n4', 'rich', { x: 40, y: 420, w: 612, h: 110, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['n1', 'shape', { x: 20, y: 550, right: 20, h: 170, skin: 'well' }],
      ['n2', 'list', { x: 36, y: 582, w: 620, h: 112, ...rewardRow }],
      ['n5', 'AppPreload/Button', { x: 60, y: 770, w: 270, h: 68, skin: 'buttonBlue' }],
      ['n3', 'AppPreload/Button', { x: 211, y: 770, w: 270, h: 68 }],
    ],
    controllers: [['button', 'claim', 'bind']],
    gears: [
      { on: 'button', page: 0, child: 'n5', set: { visible: false } },
      { on: 'button', page: 1, child: 'n3', set: { x: 362 } },
    ],
  },
});

/**
 * This augments the kit's module instead of declaring a new one, which works because the imports
 * at the top make this file a module itself. The path has to resolve to the same file as the
 * import of definePackage; if the kit moves, both paths change together. The block exists for the
 * type checker alone and is erased before the program runs, so removing it would change no
 * behaviour at run time, but code that looks the package up through Packages would lose its type.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so this adds one member to Packages and leaves those
  // declared elsewhere in place; a type alias could not be reopened this way. Two declarations may
  // repeat a property only with an identical type, otherwise the compiler reports an error, so
  // each package needs a key of its own.
  interface Packages {
    /**
     * The key is spelled like the first argument of definePackage and like the prefix in strings
     * such as 'mutilActivity/down', so renaming the package means changing these places together.
     * Taking typeof the constant derives the type from the call above: a component added there
     * needs no second description here. It is a type query, so it reads no value and the order of
     * evaluation does not matter to it.
     */
    mutilActivity: typeof mutilActivity;
  }
}
