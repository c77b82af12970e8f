import { running } from '../../../core/running';
import { tutorial } from '../../../core/tutorial';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';

/** Dialogs that would get into the tutorial's way. A bare number belongs to one that this client doesn't have. */
const banned: readonly number[] = [
  Type.BackPlayerCmd,
  Type.FirstRe,
  Type.GiftPackWindow,
  Type.ConfirmDialog,
  Type.InsufficientTip,
  Type.ActivityAdWindow,
  Type.ActGiftPack,
  Type.GreatGiftPackDlg,
  Type.OnlineGuideDlg,
  Type.ActivityGuideDlg,
  Type.DailyPushPackDlg,
  Type.JumpPageDlg,
  ...[1, 11, 65, 186, 231, 253, 255],
];

/** Whether the tutorial refuses a dialog. The question of how to go on without a connection always comes. */
export function hasBanUIDialogsOnGuide(type: number): boolean {
  if (!services.isGuiding() || !banned.includes(type)) return false;
  if (type === Type.ConfirmDialog && running.process?.connectSystem.IS_SERVER_CONNECT === false) return false;
  return tutorial.guide?.onSpecificUI !== `1,${type}`;
}
