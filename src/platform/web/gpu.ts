import type { Box } from '../box';
import type { View3D } from '../leaves';
import { floatsPerQuad, floatsPerVertex, type QuadList, type QuadStep, textureUnits } from './quadList';

/** Whoever draws 3D scenes into the painter's canvas. */
export interface Draw3D {
  /** Draws into the canvas. The box is in its pixels, `level` the mask level in force, 0 for none. */
  direct(view: View3D, box: Box, clip: Box | undefined, level: number): void;
  /** A texture for a view that can't be drawn straight, in this size; multiplied alpha, bottom row first. */
  layer(view: View3D, width: number, height: number): WebGLTexture;
  drawLayer(view: View3D): void;
  /** Frees the textures of all other views. */
  keepLayers(views: readonly View3D[]): void;
  /** The canvas has another size. */
  resize(width: number, height: number): void;
}

const vertexShader = `#version 300 es
in vec2 place; in vec2 at; in vec4 color; in vec4 effects;
uniform vec2 canvas;
out vec2 uv; out vec4 tint; flat out vec4 look;
void main() {
  uv = at; tint = color; look = effects;
  gl_Position = vec4(place.x * canvas.x - 1.0, 1.0 - place.y * canvas.y, 0.0, 1.0);
}`;

const pickTexture = Array.from(
  { length: textureUnits },
  (_, i) => `if (unit == ${i}) texel = texture(textures[${i}], uv);`,
).join('\n  else ');

// Additive light keeps its colour and gives up its alpha, so that it covers nothing: no change of
// the blend mode, and with it no new draw call.
const fragmentShader = `#version 300 es
precision mediump float;
in highp vec2 uv; in vec4 tint; flat in vec4 look;
uniform sampler2D textures[${textureUnits}];
uniform bool cutting;
out vec4 pixel;
void main() {
  int unit = int(look.x + 0.5);
  vec4 texel;
  ${pickTexture}
  if (cutting && texel.a < 0.5) discard;
  if (look.w > 0.5) texel.rgb *= texel.a;
  texel *= tint;
  texel.rgb = mix(texel.rgb, vec3(dot(texel.rgb, vec3(0.299, 0.587, 0.114))), look.y / 255.0);
  if (look.z > 0.5) texel.a = 0.0;
  pixel = texel;
}`;

/** Plays quad lists on the GPU. While 3D scenes share it, all state is set again for each frame. */
export class Gpu {
  /** Draw calls of the last frame. */
  draws = 0;
  private program!: WebGLProgram;
  private vertexArray!: WebGLVertexArrayObject;
  private vertices!: WebGLBuffer;
  private indexed = 0;
  /** Whether the state from the last frame still holds. */
  private prepared = false;
  private canvasUniform!: WebGLUniformLocation;
  private cuttingUniform!: WebGLUniformLocation;

  constructor(readonly gl: WebGL2RenderingContext) {
    this.init();
  }

  /** Also called when the browser has given a lost context back. */
  init(): void {
    const { gl } = this;
    const program = (this.program = gl.createProgram()!);
    gl.attachShader(program, this.compile(gl.VERTEX_SHADER, vertexShader));
    gl.attachShader(program, this.compile(gl.FRAGMENT_SHADER, fragmentShader));
    ['place', 'at', 'color', 'effects'].forEach((name, i) => gl.bindAttribLocation(program, i, name));
    gl.linkProgram(program);
    if (!gl.getProgramParameter(program, gl.LINK_STATUS) && !gl.isContextLost()) {
      throw new Error(`2D shader: ${gl.getProgramInfoLog(program)}`);
    }
    this.canvasUniform = gl.getUniformLocation(program, 'canvas')!;
    this.cuttingUniform = gl.getUniformLocation(program, 'cutting')!;
    gl.useProgram(program);
    const units = Array.from({ length: textureUnits }, (_, i) => i);
    gl.uniform1iv(gl.getUniformLocation(program, 'textures'), units);

    this.vertexArray = gl.createVertexArray()!;
    gl.bindVertexArray(this.vertexArray);
    gl.bindBuffer(gl.ARRAY_BUFFER, (this.vertices = gl.createBuffer()!));
    const stride = floatsPerVertex * 4;
    gl.vertexAttribPointer(0, 2, gl.FLOAT, false, stride, 0);
    gl.vertexAttribPointer(1, 2, gl.FLOAT, false, stride, 8);
    gl.vertexAttribPointer(2, 4, gl.UNSIGNED_BYTE, true, stride, 16);
    gl.vertexAttribPointer(3, 4, gl.UNSIGNED_BYTE, false, stride, 20);
    for (let i = 0; i < 4; i++) gl.enableVertexAttribArray(i);
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    this.indexed = 0;
    this.prepared = false;
  }

