/*
 * Compares the resonance level a hero has reached with the one after it, and shows the hero's
 * equipment below. Everything is read anew in fill from the hero id, and the dialog itself stores
 * nothing.
 */
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { ItemClick } from '../../../framework/icons/clicks';
import { LevelsDialog } from '../shared/levelsDialog';
import { drawSlot, equipmentParts } from './slots';

const gear = GodEquipProtoManager.Instance;

/** Shows what a hero gains when all its slots are strong. */
export class EquipResonanceDlg extends LevelsDialog {
  override initLogic() {
    this.title = lang('122007');
    this.ui.current.m_title.text = lang('122008');
    this.ui.next.m_title.html = warpColorStr(GlobalConst.ORANGE, lang('122009'));
  }

  override get heroId() {
    return this.args[0];
  }

  override fill([godId]: readonly [godId: bigint]) {
    const { current, next, tip, tipIcon, equips } = this.ui;
    const reached = services.data.GodEquipData.getEquipResonanceCfg(godId);
    // Levels are numbered in steps of one: after level 3 comes 4, and a hero with none yet looks
    // at level 1. No row means that the top is reached.
    const coming = gear.getEquipResonance((reached?.q_id ?? 0) + 1);
    if (reached) this.showLevel(current, reached.q_id, getProperty(reached.q_attr));
    else
      this.showLevel(
        current,
        0,
        getProperty(coming?.q_attr).map(([icon, name]) => [icon, name, '0']),
      );
    if (coming) this.showLevel(next, coming.q_id, getProperty(coming.q_attr));
    else this.showTop(lang('122006'));
    // At the top there is no requirement left to tell, so the text is emptied and its icon hidden.
    tip.text = coming ? lang('122010', coming.q_lv1, coming.q_id) : '';
    tipIcon.visible = !!coming;
    equips.rows<number>((part, slot) => drawSlot(slot, godId, part, ItemClick.tips));
    equips.items = equipmentParts();
  }
}
