/*
 * Pins down rules of the activity pages that are easy to break by a change elsewhere: the filling
 * of a stepped bar, the path of the prize roll, the difference between two won records, and the
 * moneys in the page head. Most cases call the rule itself with plain values; the roll runs on the
 * clock of a given player.
 */
import { expect, it, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DisplayNode } from '../../../platform/node';
import { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { PageArgsVO } from '../../framework/pageArgs';
import { sevenDayRules } from './frameRules';
import { weekBarShare } from './newSevenDayTarget';
import { Deal, DealWidget } from './serverTargetBoard';
import { SpurtRollAnimation } from './spurtRollAnimation';

// Each step takes an equal part of the bar, however many points it spans. With three steps, 150 is
// one full step and half of the next, so 1.5 / 3 = 0.5; 500 is past the last step and stays at 1.
it.each([
  [50, 50 / 100 / 3],
  [150, 0.5],
  [500, 1],
])('%d points fill the bar of the week to %d', (points, share) => {
  expect(weekBarShare(points, [100, 200, 400])).toBeCloseTo(share);
});

it('the roll passes over won slots, ends on its third arrival, and tells that once', () => {
  const { pass } = givenPlayer();
  const lit: number[] = [];
  // The setter on alpha notes the slot at each write, so the order in which frames light up can be
  // read afterwards.
  const frames = Array.from({ length: 10 }, (_, slot) =>
    Object.defineProperty(new DisplayNode(), 'alpha', { set: () => lit.push(slot) }),
  );
  const done = vi.fn();
  const roll = new SpurtRollAnimation(frames);
  roll.start(4, [1, 7], done);
  pass(10_000);
  roll.stop();
  expect(lit.join('')).toBe('0234' + '56890234' + '56890234');
  expect(frames.flatMap((frame, slot) => (frame.visible ? slot : []))).toEqual([4]);
  expect(done).toHaveBeenCalledOnce();
});

// No record means nothing is new, while an empty one makes every win new.
it.each([
  [undefined, '1,3', []],
  ['', '1,3', [1]],
  ['1,3;4,2', '1,3;4,2;6,5', [6]],
  ['1,3', '1,3', []],
])('after the record %j, %j has newly won %j', (last, record, slots) => {
  const widgets = [new WidgetInfo({ ctrlIndex: DealWidget.won, params: ['', record] })];
  expect([...new Deal(new ActivityMissionInfo({ widgets }), last).newlyWon.keys()]).toEqual(slots);
});

it('the head shows the points of the activity on the page, whichever runs too', () => {
  const { moneys } = sevenDayRules;
  expect(moneys instanceof Function && moneys(0, new PageArgsVO(0, 3006))).toEqual([-2, -1, -501]);
});
