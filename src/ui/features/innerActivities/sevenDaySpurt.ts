/*
 * Runs the week sprint with its login reward, daily tasks and prize draw. The answer to a draw
 * isn't handled where it is asked for: a flag is set, and the next update that brings a prize not
 * yet shown as won starts the roll towards it. While the roll plays the prizes aren't redrawn, so
 * that the new win doesn't show before the roll gets there. The list of wins shown so far is what
 * makes a new one recognisable, and it must outlive a closed page as long as a draw is open.
 */
import { ifLost } from '../../../core/orders/ifLost';
import { InnerActivityProtoMgr, InnerSetting } from '../../../data/config/activities/innerActivityProtoMgr';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { SPRINT_PAYMENT_POINT } from '../../../data/nodes/activities/innerActivityHandler';
import {
  InnerActivityId,
  type InnerActivityInfo,
  InnerState,
} from '../../../data/nodes/activities/innerActivityInfo';
import { GetNumArray } from '../../../framework/utils/text';
import { activityView } from '../../common/activities/activityView';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { fillList } from '../../common/activities/rewardIcons';
import { ItemClick, setTap } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { itemUIRedPoint } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { onAddListFit } from '../../framework/utils/placing';
import { clockText, drawCost, drawDays, nowDayOf, showPrize } from './pageParts';
import { SpurtRollAnimation } from './spurtRollAnimation';
import { drawTask, isClaimable, progressText, taskButton, taskOf, wayTo } from './taskRows';

const Mission = { login: 1, task: 2, draw: 3 } as const;
const SPRINT_POINTS = -500;
/**
 * Literal numbers rather than a plain array, so that the names of the slots built from them are
 * checked by the type system.
 */
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
const LIST_OFFSET = -40;
/** What must be paid for the login reward that has a red point of its own. */
const SMALL_PAYMENT = 60;

const config = InnerActivityProtoMgr.Instance.sevenDaySpurt;

/**
 * The setting holds item id and cost as a list of numbers. Without it both are 0.
 */
function drawPrice() {
  const [itemId = 0, cost = 0] = GetNumArray(
    InnerActivityProtoMgr.Instance.getInnerMain(InnerSetting.spurtCost)?.q_param,
  );
  return { itemId, cost };
}

/** The week sprint: the day's login reward, tasks that bring points, and ten prizes to draw with them. */
export class SevenDaySpurt extends innerPage(activityView('SevenDaySpurt'), InnerActivityId.sprint) {
  private roll!: SpurtRollAnimation;
  /** The draw rows that are shown as won; nothing until the pool has been shown. */
  private m_drawGotIds?: number[];
  /**
   * A draw has been asked for and its prize not yet found in an update.
   */
  private m_drawing = false;
  /** The day of the player's choice, from 0. */
  private m_select?: number;

  private get slots() {
    return SLOTS.map(slot => this.ui[`m_reward_${slot}`]);
  }

  override initLogic() {
    this.roll = new SpurtRollAnimation(this.slots.map(slot => slot.m_sel_frame));
    // During the roll the button costs nothing, because a tap then only ends it.
    this.offers(this.ui.m_button, () => ({
      costs: this.roll.isPlaying() ? [] : [{ id: SPRINT_POINTS, num: drawPrice().cost }],
      does: () => this._onButton(),
    }));
    onAddListFit(this.View!, this.ui.m_tasks, LIST_OFFSET);
  }

  override onOpen() {
    this.m_select = undefined;
  }

  override onDisplay() {
    this.roll.setInit();
    this.followActivity(this.draw, seconds => {
      this.ui.m_time.html = clockText(seconds);
    });
  }

  override onRmove() {
    this.roll.stop();
    // The prize of a draw that is still to be answered is shown when the player comes back.
    if (!this.m_drawing) this.m_drawGotIds = undefined;
  }

  private draw(info: InnerActivityInfo): void {
    // Must come before the prizes are redrawn: that takes the new win into m_drawGotIds, and the
    // comparison would find nothing.
    if (this.m_drawing) this.rollToNewPrize(info);
    // Also runs when the update brought no new prize, in which case the draw stays open.
    if (!this.roll.isPlaying()) this._setRewardPools(info);
    this._setLoginReward(info);
    this._setButton(info);
    this.drawTasks(info);
  }

  private _setLoginReward(info: InnerActivityInfo): void {
    const { m_login: icon, m_title, m_rp } = this.ui;
    const handler = this.node.getData();
    const logins = config
      .getWeekSprintLogin(info.version, info.week, info.day)
      .sort((a, b) => a.q_id - b.q_id)
      .map(row => ({
        row,
        state: info.getMission(Mission.login, row.q_id)?.getBtnState() ?? InnerState.notYet,
      }));
    // The first reward not yet claimed, by id. With states done, ready, notYet it is the second;
    // when all are done the last one stays, shown as claimed.
    const login = logins.find(({ state }) => state !== InnerState.done) ?? logins.at(-1);
    icon.visible = m_rp.visible = !!login;
    m_title.ubb = login?.row.q_task_desp ?? '';
    if (!login) return;
    const { row, state } = login;
    const [itemId, count] = GetNumArray(row.q_reward);
    // A claimable reward gets no item tip, as its tap is needed for the claim.
    showItem(icon, itemId, count, isClaimable(login) ? ItemClick.none : ItemClick.tips);
    if (isClaimable(login)) setTap(icon, () => this.node.reqInnerMissionDo(this.id, row.q_id, Mission.login));
    itemUIRedPoint(icon, isClaimable(login));
    itemUIMask(icon, state === InnerState.done ? Overlay.claimed : Overlay.none);
    // Done before the next line reads the point, so only the reward with the small payment can
    // show it.
    if (row.q_target_values !== SMALL_PAYMENT) handler.setLocalRp(SPRINT_PAYMENT_POINT, 0);
    m_rp.visible = state === InnerState.notYet && handler.getLocalRp(SPRINT_PAYMENT_POINT);
  }

