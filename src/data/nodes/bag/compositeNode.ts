/*
 * Keeps the latest `ResCompoundMsg` whole for `getData`, which gives undefined until one has come;
 * a later one takes its place.
 */
import { H5Console } from '../../../framework/h5Console';
import { ResCompoundMsg } from '../../../protocol/items';
import { DataNode } from '../dataNode';

/** What came of the last compound. */
export class CompositeNode extends DataNode {
  private result?: ResCompoundMsg;

  init(): void {
    this.on(ResCompoundMsg, result => {
      H5Console.log('compound', result);
      this.result = result;
    });
  }

  override getData(): ResCompoundMsg | undefined {
    return this.result;
  }
}
