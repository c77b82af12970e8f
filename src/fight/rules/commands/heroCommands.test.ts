/*
 * Runs short scripts of hero commands in a small motionless fight and compares what they leave
 * behind with expected values. Two tables cover the strikes and the companions. A row holds a
 * script, a preparation or null, a function that reads the result, and the value expected from it.
 * Preparation, script and reader all work on the same `StillFight`, so state set by the first is
 * there for the other two. One separate test steps the clock by hand, because the parts it watches
 * appear over several frames.
 */
import { describe, expect, it, vi } from 'vitest';
import {
  Buff,
  buffsOn,
  dataOf,
  givenStillFight,
  lost,
  SKILL,
  type StillFight,
  slideOf,
  testScripts,
} from '../../../../test/givenStillFight';
import type { WModel } from '../../../engine_ext/gamelib/wModel';
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import type { Player3D } from '../../fighter/player3D';
import { FlyItemSword } from '../../missiles/hoveringItems';
import { PassiveSkill } from '../control/passiveSkill';
import * as heroCompanions from './heroCompanions';
import * as heroStrikes from './heroStrikes';

/**
 * Lists come in the order x, y, z: `[[1], [1], []]` means that x and y carry buff 1 and z carries
 * nothing.
 */
const enemyBuffs = (s: StillFight) => buffsOn(s.x, s.y, s.z);
/**
 * Same order as above, so `[0, 1000, 0]` says that y alone was hit.
 */
const enemyLosses = (s: StillFight) => lost(s.x, s.y, s.z);
const bits = (s: StillFight) => s.a.getFightData().triggerBitOnce;
/**
 * Asks a for its pets, not the status. It therefore still finds them after `asPet` has made a pet
 * the status's owner.
 */
const pets = (s: StillFight) => s.a.getBBManager().getAllBBPlayer();
/**
 * The model id stands before `makeBB` in the script. Rows later name the same 107 to say which
 * pets a command is for.
 */
const withPets = (count: number) => (s: StillFight) => s.status.doScript(`{bbModelID:107,makeBB:${count}}`);
/**
 * Rows that read `passive(s)` need this as preparation: without it the skill is not registered
 * with a, and the `!` there would only hide the missing value from the type check.
 */
const withPassive = (s: StillFight) => s.a.getCPU()!.addPassiveSkill(new PassiveSkill(s.skill, s.a));
const passive = (s: StillFight) => s.a.getCPU()!.getPassiveSkill(SKILL)!;
/**
 * Throws when the fighter lacks the buff, so a row that compares the giver also proves that the
 * buff arrived.
 */
const userOf = (fighter: Player3D, buffId: number) => fighter.getBuffManager()!.getBuff(buffId)!.getUser();
/**
 * An array in a template string is joined with commas: `times(2, 'a:1')` gives `{a:1,a:1}`. The
 * repeats thus belong to one script and one status, which counting commands need.
 */
const times = (count: number, command: string) => `{${Array(count).fill(command)}}`;
/** Runs a script on each of these targets, and leaves the last one as the target. */
const on = (names: string, script: string) => (s: StillFight) => {
  // The string is walked letter by letter, and each letter is a key of the fight. The cast only
  // satisfies the types, since b is used too. An empty string runs nothing and leaves the target
  // as it was.
  for (const name of names) s.status.setTarget(s[name as 'x']).doScript(script);
};

