/*
 * Decides what the confirming button says and does. Depending on the mode and the type of the
 * opening, a tap steps to the next troop, hands the troops back, gives an arrangement to the
 * opener, or saves the troop and then asks for the fight or the defence. The opener hears of it
 * through answer, which also marks the opening as answered, so that tellLeft stays silent when the
 * window closes afterwards.
 */
import { tutorial } from '../../../core/tutorial';
import {
  type DefendReply,
  type FightReply,
  type FormationCallbacks,
  OpeningType,
} from '../../../data/troops/selectGodParam';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { ResSelectZoneDefendGodsMsg, ResZoneFightGodsMsg } from '../../../protocol/troops';
import { isTeamNumOutRange, tip } from './choosing';
import type { Opening } from './opening';

/** What the confirming button does to its window. The window also owns the waits for replies. */
export interface ConfirmedWindow {
  showNextTroop(): void;
  /** An order has gone out: takes no more taps until the server has answered it, and what follows from the answer. */
  hold(): void;
  onHideSelf(): void;
}

const TROOP_CHOSEN_GUIDE = 100002;

const { free, hook, arenaDefence, ladderDefence, otherDefence, campAttack, campGarrison } = TroopIndex;
const { crossArenaAttack, crossArenaDefence, peakArena, battleRoyale, hookBoss, guildWar } = TroopGroup;
/**
 * The first row that holds the troop gives the title; for a troop in none of them confirmTitle
 * falls back to 'atkfight_1'.
 */
const plainTitles: readonly (readonly [key: string, troops: readonly number[]])[] = [
  ['101036', [free, hook, crossArenaAttack[2], ...guildWar, battleRoyale[4]]],
  ['deffight', [arenaDefence, ladderDefence, otherDefence]],
  ['115057', [campAttack]],
  ['115058', [campGarrison]],
];
const LAST_SAVED = [crossArenaDefence[2], peakArena[2]];
/**
 * Those with another troop after them: a group of three gives its first two.
 */
const FOLLOWED = [crossArenaAttack, crossArenaDefence, peakArena, battleRoyale].flatMap(group =>
  group.slice(0, -1),
);

/** The text key and the colour of the confirming button. */
export function confirmTitle({
  troop,
  mode,
  isLast,
  args,
}: Opening): readonly [key: string, colour: 'gold' | 'blue'] {
  if (isLast && args.dynamic?.beginsFight) return ['atkfight_1', 'gold'];
  // Comes before the next check, since a voyage would match there for its last troop too.
  if (LAST_SAVED.includes(troop) || (mode.isVoyage && isLast)) return ['109029', 'blue'];
  if (FOLLOWED.includes(troop) || mode.isVoyage || (hookBoss.includes(troop) && !isLast))
    return ['109028', 'blue'];
  return [plainTitles.find(([, troops]) => troops.includes(troop))?.[0] ?? 'atkfight_1', 'gold'];
}

export function confirm(opening: Opening, window: ConfirmedWindow): void {
  const { mode, args, slots } = opening;
  if (isTeamNumOutRange(opening)) return;
  if (mode.isDungeonTeam && hasEmptyTroop(opening)) tip('troopnull', 1);
  else if (mode.isStepped && !opening.isLast) window.showNextTroop();
  else if (mode.handsBack) handBackTroops(opening, window);
  else if (args.type === OpeningType.arrange) {
    answer(opening, slots);
    window.onHideSelf();
  } else if (isFit(opening)) saveAndGo(opening, window);
}

/** The window has closed. Who waits for a fight or an arrangement, and has heard nothing, is told that none comes. */
export function tellLeft(opening: Opening): void {
  const { type } = opening.args;
  if (!opening.isAnswered && (type === OpeningType.fight || type === OpeningType.arrange)) answer(opening);
}

function answer(
  opening: Opening,
  ...values: Parameters<FormationCallbacks[OpeningType]> | [FightReply | DefendReply]
): void {
  // Set before the callback runs, because the callback may close the window, and tellLeft must
  // then find the opening answered. A fight can still answer more than once, as its replies are
  // passed on one by one.
  opening.isAnswered = true;
  const callback = opening.args.cb as ((...told: typeof values) => void) | null | undefined;
  callback?.(...values);
}

const hasEmptyTroop = ({ godTeams }: Opening) =>
  [...godTeams.values()].some(godIds => WarTeamMsg.Instance.isEmptyTeam(godIds));

function handBackTroops(opening: Opening, window: ConfirmedWindow): void {
  if (hasEmptyTroop(opening)) {
    tip('109022');
    return;
  }
  // The copy keeps the opener's troops apart from later changes in the window.
  answer(opening, structuredClone(opening.godTeams));
  // The answer above may have closed the window already, hence the look at isOpen before it is
  // held.
  if (opening.mode.closesItself || opening.mode.isGuildWar) window.onHideSelf();
  else if (opening.isOpen) window.hold();
}

function isFit({ mode, slots, count, rules }: Opening): boolean {
  if (mode.isStarMaze && slots.some(god => god && services.data.starCopyNode.isForbidden(god))) return false;
  // One god is needed even without rules; with a minimum of 3, a troop of 2 is refused and the
  // player is told of the 3.
  const least = Math.max(rules?.q_god_min_cnt ?? 0, 1);
  if (count < least) tip('troopnull', least);
  return count >= least;
}

function saveAndGo(opening: Opening, window: ConfirmedWindow): void {
  const { zone, troop, godIds, args } = opening;
  const troops = WarTeamMsg.Instance;
  const tellGuide = () => tutorial.guide?.triggerGuideByCodeModel(TROOP_CHOSEN_GUIDE);
  const passOn = (reply: FightReply | DefendReply) => {
    if (reply instanceof ResZoneFightGodsMsg || reply instanceof ResSelectZoneDefendGodsMsg) tellGuide();
    answer(opening, reply);
  };
  // Runs as the callback of the edit that is sent below, so the fight or the defence is asked for
  // after the troop is saved.
  const go = () => {
    if (args.type === OpeningType.fight) troops.sendFightGods(zone, troop, passOn, window);
    else if (args.type === OpeningType.defend) troops.sendDefendGods(zone, troop, passOn, window);
    else {
      tellGuide();
      answer(opening, zone, troop);
    }
  };
  troops.sendEditGodTeam(troop, godIds, go, window);
  window.hold();
}
