/*
 * Runs the formation window: an `Opening` holds the state of one use, and the parts (troop, enemy,
 * bag, presets and others) draw it and change it. `fill` replaces the opening, shows its first
 * troop and then what the mode fixes for all of them. Changes in the opening come back through its
 * callback to `refreshTroop`. While an order is under way the window is held, and late answers are
 * dropped once their opening has ended.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { OpeningType, SelectGodParam } from '../../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ResGodTroopEditHolyMsg } from '../../../protocol/troops';
import { ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { dialog } from '../../framework/dialog';
import { drawTitle } from '../../framework/pages/headTitle';
import { UISystem } from '../../framework/system/uiSystem';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { coverHead } from '../../framework/utils/placing';
import { GuideUtils } from '../../main/guide/guideUtils';
import { tip } from './choosing';
import { type ConfirmedWindow, confirm, confirmTitle, tellLeft } from './confirming';
import { DevilPanel } from './devilPanel';
import { DragonSkillCom } from './dragonSkillCom';
import { EnemyPanel } from './enemyPanel';
import { GodBag } from './godBag';
import { HallowButtons } from './hallowButtons';
import { Opening } from './opening';
import { bottomTip, offersReset, Panel, panelOf } from './panels';
import { PEAK_ARENA } from './powers';
import { PresetList } from './presetList';
import { TroopPanel } from './troopPanel';
import { FormationLayout, type FormationView, type PartHost } from './windowPart';

const FORMATION_FUNCTION = 213;
const HEAD_HEIGHT = 92;
/** A server that answers no heartbeats doesn't tell that it has refused, so the window takes taps again after this time. */
const HOLD_MS = 3000;
/** A tap that comes sooner is the second of a double one, and would pass over a troop that the player hasn't seen. */
const LOOK_MS = 400;
/** The row of the troop tabs and the skip switch pushes the lists down by this. */
const EXTRA_ROW = 62;

/** The tutorial opens the window without arguments. */
const freeArrangement = () => Object.assign(new SelectGodParam(), { type: OpeningType.arrange });

/** The formation window: who fights, and where he stands. `WarTeamMsg.OpenSelectGodPage` opens it. */
export class SelectGodPage extends dialog(FormationLayout) implements PartHost, ConfirmedWindow {
  /** What the player has arranged isn't saved yet. */
  override readonly renewal = 'goesOn';
  /**
   * Stands in until the first `fill`, so the parts have an opening to read from the start.
   */
  opening = new Opening(freeArrangement(), () => {});
  /** Stands for the order that it waits for. */
  private held?: object;

  private readonly troop = new TroopPanel(this);
  private readonly enemy = new EnemyPanel(this);
  private readonly devil = new DevilPanel(this);
  private readonly bag = new GodBag(this);
  /**
   * The hint of the bag is refreshed whenever the list of presets opens, closes or is refilled.
   */
  private readonly presets = new PresetList(this, () => this.bag.refreshHint());
  private readonly hallows = new HallowButtons(this);
  private readonly dragons = new DragonSkillCom(this);
  /**
   * How far the lists now are below their first place. `pushLists` moves them only by the
   * difference to it.
   */
  private listsPushedBy = 0;
  /** When the button last led to another troop. */
  private steppedAt = -Infinity;

  get formation(): FormationView {
    return this.View as FormationView;
  }

