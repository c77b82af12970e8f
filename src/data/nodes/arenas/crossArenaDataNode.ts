import { AwaitedNode } from '../awaitedNode';

/** The arena between servers. */
export class CrossArenaDataNode extends AwaitedNode {
  readonly Score: number = 0;
  readonly mGrade: number = 0;
  readonly freeFightCnt: number = 0;
  readonly zoneId: number = 0;
  readonly crossInfo?: object;
  /** Whether the player is below the level that the arena asks for. */
  readonly limitLv: boolean = true;
  readonly seasonStart: boolean = false;
  readonly seasonEnd: boolean = false;
}
