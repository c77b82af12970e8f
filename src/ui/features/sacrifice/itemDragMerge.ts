/*
 * Turns presses on a row of cards into taps, merges, moves or drops on an extra area, and leaves
 * the outcome to the owner's rules. A press starts a loop that follows the finger each frame; the
 * release ends it and either taps the card or looks for a target. Cards are known by their index,
 * and their places are read once in the constructor, so they must be laid out before that.
 * `isDragging` is shared by all cards, which keeps a second drag from starting during the first.
 */
import { pointDistance } from '../../../framework/mathUtils';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import { type DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { stopTweens, tween } from '../../../platform/tween';
import { tap } from '../../framework/buttonEffects';

/** What the cards' owner is asked and told. Cards are named by their place. */
export interface MergeRules<Card> {
  move(from: number, to: number): void;
  click(place: number): void;
  isEmpty(place: number): boolean;
  canChange(from: number, to: number): boolean;
  /** `card` is the target's. It has been hidden, and is to be shown again. */
  merge(from: number, to: number, card: Card): void;
  isSame(from: number, to: number): boolean;
}

export const DragState = { ended: 0, begun: 1 } as const;

interface Point {
  readonly x: number;
  readonly y: number;
}

const SNAP_DISTANCE = 80;
const RETURN_MS = 100;

/** Lets cards be tapped, or dragged onto one another. Each card goes back to its place: their owner redraws them. */
export class ItemDragMerge<Card extends DisplayNode> {
  private readonly homes: readonly Point[];
  private onDrag: ((state: number, place?: number) => void) | undefined;
  private target: { area: DisplayNode; drop: (place: number) => void; canDrop: () => boolean } | undefined;
  private isDragging = false;

  constructor(
    private readonly cards: readonly Card[],
    private readonly rules: MergeRules<Card>,
  ) {
    this.homes = cards.map(({ x, y }) => ({ x, y }));
  }

  addDragCb(onDrag: (state: number, place?: number) => void): void {
    this.onDrag = onDrag;
  }

  /** One more place to drop a card; it has the cards' parent. */
  addMoveTargetCb(area: DisplayNode, drop: (place: number) => void, canDrop: () => boolean): void {
    this.target = { area, drop, canDrop };
  }

  addDragEvent(): void {
    // Drops earlier listeners first, so calling this twice does not make a press count double.
    this.removeDragEvent();
    for (const [place, card] of this.cards.entries()) card.on('press', () => this.press(place), this);
  }

  removeDragEvent(): void {
    this.letGo();
    for (const [place, card] of this.cards.entries()) {
      card.offOwner(this);
      this.putHome(place);
    }
  }

  private press(from: number): void {
    const card = this.cards[from];
    const { parent } = card;
    if (!parent || this.isDragging || this.rules.isEmpty(from)) return;
    // An earlier press that never became a drag may still have its loop and its release listeners.
    // They go before new ones are set.
    this.letGo();
    this.putHome(from);
    const finger = (): Point => parent.stageToLocal(pointer.x, pointer.y);
    const { x, y } = finger();
    const home = this.homes[from];
    const follow = () => {
      const now = finger();
      if (!this.isDragging && pointer.slipped) {
        this.isDragging = true;
        // Brings the card to the front, so that it passes over the others.
        parent.setChildIndex(card, parent.children.length - 1);
        this.onDrag?.(DragState.begun, from);
      }
      if (this.isDragging) card.setPosition(home.x + now.x - x, home.y + now.y - y);
    };
    const release = ({ isCancelled }: PointerNotice) => {
      // The finger may have moved since the last frame. This catches a late slip, and puts the
      // card where `drop` will measure it.
      follow();
      // Has to be read before `letGo`, which resets it.
      const wasDragged = this.isDragging;
      this.letGo();
      if (isCancelled) this.putHome(from);
      else if (wasDragged) this.drop(from, finger());
      else tap(card, () => this.rules.click(from));
    };
    stage.on('release', release, this);
    stage.on('leave', release, this);
    clock.loop(1, this, follow);
  }

  private drop(from: number, finger: Point): void {
    const { rules, target } = this;
    const card = this.cards[from];
    // Measured from the card's own position, not from the finger. With homes at 0 and 100, a card
    // dragged from 0 to 60 is 40 from the other home, which is nearest and within 80. Dragged to
    // 190 it is 90 away, and the drop counts for nothing.
    const distances = this.homes.map(home => pointDistance(home, card));
    const to = distances.indexOf(Math.min(...distances));
    const isOnOther = to !== from && distances[to] < SNAP_DISTANCE;
    // The extra area is judged by the finger and goes before the cards. In each branch that tells
    // the owner, the card is put home first, so the owner redraws cards that are in place; without
    // a target it glides back.
    if (target && contains(target.area, finger) && target.canDrop()) {
      this.putHome(from);
      target.drop(from);
    } else if (isOnOther && rules.isSame(from, to)) {
      this.putHome(from);
      this.cards[to].visible = false;
      rules.merge(from, to, this.cards[to]);
    } else if (isOnOther && rules.canChange(from, to)) {
      this.putHome(from);
      rules.move(from, to);
    } else tween<DisplayNode>(card, { ...this.homes[from] }, RETURN_MS);
  }

  private putHome(place: number): void {
    // A card may still be gliding back from an earlier drop, and the tween would go on moving it.
    stopTweens(this.cards[place]);
    this.cards[place].setPosition(this.homes[place].x, this.homes[place].y);
  }

  private letGo(): void {
    clock.clearAll(this);
    stage.offOwner(this);
    // The end is told only if a beginning was, so the owner gets the two in pairs, also when
    // listening is removed during a drag.
    if (this.isDragging) this.onDrag?.(DragState.ended);
    this.isDragging = false;
  }
}

const contains = (area: DisplayNode, { x, y }: Point) =>
  x >= area.x && x <= area.x + area.width && y >= area.y && y <= area.y + area.height;
