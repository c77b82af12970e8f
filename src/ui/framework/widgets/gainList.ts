/*
 * Supplies a list with rows of gains. Each `GainInfo` holds the display values of one row, and
 * `setGainCom` draws it when the list asks for the row.
 */
import { ResPath } from '../../../core/resPath';
import type { List } from '../../../platform/kit/list';
import { setGainCom } from '../icons/labels';

/** The picture of an arrow: 1 up, 2 down, 0 none. */
export const arrowPicture = (flag: number): string =>
  flag ? `${ResPath.sysUrl}sys_pic_jiantou${flag}.png` : '';

/** One thing that the player gained. */
export class GainInfo {
  arrow: string;

  constructor(
    public icon = '',
    arrowFlag = 1,
    public text1 = '',
    public text2 = '',
    public color1 = '#FFFFFF',
    public color2 = '#00FF00',
  ) {
    // The address is kept, not the flag, so whichever of the constructor and the two setters ran
    // last decides the arrow. Flag 2 gives `sys_pic_jiantou2.png` under `ResPath.sysUrl`.
    this.arrow = arrowPicture(arrowFlag);
  }

  setArrowFlag(flag: number): void {
    this.arrow = arrowPicture(flag);
  }
  setArrowUrl(url: string): void {
    this.arrow = url;
  }
}

/** Rows of gains. */
export class GainList {
  constructor(private readonly list: List) {
    // The drawer is set once, before any items, so `setGains` only has to hand over the array.
    list.rows<GainInfo>((gain, row) => setGainCom(row, gain));
  }

  setGains(gains: readonly GainInfo[]): void {
    this.list.items = gains;
  }
  setVis(visible: boolean): void {
    this.list.visible = visible;
  }
}
