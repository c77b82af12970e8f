/*
 * Shows the invitation to a hero's trial, with the reason in red when the hero or the player is
 * not ready. Filling stores the hero's id before it reads whyNot, which depends on it. The
 * button's offer works the reason out again when it is asked for, and hands the id to
 * GodFireCopyMgr, which runs the trial itself.
 */
import { ResPath } from '../../../../core/resPath';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { q_sglzone_cfg } from '../../../../data/config/zoneTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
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
    const { picture, heading, fight } = this.ui;
    this.title = lang('107319');
    picture.url = `${ResPath.CommonUIPath}tianshen_bg_zssl.jpg`;
    heading.text = lang('107322');
    fight.title = lang('fight');
    this.offers(fight, () => ({
      whyNot: this.whyNot,
      does: () => GodFireCopyMgr.Inst.openGodFightPage(this.godId),
    }));
  }

  override get heroId() {
    return this.args[0];
  }

  override fill([godId]: readonly [godId: bigint]) {
    this.godId = godId;
    const { whyNot } = this;
    // whyNot is false when nothing stands in the way; the fallback to an empty string below keeps
    // the word "false" out of the text.
    const missing = whyNot && `<br>${warpColorStr(GlobalConst.DEEP_RED, whyNot)}`;
    this.ui.about.html = `${lang('107318')}${missing || ''}`;
  }

  private get whyNot(): string | false {
    // Without a row the needed level is 0, which holds nobody back.
    const needed = q_sglzone_cfg.find(CopyTypeName.copyGodFire)?.q_limit_level ?? 0;
    const god = GodDataCtrl.Instance.getGodPicByGodId(this.godId);
    // The player's level comes first, so if both conditions fail only this one is named. With 60
    // needed, level 59 stops here and level 60 goes on to the hero's growth.
    if (needed > services.data.CharactorAllInfo.level) return lang('107320', needed);
    return !!god && !isFullGrown(god) && lang('107321');
  }
}
