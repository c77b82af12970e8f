import { ResPath } from '../../../../core/resPath';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { q_sglzone_cfg } from '../../../../data/config/zoneTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageGod } from '../../../packages/PageGod';
import { GodFireCopyMgr } from './godFireCopyMgr';
import { isFullGrown } from './godFireData';

const View = layout(PageGod, 'GodFireCopyDlg', {
  frame: 'm_bgCom',
  picture: 'm_bg',
  heading: 'm_h1',
  about: 'm_desc',
  fight: 'm_button',
});

/** Invites a reborn hero to its trial. */
export class GodFireCopyDlg extends dialog(View) {
  private godId = 0n;

  override initLogic() {
    const { picture, heading, about, fight } = this.ui;
    this.title = lang('107319');
    picture.url = `${ResPath.CommonUIPath}tianshen_bg_zssl.jpg`;
    heading.text = lang('107322');
    about.html = lang('107318');
    fight.title = lang('fight');
    this.click(fight, () => this.onFight());
  }

  override get heroId() {
    return this.args[0];
  }

  override fill([godId]: readonly [godId: bigint]) {
    this.godId = godId;
  }

  private onFight() {
    if (!this.godId) return;
    const needed = q_sglzone_cfg.find(CopyTypeName.copyGodFire)?.q_limit_level ?? 0;
    const god = GodDataCtrl.Instance.getGodPicByGodId(this.godId);
    if (needed > services.data.CharactorAllInfo.level) services.floatTip(lang('107320', needed));
    else if (god && !isFullGrown(god)) services.floatTip(lang('107321'));
    else GodFireCopyMgr.Inst.openGodFightPage(this.godId);
  }
}
