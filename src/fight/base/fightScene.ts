import { ResourceMgr } from '../../core/resourceMgr';
import { ResPath } from '../../core/resPath';
import { D3Util } from '../../d3/core/d3Util';
import { FightView } from '../../d3/fight/fightView';
import { createMapMaskSprite3D } from '../../d3/fight/mapMask';
import { emptyScene, loadMapScene, releaseMapScene } from '../../d3/fight/mapScenes';
import { ModelReferenceCounter, SceneReferenceCounter } from '../../d3/res/referenceCounters';
import { type Point3, point3 } from '../../d3/ui/stageCamera';
import type { q_mapbase } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import type { Scene3D } from '../../engine_ext/scene/scene3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import type { DisplayNode } from '../../platform/node';
import { pictureNews } from '../../platform/pictures';
import { guarded } from '../../platform/report';
import { SceneData } from '../fighter/sceneData';
import type { BaseFight } from './baseFight';

export type MapRow = Row<typeof q_mapbase>;

/** The cells of a map, and those of them on which nobody can stand. */
interface BlockData {
  w: number;
  h: number;
  ox: number;
  oy: number;
  csize: number;
  gcnt: number;
  g: readonly number[];
}

interface SceneWait {
  loaded: () => void;
  dropped?: () => void;
}

const MASK_HEIGHT = 40;

type SceneOwner = Pick<BaseFight, 'isDeleted' | 'camera' | 'field'>;

/** A fight's map: its scene and blocks, its place on screen, and the dark mask of big skills. */
export class FightScene {
  /** Drawn in a small view on a page: the battle page hears nothing of it. */
  isConnectToMinied = false;
  /** Of the battle that is fought there now. */
  sceneData = new SceneData();
  /** Deleting the fight also frees the scenes that nobody shows. */
  willGCScene = true;
  /** Models that stay loaded when the fight is deleted. */
  gcModelIgnoreList: string[] = [];
  /** The effects with which fighters have appeared, while they play. */
  m_SingleGodDisplayEffectList: Sprite3D[] = [];
  miniRenderTexture: FightView | null = null;

  _mapBase: MapRow | null = null;
  _scene: Scene3D | null = null;
  /** Is there from the start, so that nobody has to wait for the scene to put something into it. */
  readonly _sceneLayer = new Sprite3D('sceneLayer');
  _sceneName: string | null = null;
  _sceneProgress = 0;
  /** Where team 1 enters: the formations are laid out around it. */
  readonly _mainCharBeginPos: Point3 = point3(0, 0, 20);
  _mainCharBeginAngle = 180;
  m_mapMaskSprite3D: Sprite3D | null = null;
  m_isMapMaskShowing = false;

  private readonly mapLayer = new Sprite3D('mapLayer');
  private readonly view = new FightView();
  private sceneWaits: SceneWait[] = [];

  constructor(private readonly fight: SceneOwner) {}

  /** Frees what a map's scene has loaded. */
  static clearRes(sceneName: string) {
    releaseMapScene(sceneName);
  }

  /** Once, before anything waits for the scene. Without a row the fight is held on empty ground. */
  initSceneWithMapData(map: MapRow | null | undefined) {
    this._mapBase = map ?? null;
    if (map) {
      this.loadScene(map.modelId);
      this.loadMapCollision(map);
    } else {
      H5Console.error('The map of a fight has no row');
      this.onLoadSceneOver(emptyScene());
    }
    this.fight.camera.addCamera();
    this.attachCamera();
  }

  loadScene(sceneName: string) {
    if (D3Util.noScene) {
      this.onLoadSceneOver(emptyScene());
      return;
    }
    this._sceneName = sceneName;
    this._sceneProgress = 0;
    this.askForScene();
  }

  onLoadSceneOver(scene: Scene3D) {
    if (this.fight.isDeleted) {
      scene.destroy();
      if (this._sceneName) SceneReferenceCounter.markReference(this._sceneName);
      return;
    }
    this._sceneProgress = 1;
    if (scene.isIncomplete) pictureNews.once('back', this.askForScene, this);
    const former = this._scene;
    if (former && scene.isIncomplete) {
      scene.destroy();
      return;
    }
    this._scene = scene;
    scene.setDisableTransparentQueueSort(true);
    if (this._sceneName && !former) SceneReferenceCounter.addReference(this._sceneName);
    scene.add(this.mapLayer, this._sceneLayer);
    this.attachCamera();
    former?.destroy();
    clock.frameOnce(1, this, this.endSceneWaits);
  }

