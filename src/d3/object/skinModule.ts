/*
 * Hangs the effects of a skin on the bones of a model and takes them off again. Ids are set first
 * and loaded afterwards; each table row found names an effect and its bone, and the copy that
 * arrives is attached, counted in D3ResCounter and shown or hidden by two flags. Taking the skin
 * off detaches and destroys the copies, then frees the effects that nobody counts on any longer.
 */
import { q_model_effect_pos } from '../../data/config/monsterTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import { Other3DResLoader, releaseEffect } from '../res/other3DResLoader';
import { D3ResCounter } from '../res/referenceCounters';
import type { AvatarRenderer3D } from './avatarRenderer3D';

/** A fighter, or a model on a page. */
export interface SkinUser {
  getGameObject(): Sprite3D;
  getAvatarRenderer(): AvatarRenderer3D | null;
}

/** Numbers of skin effects, as tables list them: "effect,effect". */
export const skinEffectIds = (text: string | undefined): number[] => text?.split(',').map(Number) ?? [];

/** The effects that a skin hangs on the bones of its model. Those of type 1 stay hidden until a skill reveals them. */
export class SkinModule {
  /** Marks an effect of type 1. */
  static readonly INIT_TYPE_1 = 'zavedovezi_initType1';

  isDeleted = false;
  private m_skinIDs: readonly number[] | null = null;
  private m_skinEffectList: { name: string; effect: Sprite3D }[] = [];
  private m_type1Show = false;
  private isVisible = true;

  constructor(private m_user: SkinUser | null) {}

  setSkinEffect(ids: readonly number[]) {
    this.m_skinIDs = ids;
  }

  /** Loads what was set last, once. */
  loadSkinEffect() {
    const ids = this.m_skinIDs ?? [];
    this.m_skinIDs = null;
    // Held by identity: deleteSkinEffect puts a new array in its place, so a load that ends later
    // can tell that its skin is gone.
    const worn = this.m_skinEffectList;
    for (const id of ids) {
      // An empty piece of the text becomes 0 and a word NaN; both are passed over, so "12," loads
      // 12 alone.
      if (!id) continue;
      const row = q_model_effect_pos.find(id);
      if (!row) {
        H5Console.log(`找不到皮肤特效位置配置id[${id}]`);
        continue;
      }
      const { q_effect: name, q_pos: bone, q_initType: type } = row;
      Other3DResLoader.Instance.load(name, effect => {
        // the skin may have been taken off meanwhile
        if (worn === this.m_skinEffectList) this.hang(name, effect, bone, Number(type) === 1);
        else effect.destroy();
      });
    }
  }

  setVisible(visible: boolean) {
    this.isVisible = visible;
    for (const { effect } of this.m_skinEffectList) this.showOrHide(effect);
  }

  /**
   * Makes the whole skin visible too, even when `show` is false: then the ordinary effects appear
   * and those of type 1 stay hidden.
   */
  setType1Visible(show: boolean) {
    this.m_type1Show = show;
    this.setVisible(true);
  }

  deleteSkinEffect() {
    const gone = this.m_skinEffectList;
    this.m_skinEffectList = [];
    // All counts drop before anything is freed: two copies of one effect take it from 2 to 0 here,
    // and the second loop sees the final number.
    for (const { name, effect } of gone) {
      this.m_user?.getAvatarRenderer()?.removeFromLinkPoint(effect);
      effect.destroy();
      D3ResCounter.removeReference(name);
    }
    for (const { name } of gone) if (D3ResCounter.getReference(name) <= 0) releaseEffect(name);
  }

  onDelete() {
    this.isDeleted = true;
    // Must come before the user is let go, since detaching needs its avatar renderer.
    this.deleteSkinEffect();
    this.m_user = null;
  }

  private hang(name: string, effect: Sprite3D, bone: string, isSecret: boolean) {
    this.m_skinEffectList.push({ name, effect });
    this.m_user?.getGameObject().add(effect);
    this.m_user?.getAvatarRenderer()?.addToLinkPoint(effect, bone, true);
    // The mark has to be set before showOrHide, which reads it.
    effect.userData[SkinModule.INIT_TYPE_1] = isSecret;
    this.showOrHide(effect);
    D3ResCounter.addReference(name);
  }

  private showOrHide(effect: Sprite3D) {
    const isSecret = effect.userData[SkinModule.INIT_TYPE_1] === true;
    effect.active = this.isVisible && (!isSecret || this.m_type1Show);
  }
}
