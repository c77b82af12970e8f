/*
 * Lets a player draw a ship, better it for diamonds, send it off and fetch its cargo when it
 * arrives, and rob the ships of his neighbours meanwhile. His own ship goes from drawn to sailing
 * and is cleared by the reward; a robbery first stores its target and then fights. The neighbours'
 * ships aren't stored: they are worked out from the day's refreshes, so both steps of a robbery
 * can find the same ship again.
 */
import { q_ferry_ship } from '../../src/data/config/voyage/ferryProtoManagers';
import {
  ferrySettings,
  freshmShipNeed,
  freshTargetNeed,
  NO_UPGRADE,
} from '../../src/data/nodes/voyage/ferryRules';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import * as wire from '../../src/protocol/soulFerry';
import { ResZoneDefendSelectorMsg } from '../../src/protocol/troops';
import { DIAMONDS, GOLD } from '../content/items';
import { cargoOf, FERRY_ZONE, GRABBED_SHARE } from '../content/soulFerry';
import { GRAB_TROOP } from '../content/troops';
import { refereeMatch } from '../referee/match';
import { expectFight } from './fights';
import { onDefence } from './formation';
import { on, type Turn } from './handlers';
import { camp, MAIN_TROOP, troopPower } from './heroes';
import { elvesOf, selectorAgainst, sideOf } from './matches';
import { roleOf } from './people';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { awardsOf, type Goods, give, pay } from './wallet';

const FERRY_SECONDS = 600;
const TARGETS = 5;
const KEPT_RECORDS = 20;

interface Grab {
  time: number;
  other: bigint;
  /** Whether the player was the robber. */
  isOwn: boolean;
  loot: Goods;
}

/**
 * The ids in robbed keep a player from robbing the same neighbour twice in a day.
 */
const newDay = (day: number) => ({ day, ferries: 0, grabs: 0, refreshes: 0, robbed: [] as bigint[] });

/**
 * Type 0 means no ship, both for drawn and for sailing, and target 0n means nobody is chosen.
 * Arrival is in milliseconds.
 */
const ferry = keep('soulFerry', () => ({
  today: newDay(0),
  drawn: { type: 0, upgrades: 0 },
  sailing: { type: 0, arrival: 0 },
  target: 0n,
  grabs: [] as Grab[],
}));

/**
 * Starts the counts afresh at the first use on another day, so they must be read through here and
 * not from the stored state. It returns the stored object itself, which is why callers may count
 * up on it.
 */
function today({ player, world }: Turn) {
  if (ferry(player).today.day !== world.day) ferry(player).today = newDay(world.day);
  return ferry(player).today;
}

const cargo = (type: number) => awardsOf(type ? cargoOf(type) : '');

const shipOf = (owner: Player, shipType: number, more: Partial<wire.FerryInfoBean>) =>
  new wire.FerryInfoBean({
    roleId: owner.id,
    roleName: owner.name,
    ferryTime: FERRY_SECONDS,
    fightPower: troopPower(owner),
    shipType,
    player: roleOf(owner).attributes,
    gods: elvesOf(sideOf(owner)),
    ...more,
  });

function ownShips({ player, world }: Turn) {
  const { type, arrival } = ferry(player).sailing;
  // Rounded up, so that 0 appears only when the ship is in: 400 milliseconds left are shown as 1
  // second.
  const leftTime = Math.max(Math.ceil((arrival - world.now()) / 1000), 0);
  return type ? [shipOf(player, type, { leftTime })] : [];
}

/** The neighbours are always at sea; each refresh shows the next ones. */
function targets(turn: Turn) {
  const { neighbours } = turn.world;
  const { refreshes, robbed } = today(turn);
  return Array.from({ length: Math.min(TARGETS, neighbours.length) }, (_, slot) => {
    // Each refresh moves the window on by two. With 8 neighbours the first list holds places 0 to
    // 4, and after three refreshes 6, 7, 0, 1 and 2. The list is never longer than the neighbours
    // are many, so nobody is in it twice.
    const owner = neighbours[(slot + 2 * refreshes) % neighbours.length];
    // The types go round from 1 to the number of ships and shift by one with each refresh.
    const type = 1 + ((slot + refreshes) % q_ferry_ship.size());
    return shipOf(owner, type, { leftTime: FERRY_SECONDS, ableRobed: Number(!robbed.includes(owner.id)) });
  });
}

