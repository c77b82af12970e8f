import { H5Console } from '../../../framework/h5Console';
import type { GodArmBean } from '../../../protocol/godRecords';
import { GlobalProto } from '../globalProto';
import { q_godemblem } from '../godLookTables';
import { groupBy, type Id, num, type Table, table, txt } from '../table';

/** What a god gains by the sum of its arms' levels. */
export const q_godemblem_level = table('q_godemblem_level', { q_Id: num, q_attr: txt });

export const q_godemblem_baptism = table('q_godemblem_baptism', {
  q_Id: num,
  q_type: num,
  q_level: num,
  /** "item,count;item,count": the prices of a baptism, and of composing such arms */
  q_refining: txt,
  q_synth: txt,
  q_needEmblemLevel: num,
});

/** The positions at which a god wears arms. */
export const q_godemblem_open = table('q_godemblem_open', { q_Id: num, q_type: num, q_openLevel: num });

/** The chance of a composition, and what an added item adds to it. */
export const q_godemblem_synth = table('q_godemblem_synth', { q_Id: num, q_rate: num });
export const q_godemblem_item = table('q_godemblem_item', { q_Id: num, q_rate: num });

/** Row 1 holds the settings of enchanting. */
export const q_godemblem_enchant = table('q_godemblem_enchant', { q_Id: num, q_emblem_lv: num, q_cost: txt });

/** The type of arms that bring a skill of their own. */
export const SPECIAL_ARM = 4;
const HIGHEST_ARM_LEVEL = 1040010;
const BACKGROUND_BY_ENCHANTMENT: Readonly<Record<number, number>> = { 5: 0, 6: 1, 4: 2 };

const logged =
  <R extends object>(rows: Table<number, R>) =>
  (id: Id): R | undefined => {
    const row = rows.find(id);
    if (!row) H5Console.error(`${rows.name}表不存在id：${id}`);
    return row;
  };

const positionsByType = q_godemblem_open.derive(all => {
  const groups = groupBy(all, position => position.q_type);
  return new Map(Array.from(groups, ([type, positions]) => [type, positions.map(({ q_Id }) => q_Id)]));
});
const enchantedByBase = q_godemblem.derive(all =>
  groupBy(
    all.filter(arm => arm.q_related_emblem > 0),
    arm => arm.q_related_emblem,
  ),
);

/** Arms, the second set of gear of a god. */
export class GodArmProtoMgr {
  static readonly Instance = new GodArmProtoMgr();

  readonly getGodArmLvCfg = logged(q_godemblem_level);
  readonly getGodArmBaptismCfg = logged(q_godemblem_baptism);
  readonly getGodArmOpenCfg = logged(q_godemblem_open);
  readonly getGodEmblemItem = logged(q_godemblem_item);

  /** The positions of each type of arms. */
  get typePos(): ReadonlyMap<number, readonly number[]> {
    return positionsByType();
  }

  get armMaxLv(): number {
    return q_godemblem_level.values().at(-1)?.q_Id ?? 0;
  }

  armIsMaxLv(armId: Id): boolean {
    const arm = q_godemblem.find(armId);
    return !!arm && arm.q_level >= GlobalProto.Instance.getValueByNumber(HIGHEST_ARM_LEVEL);
  }

  getGodArmBaptizeCfg2(armId: Id) {
    const arm = q_godemblem.find(armId);
    return arm && this.getGodArmBaptizeCfgByTypeLevel(arm.q_type, arm.q_level);
  }

  getGodArmBaptizeCfgByTypeLevel(type: number, level: number) {
    return q_godemblem_baptism.values().find(row => row.q_type === type && row.q_level === level);
  }

  // wearing

  /** A god wears no two special arms with the same skill. */
  hasSameSpcArm(armId: Id, worn: readonly Pick<GodArmBean, 'modelId'>[]): boolean {
    const arm = q_godemblem.find(armId);
    if (arm?.q_type !== SPECIAL_ARM) return false;
    return worn
      .map(({ modelId }) => q_godemblem.get(modelId))
      .some(other => other?.q_type === SPECIAL_ARM && other.q_onlyskill === arm.q_onlyskill);
  }

  /** Only arms that ask for divine fire ask for stars as well. */
  isGodFireWearArm(armId: Id, star: number, fireLv: number): boolean {
    const arm = q_godemblem.find(armId);
    return !arm || arm.q_god_fire_lv <= 0 || (fireLv >= arm.q_god_fire_lv && star >= arm.q_god_quality);
  }

  // enchanting

  getEnchantCfg() {
    return q_godemblem_enchant.get(1);
  }

  isEnchant(armId: Id): boolean {
    return (q_godemblem.find(armId)?.q_related_emblem ?? 0) > 0;
  }

  isCanEnchant(armId: Id): boolean {
    const arm = q_godemblem.find(armId);
    const settings = this.getEnchantCfg();
    return arm?.q_type === SPECIAL_ARM && !!settings && arm.q_level >= settings.q_emblem_lv;
  }

  /** The arms that enchanting can make of this one. */
  getGodarmEnchants(armId: Id): number[] {
    return (enchantedByBase().get(Number(armId)) ?? []).map(arm => arm.q_Id);
  }

  getEnchantBgQualityIdx(armId: Id): number {
    return BACKGROUND_BY_ENCHANTMENT[q_godemblem.find(armId)?.q_enchant_lv ?? 0] ?? 0;
  }
}
