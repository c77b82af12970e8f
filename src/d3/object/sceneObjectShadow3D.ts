/*
 * Asks for a shadow sprite at once and hangs it on the object's low layer when it comes, which may
 * be after `show`, `hide` or even deletion.
 */
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { D3Const } from '../core/d3Const';
import { Other3DResLoader } from '../res/other3DResLoader';
import type { Base3DObject } from './base3DObject';

/** The round shadow under an object. */
export class SceneObjectShadow3D {
  isDeleted = false;
  /**
   * Null until `show` or `hide` is called; till then the sprite's own `active` is left alone. A
   * choice made before the sprite has come is applied on arrival.
   */
  private m_isShow: boolean | null = null;
  private m_sprite3D: Sprite3D | null = null;

  constructor(private readonly object: Base3DObject) {
    Other3DResLoader.Instance.load(D3Const.ShadowName, shadow => {
      if (this.isDeleted) {
        Other3DResLoader.Instance.recycle(D3Const.ShadowName, shadow);
        return;
      }
      this.m_sprite3D = shadow;
      object.addToComponentLow(shadow);
      shadow.position.set(0, 0.1, 0);
      this.refreshActive();
    });
  }

  show() {
    this.m_isShow = true;
    this.refreshActive();
  }

  hide() {
    this.m_isShow = false;
    this.refreshActive();
  }

  refreshActive() {
    if (this.m_sprite3D && this.m_isShow !== null) this.m_sprite3D.active = this.m_isShow;
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    if (!this.m_sprite3D) return;
    // Must happen while the object still owns its layers, so `Scene3DObject` deletes the shadow
    // before its own root.
    this.object.removeFromComponentLow(this.m_sprite3D);
    Other3DResLoader.Instance.recycle(D3Const.ShadowName, this.m_sprite3D);
    this.m_sprite3D = null;
  }
}
