/*
 * Draws the magic and the secret weapon of the hero on show and lets a tap activate them. Each
 * slot is in one of several states: no record, closed, ready to be activated, or active, and
 * drawing and tapping go by the same checks. An activation plays its burst first and asks the
 * server a moment later; the reply redraws the slots if the same hero is still shown. Hints wait
 * on the clock for a few frames, so each new drawing and clear must cancel them.
 */
import { ResPath } from '../../../../core/resPath';
import { playSound } from '../../../../core/soundType';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { GodPageView } from '../../../common/gods/godPage';
import * as GodUtils from '../../../common/gods/godUtils';
import { onPress } from '../../../framework/buttonEffects';
import { _showMagicWeapon, _showSecreWeapon, magicWeaponUI } from '../../../framework/icons/gearIcons';
import { itemUInil } from '../../../framework/icons/itemIcon';
import { itemGodEquipKuang, itemUIRedPoint } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { EffectLayer } from '../shared/effectLayer';
import type { GearView } from '../shared/parts';
import { drawSecretWeapon } from '../weapons/secretWeapon';
import { GearPart, partName } from './slots';

const gear = GodEquipProtoManager.Instance;
const redPoints = GodRedPointCtrl.Instance;

const HINT = 'UIEffect_jiesuo';
const BURST = 'UIEffect_jiesuobao';
const SOUND = 'shenli_button';
const EFFECT_FRAMES = 3;
/** Milliseconds in which the burst plays before the server is asked. */
const ACTIVATION_DELAY = 300;
/**
 * A slot sits elsewhere when both weapons are shown, so its effects need another x then.
 */
const Offset = { alone: -295, magicOfBoth: -208, secretOfBoth: -386, y: -94 } as const;
const Frame = { magic: 1, secret: 3 } as const;
/**
 * The answers of gear.canAtcSecretWeapon, as tapSecret explains them to the player.
 */
const SecretState = { allowed: 0, needsFire: 1, needsStars: 2 } as const;
const OWN_CARD = 0;

/** The magic and the secret weapon on the equipment tab: a tap activates them, and later shows them. */
export class WeaponSlots {
  private god!: GodInfo;
  /**
   * Shared by both weapons, so a tap on one is passed over while the other is being activated.
   */
  private isActivating = false;
  /**
   * The magic weapon has two layers, so its hint can be removed while the burst plays in the
   * other. The secret weapon has one, which playOnSecret empties before each effect.
   */
  private readonly magicHint: EffectLayer;
  private readonly magicBurst: EffectLayer;
  private readonly secretEffect: EffectLayer;

  constructor(private readonly view: GodPageView['m_equip']) {
    this.magicHint = new EffectLayer(view.m_syk);
    this.magicBurst = new EffectLayer(view.m_syk);
    this.secretEffect = new EffectLayer(view.m_mwk);
    onPress(view.m_syk, () => this.tapMagic());
    onPress(view.m_mwk, () => this.tapSecret());
  }

  draw(god: GodInfo): void {
    const [hasMagic, hasSecret] = [gear.isShowMagicWeapon(god.modelId), gear.isShowSecretWeapon(god.modelId)];
    this.god = god;
    this.drawMagic();
    this.drawSecret();
    // Set after both slots are drawn. The hints still get the right offset, because they start
    // some frames later and play reads the page then.
    this.view.m_c1.selectedPage = hasMagic ? (hasSecret ? 'both' : 'magic') : hasSecret ? 'secret' : 'none';
  }

  /**
   * Cancels waiting hints by the same method references they were scheduled with. An activation
   * that was already tapped stays on the clock, and its request still goes out.
   */
  clear(): void {
    clock.clear(this, this.hintMagic);
    clock.clear(this, this.hintSecret);
    for (const layer of [this.magicHint, this.magicBurst, this.secretEffect]) layer.clear();
  }

  private drawMagic() {
    const { god } = this;
    const { m_item } = this.emptied(this.view.m_syk, GearPart.magicWeapon);
    this.magicHint.clear();
    // Drops a hint that an earlier drawing left waiting, so it can't play over a weapon that has
    // become active since.
    clock.clear(this, this.hintMagic);
    // A weapon with a model is drawn; one that can be activated gets a hint; one that can't gets
    // the mask. Without a record the slot stays as emptied left it.
    if (god.magicweapon?.modelId) magicWeaponUI(m_item, god);
    else if (god.magicweapon && gear.canAtcMagicWeapon(god))
      clock.frameOnce(EFFECT_FRAMES, this, this.hintMagic);
    else if (god.magicweapon) itemUIMask(m_item, Overlay.closedSlot);
    itemGodEquipKuang(m_item, Frame.magic);
    itemUIRedPoint(m_item, redPoints.getMagicWeaponRp(god.godId));
  }

