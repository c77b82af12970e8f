/*
 * Turns the attribute text of the guild's skills into lines for display, in the order of each
 * property's q_sort. Both exported builders parse the text with attrsOf, look up each property and
 * format its value. One lists what the given skills grant, the other what a skill's next level
 * adds.
 */
import { GetAttrFontStyle, UBB2HTML } from '../../../framework/utils/markup';
import { getDigits, split, toNumber } from '../../../framework/utils/text';
import { q_guildtech, type Tech } from '../../config/guild/guildSkillManager';
import { type Property, q_property } from '../../config/propertyTables';

/** What a skill of the guild grants. */
export interface TechAttrLine {
  icon: string;
  /** As HTML. */
  desp: string;
  sort: number;
}

/** What its next level adds. */
export interface TechGainLine {
  title: string;
  desp: string;
  sort: number;
}

/**
 * Nothing is added up: an attribute that two skills grant gives two lines.
 */
export function totalAttrLines(techs: readonly Tech[]): TechAttrLine[] {
  const lines = techs.flatMap(attrsOf).map(([id, value]) => {
    const property = q_property.get(id);
    if (!property) return { icon: '', desp: '', sort: 0 };
    // An attribute without a value shows its name alone.
    const amount = value === undefined ? '' : `  [color=#00FF00]+${valueText(property, value)}[/color]`;
    const desp = UBB2HTML(`[color=#8CB4DC]${nameOf(property)}[/color]${amount}`);
    return { icon: property.q_property_icon, desp, sort: property.q_sort };
  });
  return lines.sort(bySort);
}

export function nextAttrLines(techId: number): TechGainLine[] {
  const tech = q_guildtech.get(techId);
  const next = tech && q_guildtech.get(tech.q_next_lv_id);
  // An unknown skill and one without a next level both give an empty list.
  if (!next) return [];
  const present = new Map(attrsOf(tech));
  const lines = attrsOf(next).map(([id, value]) => {
    const property = q_property.get(id);
    if (!property) return { title: '', desp: '', sort: 0 };
    // From 100 now to 150 next, the line says +50. An attribute that is new at the next level
    // counts from 0 and shows its full value.
    const desp = value === undefined ? '' : `+${valueText(property, value - (present.get(id) ?? 0))}`;
    return { title: nameOf(property), desp, sort: property.q_sort };
  });
  return lines.sort(bySort);
}

/**
 * "1,100;2" becomes [1, 100] and [2, undefined]. Empty parts, as after a closing semicolon, are
 * dropped.
 */
export const attrsOf = ({ q_technology_attrs }: Tech): [id: number, value: number | undefined][] =>
  split(q_technology_attrs, ';')
    .filter(Boolean)
    .map(pair => split(pair, ','))
    .map(([id, value]) => [toNumber(id), value ? toNumber(value) : undefined]);

const nameOf = (property: Property) => GetAttrFontStyle(property.q_property_name, false);
const valueText = (property: Property, value: number) =>
  property.q_isPercent ? `${getDigits(value)}%` : String(value);
const bySort = (a: { sort: number }, b: { sort: number }) => a.sort - b.sort;
