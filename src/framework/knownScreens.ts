import { type DialogType, DialogWindowType } from './dialogTypes';
import { H5Console } from './h5Console';
import { type PageType, PageUIType } from './pageUIType';

// The server and the tables name screens by numbers, and may name some that this client doesn't have.

const dialogs = new Set<number>(Object.values(DialogWindowType));
const pages = new Set<number>(Object.values(PageUIType));

const isDialog = (type: number): type is DialogType => dialogs.has(type);
const isPage = (type: number): type is PageType => pages.has(type);

/** An unknown number is logged. */
export const knownDialog = (type: number): DialogType | undefined => known(type, isDialog, 'dialog');
export const knownPage = (type: number): PageType | undefined => known(type, isPage, 'page');

function known<Type extends number>(
  type: number,
  isKnown: (type: number) => type is Type,
  kind: string,
): Type | undefined {
  if (isKnown(type)) return type;
  H5Console.error(`There is no ${kind} ${type}`);
  return undefined;
}
