/*
 * Names the numbers that complete the godExtract text keys: shop gives godExtract5.
 */
import { lang } from '../../../framework/utils/lang';

export const ExtractLabel = {
  about: 0,
  oneKey: 2,
  clear: 3,
  extract: 4,
  shop: 5,
  nothingChosen: 6,
  preview: 7,
  previewTitle: 10,
} as const;

export const extractLabel = (index: number): string => lang(`godExtract${index}`);
