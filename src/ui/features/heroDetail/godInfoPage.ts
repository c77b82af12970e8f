/*
 * Runs the hero page in two modes: an own hero with tabs for growth, or a picture of a model with
 * tabs for information and skins. Opening, paging and choosing a tab all end in redraw, which
 * picks the mode from param and draws the tab bar, the tab logics, the scene and the side buttons
 * from the current state. An own hero needs details that are requested on demand, and a short
 * record fills the gap. Replies and data events lead to a redraw in the next frame while
 * isListening is set.
 */
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { getUpAbilityInfo } from '../../../data/gods/godAttributes';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { createView } from '../../../platform/kit/build';
import { ResGodEquipInlayMsg } from '../../../protocol/godEquip';
import type { GodInfo } from '../../../protocol/godRecords';
import { ResGodLevelChangeMsg } from '../../../protocol/gods';
import {
  createGodTab,
  GodInfoPage,
  type GodPage,
  type GodPageView,
  GodPicTab,
  GodTab,
  type GodTabLogic,
} from '../../common/gods/godPage';
import { UIWndBase } from '../../framework/dialog';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { PageArgsVO } from '../../framework/pageArgs';
import type { LeftPage } from '../../framework/pages/wayBack';
import { coverHead } from '../../framework/utils/placing';
import { openGodSkinDlg } from '../../framework/utils/uiOpeners';
import { AttrChangeEffect } from '../../framework/widgets/attrChangeEffect';
import { CENTRED, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageGod } from '../../packages/PageGod';
import { GodAwakeLogic, tellWhenStarOpens } from './awakenTab';
import { GodFigure } from './figure';
import { GodInfoPageHead } from './head';
import { GodLevelUpComLogic } from './levelTab';
import { showOwnGod, showPicture } from './nameplate';
import { neighbourCard, paramOfCard } from './paging';
import { GodPicInfoComLogic, GodPicSkinLogic } from './pictureTabs';
import { refreshingEvents, refreshingReplies } from './refreshing';
import { SideButtons } from './sideButtons';
import { GodUpStarComLogic } from './starTab';
import {
  awakens,
  firstTab,
  functionOfTab,
  GodFunction,
  isOpenCreation,
  ownTabs,
  pictureTabs,
  type TabEntry,
} from './tabBar';

const gods = GodDataCtrl.Instance;

/** What the tutorial waits for. */
const GuidePoint = { equipmentTab: 100090, pageClosed: 100003 } as const;
const REFRESH_GOD_CARDS_PAGE = 'REFRESH_GOD_CARDS_PAGE_MSG';
const Scene = { figure: 0, arms: 1 } as const;
const SKINS_OF_AN_OWN_GOD = 0;

/** The page of one hero: an own one, which grows on its tabs, or the picture of a model. */
export class GodInfoPageDialog extends UIWndBase<GodPageView> implements GodPage {
  private param = new GodIntroduceParam();
  /**
   * Holds a GodTab for an own hero and a GodPicTab for a picture, so its meaning depends on the
   * mode.
   */
  private tab: number = GodTab.UpLvl;
  /** Whether the page has yet to choose the first tab of an own hero. */
  private choosesTab = true;
  private tabs: readonly TabEntry[] = [];
  /**
   * Gates the redraws, the floating gains and the effect of worn gear; the subscriptions
   * themselves stay in place.
   */
  private isListening = false;
  private isPotentialOpen = false;
  /** The hero has a new level. Its attributes may come before or after it. */
  private isGaining = false;

  private tabBar!: TabUI;
  private head!: GodInfoPageHead;
  private figure!: GodFigure;
  private sideButtons!: SideButtons;
  private floats!: AttrChangeEffect;
  /** Those of an own hero, by their tab. */
  private logics!: ReadonlyMap<number, readonly GodTabLogic[]>;
  private picInfo!: GodPicInfoComLogic;
  private picSkin!: GodPicSkinLogic;

  /**
   * Copies param and puts the current tab in as target, so that coming back opens the same tab.
   * The param of the page itself is not changed.
   */
  get place(): LeftPage | null {
    if (!this.hasParent) return null;
    const hero = Object.assign(new GodIntroduceParam(), this.param, { target: this.tab });
    return { type: PageUIType.godInfo, args: new PageArgsVO(0, hero) };
  }

