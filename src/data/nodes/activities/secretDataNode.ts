import { Signal1 } from '../../../framework/signal';
import { AwaitedNode } from '../awaitedNode';

/** The secret orders. */
export class SecretDataNode extends AwaitedNode {
  readonly updateNotify2 = new Signal1<object>();
  ReqSecretPanelByKey(_functionId: number): void {}
}
