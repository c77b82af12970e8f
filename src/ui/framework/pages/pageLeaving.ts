import { tutorial } from '../../../core/tutorial';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { DialogWindowVO } from '../dialogVo';
import type { PageArgsVO } from '../pageArgs';

const leftPage = 100003;

/** Goes back from a page to where the player came from, or to the main page. */
export function leavePage(args: PageArgsVO | null): void {
  const place = args?.wayBack?.at(-1);
  const wayBack = args?.wayBack?.slice(0, -1) ?? [];
  // Should the next page be refused, the second try leads on.
  if (args) args.wayBack = wayBack;
  if (place && !(place instanceof DialogWindowVO)) {
    const next = Object.assign(place.args, { wayBack, openPageCb: null });
    services.sendUIMsg(UIMsgType.openOtherPage, place.type, next);
  } else {
    services.sendUIMsg(UIMsgType.closePage);
    if (place) services.sendUIMsg(UIMsgType.openDialog, place);
    else args?.tellClosed();
  }
  tutorial.guide?.triggerGuideByCodeModel(leftPage);
}
