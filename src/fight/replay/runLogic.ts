import { type EntryClass, SFRAction, SFRecord, type SFRMove } from '../../data/replays/entries';
import { H5Console } from '../../framework/h5Console';
import { kindOf, type SFRecordRunner } from './entryKinds';

/** These still run when a replay has skipped them. */
const NEVER_SKIPPED: readonly number[] = [
  SFRecord.TYPE_END_FIGHT,
  SFRecord.TYPE_VERSION,
  SFRecord.TYPE_SYNC_PLAYER_ATTR,
  SFRecord.TYPE_FLYITEM_LOCK_TARGET_POS,
];
/** Each of these builds a fighter, who takes the next id. */
const BUILDING: readonly number[] = [
  SFRecord.TYPE_BUILD_PHANTOM,
  SFRecord.TYPE_BUILD_BB,
  SFRecord.TYPE_RELIVE,
];

/** Keeps a replay's clock, and hands each entry to the runner when its time has come. */
export class SFRecordRunLogic {
  private entries: SFRecord[] | null = null;
  private runner: SFRecordRunner | null = null;
  private runtime = 0;
  private isPaused = true;

  /** `onBroken` hears of an entry that can't be shown. Nothing runs after such a one. */
  constructor(private readonly onBroken?: () => void) {}

  /** The list is used up as it runs. */
  readRecordList(entries: SFRecord[]) {
    this.entries = entries;
  }

  setRunner(runner: SFRecordRunner) {
    this.runner = runner;
  }

  checkData(): Error | undefined {
    if (!this.entries) return new Error('未设置记录');
    return this.runner ? undefined : new Error('未设置执行器');
  }

  /** Without a list or a runner it runs idle. */
  run() {
    const fault = this.checkData();
    if (fault) H5Console.log(fault.message);
    this.resetRuntime();
    this.isPaused = false;
  }

  /** It still runs, and has nothing left to show. */
  get isUsedUp(): boolean {
    return !this.isPaused && this.entries?.length === 0;
  }

  pause() {
    this.isPaused = true;
  }

  continue() {
    this.isPaused = false;
  }

  resetRuntime() {
    this.runtime = 0;
  }

  setRuntime(ms: number) {
    this.runtime = ms;
  }

  onUpdate(ms: number) {
    if (this.isPaused) return;
    this.runtime += ms;
    // an entry may pause the replay, give it another list, or delete its fight
    while (!this.isPaused && this.entries?.length && !(this.entries[0].time > this.runtime)) {
      this.runEntry(this.entries.shift()!);
    }
  }

  /**
   * After a jump ahead: of what has passed, each fighter's last move and the deaths are left. Gives how many fighters
   * will never be built for that.
   */
  quickClear(): number {
    const { entries } = this;
    if (!entries) return 0;
    const moved = new Set<number>();
    const isNeeded = (entry: SFRecord) => {
      if (entry.time > this.runtime || !kindOf(entry.type) || NEVER_SKIPPED.includes(entry.type)) return true;
      if (entry.type === SFRecord.TYPE_ACTION) return (entry as SFRAction).action === SFRAction.ACTION_DIE;
      if (entry.type !== SFRecord.TYPE_MOVE || moved.has((entry as SFRMove).pID)) return false;
      moved.add((entry as SFRMove).pID);
      return true;
    };
    const all = entries.splice(0);
    const needed = all.toReversed().filter(isNeeded).reverse();
    for (const entry of needed) entries.push(entry);
    const built = (list: readonly SFRecord[]) => list.filter(({ type }) => BUILDING.includes(type)).length;
    return built(all) - built(needed);
  }

  /** Of those that are still to run. */
  getLastRecord<Entry extends SFRecord>(Class: EntryClass<Entry>): Entry | undefined {
    return this.entries?.findLast((entry): entry is Entry => entry instanceof Class);
  }

  onDelete() {
    this.entries = null;
    this.runner?.onDelete();
    this.runner = null;
  }

  private runEntry(entry: SFRecord) {
    const [, operation] = kindOf(entry.type) ?? [];
    try {
      if (operation) this.runner?.[operation](entry as never);
    } catch (error) {
      H5Console.error(`A replay ends at its broken entry [${entry.toArray()}]`, error);
      this.entries?.splice(0);
      this.onBroken?.();
    }
  }
}
