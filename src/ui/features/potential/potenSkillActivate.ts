/*
 * Announces a newly active skill: the banner is built once in `initLogic`, while each `fill` plays
 * it again and shows the skill that was passed in. A tap anywhere closes the dialog.
 */
import { lang } from '../../../framework/utils/lang';
import { setSkillCom } from '../../common/gods/potenUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PagePotential } from '../../packages/PagePotential';

const View = layout(PagePotential, 'GetSkillTipDlg', {
  banner: 'm_n0',
  skill: 'm_n1',
  hint: 'm_n9',
  closeTip: 'm_n10',
});

/** A skill has become active in a slot. */
export class PotenSkillActivate extends dialog(View) {
  override readonly renewal = 'goesOn';
  private banner!: HappyGetKuang;

  override initLogic() {
    const { banner, hint, closeTip } = this.ui;
    this.banner = new HappyGetKuang(banner);
    this.banner.setTitle(lang('124027'));
    hint.text = lang('124013');
    this.closesAnywhere(closeTip, lang('1304'));
  }

  override fill(skillId: number) {
    this.banner.playSoon();
    setSkillCom(this.ui.skill, skillId, true, 0);
  }

  /**
   * Clears the banner's effect when the dialog goes, since `fill` may have started it.
   */
  override onRemove() {
    this.banner.clearEffect();
  }
}
