import { Vector4 } from 'three';
import { WSUnlitMaterial } from '../../engine_ext/gamelib/wsUnlitMaterial';
import { Mesh } from '../../engine_ext/model/mesh';
import { VertexMesh } from '../../engine_ext/model/vertexMesh';
import { MeshSprite3D } from '../../engine_ext/scene/meshSprite3D';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { RenderQueue } from '../../engine_ext/shader/renderState';
import { setMeshRendererFlag } from '../res/cloneSetup';

/** Half its side: it reaches beyond every edge of the picture. */
const HALF = 400;
const DARKNESS = 0.6;
/** After the map and the fighters, but before those whom a big skill lifts by 5. */
const QUEUE = RenderQueue.TRANSPARENT + 2;

let sheet: Mesh | undefined;

/** A dark sheet that hangs between the camera and the map while a big skill is shown. */
export function createMapMaskSprite3D(): Sprite3D {
  const material = new WSUnlitMaterial();
  material.renderMode = WSUnlitMaterial.RENDERMODE_TRANSPARENT;
  material.albedoColor = new Vector4(0, 0, 0, DARKNESS);
  material.renderQueue = QUEUE;

  const mask = new MeshSprite3D();
  mask.name = 'MapMask';
  mask.meshFilter.sharedMesh = sheet ??= buildSheet();
  mask.meshRenderer.sharedMaterial = material;
  setMeshRendererFlag(mask);
  return mask;
}

function buildSheet(): Mesh {
  const corners = [
    [-HALF, 0, -HALF, 0, 0],
    [HALF, 0, -HALF, 1, 0],
    [HALF, 0, HALF, 1, 1],
    [-HALF, 0, HALF, 0, 1],
  ];
  const layout = VertexMesh.getVertexDeclaration('POSITION,UV');
  const mesh = Mesh.fromCode(layout, Float32Array.from(corners.flat()), Uint16Array.of(0, 2, 1, 0, 3, 2));
  // all fights share it
  mesh._addReference();
  return mesh;
}
