import { getAreaId } from '../../../../data/config/battleRoyale/rules';
import type { Area } from '../../../../platform/box';
import { type Pixel, toPixelPos, toStormPos, toTilePos } from './geometry';
import type { EffectAnim } from './mapAnims';
import { MapAssetMgr } from './mapAssetMgr';
import { MapCfg } from './mapCfg';
import type { MapObj } from './mapObj';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';
import { putOn, type ViewOf } from './views';

/** The side of the squares by which tiles are found for culling. No two tiles have their middles in one. */
export const BUCKET = 100;

const { tileUrlLvdi, tileUrlBian, tileUrlShang, tileUrlZuo } = MapCfg;
/** By the type of a tile: grass, its four edges and its four corners. */
const grounds: readonly (readonly [url: string, scaleX: number, scaleY: number])[] = [
  [tileUrlLvdi, 1, 1],
  [tileUrlBian, 1, -1],
  [tileUrlBian, -1, -1],
  [tileUrlBian, 1, 1],
  [tileUrlBian, -1, 1],
  [tileUrlShang, 1, -1],
  [tileUrlShang, 1, 1],
  [tileUrlZuo, 1, 1],
  [tileUrlZuo, -1, 1],
];

/** One tile, and what stands on it. */
export class TileGrid {
  readonly pixelX: number;
  readonly pixelY: number;
  readonly area: number;
  /** Marked during culling. */
  canSee = false;
  /** One of the player's troops marches to its object. */
  asTarget = false;
  private m_tileType = -1;
  private m_obj?: MapObj;
  private m_com?: ViewOf<'MapGridCom'>;
  private m_visible = false;

  constructor(
    private readonly scene: BattleRoyaleScene,
    readonly tileX: number,
    readonly tileY: number,
  ) {
    ({ x: this.pixelX, y: this.pixelY } = toPixelPos(tileX, tileY));
    this.area = getAreaId(tileX, tileY);
  }

  getXYKey(): string {
    return MapUtils.toPosKey(this.tileX, this.tileY);
  }

  getRealXYKey(): string {
    return MapUtils.toPosKey(Math.floor(this.pixelX / BUCKET), Math.floor(this.pixelY / BUCKET));
  }

  setTileType(type: number): void {
    this.m_tileType = type;
    this.refreshTile();
  }

  getObj(): MapObj | undefined {
    return this.m_obj;
  }

  /** The object gets its view with the next culling. */
  setObj(obj: MapObj | undefined): void {
    if (obj !== this.m_obj) this.m_obj?.dispose();
    this.m_obj = obj;
    this.refreshTile();
  }

  isVisible(): boolean {
    return this.m_visible;
  }

  show(): void {
    this.m_visible = true;
    this.recoverUI();
  }

  hide(): void {
    this.m_visible = false;
    this.freeUI();
  }

  /** Shows or hides the mark of a target. */
  markTarget(): void {
    const obj = this.m_obj;
    const wasTarget = this.asTarget;
    this.asTarget = !!obj && this.scene.checkObjIsTarget(obj);
    if (this.asTarget) obj?.showAtkTarget();
    else obj?.hideAtkTarget();
    if (this.asTarget !== wasTarget) this.refreshTile();
  }

  private get centre(): Pixel {
    return { x: this.pixelX, y: this.pixelY };
  }

  private refreshTile(): void {
    if (!this.m_com) return;
    const { m_tag, m_sha } = this.m_com;
    putOn(this.scene.layerAdorn, m_tag, this.centre);
    m_tag.visible = !!this.m_obj && !this.asTarget;
    const [url, scaleX, scaleY] = grounds[this.m_tileType] ?? ['', 1, 1];
    m_sha.visible = !!url;
    m_sha.url = url;
    m_sha.setScale(scaleX, scaleY);
  }

  private recoverUI(): void {
    const { scene, m_obj: obj } = this;
    if (!this.m_com) {
      this.m_com = MapAssetMgr.inst.allocGridUI();
      putOn(scene.layerGrid, this.m_com, this.centre);
      this.refreshTile();
    }
    if (!obj || obj.ui) return;
    const ui = (obj.ui = MapAssetMgr.inst.allocObjUI(obj.type));
    putOn(scene.layerObj, ui, this.centre);
    // What stands lower on the screen is in front, whichever view it has got.
    ui.sortingOrder = this.pixelY;
    if ('m_info' in ui) {
      putOn(scene.layerInfo, ui.m_info, this.centre);
      putOn(scene.layerObj, ui.m_target, this.centre);
    }
    obj.onRecoverUI();
  }

  private freeUI(): void {
    if (this.m_com) MapAssetMgr.inst.freeGridUI(this.m_com);
    this.m_com = undefined;
    this.m_obj?.dispose();
  }
}

/** A big cell, over which the storm blows while it is on the screen. */
export class StormGrid {
  readonly pixelX: number;
  readonly pixelY: number;
  readonly areaId: number;
  readonly bbox: Area;
  anim?: EffectAnim;

  constructor(
    private readonly scene: BattleRoyaleScene,
    cellX: number,
    cellY: number,
  ) {
    const { x, y } = toStormPos(cellX, cellY);
    const { stormGridW: width, stormGridH: height } = MapCfg;
    const middle = toTilePos(x, y);
    this.pixelX = x;
    this.pixelY = y;
    this.areaId = getAreaId(middle.x, middle.y);
    this.bbox = { x: x - width / 2, y: y - height / 2, width, height };
  }

  show(): void {
    if (this.anim) return;
    const at = { x: this.pixelX - MapCfg.gridW, y: this.pixelY + MapCfg.gridH };
    const used = MapAssetMgr.inst.getSandStorm();
    this.anim = used
      ? Object.assign(used, at)
      : this.scene.playEffect(MapCfg.eftSandStorm, at.x, at.y, 0, this.scene.layerStorm);
  }

  /** Its effect blows on, off the screen, until another cell takes it. */
  hide(): void {
    if (this.anim) MapAssetMgr.inst.putSandStorm(this.anim);
    this.anim = undefined;
  }

  clear(): void {
    if (this.anim) this.scene.stopAnim(this.anim.id);
    this.anim = undefined;
  }
}
