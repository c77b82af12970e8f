/*
 * Fills a refund dialog for one hero's weapon: the items that come back for its present level, and
 * what the reset costs by that level's row. The hero's id is kept in godId, from which the later
 * requests are built, so fill has to come first.
 */
import { asCost, costsOf } from '../../../../data/config/gods/costs';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ReqGodSecretUpgradeMsg } from '../../../../protocol/godEquip';
import type { GodInfo } from '../../../../protocol/godRecords';
import { RefundDialog } from '../shared/refundDialog';

const gear = GodEquipProtoManager.Instance;

/** Takes a secret weapon back to its first level. */
export class SecretWeaponResetDlg extends RefundDialog {
  private godId = 0n;

  override fill({ godId, secretweapon: { lvId } }: GodInfo) {
    const refund = gear.get_secret_weapon_reset_back_item(lvId).map(asCost);
    this.godId = godId;
    this.title = lang('108117');
    this.ui.about.ubb = lang('108118');
    this.showRefund(refund, costsOf(gear.get_q_secret_weapon_lv(lvId)?.q_reset_cost));
  }

  /**
   * Built on each read, so the message names the hero of the latest fill.
   */
  protected get upgrades() {
    return [new ReqGodSecretUpgradeMsg({ godId: this.godId })];
  }

  protected reset() {
    services.data.GodEquipData.reqGodSecretReset(this.godId, this.closesThis);
  }
}
