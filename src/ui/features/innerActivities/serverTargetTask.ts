/*
 * Shows the stages of the server target with their cards and tasks. The merged activity holds one
 * mission for each stage, from which the board is drawn, while the tasks come from the stage's own
 * activity, so the two halves are refreshed by different messages. The chosen stage and sub tag
 * steer both. A draw and a pick each send a request and hold further taps back until the next
 * board update; the deal kept from before the pick then tells which prize is new.
 */
import { ResPath } from '../../../core/resPath';
import { ActivityType, ButtonState, WidgetType } from '../../../data/nodes/activities/activityKinds';
import { paramsAt, widgetAt } from '../../../data/nodes/activities/widgetParams';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { warpWords2 } from '../../../framework/utils/text';
import * as wire from '../../../protocol/activities';
import { setText } from '../../common/activities/activityUtils';
import { fillList } from '../../common/activities/rewardIcons';
import { ShownActivity } from '../../common/activities/shownActivity';
import { drawTaskButton } from '../../common/activities/taskButton';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { CardBoard } from './cardBoard';
import { drawRewards, MergedActivityPage, namedNumbers, titleOfState } from './mergedActivityPage';
import { drawCost, drawTabs, inspectPrize, itemName, Prompt } from './pageParts';
import { Deal, DealWidget, layOut } from './serverTargetBoard';
import { type TaskRow, wayTo } from './taskRows';

const View = layout(PageNewActivity, 'ServerTarget', {
  shade: 'm_n1',
  mainTags: 'm_n2',
  board: 'm_n4',
  button: 'm_n5',
  subTags: 'm_n6',
  tasks: 'm_n7',
  banner: 'm_n8',
  time: 'm_time',
});

const Merged = { countdown: 2, names: 3 } as const;
const Stage = { banner: 0, subTags: 1 } as const;
const Task = { text: 1, rewards: 2, button: 3, link: 4, subTag: 5 } as const;

/**
 * A missing parameter gives NaN, which equals no state and no tag, so comparisons with it simply
 * fail.
 */
const numberAt = ({ widgets }: wire.ActivityMissionInfo, ctrlIndex: number) =>
  Number(paramsAt(widgets, ctrlIndex)[0]);

/** The server target: stages with tasks, whose points let the player pick the stage's six cards one by one. */
export class ServerTargetTask extends MergedActivityPage<ReturnType<typeof View.parts>> {
  protected readonly layout = View;
  protected readonly merged = new ShownActivity(ActivityType.serverTargetMerge);
  private board!: CardBoard;
  /** The `sort` of the chosen stage, which is the index of its mission in the merged activity. */
  private mIndex?: number;
  /**
   * The chosen sub tag of the stage; undefined lets updateStage take the lowest.
   */
  private sIndex?: number;
  /**
   * The deal now on the board, whose record the next one is compared with.
   */
  private deal?: Deal;
  /** By mission: the deal from which he has picked a card, until he sees its prize, perhaps only when he comes back. */
  private readonly picked = new Map<number, Deal>();

  private get stages(): wire.ActivityInfo[] {
    return [...this.node.ServerTargetSubTasks.values()];
  }
  private get stage(): wire.ActivityInfo | undefined {
    return this.stages.find(({ sort }) => sort === this.mIndex);
  }

  override initLogic() {
    this.ui.shade.url = `${ResPath.CommonUIPath}bg002_black.png`;
    this.board = new CardBoard(this.ui.board, slot => this.onCard(slot));
    this.click(this.ui.button, this.startDeal);
  }

  /**
   * Without a last deal the next layout finds nothing newly won and moves no card. The map of
   * picked deals is left alone, so a prize still unseen is revealed on return.
   */
  override onRemove() {
    super.onRemove();
    this.board.reset();
    this.deal = undefined;
  }

  refresh() {
    this.drawMainTags();
    this.updatePage(false);
  }

