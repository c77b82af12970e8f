import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

export const samples: Samples = {
  'the level of the world': () => openDialog(DialogWindowType.WorldLevel),
};
