import { clock } from '../clock';
import type { NodeEvents } from '../events';
import { Picture, type Texture } from '../leaves';
import { guarded } from '../report';

/** Frames that a clip plays while its pictures are missing, so that its end comes all the same. */
const blankFrames = 12;

/** Pictures shown one after the other, driven by the clock. It plays by itself. */
export class MovieClip extends Picture {
  /** Milliseconds between two frames. */
  interval = 1000 / 24;

  private _frames: readonly Texture[] = [];
  private _frame = 0;
  private _playing = true;
  private elapsed = 0;
  private start = 0;
  private end = -1;
  private roundsLeft = Infinity;
  private endAt = -1;
  private ended: (() => void) | undefined;

  get frames(): readonly Texture[] {
    return this._frames;
  }
  set frames(value: readonly Texture[]) {
    this._frames = value;
    this.frame = Math.min(this._frame, this.frameCount - 1);
    this.schedule();
  }
  get frameCount(): number {
    return this._frames.length || blankFrames;
  }

  get frame(): number {
    return this._frame;
  }
  set frame(value: number) {
    this._frame = value;
    this.texture = this._frames[value];
  }

  get playing(): boolean {
    return this._playing;
  }
  set playing(value: boolean) {
    this._playing = value;
    this.schedule();
  }

  /**
   * Plays from one frame to another, 0 times for ever; a last frame before the first plays round the
   * end of the clip. Then it stands at `endAt`, or at the last frame, and calls `ended`.
   */
  setPlaySettings(start = 0, end = -1, times = 0, endAt = -1, ended?: () => void): void {
    this.start = start;
    this.end = end;
    this.roundsLeft = times || Infinity;
    this.endAt = endAt;
    this.ended = ended;
    this.elapsed = 0;
    this.frame = Math.min(start, this.frameCount - 1);
    this.playing = true;
  }

  override emit<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    if (type === 'onStage') this.schedule();
    super.emit(type, event);
  }

  private schedule(): void {
    const moves = this._frames.length > 1 || this.roundsLeft < Infinity;
    if (this._playing && moves) clock.frameLoop(1, this, this.step);
    else clock.clear(this, this.step);
  }

  private step(): void {
    this.elapsed += clock.delta;
    if (this.elapsed < this.interval) return;
    // An endless film rests while nobody can see it. On its way back to the stage it is started again.
    if (this.roundsLeft === Infinity && !this.isShown) {
      this.elapsed = 0;
      if (!this.isOnStage) clock.clear(this, this.step);
      return;
    }
    while (this._playing && this.elapsed >= this.interval) {
      this.elapsed -= this.interval;
      this.advance();
    }
  }

  private advance(): void {
    const last = this.end < 0 ? this.frameCount - 1 : Math.min(this.end, this.frameCount - 1);
    if (this._frame !== last) {
      this.frame = (this._frame + 1) % this.frameCount;
      return;
    }
    if (--this.roundsLeft > 0) {
      this.frame = Math.min(this.start, this.frameCount - 1);
      return;
    }
    const ended = this.ended;
    this.ended = undefined;
    if (this.endAt >= 0) this.frame = this.endAt;
    this.playing = false;
    if (ended) guarded('end of movie clip', ended);
  }
}
