import type { GodPictorialInfo } from '../protocol/godRecords';
import type { GodTroopShowInfo } from '../protocol/troops';
import type { RoleInfo } from './nodes/society/roleInfo';

/** What the player sees of the other side before a fight. */
export class EnemyInfo {
  /** 0 a team of gods, 1 a team of monsters */
  type = 0;
  gods: GodTroopShowInfo[] = [];
  /** By place; nothing for an empty one. */
  monsters: (GodPictorialInfo | undefined)[] = [];
  /** Who stands for the side when the fight begins and ends. */
  player?: RoleInfo | GodPictorialInfo;
  name = '';
  /** 1 when the enemy hides its troop */
  isHide = 0;
}
