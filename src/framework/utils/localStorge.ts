import { storage } from '../../platform/storage';
import { parseJson } from './text';

/** The player's preferences on this device, and a few flags that last for one run. */
export class LocalStorge {
  static get UID() {
    return storage.store.getItem('uid') ?? '';
  }
  static set UID(text: string) {
    storage.store.setItem('uid', text);
  }

  /** The accounts that have played on this device, the last one first. */
  static get accounts(): readonly string[] {
    return parseJson<string[]>(storage.store.getItem('accounts') ?? '') ?? [];
  }
  static rememberAccount(uid: string): void {
    const others = LocalStorge.accounts.filter(other => other !== uid);
    storage.store.setItem('accounts', JSON.stringify([uid, ...others]));
  }

  static get ActorName() {
    return storage.store.getItem('actorName') ?? '';
  }
  static set ActorName(text: string) {
    storage.store.setItem('actorName', text);
  }

  /** Sounds are played while this is "open". */
  static get SoundControll() {
    return storage.store.getItem('Sound') || 'open';
  }
  static set SoundControll(text: string) {
    storage.store.setItem('Sound', text);
  }

  /** Music is played while this is "open". */
  static get MusicControll() {
    return storage.store.getItem('Music') || 'open';
  }
  static set MusicControll(text: string) {
    storage.store.setItem('Music', text);
  }

  static NoticeState = false;
  static SellState = false;
  static XiLianState = false;
  static XiLianTihuanState = false;
  static XiLianBestState = false;
  static ChongzhuState = false;
  /** "1" once the icon of the first recharge was clicked. */
  static isOpenFirstPay = '0';
  /** 1 once the icon of the VIP reward was clicked. */
  static VipRewardIconClicked = 0;
}
