/*
 * Shows what a cheer costs and sends it once the player agrees. The tap sends only the request,
 * and the dialog closes when ResSeasonBossCheerMsg arrives, so without that answer it stays open.
 */
import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import { ResSeasonBossCheerMsg } from '../../../protocol/guildBoss';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setObjPos } from '../../framework/utils/placing';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'CheerTipDlg', {
  frame: 'm_n0',
  content: 'm_n1',
  icon: 'm_n2',
  cost: 'm_n3',
  sure: 'm_n5',
});

/**
 * The x around which the icon and the cost are centred as a pair.
 */
const MIDDLE = 360;

/** Asks before the guild's activity is spent on a cheer. */
export class CheerTipDlg extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    this.ui.sure.title = lang('8023');
    this.click(this.ui.sure, () => services.data.GuildBossNode.ReqSeasonBossCheer());
    this.listen(ResSeasonBossCheerMsg, () => this.onHideSelf());
  }

  override refresh() {
    const { content, icon, cost } = this.ui;
    const [itemId, count] = GuildBossProtoMgr.Instance.cheerCost;
    // The text holds the title first and the question second. The count is then worked into the
    // question.
    const [title, text] = langList('zm113');
    this.title = title;
    content.text = warpWords(text, count);
    icon.url = itemIconUrl(itemId);
    cost.text = String(count);
    // Comes after the cost is written, because the length of the number shifts the pair.
    setObjPos([icon, cost], MIDDLE);
  }
}
