import { getBuyBoxVO } from './buyBoxVo';
import * as descriptors from './descriptors';
import { gather } from './gather';
import { appLook } from './utils/appLook';
import * as confirmations from './utils/confirmations';
import * as costs from './utils/costs';
import * as functionIcons from './utils/functionIcons';
import * as funds from './utils/fundBanners';
import * as heroes from './utils/heroDialogs';
import * as quality from './utils/iconQuality';
import * as idle from './utils/idleMotions';
import * as itemDialogs from './utils/itemDialogs';
import * as itemTexts from './utils/itemTexts';
import * as leaving from './utils/leaveCopy';
import * as links from './utils/links';
import * as lists from './utils/listEffects';
import * as numbers from './utils/numberEffects';
import * as motion from './utils/openingMotion';
import * as openings from './utils/openings';
import * as menus from './utils/pageMenus';
import * as placing from './utils/placing';
import * as players from './utils/playerLookup';
import * as portraits from './utils/portraits';
import { reminders } from './utils/reminders';
import * as rewards from './utils/rewards';
import * as rewardWindows from './utils/rewardWindows';
import * as styling from './utils/styling';
import * as navigation from './utils/uiNav';
import * as openers from './utils/uiOpeners';
import { uiState } from './utils/uiState';
import * as whiteFlash from './utils/whiteFlash';
import * as chat from './utils/worldChat';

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
  reminders,
  appLook,
  chat,
  costs,
  functionIcons,
  funds,
  heroes,
  idle,
  itemDialogs,
  itemTexts,
  lists,
  numbers,
  openings,
  placing,
  players,
  portraits,
  quality,
  rewards,
  rewardWindows,
  styling,
  whiteFlash,
);
