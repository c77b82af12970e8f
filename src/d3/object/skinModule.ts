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

  constructor(private m_user: SkinUser | null) {}

  setSkinEffect(ids: readonly number[]) {
    this.m_skinIDs = ids;
  }

  /** Loads what was set last, once. */
  loadSkinEffect() {
    const ids = this.m_skinIDs ?? [];
    this.m_skinIDs = null;
    for (const id of ids) {
      if (!id) continue;
      const row = q_model_effect_pos.find(id);
      if (!row) {
        H5Console.log(`找不到皮肤特效位置配置id[${id}]`);
        continue;
      }
      const { q_effect: name, q_pos: bone, q_initType: type } = row;
      Other3DResLoader.Instance.load(name, effect => this.hang(name, effect, bone, Number(type) === 1));
    }
  }

  setVisible(visible: boolean) {
    for (const { effect } of this.m_skinEffectList) {
      const isSecret = effect.userData[SkinModule.INIT_TYPE_1] === true;
      if (!isSecret || !visible || this.m_type1Show) effect.active = visible;
    }
  }

  setType1Visible(show: boolean) {
    this.m_type1Show = show;
    this.setVisible(false);
    this.setVisible(true);
  }

  deleteSkinEffect() {
    const gone = this.m_skinEffectList.splice(0);
    for (const { name, effect } of gone) {
      this.m_user?.getAvatarRenderer()?.removeFromLinkPoint(effect);
      effect.destroy();
      D3ResCounter.removeReference(name);
    }
    for (const { name } of gone) if (D3ResCounter.getReference(name) <= 0) releaseEffect(name);
  }

  onDelete() {
    this.isDeleted = true;
    this.deleteSkinEffect();
    this.m_user = null;
  }

  private hang(name: string, effect: Sprite3D, bone: string, isSecret: boolean) {
    const user = this.m_user;
    if (this.isDeleted || !user) {
      effect.destroy();
      return;
    }
    this.m_skinEffectList.push({ name, effect });
    user.getGameObject().add(effect);
    user.getAvatarRenderer()?.addToLinkPoint(effect, bone, true);
    effect.userData[SkinModule.INIT_TYPE_1] = isSecret;
    if (isSecret) effect.active = false;
    D3ResCounter.addReference(name);
  }
}
