/*
 * Shows the attributes granted by the present total of arm levels beside those of the next one,
 * using the two halves of the shared levels dialog.
 */
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { lang } from '../../../../framework/utils/lang';
import { LevelsDialog } from '../shared/levelsDialog';
import { levelAttributes, totalArmLevel } from './armTotals';

const HEIGHT = 440;

/** Shows what the sum of a hero's arm levels grants. */
export class GodArmLvDlg extends LevelsDialog {
  override initLogic() {
    const { current, next, tipIcon, tip, equips } = this.ui;
    this.title = lang('armLevels');
    current.m_title.text = lang('114026');
    next.m_title.text = lang('114027');
    // Parts of the shared layout that this dialog has no use for.
    tipIcon.visible = tip.visible = equips.visible = false;
    this.View!.height = HEIGHT;
  }

  override get heroId() {
    // Undefined when the dialog was opened with a bare total.
    return this.args[1];
  }

  /** With a hero it is his, also when his arms change. */
  override fill([given, godId]: readonly [totalLevel: number, godId?: bigint]) {
    const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
    // The given total serves only if no hero is found; otherwise it is summed up again from his
    // arms.
    const total = god ? totalArmLevel(god) : given;
    this.showLevel(this.ui.current, total, getProperty(levelAttributes(total)));
    // With a maximum of 100, a total of 99 shows 99 and 100; from 100 on the text for the top
    // level takes the place of the next one.
    if (total < GodArmProtoMgr.Instance.armMaxLv)
      this.showLevel(this.ui.next, total + 1, getProperty(levelAttributes(total + 1)));
    else this.showTop(lang('fullLevel'));
  }
}
