/*
 * Shows a ladder of stages and starts a fight for the one chosen. Each draw refills a single
 * Title26Info from widgets and missions and hands it to the panel. A tap on a stage opens its
 * dialog, and the stage that the dialog returns goes to a new StageTrial, which carries the try
 * from there on.
 */
import { numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { openDialog } from '../../../framework/openDialog';
import { StageTrial } from './stageTrial';
import { Title26Info, type Title26Stage } from './title26Info';
import { Title26Panel } from './title26Panel';

const Own = { picture: 0, time: 1, desc: 2, attrRates: 3, copyTime: 4, banner: 5, passed: 1006 } as const;
const Mission = { stage: 2126, talk: 2127 } as const;

/** A ladder of stages that are fought with lent heroes. */
export class NewActivityTitle_26 extends widget(activityView('title_26')) {
  private readonly info = new Title26Info();
  private panel!: Title26Panel;

  override initLogic() {
    this.panel = new Title26Panel();
    this.panel.setPanel(this.ui.m_panel);
    this.panel.setItemClick(stage => {
      this.playBtnSound();
      // Runs when the dialog hands back a stage, which needn't be the moment of the tap.
      const callback = (chosen: Title26Stage) => this.fight(chosen);
      openDialog(DialogWindowType.Title26StageDlg, [stage], { isModal: true, callback });
    });
  }

  override onResize() {
    this.fillPage();
  }

  draw() {
    const { info, widgets, ui } = this;
    ui.m_bg.url = textAt(widgets, Own.picture);
    ui.m_bg2.url = textAt(widgets, Own.banner);
    this.walk({ [Own.time]: this.into(ui.m_time), [Own.desc]: this.into(ui.m_desc) });
    // The info object is filled completely before the panel gets it in the last line.
    info.copyTime = numberAt(widgets, Own.copyTime);
    info.setAttrRate(textAt(widgets, Own.attrRates));
    info.setPassStageIDs(paramsAt(widgets, Own.passed));
    info.setStages(this.missionsOf(Mission.stage), this.missionsOf(Mission.talk));
    this.panel.setDatas(info);
  }

  /**
   * The lock is checked here, after the dialog, so a locked stage can still be looked at but sends
   * no request.
   */
  private fight(stage: Title26Stage): void {
    if (stage.isLock) services.floatTip(lang('ladderStageLocked'));
    else new StageTrial(this.activityId, this.info, stage).start();
  }
}