  /**
   * Only a change of widget parameters lets cards move. A badge message touches just the main
   * tags, and one for the chosen stage leaves the board as it is.
   */
  protected onChange(activityId: bigint, message: object): void {
    if (message instanceof wire.ResActivityBadgeNumChangeMsg) this.drawMainTags();
    else if (activityId === this.merged.id) this.updatePage(message instanceof wire.ResWidgetParamsChangeMsg);
    else if (activityId === this.stage?.activityId) this.updateStage();
  }

  private updatePage(isChange: boolean): void {
    const merged = this.merged.detail;
    if (!merged) return;
    const countdown = widgetAt(merged.activityWidgets, Merged.countdown);
    if (countdown?.type === WidgetType.countdown) setText(this, countdown, this.ui.time);
    // A new round locks the stage that was chosen in the last one.
    if (this.stage?.lock) this.mIndex = this.sIndex = undefined;
    // The first open stage is taken when none is chosen. If all are locked, the index stays
    // undefined, no mission matches and the board isn't drawn.
    if (!this.stage) this.mIndex = this.stages.find(({ lock }) => lock === 0)?.sort;
    const mission = merged.missions.find(({ index }) => index === this.mIndex);
    if (mission) this.updateBoard(mission, isChange);
    this.updateStage();
  }

  private updateBoard(mission: wire.ActivityMissionInfo, isChange: boolean): void {
    const { button } = this.ui;
    const picked = this.picked.get(mission.index);
    // The deal of the pick goes before the last one shown, since the last one may already contain
    // the prize. With "1,3" at the pick and "1,3;4,2" now, slot 4 is new even if the page was
    // closed in between.
    const deal = new Deal(mission, (picked ?? this.deal)?.wonRecord);
    // While the cards are still face down the pick counts as unanswered, and its deal is kept for
    // a later update.
    const hasWon = !!picked && deal.newlyWon.size > 0 && !deal.isFaceDown;
    if (hasWon) this.picked.delete(mission.index);
    this.deal = deal;
    // Ends the wait that startDeal or onCard began; until then both ignore taps.
    this.replyGuard.end();
    // Set before the event goes out, so that a listener reading it finds the money of this stage.
    this.node.ServerTargetTask.moneyType = deal.moneyType;
    this.MsgDispatcher.sendEvent(Message.BuySourceData);
    // A prize that was waiting is revealed even on a plain refresh, which by itself moves nothing.
    layOut(this.board, deal, isChange || hasWon);
    drawCost(button, deal.moneyType, deal.cost);
    // A new draw is offered only with the cards face up and at least one left.
    button.visible = !deal.isFaceDown && deal.remaining.size > 0;
    button.m_rp.visible = deal.remaining.size > 0 && deal.points >= deal.cost;
  }

  private updateStage(): void {
    const { stage, ui } = this;
    const detail = this.parts.get(stage?.activityId);
    this.drawMainTags();
    if (!stage) return;
    // The details of the stage haven't come yet: the lists are emptied so that the tasks of the
    // previous stage don't stay under the new tag.
    if (!detail) {
      ui.subTags.items = ui.tasks.items = [];
      return;
    }
    const tasks = detail.missions.filter(({ widgets }) => widgetAt(widgets, Task.subTag));
    // Called without a tag it compares with undefined, which no number equals, so the list is
    // empty.
    const tasksOf = (subTag?: number) => tasks.filter(task => numberAt(task, Task.subTag) === subTag);
    // Set only when nothing is chosen, so updates keep the player's choice. The check for tasks
    // matters because Math.min of nothing is Infinity, which would then stick as the chosen tag.
    if (tasks.length) this.sIndex ??= Math.min(...tasks.map(task => numberAt(task, Task.subTag)));
    this.loadURL(ui.banner, paramsAt(detail.activityWidgets, Stage.banner)[0] ?? '');
    drawTabs(
      ui.subTags,
      namedNumbers(paramsAt(detail.activityWidgets, Stage.subTags)[0]).map(({ id, name }) => ({
        title: name,
        isChosen: id === this.sIndex,
        isDue: tasksOf(id).some(task => numberAt(task, Task.button) === ButtonState.ready),
        // Redraws the tabs and the list from the same stage, then scrolls up, as the old position
        // belongs to another list.
        choose: () => {
          this.sIndex = id;
          this.updateStage();
          ui.tasks.scrollTo(0);
        },
      })),
    );
    fillList(ui.tasks, tasksOf(this.sIndex), (row, task) => this.drawTask(row, stage.activityId, task));
  }

