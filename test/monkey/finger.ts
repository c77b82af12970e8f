import { Message } from '../../src/framework/message';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { MINUTE, SECOND } from '../../src/framework/utils/durations';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { TextInput } from '../../src/platform/text/textInput';
import { FRAME } from '../hand';
import { outside, Player } from '../headless';
import type { Diary } from './diary';
import type { Dice } from './dice';
import { type Target, targets } from './targets';
import { Till } from './till';

/** Frames between two taps, after the reply has come. */
const PAUSE = 6;
/** Within this time the screen tells of what was given: some wheels turn for long. What can be skipped may take longer. */
const TELLING = 8 * SECOND;
const LONGEST_TELLING = 2 * MINUTE;
/** So many rows of a list are worth staying for. */
const ROWS_TO_TRY = 3;
const TYPED = ['7', '0', '-1', '99999999999', ' ', 'Pepper', 'Hello $& "you"', 'Long '.repeat(40)];

/** Taps, the less tried the likelier, and sees to it that nothing is paid twice. */
export class Finger {
  taps = 0;
  private readonly player = new Player();
  private readonly till = new Till();
  private readonly tried = new Map<string, number>();
  private readonly triedKinds = new Map<string, number>();

  constructor(
    private readonly dice: Dice,
    private readonly diary: Diary,
  ) {}

  /** How many different things it has tapped. */
  get buttons(): number {
    return this.tried.size;
  }

  /** The requests for which it has paid. */
  get purchases(): ReadonlySet<string> {
    return this.till.kinds;
  }

  /** The requests whose gains the screen has told of. */
  get gains(): ReadonlySet<string> {
    return this.till.gains.told;
  }

  isNew({ key, kind }: Target): boolean {
    return !this.tried.has(key) && (this.triedKinds.get(kind) ?? 0) < ROWS_TO_TRY;
  }

  /** Whatever asks the server at once is tapped again before the reply is there, and now and then something else. */
  async tap(among: readonly Target[] = targets(), weightOf = (_: Target) => 1): Promise<void> {
    if (!among.length) return this.tapAnywhere();
    const { tried, triedKinds } = this;
    const wear = ({ key, kind }: Target) =>
      (1 + (tried.get(key) ?? 0)) ** 3 * (1 + (triedKinds.get(kind) ?? 0)) ** 2;
    const { node, x, y, key, kind } = this.dice.weighted(among, one => weightOf(one) / wear(one));
    tried.set(key, (tried.get(key) ?? 0) + 1);
    triedKinds.set(kind, (triedKinds.get(kind) ?? 0) + 1);
    this.taps++;
    this.till.takeRepeated();
    this.till.gains.takeUnseen();

    this.diary.step(key);
    const hasAsked = asksServer(() => pointer.tap(x, y));
    if (node instanceof TextInput) node.enter(this.dice.oneOf(TYPED));
    const thereAndBack = 2 * outside.delay;
    const isDouble = this.dice.chance(hasAsked ? 0.9 : 0.1);
    if (isDouble) {
      await this.frames(this.dice.below(thereAndBack));
      this.diary.step('and again');
      pointer.tap(x, y);
    }
    await this.frames(PAUSE + (hasAsked || isDouble ? thereAndBack : 0));
    for (const request of this.till.takeRepeated()) this.diary.fault(`${request} is paid for twice`);
    await this.hearOfGains();
  }

  tapAnywhere(): Promise<void> {
    return this.tapAt(this.somewhere());
  }

  tapAt({ x, y }: { x: number; y: number }): Promise<void> {
    this.diary.step(`a tap at ${x}, ${y}`);
    pointer.tap(x, y);
    return this.frames(PAUSE);
  }

  async swipe(): Promise<void> {
    const [from, to] = [this.somewhere(), this.somewhere()];
    this.diary.step(`a swipe from ${from.x}, ${from.y}`);
    pointer.press(from.x, from.y);
    for (const share of [0.25, 0.5, 0.75, 1]) {
      pointer.move(from.x + share * (to.x - from.x), from.y + share * (to.y - from.y));
      await this.frames(1);
    }
    pointer.release(to.x, to.y);
    await this.frames(PAUSE);
  }

  /** What is lost with the connection can't be told. */
  private async hearOfGains(): Promise<void> {
    const { gains } = this.till;
    const start = clock.now;
    for (let end = start + TELLING; gains.areUnseen && !outside.isDead && clock.now < end; ) {
      await this.frames(1);
      if (this.player.find('Skip')) end = Math.min(clock.now + TELLING, start + LONGEST_TELLING);
    }
    for (const silence of gains.takeUnseen()) if (!outside.isDead) this.diary.fault(silence);
  }

  private async frames(count: number): Promise<void> {
    for (let i = 0; i < count; i++) {
      await this.player.wait(FRAME);
      this.till.gains.look();
    }
  }

  private somewhere() {
    return { x: this.dice.below(stage.width), y: this.dice.below(stage.height) };
  }
}

function asksServer(act: () => void): boolean {
  const listener = { hasHeard: false };
  MsgDispatcher.Instance.addListener(Message.SEND_NET_DATA, listener, () => (listener.hasHeard = true));
  act();
  MsgDispatcher.Instance.removeListener(Message.SEND_NET_DATA, listener);
  return listener.hasHeard;
}
