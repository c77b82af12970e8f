import type { HurtData } from '../../../data/replays/resultData';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { neighbours } from '../../framework/neighbours';
import { registerDialog, registerWarResult } from '../../framework/registry';
import type { WarResultVO } from '../../framework/warResults';
import { watchLevels } from './levelUpOpener';
import { resultWindows, warResultName } from './windowNames';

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

registerDialog(Type.WarResultCmd, () => import('./warResultCmd').then(m => m.WarResultCmd));
for (const [name] of resultWindows) registerWarResult(name, () => import('./modes/all').then(m => m[name]));
registerDialog(Type.WarResultHurtRcdWind, () =>
  import('./warResultHurtRcdWind').then(m => m.WarResultHurtRcdWind),
);
registerDialog(Type.RoundRecordsDlg, () => import('./roundRecordsDlg').then(m => m.RoundRecordsDlg));
registerDialog(Type.ExpedRewardsDlg, () => import('./expedRewardsDlg').then(m => m.ExpedRewardsDlg));
registerDialog(Type.LevelUp, () => import('./levelUp').then(m => m.LevelUp));

neighbours.warResultName = warResultName;
watchLevels();
