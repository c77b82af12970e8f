/*
 * Models one task: its state as the server reports it, joined with the goal, rewards and link from
 * config tables. The constructor takes the params, copies the fields of the row for the task's
 * type, and then looks up wording, order and link by the kind of goal. The getters work out texts,
 * rewards and sort rank from these fields at each read. A click acts by status: it opens a link,
 * sends the claim to the server or only logs.
 */
import { CommonScriptMsg } from '../../../core/connection/commonScriptMsg';
import { askServer } from '../../../core/orders';
import { H5Console } from '../../../framework/h5Console';
import { type MessageClass, MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { GetNumArray, numberPairs, shortNumberByUnit, split } from '../../../framework/utils/text';
import { ItemCountPairBG } from '../../../protocol/benefits';
import { LuckyDrawRollItem } from '../../../protocol/luckyDraw';
import type { TaskParamInfo } from '../../../protocol/tasks';
import { q_officeactive } from '../../config/achieveProtoManager';
import { q_battleroyal_task } from '../../config/battleRoyale/tables';
import { q_god } from '../../config/godTables';
import { q_item } from '../../config/itemTables';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import { q_chaptertask, q_tasktype } from '../../config/tasks/taskTables';
import { q_invited_reward } from '../../config/welfare/wxProtoMgr';
import { warpWords3 } from '../../text/placeholders';
import { Goal, goalValues } from './goalWords';

/** A `plain` one is shown without its state. */
export const TaskKind = { plain: -1, achievement: 2, invitation: 3, chapter: 4, battleRoyale: 6 } as const;
/**
 * The order of the numbers matters: TaskNode treats a status above claimable as one whose reward
 * has been given, so last and over must stay above it and running below.
 */
export const TaskStatus = {
  waiting: 0,
  levelTooLow: 1,
  running: 50,
  claimable: 100,
  last: 200,
  over: 1000,
} as const;
/** The script of the server that pays a task. */
export const AWARD_SCRIPT = { id: 500, method: 'getAward' } as const;

/** The global value that lists the goals which some channels hide. */
const SHIELDED_GOALS = 1600002;
/**
 * Kinds of goal whose running tasks show no count; stateText is then empty and taskDesp gives the
 * goal alone.
 */
const WITHOUT_PROGRESS = [19, 46, 69, 80, 82, 84, 85, 86];
const BY_NUMBER = 1;
const GOD = 1;
const [RED, GREEN] = ['#FF0000', '#00FF00'];

/** A task as the server reports it, with what its rows say. */
export class TaskData {
  /**
   * Holds the reported values by key; the value under key 0 is the one copied to param.
   */
  readonly params = new Map<number, number>();
  /** How far it has come. */
  param = 0;
  /**
   * The defaults from here on stay in place when the type has no table or the id no row. A weekly
   * task starts that way and gets its goal from setGoal afterwards.
   */
  q_activetype = 0;
  q_value = '';
  q_reward = '';
  q_reward_god = '';
  q_chapter = 0;
  /** 1 when "go" follows the link. */
  q_skip = 1;
  q_descrption = '';
  q_sort = 0;
  q_link = '';
  /** 1 when it may be pinned, and when it is. */
  top = 0;
  /**
   * TaskNode.achieveTasks writes this anew for the listed achievements at each read, so a value
   * set elsewhere doesn't last.
   */
  nowTop = 0;
  /** Whether it is listed, and counts for red points. */
  activityShow = true;

  constructor(
    readonly modelId: number,
    readonly type: number,
    public status: number,
    params?: readonly TaskParamInfo[],
  ) {
    this.updataParams(params);
    // Without a row the source is undefined, which Object.assign skips. This must run before
    // setGoal, which is given the kind and value copied here.
    Object.assign(this, fromRowOf(type, modelId));
    this.setGoal(this.q_activetype, this.q_value);
  }

  /**
   * Also called from outside for weekly tasks, whose table the constructor doesn't read. For a
   * kind without a row, kind and value are still stored but the description keeps its former text;
   * if that is empty, taskDesp shows the task's id in red instead.
   */
  setGoal(kind: number, value: string): void {
    this.q_activetype = kind;
    this.q_value = value;
    const goal = q_tasktype.find(kind);
    if (!goal) return;
    this.q_descrption = ModeTextProtoManager.Instance.get_q_tasktype_desc(goal.q_descrption);
    this.q_sort = goal.q_sort;
    this.q_link = goal.q_link;
  }

  /**
   * An empty or absent list changes nothing, so a report of the status alone keeps the progress.
   * Otherwise the entries are merged, and a key that isn't sent this time keeps its older value.
   */
  updataParams(params: readonly TaskParamInfo[] = []): void {
    if (!params.length) return;
    for (const { key, value } of params) this.params.set(key, value);
    this.param = this.params.get(0) ?? 0;
  }

  /** Those for the player's job. */
  get rewardItem(): ItemCountPairBG[] {
    // The third number of an entry is a job, and an entry with 0 or none is for everyone. For a
    // player of job 2, [10, 1, 2] and [11, 1] are kept and [12, 1, 3] is dropped.
    return numberPairs(this.q_reward)
      .filter(([, , job]) => !job || job === services.data.CharactorInfo.job)
      .map(([itemId, itemCount]) => new ItemCountPairBG({ itemId, itemCount }));
  }

  get rewardGod(): LuckyDrawRollItem[] {
    return GetNumArray(this.q_reward_god).map(
      id => new LuckyDrawRollItem({ type: GOD, id, num: 1, star: q_god.find(id)?.q_initStar }),
    );
  }

  /**
   * Claimable ranks 0, over 2 and the rest 1, so a task with status last stands among the running
   * ones.
   */
  get sortByStatus(): number {
    return this.status === TaskStatus.claimable ? 0 : this.status === TaskStatus.over ? 2 : 1;
  }

  /** What it asks for, and how it stands. */
  get taskDesp(): string {
    const goal = this.q_descrption
      ? warpWords3(this.q_descrption, goalValues(this.q_activetype, this.q_value), BY_NUMBER)
      : inColor(RED, `${lang('102023')} ${this.modelId}`);
    const state = this.type === TaskKind.plain ? '' : this.stateText();
    return state ? `${goal}（${state}）` : goal;
  }

  get taskReward(): string {
    const { EquiptColor } = GlobalConst;
    // Each part ends in a blank, which keeps the parts apart when they are joined. An item or god
    // without a row adds an empty text.
    const items = this.rewardItem.map(({ itemId, itemCount }) => {
      const item = q_item.find(itemId);
      return item
        ? `${inColor(EquiptColor[item.q_quality], item.q_name)} x${shortNumberByUnit(itemCount)} `
        : '';
    });
    const gods = this.rewardGod.map(({ id }) => {
      const god = q_god.find(id);
      return god ? `${inColor(EquiptColor[god.q_initQuality], god.q_name)} x1 ` : '';
    });
    return [...items, ...gods].join('');
  }

  get showProgress(): boolean {
    return !WITHOUT_PROGRESS.includes(this.q_activetype);
  }

  _isOneProcess(): boolean {
    return this.q_activetype === Goal.starZone || this.q_activetype === Goal.oneStep;
  }

  /**
   * For a value of "5,30" kind 90 has the target 30 and any other kind 5. A missing part gives an
   * empty text.
   */
  _getTargetValue(): string {
    return split(this.q_value, ',')[this.q_activetype === Goal.secondValue ? 1 : 0] ?? '';
  }

  /** Does what its button does. A claim tells `callback` the first reply of these classes. */
  onTaskClickHandler(
    owner?: object | null,
    callback?: (reply: object) => void,
    ...replies: MessageClass[]
  ): void {
    switch (this.status) {
      case TaskStatus.levelTooLow:
        services.openLink('Tips_80119_1');
        break;
      case TaskStatus.running:
        // Battle royale tasks get q_skip 0 from fromRowOf, so a click on a running one does
        // nothing.
        if (this.q_skip === 1) this.go();
        break;
      case TaskStatus.claimable: {
        const { msg } = new CommonScriptMsg(AWARD_SCRIPT.id, AWARD_SCRIPT.method, this.type, this.modelId);
        // With a callback the message goes out through askServer, and the reply is handed on with
        // owner as `this`. Without one it is just sent, and the reply classes are ignored.
        if (callback) askServer(this, msg, replies, reply => callback.call(owner, reply));
        else MsgDispatcher.Instance.sendNetData(msg);
        break;
      }
      case TaskStatus.waiting:
        H5Console.error('任务未激活');
        break;
      case TaskStatus.last:
        H5Console.error('任务已完成，无法领取下个任务');
        break;
      case TaskStatus.over:
        H5Console.error('任务已结束');
        break;
    }
  }

  private go(): void {
    services.openLink(this.q_link, this.type === TaskKind.plain ? PageUIType.achievements : undefined);
    if (this.q_activetype === Goal.stage || this.q_activetype === Goal.laterStage)
      services.windows.pointAtBoss();
  }

  private stateText(): string {
    switch (this.status) {
      case TaskStatus.waiting:
        return inColor(RED, lang('notrigger'));
      case TaskStatus.levelTooLow:
        return inColor(RED, lang('rolelvllack'));
      case TaskStatus.running:
        // Has to come before the count: the value of a star zone goal is the id of a zone and no
        // amount, so it can't stand as the target. Such a task shows 0/1 while it runs.
        if (this._isOneProcess()) return `${inColor(GREEN, 0)}/1`;
        return this.showProgress ? `${inColor(GREEN, this.param)}/${this._getTargetValue()}` : '';
      case TaskStatus.claimable:
        return inColor(GREEN, lang('102021'));
      case TaskStatus.last:
      case TaskStatus.over:
        return inColor(GREEN, lang('102022'));
      default:
        return '';
    }
  }
}

/**
 * Picks the table by the task's type and renames its columns to the fields of TaskData. The keys
 * must match those fields, since the constructor copies them by name. A type without a table gives
 * undefined, as does an id without a row.
 */
function fromRowOf(kind: number, id: number): Partial<TaskData> | undefined {
  if (kind === TaskKind.achievement) {
    const row = q_officeactive.find(id);
    if (!row) return undefined;
    const { q_activetype, q_value, q_reward, q_reward_god } = row;
    const isShielded =
      services.data.FuncOpenData.isZRShield &&
      GetNumArray(services.globalValue(SHIELDED_GOALS)).includes(q_activetype);
    // A goal on the shielded list is hidden only while isZRShield is on; a q_active_show other
    // than 1 hides the achievement regardless. TaskNode leaves hidden ones out of its list and its
    // red point count.
    const activityShow = !isShielded && Number(row.q_active_show) === 1;
    return { q_activetype, q_value, q_reward, q_reward_god, top: Number(row.q_reward_top), activityShow };
  }
  if (kind === TaskKind.invitation) {
    const row = q_invited_reward.find(id);
    return row && { q_activetype: row.q_task_type, q_value: row.q_value, q_reward: row.q_reward };
  }
  if (kind === TaskKind.chapter) {
    const row = q_chaptertask.find(id);
    if (!row) return undefined;
    const { q_activetype, q_value, q_reward, q_reward_god, q_chapter } = row;
    return { q_activetype, q_value, q_reward, q_reward_god, q_chapter };
  }
  const row = kind === TaskKind.battleRoyale ? q_battleroyal_task.find(id) : undefined;
  // The amount becomes text because goals are held as text, to be split at commas.
  return row && { q_activetype: row.q_type, q_value: String(row.q_num), q_skip: 0, q_reward: row.q_awards };
}
