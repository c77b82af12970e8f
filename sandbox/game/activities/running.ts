import { WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { allWidgets } from '../../../src/data/nodes/activities/widgetParams';
import * as wire from '../../../src/protocol/activities';
import { ResDirectRechargeMsg } from '../../../src/protocol/recharge';
import { clashes } from '../../clashes';
import { on, onEnter, onReport, onSettle, type Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep, type Player } from '../player';
import { rankPrizes } from '../rankPrizes';
import { onPurchase } from '../recharge';
import { deedsOf } from '../tasks/deeds';
import { forVeteran } from '../veteran';
import type { Goods } from '../wallet';
import { roundOf, type Widget } from './widgets';

export interface Mission {
  modelType: number;
  /** 0 unless it is given. */
  missionType?: number;
  widgets: readonly Widget[];
  /** Counts towards the activity's red point. */
  isDue?: boolean;
  press?(request: wire.ReqMissionDoMsg): void;
  /** Gives the reward if it is due, or lets `handOver` do so. */
  take?(handOver?: (goods: Goods) => void): void;
}

/**
 * An activity says how it looks for a player now, and what a press changes in his record. What has changed in its
 * look the client is told by itself, after every request.
 */
export interface Activity {
  id: number;
  name: string;
  /** A thing of `sandbox/art/things`. */
  icon: string;
  /** Its picture on the main page, where its function has none of its own. */
  funcIcon?: string;
  /** Selects the title. */
  modelType: number;
  /** The name by which the client looks it up. */
  type?: string;
  /** The functions that show it; the grouped panel unless they are given. */
  panels?: readonly number[];
  /** The foot tab of the grouped panel: 1 for tasks and gifts, 2 for offers, 3 for games. */
  tab?: number;
  /** Its id unless it is given. */
  sort?: number;
  /** Items whose "where to get it" leads here. */
  gives?: readonly number[];
  /** Unless it is given, the activity runs for everybody from `FIRST_LEVEL` on. */
  runs?(turn: Turn): boolean;
  /** What is sent unasked when it begins: its detail, or its first mission. */
  pushes?: 'detail' | 'mission';
  isLocked?(turn: Turn): boolean;
  widgets?(turn: Turn): readonly Widget[];
  /** Their indexes count from 1, in this order. Missions may be added at the end. */
  missions?(turn: Turn): readonly Mission[];
  /** What the player has reached in the round and not claimed. It comes by mail when the round is over. */
  unclaimed?(turn: Turn): readonly Goods[];
  /** A press on one of the activity's own widgets. */
  press?(turn: Turn, request: wire.ReqMissionDoMsg): void;
}

export const FIRST_LEVEL = 10;
const GROUPED_PANEL = 129;
const WIDGETS_PER_MISSION = 1000;

const all = new Map<bigint, Activity>();

/** Lets an activity run. */
export function activity(added: Activity): void {
  if (all.has(BigInt(added.id))) clashes.push(`there are two activities ${added.id}`);
  else all.set(BigInt(added.id), added);
}

const counts = keep('activityCounts', () => ({}) as Record<string, number>);

const LASTING = 'lasting ';

/** Makes a name for what a tally keeps beyond the round. */
export const lasting = (name: string) => LASTING + name;

/**
 * A number that a player's record keeps under a name of your choice until the round is over: how often he claimed, what
 * he chose.
 */
export function tally({ player }: Turn, name: string) {
  return {
    get value() {
      return counts(player)[name] ?? 0;
    },
    set value(value: number) {
      counts(player)[name] = value;
    },
  };
}

/** The round that a player's tallies are of. It may be long over, as he begins anew when he comes back. */
export const roundPlayed = (turn: Turn) => tally(turn, 'round');

/** Forgets lasting tallies that nobody asks for any more. The names are those that `lasting` has got. */
export function forget({ player }: Turn, isOver: (name: string) => boolean): void {
  const own = counts(player);
  for (const name of Object.keys(own))
    if (name.startsWith(LASTING) && isOver(name.slice(LASTING.length))) delete own[name];
}

const began = (turn: Turn) => tally(turn, 'first day');

/**
 * From 1, on the first day. That may be still to come, as the machine's clock is wrong at times, but not for long: in another
 * week all begins anew.
 */
export const dayFrom = (first: number, { world }: Turn): number => Math.max(world.day - first, 0) + 1;

/** From 1, on the day on which the player first met this round. */
export function dayOf(turn: Turn): number {
  began(turn).value ||= turn.world.day;
  return dayFrom(began(turn).value, turn);
}

forVeteran(turn => {
  began(turn).value = turn.world.day - 2;
});

const games: string[] = [];

/** Like `keep`, for the state of a game that begins anew with each round. */
export function keepForRound<T extends object>(name: string, fresh: () => T): (player: Player) => T {
  games.push(name);
  return keep(name, fresh);
}

const beginnings: ((turn: Turn) => void)[] = [];

/** Runs when a new round has begun, and what was kept of the last one is forgotten. */
export function onRound(step: (turn: Turn) => void): void {
  beginnings.push(step);
}

function beginAnew(turn: Turn): void {
  const { player } = turn;
  // The last day of the round may still bring something that counts in it.
  deedsOf(player, turn.world);
  for (const one of all.values())
    if (one.unclaimed && runs(turn, one)) leftOver(player, one.name, one.unclaimed(turn));
  const own = counts(player);
  for (const name of Object.keys(own)) if (!name.startsWith(LASTING)) delete own[name];
  for (const name of games) delete player.kept[name];
  roundPlayed(turn).value = roundOf(turn);
  for (const step of beginnings) step(turn);
  // As single changes a game would take them for the results of a draw.
  for (const one of all.values())
    if (told.get(player)?.details.has(BigInt(one.id)) && runs(turn, one)) sendDetail(turn, one);
}

// It pays nothing itself: rankings of the activities pay for the last round first.
rankPrizes({
  title: 'The round of the activities',
  period: roundOf,
  rank: () => 0,
  prize: () => undefined,
  beginAnew,
});

/** What the client of a player has been told. */
interface Told {
  entries: Map<bigint, string>;
  badges: Map<bigint, number>;
  details: Map<bigint, wire.ActivityDetailInfo>;
}

const told = new WeakMap<Player, Told>();

const orders = new WeakMap<Player, { product: number; deliver(turn: Turn): void }>();

/** Has the client pay for a product; `deliver` runs when it has. */
export function sell(turn: Turn, activityId: bigint, product: number, deliver: (turn: Turn) => void): void {
  orders.set(turn.player, { product, deliver });
  turn.send(new ResDirectRechargeMsg({ activityId, qid: product }));
}

onPurchase((turn, product) => {
  const order = orders.get(turn.player);
  if (order?.product !== product) return;
  orders.delete(turn.player);
  order.deliver(turn);
});

const runs = (turn: Turn, one: Activity) => one.runs?.(turn) ?? turn.player.level >= FIRST_LEVEL;

function entryOf(turn: Turn, one: Activity): wire.ActivityInfo {
  return new wire.ActivityInfo({
    activityId: BigInt(one.id),
    activityIcon: `res/ui/activity/icon_${one.icon}.png`,
    funcIcon: one.funcIcon ?? '',
    belongPanel: (one.panels ?? [GROUPED_PANEL]).join(','),
    panelTab: String(one.tab ?? 1),
    sort: one.sort ?? one.id,
    displayName: one.name,
    activityType: one.type ?? '',
    lock: Number(one.isLocked?.(turn) ?? false),
    popItems: one.gives?.map(String) ?? [],
  });
}

const onWire = (widgets: readonly Widget[], missionIndex: number) =>
  widgets.map(
    ({ params, ...rest }, i) =>
      new wire.WidgetInfo({
        ...rest,
        widgetId: missionIndex * WIDGETS_PER_MISSION + i + 1,
        params: params.map(String),
      }),
  );

function detailOf(turn: Turn, one: Activity): wire.ActivityDetailInfo {
  return new wire.ActivityDetailInfo({
    activityId: BigInt(one.id),
    modelType: one.modelType,
    activityWidgets: onWire(one.widgets?.(turn) ?? [], 0),
    missions: (one.missions?.(turn) ?? []).map(
      ({ modelType, missionType = 0, widgets }, i) =>
        new wire.ActivityMissionInfo({
          index: i + 1,
          sortIndex: i + 1,
          show: 1,
          modelType,
          missionType,
          widgets: onWire(widgets, i + 1),
        }),
    ),
  });
}

/** All but the parameters' values. */
const shapeOf = (widgets: readonly wire.WidgetInfo[]) =>
  widgets.map(({ widgetId, ctrlIndex, params }) => `${widgetId} ${ctrlIndex} ${params.length}`).join();

/** The client counts down by itself: it only needs to hear of a time that has grown. */
function paramChanges(before: wire.WidgetInfo, { type, params }: wire.WidgetInfo): wire.ParamChangeInfo[] {
  return params.flatMap((param, index) => {
    const isTime = type === WidgetType.countdown && index === 1;
    const isNew = isTime ? Number(param) > Number(before.params[index]) : param !== before.params[index];
    return isNew ? [new wire.ParamChangeInfo({ index, param })] : [];
  });
}

function tellDetail(turn: Turn, known: Told, one: Activity): void {
  const activityId = BigInt(one.id);
  const before = known.details.get(activityId);
  const widgetParamChange: wire.WidgetParamChangeInfo[] = [];
  if (before) {
    const detail = detailOf(turn, one);
    known.details.set(activityId, detail);
    const [old, now] = [allWidgets(before), allWidgets(detail)];
    const added = detail.missions.slice(before.missions.length);
    if (added.length) turn.send(new wire.ResMissionInfoChangeMsg({ activityId, missions: added }));
    if (shapeOf(old) !== shapeOf(now)) turn.send(new wire.ResActivityDetailInfoMsg({ detail }));
    else {
      for (const [i, widget] of now.entries()) {
        const paramChangeInfo = paramChanges(old[i], widget);
        if (!paramChangeInfo.length) continue;
        widgetParamChange.push(
          new wire.WidgetParamChangeInfo({ widgetId: widget.widgetId, paramChangeInfo }),
        );
      }
    }
  }
  if (widgetParamChange.length)
    turn.send(new wire.ResWidgetParamsChangeMsg({ activityId, widgetParamChange }));
}

function tellList(turn: Turn, known: Told, running: readonly Activity[]): void {
  const entries = running.map(one => entryOf(turn, one));
  const before = known.entries;
  known.entries = new Map(entries.map(entry => [entry.activityId, `${entry.lock}`]));
  const activities = entries.filter(
    ({ activityId }) => before.get(activityId) !== known.entries.get(activityId),
  );
  const activityIds = [...before.keys()].filter(id => !known.entries.has(id));
  for (const id of activityIds) for (const store of [known.badges, known.details]) store.delete(id);
  if (activities.length) turn.send(new wire.ResActivitiesInfoMsg({ activities }));
  if (activityIds.length) turn.send(new wire.ResActivitiesClosedMsg({ activityIds }));
  for (const one of running) if (one.pushes && !before.has(BigInt(one.id))) push(turn, one);
}

function push(turn: Turn, one: Activity): void {
  if (one.pushes === 'detail') {
    sendDetail(turn, one);
    return;
  }
  const { activityId, missions } = detailOf(turn, one);
  turn.send(new wire.ResMissionInfoChangeMsg({ activityId, missions: missions.slice(0, 1) }));
}

function sendDetail(turn: Turn, one: Activity): void {
  const detail = detailOf(turn, one);
  told.get(turn.player)?.details.set(detail.activityId, detail);
  turn.send(new wire.ResActivityDetailInfoMsg({ detail }));
}

onEnter(({ player }) => told.set(player, { entries: new Map(), badges: new Map(), details: new Map() }));

onSettle(turn => {
  roundPlayed(turn).value ||= roundOf(turn);
  const known = told.get(turn.player);
  if (!known) return;
  const running = [...all.values()].filter(one => runs(turn, one));
  tellList(turn, known, running);
  for (const one of running) {
    const activityId = BigInt(one.id);
    const badgeNum = one.missions?.(turn).filter(mission => mission.isDue).length ?? 0;
    if (badgeNum !== (known.badges.get(activityId) ?? 0))
      turn.send(new wire.ResActivityBadgeNumChangeMsg({ activityId, badgeNum }));
    known.badges.set(activityId, badgeNum);
    tellDetail(turn, known, one);
  }
});

on(wire.ReqActivityDetailInfoMsg, (turn, { activityId }) => {
  const one = all.get(activityId);
  if (!one || !runs(turn, one))
    return turn.send(new wire.ResActivitiesClosedMsg({ activityIds: [activityId] }));
  sendDetail(turn, one);
});

on(wire.ReqMissionDoMsg, (turn, request) => {
  const one = all.get(request.activityId);
  if (!one || !runs(turn, one)) {
    return turn.send(new wire.ResActivitiesClosedMsg({ activityIds: [request.activityId] }));
  }
  if (request.index > 0) one.missions?.(turn)[request.index - 1]?.press?.(request);
  else one.press?.(turn, request);
});

// Nothing here depends on what the player looks at.
onReport(wire.ReqOpenActivityPanelMsg, wire.ReqCloseActivityPanelMsg);
