import type { Loader } from '../../../platform/kit/loader';
import { stopTweens, tween } from '../../../platform/tween';

const FADE = 3000;

/** Shows a picture in one of two loaders. The next one fades in over it in the other. */
export class CityBackground {
  private shown = '';

  constructor(private readonly pair: readonly [Loader, Loader]) {}

  show(url: string): void {
    if (url === this.shown) return;
    const old = this.shown ? this.pair.findIndex(loader => loader.url === this.shown) : -1;
    this.shown = url;
    for (const loader of this.pair) stopTweens(loader);
    const next = this.pair[old < 0 ? 0 : 1 - old];
    const other = this.pair[old < 0 ? 1 : old];
    next.url = url;
    if (old < 0) {
      next.alpha = 1;
      other.alpha = 0;
      return;
    }
    next.alpha = 0;
    tween(next, { alpha: 1 }, FADE);
    tween(other, { alpha: 0 }, FADE);
  }
}
