import { num, type Row, table, txt } from './table';

/** The attributes of gods and players. Attribute lists everywhere name them by these ids. */
export const q_property = table('q_property', {
  q_property_id: num,
  q_property_name: txt,
  q_property_icon: txt,
  q_property_icon_guild: txt,
  /** 1 for the basic ones, 2 for those of fights */
  q_type: num,
  q_sort: num,
  /** 1 for a value in hundredths of a per cent */
  q_isPercent: num,
  /** 2: left out of lists while the value is 0 or less */
  q_showType: num,
  /** 1: previews take the value from the god's own row */
  q_godpro: num,
  /** The column that holds this attribute in the tables of items and characters. */
  q_property_goodskey: txt,
});
export type Property = Row<typeof q_property>;
