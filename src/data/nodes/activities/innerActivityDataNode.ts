import { AwaitedNode } from '../awaitedNode';

/** The inner activities. */
export class InnerActivityDataNode extends AwaitedNode {
  override getData() {
    return {
      hasFunc: (_functionId: number): boolean => false,
      isOpen: (_functionId: number): boolean => false,
      getSpurt: (): number => 0,
      getBounty: (): number => 0,
      getPassion: (): number => 0,
    };
  }
}
