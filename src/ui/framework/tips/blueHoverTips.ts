/*
 * Keeps one box with a title and a text that is reused for every hover. The owner gives it a
 * parent and its contents first, since show places it by the size that setInfo has measured. It
 * starts hidden and takes no touches, so it doesn't come between the pointer and what lies below.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getRealHeight } from '../../../framework/utils/measure';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { pointer } from '../../../platform/pointer';
import { CommonCom } from '../../packages/CommonCom';

const margin = 26;

/** A box with a title and a text beside the pointer. */
export class BlueHoverTips {
  private readonly tip = createView(CommonCom, 'HoverTipCom');

  constructor() {
    this.tip.touchable = false;
    this.tip.sortingOrder = 1;
    this.tip.visible = false;
  }

  setParent(parent: Component): void {
    parent.add(this.tip);
  }
  setScale(x: number, y: number): void {
    this.tip.setScale(x, y);
  }

  setInfo(title: string, content: string): void {
    const { m_title, m_content, m_bg } = this.tip;
    m_title.color = GlobalConst.DEEP_YELLOW;
    m_title.text = title;
    m_content.html = content;
    // Measured after both texts are set; the wider one decides, and the margin is shared by both
    // sides.
    const width = Math.max(m_title.textWidth, m_content.textWidth) + margin;
    const height = m_title.height + getRealHeight(m_content) + margin;
    this.tip.setSize(width, height);
    m_bg.setSize(width, height);
  }

  /** Shows the tip at the pointer, to its left where there is no room on the right. */
  show(): void {
    const { tip } = this;
    const at = tip.parent?.stageToLocal(pointer.x, pointer.y) ?? { x: 0, y: 0 };
    const width = tip.width * tip.scaleX;
    // The edge is tested in screen units, while the position is in the parent's. On a screen 1000
    // wide, a box of 200 at scale 0.5 opens to the right up to a pointer at 900.
    const fits = pointer.x + width <= ScreenConfig.WINDOW_WIDTH;
    tip.setPosition(fits ? at.x : at.x - width, at.y);
    tip.visible = true;
  }
  hide(): void {
    this.tip.visible = false;
  }
  remove(): void {
    // Only takes the box off its parent; it can be added again, unlike after destroy.
    this.tip.removeSelf();
  }
  destroy(): void {
    this.tip.dispose();
  }
}
