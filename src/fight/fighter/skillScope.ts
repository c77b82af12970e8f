import { q_skill_cautionboxevent } from '../../data/config/skillTables';

/** The shape of an area that a skill warns of. */
export class ScopeGraph {}
export class ScopeRectangle extends ScopeGraph {}
export class ScopeCircle extends ScopeGraph {}
export class ScopeFan extends ScopeGraph {}

/** By `q_boxType`. The other types mean whole teams and have no shape. */
const SHAPES: Partial<Record<number, typeof ScopeGraph>> = { 1: ScopeRectangle, 2: ScopeCircle, 3: ScopeFan };

/** The areas that a fighter's running skill has warned of. */
export class SkillScope {
  readonly graphs: ScopeGraph[] = [];

  add(cautionBoxId: number) {
    const box = q_skill_cautionboxevent.find(cautionBoxId);
    const Shape = box?.q_open === 1 ? SHAPES[box.q_boxType] : undefined;
    if (Shape) this.graphs.push(new Shape());
  }

  removeAll() {
    this.graphs.length = 0;
  }

  onDelete() {
    this.removeAll();
  }
}
