import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { AppPreload } from '../../packages/AppPreload';
import { Composite } from '../composite';
import { isLeftAlone } from '../showing';
import { playUIOpenAnimation } from '../utils/openingMotion';
import { GetAnimationBG } from './getAnimationBG';

/** How a page wants its background, besides a picture. */
export interface BackgroundOptions {
  /** Whether tiles roll behind the picture, and which (see `GetAnimationBG`). */
  AniBg?: boolean;
  Quality?: number;
  /** Leaves the rolling tiles as they are. */
  ignoreAnim?: boolean;
  /** Where the overlay pair stands. */
  yPos?: number | null;
}

/** These pictures are shown twice, one over the other. */
const paired = /(?:chongwu_bg|tujian_bg1)\.jpg$|zhanmeng_bossbg\.png$/;
const bossPicture = 'zhanmeng_boss_bg.jpg';
/** Pages that share one picture, each at its own height. */
const shared: Readonly<Record<string, number>> = { chibang_bg: -130, suming_bg: -90, juese_bg: 6 };
const rollingIndex = 1;

/** The backdrop of pages: a dark mask, then rolling tiles, a pair of overlays and a picture. */
export class BackgroundCmd extends Composite<View<(typeof AppPreload)['components']['Windows']>> {
  private rolling: GetAnimationBG | undefined;

  override init(): void {
    this.ui = createView(AppPreload, 'Windows');
    this.ui.touchable = false;
    this.setView(this.ui);
  }

  override performDisplay(picture?: unknown, options?: unknown): void {
    const { m_mask, m_bg01, m_bg02, m_BgCom, m_bg, m_bg_activity } = this.ui;
    const wanted = (typeof options === 'object' ? options : null) as BackgroundOptions | null;
    m_bg.visible = m_BgCom.visible = m_bg_activity.visible = false;
    this.loadURL(m_mask, ResPath.DialogBG[options === 'worldmap' ? 0 : 3]);
    this.fit();

    const shown = arrange(fullPath(String(picture ?? '')), !!wanted?.AniBg);
    m_bg.setPosition(0, shown.url.endsWith('kfzc_top_pic.png') ? 53 : 0);
    m_BgCom.y = wanted?.yPos ?? shown.pairY;
    const hasBoss = shown.url.endsWith(bossPicture);
    if (paired.test(shown.url) || hasBoss) {
      m_BgCom.visible = true;
      const url = hasBoss ? `${ResPath.CommonUIPath}zhanmeng_bossbg.png` : shown.url;
      for (const overlay of [m_bg01, m_bg02]) this.loadURL(overlay, url);
    }
    if (shown.url && !paired.test(shown.url)) {
      const loader = shown.url.startsWith('http') ? m_bg_activity : m_bg;
      loader.visible = true;
      this.loadURL(loader, shown.url);
    }
    this.roll(wanted);
    this.ui.setChildIndex(m_bg, hasBoss ? 2 : 5);

    if (!isLeftAlone()) for (const part of [m_BgCom, m_bg]) playUIOpenAnimation(part);
    const layer = DisplayLayerManager.Instance.Layer_UIBackground;
    layer.visible = true;
    if (!this.ui.parent) layer.add(this.ui);
  }

  override onResize(): void {
    this.fit();
  }

  private roll(options: BackgroundOptions | null): void {
    if (!this.rolling) {
      this.rolling = new GetAnimationBG();
      this.ui.add(this.rolling.getAnimationBg(), rollingIndex);
    }
    if (!options?.ignoreAnim) this.rolling.showAniBg(!!options?.AniBg, options?.Quality);
  }

  private fit(): void {
    const { m_mask, m_bg } = this.ui;
    const { WINDOW_WIDTH, WINDOW_HIGHT, iPhoneXOffset } = ScreenConfig;
    this.ui.height = WINDOW_HIGHT + iPhoneXOffset;
    m_mask.setPivot(0.5, 0);
    m_mask.setSize(WINDOW_WIDTH + 100, WINDOW_HIGHT + 1000);
    m_mask.setPosition((720 - m_mask.width) / 2, iPhoneXOffset - 100);
    // On wide screens the picture grows to both sides.
    m_bg.setPivot(0.5, 0);
    m_bg.setScale(Math.max(WINDOW_WIDTH / 720, 1));
  }
}

/** Pages name their pictures below the UI folder, and may leave out the ending. */
function fullPath(picture: string): string {
  if (!picture) return '';
  const isWhole =
    picture.startsWith('http') ||
    picture.includes(ResPath.CommonUIPath) ||
    picture.startsWith(ResPath.UIPath);
  const path = isWhole ? picture : ResPath.UIPath + picture;
  return /\.(?:jpg|png)$/.test(path) ? path : `${path}.jpg`;
}

function arrange(url: string, rolls: boolean): { url: string; pairY: number } {
  const [ending = '', name = ''] = /([a-z]+_bg)\.jpg$/.exec(url) ?? [];
  if (Object.hasOwn(shared, name)) {
    return { url: url.replace(ending, 'chongwu_bg.jpg'), pairY: shared[name] };
  }
  if (url.endsWith('zhanmeng_bossbg.png') || url.endsWith(bossPicture)) return { url, pairY: 598 };
  // Tiles take the place of this one.
  return { url: rolls && url.endsWith('tujian_bg1.jpg') ? '' : url, pairY: 0 };
}
