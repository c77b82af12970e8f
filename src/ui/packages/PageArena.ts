/*
 * The arena hall and its entries are laid out here as data, together with the components spread in
 * from crossArena. Hall keeps two lists in one rectangle, and its 'cross' controller decides
 * whether the BigEntry or the SmallEntry list is seen. Each entry holds the parts for all its
 * kinds at once: most optional parts start hidden, and the 'type' controller's gears reveal those
 * that belong to the chosen kind. Further controllers handle the lock, the power, a second line of
 * text and the side on which the texts stand. Small helpers write the repeated gears.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { crossArena } from './arena/cross';
import './CommonCom';
import { pageBack, redPoint } from './places';

/**
 * The starting state of the optional parts, and the counterpart of shown: a gear that sets visible
 * to true makes a difference only if the child is hidden to begin with. Spread it into a child
 * whenever a shown gear is added for it. In Grade, n2 and title are hidden without such a gear, so
 * no controller page brings them up.
 */
const hidden = { visible: false } as const;
/**
 * Both lists of the Hall take this rectangle, so they would cover each other if the 'cross' gears
 * did not hide one as they show the other. The height is 1280 - 300 - 14 = 966: three big entries
 * take 3 * 280 + 2 * 12 = 864, and four small ones 4 * 196 + 3 * 12 = 820, so longer lists have to
 * scroll. The width of 692 is that of both kinds of entry.
 */
const entries = { x: 14, y: 300, w: 692, bottom: 14, gap: 12 } as const;
/**
 * Writes one gear that makes the given children visible on one page or on several. For instance
 * shown('type', [0, 2], 'n2', 'n7', 'n3') gives a single gear with page [0, 2] and the three names
 * as its child array. In CampRow it adds the columns from x 362 on for the 'full' page; the
 * 'short' page ends with the own sign at 356 and so fits the 360 wide list of SmallCamps. The
 * names are typed as plain strings here, so look through these calls when renaming a child or a
 * controller.
 */
const shown = (on: string, page: number | number[], ...child: string[]) => ({ on, page, child, set: { visible: true } });

/** On odd rows a small entry has its texts on the right, and its signs on the left. */
const TEXTS_MOVE = 290;
/**
 * Gives a child another x on page 1 of 'dir' and leaves its y and size alone. Pages 0 and 2 have
 * no such gear, so both keep the x written at the child. The name goes from 22 to 312 and ends at
 * 672, still inside the 692 of the row, while a sign goes to 12; the widest, n5, then ends at 130,
 * well before the texts. A new text or sign in SmallEntry needs its own call, or it stays behind
 * when the row changes sides.
 */
const onTheRight = (child: string, x: number) => ({ on: 'dir', page: 1, child, set: { x } });
/**
 * The pivot in the middle lets a picture be flipped in place: with a scale of -1 across, it turns
 * about x 346 of 692 and still covers the same rectangle, where a pivot at the left edge would
 * throw it out of the row. No gear here does the flipping. SmallEntry and SmallLock share these
 * properties and are of equal size, so their pictures lie exactly over each other, and a flip of
 * one needs the same flip of the other.
 */
const mirrored = { fill: true, pivot: [0.5, 0.5], skin: 'bare' } as const;

/**
 * Each property of a child is left to one controller. In BigEntry, 'type' drives the visibility of
 * gbs, so 'lock' fades it through alpha instead and the two gears do not compete. In SmallEntry,
 * n4 starts visible and is hidden on each type page but 5, so a new type has to be added to that
 * list unless it should show n4. Type 5 shows both n5 and n1, which fits because n5 ends at y 94
 * and n1 begins at 98. crossArena is spread first, so a component of the same name below would
 * replace its one.
 */
