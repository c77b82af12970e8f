/*
 * Taps the first row of a list through the pointer and compares the heroes that its click handler
 * collected with those expected. The table of cases and the last test change the row while the
 * finger is down; the middle one changes it before the press and steps the clock.
 */
import { expect, onTestFinished, test } from 'vitest';
import { clock } from '../../platform/clock';
import { List, rowDrawing } from '../../platform/kit/list';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextField } from '../../platform/text/textField';
import { guardTaps } from './touchedRows';

interface Hero {
  name: string;
  level: number;
}

const anna = { name: 'Anna', level: 5 };
const otherAnna = { name: 'Anna', level: 80 };
const bert = { name: 'Bert', level: 5 };

/** Heroes to tap, of whom those stand in `taps` whom a tap has reached. */
function givenHeroes(taps: Hero[]): List {
  // Kept before guardTaps wraps it and put back at the end, or the next test would wrap the
  // wrapper.
  const { run } = rowDrawing;
  onTestFinished(() => void (rowDrawing.run = run));
  guardTaps();
  const list = stage.add(new List());
  onTestFinished(() => list.dispose());
  list.setSize(200, 300);
  list.rows<Hero>((hero, row) => {
    row.setSize(200, 60);
    row.removeChildren();
    // Digits and signs don't count as a change: "Anna 5 0:10" is compared as "Anna".
    row.add(new TextField(`${hero.name} ${hero.level} 0:${taps.length + 10}`));
    // A handler left from an earlier drawing would count one tap twice.
    row.off('click');
    row.on('click', () => taps.push(hero));
  });
  return list;
}

test.each<[string, readonly Hero[], readonly Hero[]]>([
  ['one who has moved under the finger', [bert, anna], []],
  ['one who looks alike', [otherAnna, bert], []],
  ['nobody, as the row has gone', [], []],
  ['the same one, drawn again', [anna, bert], [anna]],
  ['the same one, told again', [{ ...anna }, bert], [anna]],
])('a tap on a row that changes meanwhile reaches %s', (_, then, reached) => {
  const taps: Hero[] = [];
  const list = givenHeroes(taps);
  list.items = [anna, bert];
  pointer.press(20, 20);
  list.items = then;
  pointer.release(20, 20);
  expect(taps).toEqual(reached);
});

test('a tap that follows faster than anybody sees reaches nobody', () => {
  const taps: Hero[] = [];
  const list = givenHeroes(taps);
  list.items = [anna];
  list.items = [bert];
  clock.step(50);
  pointer.tap(20, 20);
  expect(taps).toEqual([]);
  // 50 and 50 make 100, which just reaches REACTION.
  clock.step(50);
  pointer.tap(20, 20);
  expect(taps).toEqual([bert]);
});

test('a tap on one whose level rises meanwhile reaches him', () => {
  const taps: Hero[] = [];
  const list = givenHeroes(taps);
  // A copy, as its level rises below and anna is shared.
  const hero = { ...anna };
  list.items = [hero];
  pointer.press(20, 20);
  hero.level++;
  list.redraw();
  pointer.release(20, 20);
  expect(taps).toEqual([hero]);
});