  /**
   * Null for a picture, and for an own hero whose details have not come yet.
   */
  get godInfo(): GodInfo | null {
    return (this.isOwned && gods.getGodInfoByGodId(this.param.godId)) || null;
  }

  override init(): void {
    this.ui = createView(PageGod, 'GodInfoPage');
    this.setView(this.ui);
    GodInfoPage.Instance = neighbours.heroPage = this;
  }

  override initLogic(): void {
    const { ui } = this;
    ui.m_Bg2.url = ui.m_Bg3.url = `${ResPath.CommonUIPath}zhanmeng_bossbg.png`;
    // Passed as a function, since the flag changes after the head is created.
    this.head = new GodInfoPageHead(ui.m_head, () => this.isPotentialOpen);
    this.figure = new GodFigure(this, ui);
    this.floats = new AttrChangeEffect(ui);
    this.floats.slidesAway = false;
    // Asks for the hero at the time of use, as paging replaces it while the buttons stay.
    this.sideButtons = new SideButtons(ui, () => ({ god: this.godInfo, modelId: this.modelId }));
    this.tabBar = new TabUI(ui.m_tabUI, 'PageGod/GodTabItem');
    this.tabBar.setListAlign(CENTRED);
    this.tabBar.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.onTitleItemClick(index));
    this.createTabLogics();

