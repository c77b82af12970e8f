import { GetNumArray } from '../../../framework/utils/text';
import type * as wire from '../../../protocol/campWar';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import {
  type CampTaskRow,
  q_camparena_node,
  q_camparena_task,
  q_camparena_timetable,
} from '../../config/campWar/campArenaProtoMgr';
import { campMatchWindow, campPeriodWindow, scheduleEntry, secondsLeft, WeekClock } from '../schedule';
import { CampEvents } from './campEvents';
import { CampCity, CampInfo, type CampLog, type ReviveGod } from './campRecords';

export const Period = { none: 0, gathering: 1, war: 2, finalBattle: 3 } as const;

export interface CampTask {
  readonly id: number;
  readonly info: CampTaskRow;
  progress: number;
  /** 1 once claimed */
  rewardState: number;
}

const CAMPS = [1, 2, 3];
const PERIODS = 3;

/** All that the client knows of the camp war. Times are seconds. */
export class CampArenaModel extends CampEvents {
  readonly scheduleList = q_camparena_timetable
    .values()
    .toSorted((a, b) => a.q_id - b.q_id)
    .map(scheduleEntry);
  readonly clock = new WeekClock(() => this.scheduleList[0]?.startTime.offset ?? 0);
  readonly campInfos = CAMPS.map(camp => new CampInfo(camp));
  readonly nodeDict = new Map<number, CampCity>();

  /** 0 while the war is held. */
  status = 0;
  zoneId = 0;
  period: number = Period.none;
  matchStartTime = 0;
  matchEndTime = 0;
  matchCDTime = 0;
  periodStartTime = 0;
  periodEndTime = 0;
  periodCDTime = 0;

  /** 1 while the box of the defence holds something. */
  boxState = 0;
  fightCount = 0;
  counterattackBuff = 0;
  /** How often energy may still be bought today, once the server has told. */
  leftPhysicalCnt?: number;
  /** How often the player has come while these guards are out. */
  enterCnt = 0;
  guardInfos: readonly wire.CrossSvsGuardCityInfo[] = [];
  /** Counts by kind. */
  redPoint: Record<number, number> = {};
  activityTasks: CampTask[] = q_camparena_task
    .values()
    .map(info => ({ id: info.q_id, info, progress: 0, rewardState: 0 }));
  logList: CampLog[] = [];

  // the player's gods
  allEncampTeams: readonly wire.CrossSvsGodTroop[] = [];
  atkTeamInfo: SglZoneAbilityBean[] = [];
  defTeamInfo: SglZoneAbilityBean[] = [];
  reviveAtkGods: readonly ReviveGod[] = [];
  reviveDefGods: readonly ReviveGod[] = [];
  readonly godsEnergy = new Map<bigint, number>();

  constructor() {
    super();
    for (const row of q_camparena_node.values()) {
      const city = new CampCity(row);
      this.nodeDict.set(city.id, city);
      this.campInfos[city.camp - 1]?.nodes.push(city);
    }
    for (const city of this.nodeDict.values()) {
      const neighbours = new Set(GetNumArray(city.row.q_connect));
      city.links.push(...[...neighbours].flatMap(id => this.nodeDict.get(id) ?? []));
    }
  }

  get crossServerTime(): number {
    return this.clock.now;
  }

  /** `start` is what the server says; 0 leaves it to the timetable. */
  setMatch(start: number): void {
    if (this.scheduleList.length < PERIODS) return;
    const match = campMatchWindow(this.scheduleList, this.clock, start);
    this.matchStartTime = match.start;
    this.matchEndTime = match.end;
  }

  updateTimes(): void {
    const { clock, matchStartTime: start, matchEndTime: end } = this;
    const window = campPeriodWindow(this.scheduleList, clock, this.period, { start, end });
    if (window) {
      this.periodStartTime = window.start;
      this.periodEndTime = window.end;
    }
    this.periodCDTime = secondsLeft({ start: this.periodStartTime, end: this.periodEndTime }, clock);
    this.matchCDTime = Math.max((clock.now < start ? start : end) - clock.now, 0);
  }
}
