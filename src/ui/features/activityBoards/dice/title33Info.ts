/*
 * Turns the activity's widgets and missions into the fields that the dice board and its dialogs
 * read, and sends the two kinds of throw. The activity id must be set before the missions are
 * read, as they are looked up by it. The fields are overwritten in place on each fill, so whoever
 * holds the object sees the new values. Neither request changes the counts here; they change with
 * the next fill.
 */
import { askServer } from '../../../../core/orders';
import { type ActItem, getBodyMissions, parseItem } from '../../../../data/nodes/activities/activityRecords';
import { numberAt, paramsAt, textAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import type { WidgetInfo } from '../../../../protocol/activities';
import {
  ReqMonopolyChooseDiceMsg,
  ReqMonopolyThrowDiceMsg,
  ResMonopolyThrowDiceMsg,
} from '../../../../protocol/monopoly';
import { isReady, TowerRankMission, TowerTask } from '../missions';
import { Title33Scene } from './title33Scene';

/**
 * The position of each value among the activity's widgets. Where two values are named, they are
 * parameters 0 and 1 of the same widget.
 */
const Own = {
  picture: 0,
  time: 1,
  /** Reached, goal. */
  progress: 2,
  /** Ordinary throws, throws with a chosen face. */
  throws: 3,
  /** 1 when there is one, its key. */
  ranking: 4,
  /** The board, the piece's cell. */
  place: 5,
  /** Each is "key,item,count". */
  items: 6,
  taskPicture: 7,
} as const;
const Mission = { task: 2135, band: 2136 } as const;

/** What the server says of a dice board. */
export class Title33Info {
  /** Raised with the object after each fill. */
  static readonly UPDATE_TITLE33INFO_MSG = 'UPDATE_TITLE33INFO_MSG';

  activityID = 0n;
  bgUrl = '';
  taskBg = '';
  time?: WidgetInfo;
  /**
   * The goal starts at 1, so the progress has no zero as its divisor before the first fill.
   */
  process = { curProcess: 0, maxProcess: 1 };
  diceCount = 0;
  ctrlDiceCount = 0;
  isOpenRank = 0;
  rankKey = '';
  mapId = 0;
  posId = 0;
  /** By the parameter of an event. */
  itemDic = new Map<number, ActItem>();
  tasks: readonly TowerTask[] = [];
  bands: readonly TowerRankMission[] = [];

  setActivityId(activityId: bigint): void {
    this.activityID = activityId;
  }

  setTitleInfo(widgets: readonly WidgetInfo[]): void {
    const numbers = (ctrlIndex: number) => [0, 1].map(param => numberAt(widgets, ctrlIndex, param));
    this.bgUrl = textAt(widgets, Own.picture);
    this.taskBg = textAt(widgets, Own.taskPicture);
    this.time = widgetAt(widgets, Own.time);
    [this.process.curProcess, this.process.maxProcess] = numbers(Own.progress);
    [this.diceCount, this.ctrlDiceCount] = numbers(Own.throws);
    [this.mapId, this.posId] = numbers(Own.place);
    this.isOpenRank = numberAt(widgets, Own.ranking);
    this.rankKey = textAt(widgets, Own.ranking, 1);
    // Built anew on each fill, so items that are gone don't linger. If a key comes twice, the
    // later entry wins.
    this.itemDic = new Map(
      paramsAt(widgets, Own.items).map(text => {
        // Cuts off the key and puts the rest together again with commas: "7,1001,5" gives key 7
        // and "1001,5" for parseItem().
        const [key, ...item] = text.split(',');
        return [Number(key), parseItem(item.join())];
      }),
    );
  }

  /**
   * Reads the missions under the stored activity id, so setActivityId() has to come first.
   */
  setBodyInfo(): void {
    this.tasks = getBodyMissions(this.activityID, Mission.task).map(mission => new TowerTask(mission));
    this.bands = getBodyMissions(this.activityID, Mission.band).map(mission => new TowerRankMission(mission));
  }

  hasTaskRp(): boolean {
    return this.tasks.some(task => isReady(task.button));
  }

  reqNomalDice(activityId: bigint, count: number): void {
    throwDice(new ReqMonopolyThrowDiceMsg({ activityId, count }));
  }

  reqChooseDice(activityId: bigint, face: number): void {
    throwDice(new ReqMonopolyChooseDiceMsg({ activityId, face }));
  }
}

/**
 * Both kinds of throw are answered by the same message. The first argument is a new object and not
 * the page, and the handler is static, so the answer can still be told when the page has gone.
 */
const throwDice = (request: ReqMonopolyThrowDiceMsg | ReqMonopolyChooseDiceMsg): void =>
  askServer({}, request, ResMonopolyThrowDiceMsg, Title33Scene.tellIfMissed);
