import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { neighbours } from '../../framework/neighbours';
import { UISystem } from '../../framework/system/uiSystem';
import { uiState } from '../../framework/utils/uiState';
import type { TopDropDownInfo } from './fundBanners';
import { TopDropDownPanel } from './topDropDownPanel';

const CHECK_EVERY = 1000;

/** Shows banners on the main page one after another, while nothing else happens there. */
export class TopDropDownCtrl {
  private static instance?: TopDropDownCtrl;
  static get Inst(): TopDropDownCtrl {
    return (TopDropDownCtrl.instance ??= new TopDropDownCtrl());
  }

  private waiting: TopDropDownInfo[] = [];
  private panel: TopDropDownPanel | undefined;

  private constructor() {
    const hub = MsgDispatcher.Instance;
    hub.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.waiting = [];
      clock.clear(this, this.showNext);
      this.panel?.hide();
    });
    hub.addListener(UISystem.RESET_CHECK_OPEN_TIME, this, this.start);
  }

  addTopInfo(info: TopDropDownInfo | null | undefined): void {
    if (info) this.waiting.push(info);
    this.start();
  }

  private start(): void {
    if (this.waiting.length) clock.loop(CHECK_EVERY, this, this.showNext);
  }

  private showNext(): void {
    const page = neighbours.mainPage?.View;
    if (!page || !this.canOpen) return;
    this.panel ??= new TopDropDownPanel(page);
    this.panel.play(this.waiting.shift()!);
    if (!this.waiting.length) clock.clear(this, this.showNext);
  }

  private get canOpen(): boolean {
    return (
      !this.panel?.isShowing &&
      services.engineState() !== GameConfig.StateBattleTemp &&
      !fights.center?.hookFight?.autoFightBossOnce &&
      !WarTeamMsg.aboutToFight &&
      !services.uiSystem.getOpeningDialogs().length &&
      !services.isGuiding() &&
      uiState.isMainAndGuideInited &&
      uiState.isPageMainShow
    );
  }
}
