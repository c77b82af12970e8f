import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { toLong } from '../../../framework/long';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { split, toNumber } from '../../../framework/utils/text';
import { SimpleItem } from '../../../protocol/itemRecords';
import { TopDropDownCtrl } from './topDropDownCtrl';

/** A banner that offers a function and shows what it brings. */
export interface TopDropDownInfo {
  funcId: number;
  rewards: SimpleItem[];
}

/** Where the player finds a fund. Numbers 2 and 3 are crossed. */
const funds: Readonly<Record<string, number>> = {
  fund: 186,
  highfund: 186,
  fund_1: 801,
  fund_2: 803,
  fund_3: 802,
  fund_4: 804,
  fund_5: 805,
  fund_6: 806,
  fund_7: 807,
  fund_8: 808,
  fund_9: 809,
  fund_10: 810,
  fund_11: 811,
  fund_12: 812,
};
const topBar = 4;

/** Offers the fund of a notice, unless it isn't open to the player. */
export function openMainTopDropDown(notice: {
  readonly panelcontent: readonly string[];
  readonly values: readonly string[];
}): void {
  const [fund = ''] = notice.panelcontent;
  const funcId = Object.hasOwn(funds, fund) ? funds[fund] : undefined;
  if (!GameUtils.isOpenPayGuide(topBar) || !funcId || !funcHasOpen(funcId)) return;
  const rewards = notice.values.filter(Boolean).map(value => {
    const [, id, count] = split(value, ',');
    return new SimpleItem({ itemModelId: toNumber(id), num: toLong(count) });
  });
  TopDropDownCtrl.Inst.addTopInfo({ funcId, rewards });
}
