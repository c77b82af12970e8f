/*
 * Raises levels, breaks and stars of heroes, and keeps their runes and the stories a player has
 * opened. Single and grouped star requests both go through `raiseStar`, which picks the heroes to
 * use up, takes the price, raises the star and then dismisses them. Runes are bound to stars that
 * have been reached, and add to a hero's attributes through `heroBonus`. Changes to a hero are
 * told with `attributeNews`.
 */
import { q_god_rune } from '../../src/data/config/gods/godGrowthTables';
import * as levels from '../../src/data/config/gods/godLevels';
import { CostType, getUpStarConds, type UpStarCond } from '../../src/data/config/gods/godStarRise';
import { q_god, q_god_break, q_god_lv, q_god_star } from '../../src/data/config/godTables';
import { ReqSelectRuneMsg, ResSelectRuneMsg, RuneSelect } from '../../src/protocol/godArms';
import * as wire from '../../src/protocol/gods';
import { TOO_FEW_HEROES } from '../content/heroDetail';
import { heroes } from '../content/heroes';
import { runeAttributes } from '../content/heroStars';
import { BREAKTHROUGH_STONE } from '../content/items';
import { playerButton } from './buttons';
import { on, onEnter, type Turn } from './handlers';
import { abilityOf, addHero, attributeNews, camp, findHero, type Hero, heroBonus, runesOf } from './heroes';
import { handBack } from './heroGear';
import { dismiss } from './heroRecycling';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran, forVeteranAtLast } from './veteran';
import { pay, stock, sum } from './wallet';

// levels

on(wire.ReqGodUpToMaxLvMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  if (!hero) return;
  const [level, breaks] = [levels.getGodCanMaxLvl(hero.stars), levels.getGodBreachMaxLvl(hero.stars)];
  // Each row holds the price of the step that leaves it: from level 38 to 40, rows 38 and 39 are
  // paid. Levels and breaks are paid for in one sum, so either both reach the top that the stars
  // allow or neither moves.
  const prices = [
    ...q_god_lv.values().filter(({ q_id }) => q_id >= hero.level && q_id < level),
    ...q_god_break.values().filter(({ q_id }) => q_id >= hero.breaks && q_id < breaks),
  ];
  if (!pay(turn, sum(prices.map(row => row.q_cost)).join(';'))) return;
  Object.assign(hero, { level, breaks });
  turn.send(attributeNews(hero), new wire.ResGodLevelChangeMsg({ godId, level }));
});

on(wire.ReqSimulateGodAbilityMsg, ({ player, send }, request) => {
  const hero = findHero(player, request.godId);
  if (!hero) return;
  // A negative number stands for the hero's own value; 0 counts as asked for.
  const or = (asked: number, own: number) => (asked < 0 ? own : asked);
  const grown = {
    level: or(request.level, hero.level),
    breaks: or(request.breakcnt, hero.breaks),
    stars: or(request.star, hero.stars),
  };
  // Worked out on a copy, so the stored hero keeps its level, breaks and stars.
  send(new wire.ResSimulateGodAbilityMsg({ ...request, abilityInfo: abilityOf({ ...hero, ...grown }) }));
});

// stars

on(wire.ReqStarUpMsg, (turn, { godId, conditionGods, runeModelId }) => {
  const hero = raiseStar(turn, godId, conditionGods, runeModelId);
  if (hero) turn.send(new wire.ResGodStarChangeMsg({ godId, starCnt: hero.stars }));
});

/** The statue raises many at once. */
on(wire.ReqStarUpGroupMsg, (turn, { groups }) => {
  // Groups are handled one after the other. One that fails drops out of the list, while the others
  // are still raised.
  const raised = groups.flatMap(({ godId, conditions }) => raiseStar(turn, godId, conditions) ?? []);
  turn.send(new wire.ResStarUpGroupMsg({ godId: raised.map(hero => hero.id) }));
});

/**
 * Returns the raised hero, or nothing when any check or the payment fails. Materials are looked
 * for before paying, so an open slot costs nothing.
 */
function raiseStar(
  turn: Turn,
  godId: bigint,
  conditionGods: readonly wire.ConditionGod[],
  runeModelId = 0,
): Hero | undefined {
  const { player, send } = turn;
  const hero = findHero(player, godId);
  const row = q_god_star.find(hero?.stars);
  if (!hero || !row || levels.isFullGodStar(hero.model, hero.stars)) return;
  const materials = materialsFor(
    player,
    hero,
    conditionGods.flatMap(({ godIds }) => godIds),
  );
  if (!materials) {
    refuse({ send }, TOO_FEW_HEROES);
    return;
  }
  if (!pay(turn, sum([row.q_cost, row.q_cost2]).join(';'))) return;
  hero.stars++;
  // Has to follow the raised star, because a rune for a star not yet reached is ignored.
  chooseRune(hero, hero.stars, runeModelId);
  useUp(turn, materials);
  send(attributeNews(hero));
  return hero;
}

