import {
  ClampToEdgeWrapping,
  type CompressedPixelFormat,
  CompressedTexture,
  LinearFilter,
  LinearMipmapLinearFilter,
  NearestFilter,
  RepeatWrapping,
  Texture,
} from 'three';
import type { Sheet } from '../../platform/leaves';
import { CompressedPixels } from '../../platform/web/compressedPixels';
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
  /** The texture of a loaded picture. Without a device it has a size and no pixels. */
  static of({ pixels, width, height }: Sheet, params?: TextureParams): Texture2D {
    if (!(pixels instanceof CompressedPixels)) {
      return new Texture2D(new Texture(pixels as TexImageSource | undefined), width, height, params);
    }
    // three numbers the packings as the GPU does
    const format = pixels.format as CompressedPixelFormat;
    const levels = [{ data: pixels.data, width, height }];
    return new Texture2D(new CompressedTexture(levels, width, height, format), width, height, params);
  }

  /** Solid things are grey in it, and others can't be seen, until `become` gives it its picture. */
  static late(): Texture2D {
    const grey = 'ImageData' in globalThis && new ImageData(Uint8ClampedArray.of(170, 170, 170, 0), 1, 1);
    return new Texture2D(new Texture(grey || undefined), 1, 1);
  }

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
    if (!texture.generateMipmaps) texture.minFilter = texture.magFilter;
    texture.anisotropy = params.anisoLevel ?? 1;
    texture.needsUpdate = !!texture.image;
  }

  /** Shows another's picture from now on, in every material that has it. */
  become({ texture, width, height }: Texture2D) {
    Object.assign(this, { width, height });
    this.texture.dispose();
    this.texture.copy(texture);
    if (texture instanceof CompressedTexture) Object.assign(this.texture, { isCompressedTexture: true });
  }

  /** Bytes that it takes on the GPU, packed ones aside. */
  get memory() {
    return this.width * this.height * 4;
  }

  protected override _disposeResource() {
    this.texture.dispose();
  }
}
