/*
 * Checks that the arena's reports merge by fight, known by time and enemy, and not by record id.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ArenaReportInfo, ResArenaReportInfosMsg } from '../../../protocol/arena';

test('a report that is told by itself while all are on their way stands in the list once', () => {
  const { data, tell } = givenPlayer();
  const report = (enemyRoleId: bigint, mathTimeStamp: bigint, recordId: string) =>
    new ArenaReportInfo({ enemyRoleId, mathTimeStamp, recordId });
  tell(new ResArenaReportInfosMsg({ reports: [report(1n, 300n, 'a')] }));
  // Only 'd' matches 'a' in both time and enemy and replaces it; 'b' shares just the time, 'c'
  // just the enemy.
  tell(
    new ResArenaReportInfosMsg({
      reports: [report(2n, 300n, 'b'), report(1n, 200n, 'c'), report(1n, 300n, 'd')],
    }),
  );
  tell(new ResArenaReportInfosMsg({ reports: [report(1n, 400n, 'e')] }));
  expect(data.ArenaReport.map(({ recordId }) => recordId)).toEqual(['b', 'c', 'd', 'e']);
});
