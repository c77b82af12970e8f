import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getPageArgsVO } from './descriptors';
import type { PageArgsVO } from './pageArgs';

/** Opens a page by its number, on one of its tabs: `openPage(PageUIType.guild, 1, { args: panel })`. */
export function openPage(type: number, tab = 0, options: Partial<PageArgsVO> = {}): void {
  services.sendUIMsg(UIMsgType.openPage, type, Object.assign(getPageArgsVO(false, tab), options));
}
