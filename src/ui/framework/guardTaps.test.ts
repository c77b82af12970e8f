/*
 * Plays taps, presses and pauses on a clock moved by hand, and checks which of them reach a
 * handler once guardTaps is installed. That happens once for all tests, with a callback that
 * compares askedAt to a time; a test that sets askedAt must put it back to -Infinity, or later
 * tests would find their taps refused. Rows come from givenHeroes, and buttons from givenButton,
 * which lays them around the point (300, 300) that tapOnAndOn taps. As pass goes in steps of 50
 * ms, the pauses of a test add up to exact times since its first tap.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { setNumberUnits, shortNumberByUnit } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { Button } from '../../platform/kit/button';
import { Component } from '../../platform/kit/component';
import { List } from '../../platform/kit/list';
import { Window } from '../../platform/kit/window';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';
import { afterEffect, guardTaps, isHasty } from './guardTaps';
import { LongPressEvent3 } from './widgets/pressEvents';

interface Hero {
  godId: bigint;
  name: string;
  level: number;
}

const anna = { godId: 1n, name: 'Anna', level: 5 };
/**
 * Shares her name with the first Anna, so that only the number differs in the words of their rows:
 * what tells the two apart is the id.
 */
const otherAnna = { godId: 2n, name: 'Anna', level: 80 };
const bert = { godId: 3n, name: 'Bert', level: 5 };

/** When a screen was asked for that is still on its way. */
let askedAt = -Infinity;
services.isGuiding = () => false;
guardTaps(since => askedAt >= since);

// The last tap was elsewhere.
beforeEach(() => pointer.tap(600, 600));

/** Heroes to tap, of whom those stand in `taps` whom a tap has reached. */
function givenHeroes(taps: Hero[]): List {
  const list = stage.add(new List());
  onTestFinished(() => list.dispose());
  list.setSize(200, 300);
  list.rows<Hero>((hero, row) => {
    row.setSize(200, 60);
    row.removeChildren();
    row.add(new TextField(`${hero.name} ${hero.level} 0:${taps.length + 10}`));
    // The same row can be drawn again, so the earlier listener has to go: else one tap would note
    // two heroes.
    row.off('click');
    row.on('click', () => taps.push(hero));
  });
  return list;
}

/** For rows that can be held as well. */
const held = new LongPressEvent3<number>();
function presses(onShort: (id: number) => void) {
  held.addOnceCall(onShort);
  return held;
}

// The clock doesn't move between press and release. A change left to afterBurst is therefore
// carried out as the finger lifts, before the tap is handed on: the hero who is told again is
// expected with level 6, not 5.
describe.each<[string, (change: () => void) => void]>([
  ['meanwhile', change => change()],
  ['as the finger lifts', change => clock.afterBurst(anna, change)],
])('a tap on a row that changes %s', (_when, hear) => {
  test.each<[string, readonly Hero[], readonly Hero[]]>([
    ['one who has moved under the finger', [bert, anna], []],
    ['one who looks alike', [otherAnna, bert], []],
    ['nobody, as the row has gone', [], []],
    ['the same one, drawn again', [anna, bert], [anna]],
    ['the same one, told again', [{ ...anna, level: 6 }, bert], [{ ...anna, level: 6 }]],
  ])('reaches %s', (_, then, reached) => {
    const taps: Hero[] = [];
    const list = givenHeroes(taps);
    list.items = [anna, bert];
    pointer.press(20, 20);
    hear(() => (list.items = then));
    pointer.release(20, 20);
    expect(taps).toEqual(reached);
  });
});

