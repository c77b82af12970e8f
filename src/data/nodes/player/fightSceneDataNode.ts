import { ChangeFacadeMsg } from '../../../protocol/relations';
import { DataNode } from '../dataNode';

/** Tells when somebody on the scene changes his looks. */
export class FightSceneDataNode extends DataNode {
  init(): void {
    this.on(ChangeFacadeMsg, () => {});
  }
}
