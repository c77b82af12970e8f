import { ofPlayer } from '../../../framework/ofPlayer';
import { createCommand } from '../../framework/composite';
import { afterLoad, LazyClasses } from '../../framework/registry';
import type { NewActivityCom } from './newActivityCom';

const classes = new LazyClasses<number, new () => NewActivityCom>('Activity widget');

/**
 * Says which title an activity of a model type gets, or which body a mission. Call it from a feature's `index.ts`:
 * `registerWidget(1009, () => import('./titles/texts').then(m => m.NewActivityTitle_9))`
 */
export function registerWidget(
  modelTypes: number | readonly number[],
  load: () => Promise<new () => NewActivityCom>,
): void {
  for (const modelType of [modelTypes].flat()) classes.register(modelType, load);
}

/** The index is the mission's, -1 for a title. */
export const getPoolSign = (activityId: bigint, modelType: number, index = -1): string =>
  `NewActivityCom_${activityId}_${modelType}_${index}`;

/** Makes the widgets of activities, and keeps those that their host has dropped. */
export class ActivityComMgr {
  static readonly Inst = new ActivityComMgr();
  private readonly pool = ofPlayer(new Map<string, NewActivityCom>());

  /** Tells whether all these classes are at hand. If not, `then` runs when they are. */
  hasLoaded(modelTypes: readonly number[], then: () => void): boolean {
    const missing = modelTypes.filter(type => classes.has(type) && !classes.get(type));
    if (missing.length)
      afterLoad(Promise.all(missing.map(type => classes.load(type))), 'activity widgets', then);
    return !missing.length;
  }

  /** Nothing for a model type without a class. A widget from the pool needs `init` when it is disposed. */
  getActivityCom(modelType: number, key: string): NewActivityCom | undefined {
    const pooled = this.pool.get(key);
    this.pool.delete(key);
    const type = classes.get(modelType);
    return pooled ?? (type && createCommand(type));
  }

  recover(key: string, widget: NewActivityCom): void {
    this.pool.set(key, widget);
  }
}
