import { services } from '../../../framework/services';
import { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';

/**
 * What of the player's own a dialog was opened with: stacks of his bag, and heroes. They may have changed or gone while
 * the connection was lost, though the dialog is shown anew with the same records.
 */
export class Subjects {
  private readonly stacks: readonly ItemInfo[];
  /** What the dialog shows of each stack. The bag keeps the records that it has handed out up to date. */
  private counts: readonly number[];
  private readonly heroes: readonly (GodInfo | GodPictorialInfo)[];
  /** The same heroes, and one whose record isn't among them. */
  private readonly heroIds: readonly bigint[];

  constructor(args: unknown, heroId?: bigint) {
    const records: readonly unknown[] = Array.isArray(args) ? args : [args];
    this.stacks = records.filter(record => record instanceof ItemInfo).filter(stackOf);
    this.counts = this.stacks.map(stack => stack.num);
    this.heroes = records
      .filter(record => record instanceof GodInfo || record instanceof GodPictorialInfo)
      .filter(({ godId }) => isOwn(godId));
    this.heroIds = [heroId ?? [], this.heroes.map(({ godId }) => godId)].flat().filter(isOwn);
  }

  get areStacks(): boolean {
    return this.stacks.length > 0;
  }

  get areHeroes(): boolean {
    return this.heroIds.length > 0;
  }

  /** Whether none of the heroes has been given up. */
  get haveHeroes(): boolean {
    return this.heroIds.every(isOwn);
  }

  /** Whether some of a stack has been used or won since, as by an earlier order that is answered late. */
  get haveChanged(): boolean {
    return this.stacks.some((stack, i) => (stackOf(stack)?.num ?? 0) !== this.counts[i]);
  }

  /** Whether all are still there. Writes into the records what the stacks have become; the heroes' are kept up to date. */
  renew(): boolean {
    for (const stack of this.stacks) Object.assign(stack, stackOf(stack) ?? { num: 0 });
    this.counts = this.stacks.map(stack => stack.num);
    return this.stacks.every(stackOf) && this.haveHeroes;
  }

  /** A login doesn't bring the heroes' details: asks for them, and calls `changed` when they have come. */
  askForDetails(changed: () => void): void {
    const { GodData } = services.data;
    for (const { godId } of this.heroes) if (!GodData.isCurrent(godId)) GodData.reqGodInfo(godId, changed);
  }
}

const stackOf = ({ itemId }: ItemInfo) => services.data.BagPack.find(held => held.itemId === itemId);
const isOwn = (godId: bigint) => !!services.data.GodData.getGodPicInfo(godId);
