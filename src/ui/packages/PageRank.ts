/*
 * Lays out a ranking page with tabs, a zone selector, a virtual list of places and the player's
 * own row, along with the small components these rows use. Both kinds of row spread the same
 * rowParts and rowGears and carry their own type controller, whose page picks the layout for the
 * kind of ranking. Parts that belong to certain layouts begin hidden and are revealed by gears, so
 * several can share one spot. To make the two rows match, the code that fills the page has to set
 * type on the list's rows and on the player's row alike.
 */
import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { alike } from './parts';
import { redPoint, unseen } from './places';

// A row of the list and the player's own row look alike; five of their parts have other names.
const hidden = { visible: false } as const;
/**
 * Place of the main figure at the right of a row. Three parts in each row use it: n2 in both, n13
 * and n16 in RankItem, n3 and n14 in myRankItem. They lie on top of one another, which works
 * because they begin hidden and their gears answer different pages: 0, 10 and 12 for n2, 8 for the
 * plain text, 5 for the rich one. A new gear must not show two of them on the same page.
 */
const figure = { right: 18, y: 14, w: 190, h: 40, skin: 'heading', align: 'right', ...hidden } as const;
/**
 * GuildWarCom is 560 wide, so from x 120 it ends at 680, inside the row's 690. It covers the space
 * of the head, name and power, and is shown on page 10, where rowGears clears those away.
 */
const war = { x: 120, y: 0, ...hidden } as const;
/**
 * Unlike its neighbours this place is not hidden: no gear here touches the LikeCom, so it stands
 * in every layout unless other code hides it. The part is n14 in RankItem but n12 in myRankItem,
 * where n14 is a rich text, so code written for one row can't reuse its names for the other.
 */
const like = { right: 16, bottom: 14 } as const;
/**
 * Begins hidden and is shown on page 9. The part is n15 in RankItem and n13 in myRankItem; in
 * RankItem n13 is a text.
 */
const score = { right: 16, y: 48, ...hidden } as const;
const rowParts = [
  ['n4', 'list', { x: 112, y: 0, w: 120, h: 134, item: 'PageRank/RankHead', align: 'center', valign: 'middle' }],
  ['blue', 'loader', { x: 214, y: 4, w: 30, h: 30, skin: 'bare' }],
  ['n5', 'text', { x: 246, y: 12, w: 180, h: 34, skin: 'name' }],
  ['n18', 'text', { x: 246, y: 12, w: 240, h: 34, skin: 'name', ...hidden }],
  ['n8', 'loader', { x: 428, y: 12, w: 52, h: 34, skin: 'bare' }],
  ['n6', 'CommonCom/PowerCom', { x: 244, y: 50, w: 190, h: 38 }],
  ['n7', 'CommonCom/zhanmengCom', { x: 246, y: 94 }],
  ['n9', 'text', { right: 18, y: 52, w: 200, h: 34, skin: 'soft', align: 'right', ...hidden }],
  ['n10', 'text', { x: 246, y: 94, w: 300, h: 32, skin: 'soft', ...hidden }],
  ['n11', 'text', { x: 246, y: 94, w: 10, h: 24, ...hidden }],
  ['n27', 'CommonCom/ServerLabelCom', { x: 442, y: 54, w: 76, ...hidden }],
  ['cup', 'shape', { right: 20, y: 14, w: 44, h: 44, skin: 'cup', ...hidden }],
  ['n2', 'text', figure],
  ['n19', 'PageRank/CheerCom', { right: 16, bottom: 12, ...hidden }],
  ['n26', 'PageRank/GradeCom', { right: 24, y: 52, ...hidden }],
  ['n28', 'PageRank/TroyGradeCom', { right: 16, y: 14, ...hidden }],
] as const;
/**
 * The first entry is the controller's name; the pages follow it and count from 0, so arena is 0,
 * god is 3 and extraRank is 12. The gears use these numbers, not the names, so a page put in the
 * middle would shift those after it and show the wrong parts. The entries '4' and '6' hold their
 * places in that count.
 */
