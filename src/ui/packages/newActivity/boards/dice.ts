/*
 * Lays out the dice board with its tiles, piece and dice, the dialog for choosing a face and the
 * task dialog. The page holds an empty 720 square component, scene, while tiles, items and the
 * piece are components of their own and not children of the page. A tile stacks four loaders, and
 * its controllers color, frame, event and arrow_dir each give one loader its picture through
 * pictured. The picture name is built from the controller's name and page number, so renaming a
 * controller or reordering its pages changes which art is loaded. The two transitions move the
 * piece up and back and drop a die from 220 above.
 */
import type { ChildSource, Components, Gear } from '../../../../platform/kit/package';
import { alike, thereAndBack } from '../../parts';
import { dialogWell, frame, oneButton, spot, unseen } from '../../places';
import { art, help, PAGE, TASK, task, taskBanner, taskList } from './shared';

/**
 * Sets how many children DiceClip gets and, with them, the highest picture asked for, since the
 * names run from die_1 to die_21 without a gap. Raising it needs a picture for each added number.
 * Title33Throw and Title33Choose ask for die_21 and die_16 by name and do not follow this
 * constant, so they have to be looked at separately when the pictures are renumbered.
 */
const DIE_FRAMES = 21;
/**
 * Array.from calls the function with i from 0 to 20, and the + 1 makes names and pictures start at
 * one: i = 0 gives child '1' with die_1, i = 20 gives child '21' with die_21. None of the loaders
 * is hidden here and each fills the same square, so the code using a DiceClip has to choose which
 * one shows. The return type ChildSource matters, because without it the array literal would be
 * inferred as a plain array of mixed values and not as a tuple. The list is built once, when the
 * module loads.
 */
const dieFrames = Array.from({ length: DIE_FRAMES }, (_, i): ChildSource => [String(i + 1), 'loader', { fill: true, url: art(`die_${i + 1}`) }]);

/** Each of these pages of a controller gives a child a picture of its own. */
const pictured = (on: string, child: string, pages: readonly number[]): Gear[] => pages.map(page => ({ on, page, child, set: { url: art(`${on}_${page}`) } }));
/**
 * Page numbers for the two long controllers of Title33GridCom, trimmed by slice, which copies and
 * leaves this list as it is. For frame, slice(1) gives 1 to 8, so page 0 sets no glow picture;
 * page 3, for example, sets glow to art('frame_3'). For arrow_dir, slice(0, -1) gives 0 to 7,
 * because that controller has eight pages and page 0 does have a picture. The last gear there
 * hides arrows on each event page except 5 'fork', so a direction shows on forks alone, whatever
 * arrow_dir says.
 */
const toEight = [0, 1, 2, 3, 4, 5, 6, 7, 8];

