/*
 * Joins the three lists of people under one row of tabs. The index of a tab button, its place in
 * `tabs` and the page of `shown` are the same number, and `tabPanel` uses it to switch and
 * refresh. Opening starts at the friends, while `refresh` redraws whichever list is in view.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { tutorial } from '../../../core/tutorial';
import { RelationType } from '../../../data/nodes/society/relationInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResRelationListMsg } from '../../../protocol/relations';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageSociety } from '../../packages/PageSociety';
import type { AbstractTab, Click } from './abstractTab';
import { BlackTab } from './blackTab';
import { FriendTab } from './friendTab';
import { PreApplyTab } from './preApplyTab';

const View = layout(PageSociety, 'FriendsPage', {
  picture: 'm_bg',
  friends: 'm_friend',
  black: 'm_black',
  apply: 'm_apply',
  friendsTab: 'm_yesFriGray',
  blackTab: 'm_NoFriGray',
  applyTab: 'm_applyGray',
  friendsLabel: 'm_friendText',
  blackLabel: 'm_blackText',
  applyLabel: 'm_applyText',
  shown: 'm_friendTab',
  red: 'm_red',
});

const GUIDE_SEARCH = 100054;

/** The friends, the black list and the applications. */
export class PageSoci extends page(View) {
  private tabs: readonly AbstractTab[] = [];

  override initLogic() {
    const { ui } = this;
    const click: Click = (button, act) => this.click(button, act);
    const friends = new FriendTab(ui.friends, click);
    // Must keep the order of the tab buttons below, or a tap would refresh one list and show
    // another.
    this.tabs = [friends, new BlackTab(ui.black), new PreApplyTab(ui.apply)];
    ui.picture.url = `${ResPath.UIPath}shejiao_bg.jpg`;
    ui.friendsLabel.text = lang('2401');
    ui.blackLabel.text = lang('2402');
    ui.applyLabel.text = lang('2403');
    for (const [index, tab] of [ui.friendsTab, ui.blackTab, ui.applyTab].entries())
      onTap(tab, () => this.tabPanel(index));
    // Bound silently because `tabSearch` plays the sound itself. Both buttons lead to the same
    // search.
    for (const add of [ui.friends.m_addFri, ui.friends.m_addFriCopy]) this.clickSilently(add, this.tabSearch);
    this.hideUntilTold(ResRelationListMsg, ui.black.m_delBtn, ui.apply.m_AllAgree, ui.apply.m_AllRefuse);
    this.listen(services.data.onRPDataChange, () => friends._freshRP());
  }

  override onOpen() {
    this.tabPanel(0, false);
  }

  override refresh() {
    // New data may come while the player is ticking, so this makes no sound, plays no effect and
    // keeps the ticks.
    this.tabPanel(this.ui.shown.selectedIndex, false, false, false);
    this.ui.red.visible = !!services.data.getSociDataByType(RelationType.applications)?.size;
  }

  /**
   * Turning to a tab drops its earlier ticks unless `clears` is false. Only the list now shown is
   * refreshed; the others catch up when their turn comes.
   */
  private tabPanel(index: number, withSound = true, withEffect = true, clears = true) {
    if (withSound) this.playTabSound();
    this.ui.shown.selectedIndex = index;
    this.tabs[index].refreshSelf(withEffect, clears);
  }

  private tabSearch() {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_SEARCH);
    this.playTabSound();
    openDialog(DialogWindowType.SearchDialog, null, { isCloseOther: 0, isFullScreen: true });
  }

  private playTabSound() {
    playSound(SoundType.CLOSE);
  }
}
