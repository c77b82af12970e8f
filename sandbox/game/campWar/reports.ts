/*
 * Turns the player's own war, read through warOf, into the records and messages that clients get.
 * Records nest: a city names its first troop as master, a troop lists its gods, and a god carries
 * its wound. The functions mostly build and return a message and leave sending to the caller.
 * countDeed and note are different: they change the war first and then send what follows from the
 * change. Standings are worked out anew from cities, kills and deeds at each call, so a deed must
 * be counted before they are built.
 */
import { CampArenaProtoMgr, q_camparena_task } from '../../../src/data/config/campWar/campArenaProtoMgr';
import { CampRedPoint } from '../../../src/data/nodes/campWar/campArenaDataNode';
import { HOME_BASE } from '../../../src/data/nodes/campWar/campUtil';
import * as wire from '../../../src/protocol/campWar';
import { SglZoneAbilityBean } from '../../../src/protocol/zoneRecords';
import { TaskKind } from '../../content/campWar';
import type { Turn } from '../handlers';
import { abilityOf, findHero, camp as heroesOf, summary } from '../heroes';
import type { Player } from '../player';
import { recordOf } from '../record';
import * as state from './war';
import { type City, OWN_CAMP, type Troop, warOf } from './war';

// The war, as clients are told of it.

const STAY = 30_000;
const KEPT_LINES = 50;

/**
 * Rounds up and stops at 0, so a countdown shows 0 only when the time is over: 1 ms left gives 1,
 * and 29,001 ms gives 30.
 */
const seconds = (ms: number) => Math.max(Math.ceil(ms / 1000), 0);
/**
 * The own camp is on the player's server and the others on the next numbers: for server 7, camps
 * 1, 2 and 3 give 7, 8 and 9.
 */
const serverOf = ({ player }: Turn, camp: number) => player.server + camp - OWN_CAMP;
/**
 * An id that the world does not find counts as the player himself, so callers get a Player in any
 * case.
 */
export const ownerOf = ({ world, player }: Turn, id: bigint) => world.findPlayer(id) ?? player;
export const stayLeft = ({ world }: Turn, troop: Troop) => seconds(troop.since + STAY - world.now());

function fighterInfo(player: Player) {
  const { avatar, avatarFrame, guanzhiLv, totalFightPower } = recordOf(player);
  return new wire.CrossSvsPlayerInfo({
    playerId: player.id,
    playerName: player.name,
    level: player.level,
    avatarId: avatar,
    avFrameId: avatarFrame,
    truncheonLv: guanzhiLv,
    totalfightPower: BigInt(totalFightPower),
  });
}

/**
 * The troop's own list starts empty in newTroop, and healthOf takes a god without an entry for
 * unhurt. Reading it for the player's troops would therefore show his wounded gods in full health.
 */
export const woundsOf = (turn: Turn, troop: Troop) =>
  troop.owner === turn.player.id ? warOf(turn).wounds : troop.wounds;

/**
 * Gives an empty list for a hero that the owner does not have, which flatMap in the callers drops.
 */
export function godInfo(turn: Turn, owner: Player, wound: state.Wound, pos = 0) {
  const hero = findHero(owner, wound.godId);
  if (!hero) return [];
  const reviveCd = state.cureWait(turn.world, wound);
  return new wire.CrossSvsGodInfo({ ...summary(hero), ...wound, star: hero.stars, pos, reviveCd });
}

export function troopInfo(turn: Turn, cityId: number, troop: Troop) {
  const owner = ownerOf(turn, troop.owner);
  const heroes = troop.godIds.flatMap(id => findHero(owner, id) ?? []);
  const wounds = woundsOf(turn, troop);
  // Places are counted before missing heroes drop out, so gaps survive: if the second of three is
  // not found, the others still have pos 1 and 3.
  return new wire.CrossSvsGodTroop({
    id: troop.id,
    cityId,
    encampCd: stayLeft(turn, troop),
    gods: troop.godIds.flatMap((id, place) => godInfo(turn, owner, state.healthOf(wounds, id), place + 1)),
    fightPower: BigInt(heroes.reduce((sum, hero) => sum + abilityOf(hero).fightPower, 0)),
    playerInfo: fighterInfo(owner),
  });
}

export const troopsIn = (turn: Turn, city: City) => city.troops.map(troop => troopInfo(turn, city.id, troop));

export const myTroops = (turn: Turn) =>
  new wire.ResCrossSvsMyDefendTroopMsg({
    troops: state.ownTroops(turn).map(({ city, troop }) => troopInfo(turn, city.id, troop)),
  });

