import { CampSetting, q_camparena_node } from '../../../src/data/config/campWar/campArenaProtoMgr';
import { CampUtil } from '../../../src/data/nodes/campWar/campUtil';
import { HOUR, WEEK } from '../../../src/framework/utils/durations';
import { GlobalConst } from '../../../src/framework/utils/globalConst';
import { PERIOD_HOURS } from '../../content/campWar';
import type { Turn } from '../handlers';
import { troopOf } from '../heroes';
import { keep, type Player, passedSince } from '../player';
import { FIRST_MONDAY, type World } from '../world';

// The state of the war. Every player has a war of his own, with the neighbours as allies and enemies.

export const OWN_CAMP = 1;
/** The last period of a war. */
export const FINAL_BATTLE = 3;
export const CAMPS = [1, 2, 3];
const REVIVAL_TIME = HOUR / 2;

export interface Wound {
  godId: bigint;
  /** Of ten thousand. */
  hp: number;
  anger: number;
  hurtAt: number;
}

export interface Troop {
  id: bigint;
  owner: bigint;
  godIds: bigint[];
  since: number;
  /** Up to when the city has paid it. */
  paidUntil: number;
  /** Only those of a neighbour's troop; the player's are in his war. */
  wounds: Wound[];
}

export interface City {
  id: number;
  camp: number;
  protectedUntil: number;
  troops: Troop[];
}

export interface LogLine {
  eventType: number;
  time: number;
  attacker: bigint;
  defender: bigint;
  cityId: number;
  attackCamp: number;
  defendCamp: number;
  params: string[];
}

const newWar = (start: number) => ({
  start,
  cities: [] as City[],
  nextTroop: 1n,
  wounds: [] as Wound[],
  revivals: [] as bigint[],
  /** By `TaskKind`. */
  deeds: {} as Record<number, number>,
  claimed: [] as number[],
  defeats: 0,
  streak: 0,
  captures: 0,
  /** By camp, without the player's own. */
  kills: [0, 4, 7, 5],
  box: [] as string[],
  log: [] as LogLine[],
  guardVisits: 0,
  /** Patrols as "stage,city". */
  beatenGuards: [] as string[],
});
export type War = ReturnType<typeof newWar>;

export const front = keep('campWar', () => ({
  war: newWar(0),
  /** What he was last told. */
  period: -1,
  stage: 0,
  isWatching: false,
  today: { day: 0, bought: 0, spent: [] as bigint[] },
}));

// time

export const warStart = (world: World) => world.period(7, FIRST_MONDAY).begin;
export const endOf = ({ start }: War) => start + HOUR * PERIOD_HOURS[FINAL_BATTLE];
const hoursOfWar = (world: World) => (world.now() - warStart(world)) / HOUR;

/** From 1 to 3, and 0 between two wars. */
export const periodOf = (world: World) =>
  Math.max(
    PERIOD_HOURS.findIndex(hour => hoursOfWar(world) < hour),
    0,
  );

export const nextPeriodTime = (world: World) =>
  warStart(world) + HOUR * (PERIOD_HOURS.find(hour => hoursOfWar(world) < hour) ?? WEEK / HOUR);

/** 0 while no guards are out. */
export const patrolStage = (world: World) =>
  periodOf(world) === FINAL_BATTLE ? 1 + Math.floor(hoursOfWar(world) - PERIOD_HOURS[2]) : 0;

// the map

export function warOf(turn: Turn): War {
  const { war } = front(turn.player);
  return war.start ? war : beginWar(turn);
}

/** Takes the place of the last war, for which the player has been paid by then. */
export function beginWar({ player, world }: Turn): War {
  const war = (front(player).war = newWar(warStart(world)));
  war.cities = q_camparena_node.values().map(({ q_id: id, q_camp: camp, q_isheart: kind }) => {
    const guards = camp === OWN_CAMP ? Number(kind > 0) : 1 + Number(kind > 3);
    const troops = Array.from({ length: guards }, (_, i) => troopOfNeighbour(war, world, camp, id + i));
    return { id, camp, protectedUntil: 0, troops };
  });
  return war;
}

export const fightersOf = (world: World, camp: number) =>
  world.neighbours.filter((_, i) => CAMPS[i % CAMPS.length] === camp);

export function troopOfNeighbour(war: War, world: World, camp: number, which: number): Troop {
  const fighters = fightersOf(world, camp);
  return newTroop(war, world, fighters[which % fighters.length]);
}

export function newTroop(war: War, world: World, owner: Player, index?: number): Troop {
  const godIds = troopOf(owner, index).map(hero => hero?.id ?? 0n);
  return {
    id: war.nextTroop++,
    owner: owner.id,
    godIds,
    since: world.now(),
    paidUntil: world.now(),
    wounds: [],
  };
}

export const findCity = (turn: Turn, id: number) => warOf(turn).cities.find(city => city.id === id);
export const rowOf = (city: City) => q_camparena_node.get(city.id)!;

export const ownTroops = (turn: Turn) =>
  warOf(turn).cities.flatMap(city =>
    city.troops.filter(({ owner }) => owner === turn.player.id).map(troop => ({ city, troop })),
  );

export const isStationed = (turn: Turn, godId: bigint) =>
  ownTroops(turn).some(({ troop }) => troop.godIds.includes(godId));

/** Milliseconds between two payments of a city. */
export const payInterval = (world: World, city: City) =>
  1000 * (periodOf(world) === FINAL_BATTLE ? rowOf(city).q_battleDefprofitCd : rowOf(city).q_defprofitCd);

/** A city pays all its troops at once. Its clock starts with the first. */
export function lastPay(world: World, city: City): number {
  const now = world.now();
  const first = city.troops.at(0);
  return now - (first ? passedSince(first, 'paidUntil', now) % payInterval(world, city) : 0);
}

// the gods

export const healthOf = (wounds: readonly Wound[], godId: bigint): Wound =>
  wounds.find(wound => wound.godId === godId) ?? { godId, hp: GlobalConst.maxHp, anger: 0, hurtAt: 0 };

/** Seconds until a cure is free. */
export const cureWait = (world: World, { hurtAt }: Wound) =>
  Math.max(Math.ceil((hurtAt + REVIVAL_TIME - world.now()) / 1000), 0);

export function today({ player, world }: Turn) {
  const own = front(player);
  if (own.today.day !== world.day) own.today = { day: world.day, bought: 0, spent: [] };
  return own.today;
}

export const timesIn = (list: readonly bigint[], id: bigint) => list.filter(other => other === id).length;

export const energyOf = (turn: Turn, godId: bigint) =>
  CampUtil.setting(CampSetting.mostEnergy) - timesIn(today(turn).spent, godId);
