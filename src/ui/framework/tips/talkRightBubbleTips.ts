/*
 * Drives a speech bubble that fades in, stays, fades out and starts again by calling onShow anew
 * after each pause. Width comes before content, because the height is measured at the width the
 * text has then. Timers belong to this object and tweens to the bubble, so clear ends both.
 */
import { getHeight } from '../../../framework/utils/measure';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { stopTweens, tween } from '../../../platform/tween';
import { CommonCom } from '../../packages/CommonCom';

const fadeTime = 600;

/** A speech bubble that comes and goes. */
export class TalkRightBubbleTips {
  private readonly bubble = createView(CommonCom, 'TalkBubbleCom');

  constructor() {
    this.bubble.visible = false;
  }

  setParent(parent: Component): void {
    if (!parent.disposed) parent.add(this.bubble);
  }
  setXY(x: number, y: number): void {
    this.bubble.setPosition(x, y);
  }
  setWidth(width: number): void {
    const { m_word } = this.bubble;
    // Keeps the space around the text: if the text grows by 50, so does the bubble.
    this.bubble.width += width - m_word.width;
    m_word.width = width;
  }
  setContent(html: string, letterSpacing = -2, leading = 10): void {
    const { m_word } = this.bubble;
    m_word.height = getHeight(m_word, html, m_word.width, letterSpacing, leading);
    // The text's distance from the top is repeated below it.
    this.bubble.height = m_word.height + 2 * m_word.y;
  }

  /** Shows the bubble for a time, hides it for another, and begins anew. With a negative time it stays. */
  onShow(shownTime: number, hiddenTime: number): void {
    const { bubble } = this;
    this.clear();
    // Ends the cycle once the bubble has gone with its parent.
    if (bubble.disposed) return;
    bubble.alpha = 0;
    bubble.visible = true;
    tween(bubble, { alpha: 1 }, fadeTime);
    if (shownTime < 0) return;
    clock.once(shownTime, this, () => {
      stopTweens(bubble);
      tween(bubble, { alpha: 0 }, fadeTime);
      // The pause starts after the fade: a hidden time of 1000 ms means 1600 from here.
      clock.once(hiddenTime + fadeTime, this, () => this.onShow(shownTime, hiddenTime));
    });
  }
  onRemove(): void {
    this.clear();
    this.bubble.removeSelf();
  }
  onDestroy(): void {
    this.clear();
    this.bubble.dispose();
  }

  private clear(): void {
    this.bubble.visible = false;
    clock.clearAll(this);
    stopTweens(this.bubble);
  }
}
