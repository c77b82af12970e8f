/*
 * Lets the player choose gods for one offered mission and orders them off. The arguments bring the
 * mission and its price; _setBaseInfo reads the conditions from the table and draws the rest. Taps
 * in the bag, taps on the slots and the one-key choice all change m_selGodList, and refresh then
 * draws conditions, slots and bag from it. News of missions or gods leads to the same refresh,
 * which also drops gods who can no longer go. The dispatch button checks the conditions first,
 * then the scrolls, and closes the dialog once the order is sent.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { EXPEDITION_SCROLLS } from '../../../data/config/currencies';
import { GodExpeditionProtoManager } from '../../../data/config/gods/godExpeditionProtoManager';
import { MISSION_GODS, MissionState, q_godexped_cond } from '../../../data/config/gods/godExpeditionTables';
import { q_god } from '../../../data/config/godTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { getEleText, getGodTroop } from '../../../data/gods/godTexts';
import { getRarityName } from '../../../data/text/godStars';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { setGodRarity } from '../../framework/icons/labels';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { heldOverPrice } from '../../framework/utils/itemTexts';
import { PageGodExpedition } from '../../packages/PageGodExpedition';

/**
 * The cost is a pair of item id and amount. With any other length fill logs an error and sets
 * nothing up.
 */
export type EditorArgs = readonly [taskId: bigint, cost: readonly number[]];

const View = layout(PageGodExpedition, 'GodExpeditionEditor', {
  frame: 'm_bgCom',
  condTitle: 'm_condTxt',
  conds: 'm_condList',
  tabs: 'm_topList',
  slots: 'm_needGodList',
  bag: 'm_godBagList',
  costIcon: 'm_costIcon',
  cost: 'm_num',
  time: 'm_timeTxt',
  oneKey: 'm_oneKeyExpedButton',
  dispatch: 'm_expedButton',
});

const protos = GodExpeditionProtoManager.Instance;
const missions = () => services.data.GodExpeditionDataNode;

const GuideCode = { oneKey: 100059, dispatch: 100060, firstGod: 100098 } as const;
/**
 * The place in this list is the tab's index, which refresh passes to godByElement, so a change of
 * order would put the wrong gods under an icon.
 */
const TOP_ICONS = [
  'beibao_quanbu',
  'tianshen_shui1',
  'tianshen_huo1',
  'tianshen_mu1',
  'tianshen_an1',
  'tianshen_guang1',
];
const NOBODY_FITS = 36102;
/** The star's name is long; three elements stand beside it. */
const COND_WIDTHS = { star: 190, element: 136 } as const;

/** One thing that the gods of a mission must have among them. */
interface Condition {
  kind: 'star' | 'element';
  /**
   * For a star the least starCnt that will do, for an element the exact q_troopId.
   */
  value: number;
}

/** Chooses the gods of a mission, and sends them off. */
export class GodExpeditionEditorDialog extends dialog(View) {
  private m_taskId = 0n;
  private m_costInfo: readonly number[] = [];
  /** The star first. */
  private m_curCondList: Condition[] = [];
  /**
   * Holds at most MISSION_GODS when filled by taps. The records are compared by godId, so a record
   * that was told anew still counts as the same god.
   */
  private m_selGodList: GodPictorialInfo[] = [];
  private m_selTabIdx = 0;

