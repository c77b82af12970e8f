/*
 * Holds the tabs for friends and mails, and asks the server for the friends when a tab is first
 * made and none are known yet.
 */
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { ReqRelationListMsg } from '../../../protocol/relations';
import type { Composite } from '../../framework/composite';
import { oneOf, TabbedPage } from '../../framework/pages/tabbedPage';

const friends = 1;

export class Page_SocityCmd extends TabbedPage {
  protected tabName = (index: number) => ['PageSoci', 'SociEmail'][index];
  protected override startTab = oneOf(2);

  override getPage(index: number): Composite | undefined {
    // Must be read before `super.getPage`, which makes the page; afterwards it would no longer
    // look new.
    const isNew = !this._pages.get(index);
    const tab = super.getPage(index);
    if (tab && isNew && !services.data.getSociDataByType(friends)?.size) {
      H5Console.log('the list of friends is asked for');
      this.MsgDispatcher.sendNetData(new ReqRelationListMsg());
    }
    return tab;
  }
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}
