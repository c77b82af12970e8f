import { cfg } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { Verdict } from '../antiAddictionSystem';
import { closeDialogByType, openRealNameDialog } from '../dialogs';
import { GameConfig } from '../gameConfig';
import { running } from '../running';
import { SDKOperate } from '../shell/sdkOperate';

// What may keep a player out before the client asks a game server. Each rule tells the player itself.

const text = { timeIsUp: '107715', timeIsUpOnHoliday: '107714', guestTimeIsUp: '107711' };

/** Real names and play time of minors. */
export function nameAuthLimit(isGuest: boolean): boolean {
  if (!GameConfig.needRealNameAuth) return false;
  const {
    hasAuthed,
    mAge,
    adultAge,
    isIncurFew,
    isHoliday,
    NameAuthCode: verdict,
  } = running.process.antiAddictionSystem;
  const refuse = (why: string) => {
    services.alert(lang(why), { okTitle: lang('sure') });
    return true;
  };
  if (!hasAuthed) {
    openRealNameDialog();
    return true;
  }
  const minorText = isHoliday ? text.timeIsUpOnHoliday : text.timeIsUp;
  if (mAge < adultAge && (isIncurFew || verdict === Verdict.notNow)) return refuse(minorText);
  if (isGuest && verdict === Verdict.guestTimeIsUp) return refuse(text.guestTimeIsUp);
  if (!isGuest && verdict === Verdict.timeIsUp) return refuse(minorText);
  return false;
}

/** A game that new players find elsewhere by now: asks them to go there. */
export function charMovedNewPlayer(): boolean {
  if (!GameConfig.newPlayer || String(cfg.enableCharMove) !== '1') return false;
  const close = (isOpen: boolean) => {
    if (isOpen) closeDialogByType(DialogWindowType.ConfirmDialog);
    else services.floatTip(lang('5715'));
  };
  services.openDialog(DialogWindowType.ConfirmDialog, {
    isModal: true,
    others: { content: lang('5723'), bt_right: { title: lang('gotodo') }, hideClose: true },
    callback: () => SDKOperate.OpenGameUrl(null, close),
  });
  return true;
}

/** The server's time that was told last, and when it was checked first, on the device's clock. */
const told = { serverTime: 0, currTimer: 0 };

/**
 * An edition that has not opened yet: shows how long it takes. The server's time has passed on since the first check,
 * also while the phone slept or another account was chosen.
 */
export function checkLimitTime(): boolean {
  const { limitTime = 0, serverTime = 0 } = (cfg.zandroParam ?? {}) as Record<string, number | undefined>;
  if (!(limitTime > 0 && limitTime > serverTime)) return false;
  if (told.serverTime !== serverTime) Object.assign(told, { serverTime, currTimer: clock.wallTime() });
  const left = limitTime - serverTime - (clock.wallTime() - told.currTimer);
  if (left <= 0) return false;
  services.openDialog(DialogWindowType.TimeLimitDlg, { args: left, isModal: true });
  return true;
}
