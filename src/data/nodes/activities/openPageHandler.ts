import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import type { ActivityInfo } from '../../../protocol/activities';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { ActivityType } from './activityKinds';
import type { NewActivityNode } from './newActivityNode';

const GREAT_GIFT_PACK_GUIDE = 3;

/** Whether something may pop up without interrupting the player. */
export const isIdleOnMainPage = (): boolean =>
  services.engineState() !== GameConfig.StateBattleTemp &&
  !fights.center?.hookFight?.autoFightBossOnce &&
  !WarTeamMsg.aboutToFight &&
  !services.uiSystem.getOpeningDialogs().length &&
  !services.isGuiding() &&
  services.uiState.isMainAndGuideInited &&
  services.uiState.isPageMainShow;

/** Shows the activities that advertise themselves, one at a time, when the player is idle on the main page. */
export class OpenPageHandler {
  private m_openData: ActivityInfo[] = [];

  constructor(private readonly m_node: NewActivityNode) {
    MsgDispatcher.Instance.addListener(Message.RESET_CHECK_OPEN_TIME, this, this.restart);
  }

  init(): void {
    this.m_openData = [];
    this.restart();
  }

  openPage({ activityId }: { activityId: bigint }): void {
    const info = this.m_node.getActTopInfo(activityId);
    if (!info || this.m_node.advertised.has(activityId)) return;
    const isShown =
      info.activityType === ActivityType.greatGiftPack
        ? GameUtils.isOpenPayGuide(GREAT_GIFT_PACK_GUIDE)
        : info.activityType === ActivityType.achieveGift;
    if (isShown) {
      this.m_node.advertised.add(activityId);
      this.m_openData.push(info);
    }
    this.restart();
  }

  private restart(): void {
    clock.clearAll(this);
    if (this.m_openData.length) clock.loop(1000, this, this.showNext);
  }

  private showNext(): void {
    if (!isIdleOnMainPage()) return;
    const { activityId, activityType } = this.m_openData.shift()!;
    if (!this.m_openData.length) clock.clearAll(this);
    // It may have ended while it waited.
    if (!this.m_node.getActTopInfo(activityId)) return;
    if (activityType === ActivityType.achieveGift) services.openLink('panel_9003');
    else services.openDialog(DialogWindowType.GreatGiftPackDlg, { args: [activityId], isModal: true });
  }
}
