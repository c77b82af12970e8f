import { announce } from '../../../core/announcements';
import { hasTold } from '../../../core/orders';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { type ActivityMissionInfo, ResActivitiesInfoMsg } from '../../../protocol/activities';
import { ActivityPanelId } from './activityKinds';
import type { NewActivityNode } from './newActivityNode';
import { widgetAt } from './widgetParams';

export interface ActivityAd {
  activityId: bigint;
  mission: ActivityMissionInfo;
}

const GIFT_PACKS = [2019, 2070];
/** These are packs only with their gift widget. */
const PACKS_WITH_GIFT = [2020, 2071];
const GIFT_WIDGET = 6;

/** What activities open by themselves, once the main page is there: adverts, panels and pushed packs. */
export class ActivityPopUps {
  private unseenPacks = 0;

  constructor(private readonly node: NewActivityNode) {}

  /** The red point of the pushed packs: 1 until the player has looked at them. */
  get rpCount(): number {
    return this.unseenPacks;
  }
  set rpCount(count: number) {
    this.unseenPacks = count;
    services.data.RPData.UpdateNotify();
  }

  addAds(ads: readonly ActivityAd[]): void {
    for (const args of ads)
      this.advertise(args.activityId, () =>
        services.openDialog(DialogWindowType.ActivityAdWindow, { args, isModal: true }),
      );
  }

  /** Shows what an activity says of itself, unless it has ended before the player was free. */
  advertise(activityId: bigint, show: () => void): void {
    announce('offer', () => {
      if (this.node.getActTopInfo(activityId)) show();
    });
  }

  /** Leads to an activity that the server wants the player to see, if he may go there: he hasn't asked, so he isn't refused. */
  addPanel(activityId: bigint): void {
    services.data.ServerDataNode.whenFree(() => {
      const panels = GetNumArray(this.node.getActTopInfo(activityId)?.belongPanel);
      const panel = panels.find(id => services.data.FuncOpenData.funcHasOpen(id));
      if (!panel && hasTold(ResActivitiesInfoMsg)) return;
      if (panel === ActivityPanelId.dailyFirstCharge) services.windows.openDailyFirstCharge();
      else services.openLink(`activity_${activityId}`);
    });
  }

  _openActGiftPack(activityId: bigint, missionIndex: number): void {
    if (!this._hasActGiftPack(activityId)) return;
    this.node.ReqActivityInfo(activityId, ({ missions }) => {
      const mission = missions.find(({ index }) => index === missionIndex);
      if (!mission || !isGiftPack(mission)) return;
      this.rpCount = 1;
      services.openDialog(DialogWindowType.ActGiftPack, { args: [activityId, missionIndex], isModal: true });
    });
  }

  private _hasActGiftPack(activityId: bigint): boolean {
    return !!this.node
      .GetActivitiesByPanel(ActivityPanelId.giftPacks)
      ?.some(one => one.activityId === activityId);
  }
}

const isGiftPack = ({ modelType, widgets }: ActivityMissionInfo) =>
  GIFT_PACKS.includes(modelType) || (PACKS_WITH_GIFT.includes(modelType) && !!widgetAt(widgets, GIFT_WIDGET));
