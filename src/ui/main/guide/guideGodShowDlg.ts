import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { cfg } from '../../../framework/cfg';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'GuideGodShowDlg', { god: 'm_god', film: 'm_t0' });

const closeAfter = 100;
const pictures = ['', 'zy_ts1.png', 'zy_ts4.png', 'zy_ts3.png', 'zy_ts2.png', 'zy_ts5.png'];

/** 1 shows the hero of the first payment, 2 the fourth; every other number itself. */
export function godShowPicture(showType: number): string {
  const number = showType === 1 ? Number(cfg.firstChargeType) : showType === 2 ? 4 : showType;
  return ResPath.CommonUIPath + (pictures[number] ?? '');
}

/** A hero on the whole screen, for a moment or until the player presses. */
export class GuideGodShowDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private showType = 0;

  override initLogic() {
    this.tapAnywhere(() => this.onHideSelf());
  }

  override fill([showType]: readonly number[]) {
    this.showType = showType;
    this.loadURL(this.ui.god, godShowPicture(showType));
    this.ui.film.play(() => this.later(closeAfter, () => this.onHideSelf()));
  }

  override onRemove() {
    tutorial.guide?.checkCloseGodShow(this.showType);
  }
}
