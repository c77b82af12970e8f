import { ofPlayer } from '../framework/ofPlayer';
import { services } from '../framework/services';
import { LocalStorge } from '../framework/utils/localStorge';
import { skins } from '../platform/kit/skins';
import { windows } from './common/windows/windows';
import { dialogWindowVODic } from './framework/descriptors';
import { gameTheme } from './framework/gameTheme';
import { neighbours } from './framework/neighbours';
import { EmptyLists } from './framework/system/emptyLists';
import { LostAnswers } from './framework/system/lostAnswers';
import { offerAfterLogin } from './framework/system/offerAfterLogin';
import { ScreenNews } from './framework/system/screenNews';
import type { UISystem } from './framework/system/uiSystem';
import { AttributeLines } from './framework/tips/attributeLines';
import { FightBanners } from './framework/tips/fightBanners';
import { uiState } from './framework/utils/uiState';

// Every page and dialog that opens after the login is known from here on. Their code is loaded when they open.
import.meta.glob(['./main/index.ts', './main/*/index.ts', './common/*/index.ts', './features/*/index.ts'], {
  eager: true,
});

/** Fills the slots for what the UI does only after the login, and brings the rest of its look. */
export function offerGameUI(): void {
  skins.define(gameTheme);
  services.windows = windows;
  offerAfterLogin();
  neighbours.fightBanners = new FightBanners();
  neighbours.attributeLines = new AttributeLines();
  const uiSystem = services.uiSystem as UISystem;
  new EmptyLists(() => uiSystem.listingScreens);
  new ScreenNews(uiSystem);
  new LostAnswers(uiSystem);
  for (const kept of [LocalStorge, uiState, dialogWindowVODic]) ofPlayer(kept);
}
