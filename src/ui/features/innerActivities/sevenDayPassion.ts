/*
 * Runs the week passion, in which tasks bring points and points buy a draw. Each update first
 * settles which prize is still to be shown and which draw's cards belong on the board, and the
 * cards themselves are set a frame later from those fields. After a pick only the chosen card is
 * revealed; closing its prize window deals the next cards. The fields that outlive a closed page
 * are there so that a prize not yet seen can still be revealed on return.
 */
import { ifLost } from '../../../core/orders/ifLost';
import { ResPath } from '../../../core/resPath';
import { InnerActivityProtoMgr } from '../../../data/config/activities/innerActivityProtoMgr';
import { InnerActivityId, type InnerActivityInfo } from '../../../data/nodes/activities/innerActivityInfo';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { ResInnerMissionInfoChangeMsg } from '../../../protocol/innerActivities';
import type { DrawActivity } from '../../common/activities/followedActivity';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { fillList } from '../../common/activities/rewardIcons';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { BoardState, type Card, CardBoard } from './cardBoard';
import * as parts from './pageParts';
import {
  drawTask,
  isClaimable,
  isCounted,
  partsOf,
  progressText,
  sortedTasks,
  type Task,
  taskButton,
  wayTo,
} from './taskRows';

const View = layout(PageNewActivity, 'SevenDayPassion', {
  banner: 'm_n0',
  shade: 'm_n2',
  days: 'm_n3',
  board: 'm_n5',
  button: 'm_n6',
  tasks: 'm_n7',
  time: 'm_n9',
});

/**
 * Mission types: the first tells the picked prize, the second the number of draws, the third
 * whether the cards lie face down.
 */
const Mission = { pick: 2, drawCount: 1001, board: 1002 } as const;
const PASSION_POINTS = -502;

const config = InnerActivityProtoMgr.Instance.sevenDayPassion;
const drawCost = () => config.cost_passion[1] ?? 0;
/**
 * A mission that isn't there counts as 0.
 */
const progressOf = (info: InnerActivityInfo, type: number) => info.getMission(type, 0)?.getProgress() ?? 0;

interface PoolItem extends parts.Prize {
  qId: number;
  missionType: number;
}

/** The prizes on the board after so many draws. */
export function prizesAfter({ version, week }: InnerActivityInfo, draws: number): PoolItem[] {
  // The sets of prizes repeat after rewardCount draws, and places run from 1. With a rewardCount
  // of 6, 1 draw gives place 1 and 7 draws give 1 again, while 0 and 6 both give 6.
  const place = draws % config.rewardCount || config.rewardCount;
  return config.get_q_inneract_week_fervour_draw(version, week, place).map(row => {
    const [itemModelId, num] = GetNumArray(row.q_reward);
    return { qId: row.q_id, itemModelId, num, missionType: row.q_mission_type };
  });
}

/** The week passion: tasks that bring points, and six cards of which a draw lets the player pick one. */
export class SevenDayPassion extends innerPage(View, InnerActivityId.passion) {
  private board!: CardBoard;
  /** Of the player's choice. */
  private day?: number;
  /**
   * In the order of the slots, which count from 1: the prize of slot 3 is at index 2.
   */
  private itemData: PoolItem[] = [];
  /**
   * The count at the last update, which tells from which draw a newly won prize came.
   */
  private drawCount?: number;
  private isFaceDown = false;
  /** What the player has picked, until he has seen it. */
  private won?: { id: number; slot: number };
  /** The draw count whose prize he has seen: the server may go on naming it. */
  private seenCount?: number;
  /** Whether a change of missions has brought the layout about. Only then do cards move. */
  private isChange = false;
  /** He has picked a card and not seen its prize: it is shown when he comes back, or after a lost answer. */
  private isPicking = false;

  override initLogic() {
    const { banner, shade, board, button } = this.ui;
    banner.url = `${ResPath.CommonUIPath}hd_jjyz_bg.jpg`;
    shade.url = `${ResPath.CommonUIPath}bg002_black.png`;
    this.board = new CardBoard(board, slot => this.onCard(slot));
    this.click(button, this.startDraw);
    this.ui.tasks.steadyBy = ({ row }: Task) => row;
  }

  override onDisplay() {
    const draw: DrawActivity = (info, cause) => {
      this.updateBoard(info, cause);
      this.drawTasks(info);
    };
    this.followActivity(draw, seconds => {
      this.ui.time.html = parts.clockText(seconds, ' ');
    });
  }

  override onOpen() {
    this.day = undefined;
  }

  /**
   * The count is kept while a pick is unseen, because on return it still names the draw whose
   * cards were on the table.
   */
  override onRmove() {
    this.board.reset();
    if (!this.isPicking) this.drawCount = undefined;
  }

  private drawTasks(info: InnerActivityInfo): void {
    const { version, week } = info;
    const nowDay = parts.nowDayOf(info);
    const tasksOf = (day: number) =>
      sortedTasks(info, config.get_q_inneract_week_fervour(version, week, day));
    // Until the player chooses a day the list follows the current one.
    const shown = this.day ?? nowDay;
    parts.drawCost(this.ui.button, PASSION_POINTS, drawCost());
    parts.drawDays(this.ui.days, {
      chosen: shown,
      isOpen: day => config.isOpenDay(version, week, day, nowDay),
      isDue: day => tasksOf(day).some(isClaimable),
      choose: day => {
        this.day = day;
        this.drawTasks(info);
        this.ui.tasks.scrollTo(0);
      },
    });
    fillList(this.ui.tasks, tasksOf(shown), (view, task) => {
      const progress = isCounted(task) ? `（${progressText(task)}）` : '';
      drawTask(
        partsOf(view),
        task,
        task.row.q_task_desp + progress,
        taskButton(task, wayTo(task.row.q_goto)),
      );
    });
  }

