import { attributePower } from '../../src/data/config/fightPower';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { ABILITY_FIELDS, addToAbility, GodBaseAbility } from '../../src/data/config/godBaseAbility';
import { getGodBreachMaxLvl, getGodLevelMinLimit } from '../../src/data/config/gods/godLevels';
import { getGodSkills } from '../../src/data/config/gods/godSkills';
import { getDefRune } from '../../src/data/config/gods/godStarRise';
import { q_god, q_god_break, q_god_lv } from '../../src/data/config/godTables';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { q_special_troop } from '../../src/data/config/zoneTables';
import { AssistKey, mayAssist } from '../../src/data/nodes/gods/assisGodsDataNode';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { sum } from '../../src/framework/mathUtils';
import { numberPairs } from '../../src/framework/utils/text';
import { GodInfo, GodPictorialInfo, GodRuneInfo, type SkillInfo } from '../../src/protocol/godRecords';
import {
  GodBagFightPowerInfo,
  ReqBuyGodBagMsg,
  ReqGodBreakMsg,
  ReqGodInfoMsg,
  ReqGodLockMsg,
  ReqGodUpLvlMsg,
  ResGodAttributeChangeMsg,
  ResGodBagFightPowerChangeMsg,
  ResGodBreakChangeMsg,
  ResGodClearDetailInfoMsg,
  ResGodInfoMsg,
  ResGodInfosMsg,
  ResGodLevelChangeMsg,
  ResGodLockChangeMsg,
  ResGodPackMsg,
  ResGodPictorialAddMsg,
  ResGodPictorialsMsg,
} from '../../src/protocol/gods';
import { ResPlayerTotalFightPowerChangeMsg } from '../../src/protocol/player';
import { PlayerAbilityInfo } from '../../src/protocol/roleRecords';
import {
  GodTroopEdit,
  GodTroopInfoBean,
  ReqEditGodTroopGroupMsg,
  ReqEditGodTroopMsg,
  ResEditGodTroopGroupMsg,
  ResEditGodTroopMsg,
  ResGodTroopInfosMsg,
} from '../../src/protocol/troops';
import { heroes } from '../content/heroes';
import { DIAMONDS } from '../content/items';
import { zoneOfTroop } from '../content/troops';
import { carriedHallows, hallowPower } from './hallows';
import { on, onEnter, onSettle, type Turn } from './handlers';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { toText } from './records';
import { forVeteran, forVeteranAtLast } from './veteran';
import { pay } from './wallet';

/** A hero of a player. */
export interface Hero {
  id: bigint;
  model: number;
  level: number;
  stars: number;
  /** How often it broke through to higher levels. */
  breaks: number;
  isLocked: boolean;
  /** The runes that the player has chosen, by star. */
  runes?: Record<number, number>;
  /** The level of its divine fire. */
  fire?: number;
  /** Its own level, while the pantheon lends it another. */
  ownLevel?: number;
  /** The attributes that its player's growth gives it, as a list. */
  shared?: string;
  /** Those that he gives it in fights. */
  inFights?: string;
}

type HeroFields = Partial<Pick<GodInfo & GodPictorialInfo, keyof GodInfo & keyof GodPictorialInfo>>;
const recordParts: ((hero: Hero) => HeroFields)[] = [];
const bonuses: ((hero: Hero) => readonly string[])[] = [];
const sharedBonuses: ((player: Player) => (hero: Hero) => string | undefined)[] = [];
const fightBonuses: ((player: Player) => string)[] = [];
const honours: ((player: Player) => number)[] = [];
const furtherSkills: ((hero: Hero) => readonly SkillInfo[])[] = [];

/** Adds a feature's fields to both records of every hero. */
export function inHero(fields: (hero: Hero) => HeroFields): void {
  recordParts.push(fields);
}

/** Makes heroes stronger by lists of attributes: "attribute,value;attribute,value". */
export function heroBonus(attributes: (hero: Hero) => readonly string[]): void {
  bonuses.push(attributes);
}

/**
 * The same for what grows with the player: it reaches each of his heroes, those that he finds later too, and the client
 * is told.
 *
 *     sharedBonus(player => hero => (hero.id === favourite(player) ? '10,200' : undefined));
 */
export function sharedBonus(attributes: (typeof sharedBonuses)[number]): void {
  sharedBonuses.push(attributes);
}

