/*
 * Drives the three lists of one page with simulated touches, wheel turns and clock steps, and
 * checks where rows stand, which items are drawn and where scrolling rests. Before each test a new
 * page is put on an emptied stage, the clock is reset, and its lists get a renderer that notes the
 * indexes it draws. Tests then set a count or items, move the pointer, and step the clock to let
 * glides go on.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { stage } from '../node';
import { pointer } from '../pointer';
import { report } from '../report';
import { createView } from './build';
import type { List } from './list';
import { definePackage } from './package';

/**
 * The expected numbers follow from these sizes: five rows fill the 500 of "rows", cards begin 110
 * apart, and three cards with two gaps take 320 of the grid's 330.
 */
const Demo = definePackage('ListDemo', 'listdemo', {
  Page: {
    size: [600, 600],
    children: [
      ['rows', 'list', { x: 0, y: 0, w: 600, h: 500, item: 'ListDemo/Row' }],
      ['cards', 'list', { x: 0, y: 500, w: 600, h: 100, item: 'ListDemo/Card', flow: 'right', gap: 10 }],
      ['grid', 'list', { x: 0, y: 600, w: 330, h: 200, item: 'ListDemo/Card', flow: 'grid', gap: 10 }],
    ],
  },
  Row: { size: [600, 100], children: [['name', 'text', { x: 10, y: 10 }]] },
  Tall: { size: [600, 150], children: [['name', 'text', { x: 10, y: 10 }]] },
  Card: { size: [100, 100], children: [['name', 'text', { x: 0, y: 0 }]] },
});
declare module './package' {
  interface Packages {
    ListDemo: typeof Demo;
  }
}

/**
 * One row type serves all three lists, because Row, Tall and Card each have a text "name".
 */
type Row = ReturnType<typeof makePage>['m_rows'] extends List<infer R> ? R : never;
const makePage = () => createView(Demo, 'Page');

let rows: List<Row>;
let cards: List<Row>;
let grid: List<Row>;
let drawn: number[];

beforeEach(() => {
  clock.reset();
  stage.removeChildren();
  // Tests change flow, looping, touch and bounce for good, so no list is carried over to the next
  // one.
  const page = stage.add(makePage());
  ({ m_rows: rows, m_cards: cards, m_grid: grid } = page);
  drawn = [];
  for (const list of [rows, cards, grid]) {
    // Places are easier to read when nothing moves them. One test below turns it on.
    list.arrange({ partsLast: false });
    list.itemRenderer = (index, row) => {
      drawn.push(index);
      row.m_name.text = `item ${index}`;
    };
  }
});

const texts = (list: List) => list.children.map(row => (row as Row).m_name.text.replace('item ', ''));
const places = (list: List) => list.children.map(row => [row.x, row.y]);
/**
 * Time passes in whole steps of 16 ms, so it rounds up: run(50) makes four steps, 64 ms.
 */
const run = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 16) clock.step(16);
};
/**
 * Five even moves with a clock step after each give the drag a speed, 70 a step from 450 to 100,
 * with which a list can glide on after the release.
 */
const drag = (fromX: number, fromY: number, toX: number, toY: number) => {
  pointer.press(fromX, fromY);
  for (let i = 1; i <= 5; i++) {
    pointer.move(fromX + ((toX - fromX) * i) / 5, fromY + ((toY - fromY) * i) / 5);
    clock.step(16);
  }
  pointer.release(toX, toY);
};

test('rows exist at once, and setting the same count draws them again', () => {
  rows.numItems = 3;
  expect(texts(rows)).toEqual(['0', '1', '2']);
  rows.numItems = 3;
  expect(drawn).toEqual([0, 1, 2, 0, 1, 2]);
  rows.numItems = 1;
  expect(rows.scrollPane.contentHeight).toBe(100);
});