function drawnShip(player: Player) {
  const { type, upgrades } = ferry(player).drawn;
  return new wire.ResFreshmShipMsg({ shipType: type, freshCnt: upgrades, items: cargo(type) });
}

on(wire.ReqFerrySglPanelInfoMsg, turn => {
  const { drawn, sailing } = ferry(turn.player);
  const { ferries, grabs, refreshes } = today(turn);
  turn.send(
    new wire.ResFerrySglPanelInfoMsg({
      ferryCount: ferries,
      grabCount: grabs,
      freshCount: refreshes,
      fightPower: troopPower(turn.player),
      shipType: sailing.type,
      freshShipType: drawn.type,
      ferryInfo: [...ownShips(turn), ...targets(turn)],
      items: cargo(drawn.type),
    }),
  );
  // The panel has no field for the upgrades.
  if (drawn.type) turn.send(drawnShip(turn.player));
});

// the player's ship

on(wire.ReqInitFreshmShipMsg, ({ player, world, send }) => {
  // A ship that is already drawn stays, so asking again is no second draw. The first draw gives
  // type 1 or 2.
  ferry(player).drawn.type ||= 1 + world.roll(2);
  send(drawnShip(player));
});

on(wire.ReqFreshmShipMsg, (turn, { shipType }) => {
  const { drawn } = ferry(turn.player);
  const price = freshmShipNeed(drawn.type, drawn.upgrades);
  // The client names the ship it wants to better. A request sent twice is refused the second time,
  // as the type has moved on by then.
  if (!drawn.type || shipType !== drawn.type || price === NO_UPGRADE) return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${price}`)) return;
  drawn.type++;
  drawn.upgrades++;
  turn.send(drawnShip(turn.player));
});

// The way to sea leads through the choice of a defence: this opens the selector, and the onDefence
// handler for the same zone sends the client on.
on(wire.ReqJionFerryMsg, ({ send }) =>
  send(new ResZoneDefendSelectorMsg({ zoneModelId: FERRY_ZONE, troopIndex: TroopIndex.otherDefence })),
);
onDefence(FERRY_ZONE, ({ send }) => send(new wire.Res2FerryMsg()));

on(wire.ReqStartFerryMsg, turn => {
  const own = ferry(turn.player);
  const { q_ferry_cnt, q_ferry_dia } = ferrySettings();
  // Only one ship can be under way. All this is checked before the diamonds are taken.
  if (!own.drawn.type || own.sailing.type || today(turn).ferries >= q_ferry_cnt) return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${q_ferry_dia}`)) return;
  today(turn).ferries++;
  own.sailing = { type: own.drawn.type, arrival: turn.world.now() + 1000 * FERRY_SECONDS };
  // The drawn ship is used up, so the next trip needs a new draw and starts without upgrades.
  own.drawn = { type: 0, upgrades: 0 };
  turn.send(new wire.ResStartFerryMsg({ ferryInfo: ownShips(turn)[0] }));
});

on(wire.ReqRewardFerryMsg, turn => {
  const own = ferry(turn.player);
  const { type, arrival } = own.sailing;
  if (!type || arrival > turn.world.now()) return refuse(turn);
  // Cleared before the cargo is given, so a second request finds type 0 and is refused.
  own.sailing = { type: 0, arrival: 0 };
  give(turn, cargoOf(type), { shownBy: wire.ResRewardFerryMsg });
  turn.send(new wire.ResRewardFerryMsg({ items: cargo(type) }));
});

// the ships of others

on(wire.ReqFreshtargetShipsMsg, turn => {
  // The price depends on the refreshes already made today. The count goes up only after paying,
  // and before targets works out the new list.
  if (!pay(turn, `${GOLD},${freshTargetNeed(today(turn).refreshes)}`)) return;
  const doFreshCnt = ++today(turn).refreshes;
  turn.send(new wire.ResFreshtargetShipsMsg({ doFreshCnt, enemyList: targets(turn) }));
});

