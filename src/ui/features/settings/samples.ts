import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';

export const samples: Samples = {
  'the profile': () => openPage(PageUIType.settings),
  'the settings': () => openDialog(DialogWindowType.SystemSettingDlg),
};
