/*
 * Takes the calls that fights make on their page and passes them to the parts that draw them,
 * while it decides for itself about skipping and leaving. The widgets are built on first access
 * through `parts`, and once more if they have been disposed; settings that must survive this are
 * fields here. `setDisplay` puts the view on the main page and resets it, and `close` hides and
 * empties it. The one skip button serves both replays and the campaign's boss, and `skipping`
 * decides at the press which of them is meant.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { type FightPage, fights } from '../../../core/fights';
import { CutName } from '../../../core/playerName';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GameCenter } from '../../../fight/entry/gameCenter';
import type { BattlePage, DamageRange, DamageRow } from '../../../fight/ports';
import type { GodCard, GodTroopDisplayData } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { PlayerDamageBean } from '../../../protocol/worldBoss';
import { onPress } from '../../framework/buttonEffects';
import { neighbours } from '../../framework/neighbours';
import { type Offer, onOffer } from '../../framework/offers';
import type { UISystem } from '../../framework/system/uiSystem';
import { confirmDialog, LEAVING } from '../../framework/utils/confirmations';
import { mustWait } from '../../framework/utils/mustWait';
import { guideState } from '../../main/guide/guideState';
import { GuideUtils } from '../../main/guide/guideUtils';
import { whyNotSkipBoss } from './expedSkipFight';
import { type FightView, placeAtEdges } from './fightView';
import { makePageParts, type PageParts } from './pageParts';
import { hideRoundMarkers, showRoundMarkers } from './roundMarkers';
import { whyNotSkip } from './skipRules';

/** They tell of the fight that is on, and go with it. */
const WINDOWS = [
  DialogWindowType.FightBuffTipsPanel,
  DialogWindowType.FightBuffPanel,
  DialogWindowType.FightHaloTips,
  DialogWindowType.DragonSkillPreDlg,
  DialogWindowType.GuildBossBuffDialog,
];

/**
 * The controls over every fight but the idle one. It is no page of the frame: it lies on the main page, which opens and
 * closes it. Its areas are files of their own; this one hands on to them what fights tell, shown or not.
 */
export class FightPageCtrl implements BattlePage, FightPage {
  private static instance: FightPageCtrl | undefined;
  /**
   * Creates the controller alone; its widgets wait until something reaches for `parts`.
   */
  static get Instance(): FightPageCtrl {
    return (FightPageCtrl.instance ??= new FightPageCtrl());
  }

  zoneModelId = 0;
  /** Whether the arenas' rules say who may skip a replay. */
  limitSkip = false;

  /**
   * Read directly where nothing should be built, as in `setFit`; elsewhere `parts` is the way to
   * it.
   */
  private built: PageParts | undefined;
  /**
   * Kept beside the widget's own visibility so that a rebuilt leave button starts out the same.
   */
  private m_leaveIconShow = true;
  /**
   * Title and text of the question on leaving. Null stands for the usual wording, which `onLeave`
   * puts in.
   */
  private m_leaveDialogTxt1: string | null = null;
  private m_leaveDialogTxt2: string | null = null;
  /**
   * Tells which job the skip button has now: true for a replay, false for the boss.
   */
  private skipsReplay = false;

  get View(): FightView {
    return this.parts.view;
  }

  // its life

  setDisplay() {
    const { view, panel, progress, controls, cards } = this.parts;
    const holder = neighbours.mainPage?.View?.child('ChildCom');
    // Without a main page the view stays off the stage, and `setFit` then does nothing.
    if (!view.isOnStage) holder?.add(view);
    // Has to come before `controls.reset`, which starts the circling point only on a visible view.
    view.visible = true;
    this.setFit();
    // Draws the list that the cards already hold once more.
    cards.show(cards.GodListData);
    panel.reset();
    progress.hide();
    controls.reset();
    hideRoundMarkers(view);
    view.m_time.text = view.m_EnemyName.text = '';
    view.m_myName.text = CutName(services.data.CharactorInfo.name);
    view.m_enter.play();
  }

  /** Takes away what belongs to the fight that is over: the next one only tells what it has. */
  close() {
    const { view, bars, cards, panel, powers, controls } = this.parts;
    // Hidden first: from here on `refreshGodCards` drops what it is told, and `controls.close`
    // below finds the view hidden and stops its animation.
    view.visible = false;
    (services.uiSystem as UISystem).withdrawLeaving();
    for (const window of WINDOWS) closeDialogByType(window);
    bars.clear();
    cards.show([]);
    panel.clear();
    powers.clear();
    this.setCopyName('', '');
    this.setListTitle('', '');
    // Also empties the ring and ends the replay role of the button.
    this.setExpedSkipBtnShow(false);
    controls.close();
  }