  override initLogic(): void {
    const view = this.formation;
    for (const part of [
      this.troop,
      this.enemy,
      this.devil,
      this.bag,
      this.presets,
      this.hallows,
      this.dragons,
    ])
      part.init();

    const title = q_funcopen_ProtoManger.Instance.getTitleDates(FORMATION_FUNCTION);
    drawTitle(view, title);
    view.m_pageBg.url = `${ResPath.CommonUIPath}buzhen_bg.png`;
    view.m_vsdi.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    view.m_switch.m_n3.text = lang('107030');
    view.m_resetGr.m_title.text = lang('troopReset');
    // Positions count from 0 and the tabs from 1, so position 0 reads "1".
    view.m_selectTeam.itemRenderer = (position, tab) => {
      tab.m_txt.text = String(position + 1);
      tab.m_c1.selectedIndex = Number(position === this.opening.position);
      this.click(tab, () => this.showTroop(position));
    };

    // After a step at 10000 ms, a tap at 10300 is dropped and one at 10400 confirms. The starting
    // value of `steppedAt` lets the very first tap through.
    this.click(view.m_fight, () => clock.now - this.steppedAt >= LOOK_MS && confirm(this.opening, this));
    this.click(view.m_LeavePageBox, () => this.onHideSelf());
    this.click(view.m_wenhaoBox, () => showHelpDialog(title.helpkey));
    this.click(view.m_resetGr, () => this.opening.reset());
    this.click(view.m_switch, () => services.data.arenaSeasonNode.ReqBreakFightFlg(this.opening.zone));
    this.listen(ResBreakFightFlgMsg, () => this.refreshSwitch());
    this.listen(ResGodTroopEditHolyMsg, () => this.refreshHallows());
    for (const news of [services.data.onChangGod, services.data.onAssisGodsChange])
      this.listen(news, () => this.opening.followHeroes());
    this.listen(Message.RECONNECT_SOCKET, () => this.goOnAfterLogin());
    this.listen(WarTeamMsg.TROOP_HAS_GONE, () => this.opening.isAnswered && this.onHideSelf());
  }

  override onDisplay(): void {
    GuideUtils.checkIsOnMain5();
  }

  /**
   * The old opening must end first, or its timers and waiting orders could still act on the new
   * one. The bag is reset before `showTroop`, which fills it for the troop. The presets are reset
   * last of the three, which closes the list.
   */
  override fill(param: SelectGodParam = freeArrangement()): void {
    this.endOpening();
    this.opening = new Opening(param, () => this.refreshTroop());
    this.bag.reset();
    this.showTroop(param.index);
    this.showMode();
    this.presets.reset();
    this.devil.refresh();
    this.dragons.refresh();
    this.askForPowers();
  }

  /**
   * The opening ends before the others hear of the leaving, so an answer that comes later finds
   * `isOpen` false.
   */
  override onRemove(): void {
    this.endOpening();
    this.MsgDispatcher.sendEvent(UISystem.RESET_CHECK_OPEN_TIME);
    tellLeft(this.opening);
  }

  override onResize(): void {
    const { WINDOW_DESIGN_WIDTH, WINDOW_WIDTH, WINDOW_HIGHT, UIPosX, UIPosY } = ScreenConfig;
    const view = this.formation;
    view.setSize(WINDOW_DESIGN_WIDTH, WINDOW_HIGHT - UIPosY);
    // The foot reaches beyond the design width: it starts `UIPosX` to the left and is as wide as
    // the whole window.
    view.m_footBg.x = -UIPosX;
    view.m_footBg.width = WINDOW_WIDTH;
    coverHead(view.m_headBg, HEAD_HEIGHT);
  }

  get isHeld(): boolean {
    return !!this.held;
  }

  /**
   * Locks the window until the order's follow-ups are done or `HOLD_MS` has passed, whichever
   * comes first. Each hold has an object of its own, and a release works only for the one still
   * held. If a first hold ends early and a second begins after 1 s, the first timer at 3 s finds
   * another object and leaves the lock alone.
   */
  hold(): void {
    const order = {};
    const release = () => this.held === order && this.waitFor();
    this.waitFor(order);
    this.later(HOLD_MS, release);
    orders.afterFollowUps(release);
  }

  showNextTroop(): void {
    this.steppedAt = clock.now;
    this.showTroop(this.opening.position + 1);
  }

  private showTroop(position: number): void {
    const { opening } = this;
    // When the opening doesn't switch, only the presets are drawn again.
    if (opening.switchTo(position)) {
      const { m_selectTeam, m_fight } = this.formation;
      const [title, colour] = confirmTitle(opening);
      // Only the tab renderer marks the current tab, so the count is set at each switch even if it
      // is the same.
      m_selectTeam.numItems = opening.args.troopIndexs.length;
      m_fight.title = lang(title);
      m_fight.m_color.selectedPage = colour;
      // A drag begun in the last troop has to end before the slots show the next one.
      this.troop.rearm();
      this.troop.refresh();
      this.bag.showTroop();
      this.enemy.refresh();
      this.hallows.refresh();
      if (opening.leavesBorrowed) tip('troopNoBorrowed');
    }
    // The chosen preset depends on the opening, so its row has to be marked anew.
    this.presets.refresh();
  }

