/*
 * Builds a graph from table rows and marks how far it has been explored. `init` makes the nodes,
 * then joins them, then derives one link for each joined pair. `setExplored` computes the states
 * of nodes and links afresh from a list of ids, so it has to follow `init`. `selectNode` relies on
 * those states, since it takes only nodes that are awake.
 */
import { GetNumArray } from '../../../framework/utils/text';
import type { MazeNode } from '../../config/stars/starCopyMgr';

export class StargazeNode {
  static readonly STATE_SLEEP = 0;
  /** Next to an explored node. */
  static readonly STATE_ACTIVE = 1;
  static readonly STATE_EXPLORED = 2;

  id = 0;
  x = 0;
  y = 0;
  state: number = StargazeNode.STATE_SLEEP;
  /** One way: those that its own row lists. */
  readonly nears: StargazeNode[] = [];

  get isAsleep(): boolean {
    return this.state === StargazeNode.STATE_SLEEP;
  }

  clear(): void {
    this.nears.length = 0;
  }
}

export class StargazeLink {
  active = false;

  constructor(
    public node1?: StargazeNode,
    public node2?: StargazeNode,
  ) {}

  contains(a: StargazeNode | undefined, b: StargazeNode | undefined): boolean {
    // Direction doesn't matter here, although `nears` is one way.
    return (this.node1 === a && this.node2 === b) || (this.node1 === b && this.node2 === a);
  }

  clear(): void {
    this.node1 = this.node2 = undefined;
  }
}

/** The graph of one stage of the star maze. */
export class StargazeMapData {
  /** In the order of their ids. */
  nodeDict: Record<number, StargazeNode> = {};
  readonly links: StargazeLink[] = [];
  currNode?: StargazeNode;

  init(rows: readonly Pick<MazeNode, 'q_id' | 'q_pos' | 'q_connect'>[]): void {
    this.clear();
    for (const { q_id: id, q_pos } of rows) {
      const [x = 0, y = 0] = GetNumArray(q_pos);
      this.nodeDict[id] = Object.assign(new StargazeNode(), { id, x, y });
    }
    // Needs a second pass, because a row may name a node whose own row comes later. Ids without a
    // row are dropped.
    for (const { q_id, q_connect } of rows)
      this.nodeDict[q_id].nears.push(...GetNumArray(q_connect).flatMap(id => this.getNode(id) ?? []));
    for (const node of Object.values(this.nodeDict)) {
      // When 1 lists 2 and 2 lists 1, the second finds the link of the first and adds none.
      for (const near of node.nears)
        if (!this.getLink(node.id, near.id)) this.links.push(new StargazeLink(node, near));
    }
  }

  clear(): void {
    for (const part of [...Object.values(this.nodeDict), ...this.links.splice(0)]) part.clear();
    this.nodeDict = {};
    this.currNode = undefined;
  }

  getNode(id: number): StargazeNode | undefined {
    return this.nodeDict[id];
  }

  getLink(id1: number, id2: number): StargazeLink | undefined {
    return this.links.find(link => link.contains(this.getNode(id1), this.getNode(id2)));
  }

  setExplored(ids: readonly number[] = []): void {
    this.clearState();
    for (const node of ids.flatMap(id => this.getNode(id) ?? [])) {
      node.state = StargazeNode.STATE_EXPLORED;
      // Only sleepers are woken, so an explored neighbour keeps its state. With ids 1 and 2, where
      // 1 lists 2 and 3, node 2 becomes active and then explored, while 3 stays active.
      for (const near of node.nears) if (near.isAsleep) near.state = StargazeNode.STATE_ACTIVE;
    }
    // Has to come after all the nodes have their states. A link between two merely active nodes is
    // active too.
    for (const link of this.links) link.active = !link.node1?.isAsleep && !link.node2?.isAsleep;
  }

  clearState(): void {
    for (const node of Object.values(this.nodeDict)) node.state = StargazeNode.STATE_SLEEP;
  }

  selectNode(id: number): void {
    const node = this.getNode(id);
    // An unknown or sleeping node leaves the earlier choice in place.
    if (node && !node.isAsleep) this.currNode = node;
  }
}
