import type { CostInfo } from '../../../data/config/gods/costs';
import { onOffer } from '../../framework/offers';
import type { ActivityView } from './activityView';

export interface TaskButton {
  look: 'off' | 'claim' | 'go' | 'done';
  /** May have tags. */
  title?: string;
  /** What a tap takes from the player. The title names it. */
  costs?: readonly CostInfo[];
  /** What it brings, for a question about that. */
  gains?: string;
  /** Without it the button takes no taps. */
  tap?: () => void;
}

/** Hides the button when none is given. */
export function drawTaskButton(view: ActivityView<'TaskButton'>, button: TaskButton | undefined): void {
  view.visible = !!button;
  if (!button) return;
  view.m_type.selectedPage = button.look;
  view.m_title.ubb = button.title ?? '';
  view.touchable = !!button.tap;
  const { costs, gains, tap: does = () => {} } = button;
  onOffer(view, () => ({ costs, gains, does }));
}
