import type { DialogType } from '../../framework/dialogTypes';
import { Dictionary } from '../../framework/dictionary';
import { DialogPosition, DialogWindowVO } from './dialogVo';
import { PageArgsVO } from './pageArgs';
import { WarResultVO } from './warResults';

/**
 * The shared records with which screens are opened. Fetch one, fill it and send it at once: the next
 * fetch of its kind gives the same object, reset. Whoever shows something keeps a copy.
 */

export const dialogWindowVODic = new Dictionary<number, DialogWindowVO>();
const pageArgsVO = new PageArgsVO();

export function getDialogWindowVO(type: DialogType): DialogWindowVO {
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

const warResultVO = new WarResultVO();

/** With `keepOthers`, absent `othersData` leaves those of the result before. */
export function getWarResultVO(
  copyType: number,
  serverMessageData: unknown,
  clientFightData: unknown,
  othersData: unknown = null,
  keepOthers = false,
): WarResultVO {
  return Object.assign(warResultVO, {
    copyType,
    serverMessageData,
    clientFightData,
    othersData: keepOthers ? (othersData ?? warResultVO.othersData) : othersData,
    nextFightState: 0,
    isVideo: false,
    nextFightCD: 0,
  });
}

export function getDialogPosition(x: number, y: number): DialogPosition {
  return new DialogPosition(x, y);
}
