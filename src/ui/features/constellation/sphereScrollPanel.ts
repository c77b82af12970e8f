import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { Acceleration, Acceleration2 } from './acceleration';

type Dial = DisplayNode & Readonly<Record<'m_scroll' | 'm_table' | 'm_stars', DisplayNode>>;

const DEGREES_A_PIXEL = 0.06;
/** The dial rests within so many degrees to either side; a finger takes it further by the second number. */
const LIMIT = 70;
const OVERDRAG = 30;
/** The stars are further away, and turn less. */
const STAR_SHARE = 0.4;
/** So far a finger may slip and still open a sign. */
const TAP_SLIP = 30;
/** Pixels, and pixels a millisecond. A flick without a duration counts as one of `ms`. */
const FLICK = { distance: 80, speed: 4, ms: 10 };
const INERTIA = { share: 0.5, change: 0.009, endSpeed: 0.001, stopOffset: -0.2, overshoot: 4 };
const REBOUND = { time: 9.5, speed: 0.6, unit: 0.3 };

/** Turns the dial with the finger, lets it run on after a flick, and brings it back from beyond its limits. */
export class SphereScrollPanel {
  private m_cur_ro = 0;
  private m_startX = 0;
  private m_value = 0;
  private m_moved = false;
  private last = { x: 0, time: 0 };
  private beforeLast = this.last;
  /** Owns the listeners of one drag. */
  private readonly gesture = {};
  private readonly m_inertiaAcceleration = new Acceleration2(() => this.followInertia());
  private readonly m_reboundAcceleration = new Acceleration(() => this.followRebound());

  constructor(private readonly dial: Dial) {
    this.m_inertiaAcceleration.setEndSpeed(INERTIA.endSpeed);
    this.m_inertiaAcceleration.setOffsetEndSpeed(INERTIA.stopOffset);
    this.m_inertiaAcceleration.complete(() => this.rebound());
    this.m_reboundAcceleration.setUint(REBOUND.unit);
  }

  get rotation(): number {
    return this.dial.m_scroll.rotation;
  }

  setRotation(degrees: number): void {
    const { m_scroll, m_table, m_stars } = this.dial;
    const held = clamp(degrees, -LIMIT - OVERDRAG, LIMIT + OVERDRAG);
    m_scroll.rotation = m_table.rotation = held;
    m_stars.rotation = STAR_SHARE * held;
  }

  addScrollEvent(): void {
    this.dial.offOwner(this);
    this.dial.on('press', ({ x }) => this.press(x), this);
  }

  removeScrollEvent(): void {
    this.dial.offOwner(this);
    this.release(this.last.x);
    this.stop();
  }

  /** Whether the last gesture was a drag, and so no tap. */
  isMoved(): boolean {
    return this.m_moved;
  }

  private press(pointerX: number): void {
    const { dial, gesture } = this;
    this.stop();
    pointer.tapSlip = TAP_SLIP;
    dial.offOwner(gesture);
    dial.on('move', ({ x }) => this.move(x), gesture);
    dial.on('release', ({ x }) => this.release(x), gesture);
    dial.on('leave', ({ x }) => this.release(x), gesture);
    this.m_cur_ro = this.rotation;
    this.m_startX = pointerX;
    this.m_moved = false;
    this.move(pointerX);
  }

  private move(x: number): void {
    this.m_value = x - this.m_startX;
    if (Math.abs(this.m_value) > TAP_SLIP) this.m_moved = true;
    this.setRotation(this.m_cur_ro - this.m_value * DEGREES_A_PIXEL);
    this.beforeLast = this.last;
    this.last = { x, time: clock.now };
  }

  private release(x: number): void {
    const way = x - this.beforeLast.x;
    const ms = Math.abs(clock.now - this.beforeLast.time) || FLICK.ms;
    const distance = Math.min(Math.abs(way), FLICK.distance);
    const speed = Math.min(distance / ms, FLICK.speed);
    this.dial.offOwner(this.gesture);
    if (!this.m_value) return;
    if (Math.abs(this.rotation) > LIMIT) this.rebound();
    else if (speed > 0) this.runOn(-distance * Math.sign(way), speed);
  }

  private runOn(way: number, speed: number): void {
    const inertia = this.m_inertiaAcceleration;
    inertia.setBaseParam(this.rotation, this.rotation + way, INERTIA.share * speed, INERTIA.change);
    inertia.start();
  }

  private followInertia(): void {
    const inertia = this.m_inertiaAcceleration;
    const value = inertia.getValue();
    const room = Math.max(INERTIA.overshoot * inertia.getRealSpeed(), 0);
    if (Math.abs(value) <= LIMIT + room) this.setRotation(value);
    else {
      inertia.stop();
      this.rebound();
    }
  }

  private rebound(): void {
    const { rotation, m_reboundAcceleration: rebound } = this;
    if (Math.abs(rotation) <= LIMIT) return;
    rebound.setBaseParam(rotation, Math.sign(rotation) * LIMIT, REBOUND.time, REBOUND.speed);
    rebound.start();
  }

  private followRebound(): void {
    this.setRotation(this.m_reboundAcceleration.getValue());
  }

  private stop(): void {
    this.m_inertiaAcceleration.stop();
    this.m_reboundAcceleration.stop();
  }
}
