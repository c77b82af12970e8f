import { onPress } from '../../framework/buttonEffects';
import type { ActivityView } from './activityView';

/** The pages of a task button's controller. */
export const TaskLook = { off: 0, claim: 1, go: 2, done: 4 } as const;

export interface TaskButton {
  look: number;
  /** May have tags. */
  title?: string;
  /** Without it the button takes no taps. */
  tap?: () => void;
}

/** Hides the button when none is given. */
export function drawTaskButton(view: ActivityView<'TaskButton'>, button: TaskButton | undefined): void {
  view.visible = !!button;
  if (!button) return;
  view.m_type.selectedIndex = button.look;
  view.m_title.ubb = button.title ?? '';
  view.touchable = !!button.tap;
  if (button.tap) onPress(view, button.tap);
}
