/*
 * Holds the newest quick fight reply from the server for getData, which gives undefined until the
 * first one has come.
 */
import { ResFastFightingResultMsg } from '../../../protocol/fastFight';
import { DataNode } from '../dataNode';

/** The result of the last quick fight. */
export class QuickFightReNode extends DataNode {
  private result: ResFastFightingResultMsg | undefined;

  init(): void {
    this.on(ResFastFightingResultMsg, result => {
      this.result = result;
    });
  }

  override getData(): ResFastFightingResultMsg | undefined {
    return this.result;
  }
}