/** The same for attributes that the client adds in fights, by itself: here they only count in the hero's fight power. */
export function fightBonus(attributes: (typeof fightBonuses)[number]): void {
  fightBonuses.push(attributes);
}

/** Adds fight power to a player's troops, for what makes them stronger only in fights, as his title does. */
export function honourPower(power: (typeof honours)[number]): void {
  honours.push(power);
}

/** Teaches heroes passive skills beside their own. Their `type` says where they come from. */
export function heroSkills(skills: (typeof furtherSkills)[number]): void {
  furtherSkills.push(skills);
}

/** The troop of the campaign. */
export const MAIN_TROOP = 135;
const PLACES = 5;
const ROOM = 100;
/** The global values with the most room for heroes, and with the diamonds that one more costs. */
const MOST_ROOM = 1000112;
const ROOM_PRICE = 1000114;
const RESETS_A_DAY = 3;
const companions = [1001, 1002, 1003, 1004, 1006];

export const camp = keep('heroes', () => {
  const heroes = companions.map((model, i) => newHero(BigInt(i + 1), model));
  return {
    lastId: BigInt(heroes.length),
    heroes,
    /** The models of all whom he has ever had, see `metModels`. */
    met: [] as number[],
    /** The days on which heroes were reset. */
    resets: [] as number[],
    /** Hero ids by place, 0 for an empty one, by the number of the troop. */
    troops: { [MAIN_TROOP]: heroes.map(hero => hero.id) } as Record<number, bigint[]>,
    /** 1 by the number of each troop that others don't see. */
    hidden: {} as Record<number, number>,
  };
});

export function newHero(id: bigint, model: number, level = 1): Hero {
  return { id, model, level, stars: q_god.get(model)?.q_initStar ?? 1, breaks: 0, isLocked: false };
}

export const findHero = (player: Player, id: bigint) => camp(player).heroes.find(hero => hero.id === id);

/** The models of the heroes whom a player has or has had: the book and the fates count them. */
export function metModels(player: Player): readonly number[] {
  const own = camp(player);
  own.met = [...new Set([...own.met, ...own.heroes.map(({ model }) => model)])];
  return own.met;
}

export const resetsLeft = ({ player, world }: Turn) =>
  RESETS_A_DAY - camp(player).resets.filter(day => day === world.day).length;

export function addHero({ player, send }: Turn, model: number, grown?: Partial<Hero>): Hero {
  const own = camp(player);
  own.lastId++;
  const hero = { ...newHero(own.lastId, model), ...grown };
  Object.assign(hero, shareOf(player)(hero));
  own.heroes.push(hero);
  send(new ResGodPictorialAddMsg({ pictorialInfos: [summary(hero)] }));
  return hero;
}

function shareOf(player: Player): (hero: Hero) => Required<Pick<Hero, 'shared' | 'inFights'>> {
  const shares = sharedBonuses.map(bonus => bonus(player));
  const inFights = fightBonuses.map(bonus => bonus(player)).join(';');
  return hero => {
    const shared = shares.map(share => share(hero)).filter(Boolean);
    return { shared: shared.join(';'), inFights };
  };
}

/** Gives his heroes what the player's growth has become. Tells whom it has changed. */
function shareGrowth(player: Player): Hero[] {
  const share = shareOf(player);
  return camp(player).heroes.filter(hero => {
    const { shared = '', inFights = '' } = hero;
    Object.assign(hero, share(hero));
    return hero.shared !== shared || hero.inFights !== inFights;
  });
}

const counted = new WeakMap<Hero, { record: string; ability: PlayerAbilityInfo }>();

/**
 * What a hero can do, with its fight power. Counting takes long, and most heroes stay as they are: whatever adds to it must
 * follow from the hero's own record.
 */
export function abilityOf(hero: Hero): PlayerAbilityInfo {
  const record = JSON.stringify(hero, toText);
  let known = counted.get(hero);
  if (known?.record !== record) counted.set(hero, (known = { record, ability: countAbility(hero) }));
  return new PlayerAbilityInfo({ ...known.ability });
}

