/*
 * Draws the level track with its points, countdown and main button, and a row with two lists of
 * rewards for each level. Opening begins the shown activity, and displaying asks for its detail;
 * the activity messages then lead through `drawSoon` to `draw`, which reads the whole detail anew
 * and passes it to `drawButton` and `drawTrack`. Claims go out as `ReqMissionDo` with the
 * mission's index and the position of the widget pressed. Nothing is changed here after a claim:
 * the new look comes with the next drawing.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { ActivityType, ButtonState, RewardType } from '../../../data/nodes/activities/activityKinds';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { toNumber, warpWords } from '../../../framework/utils/text';
import type { ActivityDetailInfo } from '../../../protocol/activities';
import { ItemInfo } from '../../../protocol/itemRecords';
import type { ActivityView } from '../../common/activities/activityView';
import { fillList, showItemOrHero } from '../../common/activities/rewardIcons';
import { ShownActivity } from '../../common/activities/shownActivity';
import { dialog } from '../../framework/dialog';
import { clearSleTween, itemSleTween } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { confirmDialog, showHelpDialog } from '../../framework/utils/confirmations';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { link_Click } from '../../framework/utils/links';
import { openHomerRewardWindow } from '../../framework/utils/uiOpeners';
import { uiState } from '../../framework/utils/uiState';
import { PageNewActivity } from '../../packages/PageNewActivity';
import {
  type Column,
  countdownText,
  HomerMission,
  levelsOf,
  missionOf,
  stateAndLabel,
  trackShare,
} from './homerTrack';

const View = layout(PageNewActivity, 'HomerWindow', {
  frame: 'm_n0',
  logo: 'm_n3',
  points: 'm_n5',
  help: 'm_n6',
  track: 'm_n9',
  button: 'm_n11',
  level: 'm_n12',
  about: 'm_n13',
  time: 'm_n14',
  art: 'm_n24',
});

/**
 * Positions among the widgets of the activity itself; the missions have their own, which
 * `homerTrack` and `drawButton` read.
 */
const Widget = { level: 3, countdown: 5, points: 6, about: 7, pointsItem: 11, pointsLink: 12 } as const;
/** The pages of a reward's controller. */
const RewardLook = { ready: 0, plain: 1, locked: 2 } as const;
const HELP = 1015;
const NOTHING_TO_CLAIM = 139001;
/**
 * The function id to leave for when the mission of the main button has no second widget.
 */
const TASKS = '130';
const ITEM_TIPS = 3;
const ROW_HEIGHT = 134;
const BADGE_HEIGHT = 70;

/**
 * The id '0' stands for no link, just as an empty or absent one does.
 */
const isLink = (functionId?: string) => !!functionId && functionId !== '0';

