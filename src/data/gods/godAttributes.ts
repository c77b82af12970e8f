import { ResPath } from '../../core/resPath';
import { services } from '../../framework/services';
import { GlobalConst } from '../../framework/utils/globalConst';
import { lang } from '../../framework/utils/lang';
import { GetAttrFontStyle, warpColorStr } from '../../framework/utils/markup';
import { getSpaces, numberPairs, rich } from '../../framework/utils/text';
import type { GodInfo } from '../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { type AttributeRow, attributeIcon, attributeValueText } from '../config/gods/attributeTexts';
import { getGodBreachCanUpLvl, getGodLevelMinLimit } from '../config/gods/godLevels';
import { q_god, q_god_break, q_god_lv, q_god_star } from '../config/godTables';
import { PropertyProtoManager } from '../config/propertyProtoManager';
import type { Property } from '../config/propertyTables';
import { WHOLE } from '../config/shares';

// The attributes of gods as rows for lists.

/** One line of an attribute panel. */
export class AttributePanelStruct {
  constructor(
    public icon = '',
    public txt = '',
  ) {}
}

/** Those of an own hero are read anew when the server has answered what he grows by. */
export type AttributeLines = readonly AttributePanelStruct[] | (() => readonly AttributePanelStruct[]);

export type ChangeRow = [icon: string, name: string, before: number | string, after: number | string];
type Powers = Pick<GodInfo, 'modelId' | 'abilityInfo' | 'abilityInfoPve'>;

const properties = PropertyProtoManager.Instance;
const { getServerValue, getGodProtoValue, getGodBaseAttr } = PropertyProtoManager;
const HIDDEN_WITHOUT_VALUE = 2;
const UNCHANGED = -1;
const AGAINST_PLAYERS = 0;

function panelLine([icon, name, value]: AttributeRow, styled: boolean): AttributePanelStruct {
  const label = styled ? warpColorStr(GlobalConst.BLUE_GRAY, rich(name)) + getSpaces(1) : `${name} `;
  return new AttributePanelStruct(icon, label + value);
}

/** A god's basic attributes (kind 1) or the others (2). With `extra` 1 they are those against monsters. */
export function getGodAttrs2(god: Powers, kind: 1 | 2, styled = true, extra = 0): AttributePanelStruct[] {
  return properties
    .getGodPropertys(god, kind, extra)
    .map(({ icon, name, value, isPercent }) =>
      panelLine([icon, GetAttrFontStyle(name, styled), attributeValueText(isPercent, value)], styled),
    );
}

/** What a model has by itself; without a level and a breach, at the highest of the star. */
export function getPicGodAttrList(
  modelId: number,
  star: number,
  basic: boolean,
  styled = false,
  level = 0,
  breach = 0,
  fireLv = 0,
): AttributeRow[] {
  const model = q_god.get(modelId);
  const caps = q_god_star.get(star);
  if (!model || !caps) return [];
  const ability = getGodBaseAttr(modelId, level || caps.q_maxLv, breach || caps.q_breakcnt, star, fireLv);
  return (basic ? properties.basicIds : properties.fightIds).flatMap((property): AttributeRow[] => {
    const { q_property_id: id, q_property_name: name } = property;
    const isOfModel = !basic && property.q_godpro === 1;
    const value = isOfModel ? getGodProtoValue(model, id) : (getServerValue(ability, id) ?? 0);
    if (property.q_showType === HIDDEN_WITHOUT_VALUE && value <= 0) return [];
    const text = attributeValueText(property.q_isPercent, value);
    return [[attributeIcon(property), GetAttrFontStyle(name, styled), text]];
  });
}

/** The one tab of the attribute dialog for a model. */
export function getPicGodAttrs(
  modelId: number,
  star: number,
  level = 0,
  breach = 0,
  fireLv = 0,
): [tab: number, basic: AttributePanelStruct[], others: AttributePanelStruct[]][] {
  const lines = (basic: boolean) =>
    getPicGodAttrList(modelId, star, basic, true, level, breach, fireLv).map(row => panelLine(row, true));
  return [[AGAINST_PLAYERS, lines(true), lines(false)]];
}

/** What the highest level and breach of a star give a model of one attribute. */
export function getGodBaseAttrCalculation(modelId: number, property: Property, star: number): number {
  const model = q_god.get(modelId);
  const caps = q_god_star.get(star);
  const level = q_god_lv.find(caps?.q_maxLv);
  const breach = q_god_break.find(caps?.q_breakcnt);
  if (!model || !caps || !level || !breach) return 0;
  const of = (list: string, missing: number) =>
    numberPairs(list).find(([id]) => id === property.q_property_id)?.[1] ?? missing;
  const sum = of(level.q_attrs, 0) + of(breach.q_attrs, 0);
  return Math.floor((sum * of(model.q_attr_factor, WHOLE) * of(caps.q_attrs_factor, WHOLE)) / WHOLE ** 2);
}

/** The basic attributes that have grown. */
export function getUpAbilityInfo(after: PlayerAbilityInfo, before: PlayerAbilityInfo): ChangeRow[] {
  return properties.basicIds.flatMap((property): ChangeRow[] => {
    const [from, to] = [before, after].map(ability => getServerValue(ability, property.q_property_id));
    if (from === undefined || to === undefined || to <= from) return [];
    return [[attributeIcon(property), GetAttrFontStyle(property.q_property_name, false), from, to]];
  });
}

const levelCapRow = (before: number, after: number): ChangeRow => [
  `${ResPath.sysUrl}tianming_up.png`,
  lang('103007'),
  before,
  after,
];

/** What a breach or a star has brought: the level cap where it has risen, and the attributes. */
export function getGodUpBreachSuccess(after: GodInfo, before: GodInfo): ChangeRow[] {
  const [from, to] = [before, after].map(god => getGodLevelMinLimit(god.breakcnt, god.starCnt));
  const attributes = getUpAbilityInfo(after.abilityInfo, before.abilityInfo);
  return to > from ? [levelCapRow(from, to), ...attributes] : attributes;
}

/** What the god's next breach would bring. Never calls back for a god whose details aren't there. */
export function getBreachAddAttr(godId: bigint, callback: (rows: ChangeRow[]) => void): void {
  const { GodData } = services.data;
  const god = GodData.getGodInfo(godId);
  if (!god) return;
  const { breakcnt, starCnt, reincarnateLv } = god;
  GodData.getGodPlusAttr(godId, UNCHANGED, breakcnt + 1, UNCHANGED, reincarnateLv, gain => {
    const attributes = properties.basicIds.flatMap((property): ChangeRow[] => {
      const [now = 0, more = 0] = [god.abilityInfo, gain].map(one =>
        getServerValue(one, property.q_property_id),
      );
      const shown = (value: number) => (property.q_isPercent === 1 ? attributeValueText(1, value) : value);
      return more > 0
        ? [[attributeIcon(property), property.q_property_name, shown(now), shown(now + more)]]
        : [];
    });
    callback([
      levelCapRow(getGodBreachCanUpLvl(breakcnt), getGodLevelMinLimit(breakcnt + 1, starCnt)),
      ...attributes,
    ]);
  });
}
