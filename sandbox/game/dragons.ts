/*
 * Keeps each player's dragons and answers requests to activate, feed, star, teach and train them
 * and to choose who fights. Handlers fetch the state through lair, change it in place and send
 * messages built from the result; a refusal sends the whole list instead, which puts the client
 * right. Power is never stored but computed from level, stars, trainers and skills whenever a
 * message needs it. Feeding and stars depend on each other: levels stop at a limit set by the
 * stars, and only there can the next star be bought.
 */
import { DragonProtoMgr, overlyingAttrs, parseAttrs } from '../../src/data/config/holyLand/dragonProtoMgr';
import { SglAttributeInfo } from '../../src/data/nodes/player/sglAttributeInfo';
import * as wire from '../../src/protocol/dragons';
import type { SimpleItem } from '../../src/protocol/itemRecords';
import {
  DragonOtherBean,
  DragonSkillBean,
  DragonTrainOtherBean,
  SimpleGodShowBean,
} from '../../src/protocol/shownRecords';
import { SglAttributeBean, SglZoneDragonBean } from '../../src/protocol/zoneRecords';
import { DRAGON_FOODS, DRAGON_SCALE, pieceOfDragon } from '../content/dragons';
import { playerButton } from './buttons';
import { on, onEnter, type Turn } from './handlers';
import { camp, findHero } from './heroes';
import { keep, type Player } from './player';
import { forVeteran } from './veteran';
import { goodsOf, pay, stock } from './wallet';

export interface Dragon {
  id: number;
  stars: number;
  level: number;
  /**
   * The total ever gained, not the part since the last level: grow compares it with the tables and
   * subtracts nothing.
   */
  exp: number;
  /** Levels by skill. */
  skills: Record<number, number>;
  /** The trainer of each open slot, 0 for none. */
  trainers: Record<number, bigint>;
}

/**
 * The default of fighting below has the same length, and both must change together.
 */
const PLACES = 3;
/**
 * ATTACK and LIFE are keys into the map of attributesOf. powerOf expects every dragon to have
 * both.
 */
const ATTACK = 10;
const LIFE = 2;

const tables = DragonProtoMgr.Instance;
/**
 * fighting holds dragon ids by place, with 0 for an empty one.
 */
const kept = keep('dragons', () => ({ dragons: [] as Dragon[], fighting: [0, 0, 0] }));

/** A trainer who is gone has left his slot. */
function lair(player: Player) {
  // Reading also tidies up: slots of missing heroes are set to 0n in the kept record itself. Code
  // that used kept directly could still count a trainer who is gone.
  const own = kept(player);
  for (const { trainers } of own.dragons)
    for (const slot of Object.keys(trainers).map(Number))
      if (trainers[slot] && !findHero(player, trainers[slot])) trainers[slot] = 0n;
  return own;
}

/**
 * An undefined id finds nothing, so callers may pass an optional field as it is.
 */
const findDragon = (player: Player, id: number | undefined) =>
  lair(player).dragons.find(dragon => dragon.id === id);

/**
 * The first skill and the first slot come with the dragon. The tables must hold at least one slot
 * for the id, or reading firstSlot.q_id throws.
 */
export function newDragon(id: number, stars = 1, level = 1, skillLevel = 1): Dragon {
  const [main] = tables.getDragonSkillIds(id);
  const [firstSlot] = tables.getTrains(id);
  // The total at which this level begins. grow leaves level 3 at getLevelExp(id, 3), so a dragon
  // of level 4 starts with just that.
  const exp = tables.getLevelExp(id, level - 1);
  const dragon = {
    id,
    stars,
    level,
    exp,
    skills: { [main]: skillLevel },
    trainers: { [firstSlot.q_id]: 0n },
  };
  openSkills(dragon);
  return dragon;
}

/**
 * Passive skills open by the level of the main one. The ??= fills in only missing skills, so a
 * repeated call doesn't reset levels already learned.
 */
function openSkills(dragon: Dragon): void {
  const [main, ...passives] = tables.getDragonSkillIds(dragon.id);
  for (const skill of passives)
    if (tables.isOpenSkill(skill, dragon.skills[main])) dragon.skills[skill] ??= 1;
}

