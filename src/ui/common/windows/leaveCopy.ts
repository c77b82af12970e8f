/*
 * Makes a result for a fight that has ended early, shows it in a dialog and returns the same
 * object to the caller. The message comes first, since the result is built from it; then the
 * result gets its additions for the kind of zone, and only then is the dialog opened.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { getEnemyByShowRecord } from '../../../data/enemyInfo';
import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { BaseEndPanelStatus, ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { getWarResultVO } from '../../framework/descriptors';
import { openDialog } from '../../framework/openDialog';
import type { WarResultVO } from '../../framework/warResults';

/** The status of a fight that the player left. */
const left = 1003;

/** Shows the result of a fight that the player leaves before its end. `onHidden` may ask the result how to go on. */
export function LeaveCopyTipWindow(
  zoneModelId: number,
  subModelId: number,
  status = left,
  records: readonly ShowRecord[] = [],
  onHidden: (() => void) | null = null,
  endPanelMsg: ResEndPanelBaseMsg | null = null,
): WarResultVO {
  const { copyLowBefall, copyHighBefall, copyExped } = CopyTypeName;
  const isBefall = zoneModelId === copyLowBefall || zoneModelId === copyHighBefall;
  const isAbyss = CopyTypeName.isAbyssZone(zoneModelId);
  const { DevilNode, AbyssNode } = services.data;

  // The first message that is not null or undefined wins. So for the two befall zones a message
  // kept by `DevilNode` goes before one made from `status`, and a message from the caller goes
  // before both.
  const message =
    endPanelMsg ??
    (isBefall ? DevilNode.getDevilEndPanelBaseMsg : null) ??
    endPanel(zoneModelId, subModelId, status);
  const result = getWarResultVO(zoneModelId, message, records, null, true);
  if (isAbyss || zoneModelId === copyExped) result.nextFightState = 1;
  if (isAbyss) {
    result.othersData = {
      self: AbyssNode.self,
      target: AbyssNode.target,
      EUIWnd: DialogWindowType.WarResultHurtRcdWind,
    };
  }
  // Uses the same field as the abyss branch above but with another shape, so readers of
  // `othersData` must know the zone. If a zone were both, this assignment would replace the
  // earlier one.
  if (isBefall) result.othersData = { enemy: getEnemyByShowRecord(records) };

  // The wrapper calls `onHidden` without passing on what the dialog may hand to its handler. A
  // null stays null, so no handler is set.
  openDialog(DialogWindowType.WarResultCmd, result, {
    others: true,
    isModal: true,
    hideHandler: onHidden && (() => onHidden()),
  });
  // Returned without waiting for the dialog to close. A caller can keep it and read it later in
  // `onHidden`.
  return result;
}

/**
 * The fallback knows only the two ids and the status; everything else in the message is left to
 * its constructor.
 */
function endPanel(zoneModelId: number, subModelId: number, status: number): ResEndPanelBaseMsg {
  const panelInfo = new BaseEndPanelStatus({ zoneModelId, subModelId, status });
  return new ResEndPanelBaseMsg({ panelInfo });
}
