import { lang } from '../../../framework/utils/lang';
import { itemIconUrl } from '../../config/itemProtoManager';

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
    this.icon = itemIconUrl(modelID);
    this.text1 = lang('118108', oldYield);
    this.text2 = lang('118108', newYield);
  }
}
