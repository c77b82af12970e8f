import { GlobalConst } from '../../framework/utils/globalConst';

/** What fights have left of a god or a monster, both in parts of 10000. */
export interface Health {
  readonly hp: number;
  readonly anger: number;
}

export const UNHURT: Health = { hp: GlobalConst.maxHp, anger: 0 };

/** A monster that waits in the adventure or in the dungeon. */
export interface WaitingMonster extends Health {
  /** 0 for an empty place. */
  readonly monsterId: number;
  readonly level: number;
  readonly power: number;
}
