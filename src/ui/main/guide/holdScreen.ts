import type { GuideStep } from '../../../data/config/guideTables';
import { neighbours } from '../../framework/neighbours';
import { TriggerType } from './guideProto';

/** The parts of the main page that are hidden while the tutorial holds the screen. */
const hiddenParts = ['vip', 'black_card', 'expedRewardIcon', 'chaterTaskIcon', 'rightButton'];

/** Hides what would lure the player away while this step runs; without a step brings it back. */
export function holdScreen(step?: GuideStep): void {
  const page = neighbours.mainPage;
  if (page) page.m_setGuide = !!step && !mayNeedHiddenPart(step);
}

/** A step that points at a place, and not at a thing by its name, may mean any of them. */
function mayNeedHiddenPart({ q_target, q_triggerType }: GuideStep): boolean {
  if (q_target) return q_target.split(/[/#]/).some(name => hiddenParts.includes(name));
  return q_triggerType !== TriggerType.screen && q_triggerType !== TriggerType.cityIcon;
}
