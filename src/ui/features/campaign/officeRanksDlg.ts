/*
 * Lists the rows of the office table with their icon, name and the stage that leads to them. The
 * renderer is set once, and `refresh` hands it the rows.
 */
import { AchieveProtoManager, type Office, q_office } from '../../../data/config/achieveProtoManager';
import { nameOfStage } from '../../../data/config/campaignTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSelectMap } from '../../packages/PageSelectMap';

const View = layout(PageSelectMap, 'OfficeRanks', { frame: 'm_n0', offices: 'm_list' });

/** The offices, and the stages that lead to them. */
export class OfficeRanksDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('officeRanks');
    this.ui.offices.rows<Office>(({ q_id, name, q_stage }, row) => {
      row.m_icon.url = AchieveProtoManager.Instance.getIconUrl(q_id) ?? '';
      row.m_name.text = name;
      row.m_stage.text = lang('officeStage', nameOfStage(q_stage));
      // Offices count upwards by id, and the player's own is included: at level 3 the mark shows
      // on offices 1, 2 and 3.
      row.m_reached.visible = q_id <= services.data.CharactorInfo.guanzhiLv;
    });
  }

  override refresh() {
    this.ui.offices.items = q_office.values();
  }
}
