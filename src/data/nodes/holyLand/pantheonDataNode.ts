import { AwaitedNode } from '../awaitedNode';

/** The pantheon. */
export class PantheonDataNode extends AwaitedNode {
  /** The level of its resonance, which the highest levels of gods need. */
  readonly resonLevel: number = 0;
  setWSDMainCityRedPoint(): void {}
}
