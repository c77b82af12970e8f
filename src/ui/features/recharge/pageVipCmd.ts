/*
 * Hosts the recharge and VIP tabs, giving each index its page and background, and asks the server
 * for the VIP information once when it is set up.
 */
import { ResPath } from '../../../core/resPath';
import { ReqVipInfosMsg } from '../../../protocol/recharge';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_VipCmd extends TabbedPage {
  protected tabName = (index: number) => ['ReczhargePage', 'VipPage'][index];
  protected override startTab = (args: PageArgsVO | null) => args?.openFootIndex ?? -1;

  override init(): void {
    super.init();
    this.MsgDispatcher.sendNetData(new ReqVipInfosMsg());
  }
  protected override background(index: number): string {
    // An index past the three pictures gives an empty address.
    const picture = ['vip_tu1', 'vip_tu4', 'chongzhi_tu2'][index];
    return picture ? ResPath.UIPath + picture + ResPath.FileType[1] : '';
  }
}
