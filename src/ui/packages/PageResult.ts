/*
 * Lays out the window that follows a fight, the damage record with its bars, a list of rounds and
 * a list of staged rewards. WarResult holds many blocks that all begin hidden at the same spot;
 * the window code shows and stacks those it needs. Small components carry controllers whose gears
 * change skin or visibility, and a parent can fix a nested part's page: HurtRow uses one HurtBar
 * three times and gets a red, a blue and a green bar through kind. The bare imports load the
 * packages that are named here only by string.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet } from './parts';
import { frame, itemRow, rowButton, spot } from './places';

/** A part of the result, below the one before. The window stacks those that its page shows. */
const block = { x: 0, y: 0, visible: false } as const;
/**
 * Dark ground shared by the blocks of WarResult, from Mvp to Damage. In a block 720 wide, margins
 * of 40 leave 640, the width of the condition, round and task lists, so the stacked blocks line up
 * with them. With y and bottom both 0 it takes its height from the component, 146 in Mvp and 280
 * in Extra. It stands first among the children, as the other backgrounds do, so that the texts
 * come after it. The one array is used by all of them, so it must not be changed in place for a
 * single block.
 */
const well = ['bg', 'shape', { x: 40, y: 0, right: 40, bottom: 0, skin: 'well' }] as const;
/**
 * A text column from 60 to 660, in the middle of a width of 720. It sets no y or height: the users
 * add their own, and n200 is placed by bottom instead. Where block is spread too, centred has to
 * come after it, because block also sets x. In the other order x would be 0, and the text would be
 * centred around 300 instead of 360.
 */
const centred = { x: 60, w: 600, align: 'center' } as const;
/**
 * Title of the rewards and of the ways to grow stronger, always set between the two rules. Centred
 * in 720 it spans 170 to 550. The lists beneath begin at 52 and 54, so its height of 40 leaves
 * them clear.
 */
const heading = { center: 'x', y: 0, w: 380, h: 40, skin: 'heading', align: 'center' } as const;
/**
 * A gold line on each side of the heading. The first spans 50 to 160 and the second, 510 further,
 * 560 to 670, which leaves 10 free on both sides of the heading's 170 to 550. At y 19 they run
 * through the middle of its 40. A wider heading would need the lines moved or shortened. Rewards
 * and Ways both spread this array, so line0 and line1 can't be used for other parts there.
 */
const rules = alike('shape', ['line0', 'line1'], { x: 50, y: 19, w: 110, h: 3, skin: 'goldLine' }, [510, 0]);
/**
 * Pages '0' to '24' of WarResult's c2, each named by its own number, so name and index agree. A
 * further page means a greater length, since the last index is the length less one. No gear
 * answers c2: choosing a page shows nothing by itself, and the window code has to show the blocks.
 * Header likewise has its own c1, with the same three pages in the same order as WarResult's, and
 * its gears follow that inner one. This and the constants above must stay before the definition,
 * which reads them as the module loads.
 */
const PAGES = Array.from({ length: 25 }, (_, page) => String(page));

