import { ResPath } from '../../../core/resPath';
import { lang } from '../../../framework/utils/lang';
import { q_item } from '../../config/itemTables';

/** What one kind of mine yielded before a new level, and what it yields now. */
export class MineUpLvItemInfo {
  readonly icon: string;
  readonly text1: string;
  readonly text2: string;

  constructor(
    readonly modelID: number,
    oldYield: number,
    newYield: number,
  ) {
    const item = q_item.find(modelID);
    this.icon = item ? ResPath.getGoodsIcon(item.q_icon_id) : '';
    this.text1 = lang('118108', oldYield);
    this.text2 = lang('118108', newYield);
  }
}
