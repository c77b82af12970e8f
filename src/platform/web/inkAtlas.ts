/** A drawn picture's place in the atlas. */
export interface Ink {
  readonly texture: WebGLTexture;
  /** Corners in the texture, 0 to 1. */
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  readonly shelf: Shelf;
  /** The shelf's filling that the picture belongs to; another one means that it was thrown out. */
  readonly filling: number;
}

/** A row of pictures of about the same height. It is emptied as a whole. */
interface Shelf {
  readonly page: Page;
  readonly y: number;
  readonly height: number;
  x: number;
  used: number;
  filling: number;
  keys: string[];
}

interface Page {
  readonly texture: WebGLTexture;
  /** Where the next shelf begins. */
  y: number;
  shelves: Shelf[];
}

type Draw = (context: CanvasRenderingContext2D) => void;

const pageSize = 2048;
/** Beyond these, pictures that no frame needs make room for new ones. */
const pageLimit = 2;
/** Keeps neighbours from shining in when a picture is drawn smaller or between pixels. */
const gap = 2;

/**
 * Texts and shapes, drawn once with canvas 2D and kept on shared textures, so that whole screens are
 * painted with a draw call or two. What wasn't seen for the longest time makes room.
 */
export class InkAtlas {
  /** So many pictures were drawn so far. */
  drawn = 0;
  private pages: Page[] = [];
  private readonly inks = new Map<string, Ink>();
  private frame = 0;
  private readonly context: CanvasRenderingContext2D;
  private readonly isReadable: boolean;

  constructor(private readonly gl: WebGL2RenderingContext) {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = 256;
    this.context = canvas.getContext('2d', { willReadFrequently: true })!;
    this.isReadable = readsTruly(this.context);
  }

  /** Everything must be drawn anew: the context was lost, the scale changed or a font arrived. */
  clear(): void {
    for (const page of this.pages) {
      this.gl.deleteTexture(page.texture);
      for (const shelf of page.shelves) shelf.filling = -1;
    }
    this.pages = [];
    this.inks.clear();
  }

  /** What is asked for from now on is kept at least until the next call. */
  beginFrame(): void {
    this.frame++;
  }

  /** Whether a picture that was given out earlier still stands; then it is kept for this frame. */
  holds(ink: Ink): boolean {
    if (ink.filling !== ink.shelf.filling) return false;
    ink.shelf.used = this.frame;
    return true;
  }

  /** The picture under a key, drawn when it isn't there. Width and height are in device pixels. */
  get(key: string, width: number, height: number, draw: Draw): Ink {
    const known = this.inks.get(key);
    if (known && this.holds(known)) return known;
    const w = Math.min(Math.ceil(width), pageSize - gap);
    const h = Math.min(Math.ceil(height), pageSize - gap);
    const shelf = this.shelfFor(w + gap, h + gap);
    const { x } = shelf;
    this.upload(shelf.page.texture, x, shelf.y, w, h, draw);
    shelf.x += w + gap;
    shelf.used = this.frame;
    shelf.keys.push(key);
    const ink: Ink = {
      texture: shelf.page.texture,
      u0: x / pageSize,
      v0: shelf.y / pageSize,
      u1: (x + w) / pageSize,
      v1: (shelf.y + h) / pageSize,
      shelf,
      filling: shelf.filling,
    };
    this.inks.set(key, ink);
    return ink;
  }

  private shelfFor(width: number, height: number): Shelf {
    const fits = (s: Shelf) => s.height >= height && s.height <= height * 1.5 + 8;
    const shelves = this.pages.flatMap(p => p.shelves);
    const open = shelves.find(s => fits(s) && s.x + width <= pageSize);
    if (open) return open;

    const step = height < 128 ? 8 : 64;
    const tall = Math.min(Math.ceil(height / step) * step, pageSize);
    const roomy = this.pages.find(p => p.y + tall <= pageSize);
    if (roomy) return this.addShelf(roomy, tall);
    if (this.pages.length < pageLimit) return this.addShelf(this.addPage(), tall);

    const oldest = shelves
      .filter(s => fits(s) && s.used < this.frame)
      .reduce<Shelf | undefined>((old, s) => (old && old.used <= s.used ? old : s), undefined);
    if (oldest) {
      this.empty(oldest);
      return oldest;
    }
    const idle = this.pages.find(p => p.shelves.every(s => s.used < this.frame));
    if (!idle) return this.addShelf(this.addPage(), tall);
    for (const shelf of idle.shelves) this.empty(shelf);
    idle.shelves = [];
    idle.y = 0;
    return this.addShelf(idle, tall);
  }

  private addShelf(page: Page, height: number): Shelf {
    const shelf: Shelf = { page, y: page.y, height, x: 0, used: this.frame, filling: 0, keys: [] };
    page.shelves.push(shelf);
    page.y += height;
    return shelf;
  }

  private empty(shelf: Shelf): void {
    for (const key of shelf.keys) if (this.inks.get(key)?.shelf === shelf) this.inks.delete(key);
    shelf.keys = [];
    shelf.x = 0;
    shelf.filling++;
  }

  private addPage(): Page {
    const { gl } = this;
    const texture = gl.createTexture()!;
    gl.activeTexture(gl.TEXTURE0);
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA8, pageSize, pageSize);
    smooth(gl);
    const page: Page = { texture, y: 0, shelves: [] };
    this.pages.push(page);
    return page;
  }

  private upload(texture: WebGLTexture, x: number, y: number, w: number, h: number, draw: Draw): void {
    this.drawn++;
    const { gl, context } = this;
    const { canvas } = context;
    const width = w + gap;
    const height = h + gap;
    if (canvas.width < width) canvas.width = width;
    if (canvas.height < height) canvas.height = height;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width, height);
    context.save();
    draw(context);
    context.restore();
    gl.activeTexture(gl.TEXTURE0);
    gl.bindTexture(gl.TEXTURE_2D, texture);
    plainUpload(gl, true);
    // The empty gap goes along: it wipes what stood there before.
    const wide = Math.min(width, pageSize - x);
    const high = Math.min(height, pageSize - y);
    const source = this.isReadable ? context.getImageData(0, 0, wide, high) : canvas;
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, wide, high, gl.RGBA, gl.UNSIGNED_BYTE, source);
  }
}

/** Some browsers answer with noise, against tracking. The canvas itself is right there too, but slower in others. */
function readsTruly(context: CanvasRenderingContext2D): boolean {
  context.fillRect(0, 0, 8, 4);
  const { data } = context.getImageData(0, 0, 8, 8);
  // A bit more or less is seen by nobody.
  return data.every((value, i) => Math.abs(value - (i % 4 === 3 && i < data.length / 2 ? 255 : 0)) < 8);
}

/** Sets how pixels are read for an upload: whatever drew before may have changed it. */
export function plainUpload(gl: WebGL2RenderingContext, multiplyAlpha: boolean): void {
  gl.bindBuffer(gl.PIXEL_UNPACK_BUFFER, null);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, multiplyAlpha);
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
  gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
  gl.pixelStorei(gl.UNPACK_ROW_LENGTH, 0);
  gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
}

/** Linear filter without repeats, for the bound texture. */
export function smooth(gl: WebGL2RenderingContext): void {
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
}
