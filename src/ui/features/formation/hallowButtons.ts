/*
 * Draws the hallow of the shown troop and that of its enemy, and opens the dialogs behind them.
 * The player's own side leads to the selection dialog, the enemy's to a help text. Both are read
 * afresh from the opening and the hallow data, so refresh has to run after either changes.
 */
import { ResPath } from '../../../core/resPath';
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { LvStr } from '../../../framework/utils/text';
import type { Loader } from '../../../platform/kit/loader';
import { openDialog } from '../../framework/openDialog';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { hallowFacts } from './hallowFacts';
import { ownHallow } from './powers';
import { WindowPart } from './windowPart';

/** The hallows of the shown troop and of its enemy. */
export class HallowButtons extends WindowPart {
  override initLogic(): void {
    const { m_hallowBt, m_mhallow, m_thallow } = this.ui;
    const select = () => openDialog(DialogWindowType.HolySelectDialog, this.opening.troop, { isModal: true });
    this.click(m_hallowBt, select);
    this.click(m_mhallow, select);
    this.click(m_thallow, () => this.explainEnemyHallow());
  }

  refresh(): void {
    const { m_hallowBt, m_mhallow, m_thallow } = this.ui;
    const hallow = ownHallow(this.opening);
    // Only an exact 0 offers the button; an undefined hallow hides it, too.
    m_hallowBt.visible = hallow === 0;
    // One troop of the opening without a hallow is enough, even if it isn't the shown one.
    m_hallowBt.m_rp.visible = this.opening.args.troopIndexs.some(
      troop => !services.data.HallowsNode.GetTroopHolyId(troop),
    );
    showHallow(m_mhallow, hallow ?? 0);
    showHallow(m_thallow, this.enemyHallow);
  }

  private get enemyHallow(): number {
    return services.data.HallowsNode.GetTroopHolyId(this.opening.troop, false);
  }

  private explainEnemyHallow(): void {
    // An id without a table row has no facts, and then the tap opens nothing.
    const facts = hallowFacts(this.enemyHallow, false, this.opening.mode.isPeak);
    if (facts) showHelpDialog(null, `${facts.name} ${LvStr}${facts.level}`, facts.skill);
  }
}

/**
 * An id without a table row hides the picture and clears its url, so that no earlier icon is left
 * behind.
 */
function showHallow(picture: Loader, holyId: number): void {
  const row = HallowsProtoManager.Instance.get_holyrelic(holyId);
  picture.visible = !!row;
  picture.url = row ? ResPath.getGoodsIcon(row.q_icon) : '';
}
