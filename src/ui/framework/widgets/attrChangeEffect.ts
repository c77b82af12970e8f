/*
 * Plays lists of attribute gains over a view, one list at a time. setAttriData queues a list and
 * starts one unless another plays; play makes the lines and raise moves each to its place. When
 * the last has arrived and been held for a while, leave or playNext follows, and playNext clears
 * up and turns to the queue again. When the view leaves the stage, queue, timers and tweens are
 * dropped.
 */
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getSpaces } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { DisplayNode } from '../../../platform/node';
import { ease, stopTweens, tween } from '../../../platform/tween';
import type { PageGod } from '../../packages/PageGod';

type Place = readonly [x: number, y: number];
/** Names of attributes, and by how much they have grown. */
export type AttributeGains = readonly (readonly [name: string, value: string | number])[];

/**
 * The holder moves in y and the item inside it in x, so that both can run at once with different
 * durations.
 */
interface Line {
  holder: DisplayNode;
  item: DisplayNode;
}

const usualPlaces: readonly Place[] = [
  [111, 268],
  [78, 313],
  [50, 358],
  [78, 402],
  [111, 447],
];
const stepTime = 300;
const turnTime = 150;
const holdTime = 1000;
/** The first lines swing out on their way. */
const swinging = 2;

/** Attributes that a hero has gained: they rise along an arc and, after a while, slide away. */
export class AttrChangeEffect {
  /** Else they are gone at once when their time is over. */
  slidesAway = true;

  private waiting: AttributeGains[] = [];
  private lines: Line[] = [];
  private isPlaying = false;
  private readonly layer = new DisplayNode();

  constructor(
    private readonly view: Component,
    private readonly places: readonly Place[] = usualPlaces,
    private readonly sideStep = 50,
  ) {
    this.layer.touchable = false;
    view.on('offStage', this.clearEffect, this);
  }

  /** Of those that wait while others play, the newest is next; a single older one stays. */
  setAttriData(gains?: AttributeGains | null): void {
    if (gains?.length) this.waiting.push(gains);
    if (this.isPlaying) return;
    const newest = this.waiting.pop();
    // With three lists waiting, the newest plays and the two older ones are dropped; with two, the
    // older stays for the next turn.
    if (this.waiting.length > 1) this.waiting = [];
    if (newest) this.play(newest);
  }

  clearEffect(): void {
    this.waiting = [];
    this.end();
  }

  private play(gains: AttributeGains): void {
    this.isPlaying = true;
    this.view.add(this.layer);
    const first = this.places.at(-1)!;
    // Gains beyond the number of places are not shown. All lines start at the height of the last
    // place.
    this.lines = gains.slice(0, this.places.length).map(gain => this.makeLine(gain, first));
    this.lines.forEach((line, i) => clock.once((stepTime / 3) * i, this, () => this.raise(line, i)));
  }

  private makeLine([name, value]: AttributeGains[number], [x, y]: Place): Line {
    // Each lies under those before it.
    const holder = this.layer.add(new DisplayNode(), 0);
    holder.setPosition(0, y);
    holder.setPivot(0, 0.5);
    const view = createView('PageGod', 'AttriItem') as
      | View<(typeof PageGod)['components']['AttriItem']>
      | undefined;
    if (view) {
      view.m_attriTxt.text = `${name}${getSpaces(1)}+${value}`;
      view.m_attriTxt.color = GlobalConst.GREEN;
      holder.setSize(view.width, view.height);
    }
    // An empty node stands in when the view cannot be made, so the line still arrives and the
    // sequence ends.
    const item = holder.add(view ?? new DisplayNode());
    item.x = x;
    return { holder, item };
  }

  private raise({ holder, item }: Line, i: number): void {
    const [x, y] = this.places[i];
    const isLast = i === this.lines.length - 1;
    const arrived = () => {
      if (isLast) clock.once(holdTime, this, this.slidesAway ? this.leave : this.playNext);
    };
    const settle = () => tween(item, { x }, turnTime, { ease: ease.linear, complete: arrived });
    tween(holder, { y }, stepTime, { ease: ease.linear });
    // The first two lines take 150 ms out to sideStep and 150 ms back, which together match the
    // 300 ms of the rise.
    if (i < swinging) tween(item, { x: this.sideStep }, turnTime, { ease: ease.linear, complete: settle });
    else settle();
  }

  private leave(): void {
    this.lines.forEach(({ holder }, i) => {
      const complete = () => {
        holder.visible = false;
        if (i === this.lines.length - 1) this.playNext();
      };
      tween(holder, { x: holder.x + 100, scaleY: 0 }, turnTime, { delay: (stepTime / 3) * i, complete });
    });
  }

  private playNext(): void {
    // Must come first: while isPlaying is set, setAttriData would return without starting the next
    // list.
    this.end();
    this.setAttriData();
  }

  private end(): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    // Lines that have not yet started to rise wait on these timers, which would otherwise move
    // disposed nodes.
    clock.clearAll(this);
    for (const { holder, item } of this.lines.splice(0)) {
      stopTweens(holder);
      stopTweens(item);
      holder.dispose();
    }
    this.layer.removeSelf();
  }
}
