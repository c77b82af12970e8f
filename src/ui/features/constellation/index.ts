/*
 * Registers the tab page and the dialogs of this feature, and declares the arguments each dialog
 * takes. The classes are reached through dynamic imports, so their modules load when a loader is
 * first called, not when this one is evaluated.
 */
import type { CostInfo } from '../../../data/config/gods/costs';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

/**
 * These tuples exist for the compiler alone. Each has to agree in order and type with the call
 * that opens the dialog and with what its fill unpacks.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ConstellationLockDlg]: [sign: number];
    [Type.ConstellationUpLvDlg]: [sign: number];
    [Type.ConstellationBreakDlg]: [sign: number];
    [Type.ConstellationResetDlg]: [sign: number, refund: readonly CostInfo[], stage: number];
    /** Level 0 stands for the sign's own. */
    [Type.ConstellationSkillDlg]: [sign: number, level: number];
    [Type.ConstellationSelectGodDlg]: [godId: bigint];
    [Type.ConstellationGotSkillDlg]: [kind: number, sign: number, level: number];
  }
}

/**
 * Dialogs of one module share a loader; a repeated import() of a module gives the same instance,
 * so it is evaluated once.
 */
const signs = () => import('./signDialogs');
const steps = () => import('./stepDialogs');
const skills = () => import('./skillDialogs');

registerTabPage('ConstellationPage', () => import('./constellationPage').then(m => m.ConstellationPage));
registerDialog(Type.ConstellationLockDlg, () => signs().then(m => m.ConstellationLockDlg));
registerDialog(Type.ConstellationUpLvDlg, () => signs().then(m => m.ConstellationUpLvDlg));
registerDialog(Type.ConstellationBreakDlg, () => steps().then(m => m.ConstellationBreakDlg));
registerDialog(Type.ConstellationResetDlg, () => steps().then(m => m.ConstellationResetDlg));
registerDialog(Type.ConstellationSelectGodDlg, () => steps().then(m => m.ConstellationSelectGodDlg));
registerDialog(Type.ConstellationSkillDlg, () => skills().then(m => m.ConstellationSkillDlg));
registerDialog(Type.ConstellationGotSkillDlg, () => skills().then(m => m.ConstellationGotSkillDlg));
