/*
 * Draws the lending tab from the shared mercenary node and opens the dialogs that go further.
 * Every display requests the data again, and the node's change event leads to a full `refresh`.
 * Beside that runs a lighter path: once a second only the text with the time left is rewritten.
 * When that time is over, the data is requested anew.
 */
import { GuildConfigManager } from '../../../../data/config/guild/guildRights';
import { MERC_ENTRIES } from '../../../../data/nodes/guild/mercenary';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { toDateTime } from '../../../../framework/utils/times';
import { clock } from '../../../../platform/clock';
import { type MercSimpleInfo, ResMercInfosMsg, ResMyLentMercMsg } from '../../../../protocol/mercenaries';
import { godItemUInil } from '../../../framework/icons/heroIcon';
import { layout } from '../../../framework/layout';
import { openDialog } from '../../../framework/openDialog';
import { page } from '../../../framework/page';
import { getEmpyListTip } from '../../../framework/utils/itemTexts';
import { PageGuild } from '../../../packages/PageGuild';
import { drawMercIcon } from './lentRow';

const View = layout(PageGuild, 'GuildAssGods', {
  helper: 'm_helper',
  title: 'm_title',
  about: 'm_about',
  manage: 'm_manage',
  heading: 'm_heading',
  offers: 'm_list',
  empty: 'm_empty',
});

const modal = { isModal: true };

/** The tab with the heroes that members lend, and the one that the player has borrowed. */
export class GuildAssGods extends page(View) {
  override initLogic() {
    const { helper, title, about, manage, heading, offers } = this.ui;
    const { guildAssGodsNode: node, onGuildAssGodsChange } = services.data;
    // Before this message it is not known whether there is a loan, and the tab would show the text
    // for having no helper too early.
    this.hideUntilTold(ResMyLentMercMsg, helper, about);
    title.text = lang('guildBorrowed');
    heading.text = lang('guildOffered');
    manage.title = lang('107171');
    offers.rows<MercSimpleInfo>((info, icon) => {
      drawMercIcon(icon, info);
      this.click(icon, () => openDialog(DialogWindowType.GuildAssGodDlg, info, modal));
    });
    // Looking at the applications in that dialog clears `reqRP` in the node, so the tab is
    // refreshed when the dialog hides and the mark on this button follows.
    this.click(manage, () =>
      openDialog(DialogWindowType.GuildAssGodMgrDlg, null, { ...modal, hideHandler: () => this.refresh() }),
    );
    // Without a loan the condition is falsy and the tap opens nothing.
    this.click(helper, () => node.myLentMerc && openDialog(DialogWindowType.GuildAssGodRevDlg, null, modal));
    this.listen(onGuildAssGodsChange, () => clock.callLater(this, this.refresh));
    this.every(1000, this.drawCountdown);
    // Takes functions and not values, so the time left is read afresh and not fixed at the moment
    // of wiring.
    this.whenOver(
      () => node.myRetCd,
      () => node.ReqMercInfos(),
    );
  }

  override onDisplay() {
    services.data.guildAssGodsNode.ReqMercInfos();
  }

  override refresh() {
    const { helper, manage, offers, empty } = this.ui;
    const { infos, myLentMerc, reqRP } = services.data.guildAssGodsNode;
    offers.items = infos;
    // Before the list has been heard of, the text stays blank, so that the player is not told of
    // an empty list which is merely still on its way.
    empty.text = this.hasHeard(ResMercInfosMsg) ? getEmpyListTip(infos.length) : '';
    manage.m_rp.visible = reqRP;
    // Both cases have to be drawn: without the reset, a hero who has been sent home would stay in
    // the icon.
    if (myLentMerc) drawMercIcon(helper, myLentMerc.sInfo);
    else godItemUInil(helper);
    this.drawCountdown();
  }

  private drawCountdown() {
    const { myLentMerc, myRetCd } = services.data.guildAssGodsNode;
    const fights = GuildConfigManager.Instance.number(MERC_ENTRIES, 0);
    // Holds one or two lines. With 3 fights set, the time and the fights are joined by a line
    // break; with 0 only the time remains. Without a loan the array is not used at all.
    const about = [
      lang('107163', toDateTime(myRetCd)),
      ...(fights ? [lang('guildHelperFights', fights)] : []),
    ];
    this.ui.about.text = myLentMerc ? about.join('\n') : lang('guildNoHelper');
  }
}