/** The level track: points raise a level, and each level has two rewards. */
export class HomerWindow extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private readonly activity = new ShownActivity(ActivityType.homer);

  private get node() {
    return services.data.ActivityNode;
  }

  override initLogic() {
    const { logo, art, help, track } = this.ui;
    logo.url = `${ResPath.UIPath}homer_logo.png`;
    art.url = `${ResPath.UIPath}homer_title.png`;
    // The two inner lists give up scrolling by touch. `drawTrack` fits them to their rows and
    // tells the outer pane the full height, so they move together.
    track.m_n0.scrollPane.touch = track.m_n2.scrollPane.touch = false;
    this.click(help, () => showHelpDialog(HELP));
    this.every(1000, this.drawTime);
    // Bound to `drawSoon` and not to `refresh`, so a message redraws the contents without setting
    // the title again.
    this.listen(Message.NewActivity_Refresh, this.drawSoon);
    this.listen(Message.NewActivity_CloseActivity, this.drawSoon);
  }

  override onOpen() {
    this.activity.begin();
  }

  override onDisplay() {
    const { id } = this.activity;
    // `onOpen` only begins the activity; the request for the detail goes out here, and only if
    // there is an id to ask for.
    if (id) this.node.ReqActivityInfo(id);
  }

  override refresh() {
    const { id } = this.activity;
    const info = id && this.node.getActTopInfo(id);
    // Right after a login the activities aren't named yet.
    if (info) this.title = info.displayName;
    this.drawSoon();
  }

  private drawSoon(): void {
    this.nextFrame(this.draw);
  }

  private draw(): void {
    const { ui, activity } = this;
    const { detail } = activity;
    // While the activity runs, its detail is on the way.
    if (activity.isOver) this.onHideSelf();
    // Until a detail is there, the window keeps what it showed before.
    if (!detail) return;
    const at = (ctrlIndex: number) => paramsAt(detail.activityWidgets, ctrlIndex);
    // ['30', '100'] is shown as "30/100". If the second number is 0 or absent, the text for the
    // full level takes its place.
    const [points = 0, needed = 0] = at(Widget.points).map(toNumber);
    const [link] = at(Widget.pointsLink);
    ui.level.ubb = warpWords(at(Widget.level)[0] ?? '', at(Widget.level)[1]);
    ui.about.ubb = at(Widget.about)[0] ?? '';
    ui.points.m_n1.url = itemIconUrl(toNumber(at(Widget.pointsItem)[0]));
    ui.points.m_n3.ubb = needed > 0 ? `${points}/${needed}` : lang('fullLevel');
    // Bound at each drawing, because `link` belongs to the detail just read.
    this.click(ui.points, () => isLink(link) && this.leaveFor(link));
    this.drawTime();
    this.drawButton(detail);
    this.drawTrack(detail, points);
  }

  private drawTime(): void {
    this.ui.time.ubb = countdownText(paramsAt(this.activity.detail?.activityWidgets ?? [], Widget.countdown));
  }

  /**
   * Two missions decide what the button is. Until the unlocking mission is done, the button bears
   * that mission's label and leads to the offer; afterwards the main mission supplies the label
   * and says whether there is something to claim.
   */
  private drawButton(detail: ActivityDetailInfo): void {
    const { button } = this.ui;
    const unlock = stateAndLabel(missionOf(detail, HomerMission.unlock)?.widgets[0]?.params);
    const mission = missionOf(detail, HomerMission.mainButton);
    const [claim, way] = mission?.widgets ?? [];
    const main = stateAndLabel(claim?.params);
    // An absent second widget means `TASKS`. A second widget with an empty id or '0' means no link
    // at all, and a press then ends in the prompt.
    const link = way ? way.params[0] : TASKS;
    const isUnlocked = unlock.state === ButtonState.done;
    const isDue = isUnlocked && main.state === ButtonState.ready;
    // The offer has served its purpose once the track is unlocked. This runs at each drawing in
    // that state, whether or not the unlocking has only just come.
    if (isUnlocked) closeDialogByType(DialogWindowType.HomerRewardWindow);
    button.m_n2.text = isUnlocked ? main.label : unlock.label;
    button.m_n3.visible = isDue;
    button.m_color.selectedPage = isUnlocked ? 'unlocked' : 'locked';
    this.click(button, () => {
      // The order of the cases counts: a due claim goes before the link, and the last two cases
      // are reached only while the track is locked.
      if (isDue) this.node.ReqMissionDo(detail.activityId, mission?.index, claim.ctrlIndex);
      else if (isUnlocked && isLink(link)) this.leaveFor(link);
      else if (isUnlocked) services.showPrompt(NOTHING_TO_CLAIM);
      else if (GameConfig.ios_pay_enabled) openHomerRewardWindow();
      else confirmDialog(uiState.canNotChargeTip);
    });
  }

  private leaveFor(functionId: string): void {
    this.onHideSelf();
    // The id '130' becomes "Panel_130". The window has been hidden before the link is followed.
    link_Click(`Panel_${functionId}`, uiState.HomerDialogVo);
  }

  private drawTrack(detail: ActivityDetailInfo, points: number): void {
    const { track } = this.ui;
    const levels = levelsOf(detail);
    const targets = levels.map(level => level.target);
    // Four levels give 134 * 3 - 70 = 332. A single level would give -70 and none -204, so the
    // height is held at 0.
    track.m_n1.height = Math.max(ROW_HEIGHT * (levels.length - 1) - BADGE_HEIGHT, 0);
    // The filled part is scaled and not resized: a share of 0.5 covers half of the height set
    // above.
    track.m_n1.m_n1.scaleY = trackShare(points, targets);
    // This list only needs as many rows as there are levels; the contents go into `track.m_n2`.
    track.m_n0.numItems = levels.length;
    fillList(track.m_n2, levels, (row, { index, level, target, columns }) => {
      // Reaching the target exactly counts: 300 points for a target of 300 select page 1, 299
      // select page 0.
      row.m_get.selectedIndex = Number(points >= target);
      row.m_n6.text = level;
      row.m_n7.text = String(target);
      for (const [i, list] of [row.m_n4, row.m_n5].entries()) {
        const column = columns[i];
        // One for each column, since the two rewards of a level share the mission's index and
        // differ only in `ctrlIndex`.
        const claim = () => this.node.ReqMissionDo(detail.activityId, index, column.ctrlIndex);
        fillList(list, column.rewards, (cell, reward) => this.drawReward(cell, reward, column, claim));
      }
    });
    // Has to come after the filling, which settles the number of rows, and before
    // `setContentSize`, which reads the height that results.
    for (const list of [track.m_n0, track.m_n2]) list.fitToRows();
    track.scrollPane.setContentSize(track.width, track.m_n2.height);
  }

  /**
   * Sets each mark both ways, on and off, because the same cell can be drawn again in another
   * state, such as after its reward has been claimed.
   */
  private drawReward(
    cell: ActivityView<'HomerReward'>,
    reward: number[],
    { state }: Column,
    claim: () => void,
  ): void {
    const [type, id, num] = reward;
    const isReady = state === ButtonState.ready;
    showItemOrHero(cell.m_n0, reward);
    itemUIMask(cell.m_n0, state === ButtonState.done ? Overlay.claimed : Overlay.none);
    // Only ready and not yet due have a page of their own. A claimed reward takes the plain page
    // and is told apart by its overlay.
    if (isReady) cell.m_state.selectedIndex = RewardLook.ready;
    else cell.m_state.selectedIndex = state === ButtonState.notYet ? RewardLook.locked : RewardLook.plain;
    if (isReady) itemSleTween(cell.m_n0);
    else clearSleTween(cell.m_n0);
    cell.m_n0.m_sel_frame.visible = isReady;
    // While the reward is ready, a tap claims it and opens no details. In the other states an item
    // opens the item dialog, and every other type is looked up as a god by its id.
    this.click(cell, () => {
      if (isReady) claim();
      else if (type === RewardType.item)
        getItemDialogShow00(new ItemInfo({ itemModelId: id, num }), { origin: ITEM_TIPS });
      else openGodDetailDialog({ modelId: id });
    });
  }
}
