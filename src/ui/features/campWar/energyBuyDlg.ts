/*
 * Shows the energy of the gods who can attack, and sells more of it for diamonds. On display the
 * server is asked for the energies and for the purchases left; news of them leads to `refresh`,
 * which redraws the cells and the button. The offer is worked out separately from the same
 * helpers, so the price on the button and the one in the question come from one sum.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { DIAMONDS } from '../../../data/config/currencies';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { q_special_troop } from '../../../data/config/zoneTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isCanFight } from '../../../data/gods/godRules';
import { CampArenaModel } from '../../../data/nodes/campWar/campArenaModel';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { ResCrossSvsGetGodPhysicalMsg } from '../../../protocol/campWar';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { godItemUI } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { drawPrice, war, whyNoWar } from './parts';

const View = layout(PagePowerWar, 'CampEnergyBuyDlg', {
  frame: 'm_bgCom',
  gods: 'm_gods',
  tip: 'm_tip',
  buy: 'm_buyButton',
});

/** The energy of the gods who may attack, and one more for each of them. */
export class CampEnergyBuyDlg extends dialog(View) {
  override initLogic() {
    const { ui } = this;
    this.title = lang('115309');
    ui.tip.text = lang('115310');
    ui.gods.rows<GodPictorialInfo>(({ modelId, godId }, cell) => {
      const energy = war().getGodEnergyCount(godId);
      const count = warpColorStr(energy > 0 ? GlobalConst.WHITE : GlobalConst.DEEP_RED, energy);
      godItemUI(cell.m_god, { modelId, godId });
      cell.m_icon.url = `${ResPath.commUrl}shenji_shenli.png`;
      // Until the answer has come the energy is not known, and a number here would mislead.
      cell.m_note.html = hasTold(ResCrossSvsGetGodPhysicalMsg)
        ? `${count}/${CampUtil.getGodMaxEnergy()}`
        : '';
    });
    // A fight may have spent some since the war's page has asked.
    this.hideUntilHeard(ResCrossSvsGetGodPhysicalMsg, ui.buy);
    // The getter is read through a function, so the offer is built from the current counts and not
    // from those at the start.
    this.offers(ui.buy, () => this.offer);
    this.listen(CampArenaModel.MSG_UPDATE_BUY_PHYSICAL, this.refresh);
  }

  override onDisplay() {
    war().reqCrossSvsGetGodPhysical();
    war().reqGetGodPhysicalCnt();
  }

  override refresh() {
    const { gods, buy } = this.ui;
    gods.items = attackers();
    // Undefined means not yet told, which is not the same as zero: with no purchases left the
    // button stays enabled, and the offer gives the reason.
    buy.enabled = war().getData().leftPhysicalCnt !== undefined;
    // The next price depends on the purchases left, so 0 is passed while they are unknown.
    drawPrice(buy, buy.enabled ? nextPrice() : 0, lang('buyItem'));
  }

  /**
   * The reasons are tried in order: no war, all gods full, no purchase left. If none applies the
   * last part yields false, so nothing stands in the way. `needsVip` is off for the first two,
   * which do not hang on the number of purchases.
   */
  private get offer(): Offer {
    // Also true when no god can attack, as `every` holds for an empty list; buying is then refused
    // as well.
    const isRested = attackers().every(isFull);
    return {
      whyNot:
        whyNoWar() || (isRested ? lang('campRested') : war().getLeftPhysicalCnt() <= 0 && lang('101005')),
      needsVip: !whyNoWar() && !isRested,
      costs: [{ id: DIAMONDS, num: nextPrice() }],
      priceField: this.ui.buy.m_iconText.m_text,
      question: lang('115312', nextPrice()),
      does: () => war().reqBuyGodPhysical(1),
    };
  }
}

/**
 * A god above the maximum counts as full too.
 */
const isFull = ({ godId }: GodPictorialInfo) => war().getGodEnergyCount(godId) >= CampUtil.getGodMaxEnergy();

/**
 * The allowance less what is left is the number already bought: 5 allowed and 3 left give 2, and
 * the price is looked up for that.
 */
const nextPrice = () =>
  CampUtil.priceOf(
    CampSetting.energyPrices,
    VipProtoManager.Instance.getCampPhysicalCnt() - war().getLeftPhysicalCnt(),
  );

function attackers(): GodPictorialInfo[] {
  const troop = q_special_troop.find(TroopIndex.campAttack);
  if (!troop) return [];
  // `filter` makes a new array, so the sorting leaves the order of the player's own list alone. A
  // later field decides only when the earlier ones are equal: level 80 goes before level 70
  // whatever their stars. The model id, rising, settles full ties and keeps the order steady.
  return GodDataCtrl.Instance.GodPicInfos.filter(god =>
    isCanFight(god, troop.q_god_min_lv, troop.q_god_max_lv),
  ).sort(
    (a, b) =>
      b.reincarnateLv - a.reincarnateLv ||
      b.level - a.level ||
      b.starCnt - a.starCnt ||
      b.fightPower - a.fightPower ||
      a.modelId - b.modelId,
  );
}
