import type { Samples } from '../../../../test/screens/sample';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

export const samples: Samples = {
  'the heroes': () => openPage(PageUIType.gods),
  'the book of heroes': () => openPage(PageUIType.gods, 1),
};
