/*
 * Runs two changes of a magic weapon in one window, with isUpgrade telling them apart. A transform
 * leaves its roll in the weapon's notSave fields until the player saves it, while an upgrade
 * counts at once. After each reply draw paints both panes, the costs and the buttons anew from the
 * stored record, and the offers read the same getters. An upgrade ends in goOn, which shows the
 * next level or returns to the card from the last one.
 */
import { orders } from '../../../../core/orders';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { attributesRedrawn, isRareAffix, rareAttributes } from '../../../../data/gods/precious';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import {
  ReqGodMagicSaveMsg,
  ReqGodMagicTransformMsg,
  ReqGodMagicUpgradeMsg,
} from '../../../../protocol/godEquip';
import type {
  AffixAttribute,
  GodInfo,
  GodPictorialInfo,
  MagicweaponBean,
} from '../../../../protocol/godRecords';
import * as GodUtils from '../../../common/gods/godUtils';
import { mayKeep, mayRoll } from '../../../common/gods/unseenRoll';
import { magicWeaponUI } from '../../../framework/icons/gearIcons';
import { inPicture, type Offer } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { warpColorStrByQuality } from '../../../framework/utils/itemTexts';
import { mustWait } from '../../../framework/utils/mustWait';
import { beginPane, Comparison, Reveal } from '../shared/comparison';
import type { GearView } from '../shared/parts';
import { setButton, showCosts } from '../shared/parts';
import { affixLines, MagicCard, MagicChange } from './magicWeaponDlg';

const gear = GodEquipProtoManager.Instance;

type Hero = GodInfo | GodPictorialInfo;

const SPARKLE_TOP = 85;
const PRICE_GAP = 12;
/** Milliseconds after an upgrade without the lock: until the gain is shown, and until the window goes on. */
const AfterUpgrade = { gain: 1200, goOn: 1400 } as const;

/**
 * Sorts a copy, so the record keeps its order, and equal types stand in the same order in both
 * panes.
 */
const byType = (attrs: readonly AffixAttribute[]) => attrs.toSorted((a, b) => a.type - b.type);

/** Rolls the attributes of a magic weapon anew, or raises it to its next model. */
export class MagicWeaponUpDlg extends Comparison {
  override readonly renewal = 'showsAnew';
  private god!: Hero;
  private isUpgrade = false;
  /**
   * What the player ticked, which may not be possible at this level; isLocked tells whether it
   * counts.
   */
  private wantsLock = false;
  /**
   * Set by drawResult and read by sparkle, which may run later, so the result must be drawn first.
   */
  private resultLines = 0;

  override initLogic() {
    super.initLogic();
    const { unknown, tips, lock, pay, save } = this.ui;
    unknown.m_txt.text = lang('108103');
    lock.m_txt.text = lang('108106');
    tips.text = lang('124036');
    this.offers(pay, () => this.offer);
    this.offers(save, () => this.saving);
    this.offers(lock, () => ({
      whyNot: !this.raised && lang('weaponCannotKeep'),
      does: () => {
        // The tick, the costs and the preview of the next level all depend on the lock, hence the
        // full redraw.
        this.wantsLock = !this.wantsLock;
        this.draw();
      },
    }));
  }

  override onOpen() {
    this.wantsLock = false;
  }

  override fill([god, type]: readonly [god: Hero, type: number]) {
    // Read now, because the answer below may arrive when this is no longer the first fill.
    const { isFirstFill } = this;
    this.god = god;
    this.isUpgrade = type === MagicChange.upgrade;
    GodDataCtrl.Instance.drawGodInfo(god.godId, current => {
      // Drops an answer that comes after the window was closed or turned to another hero.
      if (!this.isShowing || current.godId !== this.god.godId) return;
      // On a later fill the weapon may have reached its last model meanwhile; goOn then leads back
      // to the card, which draw alone wouldn't do.
      if (this.isUpgrade && !isFirstFill) this.goOn(current, false);
      else this.draw();
    });
  }

  private get weapon(): MagicweaponBean {
    // Looked up on each use, so costs, offers and panes follow the stored record after a reply.
    // The hero passed to fill serves until there is one.
    return (GodDataCtrl.Instance.getGodInfoByGodId(this.god.godId) ?? this.god).magicweapon;
  }

