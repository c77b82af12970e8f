/*
 * Drops fireballs from the top of the scene and hands each one to a trigger as it falls. `put`
 * adds one and, on its first effective call, starts the frame loop on `runClock`; `step` then
 * moves them all. Two separate flags can hold the fall, and both must allow it.
 */
import { randomNum } from '../../../../framework/utils/text';
import { BreakThoughUtils, pictureUrl } from '../breakThoughUtils';
import { make, type RunPart, runClock, type Scene } from './parts';

export type Fireball = RunPart<'BreakThroughHuoQiu'>;

const DROP = { leftmost: 100, rightmost: 600 };
/** Pixels in a frame. */
const FALL = 10;
/**
 * A fireball starts at 0 and falls 10 a frame, so after 150 frames it is still checked at 1500,
 * and on the next it is disposed at 1510.
 */
const LAST_Y = 1500;

/** The fireballs. What a hit is, their trigger decides. */
export class BreakThroughBullet {
  private readonly falling: Fireball[] = [];
  private isStarted = false;
  private playing = false;
  private isExiting = false;
  private check: ((fireball: Fireball) => void) | undefined;

  constructor(private readonly scene: Scene) {}

  put() {
    if (!BreakThoughUtils.enableBullet()) return;
    if (!this.isStarted) {
      this.isStarted = this.playing = true;
      runClock.frameLoop(1, this, this.step);
    }
    if (!this.isPlaying()) return;
    const fireball = this.scene.m_bulletNode.add(make('BreakThroughHuoQiu'));
    fireball.m_n0.url = pictureUrl('cf_fireball.png');
    fireball.setPivot(0.5, 0.5, true);
    fireball.setPosition(randomNum(DROP.leftmost, DROP.rightmost), 0);
    this.falling.push(fireball);
  }

  play() {
    this.playing = true;
  }
  /** Pauses. */
  pusse() {
    this.playing = false;
  }
  exiting() {
    this.isExiting = true;
  }
  exitCancel() {
    this.isExiting = false;
  }
  isPlaying(): boolean {
    return this.playing && !this.isExiting;
  }

  addTrigger(check: (fireball: Fireball) => void) {
    this.check = check;
  }

  destroy() {
    runClock.clearAll(this);
    for (const fireball of this.falling.splice(0)) fireball.dispose();
  }

  private step() {
    if (!this.isPlaying()) return;
    // Goes backwards over a copy, so that removing an entry leaves the indexes still to come
    // valid.
    for (const [i, fireball] of [...this.falling.entries()].reverse()) {
      fireball.y += FALL;
      if (fireball.y <= LAST_Y) this.check?.(fireball);
      else this.falling.splice(i, 1)[0].dispose();
    }
  }
}
