/*
 * Makes the dialogs and the tab page of the formation feature known to the registry, each with a
 * loader that imports its module only when called.
 */
import type { SelectGodParam } from '../../../data/troops/selectGodParam';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

/**
 * Merged into the shared DialogArgs, so that the argument of these dialogs is typed by the
 * dialog's key.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.SelectGodPage]: SelectGodParam | null;
    /** The troop. */
    [Type.HolySelectDialog]: number;
    [Type.HookTeamOpenDlg]: readonly [chapter: number];
  }
}

registerDialog(Type.SelectGodPage, () => import('./selectGodPage').then(m => m.SelectGodPage));
registerDialog(Type.HolySelectDialog, () => import('./holySelectDialog').then(m => m.HolySelectDialog));
registerDialog(Type.HookBossTeamDialog, () => import('./hookBossTeamDialog').then(m => m.HookBossTeamDialog));
registerDialog(Type.HookTeamOpenDlg, () => import('./hookTeamOpenDlg').then(m => m.HookTeamOpenDlg));
registerTabPage('GodEditor', () => import('./godEditor').then(m => m.GodEditor));
