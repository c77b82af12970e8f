/*
 * Shows one picture and opens a given address through the shell when it is tapped. Both values
 * come from the opener as one tuple, which fill takes apart.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

export type JumpPageArgs = readonly [picture: string, address: string];

const View = layout(CommonCom, 'JumpPageCom', { picture: 'm_img', tip: 'm_tip' });

/** A picture that leads to a page outside the game. */
export class JumpPageDlg extends dialog(View) {
  override initLogic() {
    // The tip has no action of its own.
    this.closesAnywhere(this.ui.tip);
  }

  override fill([picture, address]: JumpPageArgs) {
    this.ui.picture.url = picture;
    this.click(this.ui.picture, () => SDKOperate.OpenURL(address, true));
  }
}
