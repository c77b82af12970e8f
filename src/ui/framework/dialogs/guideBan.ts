import { running } from '../../../core/running';
import { tutorial } from '../../../core/tutorial';
import { services } from '../../../framework/services';
import { DialogWindowType } from '../dialogTypes';

/** Dialogs that would get into the tutorial's way. */
const banned = [1, 11, 46, 56, 61, 65, 79, 85, 133, 159, 186, 231, 253, 255, 335, 339, 358, 398, 423];

/** Whether the tutorial refuses a dialog. The question of how to go on without a connection always comes. */
export function hasBanUIDialogsOnGuide(type: number): boolean {
  if (!services.isGuiding() || !banned.includes(type)) return false;
  if (type === DialogWindowType.ConfirmDialog && running.process?.connectSystem.IS_SERVER_CONNECT === false)
    return false;
  return tutorial.guide?.onSpecificUI !== `1,${type}`;
}
