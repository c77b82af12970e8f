import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { AwaitedNode } from '../awaitedNode';

/** The activity in which heroes are tried out. */
export class NewActivitySglNode extends AwaitedNode {
  override getData() {
    return {
      /** Copies, with the power that the gods have in the activity. */
      getFightGods: (gods: readonly GodPictorialInfo[]): GodPictorialInfo[] => [...gods],
      reqAbility: (_godId: bigint, callback: (ability?: PlayerAbilityInfo) => void): void => callback(),
      reqGodInfo(_god: GodPictorialInfo, _callback: (details: GodInfo) => void): void {},
    };
  }
}
