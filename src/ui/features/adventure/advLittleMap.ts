/*
 * Draws the little map of a chapter: a cell for each scene and a line for each pair of neighbours
 * joined by a door. init lays everything out once, and the update methods then only change states,
 * visibility and position. They read the current scene and the scene lists from the adventure
 * node, so the node has to be changed before they are called. Cells and lines of the previous
 * chapter are kept as spares and used again.
 */
import { AdvProtoMgr, getSceneId, wayOf } from '../../../data/config/adventure/advProtoMgr';
import type { AdvEvent, AdvSceneRow } from '../../../data/config/adventure/advTables';
import { q_advscene } from '../../../data/config/adventure/advTables';
import { groupBy } from '../../../data/config/table';
import { isPresent } from '../../../data/nodes/adventure/relations';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { PageAdventure } from '../../packages/PageAdventure';

const CELL = 22;
const GAP = 16;
const MARGIN = 10;
const INSET = 2;
/**
 * 10 + 8 + 22 = 40, the distance the panel moves sideways at a time.
 */
const SIDE_STEP = MARGIN + GAP / 2 + CELL;

const makeCell = () => createView(PageAdventure, 'MapCell');
const makeLine = () => createView(PageAdventure, 'MapLine');
type Cell = ReturnType<typeof makeCell>;
type Line = ReturnType<typeof makeLine>;

const tables = AdvProtoMgr.Instance;
/**
 * The smaller id goes first, so the doors from 101 to 102 and back share the key '101-102'.
 */
const pairOf = (a: number, b: number) => `${Math.min(a, b)}-${Math.max(a, b)}`;

/** The scenes of a chapter on a grid, as far as the player has seen them. Cells and lines go by scene id. */
export class AdvLittleMap {
  private readonly node = services.data.AdventureData;
  private readonly cells = new Map<number, Cell>();
  private readonly lines = new Map<string, Line>();
  private readonly spareCells: Cell[] = [];
  private readonly spareLines: Line[] = [];
  private doors: readonly { door: AdvEvent; from: number; to: number }[] = [];
  private current: Cell | undefined;

  constructor(private readonly view: DisplayNode & { readonly m_panel: DisplayNode }) {
    view.clip = true;
  }

  init(chapter: number) {
    const { m_panel: panel } = this.view;
    this.doors = tables.getDoorEvents(chapter).map(door => ({
      door,
      from: getSceneId(chapter, tables.getScene(door)),
      to: getSceneId(chapter, wayOf(door.q_things_param).scene),
    }));
    panel.setPosition(0, 0);
    panel.removeChildren();
    // The old parts become spares before the maps are cleared. They still carry their old states,
    // which the three updates at the end overwrite.
    this.spareCells.push(...this.cells.values());
    this.spareLines.push(...this.lines.values());
    this.cells.clear();
    this.lines.clear();
    for (const scene of tables.getScenes(chapter)) this.addCell(scene);
    // The 0 covers a chapter without scenes. A furthest cell at 314 gives 314 + 22 + 10 = 346.
    const reach = (axis: 'x' | 'y') =>
      Math.max(0, ...[...this.cells.values()].map(cell => cell[axis])) + CELL + MARGIN;
    panel.setSize(reach('x'), reach('y'));
    // Lines are placed by their cells, so all cells have to exist first.
    for (const { from, to } of this.doors) this.addLine(from, to);
    this.updateCurScene();
    this.updateScene();
    this.updateHideDoor();
  }

  updateCurScene() {
    // The arrow's direction is taken from the former cell, so it does not jump when the scene
    // changes.
    const direction = this.current?.m_guide.rotation ?? 0;
    this.current = this.cells.get(this.node.nowSceneId);
    for (const cell of this.cells.values()) cell.m_c2.selectedIndex = Number(cell === this.current);
    if (!this.current) return;
    this.current.m_guide.rotation = direction;
    this.keepInView(this.current);
  }

  updateScene() {
    const entered = this.idsOf(this.node.chaterInfo.enterScenes);
    for (const [id, cell] of this.cells) cell.m_c1.selectedIndex = Number(entered.includes(id));
  }

