/*
 * Plays the task dialogs in a headless client: a test logs in an account, taps parts by name or
 * label, and compares what is shown with the shared task node. Where play alone doesn't lead to a
 * state, server messages are delivered by hand through tell. The services are global, so each test
 * starts with startAfresh, directly or through veteran. The waits give delayed redraws and effects
 * time to run before anything is checked.
 */
import { expect, test, vi } from 'vitest';
import { levelOfFunction } from '../../../../sandbox/content/functions';
import { boxOfTale } from '../../../../sandbox/content/tasks';
import { pay } from '../../../../sandbox/game/wallet';
import { outside, type Player, play, startAfresh } from '../../../../test/headless';
import { isOpen } from '../../../../test/stories';
import { closeDialogByType } from '../../../core/dialogs';
import { orders } from '../../../core/orders';
import { q_officeactive } from '../../../data/config/achieveProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { TaskData, TaskKind, TaskStatus } from '../../../data/nodes/tasks/taskData';
import { chat_link_Click } from '../../../data/text/chatLinks';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { DAY, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import { ReqDailyActivitySimpleInfoMsg, ResActiveProgressUpdatedMsg } from '../../../protocol/dailyActivity';
import { FuncOpenInfo, ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ResChapterTaskInfoMsg,
  ResChapterTaskRewardMsg,
  ResTaskInfosMsg,
  ResWeekTasksMsg,
  TaskInfo,
  TaskParamInfo,
} from '../../../protocol/tasks';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { untilReset } from './daily';
import { goToTarget } from './dailyTargets';
import type { TaskLine } from './taskLines';

/**
 * Functions and not constants, so that services.data is read at the moment of the check and not
 * when the module loads.
 */
const tasks = () => services.data.taskNode;
const points = () => services.data.PlayerNewActiveLevelDataNode.getData();
/**
 * Delivers a server message straight to the client, without a request before it.
 */
const tell = (message: { _id: number }) => orders.deliver(message);

function veteran() {
  startAfresh();
  return play({ account: 'veteran' });
}

test('daily tasks earn points and boxes, and a new day resets the open dialog', async () => {
  const player = await veteran();
  expect(services.data.RPData.hasRP(230)).toBe(true);
  await player.taps('Tasks', 'Claim', 'Claim', 'box1');
  expect(points()).toBe(80);
  // The second entry is box1, taken just now and therefore 3. Those with 2 wait to be claimed, and
  // the last, with 1, is still out of reach at 80 points.
  expect(tasks().dailyRewardList.map(box => box.rewardsState)).toEqual([2, 3, 2, 2, 1]);
  // The tip of the claim has to go before the next tap. The box is taken by now, so this tap is
  // expected to open the dialog of its contents.
  await player.taps('closeTip', 'box1');
  expect(isOpen(Type.GetRewards)).toBe(true);

  // The dialog stays open while the day changes, so both the data and the number on screen have to
  // follow without a new opening.
  await player.press('A day later');
  await player.wait(500);
  expect([
    points(),
    tasks()
      .activityList.map(task => task.rewardsState)
      .slice(0, 2),
  ]).toEqual([0, [2, 1]]);
  expect(player.find('ActivityNum')).toMatchObject({ text: '0' });
});

test('a claimed task stays where it is until the dialog is opened anew', async () => {
  const player = await veteran();
  // Keys are compared and not texts, since a taken daily task loses the count in its description
  // but keeps its key.
  const rows = () => (player.find('list_out') as List).items.map(line => (line as TaskLine).key);
  await player.taps('Tasks');
  const before = rows();
  await player.taps('Claim');
  await player.wait(500);
  expect(rows()).toEqual(before);
  await player.taps('closeBtn', 'Tasks');
  // The claimed row was the second, before[1]; only the new opening moves it to the end.
  expect(rows().at(-1)).toBe(before[1]);
});

test('a box tells what a running activity adds to it, though the player has never looked at that', async () => {
  const player = await veteran();
  await player.taps('Tasks', 'box4');
  // The goods are written as "itemId,itemCount", so the rewards are put into the same form before
  // they are compared. The last box in the list is the one tapped as box4.
  const [{ goods }, last] = [boxOfTale, tasks().dailyRewardList.at(-1)!];
  expect(last.rewards.map(({ itemId, itemCount }) => `${itemId},${itemCount}`)).toContain(goods);
  expect(isOpen(Type.GetRewards)).toBe(true);
});

/** When, in the time that follows, a row can't be seen or tapped, or no time seems to be left. */
async function whenHidden(player: Player, time: number): Promise<number[]> {
  const list = player.find('list_out')!;
  const hidden: number[] = [];
  // Looks every 50 ms and notes the time at which the step began, so an empty result means that no
  // look found a fading row or a countdown at zero. What comes and goes between two looks isn't
  // noticed.
  for (let passed = 0; passed < time; passed += 50) {
    await player.wait(50);
    if (list.children.some(row => row.alpha < 1) || player.text().includes('00:00')) hidden.push(passed);
  }
  return hidden;
}

test('after a lost connection no row of the open dialog comes in anew, and the week still has its end', async () => {
  const player = await veteran();
  await player.taps('Tasks', 'tag_week');
  // The first slide of the rows has to be over, or its fading would be taken for a new one.
  await player.wait(2 * SECOND);
  player.loseConnection();
  expect(await whenHidden(player, 8 * SECOND)).toEqual([]);
});

test('the open dialog asks for the tasks of the new day when that has begun, not in its last second', async () => {
  const player = await veteran();
  const { world } = outside;
  const sinceMidnight = () => world.now() % DAY;
  // Moves the clock to four seconds before midnight; from 10:00:00 that is 13:59:56 ahead.
  world.moveClock(DAY - sinceMidnight() - 4 * SECOND);
  await player.press('A day later');
  await player.taps('Tasks');
  // Called only for its effect: it takes what the opening has asked off the record, so that the
  // next line waits for a new question.
  player.sent(ReqDailyActivitySimpleInfoMsg);
  await player.until(() => player.sent(ReqDailyActivitySimpleInfoMsg).length, 'the question');
  // Just before midnight the remainder is nearly a whole DAY, so a question that comes one second
  // too early fails here as well as one that comes too late.
  expect(sinceMidnight()).toBeLessThan(5 * SECOND);
});

test('"go" leads to the task, and the dialog comes back, also to who has been in the shop from there', async () => {
  const player = await veteran();
  await player.taps('Tasks');
  // The callback closes the dialog, as the dialog itself would on the way to the target.
  goToTarget(42, 0, () => services.sendUIMsg(UIMsgType.closeDialog, Type.Daily));
  await player.wait(1000);
  expect([isOpen(Type.Daily), services.uiSystem.hasOpeningPage(PageUIType.soulFerry)]).toEqual([false, true]);
  openPage(PageUIType.shop);
  await player.wait(1000);
  // The shop lies over the page that "go" opened. The first leaving brings that page back, and
  // only the second brings back the tasks.
  await player.taps('LeavePageBox');
  expect(services.uiSystem.hasOpeningPage(PageUIType.soulFerry)).toBe(true);
  await player.taps('LeavePageBox');
  expect(isOpen(Type.Daily)).toBe(true);
});

// A row holds the name for the title, the target that is followed, and what the player does there
// to go on.
test.each([
  ['the tributes', 22, (player: Player) => player.taps('30', 'Buy diamonds')],
  ['the chat', -3, async () => chat_link_Click('Panel_127')],
])(
  'who goes on from %s to buy diamonds sees their page, and not his tasks over it',
  async (_, target, goOn) => {
    const player = await veteran();
    // Pays away exactly the diamonds that he has, so that he is left with none before he goes on.
    outside.world.act(player.record, turn => pay(turn, `-2,${services.data.CharactorInfo.diamond}`));
    await player.taps('Tasks');
    goToTarget(target, 0, () => closeDialogByType(Type.Daily));
    await player.wait(1000);
    await goOn(player);
    await player.wait(2000);
    // Here the tasks must stay closed, unlike after a plain return, because the player has moved
    // on to another page.
    expect([isOpen(Type.Daily), services.uiSystem.hasOpeningPage(PageUIType.vip)]).toEqual([false, true]);
  },
);

test('the week and the achievements are claimed; a hero comes as from a draw', async () => {
  const player = await veteran();
  await player.taps('Tasks', 'tag_week', 'Claim', 'box0');
  // The claimed task brings the week to 25 points, which is enough for the first box; its state 3
  // says that it has been taken.
  expect([tasks().activeVal, tasks().activeLevelRewardList[0].rewardsState]).toEqual([25, 3]);
  expect(services.data.RPData.hasRP(430)).toBe(false);

  // The pinned achievement is expected first in its list, and ready to be claimed.
  const [pinned] = tasks().achieveTasks[1];
  expect([pinned.nowTop, pinned.status]).toEqual([1, TaskStatus.claimable]);
  expect(pinned.rewardGod).toMatchObject([{ star: 5 }]);
  // The same handler that entryLine puts behind claim, called without a tap on the row.
  pinned.onTaskClickHandler();
  await player.until(() => isOpen(Type.DrawResultDlg), 'the hero');
  // Once claimed, it must give up its pin.
  expect(tasks().achieveTasks[1].filter(task => task.nowTop)).toEqual([]);
});

test('on a slow line nobody reads that he has no points of the week before the server has told them', async () => {
  startAfresh();
  // Holds back this one message until release is called, while the others arrive as usual. It is
  // set before play, so that the message is already held during the login.
  outside.isLate = id => id === ResWeekTasksMsg.id;
  const player = await play({ account: 'veteran' });
  openDialog(Type.Daily, 1);
  await player.wait(SECOND);
  // Tells for the number of points, the first box and the countdown whether each is on screen. All
  // three depend on the late message, so they have to appear together.
  const shown = () =>
    ['ActivityNum', 'box0'].map(part => !!player.find(part)).concat(player.text().includes('New tasks in'));
  expect(shown()).toEqual([false, false, false]);
  outside.release();
  await player.wait(SECOND);
  expect(shown()).toEqual([true, true, true]);
});

test('a chapter pays when all its tasks are claimed, and the next begins', async () => {
  startAfresh();
  const player = await play({ account: 'tess' });
  await player.receive('-4,20000');
  await player.wait(3000);
  // Two of the four tasks can be claimed and none is over yet, so the chapter's own reward doesn't
  // count here.
  expect(tasks().chapterTaskParams).toEqual({ rpCount: 2, overCount: 0, totalCount: 4 });

  // Those that the server no longer reports are over.
  const over = tasks().ChapterTasks.map(({ modelId, type }) => new TaskInfo({ modelId, type, status: 200 }));
  tell(new ResTaskInfosMsg({ tasks: over }));
  // With 4 of 4 over, the one thing left to claim is the reward of the chapter itself.
  expect(tasks().chapterTaskParams).toEqual({ rpCount: 1, overCount: 4, totalCount: 4 });
  // One task falls back, so 3 of 4 are over, and the chapter's reward must no longer count as
  // claimable.
  tell(new ResTaskInfosMsg({ tasks: [new TaskInfo({ ...over[0], status: TaskStatus.levelTooLow })] }));
  expect(tasks().chapterTaskParams).toEqual({ rpCount: 0, overCount: 3, totalCount: 4 });
  tell(new ResTaskInfosMsg({ tasks: over }));
  // The same message means two things: with the current chapter's id it marks the reward as taken,
  // and with the next id, further down, it moves on to that chapter with state 0.
  tell(new ResChapterTaskRewardMsg({ chapterId: 1 }));
  expect([tasks().chapterState, services.data.RPData.hasRP(4001)]).toEqual([1, false]);
  tell(new ResChapterTaskRewardMsg({ chapterId: 2 }));
  expect([tasks().ChapterId, tasks().chapterState]).toEqual([2, 0]);
});

test('who comes back after the last task of a chapter can still claim its reward', async () => {
  await veteran();
  // Tells the player and the chapter as at a login, but no tasks yet.
  tell(new ResMyPlayerInfoMsg(services.data.CharactorAllInfo));
  tell(new ResChapterTaskInfoMsg({ chapterId: 1 }));
  // A chapter without known tasks mustn't pass for a finished one, or its reward would be offered
  // too early.
  expect(tasks().chapterTaskParams.rpCount, 'before the tasks are told').toBe(0);
  const type = TaskKind.achievement;
  // One achievement is enough: the tasks have now been told, and none of the chapter's is among
  // them, so all four count as over.
  tell(new ResTaskInfosMsg({ tasks: [new TaskInfo({ type, modelId: q_officeactive.keys()[0] })] }));
  expect(tasks().chapterTaskParams).toEqual({ rpCount: 1, overCount: 4, totalCount: 4 });
  expect(services.data.RPData.hasRP(4001)).toBe(true);
});

test("the chapter's dialog claims a task, and keeps its own reward until all are done", async () => {
  const player = await veteran();
  openDialog(Type.ChapterTaskDialog);
  // Lets the rows finish their first slide, which whenHidden would otherwise report.
  await player.wait(2 * SECOND);
  await player.tap('Button_Get');
  // The claim changes the list of the open dialog, and still no row may fade in again.
  expect(await whenHidden(player, 2 * SECOND)).toEqual([]);
  expect(player.text()).toContain('2/5');
  // A tap on the chapter's reward before its time must neither fail nor change the state.
  await expect(player.tap('n2')).resolves.toBeUndefined();
  expect(tasks().chapterState).toBe(0);
  // A new login tells of the player first, and of his tasks when it likes.
  tell(new ResMyPlayerInfoMsg(services.data.CharactorAllInfo));
  // The player's message alone, without tasks, mustn't wipe the progress that is shown.
  await player.wait(SECOND);
  expect(player.text()).toContain('2/5');
});

test('a goal whose place is still closed says when it opens, unless the server opens it before', async () => {
  startAfresh();
  const player = await play({ account: 'tess' });
  openDialog(Type.Daily, 2);
  await player.wait(500);
  // The row with the closed place is expected at the end of the list, so it is scrolled into view
  // first.
  (player.find('list_out') as List).scrollPane.scrollToEnd();
  // The label is worded as drawLine does it, but with the level from the sandbox's own table, so
  // the client's lookup is really put to the test.
  const [arena, level] = [155, lang('funcopen_3', levelOfFunction(155))];
  expect(player.text()).toContain(level);
  tell(new ResFuncOpenUpdateListMsg({ updateList: [new FuncOpenInfo({ nFuncId: arena, nState: 1 })] }));
  services.data.onTaskChange.dispatch();
  // The open dialog doesn't redraw within the dispatch but a short delay later.
  await player.wait(500);
  expect(player.text()).not.toContain(level);
});

test('progress makes a task claimable, but never again', async () => {
  await veteran();
  const [taken, running] = [3101, 3103];
  // Both tasks get 12 of 10. The running one turns from open to claimable, 2, while the taken one
  // has to stay at 3.
  for (const activityId of [taken, running])
    tell(new ResActiveProgressUpdatedMsg({ activityId, newProgress: { value: 12, maxValue: 10 } as never }));
  const stateOf = (id: number) => tasks().activityTasks.find(task => task.activityId === id)?.rewardsState;
  expect([stateOf(taken), stateOf(running)]).toEqual([3, 2]);
});

test('how tasks are worded', async () => {
  await veteran();
  const worded = (goal: number, value: string, status: number, kind: number = TaskKind.achievement) => {
    // The parameter under key 0 is the progress: its 7 comes back in "7/20".
    const task = new TaskData(1, kind, status, [new TaskParamInfo({ key: 0, value: 7 })]);
    task.setGoal(goal, value);
    // Used only when the goal brings no description of its own; its two slots show how values are
    // filled in.
    task.q_descrption ||= '{0} and {1}';
    return task.taskDesp.replace(/\[\/?color[^\]]*\]/g, '');
  };
  // "20010" is read as stage 2-10, while "99" stays a plain number. "5,20" fills both slots, and
  // its 20 is also the target of the count; "3" fills one and leaves {1} standing. Statuses 100
  // and 1000 replace the count with "done" and "claimed".
  expect([
    worded(19, '20010', 50),
    worded(19, '99', 100),
    worded(90, '5,20', 50),
    worded(22, '3', 50),
    worded(80, '1', 1000),
    worded(1, '10', 1, TaskKind.plain),
  ]).toEqual([
    'Pass stage 2-10',
    'Pass stage 99（done）',
    '5 and 20（7/20）',
    '3 and {1}（0/1）',
    'Earn all stars of "The First Steps"（claimed）',
    'Reach level 10',
  ]);
  // Neither a config row nor parameters exist for this task, and it must still get a text.
  expect(new TaskData(77, 5, 0).taskDesp).toContain('Unknown task 77');
  // Words a goal from its config row alone, so the texts carry no count and no state.
  const inTips = (goal: number) =>
    tasks().getTaskDesc(q_officeactive.values().find(row => row.q_activetype === goal)!);
  expect([1, 19, 80].map(inTips)).toEqual([
    'Reach level 10',
    'Pass stage 2-10',
    'Earn all stars of "The First Steps"',
  ]);
  // A fixed template makes the check depend only on the order of filling: 5 goes into {0} and 20
  // into {1}. The manager is a shared instance, so the method is restored right after.
  const template = vi.spyOn(ModeTextProtoManager.Instance, 'get_q_tasktype_desc');
  template.mockReturnValue('Raise {0} heroes to level {1}');
  expect(tasks().getTaskDesc({ q_activetype: 4, q_value: '5,20' })).toBe('Raise 5 heroes to level 20');
  template.mockRestore();

  // untilReset takes the time from GameUtils.ServerTime, which is therefore set before each call.
  const untilResetAt = (serverTime: number) => {
    GameUtils.ServerTime = serverTime;
    return untilReset();
  };
  // Midnight on the server's clock, in UTC milliseconds; tzOffset is in seconds, hence the factor.
  const midnight = Date.UTC(2024, 5, 2) - GameUtils.tzOffset * 1000;
  // One second before midnight 1000 ms are left. At midnight itself it is a full day, 86,400,000
  // ms, and not 0.
  expect([untilResetAt(midnight - 1000), untilResetAt(midnight)]).toEqual([1000, 86_400_000]);
});
