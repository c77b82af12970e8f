/*
 * Rolls a die by switching between the children of a clip, then settles it on a given face.
 * `addParent` must come first to put the die into a container, after which `start` runs the roll,
 * the stop and the callback through timers registered under the instance. `stop` ends all of this
 * at once and takes the die out again.
 */
import { playSound, SoundType } from '../../../../core/soundType';
import { randomNum } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { PageNewActivity } from '../../../packages/PageNewActivity';

const Rolling = { first: 1, last: 15, everyFrames: 3 } as const;
/** The frames of the faces 1 to 6. */
const FACE_FRAMES = [17, 18, 19, 20, 21, 16];
/** It rolls for so many tenths of a second, then lies still for so many milliseconds. */
const Time = { least: 6, most: 9, rest: 500 } as const;

/**
 * The children are named by frame number and exactly the matching ones are shown, so a number
 * without a child leaves the clip blank.
 */
function showFrame(clip: Component, frame: number): void {
  for (const child of clip.children) child.visible = child.name === String(frame);
}

/**
 * Faces count from 1, so face 1 shows frame 17 and face 6 frame 16. A face outside 1 to 6 falls
 * back to the first rolling frame.
 */
export const showFace = (clip: Component, face: number): void =>
  showFrame(clip, FACE_FRAMES[face - 1] ?? Rolling.first);

/** A die that rolls and settles on the face that it is told. */
export class DiceAnimation {
  private readonly m_com = createView(PageNewActivity, 'Title33DiceCom');
  private m_dice_suffix: number = Rolling.first;

  addParent(container: Component): void {
    this.m_com.touchable = false;
    this.show(false);
    container.add(this.m_com);
  }

  setXY(x: number, y: number): void {
    this.m_com.setPosition(x, y);
  }

  show(visible: boolean): void {
    this.m_com.visible = visible;
  }

  /**
   * Earlier timers are cleared first, so a second throw drops the `complete` of an unfinished one.
   */
  start(face: number, complete?: () => void): void {
    clock.clearAll(this);
    playSound(SoundType.ROLL);
    this.m_com.m_t0.play();
    this.show(true);
    this.m_dice_suffix = Rolling.first;
    showFrame(this.m_com.m_dice, Rolling.first);
    clock.frameLoop(Rolling.everyFrames, this, this.roll);
    // A draw of 7 rolls for 700 milliseconds and calls `complete` at 1200. The loop must be
    // cleared before the face is shown, or its next step would cover the result.
    clock.once(100 * randomNum(Time.least, Time.most), this, () => {
      clock.clear(this, this.roll);
      showFace(this.m_com.m_dice, face);
      if (complete) clock.once(Time.rest, this, complete);
    });
  }

  /**
   * A pending `complete` is dropped and not called. The die also leaves its container, so
   * `addParent` is needed before it can be seen again.
   */
  stop(): void {
    clock.clearAll(this);
    this.m_com.m_t0.stop();
    this.show(false);
    this.m_com.removeSelf();
  }

  /**
   * Wraps before showing: after frame 15 the counter stands at 16 and goes back to 1, so the face
   * frames never appear during the roll.
   */
  private roll(): void {
    if (this.m_dice_suffix > Rolling.last) this.m_dice_suffix = Rolling.first;
    showFrame(this.m_com.m_dice, this.m_dice_suffix++);
  }
}
