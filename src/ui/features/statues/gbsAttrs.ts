/*
 * Fills a list with one row for each property pair of a statue, showing the property's icon and
 * its bonus. The row drawer is set anew with each statue because it takes the level from that
 * statue.
 */
import { ResPath } from '../../../core/resPath';
import type { Statue } from '../../../data/config/copies/gbsProtoMgr';
import { q_property } from '../../../data/config/propertyTables';
import { numberPairs } from '../../../framework/utils/text';
import type { List } from '../../../platform/kit/list';
import type { GbsView } from './parts';

/** The bonuses of a statue's title. */
export class GbsAttrs {
  constructor(private readonly list: List<GbsView<'GbsAttr'>>) {}

  setInfo(statue: Statue | undefined): void {
    this.list.rows<number[]>(([propertyId, value], row) => {
      const property = q_property.get(propertyId);
      row.m_c1.selectedIndex = statue?.q_level ?? 0;
      row.m_icon.url = property ? ResPath.sysUrl + property.q_property_icon : '';
      // Percentages are kept in hundredths: a value of 250 shows as +2.5%, or as +250 when the
      // property is no percentage.
      row.m_num.text = property?.q_isPercent === 1 ? `+${value / 100}%` : `+${value}`;
    });
    this.list.items = numberPairs(statue?.q_attr);
  }
}
