/*
 * Flies one loaded effect to the harvest goal and reports its arrival. Effect and callback must be
 * set before the 500 ms wait that `fly` starts is over; the flight then takes 1500 ms.
 */
import { point3 } from '../../../d3/ui/stageCamera';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import { ease, stopTweens, tween } from '../../../platform/tween';

export const HARVEST_GOAL = point3(-2, -0.6, 0);
const WAIT_MS = 500;
const FLIGHT_MS = 1500;

/** The flight of one spark from a god to the page's head. It ends early when its scene is cleared. */
export class SacrificeHarvestEffFly {
  private effect: Sprite3D | undefined;
  private onArrival: (() => void) | undefined;

  setEff(effect: Sprite3D): void {
    this.effect = effect;
  }

  setCB(onArrival: () => void): void {
    this.onArrival = onArrival;
  }

  fly(): void {
    clock.once(WAIT_MS, this, this.takeOff);
  }

  private takeOff(): void {
    const { effect } = this;
    if (!effect || effect.destroyed) return;
    // The tween moves this plain object, and `update` copies it to the effect only while that
    // still exists.
    const place = { x: effect.position.x, y: effect.position.y };
    const update = () => {
      if (!effect.destroyed) return void effect.position.set(place.x, place.y, 0);
      stopTweens(place);
      this.delete();
    };
    const complete = () => {
      update();
      // The `update` just before may have found the effect destroyed and dropped it; then there is
      // no arrival to report.
      if (this.effect) this.onArrival?.();
      this.delete();
    };
    tween(place, { x: HARVEST_GOAL.x, y: HARVEST_GOAL.y }, FLIGHT_MS, {
      ease: ease.quadIn,
      update,
      complete,
    });
  }

  private delete(): void {
    if (!this.effect?.destroyed) this.effect?.destroy();
    this.effect = undefined;
  }
}
