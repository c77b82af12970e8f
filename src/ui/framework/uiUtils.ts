import { getBuyBoxVO } from './buyBoxVo';
import * as descriptors from './descriptors';
import { gather } from './gather';
import * as confirmations from './utils/confirmations';
import * as leaving from './utils/leaveCopy';
import * as links from './utils/links';
import * as motion from './utils/openingMotion';
import * as menus from './utils/pageMenus';
import * as navigation from './utils/uiNav';
import * as openers from './utils/uiOpeners';
import { uiState } from './utils/uiState';

/** The small services that every screen calls. Modules that `UIUtils` gathers import one another, never this one. */
export const UIUtils = gather(
  uiState,
  { getBuyBoxVO },
  openers,
  descriptors,
  navigation,
  links,
  confirmations,
  leaving,
  menus,
  motion,
);
