import { sayWhy } from '../../../framework/sayWhy';
import { services } from '../../../framework/services';

/** For a tap that means what is shown, while an earlier order is about to change that: the player is told what he waits for. */
export function mustWait(isChanging: boolean): boolean {
  if (isChanging) {
    sayWhy('tap', 'an earlier order is about to change what it means');
    services.texts.ShowText('stillOnItsWay');
  }
  return isChanging;
}
