/*
 * Registers the sponsorship page with a loader that imports it on demand.
 */
import { PageUIType } from '../../../framework/pageUIType';
import { registerPage } from '../../framework/registry';

const hub = () => import('./siaMain');

registerPage(PageUIType.sia, () => hub().then(m => m.SIA_Main));
