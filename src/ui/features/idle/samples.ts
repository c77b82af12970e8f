/*
 * Four named ways into the idle feature: two call OpenQuickFightDialog directly, the others act
 * through the player, and the diamonds one taps 'Free' before it taps '20'.
 */
import type { Samples } from '../../../../test/screens/sample';
import { OpenQuickFightDialog } from '../../framework/utils/uiOpeners';

export const samples: Samples = {
  'a free quick fight': () => OpenQuickFightDialog(),
  async 'what the box held'(player) {
    await player.tap('Fight');
    await player.tap('box');
    await player.wait(1500);
  },
  'back after a night': player => player.press('Come back after a night'),
  async 'a quick fight for diamonds'(player) {
    OpenQuickFightDialog();
    await player.tap('Free');
    await player.tap('closeTip');
    await player.tap('20');
  },
};
