import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { type Health, UNHURT } from '../../troops/health';
import { AwaitedNode } from '../awaitedNode';

/** The star maze. */
export class StarCopyNode extends AwaitedNode {
  /** The gods as the maze has them. */
  readonly pictorialInfos: readonly GodPictorialInfo[] = [];
  /** Replaces the gods of a troop, in place, by those of the maze. */
  changeWarTeamPics(_team: (GodPictorialInfo | null | undefined)[]): void {}
  isForbidden(_god: GodPictorialInfo, _prompt = true): boolean {
    return false;
  }
  getGodHP(_modelId: number): number {
    return UNHURT.hp;
  }
  getGodAnger(_modelId: number): number {
    return UNHURT.anger;
  }
  /** Of the monster in a slot of the enemy's team, counted from 0. */
  getMonsterHealth(_slot: number): Health | undefined {
    return undefined;
  }
  getGodAttribute(_godId: bigint): PlayerAbilityInfo | undefined {
    return undefined;
  }
  ReqStarsMazeGodInfo(_godIds: bigint[], then: () => void): void {
    then();
  }
  openGodDetailDialog(_godId: bigint): void {}
}
