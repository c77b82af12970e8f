import { q_funcopen } from '../../../src/data/config/qFuncopenProtoManger';
import { InnerState, InnerWidgetType } from '../../../src/data/nodes/activities/innerActivityInfo';
import * as wire from '../../../src/protocol/innerActivities';
import { clashes } from '../../clashes';
import { isPoints, VERSION } from '../../content/innerActivities';
import { badge } from '../badges';
import { on, onEnter, onReport, onSettle, type Turn } from '../handlers';
import { leftOver } from '../leftovers';
import type { Player } from '../player';
import { onDayOver } from '../tasks/deeds';
import { type Goods, sum } from '../wallet';

export interface InnerMission {
  type: number;
  id: number;
  widget: { type: number; state?: number; value?: number; params?: readonly (string | number)[] };
  /** Gives the reward, unless `handOver` does. */
  press?(handOver?: (goods: Goods) => void): void;
  /** Until when it can be claimed. Who has earned it by then gets it by mail. */
  until?: number;
}

/** The stretch of time that an activity is in. */
export interface Round {
  /** The week or the month by which its rows are chosen. */
  number: number;
  day: number;
  /** Milliseconds since 1970. */
  end: number;
}

/** An inner activity says how its missions stand for a player now. What has changed the client is told by itself. */
export interface InnerActivity {
  id: number;
  /** The function whose red point counts the missions that can be claimed. */
  functionId?: number;
  runs(turn: Turn): boolean;
  round(turn: Turn): Round;
  missions(turn: Turn): readonly InnerMission[];
  /** A request that names no mission with a `press`. */
  press?(turn: Turn, request: wire.ReqInnerMissionDoMsg): void;
}

export const innerState = (isEarned: boolean, isTaken: boolean): number => {
  if (isTaken) return InnerState.done;
  return isEarned ? InnerState.ready : InnerState.notYet;
};

/** A mission that is only a number. */
export const counter = (type: number, value: number): InnerMission => ({
  type,
  id: 0,
  widget: { type: InnerWidgetType.progress, value },
});

const all = new Map<number, InnerActivity>();
const told = new WeakMap<Player, { ids: number[]; details: Map<number, wire.InnerActivityDetailInfo> }>();

/** Lets an inner activity run. */
export function innerActivity(added: InnerActivity): void {
  if (all.has(added.id)) clashes.push(`there are two inner activities ${added.id}`);
  all.set(added.id, added);
  if (added.functionId)
    badge(
      added.functionId,
      turn => due(turn, added).length,
      turn => takeAll(() => due(turn, added)),
    );
}

/** Without a `press` it is bought. */
const due = (turn: Turn, one: InnerActivity) =>
  one.runs(turn)
    ? one.missions(turn).filter(({ widget, press }) => press && widget.state === InnerState.ready)
    : [];

/** Tasks bring points, for which there are rewards. One that is refused stays. */
function takeAll(missions: () => readonly InnerMission[], handOver?: (goods: Goods) => void): void {
  const tried = new Set<string>();
  const next = () => missions().filter(({ type, id }) => !tried.has(`${type} ${id}`));
  for (let ready = next(); ready.length; ready = next())
    for (const { type, id, press } of ready) {
      tried.add(`${type} ${id}`);
      press?.(handOver);
    }
}

onDayOver(turn => {
  const isOver = ({ until }: InnerMission) => !!until && until <= turn.world.now();
  for (const one of all.values()) {
    const page = q_funcopen.find(one.functionId ?? 0);
    if (!page || turn.player.level < page.q_needlv) continue;
    const left: Goods[] = [];
    takeAll(
      () => due(turn, one).filter(isOver),
      goods => void left.push(goods),
    );
    // Points have counted already.
    const goods = sum(left).filter(([id]) => !isPoints(id));
    leftOver(turn.player, page.q_title, goods.map(String));
  }
});

function detailOf(turn: Turn, one: InnerActivity): wire.InnerActivityDetailInfo {
  const { number, day, end } = one.round(turn);
  return new wire.InnerActivityDetailInfo({
    activityId: one.id,
    rewardVersion: VERSION,
    rewardMonth: number,
    rewardWeek: number,
    actDay: day,
    downTimeSecond: Math.ceil((end - turn.world.now()) / 1000),
    missions: one.missions(turn).map(
      ({ type, id, widget }) =>
        new wire.InnerActivityMissionInfo({
          missionType: type,
          mId: id,
          widgets: [JSON.stringify(widget)],
        }),
    ),
  });
}

function tellChanges(turn: Turn, before: wire.InnerActivityDetailInfo, detail: typeof before): void {
  const { activityId, actDay, rewardWeek } = detail;
  if (rewardWeek !== before.rewardWeek || detail.downTimeSecond > before.downTimeSecond) {
    turn.send(new wire.ResInnerActivityDetailInfoMsg({ detail }));
    return;
  }
  const textOf = ({ missionType, mId, widgets }: wire.InnerActivityMissionInfo) =>
    `${missionType} ${mId} ${widgets}`;
  const known = new Set(before.missions.map(textOf));
  const missions = detail.missions.filter(mission => !known.has(textOf(mission)));
  if (missions.length) turn.send(new wire.ResInnerMissionInfoChangeMsg({ activityId, missions }));
  if (actDay === before.actDay) return;
  const simpleInfo = new wire.InnerActivitySimpleInfo({ activityId, actDay });
  turn.send(new wire.ResInnerUpdateSimpleInfoMsg({ simpleInfo }));
}

function tellDetail(turn: Turn, one: InnerActivity): void {
  const detail = detailOf(turn, one);
  told.get(turn.player)?.details.set(one.id, detail);
  turn.send(new wire.ResInnerActivityDetailInfoMsg({ detail }));
}

onEnter(({ player }) => told.set(player, { ids: [], details: new Map() }));

onSettle(turn => {
  const known = told.get(turn.player);
  if (!known) return;
  const running = [...all.values()].filter(one => one.runs(turn));
  const before = known.ids;
  known.ids = running.map(one => one.id);
  const closed = before.filter(id => !known.ids.includes(id));
  if (closed.length) turn.send(new wire.ResInnerActivitiesClosedMsg({ activityIds: closed }));
  if (known.ids.some(id => !before.includes(id)))
    turn.send(new wire.ResInnerActivitiesInfoMsg({ activityIds: known.ids }));
  for (const one of running) {
    const old = known.details.get(one.id);
    if (!old) continue;
    // The client keeps what it knew of an activity that had closed.
    if (!before.includes(one.id)) tellDetail(turn, one);
    else {
      const detail = detailOf(turn, one);
      known.details.set(one.id, detail);
      tellChanges(turn, old, detail);
    }
  }
});

/** Answers that it has closed, for one that doesn't run. */
function askedFor(turn: Turn, activityId: number): InnerActivity | undefined {
  const one = all.get(activityId);
  if (one?.runs(turn)) return one;
  turn.send(new wire.ResInnerActivitiesClosedMsg({ activityIds: [activityId] }));
}

on(wire.ReqInnerGetActivityDetailsMsg, (turn, { activityId }) => {
  const one = askedFor(turn, activityId);
  if (one) tellDetail(turn, one);
});

on(wire.ReqInnerMissionDoMsg, (turn, request) => {
  const one = askedFor(turn, request.activityId);
  const mission = one
    ?.missions(turn)
    .find(({ type, id }) => type === request.missionType && id === request.mId);
  if (mission?.press) mission.press();
  else one?.press?.(turn, request);
});

onReport(wire.ReqInnerOpenPanelProcessMsg);
onReport(wire.ReqInnerClosePanelProcessMsg);
