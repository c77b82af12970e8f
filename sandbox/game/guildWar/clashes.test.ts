/*
 * Plays the guild war as a client would, with requests and test buttons, and checks that fights
 * are plausible and stay fixed. The first test follows one challenge of the race, the second a
 * whole knockout into the next week. Both move the world's clock, so the steps must run in this
 * order.
 */
import { expect, test } from 'vitest';
import { Period } from '../../../src/data/nodes/guildWar/gvgMatchModel';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import {
  ReqCrossGvgChallengeMsg,
  ReqCrossGvgDieOutReportMsg,
  ReqCrossGvgGuildTroopListMsg,
  ReqCrossGvgMatchMsg,
  ReqCrossGvgReportDetailMsg,
  ReqCrossGvgSaveTroopMsg,
  ReqCrossGvgSignupMsg,
  ResCrossGvgChallengeMsg,
  ResCrossGvgDieOutReportMsg,
  ResCrossGvgGuildTroopListMsg,
  ResCrossGvgMatchMsg,
  ResCrossGvgReportDetailMsg,
} from '../../../src/protocol/crossGuildWar';
import { only, Visitor } from '../../../test/visitor';
import { press } from '../buttons';
import { camp, copyMainTroop } from '../heroes';
import { recordFile } from '../recordStore';
import { VETERAN } from '../veteran';
import { weekOf } from './week';

test('the duels of a challenge are fought: the far stronger troop wins each of its own', () => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  copyMainTroop(veteran.player, TroopGroup.guildWar[0]);
  press(veteran.world, 'A new week of the guild war');
  const [{ troopList }] = only(veteran.ask(new ReqCrossGvgGuildTroopListMsg()), ResCrossGvgGuildTroopListMsg);
  // The two weakest go first and the strongest last, so it enters only after both have lost and
  // then meets whoever is left.
  const troopIds = troopList.toSorted((a, b) => a.fightPower - b.fightPower).map(({ id }) => id);
  veteran.ask(new ReqCrossGvgSaveTroopMsg({ troopIds: [...troopIds.slice(0, 2), troopIds.at(-1)!] }));
  veteran.ask(new ReqCrossGvgSignupMsg());

  const [{ guildInfo }] = only(veteran.ask(new ReqCrossGvgMatchMsg()), ResCrossGvgMatchMsg);
  const { guildId } = guildInfo.guildInfo;
  const [{ report, warReport }] = only(
    veteran.ask(new ReqCrossGvgChallengeMsg({ guildId })),
    ResCrossGvgChallengeMsg,
  );
  const own = warReport.filter(({ troop1 }) => troop1.playerId === veteran.player.id);
  // A winner stays for the next duel, so one strong troop should appear more than once.
  expect(own.length).toBeGreaterThan(1);
  for (const { troop1, troop2, whoWin } of own) {
    expect(troop1.fightPower).toBeGreaterThan(3 * troop2.fightPower);
    expect(whoWin).toBe(1);
  }

  const [detail] = only(
    veteran.ask(new ReqCrossGvgReportDetailMsg({ reportId: report.id })),
    ResCrossGvgReportDetailMsg,
  );
  // Equal record ids show that the details come from the kept clash and not from a second fight.
  expect(detail.warReport.map(({ recordId }) => recordId)).toEqual(warReport.map(({ recordId }) => recordId));
});

test('in the knockout nobody loses to a clearly weaker troop, and a clash stays as it was fought, also next week', async () => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  const { world, player } = veteran;
  press(world, 'A new week of the guild war');
  press(world, 'My guild leads the points race');
  const { number, turns } = weekOf(world);
  // A period counts as begun at its exact start, so all 15 clashes exist from here on.
  world.moveClock(turns[Period.final - 1] - world.now());
  const duels = () =>
    Array.from({ length: 15 }, (_, place) => {
      // The number stays that of the first week, so the same ids are asked for after the clock has
      // moved on.
      const reportId = BigInt(100 * number + place);
      return only(veteran.ask(new ReqCrossGvgDieOutReportMsg({ reportId })), ResCrossGvgDieOutReportMsg);
    }).flatMap(([{ warReport }]) => warReport);

  const fought = duels();
  for (const { troop1, troop2, whoWin } of fought) {
    const lead = troop1.fightPower / troop2.fightPower;
    // The winner's power over the loser's: against a loser of 100, a winner must have more than
    // 80.
    expect(whoWin === 1 ? lead : 1 / lead).toBeGreaterThan(0.8);
  }
  const [told] = fought.filter(
    ({ troop1, troop2 }) => ![troop1.playerId, troop2.playerId].includes(player.id),
  );
  const { record } = JSON.parse((await recordFile(world, told.recordId))!);
  // The record is made to fit a result already settled, so its last entry must name the same
  // winner.
  expect(record.at(-1).at(-1)).toBe(told.whoWin);

  const winners = (all: typeof fought) => all.map(({ whoWin }) => whoWin);
  // Empties all places but the first, so a new fight could end differently.
  camp(player).troops[TroopGroup.guildWar[0]].fill(0n, 1);
  expect(winners(duels())).toEqual(winners(fought));
  press(world, 'A new week of the guild war');
  expect(winners(duels())).toEqual(winners(fought));
});