function countAbility(hero: Hero): PlayerAbilityInfo {
  const ability = new GodBaseAbility(
    hero.model,
    hero.level,
    hero.breaks,
    hero.stars,
    hero.fire ?? 0,
  ).getBaseAbility();
  addToAbility(ability, [...bonuses.flatMap(bonus => bonus(hero)), hero.shared].flatMap(numberPairs));
  const inFights = Object.assign(new PlayerAbilityInfo(), ability);
  addToAbility(inFights, numberPairs(hero.inFights));
  const powers = Object.entries(ABILITY_FIELDS).map(([id, field]) =>
    attributePower(Number(id), Number(inFights[field])),
  );
  ability.fightPower = Math.round(powers.reduce((sum, power) => sum + power, 0));
  const { q_attAnger: attAnger = 0, q_hitAnger: hitAnger = 0 } = q_god.find(hero.model) ?? {};
  return Object.assign(ability, { attAnger, hitAnger });
}

/** Heroes of other players who fight for him for a while. */
export const borrowed = keep('borrowedHeroes', () => ({ heroes: [] as Hero[] }));
/** Those who have joined him for a chapter of the adventure. */
export const lent = keep('lentHeroes', () => ({ heroes: [] as Hero[] }));

interface Lender {
  heroesOf(player: Player): readonly Hero[];
  /** Whether they may stand in a troop. */
  serve(troop: number): boolean;
}
const lenders: Lender[] = [
  {
    heroesOf: player => borrowed(player).heroes,
    serve: troop => mayAssist(AssistKey.mercenary, zoneOfTroop(troop)),
  },
  { heroesOf: player => lent(player).heroes, serve: troop => troop === TroopIndex.adventure },
];

/** Adds heroes that a mode lends the player for its troop. */
export function lendHeroes(troop: number, heroesOf: Lender['heroesOf']): void {
  lenders.push({ heroesOf, serve: one => one === troop });
}

/** Those whom an activity lends to everybody. The client has been told all about them. */
export const trialHeroIds = new Set<bigint>();
const findFighter = (player: Player, id: bigint, troop?: number) =>
  findHero(player, id) ??
  lenders
    .filter(({ serve }) => troop === undefined || serve(troop))
    .flatMap(({ heroesOf }) => heroesOf(player))
    .find(hero => hero.id === id);

/** Whether a hero may stand in a troop of the player's, or in any. */
export const fightsFor = (player: Player, id: bigint, troop?: number): boolean =>
  !!findFighter(player, id, troop) || trialHeroIds.has(id);

/** The heroes of a troop by place. */
export const troopOf = (player: Player, troop = MAIN_TROOP) =>
  (camp(player).troops[troop] ?? []).map(id => findFighter(player, id, troop));

/** The first hero of each model. The veteran's further troops are made of these: the others stay free to be used up. */
export const oneOfEachKind = (player: Player) =>
  camp(player).heroes.filter((hero, _, all) => all.find(({ model }) => model === hero.model) === hero);

/** As the formation window counts it. That of the campaign's troop is the player's own, which all screens show. */
export function troopPower(player: Player, troop = MAIN_TROOP): number {
  const heroes = troopOf(player, troop).map(hero => (hero ? abilityOf(hero).fightPower : 0));
  return sum([...heroes, hallowPower(player, troop), ...honours.map(power => power(player))]);
}

const inShort = (hero: Hero): HeroFields => ({
  godId: hero.id,
  modelId: hero.model,
  level: hero.level,
  starCnt: hero.stars,
  breakcnt: hero.breaks,
  islock: hero.isLocked ? 1 : 0,
  reincarnateLv: hero.fire ?? 0,
  ...Object.assign({}, ...recordParts.map(fields => fields(hero))),
});

export function summary(hero: Hero): GodPictorialInfo {
  const { fightPower } = abilityOf(hero);
  return new GodPictorialInfo({ ...inShort(hero), fightPower, fightPowerPve: fightPower });
}

/** One for each awakening star: the chosen one, or the first that the star offers. */
export function runesOf({ stars, runes }: Hero): GodRuneInfo[] {
  return Array.from({ length: stars }, (_, i) => i + 1).flatMap(star => {
    const modelId = runes?.[star] ?? getDefRune(star)?.q_id;
    return modelId ? new GodRuneInfo({ star, modelId }) : [];
  });
}

export function details(hero: Hero): GodInfo {
  const abilityInfo = abilityOf(hero);
  return new GodInfo({
    ...inShort(hero),
    abilityInfo,
    abilityInfoPve: abilityInfo,
    skills: [
      ...getGodSkills(hero.model, hero.breaks, hero.stars),
      ...furtherSkills.flatMap(skills => skills(hero)),
    ],
    runes: runesOf(hero),
  });
}

