/*
 * Shows in two tabs the player's heroes out on loan and the applications for them, and lets him
 * lend or refuse. The `tag` controller holds the open tab, and `refresh` derives the list and the
 * empty text from it. Chosen applications are kept in the shared mercenary node, not here; the two
 * buttons ask that node which applications their answer would cover.
 */
import { ResPath } from '../../../../core/resPath';
import {
  MercAnswer,
  type MercApplicant,
  type Mercenary,
  MercKey,
} from '../../../../data/nodes/guild/mercenary';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResMyLoanMercsMsg, ResMyMercAppliedInfosMsg } from '../../../../protocol/mercenaries';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGuild } from '../../../packages/PageGuild';
import { drawMember, drawMercenary, type LentRow } from './lentRow';

const View = layout(PageGuild, 'GuildAssGodMgrDlg', {
  frame: 'm_n0',
  tags: 'm_n1',
  list: 'm_n3',
  refuse: 'm_n4',
  lend: 'm_n5',
  emptyPicture: 'm_n6',
  emptyText: 'm_n7',
  tag: 'm_c1',
});

/**
 * The order must agree with `Tag`, because the entries are found by position: 0 for the loans, 1
 * for the applications. `answer` is the message that has to arrive before an empty list may be
 * called empty.
 */
const TAGS = [
  { icon: 'zhanmeng_jc', name: '107173', empty: '107177', answer: ResMyLoanMercsMsg },
  { icon: 'zhanmeng_sq', name: '107167', empty: '107176', answer: ResMyMercAppliedInfosMsg },
] as const;
const Tag = { lent: 0, applications: 1 } as const;
const NOTHING_TO_ANSWER = 27110;

/** The player's heroes who are lent out, and the applications for them. */
export class GuildAssGodMgrDlg extends dialog(View) {
  override initLogic() {
    const { tags, list, refuse, lend, emptyPicture, tag } = this.ui;
    this.title = lang('107171');
    refuse.title = lang('107174');
    lend.title = lang('107173');
    emptyPicture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    tags.rows<(typeof TAGS)[number]>(({ icon, name }, tab, index) => {
      tab.m_icon.url = `${ResPath.sysUrl}${icon}.png`;
      tab.m_title.text = lang(name);
      tab.m_rp.visible = index === Tag.applications && this.node.reqRP;
      // Turns the comparison into page 0 or 1: with tab 1 open, tab 0 gets 0 and tab 1 gets 1.
      tab.m_select.selectedIndex = Number(index === tag.selectedIndex);
      this.click(tab, () => {
        // Has to be set before `refresh`, which reads it to choose the list.
        tag.selectedIndex = index;
        this.refresh();
      });
    });
    list.rows<Mercenary | MercApplicant>((entry, row) => this.drawRow(entry, row));
    // Both buttons follow one pattern. If the node finds no application for the answer, the length
    // 0 turns `whyNot` into the reason code; with one or more it is false and the answer can be
    // sent.
    for (const [button, answer] of [
      [refuse, MercAnswer.refuseAll],
      [lend, MercAnswer.lend],
    ] as const)
      this.offers(button, () => ({
        whyNot: !this.node.answered(answer).length && NOTHING_TO_ANSWER,
        does: () => this.node.OptApplication(answer),
      }));
    this.listen(services.data.onGuildAssGodsChange, this.refresh);
  }

  override onOpen() {
    // Each opening starts with the loans, whichever tab was left open before.
    this.ui.tag.selectedIndex = Tag.lent;
  }

  override onDisplay() {
    this.node.reqOwnHeroes();
  }

  override refresh() {
    const { tags, list, emptyPicture, emptyText, tag } = this.ui;
    const showsApplications = tag.selectedIndex === Tag.applications;
    // Showing the applications counts as having seen them. The flag is cleared before the tabs are
    // given their items, as drawing a tab reads it for its mark.
    if (showsApplications) this.node.reqRP = false;
    tags.items = TAGS;
    list.items = showsApplications ? this.node.myReqPlayers : this.node.myOutGods;
    // Needs the list filled above. Both conditions matter: before the tab's message has been
    // heard, a list without entries only means that nothing has come yet.
    emptyPicture.visible = emptyText.visible =
      this.hasHeard(TAGS[tag.selectedIndex].answer) && !list.numItems;
    emptyText.text = lang(TAGS[tag.selectedIndex].empty);
  }

  private get node() {
    return services.data.guildAssGodsNode;
  }

  private drawRow(entry: Mercenary | MercApplicant, row: LentRow) {
    const { node } = this;
    // Only an application has the field `sort`, so its presence tells the two kinds apart. The key
    // is made of applicant and hero; for a loan it stays undefined, and the lines below use that
    // as the sign of the kind.
    const key = 'sort' in entry ? node.getAppKey(entry.plug[MercKey.applicantId], entry.gId) : undefined;
    // An application names its hero only by `gId`, so he is looked up; if he is not found,
    // `drawMercenary` leaves name and power empty.
    drawMercenary(row, 'sort' in entry ? node.getMercInfoBygId(entry.gId) : entry);
    drawMember(row, lang(key ? '107175' : '107172'), entry.plug, key ? 'applicant' : 'borrower');
    row.m_n4.visible = !!key;
    row.m_n5.visible = !!key && node.isSelected(key);
    // A loan cannot be chosen, so the tap ends before the sound. For an application the choice
    // changes in the node, and the redraw brings the marks in line with it.
    onTap(row, () => {
      if (!key) return;
      this.playBtnSound();
      node.onSelect(key);
      this.ui.list.redraw();
    });
  }
}
