import {
  ReqFastFightingInfoMsg,
  ResFastFightingInfoMsg,
  ResFastFightingResultMsg,
} from '../../../protocol/fastFight';
import { DataNode } from '../dataNode';

/** The quick fights of the day. */
export class QuickFightNode extends DataNode {
  private info: ResFastFightingInfoMsg | undefined;

  init(): void {
    this.on(ResFastFightingInfoMsg, info => {
      this.info = info;
    });
    this.onQuietly(ResFastFightingResultMsg, () => this.send(new ReqFastFightingInfoMsg()));
    this.onChangeAccount(() => {
      this.info = undefined;
    });
  }

  override getData(): ResFastFightingInfoMsg | undefined {
    return this.info;
  }
}
