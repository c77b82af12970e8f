import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import type { DisplayNode } from '../../../../platform/node';
import { type ActivityButton, drawButton } from '../../../common/activities/activityUtils';

/** The button that claims a mission, and the tick in its place once that is done. */
export function drawClaim(
  view: { m_button: ActivityButton; m_got: DisplayNode },
  params: readonly string[],
): void {
  const [title, state] = getButtonInfo(params);
  view.m_got.visible = state === ButtonState.done;
  view.m_button.visible = state !== ButtonState.done;
  drawButton(view.m_button, title, state === ButtonState.ready);
}
