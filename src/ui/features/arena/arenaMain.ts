/*
 * Holds four panels under tabs and switches between them. Tab numbers are shared by the tab
 * controller, the buttons and the list of panels, so their order must agree. Whether a tap, a
 * display or an opening argument chooses the tab, tabPanel() does the switch: it marks the button,
 * sets the background, refreshes the chosen panel and updates the red point. Rank changes are
 * handed on to the two reward panels while they are shown.
 */
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { ArenaTab } from '../../../data/nodes/arenas/arenaSeasonDataNode';
import { cfg, isOn } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { ResArenaEnterCntMsg } from '../../../protocol/arena';
import { ReqTestGetChallengeRankMsg } from '../../../protocol/testFight';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { PageArenaCopy } from '../../packages/PageArenaCopy';
import { ArChallengePanel } from './challengePanel';
import { ArRewardPanel, ArSeasonPanel } from './rewardPanels';
import { ArWarResPanel } from './warResPanel';

const View = layout(PageArenaCopy, 'ArenaMain', {
  challenge: 'm_changePanel',
  records: 'm_warResPanel',
  daily: 'm_rewardPanel',
  season: 'm_seasonPanel',
  challengeTab: 'm_pkBtn',
  recordsTab: 'm_warBtn',
  dailyTab: 'm_rwBtn',
  seasonTab: 'm_swBtn',
  challengeTitle: 'm_n184',
  recordsTitle: 'm_n185',
  dailyTitle: 'm_n186',
  seasonTitle: 'm_n190',
  tab: 'm_panelTab',
  hint: 'm_n181',
  newRecords: 'm_n195',
  testRank: 'm_n179',
  test: 'm_freshTest',
});

const NEW_RECORDS = 1551;

/** The arena of the player's own server, with its four tabs. */
export class ArenaMain extends page(View) {
  private chPanel!: ArChallengePanel;
  private warPanel!: ArWarResPanel;
  private rwPanel!: ArRewardPanel;
  private swPanel!: ArSeasonPanel;

  override initLogic() {
    const { ui } = this;
    ui.challenge.m_bg1.url = `${ResPath.CommonUIPath}jingji_bg.jpg`;
    // The panels are built once over views that are already part of the page; own() ties them to
    // the page.
    this.chPanel = this.own(new ArChallengePanel(ui.challenge));
    this.warPanel = this.own(new ArWarResPanel(ui.records));
    this.rwPanel = this.own(new ArRewardPanel(ui.daily));
    this.swPanel = this.own(new ArSeasonPanel(ui.season));
    this.tabButtons.forEach((button, tab) => {
      // The handler plays its own sound, hence the silent click.
      this.clickSilently(button, () => {
        playSound(SoundType.CLOSE);
        this.tabPanel(tab);
      });
    });
    ui.challengeTitle.text = lang('fight');
    ui.recordsTitle.text = lang('107019');
    ui.dailyTitle.text = lang('107020');
    ui.seasonTitle.text = lang('107021');
    this.hideUntilTold(ResArenaEnterCntMsg, ui.challenge.m_fightCnt);
    this.listen(services.data.onRPDataChange, this.updateRp);
    // A reward panel that is not shown can be skipped, as tabPanel() refreshes it when it is
    // opened. The challenge panel listens for its rank itself.
    this.listen(services.data.onChangeMyRank, () => {
      if (ui.tab.selectedIndex === ArenaTab.daily) this.rwPanel.followMyRank();
      if (ui.tab.selectedIndex === ArenaTab.season) this.swPanel.followMyRank();
    });

    ui.test.visible = ui.testRank.visible = isOn(cfg.debug);
    this.click(ui.test, () => {
      // Text that is no number gives NaN, which becomes 0 here.
      const assignRank = Number.parseInt(ui.testRank.text, 10) || 0;
      this.MsgDispatcher.sendNetData(new ReqTestGetChallengeRankMsg({ assignRank }));
    });
  }

  override onOpen() {
    playSound(SoundType.CLOSE);
    // Sets the tab without refreshing a panel; onDisplay() does that for whichever tab is set.
    this.ui.tab.selectedIndex = ArenaTab.challenge;
  }

  override onDisplay() {
    this.tabPanel(this.ui.tab.selectedIndex);
  }

  override onRemove() {
    this.rwPanel.remove();
    this.swPanel.remove();
    services.data.fightReplay.removeAllRecord();
  }

  override fill(_data: unknown, opening?: PageArgsVO | null) {
    // An argument picks the tab on the first fill alone, so a later fill does not pull the player
    // away from the tab he has chosen since.
    if (typeof opening?.args !== 'number' || !this.isFirstFill) return;
    const tab = opening.args;
    this.tabPanel(tab);
    // Whoever is sent straight to the challenge tab gets the choice of opponents opened on top of
    // it.
    if (tab === ArenaTab.challenge) services.data.arenaSeasonNode.showFightWindow();
  }

  tabPanel(tab: number): void {
    // This must come before askForRecords(), which reads the tab from the controller.
    this.ui.tab.selectedIndex = tab;
    this.ui.hint.visible = false;
    this.tabButtons.forEach((button, i) => {
      button.m_chosen.selectedIndex = i === tab ? 1 : 0;
    });
    // The challenge panel brings a background of its own, so the page's picture is emptied for it.
    const picture = tab === ArenaTab.challenge ? '' : `${ResPath.UIPath}tujian_bg1.jpg`;
    this.sendUIMsg(UIMsgType.background, picture, { AniBg: true });
    // The order is that of tabButtons. A tab number beyond the four refreshes no panel.
    [this.chPanel, this.warPanel, this.rwPanel, this.swPanel][tab]?.refreshSelf();
    this.askForRecords();
    this.updateRp();
  }

  private askForRecords(): void {
    // The server is told of a look at the records when their tab is opened, not on other switches.
    if (this.ui.tab.selectedIndex === ArenaTab.records)
      services.data.arenaSeasonNode.ReqTellSvrOpenRepPanel();
  }

  updateRp(): void {
    // Notices about red points may still arrive when the page is gone, and its views must not be
    // touched then.
    if (!this.isDispose) this.ui.newRecords.visible = services.data.RPData.hasRP(NEW_RECORDS);
  }

  private get tabButtons() {
    const { challengeTab, recordsTab, dailyTab, seasonTab } = this.ui;
    // The place in this list is the tab number that a tap passes to tabPanel().
    return [challengeTab, recordsTab, dailyTab, seasonTab];
  }
}
