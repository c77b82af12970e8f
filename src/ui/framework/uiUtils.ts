import * as descriptors from './descriptors';
import * as confirmations from './utils/confirmations';
import * as leaving from './utils/leaveCopy';
import * as links from './utils/links';
import * as motion from './utils/openingMotion';
import * as menus from './utils/pageMenus';
import * as navigation from './utils/uiNav';
import { uiState } from './utils/uiState';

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
