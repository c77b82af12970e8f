import type { GodPictorialInfo } from '../protocol/godRecords';
import type { GodTroopShowInfo } from '../protocol/troops';

/** What the player sees of the other side before a fight. */
export class EnemyInfo {
  /** 0 a team of gods, 1 a team of monsters */
  type = 0;
  gods: GodTroopShowInfo[] = [];
  /** By place; nothing for an empty one. */
  monsters: (GodPictorialInfo | undefined)[] = [];
  name = '';
  /** 1 when the enemy hides its troop */
  isHide = 0;
}
