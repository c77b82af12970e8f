import { type FormationCallbacks, OpeningType } from '../../../data/troops/selectGodParam';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { ResSelectZoneDefendGodsMsg, ResZoneFightGodsMsg } from '../../../protocol/troops';
import { neighbours } from '../../framework/neighbours';
import { isTeamNumOutRange, tip } from './choosing';
import type { Opening } from './opening';

/** What the confirming button does to its window. The window also owns the waits for replies. */
export interface ConfirmedWindow {
  showTroop(position: number): void;
  /** Takes no more taps while the server or the opener is at work. */
  hold(): void;
  close(): void;
}

const TROOP_CHOSEN_GUIDE = 100002;
const ButtonColor = { plain: 0, step: 1 } as const;

const { free, hook, arenaDefence, ladderDefence, otherDefence, campAttack, campGarrison } = TroopIndex;
const { crossArenaAttack, crossArenaDefence, peakArena, battleRoyale, hookBoss, guildWar } = TroopGroup;
const plainTitles: readonly (readonly [key: string, troops: readonly number[]])[] = [
  ['101036', [free, hook, crossArenaAttack[2], ...guildWar, battleRoyale[4]]],
  ['deffight', [arenaDefence, ladderDefence, otherDefence]],
  ['115057', [campAttack]],
  ['115058', [campGarrison]],
];
const LAST_SAVED = [crossArenaDefence[2], peakArena[2]];
const FOLLOWED = [crossArenaAttack, crossArenaDefence, peakArena, battleRoyale].flatMap(group => group.slice(0, -1));

/** The text key and the colour of the confirming button. */
export function confirmTitle({ troop, mode, isLast }: Opening): readonly [key: string, color: number] {
  if (LAST_SAVED.includes(troop) || (mode.isVoyage && isLast)) return ['109029', ButtonColor.step];
  if (FOLLOWED.includes(troop) || mode.isVoyage || (hookBoss.includes(troop) && !isLast))
    return ['109028', ButtonColor.step];
  return [plainTitles.find(([, troops]) => troops.includes(troop))?.[0] ?? 'atkfight_1', ButtonColor.plain];
}

export function confirm(opening: Opening, window: ConfirmedWindow): void {
  const { mode, args, slots } = opening;
  if (isTeamNumOutRange(opening)) return;
  if (mode.isDungeonTeam && hasEmptyTroop(opening)) tip('troopnull', 1);
  else if (mode.isStepped && !opening.isLast) window.showTroop(opening.position + 1);
  else if (mode.isStepped || mode.isGuildWar) handBackTroops(opening, window);
  else if (args.type === OpeningType.arrange) {
    callbackOf<typeof OpeningType.arrange>(opening)?.(slots);
    window.close();
  } else if (isFit(opening)) saveAndGo(opening, window);
}

/** Openers who hear several things are told that nothing more will come. */
export function tellLeft(opening: Opening): void {
  const { type } = opening.args;
  if (type === OpeningType.fight || type === OpeningType.arrange) callbackOf<typeof type>(opening)?.();
}

const callbackOf = <Type extends OpeningType>({ args }: Opening) =>
  args.cb as FormationCallbacks[Type] | null | undefined;

const hasEmptyTroop = ({ godTeams }: Opening) =>
  [...godTeams.values()].some(godIds => WarTeamMsg.Instance.isEmptyTeam(godIds));

function handBackTroops(opening: Opening, window: ConfirmedWindow): void {
  if (hasEmptyTroop(opening)) {
    tip('109022');
    return;
  }
  window.hold();
  callbackOf<typeof OpeningType.fight>(opening)?.(structuredClone(opening.godTeams));
  if (opening.mode.closesItself || opening.mode.isGuildWar) window.close();
}

function isFit({ mode, slots, count, rules }: Opening): boolean {
  if (mode.isStarMaze && slots.some(god => god && services.data.starCopyNode.isForbidden(god))) return false;
  const least = Math.max(rules?.q_god_min_cnt ?? 0, 1);
  if (count < least) tip('troopnull', least);
  return count >= least;
}

function saveAndGo(opening: Opening, window: ConfirmedWindow): void {
  const { zone, troop, godIds, args } = opening;
  const troops = WarTeamMsg.Instance;
  const tellGuide = () => neighbours.guide?.triggerGuideByCodeModel(TROOP_CHOSEN_GUIDE);
  const passOn = (reply: object) => {
    if (reply instanceof ResZoneFightGodsMsg || reply instanceof ResSelectZoneDefendGodsMsg) tellGuide();
    (args.cb as ((reply: object) => void) | null | undefined)?.(reply);
  };
  const go = () => {
    if (args.type === OpeningType.fight) troops.sendFightGods(zone, troop, passOn, window);
    else if (args.type === OpeningType.defend) troops.sendDefendGods(zone, troop, passOn, window);
    else {
      tellGuide();
      callbackOf<typeof OpeningType.save>(opening)?.(zone, troop);
    }
  };
  window.hold();
  troops.sendEditGodTeam(troop, godIds, go, window);
}
