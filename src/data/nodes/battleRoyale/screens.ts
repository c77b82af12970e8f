import type { ShowRecord } from '../../../fight/records';
import type { FightSide } from '../../replays/resultData';

/** What the node needs of the mode's screens, which put themselves here. */
export const royaleScreens = {
  openBattleRoyale: null as ((onMap?: () => void) => void) | null,
  editorFightTeamTips: null as (() => void) | null,
  getEnemyByShowRecord: null as ((rows: readonly ShowRecord[]) => FightSide) | null,
};
