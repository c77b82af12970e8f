/*
 * Shows a text, an optional picture and two buttons, and passes the number of the pressed button
 * to the callback of the latest filling.
 */
import { ResPath } from '../../../core/resPath';
import type { Answer } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'BigEventDialog', {
  picture: 'm_picture',
  content: 'm_content',
  first: 'm_first',
  second: 'm_second',
});

const PICTURE_HEIGHT = 420;

export type BigEventDialogArgs = [
  msg?: string,
  firstTitle?: string,
  secondTitle?: string,
  call?: Answer,
  picture?: string,
  scale?: number,
];

/** An event with two ways to go on. It tells the opener 0 or 1 at each press, and stays until he closes it. */
export class BigEventDialog extends dialog(View) {
  override initLogic() {
    this.click(this.ui.first, () => this.choose(0));
    this.click(this.ui.second, () => this.choose(1));
  }

  override fill([msg = '', firstTitle = '', secondTitle = '', call, picture, scale = 1]: BigEventDialogArgs) {
    const ui = this.ui;
    this.callback = call ?? null;
    ui.content.text = msg;
    ui.first.title = firstTitle;
    ui.second.title = secondTitle;
    // Without a picture the url is emptied and the height set to 0, so that neither the last
    // event's picture nor a gap remains.
    ui.picture.url = picture ? ResPath.UIPath + picture : '';
    ui.picture.setScale(scale);
    this.stretch(ui.picture, picture ? PICTURE_HEIGHT : 0);
  }

  private choose(way: 0 | 1) {
    // Nothing closes here, so the callback may run several times and has to close the dialog
    // itself. Without a callback a press does nothing.
    (this.callback as Answer | null)?.(way);
  }
}
