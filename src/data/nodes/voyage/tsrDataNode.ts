import { type Health, UNHURT } from '../../troops/health';
import { AwaitedNode } from '../awaitedNode';

/** The transcend road. */
export class TsrDataNode extends AwaitedNode {
  getGodHpInfo(_godId: bigint): Health {
    return UNHURT;
  }
  getGodUseCount(_godId: bigint): number {
    return 0;
  }
  getTsrContentText(_godId: bigint): string {
    return '';
  }
  /** The stage that is fought for. */
  stageInfo: { readonly stageId: number } | undefined;
}
