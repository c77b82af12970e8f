/*
 * Moves gods between the bag, the shown troop and the other troops of the same opening. A tap runs
 * through the refusals first, then through a question if the god stands in another troop, and then
 * through a request for his power where the mode needs one. The question and the request are
 * answered later, so the state of the window is checked again before the slots change. The slots
 * belong to the opening and are changed through its own methods.
 */
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { PreGoodTroop } from '../../../protocol/troops';
import { CONFIRMED } from '../../common/askFirst';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { alert } from '../../framework/alerts';
import { hasUsesLeft, healthOf, isOnGuard, isSpentMercenary } from './godHealth';
import { bySlot, type Opening } from './opening';

// How gods come into the shown troop and leave it. Whatever is refused, the player is told why.

const Prompt = {
  noMercenaryEntries: 27105,
  noUsesLeft: 110052,
  onGuard: 115044,
  noEnergy: 115118,
  boatTooSmall: 210006,
  tooMany: 111079,
} as const;

export const tip = (key: string, ...values: unknown[]): void => services.floatTip(lang(key, ...values));

/** A tap on a god of the bag: he goes into the troop, or out of it. */
export function chooseGod(opening: Opening, god: GodPictorialInfo): void {
  const slot = opening.slotOf(god);
  const isSpent = isSpentMercenary(opening, god);
  if (isSpent || !hasUsesLeft(opening, god)) {
    takeOut(opening, slot);
    services.showPrompt(isSpent ? Prompt.noMercenaryEntries : Prompt.noUsesLeft);
  } else if (slot >= 0) takeOut(opening, slot);
  else if (!mayJoin(opening, god)) return;
  else if (opening.standsElsewhere(god.godId)) askToMove(opening, () => add(opening, god));
  else add(opening, god);
}

/**
 * The god of a trial and the one named by mustGodId stay in, so these checks come before the
 * question of whether the troop may be edited.
 */
export function takeOut(opening: Opening, slot: number): void {
  const god = opening.slots[slot];
  if (!god) return;
  if (god.assKey === AssistKey.trial) tip('200201');
  else if (opening.mode.isGodFire && god.godId === opening.args.dynamic?.mustGodId) tip('1305');
  else if (mayEdit(opening)) opening.put(slot, undefined);
}

/**
 * The second argument lets a caller ask about another troop than the shown one, as mayJoin does
 * for the troop that a god would leave.
 */
export function mayEdit({ mode, troop }: Opening, edited = troop): boolean {
  const isHeld =
    mode.isBattleRoyale && !services.data.BattleRoyaleNode.getData().myCastle.canEditTeam(edited);
  if (isHeld) tip('205072');
  return !isHeld;
}

/**
 * With a limit of 3 and a count of 3 the answer is false, but true when isAdding is set. It shows
 * the prompt itself, so callers just stop.
 */
export function isTeamNumOutRange({ count, limit, mode }: Opening, isAdding = false): boolean {
  if (count + Number(isAdding) <= limit) return false;
  if (mode.isVoyage && !SailRobUtils.isSailFullLv) services.showPrompt(Prompt.boatTooSmall);
  else services.showPrompt(Prompt.tooMany, [limit]);
  return true;
}

/** Puts a preset into the slots. It counts as selected only when all its gods could stay. */
export function choosePreset(opening: Opening, { godIds, troopId }: PreGoodTroop): void {
  const fill = () => {
    for (const godId of godIds) if (godId) opening.removeFromOtherTroops(godId);
    const owned = bySlot(slot => GodDataCtrl.Instance.getGodPicByGodId(godIds[slot]));
    const usable = owned.map(god =>
      god && opening.isUsable(god) && !opening.hasTwinElsewhere(god) ? god : undefined,
    );
    // Slots that are undefined in both lists count as equal, so a preset with gaps can be whole,
    // while one god who was left out makes it partial.
    const isWhole = owned.every((god, slot) => god === usable[slot]);
    opening.arrange(usable, isWhole ? troopId : undefined);
    if (!isWhole) tip('103107');
  };
  if (godIds.some(godId => opening.standsElsewhere(godId))) askToMove(opening, fill);
  else fill();
}

/**
 * The player reads the first reason that applies, since a check that fails ends the chain. mayEdit
 * gives its own reason, hence the bare return there. A twin is reported before a full troop is.
 */
function mayJoin(opening: Opening, god: GodPictorialInfo): boolean {
  const { mode, slots } = opening;
  if (mode.showsHp && healthOf(opening, god).hp <= 0) tip('troopFallen');
  else if (isOnGuard(opening, god)) services.showPrompt(Prompt.onGuard);
  else if (mode.isCampAttack && services.data.campArena.getGodEnergyCount(god.godId) <= 0)
    services.showPrompt(Prompt.noEnergy);
  else if (!mayEdit(opening) || !mayEdit(opening, opening.troopOf(god.godId))) return false;
  else if (opening.checkSameGod(god)) tip('102220');
  else if (!slots.includes(undefined)) tip('troopfull');
  else return true;
  return false;
}

function askToMove(opening: Opening, move: () => void): void {
  // The window may have closed while the question was open, and then nothing moves.
  const answered = (answer: number) => answer === CONFIRMED && opening.isOpen && move();
  alert(lang('109018'), answered, { okTitle: lang('sure'), cancelTitle: lang('cancel') });
}

/** The dungeon's one god is replaced, so there is always room for him. */
const hasRoom = (opening: Opening) => opening.mode.isDungeon || !isTeamNumOutRange(opening, true);

function add(opening: Opening, god: GodPictorialInfo): void {
  if (!hasRoom(opening)) return;
  const { troop } = opening;
  asHeFights(opening, god, fighter => {
    // While the server was asked, the player may have gone on.
    if (!opening.isOpen || opening.troop !== troop) return;
    // Two taps may both have been waiting for the server, so the first to return can have taken
    // the place.
    if (opening.slotOf(god) >= 0 || opening.checkSameGod(god) || !hasRoom(opening)) return;
    opening.removeFromOtherTroops(god.godId);
    // Slots [a, undefined, c] give 1, the first gap; the dungeon overwrites slot 0.
    opening.put(opening.mode.isDungeon ? 0 : opening.slots.indexOf(undefined), fighter);
  });
}

/** Some modes give a god another power than his own, which has to be asked for. */
function asHeFights(
  { mode, zone }: Opening,
  god: GodPictorialInfo,
  then: (god: GodPictorialInfo) => void,
): void {
  const { starCopyNode, ActivitySglNode } = services.data;
  const withPower = (ability?: { fightPower: number }) => {
    const power = CopyAllProtoManager.Instance.isPVEFight(zone) ? 'fightPowerPve' : 'fightPower';
    // Written into the record that was passed in, so whoever holds the same record sees the new
    // power.
    if (ability) god[power] = ability.fightPower;
    then(god);
  };
  if (mode.isStarMaze) {
    // Returning without a call to then leaves the troop as it was.
    if (starCopyNode.isForbidden(god)) return;
    starCopyNode.ReqStarsMazeGodInfo([god.godId], () => withPower(starCopyNode.getGodAttribute(god.godId)));
  } else if (mode.isPeak) PeakUtils.getFakeGodPictInfo(god.godId, copy => then(copy ?? god));
  else if (mode.isTrialActivity && !god.assKey) ActivitySglNode.getData().reqAbility(god.godId, withPower);
  else then(god);
}
