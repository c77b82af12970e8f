/*
 * Registers the god dialog under its type, loading its module only on demand, and declares its
 * opening arguments for type checking.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GodDetailInfoTip]: import('./godDetailInfoTip').GodDetailInfoTipArgs;
  }
}

registerDialog(Type.GodDetailInfoTip, () => import('./godDetailInfoTip').then(m => m.GodDetailInfoTip));
