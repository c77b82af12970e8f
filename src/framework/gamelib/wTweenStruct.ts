/** A number to tween, for what has no such member of its own. */
export class WTweenStruct {
  alpha = 0;

  setAlpha(alpha: number) {
    this.alpha = alpha;
    return this;
  }
}
