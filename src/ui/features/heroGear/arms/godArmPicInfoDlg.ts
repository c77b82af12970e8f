/*
 * Supplies the shared picture book with its four tabs, its heading and the arms to list. An arm
 * lands under the tab whose number equals its `q_type`.
 */
import { q_godemblem } from '../../../../data/config/godLookTables';
import { lang } from '../../../../framework/utils/lang';
import { ItemClick } from '../../../framework/icons/clicks';
import type { BookEntry, BookTab } from '../shared/pictureBook';
import { PictureBook } from '../shared/pictureBook';

/** The picture book of arms, by type. */
export class GodArmPicInfoDlg extends PictureBook {
  protected readonly clickCode = ItemClick.tipsAndWays;
  /**
   * The number is matched with the `key` of the entries, the name is the tab's icon.
   */
  protected readonly tabs: readonly BookTab[] = [
    [1, 'emblem_icon_red'],
    [2, 'emblem_icon_blue'],
    [3, 'emblem_icon_yellow'],
    [4, 'emblem_icon_special'],
  ];

  override initLogic() {
    super.initLogic();
    this.ui.heading.text = lang('114001');
  }

  protected entries(): BookEntry[] {
    return q_godemblem
      .values()
      .filter(arm => arm.q_display === 1)
      .map(arm => ({ id: arm.q_Id, key: arm.q_type }));
  }
}
