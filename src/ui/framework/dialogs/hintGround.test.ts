/*
 * Steps the clock by hand, since the ground takes over the hint's position and visibility only in
 * its frame loop.
 */
import { expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { HintGround } from './hintGround';

test('the ground of a hint goes where the hint goes, and away with it', () => {
  const view = stage.add(new Component());
  const hint = view.add(new TextField('Tap to go on'));
  new HintGround(hint);
  // The ground is put in at the hint's own index, so it comes first and lies beneath.
  const [ground] = view.children;
  const places = [40, 300].map(y => {
    hint.y = y;
    clock.step(16);
    return ground.y < y && ground.y + ground.height > y + hint.textHeight;
  });
  expect(places).toEqual([true, true]);
  expect(ground.width).toBeGreaterThan(hint.textWidth);

  hint.visible = false;
  clock.step(16);
  expect(ground.visible).toBe(false);

  // Leaving the stage has to end the frame loop as well.
  view.removeSelf();
  expect(clock.pending).toBe(0);
});
