/*
 * Scripts two named walks: one taps a box again after closing its tip, the other opens a gift.
 */
import type { Samples } from '../../../../test/screens/sample';

export const samples: Samples = {
  async 'an empty box'(player) {
    await player.tap('Fight');
    await player.tap('box');
    await player.tap('closeTip');
    await player.tap('box');
  },
  async 'back after a month'(player) {
    await player.press('A gift for coming back');
    await player.wait(500);
  },
};
