import { UIMsgType } from '../../../framework/uiMsgType';
import { openGodInfoPage } from '../../common/gods/godDialogs';
import type { PageArgsVO } from '../../framework/pageArgs';
import { PageComposite } from '../../framework/pages/pageComposite';

/** A hero's page is a dialog. A link that names it as a page, with one of its tabs, is handed on. */
export class Page_GodInfoCmd extends PageComposite {
  override performDisplay(_data?: unknown, args?: PageArgsVO | null): void {
    this.nextFrame(() => {
      this.sendUIMsg(UIMsgType.closePage);
      openGodInfoPage(args?.openFootIndex);
    });
  }
}
