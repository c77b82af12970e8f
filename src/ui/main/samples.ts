import type { Samples } from '../../../test/screens/sample';

export const samples: Samples = {
  'the city': player => player.see('Market'),
  async 'the campaign'(player) {
    await player.tap('Fight');
    await player.wait(6000);
  },
};
