import * as confirmations from './confirmations';
import * as descriptors from './descriptors';
import * as leaving from './leaveCopy';
import * as links from './links';
import * as motion from './openingMotion';
import * as menus from './pageMenus';
import * as navigation from './uiNav';
import { uiState } from './uiState';

type Together<T extends readonly unknown[]> = T extends readonly [infer First, ...infer Rest]
  ? First & Together<Rest>
  : unknown;

/** One object with the members of all, read and written where they stand. */
function gather<T extends readonly object[]>(...parts: T): Together<T> {
  const all = {};
  for (const part of parts) Object.defineProperties(all, Object.getOwnPropertyDescriptors(part));
  return all as Together<T>;
}

/** The small services that every screen calls. Modules that `UIUtils` gathers import one another, never this one. */
export const UIUtils = gather(uiState, descriptors, navigation, links, confirmations, leaving, menus, motion);
