/*
 * Two pages with a single tab apiece: index 0 yields the tab's name and other indexes undefined,
 * and the second page also supplies a background picture.
 */
import { ResPath } from '../../../core/resPath';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** The page of the map. */
export class Page_BattleRoyale extends TabbedPage {
  protected tabName(index: number) {
    return index === 0 ? 'BattleRoyaleMain' : undefined;
  }
}

/** The page of the lobby. */
export class Page_BattleRoyaleShow extends TabbedPage {
  protected tabName(index: number) {
    return index === 0 ? 'BattleRoyaleShow' : undefined;
  }

  protected override background() {
    return `${ResPath.BattleRoyaleUrl}cs_bg1.jpg`;
  }
}
