import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { GameConfig } from '../gameConfig';

/** One preparation. `done` takes the reason if it failed, `progress` the share that is ready. */
export type Step = (done: (error?: string) => void, progress: (share: number) => void) => void;

/** The steps of a phase, and for each the share of bar 2 that it aims at and the one that it may not pass. */
export interface Phase {
  steps: readonly Step[];
  targets: readonly number[];
  maxima: readonly number[];
  /** Gets what a step has found out. */
  finish: (found: unknown) => void;
}

interface StepVO {
  m_run: Step;
  m_targetVal: number;
  m_maxVal: number;
}

/** What the queue asks of whoever runs it. */
export interface LoadingBars {
  /** Show the bars at a share from 0 to 1. */
  show1(share: number): void;
  show2(share: number): void;
  /** Whether the next step may begin. */
  mayGoOn(): boolean;
  failed(error: string): void;
}

/** Milliseconds for which the full bars are seen. */
const FULL = 100;
/** Bar 2 before its end, as long as bar 1 still runs. */
const NEARLY_FULL = 0.99;
/** Bar 2 catches up with a step that has begun, and creeps on when it is ahead of it. */
const CATCHING_UP = 12;
const CREEPING = 0.05;

/**
 * Runs the steps of a phase one after the other, each a frame after the last, and moves two bars meanwhile: the first
 * shows that something goes on, the second how far it is.
 */
export class LoadingQueue {
  m_progressFinishData: unknown;

  private m_stepVOs: StepVO[] = [];
  private m_stepIdx = 0;
  private m_progressEnd = false;
  private m_progressFinishCall: Phase['finish'] = () => {};
  private m_progress1Val = 0;
  private m_progress1Step = 0;
  private m_progress2Val = 0;
  private m_progress2Step = 0;
  private m_progress2Target = 0;
  private m_progress2Max = 0;
  private m_progress2LastMax = 0;

  constructor(private readonly bars: LoadingBars) {}

  /** Shows a phase from its beginning. The steps begin after the delay. */
  start({ steps, targets, maxima, finish }: Phase, delay = 0): void {
    clock.clearAll(this);
    this.m_progress1Val = this.m_progress2Val = this.m_progress2LastMax = 0;
    this.bars.show1(0);
    this.bars.show2(0);
    this.m_progress1Step = GameConfig.LOADING_BAR1_SPEED;
    this.m_progress2Step = GameConfig.LOADING_BAR2_SPEED;
    this.m_progress2Target = targets[0];
    this.m_progress2Max = maxima[0];
    this.m_progressFinishCall = finish;
    this.m_progressFinishData = undefined;
    this.m_stepVOs = steps.map((m_run, i) => ({ m_run, m_targetVal: targets[i], m_maxVal: maxima[i] }));
    this.m_progressEnd = false;
    clock.frameLoop(1, this, this._updateProgress);
    if (delay > 0) clock.once(delay, this, this._startStep);
    else this._startStep();
  }

  /** No further step begins, and the bars stand still. */
  stop(): void {
    this.m_stepVOs = [];
    clock.clearAll(this);
  }

  private _startStep(): void {
    this.m_stepIdx = 0;
    this._runStep();
  }

  private _runStep(): void {
    const number = this.m_stepIdx;
    const step = this.m_stepVOs[number];
    if (!step) return;
    this.m_stepIdx++;
    const { m_targetVal: target, m_maxVal: max } = step;
    this.m_progress2Target = target;
    this.m_progress2LastMax = this.m_progress2Max;
    this.m_progress2Max = max;
    const steps = this.m_stepVOs;
    // A step that was given up may still report.
    const isRunning = () => steps === this.m_stepVOs && this.m_stepIdx === number + 1 && !this.m_progressEnd;
    clock.frameOnce(1, this, () => {
      H5Console.log(`loading step ${number}`);
      step.m_run(
        error => {
          if (isRunning()) this.stepEnded(error);
        },
        share => {
          if (isRunning()) this.m_progress2Target = target + (max - target) * share;
        },
      );
    });
  }

  private stepEnded(error?: string): void {
    if (error) {
      this.stop();
      this.bars.failed(error);
    } else if (this.m_stepIdx < this.m_stepVOs.length) {
      if (this.bars.mayGoOn()) this._runStep();
    } else {
      this.m_progressEnd = true;
      this.m_progress1Step *= 2;
      this.m_progress2Step *= 4;
      this.m_progress2LastMax = this.m_progress2Target = this.m_progress2Max = 1;
    }
  }

  private _updateProgress(): void {
    const seconds = clock.delta / 1000;
    this.m_progress1Val = Math.min(this.m_progress1Val + this.m_progress1Step * seconds, 1);
    this.bars.show1(this.m_progress1Val);
    if (this.m_progressEnd && this.m_progress1Val === 1 && this.m_progress2Val === 1) {
      clock.clear(this, this._updateProgress);
      clock.once(FULL, this, () => this.m_progressFinishCall(this.m_progressFinishData));
      return;
    }
    if (this.m_progress1Val === 1 && !this.m_progressEnd) this.m_progress1Val = 0;
    const speed = this.m_progress2Step * this.haste;
    this.m_progress2Val = Math.min(this.m_progress2Val + speed * seconds, this.m_progress2Max);
    if (this.m_progressEnd && this.m_progress1Val < 1) {
      this.m_progress2Val = Math.min(this.m_progress2Val, NEARLY_FULL);
    }
    this.bars.show2(this.m_progress2Val);
  }

  private get haste(): number {
    if (this.m_progress2Val > this.m_progress2Target) return CREEPING;
    return this.m_progress2Val <= this.m_progress2LastMax ? CATCHING_UP : 1;
  }
}
