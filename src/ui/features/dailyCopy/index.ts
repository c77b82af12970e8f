/*
 * Registers the daily copies' page with its frame rules, the tab that lists the copies, and two
 * dialogs, all through loaders that import a screen on demand. It also declares what the dialogs
 * take as arguments.
 */
import type { Row } from '../../../data/config/table';
import type { q_sglzone_cfg } from '../../../data/config/zoneTables';
import type { ExtraReward } from '../../../data/nodes/copies/gemCopyDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { dailyCopyRules } from './frameRules';

/**
 * A row of the zone table. The list imports this as a type only, so no circular import arises at
 * run time.
 */
export type Zone = Row<typeof q_sglzone_cfg>;

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.OtherCopyDialog]: Zone;
    [Type.ExteaRewards]: { arr: ExtraReward };
  }
}

registerPage(
  PageUIType.dailyCopy,
  () => import('./pageDailyCopyCmd').then(m => m.Page_DailyCopyCmd),
  dailyCopyRules,
);
registerTabPage('DailyCopyCmd', () => import('./dailyCopyCmd').then(m => m.DailyCopyCmd));
registerDialog(Type.OtherCopyDialog, () => import('./otherCopyDialog').then(m => m.OtherCopyDialog));
registerDialog(Type.ExteaRewards, () => import('./exteaRewards').then(m => m.ExteaRewards));
