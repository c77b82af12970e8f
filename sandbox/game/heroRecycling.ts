/*
 * Takes heroes' growth away and turns it back into goods, for resets, dismissals, returns and
 * changes of model. The handlers check the request first and pay last, so a refused request costs
 * nothing. Then unlearn or dismiss changes the heroes and tells what is owed as a goods text,
 * which handBack gives to the player, and a reply reports the result. What is owed has to be
 * worked out from a hero before his fields are cleared, while the details in a reply have to be
 * built afterwards.
 */
import { q_magic_weapon, q_secret_weapon_lv } from '../../src/data/config/godLookTables';
import { getResetRewardsByGodPicInfo } from '../../src/data/config/gods/equipStrength';
import { GodProtoManager } from '../../src/data/config/gods/godProtoManager';
import { q_god_break, q_god_lv, q_god_star } from '../../src/data/config/godTables';
import { COPY_STAR, godsOfReturn } from '../../src/data/gods/godBackRewards';
import { refundsOf } from '../../src/data/nodes/gods/talentRules';
import {
  ReqGodBackMsg,
  ReqGodHighTransferMsg,
  ReqGodTransferMsg,
  ResGodBackMsg,
  ResGodTransferMsg,
} from '../../src/protocol/godArms';
import * as wire from '../../src/protocol/gods';
import { ResEditGodTroopMsg } from '../../src/protocol/troops';
import { heroes } from '../content/heroes';
import { TURNING_GLASS } from '../content/heroRecycling';
import { playerButton } from './buttons';
import { carriedHallows } from './hallows';
import { on, type Turn } from './handlers';
import { addHero, camp, details, findHero, type Hero, resetsLeft, summary, troopOf } from './heroes';
import { gearOf, handBack, undress } from './heroGear';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { type Goods, goodsOf, pay, stock, sum } from './wallet';

/**
 * Only dismissal keeps to this: with seven heroes, letting three go would leave four and is
 * refused.
 */
const FEWEST_KEPT = 5;
const Outcome = { refused: 0, done: 1 } as const;

/** What levels, breaches, equipment and potential have cost. */
function spentOn(hero: Hero): (Goods | undefined)[] {
  // The record lists the equipment and talents as the client sees them, so the refund follows the
  // same data.
  const record = details(hero);
  // The hero's own level counts where he has one: with ownLevel 50 and level 150, the refund is
  // that of level 50. Rows that don't exist give undefined, which the callers' sum has to accept.
  return [
    q_god_lv.get(hero.ownLevel || hero.level)?.q_refine,
    q_god_break.get(hero.breaks)?.q_refine,
    ...record.equips.map(id => `${id},1`),
    goodsOf(getResetRewardsByGodPicInfo(record)),
    goodsOf(record.talents.flatMap(refundsOf)),
  ];
}

/** Takes that growth away, and tells what it was worth. */
function unlearn(hero: Hero): (Goods | undefined)[] {
  // Has to come first: after the next lines the hero would be priced as one of level 1 without
  // equipment.
  const spent = spentOn(hero);
  // An ownLevel that is unset stays unset, and any other becomes 1, so a hero with a lent level is
  // still known as one.
  Object.assign(hero, { level: 1, ownLevel: hero.ownLevel && 1, breaks: 0, potential: undefined });
  // The magic and secret weapons stay, so a reset doesn't touch them; dismiss adds their worth
  // itself.
  Object.assign(gearOf(hero), { equips: [], strength: {} });
  return spent;
}

/**
 * Lets heroes go, out of their troops as well. Tells what the player is owed for them: all that they had, and these
 * goods for their stars.
 */
