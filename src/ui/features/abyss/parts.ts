/*
 * Small helpers shared by the abyss views: a type for the views of the PageAbyss package, text and
 * drop lookups, and two snippets of HTML. They hold no state.
 */
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { DIAMONDS } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { AbyssUtil } from '../../../data/nodes/copies/abyssUtil';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { PageAbyss } from '../../packages/PageAbyss';

type Components = (typeof PageAbyss)['components'];
/**
 * Name must be a component of PageAbyss, so a misspelt one fails to compile.
 */
export type AbyssView<Name extends keyof Components> = View<Components[Name]>;

export const { getText } = AbyssUtil;
export const dropOf = (dropId: number) => DropOutManager.Instance.getDropShow(dropId);

/**
 * The passed count is green and the needed one white after a slash, both shortened by
 * shortNumberByUnit.
 */
export const progressHtml = (passed: number, needed: number) =>
  `<font color ='#00fe00'>${shortNumberByUnit(passed)}</font><font color='#ffffff'>/${shortNumberByUnit(needed)}</font>`;

export const diamondHtml = () => `<img src='${itemIconUrl(DIAMONDS)}' width='40' height='40'/>`;
