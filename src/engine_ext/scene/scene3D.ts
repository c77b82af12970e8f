import { type Camera, type Scene, Vector3, type WebGLRenderer } from 'three';
import { report } from '../../platform/report';
import { orderDrawing } from '../render/drawOrder';
import { type JsonObject, objectsIn, type ParseContext } from './kinds';
import { Sprite3D, type Ticking } from './sprite3D';
import { Texture2D } from './texture2D';

/** A camera that can be told to draw every mesh, also those that it doesn't see. */
export type CullingCamera = Camera & { jqRenderAll?: boolean };

const JQA_LIGHT = new Vector3(0.48, 1, 1);

/** The root of what one 3D view shows. Whoever owns the view moves it on once a frame. */
export class Scene3D extends Sprite3D {
  readonly ticking = new Set<Ticking>();
  /** Seconds of the current frame. */
  _time = 0;
  /** Lights the models whose skin takes the game's own light. */
  _enableJQALight = false;
  /** Values of this scene that the shaders read. */
  readonly shaderValues: Record<string, unknown> = {};
  /** Baked light, which meshes choose by number. */
  lightmaps: readonly (Texture2D | undefined)[] = [];
  /** The camera that looks at the scene right now. */
  drawnBy: CullingCamera | null = null;
  /** Some of it was out of reach when it was loaded. */
  isIncomplete = false;
  private _disableTransparentQueueSort = false;

  /** What three asks of a scene: it has no background, fog or surroundings. */
  readonly isScene = true;
  readonly background = null;
  readonly environment = null;
  readonly fog = null;
  readonly overrideMaterial = null;

  constructor(name = '') {
    super(name);
    this.scene = this;
  }

  override _parse(props: JsonObject, context: ParseContext) {
    super._parse(props, context);
    const { ambientColor } = props;
    if (Array.isArray(ambientColor)) {
      this.shaderValues.u_AmbientColor = new Vector3().fromArray(ambientColor.map(Number));
    }
    this.lightmaps = objectsIn(props.lightmaps).map(({ path }) => context.find(path, Texture2D));
  }

  /** On: transparent things are drawn in the order of the scene, not by their distance. */
  setDisableTransparentQueueSort(off: boolean) {
    this._disableTransparentQueueSort = off;
  }

  getDisableTransparentQueueSort() {
    return this._disableTransparentQueueSort;
  }

  override onBeforeRender(renderer: WebGLRenderer, _scene: Scene, camera: CullingCamera) {
    if (this._enableJQALight) this.shaderValues.u_DirectionLightDirection = JQA_LIGHT;
    this.drawnBy = camera;
    orderDrawing(renderer, camera, !this._disableTransparentQueueSort);
  }

  protected override sceneAbove() {
    return this;
  }

  /** Moves on everything live: animators, particles. They may come and go meanwhile. What fails stops alone. */
  override update(seconds: number) {
    this._time = seconds;
    for (const part of this.ticking) {
      try {
        part.update(seconds);
      } catch (error) {
        this.ticking.delete(part);
        report.error('A part of a 3D scene has failed and stands still', error);
      }
    }
  }
}
