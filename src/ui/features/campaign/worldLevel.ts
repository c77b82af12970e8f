/*
 * Composes three lines of text about the world's level, the last with the current number from
 * `MainData`. The body stays hidden until the server's push arrives, and later pushes redraw it
 * while the dialog is shown.
 */
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { getDigits } from '../../../framework/utils/text';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSelectMap } from '../../packages/PageSelectMap';

const View = layout(PageSelectMap, 'WorldLevel', { close: 'm_n1', title: 'm_n2', body: 'm_n3' });

/** By how much players below the world's level gain more. */
const extraGain = 1040013;

/** Tells the level of the world, and what it grants. */
export class WorldLevel extends dialog(View) {
  override initLogic() {
    this.ui.title.text = lang('worldLv');
    this.hideUntilTold(PushWorldLvMsg, this.ui.body);
    this.listen(PushWorldLvMsg, () => this.refresh());
  }

  override refresh() {
    const { body } = this.ui;
    body.html = [
      lang('worldLv1'),
      lang('worldLv2', getDigits(services.globalValue(extraGain))),
      lang('worldLv3', services.data.MainData.worldLv),
    ].join('<br>');
    // Comes after the text is set, since the new lines decide the size.
    this.stretchToText(body);
  }
}