// The renderer's error has to be caught for each row, or row 2 would not be drawn after row 1
// throws. The report is silenced because the error is expected here.
test("a row that can't be drawn is hidden until it can, and the others stand", () => {
  vi.spyOn(report, 'error').mockImplementation(() => {});
  let unknown = 1;
  rows.itemRenderer = (index, row) => {
    if (index === unknown) throw new Error('unknown');
    row.m_name.text = `item ${index}`;
  };
  rows.numItems = 3;
  expect(rows.children.map(row => row.visible)).toEqual([true, false, true]);
  unknown = -1;
  rows.redraw();
  expect(rows.children.map(row => row.visible)).toEqual([true, true, true]);
});

// Bob's row leaves while it is being drawn, and cid must close up to 100 instead of staying at
// 200.
test('items are drawn with their row, and a row may take itself out', () => {
  rows.items = ['ann', 'bob', 'cid'];
  rows.rows((name: string, row) => {
    row.m_name.text = name;
    if (name === 'bob') row.removeSelf();
  });
  expect(texts(rows)).toEqual(['ann', 'cid']);
  expect(places(rows)).toEqual([
    [0, 0],
    [0, 100],
  ]);
});

test('items of another kind are never drawn in the way of the last ones', () => {
  const seen: unknown[] = [];
  for (const items of [['ann'], [7]]) {
    // In the second round the list still holds "ann" when the new renderer comes. Drawing at once
    // would hand it an item of the wrong kind, and "ann" would be seen twice.
    rows.rows(item => seen.push(item));
    rows.items = items;
  }
  expect(seen).toEqual(['ann', 7]);
});

test('what a tap changes orders the rows anew only when the list is opened again, or has shown others', () => {
  const show = (...names: string[]) => {
    rows.items = names;
    return texts(rows).join('');
  };
  rows.rows((name: string, row) => {
    row.m_name.text = name;
  });
  rows.steadyBy = (name: string) => name;
  // Nothing has been tapped yet, so the next order, c a b, is taken as given. After the tap, known
  // rows keep their places and the new d goes to the end.
  show('a', 'b', 'c');
  expect(show('c', 'a', 'b')).toBe('cab');
  pointer.press(50, 50);
  pointer.release(50, 50);
  expect(show('d', 'a', 'b', 'c')).toBe('cabd');
  expect(show('a', 'd', 'b')).toBe('abd');
  // None of these names was shown before, which ends the hold on the order: d a b then stands as
  // given.
  show('x', 'y');
  expect(show('d', 'a', 'b')).toBe('dab');

  pointer.press(50, 50);
  pointer.release(50, 50);
  const page = rows.parent!;
  // Leaving the stage and coming back counts as opening the list again. Had the order still been
  // held, b and a would show as "ab".
  page.removeSelf();
  stage.add(page);
  expect(show('b', 'a')).toBe('ba');
});

test('only the rows in view of a virtual list exist, and they are used again', () => {
  rows.virtual = true;
  rows.numItems = 10000;
  expect(drawn).toEqual([0, 1, 2, 3, 4]);
  const first = rows.rowOf(0);
  drawn = [];
  // The view now spans 150 to 650, rows 1 to 6. Rows 1 to 4 stand already, so only 5 and 6 are
  // drawn, and the row that item 0 gave up shows item 5.
  rows.scrollPane.posY = 150;
  expect(drawn).toEqual([5, 6]);
  expect(texts(rows)).toEqual(['1', '2', '3', '4', '5', '6']);
  expect(rows.itemOf(first!)).toBe(5);
  expect(rows.firstInView).toBe(1);

  rows.scrollTo(9999);
  expect(rows.firstInView).toBe(9995);
  rows.scrollTo(500, { first: true });
  expect(rows.firstInView).toBe(500);
  // Two rows are shorter than the view, so the old position can't stay and falls back to 0.
  rows.numItems = 2;
  expect(rows.scrollPane.posY).toBe(0);
  rows.numItems = 0;
  expect([rows.firstInView, rows.children.length]).toEqual([-1, 0]);
});

test('half of the next card shows beside one that is brought into view, so that the row seems to go on', () => {
  cards.numItems = 20;
  const at = (index: number) => {
    cards.scrollTo(index);
    return cards.scrollPane.posX;
  };
  // Card 7 ends at 870, and 50 more, half a card, is kept free behind it. Going back to card 2
  // leaves the 50 before it. The first and last cards have no neighbour on that side and stop at
  // the ends.
  expect([at(7), at(2), at(0), at(19)]).toEqual([7 * 110 + 150 - 600, 2 * 110 - 50, 0, 19 * 110 + 100 - 600]);
});

