import type { Samples } from '../../../../test/screens/sample';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

export const samples: Samples = {
  'the hub': () => openPage(PageUIType.adventureMain),
};
