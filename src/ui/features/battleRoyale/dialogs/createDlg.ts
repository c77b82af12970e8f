/*
 * Fills a plain dialog with one explanatory text and a hint on how to close it.
 */
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';

const View = layout(PageBattleRoyale, 'BattleRoyaleCreateDlg', { desc: 'm_desc', tip: 'm_tip' });

/** Explains how a castle is founded. */
export class BattleRoyaleCreateDlg extends dialog(View) {
  override initLogic() {
    const { desc, tip } = this.ui;
    // The text is written in UBB codes, which have to be converted before it is set as html.
    desc.html = UBB2HTML(lang('205057'));
    this.closesAnywhere(tip, lang('1304'));
  }
}
