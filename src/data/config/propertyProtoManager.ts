import { ResPath } from '../../core/resPath';
import { GlobalConst } from '../../framework/utils/globalConst';
import { numberPairs } from '../../framework/utils/text';
import type { GodInfo } from '../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { fieldOf, GodBaseAbility, setAbility } from './godBaseAbility';
import { type God, q_god } from './godTables';
import { type Property, q_property } from './propertyTables';

const BASIC = 1;
const FIGHT = 2;
const HIDDEN_WITHOUT_VALUE = 2;

/** A line of an attribute list. */
export class GodPropertyItem {
  icon = '';
  name = '';
  value = 0;
  order = 0;
  isPercent = 0;

  static createFromq_property(property: Property, value: number): GodPropertyItem {
    return Object.assign(new GodPropertyItem(), {
      icon: ResPath.sysUrl + property.q_property_icon,
      name: property.q_property_name,
      value,
      order: property.q_sort,
      isPercent: property.q_isPercent,
    });
  }
}

type Powers = Pick<GodInfo, 'modelId' | 'abilityInfo' | 'abilityInfoPve'>;

/** The attributes of gods and players: names, how they are shown, and where records hold them. */
export class PropertyProtoManager {
  static readonly Instance = new PropertyProtoManager();

  /** The first three are life, attack and defence. */
  get basicIds(): readonly Property[] {
    return basic();
  }
  get fightIds(): readonly Property[] {
    return fight();
  }

  isPercent(id: number): boolean {
    return q_property.get(id)?.q_isPercent === 1;
  }

  getProtoByGoodskey(column: string): Property | undefined {
    return q_property.values().find(property => property.q_property_goodskey === column);
  }

  /** A god's attributes: the basic ones for group 1, those of fights for group 2. Mode 1 is for fights against monsters. */
  getGodPropertys(god: Powers, group: 1 | 2, mode = 0): GodPropertyItem[] {
    const ability = mode === 1 ? god.abilityInfoPve : god.abilityInfo;
    const row = q_god.get(god.modelId);
    return (group === BASIC ? this.basicIds : this.fightIds)
      .map(property => {
        const fromRow = group === FIGHT && property.q_godpro === 1 && row;
        const value = fromRow
          ? PropertyProtoManager.getGodProtoValue(row, property.q_property_id)
          : PropertyProtoManager.getServerValue(ability, property.q_property_id);
        return { property, value: value ?? 0 };
      })
      .filter(({ property, value }) => value > 0 || property.q_showType !== HIDDEN_WITHOUT_VALUE)
      .map(({ property, value }) => GodPropertyItem.createFromq_property(property, value));
  }

  /** Nothing for an attribute that the record has no field for. */
  static getServerValue(ability: PlayerAbilityInfo, id: number): number | undefined {
    const field = fieldOf(id);
    return field && Number(ability[field]);
  }

  static setServerValue(ability: PlayerAbilityInfo, id: number, value: number): void {
    setAbility(ability, id, value);
  }

  /** An attribute as the god's own row states it. */
  static getGodProtoValue(god: God, id: number): number {
    if (id === GlobalConst.GodConst.angerSpeedAttrId) return god.q_angerSpeed;
    return numberPairs(god.q_godAttrId).find(([attribute]) => attribute === id)?.[1] ?? 0;
  }

  static getGodBaseAttr(modelId: number, level: number, breakLv: number, star: number, fireLv: number) {
    return new GodBaseAbility(modelId, level, breakLv, star, fireLv).getBaseAbility();
  }
}

const ofType = (type: number) =>
  q_property.derive(all => all.filter(one => one.q_type === type).sort((a, b) => a.q_sort - b.q_sort));
const basic = ofType(BASIC);
const fight = ofType(FIGHT);
