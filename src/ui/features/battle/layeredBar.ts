import { GlobalConst } from '../../../framework/utils/globalConst';
import { clamp } from '../../../platform/clamp';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import { stopTweens, tween } from '../../../platform/tween';
import { SetProcessRect } from '../../framework/utils/styling';
import { type HpLayer, type HpStack, layerAt } from './hpLayers';

/** Milliseconds of a change, and of the first filling and the last draining: they end before the fight's next call. */
const dura = GlobalConst.hpFrhDura - 10;
const duraInit = GlobalConst.hpInitDura - 10;

export interface BarWidgets {
  /** The layer that is being drained; and the one below it, or the last one itself. */
  top: Loader;
  bottom: Loader;
  percent: TextField;
  percentMark: TextField;
}

type Values = LayeredBar['shown'];

/** One team's hit points, which move from one layer to the next. */
export class LayeredBar {
  /** The layer that is shown, and what it holds. */
  leftCnt = 0;
  maxHp = 0;
  readonly shown = { HP1: 0, HP2: 0, _totalPer: 0 };

  private stack: HpStack | null = null;
  /** Each takes a movement to its end, in their order. */
  private endings: (() => void)[] = [];

  constructor(
    private readonly widgets: BarWidgets,
    private readonly onLayer?: (leftCnt: number) => void,
  ) {}

  /** With a stack the bar begins anew. Gives the layer that it moves to; nothing before it has begun. */
  set(hp: number, hpMax: number, stack?: HpStack): HpLayer | undefined {
    if (stack) this.stack = stack;
    if (!this.stack) return undefined;
    const left = clamp(hp, 0, hpMax);
    const layer = layerAt(this.stack, left);
    this.endMovements();
    if (stack) this.fill(layer);
    else if (left === 0) this.drain();
    else if (layer.index === this.leftCnt) this.moveWithin(layer);
    else this.cross(layer);
    this.move('_totalPer', Math.ceil(share(100 * left, hpMax)), dura);
    this.draw();
    return layer;
  }

  draw(): void {
    const { top, bottom, percent } = this.widgets;
    SetProcessRect(top, this.shown.HP1, this.maxHp);
    SetProcessRect(bottom, this.shown.HP2, this.maxHp);
    if (this.stack) percent.text = String(Math.round(this.shown._totalPer));
  }

  /** Empty, until a fight begins it. */
  clear(): void {
    this.endMovements();
    this.stack = null;
    Object.assign(this.shown, { HP1: 0, HP2: 0, _totalPer: 0 });
    this.widgets.percent.text = '';
    this.widgets.percentMark.visible = false;
    this.draw();
  }

  private fill(layer: HpLayer) {
    this.enter(layer);
    Object.assign(this.shown, { HP1: 0, HP2: 0, _totalPer: 0 });
    this.widgets.percentMark.visible = true;
    const { index, value, capacity } = layer;
    if (index > 0) this.move('HP1', value, duraInit * share(value, capacity));
    this.move('HP2', index > 0 ? capacity : value, duraInit);
  }

  /** Ends in the last layer: who comes back to life begins there. */
  private drain() {
    const { HP1, HP2 } = this.shown;
    this.move('HP1', 0, duraInit * share(HP1, this.maxHp));
    this.move('HP2', 0, duraInit * share(HP2, this.maxHp), 0, () =>
      this.enter({ index: 0, value: 0, capacity: this.stack?.singleMax ?? 0 }),
    );
  }

  private moveWithin({ index, value }: HpLayer) {
    if (index === 0) this.shown.HP1 = 0;
    else this.shown.HP2 = this.maxHp;
    this.move(index === 0 ? 'HP2' : 'HP1', value, dura);
  }

  /** Only one boundary is shown, however many the change crosses. */
  private cross(layer: HpLayer) {
    const isLoss = layer.index < this.leftCnt;
    const from = share(this.shown.HP1, this.maxHp);
    const to = share(layer.value, layer.capacity);
    const [before, after] = isLoss ? [from, 1 - to] : [1 - from, to];
    const toBoundary = dura * share(before, before + after);
    this.move('HP1', isLoss ? 0 : this.maxHp, toBoundary, 0, () => {
      this.enter(layer);
      this.shown.HP1 = isLoss && layer.index > 0 ? layer.capacity : 0;
      this.shown.HP2 = layer.capacity;
    });
    this.move(layer.index === 0 ? 'HP2' : 'HP1', layer.value, dura - toBoundary, toBoundary + 1);
  }

  private enter({ index, capacity }: HpLayer) {
    this.leftCnt = index;
    this.maxHp = capacity;
    this.onLayer?.(index);
  }

  private move(key: keyof Values, to: number, ms: number, delay = 0, then?: () => void) {
    const end = () => {
      this.endings = this.endings.filter(other => other !== end);
      this.shown[key] = to;
      then?.();
      this.draw();
    };
    this.endings.push(end);
    tween(this.shown, { [key]: to }, ms, { delay, update: () => this.draw(), complete: end });
  }

  private endMovements() {
    stopTweens(this.shown);
    for (const end of this.endings) end();
  }
}

const share = (part: number, whole: number) => (whole > 0 ? part / whole : 0);