describe('strikes, drains and buffs', () => {
  // Puts a bomb from a on x and sets how long it has been running. The two rows that use it differ
  // only in that time: 2500 must cost x 1500, and 9000 must cost 2000.
  const bombRan = (ms: number) => (s: StillFight) => {
    s.give(Buff.Bomb, s.x, s.a);
    const bomb = s.x.getBuffManager()!.getBuff(Buff.Bomb)!;
    bomb.time.setRunningTime(ms);
    // The command gets the buff record itself, not its id, so the running time set above is what
    // it reads.
    s.status.add901ParamMapValue('buffFightBuff', bomb);
  };
  // Undefined when y does not carry buff 2. The rows expect type 2 after `suoerSp1B` and type 1
  // after `suoerSp3A`, so the two commands must mark their chains differently.
  const chained = (s: StillFight) => s.y.getBuffManager()!.getBuff(2)?.chainType;
  // In the expected lists 13 is `Buff.Unmovable` and 11 is `Buff.Sealing`, put there by the
  // preparation. Several rows work as pairs around a limit. With `luXiFaMiWu:10000|2|800`, two
  // runs bring the count to 2 and set bit 1, while a run that starts at 2 brings it back to 0.
  // With `hadisiHandleCureToInjure:500`, a stored 300 costs x 300, but a stored 900 costs only
  // 500.
  testScripts(heroStrikes, [
    ['{aXiuLaMiWu:1}', withPets(1), s => userOf(s.y, 1) === pets(s)[0], true],
    ['{aXiuLaMiWu:1}', null, enemyBuffs, [[], [], []]],
    [
      times(2, 'luXiFaMiWu:10000|2|800'),
      withPassive,
      s => [dataOf(s.a).luxifaHeiLongCount, bits(s), passive(s).nextTriggerTime],
      [2, 1, 800],
    ],
    [
      '{luXiFaMiWu:10000|2|800}',
      s => (dataOf(s.a).luxifaHeiLongCount = 2),
      s => [dataOf(s.a).luxifaHeiLongCount, bits(s)],
      [0, 0],
    ],
    [
      '{luXiFaMiWu:0|2|800}',
      s => (dataOf(s.a).luxifaHeiLongCount = 1),
      s => [dataOf(s.a).luxifaHeiLongCount, bits(s)],
      [0, 0],
    ],
    [
      '{fuLiJiaMiWu:5000|1}',
      s => [s.b.health.setHp(200), s.c.health.setHp(100)],
      s => [s.b.health.getHp(), s.c.health.getHp(), buffsOn(s.b)],
      [700, 100, [[1]]],
    ],
    ['{collectAllTarget,saiTeBigSkill}', null, enemyLosses, [1000, 1000, 1000]],
    ['{hadisiHandleCureToInjure:500}', s => (s.event.cureToInjure = 300), enemyLosses, [300, 0, 0]],
    ['{hadisiHandleCureToInjure:500}', s => (s.event.cureToInjure = 900), enemyLosses, [500, 0, 0]],
    [
      times(5, 'jiabailieSp1Buff:4|1'),
      s => (dataOf(s.z).jiabailieSp1BuffTime = 2500),
      s => [enemyBuffs(s), dataOf(s.z).jiabailieSp1BuffTime],
      [[[], [], []], 0],
    ],
    [
      times(6, 'jiabailieSp1Buff:4|1'),
      null,
      s => [enemyBuffs(s), dataOf(s.x).jiabailieSp1BuffTime],
      [[[1], [1], []], 0],
    ],
    [
      '{hadisiSp3:500|300}',
      s => [s.a.health.setHp(1), s.x.health.setHp(50), s.y.health.setHp(100), s.z.health.setHp(50)],
      s => [s.y.health.getHp(), s.a.health.getHp()],
      [1, 301],
    ],
    ['{haiLaBoomExtraInjure:1000,collectTarget,haiLaBoomInjure}', bombRan(2500), enemyLosses, [1500, 0, 0]],
    ['{haiLaBoomExtraInjure:1000,collectTarget,haiLaBoomInjure}', bombRan(9000), enemyLosses, [2000, 0, 0]],
    [times(3, 'meiDuShaBigSkillInjure:500|700'), null, s => [lost(s.x), s.skill.q_fixed], [[1700], 500]],
    [
      '{niemoxisisp1:1|4}',
      s => s.a.setAngle(90, true),
      s => [slideOf(s.x)!.map(value => Math.round(value) + 0), buffsOn(s.x)],
      [[4, 0, 10], [[1]]],
    ],
    [
      '{niemoxisisp1:1|4}',
      s => s.give(Buff.Unmovable, s.x),
      s => [slideOf(s.x), buffsOn(s.x)],
      [null, [[13, 1]]],
    ],
    ['{suoerSp1B:5|1|2|11}', null, enemyLosses, [0, 0, 0]],
    [
      '{suoerLeiYunCount:1,suoerSp1B:5|1|2|11}',
      s => [s.give(5, s.a), s.give(Buff.Sealing, s.x)],
      s => {
        // Taken before the clock moves, because a must still carry buff 5 right after the strike.
        const atOnce = [enemyLosses(s), chained(s), buffsOn(s.a)];
        // After these 540 ms buff 5 must be gone. The next row sets `suoerLeiYunCount` again after
        // the strike and expects the buff to outlast the same wait.
        s.pass(540);
        return [...atOnce, buffsOn(s.a)];
      },
      [[0, 1000, 0], 2, [[5]], [[]]],
    ],
    [
      '{suoerLeiYunCount:1,suoerSp1B:5|1|2|11,suoerLeiYunCount:2}',
      s => s.give(5, s.a),
      s => [s.pass(540), buffsOn(s.a)].at(-1),
      [[5]],
    ],
    [
      '{suoerSp3A:1|2|11}',
      s => [(s.x.getFightData().isPhantom = true), s.give(Buff.Sealing, s.y), s.give(Buff.Sealing, s.z)],
      s => [enemyLosses(s), chained(s)],
      [[0, 1000, 0], 1],
    ],
    ['{afuluoditeBigSkillA:10000}', null, s => [s.event.cutHp, enemyLosses(s)], [1000, [0, 0, 0]]],
    ['{afuluoditeBigSkillA:0}', null, s => [s.event.cutHp, enemyLosses(s)], [0, [0, 1000, 0]]],
    [
      '{afuluoditeSp2A:1|20|2}',
      s => [s.give(Buff.Unmovable, s.y), s.draws(0)],
      s => [enemyBuffs(s), slideOf(s.y), slideOf(s.z)],
      [[[1], [13], [2]], null, [15, 0, 3]],
    ],
    [
      '{addToQiuBiTeJinJianTarget:1}',
      s => dataOf(s.a).qiuBiTeJinJianTargetList.push(s.z.pID),
      s => [slideOf(s.x), slideOf(s.z), s.names([userOf(s.x, 1)])],
      [[18, 0, 3], [18, 0, 3], 'z'],
    ],
    [times(2, 'addToQiuBiTeJinJianTarget:1'), null, s => [slideOf(s.x), buffsOn(s.x)], [null, [[]]]],
    [
      '{addToQiuBiTeJinJianTarget:1,clearQiuBiTeJinJianTarget}',
      null,
      s => dataOf(s.a).qiuBiTeJinJianTargetList,
      [],
    ],
    [
      '{resetQiuBiTeQianJianTarget:11,qbtQianJianTargetCount:2,resetQiuBiTeQianJianTarget:11}',
      s => s.give(Buff.Sealing, s.z),
      s =>
        s.names(
          s.a
            .getFightData()
            .skillBulletTargetList.map(id => s.fight.field.getPlayerManager().getPlayer(id) ?? null),
        ),
      'zx',
    ],
  ]);
});

