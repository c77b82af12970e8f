import { SDKOperate } from '../../core/shell/sdkOperate';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';

/** Puts a text on the clipboard, if there is one, and tells the player when that has worked. */
export function copyText(text: string | undefined): void {
  if (text && SDKOperate.setClipboarTxt(text)) services.floatTip(lang('100116'));
}
