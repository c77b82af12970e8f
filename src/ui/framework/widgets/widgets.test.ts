/*
 * Runs the widgets on a fresh stage for each test, with a clock and a pointer that the tests drive
 * themselves. Nothing moves until `client.pass` lets time go by, so positions and callbacks can be
 * compared exactly. Several tests end by checking that `clock.pending` is 0, which shows that a
 * widget leaves no timer behind once it has finished, been removed or been destroyed.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { givenNode, givenStage } from '../../../../test/givenStage';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { CommonCom } from '../../packages/CommonCom';
import '../../packages/PageGod';
import { AllBoxCom, AllBoxComData, BoxData } from './allBoxCom';
import { ArcBarCtrl } from './arcBarCtrl';
import { AttrChangeEffect } from './attrChangeEffect';
import { DragVertically } from './dragVertically';
import { IntervalProgressCalculator } from './intervalProgressCalculator';
import { JoystickCtrl } from './joystickCtrl';

let client: ReturnType<typeof givenStage>;
beforeEach(() => {
  client = givenStage();
});

describe('progress', () => {
  test.each([
    [0, 0.00001],
    [10, 149.5],
    [35, 373.75],
    [100, 598],
    [120, 657.8],
  ])('a bar with marks at 10, 20, 50 and 100 fills %i as %f', (value, length) => {
    // Each mark is 149.5 further along, however far apart the values are. 35 is halfway from 20 to
    // 50, so it fills 299 + 74.75 = 373.75. Past the last mark the slope of the last stretch goes
    // on: 120 adds 20 / 50 of 149.5, or 59.8, to 598.
    const filled = new IntervalProgressCalculator(value, 598, [10, 20, 50, 100], 149.5);
    expect(filled.getValue()).toBeCloseTo(length);
  });

  test('boxes stand at equal distances and tell which was tapped', () => {
    const view = stage.add(createView(CommonCom, 'AllBoxCom'));
    const bar = new AllBoxCom(view as never);
    const boxClick = vi.fn();
    const data = Object.assign(new AllBoxComData(), {
      value: 35,
      boxDatas: [10, 20, 50, 100].map(value => Object.assign(new BoxData(), { value, state: 1, boxClick })),
    });
    bar.setAllBoxData(data);
    const boxes = view.children.slice(-4);
    // The places are 5 plus whole steps of 149.5, so the gaps between the values 10, 20, 50 and
    // 100 don't show in them.
    expect(boxes.map(box => box.x)).toEqual([154.5, 304, 453.5, 603]);
    boxes[2].emit('click', undefined as never);
    expect(boxClick).toHaveBeenCalledWith(2, data.boxDatas[2]);
    bar.setAllBoxData(data);
    expect(view.children.slice(-4)).toEqual(boxes);
  });

  test.each([
    [0.25, 90, 0],
    [0.75, 180, 90],
    [-1, 0, 0],
    [2, 180, 180],
  ])('a ring at %f', (progress, first, second) => {
    const ring = new Component();
    const bars = ['arc1', 'arc2'].map(name => {
      const half = ring.add(new Component());
      half.name = name;
      return Object.assign(half.add(new DisplayNode()), { name: 'bar' });
    });
    new ArcBarCtrl(ring).progress = progress;
    // The first half takes up to 180 degrees and the second what is left: 0.75 is 270 degrees, so
    // 180 and 90. Progress below 0 counts as 0, and above 1 as 1.
    expect(bars.map(bar => bar.rotation)).toEqual([first, second]);
  });
});

describe('gained attributes', () => {
  const names = (view: Component) => {
    const [layer] = view.children;
    return (layer?.children ?? []).map(
      line => line.children[0].child('attriTxt') as never as { text: string },
    );
  };
  const shown = (view: Component) =>
    names(view)
      .map(field => field.text)
      .reverse();

  test('the newest that wait come next, a single older one after them', () => {
    const view = stage.add(new Component());
    const effect = new AttrChangeEffect(view);
    const runs: string[] = [];
    const watch = (ms: number) => {
      for (let i = 0; i < ms; i += 50) {
        client.pass(50);
        const text = shown(view).join();
        // Time passes in steps of 50 ms, and a text is noted only when it differs from the last
        // one, so a line that stays for many steps counts once.
        if (text && runs.at(-1) !== text) runs.push(text);
      }
    };
    for (const name of ['a', 'b', 'c']) effect.setAttriData([[name, 1]]);
    watch(8000);
    for (const name of ['d', 'e', 'f', 'g']) effect.setAttriData([[name, 1]]);
    watch(8000);
    // While a is shown, b and c wait, and c comes before b. In the second round e, f and g wait
    // behind d; g comes next, and e and f are never seen.
    expect(runs.map(run => run[0])).toEqual(['a', 'c', 'b', 'd', 'g']);
    expect([view.children.length, clock.pending]).toEqual([0, 0]);
  });

  test('they end with their page', () => {
    const view = stage.add(new Component());
    const effect = new AttrChangeEffect(view);
    effect.setAttriData([
      ['Attack', 5],
      ['Life', 7],
      ['Armour', 9],
    ]);
    effect.setAttriData([['Speed', 1]]);
    client.pass(900);
    const [layer] = view.children;
    expect(layer.children.map(line => [line.children[0].x, line.y]).reverse()).toEqual([
      [111, 268],
      [78, 313],
      [50, 358],
    ]);
    // The page goes while lines are still on it, and the time after that must neither bring a line
    // back nor leave a timer.
    view.removeSelf();
    client.pass(5000);
    expect([view.children.length, clock.pending]).toEqual([0, 0]);
  });
});

test('a joystick reads the way from its middle, and lets go anywhere', () => {
  const view = Object.assign(stage.add(new Component()), { m_img_pan: givenNode(), m_img_ball: givenNode() });
  for (const [part, size] of [[view.m_img_pan, 200] as const, [view.m_img_ball, 80] as const]) {
    view.add(part).setSize(size, size);
    part.setPivot(0.5, 0.5, true);
    part.setPosition(200, 200);
  }
  const stick = new JoystickCtrl(view);
  const readings: (typeof stick.info)[] = [];
  stick.on('update', info => readings.push({ ...info }));
  const last = () => readings.at(-1);
  // The ball stays inside the pan: (200 - 80) / 2 = 60.
  expect(stick.radius).toBe(60);

  // The ball doesn't jump to a finger that took it beside its middle.
  pointer.press(210, 190);
  client.pass(16, 16);
  expect(last()).toMatchObject({ x: 0, y: 0, offset: 0 });
  pointer.move(240, 230);
  client.pass(16, 16);
  // The way is measured from the press at 210, 190 and not from the middle: 30 and 40, a length of
  // 50, each divided by the radius of 60.
  expect(last()).toMatchObject({ x: 0.5, y: 40 / 60, offset: 50 / 60 });
  pointer.move(210, 70);
  client.pass(16, 16);
  expect(last()!.x).toBeCloseTo(0);
  // 120 upwards is twice the radius, so the reading is held at 1.
  expect(last()).toMatchObject({ y: -1, offset: 1, radian: -Math.PI / 2 });
  pointer.release(700, 1200);
  // Letting go reports at once, without time passing, even far outside the pan.
  expect(last()).toMatchObject({ x: 0, y: 0, offset: 0, radian: 0 });
  expect([view.m_img_ball.x, view.m_img_ball.y, clock.pending]).toEqual([200, 200, 0]);

  pointer.press(200, 200);
  stick.destroy();
  readings.length = 0;
  pointer.move(230, 200);
  client.pass(100);
  expect([readings, clock.pending]).toEqual([[], 0]);
});

test('a row that is dropped on another changes places with it', () => {
  const rows = [0, 110, 220].map(y => givenNode(0, y, 400, 100));
  const drag = new DragVertically(rows);
  const log: unknown[] = [];
  drag.setDistance(60);
  drag.onChange((from, to) => log.push(['change', from, to]));
  drag.addDragCb((state, index) => log.push([state, index]));
  drag.onCanChange((_, to) => to !== 1);
  drag.addDragEvent();
  rows[0].on('click', () => log.push('tap'));
  const dragBy = (way: number) => {
    log.length = 0;
    pointer.press(50, 50);
    pointer.move(50, 50 + way);
    // Read while the finger is down, as the flag is false again after the release.
    const isDraged = drag.isDraged;
    pointer.release(50, 50 + way);
    client.pass(50);
    return [isDraged, ...log];
  };
  expect(dragBy(5)).toEqual([false, 'tap']);
  expect(dragBy(50)).toEqual([true, [1, 0], [0, 0]]);
  // 70 brings the row nearest to row 1, which `onCanChange` refuses. 200 brings it within 20 of
  // row 2 at 220, which is allowed.
  expect(dragBy(70)).toEqual([true, [1, 0], [0, 0]]);
  expect(dragBy(200)).toEqual([true, [1, 0], [0, 0], ['change', 0, 2]]);
  expect([drag.isDraged, ...rows.map(row => row.y)]).toEqual([false, 0, 110, 220]);
  rows[2].visible = false;
  // The same way as before changes nothing now, as a hidden row is no place to drop on.
  expect(dragBy(200)).toEqual([true, [1, 0], [0, 0]]);
  drag.setActive(false);
  expect(dragBy(200)).toEqual([false]);
});
