import { tutorial } from '../../../core/tutorial';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { getPageArgsVO } from '../descriptors';
import type { PageArgsVO } from '../pageArgs';

const leftPage = 100003;

/** Goes back from a page to where the player came from, or to the main page. */
export function leavePage(args: PageArgsVO | null): void {
  if (args?.isCloseAndOpenOtherPage) followUp(args);
  else {
    services.sendUIMsg(UIMsgType.closePage);
    args?.tellClosed();
  }
  tutorial.guide?.triggerGuideByCodeModel(leftPage);
}

function followUp(args: PageArgsVO): void {
  const { openDialogVo, targetPageArgsVO: target, closeAndOpenPageType } = args;
  // Should the next page be refused, the second try leads out.
  args.isCloseAndOpenOtherPage = false;
  args.targetPageArgsVO = null;
  if (openDialogVo) {
    services.sendUIMsg(UIMsgType.closePage);
    services.sendUIMsg(UIMsgType.openDialog, openDialogVo);
    return;
  }
  const next = getPageArgsVO(!!target, (target ?? args).closeAndOpenPageFootIndex);
  next.args = (target ?? args).closeAndOpenPageArgs;
  if (target) {
    next.closeAndOpenPageType = target.closeAndOpenPageType;
    next.openDialogVo = target.openDialogVo;
  }
  if (closeAndOpenPageType !== -1) services.sendUIMsg(UIMsgType.openOtherPage, closeAndOpenPageType, next);
}
