import { type AnimationClip, keyStride } from './animationClip';

/** How far a layer has played a clip. */
export class AnimatorPlayState {
  /** A one-shot clip has reached its end. */
  _finish = false;
  _startPlayTime = 0;
  /** Seconds played; it goes on growing past the end of a looping clip. */
  _elapsedTime = 0;
  _normalizedPlayTime = 0;
  /** For each track the last key at or before the play time, where the next search begins; -1 for none. */
  _curFrmInd = new Int16Array(0);
  /** Runs when a one-shot clip ends. It stays until it is replaced. */
  _finishCB: (() => void) | null = null;
  /** Four numbers for each track: what the clip holds at the play time, as `sample` left it. */
  values = new Float32Array(0);

  _resetPlayState(startTime: number, tracks: number) {
    this._finish = false;
    this._startPlayTime = startTime;
    this._elapsedTime = startTime;
    this._normalizedPlayTime = 0;
    this.resetFrameIndices(tracks);
  }

  resetFrameIndices(tracks: number) {
    if (this._curFrmInd.length < tracks) this._curFrmInd = new Int16Array(tracks);
    this._curFrmInd.fill(-1);
  }

  /** Everything but the callback, which belongs to whoever set it here. */
  copyFrom(other: AnimatorPlayState) {
    this._finish = other._finish;
    this._startPlayTime = other._startPlayTime;
    this._elapsedTime = other._elapsedTime;
    this._normalizedPlayTime = other._normalizedPlayTime;
    if (this._curFrmInd.length < other._curFrmInd.length)
      this._curFrmInd = new Int16Array(other._curFrmInd.length);
    this._curFrmInd.set(other._curFrmInd);
  }

  /** Moves on by so many seconds. Tells whether a one-shot clip has reached its end: the callback is due then. */
  step(seconds: number, { duration, islooping }: AnimationClip): boolean {
    this._elapsedTime += seconds;
    this._normalizedPlayTime = duration > 0 ? (this._elapsedTime / duration) % 1 : 0;
    if (this._elapsedTime < duration) return false;
    if (islooping) {
      this._curFrmInd.fill(-1);
      return false;
    }
    this._finish = true;
    this._elapsedTime = duration;
    this._normalizedPlayTime = 1;
    return true;
  }

  /** Works out track `index` of the clip at the play time into `values`. */
  sample(clip: AnimationClip, index: number) {
    if (this.values.length < clip._nodes.length * 4) this.values = new Float32Array(clip._nodes.length * 4);
    const { type, keyFrames: keys } = clip._nodes[index];
    const stride = keyStride(type);
    const count = keys.length / stride;
    const time = this._normalizedPlayTime * clip.duration;

    let last = this._curFrmInd[index];
    if (last >= 0 && keys[last * stride] > time) last = -1;
    while (last + 1 < count && keys[(last + 1) * stride] <= time) last++;
    this._curFrmInd[index] = last;

    const from = Math.max(last, 0) * stride;
    const next = from + stride;
    const between = last >= 0 && last < count - 1;
    const span = between ? keys[next] - keys[from] : 0;
    const part = span > 0 ? (time - keys[from]) / span : 0;
    for (let i = 1; i < stride; i++) {
      const value = keys[from + i];
      this.values[index * 4 + i - 1] = part > 0 ? value + (keys[next + i] - value) * part : value;
    }
  }
}
