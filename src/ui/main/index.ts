import { registerPage } from '../framework/registry';

registerPage(0, () => import('./pageMainCmd').then(m => m.PageMainCmd));