export const PageArena = definePackage('PageArena', 'arenacr1', {
  ...crossArena,
  Hall: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['scene', 'loader', { x: 0, y: 0, w: pageBack.w, bottom: 0, fit: 'cover', skin: 'bare' }],
      ['island', 'loader', { x: 230, y: 90, w: 260, h: 260, url: 'res/ui/arena_island.png', touchable: false }],
      ['n0', 'list', { ...entries, item: 'PageArena/BigEntry', virtual: true }],
      ['n1', 'list', { ...entries, item: 'PageArena/SmallEntry', ...hidden }],
    ],
    controllers: [['cross', 'arenas', 'crossServer']],
    gears: [shown('cross', 1, 'n1'), { on: 'cross', page: 1, child: 'n0', set: { visible: false } }],
  },
  BigEntry: {
    size: [692, 280],
    children: [
      ['back', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'loader', { x: 3, y: 3, right: 3, bottom: 3, fit: 'cover', skin: 'bare' }],
      ['name', 'text', { x: 24, y: 14, w: 340, h: 50, skin: 'title', size: 36 }],
      ['stateBg', 'shape', { x: 18, y: 68, w: 380, h: 38, skin: 'toast' }],
      ['n6', 'rich', { x: 28, y: 68, w: 364, h: 38, valign: 'middle' }],
      ['n2', 'PageArena/OwnRank', { x: 18, y: 116, ...hidden }],
      ['n7', 'text', { x: 24, y: 218, w: 104, h: 44, ...hidden }],
      ['n3', 'CommonCom/PowerCom', { x: 136, y: 218, ...hidden }],
      ['n4', 'loader', { x: 220, y: 114, w: 96, h: 96, skin: 'bare', ...hidden }],
      ['n11', 'text', { x: 220, y: 180, w: 96, h: 30, skin: 'starText', size: 22, align: 'center', ...hidden }],
      ['n12', 'PageArena/Stars', { x: 316, y: 146, ...hidden }],
      ['n9', 'loader', { x: 24, y: 122, w: 120, h: 120, skin: 'bare', ...hidden }],
      ['n10', 'rich', { x: 156, y: 144, w: 240, h: 76, skin: 'heading', valign: 'middle', wrap: true, ...hidden }],
      ['gbs', 'PageArena/Statues', { x: 0, y: 0, ...hidden }],
      ['camp', 'PageArena/BigCamps', { x: 18, y: 108, ...hidden }],
      ['lock_2', 'PageArena/Lock', { right: 14, bottom: 16, ...hidden }],
      ['n8', 'shape', { ...redPoint, right: 10, y: 10 }],
    ],
    controllers: [
      ['type', 'arena', 'statue', 'crossArena', 'peak', 'camp', 'plain'],
      ['lock', 'open', 'locked'],
    ],
    gears: [
      shown('type', [0, 2], 'n2', 'n7', 'n3'),
      shown('type', 1, 'gbs'),
      shown('type', 2, 'n4', 'n11', 'n12'),
      shown('type', 3, 'n9', 'n10'),
      shown('type', 4, 'camp'),
      { on: 'type', page: 1, child: 'name', set: { scale: 0.85 } },
      { on: 'type', page: [1, 5], child: 'stateBg', set: { visible: false } },
      shown('lock', 1, 'lock_2'),
      // The lock stands where the holders' names do.
      { on: 'lock', page: 1, child: 'gbs', set: { alpha: 0 } },
      { on: 'lock', page: 1, child: 'n1', set: { saturation: -100 } },
    ],
  },
  OwnRank: {
    size: [180, 92],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['label', 'text', { x: 0, y: 4, w: 180, h: 28, skin: 'soft', align: 'center' }],
      ['n1', 'text', { x: 0, y: 32, w: 180, h: 56, skin: 'title', size: 40, align: 'center' }],
      ['n3', 'text', { x: 0, y: 32, w: 180, h: 56, skin: 'heading', align: 'center' }],
    ],
  },
  Stars: {
    size: [110, 34],
    children: [
      ['n1', 'shape', { x: 0, y: 0, w: 34, h: 34, skin: 'star' }],
      ['n2', 'text', { x: 36, y: 0, w: 74, h: 34, skin: 'number' }],
    ],
  },
  Lock: {
    size: [310, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { x: 8, y: 7, w: 34, h: 34, skin: 'lock' }],
      ['n2', 'text', { x: 46, y: 0, right: 8, h: 48, align: 'center' }],
    ],
  },
  Statues: {
    size: [692, 280],
    children: [
      ['scene', 'component', { fill: true }],
      ['gbs_1', 'PageArena/StatueSlot', { x: 144, y: 66 }],
      ['gbs_0', 'PageArena/StatueSlot', { x: 324, y: 56 }],
      ['gbs_2', 'PageArena/StatueSlot', { x: 504, y: 66 }],
    ],
  },
  StatueSlot: {
    size: [176, 208],
    children: [
      ['model', 'component', { x: -12, y: 0, w: 200, h: 140 }],
      ['bg', 'shape', { x: 0, y: 140, w: 176, h: 68, skin: 'toast' }],
      ['gm', 'loader', { x: -8, y: 118, w: 34, h: 32, skin: 'bare', ...hidden }],
      ['name', 'text', { x: 14, y: 142, w: 148, h: 32, skin: 'name', align: 'center', ...hidden }],
      ['guild', 'CommonCom/zhanmengCom', { x: 4, y: 174, w: 168 }],
      ['empty', 'text', { x: 0, y: 140, w: 176, h: 68, skin: 'soft', align: 'center' }],
    ],
    controllers: [
      ['c1', 'empty', 'held'],
      ['lines', 'two', 'one'],
    ],
    gears: [
      shown('c1', 1, 'gm', 'name'),
      { on: 'c1', page: 1, child: 'empty', set: { visible: false } },
      { on: 'lines', page: 1, child: 'name', set: { y: 158 } },
    ],
  },
  BigCamps: {
    size: [520, 166],
    children: [
      ['title', 'text', { x: 6, y: 0, w: 340, h: 32, skin: 'heading', ...hidden }],
      ['list', 'list', { x: 0, y: 32, w: 520, h: 134, item: 'PageArena/CampRow', gap: 2, ...hidden }],
    ],
    controllers: [['state', 'none', 'leading']],
    gears: [shown('state', 1, 'title', 'list')],
  },
  SmallCamps: {
    size: [360, 42],
    children: [['n1', 'list', { fill: true, item: 'PageArena/CampRow', touchable: false, ...hidden }]],
    controllers: [['state', 'none', 'leading']],
    gears: [shown('state', 1, 'n1')],
  },
  CampRow: {
    size: [520, 42],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'label' }],
      ['rank', 'text', { x: 8, y: 0, w: 60, h: 42, skin: 'gold' }],
      ['icon', 'loader', { x: 68, y: 3, w: 36, h: 36, skin: 'bare' }],
      ['name', 'text', { x: 108, y: 0, w: 104, h: 42, skin: 'name' }],
      ['area', 'text', { x: 220, y: 0, w: 106, h: 42, skin: 'soft' }],
      ['own', 'shape', { x: 328, y: 7, w: 28, h: 28, skin: 'person', ...hidden }],
      ['citySign', 'shape', { x: 362, y: 8, w: 26, h: 26, skin: 'castle', ...hidden }],
      ['cities', 'text', { x: 390, y: 0, w: 42, h: 42, ...hidden }],
      ['killSign', 'shape', { x: 434, y: 8, w: 26, h: 26, skin: 'skull', ...hidden }],
      ['kills', 'text', { x: 462, y: 0, w: 56, h: 42, ...hidden }],
    ],
    controllers: [
      ['type', 'short', 'full'],
      ['you', 'other', 'own'],
    ],
    gears: [shown('type', 1, 'citySign', 'cities', 'killSign', 'kills'), shown('you', 1, 'own')],
  },
  SmallEntry: {
    size: [692, 196],
    children: [
      ['icon', 'loader', mirrored],
      ['n11', 'PageArena/SmallLock', { fill: true, ...hidden }],
      ['name', 'text', { x: 22, y: 10, w: 360, h: 44, skin: 'title', size: 30 }],
      ['n8', 'rich', { x: 22, y: 56, w: 370, h: 32, valign: 'middle' }],
      ['n9', 'rich', { x: 22, y: 88, w: 370, h: 32, valign: 'middle', ...hidden }],
      ['n10', 'text', { x: 22, y: 100, w: 104, h: 44, ...hidden }],
      ['n6', 'CommonCom/PowerCom', { x: 134, y: 100, ...hidden }],
      ['n4', 'CommonCom/zhanmengCom', { x: 22, y: 106 }],
      ['n2', 'PageArena/SmallCamps', { x: 22, y: 124, ...hidden }],
      ['n1', 'loader', { x: 596, y: 98, w: 86, h: 86, skin: 'bare', ...hidden }],
      ['n3', 'PageArena/Grade', { x: 590, y: 14, ...hidden }],
      ['n5', 'PageArena/SmallRank', { x: 562, y: 14, ...hidden }],
      ['n7', 'shape', { ...redPoint, right: 4, y: 4 }],
    ],
    controllers: [
      ['dir', 'left', 'right', 'leftWithGrade'],
      ['time', 'oneLine', 'twoLines'],
      ['type', 'arena', 'statue', 'crossArena', 'peak', 'camp', 'guildWar', 'ladder', 'extraRank', 'royale'],
      ['lock', 'open', 'locked'],
      ['power', 'hidden', 'shown'],
    ],
    gears: [
      ...['name', 'n8', 'n9', 'n10', 'n4', 'n2'].map(child => onTheRight(child, 22 + TEXTS_MOVE)),
      onTheRight('n6', 134 + TEXTS_MOVE),
      ...['n1', 'n3', 'n5'].map(child => onTheRight(child, 12)),
      shown('time', 1, 'n9'),
      shown('power', 1, 'n10', 'n6'),
      shown('lock', 1, 'n11'),
      shown('type', [2, 7, 8], 'n3'),
      shown('type', [3, 5], 'n1'),
      shown('type', 4, 'n2'),
      shown('type', [5, 6], 'n5'),
      { on: 'type', page: 4, child: 'n8', set: { visible: false } },
      { on: 'type', page: [0, 1, 2, 3, 4, 6, 7, 8], child: 'n4', set: { visible: false } },
    ],
  },
  SmallLock: {
    kind: 'label',
    size: [692, 196],
    children: [
      ['icon', 'loader', mirrored],
      ['shade', 'shape', { fill: true, skin: 'iconShade' }],
      ['bg', 'shape', { x: 186, y: 150, w: 320, h: 38, skin: 'toast' }],
      ['lock', 'shape', { x: 194, y: 154, w: 30, h: 30, skin: 'lock' }],
      ['title', 'text', { x: 226, y: 150, w: 274, h: 38, align: 'center' }],
    ],
  },
  Grade: {
    kind: 'label',
    size: [90, 90],
    children: [
      ['icon', 'loader', { fill: true, skin: 'bare' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 90, h: 30, skin: 'starText', align: 'center' }],
      ['n2', 'text', { x: 0, bottom: 0, w: 90, h: 30, ...hidden }],
      ['title', 'text', { x: 0, y: 0, w: 90, h: 28, ...hidden }],
    ],
  },
  SmallRank: {
    size: [118, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'loader', { x: 43, y: 2, w: 32, h: 32, skin: 'cup' }],
      ['n2', 'text', { x: 6, y: 34, w: 106, h: 44, skin: 'title', align: 'center' }],
      ['n3', 'text', { x: 6, y: 34, w: 106, h: 44, size: 18, outline: '#A0712C', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Since the type comes from the constant, it takes in the components spread from crossArena as
     * well as those written out above.
     */
    PageArena: typeof PageArena;
  }
}