const layouts = ['type', 'arena', 'level', 'power', 'god', '4', 'abyss', '6', 'crossGrade', 'stage', 'element', 'guildWar', 'peak', 'extraRank'] as const;
/**
 * Makes a gear that reveals parts on one page or on several. The names are gathered into an array
 * even when there is one: shownOn(3, 'n18', 'n9', 'n10') gives page 3 with those three children
 * and visible set to true. It has an effect only on parts that begin hidden, and in a component
 * that has a controller called type.
 */
const shownOn = (page: number | number[], ...child: string[]) => ({ on: 'type', page, child, set: { visible: true } });
/**
 * Changes common to both rows. On page 3, n18 replaces n5 and n10 replaces n7, while the head and
 * power stay. On page 10 the head, name and power go, leaving room for the guild. There n2 also
 * moves: in its usual place it would span 482 to 672 and lie over the cup at 626 to 670, but from
 * x 430 it ends at 620. n7 is put aside by x and alpha, so these gears leave its visible flag
 * alone. Pages 2, 4 and 6 have no gear here or in the rows and keep the basic look.
 */
const rowGears = [
  shownOn([0, 10, 12], 'n2'),
  shownOn(3, 'n18', 'n9', 'n10'),
  shownOn([1, 7, 11, 12], 'n27'),
  shownOn(7, 'n28'),
  shownOn(10, 'n19', 'cup'),
  { on: 'type', page: 10, child: 'n2', set: { x: 430, y: 16 } },
  shownOn(12, 'n26'),
  { on: 'type', page: [3, 10], child: ['n5', 'n8', 'blue'], set: { visible: false } },
  { on: 'type', page: [3, 10], child: 'n7', set: { x: -1000, alpha: 0 } },
  { on: 'type', page: 10, child: ['n4', 'n6'], set: { visible: false } },
] as const;

/**
 * In RankItem the index controller dresses the leading places: pages 1 to 3 show the badge and
 * whiten the number, and page 1 adds the crown. The badge starts as place1, so only pages 2 and 3
 * change its skin. The number's x of 66 is the badge's middle, 33 + 66 / 2. myRankItem has no
 * index controller and so no such dress. In ScoreCom the mapped skins must keep the order of the
 * ele pages: water is the starting skin, so fire at i 0 belongs to page 1 and dark at i 3 to page
 * 4.
 */
