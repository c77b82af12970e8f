/*
 * Lays out a developers' tool for trial fights: a main page with a column of buttons for either
 * team, a page to pick heroes by element, a small dialog for a level and a scrolling fight log.
 * Two small functions give the buttons and tabs their shared size and skin, so that a call states
 * little more than text and place. Pages reach their parts by strings such as
 * 'D3TestFight/TeamButtons', which must match the keys of the record. The texts stand here as
 * literals, in English.
 */
import { definePackage } from '../../platform/kit/package';
import { alike } from './parts';
import { closeCorner } from './places';

// The tool is for developers, and speaks English only.

const toolButton = (text: string, x: number, y = 0) => ({ x, y, w: 108, h: 52, skin: 'buttonBlue', text, size: 18 }) as const;
/**
 * Turns a column number into a tab's position: tabs are 130 wide and 140 apart, which leaves a gap
 * of 10. Place 0 starts at 14 and place 4 at 14 + 560 = 574, ending at 704 on a page 720 wide, so
 * a sixth column would not fit. The place alone decides where a tab stands, not its position in
 * the children: Light is listed first but has place 4, at the right end.
 */
const elementTab = (text: string, place: number) => ({ x: 14 + 140 * place, y: 104, w: 130, h: 62, skin: 'tab', text }) as const;

/**
 * Where a call to toolButton is spread, the skin comes after it, because the later key wins; put
 * before the spread, it would be overwritten with buttonBlue. The top row starts at 182, 306 and
 * 430 and ends at 538, which leaves 182 free on both sides. TeamButtons steps by 62, and its last
 * button ends at 310 + 52 = 362, the component's height, so another button needs a taller size.
 * Pages of a controller count from 0 after its name: in TestFightButton page 1 is down and shows
 * n1, page 2 is disabled and shows n2, and up leaves n0 alone.
 */
export const D3TestFight = definePackage('D3TestFight', 'hpzzv8bq', {
  MainPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['begin', 'button', { ...toolButton('Begin', 182, 128), skin: 'button' }],
      ['detail', 'button', toolButton('Log', 306, 128)],
      ['fold', 'button', toolButton('Tools', 430, 128)],
      ['mine', 'D3TestFight/TeamButtons', { x: 8, y: 470, group: 'buttons' }],
      ['theirs', 'D3TestFight/TeamButtons', { right: 8, y: 470, group: 'buttons' }],
      ['buttons', 'group', { x: 0, y: 0 }],
    ],
  },
  TeamButtons: {
    size: [108, 362],
    opaque: false,
    children: [
      ['gods', 'button', toolButton('Team', 0, 0)],
      ['level', 'button', toolButton('Level', 0, 62)],
      ['hallow', 'button', toolButton('Hallow', 0, 124)],
      ['dragon', 'button', { ...toolButton('Dragon', 0, 186), skin: 'buttonGrey' }],
      ['health', 'button', toolButton('Health', 0, 248)],
      ['anger', 'button', toolButton('Anger', 0, 310)],
    ],
  },
  /** Heroes for a trial fight, by element. */
  SelectHeroPage: {
    size: [720, 1280],
    children: [
      ['n8', 'shape', { fill: true, skin: 'page' }],
      ['btnGuang', 'button', elementTab('Light', 4)],
      ['btnAn', 'button', elementTab('Dark', 3)],
      ['btnShui', 'button', elementTab('Water', 0)],
      ['btnHuo', 'button', elementTab('Fire', 1)],
      ['btnMu', 'button', elementTab('Wood', 2)],
      ['list', 'list', { x: 14, y: 182, right: 14, bottom: 320, item: 'D3TestFight/SelectHeroItem', columns: 3, gap: 8 }],
      ['btnOk', 'button', { center: 'x', bottom: 30, w: 306, h: 68, text: 'OK' }],
      ...alike(
        'button',
        ['btnSelect1', 'btnSelect2', 'btnSelect3', 'btnSelect4', 'btnSelect5', 'btnSelect6'],
        { x: 14, y: 980, w: 130, h: 100, skin: 'tab' },
        [140, 0],
      ),
      ['n14', 'text', { x: 24, bottom: 150, w: 672, h: 36, skin: 'soft', align: 'center', text: 'A tap on a place empties it.' }],
      ['n15', 'shape', { x: 14, bottom: 310, right: 14, h: 2, skin: 'goldLine' }],
    ],
  },
  SelectHeroItem: { size: [224, 66], children: [['btn', 'button', { fill: true, skin: 'buttonBlue' }]] },
  ChangeLevel: {
    size: [480, 260],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['n1', 'shape', { x: 80, y: 60, right: 80, h: 66, skin: 'input' }],
      ['level', 'input', { x: 100, y: 60, w: 280, h: 66, size: 28, align: 'center' }],
      ['btnOk', 'button', { center: 'x', bottom: 34, w: 240, h: 66, text: 'OK' }],
    ],
  },
  FightDetailPage: {
    size: [720, 1100],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['ground', 'shape', { x: 20, y: 84, right: 20, bottom: 114, skin: 'black' }],
      ['btnClose', 'button', closeCorner],
      ['list', 'list', { x: 30, y: 90, right: 30, bottom: 120, item: 'D3TestFight/FightDetailItem', gap: 4, virtual: true }],
      ['btnRefresh', 'button', { center: 'x', bottom: 34, w: 240, h: 66, skin: 'buttonBlue', text: 'Refresh' }],
    ],
  },
  FightDetailItem: { size: [660, 40], children: [['label', 'rich', { x: 10, y: 0, right: 10, h: 40, size: 16 }]] },
  TestFightButton: {
    kind: 'button',
    size: [160, 62],
    children: [
      ['n0', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n1', 'shape', { fill: true, skin: 'button', visible: false }],
      ['n2', 'shape', { fill: true, skin: 'buttonGrey', visible: false }],
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
    controllers: [['button', 'up', 'down', 'disabled']],
    gears: [
      { on: 'button', page: 1, child: 'n1', set: { visible: true } },
      { on: 'button', page: 2, child: 'n2', set: { visible: true } },
    ],
  },
});

/**
 * Type-level only: it adds this tool's entry to the kit's interface and emits no code, so
 * importing the file is still what makes definePackage run.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Inside the type, D3TestFight after typeof means the constant above, so the entry follows the
     * record by itself; the key before the colon is fixed text and must be changed by hand if the
     * package is renamed.
     */
    D3TestFight: typeof D3TestFight;
  }
}