on(wire.ReqAbleRobedMsg, (turn, { roleId }) =>
  turn.send(new wire.ResAbleRobedMsg({ roleId, ableRobed: Number(!today(turn).robbed.includes(roleId)) })),
);

/**
 * Asked when the target is chosen and again before the fight, because a refresh, a new day or a
 * used-up count of grabs may come between.
 */
function grabbable(turn: Turn, id: bigint) {
  const ship = targets(turn).find(({ roleId, ableRobed }) => roleId === id && ableRobed);
  const owner = turn.world.findPlayer(id);
  return ship && owner && today(turn).grabs < ferrySettings().q_rob_cnt ? { ship, owner } : undefined;
}

on(wire.ReqJionRobFerryMsg, (turn, { robedId }) => {
  const victim = grabbable(turn, robedId);
  if (!victim) return refuse(turn);
  ferry(turn.player).target = robedId;
  const chosen = () => [new wire.Res2RobFerryMsg({ robedId })];
  // This fight has no reward of its own: the loot is given by the handler of ReqRobFerryMsg below.
  expectFight(turn, { zone: FERRY_ZONE, place: 0, win: () => '', chosen }, [GRAB_TROOP]);
  turn.send(selectorAgainst(FERRY_ZONE, [GRAB_TROOP], [sideOf(victim.owner)]));
});

on(wire.ReqRobFerryMsg, turn => {
  const { player, world } = turn;
  const own = ferry(player);
  const victim = grabbable(turn, own.target);
  if (!victim) return refuse(turn);
  const sides = { attacker: [sideOf(player, GRAB_TROOP)], defender: [sideOf(victim.owner)] };
  const { isWon } = refereeMatch({ zone: FERRY_ZONE, ...sides }, world.roll(1e9));
  const loot = isWon ? cargoOf(victim.ship.shipType, GRABBED_SHARE) : '';
  // Only a win closes this neighbour for the day. A lost fight still counts as a grab and leaves a
  // record with empty loot.
  if (isWon) today(turn).robbed.push(own.target);
  // The newest record stands first, and those past the twentieth fall off the end.
  own.grabs = [{ time: world.now(), other: own.target, isOwn: true, loot }, ...own.grabs].slice(
    0,
    KEPT_RECORDS,
  );
  own.target = 0n;
  give(turn, loot, { shownBy: wire.ResGrabTargetMsg });
  turn.send(
    new wire.ResGrabTargetMsg({
      grabCount: ++today(turn).grabs,
      isWin: Number(isWon),
      items: awardsOf(loot),
    }),
  );
});

on(wire.ReqGrabRecordsMsg, ({ player, world, send }) => {
  const records = ferry(player).grabs.map(({ time, other, isOwn, loot }) => {
    // If the other can't be found, the player stands in for him, so the record still has names on
    // both sides.
    const them = world.findPlayer(other) ?? player;
    const [robber, victim] = isOwn ? [player, them] : [them, player];
    return new wire.GrabRecordsBean({
      rcdTime: Math.floor(time / 1000),
      roberId: robber.id,
      roberName: robber.name,
      robederId: victim.id,
      robederName: victim.name,
      items: awardsOf(loot),
    });
  });
  send(new wire.ResGrabRecordsMsg({ records }));
});

forVeteran(({ player, world }) => {
  const { troops } = camp(player);
  // The lists are copied, so a later change of the grabbing troop leaves the main one alone. A
  // defence that is already set is kept.
  troops[GRAB_TROOP] = [...troops[MAIN_TROOP]];
  troops[TroopIndex.otherDefence] ??= [...troops[MAIN_TROOP]];
  // Two robberies by the player and two against him, one of each with loot and one without. This
  // needs at least four neighbours.
  ferry(player).grabs = [HOUR, DAY, 2 * DAY, 5 * DAY].map((ago, i) => ({
    time: world.now() - ago,
    other: world.neighbours[i].id,
    isOwn: i < 2,
    loot: i % 2 ? '' : cargoOf(1, GRABBED_SHARE),
  }));
});
