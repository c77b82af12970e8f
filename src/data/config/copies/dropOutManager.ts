import { split } from '../../../framework/utils/text';
import { type Id, num, table, txt } from '../table';

/** What a copy, a boss, a stage, a box or a ranking hands out. The server rolls; the client only shows. */
export const q_sgl_zone_drop = table('q_sgl_zone_drop', {
  q_id: num,
  /** "item,count;item,count,&flag" */
  q_show: txt,
  /** The rewards of a boss's ranking: "any,item,count;..." */
  q_drops: txt,
});

export class DropOutManager {
  static readonly Instance = new DropOutManager();

  /** What a drop shows, without the flags: as pairs, or as texts "item,count". */
  getDropShow(dropId: Id, asText?: false): [itemId: number, count: number][];
  getDropShow(dropId: Id, asText: true): string[];
  getDropShow(dropId: Id, asText = false): (string | number[])[] {
    return split(q_sgl_zone_drop.find(dropId)?.q_show, ';')
      .filter(Boolean)
      .map(entry => split(entry, ',').slice(0, 2))
      .map(parts => (asText ? parts.join(',') : parts.map(Number)));
  }
}
