/*
 * Shows what a hero gets back for the strengthening of its slots and what the reset costs, then
 * sends the request. fill must run before the upgrades are read or the reset is sent, as both use
 * the hero id it stores.
 */
import { type CostInfo, costsOf } from '../../../../data/config/gods/costs';
import { getResetRewardsByGodPicInfo } from '../../../../data/config/gods/equipStrength';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ReqGodSlotUpgradeMsg } from '../../../../protocol/godEquip';
import { RefundDialog } from '../shared/refundDialog';

const PRICE = 1310001;

/** Takes the strengthening of all slots of a hero back. */
export class EquipResetStrengthDlg extends RefundDialog {
  private m_godId = 0n;

  override get heroId() {
    return this.args[0];
  }

  override fill([godId, rewards]: readonly [godId: bigint, rewards: readonly CostInfo[]]) {
    const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
    this.m_godId = godId;
    this.title = lang('122011');
    this.ui.about.text = lang('122012');
    // The refund is worked out afresh from the hero's record; the rewards handed in count only if
    // that record can't be found. Of the configured price just the first entry is shown.
    this.showRefund(
      god ? getResetRewardsByGodPicInfo(god) : rewards,
      costsOf(services.globalValue(PRICE)).slice(0, 1),
    );
  }

  protected get upgrades() {
    const { m_godId: godId } = this;
    const slots = GodEquipProtoManager.Instance.getGodEquipSlots();
    // One request for each slot of this hero. They are only built here, not sent.
    return slots.map(slotId => new ReqGodSlotUpgradeMsg({ godId, slotId }));
  }

  protected reset() {
    // The dialog closes at once, without waiting for the reply.
    services.data.GodEquipData.reqGodSlotReset(this.m_godId);
    this.onHideSelf();
  }
}
