/*
 * Moves a light around a ring cell by cell, with one timer per step, until it has stopped on each
 * position of a draw. The first stop is reached after several rounds, and the others of a series
 * follow with a pause between them. After the last one a short delay leads to _onHappyGet, which
 * reports the gains. Starting a new run or leaving early also goes through _onHappyGet, so a run
 * that has begun reports once.
 */
import { running } from '../../../../core/running';
import { playSound, SoundType } from '../../../../core/soundType';
import { clamp } from '../../../../platform/clamp';
import { clock } from '../../../../platform/clock';

const m_MaxCycleNumber = 4;
/** The later stops of a series come sooner. */
const SERIES_CYCLES = 1;
/** Milliseconds for a cell. */
const m_startSpeed = 100;
const m_maxSpeed = 20;
const SPEED_UP = 10;
const GAINS_DELAY = 750;
const NEXT_STOP_DELAY = 1000;

export interface WheelStage {
  readonly cells: number;
  light(position: number, isStop: boolean): void;
  /** The last stop is reached. */
  onLastStop(): void;
  showGains(stops: readonly number[]): void;
}

/** The light that runs around the wheel and stops on each prize of a draw. */
export class WheelRun {
  m_rotarying = false;
  private m_selecteds: readonly number[] = [];
  private m_selectIndex = -1;
  private m_lastSelectIndex = 0;
  private m_tenSelectIndex = -1;
  private m_curCycleNumber = 0;
  private m_curSpeed = m_startSpeed;
  private isSlowing = false;

  constructor(private readonly stage: WheelStage) {}

  _setStartRotaryData(stops: readonly number[]): void {
    // Ends a run still going and reports its gains before its stops are overwritten.
    this._onHappyGet();
    // The light would circle without end for a stop outside the ring.
    this.m_selecteds = stops.filter(stop => stop >= 0 && stop < this.stage.cells);
    if (!this.m_selecteds.length) return;
    this.m_rotarying = true;
    this.m_tenSelectIndex = this.isSeries ? 0 : -1;
    this.m_curSpeed = m_startSpeed;
    playSound(this.sound);
    this.runTo(this.m_selecteds[0], m_MaxCycleNumber);
  }

  /** Skips to the end of the draw. */
  _fastBtn(): void {
    // Once the gains are waiting there is nothing left to skip, and going on would start their
    // delay again.
    if (!this.m_rotarying || clock.has(this, this._onHappyGet)) return;
    running.process.musicSystem.StopSound(this.sound);
    // Marks the series as finished, so that landing on the current stop leads straight to the
    // gains.
    if (this.isSeries) this.m_tenSelectIndex = this.m_selecteds.length - 1;
    this.m_curCycleNumber = 0;
    this._playNextAnimation(this.m_selectIndex);
  }

  /** Ends a run where it is, and shows what it has won. */
  _onHappyGet(): void {
    if (!this.m_rotarying) return;
    clock.clearAll(this);
    // Cleared before the gains are shown, so a second call returns at once.
    this.m_rotarying = false;
    this.stage.showGains(this.m_selecteds);
  }

  private get isSeries(): boolean {
    return this.m_selecteds.length > 1;
  }

  private get sound(): string {
    return this.isSeries ? SoundType.ROLL_TEN : SoundType.ROLL_ONE;
  }

  private runTo(stop: number, cycles: number): void {
    this.m_selectIndex = stop;
    this.m_curCycleNumber = cycles;
    this.isSlowing = false;
    this._playNextAnimation(this.m_lastSelectIndex);
  }

  /**
   * Each arrival at the stop uses up one cycle. With stop 3 and 4 cycles, the light passes cell 3
   * three times and halts there the fourth time.
   */
  private _playNextAnimation(next: number): void {
    const position = next < this.stage.cells ? next : 0;
    const isStop = position === this.m_selectIndex;
    // The last round begins here. A later stop of a series has a single cycle, so it never slows
    // down.
    if (isStop && this.m_curCycleNumber === 2) this._speedDown();
    if (isStop && this.m_curCycleNumber > 0) this.m_curCycleNumber--;
    if (isStop && this.m_curCycleNumber === 0) {
      clock.clearAll(this);
      this.stage.light(position, true);
      // May equal the number of cells; the next step wraps it to 0.
      this.m_lastSelectIndex = position + 1;
      this._rotaryComplete();
      return;
    }
    this.stage.light(position, false);
    clock.once(this.m_curSpeed, this, () => this._playNextAnimation(position + 1));
    // The wait shrinks from 100 to 20 within 8 cells. When slowing it grows by 80 / 12, about 6.7
    // a cell on a ring of twelve, so it is back at 100 after one round.
    const change = this.isSlowing ? (m_startSpeed - m_maxSpeed) / this.stage.cells : -SPEED_UP;
    this.m_curSpeed = clamp(this.m_curSpeed + change, m_maxSpeed, m_startSpeed);
  }

  private _speedDown(): void {
    this.isSlowing = true;
  }

  private _rotaryComplete(): void {
    if (this.isSeries && this.m_tenSelectIndex < this.m_selecteds.length - 1) {
      clock.once(NEXT_STOP_DELAY, this, this._tenContinue);
      return;
    }
    this.m_tenSelectIndex = -1;
    this.stage.onLastStop();
    clock.once(GAINS_DELAY, this, this._onHappyGet);
  }

  private _tenContinue(): void {
    this.runTo(this.m_selecteds[++this.m_tenSelectIndex], SERIES_CYCLES);
  }
}
