import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';

const restTime = 1000;
const mostSpare = 30;

/** How far a list drifts: with the gap behind its last row, so it stands a moment longer at its end. */
const overflowOf = ({ scrollPane: { maxX }, rules }: List): number => (maxX > 0 ? maxX + rules.columnGap : 0);

/** Lets one list drift from end to end and back. */
class Roller {
  owner: object | undefined;
  key = 0;
  private list: List | undefined;
  private sign = 1;
  private position = 0;
  private playing = true;

  get isLive(): boolean {
    return !!this.list && !this.list.disposed;
  }
  moves(list: List): boolean {
    return this.list === list;
  }

  take(owner: object, key: number, list: List, left: () => void): void {
    this.owner = owner;
    this.key = key;
    this.list = list;
    list.on('scroll', this.follow, this);
    list.on('offStage', left, this);
  }

  step(): void {
    const { list } = this;
    if (!list || !this.playing || list.scrollPane.inUse) return;
    const overflow = overflowOf(list);
    if (overflow <= 0) return;
    this.position += this.sign;
    if (this.position > overflow) this.turn(-1, overflow);
    else if (this.position < 0) this.turn(1, 0);
    const to = this.position;
    list.scrollPane.posX = to;
    this.position = to;
  }

  reset(): void {
    clock.clearAll(this);
    this.list?.offOwner(this);
    if (this.isLive) this.list!.scrollPane.posX = 0;
    this.list = this.owner = undefined;
    this.sign = 1;
    this.position = 0;
    this.playing = true;
  }

  private turn(sign: number, position: number): void {
    this.sign = sign;
    this.position = position;
    this.playing = false;
    clock.once(restTime, this, this.goOn);
  }
  private goOn(): void {
    this.playing = true;
  }
  /** The player has scrolled. */
  private follow(): void {
    if (this.list) this.position = this.list.scrollPane.posX;
  }
}

/** Lets reward lists drift that are too wide for their place, as long as they are shown. */
export class RewardListRollCtrl {
  static readonly Inst = new RewardListRollCtrl();

  private rollers: Roller[] = [];
  private readonly spare: Roller[] = [];

  /** To be called whenever a list is filled. Owners with several lists number them. */
  addList(owner: object, list: List | null | undefined, key = 1): void {
    if (!list) return;
    const isTooWide = overflowOf(list) > 0;
    const isOwn = (roller: Roller) => roller.owner === owner && roller.key === key;
    if (isTooWide && this.rollers.some(roller => isOwn(roller) && roller.moves(list))) return;
    // Rows that are used anew bring their list back under another key.
    for (const old of this.rollers.filter(roller => isOwn(roller) || roller.moves(list))) this.recycle(old);
    if (!isTooWide) return;
    const roller = this.spare.pop() ?? new Roller();
    roller.take(owner, key, list, () => this.recycle(roller));
    this.rollers.push(roller);
    clock.frameLoop(1, this, this.step);
  }

  /** Ends the drift of all lists of an owner. */
  remove(owner: object): void {
    for (const roller of this.rollers.filter(one => one.owner === owner)) this.recycle(roller);
  }

  private step(): void {
    for (const roller of [...this.rollers]) {
      if (roller.isLive) roller.step();
      else this.recycle(roller);
    }
  }

  private recycle(roller: Roller): void {
    roller.reset();
    this.rollers = this.rollers.filter(one => one !== roller);
    if (this.spare.length < mostSpare) this.spare.push(roller);
    if (!this.rollers.length) clock.clearAll(this);
  }
}
