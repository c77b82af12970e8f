import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { lang } from '../framework/utils/lang';
import { giveAllUp, lateLoads, tryAllNow } from '../platform/lateLoads';
import { page } from '../platform/page';
import { closeDialogByType } from './dialogs';
import { GameConfig } from './gameConfig';
import { running } from './running';

let isStuck = false;
let isAsking = false;

/**
 * When something can't be loaded, the player may try again or do without. The loads go on meanwhile: when they have
 * come, the question goes. If a newer release has taken their files away, it offers to load the game again.
 */
export function followLateLoads(): void {
  lateLoads.on('stuck', () => {
    isStuck = true;
    void ask();
  });
  lateLoads.on('free', () => {
    isStuck = false;
    if (isAsking) close();
  });
}

/** Before the first screen the page itself asks. */
const mayAsk = () => isStuck && !isAsking && running.process?.State !== GameConfig.StateLogin;

async function ask(): Promise<void> {
  if (!mayAsk()) return;
  const isOutdated = await page.isOutdated();
  if (!mayAsk()) return;
  isAsking = true;
  // The cover would hide the question.
  services.modalWait(false);
  const isAtLogin = !!services.loginScreen.current;
  const answered = (code: number) => {
    if (!isAsking) return;
    close();
    if (code === 1) leave(isAtLogin);
    else if (code === 2 && (isOutdated || page.hasLostCode)) page.reload();
    else {
      services.floatTip(lang('ReLink_2'));
      tryAllNow();
    }
  };
  const question = {
    title: lang('201'),
    content: isOutdated ? lang('NewRelease') : lang('NetCrash'),
    cancelText: lang(isAtLogin ? '465' : '468'),
    sureText: lang(isOutdated ? '469' : '466'),
    call: answered,
  };
  services.openDialog(DialogWindowType.Alert4Dlg, {
    args: [question],
    isModal: true,
    sortingTop: true,
    // Whoever closes it in any other way tries again.
    hideHandler: () => answered(0),
    forceRunHandler: true,
  });
}

function leave(isAtLogin: boolean): void {
  if (isAtLogin) running.process.connectSystem.back2Login();
  giveAllUp();
}

function close(): void {
  isAsking = false;
  closeDialogByType(DialogWindowType.Alert4Dlg);
}
