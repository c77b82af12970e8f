import { cfg, isOn } from '../../framework/cfg';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GameUtils } from '../../framework/utils/gameUtils';
import { lang } from '../../framework/utils/lang';
import { parseJson } from '../../framework/utils/text';
import { device } from '../../platform/device';
import { page } from '../../platform/page';
import type { ResSystemDotMsg } from '../../protocol/connection';
import { GameConfig } from '../gameConfig';
import { hostPage } from '../hostPage';
import { running } from '../running';
import { hasLogin, isGuestLogin, login, miniGameSDKLogin, switchCount, transferAccount } from './account';
import { reportEvent } from './analytics';
import { callShell, hasOperation } from './bridge';
import { type LoginResult, takeLoginResult } from './loginResult';
import type { pay } from './payment';
import { SDKHandler } from './sdkHandler';

/** An operation of the shell that the client only starts. */
const start = (name: string) => (argument?: unknown) => {
  callShell(name, argument);
};

const ifDone = (next: () => void) => (answer: string) => {
  if (isOn(answer)) next();
};

/** In units of the game, of which the screen is `screenWidth` wide. */
type PlatformButton = { text: string } & Record<'x' | 'y' | 'width' | 'height' | 'screenWidth', number>;

const OUTSIDE = /^(?:https?|mailto|market|itms-apps):/i;

/** Points that the game server counts, and the events they stand for. */
const SERVER_POINTS: Readonly<Record<number, number>> = { 3: 23, 4: 24, 5: 25, 6: 26, 7: 27, 8: 28 };

/**
 * The one way to the native shell: its login, payment, analytics, clipboard and all that lies outside the game.
 * Without a shell the web page does what it can.
 */
export class SDKOperate {
  /** The last text that was copied. */
  static _copedStr = '';

  /** The shell's object, or nothing. */
  static get bridge(): object | null {
    return hostPage.native ?? null;
  }

  /** Whether accounts come from the shell. Without it developers type the name of one. */
  static get isSdkLogin(): boolean {
    return hasLogin();
  }

  /** Whether the runtime delivers the list of servers. */
  static get needCheckServerData(): boolean {
    return 'MiniGameServerData' in hostPage;
  }

  // calls

  static readonly hasSDKMethod = hasOperation;

  static _callSDK(name: string, argument?: unknown): void {
    callShell(name, argument);
  }

  static callSDKWithBack(answer: (text: string) => void, name: string, argument?: unknown): void {
    callShell(name, argument, answer);
  }

  // the start

  /** Lets the shell reach the client. */
  static initBridge(): void {
    H5Console.log(`navigator.platform ${device.platform}`);
    Object.assign(hostPage, {
      ...(!GameConfig.isStrictRuntime && { setSkdData: SDKOperate.setSkdData }),
      sdkLogout: () => {
        SDKHandler.forget();
        running.process?.connectSystem.back2Login();
      },
      sdkGuidePoint: (id: number) => GameUtils.sendGuidDot2Back(Number(id), false),
      sdkLoading: (show: unknown, text?: string) => services.modalWait(!!show, text),
      sdkDebug: (text: string) => H5Console.log(text),
    });
    page.onCopy(text => {
      SDKOperate._copedStr = text;
    });
  }

  static CALL_SDKOPERATE_HANDLER(name: string, owner: object | null, next: () => void): void {
    if (name === 'SdkAppInfo') SDKOperate.setCfg(owner, next);
  }

  /** Adds the shell's settings to those of the page, then goes on. */
  static setCfg(owner: object | null, next: () => void, argument?: unknown): void {
    const goOn = (mayPay: boolean) => {
      GameConfig.ios_pay_enabled = mayPay && !GameConfig.IS_MINI_IOS;
      next.call(owner);
    };
    const isCalled = callShell('SdkAppInfo', argument, answer => {
      const settings = parseJson<object>(answer);
      // Their values are left out: keys of requests are among them.
      if (settings) H5Console.log('SdkAppInfo', Object.keys(settings));
      else H5Console.error('SdkAppInfo holds no settings');
      Object.assign(cfg, settings);
      GameConfig.readSettings();
      goOn(!cfg.platForm?.startsWith('uwp') || String(cfg.auditState) === '0');
    });
    if (!isCalled) goOn(true);
  }

  /** Told once, for downloads that the shell does itself. */
  static readonly urlBase = start('SdkUrlBase');
  static readonly md5Cfg = start('SdkFileVersions');

  // the login

  static readonly login = login;
  static readonly switchCount = switchCount;
  static readonly miniGameSDKLogin = miniGameSDKLogin;
  static readonly transferAccount = transferAccount;
  static readonly isGuestLogin = isGuestLogin;
  static readonly CloseUserCenter = start('SdkCloseUserCenter');
  static readonly SplashFinish = start('SdkSplashFinish');
  static readonly showFavoriteGuide = start('SdkFavoriteGuide');

  /** The shell calls this with the result of its login. Any other text means that there was none. */
  static setSkdData(text: string): void {
    const result = parseJson<LoginResult>(text);
    // A shell may change the account unasked. What the client shows is that of the one before.
    const isAnother = !!GameConfig.uid && !!result?.user_id && String(result.user_id) !== GameConfig.uid;
    if (isAnother && !SDKHandler.isAwaited) running.process?.connectSystem.back2Login();
    if (result) takeLoginResult(result);
    if (String(cfg.auditState) === '1') cfg.cardType = cfg.subscribeType = '0';
    if (result) SDKHandler.loginSuccess();
    else SDKHandler.loginFailed();
    // An empty answer means that the player has thought better of it.
    if (text && !result) services.floatTip(lang('ReLink_4'));
  }

