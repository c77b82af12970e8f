/*
 * Lists the buffs of the run, each with its icon and description. The renderer set in initLogic
 * draws the rows; refresh hands the list the maze's filterBuffs and runs again at each
 * MAZE_CHANGED, so the dialog keeps no buffs of its own.
 */
import type { BuffData } from '../../../data/nodes/stars/starCopyInfo';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageStarCopy } from '../../packages/PageStarCopy';
import { drawBuff, MAZE_CHANGED, maze } from './parts';

const View = layout(PageStarCopy, 'StarCopyBuffCom', { frame: 'm_n0', list: 'm_list' });

/** The buffs and negative states that the run has gathered. */
export class StarCopyBuffDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('127002');
    this.ui.list.rows<BuffData>((buff, row) => {
      drawBuff(row.m_icon, buff);
      row.m_desc.text = buff.desc;
    });
    this.listen(MAZE_CHANGED, this.refresh);
  }

  override refresh() {
    this.ui.list.items = maze().filterBuffs;
  }
}
