import {
  ClampToEdgeWrapping,
  LinearFilter,
  LinearMipmapLinearFilter,
  NearestFilter,
  RepeatWrapping,
  type Texture,
} from 'three';
import { Resource } from './resource';

/** How a file that names a texture wants it: 0 repeats and 1 stretches the edge; 0 point, 1 and 2 smooth. */
export interface TextureParams {
  wrapModeU?: number;
  wrapModeV?: number;
  filterMode?: number;
  anisoLevel?: number;
}

/** A picture for 3D materials. Its rows run from the top, so v grows downwards. */
export class Texture2D extends Resource {
  constructor(
    readonly texture: Texture,
    public width: number,
    public height: number,
    params: TextureParams = {},
  ) {
    super();
    texture.flipY = false;
    texture.wrapS = params.wrapModeU === 1 ? ClampToEdgeWrapping : RepeatWrapping;
    texture.wrapT = params.wrapModeV === 1 ? ClampToEdgeWrapping : RepeatWrapping;
    texture.magFilter = params.filterMode === 0 ? NearestFilter : LinearFilter;
    texture.minFilter = params.filterMode === 0 ? NearestFilter : LinearMipmapLinearFilter;
    if (texture.mipmaps?.length === 0 && !texture.generateMipmaps) texture.minFilter = texture.magFilter;
    texture.anisotropy = params.anisoLevel ?? 1;
    texture.needsUpdate = true;
  }

  protected override _disposeResource() {
    this.texture.dispose();
  }
}
