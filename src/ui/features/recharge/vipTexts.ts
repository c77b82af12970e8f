/*
 * Turns the table row of a VIP level into sentences and draws them into list cells. getDepictArray
 * picks the texts meant for the level and fills their gaps with values that readEntry takes from
 * the row. An unknown level gives an empty list.
 */
import { q_vip, type VipLevel, VipProtoManager } from '../../../data/config/vipProtoManager';
import { UBB2HTML } from '../../../framework/utils/markup';
import { GetNumArray, numberPairs, split, warpWords } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { TextField } from '../../../platform/text/textField';

/** What a VIP level grants, in words. */
export function getDepictArray(level: number): string[] {
  const row = q_vip.find(level);
  if (!row) return [];
  return VipProtoManager.Instance.vipLvTextProtos
    .filter(({ q_vipLv }) => GetNumArray(q_vipLv).includes(level))
    .map(({ q_text, q_value, q_ratio }) =>
      warpWords(
        q_text,
        split(q_value, ';').map(entry => readEntry(row, entry, q_ratio === 1)),
      ),
    );
}

function readEntry(row: VipLevel, entry: string, isInHundredths: boolean): string | number {
  // 'q_goldnum,3' asks for the pair with key 3: from [[1, 10], [3, 25]] it gives 25, and an empty
  // text if there is no such pair.
  if (entry.includes('q_goldnum,')) {
    const wanted = Number(entry.split(',')[1]);
    return numberPairs(row.q_goldnum).find(([key]) => key === wanted)?.[1] ?? '';
  }
  if (entry === 'q_month_card_fra') return split(row.q_month_card_fra, ',')[1] ?? '';
  // Any other entry is the name of a column. In hundredths, a value of 150 becomes 1.5.
  const value = row[entry as keyof VipLevel] ?? '';
  return isInHundredths ? Number.parseInt(String(value), 10) / 100 : value;
}

const LINE_ROOM = 6;

/** Writes one of those texts into a cell, which takes the height that it needs. */
export function drawDepiction(text: string, cell: Component & { readonly m_n2: TextField }): void {
  const { m_n2: field } = cell;
  field.html = UBB2HTML(text);
  // The height is read after the text is set, as it depends on it.
  cell.height = field.height + LINE_ROOM;
}
