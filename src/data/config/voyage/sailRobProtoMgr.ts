import { ResPath } from '../../../core/resPath';
import { GetNumArray } from '../../../framework/utils/text';
import { groupBy, loc, num, numbered, type Row, table, txt } from '../table';

export const EShipPartType = { HEAD: 1, PADDLE: 2, DEPOT: 3, SAIL: 4, CANNON: 5, BODY: 6 } as const;

/** The two resources that ships make, store and plunder. In every pair of amounts the wood comes first. */
export const SailGoods = { wood: -39, pearl: -40 } as const;
/** The box of a completed treasure map. */
export const MAP_BOX = 4;
const MAP_SIDE = 4;
export const MAP_CELLS = MAP_SIDE * MAP_SIDE;

/** Only row 1 is read. */
export const q_voyage_main = table('q_voyage_main', {
  q_id: num,
  q_event_slots: num,
  /** How full the pearl store is when it shows a red point, in parts of 10000. */
  q_red_dot: num,
  q_plunder_num: num,
  /** How often one ship can be plundered. */
  q_plunder_max: num,
  /** "item,count": what it costs to attack a boss again. */
  q_pursuit_consume: txt,
});
export const q_voyage_box = table('q_voyage_box', { q_id: num, q_quality: num, q_text: txt });
export const q_voyage_exploretype = table('q_voyage_exploretype', { q_id: num, q_type: loc });
export const q_voyage_shiptype = table('q_voyage_shiptype', {
  q_id: num,
  q_name: loc,
  q_desc1: loc,
  q_desc2: loc,
});
/** By `shipKey`. */
export const q_voyage_ship = table('q_voyage_ship', {
  q_id: num,
  q_type: num,
  q_level: num,
  /** "item,count;item,count" for the next level. */
  q_upgrade: txt,
  /** What the part does, joined by ";". */
  q_param1: txt,
  q_icon: txt,
  q_style: txt,
  q_desc: loc,
});
export type ShipRow = Row<typeof q_voyage_ship>;
/** The tasks. */
export const q_voyage_award = table('q_voyage_award', {
  q_id: num,
  q_key: num,
  q_type: num,
  q_num: num,
  q_award: txt,
  q_desc: loc,
});
export const q_voyage_map = table('q_voyage_map', { q_id: num, q_icon: txt, q_name: loc, q_cost: txt });
export const q_voyage_boss = table('q_voyage_boss', { q_id: num, q_boss: txt, q_award: txt });
export const q_voyage_name = table('q_voyage_name', { q_id: num, q_name: loc, q_need: numbered(num) });
/** By slot, from 1. */
export const q_voyage_pos = table('q_voyage_pos', { q_id: num, q_pos: txt });

/** A part of the player's own ship, or of another's as the server tells it. */
export type AnyShipPart = { readonly type: number } & ({ readonly level: number } | { readonly lv: number });
export const levelOfPart = (part: AnyShipPart) => ('level' in part ? part.level : part.lv) || 0;
export const shipKey = (type: number, level: number) => 10000 * type + level;

export const PartPicture = { style: 0, icon: 1 } as const;
export const BoxLayer = { front: 1, back: 2 } as const;

const FOLDERS: Readonly<Record<number, string>> = { 1: 'cc', 2: 'cd', 3: 'ce', 4: 'cf', 5: 'cb', 6: 'ca' };
const SPARE_PLACE = [6, 94];

const rowsByPart = q_voyage_ship.derive(rows => groupBy(rows, row => row.q_type));
const bestNamesFirst = q_voyage_name.derive(rows => rows.toSorted((a, b) => b.q_id - a.q_id));

/** The tables of the voyage, which names call "sail rob". */
export class SailRobProtoMgr {
  static readonly Instance = new SailRobProtoMgr();

  get shipPartDict(): ReadonlyMap<number, readonly ShipRow[]> {
    return rowsByPart();
  }

  get_q_voyage_ship(type: number, level: number): ShipRow | null {
    return this.shipPartDict.get(type)?.find(row => row.q_level === level) ?? null;
  }

  partName(type: number): string {
    return q_voyage_shiptype.get(type)?.q_name ?? '';
  }

  get_part_texture(type: number, level: number, kind: number = PartPicture.style): string | null {
    const row = q_voyage_ship.get(shipKey(type, level));
    const name = kind === PartPicture.icon ? row?.q_icon : row?.q_style;
    return name && FOLDERS[type] ? `${ResPath.Icon}onepiece/boat_part/${FOLDERS[type]}/${name}.png` : null;
  }

  get_map_path(mapId: number): string | null {
    const row = q_voyage_map.get(mapId);
    return row ? `${ResPath.Icon}onepiece/treasure_map/${row.q_icon}/` : null;
  }

  /** Cells count from 0, row by row. */
  get_map_name(cell: number): string | null {
    return cell >= 0 && cell < MAP_CELLS ? `${Math.floor(cell / MAP_SIDE)}${cell % MAP_SIDE}.jpg` : null;
  }

  getBoxName(boxId: number, layer: number): string {
    const row = q_voyage_box.get(boxId);
    return row ? `dhh_box${row.q_quality}_${layer}.png` : '';
  }

  getShipName(parts: Iterable<AnyShipPart>): string {
    const all = [...parts];
    const earned = bestNamesFirst().find(row =>
      all.every(part => {
        const need = row[`q_need${part.type}`];
        return need === undefined || levelOfPart(part) >= need;
      }),
    );
    return earned?.q_name ?? '';
  }

  getShipLevel(parts: Iterable<AnyShipPart>): number {
    return [...parts].reduce((sum, part) => sum + levelOfPart(part), 0);
  }

  getMaxSlots(): number {
    return this.main?.q_event_slots ?? 0;
  }

  getShipPos(slot: number): readonly number[] {
    const row = q_voyage_pos.get(slot);
    return row ? GetNumArray(row.q_pos) : SPARE_PLACE;
  }

  get redDot(): number {
    return this.main?.q_red_dot ?? 0;
  }
  get skipLimit(): number {
    return this.main?.q_plunder_num ?? 0;
  }
  get plunderMax(): number {
    return this.main?.q_plunder_max ?? 0;
  }
  get bossCost(): string {
    return this.main?.q_pursuit_consume ?? '';
  }

  private get main() {
    return q_voyage_main.get(1);
  }
}
