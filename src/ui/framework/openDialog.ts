import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getDialogWindowVO } from './descriptors';
import type { UIWndBase } from './dialog';
import type { DialogWindowVO } from './dialogVo';

type Options = Partial<Omit<DialogWindowVO, 'type' | 'args'>>;
type ArgsOf<D extends UIWndBase> = Parameters<D['fill']>[0];
type Handed<D extends UIWndBase> =
  undefined extends ArgsOf<D> ? [args?: ArgsOf<D>, options?: Options] : [args: ArgsOf<D>, options?: Options];

/**
 * Opens a dialog by its number. Name its class to have the arguments checked, as a type only, so that
 * its code is loaded when it opens: `openDialog<WorldLevel>(DialogWindowType.WorldLevel, null, { callback })`.
 */
export function openDialog<D extends UIWndBase = UIWndBase>(type: number, ...handed: Handed<D>): void {
  const [args = null, options] = handed;
  services.sendUIMsg(UIMsgType.openDialog, Object.assign(getDialogWindowVO(type), { args }, options));
}
