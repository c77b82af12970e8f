/*
 * Shows one row of icon and text for each different enchantment found among the arms that share
 * the given arm's `q_related_emblem`.
 */
import { ResPath } from '../../../../core/resPath';
import { q_godemblem } from '../../../../data/config/godLookTables';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGodGear } from '../../../packages/PageGodGear';

const View = layout(PageGodGear, 'EnchantPreDlg', { frame: 'm_frame', list: 'm_items' });

/** Lists the enchantments that the like of an enchanted arm can bear. */
export class GodArmEnchantPreDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('114054');
    this.ui.list.rows<string>((id, row) => {
      const text = ModeTextProtoManager.Instance.get_q_emblem_enchant_desc(id);
      // An id without a text gives an empty row instead of an error.
      row.m_desc.ubb = text?.q_desc ?? '';
      row.m_icon.url = text?.q_icon ? ResPath.sysUrl + text.q_icon : '';
      // Measured after the text is set, since its height depends on it. The upper margin is
      // repeated below: a text 40 high at y 10 makes a row of 60.
      row.height = row.m_desc.height + 2 * row.m_desc.y;
    });
  }

  override fill([armId]: readonly [armId: number]) {
    const arm = q_godemblem.find(armId);
    const alike = q_godemblem.values().filter(other => other.q_related_emblem === arm?.q_related_emblem);
    // Several arms can carry the same enchantment, and the set keeps its first mention: 7, 7, 9
    // becomes 7, 9.
    this.ui.list.items = [...new Set(alike.map(other => other.q_skilldesc3))];
  }
}