  private _setRewardPools(info: InnerActivityInfo): void {
    const pool = poolOf(info);
    // From here on these wins count as known, and the next roll looks for one that isn't among
    // them.
    this.m_drawGotIds = pool.filter(prize => prize.isWon).map(prize => prize.id);
    this.slots.forEach((slot, k) => {
      // A pool with fewer prizes than slots leaves the last slots hidden.
      slot.visible = k < pool.length;
      if (!slot.visible) return;
      showItem(slot, pool[k].itemModelId, pool[k].num);
      itemUIMask(slot, pool[k].isWon ? Overlay.claimed : Overlay.none);
    });
  }

  private _setButton(info: InnerActivityInfo): void {
    const { itemId, cost } = drawPrice();
    drawCost(this.ui.m_button, itemId, cost);
    // Having enough to pay isn't sufficient: some prize must also be left to win.
    this.ui.m_button.m_rp.visible =
      ItemProtoManager.Instance.getBagNumByMid(itemId) >= cost && poolOf(info).some(prize => !prize.isWon);
  }

  private drawTasks(info: InnerActivityInfo): void {
    const { version, week } = info;
    const rows = config.getWeekSprintTasks(version, week);
    const tasksOf = (day: number) => (rows.get(day) ?? []).map(row => taskOf(info, Mission.task, row));
    // The choice counts from 0 and days from 1, so a choice of 2 is day 3. The first day is stored
    // as 0, hence the comparison with undefined rather than a test for truth.
    const shown = this.m_select === undefined ? nowDayOf(info) : this.m_select + 1;
    drawDays(this.ui.m_days, {
      chosen: shown,
      isOpen: day => config.isOpenDay(version, week, day, info.day),
      isDue: day => tasksOf(day).some(isClaimable),
      choose: day => {
        this.m_select = day - 1;
        this.drawTasks(info);
        this.ui.m_tasks.scrollTo(0);
      },
    });
    fillList(this.ui.m_tasks, tasksOf(shown), (view, task) => {
      const { q_task_desp, q_goto } = task.row;
      const parts = { text: view.m_title, rewards: view.m_rewards, button: view.m_button };
      view.m_c1.selectedIndex = Number(task.state === InnerState.done);
      drawTask(parts, task, `${q_task_desp} (${progressText(task)})`, taskButton(task, wayTo(q_goto)));
    });
  }

  /** A tap during the roll only ends it. */
  private _onButton(): void {
    // Before the prizes have been shown once there is nothing to compare with, and the first old
    // win would pass for the new one.
    if (!this.m_drawGotIds) return;
    if (this.roll.isPlaying()) this.roll.stop();
    else {
      // Set before the request, so the flag is in place whenever the answer is drawn.
      this.m_drawing = true;
      ifLost(this.node.reqInnerMissionDo(this.id, 0, Mission.draw));
    }
  }

  private rollToNewPrize(info: InnerActivityInfo): void {
    const pool = poolOf(info);
    const target = pool.findIndex(({ id, isWon }) => isWon && !this.m_drawGotIds?.includes(id));
    // This update has nothing to do with the draw, for instance a task was claimed. The flag stays
    // set for a later one.
    if (target < 0) return;
    // Cleared before the roll starts, so that an update during the roll doesn't start it again.
    this.m_drawing = false;
    // Skips what was won earlier and the slots beyond the pool. The target is already marked as
    // won here and has to be left out by hand. With 8 prizes, slot 1 won before and target 4, the
    // roll skips 1, 8 and 9.
    const skipped = SLOTS.filter(slot => slot !== target && (pool[slot]?.isWon ?? true));
    // At the end the prizes are redrawn from the latest info, which may be newer than the one that
    // started the roll.
    this.roll.start(target, skipped, () => {
      if (this.innerInfo) this._setRewardPools(this.innerInfo);
      showPrize(pool[target]);
    });
  }
}

/**
 * The order of the rows is the order of the slots, so an index in this list is also a slot number
 * for the roll.
 */
const poolOf = (info: InnerActivityInfo) =>
  config.getWeekSprintDraw(info.version, info.week).map(({ q_id: id, q_reward }) => {
    const [itemModelId, num] = GetNumArray(q_reward);
    return {
      id,
      itemModelId,
      num,
      isWon: info.getMission(Mission.draw, id)?.getBtnState() === InnerState.done,
    };
  });