/** Those of the offered heroes that fill the slots of the next star; nothing when a slot stays open. */
function materialsFor(player: Player, raised: Hero, offered: readonly bigint[]): Hero[] | undefined {
  const { heroes, troops } = camp(player);
  // The hero being raised and those placed in any troop can't be used up, even when the client
  // offers them.
  const busy = [raised.id, ...Object.values(troops).flat()];
  const free = heroes.filter(({ id, isLocked }) => offered.includes(id) && !isLocked && !busy.includes(id));
  const taken: Hero[] = [];
  // Each condition chooses from what the earlier ones left, so no hero fills two slots. Heroes
  // offered beyond the count are kept: when three fit and two are needed, the first two in the
  // camp's order go.
  for (const cond of getUpStarConds(raised.stars)) {
    const [, , count] = cond;
    const fitting = free.filter(hero => !taken.includes(hero) && fits(hero, raised, cond)).slice(0, count);
    if (fitting.length < count) return undefined;
    taken.push(...fitting);
  }
  return taken;
}

/**
 * Stars must match exactly, so a hero with more doesn't fit either. Types other than `sameModel`
 * and `any` ask for the same element.
 */
function fits(hero: Hero, raised: Hero, [type, stars]: UpStarCond): boolean {
  const elementOf = ({ model }: Hero) => q_god.get(model)?.q_troopId;
  if (hero.stars !== stars) return false;
  return type === CostType.sameModel
    ? hero.model === raised.model
    : type === CostType.any || elementOf(hero) === elementOf(raised);
}

/** What their growth has cost comes back. */
function useUp(turn: Turn, used: readonly Hero[]): void {
  // `dismiss` yields the goods to return, and `handBack` both gives them and lists them for the
  // message, which is left out when the list is empty.
  const rebackItems = handBack(turn, dismiss(turn, used), { shownBy: wire.ResBackResourceMsg });
  if (rebackItems.length) turn.send(new wire.ResBackResourceMsg({ rebackItems }));
}

// runes

heroBonus(hero => runesOf(hero).map(({ modelId }) => runeAttributes.get(modelId) ?? ''));

/**
 * Skips a rune without a word when its star lies above the hero's or isn't the one the rune
 * belongs to. There is one rune for each star, so a new choice replaces the old: at 10 stars, star
 * 10 can be chosen anew, but star 11 can't yet.
 */
function chooseRune(hero: Hero, star: number, rune: number): void {
  if (star <= hero.stars && q_god_rune.get(rune)?.q_star === star)
    hero.runes = { ...hero.runes, [star]: rune };
}

on(ReqSelectRuneMsg, ({ player, send }, { godId, runes }) => {
  const hero = findHero(player, godId);
  if (!hero) return;
  for (const { star, modelId } of runes) chooseRune(hero, star, modelId);
  // Lists all runes the hero now has, not those asked for, so the client also sees which choices
  // weren't taken.
  send(
    attributeNews(hero),
    new ResSelectRuneMsg({ godId, runes: runesOf(hero).map(rune => new RuneSelect({ ...rune })) }),
  );
});

// stories

const stories = keep('heroStories', () => ({ read: [] as number[] }));

onEnter(({ player, send }) =>
  send(new wire.ResGodIntroduceCompletesMsg({ godModelIds: stories(player).read })),
);

on(wire.ReqGodIntroduceOpenMsg, ({ player, send }, { godModelId }) => {
  const { read } = stories(player);
  // Each story is noted once, however often it is opened, but the answer is sent every time.
  if (!read.includes(godModelId)) read.push(godModelId);
  send(new wire.ResGodIntroduceAddMsg({ godModelId }));
});

/** The veteran has known all heroes for long. */
forVeteran(({ player }) => {
  stories(player).read = heroes.map(({ id }) => id);
});

const STONES = `${BREAKTHROUGH_STONE},2000`;

/** The veteran has a hero before a breach, one who is ready to awaken, and one who has done so twice. */
forVeteranAtLast(turn => {
  stock(turn, STONES);
  Object.assign(addHero(turn, 1006), { level: 40, breaks: 2 });
  Object.assign(addHero(turn, 1007), { stars: 10, level: 120, breaks: 7 });
  Object.assign(addHero(turn, 1012), { stars: 12, level: 120, breaks: 7 });
});

playerButton('Give', 'Heroes and stones to grow with', turn => {
  stock(turn, STONES);
  for (const { id } of heroes) addHero(turn, id);
});
