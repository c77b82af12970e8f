/*
 * Checks that a button shrunk by its press effect still takes a tap released near its edge.
 */
import { expect, test } from 'vitest';
import { clock } from '../../platform/clock';
import { Button } from '../../platform/kit/button';
import { stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { onPress } from './buttonEffects';

test('a button takes taps up to its edge, though it gets smaller under the finger', () => {
  const button = stage.add(new Button());
  button.setPosition(100, 100);
  button.setSize(400, 100);
  const taps: number[] = [];
  onPress(button, () => taps.push(pointer.x));
  // At 0.94 about its middle the button spans 112 to 488, so 102 and 498 lie outside its picture
  // while held.
  for (const x of [102, 300, 498]) {
    pointer.press(x, 150);
    for (let held = 0; held < 100; held += 20) clock.step(20);
    pointer.release(x, 150);
  }
  expect(taps).toEqual([102, 300, 498]);
});