test('who holds a row that is sold by then, though it still showed, buys nothing', () => {
  const bought: number[] = [];
  const list = givenHeroes([]);
  held.addLoopCall(id => bought.push(id));
  list.rows<number>((id, row) => {
    row.setSize(200, 60);
    presses(one => bought.push(one)).onAddEvent(row, id);
  });
  list.items = [1];
  // The sale is known but not drawn yet, so the finger comes down on a row that still shows item
  // 1. Neither holding it for a second nor lifting the finger over item 2 may buy anything.
  clock.afterBurst(list, () => (list.items = []));
  pointer.press(20, 20);
  pass(1000);
  list.items = [2];
  pointer.release(20, 20);
  expect(bought).toEqual([]);
});

test.each<[string, (row: Component, buy: (id: number) => void, id: number) => void]>([
  [
    'tap',
    (row, buy, id) => {
      row.off('click');
      row.on('click', () => buy(id));
    },
  ],
  ['short press', (row, buy, id) => presses(buy).onAddEvent(row, id)],
])('a %s on goods buys none at another price that have taken their place', (_, offer) => {
  const bought: number[] = [];
  const list = givenHeroes([]);
  list.rows<{ q_id: number; q_price: number }>(({ q_id, q_price }, row) => {
    row.setSize(200, 60);
    row.removeChildren();
    row.add(new TextField(`Keys for ${q_price}`));
    offer(row, id => bought.push(id), q_id);
  });
  list.items = [{ q_id: 1, q_price: 100 }];
  pointer.press(20, 20);
  // Both rows read the same but for the number. The lift belongs to the goods that have gone, and
  // the tap right after it comes too soon to be meant; a second later the same tap buys item 2.
  list.items = [{ q_id: 2, q_price: 1000 }];
  pointer.release(20, 20);
  pointer.tap(20, 20);
  expect(bought).toEqual([]);
  pass(1000);
  pointer.tap(20, 20);
  expect(bought).toEqual([2]);
});

test.each<[string, (level: number) => unknown]>([
  ['hero that is kept', () => anna],
  ['hero that is told anew', level => ({ ...anna, level })],
  ['record without an id of its own', level => ({ techId: 7, level })],
  ['number', () => 7],
  ['function that draws it', () => () => {}],
])('who taps on and on to raise the level of a %s loses no tap, whenever the answers come', (_, itemAt) => {
  const list = givenHeroes([]);
  setNumberUnits(['K', 'M']);
  // Five taps lead from 99998 to 100003, past the point where the number gains a digit, while the
  // colour in the markup flips with each level. None of this may make the row count as another
  // one.
  let level = 99_998;
  const show = () => (list.items = [itemAt(level)]);
  list.rows((_, row) => {
    row.setSize(200, 60);
    row.removeChildren();
    row.add(new TextField()).ubb =
      `Level ${shortNumberByUnit(level)} for ${shortNumberByUnit(10 * level)}, [color=#${level % 2 ? 'ff' : 'ab'}0000]12[/color]`;
    row.off('click');
    row.on('click', () => level++);
  });
  show();
  for (let tap = 0; tap < 5; tap++) {
    pointer.press(20, 20);
    if (tap % 2) show();
    clock.step(50);
    pointer.release(20, 20);
    if (!(tap % 2)) show();
    clock.step(50);
  }
  expect(level).toBe(100_003);
});

function pass(ms: number): void {
  for (let passed = 0; passed < ms; passed += 50) clock.step(50);
}

/** Taps what lies in the middle of the screen, again and again, with these pauses between. */
function tapOnAndOn(...pauses: readonly number[]): void {
  pointer.tap(300, 300);
  for (const pause of pauses) {
    pass(pause);
    pointer.tap(300, 300);
  }
}

/** A button there, which notes what it said when it was tapped, and then does this. */
function givenButton(title: string, taps: string[], then = (_button: Button) => {}): Button {
  const button = stage.add(new Button());
  onTestFinished(() => button.dispose());
  const words = button.add(new TextField());
  words.name = 'title';
  // Covers 200 to 400 across and 250 to 350 down, so its middle is where tapOnAndOn taps.
  button.setPosition(200, 250);
  button.setSize(200, 100);
  button.title = title;
  button.on('click', () => {
    taps.push(button.title);
    then(button);
  });
  return button;
}

