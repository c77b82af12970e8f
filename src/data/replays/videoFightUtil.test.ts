/*
 * Checks that replay JSON turns back into client records: 64-bit numbers from their two halves, a
 * god with his skills and abilities, and the lists of results and damage. Some inputs leave lists
 * out, so the defaults are pinned along with the conversions.
 */
import { expect, test } from 'vitest';
import { stored } from '../../../sandbox/referee/stored';
import { GodInfo, SkillInfo } from '../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { VideoFightUtil } from './videoFightUtil';

// The first two rows pin the signs of the halves: a low half of -1 counts as 4294967295, while a
// high half of -1 makes the whole negative. The text 9007199254740993 is 2^53 + 1, which a number
// would round, so its digits must go straight into a bigint.
test.each([
  [{ low: -1, high: 0, unsigned: false }, 4294967295n],
  [{ low: 0, high: -1, unsigned: false }, -4294967296n],
  [{ low: -1, high: -1, unsigned: true }, 2n ** 64n - 1n],
  [stored(-(2n ** 40n) - 5n), -(2n ** 40n) - 5n],
  [7, 7n],
  ['9007199254740993', 9007199254740993n],
  ['nonsense', 0n],
  [undefined, 0n],
])('%j is the number %s', (long, value) => {
  expect(VideoFightUtil.changeLongFromobj(long)).toBe(value);
});

test('a god comes back as he was stored, but for what a replay has no use for', () => {
  const shown = {
    godId: 2n ** 40n,
    modelId: 1001,
    level: 30,
    starCnt: 6,
    skills: [new SkillInfo({ mid: 5, level: 2 })],
  };
  const ability = { attack: 90, maxHp: 2n ** 33n };
  const god = new GodInfo({
    ...shown,
    pantheonLv: 9,
    abilityInfo: new PlayerAbilityInfo({ ...ability, attAnger: 50 }),
  });
  const otherMsg = {
    godInfos2: [{ ...stored(god), arms: undefined, talents: undefined, pos: 4, ownerId: stored(77n) }],
  };

  // Stored were pantheonLv 9 and attAnger 50; both come back as 0.
  expect(VideoFightUtil.changeGodInfosFromObj(otherMsg.godInfos2)).toMatchObject([
    { ...shown, arms: [], talents: [], pantheonLv: 0, abilityInfo: { ...ability, attAnger: 0 } },
  ]);
  // The arena step renames starCnt to star and makes ownerId a bigint.
  expect(VideoFightUtil.getTeam2TopGodInfo({ otherMsg })).toMatchObject([
    { godId: 2n ** 40n, modelId: 1001, star: 6, pos: 4, ownerId: 77n },
  ]);
});

test("results keep their order, a monster's row has an empty god, and what is missing is empty", () => {
  const results = [
    { index: 2, result: 1 },
    { index: 1, result: 2 },
  ];
  const otherMsg = { injureRecord: [{ monsterID: 3, monsterLevel: 8 }], ReqCrossArenaResultMsg: { results } };
  expect(VideoFightUtil.getReqCrossArenaResultMsg({ otherMsg }).results).toEqual(results);
  expect(VideoFightUtil.getInjureRecordsFromVideo({ otherMsg })).toMatchObject([
    { monsterID: 3, monsterLevel: 8, godID: 0n, godInfo: new GodInfo() },
  ]);
  expect(VideoFightUtil.getInjureRecordListFromVideo({ otherMsg })).toEqual([]);
});
