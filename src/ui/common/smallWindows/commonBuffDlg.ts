/*
 * Carries a buff's icon, name and description to a small window and shows them there. The static
 * open wraps the parameter object in a list, and the filling takes it out again.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { UBB2HTML } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageFightBuff } from '../../packages/PageFightBuff';

export class CommonBuffParam {
  /**
   * Being private, it leaves getCommonParam as the one way to make such an object.
   */
  private constructor(
    readonly icon: string,
    readonly name: string,
    readonly desc: string,
  ) {}

  static getCommonParam(icon: string, name: string, desc: string): CommonBuffParam {
    return new CommonBuffParam(icon, name, desc);
  }
}

const View = layout(PageFightBuff, 'FightBuffTips', {
  close: 'm_Close',
  icon: 'm_buffIcon',
  name: 'm_descName',
  about: 'm_descTxt',
});

const leastHeight = 130;

/** Tells what a buff does. */
export class CommonBuffDlg extends dialog(View) {
  static open(buff: CommonBuffParam): void {
    openDialog(DialogWindowType.CommonBuffDlg, [buff], { isFullScreen: true });
  }

  override fill([{ icon, name, desc }]: [CommonBuffParam]) {
    const { about } = this.ui;
    this.ui.icon.url = icon;
    this.ui.name.text = name;
    // The text has to be in place before the stretch, which measures it and keeps to at least 130.
    about.html = UBB2HTML(desc);
    this.stretchToText(about, leastHeight);
  }
}
