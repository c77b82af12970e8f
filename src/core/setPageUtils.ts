import { GameUtils } from '../framework/utils/gameUtils';
import { toNumber } from '../framework/utils/text';
import { storage } from '../platform/storage';
import { fights } from './fights';
import { GameConfig } from './gameConfig';

const read = (key: string) => storage.store.getItem(key);
const write = (key: string, value: unknown) => storage.store.setItem(key, String(value));

/** The player's preferences. They belong to the device: every account that plays on it has the same. */
export class SetPageUtils {
  /** Whether notices of a kind are shown: 1 or 0. */
  static getNewsSwitch(noticeId: number): number {
    return toNumber(read(`SWITCHNOTIFY${noticeId}`) ?? 1);
  }
  static setNewsSwitch(noticeId: number, value: number): void {
    write(`SWITCHNOTIFY${noticeId}`, value);
  }

  /** The code of a language. Whoever serves the page reads it: texts and pictures come in it from the next start on. */
  static getUseLanguage(): string | null {
    return read('UseLanguage');
  }
  static setUseLanguage(code: string): void {
    write('UseLanguage', code);
  }

  /** 0 draws every second frame, which spares the battery. */
  static getFluntIndex(): number {
    return toNumber(read('FluntIndex'));
  }
  static setFluntIndex(index: number): void {
    write('FluntIndex', index);
    SetPageUtils.restoreFrameRate();
  }
  /** Frames a second by the player's choice. */
  static get chosenFrameRate(): 30 | 60 {
    return SetPageUtils.getFluntIndex() === 0 ? 30 : 60;
  }
  /** For the start, and after something has moved at the full rate. */
  static restoreFrameRate(): void {
    GameUtils.setGameFrameRate(SetPageUtils.chosenFrameRate);
  }

  /** 0 lets the camera shake under heavy blows. */
  static getShakeIndex(): number {
    return toNumber(read('ShakeIndex'));
  }
  static setShakeIndex(index: number): void {
    write('ShakeIndex', index);
    fights.center?.setShake(index === 0);
  }

  /** 0 lets the background of pages roll. */
  static getRollBgIndex(): number {
    return toNumber(read('RollBgIndex'));
  }
  static setRollBgIndex(index: number): void {
    write('RollBgIndex', index);
    GameConfig.enableRollBG = index === 0;
  }

  /** Keeps the volumes that are in force. */
  static saveSoundVolume(): void {
    const { musicVolume, soundVolume } = GameConfig;
    write('SoundSettings', JSON.stringify({ musicVolume, soundVolume }));
  }
}
