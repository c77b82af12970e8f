/*
 * Sends a group of three film birds across the town on a route drawn at random, over and over.
 * `fly` puts the group at the start, tweens it to the end after a pause and calls itself when it
 * arrives. `stop` takes the tween away, and with it the next flight.
 */
import { randomNum } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import type { PageMainCity } from '../../packages/PageMainCity';
import { playFilm } from './buildings';

type Point = readonly [x: number, y: number];

/** From where to where they fly, how they are turned, and in how many milliseconds. */
const flights: readonly (readonly [from: Point, to: Point, rotation: number, ms: number])[] = [
  [[2500, 1920], [-66, 100], 0, 55000],
  [[2500, 1820], [-66, 0], 0, 55000],
  [[-66, 0], [2500, 1820], 180, 55000],
  [[-66, 100], [2500, 1920], 180, 55000],
  [[2500, 900], [-66, 900], 322, 50000],
  [[-66, 900], [2500, 900], 142, 50000],
  [[-66, 1920], [1440, 100], 100, 55000],
  [[-66, 1820], [1440, 0], 100, 55000],
  [[2500, 0], [-66, 1820], 276, 55000],
  [[2500, 100], [-66, 1920], 276, 55000],
];
/**
 * The pause before each flight, the first included, spent at its starting point.
 */
const REST = 5000;

/** Three birds that cross the town, each time on another way. */
export class Birds {
  constructor(private readonly group: View<(typeof PageMainCity)['components']['effect_bird']>) {
    for (const bird of [group.m_n0, group.m_n1, group.m_n2]) playFilm(bird, 'MovieClip18');
  }

  fly(): void {
    // A call during a flight would otherwise leave two tweens on one group, each starting another.
    this.stop();
    const [from, [x, y], rotation, ms] = flights[randomNum(0, flights.length - 1)];
    this.group.setPosition(...from);
    this.group.rotation = rotation;
    tween(this.group, { x, y }, ms, { delay: REST, complete: () => this.fly() });
  }

  stop(): void {
    stopTweens(this.group);
  }
}
