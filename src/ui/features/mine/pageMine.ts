import { ResPath } from '../../../core/resPath';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** The mine as a page of its own. */
export class Page_Mine extends TabbedPage {
  protected tabName = (index: number) => ['MainMine'][index];
  protected override background = () => undefined;

  /** The background is set also when the tab stays. */
  override changePage(index: number, args: PageArgsVO | null = null): void {
    this.sendUIMsg(UIMsgType.background, ResPath.getBgUrlByName('ck_bg'), { AniBg: true });
    super.changePage(index, args);
  }
}