  private drawMainTags(): void {
    const widgets = this.merged.detail?.activityWidgets ?? [];
    const names = namedNumbers(paramsAt(widgets, Merged.names)[0]);
    fillList(this.ui.mainTags, this.stages, (tag, { activityId, activityIcon, displayName, lock, sort }) => {
      tag.m_icon.url = activityIcon;
      // The merged activity can name a stage by its `sort`; without such an entry the stage's own
      // name is shown.
      tag.m_title.text = names.find(({ id }) => id === sort)?.name ?? displayName;
      tag.m_state.selectedIndex = Number(sort === this.mIndex);
      tag.m_unlock.selectedIndex = Number(!lock);
      tag.m_rp.visible = this.node.GetRedPoint(activityId) > 0;
      this.click(tag, () => (lock ? services.floatTip(lang('serverTargetLocked')) : this.chooseStage(sort)));
    });
  }

  private chooseStage(index: number): void {
    if (index === this.mIndex) return;
    this.mIndex = index;
    // The deal is dropped too, or the record of the old stage would be compared with that of the
    // new one and wins would look new.
    this.sIndex = this.deal = undefined;
    this.updatePage(false);
  }

  private drawTask(row: TaskRow, stageId: bigint, task: wire.ActivityMissionInfo): void {
    const { widgets, index } = task;
    // The first parameter is the text, the rest are the values that go into it.
    const [text = '', ...values] = paramsAt(widgets, Task.text);
    const state = numberAt(task, Task.button);
    const title = titleOfState(paramsAt(widgets, Task.button));
    const claim = () => this.node.ReqMissionDo(stageId, index, Task.button);
    row.m_n1.ubb = warpWords2(text, values);
    drawRewards(row, paramsAt(widgets, Task.rewards));
    // An unfinished task leads somewhere if it has a way, otherwise its button is off. Any state
    // other than unfinished or ready is drawn as done.
    if (state === ButtonState.notYet) {
      const tap = wayTo(numberAt(task, Task.link));
      drawTaskButton(row.m_n7, { look: tap ? 'go' : 'off', title, tap });
    } else if (state === ButtonState.ready) drawTaskButton(row.m_n7, { look: 'claim', title, tap: claim });
    else drawTaskButton(row.m_n7, { look: 'done' });
  }

  /**
   * The checks run in the order in which the player can do something about them: pick from the
   * open deal, then cards left, then points. Nothing is sent unless the mission has the start
   * widget.
   */
  private startDeal(): void {
    const { deal, merged } = this;
    if (!deal || !merged.id || this.replyGuard.waits) return;
    if (deal.isFaceDown) services.showPrompt(Prompt.pickFirst);
    else if (!deal.remaining.size) services.showPrompt(Prompt.noCardsLeft);
    else if (deal.points < deal.cost) services.showPrompt(Prompt.tooFewPoints, [itemName(deal.moneyType)]);
    else if (widgetAt(deal.mission.widgets, DealWidget.start)) {
      this.replyGuard.begin();
      this.node.ReqMissionDo(merged.id, deal.mission.index, DealWidget.start);
    }
  }

  private onCard(slot: number): void {
    const { deal, merged } = this;
    if (!deal || !merged.id || this.replyGuard.waits) return;
    // Cards that are face up or already won are only inspected; a tap on any other picks it.
    if (!deal.isFaceDown || deal.won.has(slot)) inspectPrize(deal.prizeAt(slot));
    else {
      this.replyGuard.begin();
      // Kept before the request goes out, so that the answer is compared with the record from
      // before the pick.
      this.picked.set(deal.mission.index, deal);
      if (this.node.ReqMissionDo(merged.id, deal.mission.index, DealWidget.pool, 0, String(slot)))
        this.node.showsItself(merged.id);
    }
  }
}
