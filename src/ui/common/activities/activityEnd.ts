import { closeSome } from '../../../core/dialogs';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { DialogView } from '../../framework/dialogs/dialogView';

/** With these an activity may have ended: the server tells it, or the login after a lost connection has left it out. */
export const ACTIVITY_ENDS = [Message.NewActivity_CloseActivity, Message.RECONNECT_SOCKET];

/**
 * The activity that a screen shows is over: so are the windows that the player has opened there, but for those that tell
 * what it has brought.
 */
export function endActivity(): void {
  const windows = services.uiSystem.getOpeningDialogs() as readonly DialogView[];
  const lasting = windows.filter(window => window.isTop || window.getDialog()?.renewal === 'goesOn');
  closeSome(lasting.map(({ dialogType }) => dialogType));
  services.floatTip(lang('activityOver'));
}
