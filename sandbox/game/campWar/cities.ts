/*
 * Lets a player garrison cities, withdraw and attack, and moves the other camps by two buttons.
 * `fight` plays a match, writes the results back into the wound lists it was given and removes a
 * beaten troop, while `capture` changes a city's camp and logs it. For the player these are
 * separate steps: a win only clears a troop away, and the city becomes his when he stations one
 * there once it is empty. Handlers check first, then change the war, and build their messages
 * last, because the reports read the changed state.
 */
import { CampSetting } from '../../../src/data/config/campWar/campArenaProtoMgr';
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import { q_god } from '../../../src/data/config/godTables';
import { LogKind } from '../../../src/data/nodes/campWar/campRecords';
import { CampUtil, HOME_BASE } from '../../../src/data/nodes/campWar/campUtil';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { EndStatus, endPanelOfReport, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { GlobalConst } from '../../../src/framework/utils/globalConst';
import { GetNumArray } from '../../../src/framework/utils/text';
import * as wire from '../../../src/protocol/campWar';
import { ResEndPanelItemsGodsMsg } from '../../../src/protocol/zoneFight';
import { CampPrompt, GLORY_OF_A_WIN, TaskKind } from '../../content/campWar';
import { playerButton } from '../buttons';
import { on, type Turn } from '../handlers';
import { abilityOf, details, emptyTroop, findHero, troopOf } from '../heroes';
import { recordMatch, sideOf, strengthened } from '../matches';
import type { Player } from '../player';
import { notifyOfThings, refuse } from '../refuse';
import { awardsOf, give } from '../wallet';
import * as report from './reports';
import * as state from './war';
import { CAMPS, type City, findCity, OWN_CAMP, type Troop, type Wound, warOf } from './war';

// Stationing and attacking.

const PROTECTION = 120_000;
/**
 * Wound records keep health as a share of this full value, not in a hero's own points.
 * `sideWithWounds` converts it to points before a match, and `fight` converts it back afterwards.
 */
const { maxHp } = GlobalConst;
/** Of the camp that has fallen behind. */
const BLESSING = '110,2000;112,2000';

/** A patrol is one troop of its camp's first fighter, and is whole at each attack. */
function guardOf(turn: Turn, city: City): Troop | undefined {
  if (!report.guards(turn).some(({ cityId }) => cityId === city.id)) return undefined;
  const [owner] = state.fightersOf(turn.world, city.camp);
  const godIds = troopOf(owner).map(hero => hero?.id ?? 0n);
  // The id is the negated city id, so the patrol of city 12 is troop -12. The object is made anew
  // at each call and isn't in `city.troops`, so beating it removes nothing there;
  // `war.beatenGuards` keeps the win instead.
  return { id: BigInt(-city.id), owner: owner.id, godIds, since: 0, paidUntil: 0, wounds: [] };
}

const isAlive = (turn: Turn, godId: bigint) => state.healthOf(warOf(turn).wounds, godId).hp > 0;

function refuseHero(turn: Turn, prompt: number, godId: bigint): void {
  notifyOfThings(turn, prompt, q_god.find(findHero(turn.player, godId)?.model)?.q_name ?? '');
}

/**
 * Stationing needs any period but 0, while taking or attacking a foreign city needs one above 1.
 * In period 1 a player can therefore only fill cities of his own camp.
 */
const isOpenToAttack = ({ world }: Turn, city: City) =>
  city.camp !== OWN_CAMP && state.periodOf(world) > 1 && city.protectedUntil <= world.now();

on(wire.ReqCrossSvsCityInfoMsg, (turn, { cityId }) => {
  const city = findCity(turn, cityId);
  if (!city) return refuse(turn);
  const guard = guardOf(turn, city);
  turn.send(
    new wire.ResCrossSvsCityInfoMsg({
      cityInfo: new wire.CrossSvsCityInfo({
        citySimple: report.citySimple(turn, city),
        troops: report.troopsIn(turn, city),
      }),
      guardTroops: guard ? [report.troopInfo(turn, cityId, guard)] : [],
      troopId: city.troops[turn.world.roll(city.troops.length)]?.id,
      effect: 1,
    }),
  );
});

function capture(turn: Turn, city: City, camp: number, taker: bigint, streak = 0): void {
  const isStreak = streak === 3 || streak === 5;
  // Must be read before the next line overwrites the camp, or the log would name the new owner as
  // the one who lost the city.
  const defendCamp = city.camp;
  // The protection of 120 seconds starts anew with each capture.
  Object.assign(city, { camp, protectedUntil: turn.world.now() + PROTECTION });
  report.note(turn, {
    eventType: isStreak ? LogKind.streakOfCities : LogKind.captured,
    attacker: taker,
    defender: taker,
    cityId: city.id,
    attackCamp: camp,
    defendCamp,
    params: isStreak ? [`${streak}`] : [],
  });
}

// Who stations a troop in an empty city of another camp takes it.
on(wire.ReqCrossSvsEncampMsg, (turn, { cityId }) => {
  const { world, player } = turn;
  const [war, city] = [warOf(turn), findCity(turn, cityId)];
  if (!city || !state.periodOf(world)) return refuse(turn);
  if (state.ownTroops(turn).length >= CampUtil.setting(CampSetting.mostTroops))
    return refuse(turn, CampPrompt.tooManyTroops);
  // The troop is built from the garrison slot but joins the city only after all the checks, so a
  // refusal leaves both slot and city unchanged.
  const troop = state.newTroop(war, world, player, TroopIndex.campGarrison);
  // Empty places are 0n. Without them each id found below is truthy, so `if (fallen)` and `if
  // (guard)` work as tests.
  const gods = troop.godIds.filter(Boolean);
  const isHome = state.rowOf(city).q_isheart === HOME_BASE;
  // In his own camp the home base has no limit, and other cities hold up to `q_teamnum` troops. A
  // foreign city must be open to attack, empty, without a patrol, and no home base.
  const hasRoom =
    city.camp === OWN_CAMP
      ? isHome || city.troops.length < state.rowOf(city).q_teamnum
      : isOpenToAttack(turn, city) && !isHome && !city.troops.length && !guardOf(turn, city);
  if (!hasRoom) return refuse(turn, CampPrompt.noPlace);
  if (!gods.length) return refuse(turn);
  const fallen = gods.find(id => !isAlive(turn, id));
  if (fallen) return refuseHero(turn, CampPrompt.hasFallen, fallen);
  const guard = gods.find(id => state.isStationed(turn, id));
  if (guard) return refuseHero(turn, CampPrompt.isOnGuard, guard);
  // Pay counts from the time that `lastPay` gives for the city, not from the moment of stationing.
  troop.paidUntil = state.lastPay(world, city);
  city.troops.push(troop);
  // From now on its heroes stand in the city alone.
  emptyTroop(turn, TroopIndex.campGarrison);
  // The counter goes up only when a foreign city is taken, and serves as the streak: with it at 3
  // or 5 the log shows a streak, otherwise a plain capture.
  if (city.camp !== OWN_CAMP) capture(turn, city, OWN_CAMP, player.id, ++war.captures);
  report.countDeed(turn, TaskKind.stationings);
  turn.send(
    new wire.ResCrossSvsEncampMsg({ cityId, troop: report.troopInfo(turn, cityId, troop) }),
    report.cityChanged(turn, city),
  );
});

on(wire.ReqCrossSvsDownCampMsg, (turn, { cityId, troopId }) => {
  // The search covers only the player's own troops, so nobody else's can be withdrawn. The empty
  // object lets the destructuring work when nothing is found, and the next line refuses.
  const { city, troop } = state.ownTroops(turn).find(own => own.troop.id === troopId) ?? {};
  if (!troop || city?.id !== cityId || report.stayLeft(turn, troop) > 0) return refuse(turn);
  city.troops = city.troops.filter(other => other !== troop);
  turn.send(
    new wire.ResCrossSvsDownCampMsg({ cityId, troopId, troops: report.troopsIn(turn, city) }),
    report.cityChanged(turn, city),
  );
});

// fights

interface Party {
  owner: Player;
  camp: number;
  godIds: readonly bigint[];
  /**
   * This is the live list, not a copy: `fight` changes its records and adds new ones to it.
   */
  wounds: Wound[];
  troop?: number;
}

function sideWithWounds({ owner, godIds, wounds, troop }: Party) {
  // An empty place stays in the list as a missing hero, so the others keep their positions.
  const heroes = godIds.map(id => findHero(owner, id));
  const carriedOver = heroes.flatMap(hero => {
    const { hp, anger } = state.healthOf(wounds, hero?.id ?? 0n);
    if (!hero || hp <= 0) return [];
    // Turns the share into points: a hero with 5000 at full health whose record stands at half of
    // `maxHp` starts with 2500. Rounding up keeps a living hero from starting at 0. The fallen are
    // left out of this list, though they still appear among the side's gods.
    return { godId: hero.id, hp: Math.ceil((Number(abilityOf(hero).maxHp) * hp) / maxHp), sp: anger };
  });
  const side = { ...sideOf(owner, troop), gods: heroes.map(hero => hero && details(hero)) };
  // A side with no record for any of its heroes goes in without `carriedOver`.
  return wounds.some(({ godId }) => godIds.includes(godId)) ? { ...side, carriedOver } : side;
}

/** Leaves both with their wounds, and tells of it. A beaten troop leaves its city. */
function fight(turn: Turn, city: City, attacker: Party, troop: Troop, streak: number) {
  const owner = report.ownerOf(turn, troop.owner);
  const defender: Party = {
    owner,
    camp: city.camp,
    godIds: troop.godIds,
    wounds: report.woundsOf(turn, troop),
  };
  // The blessing goes by camp, so it may strengthen the attacker or the defender.
  const [first, second] = [attacker, defender].map(party => {
    const side = sideWithWounds(party);
    return party.camp === report.blessedCamp(turn) ? strengthened(side, BLESSING) : side;
  });
  const outcome = recordMatch(turn.world, {
    zone: CopyTypeName.copyCampArena,
    place: city.id,
    attacker: [first],
    defender: [second],
  });
  for (const [i, { godIds, wounds }] of [attacker, defender].entries())
    for (const godId of godIds.filter(Boolean)) {
      // Attackers are team 1 and defenders team 2, hence `i + 1`. The match has one side each, so
      // the first round is the one read.
      const left = outcome.rounds[0].survivors.find(one => one.teamID === i + 1 && one.godId === godId);
      const wound = state.healthOf(wounds, godId);
      // A hero without a record may get a fresh one from `healthOf`. It must be added to the list,
      // or the values set below would be lost.
      if (!wounds.includes(wound)) wounds.push(wound);
      // Whoever isn't among the survivors has fallen and gets 0. Rounding up keeps a survivor with
      // a tiny remainder above 0, so he still counts as alive.
      wound.hp = left ? Math.ceil((maxHp * left.hp) / left.hpMax) : 0;
      wound.anger = left?.sp ?? 0;
      wound.hurtAt = turn.world.now();
    }
  if (outcome.isWon) city.troops = city.troops.filter(other => other !== troop);
  const line = {
    eventType: outcome.isWon ? LogKind.attackWon : LogKind.defenceWon,
    attacker: attacker.owner.id,
    defender: owner.id,
    cityId: city.id,
    attackCamp: attacker.camp,
    defendCamp: city.camp,
    params: outcome.isWon && streak > 1 ? [`${streak}`] : [],
  };
  // The log line is handed back instead of written, and both callers note it after updating their
  // own counters.
  return { ...outcome, line };
}

on(wire.ReqCrossSvsAttackMsg, (turn, { cityId, troopId }) => {
  const { player, world } = turn;
  const [war, city] = [warOf(turn), findCity(turn, cityId)];
  const guard = city && guardOf(turn, city);
  // While a patrol stands it is the only possible target: the id of another troop in that city
  // then fails the next check.
  const enemy = guard ?? city?.troops.find(({ id }) => id === troopId);
  if (!city || enemy?.id !== troopId || !isOpenToAttack(turn, city)) return refuse(turn);
  const troop = TroopIndex.campAttack;
  const godIds = troopOf(player, troop).map(hero => hero?.id ?? 0n);
  const living = godIds.filter(id => id && isAlive(turn, id));
  if (!living.length) return refuse(turn, CampPrompt.allFallen);
  const stationed = living.find(id => state.isStationed(turn, id));
  if (stationed) return refuseHero(turn, CampPrompt.isOnGuard, stationed);
  const tired = living.find(id => state.energyOf(turn, id) <= 0);
  if (tired) return refuseHero(turn, CampPrompt.noEnergy, tired);

  // Each living hero pays with one entry per attack, whatever the outcome. The fallen stay in
  // `godIds` but spend nothing.
  state.today(turn).spent.push(...living);
  const own = { owner: player, camp: OWN_CAMP, godIds, wounds: war.wounds, troop };
  // Passes the streak that a win would make, as the stored one changes only once the result is
  // known. After two wins in a row, a third is logged with 3, while a defeat is logged without a
  // number.
  const { isWon, recordId, line } = fight(turn, city, own, enemy, war.streak + 1);
  war.streak = isWon ? war.streak + 1 : 0;
  report.countDeed(turn, TaskKind.attacks);
  if (isWon) report.countDeed(turn, TaskKind.wins);
  else {
    war.defeats++;
    war.kills[city.camp]++;
  }
  // The key joins patrol stage and city, as in "2,14", so the win is tied to that stage. It must
  // be stored before the messages below list the patrols again.
  if (isWon && guard) war.beatenGuards.push(`${state.patrolStage(world)},${cityId}`);
  const status = isWon ? EndStatus.won : EndStatus.lost;
  const reward = isWon ? GLORY_OF_A_WIN : '';
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  report.note(turn, line);
  turn.send(
    report.cityChanged(turn, city),
    new wire.ResCrossSvsUpdateGuardCityInfosMsg({ guardInfos: report.guards(turn) }),
    new wire.ResCrossSvsChangeAttackAttributesMsg(report.abilities(turn)),
    new wire.ResCrossSvsUpdateGodPhysicalMsg(report.energies(turn)),
    endPanelOfReport(
      { status, zoneModelId: CopyTypeName.copyCampArena, subModelId: cityId },
      toDynamicInfos({ recordId }),
      awardsOf(reward),
    ),
  );
});

/** Each takes the first city that it finds at its border. */
playerButton('War of camps', 'The other camps take cities from one another', turn => {
  const { world } = turn;
  const war = warOf(turn);
  const others = CAMPS.filter(camp => camp !== OWN_CAMP);
  // The camps move one after the other, so the second sees what the first has taken. The fresh
  // protection keeps it from taking that same city straight back.
  const changed = others.flatMap((camp, i) => {
    const isTheirs = (city: City) => city.camp === others[1 - i] && state.rowOf(city).q_isheart !== HOME_BASE;
    const borders = (city: City) =>
      GetNumArray(state.rowOf(city).q_connect).some(id => findCity(turn, id)?.camp === camp);
    const city = war.cities.find(one => isTheirs(one) && borders(one) && one.protectedUntil <= world.now());
    if (!city) return [];
    const taker = state.troopOfNeighbour(war, world, camp, i);
    // The new troop replaces whatever stood there, without a fight.
    city.troops = [taker];
    capture(turn, city, camp, taker.owner);
    return city;
  });
  const cityChanges = changed.map(city => {
    const { id: cityId, camp, protectCd, encampCount } = report.citySimple(turn, city);
    return new wire.CrossSvsCityUpdateInfo({ cityId, camp, protectCd, encampCount });
  });
  turn.send(new wire.ResCrossSvsCityUpdateInfoMsg({ cityChanges }));
});

/** They go for the player's own troops first, and take a city that they find empty. */
playerButton('War of camps', 'Another camp attacks', turn => {
  const { world, player } = turn;
  const war = warOf(turn);
  const enemyNextTo = (city: City) =>
    GetNumArray(state.rowOf(city).q_connect)
      .map(id => findCity(turn, id)!.camp)
      .find(camp => camp !== OWN_CAMP);
  const frontier = war.cities.filter(city => city.camp === OWN_CAMP && enemyNextTo(city));
  // Without a garrisoned city at the border, the first border city of the player's camp is chosen.
  const city =
    frontier.find(({ troops }) => troops.some(({ owner }) => owner === player.id)) ?? frontier.at(0);
  if (!city) return;
  const camp = enemyNextTo(city)!;
  const raiders = state.troopOfNeighbour(war, world, camp, war.kills[camp]);
  // The troop that came last defends. If it was the only one and loses, the city still stays with
  // its camp until a later press finds it empty.
  const defender = city.troops.at(-1);
  if (defender) {
    const attacker = { ...raiders, owner: report.ownerOf(turn, raiders.owner), camp };
    const { isWon, line } = fight(turn, city, attacker, defender, war.kills[camp]);
    // The winner's count goes up after the fight. As the raiders' count also helps to choose their
    // troop and serves as their streak, it must be read before this line.
    war.kills[isWon ? camp : OWN_CAMP]++;
    report.note(turn, line);
  } else {
    city.troops.push(raiders);
    capture(turn, city, camp, raiders.owner);
  }
  turn.send(
    report.cityChanged(turn, city),
    report.troopsChanged(turn, city),
    report.myTroops(turn),
    new wire.ResCrossSvsGetDefendAttributesMsg(report.abilities(turn)),
  );
});
