/*
 * Fills the refund dialog for the magic weapon of one hero. What fill stores is read by the
 * button's offer in RefundDialog when it is used, so each fill has to renew the losses, the hero's
 * id and the price together. A confirmed reset sends the request and closes the window.
 */
import { costsOf } from '../../../../data/config/gods/costs';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { attributesLost } from '../../../../data/gods/precious';
import { cfg } from '../../../../framework/cfg';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ReqGodMagicTransformMsg, ReqGodMagicUpgradeMsg } from '../../../../protocol/godEquip';
import type { GodInfo, GodPictorialInfo } from '../../../../protocol/godRecords';
import { RefundDialog } from '../shared/refundDialog';

/** These take smaller letters. */
const WORDY_LANGUAGES = ['ru', 'pl', 'fr', 'de', 'it', 'en'];
const Font = { usual: 23, wordy: 18 } as const;

/** Takes a magic weapon back to its first model. */
export class GodMagicResetDlg extends RefundDialog {
  private godId = 0n;

  override fill([god]: readonly [GodInfo | GodPictorialInfo]) {
    const weapon = GodEquipProtoManager.Instance.getMagicWeapon(god.magicweapon.modelId);
    this.losses = attributesLost(god.magicweapon);
    this.godId = god.godId;
    this.title = lang('108111');
    this.ui.about.fontSize = WORDY_LANGUAGES.includes(cfg.language ?? '') ? Font.wordy : Font.usual;
    this.ui.about.text = lang('108112');
    // Just the first entry of the reset cost is passed on, so the offer charges for the same item
    // that the button shows.
    this.showRefund(costsOf(weapon?.q_reset_material), costsOf(weapon?.q_reset_cost).slice(0, 1));
  }

  /**
   * RefundDialog asks for each of these whether it is still being handled, and holds the reset
   * back while one is.
   */
  protected get upgrades() {
    const { godId } = this;
    return [new ReqGodMagicUpgradeMsg({ godId }), new ReqGodMagicTransformMsg({ godId })];
  }

  protected reset() {
    services.data.GodEquipData.reqGodMagicReset(this.godId);
    this.onHideSelf();
  }
}
