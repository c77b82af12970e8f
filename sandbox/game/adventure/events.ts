/*
 * Works the things that a player meets on the map: boxes, souls, helpers, obstacles, troops and
 * more. A request first checks that the thing can be reached. What is used up at once is collected
 * straight away, while souls, helpers and troops are only told about and stay until a later
 * message brings the choice or the win. Fights go through three messages, to join, to save the
 * state of both sides and to win, tied together by the foe noted in the journey.
 */
import { AdvProtoMgr } from '../../../src/data/config/adventure/advProtoMgr';
import {
  type AdvEvent,
  type AdvThing,
  isDoor,
  isItem,
  isTroop,
  q_adventure,
  q_god_adventure,
  ThingType,
} from '../../../src/data/config/adventure/advTables';
import { DropOutManager } from '../../../src/data/config/copies/dropOutManager';
import { ExInfo } from '../../../src/data/nodes/adventure/adventureNode';
import { fillSlots } from '../../../src/data/nodes/adventure/monsterSlots';
import { UNHURT } from '../../../src/data/troops/health';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import * as wire from '../../../src/protocol/godAdventure';
import { SglZoneAbilityBean } from '../../../src/protocol/zoneRecords';
import { SOULS } from '../../content/adventure/souls';
import { GOLD, HERO_EXPERIENCE } from '../../content/items';
import { zoneId } from '../../content/zones';
import { letLoose } from '../devils/wishes';
import { endFight, prepareFight } from '../fights';
import { unlockHallow } from '../hallows';
import { on, type Turn } from '../handlers';
import { lent, newHero } from '../heroes';
import type { Player } from '../player';
import { refuse } from '../refuse';
import { give } from '../wallet';
import { asElves, changeItems, collect, journeyOf, reachable, saveWounds } from './journey';

const tables = AdvProtoMgr.Instance;
const OFFERED_SOULS = 3;
const HELPERS = [1008, 1009, 1010];
const FIRST_LENT_ID = 8_000_000_000n;
/** Of 10000. */
const HEALING = { plain: 3000, helped: 5000 };
const ITEM = 1;

/**
 * Follows from the key alone, so the offer and the later check of the choice agree without
 * anything being stored. It wraps around: with 10 souls, key 9 offers places 9, 0 and 1.
 */
const soulsAt = (key: number) =>
  Array.from({ length: OFFERED_SOULS }, (_, i) => SOULS[(key + i) % SOULS.length]);
/**
 * Made anew on each call, but with the same ids, such as 8000001008 for model 1008, so a choice
 * can be found by its id. The last argument grows with the chapter: 60 in chapter 3.
 */
const helpersOf = (player: Player) =>
  HELPERS.map(model => newHero(FIRST_LENT_ID + BigInt(model), model, 20 * journeyOf(player).chapter));

/**
 * Wraps the plain saved values for sending; a troop with nothing saved gives an empty list.
 */
const savedMonsters = (player: Player, key: number) =>
  (journeyOf(player).monsters[key] ?? []).map(
    saved => new wire.GodAdventureMonAbility({ ...saved, ability: new SglZoneAbilityBean(saved.ability) }),
  );

/** The event, if the player can reach it and its thing is of this kind. */
function reach(player: Player, key: number, fits: (thing: AdvThing) => boolean): AdvEvent | undefined {
  const event = reachable(player, key);
  const thing = tables.thingOf(event);
  return thing && fits(thing) ? event : undefined;
}

/**
 * Gives the drop and also returns its pairs, which the callers put into the reply.
 */
function loot(turn: Turn, drop: number | string): string[] {
  const goods = DropOutManager.Instance.getDropShow(Number(drop), true);
  give(turn, goods.join(';'), { shownBy: wire.ResGodAdventureProcessThingMsg });
  return goods;
}

