/*
 * Animates a big soul card that waits a moment, then shrinks and turns into a target button, which
 * answers with a short pulse. The base class owns the card, the timer and the tweens; its land
 * method is the common end of a flight, whether it finished or was cleared. The adventure variant
 * keeps its card in the parent, while the dungeon variant adds and removes it and reports start
 * and end through callbacks. The queue at the end uses those callbacks to stagger several cards
 * and to reuse finished flights.
 */
import { ScreenConfig } from '../../../../core/screenConfig';
import { clock } from '../../../../platform/clock';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens, tween } from '../../../../platform/tween';
import { fillBigCard, newBigCard } from './soulCard';
import { adventureSouls, dungeonSouls } from './soulModes';

interface Point {
  x: number;
  y: number;
}
type Done = () => void;

const WAIT = { adventure: 200, dungeon: 500, inQueue: 100 };
/** `rise` makes up for the card's pivot, which lies far below its corner. */
const FLIGHT = { ms: 500, rise: 700, rotation: -30 };
/**
 * The button goes to 0.8 and back, 150 ms each way.
 */
const PULSE = { scale: 0.8, ms: 150 };
const QUEUE_START = { x: 202, y: -102 };

/** A card that shrinks into the soul button. */
abstract class FlyingCard {
  protected readonly card = newBigCard();

  constructor(
    protected readonly parent: DisplayNode,
    private readonly target: DisplayNode,
  ) {
    // Hidden until a flight begins, and never touchable, so that it does not catch taps meant for
    // what lies beneath it.
    this.card.visible = this.card.touchable = false;
  }

  /**
   * Timers and tweens stop first, so nothing of the old flight can go on after land. The button's
   * scale is put back because the pulse may have been cut off halfway.
   */
  clear() {
    clock.clearAll(this);
    stopTweens(this.card);
    stopTweens(this.target);
    this.target.setScale(1);
    this.land();
  }

  protected land() {
    this.card.visible = false;
  }

  protected cornerOf(source: DisplayNode): Point {
    // as it would lie without its scale
    const { x, y } = source.parent?.localToStage(source.x, source.y) ?? source;
    return this.parent.stageToLocal(x, y);
  }

  protected fly({ x, y }: Point, wait: number, onStart?: Done) {
    const { card, target } = this;
    const complete = () => {
      this.land();
      this.pulse();
    };
    card.setPosition(x, y);
    card.setScale(1);
    card.rotation = 0;
    card.visible = true;
    clock.once(wait, this, () => {
      onStart?.();
      // Read when the wait is over, so a button that moved meanwhile is still hit. For a button at
      // y 1000 the card's end is y 300.
      const end = { x: target.x, y: target.y - FLIGHT.rise, scaleX: 0, scaleY: 0, rotation: FLIGHT.rotation };
      tween(card, end, FLIGHT.ms, { complete });
    });
  }

  private pulse() {
    const scaleTo = (scale: number, complete?: Done) =>
      tween(this.target, { scaleX: scale, scaleY: scale }, PULSE.ms, { complete });
    this.target.setPivot(0.5, 0.5);
    scaleTo(PULSE.scale, () => scaleTo(1));
  }
}

export class AdvSoulBuffEffect extends FlyingCard {
  constructor(parent: DisplayNode, target: DisplayNode) {
    super(parent, target);
    parent.add(this.card);
  }

  play(id: number, source: DisplayNode) {
    this.clear();
    fillBigCard(this.card, adventureSouls.find(id));
    this.fly(this.cornerOf(source), WAIT.adventure);
  }
}

export class DgaSoulBuffEffect extends FlyingCard {
  isPlaying = false;
  private onComplete: Done | undefined;

  /** Without a source it starts at `fallback`, a point of the design area. */
  play(
    id: number,
    source: DisplayNode | null,
    fallback: Point = QUEUE_START,
    onComplete?: Done,
    onStart?: Done,
  ) {
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH, WINDOW_HIGHT, WINDOW_DESIGN_HEIGHT } = ScreenConfig;
    const centred = {
      x: (WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2 + fallback.x,
      y: (WINDOW_HIGHT - WINDOW_DESIGN_HEIGHT) / 2 + fallback.y,
    };
    // Has to come before the new callback is stored: clear runs land, which calls and then forgets
    // the callback of the flight it ends.
    if (this.isPlaying) this.clear();
    this.isPlaying = true;
    this.onComplete = onComplete;
    fillBigCard(this.parent.add(this.card), dungeonSouls.find(id));
    this.fly(
      source ? this.cornerOf(source) : this.parent.stageToLocal(centred.x, centred.y),
      WAIT.dungeon,
      onStart,
    );
  }

  protected override land() {
    // The callback is taken out first and called last, as it may start this same flight again
    // through the pool. Resetting the fields after the call would wipe the new flight's state.
    const { onComplete } = this;
    super.land();
    this.card.removeSelf();
    this.isPlaying = false;
    this.onComplete = undefined;
    onComplete?.();
  }
}

/** Lets several cards fly, one after another. */
export class DgaSoulsEffect {
  private isPlaying = false;
  private readonly waiting: number[] = [];
  private readonly active = new Set<DgaSoulBuffEffect>();
  private readonly pool: DgaSoulBuffEffect[] = [];

  constructor(
    private readonly parent: DisplayNode,
    private readonly target: DisplayNode,
  ) {}

  addSoulEffect(id: number) {
    if (this.isPlaying) this.waiting.push(id);
    else this.launch(id);
  }

  /** Those that still wait are dropped. */
  clear() {
    // Emptied before the flights are cleared, since each of them calls release, which would
    // otherwise launch the next waiting card.
    this.waiting.length = 0;
    clock.clearAll(this);
    // Iterates over a copy, because release deletes from the set during the loop.
    for (const flight of [...this.active]) flight.clear();
  }

  private launch(id: number) {
    const flight = this.pool.pop() ?? new DgaSoulBuffEffect(this.parent, this.target);
    this.isPlaying = true;
    this.active.add(flight);
    flight.play(
      id,
      null,
      QUEUE_START,
      () => this.release(flight),
      () => this.launchNext(),
    );
  }

  /**
   * Runs when a card starts to move, not when it lands. With a first launch at 0 ms, that card
   * moves at 500, the second is launched at 600 and moves at 1100, while the first lands at 1000.
   */
  private launchNext() {
    const id = this.waiting.shift();
    if (id !== undefined) clock.once(WAIT.inQueue, this, () => this.launch(id));
  }

  private release(flight: DgaSoulBuffEffect) {
    this.active.delete(flight);
    this.pool.push(flight);
    // Other cards are still on their way, so the queue stays busy and new ids keep waiting.
    if (this.active.size) return;
    this.isPlaying = false;
    // one that came while the last was in the air
    const late = this.waiting.shift();
    if (late !== undefined) this.launch(late);
  }
}
