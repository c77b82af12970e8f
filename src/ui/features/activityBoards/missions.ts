/*
 * Reads buttons, tasks and rank bands out of mission widgets, and sends the press of a mission's
 * button. The two classes do all their reading in the constructor and stay as they are afterwards,
 * so new mission data needs new objects.
 */
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import { type ActItem, parseItems } from '../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { buttonAt, paramsAt, textAt } from '../../../data/nodes/activities/widgetParams';
import { services } from '../../../framework/services';
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../protocol/activities';

// What the missions of several of these activities say in the same way.

export const isReady = (button?: ActButtonInfo): boolean => button?.buttonInfo.state === ButtonState.ready;
/**
 * A missing button is neither ready nor done.
 */
export const isDone = (button?: ActButtonInfo): boolean => button?.buttonInfo.state === ButtonState.done;

/** A dialog's press: it goes past the gate of the widgets. */
export function pressMission(activityId: bigint, button: ActButtonInfo | undefined): void {
  // Without a button nothing is requested, so callers can pass on a missing one unchecked.
  if (button) services.data.ActivityNode.ReqMissionDo(activityId, button.index, button.ctrlIndex);
}

const Task = { rewards: 0, desc: 1, button: 2, progress: 3 } as const;
const Band = { rewards: 0, range: 1006 } as const;

/** A task of the tower or of the dice board. */
export class TowerTask {
  readonly desc: string;
  readonly curProcess: number;
  readonly maxProcess: number;
  readonly rewards: readonly ActItem[];
  readonly button: ActButtonInfo | undefined;

  constructor(mission: ActivityMissionInfo) {
    const { widgets } = mission;
    // The defaults stand in for values that are absent: an empty widget gives 0 of 1.
    [this.curProcess = 0, this.maxProcess = 1] = paramsAt(widgets, Task.progress).map(toNumber);
    this.rewards = parseItems(paramsAt(widgets, Task.rewards));
    this.desc = textAt(widgets, Task.desc);
    this.button = buttonAt(mission, Task.button);
  }
}

/** What the ranks from `min` to `max` earn. */
export class TowerRankMission {
  readonly min: number = 0;
  readonly max: number = 0;
  readonly needScore: number = 0;
  readonly rewards: readonly ActItem[];

  constructor({ widgets }: ActivityMissionInfo) {
    const numbers = GetNumArray(textAt(widgets, Band.range, 1));
    // The numbers 4, 10 and 500 mean ranks 4 to 10 with a needed score of 500. With fewer than
    // three numbers all fields stay 0, and `covers` then accepts no rank from 1 up.
    if (numbers.length > 2) [this.min, this.max, this.needScore] = numbers;
    this.rewards = parseItems(paramsAt(widgets, Band.rewards));
  }

  covers(rank: number): boolean {
    // Both ends belong to the band.
    return this.min <= rank && rank <= this.max;
  }
}