/** The dice board. */
export const dice = {
  title_33: {
    size: PAGE,
    children: [
      ['scene', 'component', { x: 0, y: 0, w: 720, h: 720 }],
      ['bar', 'PageNewActivity/Title33Bar', { x: 150, y: 52 }],
      ['rank', 'PageNewActivity/SideButton', { x: 8, y: 124 }],
      ['task', 'PageNewActivity/SideButton', { x: 8, y: 12 }],
      ['count', 'PageNewActivity/Title33Choose', { right: 14, bottom: 84 }],
      ['btn', 'PageNewActivity/Title33Throw', { x: 374, bottom: 14 }],
      ['isTenDice', 'shape', unseen],
      ['tenThrow', 'PageNewActivity/Title33Ten', { right: 14, bottom: 10 }],
      ['record', 'PageNewActivity/Title33Record', { x: 14, bottom: 8 }],
      ['help', 'button', help],
      ['plate', 'shape', { x: 150, y: 6, w: 420, h: 40, skin: 'label' }],
      ['time', 'rich', { x: 150, y: 6, w: 420, h: 40, skin: 'gold', align: 'center' }],
    ],
  },
  Title33Bar: {
    size: [420, 30],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { x: 3, y: 3, w: 414, h: 24, skin: 'barBlue' }],
      ['title', 'rich', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  Title33Throw: {
    kind: 'button',
    size: [160, 160],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold' }],
      ['look', 'loader', { x: 35, y: 16, w: 90, h: 90, url: art('die_21') }],
      ['plate', 'shape', { x: 40, y: 112, w: 80, h: 36, skin: 'label' }],
      ['n1', 'text', { x: 40, y: 112, w: 80, h: 36, skin: 'number', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'first', 'second']],
    gears: [
      { on: 'c1', page: 1, child: 'look', set: { url: art('event_3') } },
      { on: 'c1', page: 2, child: 'look', set: { url: art('event_2') } },
    ],
  },
  Title33Ten: {
    kind: 'button',
    size: [156, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['num', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },
  Title33Choose: {
    size: [156, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { x: 22, y: 10, w: 56, h: 56, url: art('die_16') }],
      ['n2', 'text', { x: 86, y: 18, w: 60, h: 40, skin: 'heading' }],
      ['n3', 'text', { x: 4, y: 70, w: 148, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
  Title33Record: {
    size: [344, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['records', 'list', { x: 12, y: 5, right: 12, bottom: 5, item: 'PageNewActivity/Title33RecordRow', gap: 0 }],
      ['empty', 'text', { x: 20, y: 10, right: 20, bottom: 10, skin: 'soft', size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  Title33RecordRow: {
    size: [320, 36],
    children: [
      ['content', 'text', { x: 0, y: 0, w: 320, h: 36, size: 18, valign: 'middle', wrap: true, grows: true }],
      ['item', 'PageNewActivity/Title33RecordItem', { x: 0, y: 0 }],
    ],
    controllers: [['c1', 'text', 'item']],
    gears: [{ on: 'c1', page: 0, child: 'item', set: { visible: false } }],
  },
  Title33RecordItem: {
    size: [320, 36],
    children: [
      ['title', 'text', { x: 0, y: 0, w: 96, h: 36, size: 18 }],
      ['item', 'CommonCom/IconItem3', { x: 100, y: -2 }],
    ],
  },
  Title33GridCom: {
    size: [136, 108],
    opaque: false,
    children: [
      ['tile', 'loader', { fill: true, touchable: false }],
      ['glow', 'loader', { x: 18, y: -4, w: 100, h: 100, touchable: false }],
      ['mark', 'loader', { x: 38, y: 12, w: 60, h: 60, touchable: false }],
      ['arrows', 'loader', { fill: true, touchable: false }],
    ],
    controllers: [
      ['color', 'start', 'road', 'side', 'otherSide'],
      ['frame', '0', '1', '2', '3', '4', '5', '6', '7', '8'],
      ['event', 'none', 'twoSteps', 'secondDice', 'firstDice', 'teleport', 'fork', 'item'],
      ['arrow_dir', '0', '1', '2', '3', '4', '5', '6', '7'],
    ],
    gears: [
      ...pictured('color', 'tile', [0, 1, 2, 3]),
      ...pictured('frame', 'glow', toEight.slice(1)),
      ...pictured('event', 'mark', [1, 2, 3, 4]),
      ...pictured('arrow_dir', 'arrows', toEight.slice(0, -1)),
      { on: 'event', page: [0, 1, 2, 3, 4, 6], child: 'arrows', set: { visible: false } },
    ],
  },
  Title33GridItemCom: {
    size: [120, 116],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 18, y: 8, w: 84, h: 84 }],
      ['num', 'text', { x: 0, y: 78, w: 120, h: 34, skin: 'number', size: 26, align: 'center' }],
    ],
  },
  Title33PieceCom: {
    size: [62, 62],
    children: [
      ['xhh', 'loader', { x: -9, y: -34, w: 80, h: 100, url: art('piece') }],
      ['beam', 'shape', { x: -29, y: -40, w: 120, h: 120, skin: 'glow', visible: false }],
      ['tpEffect', 'clip', { x: -29, y: -40, w: 120, h: 120, visible: false }],
      ['effectNode', 'component', spot(0, 0)],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'xhh', y: [-34, -74], ms: 170 }) }]],
  },
  Title33DiceCom: {
    size: [120, 120],
    children: [['dice', 'PageNewActivity/DiceClip', { x: 0, y: 0 }]],
    transitions: [['t0', { steps: [{ child: 'dice', y: [-220, 0], ms: 600, ease: 'bounceOut' }] }]],
  },
  /** The turns and faces of a die; one of them is shown. */
  DiceClip: { size: [120, 120], children: dieFrames },
  DiceSelectDlg: {
    size: [720, 650],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ...alike('shape', ['n1', 'n2', 'n3', 'n4', 'n5', 'n6', 'n7'], unseen),
      ['well', 'shape', dialogWell],
      ...alike('PageNewActivity/DiceFace', ['select1', 'select2', 'select3'], { x: 100, y: 190 }, [195, 0]),
      ...alike('PageNewActivity/DiceFace', ['select4', 'select5', 'select6'], { x: 100, y: 350 }, [195, 0]),
      ['button', 'PageNewActivity/ActButton', oneButton],
      ['desc', 'text', { x: 60, y: 110, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['count', '0', '1']],
  },
  DiceFace: {
    size: [130, 130],
    children: [
      ['dice', 'PageNewActivity/DiceClip', { x: 5, y: 5 }],
      ['chosen', 'shape', { fill: true, skin: 'selected' }],
    ],
  },
  Title33TaskDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', taskBanner],
      ['tasks', 'list', { ...taskList, item: 'PageNewActivity/Title33Task' }],
    ],
  },
  Title33Task: {
    size: TASK,
    children: [
      ['bg', 'shape', task.back],
      ['desc', 'rich', task.text],
      ['rewards', 'list', { ...task.rewards, w: 430 }],
      ['button', 'PageNewActivity/ActButton', task.button],
      ['got', 'shape', task.got],
    ],
  },
} as const satisfies Components;
