import { PlayerUtil } from '../../../d3/core/playerUtil';
import type { Player3D } from '../../fighter/player3D';

/** A line of the fight's log, which begins with the fighter's name. The text is made only while the log is on. */
export function fightLog(fighter: Player3D, text: () => string, prefix = '') {
  if (!PlayerUtil.showFightLog || fighter.isDeleted) return;
  const line = `${prefix}${fighter.getDebugName()} ${text()}`;
  fighter.getFight().onReceiveFightLog(PlayerUtil.logColor(fighter.teamID, line));
}