/** Trainers count without what their stars add. */
function attributesOf({ id, level, stars, trainers }: Dragon): Map<number, number> {
  // An open slot without a trainer holds 0n, which is falsy and adds nothing, just like a slot
  // that isn't open.
  const trained = tables.getTrains(id).flatMap(slot => (trainers[slot.q_id] ? parseAttrs(slot.q_attrs) : []));
  return new Map(overlyingAttrs(tables.getDragonAttrs(id, level, stars), trained));
}

function powerOf(dragon: Dragon): number {
  const attributes = attributesOf(dragon);
  const skillLevels = Object.values(dragon.skills).reduce((sum, level) => sum + level, 0);
  // With attack 100, life 400 and skills of levels 4 and 1, this is 300 + 100 + 200 * 5 = 1400.
  return Math.round(3 * attributes.get(ATTACK)! + attributes.get(LIFE)! / 4) + 200 * skillLevels;
}

const skillsOf = ({ skills }: Dragon) =>
  Object.entries(skills).map(([skill, level]) => new DragonSkillBean({ skillId: Number(skill), level }));

/** They are told from the star on that opens them. */
const slotsOf = ({ stars, trainers }: Dragon) =>
  tables.isOpenTrainCom(stars)
    ? Object.entries(trainers).map(
        ([slot, godId]) => new wire.DragonTrainBean({ trainId: Number(slot), godId }),
      )
    : [];

const beanOf = (dragon: Dragon) =>
  new wire.DragonBean({
    dragonId: dragon.id,
    stars: dragon.stars,
    level: dragon.level,
    exp: dragon.exp,
    fightPower: powerOf(dragon),
    skillInfos: skillsOf(dragon),
    trainInfos: slotsOf(dragon),
  });

/** A dragon as its opponents see it. */
export const zoneDragon = (dragon: Dragon) =>
  new SglZoneDragonBean({
    dragonId: dragon.id,
    level: dragon.level,
    stars: dragon.stars,
    skillInfos: skillsOf(dragon),
    dragonAttributes: [...attributesOf(dragon), [SglAttributeInfo.FIGHT_POWER, powerOf(dragon)]].map(
      ([key, value]) => new SglAttributeBean({ key, value: String(value) }),
    ),
  });

/** The three places, with dragon 0 in an empty one, and then those who lend their passive skills. */
export function zoneDragons(player: Player): SglZoneDragonBean[] {
  // A dragon lends when it isn't fighting and has more than its main skill.
  const { dragons, fighting } = lair(player);
  const lending = dragons.filter(
    ({ id, skills }) => !fighting.includes(id) && Object.keys(skills).length > 1,
  );
  // Empty places keep their position. If 1 and 3 fight in [1, 0, 3] and 2 lends, the result is 1,
  // an empty bean, 3 and then 2.
  return [...fighting.map(id => findDragon(player, id)), ...lending].map(dragon =>
    dragon ? zoneDragon(dragon) : new SglZoneDragonBean(),
  );
}

/** All of them, the strongest first: the player's card shows their power together, as his own profile does. */
export const shownDragons = (player: Player) =>
  lair(player)
    .dragons.map(beanOf)
    .sort((a, b) => b.fightPower - a.fightPower)
    .map(({ dragonId, stars, level, fightPower, skillInfos, trainInfos }) => {
      const trainers = trainInfos.map(({ trainId, godId }) => {
        // An empty slot finds no hero, so its godSimple is an empty list while the slot itself is
        // still shown.
        const hero = findHero(player, godId);
        const shown = hero && { godId, modelId: hero.model, starCnt: hero.stars, level: hero.level };
        return new DragonTrainOtherBean({
          trainId,
          godSimple: shown ? [new SimpleGodShowBean(shown)] : [],
        });
      });
      return new DragonOtherBean({
        dragonId,
        stars,
        level,
        fightPower,
        skillInfos,
        trainInfos: trainers,
      });
    });

