import { LoadingManager } from '../../../core/loadingManager';
import { ResPath } from '../../../core/resPath';
import { randomNum } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { Loader } from '../../../platform/kit/loader';
import { MovieClip } from '../../../platform/kit/movieClip';
import type { DisplayNode } from '../../../platform/node';

// The frame behind an icon, and the glow around what is precious.

/** How the kinds of icons call their background and their glow. */
interface QualityParts {
  m_Quality?: Loader;
  m_qualityIcon?: Loader;
  m_goodsQuality?: Loader;
  m_quality_frame?: Loader;
  m_frame?: DisplayNode;
  m_effect_frame?: DisplayNode;
}

/** These qualities glow, each with a film of its own. */
const glowing: readonly number[] = [5, 6, 7, 8];
const glows = 'Z_qua_clip';
/** The film that a clip shall show. Those of cells that were used anew come too late. */
const wanted = new WeakMap<Loader, string>();

export function setIconQuality(icon: Component, quality: number, showFrame = true): void {
  const { m_quality_frame, m_Quality, m_qualityIcon, m_goodsQuality } = icon as Component & QualityParts;
  const background = m_quality_frame ?? m_Quality ?? m_qualityIcon ?? m_goodsQuality;
  if (background) background.url = ResPath.ItemQualityBg(quality);
  setIconGlow(icon, quality, showFrame);
}

/** The lights around an icon alone; without a quality there are none. */
export function setIconGlow(icon: Component, quality = 0, showFrame = true): void {
  const { m_quality_frame, m_effect_frame, m_frame } = icon as Component & QualityParts;
  const frame = m_quality_frame ? m_effect_frame : m_frame;
  if (!frame) return;
  frame.visible = showFrame;
  const clip = clipOf(frame);
  if (clip) showGlow(clip, showFrame && glowing.includes(quality) ? `QuaEffect_${quality - 1}` : '');
}

function showGlow(clip: Loader, film: string): void {
  if (wanted.get(clip) === film) return;
  wanted.set(clip, film);
  clip.showsMissing = false;
  clip.url = '';
  if (!film) return;
  LoadingManager.Instance.loadFuiAnimRes(glows, `${glows}_atlas0.png`, () => {
    if (wanted.get(clip) !== film || clip.disposed) return;
    clip.on('loaded', startAnywhereWhenLoaded, clip);
    clip.url = `ui://${glows}/${film}`;
  });
}

/** Lets the films of a view start at any frame, so that those of its neighbours don't keep step. They stand for the delay. */
export function setRandomFrame(view: DisplayNode | null | undefined, delay = 0): void {
  if (!(view instanceof Component) || !view.visible) return;
  for (const child of view.children) {
    if (!child.visible) continue;
    if (child instanceof MovieClip) startAnywhere(child, delay);
    else if (child instanceof Loader) startAnywhere(child.content, delay);
  }
}

function startAnywhere(clip: MovieClip, delay = 0): void {
  const last = clip.frameCount - 1;
  const start = randomNum(0, last);
  clip.setPlaySettings(start, start ? start - 1 : last);
  if (delay <= 0) return;
  clip.playing = false;
  clock.once(delay, clip, playOn);
}

function playOn(this: MovieClip): void {
  this.playing = true;
}

function startAnywhereWhenLoaded(this: Loader): void {
  startAnywhere(this.content);
}

/** The film stands in a frame's first part, or in the first part of that. */
function clipOf(frame: DisplayNode): Loader | undefined {
  let part: DisplayNode | undefined = frame;
  while (part && !(part instanceof Loader)) part = part.child('n0');
  return part;
}
