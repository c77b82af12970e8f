/*
 * Runs a show on a view that the caller owns. The constructor prepares the picture and the bands
 * once, `playEffect` starts the movement, and `clearEffect` ends it. The movement has no end of
 * its own, so whoever plays it must also clear it.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DevilComingProtoManager } from '../../../data/config/devil/devilComingProtoManager';
import { clock } from '../../../platform/clock';
import type { BossView } from './damageRow';

/**
 * The speed is a distance per frame.
 */
const Band = { items: 30, speed: 1.5 } as const;
const Effect = { name: 'UIEffect_Shendeng_zhandou', x: 380, y: 410, delay: 100 } as const;

/** The show with which a devil comes: two bands that run against each other, and an effect between them. */
export class DevilArrival {
  private readonly scene: UI3DScene;

  constructor(private readonly view: BossView<'Coming'>) {
    this.scene = new UI3DScene(view);
    view.m_n0.url = ResPath.UIPath + DevilComingProtoManager.Instance.getComingBg();
    for (const band of [view.m_list_top, view.m_list_down]) {
      band.looping = true;
      band.scrollPane.touch = false;
      // The items look alike and need no data.
      band.itemRenderer = () => {};
    }
  }

  playEffect(): void {
    const { view } = this;
    const { m_list_top: top, m_list_down: down } = view;
    // Without this a second call would add a second loop, and the bands would run at 3 per frame
    // instead of 1.5.
    this.clearEffect();
    clock.frameOnce(1, this, () => (top.numItems = down.numItems = Band.items));
    clock.frameLoop(1, this, () => {
      top.scrollPane.posX += Band.speed;
      down.scrollPane.posX -= Band.speed;
    });
    clock.once(Effect.delay, this, () =>
      this.scene.loadEffectAtSprite(Effect.name, view, { x: Effect.x, y: Effect.y }),
    );
  }

  clearEffect(): void {
    // The timers are registered under this object, so an effect that still waits for its delay is
    // dropped too.
    clock.clearAll(this);
    this.scene.clearEffect();
  }
}
