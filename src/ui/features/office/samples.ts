/*
 * Opens the office dialogs for the screen samples. The levels of the two marks come from the
 * player's data, since the calls name only their positions.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

const SWORD = 1;
const SHIELD = 2;

export const samples: Samples = {
  'grades and marks': () => openDialog(Type.GMPropertyWindow),
  'a mark that can rise': () => openDialog(Type.EquipUpGradeLevelDlg, SWORD),
  'a mark at its top': () => openDialog(Type.EquipUpGradeLevelDlg, SHIELD),
  'a higher office': () => openDialog(Type.GMLevelUpWindow, 2, { others: 3 }),
};
