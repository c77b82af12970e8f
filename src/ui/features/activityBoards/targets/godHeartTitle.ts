/*
 * Draws a page of tabs over several sub-activities, with a day reward on top and a task list
 * below. `draw` reads the day number, picks the mission whose range holds it and hands over to
 * `performDisplay`, which also runs on red point messages and tab changes. That method settles the
 * main tab first, then draws reward, tabs and tasks; the task list settles the sub tab in turn.
 * These steps share `mIndex`, `sIndex`, `today` and `days`, so their order matters.
 */
import { ResPath } from '../../../../core/resPath';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { getGodProto } from '../../../../data/gods/godRules';
import { ButtonState, RewardType } from '../../../../data/nodes/activities/activityKinds';
import { parseItem, parseItems } from '../../../../data/nodes/activities/activityRecords';
import { numberAt, paramsAt, textAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { Message } from '../../../../framework/message';
import { services } from '../../../../framework/services';
import { UIMsgType } from '../../../../framework/uiMsgType';
import { DAY, SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { GetNumArray, split } from '../../../../framework/utils/text';
import { timeAfter } from '../../../../framework/utils/times';
import { type ActivityInfo, type ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { PartDetails } from '../../../common/activities/partDetails';
import { fillList } from '../../../common/activities/rewardIcons';
import { drawTaskButton, type TaskButton } from '../../../common/activities/taskButton';
import { HeroClick, ItemClick, setTap } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { showItem } from '../../../framework/icons/itemIcon';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { link_Click } from '../../../framework/utils/links';
import { SetProcessRect } from '../../../framework/utils/styling';
import { drawRoundBar, fillItemsAndHeroes } from '../parts';

const Own = { picture: 1, tabs: 3, today: 4 } as const;
/** The widgets of the merge activity's missions: there is one for each sub-activity. */
const Day = {
  icon: 1,
  progress: 2,
  firstText: 3,
  reward: 4,
  state: 5,
  secondText: 6,
  from: 7,
  to: 8,
} as const;
const SUB_TABS = 1;
/**
 * Widget indexes within a task. The `button` widget holds the state first and then texts of the
 * form "state_words"; the second parameter of `desc` is the progress.
 */
const Task = { desc: 1, rewards: 2, button: 3, link: 4, tab: 5 } as const;
const CLAIM_TASK = 4;
const HELP = 1043;
const OPENS_IN = 13006;
const FIRST_BACKGROUND = 4;
const TabIconX = { open: 55, locked: 65 } as const;
const Effects = {
  delay: 1000,
  onReward: ['UIEffect_rDebris1', { x: -474, y: -219 }],
  onAnchor: ['UIEffect_rDebris2', { x: -475, y: -230 }],
} as const;

interface GHTagData {
  sort: number;
  title: string;
  /** The sub-activity of a main tab. */
  info?: ActivityInfo;
  rp?: boolean;
}

/** "sort,title;sort,title" */
const tagsOf = (text: string): GHTagData[] =>
  split(text, ';')
    .filter(Boolean)
    .map(entry => {
      // "1,First;2,Second" gives two tags, 1 and 2. An entry without a comma gets an empty title,
      // and text behind a second comma is dropped.
      const [sort, title = ''] = entry.split(',');
      return { sort: Number(sort), title };
    });

/** "type,id" */
function iconOf(text: string): string {
  // An item takes its item icon and a hero the head from its prototype; an unknown hero or another
  // type ends in an empty url.
  const [type, id] = GetNumArray(text);
  if (type === RewardType.item) return itemIconUrl(id);
  const face = type === RewardType.hero && getGodProto(id)?.q_icon;
  return face ? ResPath.get_God_Head(face) : '';
}

const has = ({ widgets }: ActivityMissionInfo, ...ctrlIndexes: number[]) =>
  ctrlIndexes.every(ctrlIndex => widgetAt(widgets, ctrlIndex));

/** Several task activities that open day by day, under the great reward of the present days. */
export class NewActivityTitle_GodHeart extends widget(activityView('title_GodHeart')) {
  private nowDay = 0;
  private days: readonly ActivityMissionInfo[] = [];
  /** Stays while no other range holds the day. */
  private today?: ActivityMissionInfo;
  /** The `sort` of the chosen main tab and sub tab. */
  private mIndex?: number;
  /**
   * Undefined asks `drawTasks` to take the first sub tab of the chosen activity.
   */
  private sIndex?: number;
  private scenes: readonly UI3DScene[] = [];
  private readonly parts = new PartDetails();

  override initLogic() {
    this.click(this.ui.m_n1, () => showHelpDialog(HELP));
    this.scenes = [this.ui.m_n7, this.ui.m_n3].map(node => new UI3DScene(node));
    this.listen(Message.NewActivity_RedPoint, () => this.nextFrame(this.performDisplay));
  }

  override onResize() {
    if (this.View) this.View.y = 0;
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.parts.end();
    for (const scene of this.scenes) scene.clearEffect();
  }

  draw() {
    const { node } = this;
    this.walk({ [Own.picture]: () => this.sendUIMsg(UIMsgType.background, '', { ignoreAnim: true }) });
    // The last argument is a parameter index, not a fallback: the day is the second parameter of
    // the widget.
    this.nowDay = numberAt(this.widgets, Own.today, 1);
    const detail = node.GetActivityInfoByID(this.activityId);
    // Without the details there are no missions to choose from, so they are requested by the merge
    // id, if there is one, and the rest waits for a later `draw`.
    if (!detail) {
      if (node.TargetTaskMergeId) node.ReqActivityInfo(node.TargetTaskMergeId);
      return;
    }
    // Both ends count: a range from 3 to 5 holds the days 3, 4 and 5.
    const holdsToday = ({ widgets }: ActivityMissionInfo) =>
      numberAt(widgets, Day.from) <= this.nowDay && this.nowDay <= numberAt(widgets, Day.to);
    this.days = detail.missions.filter(day => has(day, Day.from));
    // Where ranges overlap, the last mission in the list wins.
    this.today = this.days.findLast(holdsToday) ?? this.today;
    this.performDisplay();
    this.later(Effects.delay, this.showEffects);
  }

  override performDisplay(): void {
    if (!this.View?.isOnStage) return;
    const { node } = this;
    const subs = [...node.TargetSubTasks.values()]
      .filter(({ activityId }) => activityId !== this.activityId)
      .sort((a, b) => a.sort - b.sort);
    // A new round locks the tab that was chosen in the last one.
    if (subs.some(({ sort, lock }) => lock && sort === this.mIndex)) this.mIndex = this.sIndex = undefined;
    // Keeps a choice already made. Otherwise the first open tab by `sort` is taken, or the first
    // one if all are locked: with 1 locked and 2 open it is 2.
    this.mIndex ??= (subs.find(({ lock }) => !lock) ?? subs.at(0))?.sort;
    const mainTags = tagsOf(textAt(this.widgets, Own.tabs)).map(tag => {
      const info = subs.find(({ sort }) => sort === tag.sort);
      return { ...tag, info, rp: node.GetRedPoint(info?.activityId) > 0 };
    });
    this.drawTop();
    this.drawMainTabs(mainTags);
    this.drawTasks(subs.find(({ sort }) => sort === this.mIndex)?.activityId);
    this.onResize();
  }

  // the reward of the present days

  private get isRewardDue(): boolean {
    // Worked out anew at each call, so taps and the delayed effects go by the state at that
    // moment.
    return numberAt(this.today?.widgets ?? [], Day.state) === ButtonState.ready;
  }

  private drawTop(): void {
    const { m_n5: bar, m_n6: picture, m_n7: reward, m_n17, m_n18, m_n19: goal } = this.ui;
    const { today } = this;
    reward.visible = bar.visible = !!today;
    if (!today) return;
    const { widgets, index } = today;
    const { type, itemModelId, num } = parseItem(textAt(widgets, Day.reward));
    picture.url = iconOf(textAt(widgets, Day.icon));
    // An item that is not due hands its tap to `onItemClick`; with other rewards such a tap does
    // nothing.
    if (type === RewardType.item) {
      showItem(reward, itemModelId, num, ItemClick.own);
      setTap(reward, () => {
        if (this.isRewardDue) this.OnMisButtonClick(this.activityId, index, Day.state);
        else this.onItemClick(itemModelId);
      });
    } else {
      godItemUI(reward, { modelId: itemModelId, click: HeroClick.none });
      setTap(reward, () => this.isRewardDue && this.OnMisButtonClick(this.activityId, index, Day.state));
    }
    const [value, max] = [0, 1].map(param => numberAt(widgets, Day.progress, param));
    goal.text = String(max);
    SetProcessRect(bar, value, max);
    this.walk({ [Day.firstText]: this.into(m_n17), [Day.secondText]: this.into(m_n18) }, widgets);
  }

  private showEffects(): void {
    const [onReward, onAnchor] = this.scenes;
    // Clears first, since `draw` may run again while old effects are showing, and they must also
    // go once the reward is no longer due.
    for (const scene of this.scenes) scene.clearEffect();
    if (!this.isRewardDue) return;
    onReward.loadEffectAtSprite(Effects.onReward[0], this.ui.m_n7, Effects.onReward[1]);
    onAnchor.loadEffectAtSprite(Effects.onAnchor[0], this.ui.m_n3, Effects.onAnchor[1]);
  }

  // tabs

  private drawMainTabs(tags: readonly GHTagData[]): void {
    const { m_n0: background, m_n20: bar } = this.ui;
    // Icons go to tabs by position, not by `sort`: the first day with an icon and an end belongs
    // to the first tag. Dropping or adding a day here shifts the icons behind it.
    const icons = this.days
      .filter(day => has(day, Day.icon, Day.to))
      .map(day => textAt(day.widgets, Day.icon));
    const chosen = tags.findIndex(({ sort }) => sort === this.mIndex);
    bar.m_name.text = tags[chosen]?.title ?? '';
    // The third tab, at place 2, gets number 2 + 4 = 6. With no tab chosen the place is -1, which
    // is raised to 0 so that the first background shows.
    background.url = `${ResPath.CommonUIPath}xfxx_bg${Math.max(chosen, 0) + FIRST_BACKGROUND}.jpg`;
    fillList(bar.m_tabUI.m_tabs, tags, (tab, { sort, info, rp }, i) => {
      // A tab is open only if its sub-activity is known and has `lock` 0; a tag without one
      // compares as undefined and counts as locked.
      const isLocked = info?.lock !== 0;
      tab.m_icon.url = iconOf(icons[i] ?? '');
      tab.m_icon.x = isLocked ? TabIconX.locked : TabIconX.open;
      tab.m_lock.selectedIndex = Number(isLocked);
      tab.m_select.selectedIndex = Number(i === chosen);
      tab.m_rp.visible = !!rp;
      // A new main tab clears the sub tab, because sub tab numbers belong to one activity.
      this.click(tab, () => (isLocked ? this.tellOpening(sort) : this.choose(sort, undefined)));
    });
  }

  private tellOpening(sort: number): void {
    const day = this.days.find(({ sortIndex }) => sortIndex === sort);
    if (!day) return;
    // Counts from the start of tomorrow. On day 3, a tab that opens on day 5 lies 5 - 3 - 1 = 1
    // day after that point; one that opens on day 4 adds nothing.
    const tomorrow = GameUtils.ServerTime + SECOND * GameUtils.getToTomorrowCD(0);
    const daysAfter = numberAt(day.widgets, Day.from) - this.nowDay - 1;
    services.showPrompt(OPENS_IN, [timeAfter(tomorrow + DAY * daysAfter)]);
  }

  private choose(main: number | undefined, sub: number | undefined): void {
    // An undefined sub tab stands for the present one here, so a tap on the main tab already open
    // changes nothing and keeps the sub tab.
    if (main === this.mIndex && (sub ?? this.sIndex) === this.sIndex) return;
    this.mIndex = main;
    this.sIndex = sub;
    this.performDisplay();
    this.ui.m_n15.scrollTo(0);
  }

  // tasks

  private drawTasks(subId: bigint | undefined): void {
    const { m_n15: list, m_n21: bar } = this.ui;
    const detail = this.parts.get(subId);
    const tags = tagsOf(textAt(detail?.activityWidgets ?? [], SUB_TABS));
    // Both widgets are required, so a mission without a tab or a button is no row. Without details
    // the result is empty.
    const tasksOf = (sort: number | undefined) =>
      detail?.missions.filter(
        task => has(task, Task.tab, Task.button) && numberAt(task.widgets, Task.tab) === sort,
      ) ?? [];
    // While there are no tags this stays undefined, so a later display can still pick the first
    // one.
    this.sIndex ??= tags.at(0)?.sort;
    bar.m_index.selectedIndex = tags.findIndex(({ sort }) => sort === this.sIndex);
    fillList(bar.m_n4, tags, (tab, { sort, title }) => {
      tab.m_title.text = title;
      tab.m_select.selectedIndex = Number(sort === this.sIndex);
      tab.m_rp.visible = tasksOf(sort).some(
        ({ widgets }) => numberAt(widgets, Task.button) === ButtonState.ready,
      );
      this.click(tab, () => this.choose(this.mIndex, sort));
    });
    fillList(list, tasksOf(this.sIndex), (row, task, i) => {
      this.drawTask(row, task, subId ?? 0n);
      this.roll(row.m_n1, i);
    });
  }

  private drawTask(row: ActivityView<'GodHeartTask'>, task: ActivityMissionInfo, subId: bigint): void {
    const { widgets, index, missionType: target } = task;
    const [desc = '', ...values] = paramsAt(widgets, Task.desc);
    // Cuts from the first opening bracket to the last closing one, line breaks included: "Win
    // (1/3)" becomes "Win ". The progress is drawn by the round bar below.
    const params = [desc.replace(/\(.*\)/s, ''), ...values];
    this.SetText(new WidgetInfo({ ...widgetAt(widgets, Task.desc), params }), row.m_n3);
    drawRoundBar(row.m_n4, numberAt(widgets, Task.desc, 1), target);
    fillItemsAndHeroes(row.m_n1, parseItems(paramsAt(widgets, Task.rewards)));

    const state = numberAt(widgets, Task.button);
    // In state 2, "2_Take" yields "Take". The last match counts, the words end at a second
    // underscore, and no match leaves the title undefined.
    const title = paramsAt(widgets, Task.button).findLast(param => param.startsWith(`${state}_`));
    const words = title?.split('_')[1];
    const claim = () => this.node.ReqMissionDo(subId, index, CLAIM_TASK);
    const link = numberAt(widgets, Task.link);
    const go = () => {
      if (link > 0) link_Click(`Panel_${link}`);
    };
    const buttons: Record<number, TaskButton> = {
      [ButtonState.notYet]: { look: 'go', title: words, tap: go },
      [ButtonState.ready]: { look: 'claim', title: words, tap: claim },
    };
    drawTaskButton(row.m_n2, buttons[state] ?? { look: 'done' });
  }
}