  /** Hands over the quads of a list. Playing the list again needs no second upload. */
  upload(list: QuadList): void {
    const { gl } = this;
    gl.bindVertexArray(this.vertexArray);
    gl.bindBuffer(gl.ARRAY_BUFFER, this.vertices);
    gl.bufferData(gl.ARRAY_BUFFER, list.data, gl.DYNAMIC_DRAW, 0, list.count * 4 * floatsPerVertex);
    if (list.count > this.indexed) this.growIndices(list.count);
  }

  /** Hands over what patches have changed in the list that was uploaded last. */
  uploadPatches({ data, patched: { from, to } }: QuadList): void {
    const { gl } = this;
    gl.bindBuffer(gl.ARRAY_BUFFER, this.vertices);
    const first = from * floatsPerQuad;
    gl.bufferSubData(
      gl.ARRAY_BUFFER,
      first * data.BYTES_PER_ELEMENT,
      data,
      first,
      (to - from) * floatsPerQuad,
    );
  }

  play(list: QuadList, draw3d: Draw3D | undefined): void {
    const { gl } = this;
    this.draws = 0;
    for (const view of list.layers) draw3d?.drawLayer(view);
    if (draw3d || !this.prepared) this.begin();
    gl.clearColor(0, 0, 0, 1);
    gl.clear(gl.COLOR_BUFFER_BIT | gl.STENCIL_BUFFER_BIT);
    let last: QuadStep | undefined;
    for (const step of list.steps) {
      if (step.kind === 'view') {
        draw3d?.direct(step.view, step.box, step.clip, step.level);
        this.begin();
        last = undefined;
        continue;
      }
      if (step.scissor !== last?.scissor) this.scissor(step.scissor);
      if (step.level !== (last?.level ?? 0) || step.cut !== (last?.cut ?? 0)) this.mask(step);
      for (let i = 0; i < step.textures.length; i++) {
        gl.activeTexture(gl.TEXTURE0 + i);
        gl.bindTexture(gl.TEXTURE_2D, step.textures[i]);
      }
      gl.drawElements(gl.TRIANGLES, (step.to - step.from) * 6, gl.UNSIGNED_INT, step.from * 24);
      this.draws++;
      last = step;
    }
    if (last?.scissor) this.scissor(undefined);
    if (last?.level || last?.cut) this.mask({ level: 0, cut: 0 });
  }

  /** The canvas has another size. */
  resize(): void {
    this.prepared = false;
  }

  private begin(): void {
    const { gl } = this;
    this.prepared = true;
    gl.bindFramebuffer(gl.FRAMEBUFFER, null);
    gl.viewport(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight);
    gl.disable(gl.DEPTH_TEST);
    gl.disable(gl.CULL_FACE);
    gl.disable(gl.SCISSOR_TEST);
    gl.disable(gl.STENCIL_TEST);
    gl.stencilMask(0xff);
    gl.clearStencil(0);
    gl.colorMask(true, true, true, true);
    gl.depthMask(false);
    gl.enable(gl.BLEND);
    gl.blendEquation(gl.FUNC_ADD);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    gl.useProgram(this.program);
    gl.uniform2f(this.canvasUniform, 2 / gl.drawingBufferWidth, 2 / gl.drawingBufferHeight);
    gl.uniform1i(this.cuttingUniform, 0);
    gl.bindVertexArray(this.vertexArray);
  }

  private scissor(box: Box | undefined): void {
    const { gl } = this;
    if (!box) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    gl.enable(gl.SCISSOR_TEST);
    const left = Math.round(box.left);
    const bottom = Math.round(box.bottom);
    const width = Math.round(box.right) - left;
    gl.scissor(left, gl.drawingBufferHeight - bottom, width, bottom - Math.round(box.top));
  }

  private mask({ level, cut }: Pick<QuadStep, 'level' | 'cut'>): void {
    const { gl } = this;
    const painting = cut === 0;
    if (level || cut) gl.enable(gl.STENCIL_TEST);
    else gl.disable(gl.STENCIL_TEST);
    gl.stencilFunc(gl.EQUAL, level, 0xff);
    gl.stencilOp(gl.KEEP, gl.KEEP, painting ? gl.KEEP : cut > 0 ? gl.INCR : gl.DECR);
    gl.colorMask(painting, painting, painting, painting);
    gl.uniform1i(this.cuttingUniform, painting ? 0 : 1);
  }

  private growIndices(quads: number): void {
    const { gl } = this;
    this.indexed = 2 ** Math.ceil(Math.log2(Math.max(quads, 2048)));
    const indices = new Uint32Array(this.indexed * 6);
    for (let i = 0, corner = 0; i < indices.length; i += 6, corner += 4) {
      indices[i] = indices[i + 3] = corner;
      indices[i + 1] = corner + 1;
      indices[i + 2] = indices[i + 4] = corner + 2;
      indices[i + 5] = corner + 3;
    }
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, indices, gl.STATIC_DRAW);
  }

  private compile(kind: number, source: string): WebGLShader {
    const shader = this.gl.createShader(kind)!;
    this.gl.shaderSource(shader, source);
    this.gl.compileShader(shader);
    return shader;
  }
}
