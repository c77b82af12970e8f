/*
 * Fills an icon hub with the inner activities' icons and supplies a page for function 3010 alone;
 * for any other id makePage() yields undefined, which IconHub has to handle.
 */
import { IconHub } from '../../common/activities/iconHub';
import { InnerActivityUtils } from '../../common/activities/innerIcons';
import { createCommand } from '../../framework/composite';
import { MonthlyTargetPage } from './monthlyTargetPage';

const MONTHLY_TARGET = 3010;

/** The inner activities that have no entrance of their own. */
export class InnerActivityMain extends IconHub {
  protected makeIcons() {
    return InnerActivityUtils.getInnerIcons();
  }

  protected makePage(functionId: number) {
    return functionId === MONTHLY_TARGET ? createCommand(MonthlyTargetPage) : undefined;
  }
}
