/*
 * Presses and releases the emoji button at one spot and notes after each tap whether the panel is
 * open. The taps share one screen, so each begins with what the last one left.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_emoji } from '../../../data/config/chatTables';
import { createView } from '../../../platform/kit/build';
import { windowRoot } from '../../../platform/kit/window';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { onTap } from '../../framework/buttonEffects';
import { PageMain } from '../../packages/PageMain';
import { showEmojiPanel } from './emojiPanel';

test('a tap on their button closes the emojis, also a slow one, and the next one opens them', () => {
  const client = givenPlayer({ personId: 7n });
  given(q_emoji, []);
  const screen = stage.add(windowRoot.node);
  const button = screen.add(createView(PageMain, 'emojiItem'));
  button.setPosition(100, 1000);
  onTap(button, () => showEmojiPanel(null, () => {}, button));
  // Each number is how many frames of 16 the press lasts; 30 of them make the slow tap of 480.
  const areShown = [1, 1, 1, 30, 1].map(frames => {
    pointer.press(110, 1010);
    client.pass(frames * 16, 16);
    pointer.release(110, 1010);
    // The button is one child of the screen, so a second one means that the panel is open.
    const isShown = screen.children.length > 1;
    client.pass(1000, 16);
    return isShown;
  });
  expect(areShown).toEqual([true, false, true, false, true]);
});
