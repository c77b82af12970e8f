import type { Sheet } from '../leaves';
import { report } from '../report';
import { CompressedPixels } from './compressedPixels';
import { plainUpload, smooth } from './inkAtlas';

interface Entry {
  texture: WebGLTexture;
  straight: boolean;
  opaque: boolean;
  used: number;
}

/** Pictures by such a name are shown without their alpha. */
export const isOpaque = (url: string) => url.includes('.jpg');

/** Frames after which an unseen sheet leaves the GPU. It comes back from its pixels. */
const idleFrames = 3600;

/** The textures of picture sheets, made when they are first drawn. */
export class SheetTextures {
  private readonly entries = new Map<Sheet, Entry>();
  private frame = 0;

  constructor(private readonly gl: WebGL2RenderingContext) {}

  clear(): void {
    for (const entry of this.entries.values()) this.gl.deleteTexture(entry.texture);
    this.entries.clear();
  }

  beginFrame(): void {
    if (++this.frame % 600) return;
    for (const [sheet, entry] of this.entries) {
      if (this.frame - entry.used < idleFrames) continue;
      this.gl.deleteTexture(entry.texture);
      this.entries.delete(sheet);
    }
  }

  /** Nothing for a sheet that holds no pixels. */
  get(sheet: Sheet): Entry | undefined {
    let entry = this.entries.get(sheet);
    if (!entry) {
      if (!sheet.pixels) return undefined;
      const straight = sheet.pixels instanceof CompressedPixels;
      const opaque = !straight && isOpaque(sheet.url);
      entry = { texture: this.upload(sheet), straight, opaque, used: 0 };
      this.entries.set(sheet, entry);
    }
    entry.used = this.frame;
    return entry;
  }

  private upload(sheet: Sheet): WebGLTexture {
    const { gl } = this;
    const texture = gl.createTexture()!;
    gl.activeTexture(gl.TEXTURE0);
    gl.bindTexture(gl.TEXTURE_2D, texture);
    smooth(gl);
    try {
      if (sheet.pixels instanceof CompressedPixels) {
        sheet.pixels.upload(gl);
      } else {
        const opaque = isOpaque(sheet.url);
        const format = opaque ? gl.RGB : gl.RGBA;
        plainUpload(gl, !opaque);
        const pixels = this.fitted(sheet.pixels as ImageBitmap);
        gl.texImage2D(gl.TEXTURE_2D, 0, format, format, gl.UNSIGNED_BYTE, pixels);
      }
    } catch (cause) {
      report.error(`Picture can't be drawn: ${sheet.url}`, cause);
    }
    return texture;
  }

  /** Some browsers take no picture that is wider or higher than 2048 pixels. */
  private fitted(pixels: ImageBitmap): TexImageSource {
    const { gl } = this;
    const scale = gl.getParameter(gl.MAX_TEXTURE_SIZE) / Math.max(pixels.width, pixels.height);
    if (scale >= 1) return pixels;
    const canvas = new OffscreenCanvas(pixels.width * scale, pixels.height * scale);
    canvas.getContext('2d')!.drawImage(pixels, 0, 0, canvas.width, canvas.height);
    return canvas;
  }
}
