import { WHOLE } from '../../../data/config/shares';
import { H5Console } from '../../../framework/h5Console';
import { random } from '../../../framework/random';
import { enemiesOf, fightOf, teamOf } from '../util/people';
import { rangePlayer } from '../util/places';
import { numberOf, numbersOf, type Param, type Scripted, StatusCmdResult } from './command';

// Commands whose answer decides whether their group goes on.

enum Near {
  MoreFriends = 1,
  MoreFoes = 2,
  AsMany = 3,
}

/** range. The owner counts among the friends. */
export const checkNearMoreFriends = (status: Scripted, range: Param) =>
  checkNearPeople(status, range, Near.MoreFriends);
export const checkNearMoreFoes = (status: Scripted, range: Param) =>
  checkNearPeople(status, range, Near.MoreFoes);
export const checkNearAsMany = (status: Scripted, range: Param) =>
  checkNearPeople(status, range, Near.AsMany);

/** chance|maxTag: with more tags than that the check fails, and the tags are gone. */
export function checkDaiAnNaPF1(status: Scripted, param: Param) {
  const [chance, maxTag] = numbersOf(param, 2);
  const data = status.getSelf().getFightData();
  if (data.selfTagCounter > maxTag) {
    data.selfTagCounter = 0;
    return new StatusCmdResult(false);
  }
  const passes = draw(chance);
  H5Console.log(`checkDaiAnNaPF1: chance ${chance}, ${passes}`);
  return new StatusCmdResult(passes);
}

/** The chances for 0, 1, 2 ... tags; the last serves all higher counts. */
export function checkGuanYuSp1Use(status: Scripted, param: Param) {
  const chances = numbersOf(param, 1);
  const tags = status.getSelf().getFightData().selfTagCounter;
  const chance = chances[Math.min(tags, chances.length - 1)];
  const passes = draw(chance);
  H5Console.log(`checkGuanYuSp1Use: chance ${chance} at tag ${tags}, ${passes}`);
  return new StatusCmdResult(passes);
}

/** Unlike `checkRight`, this always draws, and a draw equal to the chance passes. */
const draw = (chance: number) => random() <= chance / WHOLE;

function checkNearPeople(status: Scripted, rangeText: Param, wanted: Near) {
  const self = status.getSelf();
  if (!fightOf(self)) return new StatusCmdResult(false);
  const range = numberOf(rangeText);
  const friends = rangePlayer(self, teamOf(self), range).length;
  const foes = rangePlayer(self, enemiesOf(self), range).length;
  if (friends === foes) return new StatusCmdResult(wanted === Near.AsMany);
  return new StatusCmdResult(wanted === (friends > foes ? Near.MoreFriends : Near.MoreFoes));
}
