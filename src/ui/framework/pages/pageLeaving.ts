import { tutorial } from '../../../core/tutorial';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { Composite } from '../composite';
import { getPageArgsVO } from '../descriptors';
import type { PageArgsVO } from '../pageArgs';
import { PageUIType } from '../pageUIType';
import { uiState } from '../utils/uiState';
import { PageComposite } from './pageComposite';

const { society, campaignMap, abyss } = PageUIType;
const mailTab = 1;
const leftPage = 100003;

/** What the tab of the mails does before it goes back to the list of their kinds. */
interface MailTab {
  doTween(done: () => void): void;
}

/** Goes one step back from a page: inside it, to where the player came from, or to the main page. */
export function leavePage(type: number, tab: number, page: Composite | null, args: PageArgsVO | null): void {
  if (type === campaignMap && (uiState.isMapGuide || services.data.ExpeditonNode?.inSweeping)) return;
  if (type === abyss && leaveAbyssZone()) return;
  if (type === society && tab === mailTab && closeMailKind(page)) return;
  if (args?.isCloseAndOpenOtherPage) followUp(args);
  else {
    services.sendUIMsg(UIMsgType.closePage);
    const done = args?.closePageCb;
    if (args) args.closePageCb = null;
    done?.();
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
  if (target) next.closeAndOpenPageType = target.closeAndOpenPageType;
  services.sendUIMsg(UIMsgType.openOtherPage, closeAndOpenPageType, next);
}

/** From a zone of the abyss the way leads to its main view first. */
function leaveAbyssZone(): boolean {
  const node = services.data.AbyssNode;
  if (!node) return false;
  const wasInZone = node.inSubZone;
  node.inSubZone = false;
  node.curZoneId = 0;
  if (!wasInZone || node.onlyAbyss) return false;
  node.updateNotify.dispatch();
  return true;
}

/** From the mails of one kind the way leads to the list of kinds. */
function closeMailKind(page: Composite | null): boolean {
  const node = services.data.MailNode;
  if (node?.m_type === undefined) return false;
  const clear = () => {
    node.m_type = undefined;
    node.dispatch();
  };
  const tab = page instanceof PageComposite ? (page.currentPage as unknown as Partial<MailTab> | null) : null;
  if (tab?.doTween) tab.doTween(clear);
  else clear();
  return true;
}
