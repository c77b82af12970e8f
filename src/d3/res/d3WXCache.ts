import { GameConfig } from '../../core/gameConfig';
import { MiniGameCacheMgr } from '../../core/miniGameCacheMgr';
import { q_god } from '../../data/config/godTables';
import { getDisposeResGod, getDisposeResMap, getDisposeResOther } from './disposeLists';
import { combineD3Url, combineD3UrlLs, getClothNameGod } from './resourceNames';

/** Tells a mini-game runtime which 3D files to keep on the device for the next start. */
export class D3WXCache {
  /** A new player's first minutes need the device for themselves. */
  static isPreventWrite(): boolean {
    return GameConfig.newPlayer;
  }

  /** The files of effects. */
  static getD3OtherResUrlList(effectNames: readonly string[]): string[] {
    return effectNames.flatMap(name => [combineD3Url(name), ...filesOf(getDisposeResOther(name))]);
  }

  /** The scene of the idle fight. */
  static writeHookMapResUrlToCache(scene: string) {
    write([combineD3UrlLs(scene), ...filesOf(getDisposeResMap(scene))]);
  }

  /** The heroes of the idle fight. */
  static updateHookGodClothResUrlToCache(modelIds: readonly number[]) {
    const models = modelIds.map(id => q_god.find(id)).filter(god => god !== undefined);
    write(
      models.flatMap(god => {
        const name = getClothNameGod(god);
        return [combineD3Url(name), ...filesOf(getDisposeResGod(withoutVariant(name)))];
      }),
    );
  }
}

const filesOf = (list: string | null) => list?.split(';').filter(file => file !== '') ?? [];

function write(addresses: string[]) {
  if (!D3WXCache.isPreventWrite()) MiniGameCacheMgr.Instance.addToCache(addresses);
}

/** A god's model comes in up to five variants, "_1" to "_5", which share one list of files. */
export function withoutVariant(name: string): string {
  return [1, 2, 3, 4, 5].reduce((cut, n) => (cut.endsWith(`_${n}`) ? cut.slice(0, -2) : cut), name);
}
