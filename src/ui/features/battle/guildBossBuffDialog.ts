/*
 * Shows one row for each buff it is opened with. The title and the row drawer are set in
 * initLogic, and fill supplies the items that the drawer takes apart. Words are looked up by id,
 * and an id without any leaves name, count and description empty.
 */
import { ResPath } from '../../../core/resPath';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_buffinfo, q_buffs, q_skill } from '../../../data/config/skillTables';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageMain } from '../../packages/PageMain';
import type { ViewOf } from './fightView';

export type GuildBossBuff = readonly [skillId: number, count: number, icon: string];

const View = layout(PageMain, 'GuildBossBuffDialog', { title: 'm_title', list: 'm_list', close: 'm_close' });

/** The buffs that the damage to a guild's boss has earned. */
export class GuildBossBuffDialog extends dialog(View) {
  override initLogic() {
    this.ui.title.text = lang('zd102');
    this.ui.list.rows(drawBuff);
  }

  /**
   * The list is the single opening argument, hence the double brackets.
   */
  override fill([buffs]: [readonly GuildBossBuff[]]) {
    this.ui.list.items = buffs;
  }
}

function drawBuff([id, count, icon]: GuildBossBuff, row: ViewOf<'GuildBossBuffItem'>) {
  const words = wordsOf(id);
  row.m_buffIcon.url = icon && ResPath.getMainIcon(icon);
  row.m_name.text = words?.name ?? '';
  row.m_count.html = words ? `${lang('107112')}<font color='${GlobalConst.GREEN}'>${count}</font>` : '';
  row.m_desc.html = words?.about ?? '';
}

/** The fight reads the same numbers as buffs: one that no skill describes speaks for itself. */
function wordsOf(id: number): { name: string; about: string } | undefined {
  // Skills go first: an id found in both tables is described as a skill.
  const skill = q_skill.find(id);
  if (skill)
    return { name: skill.q_name, about: ModeTextProtoManager.Instance.get_q_skill_desc(skill.q_desc) };
  // Two steps: the id leads to a buff, and that to the row with its words. If either is missing,
  // the result is undefined.
  const buff = q_buffinfo.find(q_buffs.find(id)?.q_buffinfo_id);
  return buff && { name: buff.q_name, about: buff.q_buffDes };
}
