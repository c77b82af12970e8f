/*
 * Two sample screens, kept as functions so that a view opens when its entry is called and not when
 * the module loads.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { openGuideGodShowDlg } from './godShow';

export const samples: Samples = {
  'a hero on the whole screen': () => openGuideGodShowDlg(3),
  'a question of the guide': () =>
    openDialog(DialogWindowType.GuideAlertDialog, { msg: 'Do you want to find your own way from here?' }),
};
