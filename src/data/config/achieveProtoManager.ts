import { ResPath } from '../../core/resPath';
import { services } from '../../framework/services';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { GetAttrFontStyle } from '../../framework/utils/markup';
import { getDigits, numberPairs } from '../../framework/utils/text';
import { SglZoneMark } from '../../protocol/zoneRecords';
import type { Property } from './propertyTables';
import { q_property } from './propertyTables';
import { num, numbered, type Row, table, txt } from './table';

/** Office ranks. */
export const q_office = table('q_office', {
  q_id: num,
  name: txt,
  q_stage: num,
  /** "attribute,value;..."; an attribute may stand twice */
  q_attrs: txt,
  q_icon: txt,
  q_power: num,
});
export type Office = Row<typeof q_office>;

/** Imprint marks, by position. */
export const q_imprint = table('q_imprint', {
  q_id: num,
  /** The office level that opens the position, 0 for always open. */
  q_open: num,
  q_quality: num,
  q_icon_id: txt,
  q_name: txt,
});

/** What a mark of a level grants, with a column for each position. */
export const q_imprintlevel = table('q_imprintlevel', {
  q_id: num,
  q_attrs: numbered(txt),
  q_power: numbered(num),
  /** "item,count;item,count" */
  q_upgrate: numbered(txt),
});

export const q_imprintstreng = table('q_imprintstreng', { q_id: num });

export const q_officeactive = table('q_officeactive', {
  q_id: num,
  q_activetype: num,
  q_value: txt,
  q_reward: txt,
  /** "god,god" */
  q_reward_god: txt,
  q_reward_top: txt,
  q_active_show: txt,
});

export interface AttributeSum {
  id: number;
  value: number;
  proto: Property | undefined;
}

/** The player's office and its imprint marks. */
export class AchieveProtoManager {
  static readonly Instance = new AchieveProtoManager();

  get q_office_by_stageid(): ReadonlyMap<number, Office> {
    return officeByStage();
  }
  get_q_office_by_stage(stage: number) {
    return officeByStage().get(stage);
  }

  get minLevel() {
    return officeLevels()[0];
  }
  get maxLevel() {
    return officeLevels().at(-1);
  }
  get max_imprint_level(): number {
    return Math.max(0, ...q_imprintlevel.keys());
  }
  get max_imprint_intensify(): number {
    return Math.max(0, ...q_imprintstreng.keys());
  }

  getIconUrl(level: number): string | undefined {
    const office = q_office.get(level);
    return office && ResPath.getOfficer(office.q_icon);
  }

  /** The icon of the player's own office. */
  get IconUrl(): string | undefined {
    const player = services.data.CharactorInfo;
    return player && this.getIconUrl(player.guanzhiLv);
  }

  /** What an office grants. An attribute that stands twice comes twice, the second time with the sum. */
  getRights(office: Office | undefined): AttributeSum[] {
    const sums = new Map<number, number>();
    return numberPairs(office?.q_attrs).map(([id, value]) => {
      sums.set(id, (sums.get(id) ?? 0) + value);
      return withProto(id, sums.get(id)!);
    });
  }

  getRightsByLv(level: number): AttributeSum[] {
    return this.getRights(q_office.get(level));
  }

  /** Adds up an attribute list. */
  get_att_dic(attributes: string): Map<number, number> {
    const sums = new Map<number, number>();
    for (const [id, value] of numberPairs(attributes)) sums.set(id, (sums.get(id) ?? 0) + value);
    return sums;
  }

  /** An attribute as lists show it. */
  get_format_attdata(id: number, value: number) {
    const property = q_property.get(id);
    if (!property) return { id, title: '', icon: '', sort: 0, desp: '' };
    const { q_property_name: title, q_property_icon: icon, q_sort: sort, q_isPercent } = property;
    const desp = q_isPercent ? `${getDigits(value)}%` : String(value);
    return { id, title, icon: icon ? ResPath.sysUrl + icon : undefined, sort, desp };
  }

  /** What a mark of a level grants at a position. */
  get_imprint_arr(level: number, position: number) {
    const attributes = q_imprintlevel.get(level)?.[`q_attrs${position}`] ?? '';
    return byId(this.get_att_dic(attributes))
      .map(([id, value]) => this.get_format_attdata(id, value))
      .sort((a, b) => a.sort - b.sort);
  }

  get_imprint_arrstr(level: number, position: number): string {
    const lines = this.get_imprint_arr(level, position).map(
      ({ title, desp }) => `[color=${GlobalConst.BLUE_GRAY}]${GetAttrFontStyle(title)}[/color] ${desp}`,
    );
    return lines.join('\n') || lang('nothing');
  }

  /** What all marks of a fighter grant together. Other records in the list are passed over. */
  fightImprintAttributes(marks: readonly unknown[]): AttributeSum[] {
    const attributes = marks
      .filter(mark => mark instanceof SglZoneMark)
      .map(mark => q_imprintlevel.get(mark.level)?.[`q_attrs${mark.pos}`])
      .filter(Boolean);
    return byId(this.get_att_dic(attributes.join(';'))).map(([id, value]) => withProto(id, value));
  }
}

const withProto = (id: number, value: number) => ({
  id,
  value,
  proto: q_property.get(id),
});
const byId = (sums: Map<number, number>) => [...sums].sort(([a], [b]) => a - b);

const officeByStage = q_office.derive(offices => new Map(offices.map(office => [office.q_stage, office])));
const officeLevels = q_office.derive(offices => offices.map(office => office.q_id).sort((a, b) => a - b));