export function dismiss(
  turn: Turn,
  gone: readonly Hero[],
  forStars: (hero: Hero) => Goods | undefined = () => undefined,
): Goods {
  // Nothing is credited here: the caller must pass the result on to handBack, or the goods are
  // lost. It doesn't check locks either, which is what unlocked is for.
  const own = camp(turn.player);
  const refund = gone.flatMap(hero => {
    const { magic, secretLevel } = gearOf(hero);
    const weapons = [q_magic_weapon.get(magic.model), q_secret_weapon_lv.get(secretLevel)];
    return [forStars(hero), ...unlearn(hero), ...weapons.map(row => row?.q_reset_material)];
  });
  const ids = gone.map(hero => hero.id);
  // By now unlearn has emptied the equips of these heroes, whose worth is already in the refund.
  for (const hero of gone) undress(turn, hero);
  for (const [troop, places] of Object.entries(own.troops)) {
    // Troops that lose nobody stay as they are and send no message.
    if (!places.some(id => ids.includes(id))) continue;
    const index = Number(troop);
    // A 0 holds the place open, so the others don't move up: 1, 2, 3 without 2 becomes 1, 0, 3.
    own.troops[index] = places.map(id => (ids.includes(id) ? 0n : id));
    turn.send(
      new ResEditGodTroopMsg({
        index,
        godIds: own.troops[index],
        holyModelId: carriedHallows(turn.player)[index] ?? 0,
      }),
    );
  }
  own.heroes = own.heroes.filter(hero => !gone.includes(hero));
  turn.send(new wire.ResDecomposeGodMsg({ godId: ids }));
  return sum(refund).join(';');
}

/** Nothing, when one of them isn't there or is locked, or when nobody would be left to fight. */
export function unlocked({ player }: Turn, ids: readonly bigint[]): Hero[] | undefined {
  // An id that is unknown, locked or given twice makes this list shorter than the ids, and the
  // whole request fails: 7 and 7 find one hero for two ids. An empty list of ids passes, so
  // callers that need a hero check for one.
  const heroes = camp(player).heroes.filter(hero => ids.includes(hero.id) && !hero.isLocked);
  // Looks at the campaign's troop alone: somebody in it must not be among those who go.
  const leavesTroop = troopOf(player).some(hero => hero && !heroes.includes(hero));
  return heroes.length === ids.length && leavesTroop ? heroes : undefined;
}

// dismissing

const wishes = keep('autoDecompose', () => ({ autoDecompose: 0 }));
inRecord(player => ({ ...wishes(player) }));

/** Whether weak heroes are to be dismissed as they are summoned. */
export const dismissesWeakHeroes = (player: Player) => wishes(player).autoDecompose === 1;

on(wire.ReqSetAutoDecomposeMsg, ({ player, send }, { autoDecompose }) => {
  wishes(player).autoDecompose = autoDecompose;
  send(new wire.ResSetAutoDecomposeMsg({ autoDecompose }));
});

on(wire.ReqDecomposeGodMsg, (turn, { godIds }) => {
  const heroes = unlocked(turn, godIds);
  if (!heroes || camp(turn.player).heroes.length - heroes.length < FEWEST_KEPT) return refuse(turn);
  // Besides their growth, dismissed heroes bring the goods that the table names for their stars.
  const owed = dismiss(turn, heroes, hero => q_god_star.get(hero.stars)?.q_refine);
  const rebackItems = handBack(turn, owed, { shownBy: wire.ResBackResourceMsg });
  turn.send(new wire.ResBackResourceMsg({ rebackItems }));
});

// going back

on(wire.ReqGodResetMsg, (turn, { godId }) => {
  const hero = findHero(turn.player, godId);
  // A hero on whom nothing was spent is refused, so that he doesn't use up one of the day's
  // resets.
  if (!hero || !sum(spentOn(hero)).length || hero.fire || resetsLeft(turn) <= 0) return refuse(turn);
  if (!pay(turn, q_god_lv.get(hero.level)?.q_reset_cost ?? '')) return;
  // Noted only once the price is paid. Entries of other days stay in the list but don't count in
  // resetsLeft.
  camp(turn.player).resets.push(turn.world.day);
  const rebackItems = handBack(turn, sum(unlearn(hero)).join(';'), { shownBy: wire.ResBackResourceMsg });
  turn.send(
    new wire.ResGodResetMsg({
      godId,
      detail: [details(hero)],
      pictorial: [summary(hero)],
      resetCount: resetsLeft(turn),
    }),
    new wire.ResBackResourceMsg({ rebackItems }),
  );
});

