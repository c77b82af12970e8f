/*
 * Checks the script status: how a text is cut into groups and commands, when the groups run, and
 * what comes of a broken script or of missing fighters. Many cases run addSelfTag, which raises
 * the owner's selfTagCounter, so that the sum tells which commands ran. Amounts such as 1, 10 and
 * 100 keep them apart in that sum.
 */
import { describe, expect, it } from 'vitest';
import { givenStillFight, lost, type StillFight } from '../../../../test/givenStillFight';
import { COMMANDS } from '../commands/statusCmdKey';
import { LIST_SETTINGS, NUMBER_SETTINGS } from './scriptKeys';
import { Status901 } from './status901';

const tags = ({ a }: StillFight) => a.getFightData().selfTagCounter;

describe('a script', () => {
  it('is cut into groups and commands', () => {
    // What follows a second colon is dropped, and the last semicolon leaves a group with one
    // nameless command.
    const groups = new Status901().toCmdMaps('{a:1:9,b:2|3};{c};');
    expect(groups.map(group => group.map(one => [one.scriptName, one.param]))).toEqual([
      [
        ['a', '1'],
        ['b', '2|3'],
      ],
      [['c', undefined]],
      [['', undefined]],
    ]);
    // Later groups write over earlier ones: a ends as 3, while b keeps its 2.
    expect([...new Status901().valueToMap('[{a=1,b=2} {a=3,c}]')]).toEqual([
      ['a', '3'],
      ['b', '2'],
      ['c', undefined],
    ]);
  });

  it.each([
    [{}, 1],
    [{ q_conditionP: 0 }, 0],
    [{ q_if: '{1>2}' }, 0],
  ])('of a row with %o runs %i times', (fields, runs) => {
    const scene = givenStillFight();
    scene.status.setParam(scene.a, scene.x, scene.row({ q_doScript: '{addSelfTag};', ...fields })).extra();
    expect([tags(scene), scene.status.statusSucceed]).toEqual([runs, runs === 1]);
  });

  it('ends only the group of a check that fails', () => {
    const scene = givenStillFight();
    scene.status.doScript('{addSelfTag:1,checkNearMoreFoes:1,addSelfTag:10};{addSelfTag:100}');
    // This is 1 + 100: the failing check holds back the 10 behind it, but not the second group.
    expect(tags(scene)).toBe(101);
  });

  it('runs waiting groups later, each by its own clock', () => {
    const scene = givenStillFight();
    scene.status.doScript('{delay:500,addSelfTag:1};{fixedDelay:500,addSelfTag:10};{addSelfTag:100}');
    // The steps add up to 0, 450, 550 and 850 ms. The fixedDelay group has run by 550, the delay
    // group only by 850.
    const seen = [0, 450, 100, 300].map(ms => {
      scene.pass(ms);
      return tags(scene);
    });
    expect(seen).toEqual([100, 100, 110, 111]);
  });

  it('drops a waiting group whose owner is gone', () => {
    const scene = givenStillFight();
    scene.status.doScript('{fixedDelay:100,addSelfTag}');
    scene.a.onDelete();
    scene.pass(200);
    expect(tags(scene)).toBe(0);
  });

  it.each(['delay', 'fixedDelay'])(
    'whose group falls due behind the end of a fight (%s) kills nobody there',
    key => {
      const scene = givenStillFight();
      scene.status.doScript(`{${key}:100,addSelfTag,compositeLong3:10001|1|2}`);
      scene.fight.onFightOver();
      // 400 ms is well past the delay of 100, yet the group does not run. It is not lost either:
      // it runs once the fight has been restarted.
      scene.pass(400);
      const killed = () => [scene.x, scene.y, scene.z].filter(enemy => enemy.isDie()).length;
      expect([tags(scene), killed()]).toEqual([0, 0]);
      scene.fight.restartFight();
      scene.pass(100);
      expect([tags(scene), killed()]).toEqual([1, 1]);
    },
  );

  it('keeps every setting for later runs', () => {
    const { status } = givenStillFight();
    status.doScript(`{${NUMBER_SETTINGS.map(key => `${key}:7`)},${LIST_SETTINGS.map(key => `${key}:7|8`)}}`);
    // One more run comes between setting and reading, so the values have to outlast it.
    status.extra();
    expect(NUMBER_SETTINGS.map(key => status.getRunMap().get(key))).toEqual(NUMBER_SETTINGS.map(() => 7));
    expect(LIST_SETTINGS.map(key => status.getRunMap().get(key))).toEqual(LIST_SETTINGS.map(() => [7, 8]));
  });
});

describe('a broken script', () => {
  // The name "constructor" is one that plain objects inherit, so a bare lookup would find
  // something under it that is no command.
  it.each([
    'nonsense',
    'constructor',
    'injureByDistance:far|10',
    'yangJianBigA:1000',
    'doStatusWithSelf:901,doStatusWithSelf:901',
  ])('{%s} is reported once, and ends there', broken => {
    const scene = givenStillFight();
    scene.skill.q_doScript = `{${broken},addSelfTag}`;
    scene.status.extra();
    scene.status.extra();
    expect(scene.takeErrors()).toHaveLength(1);
    expect(lost(scene.x)).toEqual([0]);
    // Cleared so that the last check counts only the sound script, which still has to run on the
    // same status.
    scene.a.getFightData().selfTagCounter = 0;
    scene.status.doScript('{addSelfTag}');
    expect(tags(scene)).toBe(1);
  });

  it.each(['owner deleted', 'target deleted', 'no target or event'])('is none with %s', missing => {
    const { a, x, status, takeErrors } = givenStillFight();
    if (missing === 'owner deleted') a.onDelete();
    else if (missing === 'target deleted') x.onDelete();
    else status.setTarget(null).addStatusParam('paramEx', null);
    const takesStatus = (key: string) => key.startsWith('doStatus');
    for (const key of Object.keys(COMMANDS).filter(key => key !== 'lingfudaozhangSp1')) {
      // Collecting targets and setting a model first gives the command under test something to
      // work on. Commands that start with doStatus get 101 as the status to run, the others six
      // numbers.
      status.doScript(`{collectAllTarget,bbModelID:107,${key}:${takesStatus(key) ? 101 : '1|1|1|1|1|1'}}`);
    }
    expect(takeErrors()).toEqual([]);
  });
});
