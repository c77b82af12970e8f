/*
 * Shows the heroes that can be chosen, filtered by troop, and hands the picked one back as the
 * dialog's answer. `fill` stores the candidates, opens the tab for all troops and marks the
 * current pick. Tapping a tab refills the list through `showTroop`, and tapping a hero goes
 * through `setPick`, which redraws the ticks and the large icon. Nothing leaves the dialog until
 * the save button answers with `pick`; cancel just hides it.
 */
import { ResPath } from '../../../../core/resPath';
import { getGodProto } from '../../../../data/gods/godRules';
import { getGodTroop } from '../../../../data/gods/godTexts';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { Component } from '../../../../platform/kit/component';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { LoopTextTime } from '../../../common/activities/activityUtils';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'ActGodSelDlg', {
  frame: 'm_n6',
  about: 'm_desc',
  upper: 'm_bg1',
  lower: 'm_bg2',
  picked: 'm_god',
  tabs: 'm_topList',
  list: 'm_list',
  countdown: 'm_n17',
  time: 'm_time',
  sure: 'm_sure',
  cancel: 'm_cancel',
});

export type GodChoiceArgs = readonly [
  pick: GodPictorialInfo | null,
  candidates: readonly GodPictorialInfo[],
  activityId: bigint,
];

const ALL = 0;
/**
 * The tabs from first to last. `ALL` is a tab like the others, but it switches the troop filter
 * off.
 */
const TROOPS = [ALL, 1, 2, 3, 4, 5];
const COUNTDOWN_WIDGET = 4;

/** A hero who can be won has no level yet. */
const drawPrize = (icon: Component, { modelId, starCnt, skinModelId, reincarnateLv }: GodPictorialInfo) =>
  godItemUI(icon, { modelId, starCnt, skinModelId, reincarnateLv, click: HeroClick.none });

const troopOf = ({ modelId }: GodPictorialInfo) => getGodProto(modelId)?.q_troopId;

/**
 * More stars come first, then the lower troop, then the lower model id. Of two heroes with 5 stars
 * in troops 1 and 3, the first wins by 1 - 3 = -2. When either has no known troop, that step
 * counts as a tie and the model id decides.
 */
function byStars(a: GodPictorialInfo, b: GodPictorialInfo): number {
  const [first, second] = [a, b].map(troopOf);
  const byTroop = first === undefined || second === undefined ? 0 : first - second;
  return b.starCnt - a.starCnt || byTroop || a.modelId - b.modelId;
}

/** Lets the player choose the hero for whom the reels spin. */
export class ActGodSelDlg extends dialog(View) {
  private troop = ALL;
  private pick: GodPictorialInfo | null = null;
  private candidates: readonly GodPictorialInfo[] = [];

  override initLogic() {
    const { about, upper, lower, tabs, list, sure, cancel } = this.ui;
    this.title = lang('3102');
    about.ubb = lang('3103');
    upper.url = lower.url = `${ResPath.CommonUIPath}zh_xy_bg.png`;
    sure.title = lang('save');
    cancel.title = lang('cancel');
    // While `pick` is null, `whyNot` yields the text that asks for a choice; otherwise it is false
    // and `does` can answer.
    this.offers(sure, () => ({
      whyNot: !this.pick && lang('chooseFirst'),
      does: () => this.pick && this.answer(this.pick),
    }));
    this.click(cancel, () => this.onHideSelf());
    this.every(1000, this.showTime);
    tabs.rows<number>((troop, tab) => {
      tab.name = `troop${troop}`;
      tab.m_bg.url = `${ResPath.sysUrl}jinji_erjicaidan${troop === this.troop ? 2 : 1}.png`;
      tab.m_typeIcon.url = getGodTroop(troop);
      onTap(tab, () => troop !== this.troop && this.showTroop(troop));
    });
    list.rows<GodPictorialInfo>((god, icon) => {
      const isPicked = god.modelId === this.pick?.modelId;
      icon.name = `god${god.modelId}`;
      drawPrize(icon, god);
      itemUIMask(icon, isPicked ? Overlay.ticked : Overlay.none);
      onTap(icon, () => isPicked || this.setPick(god));
    });
  }

  override fill([pick, candidates]: GodChoiceArgs) {
    // Must be set before `showTroop`, which filters these candidates.
    this.candidates = candidates;
    this.showTroop(ALL);
    this.setPick(pick);
    this.showTime();
  }

  private showTroop(troop: number): void {
    // Set before the lists are filled, because the tab renderer compares its own troop with this
    // one to choose the highlighted picture.
    this.troop = troop;
    this.ui.tabs.items = TROOPS;
    // `filter` makes a new array, so the sort leaves the order of the caller's candidates alone.
    this.ui.list.items = this.candidates.filter(god => troop === ALL || troopOf(god) === troop).sort(byStars);
  }

  private setPick(pick: GodPictorialInfo | null): void {
    this.pick = pick;
    // The ticks depend on `pick`, so the list is drawn again after it changes; the tap handlers
    // made there also hold the old `isPicked`.
    this.ui.list.redraw();
    if (pick) drawPrize(this.ui.picked, pick);
    else godItemUInil(this.ui.picked);
  }

  private showTime(): void {
    const [, , activityId] = this.args;
    const widgets = services.data.ActivityNode.GetActivityInfoByID(activityId)?.activityWidgets;
    // If several widgets share the control index, the last one counts. Without one, the countdown
    // is hidden.
    const countdown = widgets?.findLast(({ ctrlIndex }) => ctrlIndex === COUNTDOWN_WIDGET);
    this.ui.countdown.visible = !!countdown;
    if (countdown) LoopTextTime(countdown, this.ui.time);
  }
}