  private updateBoard(info: InnerActivityInfo, cause?: object): void {
    this.replyGuard.end();
    this.board.reset();
    this.MsgDispatcher.sendEvent(Message.BuySourceData);
    const count = progressOf(info, Mission.drawCount);
    // Has to be worked out before `won` and the count are overwritten below. It is true when an
    // update repeats a prize that is still waiting to be seen.
    const isToldAgain = !!this.won && count === this.drawCount;
    const [pick] = info.getMissions(Mission.pick);
    // Without a pick mission `won` stays as it was.
    if (pick) {
      const [id, slot] = pick.getTextValue().map(Number);
      // Once no prize is named, the seen count is forgotten, so it can't hide a later one.
      if (!id) this.seenCount = undefined;
      // The same prize named again after it was seen is ignored, or it would be revealed once more
      // at every update.
      this.won = id && slot && count !== this.seenCount ? { id, slot } : undefined;
    }
    // The cards stay those of the draw from which the prize came, whatever else changes before he has seen it.
    if (!this.won || !isToldAgain)
      this.itemData = prizesAfter(info, this.won ? (this.drawCount ?? count) : count);
    // Suppose the count goes from 3 to 4 as the prize arrives: the cards above are those of 3.
    // When 4 is told again they are left alone, since by now this field holds 4 and would give the
    // next set.
    this.drawCount = count;
    this.isFaceDown = progressOf(info, Mission.board) === BoardState.faceDown;
    this.isChange = cause instanceof ResInnerMissionInfoChangeMsg;
    // The cards are set in the next frame from the fields, so everything setCardType reads must be
    // in place by now.
    this.nextFrame(this.setCardType);
  }

  private setCardType(): void {
    const { board, won, isFaceDown, isChange } = this;
    const { button } = this.ui;
    board.reset();
    for (const card of board.cards) {
      // The picked card shows the prize that was won, found by its id; the other cards show the
      // one at their own place.
      const picked = card.slot === won?.slot ? this.itemData.find(({ qId }) => qId === won.id) : undefined;
      const prize = picked ?? this.itemData.at(card.slot - 1);
      // A slot without a prize is hidden, and such cards are left out when the board is turned
      // down.
      card.view.visible = !!prize;
      if (!prize) continue;
      card.showPrize(prize);
      if (!isFaceDown) this.turnUp(card, prize);
    }
    const shown = board.cards.filter(card => card.view.visible);
    if (isFaceDown) board.turnDown(shown, isChange);
    // Cleared only after the loop, since turnUp reads it for each card.
    if (!isFaceDown) this.isPicking = false;
    button.visible = !isFaceDown;
    button.m_rp.visible = this.node.getData().getPassion() >= drawCost();
  }

  private turnUp(card: Card, prize: PoolItem): void {
    // After a pick all cards take part, even if the page was closed in between; otherwise only
    // those showing their back, and only after a change of missions.
    const moves = this.isPicking || (this.isChange && card.showsBack);
    if (!moves) card.showFront();
    else if (!this.won) card.flip();
    else if (card.slot === this.won.slot) {
      // The other cards stay on their backs until the prize window is closed, and dealNext then
      // sets the board anew.
      card.reveal(() =>
        parts.showPrize(prize, { forceRunHandler: true, hideHandler: () => this.dealNext() }),
      );
    } else card.showBack();
  }

  /**
   * Marks the prize as seen and puts out the cards of the current count. This is done even if the
   * page has left the stage; only the drawing is skipped then.
   */
  private dealNext(): void {
    const info = this.innerInfo;
    this.won = undefined;
    if (!info) return;
    this.seenCount = progressOf(info, Mission.drawCount);
    this.itemData = prizesAfter(info, this.seenCount);
    if (this.View?.isOnStage) this.setCardType();
  }

  /** A draw gives one card, whichever it is. */
  private onCard(slot: number): void {
    if (this.replyGuard.waits) return;
    if (this.isFaceDown) {
      // Set before the request, because the answer is drawn differently when the player has
      // picked.
      this.isPicking = true;
      // The slot travels as the mission id, and the type comes from the prizes on the board, with
      // the pick type if there are none.
      this.ask(slot, this.itemData[0]?.missionType ?? Mission.pick);
    } else parts.inspectPrize(this.itemData[slot - 1]);
  }

  private startDraw(): void {
    if (!this.innerInfo || this.replyGuard.waits) return;
    if (this.isFaceDown) services.showPrompt(parts.Prompt.pickFirst);
    else if (this.innerInfo.points < drawCost())
      services.showPrompt(parts.Prompt.tooFewPoints, [parts.itemName(PASSION_POINTS)]);
    else this.ask(0, Mission.board);
  }

  /**
   * Taps on cards and button are ignored from here until updateBoard ends the wait.
   */
  private ask(missionId: number, missionType: number): void {
    this.replyGuard.begin();
    // The board shows by itself what came of it.
    ifLost(this.node.reqInnerMissionDo(this.id, missionId, missionType));
  }
}
