/*
 * Fills a holder with small lights, each running its own endless round: wait, get a new size and
 * place, rise, fade, begin again. The rounds stop when the holder leaves the stage.
 */
import { random } from '../../framework/random';
import { SkinShape } from '../../platform/kit/skins';
import type { DisplayNode } from '../../platform/node';
import { ease, stopTweens, tween } from '../../platform/tween';

const count = 16;
const size = { smallest: 6, largest: 16 };
/** Milliseconds from the ground to the sky. */
const time = { shortest: 6000, longest: 13_000 };

const between = (from: number, to: number) => from + random() * (to - from);

/** Small lights that rise through a scene, sway a little and fade. They end with their holder. */
export function floatLights(holder: DisplayNode): void {
  for (let i = 0; i < count; i++) {
    const light = holder.add(new SkinShape());
    light.skin = 'mote';
    light.alpha = 0;
    // Random first delays of up to 13 seconds keep the lights from starting as one swarm.
    rise(light, between(0, time.longest));
  }
  holder.once('offStage', () => holder.children.forEach(stopTweens));
}

function rise(light: DisplayNode, delay = 0): void {
  const ms = between(time.shortest, time.longest);
  const again = () => {
    // A finished tween may outlive its light; without this check the round would go on with a
    // disposed node.
    if (!light.disposed) rise(light);
  };
  // A tween of no length serves as a timer that stopTweens can cancel too.
  tween(light, { alpha: 0 }, 0, {
    delay,
    complete: () => {
      const { width, height } = light.parent ?? light;
      light.setSize(...square(between(size.smallest, size.largest)));
      light.setPosition(random() * width, between(0.5, 1) * height);
      tween(light, { y: light.y - height / 2 }, ms, { complete: again });
      tween(light, { x: light.x + between(-60, 60) }, ms, { ease: ease.sineInOut });
      tween(light, { alpha: between(0.4, 0.9) }, ms / 3);
      // Of a rise of 9 seconds, 3 brighten the light and the last 3 dim it, so it is dark when it
      // jumps to its next place.
      tween(light, { alpha: 0 }, ms / 3, { delay: (ms * 2) / 3 });
    },
  });
}

const square = (side: number): [number, number] => [side, side];