/** The fight power that a player's client shows. */
const told = new WeakMap<Player, number>();

inRecord(player => ({ totalFightPower: BigInt(troopPower(player)) }));

function heroList(turn: Turn): ResGodPictorialsMsg {
  const { heroes } = camp(turn.player);
  return new ResGodPictorialsMsg({
    hasGods: [...metModels(turn.player)],
    pictorialInfos: heroes.map(summary),
    resetCount: resetsLeft(turn),
  });
}

onEnter(turn => {
  const { player, send } = turn;
  // The record has told this.
  told.set(player, troopPower(player));
  shareGrowth(player);
  const { heroes, troops, hidden } = camp(player);
  const placed = Object.values(troops).flat();
  const carried = carriedHallows(player);
  // A troop may have its hallow before its heroes.
  const indexes = Object.keys({ ...carried, ...troops }).map(Number);
  send(
    heroList(turn),
    // Those who fight are needed in full.
    new ResGodInfosMsg({ godInfos: heroes.filter(hero => placed.includes(hero.id)).map(details) }),
    roomOf(player),
    new ResGodTroopInfosMsg({
      troops: indexes.map(
        index =>
          new GodTroopInfoBean({
            index,
            holyModelId: carried[index],
            godIds: troops[index],
            hide: hidden[index],
          }),
      ),
    }),
  );
});

on(ReqGodInfoMsg, ({ player, send }, { godId }) => {
  const hero = findHero(player, godId);
  if (hero) send(new ResGodInfoMsg({ godInfo: details(hero) }));
});

on(ReqGodUpLvlMsg, (turn, { godId, level }) => {
  const hero = findHero(turn.player, godId);
  const highest = hero ? Math.min(hero.level + level, getGodLevelMinLimit(hero.breaks, hero.stars)) : 0;
  while (hero && hero.level < highest && pay(turn, q_god_lv.get(hero.level)?.q_cost ?? '')) hero.level++;
  if (hero) turn.send(attributeNews(hero), new ResGodLevelChangeMsg({ godId, level: hero.level }));
});

on(ReqGodBreakMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  const isAllowed =
    hero &&
    hero.breaks < getGodBreachMaxLvl(hero.stars) &&
    hero.level >= getGodLevelMinLimit(hero.breaks, hero.stars);
  if (!isAllowed || !pay(turn, q_god_break.get(hero.breaks)?.q_cost ?? '')) return;
  hero.breaks++;
  turn.send(attributeNews(hero), new ResGodBreakChangeMsg({ godId, breakcnt: hero.breaks }));
});

/** How strong a hero has become. What else has changed of him the client asks for. */
export function attributeNews(hero: Hero): ResGodAttributeChangeMsg {
  const ability = abilityOf(hero);
  return new ResGodAttributeChangeMsg({ godId: hero.id, abilityinfo: ability, abilityinfoPve: ability });
}

on(ReqGodLockMsg, ({ player, send }, { godId, islock }) => {
  const hero = findHero(player, godId);
  if (!hero) return;
  hero.isLocked = islock === 1;
  send(new ResGodLockChangeMsg({ godId, islock }));
});

/** Puts heroes in their places. Strangers leave theirs empty. */
function arrange(player: Player, { index, godIds, holyModelId }: GodTroopEdit): GodTroopEdit {
  const known = godIds.slice(0, PLACES).map(id => (fightsFor(player, id, index) ? id : 0n));
  camp(player).troops[index] = known;
  carriedHallows(player)[index] = holyModelId;
  return new GodTroopEdit({ index, godIds: known, holyModelId });
}

on(ReqEditGodTroopMsg, ({ player, send }, troop) =>
  send(new ResEditGodTroopMsg(arrange(player, new GodTroopEdit({ ...troop })))),
);
on(ReqEditGodTroopGroupMsg, ({ player, send }, { troops }) =>
  send(new ResEditGodTroopGroupMsg({ troops: troops.map(troop => arrange(player, troop)) })),
);

/** The campaign's troop. The player's own heroes take the places of those who may not fight in another one. */
function mainTroopFor(player: Player, troop: number): bigint[] {
  const godIds = camp(player).troops[MAIN_TROOP] ?? [];
  const mayStay = (id: bigint) => fightsFor(player, id, troop);
  const models = godIds.filter(mayStay).map(id => findHero(player, id)?.model);
  const free = oneOfEachKind(player)
    .filter(({ model }) => !models.includes(model))
    .sort((a, b) => b.level - a.level);
  return godIds.map(id => (!id || mayStay(id) ? id : (free.shift()?.id ?? 0n)));
}