  override initLogic() {
    const { condTitle, conds, tabs, slots, bag, oneKey, dispatch } = this.ui;
    this.title = lang('724');
    condTitle.text = lang('725');
    oneKey.title = lang('722');
    dispatch.title = lang('716');
    // Once the chosen gods meet every condition, the button gives a reason instead of choosing
    // afresh and throwing the present choice away.
    this.offers(oneKey, () => ({
      // A lesson may lead the player there all the same.
      whyNot: this.isComplete && !services.isGuiding() && lang('materialFull'),
      does: () => this._onKeyDispatchClick(),
    }));
    this.click(dispatch, () => this._onDispatchClick());

    tabs.rows<string>((picture, tab, index) => {
      // The selected tab takes the picture ending in 2, the others the one ending in 1.
      tab.m_bg.url = `${ResPath.sysUrl}jinji_erjicaidan${index === this.m_selTabIdx ? 2 : 1}.png`;
      tab.m_typeIcon.url = `${ResPath.sysUrl}${picture}.png`;
      this.click(tab, () => this._onTabItemClick(index));
    });
    conds.rows<Condition>((cond, cell) => {
      cell.width = COND_WIDTHS[cond.kind];
      cell.m_c1.selectedIndex = cond.kind === 'star' ? 0 : 1;
      cell.m_c2.selectedIndex = this.isMet(cond) ? 1 : 0;
      if (cond.kind === 'star') {
        setGodRarity(cell.m_rarity, cond.value);
        // Centred after the cell has its width and the rarity is drawn, because both widths enter:
        // a label 100 wide in the cell of 190 stands at 45.
        cell.m_rarity.x = (cell.width - cell.m_rarity.width) / 2;
      } else cell.m_troop.url = getGodTroop(cond.value);
      this.click(cell, () => tellOf(cond));
    });
    slots.rows<GodPictorialInfo | undefined>((god, icon) => {
      if (god) godItemUI(icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
      else godItemUInil(icon);
      // A tap on a filled slot takes the god out again, since toggle finds him chosen. An empty
      // slot gets no action.
      setCellTap(icon, god && (() => this.toggle(god)));
    });
    // Each day brings other missions.
    this.closeWhenGone(missions().updateNotify);
    // The answer to an earlier order may come only now: its gods are out, and paid for, or given up.
    for (const news of [missions().updateNotify, services.data.onChangGod])
      this.listen(news, () => this.refresh());
    bag.rows<GodPictorialInfo>((god, cell, index) => {
      const isOut = missions().isGodGoout(god.godId);
      cell.name = `hero${index}`;
      godItemUI(cell.m_item, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
      itemUIMask(cell.m_item, this.isChosen(god) ? Overlay.ticked : Overlay.none);
      cell.m_tasking_img.visible = isOut;
      cell.m_tasking_img.m_title.text = lang('740');
      // Gods who are out stay in the list with their mark but get no action, so they can't be
      // chosen twice over.
      setCellTap(cell, isOut ? undefined : () => this._onBGodItemClick(god, index));
    });
  }

  override hasGone() {
    // A mission that can't be found counts as gone too: its state is undefined and so differs from
    // offered.
    return missions().getTask(this.m_taskId)?.state !== MissionState.offered;
  }

  override onOpen() {
    this.m_selGodList = [];
    this.m_selTabIdx = 0;
  }

  override fill([taskId, cost]: EditorArgs) {
    this.m_taskId = taskId;
    this.m_costInfo = cost;
    // Emptied first, because _setBaseInfo may end early or find no row, and the conditions of the
    // mission shown before must not remain.
    this.m_curCondList = [];
    if (cost.length === 2) this._setBaseInfo();
    else H5Console.log('data error !!!');
  }

  private _setBaseInfo() {
    const task = missions().getTask(this.m_taskId);
    if (!task) return;
    const { costIcon, time } = this.ui;
    const row = q_godexped_cond.get(task.conditionId);
    // Only the first number of each pair is used, and 0 means no element: the pairs 2,1 and 0,0
    // leave one condition, element 2.
    const elements = numberPairs(row?.q_need_element).flatMap(([value]): Condition[] =>
      value ? [{ kind: 'element', value }] : [],
    );
    if (row) this.m_curCondList = [{ kind: 'star', value: row.q_star }, ...elements];
    costIcon.url = itemIconUrl(this.m_costInfo[0]);
    drawByMeans(this.ui.cost, () => this.drawCost());
    time.text = secondToTimeStr(protos.condId2GetCost(task.conditionId)?.q_time ?? 0);
    // Draws the tabs and, through refresh, everything that depends on the choice. The conditions
    // must be in place by now, for refresh hands them to their list.
    this._onTabItemClick(this.m_selTabIdx);
  }

  private drawCost() {
    this.ui.cost.html = heldOverPrice({ id: EXPEDITION_SCROLLS, num: this.m_costInfo[1] });
  }

  override refresh() {
    const { conds, slots, bag } = this.ui;
    // Comes first, so that the conditions, slots and ticks below are drawn for those who can still
    // go.
    this.m_selGodList = this.m_selGodList.filter(isAtHome);
    conds.items = this.m_curCondList;
    // The row always has MISSION_GODS places: with one god chosen, at(0) gives him and the later
    // places get undefined, which is drawn as an empty slot.
    slots.items = Array.from({ length: MISSION_GODS }, (_, slot) => this.m_selGodList.at(slot));
    bag.items = protos.godByElement(this.m_selTabIdx);
  }

  /**
   * One god may meet several conditions at once: with 5 stars and element 2 he satisfies both a
   * star of 4 and the element 2.
   */
  private isMet({ kind, value }: Condition): boolean {
    return this.m_selGodList.some(god =>
      kind === 'star' ? god.starCnt >= value : q_god.get(god.modelId)?.q_troopId === value,
    );
  }

  private get isComplete(): boolean {
    // The length has to be checked as well, since every is true for an empty list of conditions
    // and would call a mission without any complete before a god is chosen.
    return this.m_selGodList.length > 0 && this.m_curCondList.every(cond => this.isMet(cond));
  }

  private _onTabItemClick(index: number) {
    this.m_selTabIdx = index;
    // The rows read m_selTabIdx to pick their background, so the index is set before the items are
    // given again.
    this.ui.tabs.items = TOP_ICONS;
    this.refresh();
    this.ui.bag.scrollTo(0);
  }

  private _onBGodItemClick(god: GodPictorialInfo, index: number) {
    // The lesson hangs on the first cell of the bag, whichever god the current tab puts there.
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(GuideCode.firstGod);
    this.toggle(god);
  }

  private isChosen({ godId }: GodPictorialInfo): boolean {
    return this.m_selGodList.some(god => god.godId === godId);
  }

  private toggle(god: GodPictorialInfo) {
    this.playBtnSound();
    // Taking out is tried before the limit, so a full choice can still be changed. A newcomer who
    // finds no place causes a tip, and the list stays as it was.
    if (this.isChosen(god)) this.m_selGodList = this.m_selGodList.filter(({ godId }) => godId !== god.godId);
    else if (this.m_selGodList.length >= MISSION_GODS) services.floatTip(lang('712'));
    else this.m_selGodList.push(god);
    this.refresh();
  }

  private _onKeyDispatchClick() {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.oneKey);
    // Relies on the star being the first condition: 4, 1, 3 reads as star 4 with elements 1 and 3.
    // Without conditions the star is 0 and there are no elements.
    const [star = 0, ...elements] = this.m_curCondList.map(({ value }) => value);
    // Replaces what was chosen by hand, even when nobody fits and the new list is empty.
    this.m_selGodList = protos.randomGodByConds(star, elements);
    if (!this.m_selGodList.length) PromptProtoMgr.ShowText(NOBODY_FITS);
    this.refresh();
  }

  private _onDispatchClick() {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.dispatch);
    const unmet = this.m_curCondList.filter(cond => !this.isMet(cond));
    // Tells of one lack at a time, the star before the elements, then the lowest element: of 4 and
    // 2 it names 2. The sort works in place, but on the array that filter has just made, so
    // m_curCondList keeps its order.
    const first = unmet.find(({ kind }) => kind === 'star') ?? unmet.sort((a, b) => a.value - b.value).at(0);
    if (first) tellOf(first);
    else if (missions().godExpeditionReel < this.m_costInfo[1]) services.floatTip(lang('expeditionReellack'));
    else if (this.m_selGodList.length) {
      missions().reqGodExpedStart(
        this.m_taskId,
        this.m_selGodList.map(god => god.godId),
      );
      // Closes without waiting for the answer. Meanwhile the main page asks isStarting and refuses
      // a second order for the same mission.
      this.onHideSelf();
    }
  }
}

/** A chosen god may have left meanwhile, or have been used up elsewhere. */
const isAtHome = ({ godId }: GodPictorialInfo) =>
  services.data.GodData.getPicData().containsKey(godId) && !missions().isGodGoout(godId);

/**
 * Serves both a tap on a condition and a dispatch that fails on it, so the player reads the same
 * words either way.
 */
function tellOf({ kind, value }: Condition): void {
  services.floatTip(kind === 'star' ? lang('734', getRarityName(value)) : lang('735', getEleText(value)));
}
