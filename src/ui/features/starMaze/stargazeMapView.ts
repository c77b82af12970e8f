/*
 * Turns a stage's map data into pooled star and line views on two stacked layers, and keeps their
 * looks in step with the data. `init` fills the layers and sizes the scrolled area, then hands
 * over to `updateState`, which can be called again alone when only states have changed. The two
 * maps tie each data object to its view, so lookups by id go through the map data first. Views
 * that leave the layers wait in pools for the next `init`, and `destroy` disposes of them.
 */
import {
  type StargazeLink,
  type StargazeMapData,
  StargazeNode,
} from '../../../data/nodes/stars/stargazeMapData';
import { Component } from '../../../platform/kit/component';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { PageStarCopy } from '../../packages/PageStarCopy';
import type { Part } from './parts';

type NodeUI = Part<'StargazeNodeCom'>;
type LinkUI = Part<'StargazeLinkCom'>;

const NodeView = layout(PageStarCopy, 'StargazeNodeCom', {});
const LinkView = layout(PageStarCopy, 'StargazeLinkCom', {});
const NodeLook = { dark: 0, explored: 1, current: 2, reachable: 3 } as const;
/** A line stops short of the stars at both its ends. */
const LINK_SHORTER = 94;
const MARGIN = 10;

/** Draws a stage's graph into a scrolled container, and tells of taps on the nodes that are awake. */
export class StargazeMapView {
  mapData?: StargazeMapData;
  readonly nodeUIs = new Map<StargazeNode, NodeUI>();
  readonly linkUIs = new Map<StargazeLink, LinkUI>();

  private readonly linkLayer = new Component();
  private readonly nodeLayer = new Component();
  private readonly nodePool: NodeUI[] = [];
  private readonly linkPool: LinkUI[] = [];
  private select?: (node: StargazeNode) => void;

  constructor(private readonly container?: Component) {
    // Lines run under the stars and take no touches, so a tap on one doesn't stop at the line
    // layer.
    this.linkLayer.touchable = false;
    container?.add(this.linkLayer);
    container?.add(this.nodeLayer);
  }

  init(map?: StargazeMapData): void {
    this.clear();
    this.mapData = map;
    if (!map) return;
    const nodes = Object.values(map.nodeDict);
    for (const node of nodes) this.addNode(node);
    for (const link of map.links) this.addLink(link);
    const [first] = this.nodeUIs.values();
    // The far edge of the content: the largest coordinate, half a star and the margin. With stars
    // 80 wide and a largest x of 500, that is 500 + 40 + 10 = 550. Without nodes, or with none
    // beyond 0, it stays 0.
    const extent = (places: number[], size = 0) => {
      const last = Math.max(0, ...places);
      return last && last + size / 2 + MARGIN;
    };
    const width = extent(
      nodes.map(({ x }) => x),
      first?.width,
    );
    const height = extent(
      nodes.map(({ y }) => y),
      first?.height,
    );
    this.linkLayer.setSize(width, height);
    this.nodeLayer.setSize(width, height);
    this.container?.scrollPane?.setContentSize(width, height);
    this.updateState();
  }

  updateState(): void {
    for (const [node, view] of this.nodeUIs) view.m_c1.selectedIndex = lookOf(node, this.mapData?.currNode);
    for (const [link, view] of this.linkUIs) view.m_light.selectedIndex = Number(link.active);
  }

  onSelect(select: (node: StargazeNode) => void): void {
    this.select = select;
  }

  offSelect(): void {
    this.select = undefined;
  }

  getNodeUI(id: number): NodeUI | undefined {
    const node = this.mapData?.getNode(id);
    return node && this.nodeUIs.get(node);
  }

  getLinkUI(id1: number, id2: number): LinkUI | undefined {
    const link = this.mapData?.getLink(id1, id2);
    return link && this.linkUIs.get(link);
  }

  /**
   * Views go to the pools before the maps are emptied, as the maps are what lists them.
   */
  clear(): void {
    this.linkPool.push(...this.linkUIs.values());
    this.nodePool.push(...this.nodeUIs.values());
    for (const layer of [this.linkLayer, this.nodeLayer]) layer.removeChildren();
    this.linkUIs.clear();
    this.nodeUIs.clear();
  }

  /**
   * `init` without a map moves the views on show into the pools and forgets the data, so emptying
   * the pools reaches them all. A second call stops at the disposed layer.
   */
  destroy(): void {
    if (this.nodeLayer.disposed) return;
    this.init();
    this.offSelect();
    for (const view of [
      ...this.nodePool.splice(0),
      ...this.linkPool.splice(0),
      this.linkLayer,
      this.nodeLayer,
    ])
      view.dispose();
  }

  private addNode(node: StargazeNode): void {
    const view = this.nodePool.pop() ?? NodeView.create();
    view.name = `node_${node.id}`;
    placeCentre(view, node.x, node.y);
    // `select` is read at the tap and not here, so a callback set or removed after `init` still
    // counts.
    onTap(view, () => node.isAsleep || this.select?.(node));
    this.nodeUIs.set(node, view);
    this.nodeLayer.add(view);
  }

  private addLink(link: StargazeLink): void {
    const { node1: from, node2: to } = link;
    // A link with an end missing gets no view, so `getLinkUI` gives undefined for it.
    if (!from || !to) return;
    const view = this.linkPool.pop() ?? LinkView.create();
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    view.name = `link_${from.id}_${to.id}`;
    // The width must be set before `placeCentre`, which reads it. From (100, 100) to (100, 400)
    // the line is 300 - 94 = 206 long, turned by 90 degrees and centred on (100, 250).
    view.width = Math.hypot(dx, dy) - LINK_SHORTER;
    view.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
    placeCentre(view, from.x + dx / 2, from.y + dy / 2);
    this.linkUIs.set(link, view);
    this.linkLayer.add(view);
  }
}

/**
 * The pivot in the middle lets a line turn about its own centre, so it stays midway between its
 * stars.
 */
function placeCentre(view: Component, x: number, y: number): void {
  view.setPivot(0.5, 0.5);
  view.setPosition(x - view.width / 2, y - view.height / 2);
}

/**
 * The first match wins: a sleeping node is dark even when it is the current one, and an explored
 * neighbour of the current node shows as explored, not as reachable.
 */
function lookOf(node: StargazeNode, current: StargazeNode | undefined): number {
  if (node.isAsleep) return NodeLook.dark;
  if (node === current) return NodeLook.current;
  if (node.state === StargazeNode.STATE_EXPLORED) return NodeLook.explored;
  return current?.nears.includes(node) ? NodeLook.reachable : NodeLook.dark;
}