on(ReqGodBackMsg, (turn, { godId }) => {
  const hero = unlocked(turn, [godId])?.at(0);
  const row = q_god_star.find(hero?.stars);
  // Paying comes last in the chain, because it takes the price at once.
  if (!hero || hero.fire || !row?.q_returnCost || !pay(turn, row.q_returnCost)) {
    refuse(turn);
    return turn.send(new ResGodBackMsg({ state: Outcome.refused, godId }));
  }
  const items = handBack(
    turn,
    dismiss(turn, [hero], () => row.q_returnItem),
    { shownBy: ResGodBackMsg },
  );
  // Model and stars are still readable, since dismissing a hero leaves both alone. Each line
  // stands for num new heroes, who come with fresh ids.
  for (const line of godsOfReturn(hero.model, hero.stars)) {
    for (let i = 0; i < line.num; i++) addHero(turn, line.modelId, { stars: line.star });
  }
  turn.send(new ResGodBackMsg({ state: Outcome.done, godId, items }));
});

// becoming another

on(ReqGodTransferMsg, (turn, request) => {
  const row = q_god_star.find(findHero(turn.player, request.godId)?.stars);
  transfer(turn, request, row?.q_transferCost1, row?.q_transferCost2);
});

on(ReqGodHighTransferMsg, (turn, request) => {
  const hero = findHero(turn.player, request.godId);
  // Without a hero or a row, needed stays undefined, which no number of copies equals, so transfer
  // refuses.
  const row = hero && GodProtoManager.Instance.getGodHighTransfer(hero.fire ?? 0, hero.stars);
  transfer(turn, request, row?.q_cost_god_num, row?.q_cost);
});

/** The copies tell who the hero becomes. */
function transfer(
  turn: Turn,
  { godId, costGodIds }: ReqGodTransferMsg | ReqGodHighTransferMsg,
  needed?: number,
  price?: Goods,
): void {
  const hero = findHero(turn.player, godId);
  // Choosing the hero himself as a copy fails too: all copies must share one model, which would
  // then be his own.
  const copies = unlocked(turn, costGodIds) ?? [];
  const model = copies.at(0)?.model;
  const fit =
    copies.length === needed && copies.every(copy => copy.model === model && copy.stars === COPY_STAR);
  if (!hero || hero.isLocked || !model || model === hero.model || !fit || !price || !pay(turn, price)) {
    refuse(turn);
    turn.send(new ResGodTransferMsg({ state: Outcome.refused, godId }));
    return;
  }
  // The copies' levels and equipment are given back, but nothing for their stars.
  const items = handBack(turn, dismiss(turn, copies), { shownBy: ResGodTransferMsg });
  // The hero keeps his id, level and stars. The skin belongs to the old model and would go on
  // showing it.
  Object.assign(hero, { model, skin: undefined });
  turn.send(
    new ResGodTransferMsg({
      state: Outcome.done,
      godId,
      costGodIds,
      detail: [details(hero)],
      items,
    }),
  );
}

const GLASSES = `${TURNING_GLASS},60`;
forVeteran(turn => stock(turn, GLASSES));

playerButton('Give', 'Turning glasses', turn => stock(turn, GLASSES));
playerButton('Give', 'Weak heroes to take apart', turn => {
  // An odd id gives two stars and an even one gives one: 1009 comes with two, 1004 with one.
  for (const { id } of heroes) addHero(turn, id, { stars: 1 + (id % 2) });
});
