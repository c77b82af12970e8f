import { lang } from '../../../framework/utils/lang';

export const MOST_PRESETS = 20;
/** The id with which the server is asked to make a new one. */
export const NEW_PRESET = 0n;

/** `index` counts from 0. */
export const defaultPresetName = (index: number): string => lang('103105') + (index + 1);
