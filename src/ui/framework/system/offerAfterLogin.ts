/*
 * Fills slots of `neighbours` with tables and factories, so that code which reads them there needs
 * no import of these modules; the two factories make a new object at each call.
 */
import { DialogLoadFui } from '../dialogs/dialogFiles';
import { FittedHeight } from '../dialogs/fittedHeight';
import { Subjects } from '../dialogs/subjects';
import { neighbours } from '../neighbours';
import { offering } from '../offers';
import { UITypeName } from '../pages/pageTypes';

/** Gives pages and dialogs what those of the login screen do without. */
export function offerAfterLogin(): void {
  neighbours.offering = offering;
  neighbours.pageFiles = UITypeName.uiPackNameList;
  neighbours.dialogFiles = DialogLoadFui.loadFui;
  neighbours.subjectsOf = (args, heroId) => new Subjects(args, heroId);
  neighbours.fitHeight = dialog => new FittedHeight(dialog);
}