  /** The next level with these attributes, if it can have them. */
  private get raised(): MagicweaponBean | undefined {
    // The hero is unset before the first fill, in spite of its type.
    return this.god && gear.getLockMagicWeapon(this.weapon);
  }

  private get isLocked(): boolean {
    // When the next level can't keep the attributes, the wish stays but has no effect: no tick, no
    // lock cost, and the request goes out without the lock.
    return this.wantsLock && !!this.raised;
  }

  private get costs(): CostInfo[] {
    const { modelId } = this.weapon;
    if (!this.isUpgrade) return gear.getChangeCost(modelId);
    const lockCost = this.isLocked && gear.getLockCost(modelId);
    // The lock comes first, ahead of the materials: one lock cost and two materials make three
    // entries.
    return [...(lockCost ? [lockCost] : []), ...gear.getUpgradeCost(modelId)];
  }

  private draw(animate = false) {
    const { current, tips, lock, pay, costs } = this.ui;
    const { weapon, isUpgrade } = this;
    this.title = isUpgrade ? lang('108102') : lang('108101');
    setButton(pay, isUpgrade ? lang('LevelUp') : lang('108104'));
    drawWeapon(current, weapon.modelId, weapon.attrs);
    tips.visible = !isUpgrade;
    lock.visible = isUpgrade;
    lock.m_tick.visible = this.isLocked;
    // The price beside the lock is shown whether it is ticked or not; the cost list includes it
    // only when isLocked holds.
    const lockCost = gear.getLockCost(weapon.modelId);
    lock.m_price.ubb = lockCost ? inPicture(lockCost) : '';
    lock.m_price.x = lock.m_txt.x + lock.m_txt.textWidth + PRICE_GAP;
    this.offerSave(!isUpgrade && weapon.notSaveAffixId > 0);
    showCosts(costs, this.costs);

    // An upgrade can be previewed only with the lock, as the attributes are otherwise drawn on the
    // server's reply. A transform shows its unsaved roll, if there is one.
    const result = isUpgrade ? this.isLocked && this.raised : weapon.notSaveAffixId > 0 && weapon;
    if (result) this.drawResult(result.modelId, result.notSaveAttrs, isRareAffix(result.notSaveAffixId));
    // Leaves before showResult below, since reveal shows the result itself, possibly after the
    // flash.
    if (result && animate && !isUpgrade) return this.reveal();
    if (result && animate) this.sparkle(this.resultLines, SPARKLE_TOP);
    this.showResult(!!result);
  }

  private drawResult(modelId: number, attrs: readonly AffixAttribute[], prized: boolean) {
    drawWeapon(this.ui.result, modelId, attrs);
    this.ui.result.m_best.visible = prized;
    this.resultLines = attrs.length;
  }

  private reveal() {
    const show = () => {
      this.showResult(true);
      this.later(Reveal.sparkle, () => this.sparkle(this.resultLines, SPARKLE_TOP));
    };
    this.flash();
    // The first roll waits for the flash to cover the change from the unknown pane. With a result
    // already on view the new one is shown at once.
    if (this.ui.unknown.visible) this.later(Reveal.flash, show);
    else show();
  }

  private get offer(): Offer {
    // While an unlocked upgrade is being shown, a tap on the button does nothing, so no second
    // order goes out before the next level is drawn.
    if (!this.god || this.replyGuard.waits) return { does() {} };
    const { godId } = this.god;
    const { modelId, notSaveAffixId, notSaveAttrs } = this.weapon;
    const { costs } = this;
    if (this.isUpgrade) {
      const isLimited = gear.isLimitGodFireUpMagicWeapon(modelId, godId);
      return {
        whyNot: isLimited && lang('107312', gear.getMagicWeaponNeedFireLv(modelId)),
        costs,
        loses: attributesRedrawn(this.weapon, this.isLocked),
        question: !this.isLocked && lang('weaponDrawsAnew'),
        does: () => this.upgrade(),
      };
    }
    return {
      costs,
      loses: rareAttributes(notSaveAffixId, notSaveAttrs),
      // Returning without calling yes ends the attempt. An unanswered save or upgrade would change
      // what this roll replaces or costs, so neither may be under way; the warning text is passed
      // only when the unsaved roll is rare.
      question: yes => {
        if (!mayRoll(new ReqGodMagicSaveMsg({ godId }))) return;
        // The next level has another price.
        if (mustWait(orders.isHandling(new ReqGodMagicUpgradeMsg({ godId })))) return;
        yes(isRareAffix(notSaveAffixId) && lang('108115'));
      },
      does: () =>
        services.data.GodEquipData.reqGodMagicTransform(godId, () => {
          H5Console.log('法宝转换成功！！！');
          if (this.isShowing) this.draw(true);
        }),
    };
  }

