import { expect, test } from 'vitest';
import { TroopGroup } from '../../../src/data/troops/troopIndex';
import {
  ReqCrossGvgChallengeMsg,
  ReqCrossGvgGuildTroopListMsg,
  ReqCrossGvgMatchMsg,
  ReqCrossGvgReportDetailMsg,
  ReqCrossGvgSaveTroopMsg,
  ReqCrossGvgSignupMsg,
  ResCrossGvgChallengeMsg,
  ResCrossGvgGuildTroopListMsg,
  ResCrossGvgMatchMsg,
  ResCrossGvgReportDetailMsg,
} from '../../../src/protocol/crossGuildWar';
import { only, Visitor } from '../../../test/visitor';
import { press } from '../buttons';
import { copyMainTroop } from '../heroes';
import { VETERAN } from '../veteran';

test('the duels of a challenge are fought: the far stronger troop wins each of its own', () => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  copyMainTroop(veteran.player, TroopGroup.guildWar[0]);
  press(veteran.world, 'A new week of the guild war');
  const [{ troopList }] = only(veteran.ask(new ReqCrossGvgGuildTroopListMsg()), ResCrossGvgGuildTroopListMsg);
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
  expect(own.length).toBeGreaterThan(1);
  for (const { troop1, troop2, whoWin } of own) {
    expect(troop1.fightPower).toBeGreaterThan(3 * troop2.fightPower);
    expect(whoWin).toBe(1);
  }

  const [detail] = only(
    veteran.ask(new ReqCrossGvgReportDetailMsg({ reportId: report.id })),
    ResCrossGvgReportDetailMsg,
  );
  expect(detail.warReport.map(({ recordId }) => recordId)).toEqual(warReport.map(({ recordId }) => recordId));
});