  setFit() {
    // Uses `built`, not `parts`, so a change of the screen's size doesn't build widgets nobody has
    // asked for.
    if (!this.built?.view.isOnStage) return;
    placeAtEdges(this.built.view);
    this.built.bars.setBloodProFit();
    this.built.powers.placeEffects();
  }

  // names and time

  setZoneModelId(zoneModelId: number) {
    this.zoneModelId = zoneModelId;
  }
  setMyName(name: string) {
    this.View.m_myName.text = name;
  }
  setEnemyName(name: string) {
    this.View.m_EnemyName.text = name;
  }
  setCopyName(name: string, stage: string) {
    this.View.m_copyinfo.m_name.text = name;
    this.View.m_copyinfo.m_stage.text = stage;
  }
  externalSetTime(ms: number) {
    // Rounds up to whole seconds and stops at zero: 1200 ms counts as 2 seconds, -50 ms as 0.
    this.View.m_time.text = secondToTimeStr(Math.max(Math.ceil(ms / 1000), 0));
  }

  // hit points and rounds

  setMyAllBlood(hp: number, hpMax: number, layers?: number) {
    this.parts.bars.setMyAllBlood(hp, hpMax, layers);
  }
  setEnemyAllBlood(hp: number, hpMax: number, layers?: number) {
    // Either the panel's type or the zone's id is enough to mark the fight as this kind.
    const isGoldCopy = [this.parts.panel._type, this.zoneModelId].includes(CopyTypeName.copyGold);
    this.parts.bars.setEnemyAllBlood(hp, hpMax, layers, isGoldCopy);
  }
  refreshFightTeamWord(mine: number, theirs: number, results: readonly number[], countsApart = false) {
    showRoundMarkers(this.View, mine, theirs, results, countsApart);
  }

  // the gods' cards

  showEnterFightEffect(cards: readonly GodCard[]) {
    // Without cards there is no entrance, and the camera button isn't offered either.
    if (!cards.length) return;
    this.parts.cards.enter(cards);
    this.parts.controls.offerCameraLock();
  }
  updateGodInfo(cards: readonly GodCard[]) {
    this.refreshGodCards(cards);
  }
  refreshGodCards(cards: readonly GodCard[]) {
    // A hidden page takes no cards, so a late message can't refill what `close` has emptied.
    if (this.View.visible) this.parts.cards.show(cards);
  }
  getEffectScene() {
    return this.View.m_cardEffects;
  }
  getItemEffectSp(index: number) {
    return this.parts.cards.effectSpot(index);
  }

  // switches

  refreshSkipBtnTexture(speed: number, prompt = false) {
    this.parts.controls.refreshSkipBtnTexture(speed, prompt);
  }
  setAutoFightIconClick(on: boolean, lockReason: string | null, prompt: boolean) {
    this.parts.controls.setAutoFightIconClick(on, lockReason, prompt);
  }
  showAutoFightIcon(show: boolean) {
    this.View.m_autoFightIcon.visible = show;
  }
  refreshLockCameraPic() {
    this.parts.controls.refreshLockCameraPic();
  }

  // skipping and leaving

  setSkipBtnShow(show: boolean, limitSkip = false) {
    // Gives the button to replays. This and `setExpedSkipBtnShow` write the same button and flag,
    // so the later call decides.
    this.View.m_skipBt.visible = this.skipsReplay = show;
    this.limitSkip = limitSkip;
  }

  setExpedSkipBtnShow(show: boolean) {
    // The button now belongs to the boss's fight, even when it is only being hidden.
    this.skipsReplay = false;
    this.View.m_skipBt.visible = show;
    this.onPlaySkip(false);
  }

  onPlaySkip(isSkipping: boolean) {
    if (isSkipping) this.parts.skipRing.start();
    else this.parts.skipRing.clear();
  }

  /** Of a replay, or of the fight against the campaign's boss. */
  private get skipping(): Offer {
    // Worked out anew at each request, so it follows the current zone. A `whyNot` of false means
    // that nothing stands in the way: with `limitSkip` off, a replay can be skipped whatever its
    // zone.
    if (this.skipsReplay)
      return {
        whyNot: this.limitSkip && whyNotSkip(this.zoneModelId),
        does: () => this.onSkipLeave(),
      };
    // In a zone other than the campaign's, neither a reason nor an action remains, and a press
    // does nothing.
    const isBoss = this.zoneModelId === CopyTypeName.copyExped;
    return { whyNot: isBoss && whyNotSkipBoss(), does: () => isBoss && this._onExpedSkip() };
  }

  private onSkipLeave() {
    fights.handler?.onBtnLeaveCopy();
  }

  private _onExpedSkip() {
    // The ring starts before the server is asked, so the wait shows from the press on. It is
    // emptied again through `setExpedSkipBtnShow`.
    this.onPlaySkip(true);
    GameCenter.hookFight?.results.onChangeToVideoFight();
    this.parts.skipFight.onEnterFight();
  }