test('a list that loops has no ends, forwards and backwards', () => {
  cards.looping = true;
  cards.numItems = 3;
  // One round is 3 * 110 = 330 long, so a view of 600 repeats the cards, and the sixth begins at
  // 550.
  expect(texts(cards)).toEqual(['0', '1', '2', '0', '1', '2']);
  cards.scrollPane.posX = -50;
  expect(texts(cards)[0]).toBe('2');
  cards.scrollPane.posX += 10000 * 330;
  expect(texts(cards)[0]).toBe('2');
  cards.scrollPane.posX = 1000;
  cards.scrollTo(1, { first: true });
  // Card 1 stands at 110 in every round of 330. From 1000 the list goes to 3 * 330 + 110 = 1100,
  // not back to the first round.
  expect([cards.scrollPane.posX, cards.firstInView]).toEqual([1100, 1]);
});

test('rows of other heights and kinds push the following ones away', () => {
  for (const virtual of [false, true]) {
    rows.virtual = virtual;
    rows.itemProvider = index => (index === 1 ? 'ListDemo/Tall' : 'ListDemo/Row');
    rows.numItems = 20;
    expect(places(rows).slice(0, 3)).toEqual([
      [0, 0],
      [0, 100],
      [0, 250],
    ]);
    // A row that changes its height after it was drawn must move the ones below it. The content
    // grows by 200, on top of the 50 that the tall row adds.
    rows.rowOf(0)!.height = 300;
    expect(rows.rowOf(1)!.y).toBe(300);
    expect(rows.scrollPane.contentHeight).toBe(20 * 100 + 50 + 200);
    rows.rowOf(0)!.height = 100;
  }
});

test('rows that come in above the view and turn out taller move nothing in it', () => {
  rows.virtual = true;
  rows.itemRenderer = (_index, row) => {
    row.height = 160;
  };
  rows.numItems = 100;
  rows.scrollTo(50, { first: true });
  const seen = () => rows.rowOf(51)!.y - rows.scrollPane.posY;
  expect(seen()).toBe(160);
  // Row 49 comes in taken as 100 high and turns out to be 160. The position has to take up those
  // 60, so that row 51 moves by the 30 scrolled and no more.
  rows.scrollPane.posY -= 30;
  expect(seen()).toBe(190);

  rows.scrollPane.scrollToEnd();
  expect(rows.rowOf(99)!.y + 160 - rows.scrollPane.posY).toBe(500);
});

test('rows of another height than usual stay in view when the list gets lower', () => {
  rows.virtual = true;
  rows.arrange({ partsLast: true, lineGap: 10 });
  rows.itemRenderer = (_index, row) => {
    row.height = 160;
  };
  rows.numItems = 100;
  // Passing over the rows, which begin 170 apart, lets the list meet their real height before its
  // own height changes.
  for (let i = 0; i < 20; i++) rows.scrollPane.posY = 170 * i;
  const first = rows.firstInView;
  rows.setSize(600, 440);
  expect(rows.firstInView).toBe(first);
});

// The target is reckoned before the row has its real height, so the glide has to correct itself
// under way. Rows 8 and 11 end at the lower edge, with their top at 340; row 0 ends at the upper
// one.
test('a glide to a row that turns out taller ends when all of it can be seen', () => {
  rows.virtual = true;
  rows.itemRenderer = (_index, row) => {
    row.height = 160;
  };
  rows.numItems = 12;
  for (const index of [8, 11, 0]) {
    rows.scrollTo(index, { animated: true });
    run(1000);
    const top = rows.rowOf(index)!.y - rows.scrollPane.posY;
    expect([index, top]).toEqual([index, index ? 500 - 160 : 0]);
  }
});