/**
 * The first troop in the list is the master, so the order of city.troops matters. In an empty city
 * the master's fields and the countdown stay undefined, and changeRate is 0. With an interval of
 * 60 s and 85 s passed since paidUntil, lastPay lies 25 s back and the countdown shows 35.
 */
export function citySimple(turn: Turn, city: City) {
  const { world } = turn;
  const master = city.troops.at(0);
  return new wire.CrossSvsCitySimple({
    id: city.id,
    camp: city.camp,
    protectCd: seconds(city.protectedUntil - world.now()),
    baseCamp: Number(state.rowOf(city).q_isheart === HOME_BASE),
    encampCount: city.troops.length,
    changeRate: Number(!!master),
    countDownTime:
      master && seconds(state.lastPay(world, city) + state.payInterval(world, city) - world.now()),
    masterTroopId: master?.id,
    masterInfo: master && fighterInfo(ownerOf(turn, master.owner)),
  });
}

export const cityChanged = (turn: Turn, city: City) =>
  new wire.ResCrossSvsCitySimpleChangeMsg({ cityInfo: citySimple(turn, city) });

/**
 * Takes master and countdown from citySimple, so that both kinds of city message agree.
 */
export function troopsChanged(turn: Turn, city: City) {
  const { masterInfo, masterTroopId, countDownTime } = citySimple(turn, city);
  return new wire.ResCrossSvsCityTroopNumChangeMsg({
    cityId: city.id,
    troops: troopsIn(turn, city),
    masterInfo,
    masterTroopId,
    countDownTime,
  });
}

// standings

const wins = (turn: Turn) => warOf(turn).deeds[TaskKind.wins] ?? 0;

/**
 * Sorts by cities, then by kills. The stored kills lack the player's own wins, which are added to
 * his camp here: with kills of 4 and 7 for camps 1 and 2, three wins make it 7 to 7. If their
 * cities are equal too, the stable sort leaves the lower camp number first.
 */
export function campRanks(turn: Turn) {
  const { cities, kills } = warOf(turn);
  return state.CAMPS.map(camp => ({
    camp,
    serverId: serverOf(turn, camp),
    cityCount: cities.filter(city => city.camp === camp).length,
    killCount: kills[camp] + (camp === OWN_CAMP ? wins(turn) : 0),
  }))
    .sort((a, b) => b.cityCount - a.cityCount || b.killCount - a.killCount)
    .map((standing, i) => new wire.CrossSvsServerRank({ ...standing, rank: i + 1 }));
}

/** In the final battle the gods are with the camp that has fallen behind. */
export const blessedCamp = (turn: Turn) =>
  state.periodOf(turn.world) === state.FINAL_BATTLE ? campRanks(turn).at(-1)?.camp : undefined;

/** The player has no place until he has scored. */
export function fighterRanks(turn: Turn) {
  const { defeats, captures } = warOf(turn);
  // A kill counts 10 and a captured city 5, so two wins and one capture make a score of 25.
  const entry = (player: Player, camp: number, killCount: number, bekillCount: number, defendCitys: number) =>
    new wire.CrossSvsKillRank({
      serverId: serverOf(turn, camp),
      camp,
      killCount,
      bekillCount,
      defendCitys,
      score: 10 * killCount + 5 * defendCitys,
      playerInfo: fighterInfo(player),
    });
  const myRank = entry(turn.player, OWN_CAMP, wins(turn), defeats, captures);
  // Neighbours get figures from their place in the camp's list, the same at each call. The first
  // of camp 2 has 2 kills and 1 city, a score of 25.
  const others = state.CAMPS.flatMap(camp =>
    state
      .fightersOf(turn.world, camp)
      .map((fighter, i) => entry(fighter, camp, (i + camp) % 4, i % 3, 1 + (i % 2))),
  );
  // Only the player can drop out here, as a neighbour has at least one city and so 5 points. He
  // comes first in the unsorted list, so he stands before others with the same score.
  const killRank = [myRank, ...others].filter(({ score }) => score > 0).sort((a, b) => b.score - a.score);
  // The list holds the same object as myRank, so the player's place appears in both parts of the
  // result.
  for (const [i, fighter] of killRank.entries()) fighter.rank = i + 1;
  return { killRank, myRank };
}

/**
 * While no period runs, startTime tells when the next one begins, not when the war did. Both times
 * are in seconds.
 */
