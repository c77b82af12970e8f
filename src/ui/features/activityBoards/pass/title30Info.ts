/*
 * Reads the state of a pass from widgets and missions, and answers what the page and its dialogs
 * ask about it. The constructor does all the reading: the page's own widgets give the points, the
 * day and the titles, while missions, fetched by type, give levels, claim buttons, offers and
 * tasks. The methods then derive their answers from these fields and change nothing. They rely on
 * `items` being in order of rising points.
 */
import {
  type ActItem,
  getBodyMissions,
  parseItem,
  parseItems,
} from '../../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import {
  buttonAt,
  numberAt,
  paramsAt,
  textAt,
  widgetAt,
} from '../../../../data/nodes/activities/widgetParams';
import type { ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import { isDone, isReady } from '../missions';

/** Raised with the pass after each refresh. */
export const TITLE30_UPDATE = 'TITLE30_UPDATE_MSG';

/**
 * Places among the page's own widgets. In the tables below, `mission` is the type by which
 * missions are fetched, and the other numbers are widget places within a mission of that type.
 */
const Own = {
  picture: 0,
  time: 1,
  /** Title, text. */
  help: 2,
  /** Their item, the player's points, the day. */
  points: 3,
  /** The titles of "buy the pass" and "buy points". */
  buttons: 4,
  /** The button's title, the picture, 1 when they are renewed, the text that says when. */
  tasks: 5,
} as const;
/** `needs` holds the level and its points, `claimed` a flag for each track. */
const Level = { mission: 2130, needs: 1, free: 2, advanced: 3, claimed: 4 } as const;
const Claims = { mission: 2131, free: 1, advanced: 2, all: 3 } as const;
const Advanced = { mission: 2132, button: 1, picture: 2, rewards: 3 } as const;
const Points = { mission: 2133, button: 1, day: 2, goods: 3, price: 4 } as const;
const Task = { mission: 2134, desc: 1, progress: 2, button: 3, rewards: 4, link: 5 } as const;

export const Track = { free: 0, advanced: 1 } as const;

export interface PassReward {
  reward: ActItem;
  /** A `Track`. */
  type: number;
  /** 1 when it is claimed. */
  state: number;
  /**
   * Goes along with a claim to name the level.
   */
  missionIndex: number;
}

export type PassLevel = ReturnType<typeof levelOf>;
export type PassTask = ReturnType<typeof taskOf>;

function levelOf({ index: missionIndex, widgets }: ActivityMissionInfo) {
  // `type` is also the position of the track's flag in the `claimed` widget, so the values of
  // `Track` cannot be changed on their own. All rewards of one track in a level share that flag
  // and so count as claimed together.
  const track = (ctrlIndex: number, type: number): PassReward[] => {
    const state = numberAt(widgets, Level.claimed, type);
    return parseItems(paramsAt(widgets, ctrlIndex)).map(reward => ({ reward, type, state, missionIndex }));
  };
  return {
    level: numberAt(widgets, Level.needs),
    score: numberAt(widgets, Level.needs, 1),
    freeRewards: track(Level.free, Track.free),
    advancedRewards: track(Level.advanced, Track.advanced),
  };
}

/**
 * One widget holds both numbers of the progress, first what is done and then the target.
 */
const taskOf = (mission: ActivityMissionInfo) => ({
  desc: textAt(mission.widgets, Task.desc),
  progress: numberAt(mission.widgets, Task.progress),
  target: numberAt(mission.widgets, Task.progress, 1),
  funcID: numberAt(mission.widgets, Task.link),
  getButton: buttonAt(mission, Task.button),
  rewards: parseItems(paramsAt(mission.widgets, Task.rewards)),
});

/** A pass as it stands at one refresh. */
export class Title30Info {
  readonly bgUrl: string;
  readonly timeWid: WidgetInfo | undefined;
  readonly helpTitle: string;
  readonly helpContent: string;
  readonly itemMid: number;
  readonly score: number;
  readonly day: number;
  readonly btnTxt1: string;
  readonly btnTxt2: string;
  readonly items: readonly PassLevel[];
  readonly freeGetButton: ActButtonInfo | undefined;
  readonly advancedGetButton: ActButtonInfo | undefined;
  readonly oneKeyGetButton: ActButtonInfo | undefined;
  readonly buyAdvanced: { button?: ActButtonInfo; bgUrl: string; rewards: readonly ActItem[] };
  readonly buyScore: { button?: ActButtonInfo; day: number; singleBuyItem: ActItem; cost: ActItem };
  readonly taskInfo: {
    title: string;
    bgUrl: string;
    isTaskReset: boolean;
    resetDesc: string;
    tasks: PassTask[];
  };

  constructor(
    readonly activityId: bigint,
    own: readonly WidgetInfo[],
  ) {
    const missions = (modelType: number) => getBodyMissions(activityId, modelType);
    // One mission of each of these types is used, the first. Where there is none the value is
    // undefined, and the reads below fall back to an empty list of widgets.
    const [claims, advanced, points] = [Claims, Advanced, Points].map(kind => missions(kind.mission).at(0));
    this.bgUrl = textAt(own, Own.picture);
    this.timeWid = widgetAt(own, Own.time);
    [this.helpTitle = '', this.helpContent = ''] = paramsAt(own, Own.help);
    // The values 7, 120 and 3 mean item 7, 120 points and day 3; absent ones become 0.
    [this.itemMid = 0, this.score = 0, this.day = 0] = paramsAt(own, Own.points).map(Number);
    [this.btnTxt1 = '', this.btnTxt2 = ''] = paramsAt(own, Own.buttons);
    this.items = missions(Level.mission).map(levelOf);
    this.freeGetButton = buttonAt(claims, Claims.free);
    this.advancedGetButton = buttonAt(claims, Claims.advanced);
    this.oneKeyGetButton = buttonAt(claims, Claims.all);
    this.buyAdvanced = {
      button: buttonAt(advanced, Advanced.button),
      bgUrl: textAt(advanced?.widgets ?? [], Advanced.picture),
      rewards: parseItems(paramsAt(advanced?.widgets ?? [], Advanced.rewards)),
    };
    this.buyScore = {
      button: buttonAt(points, Points.button),
      day: numberAt(points?.widgets ?? [], Points.day),
      singleBuyItem: parseItem(textAt(points?.widgets ?? [], Points.goods)),
      cost: parseItem(textAt(points?.widgets ?? [], Points.price)),
    };
    // `resets` needs no default, since anything but the text "1" means that the tasks are not
    // renewed.
    const [title = '', bgUrl = '', resets, resetDesc = ''] = paramsAt(own, Own.tasks);
    const tasks = missions(Task.mission).map(taskOf);
    this.taskInfo = { title, bgUrl, isTaskReset: resets === '1', resetDesc, tasks };
  }

  get isBought(): boolean {
    // The state of the purchase button is the record of the purchase; without the button the pass
    // counts as not bought.
    return isDone(this.buyAdvanced.button);
  }

  get isFull(): boolean {
    // The points of the last level fill the pass. Without levels the limit is 0, so any score from
    // 0 up counts as full.
    return this.score >= (this.getLastInfo()?.score ?? 0);
  }

  isReached({ score }: PassLevel): boolean {
    return this.score >= score;
  }

  /** Whether the reward is the player's, claimed or not. */
  isEarned(level: PassLevel, { type }: PassReward): boolean {
    // Points alone earn a free reward; an advanced one also needs the purchase, which then counts
    // for levels reached earlier too.
    return this.isReached(level) && (type === Track.free || this.isBought);
  }

  /** The level that the player works towards; the last when he has all. */
  getCurInfo(): PassLevel | undefined {
    // With levels at 100, 200 and 300 points, a score of 200 gives the level at 300, because equal
    // points already reach a level.
    return this.items.find(level => !this.isReached(level)) ?? this.getLastInfo();
  }

  getCurLevel(): number {
    // In the same case this gives the number of the level at 200. Before the first level is
    // reached it is 0.
    return this.items.findLast(level => this.isReached(level))?.level ?? 0;
  }

  getLastInfo(): PassLevel | undefined {
    return this.items.at(-1);
  }

  /** The first level with something to claim, else the last that is reached. */
  getCanGetIndex(): number {
    const due = this.items.findIndex(level => this.isDue(level));
    // `lastReached` is -1 when no level is reached, so the result is held at 0 to stay a usable
    // row.
    return due >= 0 ? due : Math.max(this.lastReached, 0);
  }

  /** From 0 at the first level to 100 at the last; between two levels it grows with the points. */
  getCurProccess(): number {
    const { items, lastReached } = this;
    // Has to come before the next test: without levels `lastReached` and `items.length - 1` are
    // both -1, which would otherwise count as 100.
    if (lastReached < 0) return 0;
    // Besides the full pass, this keeps the lines below from reading past the last level, and a
    // pass of one level from dividing by 0.
    if (lastReached === items.length - 1) return 100;
    const [from, to] = [items[lastReached].score, items[lastReached + 1].score];
    // Levels stand evenly on the bar, whatever their points. With levels at 100, 200 and 400 and a
    // score of 300, `lastReached` is 1 and the way to the next is half done, so the result is 100
    // × 1.5 / 2 = 75.
    return (100 * (lastReached + (this.score - from) / (to - from))) / (items.length - 1);
  }

  /** As many as fill the pass. */
  getBuyMaxScoreCount(): number {
    const each = Number(this.buyScore.singleBuyItem.num);
    const missing = (this.getLastInfo()?.score ?? 0) - this.score;
    // Rounded up, so the last purchase may go over: 250 missing points at 100 each take 3. Points
    // beyond the last level give 0 and not a negative count, and so does a purchase that brings no
    // points.
    return each > 0 ? Math.max(Math.ceil(missing / each), 0) : 0;
  }

  getOneKeyRp(): boolean {
    // Both the red point and the claim-all press ask this, so they agree on whether there is
    // something to claim.
    return this.items.some(level => this.isDue(level));
  }

  getTaskButtonRp(): boolean {
    return this.taskInfo.tasks.some(task => isReady(task.getButton));
  }

  private get lastReached(): number {
    // -1 when no level is reached, which each caller has to allow for.
    return this.items.findLastIndex(level => this.isReached(level));
  }

  private isDue(level: PassLevel): boolean {
    // One reward that is earned and not claimed is enough. A level whose free rewards are claimed
    // becomes due again once the pass is bought, if it has advanced ones left.
    return [...level.freeRewards, ...level.advancedRewards].some(
      one => !one.state && this.isEarned(level, one),
    );
  }
}