test('who taps on and on does each time what the button says, until it says something else', () => {
  const taps: string[] = [];
  let level = 1;
  givenButton('Level +1', taps, button => {
    level++;
    button.title = level < 4 ? `Level +${level}` : 'Break through';
  });
  // The taps fall at 0, 100, 200, 300 and 600 ms. A new number doesn't stop them, but the third
  // tap turns the words into others at 200 ms, so the last two do nothing. The one at 750 ms
  // counts again.
  tapOnAndOn(100, 100, 100, 300);
  expect(taps).toEqual(['Level +1', 'Level +2', 'Level +3']);
  pass(150);
  tapOnAndOn();
  expect(taps).toHaveLength(4);
});

test('who has stopped to look does what the button says by then, though it says so only since a late answer', () => {
  const taps: string[] = [];
  givenButton('Level +5', taps, button => clock.once(1300, taps, () => (button.title = 'Break through')));
  tapOnAndOn(2000);
  expect(taps).toEqual(['Level +5', 'Break through']);
});

test('a double tap on a button that leads there and back leads there, wherever it says so', () => {
  const taps: string[] = [];
  // The title stays as it is; what changes is a second text on the button. The tap 400 ms later is
  // refused all the same, so the title alone doesn't decide.
  const way = givenButton('To the', taps, () => (way.text = 'Fight')).add(new TextField('City'));
  tapOnAndOn(400);
  expect(taps).toHaveLength(1);
});

test.each([
  ['late', 750, [850, 300]],
  ['at once', 50, [250, 150]],
])(
  'who taps on does nothing to what the answer has made of the button %s, until he insists',
  (_, ms, pauses) => {
    const taps: string[] = [];
    givenButton('Wear', taps, button => clock.once(ms, taps, () => (button.title = 'Take off')));
    // Late: the words change at 750 ms, the taps at 850 and 1150 ms are refused, and the one at
    // 1450 ms counts. At once: they change at 50 ms, the taps at 250 and 400 ms are refused, and
    // the one at 700 ms counts.
    tapOnAndOn(...pauses);
    expect(taps).toEqual(['Wear']);
    pass(300);
    tapOnAndOn();
    expect(taps).toEqual(['Wear', 'Take off']);
  },
);

test.each<[string, (button: Button) => void]>([
  ['turned', button => (button.title = 'Break through')],
  [
    'shown another of its texts',
    button => {
      for (const text of button.children) text.visible = !text.visible;
    },
  ],
])('a quick second press does nothing to a button to be held that has %s', (_, turn) => {
  const pressed: number[] = [];
  const button = stage.add(new Button());
  onTestFinished(() => button.dispose());
  button.add(new TextField()).name = 'title';
  button.setPosition(200, 250);
  button.setSize(200, 100);
  button.title = 'Level +1';
  // Hidden at first. The second case swaps which of the two texts is visible, so the player reads
  // the same new words though no text has been written.
  button.add(new TextField('Break through')).visible = false;
  presses(level => {
    pressed.push(level);
    turn(button);
  }).onAddEvent(button, 1);
  tapOnAndOn(300);
  expect(pressed).toEqual([1]);
});

test('a button that says something else when the finger is lifted does nothing', () => {
  const taps: string[] = [];
  const button = givenButton('Wear', taps);
  pointer.press(300, 300);
  button.title = 'Take off';
  pointer.release(300, 300);
  expect(taps).toEqual([]);
});

test.each([
  ['before the tap', 0],
  ['while the finger is down', 50],
])('a button does nothing that the server has changed %s, and that still says what it did', (_, ms) => {
  const taps: string[] = [];
  const button = givenButton('Free', taps);
  // Only queues the change, so the button still reads Free until then. In the first case the clock
  // doesn't move at all, and yet Buy is expected in the end: the lift itself must bring the change
  // about before the tap is judged.
  const hear = () => clock.afterBurst(taps, () => (button.title = 'Buy'));
  if (ms) clock.once(ms, taps, hear);
  else hear();
  pointer.press(300, 300);
  pass(ms);
  pointer.release(300, 300);
  expect([taps, button.title]).toEqual([[], 'Buy']);
});

