/*
 * Draws a scrolling list of god groups of which at most one is expanded, and lets the player
 * activate a fate once enough of its gods are owned. Showing the page asks the server for the
 * panel; the reply fills the list, whose rows are drawn by drawGroup and, for the expanded one, by
 * drawFate. m_selectIndex decides what a row looks like, so it has to be set before the list is
 * drawn again. An activation comes back on two paths: the request's callback opens the reward
 * dialog, while the listened message starts the flashes and the attribute gains.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { getProperty } from '../../../data/config/gods/attributeTexts';
import { type Fate, GodFateProtoMgr } from '../../../data/config/gods/godFateProtoMgr';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { thisPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { numberPairs, rich } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ResGodFettersActivateMsg, ResGodFettersOpenPanelMsg } from '../../../protocol/fetters';
import { introduceGod } from '../../common/gods/godDialogs';
import * as GodUtils from '../../common/gods/godUtils';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { setGListDrag } from '../../framework/utils/listDrag';
import { AttrChangeEffect } from '../../framework/widgets/attrChangeEffect';
import { PageGod } from '../../packages/PageGod';
import { canActivate, fatesOf, godsOf, isActivated, isUnlocked, ownedCount } from './fateRules';
import { markOwned } from './ownedMark';

const View = layout(PageGod, 'GodFate', { groups: 'm_fates', tip: 'm_tip1' });
type GroupCell = ViewOf<(typeof PageGod)['components']['FateGroup']>;
type FateRow = ViewOf<(typeof PageGod)['components']['fateItem_1']>;

/**
 * No row has this index, so while it is selected all groups are drawn collapsed.
 */
const NONE = -1;
const GuideCode = { banner: 100075, activate: 200015 } as const;
const WAYS_TO_GODS = '2901,7121';
const GIVEN_WAYS = 1;
const GAP = 14;
const LEAST_ROW = 100;
const FLASHES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
const BETWEEN_FLASHES = 100;
const REWARD_DELAY = 500;
const GAIN_PLACES = [
  [271, 368],
  [238, 413],
  [210, 458],
  [238, 502],
  [271, 547],
] as const;

/**
 * The result keeps the order of FLASHES, so a position in it is also the place of a god in
 * godsOf(group). flashGods relies on that match.
 */
const flashesOf = (cell: GroupCell) => FLASHES.map(place => cell[`m_effect${place}`]);

/** Groups of gods that belong together. Having enough of one brings attributes and a reward. */
export class GodFate extends page(View) {
  /** The group that shows its gods and fates. */
  private m_selectIndex = NONE;
  private gains!: AttrChangeEffect;

  override initLogic() {
    const { groups, tip } = this.ui;
    tip.text = lang('106809');
    this.gains = new AttrChangeEffect(this.View!, GAIN_PLACES, GAIN_PLACES[2][0]);
    // showExpanded scrolls to the chosen row itself after the rows have got their new heights.
    groups.scrollsToTapped = false;
    groups.rows<number>((group, cell, index) => this.drawGroup(group, cell, index));
    this.listen(ResGodFettersOpenPanelMsg, () => this.showGroups());
    this.listen(ResGodFettersActivateMsg, reply => this.celebrate(reply));
  }

  override onOpen() {
    this.m_selectIndex = NONE;
  }

  override onDisplay() {
    // Until the reply comes, the rows of the last showing stand there.
    this.ui.groups.redraw();
    services.data.GodFateDate.reqPanelInfo();
  }

  override onRemove() {
    this.gains.clearEffect();
  }

  /**
   * Row indexes are places in groupIds. flashGods turns a group back into its row by the same
   * list, so both must use it unsorted and unfiltered.
   */
  private showGroups() {
    const { groups } = this.ui;
    groups.items = GodFateProtoMgr.Instance.groupIds;
    setGListDrag(groups);
  }

  private showExpanded() {
    this.showGroups();
    this.ui.groups.scrollTo(this.m_selectIndex);
  }

  /**
   * Runs again for a cell at later draws, so it sets both states of whatever depends on isOpen and
   * first hides flashes left from an earlier draw.
   */
  private drawGroup(group: number, cell: GroupCell, index: number) {
    const { m_bg0: banner, m_bg1: frame, m_gods: gods, m_attrs: rows } = cell;
    const fates = fatesOf(group);
    const isOpen = index === this.m_selectIndex;
    for (const flash of flashesOf(cell)) flash.visible = false;
    // The banner picture comes from the first fate, so a group needs at least one.
    banner.url = ResPath.getFatePic(fates[0].q_pic);
    cell.name = `fate${index}`;
    cell.m_redpoint.visible = fates.some(canActivate);
    // Without this, a cell drawn twice would keep its older handler too, and one tap would open
    // the group and close it again.
    banner.off('click');
    banner.on('click', () => this.toggle(index));

    frame.visible = gods.visible = rows.visible = isOpen;
    gods.rows<number>((modelId, icon) => {
      const star = GodUtils.getGodProto(modelId)?.q_initQuality;
      godItemUI(icon, { modelId, click: HeroClick.none, starCnt: star });
      markOwned(icon, isUnlocked(modelId));
      setCellTap(icon, () => introduceGod(modelId));
    });
    // A collapsed group gets empty lists, so no icons or fates are drawn for it.
    gods.items = isOpen ? godsOf(group) : [];
    gods.fitToRows();
    rows.rows<Fate>((fate, row) => this.drawFate(fate, row));
    rows.items = isOpen ? fates : [];
    rows.fitToRows();
    // The height of the gods list is known after fitToRows, so the fates are placed here. With
    // gods at 200 and 150 high, they begin at 200 + 150 + 14 = 364; if they are 230 high, the cell
    // becomes 364 + 230 + 14 = 608.
    rows.y = gods.y + gods.height + GAP;
    cell.height = isOpen ? rows.y + rows.height + GAP : banner.height;
  }

