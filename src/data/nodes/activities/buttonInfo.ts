import type { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { ButtonState } from './activityKinds';

/** A button's title and state; with a price also the numbers of its item tag. */
export type ButtonParts = [title: string, state: number, ...price: number[]];

/** Reads a button widget: its first parameter tells which of the others, "state_title", holds now. */
export function getButtonInfo(params: readonly string[]): ButtonParts {
  const entry = params.length > 1 ? params[Number(params[0])] : undefined;
  if (entry === undefined) return ['', ButtonState.notYet];
  const [state, title = '', ...more] = entry.split('_');
  const tagged = /\[item\](.*?)\[\/item\](.*)/s.exec(title);
  if (!tagged) return [more.length ? '' : title, Number(state)];
  const [first, second, third] = tagged[1].split(',');
  return [tagged[2], Number(state), Number(first), Number(second), Number(third)];
}

export class ButtonInfo {
  readonly text: string;
  readonly state: number;
  /** The price, 0 without one. */
  readonly itemMid: number;
  readonly itemNum: number;

  constructor([text, state, itemMid, itemNum]: ButtonParts) {
    this.text = text || '';
    this.state = state || 0;
    this.itemMid = itemMid || 0;
    this.itemNum = itemNum || 0;
  }
}

/** A mission's button, with what its request must name. */
export interface ActButtonInfo {
  /** Of the mission. */
  readonly index: number;
  readonly ctrlIndex: number;
  readonly button: readonly string[];
  readonly buttonInfo: ButtonInfo;
}

export function getActButtonInfo(
  { index }: ActivityMissionInfo,
  { ctrlIndex, params }: WidgetInfo,
): ActButtonInfo {
  return { index, ctrlIndex, button: params, buttonInfo: new ButtonInfo(getButtonInfo(params)) };
}
