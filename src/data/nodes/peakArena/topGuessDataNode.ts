import { AwaitedNode } from '../awaitedNode';

/** The bets of the peak arena. */
export class TopGuessDataNode extends AwaitedNode {
  /** 2001 while bets are taken, 2002 while the fight runs. */
  readonly tipType: number = 0;
}