test('rows that turn out shorter leave no gap above them or at the end', () => {
  rows.virtual = true;
  rows.itemRenderer = (index, row) => {
    row.height = index % 10 === 9 ? 20 : 100;
  };
  rows.numItems = 30;
  // Taken as 100 high, row 19 spans 1900 to 2000 and holds this position. Drawn, it is only 20
  // high, which must not leave an empty strip at the top.
  rows.scrollPane.posY = 1940;
  expect(rows.children[0].y).toBeLessThanOrEqual(rows.scrollPane.posY);
  rows.scrollPane.posY = 9999;
  // Short rows near the end make the content shorter while they are drawn, so the position must
  // follow the end as it moves up.
  expect(rows.scrollPane.posY).toBe(rows.scrollPane.maxY);
});

test('rows stand in grids, fold away when hidden, and give the list their length', () => {
  grid.numItems = 7;
  expect(places(grid).slice(2, 5)).toEqual([
    [220, 0],
    [0, 110],
    [110, 110],
  ]);
  grid.arrange({ foldHidden: true, align: 'center' });
  for (const row of grid.children.slice(0, 5)) row.visible = false;
  // With five cards folded away, the last two share one line of 210, and centring leaves (330 -
  // 210) / 2 = 60 before them.
  expect(places(grid).slice(5)).toEqual([
    [60, 0],
    [170, 0],
  ]);
  grid.fitToRows();
  expect(grid.height).toBe(100);

  cards.numItems = 4;
  cards.fitToRows(2);
  expect(cards.width).toBe(210);
});

test('a list as long as its rows cuts nothing off until it has more of them than room', () => {
  rows.numItems = 2;
  rows.fitToRows();
  expect(rows.clip).toBe(false);
  rows.numItems = 3;
  expect(rows.clip).toBe(true);
  rows.fitToRows();
  // The list is 300 high for three rows; at 250 they no longer fit, so it must cut off again.
  rows.height -= 50;
  expect(rows.clip).toBe(true);
});

test('rows can be added by hand from the pool and go back to it', () => {
  const gone: string[] = [];
  rows.recycled = (_index, row) => gone.push(row.m_name.text);
  const row = rows.addRow();
  row.m_name.text = 'mine';
  rows.addRow('ListDemo/Tall');
  expect(places(rows)).toEqual([
    [0, 0],
    [0, 100],
  ]);
  rows.clearRows();
  expect(gone).toEqual(['mine', '']);
  // The pool keeps kinds apart: the taller row went back too, but a plain addRow gets the first
  // row again.
  expect(rows.addRow()).toBe(row);
});

test('a tap tells the row and brings it into view; a drag scrolls instead', () => {
  const taps: number[] = [];
  let ends = 0;
  rows.on('itemClick', row => taps.push(rows.itemOf(row)));
  rows.on('scrollEnd', () => ends++);
  rows.virtual = true;
  rows.numItems = 100;

  drag(300, 450, 300, 100);
  expect(rows.scrollPane.posY).toBe(350);
  run(3000);
  const rest = rows.scrollPane.posY;
  expect(rest).toBeGreaterThan(500);
  expect([taps.length, ends]).toEqual([0, 1]);

  rows.scrollPane.posY = 350;
  // At position 350 a tap at 10 meets 360, which is row 3. That row is cut at the top, so the list
  // goes back to 300 to show it whole.
  pointer.tap(300, 10);
  expect([taps, rows.selectedIndex]).toEqual([[3], 3]);
  run(500);
  expect(rows.scrollPane.posY).toBe(300);

  rows.scrollPane.touch = false;
  drag(300, 450, 300, 100);
  expect(rows.scrollPane.posY).toBe(300);
});

test('a list comes to rest after the wheel, and after the touch that stops it', () => {
  let ends = 0;
  rows.on('scrollEnd', () => ends++);
  rows.numItems = 100;
  for (let step = 0; step < 3; step++) {
    pointer.wheel(300, 250, 100);
    run(50);
  }
  // The wheel turns come 64 ms apart, too close together for the list to count as resting between
  // them.
  expect([rows.scrollPane.posY, ends]).toEqual([300, 0]);
  run(200);
  expect(ends).toBe(1);

  drag(300, 450, 300, 100);
  run(50);
  pointer.press(300, 250);
  run(3000);
  // A finger that holds the list still is no rest; the end is told only after the release.
  expect(ends).toBe(1);
  pointer.release(300, 250);
  run(50);
  expect(ends).toBe(2);
});