const listOf = (player: Player) =>
  new wire.ResDragonGetInfosMsg({ dragonInfos: lair(player).dragons.map(beanOf) });
const fightSetOf = (player: Player) => new wire.ResDragonFightSetMsg({ fightDragons: lair(player).fighting });
const newPower = (dragon: Dragon) =>
  new wire.ResDragonFightPowerChangeMsg({ dragonId: dragon.id, fightPower: powerOf(dragon) });

/** A step without a price is beyond the top. */
const payFor = (turn: Turn, costs: readonly SimpleItem[]) => costs.length > 0 && pay(turn, goodsOf(costs));

onEnter(({ player, send }) => send(listOf(player), fightSetOf(player)));
on(wire.ReqDragonOpenPanelMsg, ({ player, send }) => send(listOf(player)));

// What is refused is answered with the list as it stands.

on(wire.ReqDragonActivateMsg, (turn, { dragonId }) => {
  const row = tables.getDragonMain(dragonId);
  // pay stands last here and in the conditions below because it takes the goods: a request that
  // fails for another reason costs nothing.
  if (!row || findDragon(turn.player, dragonId) || !pay(turn, row.q_compose))
    return turn.send(listOf(turn.player));
  const dragon = newDragon(dragonId);
  lair(turn.player).dragons.push(dragon);
  turn.send(new wire.ResDragonActivateMsg({ dragonId, dragonInfo: beanOf(dragon) }));
});

on(wire.ReqDragonFeedMsg, (turn, { dragonId, modelId, num }) => {
  const dragon = findDragon(turn.player, dragonId);
  const food = tables.feedCosts.find(({ q_goods_id }) => q_goods_id === modelId);
  // A dragon that is due for a star can't be fed until it has it.
  if (
    !dragon ||
    !food ||
    num < 1 ||
    tables.isUpStar(dragon.level, dragon.stars) ||
    !pay(turn, `${modelId},${num}`)
  )
    return turn.send(listOf(turn.player));
  // All the experience is added, even what goes beyond the limit of the present stars. It waits
  // there for the next star.
  dragon.exp += food.q_exp * num;
  grow(dragon);
  turn.send(new wire.ResDragonFeedMsg({ dragonId, exp: dragon.exp, level: dragon.level }), newPower(dragon));
});

/**
 * May climb several levels at once. If levels 1, 2 and 3 end at 100, 250 and 450, a dragon of
 * level 1 with 300 passes the first two and stops at level 3.
 */
function grow(dragon: Dragon): void {
  while (
    !tables.isUpStar(dragon.level, dragon.stars) &&
    dragon.exp >= tables.getLevelExp(dragon.id, dragon.level)
  )
    dragon.level++;
}

on(wire.ReqDragonStarsUpMsg, (turn, { dragonId }) => {
  const dragon = findDragon(turn.player, dragonId);
  if (
    !dragon ||
    !tables.isUpStar(dragon.level, dragon.stars) ||
    !payFor(turn, tables.getUpStarCosts(dragonId, dragon.stars))
  )
    return turn.send(listOf(turn.player));
  dragon.stars++;
  // Experience left over from the last meal turns into levels as soon as the star lifts the limit.
  grow(dragon);
  const { exp, level, stars } = dragon;
  turn.send(new wire.ResDragonStarsUpMsg({ dragonId, exp, level, stars }), newPower(dragon));
});

on(wire.ReqDragonSkillUpMsg, (turn, { dragonId, skillId }) => {
  const dragon = findDragon(turn.player, dragonId);
  // Undefined for an unknown dragon as well as for a skill that isn't open yet, and both are
  // refused below.
  const level = dragon?.skills[skillId];
  if (
    !level ||
    !tables.isOpenSkillCom(dragon.stars) ||
    !payFor(turn, tables.getDragonUpSkillCosts(dragonId, skillId, level))
  )
    return turn.send(listOf(turn.player));
  dragon.skills[skillId]++;
  // A higher main skill may open passive ones, so the answer lists all skills and not just this
  // one.
  openSkills(dragon);
  turn.send(new wire.ResDragonSkillUpMsg({ dragonId, skillInfos: skillsOf(dragon) }), newPower(dragon));
});

