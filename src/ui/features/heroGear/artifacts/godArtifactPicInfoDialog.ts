/*
 * Supplies the shared picture book with artifacts: the tabs pair a quality with a picture name,
 * and the entries come from the config's list, each keyed by the quality of its item.
 */
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { lang } from '../../../../framework/utils/lang';
import { ItemClick } from '../../../framework/icons/clicks';
import type { BookEntry, BookTab } from '../shared/pictureBook';
import { PictureBook } from '../shared/pictureBook';

/** The picture book of artifacts: the highest level of each, by quality. */
export class GodArtifactPicInfoDialog extends PictureBook {
  protected readonly clickCode = ItemClick.tips;
  protected readonly tabs: readonly BookTab[] = [
    [2, 'shenqi_green'],
    [3, 'shenqi_blue'],
    [4, 'shenqi_purple'],
    [5, 'shenqi_orange'],
    [6, 'shenqi_red'],
    [7, 'shenqi_yellow'],
  ];

  override initLogic() {
    super.initLogic();
    this.ui.heading.text = lang('106102');
  }

  protected entries(): BookEntry[] {
    // An id without an item row yields an empty array, which flatMap drops, so the book has no
    // blank entries.
    return GodEquipProtoManager.Instance.godArtifactPicInfos.flatMap(({ q_Id }) => {
      const item = q_item.get(q_Id);
      return item ? { id: q_Id, key: item.q_quality } : [];
    });
  }
}
