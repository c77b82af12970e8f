import {
  Camera,
  ColorManagement,
  LinearSRGBColorSpace,
  type Object3D,
  type Scene,
  WebGLRenderer,
  WebGLRenderTarget,
} from 'three';
import { type Box, shared } from '../box';
import type { View3D } from '../leaves';
import type { Draw3D } from './gpu';

/** What a `View3D` holds as its scene. */
export interface World {
  scene: Scene;
  camera: Camera;
}

/** Draws 3D views into the painter's canvas. The painter sets its own state again afterwards. */
export class Stage3D implements Draw3D {
  private readonly three: WebGLRenderer;
  private readonly targets = new Map<View3D, WebGLRenderTarget>();
  private readonly keptShaders = new WeakSet<object>();

  constructor(private readonly gl: WebGL2RenderingContext) {
    // Textures, canvas and layers then all hold the same plain colours.
    ColorManagement.enabled = false;
    // Three uploads 3D textures right away, which can't be multiplied.
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
    const canvas = gl.canvas as HTMLCanvasElement;
    this.three = new WebGLRenderer({ canvas, context: gl });
    this.three.outputColorSpace = LinearSRGBColorSpace;
    this.three.autoClear = false;
    this.three.setClearColor(0, 0);
  }

  direct(view: View3D, box: Box, clip: Box | undefined, level: number): void {
    const { three, gl } = this;
    const { scene, camera } = view.scene as World;
    three.resetState();
    const area = upward(box, gl.drawingBufferHeight);
    const cut = upward(clip ? shared(box, clip) : box, gl.drawingBufferHeight);
    three.setViewport(...area);
    three.setScissorTest(true);
    three.setScissor(...cut);
    three.clearDepth();
    const { stencil } = three.state.buffers;
    if (level) {
      // Locked, so that three leaves the 2D masks in force.
      gl.enable(gl.STENCIL_TEST);
      gl.stencilFunc(gl.EQUAL, level, 0xff);
      gl.stencilOp(gl.KEEP, gl.KEEP, gl.KEEP);
      stencil.setLocked(true);
    }
    three.render(scene, camera);
    this.keepShaders();
    stencil.setLocked(false);
    three.setScissorTest(false);
    gl.bindVertexArray(null);
  }

  layer(view: View3D, width: number, height: number): WebGLTexture {
    let target = this.targets.get(view);
    if (!target) {
      target = new WebGLRenderTarget(width, height, { samples: 4, resolveDepthBuffer: false });
      this.targets.set(view, target);
    }
    target.setSize(width, height);
    this.three.resetState();
    this.three.initRenderTarget(target);
    this.gl.bindVertexArray(null);
    return (this.three.properties.get(target.texture) as { __webglTexture: WebGLTexture }).__webglTexture;
  }

  drawLayer(view: View3D): void {
    const { three } = this;
    const { scene, camera } = view.scene as World;
    three.resetState();
    three.setRenderTarget(this.targets.get(view)!);
    three.clear();
    three.render(scene, camera);
    this.keepShaders();
    three.setRenderTarget(null);
    this.gl.bindVertexArray(null);
  }

  keepLayers(views: readonly View3D[]): void {
    for (const [view, target] of this.targets) {
      if (views.includes(view)) continue;
      target.dispose();
      this.targets.delete(view);
    }
  }

  /** What lies on the graphics card for 3D at the moment, for those who look for leaks. */
  get held(): { geometries: number; textures: number } {
    const { geometries, textures } = this.three.info.memory;
    return { geometries, textures };
  }

  /** Translates the shaders of an object that is yet to be shown. */
  prepare(drawn: object): void {
    this.three.resetState();
    this.three.compile(drawn as Object3D, new Camera());
    this.gl.bindVertexArray(null);
  }

  /**
   * Three forgets a translated shader with the last material that uses it. There are few of them, and each
   * would halt the game for a moment when the next page or fight wants it again.
   */
  private keepShaders(): void {
    for (const shader of this.three.info.programs ?? []) {
      if (this.keptShaders.has(shader)) continue;
      this.keptShaders.add(shader);
      shader.usedTimes++;
    }
  }

  /** Three scales points by the canvas size that it knows. */
  resize(width: number, height: number): void {
    this.three.setSize(width, height, false);
  }
}

/** Left, bottom, width and height in whole pixels, with y up. */
function upward(box: Box, canvasHeight: number): [number, number, number, number] {
  const left = Math.round(box.left);
  const bottom = Math.round(box.bottom);
  return [left, canvasHeight - bottom, Math.round(box.right) - left, bottom - Math.round(box.top)];
}
