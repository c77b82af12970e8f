import { ResPath } from '../../../core/resPath';
import { cfg } from '../../../framework/cfg';
import { lang } from '../../../framework/utils/lang';
import { loader } from '../../../platform/resources/loaderManager';
import { remeasure, textSettings } from '../../../platform/text/measure';

/** What differs between the places where the game is published. */
export const appLook = {
  /** The name of the default font. */
  get defautFont(): string {
    return textSettings.defaultFont;
  },
  /** Whether a font file takes the place of the default font. So far all languages do with the device's own. */
  get isUseFZCS(): boolean {
    return appLook.getFZCSName() !== '';
  },
  getFZCSName: (): string => '',

  /** The window that offers the game as an app. */
  get appDownLoadTexture(): string {
    const { icon } = (cfg.appDownLoadParam ?? {}) as { icon?: string };
    return icon || `${ResPath.commUrl}app_download.jpg`;
  },
  get appDownLoadText(): string {
    return lang('downloadApp');
  },
};

/** Loads the font file that takes the place of the default font, where there is one. */
export function useFontFile(): void {
  if (!appLook.isUseFZCS) return;
  const name = appLook.getFZCSName();
  loader.load(`res/font/cn/${name}.ttf`, font => {
    if (!font) return;
    textSettings.defaultFont = name;
    remeasure();
  });
}