  protected override get locked(): boolean {
    return this.isHeld;
  }

  private waitFor(order?: object): void {
    // Set before `rearm`, which looks at the lock to decide whether dragging is on.
    this.held = order;
    this.troop.rearm();
  }

  /** The server has forgotten the fight that was being prepared, but troops can still be saved. */
  private goOnAfterLogin(): void {
    const { type, msg, selectMsg, enemyTeam } = this.opening.args;
    // A fight whose troops go back to the opener doesn't count here, since this window doesn't
    // start it.
    const startsFight = type === OpeningType.fight && !this.opening.mode.handsBack;
    if (startsFight || msg || selectMsg || enemyTeam?.size) {
      if (!this.opening.isAnswered) tip('troopNotSent');
      this.closeBecause('the server has forgotten the fight');
      return;
    }
    // Frees the window from an order sent before the break, then draws the troop and asks for the
    // powers once more.
    this.waitFor();
    this.refreshTroop();
    this.askForPowers();
  }

  private askForPowers(): void {
    // Kept for the callbacks: `this.opening` may be another one by the time the answers arrive.
    const { opening } = this;
    const { GodData, HallowsNode } = services.data;
    HallowsNode.ReqHolyInfo(() => opening.isOpen && this.refreshHallows());
    if (opening.mode.isPeak)
      GodData.askForAdjusted(PEAK_ARENA, () => {
        // Until this answer, `powerOfGods` uses the usual fight power for gods without adjusted
        // values.
        if (!opening.isOpen) return;
        this.troop.refreshPower();
        this.presets.refresh();
      });
  }

  /** Also when the window is opened anew while it is shown. */
  private endOpening(): void {
    // Callbacks of this opening check the flag and then do nothing.
    this.opening.isOpen = false;
    // Cleared without `waitFor`, so the drag isn't rearmed here; `showTroop` does that when it
    // switches to a troop.
    this.held = undefined;
    clock.clearAll(this);
    orders.leave(this);
  }

  /** What stays the same for all troops of an opening. */
  private showMode(): void {
    const { opening, formation: view } = this;
    const { multiple, troopIndexs, showSwich } = opening.args;
    const panel = panelOf(opening);
    // One troop needs no tabs, even if the opener asks for several.
    const hasTabs = multiple && troopIndexs.length > 1;
    view.m_c1.selectedIndex = Number(panel === Panel.devil);
    view.m_c2.selectedIndex = Number(hasTabs);
    view.m_c3.selectedIndex = Number(panel === Panel.exploration);
    view.m_c4.selectedIndex = Number(opening.mode.isDungeon);
    view.m_switch.visible = showSwich;
    view.m_resetGr.visible = offersReset(opening);
    view.m_tip1.text = bottomTip(opening);
    this.refreshSwitch();
    this.pushLists(hasTabs || showSwich ? EXTRA_ROW : 0);
  }

  /**
   * Going from 0 to 62 moves the parts down by 62; a second call with 62 moves nothing, and 0
   * brings them back. The three lists lose as much height as they go down, so their lower edges
   * stay where they are. The tabs and the title only move.
   */
  private pushLists(distance: number): void {
    const { m_well, m_gods, m_troops, m_tabUI, m_troopTitle } = this.formation;
    const way = distance - this.listsPushedBy;
    this.listsPushedBy = distance;
    for (const part of [m_well, m_gods, m_troops, m_tabUI, m_troopTitle]) part.y += way;
    for (const part of [m_well, m_gods, m_troops]) part.height -= way;
  }

  private refreshTroop(): void {
    this.troop.refresh();
    this.formation.m_gods.redraw();
    this.presets.refresh();
  }

  /**
   * The power includes that of the hallow, so both are drawn together.
   */
  private refreshHallows(): void {
    this.hallows.refresh();
    this.troop.refreshPower();
  }

  private refreshSwitch(): void {
    const { m_switch } = this.formation.m_switch;
    // Read from the node, so the switch follows the server's answer and not the tap.
    m_switch.selectedIndex = services.data.arenaSeasonNode.skipSwitch(this.opening.zone);
  }
}
