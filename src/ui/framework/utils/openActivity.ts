import { whenTold } from '../../../core/whenTold';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { ResActivitiesInfoMsg } from '../../../protocol/activities';
import { openPage } from '../openPage';
import type { PageArgsVO } from '../pageArgs';
import { showFuncOpenTip } from './confirmations';

export const ACTIVITY_IS_OVER = 128002;

/** Opens the first hub that lists the activity and is open to the player. `leave` runs just before. */
export function openActivity(
  activityId: bigint,
  back: Partial<PageArgsVO> | undefined,
  leave: () => void,
): void {
  const open = () => openHub(activityId, back, leave);
  // Right after a login one that runs may be still to come.
  if (services.data.ActivityNode.getActTopInfo(activityId)) open();
  else whenTold(ResActivitiesInfoMsg, open);
}

function openHub(activityId: bigint, back: Partial<PageArgsVO> | undefined, leave: () => void): void {
  const { ActivityNode, FuncOpenData } = services.data;
  const panels = GetNumArray(ActivityNode.getActTopInfo(activityId)?.belongPanel);
  const panel = panels.find(id => FuncOpenData.funcHasOpen(id));
  const index = ActivityNode.GetActivitiesByPanel(panel ?? 0)?.findIndex(
    one => one.activityId === activityId,
  );
  if (panel) {
    leave();
    openPage(PageUIType.activities, 0, { ...back, args: [panel, index] });
  } else if (panels.length) showFuncOpenTip(panels[0]);
  else services.showPrompt(ACTIVITY_IS_OVER);
}
