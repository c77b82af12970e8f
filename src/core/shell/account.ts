import { isOn } from '../../framework/cfg';
import { GameConfig } from '../gameConfig';
import { callShell, hasOperation } from './bridge';

/** Whether accounts come from the shell. Without it developers type the name of one. */
export function hasLogin(): boolean {
  return hasOperation(GameConfig.IS_MINI_GAME ? 'SdkMiniGameLogin' : 'SdkLogin');
}

// The result of each comes to `SDKOperate.setSkdData`.

export function login(): void {
  callShell('SdkLogin');
}
export function switchCount(): void {
  callShell('SdkSwitchAccount');
}
export function miniGameSDKLogin(switchAccount: boolean): void {
  callShell('SdkMiniGameLogin', { switchAccount });
}
/** Leads the player to the other edition of the game to which the account moves. */
export function transferAccount(extra: unknown): void {
  callShell('SdkTransferAccount', extra);
}

export function isGuestLogin(owner: object | null, answer: (isGuest: boolean) => void): void {
  const isAsked = callShell('SdkIsGuest', undefined, text => answer.call(owner, isOn(text)));
  if (!isAsked) answer.call(owner, false);
}