/** Does what a thing does that is gone afterwards. Gives the reply's parameters, or nothing if it can't be done. */
function useUp(turn: Turn, thing: AdvThing): string[] | undefined {
  const { wounds, souls } = journeyOf(turn.player);
  switch (thing.q_type) {
    case ThingType.smallBox:
    case ThingType.bigBox:
      return loot(turn, thing.q_param).map(pair => `${ITEM},${pair}`);
    case ThingType.hallow: {
      // The parameter holds two numbers: "7;301" unlocks hallow 7 and gives drop 301. The reply is
      // flat, with each pair split into item and count.
      const [hallow, drop] = thing.q_param.split(';');
      unlockHallow(turn, Number(hallow));
      return [hallow, '1', ...loot(turn, drop).flatMap(pair => pair.split(','))];
    }
    case ThingType.blessing: {
      // One soul with such a skill is enough for the greater healing: 2000 hp becomes 7000 instead
      // of 5000, with UNHURT.hp as the limit. The fallen, at 0 hp, get nothing.
      const gain = souls.some(id => q_god_adventure.find(id)?.q_advSkills) ? HEALING.helped : HEALING.plain;
      saveWounds(
        turn,
        wounds
          .filter(({ hp }) => hp > 0)
          .map(wound => ({ ...wound, hp: Math.min(wound.hp + gain, UNHURT.hp) })),
      );
      return [];
    }
    case ThingType.afterglow: {
      // Here a fallen one counts too, and comes first. Sorting makes a copy, so the journey's own
      // list keeps its order. Without wounds nobody is healed, and the thing is used up all the
      // same.
      const weakest = wounds.toSorted((a, b) => a.hp - b.hp).slice(0, 1);
      saveWounds(
        turn,
        weakest.map(wound => ({ ...wound, hp: UNHURT.hp })),
      );
      return weakest.map(({ id }) => String(id));
    }
    case ThingType.devil:
      letLoose(turn);
      return [];
    case ThingType.obstacle:
      // Costs a bomb. Without one the result is undefined, and the caller refuses and leaves the
      // obstacle standing.
      return changeItems(turn, ExInfo.bombs, -1) ? [] : undefined;
    default:
      if (isItem(thing)) changeItems(turn, Number(thing.q_param), 1);
      return [];
  }
}

/** What a thing tells that stays until the player has chosen or won. */
function offer(player: Player, thingKey: number, thing: AdvThing) {
  // A result here means that the thing stays on the map. Undefined sends the caller on to useUp.
  if (thing.q_type === ThingType.soul)
    return new wire.ResGodAdventureChooseBuffPanelMsg({ thingKey, buffIdList: soulsAt(thingKey) });
  if (thing.q_type === ThingType.helper)
    return new wire.ResGodAdventureAssistGodsMsg({ assistGodsInfos: asElves(player, helpersOf(player)) });
  if (!isTroop(thing)) return undefined;
  return new wire.ResGodAdventureMonsterAbilityMsg({ monsterAbility: savedMonsters(player, thingKey) });
}

on(wire.ReqGodAdventureProcessThingMsg, (turn, { thingKey }) => {
  const answer = (paramList: string[] = []) =>
    new wire.ResGodAdventureProcessThingMsg({ thingKey, paramList });
  const thing = tables.thingOf(q_adventure.find(thingKey));
  // The player is through it already.
  if (isDoor(thing)) return turn.send(answer());
  const event = reachable(turn.player, thingKey);
  if (!event || !thing) return refuse(turn);
  const offered = offer(turn.player, thingKey, thing);
  if (offered) return turn.send(answer(), offered);
  // The thing is collected after its effect has worked, so one that can't be used isn't lost.
  const told = useUp(turn, thing);
  if (!told) return refuse(turn);
  collect(turn, event);
  turn.send(answer(told));
});

