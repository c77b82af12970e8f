import { ShuriKenParticle3D } from '../particle/shuriKenParticle3D';
import { MeshSprite3D } from '../scene/meshSprite3D';
import type { Material3D } from '../scene/render';
import { Sprite3D } from '../scene/sprite3D';
import type { Texture2D } from '../scene/texture2D';
import { UnlitMaterial } from '../shader/materials';
import { ShurikenParticleMaterial } from '../shader/shurikenParticleMaterial';

interface Waiting {
  sprite: Sprite3D;
  complete: (sprite: Sprite3D) => void;
}

/** Holds parsed prefabs back until their textures can be drawn, and hands out one in a frame. */
export class TextureWait {
  private readonly m_handleSprite3dList: Waiting[] = [];

  completed(sprite: Sprite3D): Promise<Sprite3D> {
    return new Promise(complete => this._handleSprite3DLoader({ sprite, complete }));
  }

  /** A prefab that isn't ready keeps its place and lets others pass. */
  readonly _handleSprite3DLoaderFrameCall = () => {
    const list = this.m_handleSprite3dList;
    const ready = list.findIndex(({ sprite }) => _onCheckTexture(sprite));
    if (ready < 0) return;
    const [{ sprite, complete }] = list.splice(ready, 1);
    complete(sprite);
  };

  private _handleSprite3DLoader(waiting: Waiting) {
    this.m_handleSprite3dList.push(waiting);
  }
}

/** Looks at everything below the sprite, not at the sprite itself. */
function _onCheckTexture(sprite: Sprite3D): boolean {
  return sprite.children.every(child => {
    const ready = materialsOf(child as Sprite3D).every(material => isDrawable(textureOf(material)));
    return ready && (!(child instanceof Sprite3D) || _onCheckTexture(child));
  });
}

function materialsOf(sprite: Sprite3D): readonly Material3D[] {
  if (sprite instanceof MeshSprite3D) return sprite.meshRenderer.sharedMaterials;
  if (sprite instanceof ShuriKenParticle3D) return sprite.particleRenderer.sharedMaterials;
  return [];
}

function textureOf(material: Material3D): Texture2D | null {
  if (material instanceof UnlitMaterial) return material.albedoTexture;
  return material instanceof ShurikenParticleMaterial ? material.texture : null;
}

/** All loads have ended by now: a texture that isn't there won't come, and nobody may wait for it. */
const isDrawable = (texture: Texture2D | null) => !texture || (texture.width > 0 && texture.height > 0);