/** What follows a fight: its result, its damage record, a new level, and the rewards for coming far. */
export const PageResult = definePackage('PageResult', 'r3sult5w', {
  WarResult: {
    size: [720, 900],
    children: [
      ['topEffectBg', 'component', spot(0, 0)],
      ['bg', 'shape', { x: 10, y: 170, right: 10, bottom: 50, skin: 'panel' }],
      ['topBox', 'component', spot(0, 0)],
      ['n155', 'PageResult/Header', { x: 0, y: 0, touchable: false }],
      ['mvp', 'PageResult/Mvp', block],
      ['n238', 'PageResult/Office', block],
      ['n217', 'text', { ...block, ...centred, h: 50, skin: 'heading' }],
      ['desc', 'text', { ...block, ...centred, h: 80, size: 24, valign: 'middle', wrap: true }],
      ['shareGroup', 'PageResult/Share', block],
      ['arena', 'PageResult/Arena', block],
      ['extra', 'PageResult/Extra', block],
      ['ladder', 'PageResult/Ladder', block],
      ['worldBoss', 'PageResult/WorldBoss', block],
      ['thresholds', 'PageResult/DamageBar', block],
      ['bands', 'PageResult/DamageBar', block],
      ['gBoss', 'PageResult/Damage', block],
      ['sides', 'PageResult/Sides', block],
      ['zsghTitle', 'loader', { ...block, x: 210, w: 300, h: 110, skin: 'bare' }],
      ['conditions', 'list', { ...block, x: 40, w: 640, h: 160, item: 'PageResult/Condition', gap: 6 }],
      ['rounds', 'list', { ...block, x: 40, w: 640, h: 110, item: 'PageResult/RoundMark', flow: 'right', gap: 20, align: 'center' }],
      ['rewardBox', 'PageResult/Rewards', block],
      ['failBox', 'PageResult/Ways', block],
      ['task', 'list', { ...block, x: 40, w: 640, h: 40, item: 'PageResult/Task', gap: 4 }],
      ['buttonBox', 'PageResult/Buttons', { x: 0, y: 760 }],
      ['bt_Record', 'PageResult/RecordIcon', { x: 0, y: 0, touchable: false }],
      ['n200', 'text', { ...centred, bottom: 0, h: 36, skin: 'soft' }],
    ],
    controllers: [
      ['c1', 'victory', 'defeat', 'finish'],
      ['c2', ...PAGES],
    ],
  },
  Header: {
    size: [720, 230],
    children: [
      ['glow', 'shape', { center: 'x', y: -50, w: 260, h: 260, skin: 'glow' }],
      ['emblem', 'shape', { center: 'x', y: 10, w: 136, h: 136, skin: 'crown' }],
      ['plate', 'shape', { x: 140, y: 130, right: 140, h: 88, skin: 'packet' }],
      ...alike('shape', ['star0', 'star1'], { x: 164, y: 150, w: 48, h: 48, skin: 'star' }, [344, 0]),
      ['title', 'text', { center: 'x', y: 130, w: 272, h: 88, skin: 'big', size: 46, align: 'center' }],
    ],
    controllers: [['c1', 'victory', 'defeat', 'finish']],
    gears: [
      { on: 'c1', page: 1, child: 'emblem', set: { skin: 'skull' } },
      { on: 'c1', page: 1, child: ['glow', 'star0', 'star1'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'title', set: { color: '#d8d2f0' } },
      { on: 'c1', page: 2, child: 'emblem', set: { skin: 'swords' } },
      { on: 'c1', page: [1, 2], child: 'plate', set: { skin: 'plate' } },
    ],
  },
  /** Stands on the button of the statistics. */
  RecordIcon: {
    size: [33, 30],
    children: [
      ['bar0', 'shape', { x: 0, y: 16, w: 9, h: 14, skin: 'white' }],
      ['bar1', 'shape', { x: 12, y: 0, w: 9, h: 30, skin: 'white' }],
      ['bar2', 'shape', { x: 24, y: 9, w: 9, h: 21, skin: 'white' }],
    ],
  },
  RecordButton: {
    kind: 'button',
    size: [180, 70],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['title', 'text', { x: 52, y: 4, right: 10, bottom: 4, skin: 'buttonText', align: 'center' }],
    ],
  },
  Buttons: {
    size: [720, 70],
    opaque: false,
    children: [
      ['sureBtn', 'AppPreload/Button', { x: 43, y: 0, w: 180, h: 70 }],
      ['tongjiBtn', 'PageResult/RecordButton', { x: 273, y: 0 }],
      ['fightBtn', 'AppPreload/Button', { x: 503, y: 0, w: 180, h: 70 }],
    ],
  },
  Rewards: {
    size: [720, 176],
    children: [
      ...rules,
      ['getRewardsTitle', 'text', heading],
      ['rewardsList', 'list', { x: 55, y: 52, w: 610, bottom: 0, item: 'CommonCom/ItemIconCom', flow: 'grid', columns: 5, gap: [16, 14], virtual: true }],
      ['none', 'text', { ...centred, y: 80, h: 50, skin: 'soft', size: 22 }],
    ],
  },
  Ways: {
    size: [720, 236],
    children: [
      ...rules,
      ['failTipsTitle', 'text', heading],
      ['list_fail', 'list', { x: 40, y: 54, w: 640, h: 182, item: 'PageResult/Way', flow: 'right', gap: 16, align: 'center' }],
    ],
  },
  Way: {
    kind: 'button',
    size: [196, 176],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { center: 'x', y: 14, w: 100, h: 100 }],
      ['title', 'text', { x: 8, y: 118, right: 8, h: 48, skin: 'name', align: 'center' }],
    ],
  },
  Task: {
    size: [640, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['desc', 'rich', { x: 16, y: 0, w: 470, h: 42, size: 18 }],
      ['progress', 'rich', { x: 490, y: 0, w: 100, h: 42, size: 18, align: 'right' }],
      ['done', 'shape', { right: 10, y: 6, w: 30, h: 30, skin: 'tick', visible: false }],
    ],
    controllers: [['state', 'running', 'done']],
    gears: [{ on: 'state', page: 1, child: 'done', set: { visible: true } }],
  },
  Mvp: {
    size: [720, 146],
    children: [
      well,
      ['icon', 'CommonCom/ItemIconCom', { x: 62, y: 20 }],
      ['label', 'text', { x: 190, y: 16, w: 240, h: 34, skin: 'heading' }],
      ['godName', 'text', { x: 190, y: 54, w: 440, h: 36, skin: 'name', size: 26 }],
      ['swords', 'shape', { x: 190, y: 96, w: 32, h: 32, skin: 'swords' }],
      ['damage', 'text', { x: 232, y: 94, w: 420, h: 36, size: 22, signs: { '（': ' (', '）': ')' } }],
      ['rankBg', 'shape', { x: 440, y: 14, w: 226, h: 38, skin: 'plate' }],
      ['rank', 'rich', { x: 446, y: 14, w: 214, h: 38, size: 18, align: 'center' }],
    ],
  },
  Office: {
    size: [720, 170],
    children: [well, ['label', 'text', { ...centred, y: 8, h: 36, skin: 'heading' }], ['icon', 'loader', { center: 'x', y: 48, w: 180, h: 110 }]],
  },
  Share: {
    size: [720, 62],
    children: alike('AppPreload/Button', ['world', 'guild', 'cross'], { x: 50, y: 0, w: 196, h: 62, pages: { color: 1 } }, [212, 0]),
  },
  Arena: {
    size: [720, 130],
    children: [
      well,
      ['rankLabel', 'text', { x: 80, y: 16, w: 250, h: 44, skin: 'heading', align: 'right' }],
      ['rank', 'text', { x: 350, y: 16, w: 110, h: 44, skin: 'title' }],
      ['arrow', 'loader', { x: 466, y: 20, w: 36, h: 36, skin: 'bare' }],
      ['change', 'text', { x: 506, y: 16, w: 120, h: 44, skin: 'name' }],
      ['n174', 'text', { x: 80, y: 70, w: 250, h: 44, skin: 'heading', align: 'right' }],
      ['points', 'rich', { x: 350, y: 70, w: 210, h: 44, size: 26 }],
      ['n256', 'text', { x: 566, y: 70, w: 100, h: 44 }],
    ],
  },
  Extra: {
    size: [720, 280],
    children: [
      well,
      ['grade', 'PageResult/Grade', { center: 'x', y: 10 }],
      ['points', 'text', { x: 260, y: 228, w: 120, h: 40, skin: 'title' }],
      ['change', 'text', { x: 390, y: 229, w: 100, h: 40, skin: 'name', size: 26 }],
    ],
  },
  Grade: {
    kind: 'label',
    size: [240, 204],
    children: [
      ['icon', 'loader', { center: 'x', y: 4, w: 160, h: 160 }],
      ['n1', 'text', { x: 0, y: 128, w: 240, h: 36, skin: 'starText', align: 'center' }],
      ['n2', 'text', { x: 0, y: 128, w: 240, h: 36, visible: false }],
      ['title', 'text', { x: 0, y: 167, w: 240, h: 36, skin: 'name', align: 'center' }],
    ],
  },
  Ladder: {
    size: [720, 180],
    children: [
      well,
      ['label', 'text', { ...centred, y: 12, h: 36, skin: 'heading' }],
      ['rank', 'text', { x: 290, y: 54, w: 140, h: 60, skin: 'big', align: 'center' }],
      ['up', 'shape', { x: 436, y: 66, w: 36, h: 36, skin: 'arrowUp', visible: false }],
      ['down', 'shape', { x: 436, y: 66, w: 36, h: 36, skin: 'arrowDown', visible: false }],
      ['signed', 'text', { x: 480, y: 62, w: 140, h: 44, skin: 'good', size: 26 }],
      ['text', 'text', { ...centred, y: 124, h: 40, size: 22 }],
    ],
    controllers: [['change', 'none', 'better', 'worse']],
    gears: [
      { on: 'change', page: 1, child: 'up', set: { visible: true } },
      { on: 'change', page: 2, child: 'down', set: { visible: true } },
      { on: 'change', page: 2, child: 'signed', set: { color: '#ff8a7a' } },
    ],
  },
  WorldBoss: {
    size: [720, 210],
    children: [
      well,
      ['damageLabel', 'text', { x: 80, y: 14, w: 250, h: 44, skin: 'heading', align: 'right' }],
      ['damage', 'text', { x: 350, y: 14, w: 300, h: 44, skin: 'title' }],
      ['share', 'text', { ...centred, y: 62, h: 40, size: 22 }],
      ['rankLabel', 'text', { x: 80, y: 106, w: 250, h: 44, skin: 'heading', align: 'right' }],
      ['rank', 'text', { x: 350, y: 106, w: 300, h: 44, skin: 'title' }],
      ['descTxt', 'text', { ...centred, y: 160, h: 36, skin: 'soft' }],
    ],
  },
  DamageBar: {
    size: [720, 140],
    children: [
      well,
      ['label', 'text', { ...centred, y: 12, h: 36, skin: 'heading' }],
      ['track', 'shape', { x: 78, y: 68, w: 464, h: 36, skin: 'track' }],
      ['bar', 'shape', { x: 80, y: 70, w: 460, h: 32, skin: 'barRed' }],
      ['value', 'text', { x: 80, y: 68, w: 460, h: 36, skin: 'number', size: 22, align: 'center' }],
      ['treasure', 'loader', { x: 560, y: 42, w: 84, h: 84, skin: 'chest' }],
      ['boxes', 'text', { x: 610, y: 100, w: 56, h: 30, skin: 'number', size: 22, align: 'right' }],
    ],
  },
  Damage: {
    size: [720, 130],
    children: [well, ['label', 'text', { ...centred, y: 12, h: 36, skin: 'heading' }], ['damage', 'text', { ...centred, y: 54, h: 60, skin: 'big' }]],
  },
  Sides: {
    size: [720, 500],
    children: [
      ['side1', 'PageResult/ReportSide', { x: 40, y: 0 }],
      ['side2', 'PageResult/ReportSide', { x: 40, y: 250 }],
      ...alike('loader', ['n206', 'n207'], { x: 600, y: 0, w: 76, h: 76 }),
    ],
  },
  ReportSide: {
    size: [640, 240],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 14 }],
      ['playerName', 'text', { x: 134, y: 14, w: 300, h: 36, skin: 'name', size: 24 }],
      ['office', 'loader', { x: 134, y: 58, w: 64, h: 64, skin: 'bare' }],
      ['guild', 'PageResult/Guild', { x: 214, y: 70 }],
      ['gods', 'list', { x: 14, y: 128, w: 560, h: 114, item: 'PageResult/GodCell', flow: 'right' }],
    ],
  },
  GodCell: { size: [120, 114], opaque: false, children: [['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.96 }]] },
  Guild: {
    size: [220, 36],
    children: [
      ['medal', 'loader', { x: 0, y: 0, w: 36, h: 36, skin: 'bare' }],
      ['guildName', 'text', { x: 42, y: 0, w: 178, h: 36, skin: 'soft' }],
    ],
  },
  Condition: {
    size: [640, 50],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['mark', 'shape', { x: 16, y: 7, w: 36, h: 36, skin: 'starEmpty' }],
      ['desc', 'rich', { x: 66, y: 0, w: 560, h: 50 }],
    ],
    controllers: [['star', 'missed', 'met']],
    gears: [{ on: 'star', page: 1, child: 'mark', set: { skin: 'star' } }],
  },
  RoundMark: {
    size: [150, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['title', 'text', { x: 4, y: 4, right: 4, h: 30, skin: 'name', align: 'center' }],
      ['mark', 'loader', { center: 'x', y: 36, w: 68, h: 68 }],
    ],
  },

  // the damage record

  HurtRecord: {
    size: [720, 1178],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 30, y: 94, w: 660, bottom: 24, item: 'PageResult/HurtSide', gap: 10 }],
    ],
  },
  HurtSide: {
    size: [660, 520],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 12, y: 10 }],
      ['god', 'CommonCom/ItemIconCom', { x: 12, y: 10, scale: 0.9, visible: false }],
      ['playerName', 'text', { x: 124, y: 10, w: 240, h: 36, skin: 'name', size: 24 }],
      ['guild', 'PageResult/Guild', { x: 124, y: 52 }],
      ['office', 'loader', { x: 370, y: 18, w: 64, h: 64, skin: 'bare' }],
      ['video', 'AppPreload/Button', { x: 440, y: 22, w: 126, h: 56, pages: { color: 1 } }],
      ['result', 'loader', { x: 574, y: 12, w: 76, h: 76 }],
      ...alike('text', ['head0', 'head1', 'head2'], { x: 112, y: 98, w: 164, h: 26, skin: 'soft' }, [182, 0]),
      ['fighters', 'list', { x: 10, y: 126, w: 640, h: 380, item: 'PageResult/HurtRow', gap: 2 }],
    ],
    controllers: [['type', 'player', 'god']],
    gears: [
      { on: 'type', page: 1, child: 'role', set: { visible: false } },
      { on: 'type', page: 1, child: 'god', set: { visible: true } },
    ],
  },
  HurtRow: {
    size: [640, 76],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 8, y: 1, scale: 0.7 }],
      ['injure', 'PageResult/HurtBar', { x: 102, y: 8 }],
      ['bearInjure', 'PageResult/HurtBar', { x: 284, y: 8, pages: { kind: 1 } }],
      ['cure', 'PageResult/HurtBar', { x: 466, y: 8, pages: { kind: 2 } }],
    ],
  },
  HurtBar: {
    size: [164, 56],
    children: [
      ['value', 'text', { x: 0, y: 0, w: 164, h: 30, skin: 'number', size: 20 }],
      ['track', 'shape', { x: -2, y: 32, w: 168, h: 20, skin: 'track' }],
      ['bar', 'shape', { x: 0, y: 34, w: 164, h: 16, skin: 'barRed' }],
    ],
    controllers: [['kind', 'dealt', 'taken', 'healed']],
    gears: [
      { on: 'kind', page: 1, child: 'bar', set: { skin: 'barBlue' } },
      { on: 'kind', page: 2, child: 'bar', set: { skin: 'barGreen' } },
    ],
  },
  RoundRecords: { size: [720, 470], children: listSheet('well', 'list', 'PageResult/RoundRow') },
  RoundRow: {
    size: [644, 102],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['mark', 'loader', { x: 20, center: 'y', w: 76, h: 76 }],
      ['title', 'text', { x: 116, center: 'y', w: 260, h: 40, skin: 'name', size: 24 }],
      ['button', 'AppPreload/Button', { ...rowButton, w: 220, pages: { color: 1 } }],
    ],
  },

  // the rewards for coming far

  ExpedRewards: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['banner', 'loader', { x: 34, y: 96, w: 652, h: 170, fit: 'cover' }],
      ['tasks', 'list', { x: 34, y: 280, w: 652, bottom: 30, item: 'PageResult/ExpedReward', gap: 8, virtual: true }],
    ],
  },
  ExpedReward: {
    size: [652, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['desc', 'text', { x: 20, y: 8, w: 440, h: 38, skin: 'heading' }],
      ['list', 'list', { x: 20, y: 50, w: 440, h: 110, ...itemRow }],
      ['button', 'PageResult/ClaimButton', { right: 20, y: 72 }],
      ['gotMark', 'shape', { right: 70, y: 8, w: 56, h: 56, skin: 'tick', visible: false }],
    ],
    controllers: [['got', 'open', 'claimed']],
    gears: [
      { on: 'got', page: 1, child: 'gotMark', set: { visible: true } },
      { on: 'got', page: 1, child: 'button', set: { saturation: -100 } },
    ],
  },
  ClaimButton: {
    kind: 'button',
    size: [156, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 10, y: 0, right: 10, bottom: 0, skin: 'buttonText', align: 'center' }],
    ],
    controllers: [['c1', '0', '1', 'claim']],
  },
});

/**
 * Works by declaration merging: the interface gains one more member next to those that other
 * packages add.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Renaming a component changes this type at once, but the strings that point to it, such as
     * PageResult/HurtBar in HurtRow, have to be changed along with it.
     */
    PageResult: typeof PageResult;
  }
}
