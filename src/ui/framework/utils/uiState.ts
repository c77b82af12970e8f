import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { fights } from '../../../core/fights';
import { tutorial } from '../../../core/tutorial';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { getDialogWindowVO } from '../descriptors';
import type { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';

/** What screens tell one another, and ask before they interrupt the player. */
export const uiState = {
  /** While the campaign map plays its guided entry: its buttons do nothing. */
  isMapGuide: false,
  /** The function whose building the main city shows when it comes up. */
  cityFoucsKey: null as number | null,
  /** The same for the tutorial: the city brings the building into view at once. */
  set cityFoucsKey2(functionId: number | null) {
    uiState.cityFoucsKey = functionId;
    if (functionId !== null) neighbours.mainCity?.scrollToView();
  },
  /** The collection of heroes begins with all elements, and at its top, when it shows next. */
  isInitTopIndex: false,

  get isPageMainShow(): boolean {
    return !!neighbours.mainPage?.View?.isShown && !DisplayLayerManager.Instance.pageUI_InShow;
  },
  get isMainAndGuideInited(): boolean {
    return !!neighbours.mainPage?.View && !!tutorial.guide;
  },
  get mainSceneIsInited(): boolean {
    return !!fights.center;
  },
  get mainCityIsInContainer(): boolean {
    return !!neighbours.mainCity?.View?.parent;
  },

  /** What is told while payment is switched off. */
  get canNotChargeTip(): string {
    return lang('canNotCharge');
  },

  // dialogs that come back when a page closes to which they sent the player
  get TaskDialogVo(): DialogWindowVO {
    return getDialogWindowVO(DialogWindowType.TaskDialogCmd);
  },
  get ChapterTaskDialogVo(): DialogWindowVO {
    return getDialogWindowVO(DialogWindowType.ChapterTaskDialog);
  },
  get HomerDialogVo(): DialogWindowVO {
    return getDialogWindowVO(DialogWindowType.HomerWindow);
  },
  get ReFirstVO(): DialogWindowVO {
    return getDialogWindowVO(DialogWindowType.FirstRe);
  },
};