test.each([
  ['lies over the first', () => {}],
  ['has taken the place of the first', (button: Button) => (button.visible = false)],
])('a double tap does nothing to a button that %s, as long as nobody can mean it', (_, then) => {
  const taps: string[] = [];
  givenButton('Open', taps, button => {
    then(button);
    givenButton('Accept all', taps);
  });
  // The taps fall at 0, 0, 200 and 350 ms. Only the first counts, and the button that it has
  // brought up takes none before the one at 450 ms.
  tapOnAndOn(0, 200, 150);
  expect(taps).toEqual(['Open']);
  pass(100);
  tapOnAndOn();
  expect(taps).toEqual(['Open', 'Accept all']);
});

test('a hasty thumb comes down some millimetres beside its first tap, and means nothing new there either: so says the log', () => {
  const logged = vi.spyOn(H5Console, 'info');
  const taps: string[] = [];
  givenButton('Open', taps, () => givenButton('Accept all', taps));
  pointer.tap(300, 300);
  pass(200);
  pointer.tap(335, 325);
  expect([taps, logged.mock.calls]).toEqual([
    ['Open'],
    [['This tap does nothing: what lies there has just come']],
  ]);
});

test('who taps on and on gets through all windows that come one after another', () => {
  const taps: string[] = [];
  const open = (number: number) => {
    const button = givenButton(`Window ${'I'.repeat(number)}`, taps, () => {
      button.dispose();
      if (number < 3) open(number + 1);
    });
  };
  open(1);
  // Five taps in 400 ms close only the first window. Eleven more within the next second close the
  // other two, so steady tapping delays a new window but doesn't lock it.
  tapOnAndOn(...Array.from({ length: 4 }, () => 100));
  expect(taps).toHaveLength(1);
  tapOnAndOn(...Array.from({ length: 10 }, () => 100));
  expect(taps).toHaveLength(3);
});

test('a double tap on a row does nothing to another that the list has brought there', () => {
  const taps: Hero[] = [];
  const list = givenHeroes(taps);
  list.items = [anna, bert];
  pointer.tap(20, 20);
  // Shifts the rows by 60, the height of one, so that Bert comes under the same point without the
  // items being set again.
  list.arrange({ margin: [0, -60, 0, 0] });
  pass(250);
  pointer.tap(20, 20);
  expect(taps).toEqual([anna]);
  pass(1000);
  pointer.tap(20, 20);
  expect(taps).toEqual([anna, bert]);
});

test('who claims what has come to the place of the last needs no longer look at the same word', () => {
  const taps: number[] = [];
  const list = givenHeroes([]);
  list.rows<{ id: number }>(({ id }, row) => {
    row.setSize(200, 60);
    row.removeChildren();
    const button = row.add(new Button());
    button.add(new TextField('Claim'));
    button.setSize(200, 60);
    button.on('click', () => taps.push(id));
  });
  for (let id = 1; id < 4; id++) {
    list.items = [{ id }];
    pass(500);
    pointer.tap(20, 20);
    pass(50);
  }
  expect(taps).toEqual([1, 2, 3]);
});

test('while the screen that a tap has asked for is on its way, another tap asks for nothing', () => {
  const taps: string[] = [];
  givenButton('Summon', taps, () => (askedAt = clock.now));
  tapOnAndOn(500, 3000);
  expect(taps).toHaveLength(1);
  askedAt = -Infinity;
  tapOnAndOn();
  askedAt = -Infinity;
  expect(taps).toHaveLength(2);
});