/** Makes a troop like the campaign's, which is then as strong. It may have other heroes. */
export function copyMainTroop(
  player: Player,
  index: number,
  godIds = mainTroopFor(player, index),
): GodTroopEdit {
  const holyModelId = carriedHallows(player)[MAIN_TROOP] ?? 0;
  return arrange(player, new GodTroopEdit({ index, godIds, holyModelId }));
}

/** A mode's troop: who gives up a hero reads in which he stands. */
export function named(troop: number): number {
  if (!q_special_troop.get(troop))
    throw new Error(`Troop ${troop} needs a name in sandbox/content/troops.ts`);
  return troop;
}

/** A troop that is empty becomes a copy of the campaign's, or gets the heroes that are given. */
export function readyTroop({ player, send }: Turn, index: number, heroes?: bigint[]): number {
  if (!camp(player).troops[named(index)]?.some(Boolean))
    send(new ResEditGodTroopMsg({ ...copyMainTroop(player, index, heroes) }));
  return index;
}

export function emptyTroop({ player, send }: Turn, index: number): void {
  const holyModelId = carriedHallows(player)[index] ?? 0;
  send(new ResEditGodTroopMsg(arrange(player, new GodTroopEdit({ index, holyModelId }))));
}

onSettle(({ player, send }) => {
  const grown = shareGrowth(player);
  const fighters = grown.filter(({ id }) => camp(player).troops[MAIN_TROOP].includes(id));
  const others = grown.filter(hero => !fighters.includes(hero));
  send(...fighters.map(attributeNews));
  // Of the others the client asks for the details again when it needs them.
  if (others.length)
    send(
      new ResGodBagFightPowerChangeMsg({
        listPower: others.map(
          hero => new GodBagFightPowerInfo({ godId: hero.id, fightPower: abilityOf(hero).fightPower }),
        ),
      }),
      new ResGodClearDetailInfoMsg({ godIds: others.map(({ id }) => id) }),
    );
  const power = troopPower(player);
  if (told.get(player) === power) return;
  told.set(player, power);
  send(new ResPlayerTotalFightPowerChangeMsg({ totalFightPower: BigInt(power) }));
});

/** The veteran's troop is far ahead. Beside it he has every hero half grown, and twice as it comes. */
forVeteran(turn => {
  for (const hero of camp(turn.player).heroes) Object.assign(hero, { level: 150, stars: 9, breaks: 8 });
  carriedHallows(turn.player)[MAIN_TROOP] = 1;
  for (const { id } of heroes.slice(0, ROOM / 4)) {
    Object.assign(addHero(turn, id), { level: 50, breaks: 3 });
    addHero(turn, id);
    addHero(turn, id);
  }
});

forVeteranAtLast(({ player }) => void shareGrowth(player));

const boughtRoom = keep('heroRoom', () => ({ count: 0 }));
const globalNumber = (id: number) => Number(q_globalcfg.find(id)?.q_val);

/** What his VIP level adds, and what the levels above it will, is not for sale. */
export function roomOf(player: Player): ResGodPackMsg {
  const { count } = boughtRoom(player);
  const gift = q_vip.get(player.vip)?.q_godbag_add ?? 0;
  const giftsToCome = (q_vip.values().at(-1)?.q_godbag_add ?? 0) - gift;
  return new ResGodPackMsg({
    godBagMax: ROOM + gift + count,
    godBagLimit: globalNumber(MOST_ROOM) - giftsToCome,
    godBagBuyNum: count,
  });
}

/** Rewards come in any case, but whoever asks for more heroes needs room for them. */
export const hasRoom = (player: Player, count: number): boolean =>
  camp(player).heroes.length + count <= roomOf(player).godBagMax;

on(ReqBuyGodBagMsg, (turn, { count }) => {
  const { godBagMax, godBagLimit } = roomOf(turn.player);
  const isForSale = count > 0 && godBagMax + count <= godBagLimit;
  if (isForSale && pay(turn, `${DIAMONDS},${globalNumber(ROOM_PRICE)}`, count))
    boughtRoom(turn.player).count += count;
  turn.send(roomOf(turn.player));
});
