import { ButtonState, WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { numberPairs } from '../../../src/framework/utils/text';
import type { Turn } from '../handlers';
import type { Goods } from '../wallet';

export interface Widget {
  ctrlIndex: number;
  type: number;
  params: readonly (string | number)[];
}

const TEXT = 1;

export const widget = (ctrlIndex: number, type: number, ...params: Widget['params']): Widget => ({
  ctrlIndex,
  type,
  params,
});

/** A text, a picture's address or plain values; further parameters fill the placeholders of the first. */
export const text = (ctrlIndex: number, ...params: Widget['params']) => widget(ctrlIndex, TEXT, ...params);

/** Goods as "1,item,count", one to a parameter. */
export const rewards = (ctrlIndex: number, goods: Goods) =>
  widget(ctrlIndex, WidgetType.rewards, ...numberPairs(goods).map(([id, count]) => `1,${id},${count}`));

export const missionButton = (ctrlIndex: number, state: number, title: string) =>
  widget(ctrlIndex, WidgetType.button, 1, `${state}_${title}`);

export const stateOf = (isReady: boolean, isDone: boolean): number => {
  if (isDone) return ButtonState.done;
  return isReady ? ButtonState.ready : ButtonState.notYet;
};

/** A button that names the titles of all its states, from 1. */
export const stateButton = (ctrlIndex: number, state: number, ...titles: string[]) =>
  widget(ctrlIndex, WidgetType.button, state, ...titles.map((title, i) => `${i + 1}_${title}`));

/** The end is in milliseconds since 1970. */
export const countdownTo = (
  ctrlIndex: number,
  { world }: Turn,
  end: number,
  format = '#clock# Ends in {0}',
) => widget(ctrlIndex, WidgetType.countdown, format, Math.ceil((end - world.now()) / 1000));

/** Activities here never end: each week they begin anew. */
export const roundOf = ({ world }: Turn) => world.period(7).number;

export const endsIn = (ctrlIndex: number, turn: Turn, format?: string) =>
  countdownTo(ctrlIndex, turn, turn.world.period(7).end, format);

/** The picture behind a title. `sandbox/art/features/activities.ts` draws another for each name. */
export const scene = (name: string) => text(0, `res/ui/activity/scene_${name}.jpg`);
