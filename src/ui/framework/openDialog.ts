import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getDialogWindowVO } from './descriptors';
import type { DialogWindowVO } from './dialogVo';
import type { ArgsOfDialog } from './screenArgs';

export type DialogOptions = Partial<Omit<DialogWindowVO, 'type' | 'args'>>;
type Handed<Args> = null extends Args
  ? [args?: Args, options?: DialogOptions]
  : [args: Args, options?: DialogOptions];

/** Opens a dialog by its number, with the arguments that its feature has declared in `DialogArgs`. */
export function openDialog<Type extends number>(type: Type, ...handed: Handed<ArgsOfDialog<Type>>): void;
export function openDialog(type: number, args: unknown = null, options?: DialogOptions): void {
  services.sendUIMsg(UIMsgType.openDialog, Object.assign(getDialogWindowVO(type), { args }, options));
}
