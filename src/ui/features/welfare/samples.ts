import type { Samples } from '../../../../test/screens/sample';
import { link_Click } from '../../framework/utils/links';

const entry = (funcId: number) => () => link_Click(`Panel_128_${funcId}`);

export const samples: Samples = {
  'the meals': entry(1871),
  'the weekend': entry(1872),
  'what was missed': entry(1873),
  'packs for money': entry(1874),
  'the card for life': entry(1875),
};
