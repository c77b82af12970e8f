import { AwaitedNode } from '../awaitedNode';

/** The world's and the guild's bosses. */
export class CopyBossNode extends AwaitedNode {
  /** Bosses of the guild of which the player wasn't told yet. */
  readonly bossTipNum: number = 0;
  readonly worldBossCount: number = 0;
  readonly getSoloBossData: readonly unknown[] = [];
  readonly getGuildBoss?: { readonly zoneId: number; readonly buychallengCnt: number };
}
