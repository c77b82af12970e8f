import type { Component } from './component';
import type { List } from './list';
import type { ScrollOptions } from './scrollPane';

export interface TreeNode<Data> {
  readonly data: Data;
  readonly parent: TreeNode<Data> | undefined;
  readonly children: TreeNode<Data>[];
  expanded: boolean;
}

/**
 * Entries that open and close, shown in a list. Every visible entry is drawn again whenever one of them
 * expands or collapses; a row may take another height then.
 */
export class TreeList<Data, Row extends Component = Component> {
  readonly nodes: TreeNode<Data>[] = [];

  constructor(
    private readonly list: List<Row>,
    draw: (node: TreeNode<Data>, row: Row) => void,
  ) {
    list.rows(draw);
    this.redraw();
  }

  /** Adds an entry at the end, or at the end of another one. */
  add(data: Data, parent?: TreeNode<Data>, expanded = false): TreeNode<Data> {
    const node = { data, parent, children: [], expanded };
    (parent?.children ?? this.nodes).push(node);
    this.redraw();
    return node;
  }

  /** Opens or closes an entry; with `alone` its neighbours close. */
  toggle(node: TreeNode<Data>, alone = false): void {
    const expanded = !node.expanded;
    if (alone) for (const other of node.parent?.children ?? this.nodes) other.expanded = false;
    node.expanded = expanded;
    this.redraw();
  }

  scrollTo(node: TreeNode<Data>, options?: ScrollOptions): void {
    this.list.scrollTo(this.visible().indexOf(node), options);
  }

  clear(): void {
    this.nodes.length = 0;
    this.redraw();
  }

  redraw(): void {
    this.list.items = this.visible();
  }

  private visible(nodes = this.nodes): TreeNode<Data>[] {
    return nodes.flatMap(node => [node, ...(node.expanded ? this.visible(node.children) : [])]);
  }
}
