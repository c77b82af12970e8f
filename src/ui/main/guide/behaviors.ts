import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GetNumArray } from '../../../framework/utils/text';
import { neighbours } from '../../framework/neighbours';
import { GetGodAndItemHandler } from '../../framework/utils/getGodAndItemHandler';
import { openGuideGodShowDlg } from './godShow';
import { GuideMsg } from './guideMsg';
import { guideState } from './guideState';
import { GuideStoryCopy } from './guideStoryCopy';
import { stopForGuide } from './stopForGuide';

const select = (on: boolean) => (place: number) => {
  guideState.markedSlot = on ? place - 1 : undefined;
  MsgDispatcher.Instance.sendEvent(GuideMsg.Guide_Select_Msg, on, place - 1);
};

/** What steps do before they are shown and after they are left, by type. */
const behaviors: Readonly<Record<number, (argument: number) => void>> = {
  1: () => stopForGuide(true),
  2: () => stopForGuide(false),
  3: () => neighbours.mainCity?.setScrolling(false),
  4: () => neighbours.mainCity?.setScrolling(true),
  5: () => neighbours.mainPage?.setRightHide(),
  6: () => neighbours.mainPage?.setRightShow(),
  7: select(true),
  8: select(false),
  10: kind => new GuideStoryCopy().triggerCopy(kind),
  11: openGuideGodShowDlg,
  12: model => new GetGodAndItemHandler().openGetGodDlg([model]),
};

/** These give back what others have taken. */
const givingBack = [2, 4, 6, 8];

/** Whoever skips a lesson, or is called away from it, never comes to the step that would do it. */
export function giveBack(): void {
  for (const type of givingBack) behaviors[type](0);
}

/** Does "type,argument". */
export function _behaviorExec(behavior = ''): void {
  const [type, argument = 0] = GetNumArray(behavior);
  behaviors[type]?.(argument);
}
