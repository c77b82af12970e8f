/*
 * Shows the former and the new VIP level side by side, the texts of what the new one grants, and a
 * button that hides the window and follows VIP_LINK. What doesn't depend on the level is set once
 * in initLogic, together with the drawing of the rows, and fill writes the rest.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { CommonCom } from '../../packages/CommonCom';
import { blackTierOf, VIP_LINK } from './parts';
import { drawDepiction, getDepictArray } from './vipTexts';

const View = layout(CommonCom, 'VIPLevelUp', {
  banner: 'm_kuang',
  before: 'm_n8',
  now: 'm_n9',
  heading: 'm_n10',
  hint: 'm_n11',
  rights: 'm_n13',
  button: 'm_n6',
  black: 'm_c1',
  close: 'm_close',
});

const MOST_COLUMNS = 2;
const CELL_GAP = 2;

/** Congratulates on a new VIP level, and lists what it grants. */
export class VIPLevelUpTip extends dialog(View) {
  override readonly renewal = 'goesOn';
  private banner!: HappyGetKuang;

  override initLogic() {
    const { banner, heading, hint, rights, button } = this.ui;
    this.banner = new HappyGetKuang(banner);
    this.banner.setTitle(lang('102211'));
    heading.text = lang('102212');
    hint.text = lang('102213');
    button.title = button.m_n1.text = lang('102214');
    // Measured after the title is set. A missing title field counts as width 0.
    button.m_type.selectedIndex = (button.titleField?.textWidth ?? 0) < button.width ? 0 : 1;
    rights.rows<string>(drawDepiction);
    this.click(button, () => {
      this.onHideSelf();
      link_Click(VIP_LINK);
    });
  }

  override fill(level: number) {
    const { before, now, rights, black } = this.ui;
    const isBlack = !!blackTierOf(Number(level));
    this.banner.playSoon();
    before.text = `VIP ${this.dataVO?.others ?? 0}`;
    now.text = `VIP ${level}`;
    black.selectedIndex = Number(isBlack);
    rights.items = getDepictArray(Number(level));
    // Must follow the line that sets the items, as it measures the cells drawn for them: three
    // cells of 40 need 3 * (40 + 2) = 126.
    const needed = rights.children.reduce((sum, cell) => sum + cell.height + CELL_GAP, 0);
    // A black level gets two columns even if its texts would fit in one.
    const columns = isBlack || needed > rights.height ? MOST_COLUMNS : 1;
    this.nextFrame(() => rights.arrange({ columns }));
  }

  override onRemove() {
    this.banner.clearEffect();
  }
}
