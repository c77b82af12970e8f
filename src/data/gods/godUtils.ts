/**
 * The rules, texts and attributes of gods in one place: `import * as GodUtils`, or each from where it stands. Screens
 * take `ui/common/gods/godUtils`, which adds the dialogs.
 */
export { GetAttrFontStyle } from '../../framework/utils/markup';
export { getGodRealLevel } from '../config/gods/godLevels';
export * from '../text/godStars';
export * from './godAttributes';
export * from './godRules';
export * from './godTexts';
