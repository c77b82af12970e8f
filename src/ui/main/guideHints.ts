import { services } from '../../framework/services';
import type { MainView } from './mainView';

/** What the main page points out to the player: the boss, and the box. Hints hide while a window is open. */
export class GuideHints {
  private boss = false;
  private box = false;

  constructor(private readonly view: MainView) {}

  showBoss(show = this.boss): void {
    this.boss = show;
    this.view.m_bossButton.m_hint.visible = show && isUncovered();
  }
  showBox(show = this.box): void {
    this.box = show;
    this.view.m_rewardBox.m_hint.visible = show && isUncovered();
  }
  /** At the way from the city to the fight. */
  showFight(waits: boolean): void {
    this.view.m_footerGroup.m_n322.m_hint.visible = waits && isUncovered();
  }
}

const isUncovered = () => !services.uiSystem.getOpeningDialogs().length;
