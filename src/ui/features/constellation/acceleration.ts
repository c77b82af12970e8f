import { clock } from '../../../platform/clock';

/** Speeds are given for a frame of this length, however fast the device draws. */
export const STEP = 1000 / 60;
/** After a long pause no more steps than these are made up for. */
const MOST_STEPS = 10;

/** Moves a value step by step, with a speed that changes evenly. */
abstract class Animator {
  protected m_cur = 0;
  protected m_target = 0;
  protected m_sign = 1;
  protected m_startSpeed = 0;
  protected m_realTimeSpeed = 0;
  protected m_endSpeed = 0.1;
  /** -1 slows down, 1 speeds up, 0 keeps the speed. */
  private m_flage = -1;
  private onComplete: (() => void) | undefined;
  private isRunning = false;
  private owedTime = 0;

  /** `onStep` runs after each step, and may stop the motion. */
  constructor(private readonly onStep?: () => void) {}

  /** By how much the speed changes in a step. */
  protected abstract get change(): number;
  /** Whether the step that was just made is the last. */
  protected abstract settle(): boolean;

  start(): void {
    this.m_realTimeSpeed = this.m_startSpeed;
    this.m_sign = this.m_cur > this.m_target ? -1 : 1;
    this.isRunning = true;
    this.owedTime = 0;
    clock.frameLoop(1, this, this.onFrame);
  }

  stop(): void {
    this.isRunning = false;
    clock.clearAll(this);
  }

  complete(fn: () => void): void {
    this.onComplete = fn;
  }

  setFlag(flag: number): void {
    this.m_flage = flag;
  }

  setEndSpeed(speed: number): void {
    this.m_endSpeed = speed;
  }

  getValue(): number {
    return this.m_cur;
  }

  getRealSpeed(): number {
    return this.m_realTimeSpeed;
  }

  private onFrame(): void {
    this.owedTime = Math.min(this.owedTime + clock.delta, MOST_STEPS * STEP);
    // Rounded, so that frames which are a little short don't make the motion stutter.
    for (; this.isRunning && this.owedTime >= STEP / 2; this.owedTime -= STEP) this.step();
  }

  private step(): void {
    this.m_realTimeSpeed += Math.sign(this.m_flage) * this.change;
    this.m_cur += Math.max(this.m_endSpeed, this.m_realTimeSpeed) * this.m_sign;
    const isOver = this.settle();
    this.onStep?.();
    if (!isOver || !this.isRunning) return;
    this.stop();
    this.onComplete?.();
  }
}

/** Ends exactly at its target. */
export class Acceleration extends Animator {
  private m_length = 0;
  private m_time = 0;
  private m_unit = 1;

  setBaseParam(start: number, target: number, time: number, startSpeed: number): void {
    this.m_cur = start;
    this.m_target = target;
    this.m_time = time;
    this.m_startSpeed = startSpeed;
    this.m_length = Math.abs(target - start);
  }

  setUint(unit: number): void {
    this.m_unit = unit;
  }

  protected get change(): number {
    const steps = this.m_time * this.m_length * this.m_unit;
    return steps ? Math.max(this.m_startSpeed - this.m_endSpeed, 0) / steps : 0;
  }

  protected settle(): boolean {
    const hasArrived = (this.m_cur - this.m_target) * this.m_sign >= 0;
    if (hasArrived) this.m_cur = this.m_target;
    return hasArrived;
  }
}

/** Ends when its speed is spent: the target only gives the direction. */
export class Acceleration2 extends Animator {
  private m_a = 0;
  private m_offsetEndSpeed = 0;

  setBaseParam(start: number, target: number, startSpeed: number, change: number): void {
    this.m_cur = start;
    this.m_target = target;
    this.m_startSpeed = startSpeed;
    this.m_a = change;
  }

  setOffsetEndSpeed(offset: number): void {
    this.m_offsetEndSpeed = offset;
  }

  protected get change(): number {
    return this.m_a;
  }

  protected settle(): boolean {
    return this.m_realTimeSpeed <= this.m_endSpeed + this.m_offsetEndSpeed;
  }
}
