import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { loadCode } from '../../../platform/lateLoads';
import { report } from '../../../platform/report';
import { registerDialog } from '../../framework/registry';
import { guideState } from './guideState';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [DialogWindowType.GuideGodShowDlg]: [showType: number];
    [DialogWindowType.GuideAlertDialog]: import('../../framework/alerts').AlertArgs;
  }
}

registerDialog(DialogWindowType.GuideGodShowDlg, () =>
  import('./guideGodShowDlg').then(m => m.GuideGodShowDlg),
);

/** The usual question, under a number of its own: so it may stand over others of its kind. */
registerDialog(DialogWindowType.GuideAlertDialog, () =>
  import('../../common/alertDialog').then(m => m.AlertDialog),
);

services.isGuiding = () => guideState.isGuiding;
services.createGuide = done => {
  loadCode(() => import('./guideUtils')).then(
    ({ GuideUtils }) => GuideUtils.createGuide(done),
    error => {
      // The game can be played without it.
      report.error("The tutorial can't be loaded", error);
      done();
    },
  );
};
