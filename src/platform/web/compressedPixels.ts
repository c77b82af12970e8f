/**
 * Pixels that the GPU reads packed. Their alpha is not multiplied into the colours.
 */
export class CompressedPixels {
  constructor(
    readonly width: number,
    readonly height: number,
    /** The GPU's number of the packing. */
    readonly format: number,
    readonly data: Uint8Array,
  ) {}

  /** Into the texture that is bound. */
  upload(gl: WebGL2RenderingContext): void {
    for (const name of extensions) gl.getExtension(name);
    const formats = gl.getParameter(gl.COMPRESSED_TEXTURE_FORMATS) as Uint32Array;
    const format = this.format === etc1 && !formats.includes(etc1) ? etc2 : this.format;
    if (!formats.includes(format))
      throw new Error(`this device can't read texture format 0x${format.toString(16)}`);
    gl.compressedTexImage2D(gl.TEXTURE_2D, 0, format, this.width, this.height, 0, this.data);
  }
}

const extensions = [
  'WEBGL_compressed_texture_etc1',
  'WEBGL_compressed_texture_etc',
  'WEBGL_compressed_texture_pvrtc',
  'WEBGL_compressed_texture_astc',
  'WEBGL_compressed_texture_s3tc',
];
export const etc1 = 0x8d64;
/** Reads everything that the older packing holds. */
export const etc2 = 0x9274;