export const warInfo = (turn: Turn) =>
  new wire.ResCrossSvsInfoMsg({
    stage: state.periodOf(turn.world),
    curTime: Math.floor(turn.world.now() / 1000),
    startTime: (state.periodOf(turn.world) ? warOf(turn).start : state.nextPeriodTime(turn.world)) / 1000,
    cityList: warOf(turn).cities.map(city => citySimple(turn, city)),
    serverRank: campRanks(turn),
  });

/** A guard stays only in a city of its own camp. */
export function guards(turn: Turn) {
  // The stage goes up by one with each hour of the final battle: two and a half hours into it, it
  // is 3.
  const stageId = state.patrolStage(turn.world);
  return state.CAMPS.flatMap(camp => {
    const cityId = CampArenaProtoMgr.Instance.getPatrolCampCityId(stageId, camp);
    const isThere = state.findCity(turn, cityId)?.camp === camp;
    // The key holds the stage too, so a guard beaten in one stage can be back in the next, even in
    // the same city. Whoever adds to beatenGuards must write the key in this form.
    const isBeaten = warOf(turn).beatenGuards.includes(`${stageId},${cityId}`);
    return isThere && !isBeaten ? new wire.CrossSvsGuardCityInfo({ cityId, stageId }) : [];
  });
}

// the player's own

export const tasks = (turn: Turn) =>
  q_camparena_task.values().map(
    ({ q_id, q_type }) =>
      new wire.CrossSvsActiveTask({
        taskId: q_id,
        progress: warOf(turn).deeds[q_type],
        state: Number(warOf(turn).claimed.includes(q_id)),
      }),
  );

/**
 * The lookup cannot miss, because the tasks were made from the same table.
 */
export const claimable = (turn: Turn) =>
  tasks(turn).filter(task => !task.state && task.progress >= q_camparena_task.get(task.taskId)!.q_num);

export const redPoints = (turn: Turn) =>
  new wire.ResCrossSvsRedPointMsg({
    redPoints: [new wire.CrossSvsRedPoint({ type: CampRedPoint.tasks, num: claimable(turn).length })],
  });

/**
 * The first deed of a kind has no entry yet and starts from 0. Wins are also read by campRanks and
 * fighterRanks, so counting one moves the standings as well as the task.
 */
export function countDeed(turn: Turn, kind: number): void {
  const { deeds } = warOf(turn);
  deeds[kind] = (deeds[kind] ?? 0) + 1;
  turn.send(redPoints(turn));
}

/**
 * Lists only gods with an entry in the wounds; healthOf takes the others for unhurt.
 */
export const abilities = (turn: Turn) => ({
  abilitys: warOf(turn).wounds.map(({ godId: id, hp, anger }) => new SglZoneAbilityBean({ id, hp, anger })),
});

/**
 * Covers all heroes of the player, stationed or not. Each time a god's id is in today's spent list
 * costs it one, and a new day empties that list.
 */
export const energies = (turn: Turn) => ({
  godPhysicalInfos: heroesOf(turn.player).heroes.map(
    ({ id }) => new wire.CrossSvsGodPhysical({ godId: id, physical: state.energyOf(turn, id) }),
  ),
});

// the journal

export const logRecord = (turn: Turn, line: state.LogLine) =>
  new wire.CrossSvsEventLog({
    ...line,
    time: BigInt(line.time),
    attacker: ownerOf(turn, line.attacker).name,
    defender: ownerOf(turn, line.defender).name,
  });

/**
 * Stamps the line with the present time, puts it in front and cuts the journal to KEPT_LINES, so
 * the 51st line pushes out the oldest. The standings go out along with it, so a win that is
 * counted later is not yet in them.
 */
export function note(turn: Turn, told: Omit<state.LogLine, 'time'>): void {
  const war = warOf(turn);
  const line = { ...told, time: turn.world.now() };
  const [attacker, defender] = [line.attacker, line.defender].map(id => recordOf(ownerOf(turn, id)));
  war.log = [line, ...war.log].slice(0, KEPT_LINES);
  turn.send(
    new wire.ResCrossSvsPushEventMsg({
      eventLog: logRecord(turn, line),
      attackAvatarId: attacker.avatar,
      attackAvFrameId: attacker.avatarFrame,
      defendAvatarId: defender.avatar,
      defendAvFrameId: defender.avatarFrame,
    }),
    new wire.ResCrossSvsServerRankChangeMsg({ serverRank: campRanks(turn) }),
  );
}
