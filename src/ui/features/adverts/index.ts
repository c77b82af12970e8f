/*
 * Registers the adverts page and the task dialog with loaders that import their modules when
 * called.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

const hub = () => import('./incentiveAdMain');

registerPage(PageUIType.adverts, () => hub().then(m => m.IncentiveAdMain));
registerDialog(DialogWindowType.AdTaskDlg, () => import('./adTaskDlg').then(m => m.AdTaskDlg));
