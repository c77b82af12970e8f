/*
 * Checks the way of a record from the writer through its stored arrays and the reader to the run
 * that hands entries to a runner. The first group covers writing, reading and the reuse of
 * entries; the second drives the run by hand, in milliseconds, and looks at which entries came out
 * at each step. The quick play is tested through the same run.
 */
import { describe, expect, test, vi } from 'vitest';
import { SFREndFight, type StoredEntry } from '../../data/replays/entries';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import { H5Console } from '../../framework/h5Console';
import { ENTRY_KINDS, type SFRecordRunner } from './entryKinds';
import { SFRReader } from './reader';
import { SFRecordRunLogic } from './runLogic';
import { SFRecordLogic } from './writer';

const storedBy = (writer: SFRecordLogic) => writer.getRecords()?.map(entry => entry.toArray());

/** A record that has begun to run. `ran` gives the entries that have reached the runner since it was last asked. */
function givenRun(record: StoredEntry[], onEntry?: (operation: string, logic: SFRecordRunLogic) => void) {
  const entries: StoredEntry[] = [];
  const onBroken = vi.fn();
  const logic = new SFRecordRunLogic(onBroken);
  // Answers to whatever operation is asked for, so no runner has to be written out. A call without
  // an entry, such as onDelete, is ignored.
  const runner = new Proxy({} as SFRecordRunner, {
    get: (_, operation: string) => (entry?: SFREndFight) => {
      if (!entry) return;
      // Noted before onEntry, so an entry whose handler throws still shows up as having arrived.
      entries.push(entry.toArray());
      onEntry?.(operation, logic);
    },
  });
  logic.setRunner(runner);
  logic.readRecordList(SFRReader.read(record));
  logic.run();
  const ran = (ms: number) => {
    logic.onUpdate(ms);
    // Gives the list and empties it in one step, so the next call shows new arrivals alone.
    return entries.splice(0);
  };
  return { logic, ran, onBroken };
}

describe('entries', () => {
  test('time and type are stored first, the others in their order, and a writer that is off stores nothing', () => {
    const writer = new SFRecordLogic();
    writer.onPlayerMove({ x: 3.5, z: -20, pID: 7, time: 1500 });
    writer.onPVPNextRound({ time: 20000 });
    writer.setEnable(false);
    writer.onRelive({ time: 20001, srcPID: 7 });
    writer.setEnable(true);
    writer.onSkillBulletTargetList({ time: 20002, pID: 7, list: [1, 2] });
    const record = [
      [1500, 1, 7, 3.5, -20],
      [20000, 20, 1],
      [20002, 24, 7, [1, 2]],
    ];
    expect(storedBy(writer)).toEqual(record);
    expect(SFRReader.read(record)).toEqual(writer.getRecords());
  });

  test('every kind can be written', () => {
    const writer = new SFRecordLogic();
    // Object.entries sees own properties, not prototype methods, and write is called without its
    // writer. So each writing operation must be an arrow function in a field, and onDelete must
    // not be one, or it would be called here too.
    for (const [name, write] of Object.entries(writer)) if (name.startsWith('on')) write({ time: 1 });
    expect(
      writer
        .getRecords()!
        .map(({ type }) => String(type))
        .sort(),
    ).toEqual(Object.keys(ENTRY_KINDS).sort());
  });

  test("a deleted writer's entries serve the next, once", () => {
    const [first, second] = [new SFRecordLogic(), new SFRecordLogic()];
    first.onEndFight({ time: 9000, winTeam: 2 });
    const list = first.getRecords()!;
    const [entry] = list;
    first.onDelete();
    // The second call must not hand the entry back again: both entries of the next writer would
    // then be one object, and the 5 would be overwritten by the 6.
    first.onDelete();
    first.onEndFight({ time: 1, winTeam: 1 });
    second.onEndFight({ time: 5, winTeam: 1 });
    second.onEndFight({ time: 6, winTeam: 1 });
    expect([first.getRecords(), storedBy(second)]).toEqual([
      null,
      [
        [5, 10, 1],
        [6, 10, 1],
      ],
    ]);
    expect(second.getRecords()![0]).toBe(entry);
    expect(list).toEqual([]);
  });

  test('the reader leaves out what it does not know, and lets short entries be', () => {
    // 77 has no row, null is no list and 'length' is no number. The last entry lacks its fifth
    // value, which stays undefined.
    expect(SFRReader.read([[1, 77], null, [2, 'length'], [300, 6, 1, 12, 7]])).toEqual([
      { time: 300, type: 6, selfTeamID: 1, targetPID: 12, labelType: 7, value: undefined },
    ]);
  });
});

