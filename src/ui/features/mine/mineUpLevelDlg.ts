/*
 * Lists the changes handed to it under an animated heading. `initLogic` builds the heading and
 * binds the row renderer, `fill` supplies the rows, and `onDisplay` and `onRemove` start and clear
 * the heading's effect. The effect belongs to the widget, not to the rows, so a new `fill` leaves
 * it alone.
 */
import type { MineUpLvItemInfo } from '../../../data/nodes/copies/mineUpLvItemInfo';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageMine } from '../../packages/PageMine';
import type { MineView } from './parts';

const View = layout(PageMine, 'MineUpLevelDlg', {
  kuang: 'm_kuang',
  changes: 'm_changes',
  closeTip: 'm_tip',
  about: 'm_desc',
});

/** What each mine yields on the new level. */
export class MineUpLevelDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private m_kuang!: HappyGetKuang;

  override initLogic() {
    const { kuang, changes, closeTip, about } = this.ui;
    this.m_kuang = new HappyGetKuang(kuang);
    this.m_kuang.setTitle(lang('125011'));
    this.closesAnywhere(closeTip, lang('1304'));
    about.text = lang('118107');
    changes.rows<MineUpLvItemInfo>(_renderChange);
  }

  override onDisplay() {
    this.m_kuang.playSoon();
  }

  override onRemove() {
    this.m_kuang.clearEffect();
  }

  /**
   * Both defaults matter: without arguments, or with an empty tuple, the list is emptied instead
   * of keeping the rows of an earlier fill.
   */
  override fill([changes = []]: readonly [changes?: readonly MineUpLvItemInfo[]] = []) {
    this.ui.changes.items = changes;
  }
}

function _renderChange({ icon, text1, text2 }: MineUpLvItemInfo, row: MineView<'MineUpLevelItem'>) {
  row.m_icon.url = icon;
  row.m_text1.html = text1;
  row.m_text2.html = text2;
}