  // money

  /** The slot is filled with the game: the login screen sells nothing. */
  static pay: typeof pay;
  static readonly LoadSubcribe = start('SdkLoadSubscription');
  static readonly SubcribeHandle = start('SdkRestoreSubscription');
  static readonly openBlueVip = start('SdkOpenBlueVip');

  /** iOS mini games: the server says whether their package may sell. */
  static setPayEnabled(isEnabled: boolean): void {
    if (GameConfig.IS_MINI_IOS) GameConfig.ios_pay_enabled = isEnabled;
  }

  /** Offers messages of the platform. The answer says for each template whether the player accepted. */
  static SDKSubscribe(
    owner: object | null,
    answer: (decisions: Record<string, string>) => void,
    templates: { tmplIds: readonly string[] },
  ): void {
    callShell('SdkSubscribe', templates, text => answer.call(owner, parseJson(text) ?? {}));
  }

  // analytics

  static readonly fireBaseNotify = reportEvent;

  static resSystemDot({ dotPoint, values }: ResSystemDotMsg): void {
    if (dotPoint === 1) reportEvent(1, 'sevenday_login_reward', values.join(','));
    else if (dotPoint === 9) reportEvent(29, 'buyDiamond', Number(values[0]));
    else if (dotPoint in SERVER_POINTS) reportEvent(SERVER_POINTS[dotPoint]);
  }

  // the clipboard

  static getClipboarTxt(answer: (text: string | null) => void): void {
    if (!GameConfig.IS_H5_GAME) {
      callShell('getClipboarTxt', undefined, answer);
      return;
    }
    const failed = (error: unknown) => {
      H5Console.error('the clipboard can’t be read', error);
      answer(null);
    };
    try {
      const text = page.paste();
      if (text === undefined) {
        H5Console.error('this page has no clipboard');
        answer(SDKOperate._copedStr);
      } else if (typeof text === 'string') answer(text);
      else text.then(answer, failed);
    } catch (error) {
      failed(error);
    }
  }

  /** Whether the text was copied. */
  static setClipboarTxt(text: string): boolean {
    SDKOperate._copedStr = text;
    if (!GameConfig.IS_H5_GAME) {
      callShell('setClipboarTxt', text);
      return true;
    }
    try {
      const isCopied = page.copy(text);
      if (!isCopied) H5Console.error('this page can’t copy');
      return isCopied;
    } catch (error) {
      H5Console.error('copying failed', error);
      return false;
    }
  }

  // outside the game

  /** Opens a page of the web, a letter or a place in a store. Other addresses could run code or reach files. */
  static OpenURL(address: string | undefined, outside = false): void {
    if (!address || !OUTSIDE.test(address)) H5Console.error('this address opens nothing outside', address);
    else if (!callShell('SdkOpenUrl', { address, outside })) page.open(address);
  }

  /** Opens another edition of the game. False means that it can't be opened from here. */
  static OpenGameUrl(owner: object | null, answer: (isOpen: boolean) => void, address?: string): void {
    const isAsked = callShell('SdkOpenGame', { address }, text => answer.call(owner, isOn(text)));
    if (!isAsked) answer.call(owner, false);
  }

  /** Closes the app. A web page can only go back to its beginning. */
  static exitGame(): void {
    if (!callShell('SdkExit')) page.reload();
  }

  /** Throws away the files that the device keeps, and begins anew. */
  static clearLres(): void {
    if (callShell('SdkClearFiles')) return;
    services.modalWait(true);
    void page.renew();
  }

  /** Shares a message with friends on the platform; `id` is that of a sharing task, or 0. */
  static shareMessage(id: number, onShared: () => void): void {
    callShell('SdkShareMessage', { id }, ifDone(onShared));
  }

  /** Asks the player to let the game see his profile on the platform. */
  static authorize(onAllowed: () => void): void {
    callShell('SdkAuthorize', undefined, ifDone(onAllowed));
  }

  /** The same by a button of the platform's own, which lies over the game until it is hidden. */
  static showUserInfoBtn(button: PlatformButton, onAllowed: () => void): void {
    callShell('SdkShowUserInfoBtn', button, ifDone(onAllowed));
  }
  static readonly hideUserInfoBtn = start('SdkHideUserInfoBtn');

  /** Answers whether the player has watched an advert to its end. */
  static showRewardedAd(answer: (isWatched: boolean) => void): void {
    if (!callShell('SdkShowRewardedAd', undefined, text => answer(isOn(text)))) answer(false);
  }

  static readonly SdkShare = start('SdkShare');
  static readonly shareVideoRecord = start('SdkShareVideo');
  static readonly openFacebook = start('SdkOpenFacebook');
  static readonly openDiscord = start('SdkOpenDiscord');
  static readonly openTunv = start('SdkOpenTunvGift');
  static readonly deleteAccount = start('SdkDeleteAccount');
  /** Asks for a rating in the store: after a new name (1) or a reward (2). */
  static readonly scoreNotice = start('SdkScoreNotice');
  static readonly scoreHandle = start('SdkScore');
  /** The runtime's own button for customers, over the main page. */
  static readonly showKFButton_TTGAME = start('SdkShowCustomerButton');
  static readonly hideKFButton_TTGAME = start('SdkHideCustomerButton');
}
