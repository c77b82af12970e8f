import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import type { ActivityView } from '../../../common/activities/activityView';
import { MIDDLE, type ReelEntry } from './reelEntries';

const slots = (xs: readonly number[], ys: readonly number[]) => ys.flatMap(y => xs.map(x => ({ x, y })));

/** Over the ten places of the reels, row by row: where each prize flashes, and where a precious one shines. */
const FLASHES = slots([133, 245, 357, 469, 581], [371, 483]);
const SHINES = slots([136, 248, 360, 472, 521], [386, 497]);
const OPENING = { x: 357, y: 427 };

type Layer = 'opening' | 'one' | 'ten' | 'precious';

/** The lights over the reels. */
export class ReelEffects {
  private readonly layers = new Map<Layer, UI3DScene>();

  constructor(private readonly view: ActivityView<'title_12'>) {}

  open(): void {
    this.play('opening', 'event_eff_open', OPENING);
  }

  /** `precious` are the items that shine until the next draw. */
  showPrizes(drawn: readonly ReelEntry[], precious: readonly number[]): void {
    const isTen = drawn.length > 1;
    for (const [i, { id }] of drawn.slice(0, FLASHES.length).entries()) {
      const slot = isTen ? i : MIDDLE;
      this.play(isTen ? 'ten' : 'one', 'event_eff_click', FLASHES[slot]);
      if (precious.includes(id)) this.play('precious', 'event_eff_gate', SHINES[slot]);
    }
  }

  clear(): void {
    for (const layer of this.layers.values()) layer.clearEffect();
  }

  private play(layer: Layer, name: string, at: { x: number; y: number }): void {
    if (!this.layers.has(layer)) this.layers.set(layer, new UI3DScene(this.view));
    this.layers.get(layer)!.loadEffectAtSprite(name, this.view.m_origin, { ...at });
  }
}
