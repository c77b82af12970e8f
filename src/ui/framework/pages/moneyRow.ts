import { DIAMONDS, GOLD, isAmountTold } from '../../../data/config/currencies';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import { ItemInfo, type SimpleItem } from '../../../protocol/itemRecords';
import type { CommonCom } from '../../packages/CommonCom';
import { openDialog } from '../openDialog';
import { openPage } from '../openPage';
import type { PageArgsVO } from '../pageArgs';
import { getItemDialogShow00 } from '../utils/itemDialogs';

export type MoneyRow = View<(typeof CommonCom)['components']['Money']>;

const usualWidth = 168;
const gap = 4;

/** Fills the moneys of a head; where they are many, each is narrower. */
export function fillMoneys<T>(
  list: List,
  moneys: readonly T[],
  draw: (money: T, row: MoneyRow) => void,
): void {
  const width = Math.min(usualWidth, (list.width + gap) / moneys.length - gap);
  list.item = 'CommonCom/Money';
  list.rows<T>((money, row) => {
    row.width = width;
    draw(money, row as MoneyRow);
  });
  list.items = moneys;
}

/** Shows a money, or any item, and how much of it the player has; or how much `held` says. */
export function drawMoney(row: MoneyRow, id: number, held?: SimpleItem): void {
  const items = ItemProtoManager.Instance;
  row.icon = itemIconUrl(id);
  row.title = held || isAmountTold(id) ? shortNumberByUnit(held?.num ?? items.getBagNumByMid(id)) : '';
  row.m_plus.visible = !held && (id === GOLD || id === DIAMONDS);
}

/** Leads to where a money comes from, or tells what it is. True when that is another page. */
export function openMoneySource(id: number, back?: Partial<PageArgsVO>): boolean {
  if (id === DIAMONDS) {
    if (services.uiSystem.hasOpeningPage(PageUIType.vip)) return false;
    openPage(PageUIType.vip, 0, back);
    return true;
  }
  if (id === GOLD) openDialog(DialogWindowType.GoldExchangeWindow, null, { isModal: true });
  else {
    // He may have plenty: the window for those who lack something would tell him an untruth.
    const num = ItemProtoManager.Instance.getBagNumByMid(id);
    getItemDialogShow00(new ItemInfo({ itemModelId: id, num }));
  }
  return false;
}
