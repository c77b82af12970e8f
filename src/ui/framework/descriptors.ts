import { Dictionary } from '../../framework/dictionary';
import { DialogWindowVO } from './dialogVo';
import { PageArgsVO } from './pageArgs';

/**
 * The shared records with which screens are opened. Fetch one, fill it and send it at once: the next
 * fetch of its kind gives the same object, reset. Whoever shows something keeps a copy.
 */

export const dialogWindowVODic = new Dictionary<number, DialogWindowVO>();
const pageArgsVO = new PageArgsVO();

export function getDialogWindowVO(type: number): DialogWindowVO {
  const vo = dialogWindowVODic.get(type) ?? new DialogWindowVO();
  dialogWindowVODic.set(type, vo);
  return vo.reset(type);
}

export function getPageArgsVO(
  isCloseAndOpenOtherPage = false,
  openFootIndex: number | null = 0,
  openDialogVo: DialogWindowVO | null = null,
  targetPageArgsVO: PageArgsVO | null = null,
): PageArgsVO {
  return Object.assign(pageArgsVO, new PageArgsVO(openFootIndex ?? 0), {
    isCloseAndOpenOtherPage,
    openDialogVo,
    targetPageArgsVO,
  });
}