  private get saving(): Offer {
    if (!this.god) return { does() {} };
    const { godId } = this.god;
    const { affixId, attrs } = this.weapon;
    // Saving replaces the weapon's present attributes, so these are what can be lost, whereas a
    // new transform loses the unsaved roll.
    const loses = rareAttributes(affixId, attrs);
    return {
      loses,
      question: yes => {
        if (mayKeep(godId, new ReqGodMagicTransformMsg({ godId }))) yes(loses.length > 0 && lang('108114'));
      },
      does: () => this.save(),
    };
  }

  private save() {
    const { godId } = this.god;
    // Taken before the request, because after the reply the weapon getter gives the saved
    // attributes, and the gain window needs the old ones as well.
    const { attrs } = this.weapon;
    services.data.GodEquipData.reqGodMagicSave(godId, () => {
      H5Console.log('法宝保存成功！！！');
      const god = GodDataCtrl.Instance.getGodInfoByGodId(godId);
      if (!this.isShowing) return;
      // A result that was still to be revealed is the weapon now.
      clock.clearAll(this);
      this.draw();
      if (god) GodUtils.openGetMagicWeaponDlg(god, attrs);
    });
  }

  private upgrade() {
    const { godId } = this.god;
    // Lock and attributes are noted when the order is sent: the player may change the lock before
    // the reply, and the reply has to be shown as it was ordered.
    const { isLocked } = this;
    const { attrs } = this.weapon;
    services.data.GodEquipData.reqGodMagicUpgrade(godId, Number(isLocked), () => {
      H5Console.log('法宝升级成功！！！');
      const god = GodDataCtrl.Instance.getGodInfoByGodId(godId);
      // If the window has closed or moved to another hero, the reply is not shown here.
      if (god && this.isShowing && godId === this.god.godId) this.upgraded(god, isLocked, attrs);
    });
  }

  private upgraded(god: GodInfo, wasLocked: boolean, before: readonly AffixAttribute[]) {
    // On a slow line the player may have gone on to the transform.
    if (!this.isUpgrade) return this.draw();
    // With the lock the result was on view before the order, so there is nothing to reveal and the
    // window goes on at once.
    if (wasLocked) {
      this.goOn(god, true);
      GodUtils.openGetMagicWeaponDlg(god, before);
      return;
    }
    // The next level isn't there to be seen yet.
    this.replyGuard.begin();
    this.drawResult(god.magicweapon.modelId, god.magicweapon.attrs, false);
    // Needs the result drawn just before, for its pane and its number of lines.
    this.reveal();
    this.afterEffect(AfterUpgrade.gain, () => GodUtils.openGetMagicWeaponDlg(god, before));
    // Comes 200 milliseconds after the gain window, at 1400 against 1200, so the result isn't
    // replaced by the next level before the gain is shown.
    this.later(AfterUpgrade.goOn, () => this.goOn(god, false));
  }

  /** To the next level, or from the last one back to the card. */
  private goOn(god: GodInfo, animate: boolean) {
    // Ended on this path for every upgrade, locked or not, and before the redraw, so the button
    // works again for the next level.
    this.replyGuard.end();
    this.draw(animate);
    // Below the last model the window stays open for another upgrade. At the last one it closes
    // and the hero's own card opens in its place.
    if (!gear.magicWeaponIsFull(god.magicweapon.modelId)) return;
    this.onHideSelf();
    openDialog(DialogWindowType.MagicWeaponDlg, [god, MagicCard.own]);
  }
}

function drawWeapon(pane: GearView<'Pane'>, modelId: number, attrs: readonly AffixAttribute[]) {
  // A model without a row is drawn with quality 0 and no name.
  const { q_quality = 0, q_name = '' } = gear.getMagicWeapon(modelId) ?? {};
  magicWeaponUI(pane.m_icon, null, -1, modelId);
  beginPane(pane, q_quality, warpColorStrByQuality(q_quality, q_name))
    .heading(lang('108110'))
    .lines(affixLines(byType(attrs)));
}
