/*
 * Lists the skins of the whole table in one grid and hands a tapped one over to lookAtSkin. It
 * borrows a layout that has tabs, which it hides.
 */
import type { Skin } from '../../../data/config/godLookTables';
import { q_skin } from '../../../data/config/godLookTables';
import { getGodProto } from '../../../data/gods/godRules';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { setCellTap } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { lookAtSkin } from './skinLooks';

const View = layout(CommonCom, 'GodArtifactPicDialog', {
  title: 'm_title',
  close: 'm_close',
  items: 'm_items',
  tabs: 'm_ChooseList',
  line: 'm_linetop',
});

/** All skins in one grid, the finest first. */
export class GodSkinPicDlg extends dialog(View) {
  override initLogic() {
    const { title, items, tabs, line } = this.ui;
    title.text = lang('skintext1');
    tabs.visible = line.visible = false;
    // The tabs are hidden, so the grid moves up into their place.
    items.y = tabs.y;
    items.rows<Skin>((skin, icon) => {
      skinIcon(icon, skin.q_id, 0, false);
      setCellTap(icon, () => this.choose(skin));
    });
  }

  override refresh() {
    const skins = q_skin.values();
    // Equal qualities are ordered by rising id: quality 5 with id 7, quality 3 with id 2 and
    // quality 5 with id 4 come out as ids 4, 7, 2. toSorted makes a new array, so the table's own
    // order is untouched.
    this.ui.items.items = skins.toSorted((a, b) => b.q_quality - a.q_quality || a.q_id - b.q_id);
  }

  private choose(skin: Skin) {
    // A skin whose god has no entry cannot be looked at; the tap is ignored and the gallery stays
    // open.
    if (!getGodProto(skin.q_godId)) return;
    this.onHideSelf();
    lookAtSkin(skin);
  }
}
