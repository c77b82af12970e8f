/*
 * Maps descriptions to functions that each open one login dialog with fixed arguments. No dialog
 * opens until its entry is called.
 */
import type { Samples } from '../../../test/screens/sample';
import { DialogWindowType } from '../../framework/dialogTypes';
import { MINUTE } from '../../framework/utils/durations';
import { openDialog } from '../framework/openDialog';

/**
 * Spread into both roles below, which therefore differ only in `roleId`, `roleName` and `level`.
 */
const role = { serverId: 1, account: 'veteran', serverName: 'Sunny Hill' };

/**
 * `TimeLimitDlg` expects milliseconds, so its 95 minutes appear as 1 hour and 35 minutes.
 */
export const samples: Samples = {
  'the age rating': () => openDialog(DialogWindowType.AgeLimit),
  'the time until one may play': () => openDialog(DialogWindowType.TimeLimitDlg, 95 * MINUTE),
  'the real name': () => openDialog(DialogWindowType.RealNameAuthDlg),
  'moving a role': () => openDialog(DialogWindowType.CharMoveDlg),
  'which role to keep': () =>
    openDialog(DialogWindowType.CharMoveSelectDlg, [
      [
        { ...role, roleId: '100001', roleName: 'Aldric', level: 150 },
        { ...role, roleId: '100002', roleName: 'Sleepy Tilda', level: 4 },
      ],
    ]),
  'the code for moving': () => openDialog(DialogWindowType.CharMoveCodeDlg, 'K7M2-Q9XA-41BC'),
  'a new role': () => openDialog(DialogWindowType.CreateRoleDialog),
};