  /**
   * Shows each reached scene and, for each door present there, the line and the scene behind it,
   * even if that one has not been reached. Hiding everything first lets parts disappear again when
   * a door does.
   */
  updateHideDoor() {
    const { intoScenes, collectList } = this.node.chaterInfo;
    const shown = new Set<number>();
    for (const part of [...this.cells.values(), ...this.lines.values()]) part.visible = false;
    for (const reached of this.idsOf(intoScenes)) {
      shown.add(reached);
      for (const { door, from, to } of this.doors) {
        if (from !== reached || !isPresent(door, collectList)) continue;
        const line = this.lines.get(pairOf(from, to));
        shown.add(to);
        // A door between distant scenes has no line, but its target is shown all the same.
        if (line) line.visible = true;
      }
    }
    const scenes = [...shown].flatMap(id => q_advscene.find(id) ?? []);
    for (const stack of groupBy(scenes, scene => scene.q_small_pos).values()) {
      // Scenes on the same place would cover each other, so one is shown: the current scene if it
      // is among them, else the highest priority. On a tie the earlier one stays.
      const top =
        stack.find(({ q_key }) => q_key === this.node.nowSceneId) ??
        stack.reduce((best, scene) => (scene.q_priority > best.q_priority ? scene : best));
      const cell = this.cells.get(top.q_key);
      if (cell) cell.visible = true;
    }
  }

  /** By the god's angle, in degrees. */
  updateDirect(angle: number) {
    // The arrow turns the other way round: an angle of 0 becomes 180, and 90 stays 90.
    if (this.current) this.current.m_guide.rotation = 180 - angle;
  }

  private idsOf(scenes: readonly number[]): number[] {
    return scenes.map(scene => getSceneId(this.node.nowAdvId, scene));
  }

  private addCell({ q_key, q_small_pos }: AdvSceneRow) {
    // Places count from 1: '2,1' gives x = 10 + 38 = 48 and y = 10. A missing number falls back to
    // the margin.
    const [x, y] = GetNumArray(q_small_pos).map(place => MARGIN + (place - 1) * (GAP + CELL));
    const cell = this.view.m_panel.add(this.spareCells.shift() ?? makeCell());
    cell.setPosition(x ?? MARGIN, y ?? MARGIN);
    this.cells.set(q_key, cell);
  }

  /** Only between neighbours. */
  private addLine(from: number, to: number) {
    const [a, b] = [this.cells.get(from), this.cells.get(to)];
    if (!a || !b || this.lines.has(pairOf(from, to))) return;
    // Neighbours are exactly 38 apart along one axis. Diagonal cells come to 76 and cells on the
    // same place to 0, so neither pair gets a line.
    if (Math.abs(a.x - b.x) + Math.abs(a.y - b.y) !== GAP + CELL) return;
    const line = this.view.m_panel.add(this.spareLines.shift() ?? makeLine());
    const isHorizontal = a.y === b.y;
    // Turning about the middle leaves the line's centre in place.
    line.setPivot(0.5, 0.5);
    line.height = GAP;
    // Cells at 10 and 48 put the centre at 40, the middle of the gap from 32 to 48.
    line.x = (a.x + b.x + CELL - line.width) / 2;
    line.y = (a.y + b.y + CELL - (isHorizontal ? CELL - line.width : GAP)) / 2;
    line.rotation = isHorizontal ? 90 : 0;
    this.lines.set(pairOf(from, to), line);
  }

  /** A key may lead several columns on: one step is not always enough. */
  private keepInView({ x, y }: Cell) {
    const { m_panel: panel, width, height } = this.view;
    while (panel.x + x < 0) panel.x += SIDE_STEP;
    // In a view 160 wide, a cell at 162 ends at 184, past 158; one step moves the panel to -40 and
    // the end to 144.
    while (panel.x + x + CELL > width - INSET) panel.x -= SIDE_STEP;
    // Upwards and downwards the panel moves just as far as needed, not in steps.
    if (panel.y + y < 0) panel.y = INSET - y;
    else if (panel.y + y + CELL > height - INSET) panel.y = height - 2 * INSET - y - CELL;
  }
}
