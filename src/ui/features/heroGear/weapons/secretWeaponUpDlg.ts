/*
 * Sets a secret weapon at its present level beside the next one and sends the upgrade. Filling
 * asks for the hero's record, and then the dialog either draws both levels or closes because no
 * level follows. A successful upgrade passes the same test, so the dialog stays open from level to
 * level. The drawn hero is kept in god, which the pay button's offer and the reply check both
 * read.
 */
import { type CostInfo, costsOf } from '../../../../data/config/gods/costs';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { GodInfo } from '../../../../protocol/godRecords';
import { beginPane, Comparison } from '../shared/comparison';
import type { GearView } from '../shared/parts';
import { setButton, showCosts } from '../shared/parts';
import { drawSecretWeapon, secretWeaponAt, skillSteps } from './secretWeapon';

const gear = GodEquipProtoManager.Instance;

const SPARKLE_TOP = 85;

/** Raises a secret weapon level by level, and closes at the last. */
export class SecretWeaponUpDlg extends Comparison {
  override readonly renewal = 'showsAnew';
  private god: GodInfo | undefined;

  override initLogic() {
    super.initLogic();
    this.title = lang('117013');
    setButton(this.ui.pay, lang('LevelUp'));
    this.offers(this.ui.pay, () => {
      const { god } = this;
      // Until the first draw there is no hero, and the offer then has no costs and does nothing.
      return god ? { costs: priceOf(god), does: () => this.upgrade(god) } : { does() {} };
    });
    this.offerSave(false);
    this.showResult(true);
  }

  override fill({ godId }: GodInfo) {
    // By the time of the answer the dialog may be closed or filled with another hero, so both are
    // checked before going on.
    GodDataCtrl.Instance.drawGodInfo(
      godId,
      god => this.isShowing && this.args.godId === godId && this.goOn(god),
    );
  }

  private draw(god: GodInfo) {
    const { current, result, costs, tips } = this.ui;
    const level = god.secretweapon.lvId;
    // With steps at levels 10, 20 and 30, a weapon of level 10 gets 20, as a step at the present
    // level is already reached. The first match counts, so this relies on the steps standing in
    // rising order.
    const nextStep = skillSteps(god).find(step => step.level > level);
    this.god = god;
    drawLevel(current, god, level);
    // Both callers of draw have checked that a row exists for this level.
    drawLevel(result, god, level + 1);
    tips.text = nextStep ? lang('secretNextStep', nextStep.level) : '';
    showCosts(costs, priceOf(god));
  }

  /** To the next level, if there is one. */
  private goOn(god: GodInfo) {
    if (gear.get_q_secret_weapon_lv(god.secretweapon.lvId + 1)) this.draw(god);
    else this.onHideSelf();
  }

  private upgrade(god: GodInfo) {
    services.data.GodEquipData.reqGodSecretUpgrade(god.godId, ({ godId, secretweapon: { lvId } }) => {
      if (!this.isShowing || godId !== this.god?.godId) return;
      // The reply carries the level just reached. In a table that ends at 50, a reply of 49 draws
      // 49 beside 50, and a reply of 50 closes the dialog.
      if (!gear.get_q_secret_weapon_lv(lvId + 1)) return this.onHideSelf();
      this.draw(services.data.GodData.getGodInfo(godId) ?? this.god);
      // The number of sparkles follows the attribute lines of the level just reached, which draw
      // has put into the left pane.
      this.sparkle(secretWeaponAt(this.god, lvId).attributes.length, SPARKLE_TOP);
    });
  }
}

/**
 * The price of a rise stands in the row of the level that is left: going from 4 to 5 is paid by
 * row 4.
 */
const priceOf = ({ secretweapon: { lvId } }: GodInfo): CostInfo[] =>
  costsOf(gear.get_q_secret_weapon_lv(lvId)?.q_upgrade_cost);

function drawLevel(pane: GearView<'Pane'>, god: GodInfo, level: number): void {
  const { quality, name, attributes } = secretWeaponAt(god, level);
  drawSecretWeapon(pane.m_icon, god, level);
  beginPane(pane, quality, name).heading(lang('102025')).lines(attributes);
}
