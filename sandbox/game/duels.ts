/*
 * Sets up a duel against another player's troop. Joining gathers his side, registers the fight
 * with expectFight and sends the client the selector; the begin callback supplies the opponents'
 * elves, and the later win request ends the fight.
 */
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { ReqJoinCompareMsg, ReqWinCompareMsg } from '../../src/protocol/relations';
import { ResSglGodElfsMsg } from '../../src/protocol/zoneFight';
import { SglZoneFightAffectAttInfo, SglZoneGodElfGroup } from '../../src/protocol/zoneRecords';
import { zoneId } from '../content/zones';
import { endFight, expectFight } from './fights';
import { on } from './handlers';
import { camp, copyMainTroop } from './heroes';
import { elvesOf, selectorAgainst, sideOf } from './matches';
import { recordOf } from './record';
import { refuse } from './refuse';
import { forVeteran } from './veteran';

// A friendly duel: the client fights it, against the other's main troop, and nobody gains anything.

const ZONE = zoneId('copyCompareNotes');
const TROOPS = [TroopIndex.arenaAttack];

on(ReqJoinCompareMsg, (turn, { fightRoleId }) => {
  const { player, world, send } = turn;
  const other = world.findPlayer(fightRoleId);
  // An unknown id and the player's own are both refused before anything is registered.
  if (!other || other === player) {
    refuse({ send });
    return;
  }
  const side = sideOf(other);
  const affectAttInfo = new SglZoneFightAffectAttInfo({
    truncheonLv: recordOf(other).guanzhiLv,
    haloInfo: side.hallow,
    dragons: [...(side.dragons ?? [])],
  });
  const groups = [new SglZoneGodElfGroup({ index: TROOPS[0], affectAttInfo, godElfs: elvesOf(side) })];
  // The groups are built once, at the request; begin only wraps them in a message.
  const begin = () => [new ResSglGodElfsMsg({ zoneModelId: ZONE, groups })];
  // The empty string is a win without a prize.
  expectFight(turn, { zone: ZONE, place: 0, begin, win: () => '' }, TROOPS);
  send(selectorAgainst(ZONE, TROOPS, [side]));
});

on(ReqWinCompareMsg, turn => endFight(turn, true));

forVeteran(({ player }) => {
  // Copied only where no such troop is set, so an existing choice isn't overwritten.
  if (!camp(player).troops[TroopIndex.arenaAttack]) copyMainTroop(player, TroopIndex.arenaAttack);
});
