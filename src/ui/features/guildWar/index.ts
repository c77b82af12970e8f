/*
 * Registers the guild war's page and dialogs, each with a loader that imports its module when
 * called, so the windows' code needn't be loaded at the start. Entries that share a module load it
 * once, as the module system keeps it. The types of some dialogs' arguments are declared here too,
 * beside their registration.
 */
import type { GVGGuildMix } from '../../../data/nodes/guildWar/gvgMatchModel';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';
import { guildWarRules } from './frameRules';

/**
 * Merged into the existing interface for type checking alone; it does nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** Without a report the one that is held shows. The guilds go in `others`. */
    [Type.Window_GVG_1]: { reportId?: bigint; period?: number };
    /** The troop's id. */
    [Type.Window_GVG_5]: string;
    /** Without a guild, the opponent of the points race. */
    [Type.Window_GVG_6]: GVGGuildMix | null;
  }
}

// Each loader must resolve to the class itself, so `then` picks the named export out of the
// module.
registerPage(PageUIType.guildWar, () => import('./pageGvg').then(m => m.Page_GVG), guildWarRules);
registerDialog(Type.Page_GVG_1, () => import('./matchWindow').then(m => m.Page_GVG_1));
registerDialog(Type.GVGCheerDlg, () => import('./gvgCheerDlg').then(m => m.GVGCheerDlg));
registerDialog(Type.Window_GVG_0, () => import('./reportWindows').then(m => m.Window_GVG_0));
registerDialog(Type.Window_GVG_1, () => import('./reportWindows').then(m => m.Window_GVG_1));
registerDialog(Type.Window_GVG_2, () => import('./weekWindows').then(m => m.Window_GVG_2));
registerDialog(Type.Window_GVG_3, () => import('./weekWindows').then(m => m.Window_GVG_3));
registerDialog(Type.Window_GVG_4, () => import('./troopWindows').then(m => m.Window_GVG_4));
registerDialog(Type.Window_GVG_5, () => import('./troopWindows').then(m => m.Window_GVG_5));
registerDialog(Type.Window_GVG_6, () => import('./troopWindows').then(m => m.Window_GVG_6));
registerDialog(Type.Window_GVG_7, () => import('./troopWindows').then(m => m.Window_GVG_7));