describe('the run of a record', () => {
  test('entries run in their order, and a late one holds back those behind it', () => {
    const { ran } = givenRun([
      [0, 13, 1],
      [0, 13, 2],
      [40, 13, 3],
      [10, 13, 4],
    ]);
    expect(ran(33)).toEqual([
      [0, 13, 1],
      [0, 13, 2],
    ]);
    // At 66 ms the entry of 40 is due. That of 10 was due at 33 already, but waited behind it.
    expect(ran(33)).toEqual([
      [40, 13, 3],
      [10, 13, 4],
    ]);
  });

  test('an entry may pause it, and the clock stands meanwhile', () => {
    const record = [
      [0, 20, 1],
      [0, 13, 1],
      [100, 13, 2],
    ];
    const { ran, logic } = givenRun(
      record,
      (operation, run) => operation === 'onPVPNextRound' && run.pause(),
    );
    expect([ran(33), ran(500)]).toEqual([[record[0]], []]);
    logic.continue();
    // Had the 500 ms counted, the entry of 100 would have come as well.
    expect(ran(33)).toEqual([record[1]]);
  });

  test('an entry may delete it', () => {
    const { ran, logic } = givenRun(
      [
        [0, 10, 1],
        [0, 13, 1],
      ],
      (_, run) => run.onDelete(),
    );
    expect([ran(33), logic.getLastRecord(SFREndFight)]).toEqual([[[0, 10, 1]], undefined]);
  });

  test('an entry that fails is told once, and nothing runs after it', () => {
    const logged = vi.spyOn(H5Console, 'error');
    const { ran, onBroken } = givenRun(
      [
        [0, 13, 1],
        [0, 13, 2],
      ],
      () => {
        throw new Error('broken');
      },
    );
    expect([ran(33), ran(33)]).toEqual([[[0, 13, 1]], []]);
    // The second step neither logs nor reports again.
    expect([logged.mock.calls.length, onBroken.mock.calls.length]).toEqual([1, 1]);
  });

  test('a quick play keeps last places, deaths and what may never be skipped', () => {
    // All lie before the point to which the quick play jumps, and are replaced by later ones or no
    // longer matter.
    const skipped = [
      [1000, 1, 3, 0, 0],
      [1500, 3, 3, 5, 9],
      [2000, 5, 3, 9],
      [2500, 12, 3, 1, 0, 0, 0, 107, 0],
    ];
    const kept = [
      [0, 999, 1],
      [3000, 1, 3, 5, 5],
      [3100, 1, 4, 0, 0],
      [3200, 5, 4, 10],
      [3300, 32, 3, 80],
      [3400, 33, 1, 0, 0, 3],
    ];
    const ahead = [
      [7001, 1, 3, 6, 6],
      [12000, 10, 1],
    ];
    const { ran, logic } = givenRun([kept[0], ...skipped, ...kept.slice(1), ...ahead]);
    VideoFightUtil.QuickPlayVideo(logic);
    // The fight ends at 12000 and 5000 ms are left to play, so the run starts at 7000. A step of 0
    // brings what was kept from before; the entry of 7001 has to wait for the next step.
    expect([ran(0), ran(5000)]).toEqual([kept, ahead]);
  });

  test.each([
    [12000, 5000],
    [9000, 4500],
    [3000, 0],
  ])('the quick play of a fight of %i ms lasts %i', (end, length) => {
    const { ran, logic } = givenRun([[end, 10, 1]]);
    VideoFightUtil.QuickPlayVideo(logic);
    // Nothing may come one millisecond early. With a length of 0 there is no such moment, and the
    // end is simply due at once.
    if (length) expect(ran(length - 1)).toEqual([]);
    expect(ran(1)).toHaveLength(1);
  });
});
