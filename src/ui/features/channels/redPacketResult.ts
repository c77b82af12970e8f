/*
 * Shows the amount won from a red packet. The picture and the heading are set once in initLogic,
 * and the amount comes through fill.
 */
import { ResPath } from '../../../core/resPath';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'QQGetPacket', {
  picture: 'm_n0',
  heading: 'm_n1',
  text: 'm_n2',
  close: 'm_close',
});

/** Tells how much a red packet has added to the balance. */
export class RedPacketResult extends dialog(View) {
  override initLogic() {
    this.ui.picture.url = `${ResPath.CommonUIPath}zhanmeng_hb2.jpg`;
    this.ui.heading.text = lang('qd0023');
  }

  /**
   * The amount is a string, so 0.50 arrives with its last zero.
   */
  override fill(amount: string) {
    this.ui.text.ubb = lang('qd0032', amount);
  }
}
