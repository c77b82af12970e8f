/*
 * Builds a square, transparent sprite for a drop and loads its picture from the platform's files.
 * The constructor sets up mesh, material and tilt at once and starts the load; the sprite is ready
 * to be placed from then on. The callback puts in the texture and makes the sprite visible, unless
 * it was destroyed in the meantime.
 */
import { WSUnlitMaterial } from '../../engine_ext/gamelib/wsUnlitMaterial';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Mesh } from '../../engine_ext/model/mesh';
import { VertexMesh } from '../../engine_ext/model/vertexMesh';
import { MeshSprite3D } from '../../engine_ext/scene/meshSprite3D';
import { Texture2D } from '../../engine_ext/scene/texture2D';
import { setMeshRendererFlag } from '../res/cloneSetup';
import { getD3PlatformUrl } from '../res/resourceNames';

const HALF = 4.5 / 2;
/** Degrees: it leans back, to face the camera. */
const TILT = -70;
const USUAL_PICTURE = 'drop_jinbi';

/** A drop as a flat picture. It is unseen until its file has come. */
export class DropPicture {
  readonly sprite = new MeshSprite3D();
  private readonly mesh = buildQuad();
  private readonly material = new WSUnlitMaterial();

  constructor(name: string) {
    const { sprite, material } = this;
    material.renderMode = WSUnlitMaterial.RENDERMODE_TRANSPARENT;
    sprite.meshFilter.sharedMesh = this.mesh;
    sprite.meshRenderer.sharedMaterial = material;
    sprite.rotation.x = (TILT * Math.PI) / 180;
    sprite.scale.setScalar(0);
    setMeshRendererFlag(sprite);
    loader3D.load(
      `${getD3PlatformUrl()}DropItem/${name || USUAL_PICTURE}.png`,
      (texture: unknown) => {
        // When the load fails or brings something else, the scale stays 0 and the drop remains
        // unseen.
        if (sprite.destroyed || !(texture instanceof Texture2D)) return;
        material.albedoTexture = texture;
        sprite.scale.setScalar(1);
      },
      { type: 'TEXTURE2D' },
    );
  }

  /**
   * Each drop builds its own mesh and material, so they go with it.
   */
  destroy() {
    this.sprite.destroy();
    this.mesh.destroy();
    this.material.destroy();
  }
}

function buildQuad(): Mesh {
  // Each row is x, y, z, then u, v; v is 0 at the upper edge.
  const corners = [
    [-HALF, HALF, 0, 0, 0],
    [HALF, HALF, 0, 1, 0],
    [HALF, -HALF, 0, 1, 1],
    [-HALF, -HALF, 0, 0, 1],
  ];
  const layout = VertexMesh.getVertexDeclaration('POSITION,UV');
  // Two triangles share the diagonal from corner 0 to corner 2.
  return Mesh.fromCode(layout, Float32Array.from(corners.flat()), Uint16Array.of(0, 2, 1, 0, 3, 2));
}
