import { registerPage } from '../framework/registry';

registerPage(0, () => import('./pageMainCmd').then(m => m.PageMainCmd));
registerPage(45, () => import('./city/newMainCity').then(m => m.NewMainCity));