on(wire.ReqGodAdventureChooseBuffMsg, (turn, { thingKey, buffId }) => {
  const event = reach(turn.player, thingKey, ({ q_type }) => q_type === ThingType.soul);
  // Just the souls that this very thing offers can be chosen.
  if (!event || !soulsAt(thingKey).includes(buffId)) return refuse(turn);
  const { souls } = journeyOf(turn.player);
  // This is the journey's own list, so the push is kept, and the reply carries all souls gathered
  // so far.
  souls.push(buffId);
  collect(turn, event);
  turn.send(new wire.ResGodAdventureChooseBuffMsg({ thingKey, buffIdList: souls }));
});

on(wire.ReqGodAdventureChooseGodMsg, (turn, { thingKey, godId }) => {
  const event = reach(turn.player, thingKey, ({ q_type }) => q_type === ThingType.helper);
  const hero = helpersOf(turn.player).find(({ id }) => id === godId);
  if (!event || !hero) return refuse(turn);
  // Lent heroes are held apart from the journey, and begin empties them when a chapter starts or
  // ends.
  lent(turn.player).heroes.push(hero);
  collect(turn, event);
  turn.send(new wire.ResGodAdventureChooseGodMsg({ thingKey, god: asElves(turn.player, [hero])[0] }));
});

function poison(turn: Turn, key: number): boolean {
  const troop = tables.thingOf(reach(turn.player, key, isTroop));
  // The target is checked first, so no poison is spent on a key that isn't a troop within reach.
  if (!troop || !changeItems(turn, ThingType.poison, -1)) return false;
  // Halves each monster's hp, starting from what earlier fights left. Rounding up keeps the living
  // alive: 7501 becomes 3751, and 1 stays 1.
  journeyOf(turn.player).monsters[key] = fillSlots(troop.q_param, savedMonsters(turn.player, key)).map(
    ({ id, pos, monsterId, hp, anger }) => ({
      id,
      pos,
      ability: { id: BigInt(monsterId), hp: Math.ceil(hp / 2), anger },
    }),
  );
  return true;
}

on(wire.ReqGodAdventureUseTingMsg, (turn, { thingType, paramList }) => {
  // A failed use isn't refused but answered with '0'.
  const isUsed =
    thingType === ThingType.poison ? poison(turn, Number(paramList[0])) : changeItems(turn, thingType, -1);
  turn.send(new wire.ResGodAdventureUseTingMsg({ thingType, paramList: [isUsed ? '1' : '0'] }));
});

// fights

on(wire.ReqGodAdventureJoinFBMsg, (turn, { thingKey }) => {
  const event = reach(turn.player, thingKey, isTroop);
  if (!event) return refuse(turn);
  const journey = journeyOf(turn.player);
  // The messages that save and win don't name the troop, so it is noted here for them.
  journey.foe = thingKey;
  // Chapter 3 gives 6000 gold and 1500 experience.
  const win = () => `${GOLD},${2000 * journey.chapter};${HERO_EXPERIENCE},${500 * journey.chapter}`;
  prepareFight(turn, { zone: zoneId('copyAdventure'), place: thingKey, win }, [TroopIndex.adventure]);
});

on(wire.ReqGodAdventureSaveAbilityMsg, (turn, { ability, monsterAbility }) => {
  const { monsters, foe } = journeyOf(turn.player);
  // Stored under the foe's key, so the next fight or poison goes on from there. The id inside the
  // ability is the monster's model, unlike the outer one.
  monsters[foe] = monsterAbility.map(({ id, pos, ability: { id: model, hp, anger } }) => ({
    id,
    pos,
    ability: { id: model, hp, anger },
  }));
  saveWounds(turn, ability);
});

on(wire.ReqGodAdventureWinFBMsg, turn => {
  // The troop is checked again at the end. If it can't be reached, nothing is collected and
  // endFight gets false.
  const event = reach(turn.player, journeyOf(turn.player).foe, isTroop);
  if (event) collect(turn, event);
  endFight(turn, !!event);
});