  get isLeaveVisible(): boolean {
    return this.m_leaveIconShow;
  }
  setLeaveIconShow(show: boolean) {
    // The field is written along with the widget, for `isLeaveVisible` and for a later rebuild.
    this.View.m_LeaveIcon.visible = this.m_leaveIconShow = show;
  }
  setLeaveDialogTxt(title: string | null, content: string | null) {
    this.m_leaveDialogTxt1 = title;
    this.m_leaveDialogTxt2 = content;
  }

  onLeave() {
    // While the guide is open and its compulsory part isn't complete, a tip takes the place of the
    // question.
    if (guideState.isOpenGuide && !GuideUtils.isCompleteMustGuide()) {
      services.floatTip(lang('1302'));
      return;
    }
    // The server fights it already, and leaving would end nothing.
    if (mustWait(!!GameCenter.hookFight?.results.isSkipped)) return;
    // Remembered for the comparison below, so that a late yes doesn't end a different fight that
    // has since come on screen.
    const fight = GameCenter.displayFight;
    const onSureLeave = () => {
      // The fight may have ended while the question stood.
      if (this.View.visible && GameCenter.displayFight === fight) fights.handler?.onBtnLeaveCopy();
    };
    // Only null falls back to the usual words; an empty text that was set stays empty.
    const title = this.m_leaveDialogTxt1 ?? lang('336');
    const text = this.m_leaveDialogTxt2 ?? lang(fight?.isServerFight ? 'leaveReplay' : '337');
    confirmDialog(text, onSureLeave, true, 0, 0, title, LEAVING);
  }

  // the left panel, and a boss's rewards

  setListTitle(title: string, description: string) {
    this.parts.panel.setListTitle(title, description);
  }
  setInjureRank(beans: readonly PlayerDamageBean[]) {
    // This setter and the two below feed the same ranking from different forms: the server's
    // beans, a message, or rows that are ready to show.
    this.parts.panel.rank(ranking => ranking.setByList(beans));
  }
  setInjureRankByName(message: object | null) {
    this.parts.panel.rank(ranking => ranking.setByMessage(message));
  }
  setInjureRankRows(rows: readonly DamageRow[], mine: DamageRow | null) {
    this.parts.panel.rank(ranking => ranking.set(rows, mine));
  }
  setCopyData(zoneId: number, values: readonly number[]) {
    this.parts.panel.setCopyData(zoneId, values);
  }
  handlerGuildBoss() {
    this.parts.progress.handlerGuildBoss();
  }
  handlerProcess(guildZoneId: number, damage: number) {
    // The zone id set last goes along, so `setZoneModelId` has to come before this call.
    this.parts.progress.handlerProcess(guildZoneId, damage, this.zoneModelId);
  }
  handlerActivityBOSS() {
    this.parts.progress.handlerActivityBOSS();
  }
  setActivityBOSSProcess(ranges: readonly DamageRange[], damage: number) {
    this.parts.progress.setActivityBOSSProcess(ranges, damage);
  }

  // dragons, hallows and elements

  get dragonSkill() {
    return this.parts.powers.dragonSkill;
  }
  playDragonEffect(teamID: number) {
    this.parts.powers.playDragonEffect(teamID);
  }
  setElement(troops: GodTroopDisplayData) {
    this.parts.powers.setElement(troops);
  }
  setHallowComActivity(isMine = true, show = false, hallowId?: number, troopIndex?: number) {
    // `isMine` picks the side. Called without arguments, it switches the player's own side off.
    this.parts.powers.hallow(isMine).setActivity(show, hallowId, troopIndex);
  }
  setHallowSkillSlide(share: number, isMine: boolean) {
    this.parts.powers.hallow(isMine).setCharge(share);
  }
  playHolyUseEffect(isMine: boolean) {
    this.parts.powers.hallow(isMine).playUse();
  }
  clearDragonIcon() {
    this.parts.powers.clearDragonIcon();
  }

  /** Built when they are first needed, and again after the main page has taken them along. */
  private get parts(): PageParts {
    // A disposed view counts as not built, so callers should fetch the parts afresh and not hold
    // on to them.
    if (this.built && !this.built.view.disposed) return this.built;
    // The callback itself goes through `parts`, so it may run only after `built` has been
    // assigned; during the building it would start another one.
    this.built = makePageParts(() => this.setExpedSkipBtnShow(false));
    const { m_LeaveIcon: leave, m_skipBt: skip } = this.built.view;
    // New widgets know nothing of earlier calls, so the stored visibility is applied and the
    // presses are wired again.
    leave.visible = this.m_leaveIconShow;
    onPress(leave, () => this.onLeave());
    // Passes a function, not a finished offer, so the rules are checked against the state at that
    // moment.
    onOffer(skip, () => this.skipping);
    return this.built;
  }
}
