/*
 * Shows one cell of a treasure map as a picture under a cover, and turns it by shrinking its width
 * to zero and growing it again. The cover is switched at zero width, and a flag refuses a second
 * turn until the first has ended or was cleared.
 */
import { stopTweens, tween } from '../../../platform/tween';
import { onTap } from '../../framework/buttonEffects';
import { type Part, voyagePicture } from './shipParts';

/** Milliseconds for half a turn. */
const SPEED = 100;
export const TURN_TIME = 2 * SPEED;
export const CardState = { covered: 0, uncovered: 1 } as const;

/** One cell of the treasure map. */
export class TreasureCard {
  private m_state: number = CardState.covered;
  private m_index = 0;
  private m_flipping = false;

  constructor(
    readonly item: Part<'TreasureCard'>,
    clickCb: (cell: number) => void,
  ) {
    item.m_n1.url = voyagePicture('cover');
    // The index is read at the tap, so setIndex may follow later; until then the callback gets 0.
    onTap(item, () => clickCb(this.m_index));
  }

  get isPlaying(): boolean {
    return this.m_flipping;
  }
  get isFlipped(): boolean {
    return this.m_state === CardState.uncovered;
  }

  setIndex(cell: number): void {
    this.m_index = cell;
    this.item.name = `cell${cell}`;
  }
  setInfo(picture: string): void {
    this.item.m_n0.url = picture;
  }
  setState(state: number): void {
    this.m_state = state;
    this.item.m_n1.visible = state === CardState.covered;
  }

  onFrontFlip(done?: () => void): void {
    this.turn(CardState.covered, done);
  }
  onBackFlip(done?: () => void): void {
    this.turn(CardState.uncovered, done);
  }

  /**
   * A turn cut off while shrinking leaves the old side showing, since the side changes only in
   * grow.
   */
  clearTween(): void {
    stopTweens(this.item);
    this.item.scaleX = 1;
    this.m_flipping = false;
  }

  private turn(state: number, done?: () => void): void {
    // A refused turn also drops its done callback. Call clearTween first where the turn must
    // happen.
    if (this.m_flipping) return;
    this.m_flipping = true;
    // The flag falls before done runs, so done may start the next turn.
    const finish = () => {
      this.m_flipping = false;
      done?.();
    };
    const grow = () => {
      this.setState(state);
      tween(this.item, { scaleX: 1 }, SPEED, { complete: finish });
    };
    tween(this.item, { scaleX: 0 }, SPEED, { complete: grow });
  }
}
