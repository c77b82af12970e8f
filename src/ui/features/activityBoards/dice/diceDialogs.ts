/*
 * Holds the dialogs around a dice board: choosing a face, the tasks and the ranking. The first
 * answers its opener with a number, while the other two are filled from a `Title33Info` handed
 * over on opening. The task dialog also listens for updates of that board and refills itself; the
 * ranking looks up its rewards in the board's bands.
 */
import { lang } from '../../../../framework/utils/lang';
import { getColorByArgs, UBB2HTML } from '../../../../framework/utils/markup';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { isDone, isReady, pressMission } from '../missions';
import { fillItemsAndHeroes } from '../parts';
import { BoardRankDlg, type RankEntries } from '../rankings/boardRankDlg';
import { RankEntry } from '../rankings/rankRow';
import { showFace } from './diceAnimation';
import { Title33Info } from './title33Info';

const TaskView = layout(PageNewActivity, 'Title33TaskDlg', {
  frame: 'm_bgCom',
  picture: 'm_bg',
  tasks: 'm_tasks',
});

/** Answers with the face that the next throw shall show. */
export class DiceSelectDlg extends dialog(activityView('DiceSelectDlg')) {
  /**
   * The current choice, counted from 1. It leaves the dialog only through the confirm button; the
   * close button hides the dialog without answering.
   */
  private face = 1;

  /**
   * The order carries the meaning: the view at position 0 stands for face 1, and both the drawn
   * faces and the clicks rely on it.
   */
  private get faces() {
    const { ui } = this;
    return [ui.m_select1, ui.m_select2, ui.m_select3, ui.m_select4, ui.m_select5, ui.m_select6];
  }

  override initLogic() {
    const { m_bgCom, m_desc, m_button } = this.ui;
    m_bgCom.m_title.text = lang('211001');
    m_desc.text = lang('211002');
    m_button.title = lang('sure');
    this.click(m_bgCom.m_closeBtn, () => this.onHideSelf());
    this.click(m_button, () => this.answer(this.face));
    for (const [i, view] of this.faces.entries()) {
      showFace(view.m_dice, i + 1);
      this.click(view, () => this.choose(i + 1));
    }
  }

  /**
   * Each opening starts again at face 1, so an earlier choice doesn't carry over. This also sets
   * the chosen marks, which `initLogic` leaves alone.
   */
  override onOpen() {
    this.choose(1);
  }

  private choose(face: number): void {
    this.face = face;
    for (const [i, view] of this.faces.entries()) view.m_chosen.visible = i + 1 === face;
  }
}

/** The tasks that earn throws. */
export class Title33TaskDlg extends dialog(TaskView) {
  override initLogic() {
    // The message brings the whole board, wrapped in an array because `fill` takes a list of
    // arguments.
    this.listen(Title33Info.UPDATE_TITLE33INFO_MSG, (data: Title33Info) => this.refill([data]));
  }

  override fill([data]: readonly [board: Title33Info]) {
    this.title = lang('264');
    this.ui.picture.url = data.taskBg;
    fillList(this.ui.tasks, data.tasks, (row, { desc, curProcess, maxProcess, button, rewards }) => {
      row.m_desc.html = `${UBB2HTML(desc)}（${getColorByArgs(curProcess, maxProcess)}）`;
      // Mark and button hang on the same test, so exactly one of them is visible.
      row.m_got.visible = isDone(button);
      row.m_button.visible = !isDone(button);
      drawButton(row.m_button, button?.buttonInfo.text ?? '', isReady(button));
      fillItemsAndHeroes(row.m_rewards, rewards);
      // The handler holds the button of this fill, so it has to be set again whenever the list is
      // refilled.
      this.click(row.m_button, () => pressMission(data.activityID, button));
    });
  }
}

export class Title33RankDlg extends BoardRankDlg {
  override fill([{ rankKey }]: readonly [board: Title33Info]) {
    this.showRanking(rankKey, lang('107022'));
  }

  /**
   * Rewards aren't part of the ranking data; they come from the first band that covers the rank.
   * With bands for 1 and for 2 to 5, rank 3 gets those of the second, and a rank outside all bands
   * gets an empty list. A player without an entry of their own leaves `own` undefined.
   */
  protected entriesOf(units: readonly CrossRankUnitInfo[], own?: CrossRankUnitInfo): RankEntries {
    const [{ bands }] = this.args;
    const rewardsOf = ({ rank }: CrossRankUnitInfo) => bands.find(band => band.covers(rank))?.rewards ?? [];
    return {
      ranks: units.map(unit => new RankEntry(unit, rewardsOf(unit))),
      own: own && new RankEntry(own, rewardsOf(own)),
    };
  }
}
