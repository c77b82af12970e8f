/*
 * Opens the notices of this folder with made-up arguments, under names that tell what is to be
 * seen.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

const GUILD = 163;

/**
 * The entries are functions, so a dialog opens when its entry is called and not when this module
 * is loaded.
 */
export const samples: Samples = {
  'a notice of the server': () =>
    openDialog(
      Type.ServerPushDialog,
      'Market day|The stalls are [color=#ffd97a]full[/color] again.|Later|Go there,Panel_120',
    ),
  'a reminder': () => openDialog(Type.ReminderDialog, [0, 'Supper', 'The soup is getting cold. Go home?']),
  'a function that is closed': () => openDialog(Type.FuncOpenTip, GUILD),
  'the guide of a new server, before its activity has come': () => openDialog(Type.NewServerGuideDlg, [1n]),
  'a welcome': () => openDialog(Type.CharWelcomTip),
};
