/*
 * Moves a looping list of two cloud pictures sideways by a small step on each frame. `drift`
 * starts it from the beginning, and `rest` has to follow when the town leaves the stage.
 */
import { ResPath } from '../../../core/resPath';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import type { PageMainCity } from '../../packages/PageMainCity';

type Strip = View<(typeof PageMainCity)['components']['Cloud_Back']>;

const STRIPS = 2;
const SPEED = 0.4;

/** A band of clouds that passes over the town without an end. */
export class Clouds {
  constructor(private readonly list: List<Strip>) {
    list.itemRenderer = (_, strip) => {
      strip.m_n0.url = `${ResPath.mainCityPath}zjm_city_cloud.png`;
    };
    // Looping lets `posX` grow on and on without coming to an end.
    list.looping = true;
    list.numItems = STRIPS;
  }

  drift(): void {
    this.list.scrollPane.posX = 0;
    clock.frameLoop(1, this, this.move);
  }

  rest(): void {
    clock.clear(this, this.move);
  }

  private move(): void {
    if (this.list.isShown) this.list.scrollPane.posX += SPEED;
  }
}
