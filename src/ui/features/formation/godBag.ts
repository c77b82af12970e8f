/*
 * Lists the gods that can be put in a troop, under one tab per element. showTroop works out the
 * tabs from the opening; after that a change of tab, news from the camp war or a changed god leads
 * to rebuild, which fetches the list from bagGods and then refreshes the hint. Drawing a cell also
 * wires its touches: a long press opens the details, a shorter one ends in a click that passes the
 * god to chooseGod. initLogic must run first, because it creates the tabs and the hint the other
 * methods use.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { q_god } from '../../../data/config/godTables';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { dgaTeam } from '../../../data/nodes/adventure/dgaTroops';
import { CampArenaModel } from '../../../data/nodes/campWar/campArenaModel';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { clock } from '../../../platform/clock';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { drawGod, drawHealth } from '../../common/godIcons';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { getGodEleIcons } from '../../framework/utils/functionIcons';
import { SetProcessRect } from '../../framework/utils/styling';
import { CENTRED, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { XiaoHuiHui } from '../../framework/widgets/xiaoHuiHui';
import { bagGods } from './bagGods';
import { chooseGod } from './choosing';
import { showGodDetails } from './godDetails';
import { countsUses, healthOf, isOnGuard, isSpentMercenary } from './godHealth';
import { Standing } from './opening';
import { type FormationView, WindowPart } from './windowPart';

type Cell = NonNullable<ReturnType<FormationView['m_gods']['rowOf']>>;

const TAB_WIDTH = 68;
const DETAILS_AFTER = 1000;
/** In the war of camps gods have energy and wounds, which the server may tell after the window has opened. */
const CAMP_NEWS = [
  CampArenaModel.MSG_UPDATE_BUY_PHYSICAL,
  CampArenaModel.MSG_ATK_TEAM_HP_CHANGE,
  CampArenaModel.MSG_DEF_TEAM_HP_CHANGE,
];
/** What the tutorial hears when the first gods of the bag are chosen. */
const GUIDE_CODES = [100048, 100049, 100050, 100051, 100052];
const LineGap = { plain: 4, withBars: 0 } as const;

/** The gods to choose from, under the tabs of their elements. */
export class GodBag extends WindowPart {
  private tabs!: TabUI;
  private hint!: XiaoHuiHui;
  /**
   * Runs parallel to the tabs: the element at index i belongs to tab i, so both must be built from
   * the same filtered list.
   */
  private elements: readonly number[] = [];
  /**
   * Outlives a change of troop, so showTroop can look for the same tab again; undefined until a
   * tab has been shown after a reset.
   */
  private element: number | undefined;
  /** A press that has opened the details doesn't choose. */
  private showedDetails = false;
  /**
   * Serves only as the owner of the details timer, so that clearing by owner ends that timer and
   * nothing registered under another owner.
   */
  private readonly heldDown = {};

