/*
 * Sends heroes on missions and pays out what they bring home. A mission is offered, then running,
 * then done, and leaves the player's list when its reward is collected. The first look on a new
 * day replaces the offers, and a refresh does so at any time. The end of a running mission is
 * noticed when the player is settled, or is bought with diamonds.
 */
import { EXPEDITION_SCROLLS } from '../../src/data/config/currencies';
import { GodExpeditionProtoManager } from '../../src/data/config/gods/godExpeditionProtoManager';
import {
  EXPEDITION_BUTTONS,
  MissionState,
  q_godexped_cond,
  q_godexped_cost,
  q_godexped_reward,
} from '../../src/data/config/gods/godExpeditionTables';
import { q_god } from '../../src/data/config/godTables';
import { numberPairs } from '../../src/framework/utils/text';
import * as wire from '../../src/protocol/godExpedition';
import type { MessageClass } from '../../src/protocol/wire';
import {
  conditionOf,
  FAIR_WIND,
  QUALITIES,
  QUICK_CARD,
  rewardOf,
  SCOUT_CARD,
} from '../content/heroExpedition';
import { DIAMONDS } from '../content/items';
import { badge } from './badges';
import { on, onSettle, type Turn } from './handlers';
import { findHero } from './heroes';
import { handBack } from './heroGear';
import { privilegesOf } from './paying/cards';
import { keep } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { amountOf, giveInPassing, pay, stock, sum } from './wallet';

interface Mission {
  id: bigint;
  /**
   * From 1 to `QUALITIES`; condition, cost and reward all follow from it.
   */
  quality: number;
  state: number;
  /**
   * Empty until the start. Heroes stay listed, and so can't go elsewhere, until the reward is
   * collected.
   */
  heroes: bigint[];
  /**
   * On the world's clock; 0 for an offer and after a bought end.
   */
  endsAt: number;
}

const protos = GodExpeditionProtoManager.Instance;
const OFFERS = 5;
const DAILY_SCROLLS = `${EXPEDITION_SCROLLS},1500`;

/**
 * Day -1 makes the first look count as a new day. `lastId` only grows, so ids aren't used again
 * after a mission has gone.
 */
const harbour = keep('heroExpedition', () => ({
  missions: [] as Mission[],
  lastId: 0n,
  refreshes: 0,
  day: -1,
}));

/**
 * Asks for the state as well as the id, so a mission can't be begun twice or rewarded before its
 * end.
 */
const find = ({ player }: Turn, id: bigint, state: number) =>
  harbour(player).missions.find(mission => mission.id === id && mission.state === state);

/**
 * The remaining time is rounded because spared time can leave a fraction, which `BigInt` throws
 * on. It is held at 0 for offers and for missions past their end.
 */
const taskOf = ({ world }: Turn, { id, quality, state, heroes, endsAt }: Mission) =>
  new wire.GodExpedTask({
    taskId: id,
    conditionId: conditionOf(quality),
    rewardId: rewardOf(quality),
    state,
    remainTime: BigInt(Math.max(Math.round(endsAt - world.now()), 0)),
    godIds: heroes,
  });

/** Replaces what hasn't been begun. No two are alike, and one is for beginners. */
function offer({ player, world }: Turn): Mission[] {
  const own = harbour(player);
  const qualities = Array.from({ length: QUALITIES }, (_, i) => i + 1);
  // `splice` takes each drawn quality out of the list, so it can't come again. For the first offer
  // `i && …` gives 0 without a roll, which takes quality 1. `QUALITIES` must not be less than
  // `OFFERS`, or the list would run dry.
  const offered = Array.from({ length: OFFERS }, (_, i): Mission => {
    own.lastId++;
    return {
      id: own.lastId,
      quality: qualities.splice(i && world.roll(qualities.length), 1)[0],
      state: MissionState.offered,
      heroes: [],
      endsAt: 0,
    };
  });
  // Running and done missions stay, so a player can have more than five. Only the new ones are
  // returned.
  own.missions = [...own.missions.filter(mission => mission.state !== MissionState.offered), ...offered];
  return offered;
}

/** Each day brings missions, scrolls for them, and free refreshes. */
on(wire.ReqGodExpedInfoMsg, turn => {
  const own = harbour(turn.player);
  const { day } = turn.world;
  if (own.day !== day) {
    Object.assign(own, { day, refreshes: 0 });
    offer(turn);
    giveInPassing(turn, DAILY_SCROLLS);
  }
  const tasks = own.missions.map(mission => taskOf(turn, mission));
  turn.send(new wire.ResGodExpedInfoMsg({ tasks, refreshCnt: own.refreshes }));
});

onSettle(({ player, world, send }) => {
  for (const mission of harbour(player).missions) {
    // A mission that ends at this very moment is already done.
    if (mission.state !== MissionState.running || mission.endsAt > world.now()) continue;
    mission.state = MissionState.done;
    send(new wire.ResGodExpedStateChangeMsg({ taskId: mission.id }));
  }
});

