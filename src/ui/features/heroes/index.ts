import { registerTabPage } from '../../framework/registry';

registerTabPage('GodCards', () => import('./godCards').then(m => m.GodCards));
