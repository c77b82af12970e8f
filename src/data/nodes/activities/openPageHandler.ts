/*
 * Decides whether an activity may pop up by itself. `openPage` drops activities that are unknown,
 * already advertised or of a type that isn't shown, and hands the node's pop-ups a callback that
 * opens the others by their type.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { ActivityType } from './activityKinds';
import type { NewActivityNode } from './newActivityNode';

const GREAT_GIFT_PACK_GUIDE = 3;

/** Shows the activities that advertise themselves. */
export class OpenPageHandler {
  constructor(private readonly m_node: NewActivityNode) {}

  openPage({ activityId }: { activityId: bigint }): void {
    const info = this.m_node.getActTopInfo(activityId);
    if (!info || this.m_node.advertised.has(activityId)) return;
    const isShown =
      info.activityType === ActivityType.greatGiftPack
        ? GameUtils.isOpenPayGuide(GREAT_GIFT_PACK_GUIDE)
        : info.activityType === ActivityType.achieveGift;
    if (!isShown) return;
    // Marked only after the checks, so a gift pack whose guide isn't open yet can still be
    // advertised by a later call.
    this.m_node.advertised.add(activityId);
    this.m_node.popUps.advertise(activityId, () => this.show(activityId, info.activityType));
  }

  private show(activityId: bigint, activityType: string): void {
    if (activityType === ActivityType.achieveGift) services.openLink('panel_9003');
    else services.openDialog(DialogWindowType.GreatGiftPackDlg, { args: [activityId], isModal: true });
  }
}
