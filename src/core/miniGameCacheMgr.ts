/*
 * Passes file addresses one by one to the host page's hooks for keeping or dropping cached files,
 * and does nothing where a hook is absent.
 */
import { GameConfig } from './gameConfig';
import { hostPage } from './hostPage';

/**
 * The order matters: with GameConfig.IS_WX_MINIGAME set, addBgmToCache hands over the first entry
 * alone.
 */
const MUSIC = [
  'login',
  'maincity',
  'khufuPyramid',
  'abusimbel',
  'mausoleum',
  'ahmimtown',
  'solarboat',
  'skycity',
  'oasis',
  'obelisk',
  'nile',
  'guankaboss',
  'arena',
];

/** Tells mini-game runtimes which files to keep on the device. */
export class MiniGameCacheMgr {
  static readonly Instance = new MiniGameCacheMgr();

  addToCache(addresses: string | readonly string[]): void {
    // Wrapping and flattening lets a single address and a list share one loop.
    for (const address of [addresses].flat()) hostPage.addResToCacheList?.(address);
  }

  delFromCache(addresses: string | readonly string[]): void {
    for (const address of [addresses].flat()) hostPage.delResFromCacheList?.(address);
  }

  addBgmToCache(): void {
    const names = GameConfig.IS_WX_MINIGAME ? MUSIC.slice(0, 1) : MUSIC;
    this.addToCache(names.map(name => `res/m/mp3/${name}.mp3`));
  }
}
