import type { HurtData } from '../../../data/replays/resultData';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { neighbours } from '../../framework/neighbours';
import { registerDialog, registerWarResult } from '../../framework/registry';
import type { WarResultVO } from '../../framework/warResults';
import { watchLevels } from './levelUpOpener';
import { warResultName } from './windowNames';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.WarResultCmd]: WarResultVO;
    /** The copy type goes in `others`. */
    [Type.WarResultHurtRcdWind]: HurtData;
    [Type.RoundRecordsDlg]: readonly import('./roundRecordsDlg').Round[];
    /** The new level; the old one goes in `others`. */
    [Type.LevelUp]: number | string;
  }
}

const MODE_RESULTS = [
  'WarResult_EXTRA',
  'WarResult_LADDER',
  'WarResult_GVG',
  'WarResult_CROSS_PEAK',
  'WarResult_WILD',
  'WarResult_ARENA',
  'WarResult_CROSS_ARENA',
  'WarResult_COMPARE',
  'WarResult_WORLD_GUILD',
  'WarResult_GUILD_BOSS',
  'WarResult_GUILD_BOSS_CROSS',
  'WarResult_DEVIL',
  'WarResult_DAILY',
  'WarResult_ADVENTURE',
  'WarResult_GRAB_STATUE',
  'WarResult_ACTIVITY_BOSS',
  'WarResult_TSR',
  'WarResult_BATTLE_ROYALE',
] as const;

registerDialog(Type.WarResultCmd, () => import('./warResultCmd').then(m => m.WarResultCmd));
for (const name of MODE_RESULTS) registerWarResult(name, () => import('./modes/all').then(m => m[name]));
registerDialog(Type.WarResultHurtRcdWind, () =>
  import('./warResultHurtRcdWind').then(m => m.WarResultHurtRcdWind),
);
registerDialog(Type.RoundRecordsDlg, () => import('./roundRecordsDlg').then(m => m.RoundRecordsDlg));
registerDialog(Type.ExpedRewardsDlg, () => import('./expedRewardsDlg').then(m => m.ExpedRewardsDlg));
registerDialog(Type.LevelUp, () => import('./levelUp').then(m => m.LevelUp));

neighbours.warResultName = warResultName;
watchLevels();