export const PageRank = definePackage('PageRank', 'pk7s2xdk', {
  RankPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['RankChoose', 'list', { x: 15, y: 98, w: 650, h: 52, item: 'PageRank/RankTab', flow: 'right', gap: 6, virtual: true }],
      ['More', 'button', { x: 690, y: 124, w: 44, h: 44, pivot: [0.5, 0.5], anchored: true, skin: 'round', text: '▶' }],
      ['n45', 'text', { x: 15, y: 150, w: 690, h: 32, skin: 'heading', align: 'center' }],
      ['RankList', 'list', { x: 15, y: 183, w: 690, h: 840, item: 'PageRank/RankItem', gap: 6, virtual: true }],
      ['n43', 'text', { x: 60, y: 560, w: 600, h: 60, skin: 'soft', size: 24, align: 'center' }],
      ['myselfItem', 'PageRank/myRankItem', { x: 15, bottom: 120, ...hidden }],
      ['n41', 'shape', { x: 15, bottom: 130, w: 690, h: 76, skin: 'well', ...hidden }],
      ['n42', 'text', { x: 30, bottom: 130, w: 660, h: 76, skin: 'soft', align: 'center', ...hidden }],
      ['n44', 'PageRank/ZoneSelector', { x: 230, y: 183, ...hidden }],
    ],
  },
  RankTab: {
    kind: 'button',
    size: [158, 52],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 5, y: 11, w: 30, h: 30, skin: 'bare' }],
      ['title', 'text', { x: 36, y: 0, w: 100, h: 52, skin: 'name', size: 18, align: 'center' }],
      ['lock', 'shape', { x: 8, y: 10, w: 32, h: 32, skin: 'lock', ...hidden }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['chosen', 'no', 'yes']],
    gears: [{ on: 'chosen', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  ZoneSelector: {
    size: [260, 40],
    opaque: false,
    children: [
      ['drop', 'PageRank/ZoneDrop', { x: 0, y: 40, ...hidden }],
      ['button', 'button', { x: 0, y: 0, w: 260, h: 40, skin: 'buttonBlue' }],
    ],
    controllers: [['show', 'closed', 'open']],
  },
  ZoneDrop: {
    size: [260, 52],
    scroll: 'right',
    children: [['list', 'list', { x: 0, y: 0, w: 260, h: 52, item: 'PageRank/ZoneRow', virtual: true }]],
  },
  ZoneRow: {
    kind: 'button',
    size: [260, 52],
    children: [
      ['bg', 'shape', { fill: true, skin: 'page' }],
      ['title', 'text', { fill: true, skin: 'name', align: 'center' }],
      ['line', 'shape', { x: 12, bottom: 0, right: 12, h: 2, skin: 'line' }],
    ],
  },
  RankItem: {
    size: [690, 134],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['badge', 'shape', { x: 33, y: 24, w: 66, h: 66, skin: 'place1', ...hidden }],
      ['crown', 'shape', { x: 47, y: 0, w: 38, h: 32, skin: 'crown', ...hidden }],
      ['n3', 'text', { x: 66, y: 56, w: 100, h: 56, pivot: [0.5, 0.5], anchored: true, skin: 'title', align: 'center' }],
      ...rowParts,
      ['n17', 'PageRank/GuildWarCom', war],
      ['n13', 'text', figure],
      ['n16', 'rich', figure],
      ['n14', 'PageRank/LikeCom', like],
      ['n15', 'PageRank/ScoreCom', score],
      ['n22', 'loader', { right: 60, y: 10, w: 80, h: 80, skin: 'bare', ...hidden }],
      ['n12', 'text', { right: 16, y: 50, w: 44, h: 36, skin: 'gold', ...hidden }],
      ['n23', 'text', { right: 16, bottom: 10, w: 150, h: 28, skin: 'soft', align: 'center', ...hidden }],
    ],
    controllers: [layouts, ['index', 'other', 'first', 'second', 'third', 'fourth']],
    gears: [
      ...rowGears,
      shownOn(10, 'n17'),
      shownOn(8, 'n13'),
      shownOn(5, 'n16'),
      shownOn(9, 'n15'),
      shownOn(11, 'n22', 'n12', 'n23'),
      { on: 'index', page: [1, 2, 3], child: 'badge', set: { visible: true } },
      { on: 'index', page: [1, 2, 3], child: 'n3', set: { color: '#ffffff' } },
      { on: 'index', page: 1, child: 'crown', set: { visible: true } },
      { on: 'index', page: 2, child: 'badge', set: { skin: 'place2' } },
      { on: 'index', page: 3, child: 'badge', set: { skin: 'place3' } },
    ],
  },
  /** The player's own place, below the ranking. */
  myRankItem: {
    size: [690, 134],
    children: [
      ['bg', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n0', 'text', { x: 10, y: 50, w: 104, h: 56, skin: 'title', align: 'center' }],
      ['n1', 'text', { x: 10, y: 18, w: 104, h: 28, skin: 'soft', align: 'center' }],
      ...rowParts,
      ['n15', 'PageRank/GuildWarCom', war],
      ['n3', 'text', figure],
      ['n14', 'rich', figure],
      ['n12', 'PageRank/LikeCom', like],
      ['n13', 'PageRank/ScoreCom', score],
      ...alike('shape', ['n22', 'n23', 'n24'], unseen),
    ],
    controllers: [layouts],
    gears: [...rowGears, shownOn(10, 'n15'), shownOn(8, 'n3'), shownOn(5, 'n14'), shownOn(9, 'n13')],
  },
  RankHead: {
    size: [120, 134],
    children: [
      ['bg', 'loader', { x: 8, y: 15, w: 104, h: 104, skin: 'card' }],
      ['icon', 'loader', { x: 16, y: 23, w: 88, h: 88 }],
      ['frame', 'loader', { x: 0, y: -5, w: 120, h: 144, skin: 'bare' }],
      ['levelBg', 'shape', { x: 4, y: 98, w: 44, h: 26, skin: 'plate' }],
      ['level', 'text', { x: 4, y: 98, w: 44, h: 26, size: 16, align: 'center' }],
      ['vip', 'text', { x: 50, y: 10, w: 64, h: 22, skin: 'starText', align: 'right' }],
      ['title', 'loader', { x: 0, y: 0, w: 120, h: 26, skin: 'bare' }],
    ],
  },
  /** A grade of the extra rank. */
  GradeCom: {
    kind: 'button',
    size: [76, 76],
    children: [
      ['icon', 'loader', { fill: true, skin: 'bare' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 76, h: 28, skin: 'starText', align: 'center' }],
      ['n2', 'text', { x: 0, bottom: 0, w: 76, h: 28, ...hidden }],
      ['title', 'text', { x: 0, y: 0, w: 76, h: 28, ...hidden }],
    ],
  },
  TroyGradeCom: {
    kind: 'label',
    size: [130, 110],
    children: [
      ['icon', 'loader', { x: 27, y: 0, w: 76, h: 76, skin: 'bare' }],
      ['title', 'text', { x: 0, y: 78, w: 130, h: 30, skin: 'gold', align: 'center' }],
    ],
  },
  /** A guild and its victories in the war of guilds. */
  GuildWarCom: {
    size: [560, 134],
    children: [
      ['medal', 'loader', { x: 0, y: 13, w: 108, h: 108, skin: 'bare' }],
      ['period', 'loader', { x: 72, y: 76, w: 50, h: 50, skin: 'shield' }],
      ['name', 'text', { x: 132, y: 10, w: 260, h: 40, skin: 'title', size: 26 }],
      ['serverBack', 'shape', { x: 132, y: 54, w: 64, h: 30, skin: 'label' }],
      ['server', 'text', { x: 132, y: 54, w: 64, h: 30, skin: 'soft', align: 'center' }],
      ['leader', 'rich', { x: 208, y: 54, w: 230, h: 30 }],
      ['wins', 'text', { x: 132, y: 92, w: 220, h: 30, skin: 'name' }],
    ],
  },
  CheerCom: {
    size: [130, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36, skin: 'heart' }],
      ['num', 'text', { x: 42, y: 0, w: 88, h: 40, skin: 'number' }],
    ],
  },
  LikeCom: {
    size: [120, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 40, h: 40, skin: 'heart' }],
      ['num', 'text', { x: 50, y: 0, w: 66, h: 48, skin: 'number' }],
      ['hint', 'shape', redPoint],
    ],
    controllers: [['state', 'open', 'given']],
    gears: [{ on: 'state', page: 1, child: 'icon', set: { alpha: 0.5 } }],
  },
  ScoreCom: {
    size: [190, 36],
    children: [
      ['sign', 'shape', { x: 40, y: 0, w: 36, h: 36, skin: 'water' }],
      ['num', 'text', { x: 80, y: 0, w: 110, h: 36, skin: 'heading', align: 'right' }],
    ],
    controllers: [['ele', 'water', 'fire', 'wood', 'light', 'dark']],
    gears: ['fire', 'wood', 'light', 'dark'].map((skin, i) => ({ on: 'ele', page: i + 1, child: 'sign', set: { skin } })),
  },
});

/**
 * Adds the package to the kit's interface for the type checker alone; it leaves no code behind at
 * run time.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Both row types are part of this type, so code that takes parts from RankItem and myRankItem
     * has to keep apart names such as n3, which is the place in the first and a figure in the
     * second.
     */
    PageRank: typeof PageRank;
  }
}
