import { ResOfflinebenefitsMsg } from '../../../protocol/fastFight';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { DataNode } from '../dataNode';

/** What was earned while the player was away. */
export class OffLineNode extends DataNode {
  private report: ResOfflinebenefitsMsg | undefined;

  init(): void {
    this.on(ResOfflinebenefitsMsg, ResMyPlayerInfoMsg, message => {
      this.report = message instanceof ResOfflinebenefitsMsg ? message : undefined;
    });
  }

  override getData(): ResOfflinebenefitsMsg | undefined {
    return this.report;
  }
}