describe('pets, swords and seals', () => {
  /** The script is run by the owner's pet. */
  const asPet = (queue: string) => (s: StillFight) => {
    // The pet has to exist before the queue is filled, since the command below looks for model
    // 107.
    withPets(1)(s);
    // Queues the targets in the order of the letters while a still owns the status. With 'xyz' and
    // x at 0 HP, the check must aim at y and leave two in the queue.
    on(queue, `{addToXiaoTianQuanSp2TargetList:107}`)(s);
    // Comes last, so that only the row's own script runs with the pet as owner.
    s.status.setSelf(pets(s)[0]);
  };
  // The fighter data holds a player id, which is looked up here. An id that no player has becomes
  // null, the form `names` takes for nobody.
  const aimOf = (s: StillFight, fighter: Player3D) =>
    s.names([s.fight.field.getPlayerManager().getPlayer(fighter.getFightData().moveStatusTargetPID) ?? null]);
  // Reads the sword count, the length of the sword list and the trigger bits. With `2|5|10`, one
  // run gives 2, 1, 0. Three runs give 5, 3, 1: the count stops at 5 instead of reaching 6, and
  // the bit is set.
  const swords = (s: StillFight) => [
    dataOf(s.a).lingfudaozhangFeiJian,
    dataOf(s.a).lingfudaozhangSwordList.length,
    bits(s),
  ];
  // Shared by the whole table and not emptied between rows. Just one row reads it, expecting 'yy'
  // for its two swords; another row that throws would add to the same list.
  const thrown: (Player3D | null)[] = [];
  // Has to run as the preparation, before the script makes its first sword. Every `make` then
  // returns this one object, so the list length counts calls, not different swords.
  const fakeSwords = () =>
    vi.spyOn(FlyItemSword, 'make').mockReturnValue({
      // Records whom a sword is sent at. `fly` does nothing, so the target is all that can be
      // checked of the throw.
      setFlyItemTarget: (at: Player3D) => thrown.push(at),
      fly() {},
      onDelete() {},
    } as unknown as FlyItemSword);

  // For `nvwaPF1:3000` and two pets, a hit of 1000 falls to 700 and the 300 taken off is split,
  // 150 to each pet, so both go from 1000 to 850. Without pets the hit stays at 1000.
  testScripts(heroCompanions, [
    ['{nezhaShowHand:1,addSelfTag}', null, s => s.a.getFightData().selfTagCounter, 1],
    [
      '{yangJianPassive2A:107|1|7,yangJianPassive2A:-1|2|8}',
      withPets(1),
      s => [dataOf(pets(s)[0]).xiaoTianQuanParam3, buffsOn(...pets(s))],
      [7, [[1]]],
    ],
    [
      times(2, 'addToXiaoTianQuanSp2TargetList:107'),
      s => [withPets(1)(s), pets(s)[0].targets.setLockTarget(s.z)],
      s => [dataOf(pets(s)[0]).xiaoTianQuanSp2TargetList.length, pets(s)[0].targets.getLockTarget()],
      [1, null],
    ],
    [
      '{checkXiaoTianQuanSp2}',
      s => [asPet('xyz')(s), s.x.health.setHp(0)],
      s => [
        aimOf(s, pets(s)[0]),
        dataOf(pets(s)[0]).xiaoTianQuanSp2TargetList.length,
        dataOf(pets(s)[0]).timeStatusList.length,
      ],
      ['y', 2, 1],
    ],
    [
      times(2, 'xiaoTianQuanPassive3:14'),
      asPet(''),
      s => [userOf(s.a, 14) === pets(s)[0], s.a.getBuffManager()!.getBuff(14)!.getOverlap()],
      [true, 1],
    ],
    ['{yangJianBigA:1000|5000}', null, enemyLosses, [500, 0, 0]],
    ['{yangJianBigA:1000|5000}', s => s.x.health.setHp(2000), s => s.x.health.getHp(), 1800],
    [
      '{yangJianPassive1B:107}',
      s => [withPets(1)(s), s.a.targets.setTarget(s.z), pets(s)[0].targets.setTarget(s.x)],
      s => s.names([pets(s)[0].targets.getLockTarget()]),
      'z',
    ],
    [
      '{yangJianPassive3A:107|2000}',
      s => [withPets(1)(s), pets(s)[0].health.setHp(1)],
      s => pets(s)[0].health.getHp(),
      201,
    ],
    [
      '{nvwaPF1:3000}',
      s => [withPets(2)(s), pets(s).map(pet => pet.health.setHp(1000))],
      s => [s.event.cutHp, pets(s).map(pet => pet.health.getHp())],
      [700, [850, 850]],
    ],
    ['{nvwaPF1:3000}', null, s => s.event.cutHp, 1000],
    ['{nvwaSp2B:14|2|1000}', null, s => s.x.getBuffManager()!.getBuff(14)!.getOverlap(), 3],
    ['{nvwaSp2RandomResult:2,nvwaSp2B:14|2|1000}', null, s => buffsOn(s.x), [[2]]],
    ['{nvwaSp2RandomResult:3,nvwaSp2B:14|2|1000}', s => s.x.health.setHp(1), s => s.x.health.getHp(), 301],
    ['{lingfudaozhangSp1:2|5|10}', fakeSwords, swords, [2, 1, 0]],
    [times(3, 'lingfudaozhangSp1:2|5|10'), fakeSwords, swords, [5, 3, 1]],
    [
      '{lingfudaozhangSp1:1|2|10,lingfudaozhangSp1:1|2|10,lingfudaozhangSp1B}',
      fakeSwords,
      s => [swords(s), s.names(thrown)],
      [[0, 0, 0], 'yy'],
    ],
    [
      '{lingfudaozhangSp2:11|900}',
      s => [withPassive(s), s.give(Buff.Sealing, s.z)],
      s => [bits(s), passive(s).isCDIng()],
      [2, true],
    ],
    ['{lingfudaozhangSp2:11|900}', withPassive, s => [bits(s), passive(s).isCDIng()], [0, false]],
    [
      '{shandenvwangBigA,shandenvwangBigB:1|2}',
      on('xy', '{shandenvwangBigA}'),
      s => [enemyBuffs(s), dataOf(s.a).shanDeNvWangBigTargetList],
      [[[2], [2], []], []],
    ],
    [
      '{shandenvwangBigB:1|2}',
      s => [on('bxyz', '{shandenvwangBigA}')(s), s.give(Buff.Sealing, s.x), s.draws(0)],
      s => buffsOn(s.b, s.x, s.y, s.z),
      [[], [11], [1], [1]],
    ],
    [
      '{shandenvwangPassive1B}',
      s => s.x.health.setHp(1),
      s => [bits(s), s.names([s.a.targets.getSp1Target()])],
      [1, 'y'],
    ],
    ['{shandenvwangPassive1B,resetSp1Trigger,shandenvwangPassive1B}', null, bits, 0],
    [
      '{shandenvwangPassive1B}',
      s => s.x.health.setHp(0),
      s => [bits(s), dataOf(s.a).shanDeNvWangSp1Tag],
      [0, 1],
    ],
    [
      '{addToYanQingSp3TargetList,checkYanQingSp3}',
      s => [on('z', '{addToYanQingSp3TargetList}')(s), s.z.health.setHp(0), s.status.setTarget(s.y)],
      s => [bits(s), aimOf(s, s.a)],
      [4, 'y'],
    ],
    ['{checkYanQingSp3}', null, bits, 0],
  ]);

  it('shows the extra arms one part in each frame', () => {
    const { a, status } = givenStillFight();
    // The parts start inactive, so one that is active later was switched on by the command.
    const node = (name: string) => Object.assign(new Sprite3D(), { name, active: false });
    const [sprite3D, arms, first, last] = ['model', 'nezha_pf', 'd2', 'sh'].map(node);
    // `add` returns the node it was called on, so this one line hangs both parts under the arms
    // and the arms under the model.
    sprite3D.add(arms.add(first, last));
    // Only the first call gets this model; later ones reach the real method again. The spy must be
    // in place before the script runs.
    vi.spyOn(a.look.getAvatarRenderer()!, 'getModel').mockReturnValueOnce({ sprite3D } as WModel);

    status.doScript('{nezhaShowHand:1}');
    // Three frames have to show the first part but not yet the last. The fourth frame, below,
    // brings the last, which would fail if all parts appeared at once.
    for (let frame = 0; frame < 3; frame++) clock.step(33);
    expect([first.active, last.active]).toEqual([true, false]);
    clock.step(33);
    expect(last.active).toBe(true);
  });
});
