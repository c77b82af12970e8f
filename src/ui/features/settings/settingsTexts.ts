import { langList } from '../../../framework/utils/lang';

/** Texts of the settings, by their place in the one list that the page and its dialog share. */
export const settingsText = (index: number): string => langList('settingsLabels')[index] ?? '';
