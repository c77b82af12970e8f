import type { Samples } from '../../../test/screens/sample';

export const samples: Samples = {
  'the city': player => player.see('Market'),
  'the campaign': player => player.tap('Fight'),
};