  /**
   * `loaded` runs in a frame after the scene has come, never inside this call. If the fight is deleted before that,
   * `dropped` runs in its place.
   */
  awaitForSceneLoaded(loaded: () => void, dropped?: () => void) {
    this.sceneWaits.push({ loaded, dropped });
    if (this.fight.isDeleted) this.endSceneWaits();
    else if (this._scene) clock.frameOnce(1, this, this.endSceneWaits);
  }

  loadMapCollision(map: MapRow) {
    let blocks = blockDataOf(map.magBlockData);
    if (!blocks) {
      H5Console.error(`The block data of map ${map.modelId} is not loaded`);
      blocks = blockDataOf(`${map.modelId}_ABlock`);
    }
    if (!blocks) return;
    const manager = this.fight.field.getMapManager();
    manager.setMapRoadData(blocks.w, blocks.h, -blocks.ox, blocks.oy, blocks.csize);
    for (const cell of blocks.g.slice(0, blocks.gcnt)) manager.setBlockIdx(cell, true);
  }

  getSceneLayer(): Sprite3D {
    return this._sceneLayer;
  }
  getMapLayer(): Sprite3D {
    return this.mapLayer;
  }

  setMainCharBeginPos(x: number, z: number) {
    this._mainCharBeginPos.x = x;
    this._mainCharBeginPos.z = z;
  }
  /** The first of the map's birth points. */
  beginAtBirthPoint(map: MapRow) {
    const [[x = 0, z = 0] = []] = numberPairs(map.default);
    H5Console.log(`The birth point is ${x},${z}`);
    this.setMainCharBeginPos(x, z);
  }
  getMainCharBeginPos(): Readonly<Point3> {
    return this._mainCharBeginPos;
  }
  getMainCharBeginAngle(): number {
    return this._mainCharBeginAngle;
  }

  setShown(isShown: boolean) {
    this.view.visible = isShown;
  }

  /** From the whole stage into a part of a page. */
  moveInto(parent: DisplayNode, width: number, height: number) {
    this.view.moveInto(parent, width, height);
    this.miniRenderTexture = this.view;
  }

  /** While the mask shows, buffs, missiles and dragons wait. */
  showMapMask(x: number, z: number) {
    if (this.fight.isDeleted) return;
    this.m_isMapMaskShowing = true;
    if (!this.m_mapMaskSprite3D) {
      this.m_mapMaskSprite3D = createMapMaskSprite3D();
      this.mapLayer.add(this.m_mapMaskSprite3D);
    }
    const mask = this.m_mapMaskSprite3D;
    mask.active = true;
    if (mask.destroyed) H5Console.log('The map mask is destroyed');
    else mask.position.set(x, MASK_HEIGHT, z);
  }

  hideMapMask() {
    this.m_isMapMaskShowing = false;
    if (this.m_mapMaskSprite3D) this.m_mapMaskSprite3D.active = false;
  }

  isMapMaskShowing(): boolean {
    return this.m_isMapMaskShowing;
  }

  /** Frees the models that nobody uses, but for those on the list. */
  _gc() {
    ModelReferenceCounter.GC(this.gcModelIgnoreList);
  }

  deleteMapMask() {
    this.m_isMapMaskShowing = false;
    this.m_mapMaskSprite3D?.destroy();
    this.m_mapMaskSprite3D = null;
  }

  deleteView() {
    this.view.close();
    this.miniRenderTexture = null;
  }

  deleteScene() {
    clock.clearAll(this);
    pictureNews.offOwner(this);
    this.fight.camera._camera?.destroy();
    this._sceneLayer.destroy();
    this.mapLayer.destroy();
    this._scene?.destroy();
    if (this._scene && this._sceneName) {
      SceneReferenceCounter.removeReference(this._sceneName);
      if (this.willGCScene) SceneReferenceCounter.GC();
    }
    this._scene = null;
    this.endSceneWaits();
  }

  /** Also while one is shown of which something is missing: the whole one takes its place. */
  private askForScene() {
    loadMapScene(
      this._sceneName!,
      scene => this.onLoadSceneOver(scene),
      share => (this._sceneProgress = share),
    );
  }

  /** Done by whichever comes second, scene or camera. */
  private attachCamera() {
    const { _camera: camera } = this.fight.camera;
    if (!this._scene || !camera) return;
    this._sceneLayer.add(camera);
    this.view.open(this._scene, camera);
  }

  private endSceneWaits() {
    const waits = this.sceneWaits;
    this.sceneWaits = [];
    for (const { loaded, dropped } of waits) {
      guarded('the entry into a fight', () => (this.fight.isDeleted ? dropped?.() : loaded()));
    }
  }
}

SceneReferenceCounter.release = FightScene.clearRes;

function blockDataOf(name: string): BlockData | undefined {
  return ResourceMgr.Instance.getResByUrl(ResPath.getProto(name))?.data as BlockData | undefined;
}
