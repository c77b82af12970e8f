/*
 * Checks how the star maze picks gods for a troop, keeps negative states and pairs answers with
 * questions. Most cases build a player with `givenPlayer`, feed server messages through `tell` and
 * look at `starCopyNode`; the one about curses uses `StarCopyInfo` alone. The order of the
 * messages is what matters in them.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResGodPictorialsMsg } from '../../../protocol/gods';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import {
  ResStarsMazeGodInfoMsg,
  StarsMazeFbBean,
  StarsMazeGodBean,
  StarsMazeStageBean,
} from '../../../protocol/starsMaze';
import { q_god } from '../../config/godTables';
import { CLEANSING_BUFF, StarCopyInfo } from './starCopyInfo';

test('a troop has the powers that the maze gives, whenever its gods were last listed', () => {
  const { data, tell } = givenPlayer();
  given(q_god, [{ q_id: 4, q_initQuality: 5 }]);
  const god = new GodPictorialInfo({ godId: 1n, modelId: 4, fightPower: 10 });
  tell(new ResGodPictorialsMsg({ pictorialInfos: [god] }));
  // The listed power stays 10 while the maze tells 20 and then 30, so the second round shows that
  // a later answer replaces the earlier one.
  const powers = [20, 30].map(fightPower => {
    const abilityInfo = new PlayerAbilityInfo({ fightPower });
    tell(new ResStarsMazeGodInfoMsg({ godAbilityInfos: [new StarsMazeGodBean({ godId: 1n, abilityInfo })] }));
    // A new array for each round, since the troop is changed in place.
    const troop = [god];
    data.starCopyNode.changeWarTeamPics(troop);
    return troop[0].fightPower;
  });
  expect(powers).toEqual([20, 30]);
});

test('of several heroes of one kind the strongest enters', () => {
  const { data, tell } = givenPlayer();
  given(q_god, [{ q_id: 4, q_initQuality: 5 }]);
  const gods = [10, 30, 20].map(
    (fightPower, i) => new GodPictorialInfo({ godId: BigInt(i), modelId: 4, fightPower }),
  );
  tell(new ResGodPictorialsMsg({ pictorialInfos: gods }));
  expect(data.starCopyNode.pictorialInfos).toMatchObject([{ fightPower: 30 }]);
  const [weak, strong] = gods;
  // Alone, the weak god gives way to the strong one. Where both already stand in the troop,
  // neither is replaced, or the strong one would fight twice.
  const powers = [[weak], [weak, strong]].map(troop => {
    data.starCopyNode.changeWarTeamPics(troop);
    return troop.map(({ fightPower }) => fightPower);
  });
  expect(powers).toEqual([[30], [10, 30]]);
});

test('curses that came after the cleansing buff are still there at the next look', () => {
  const info = new StarCopyInfo();
  const stageInfo = new StarsMazeStageBean({ stageId: 1, buffIds: [CLEANSING_BUFF], negativeStates: [7] });
  // The second look finds the buff and the curse already there.
  for (const look of [1, 2]) {
    info.updateFbInfo(new StarsMazeFbBean({ stageInfo }));
    expect([look, info.DeBuffs.map(({ key }) => key)]).toEqual([look, [7]]);
  }
});

test('each of several questions about gods goes on with its own answer, also after one without an answer', () => {
  const { data, tell } = givenPlayer();
  const answered: string[] = [];
  for (const godIds of [[1n], [2n], [3n], [1n, 2n, 3n]])
    data.starCopyNode.ReqStarsMazeGodInfo(godIds, () => answered.push(godIds.join()));
  const answer = (...godIds: bigint[]) =>
    tell(
      new ResStarsMazeGodInfoMsg({ godAbilityInfos: godIds.map(godId => new StarsMazeGodBean({ godId })) }),
    );
  answer(1n);
  // Skips the question about god 2, which is dropped without its callback.
  answer(3n);
  expect(answered).toEqual(['1', '3']);
  // Names only two of the three gods asked for, and still fits the last question.
  answer(1n, 2n);
  expect(answered).toEqual(['1', '3', '1,2,3']);
});
