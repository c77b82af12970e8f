import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getPageArgsVO } from './descriptors';
import type { PageArgsVO } from './pageArgs';
import type { ArgsOfPage } from './screenArgs';

type Options<Type extends number> = Partial<Omit<PageArgsVO, 'args'>> & { args?: ArgsOfPage<Type> | null };

/** Opens a page by its number, on one of its tabs: `openPage(PageUIType.guild, 1, { args: panel })`. */
export function openPage<Type extends number>(type: Type, tab = 0, options: Options<Type> = {}): void {
  services.sendUIMsg(UIMsgType.openPage, type, Object.assign(getPageArgsVO(false, tab), options));
}

/** The options with which the way back from the opened page leads to another: `openPage(shop, 0, backTo(guild))`. */
export const backTo = (page: number) => ({ isCloseAndOpenOtherPage: true, closeAndOpenPageType: page });