  private drawSecret() {
    const { god } = this;
    const { m_item } = this.emptied(this.view.m_mwk, GearPart.secretWeapon);
    this.secretEffect.clear();
    clock.clear(this, this.hintSecret);
    if (god.secretweapon?.lvId) drawSecretWeapon(m_item, god);
    else if (god.secretweapon && this.secretState === SecretState.allowed)
      clock.frameOnce(EFFECT_FRAMES, this, this.hintSecret);
    else if (god.secretweapon) itemUIMask(m_item, Overlay.closedSlot);
    itemGodEquipKuang(m_item, Frame.secret);
    itemUIRedPoint(m_item, redPoints.getSecretWeaponRp(god.godId));
  }

  /**
   * Puts the default icon and the part's name back, so nothing of the last hero's weapon shows
   * through in the states that draw no icon.
   */
  private emptied(slot: GearView<'Slot'>, part: number) {
    itemUInil(slot.m_item, ResPath.getEquipDefualtIcon(part));
    slot.m_part.text = partName(part);
    return slot;
  }

  private get secretState() {
    return gear.canAtcSecretWeapon(this.god.reincarnateLv, this.god.starCnt);
  }

  private tapMagic() {
    // Keeps the hero of the tap: the request goes out 300 ms later, and this.god may be another
    // one by then.
    const { god } = this;
    if (!god.magicweapon) return;
    if (god.magicweapon.modelId) return _showMagicWeapon(god, OWN_CARD);
    if (!gear.canAtcMagicWeapon(god)) return services.floatTip(lang('108108'));
    // Runs a few frames after the tap, and takes the hint away just as the burst begins.
    const burst = () => {
      this.magicHint.clear();
      playSound(SOUND);
      this.play(this.magicBurst, BURST, Offset.magicOfBoth);
    };
    this.activate(burst, () =>
      services.data.GodEquipData.reqGodMagicActivate(god.godId, ({ godId }) =>
        this.activated(godId, GodUtils.openGetMagicWeaponDlg),
      ),
    );
  }

  private tapSecret() {
    const { god, secretState } = this;
    if (!god.secretweapon) return;
    if (god.secretweapon.lvId) return _showSecreWeapon(god);
    // The two refusals have different texts, so each missing condition is told on its own.
    if (secretState === SecretState.needsFire)
      return services.floatTip(lang('109015', lang('fireLevel', gear.secret_weapon_lv_limit)));
    if (secretState === SecretState.needsStars) return services.floatTip(lang('108116'));
    this.activate(
      () => this.playOnSecret(BURST),
      () =>
        services.data.GodEquipData.reqGodSecretActivate(god.godId, ({ godId }) =>
          this.activated(godId, GodUtils.openGetSecretWeaponDlg),
        ),
    );
  }

  /**
   * The burst starts after three frames and the request follows after 300 ms. Further taps in
   * between are dropped, so one activation asks once.
   */
  private activate(burst: () => void, ask: () => void) {
    if (this.isActivating) return;
    this.isActivating = true;
    clock.frameOnce(EFFECT_FRAMES, this, burst);
    clock.once(ACTIVATION_DELAY, this, () => {
      // Lifted before asking, so the lock covers the delay and not the wait for the reply.
      this.isActivating = false;
      ask();
    });
  }

  private activated(godId: bigint, showGained: (god: GodInfo) => void) {
    if (this.view.disposed) return;
    const god = GodDataCtrl.Instance.getGodInfoByGodId(godId);
    // Redraws only when the reply is about the hero on show. The gain is shown for another hero
    // too, as long as his record is known.
    if (god?.godId === this.god.godId) this.draw(god);
    if (god) showGained(god);
  }

  private hintMagic() {
    this.play(this.magicHint, HINT, Offset.magicOfBoth);
  }

  private hintSecret() {
    this.playOnSecret(HINT);
  }

  /**
   * Sounds for the hint as well as for the burst, whereas the magic weapon's hint is silent.
   */
  private playOnSecret(effect: string) {
    this.secretEffect.clear();
    playSound(SOUND);
    this.play(this.secretEffect, effect, Offset.secretOfBoth);
  }

  private play(layer: EffectLayer, effect: string, xOfBoth: number) {
    // Effects are started from the clock, so the view may have been disposed in the meantime.
    if (!this.view.disposed)
      layer.play(effect, this.view.m_c1.selectedPage === 'both' ? xOfBoth : Offset.alone, Offset.y);
  }
}
