/*
 * A tabbed page on parchment that starts at its first tab, with simplewelfare as the tab's name.
 */
import { UIMsgType } from '../../../framework/uiMsgType';
import type { PageArgsVO } from '../../framework/pageArgs';
import { parchment, TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_onlineBenefit extends TabbedPage {
  protected tabName = () => 'simplewelfare';
  protected override startTab = () => 0;
  protected override background = parchment;

  override changePage(index: number, args: PageArgsVO | null = null): void {
    // Only when the tab stays the same is the background sent from here.
    if (index === this._currentIndex)
      this.sendUIMsg(UIMsgType.background, this.background(), { AniBg: true });
    super.changePage(index, args);
  }
}
