/*
 * Turns attribute texts from the tables into rows of icon, name and formatted value, looking each
 * attribute up in the property table.
 */
import { ResPath } from '../../../core/resPath';
import { numberPairs } from '../../../framework/utils/text';
import { type Property, q_property } from '../propertyTables';

export type AttributeRow = [icon: string, name: string, value: string];

/** Rates are held in hundredths of a per cent. */
export const attributeValueText = (isPercent: number | undefined, value: number): string =>
  isPercent ? `${value / 100}%` : String(value);

export const attributeIcon = (property: Property | undefined): string =>
  property?.q_property_icon ? ResPath.sysUrl + property.q_property_icon : '';

/** The rows of "attribute,value;attribute,value". */
export function getProperty(attributes: string | undefined): AttributeRow[] {
  // An attribute without a property row still gives a line: empty icon and name, and the plain
  // number. A missing value counts as 0.
  return numberPairs(attributes).map(([id, value = 0]) => {
    const property = q_property.get(id);
    const name = property?.q_property_name ?? '';
    return [attributeIcon(property), name, attributeValueText(property?.q_isPercent, value)];
  });
}
