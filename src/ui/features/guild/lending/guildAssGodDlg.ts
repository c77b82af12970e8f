/*
 * Lists the offers of one hero model and lets the player apply for a hero or withdraw his
 * application. Opening the dialog sends two requests, one for his own applications and one for the
 * offers of the model. `refresh` reads the results from the shared mercenary node and runs again
 * on its change event, so the dialog keeps no copy of its own.
 */
import { CutName } from '../../../../core/playerName';
import { GuildConfigManager } from '../../../../data/config/guild/guildRights';
import { type Mercenary, MercFlag, MercKey } from '../../../../data/nodes/guild/mercenary';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { rich, toNumber } from '../../../../framework/utils/text';
import { type MercSimpleInfo, ResMyApplyMercInfosMsg } from '../../../../protocol/mercenaries';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGuild } from '../../../packages/PageGuild';
import { drawMember, drawMercenary, type LentRow } from './lentRow';

const View = layout(PageGuild, 'GuildAssGodDlg', { frame: 'm_n0', offers: 'm_n1', count: 'm_n2' });

/** Who lends a hero of one model. */
export class GuildAssGodDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('107166');
    this.ui.offers.rows<Mercenary>((merc, row) => this.drawRow(merc, row));
    // List and count wait for the player's own applications; without these a row could offer to
    // apply where he has already done so.
    this.hideUntilTold(ResMyApplyMercInfosMsg, this.ui.offers, this.ui.count);
    this.listen(services.data.onGuildAssGodsChange, this.refresh);
  }

  override onDisplay() {
    services.data.guildAssGodsNode.ReqMyApplyMercInfos();
  }

  override fill({ godModelId }: MercSimpleInfo) {
    services.data.guildAssGodsNode.ReqMercInfoList(godModelId);
    // Draws what the node holds now; the reply to the request above shows up later through the
    // change event.
    this.refresh();
  }

  override refresh() {
    const { godsByModelId, mReqNum } = services.data.guildAssGodsNode;
    this.ui.offers.items = godsByModelId;
    this.ui.count.ubb = lang(
      '107165',
      rich(`[color=#00FF00]${mReqNum}[/color]`),
      GuildConfigManager.Instance.ZMYB_LIMIT_APPLY_CNT,
    );
  }

  private drawRow(merc: Mercenary, row: LentRow) {
    const { guildAssGodsNode: node, CharactorInfo } = services.data;
    const { gId, plug } = merc;
    const borrower = plug[MercKey.borrower];
    const wanted = toNumber(plug[MercKey.applications]);
    const hasApplied = node.hasReqed(gId);
    drawMercenary(row, merc);
    drawMember(row, lang('Belong'), plug, 'owner');
    row.m_holder.ubb = borrower ? lang('107169', CutName(borrower)) : '';
    row.m_wanted.text = wanted > 0 ? lang('107168', wanted) : '';
    // Only a hero whom nobody has borrowed and who is not the player's own can be applied for. The
    // owner's id in `plug` is text, hence the `String` around the person id for the strict
    // comparison.
    row.m_action.visible = !borrower && plug[MercKey.ownerId] !== String(CharactorInfo.personId);
    row.m_action.title = lang(hasApplied ? '51' : '107167');
    row.m_action.m_color.selectedPage = hasApplied ? 'gold' : 'blue';
    this.click(row.m_icon, () => node.openGuildAssGodDetailDlg(gId, merc.sInfo.godModelId));
    // One button serves both ways. For a new application `question` is false and `whyNoMore` may
    // block it; for a withdrawal `whyNot` is false, so a reached limit does not stand in the way,
    // but the player is asked first. `hasApplied` dates from this drawing, so the row must be
    // drawn again before the button changes its role.
    this.offers(row.m_action, () => ({
      whyNot: !hasApplied && node.whyNoMore,
      question: hasApplied && lang('107170'),
      does: () => node.ReqApplyLendMerc(gId, hasApplied ? MercFlag.gone : MercFlag.added),
    }));
  }
}
