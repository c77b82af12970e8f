import type { PageType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getPageArgsVO } from './descriptors';
import { neighbours } from './neighbours';
import type { PageArgsVO } from './pageArgs';
import type { ArgsOfPage } from './screenArgs';

type Options = Partial<Omit<PageArgsVO, 'args'>>;

/**
 * Opens a page, on one of its tabs: `openPage(PageUIType.guild, 1, { args: panel })`. Its way back leads to the page from
 * which it was opened, unless the options say something else.
 */
export function openPage<Type extends PageType>(
  type: Type,
  tab = 0,
  options: Options & { args?: ArgsOfPage<Type> | null } = {},
): void {
  openAnyPage(type, tab, options);
}

/** For those who got the page and its `args` together, such as a link. */
export function openAnyPage(type: PageType, tab = 0, options: Partial<PageArgsVO> = {}): void {
  const args = Object.assign(getPageArgsVO(false, tab), options);
  args.wayBack = neighbours.frame?.wayBackFrom(type, args) ?? null;
  services.sendUIMsg(UIMsgType.openPage, type, args);
}

/** The options with which the way back from the opened page leads to another: `openPage(shop, 0, backTo(guild))`. */
export const backTo = (page: PageType) => ({ isCloseAndOpenOtherPage: true, closeAndOpenPageType: page });