    this.click(ui.m_up, () => this.turnPage(-1));
    this.click(ui.m_next, () => this.turnPage(1));
    this.click(ui.m_skinFunc, () => this.openSkins());
    this.click(ui.m_potenFunc, () => this.openPotential());
    this.click(ui.m_troopClick, () => {
      const model = q_god.get(this.modelId);
      if (model) openDialog(DialogWindowType.GodEleRestraintDlg, [model.q_troopId], { isModal: true });
    });
    this.followChanges();
  }

  /**
   * Forgets the tab of the last opening; a target in the arguments may still overrule this in
   * turnTo.
   */
  override onOpen(): void {
    this.choosesTab = true;
    this.isPotentialOpen = false;
    this.tab = GodTab.UpLvl;
  }

  override onDisplay(): void {
    this.isListening = true;
  }

  override onResize(): void {
    this.fillScreen();
    coverHead(this.ui.m_head.m_backBg, this.ui.m_head.height);
  }

  /**
   * Without arguments it takes those that turnTo stored last.
   */
  override fill(args: readonly GodIntroduceParam[] = gods.godInfoPageArgs): void {
    if (!this.isFirstFill) {
      // The player may have paged to another hero since.
      this.showHero();
      return;
    }
    this.turnTo(args);
  }

  private turnTo(args: readonly GodIntroduceParam[]): void {
    const [param] = args;
    if (!param) {
      H5Console.error('打开天神详细信息参数错误！');
      return;
    }
    gods.godInfoPageArgs = args;
    // Comes before param is replaced, so the old hero's tabs are closed while the page still
    // stands on that hero.
    this.closeTabs();
    this.sideButtons.closeMenu();
    this.figure.isWanted = true;
    this.param = param;
    const { target = -1 } = param;
    // A missing target counts as -1 and keeps the tab; 0 is a real tab. With a target, firstTab is
    // no longer asked.
    if (target >= 0) {
      this.tab = target;
      this.choosesTab = false;
    }
    this.showHero();
  }

  private showHero(): void {
    this.floats.clearEffect();
    // Goes before redraw, which sends the first request itself; the other way round that fresh
    // request could be taken for a lost one and sent twice.
    this.repeatLostRequest();
    this.redraw();
  }

  private redraw(): void {
    if (this.isOwned) this.setHasGodInfo();
    else this.setPicGodInfo();
    this.head.update();
    // Compared with undefined because index 0 is a valid neighbour.
    this.ui.m_up.visible = neighbourCard(this.param, -1) !== undefined;
    this.ui.m_next.visible = neighbourCard(this.param, 1) !== undefined;
  }

  /**
   * Takes the model off but leaves isWanted as it is; onLeave is what resets that and closes the
   * tabs.
   */
  override onRemove(): void {
    this.figure.clear();
    this.floats.clearEffect();
    this.onRemoveListener();
  }

  override onLeave(): void {
    this.figure.isWanted = false;
    this.closeTabs();
    tutorial.guide?.triggerGuideByCodeModel(GuidePoint.pageClosed);
    fights.center?.hookFight?.onReSelectGods();
    this.MsgDispatcher.sendEvent(REFRESH_GOD_CARDS_PAGE);
  }

  onRemoveListener(): void {
    this.isListening = false;
  }

  /**
   * Undoes onRemoveListener, but stays silent if the page has been taken off meanwhile.
   */
  resumeListening(): void {
    this.isListening = this.hasParent;
  }

  showGodModel(show: boolean): void {
    this.figure.isWanted = show;
    this.figure.update();
  }

  private get isOwned(): boolean {
    return this.param.type === IntroduceType.ownGod;
  }

  /** An own hero may have become another model since the page opened. */
  private get modelId(): number {
    // Falls from the details to the model in param and then to 0, for which GodFigure shows
    // nothing.
    return this.godInfo?.modelId ?? this.param.godMid ?? 0;
  }

  // tabs

  private createTabLogics(): void {
    const { ui } = this;
    // One instance serves both views, because the awakening view reads its isAwakening and hands
    // the awakening over to it.
    const upStar = new GodUpStarComLogic(ui.m_upStar);
    // Parts for which createGodTab gives nothing drop out of the list.
    const ofGear = (...parts: Parameters<typeof createGodTab>[0][]) =>
      parts.flatMap(part => createGodTab(part, ui) ?? []);
    this.logics = new Map<number, readonly GodTabLogic[]>([
      [GodTab.UpLvl, [new GodLevelUpComLogic(ui.m_upLevel)]],
      [GodTab.Equip, ofGear('m_equip')],
      [GodTab.UpStar, [upStar, new GodAwakeLogic(ui.m_awaken, upStar)]],
      [GodTab.Arm, ofGear('m_arm', 'm_armTop')],
    ]);
    this.picInfo = new GodPicInfoComLogic(ui.m_pic);
    // The skin tab drives the model through this callback, so setPicGodInfo leaves the figure
    // alone while skins are shown.
    this.picSkin = new GodPicSkinLogic(ui.m_pic_skin, skinId => this.figure.show(this.modelId, skinId));
  }

  private onTitleItemClick(index: number): void {
    // The index counts in this.tabs, which setTitleList keeps in the same order as the bar's
    // items.
    const { tab } = this.tabs[index];
    if (this.isOwned && tab === GodTab.Equip)
      tutorial.guide?.triggerGuideByCodeModel(GuidePoint.equipmentTab);
    const god = this.godInfo;
    // Only tells the player when the star opens: at star count 12 it names star 13. The tab is
    // still selected below, and setHasGodInfo then falls back to the level tab.
    if (god && tab === GodTab.UpStar && awakens(god) && !isOpenCreation(god))
      tellWhenStarOpens(god.starCnt + 1);
    this.selectTab(tab);
  }

  private selectTab(tab: number): void {
    // Must run before this.tab changes, as it closes the tab found there.
    this.closeTab();
    this.sideButtons.closeMenu();
    this.tab = tab;
    this.redraw();
  }

  private closeTab(): void {
    if (this.isOwned) for (const logic of this.logics.get(this.tab) ?? []) logic.onRemove();
    else if (this.tab === GodPicTab.PicSkin) this.picSkin.onRemove();
  }

  /**
   * Closes the tabs of both modes, since the next hero may be of the other kind.
   */
  private closeTabs(): void {
    const { m_upLevel, m_equip, m_upStar, m_awaken, m_arm, m_armTop, m_pic, m_pic_skin } = this.ui;
    for (const logic of [...this.logics.values()].flat()) logic.onRemove();
    // Checked before the loop below hides the view, or the skin tab would not be closed.
    if (m_pic_skin.visible) this.picSkin.onRemove();
    for (const view of [m_upLevel, m_equip, m_upStar, m_awaken, m_arm, m_armTop, m_pic, m_pic_skin]) {
      view.visible = false;
    }
  }

  private setTitleList(tabs: readonly TabEntry[]): void {
    this.tabs = tabs;
    // Gives -1 when the current tab has no entry in the bar.
    const selected = tabs.findIndex(({ tab }) => tab === this.tab);
    this.tabBar.update(
      new TabUIParam(
        selected,
        tabs.map(({ item }) => item),
      ),
    );
    this.head.setTitle(functionOfTab(this.isOwned, this.isPotentialOpen ? GodTab.Paten : this.tab));
  }

  // the two modes

  private setHasGodInfo(): void {
    const { ui } = this;
    const { godId } = this.param;
    if (!godId) return;
    // The hero is no longer among the player's own, so the page closes itself.
    if (!gods.getGodPicByGodId(godId)) {
      this.onHideSelf();
      return;
    }
    // Redraws are frequent, so a request already made is not sent again here.
    if (!gods.godData.isReqGodInfo(godId)) gods.SendGodDetailInfoMsg(godId);
    const god = this.godInfo;
    if (!god) {
      this.showWaiting();
      return;
    }
    // Chosen only once the details are there; the returns above leave choosesTab set for a later
    // redraw.
    if (this.choosesTab) this.tab = firstTab(godId);
    this.choosesTab = false;
    const tabs = ownTabs(god);
    // Kept because the fallback below may overwrite this.tab. A target such as Skin without an
    // entry in the bar then shows the level tab and opens its window once, as the next redraw
    // finds the level tab instead.
    const wished = this.tab;
    const isClosed = wished === GodTab.UpStar && awakens(god) && !isOpenCreation(god);
    if (isClosed || !tabs.some(({ tab }) => tab === this.tab)) {
      this.closeTab();
      this.tab = GodTab.UpLvl;
    }
    this.setTitleList(tabs);
    // All logics are called and not just the current one, so that those of other tabs can hide
    // themselves.
    for (const logic of [...this.logics.values()].flat()) logic.onDisplay(god, this.tab);

    const showsArms = this.tab === GodTab.Arm;
    ui.m_armTop.visible = showsArms;
    // The model gives way both to the arms and to the open potential window.
    this.setScene(showsArms, !showsArms && !this.isPotentialOpen);
    showOwnGod(ui, god, this.isPotentialOpen);
    if (showsArms) this.sideButtons.hide();
    else this.sideButtons.showForOwnGod(god);
    this.figure.show(god.modelId, god.skinModelId);
    // These have windows of their own, which need the hero's details.
    if (wished === GodTab.Skin) this.openSkins();
    if (wished === GodTab.Paten) this.openPotential();
  }

  /** Details that were asked for and never came would leave the hero's page empty at every opening. */
  private repeatLostRequest(): void {
    // Covers a request that is marked as made while the details are still missing.
    const { godId } = this.param;
    if (godId && !this.godInfo && gods.godData.isReqGodInfo(godId)) gods.SendGodDetailInfoMsg(godId);
  }

  /** Until the details have come the short record gives the name, and nothing of the hero before can be tapped. */
  private showWaiting(): void {
    // Cannot be missing here: setHasGodInfo has just found this record.
    const god = gods.getGodPicByGodId(this.param.godId)!;
    this.tabBar.update(new TabUIParam());
    this.head.setTitle();
    this.setScene(false, true);
    showPicture(this.ui, god.modelId, god.starCnt, god.level);
    this.sideButtons.hide();
    this.figure.show(god.modelId, god.skinModelId);
  }

  private setPicGodInfo(): void {
    const { modelId, param } = this;
    if (!q_god.get(modelId)) return;
    // Any tab other than the skin tab, even one left from an own hero, turns into the information
    // tab below.
    const showsSkins = this.tab === GodPicTab.PicSkin && GodSkinProtoMgr.Instance.hasGodSkin(modelId);
    if (!showsSkins) this.tab = GodPicTab.PicInfo;
    this.setTitleList(pictureTabs());
    this.setScene(false, true);
    showPicture(this.ui, modelId, param.star, param.level);
    this.sideButtons.showForPicture(modelId, param.fireLv);
    this.picInfo.onDisplay(modelId, param.star, this.tab, param.level, param.breach, param.fireLv);
    this.picSkin.onDisplay(modelId, param.star, this.tab, param.skinCfg);
    if (!showsSkins) this.figure.show(modelId, 0);
  }

  private setScene(showsArms: boolean, showsFigure: boolean): void {
    const { m_c1, m_Bg2, m_Bg3, m_GodModelSpr } = this.ui;
    m_c1.selectedIndex = showsArms ? Scene.arms : Scene.figure;
    m_Bg2.visible = m_Bg3.visible = m_GodModelSpr.visible = showsFigure;
  }

  // buttons

  private turnPage(step: 1 | -1): void {
    // Undefined at either end of the cards, where the page stays as it is.
    const index = neighbourCard(this.param, step);
    if (index === undefined) return;
    gods.lastIndex = index;
    // Hands the current tab on as target, so paging does not start over at the first tab.
    this.turnTo([paramOfCard(gods.godCardsData[index], this.tab)]);
  }

  private openSkins(): void {
    const god = this.godInfo;
    // A picture shows its skins on a tab of the page, an own hero in a dialog that needs the
    // details.
    if (!this.isOwned) this.selectTab(GodPicTab.PicSkin);
    else if (god && GodSkinProtoMgr.Instance.hasGodSkin(god.modelId))
      openGodSkinDlg(SKINS_OF_AN_OWN_GOD, god, god.modelId, god.starCnt, null);
  }

  private openPotential(): void {
    const { godInfo } = this;
    if (!godInfo || !funcHasOpen(GodFunction.potential)) return;
    const setOpen = (isOpen: boolean) => {
      this.isPotentialOpen = isOpen;
      // The window may close after the page has left; the flag is still corrected, but nothing is
      // drawn.
      if (this.hasParent) this.redraw();
    };
    openDialog(DialogWindowType.PotenMainDlg, godInfo.godId, {
      isModal: true,
      displayCall: () => setOpen(true),
      hideHandler: () => setOpen(false),
      forceRunHandler: true,
    });
  }

  // changes

  private followChanges(): void {
    const whileListening =
      <A extends unknown[]>(fn: (...args: A) => void) =>
      (...args: A) => {
        // Tested when the wrapped function runs, not when it is put off, so a redraw waiting for
        // the next frame is dropped if listening has stopped by then.
        if (this.isListening) fn(...args);
      };
    // The messages of one change come together; the page is drawn once, when all are stored, and not while a ceremony
    // takes the hero away.
    const redraw = whileListening(() => this.redraw());
    const refreshSoon = () => this.nextFrame(redraw);
    this.listen(services.data.onChangGod, refreshSoon);
    this.listen(services.data.BagData.meansChanged, refreshSoon);
    for (const event of refreshingEvents) this.listen(event, refreshSoon);
    for (const reply of refreshingReplies) this.listen(reply, refreshSoon);

    const float = whileListening(() => this.floatGains());
    this.listen(ResGodLevelChangeMsg, ({ godId }) => {
      // Set even while the page is not listening; a level of another hero resets it.
      this.isGaining = godId === this.param.godId;
      this.nextFrame(float);
    });
    // Tried after either message, because floatGains does nothing until level and attributes have
    // both come.
    this.listen(Message.GOD_ATTRIBUTE_CHANGE, () => this.nextFrame(float));
    this.listen(
      ResGodEquipInlayMsg,
      whileListening(({ godId, itemModelId }) => {
        if (godId !== this.param.godId) return;
        for (const logic of this.logics.get(GodTab.Equip) ?? []) logic.playWearEffect?.(itemModelId);
      }),
    );
  }

  /** Lets the attributes rise that have grown since the last request. */
  private floatGains(): void {
    const [god, before] = [this.godInfo, gods.getLastGodInfo];
    if (!this.isGaining || !god || before?.godId !== god.godId) return;
    const grown = getUpAbilityInfo(god.abilityInfo, before.abilityInfo);
    // No growth yet: isGaining stays set, so the message with the attributes can finish the job.
    if (!grown.length) return;
    this.isGaining = false;
    // Shows the difference: an attribute that goes from 100 to 120 rises as 20.
    this.floats.setAttriData(grown.map(([, name, from, to]) => [name, Number(to) - Number(from)]));
    this.figure.playLevelUp();
  }
}
