/*
 * Runs one drag at a time over a set of slots: a press, then following the pointer, and on release
 * a swap, a flight home or a cancel. A press disarms all slots and notes their places in `homes`;
 * addDragEvent puts each slot on its home and arms them again. A drag has to end there or in
 * removeDragEvent, else the slots stay deaf to presses.
 */
import { pointDistance } from '../../../framework/mathUtils';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import { type DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { stopTweens, tween } from '../../../platform/tween';

interface Point {
  readonly x: number;
  readonly y: number;
}

/**
 * The distance must be strictly below this: a slot 79 away is hit, one 80 away isn't.
 */
const SNAP_DISTANCE = 80;
const ARRIVE_MS = 100;
const MAKE_WAY_MS = 200;

const placeOf = ({ x, y }: Point): Point => ({ x, y });

/** Lets the player exchange slots by dragging one onto another. It knows nothing of what they hold. */
export class ItemDrag {
  /** Where the slots stood when the drag that is under way began. */
  private homes: readonly Point[] = [];

  /** `slots` is reordered in place, so that it always names the components in the order in which they stand. */
  constructor(
    private readonly slots: DisplayNode[],
    private readonly onChange?: (from: number, to: number) => void,
    private readonly onClick?: (slot: number) => void,
    private readonly isEmpty: (slot: number) => boolean = () => false,
    private readonly canChange: (from: number, to: number) => boolean = () => true,
  ) {}

  /** Arms the slots. A drag or a swap that is under way is undone. */
  addDragEvent(): void {
    // Takes the old handlers off first, so that calling this twice doesn't arm a slot twice.
    this.removeDragEvent();
    for (const slot of this.slots) slot.on('press', this.press, this);
  }

  removeDragEvent(): void {
    this.stopFollowing();
    this.disarm();
    // With `homes` empty nothing moves. Otherwise slot i goes to home i, so `slots` must already
    // be in its new order.
    this.homes.forEach(({ x, y }, index) => {
      stopTweens(this.slots[index]);
      this.slots[index].setPosition(x, y);
    });
    this.homes = [];
  }

  private press({ current: slot }: PointerNotice): void {
    const from = this.slots.indexOf(slot);
    const { parent } = slot;
    if (!slot.isOnStage || !parent || this.isEmpty(from)) return;
    // Keeps a second press from starting another drag before this one has ended.
    this.disarm();
    parent.setChildIndex(slot, parent.children.length - 1);
    this.homes = this.slots.map(placeOf);

    const finger = () => parent.stageToLocal(pointer.x, pointer.y);
    // Keeps the grabbed point under the pointer: grabbed at 110 with the slot at 100, the offset
    // is 10, and a pointer at 150 puts the slot at 140.
    const offset = { x: finger().x - slot.x, y: finger().y - slot.y };
    const follow = () => slot.setPosition(finger().x - offset.x, finger().y - offset.y);
    const release = ({ isCancelled }: PointerNotice) => {
      if (isCancelled) {
        this.addDragEvent();
        return;
      }
      // One last step, so that the drop is measured from where the pointer was let go.
      follow();
      this.drop(from);
    };
    stage.on('release', release, this);
    stage.on('leave', release, this);
    clock.loop(1, this, follow);
  }

  private drop(from: number): void {
    this.stopFollowing();
    const dragged = this.slots[from];
    // Takes the first slot within reach in the order of `slots`, not the nearest.
    const to = this.slots.findIndex(
      slot => slot !== dragged && slot.visible && pointDistance(slot, dragged) < SNAP_DISTANCE,
    );
    if (to >= 0 && this.canChange(from, to)) {
      this.swap(from, to);
      return;
    }
    const home = this.homes[from];
    tween(dragged, { ...home }, ARRIVE_MS, { complete: () => this.addDragEvent() });
    // A press that didn't slip counts as a click, reported at once without waiting for the tween.
    if (!pointer.slipped) this.onClick?.(from);
  }

  private swap(from: number, to: number): void {
    const { slots, homes } = this;
    const [dragged, target] = [slots[from], slots[to]];
    // `slots` is exchanged before addDragEvent, which sets each slot on the home of its index and
    // would otherwise send both back. onChange comes last, when the slots are armed again.
    const complete = () => {
      [slots[from], slots[to]] = [target, dragged];
      this.addDragEvent();
      this.onChange?.(from, to);
    };
    if (this.isEmpty(to)) {
      target.setPosition(homes[from].x, homes[from].y);
      tween(dragged, { ...homes[to] }, ARRIVE_MS, { complete });
    } else {
      tween(dragged, { ...homes[to] }, ARRIVE_MS);
      // This tween is the longer one, 200 ms against 100, so the swap is completed here, when both
      // have arrived.
      tween(target, { ...homes[from] }, MAKE_WAY_MS, { complete });
    }
  }

  private disarm(): void {
    for (const slot of this.slots) slot.offOwner(this);
  }

  private stopFollowing(): void {
    clock.clearAll(this);
    stage.offOwner(this);
  }
}
