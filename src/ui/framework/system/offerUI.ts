/*
 * Connects the UI with the layers below, which know only the slots of `services`. First come the
 * theme, the widgets, the font and the way rows are drawn, then a new `UISystem`, then the
 * functions that pass requests on to it or to the dialogs. Each call makes another `UISystem` and
 * points the slots to it.
 */
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { rowDrawing } from '../../../platform/kit/list';
import { skins } from '../../../platform/kit/skins';
import { loadCode } from '../../../platform/lateLoads';
import { alertOK } from '../alerts';
import { drawByMeans } from '../drawnByMeans';
import { guardTaps } from '../guardTaps';
import { openAnyDialog } from '../openDialog';
import { afterLoad, pages, registerPage } from '../registry';
import { theme } from '../theme';
import { RiseTextTip } from '../tips/riseTextTip';
import { useFontFile } from '../utils/appLook';
import { ModalWait } from '../utils/uiNav';
import { uiState } from '../utils/uiState';
import { registerKitExtensions } from '../widgets/kitExtensions';
import { UISystem } from './uiSystem';
import { showWaiting } from './waitingSign';

/** Fills the slots through which the layers below ask for pages and dialogs. */
export function offerUI(): void {
  skins.define(theme);
  registerKitExtensions();
  useFontFile();
  rowDrawing.run = drawByMeans;
  // Keeps a frame that is already registered, as on a second call. The import runs only when the
  // page is wanted.
  if (!pages.has(PageUIType.frame))
    registerPage(PageUIType.frame, () => import('../pages/pageCmd').then(m => m.PageCmd));
  const uiSystem = new UISystem();
  services.uiSystem = uiSystem;
  guardTaps(since => uiSystem.isBringing(since));
  services.sendUIMsg = (...message) => uiSystem.notifyView(...message);
  services.uiState = uiState;
  // The tutorial comes with the game.
  services.isGuiding = () => false;
  services.modalWait = ModalWait;
  services.showWaiting = showWaiting;
  services.floatTip = text => RiseTextTip.Instance.performDisplay(text);
  services.openLink = (link, shown) => {
    // The windows of a player who logs out lead the next one nowhere.
    if (GameUtils.isChangeAcc) return;
    // The code for links is loaded at the first need, so the link opens a little later than the
    // call.
    afterLoad(
      loadCode(() => import('../utils/links')),
      'links',
      ({ link_Click }) => link_Click(link, shown),
    );
  };
  services.alert = (text, { onOk, onGone, ...options } = {}) => {
    const call = (code: number) => {
      // Only 2 means yes. Other codes do nothing here, and a caller who must know of any end
      // passes `onGone`.
      if (code === 2) onOk?.();
    };
    alertOK(text, call, { ...options, hideHandler: onGone, forceRunHandler: !!onGone });
  };
  // `args` go to the dialog itself, whatever else was given goes along as settings for opening it.
  services.openDialog = (type, { args, ...settings }) => openAnyDialog(type, args, settings);
}
