import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import type { BuildingLayer } from './buildings';

/** So much larger are the buildings when the player has scrolled to the top. */
const GROWTH = 0.4;

/** Which lower buildings move aside on the way to the top, how far, and from which share of the way on. */
const shifts = [
  ['m_n8', -30, 0.4],
  ['m_n9', 30, 0.4],
  ['m_n10', -50, 0.1],
  ['m_n11', 50, 0.1],
  ['m_n13', 180, 0],
] as const;

/** Brings the buildings closer, and spreads the lower ones, while the player scrolls up. */
export class CityDragEffect {
  private lastY: number | undefined;
  private readonly baseX: readonly number[];

  constructor(
    private readonly view: Component,
    private readonly content: DisplayNode,
    private readonly layer: BuildingLayer,
  ) {
    this.baseX = shifts.map(([name]) => layer[name].x);
    clock.frameLoop(1, this, this.follow);
  }

  private follow(): void {
    const y = -(this.view.scrollPane?.posY ?? 0);
    const range = this.content.height - this.view.height;
    if (y === this.lastY || range <= 0) return;
    this.lastY = y;
    this.show((range + y) / range);
  }

  /** 1 with the content at its top, 0 at its bottom. */
  private show(share: number): void {
    this.layer.setScale(1 + GROWTH * share);
    shifts.forEach(([name, way, from], i) => {
      if (share === 0) this.layer[name].x = this.baseX[i];
      else if (share >= from) this.layer[name].x = this.baseX[i] + way * (share - from);
    });
  }
}
