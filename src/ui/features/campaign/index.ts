import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

registerDialog(Type.WorldLevel, () => import('./worldLevel').then(m => m.WorldLevel));
