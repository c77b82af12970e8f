import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { H5Console } from '../../../framework/h5Console';
import { removeLinksAndColors } from '../../../framework/utils/markup';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import type { AppPreload } from '../../packages/AppPreload';
import { neighbours } from '../neighbours';

type Toast = View<(typeof AppPreload)['components']['RiseTextTip']>;

const fadeTime = 540;
/** How far down the screen a toast stands. */
const height = 0.42;
const lineHeight = 44;
/** Beside the text, on its plate. */
const margin = 28;

/** The short messages that float up over everything, one at a time. */
export class RiseTextTip {
  private static instance?: RiseTextTip;
  static get Instance(): RiseTextTip {
    return (RiseTextTip.instance ??= new RiseTextTip());
  }

  private toast: Toast | undefined;
  /** What is shown at the moment. */
  private playing = '';

  /** Shows a text in place of the one before. The same text again doesn't start anew. */
  performDisplay(value: unknown): void {
    const text = value ? String(value) : '';
    if (!text || text === this.playing) return;
    this.toast ??= createView('AppPreload', 'RiseTextTip') as Toast | undefined;
    if (!this.toast) return;
    this.playing = text;
    H5Console.info(`The player reads: ${text}`);
    const { m_n0: child, m_t0: rise } = this.toast;
    const layer = DisplayLayerManager.Instance.layer_Tip;
    this.toast.touchable = false;
    this.toast.setPosition(0, Math.round(ScreenConfig.WINDOW_HIGHT * height) - ScreenConfig.UIPosY);
    layer.add(this.toast);
    layer.show();
    if (child.m_Text.markup === 'none') child.m_Text.text = removeLinksAndColors(text);
    else child.m_Text.ubb = text;
    child.height = Math.max(lineHeight, child.m_Text.unshrunkHeight + 16);
    // No wider than its text, so that it leaves free what stands at the sides.
    const { m_tipsBg1: plate, m_Text: words } = child;
    plate.width = words.textWidth + 2 * margin;
    plate.x = (child.width - plate.width) / 2;
    rise.stop();
    stopTweens(child.m_tipsBg1);
    child.m_tipsBg1.alpha = 1;
    rise.setHook('alpha', () => tween(child.m_tipsBg1, { alpha: 0 }, fadeTime));
    rise.play(() => this.recycle());
  }

  /** Shows a banner over the fight when it is its turn: a picture, or else a text. */
  FightTips(picture = '', text = ''): void {
    neighbours.fightBanners?.add(picture, text);
  }

  /** Lets attributes, each with its colour, rise at the left edge. */
  createAttributePrompt(lines: readonly (readonly [text: string, color: string])[]): void {
    neighbours.attributeLines?.show(lines);
  }

  private recycle(): void {
    this.playing = '';
    if (this.toast) stopTweens(this.toast);
    this.toast?.removeSelf();
  }
}
