/*
 * Shows the details of the borrowed hero in the common hero dialog and adds the way to send him
 * home. `fill` requests the details, and their arrival runs `refresh`, which converts the record
 * and hands it to the inherited drawing. A timer rewrites the time left every second, and the
 * dialog closes once the node has no loan any more.
 */
import { q_god } from '../../../../data/config/godTables';
import { changeGodInfo } from '../../../../data/gods/godRecordCopies';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { toDateTime } from '../../../../framework/utils/times';
import { ResGetMercDetailInfoMsg } from '../../../../protocol/mercenaries';
import { GodDetailInfoTip } from '../../../common/godTip/godDetailInfoTip';
import { takeUp } from '../../../framework/offers';

const BELOW_THE_BAR = 16;

/** The hero whom the player has borrowed, with the button that sends him home. */
export class GuildAssGodRevDlg extends GodDetailInfoTip {
  override initLogic() {
    super.initLogic();
    this.listen(ResGetMercDetailInfoMsg, this.refresh);
    // The server may clear all loans at once.
    this.closeWhenGone(this.node.updateNotify);
    this.every(1000, this.onLoopTime);
  }

  override hasGone() {
    return !this.node.myLentMerc;
  }

  override fill() {
    this.clear();
    const { myLentMerc } = this.node;
    if (myLentMerc) this.node.ReqGetMercDetailInfo(myLentMerc.gId);
  }

  override refresh() {
    const detail = this.node.getMercDetail(String(this.node.myLentMerc?.gId));
    // Until the details have come, only the time left is drawn.
    if (detail) this.showgodInfo(changeGodInfo(detail));
    this.onLoopTime();
  }

  /** The bar stands below all that the hero's dialog shows. */
  override setSelectedIndex(state: number): void {
    const { revert, more, moreTitle } = this.ui;
    super.setSelectedIndex(state);
    // Read after the inherited method has run, because that may change the height, and `growTo`
    // below builds on it.
    const { height } = this.View!;
    // Measured from the height before the growth. With a height of 600, `more` 40 high and
    // `revert` 50 high, the button stands at 600 - 40 - 32 = 528 and the dialog grows to 600 + 50
    // + 16 = 666.
    const buttonY = height - more.height - 2 * BELOW_THE_BAR;
    this.growTo(height + revert.height + BELOW_THE_BAR);
    more.y = moreTitle.y = buttonY;
    revert.visible = !!this.god;
  }

  protected override onRevertClick(): void {
    const { myLentMerc } = this.node;
    if (!myLentMerc) return;
    const { gId, sInfo } = myLentMerc;
    // `gId` was taken out before the question, so the return concerns the hero of the tap, even if
    // the node's loan changes while the player decides.
    takeUp(() => ({
      question: lang('returnLoan', q_god.find(sInfo.godModelId)?.q_name),
      yes: lang('107164'),
      does: () => this.node.ReqReturnMerc(gId),
    }));
  }

  private get node() {
    return services.data.guildAssGodsNode;
  }

  private onLoopTime() {
    const { myRetCd } = this.node;
    this.ui.revert.m_n1.text = myRetCd > 0 ? lang('107163', toDateTime(myRetCd)) : '';
  }
}
