import { GameConfig } from '../../core/gameConfig';
import { services } from '../../framework/services';
import { GetNumArray } from '../../framework/utils/text';
import { q_globalcfg } from './globalProto';
import { num, type Row, table, txt } from './table';

/** Where items come from. */
export const q_getways = table('q_getways', {
  q_id: num,
  /** The function to open: its number, or "number_a_b". */
  q_typeId: txt,
  q_descid: num,
  q_Icon: txt,
});
export type GetWay = Row<typeof q_getways>;

const PAID_WAYS = ['116', '127'];
const SHIELDED_WAYS = 1600001;

export class ItemGetWayProtoManager {
  static readonly Instance = new ItemGetWayProtoManager();
  /** Stands for any activity that runs at the moment. */
  static readonly ACTIVITY_GET_WAY_ID = 19999;

  /** Whether the channel on which the game is published hides a source. */
  isZRShield(id: number): boolean {
    if (!services.data.FuncOpenData.isZRShield) return false;
    return GetNumArray(q_globalcfg.find(SHIELDED_WAYS)?.q_val).includes(id);
  }

  /** The sources of "way,way" that players may be shown. */
  offered(ways: string): GetWay[] {
    return GetNumArray(ways)
      .map(q_getways.get)
      .filter(
        (way): way is GetWay => !!way && (GameConfig.ios_pay_enabled || !PAID_WAYS.includes(way.q_typeId)),
      );
  }
}