test('pages rest whole after the wheel, and after the touch that stops them', () => {
  cards.arrange({ flow: 'pages' });
  cards.numItems = 100;
  const { scrollPane } = cards;
  const page = scrollPane.viewWidth;
  pointer.wheel(300, 550, 100);
  run(1000);
  expect(scrollPane.posX).toBe(page);
  scrollPane.turnTo(2);
  run(50);
  // The tap catches the list between two pages, where it must not stay.
  pointer.tap(300, 550);
  run(1000);
  expect(scrollPane.posX % page).toBe(0);
});

test('the touch that stops a gliding list is released on none of its rows', () => {
  rows.numItems = 100;
  drag(300, 450, 300, 100);
  run(50);
  const heard: string[] = [];
  for (const row of rows.children)
    for (const type of ['release', 'click'] as const) row.on(type, () => heard.push(type));
  pointer.tap(300, 250);
  expect(heard).toEqual([]);
  const { posY } = rows.scrollPane;
  run(1000);
  expect(rows.scrollPane.posY).toBe(posY);
  pointer.tap(300, 250);
  expect(heard).toEqual(['release', 'click']);
});

test('a list whose press went over to the one around it lies still under a mouse', () => {
  rows.numItems = 10;
  // The inner list lies in the outer one's first row, so both are under the press. The upright
  // drag belongs to the outer one.
  const inner = rows.rowOf(0)!.add(createView(Demo, 'Page').m_cards);
  inner.setPosition(0, 0);
  inner.numItems = 10;
  drag(300, 90, 300, 10);
  expect(rows.scrollPane.posY).toBe(80);
  // This move comes after the release, as a mouse makes it with no button down. An inner list that
  // still believed itself pressed would follow it sideways.
  pointer.move(100, 10);
  expect(inner.scrollPane.posX).toBe(0);
});

test('beyond the end the content follows half as far, and comes back', () => {
  rows.numItems = 10;
  drag(300, 100, 300, 300);
  expect(rows.scrollPane.posY).toBe(-100);
  run(2000);
  expect(rows.scrollPane.posY).toBeCloseTo(0);
  rows.scrollPane.bounce = false;
  drag(300, 100, 300, 300);
  expect(rows.scrollPane.posY).toBe(0);
});

test('pages turn one by one', () => {
  cards.arrange({ flow: 'pages' });
  cards.numItems = 12;
  // A page of 600 holds five cards, 540 with their gaps, so twelve cards need three pages.
  expect(cards.scrollPane.contentWidth).toBe(1800);
  drag(500, 550, 400, 550);
  run(500);
  expect(cards.page).toBe(1);
  cards.turnPage(1, false);
  expect(cards.scrollPane.posX).toBe(1200);
});

test.each([false, true])('the edge parts a row when there are more (virtual: %s)', virtual => {
  rows.virtual = virtual;
  rows.arrange({ partsLast: true });
  const ends = () => rows.children.slice(0, 5).map(row => row.y + row.height);
  rows.numItems = 5;
  expect(ends()).toEqual([100, 200, 300, 400, 500]);
  rows.numItems = 20;
  // Five rows would end exactly at 500 and look like all there are. Four gaps widened by 5 push
  // the fifth to 520, so the edge cuts it.
  expect(ends().at(-1)).toBe(520);
  rows.fitToRows();
  expect(rows.height).toBe(2000);
  expect(ends().at(-1)).toBe(500);
});

test.each([
  ['no width', (row: Row) => (row.width = 0)],
  ['nothing to show', (row: Row) => (row.visible = false)],
])('a list that loops is drawn to an end though its rows have %s yet', (_, spoil) => {
  cards.looping = true;
  cards.arrange({ foldHidden: true });
  cards.itemRenderer = (_index, row) => spoil(row as Row);
  cards.numItems = 5;
  // Rows without length never fill the view however many are added, so the call has to return as
  // well as not throw.
  expect(() => cards.scrollPane.setPos(-240, 0)).not.toThrow();
});
