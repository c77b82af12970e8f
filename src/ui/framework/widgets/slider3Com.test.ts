/*
 * Checks the count slider through its real view: by its buttons, by dragging and by setting the
 * count from code. The callback notes what is told, so a count that is missing from the notes was
 * either refused or no change.
 */
import { expect, test } from 'vitest';
import { createView } from '../../../platform/kit/build';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { CommonCom } from '../../packages/CommonCom';
import { Slider3Com } from './slider3Com';

function givenSlider(max: number, count: number) {
  const com = createView(CommonCom, 'CountSliderCom');
  const slider = new Slider3Com();
  const counts: number[] = [];
  slider.setCom(com);
  slider.addListen();
  slider.setMax(max);
  stage.add(com);
  // Set after the view is on the stage, where counts are shown, and before the callback is added,
  // so the first count is not noted.
  slider.count = count;
  slider.update(value => counts.push(value));
  const press = (name: 'm_Add' | 'm_Reduce') => com[name].emit('click', undefined as never);
  return { com, slider, counts, press };
}

test('counts run from 1 to the most, one above the value of the slider', () => {
  const { com, slider, counts, press } = givenSlider(3, 1);
  for (const name of ['m_Reduce', 'm_Add', 'm_Add', 'm_Add'] as const) press(name);
  const { width, height, m_Slider } = com;
  // The press at the far end meets the value 2 that is already there and tells nothing; the drag
  // back to the start tells 1. Setting 1 once more is no change either.
  pointer.press(width - m_Slider.x - 10, height / 2);
  pointer.move(m_Slider.x + 10, height / 2);
  pointer.release(m_Slider.x + 10, height / 2);
  slider.count = 1;
  expect(counts).toEqual([2, 3, 1]);
  expect([com.m_Slider.value, com.m_Slider.m_grip.m_name.text]).toEqual([0, '1']);
});

test('each question begins anew, within its bounds', () => {
  const { slider, counts } = givenSlider(9, 4);
  // 4 is cut to the most of 3. The second question tells 3 again although nothing has changed, and
  // a most of 0 still gives 1.
  slider.ask(3, 4, count => counts.push(count));
  slider.ask(3, 3, count => counts.push(count));
  slider.ask(0, 5, count => counts.push(count));
  expect(counts).toEqual([3, 3, 1]);
});

test('a single one leaves nothing to choose', () => {
  const { com } = givenSlider(1, 1);
  expect([com.touchable, com.m_Slider.max]).toEqual([false, 1]);
});

test('off the stage the count is kept and told, and not shown', () => {
  const { com, slider, counts } = givenSlider(9, 2);
  com.removeSelf();
  slider.count = 5;
  expect([slider.count, counts, com.m_Slider.m_grip.m_name.text]).toEqual([5, [5], '2']);
});