  private drawFate(fate: Fate, row: FateRow) {
    const { ORANGE, DEEP_GREEN, DEEP_RED } = GlobalConst;
    const needed = fate.q_need_num;
    const owned = ownedCount(fate);
    // The owned number turns green when the need is met: 2 of 3 gives a red 2 before "/3", and 3
    // of 3 a green 3.
    const count = warpColorStr(owned >= needed ? DEEP_GREEN : DEEP_RED, owned);
    row.m_c1.selectedIndex = isActivated(fate) ? 1 : 0;
    row.m_collectTxt.html = `${warpColorStr(ORANGE, rich(lang('106811', needed)))} ${count}/${needed}`;
    row.m_attrTxt.html = getProperty(fate.q_attr)
      .map(([, name, value]) => `${name} ${warpColorStr(DEEP_GREEN, `+${value}`)}`)
      .join(' ');
    // It takes nothing: beside the things that it gives, another word would make them look like its price.
    row.m_actBtn.title = lang('132');
    // The disabled look does not block taps. activate still answers them, and leads a player with
    // too few gods to ways of getting more.
    row.m_actBtn.m_c1.selectedPage = canActivate(fate) ? 'gold' : 'disabled';
    row.m_actBtn.m_redPoint.visible = canActivate(fate);
    this.click(row.m_actBtn, () => this.activate(fate));
    row.m_rewards.rows<number[]>(([itemModelId, num], icon) => showReward(icon, { itemModelId, num }));
    row.m_rewards.items = numberPairs(fate.q_activate_reward);
    row.m_rewards.fitToRows();
    // The row grows with the taller of its two columns. The rewards list is drawn scaled, so its
    // height counts times scaleY, while its y is already in the row's measure. Text at 60 and 50
    // high ends at 60 + 50 + 7 = 117; rewards at 40, 100 high at scale 0.5, end at 90; the row
    // becomes 117.
    const textEnd = row.m_attrTxt.y + row.m_attrTxt.height + GAP / 2;
    const rewardsEnd = row.m_rewards.y + row.m_rewards.scaleY * row.m_rewards.height;
    row.height = Math.max(LEAST_ROW, textEnd, rewardsEnd);
  }

  private toggle(index: number) {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.banner);
    // Tapping the open group closes it. With row 2 open, a tap on row 3 stores 3, which also
    // collapses row 2 at the next draw.
    this.m_selectIndex = index === this.m_selectIndex ? NONE : index;
    this.showExpanded();
  }

  private activate(fate: Fate) {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.activate);
    if (ownedCount(fate) >= fate.q_need_num)
      services.data.GodFateDate.reqActInfo(fate.q_id, () => showRewardsSoon(fate));
    else openDialog(DialogWindowType.InsufficientTip, WAYS_TO_GODS, { others: GIVEN_WAYS, from: 'fate' });
  }

  /**
   * The list is drawn first, because flashGods looks for a visible gods list in the row and
   * because the fate's state has changed.
   */
  private celebrate({ groupId, fetterId }: ResGodFettersActivateMsg) {
    this.showExpanded();
    this.flashGods(groupId);
    const fate = GodFateProtoMgr.Instance.getFetter(fetterId);
    if (fate) this.gains.setAttriData(getProperty(fate.q_attr).map(([, name, value]) => [name, value]));
  }

  /** The unlocked gods of a group light up one after another. */
  private flashGods(group: number) {
    const cell = this.ui.groups.rowOf(GodFateProtoMgr.Instance.groupIds.indexOf(group));
    // A group that has no row, or whose row is collapsed, has nothing to light up.
    if (!cell?.m_gods.visible) return;
    const gods = godsOf(group);
    // The filter looks at a god's place, but the delay counts the flashes that are left, so locked
    // gods cause no pause. With places 0, 2 and 3 unlocked, the delays are 0, 100 and 200.
    flashesOf(cell)
      .filter((_, place) => isUnlocked(gods[place]))
      .forEach((flash, before) => {
        this.later(BETWEEN_FLASHES * before, () => {
          // The player may have closed the group since.
          if (!cell.m_gods.visible) return;
          flash.visible = true;
          flash.m_t0.play(() => {
            flash.visible = false;
          });
        });
      });
  }
}

/** Also for a player who leaves at once. */
function showRewardsSoon(fate: Fate): void {
  const rewards = numberPairs(fate.q_activate_reward).map(([itemModelId, num]) => ({ itemModelId, num }));
  // The timer is tied to thisPlayer and not to the page, which is why closing the page does not
  // take the reward dialog away.
  clock.once(REWARD_DELAY, thisPlayer, () => openDialog(DialogWindowType.GetGiftTip, rewards));
}
