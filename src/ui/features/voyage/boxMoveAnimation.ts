/*
 * Flies a box across a parent component by tweening its place and scale, then calls back and hides
 * it. The end values must be set before start, which reads them once. stop is both the normal end
 * of the tween and the way to cut it short.
 */
import { MAP_BOX } from '../../../data/config/voyage/sailRobProtoMgr';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { stopTweens, tween } from '../../../platform/tween';
import { drawBox } from '../../common/chestDialog';
import { PageOnePiece } from '../../packages/PageOnePiece';

/** The box lingers until its dialog covers it. */
const LINGER = 200;

/** The box of a treasure map, which flies from one place of a dialog to another. */
export class BoxMoveAnimation {
  private readonly m_box = createView(PageOnePiece, 'FlyBoxCom');
  private m_playing = false;
  private m_endX = 0;
  private m_endY = 0;
  private m_endScale = 0;
  private m_complete?: () => void;

  constructor(parent: Component) {
    // Hidden until start, and not touchable, so it takes no taps from what lies under it.
    this.m_box.visible = this.m_box.touchable = false;
    this.m_box.setPivot(0.5, 0.5);
    parent.add(this.m_box);
  }

  setBox(): void {
    drawBox(this.m_box, MAP_BOX);
  }
  setBoxStartScale(scale: number): void {
    this.m_box.scaleX = this.m_box.scaleY = scale;
  }
  setBoxEndScale(scale: number): void {
    this.m_endScale = scale;
  }
  /**
   * Takes the box's own x and y, without the half-size shift that setBoxEndPos makes.
   */
  setBoxStartPos(x: number, y: number): void {
    this.m_box.setPosition(x, y);
  }
  /** Of its middle. */
  setBoxEndPos(x: number, y: number): void {
    // Half the size is taken off, so a middle of 300 with a box 100 wide gives 250. The box must
    // have its size by then.
    this.m_endX = x - this.m_box.width / 2;
    this.m_endY = y - this.m_box.height / 2;
  }
  addComplete(callback: () => void): void {
    this.m_complete = callback;
  }

  isPlaying(): boolean {
    return this.m_playing;
  }

  start(ms: number): void {
    const { m_box: box, m_endX: x, m_endY: y, m_endScale: scale } = this;
    this.m_playing = box.visible = true;
    tween(box, { x, y, scaleX: scale, scaleY: scale }, ms, { complete: () => this.stop() });
  }

  /** Completes at once. */
  stop(): void {
    this.m_playing = false;
    stopTweens(this.m_box);
    this.m_complete?.();
    clock.once(LINGER, this, () => {
      // The parent may have disposed of the box during the delay.
      if (!this.m_box.disposed) this.m_box.visible = false;
    });
  }
}
