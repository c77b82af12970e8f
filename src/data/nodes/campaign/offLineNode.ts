import { announce } from '../../../core/announcements';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { ResOfflinebenefitsMsg } from '../../../protocol/fastFight';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { DataNode } from '../dataNode';

/** What was earned while the player was away. */
export class OffLineNode extends DataNode {
  private report: ResOfflinebenefitsMsg | undefined;

  init(): void {
    this.on(ResOfflinebenefitsMsg, report => {
      this.report = report;
      announce('absence', () => {
        // The server tells of an absence once. A lost connection, or another absence, may have come before its turn.
        this.report = report;
        services.openDialog(DialogWindowType.OffLineExp, { isModal: true });
      });
    });
    this.on(ResMyPlayerInfoMsg, () => {
      this.report = undefined;
    });
  }

  override getData(): ResOfflinebenefitsMsg | undefined {
    return this.report;
  }
}
