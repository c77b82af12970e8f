import { ResPath } from '../../core/resPath';
import { q_god_troop_light, q_god_troop_light_icon } from '../../data/config/gods/godGrowthTables';
import type { Row } from '../../data/config/table';
import type { ElementCounts } from '../records';

export type TroopBonusRow = Row<typeof q_god_troop_light>;

/** Kinds of bonuses: for gods of one ordinary element, among whom light and dark count too; for light and dark. */
const ORDINARY = 1;
const LIGHT_AND_DARK = 2;

export interface GodTroopRequireEntity {
  requireType: number;
  requireNum: number;
}

/** Which bonuses a troop earns by the elements of its gods. */
export class GodTroop {
  /** The bonuses in the table's order. The list is made when it is first asked for. */
  static readonly makePrepareList = q_god_troop_light.derive(rows => rows.map(row => new GodTroop(row)));

  private constructor(private readonly _cfg: TroopBonusRow) {}

  getCfg(): TroopBonusRow {
    return this._cfg;
  }

  /** Of the ordinary bonuses that are met, the last of the table. */
  static getSuitedTroop(counts: ElementCounts): TroopBonusRow | undefined {
    return metRows(ORDINARY, counts)[0];
  }

  /** All bonuses for light and dark that are met, the last of the table first. */
  static getSuitedTroopGuangAn(counts: ElementCounts): TroopBonusRow[] {
    return metRows(LIGHT_AND_DARK, counts);
  }

  static getGodElementRequireDic(row: TroopBonusRow): GodTroopRequireEntity {
    return { requireType: row.q_type, requireNum: row.q_group };
  }

  static isTroopListOk(row: TroopBonusRow, counts: ElementCounts): boolean {
    return GodTroop.isTroopDicOk(GodTroop.getGodElementRequireDic(row), counts);
  }

  static isTroopDicOk({ requireType, requireNum }: GodTroopRequireEntity, counts: ElementCounts): boolean {
    const lightAndDark = GodTroop.getAllGodNumberElement45(counts);
    if (requireType === ORDINARY)
      return GodTroop.getMaxElementGodNumber123(counts) + lightAndDark >= requireNum;
    return requireType === LIGHT_AND_DARK && lightAndDark >= requireNum;
  }

  static getMaxElementGodNumber123(counts: ElementCounts): number {
    return Math.max(...[1, 2, 3].map(element => GodTroop.safeDicGet(counts, element)));
  }

  static getAllGodNumberElement45(counts: ElementCounts): number {
    return GodTroop.safeDicGet(counts, 4) + GodTroop.safeDicGet(counts, 5);
  }

  static safeDicGet(counts: ElementCounts, element: number): number {
    return counts.get(element) ?? 0;
  }

  static getTroopIcon(ordinary: number, lightAndDark: number): string {
    const row = q_god_troop_light_icon
      .values()
      .find(({ q_normal, q_light_dark }) => q_normal === ordinary && q_light_dark === lightAndDark);
    return row ? ResPath.getEleHaloIcon(row.q_icon) : EMPTY_HALO;
  }

  /** The picture of a troop's bonus; an empty one for a troop that has none. */
  static iconOf(counts: ElementCounts): string {
    if (!GodTroop.getSuitedTroop(counts)) return EMPTY_HALO;
    return GodTroop.getTroopIcon(
      GodTroop.getMaxElementGodNumber123(counts),
      GodTroop.getAllGodNumberElement45(counts),
    );
  }
}

const EMPTY_HALO = `${ResPath.sysUrl}ysgh_kong.png`;

function metRows(type: number, counts: ElementCounts): TroopBonusRow[] {
  return GodTroop.makePrepareList()
    .map(troop => troop.getCfg())
    .filter(row => row.q_type === type && GodTroop.isTroopListOk(row, counts))
    .reverse();
}
