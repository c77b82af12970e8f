import { GameCtx } from '../../framework/utils/gameCtx';
import { clock } from '../../platform/clock';
import { GameConfig } from '../gameConfig';
import { running } from '../running';
import { hasLogin, isGuestLogin, login, miniGameSDKLogin, switchCount, transferAccount } from './account';

type Success = (isGuest: boolean) => void;
type Failure = () => void;
interface Handlers {
  owner: object | null;
  success: Success | null;
  failure: Failure | null;
}

/** Milliseconds between two looks for who waits for the login: the shell may be faster than the login screen. */
const LOOK_AGAIN = 10;

/** Leads through the login that the native shell carries out. */
export class SDKHandler {
  private static handlers: Handlers = { owner: null, success: null, failure: null };
  /** How often the player has left his account. What is told of an earlier one is no answer. */
  private static switches = 0;

  static get isAwaited(): boolean {
    return !!SDKHandler.handlers.success;
  }

  static setLoginHandler(owner: object | null, success: Success | null, failure: Failure | null): void {
    SDKHandler.handlers = { owner, success, failure };
  }

  static loginSDK(switchAccount: boolean, owner: object | null, success: Success, failure: Failure): void {
    if (switchAccount) SDKHandler.forget();
    SDKHandler.setLoginHandler(owner, success, failure);
    if (!hasLogin()) SDKHandler.loginSuccess();
    else if (GameConfig.IS_MINI_GAME) miniGameSDKLogin(switchAccount);
    else if (switchAccount) switchCount();
    else login();
  }

  /** The player leaves his account. A result of which nobody has heard yet was about that one. */
  static forget(): void {
    SDKHandler.switches++;
    clock.clearAll(SDKHandler);
  }

  /** Called with the shell's result in place. */
  static loginSuccess(): void {
    const extra = GameCtx.loginExtraData;
    if (Number(extra?.transferSwitch) === 1) {
      transferAccount(extra);
      return;
    }
    const { switches } = SDKHandler;
    isGuestLogin(SDKHandler, isGuest => {
      const run = () => {
        if (switches === SDKHandler.switches) SDKHandler.run_success(isGuest);
      };
      if (GameConfig.needRealNameAuth) running.process.antiAddictionSystem.reqAntiAddictionInfo(run);
      else run();
    });
  }

  static run_success(isGuest: boolean): void {
    clock.clearAll(SDKHandler);
    clock.loop(LOOK_AGAIN, SDKHandler, () => {
      if (!SDKHandler.handlers.success) return;
      clock.clearAll(SDKHandler);
      const { owner, success } = SDKHandler.takeHandlers();
      success?.call(owner, isGuest);
    });
  }

  static loginFailed(): void {
    if (!SDKHandler.handlers.failure) return;
    const { owner, failure } = SDKHandler.takeHandlers();
    failure?.call(owner);
  }

  private static takeHandlers(): Handlers {
    const { handlers } = SDKHandler;
    SDKHandler.setLoginHandler(null, null, null);
    return handlers;
  }
}