on(wire.ReqGodExpedRefreshMsg, turn => {
  const own = harbour(turn.player);
  const [item, count] = [protos.getRefreshReelId(), protos.getRefreshReelOnce()];
  // Reels are used when there are enough for the whole price; otherwise all of it is in diamonds,
  // never a mixture.
  const price =
    amountOf(turn.player, item) >= count
      ? `${item},${count}`
      : `${DIAMONDS},${protos.getRefreshNeedDiamondNum()}`;
  // `pay` is reached only when the free refreshes are used up: with 3 of them, counts 0, 1 and 2
  // cost nothing and the fourth refresh is paid.
  if (own.refreshes >= protos.getFreeRefreshReel() && !pay(turn, price)) return;
  own.refreshes++;
  const tasks = offer(turn).map(mission => taskOf(turn, mission));
  turn.send(new wire.ResGodExpedRefreshMsg({ tasks, refreshCnt: own.refreshes }));
});

on(wire.ReqGodExpedStartMsg, (turn, { taskId, godIds }) => {
  const mission = find(turn, taskId, MissionState.offered);
  const cost = mission && q_godexped_cost.get(mission.quality);
  if (!mission || !cost || !canGo(turn, mission, godIds)) return refuse(turn);
  if (!pay(turn, cost.q_cost)) return;
  // The cards' part is taken off the time: a `q_time` of 600 with 0.25 spared ends 600 * 1000 *
  // 0.75 = 450000 after now.
  Object.assign(mission, {
    state: MissionState.running,
    heroes: godIds,
    endsAt: turn.world.now() + cost.q_time * 1000 * (1 - sparedFor(turn)),
  });
  turn.send(new wire.ResGodExpedStartMsg({ task: taskOf(turn, mission) }));
});

/** The part of the way that cards spare. Only the best one counts. */
function sparedFor(turn: Turn): number {
  const held = privilegesOf(turn).map(({ qid }) => qid);
  // A card that isn't held counts as 0. Cards sparing 0.2 and 0.3 give 0.3 together, not 0.5.
  return Math.max(0, ...[SCOUT_CARD, QUICK_CARD].map(({ id, spared }) => (held.includes(id) ? spared : 0)));
}

function canGo({ player }: Turn, mission: Mission, ids: readonly bigint[]): boolean {
  const away = harbour(player).missions.flatMap(other => other.heroes);
  // Heroes who are away or unknown drop out here, and the comparison of lengths below then refuses
  // the whole party. One hero with enough stars will do for all, but each needed element must be
  // present. An empty party fails, as `some` finds nobody in it.
  const party = ids.flatMap(id => (away.includes(id) ? [] : (findHero(player, id) ?? [])));
  const cond = q_godexped_cond.get(conditionOf(mission.quality));
  const elements = party.map(hero => q_god.get(hero.model)?.q_troopId);
  return (
    party.length === ids.length &&
    party.some(hero => hero.stars >= (cond?.q_star ?? 0)) &&
    numberPairs(cond?.q_need_element).every(([element]) => elements.includes(element))
  );
}

on(wire.ReqGodExpedSpeedupMsg, (turn, { taskId }) => {
  const mission = find(turn, taskId, MissionState.running);
  if (!mission) return refuse(turn);
  // The end may have passed without having been noticed yet, so the time to pay for is held at 0.
  if (!pay(turn, `${DIAMONDS},${protos.speedUpPrice(Math.max(mission.endsAt - turn.world.now(), 0))}`))
    return;
  Object.assign(mission, { state: MissionState.done, endsAt: 0 });
  turn.send(new wire.ResGodExpedSpeedupMsg({ taskId }));
});

on(wire.ReqGodExpedRewardMsg, (turn, { taskId }) => {
  const mission = find(turn, taskId, MissionState.done);
  if (mission)
    turn.send(
      new wire.ResGodExpedRewardMsg({ taskId, items: collect(turn, [mission], wire.ResGodExpedRewardMsg) }),
    );
  else refuse(turn);
});

// With nothing done it still answers, with empty lists, where the request for a single mission is
// refused.
on(wire.ReqGodExpedOneKeyRewardMsg, turn => {
  const done = harbour(turn.player).missions.filter(mission => mission.state === MissionState.done);
  turn.send(
    new wire.ResGodExpedOneKeyRewardMsg({
      taskIds: done.map(({ id }) => id),
      items: collect(turn, done, wire.ResGodExpedOneKeyRewardMsg),
    }),
  );
});

function collect(turn: Turn, done: readonly Mission[], shownBy: MessageClass) {
  const own = harbour(turn.player);
  // Taking the missions off the list both frees their heroes and keeps the reward from being
  // collected again.
  own.missions = own.missions.filter(mission => !done.includes(mission));
  const rewards = done.map(({ quality }) => q_godexped_reward.get(rewardOf(quality))?.q_reward);
  return handBack(turn, sum(rewards).join(';'), { shownBy });
}

/** Who comes back later sees on the main page and in the campaign that his heroes are home. */
for (const button of EXPEDITION_BUTTONS)
  badge(button, ({ player }) =>
    Number(harbour(player).missions.some(({ state }) => state === MissionState.done)),
  );

forVeteran(turn => stock(turn, `${FAIR_WIND},2`));