on(wire.ReqDragonActivateTrainMsg, (turn, { trainId }) => {
  const slot = tables.getDragonTrain(trainId);
  const dragon = findDragon(turn.player, slot?.q_dragon);
  // Tested with "in" because an open but empty slot holds 0n, which would look closed to a plain
  // truth test.
  if (!slot || !dragon || trainId in dragon.trainers || !pay(turn, slot.q_cost))
    return turn.send(listOf(turn.player));
  dragon.trainers[trainId] = 0n;
  turn.send(new wire.ResDragonActivateTrainMsg({ trainInfo: new wire.DragonTrainBean({ trainId }) }));
});

/** A god who trains elsewhere leaves that slot. God 0 empties this one. */
on(wire.ReqDragonTrainMsg, ({ player, send }, { trainInfo }) => {
  const { trainId, godId } = trainInfo;
  const { dragons } = lair(player);
  // The request names only the slot, so the dragon is the one that has this slot open.
  const dragon = dragons.find(({ trainers }) => trainId in trainers);
  if (!dragon || (godId && !camp(player).heroes.some(hero => hero.id === godId))) return send(listOf(player));
  // Empties the god's other slots and collects them for the message in one pass. If he moves from
  // slot 3 to slot 5, the client hears of both; with god 0 nothing is collected.
  const left = dragons.flatMap(({ id, trainers }) =>
    tables
      .getTrains(id)
      .filter(({ q_id }) => godId && q_id !== trainId && trainers[q_id] === godId)
      .map(({ q_id }) => {
        trainers[q_id] = 0n;
        return new wire.DragonTrainBean({ trainId: q_id });
      }),
  );
  dragon.trainers[trainId] = godId;
  // The god may have left another dragon, so the power of all of them is told anew.
  send(new wire.ResDragonTrainChangeMsg({ trainInfos: [...left, trainInfo] }), ...dragons.map(newPower));
});

on(wire.ReqDragonFightSetMsg, ({ player, send }, { fightDragons }) => {
  // Always yields three places. An id that isn't owned, is missing or appeared earlier becomes 0:
  // [2, 2, 9] from a player who has only dragon 2 is kept as [2, 0, 0].
  lair(player).fighting = Array.from({ length: PLACES }, (_, place) => {
    const id = fightDragons[place];
    return findDragon(player, id) && fightDragons.indexOf(id) === place ? id : 0;
  });
  send(fightSetOf(player));
});

function giveDragonGoods(turn: Turn): void {
  for (const item of [...Object.keys(DRAGON_FOODS), DRAGON_SCALE]) stock(turn, `${item},100`);
  for (const id of [1, 2, 3, 5, 6]) stock(turn, `${pieceOfDragon(id)},45`);
}

// One of each age flies, the second is ready for a star; two more lend their passive skills.
forVeteran(turn => {
  const dragons = [
    newDragon(1, 4, 35, 4),
    newDragon(2, 2, 20, 2),
    newDragon(3, 1, 4),
    newDragon(5, 3, 24, 2),
    newDragon(7, 5, 50, 5),
  ];
  Object.assign(lair(turn.player), { dragons, fighting: [1, 2, 3] });
  giveDragonGoods(turn);
});

playerButton('Give', 'Dragon eggs and food', giveDragonGoods);
playerButton('Give', 'A dragon that flies in fights', ({ player, send }) => {
  const { dragons, fighting } = lair(player);
  // The first dragon in table order that the player lacks; once he has all of them the button does
  // nothing.
  const next = tables.dragons.find(({ q_id }) => !findDragon(player, q_id));
  if (!next) return;
  dragons.push(newDragon(next.q_id, 4, 30, 2));
  // The newcomer takes the first place and the last one drops out: [1, 2, 3] with 7 becomes [7, 1,
  // 2].
  fighting.unshift(next.q_id);
  fighting.length = PLACES;
  send(listOf(player), fightSetOf(player));
});
