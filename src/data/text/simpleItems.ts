/*
 * Turns the item lists of configuration text into item records.
 */
import { toLong } from '../../framework/long';
import { split, toNumber } from '../../framework/utils/text';
import { SimpleItem } from '../../protocol/itemRecords';

/** "item,count" of a configuration row. */
export function getSimpleItem(text: string): SimpleItem {
  const [id, count] = split(text, ',');
  // The count goes from text straight to a long, so 9007199254740993 keeps its last digit.
  return new SimpleItem({ itemModelId: toNumber(id), num: toLong(count) });
}

/** "item,count;item,count" */
export function getSimpleItems(text: string | null | undefined): SimpleItem[] {
  // A trailing semicolon leaves an empty part, which must not become an item.
  return split(text, ';').filter(Boolean).map(getSimpleItem);
}