test('a question that is asked once more, about a screen that still doesn’t come, takes an answer once more', () => {
  const taps: string[] = [];
  const cancel = givenButton('Cancel', taps, () => (askedAt = clock.now));
  for (const _ of [1, 2]) {
    // The same button moves into a window opened after the screen was asked for. Its tap is let
    // through, though askedAt still tells of a screen on its way.
    inNewWindow(cancel);
    pass(2500);
    pointer.tap(300, 300);
  }
  askedAt = -Infinity;
  expect(taps).toHaveLength(2);
});

test.each([100, 200, 300, 400])(
  'who taps every %i ms beside a small button, on what lies around it, means it each time',
  pause => {
    const taps: string[] = [];
    const ground = stage.add(new Component());
    onTestFinished(() => ground.dispose());
    ground.setSize(640, 1000);
    ground.on('click', () => {});
    const button = ground.add(givenButton('+ Add', taps));
    // It now covers 250 to 290 across, so the taps at 300 miss it by 10 and land on the ground,
    // which has a listener of its own. They still count for the button.
    button.setPosition(250, 280);
    button.setSize(40, 40);
    tapOnAndOn(pause, pause, pause);
    expect(taps).toHaveLength(4);
  },
);

test('whoever taps a button again at its other end has tapped the same one', () => {
  const taps: string[] = [];
  givenButton('Summon', taps, () => (askedAt = clock.now));
  pointer.tap(220, 300);
  pass(500);
  pointer.tap(380, 300);
  askedAt = -Infinity;
  expect(taps).toHaveLength(1);
});

test('while the effect plays that a tap has set off, another tap sets nothing off', () => {
  const taps: string[] = [];
  givenButton('Forge', taps, () => afterEffect(1000, taps, () => {}));
  tapOnAndOn(500, 400);
  expect(taps).toHaveLength(1);
});

test('an effect that begins under the finger is that of an earlier tap: this one sets nothing off', () => {
  const taps: string[] = [];
  givenButton('Forge', taps, () => clock.once(800, taps, () => afterEffect(350, taps, () => {})));
  pointer.tap(300, 300);
  pass(750);
  pointer.press(300, 300);
  // The effect starts at 800 ms, after the press at 750 ms and just before the lift.
  pass(50);
  pointer.release(300, 300);
  expect(taps).toHaveLength(1);
});

test.each<[string, number[], (button: Button) => void, boolean]>([
  ['has come up by itself', [600], () => {}, true],
  ['he has had time to weigh', [1200], () => {}, false],
  ['stands in the window that he has opened', [600], inNewWindow, false],
  ['stands there, but he has tapped on since', [300, 700], inNewWindow, true],
])('who taps a price that %s is asked first, if he may not mean it', (_, pauses, show, asks) => {
  const asked: boolean[] = [];
  givenButton('Claim', [], () => show(givenButton('Buy', [], () => asked.push(isHasty()))));
  // A single answer also shows which taps got through: in the last case the one at 300 ms doesn't
  // reach Buy, but the one at 1000 ms does, and counts as hasty even in a new window.
  tapOnAndOn(...pauses);
  expect(asked).toEqual([asks]);
});

test('who taps a price again that has just come up is asked again', () => {
  const asked: boolean[] = [];
  givenButton('Claim', [], () => givenButton('Buy', [], () => asked.push(isHasty())));
  tapOnAndOn(600, 300);
  expect(asked).toEqual([true, true]);
});

test('a lesson, in which nobody could answer, asks about no price', () => {
  services.isGuiding = () => true;
  onTestFinished(() => {
    services.isGuiding = () => false;
  });
  givenButton('Claim', [], () => givenButton('Buy', []));
  tapOnAndOn(600);
  expect(isHasty()).toBe(false);
});

/**
 * Takes the button from the stage, where givenButton has put it. The windows stay until the test
 * ends, so a second one is shown while the first is still there.
 */
function inNewWindow(content: Button): void {
  const window = new Window();
  onTestFinished(() => window.dispose());
  window.add(content);
  window.show();
}
