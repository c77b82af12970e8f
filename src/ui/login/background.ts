import { GameConfig } from '../../core/gameConfig';
import { ResPath } from '../../core/resPath';
import { cfg } from '../../framework/cfg';
import { loader } from '../../platform/resources/loaderManager';

const PACKAGED = 'dl_pic_bg.jpg';

/** The picture that a setting names for this edition, or the one that comes with the game. */
export function backgroundOf(pictures: unknown): string {
  const own = (pictures as Record<string, string | undefined> | undefined)?.[String(cfg.subPkgId)];
  return addVersionToBgUrl(own ? (cfg.resCdn ?? '') + own : ResPath.UIPath + PACKAGED);
}

const addVersionToBgUrl = (url: string) => (cfg.bgVersion ? `${url}?v=${cfg.bgVersion}` : url);

/** Mini games come with the picture. All others load it anew, as it may have changed. */
export function reuseBackground(url: string): void {
  const preloaded = `res/jsloader/${PACKAGED}`;
  const picture = GameConfig.IS_MINI_GAME ? loader.getRes(preloaded) : undefined;
  loader.clearRes(url);
  if (picture === undefined) return;
  loader.clearRes(preloaded);
  loader.cacheRes(url, picture);
}
