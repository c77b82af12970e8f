import type { PageType } from '../../../framework/pageUIType';
import { PageArgsVO } from '../pageArgs';

/** A page as the player sees it: on this tab, opened with these arguments. */
export interface ShownPage {
  type: PageType;
  tab: number;
  args: PageArgsVO | null;
}

/**
 * Says where the way back leads from a page that is opened while another is shown. An opener that names no way back
 * (`isFree`) means the shown page. From there the player still comes to where he had come from.
 */
export function completeWayBack(next: PageType, args: PageArgsVO, isFree: boolean, shown: ShownPage): void {
  if (isFree && next === shown.type) return;
  const before = shown.args?.isCloseAndOpenOtherPage ? shown.args : null;
  if (isFree && before?.closeAndOpenPageType === next) {
    // A step back, such as that of a page with its own leave button: the two must not lead to each other for ever.
    const further = before.targetPageArgsVO?.closeAndOpenPageType;
    if (further !== undefined)
      Object.assign(args, { isCloseAndOpenOtherPage: true, closeAndOpenPageType: further });
    return;
  }
  if (isFree) {
    args.isCloseAndOpenOtherPage = true;
    args.closeAndOpenPageType = shown.type;
    args.closeAndOpenPageFootIndex = shown.tab;
    args.closeAndOpenPageArgs = shown.args?.args ?? null;
  }
  const leadsHere = args.isCloseAndOpenOtherPage && args.closeAndOpenPageType === shown.type;
  if (!leadsHere || args.openDialogVo || args.targetPageArgsVO || !before) return;
  args.targetPageArgsVO = Object.assign(new PageArgsVO(), wayBackOf(args), {
    closeAndOpenPageType: before.closeAndOpenPageType,
    openDialogVo: before.openDialogVo,
  });
}

/**
 * A page that is shown again after something has closed it, such as a fight, keeps the way back that it had, unless its
 * opener names another. One that the player has left has none any more.
 */
export function keepWayBack(
  type: PageType,
  args: PageArgsVO | null,
  closed: ShownPage | null,
): PageArgsVO | null {
  const isNamed = args?.isCloseAndOpenOtherPage || args?.closePageCb;
  if (isNamed || closed?.type !== type || !closed.args?.isCloseAndOpenOtherPage) return args;
  return Object.assign(args ?? new PageArgsVO(), wayBackOf(closed.args));
}

function wayBackOf(args: PageArgsVO) {
  const { isCloseAndOpenOtherPage, closeAndOpenPageType, closeAndOpenPageFootIndex } = args;
  const { closeAndOpenPageArgs, openDialogVo, targetPageArgsVO } = args;
  return {
    isCloseAndOpenOtherPage,
    closeAndOpenPageType,
    closeAndOpenPageFootIndex,
    closeAndOpenPageArgs,
    openDialogVo,
    targetPageArgsVO,
  };
}
