import { DataNode } from './dataNode';

/**
 * Marks a node that its feature hasn't brought yet. Such a node holds what others ask of it, with the answers of an
 * account that has nothing. Whoever builds it writes over its file and extends `DataNode`; the compiler then names
 * every caller that wants more. Whoever asks more of it before that adds the question to its file.
 */
export class AwaitedNode extends DataNode {
  init(): void {}
}
