import { q_god } from '../../data/config/godTables';
import { getDisposeResGod, getDisposeResMap, getDisposeResOther } from './disposeLists';
import { combineD3Url, combineD3UrlLs, getClothNameGod } from './resourceNames';

/**
 * Tells a mini-game runtime which 3D files to keep on the device for the next start. Start-up says where the
 * addresses go; elsewhere they go nowhere.
 */
export class D3WXCache {
  static addToCache: (addresses: string[]) => void = () => {};
  /** Set for a player who has just made his character: the first minutes need the device for themselves. */
  static isNewCharacter = false;

  static isPreventWrite(): boolean {
    return D3WXCache.isNewCharacter;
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
  if (!D3WXCache.isPreventWrite()) D3WXCache.addToCache(addresses);
}

/** A god's model comes in up to five variants, "_1" to "_5", which share one list of files. */
export function withoutVariant(name: string): string {
  return [1, 2, 3, 4, 5].reduce((cut, n) => (cut.endsWith(`_${n}`) ? cut.slice(0, -2) : cut), name);
}