  override initLogic(): void {
    const { m_tabUI, m_xiaohuihui, m_gods, m_tips } = this.ui;
    m_tips.text = lang('troopHoldTip');
    this.hint = new XiaoHuiHui(m_xiaohuihui);
    this.tabs = new TabUI(m_tabUI);
    this.tabs.setListAlign(CENTRED);
    this.tabs.setTabItemWidth(TAB_WIDTH);
    // The element is looked up when the tab changes, not now, so showTroop has to fill the
    // elements before it updates the tabs.
    this.tabs.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.showElement(this.elements[index]));
    m_gods.rows<GodPictorialInfo>((god, cell, index) => this.drawCell(god, cell, index));
    for (const news of CAMP_NEWS) this.listen(news, () => this.rebuild());
    // A hero may be reset or given up by an order that is answered only now.
    this.listen(services.data.onChangGod, () => this.rebuild());
  }

  override onRemove(): void {
    // A press still held while the window goes away would otherwise open the details after it.
    this.endPress();
  }

  /** For a new opening: its first tab will be the selected one. */
  reset(): void {
    this.element = undefined;
    this.endPress();
  }

  /** Another troop is shown. The player's tab stays if that troop has it too. */
  showTroop(): void {
    const { canSelects, mode } = this.opening;
    const tabOfElement = getGodEleIcons();
    // Keys of the icon table are the elements themselves. If canSelects is 1 and 3 and the table
    // has both, the list becomes [1, 3] and the second tab stands for element 3.
    this.elements = [...tabOfElement.keys()].filter(element => canSelects.includes(element));
    // With [1, 3] a kept element 3 gives tab 1. An element that is missing, or none at all, gives
    // -1, which is raised to 0, the first tab.
    const selected = Math.max(this.elements.indexOf(this.element ?? -1), 0);
    const tabs = this.elements.map(element => tabOfElement[element]);
    this.tabs.update(new TabUIParam(selected, tabs));
    this.ui.m_gods.arrange({ lineGap: mode.showsHp ? LineGap.withBars : LineGap.plain });
    // Called directly, so the new troop's gods are listed even if the selected index is the same
    // as before. With no tabs the element passed on is undefined.
    this.showElement(this.elements[selected]);
  }

  /** Says why a list is empty: this one, or that of the presets in its place. */
  refreshHint(): void {
    const { m_troopsGr, m_troops, m_gods } = this.ui;
    const lacksTeam = this.opening.mode.isDungeon && !dgaTeam().length;
    this.hint.setContent(lang(m_troopsGr.visible ? 'troopNoPresets' : lacksTeam ? '110220' : 'troopNoGods'));
    // Counts what the visible list holds at this moment, so that list must be filled before the
    // hint is refreshed.
    this.hint.show(!(m_troopsGr.visible ? m_troops : m_gods).numItems);
  }

  private showElement(element: number | undefined): void {
    this.element = element;
    this.rebuild();
    // Only a change of tab or troop goes back to the top; news that calls rebuild directly doesn't
    // ask for it.
    this.ui.m_gods.scrollTo(0);
  }

  private rebuild(): void {
    this.ui.m_gods.items = bagGods(this.opening, this.element);
    this.refreshHint();
  }

  private drawCell(god: GodPictorialInfo, cell: Cell, index: number): void {
    const { opening } = this;
    const { m_n0: icon } = cell;
    // Cells are drawn again for other gods, and the old handlers would then choose the former god
    // too. This comes before the early return so that a hidden cell keeps none.
    cell.offOwner(this);
    cell.visible = !!q_god.find(god.modelId);
    if (!cell.visible) {
      H5Console.error(`The god model ${god.modelId} has no row`);
      return;
    }
    // In peak mode the shared level is put on a copy, which leaves the god's own record as it was.
    drawGod(icon, opening.mode.isPeak ? { ...god, level: TopArenaProtoMgr.Instance.godLv } : god);
    itemUIMask(icon, this.maskOf(god));
    icon.m_ass.visible = god.assKey === AssistKey.mercenary;
    icon.m_forbid.visible = opening.mode.isStarMaze && services.data.starCopyNode.isForbidden(god, false);
    cell.m_trial.visible = god.assKey === AssistKey.trial;
    cell.m_trial.text = lang('troopTrialGod');
    cell.m_onGuard.visible = isOnGuard(opening, god);
    cell.m_onGuard.text = lang('115014');
    this.drawCondition(god, cell);

    cell.on('press', () => this.beginPress(god), this);
    cell.on('release', this.endPress, this);
    cell.on('leave', this.endPress, this);
    cell.on('click', () => this.choose(god, index), this);
  }

  private maskOf(god: GodPictorialInfo): number {
    const { opening } = this;
    const standing = opening.checkRepeatGod(god);
    // Tested first: a god already in this troop is ticked even if he would be locked for another
    // reason.
    if (standing === Standing.here) return Overlay.ticked;
    const isTaken = standing === Standing.elsewhere || opening.checkSameGod(god);
    return isTaken || isSpentMercenary(opening, god) ? Overlay.locked : Overlay.none;
  }

  /** Health, energy and uses. Where a line of text stands below the icon, the bars move onto it. */
  private drawCondition(god: GodPictorialInfo, { m_n0: icon, m_hp, m_iconTxt }: Cell): void {
    const { opening } = this;
    const { isCampAttack, showsHp } = opening.mode;
    const { campArena, transcendRoad } = services.data;
    const health = showsHp ? healthOf(opening, god) : undefined;
    // In a camp attack or where uses are counted, the line takes the place of m_hp, which stays
    // hidden.
    const hasLine = isCampAttack || countsUses(opening);
    drawHealth(icon, health, hasLine);
    if (health && health.hp <= 0) icon.m_level.visible = false;

    m_hp.visible = !!health && !hasLine;
    if (health) {
      m_hp.m_process_red.visible = false;
      m_hp.m_process_orange.visible = health.anger > 0;
      SetProcessRect(m_hp.m_process_green, health.hp, GlobalConst.maxHp);
      SetProcessRect(m_hp.m_process_orange, health.anger, GlobalConst.maxSp);
    }

    icon.m_name.visible = countsUses(opening);
    if (icon.m_name.visible) icon.m_name.html = UBB2HTML(transcendRoad.getTsrContentText(god.godId));

    m_iconTxt.visible = isCampAttack;
    if (!isCampAttack) return;
    const energy = campArena.getGodEnergyCount(god.godId);
    // Energy 0 is drawn in deep red, 1 or more in white; the maximum after the slash isn't
    // coloured here.
    const count = warpColorStr(energy > 0 ? GlobalConst.WHITE : GlobalConst.DEEP_RED, energy);
    m_iconTxt.m_icon.url = `${ResPath.commUrl}shenji_shenli.png`;
    m_iconTxt.m_txt.html = `${count}/${CampUtil.getGodMaxEnergy()}`;
  }

  private beginPress(god: GodPictorialInfo): void {
    this.endPress();
    // Cleared at the next press and not at the release, because the click that follows a release
    // still has to see it.
    this.showedDetails = false;
    // No timer starts during the tutorial, so even a long press ends in choosing.
    if (services.isGuiding()) return;
    clock.once(DETAILS_AFTER, this.heldDown, () => {
      this.showedDetails = true;
      showGodDetails(this.opening, god);
    });
  }

  private endPress(): void {
    clock.clearAll(this.heldDown);
  }

  private choose(god: GodPictorialInfo, index: number): void {
    if (this.showedDetails || this.locked) return;
    this.playBtnSound();
    // The index is the place in the list now shown: 0 sends 100048, 4 sends 100052, and from 5 on
    // nothing is sent.
    if (index < GUIDE_CODES.length) tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODES[index]);
    chooseGod(this.opening, god);
  }
}
