import { PageUIType } from '../../../framework/pageUIType';
import { registerPage, registerTabPage } from '../../framework/registry';

const hub = () => import('./siaMain');

registerPage(PageUIType.sia, () => hub().then(m => m.Page_SIA_Main));
registerTabPage('SIA_Main', () => hub().then(m => m.SIA_Main));
