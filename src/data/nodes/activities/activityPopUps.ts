import { announce } from '../../../core/announcements';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import { funcHasOpen } from '../../config/qFuncopenProtoManger';
import { ActivityPanelId } from './activityKinds';
import type { NewActivityNode } from './newActivityNode';
import { widgetAt } from './widgetParams';

export interface ActivityAd {
  activityId: bigint;
  mission: ActivityMissionInfo;
}

const CHECK_TIME = 1000;
const GIFT_PACKS = [2019, 2070];
/** These are packs only with their gift widget. */
const PACKS_WITH_GIFT = [2020, 2071];
const GIFT_WIDGET = 6;

/** What activities open by themselves, once the main page is there: adverts, panels and pushed packs. */
export class ActivityPopUps {
  private unseenPacks = 0;
  private m_panelIds: number[] = [];

  constructor(private readonly node: NewActivityNode) {}

  /** The red point of the pushed packs: 1 until the player has looked at them. */
  get rpCount(): number {
    return this.unseenPacks;
  }
  set rpCount(count: number) {
    this.unseenPacks = count;
    services.data.RPData.UpdateNotify();
  }

  clear(): void {
    clock.clearAll(this);
    this.unseenPacks = 0;
    this.m_panelIds = [];
  }

  addAds(ads: readonly ActivityAd[]): void {
    for (const args of ads)
      announce('offer', () =>
        services.openDialog(DialogWindowType.ActivityAdWindow, { args, isModal: true }),
      );
  }

  addPanel(functionId: number): void {
    if (!this.m_panelIds.includes(functionId)) this.m_panelIds.push(functionId);
    this.OpenActivityPanel();
  }

  OpenActivityPanel(): void {
    if (this.m_panelIds.length) clock.loop(CHECK_TIME, this, this.openPanels);
  }

  private openPanels(): void {
    if (!services.uiState.isMainAndGuideInited) return;
    clock.clear(this, this.openPanels);
    const { m_lastFunc, m_lastIndex } = this.node;
    for (const id of this.m_panelIds.splice(0)) {
      if (!funcHasOpen(id)) continue;
      if (id === ActivityPanelId.dailyFirstCharge) services.windows.openDailyFirstCharge();
      else services.openLink(m_lastIndex > 0 ? `Panel_${id}_${m_lastFunc}_${m_lastIndex}` : `Panel_${id}`);
    }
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
