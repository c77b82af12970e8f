import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import { ease, stopTweens, tween } from '../../../platform/tween';
import type { Part } from './parts';

const Move = { tap: { ms: 250, ease: ease.linear }, drag: { ms: 150, ease: ease.backOut } } as const;
const EDGE_SHRINK = 0.5;

/** A ring of cards, three in view, that comes to rest with one of them in its middle. */
export class MazeCarousel {
  private readonly move = { x: 0 };
  private inScroll = false;
  private startX?: number;

  constructor(
    private readonly list: List<Part<'StarCopyCardCom'>>,
    /** From one card to the next. */
    private readonly itemGap: number,
    private readonly onCentred: (index: number) => void,
  ) {
    list.scrollsToTapped = false;
    list.looping = true;
    // A wheel would leave it between two cards.
    this.pane.wheel = false;
    list.on('scroll', this.scaleCards, this);
    list.on('press', () => {
      if (!this.inScroll) this.startX = this.pane.posX;
    });
    // A frame later, so that a tap on a card is seen first.
    list.on('release', () => clock.frameOnce(1, this, this.snap));
  }

  centre(index: number): void {
    const count = this.list.numItems;
    // A finger that is down would draw the card away again.
    this.pane.cancelDrag();
    this.stop();
    // A whole round further, since the card left of the first is the last.
    this.pane.posX = (count + index - 1) * this.itemGap;
    this.scaleCards();
  }

  /** By one card: 1 brings the right neighbour into the middle. */
  turn(by: number): void {
    if (!this.inScroll)
      this.moveTo(this.itemGap * (Math.round(this.pane.posX / this.itemGap) + by), Move.tap);
  }

  stop(): void {
    stopTweens(this.move);
    clock.clearAll(this);
    this.inScroll = false;
    this.startX = undefined;
    this.list.touchable = this.pane.touch = true;
  }

  private get pane() {
    return this.list.scrollPane;
  }

  private snap(): void {
    const { posX } = this.pane;
    if (this.inScroll || this.startX === undefined || posX === this.startX) return;
    const round = posX > this.startX ? Math.ceil : Math.floor;
    this.moveTo(this.itemGap * round(posX / this.itemGap), Move.drag);
  }

  private moveTo(x: number, how: (typeof Move)[keyof typeof Move]): void {
    const { pane, move } = this;
    pane.stop();
    this.inScroll = true;
    this.list.touchable = pane.touch = false;
    move.x = pane.posX;
    const arrive = () => {
      const count = this.list.numItems;
      const index = (((Math.round(x / this.itemGap) + 1) % count) + count) % count;
      this.centre(index);
      this.onCentred(index);
    };
    const update = () => {
      pane.posX = move.x;
    };
    tween(move, { x }, how.ms, { ease: how.ease, update, complete: () => clock.frameOnce(1, this, arrive) });
  }

  private scaleCards(): void {
    const half = this.list.width / 2;
    for (const card of this.list.children as Part<'StarCopyCardCom'>[]) {
      const distance = Math.abs(this.pane.posX + half - card.x - card.width / 2);
      card.m_n0.setScale(1 - (EDGE_SHRINK * Math.min(distance, half)) / half);
    }
  }
}
