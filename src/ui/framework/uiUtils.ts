/**
 * The small services that every screen calls, in one place: `import * as UIUtils`, or each from where it stands.
 * Modules that stand here import one another, never this one.
 */

export * from '../common/chat/emojiPanel';
export * from '../common/notices/reminders';
export * from '../common/windows/leaveCopy';
export * from '../main/notices/fundBanners';
export * from './buyBoxVo';
export * from './descriptors';
export * from './icons/avatars';
export * from './icons/quality';
export * from './utils/appLook';
export * from './utils/confirmations';
export * from './utils/costs';
export * from './utils/functionIcons';
export * from './utils/heroDialogs';
export * from './utils/idleMotions';
export * from './utils/itemDialogs';
export * from './utils/itemTexts';
export * from './utils/links';
export * from './utils/listDrag';
export * from './utils/listEffects';
export * from './utils/listGrowth';
export * from './utils/listPop';
export * from './utils/numberEffects';
export * from './utils/openFaq';
export * from './utils/openingMotion';
export * from './utils/openings';
export * from './utils/pageMenus';
export * from './utils/placing';
export * from './utils/playerLookup';
export * from './utils/rewards';
export * from './utils/rewardWindows';
export * from './utils/styling';
export * from './utils/uiNav';
export * from './utils/uiOpeners';
export * from './utils/uiState';
export * from './utils/whiteFlash';
