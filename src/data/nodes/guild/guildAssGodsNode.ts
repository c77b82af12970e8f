import { AwaitedNode } from '../awaitedNode';

/** Heroes who are lent within the guild. */
export class GuildAssGodsNode extends AwaitedNode {
  /** How often mercenaries may still fight in a zone. */
  GetLeftEnterCnt(_zoneId: number): number {
    return 0;
  }
}
