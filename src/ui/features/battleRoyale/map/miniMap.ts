/*
 * Shows the whole map in a panel and marks the player's and his guild's castles, his marching
 * troops with their paths, and the mines his teams work. `show` fills the panel from the model and
 * the scene. From then on the add and delete methods follow single changes, and `update` moves the
 * troops. All marks are held by id in two maps that `hide` empties, so the next `show` starts
 * afresh. A tap goes out as events that carry the tile.
 */
import { Camp, PointType, type Tile } from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { TeamState } from '../../../../data/nodes/battleRoyale/teamInfo';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import type { Loader } from '../../../../platform/kit/loader';
import type { DisplayNode } from '../../../../platform/node';
import { centreOf, clampTile, type Pixel, Projection, toPixelPos, toTilePos } from './geometry';
import { MapCfg } from './mapCfg';
import type { MapObj } from './mapObj';
import type { MapTroop } from './mapTroop';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';
import { anchoredView, packageImage, putOn, type ViewOf } from './views';

export type MiniMapPanel = ViewOf<'MiniMapPanel'>;
type Mark = readonly [image: string, anchor: readonly [x: number, y: number]];

/** By camp. The castles of others aren't marked. */
export const castleMarks: Readonly<Partial<Record<number, Mark>>> = {
  [Camp.own]: ['cs_icon_jd1', [0.5, 0.63]],
  [Camp.guild]: ['cs_icon_jd3', [0.5, 0.7]],
};
const troopMark: Mark = ['cs_icon_jd2', [0.3, 0.75]];
/**
 * The four layers lie ten million apart, so that the counter or the height added to one doesn't
 * reach the next. From the back: storm, castles, paths, then troops, mining marks and the pin.
 */
const LAYER_AREA = 10_000_000;
const LAYER_CITY = 20_000_000;
const LAYER_PATH = 30_000_000;
const LAYER_TROOP = 40_000_000;

/** Shows the storm over the areas up to this one. */
export function showDanger(danger: ViewOf<'MiniDanger'> | ViewOf<'NanoDanger'>, dangerArea: number): void {
  const areas = [danger.m_area1, danger.m_area2, danger.m_area3, danger.m_area4];
  // The index starts at 0: for a danger area of 2 the first two are visible, for 0 none.
  for (const [i, area] of areas.entries()) area.visible = i < dangerArea;
}

/** The whole map in a panel, with what is the player's and his guild's. While hidden it keeps nothing. */
export class MiniMap {
  private readonly projection = new Projection(MapCfg.miniMapW, MapCfg.miniMapH, { x: 85, y: 84 });
  private readonly posIcon = packageImage('cs_icon_dw2', [0.5, 1]);
  private panel?: MiniMapPanel;
  private sortingOrder = 0;
  /** Both by the id of what they mark. */
  private readonly imgList = new Map<string, Loader>();
  private readonly pathList = new Map<string, ViewOf<'MiniMapPathCom'>>();

  constructor(private readonly scene: BattleRoyaleScene) {}

  show(panel: MiniMapPanel | undefined): void {
    // A second call while a panel is shown does nothing, so the tap listener isn't added twice.
    if (this.panel || !panel) return;
    const { scene } = this;
    const picture = panel.m_map;
    // Must be set before the marks are added, since the add methods return at once without a
    // panel.
    this.panel = panel;
    picture.on('click', ({ x, y }) => this.onTap(picture.stageToLocal(x, y)), this);

    picture.m_danger.sortingOrder = LAYER_AREA;
    this.showStorm();

    const { mapCastle, mapTeam } = MapUtils.getMapInfo();
    // A castle whose tile holds no object gives undefined, which `addCity` passes over.
    for (const { point } of mapCastle.values()) this.addCity(scene.getObj(point.x, point.y));
    for (const id of mapTeam.keys()) this.addTroop(scene.getTroop(String(id)));
    for (const { state, troopMining } of MapUtils.getMyTeamInfos())
      if (state === TeamState.mining && troopMining) this.addMining(troopMining.mineId);
    const { x, y } = scene.screenCentreToTilePos();
    this.locateTo(x, y);
  }

  /** Also when it has moved on. */
  showStorm(): void {
    const picture = this.panel?.m_map;
    if (!picture) return;
    const { dangerArea } = this.scene;
    showDanger(picture.m_danger, dangerArea);
    picture.m_danger.visible = dangerArea > 0;
    if (!dangerArea) picture.m_flash.stop();
    else if (!picture.m_flash.playing) picture.m_flash.play({ times: Infinity });
  }

  hide(): void {
    // Without a panel there is nothing to undo, so it may be called twice, as `clear` may after
    // `hide`.
    const picture = this.panel?.m_map;
    if (!picture) return;
    picture.m_danger.visible = false;
    picture.m_flash.stop();
    // This takes the paths along, since a path has the same id as its troop's image. A `Map`
    // allows deleting entries while its keys are walked.
    for (const id of this.imgList.keys()) this.unmark(id);
    // The pin is only taken off, not disposed of, because the next `show` uses it again.
    this.posIcon.removeSelf();
    picture.offOwner(this);
    this.panel = undefined;
  }

  clear(): void {
    this.hide();
  }

  update(): void {
    for (const [id, path] of this.pathList) {
      const troop = this.scene.getTroop(id);
      // A troop that has left the scene keeps its marks where they are until `delTroop` is called.
      if (!troop) continue;
      const at = this.toMiniPos(troop.curX, troop.curY);
      // The image is there for certain: `addTroop` makes it before the path, and `unmark` removes
      // both together.
      this.stand(this.imgList.get(id)!, at);
      // The path lies at the target, so this is the way still to go, and the line shrinks towards
      // the target.
      this.setPathLength(path, MapUtils.distance(at.x, at.y, path.x, path.y));
    }
  }

  /** Puts the pin on a tile, and the pin into the middle of the panel. */
  locateTo(x: number, y: number): void {
    if (!this.panel) return;
    this.stand(this.posIcon, this.projection.toPicture(toPixelPos(x, y)));
    // Only sideways: a pin at 500 in a panel 300 wide scrolls to 350.
    this.panel.scrollPane.posX = this.posIcon.x - this.panel.width / 2;
  }

  addCity(castle: MapObj | undefined): void {
    const mark = castle?.asset.type === PointType.castle && castleMarks[castle.asset.campType];
    if (!this.panel || !mark) return;
    const image = this.mark(castle.id, mark, toPixelPos(castle.tileX, castle.tileY));
    // Replaces the order that `stand` gave the image, which would put the castle among the troops.
    // The counter puts later ones in front.
    image.sortingOrder = LAYER_CITY + ++this.sortingOrder;
  }

  delCity(id: string): void {
    this.unmark(id);
  }

  addTroop(troop: MapTroop | undefined): void {
    // The `type` of a troop is a camp. Troops of others get no mark, and an undefined troop ends
    // here too.
    if (!this.panel || troop?.type !== Camp.own) return;
    const at = this.mark(troop.id, troopMark, { x: troop.curX, y: troop.curY });
    const target = this.toMiniPos(troop.targetX, troop.targetY);
    const path = anchoredView('MiniMapPathCom', 0, 0.5);
    putOn(this.panel.m_map, path, target);
    // The path starts at the target and runs back to the troop, hence the half turn. With the
    // troop straight to the left of its target the angle is 0 and the rotation 180.
    path.rotation = (MapUtils.angle(at.x, at.y, target.x, target.y) + 180) % 360;
    path.sortingOrder = LAYER_PATH + ++this.sortingOrder;
    this.setPathLength(path, MapUtils.distance(at.x, at.y, target.x, target.y));
    this.pathList.set(troop.id, path);
  }

  delTroop(id: string): void {
    this.unmark(id);
  }

  addMining(mineId: bigint): void {
    const mine = MapUtils.getMineBean(mineId);
    // The mark is held under the id of the mine, not of the team, and `delMining` must be given
    // the same. A mine that the model doesn't know gets none.
    if (this.panel && mine) this.mark(String(mineId), troopMark, centreOf(mine.point));
  }

  delMining(mineId: bigint): void {
    this.unmark(String(mineId));
  }

  toMiniPos(x: number, y: number): Pixel {
    return this.projection.toPicture({ x, y });
  }

  toTilePos(x: number, y: number): Tile {
    const pixel = this.projection.toMap({ x, y });
    return toTilePos(pixel.x, pixel.y);
  }

  /** The picture of a path is drawn at half its size. */
  private setPathLength(path: ViewOf<'MiniMapPathCom'>, length: number): void {
    path.width = length;
    path.m_img.width = 2 * length;
    path.visible = length > 0;
  }

  private onTap({ x, y }: Pixel): void {
    // A tap near the rim may fall outside the tiles, so it is brought back to one. The pin then
    // goes to the centre of that tile, not to the spot tapped.
    const tile = clampTile(this.toTilePos(x, y));
    this.stand(this.posIcon, this.projection.toPicture(centreOf(tile)));
    MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, tile.x, tile.y);
    MsgDispatcher.Instance.sendEvent(MapEvent.SEARCH_POS, tile.x, tile.y);
  }

  private mark(id: string, mark: Mark, onMap: Pixel): Loader {
    // Marking an id again replaces its image and disposes of its old path, so nothing is left
    // behind on the picture.
    this.unmark(id);
    const image = packageImage(...mark);
    this.imgList.set(id, image);
    this.stand(image, this.projection.toPicture(onMap));
    return image;
  }

  private unmark(id: string): void {
    for (const marks of [this.imgList, this.pathList]) {
      marks.get(id)?.dispose();
      marks.delete(id);
    }
  }

  /** What stands lower on the picture is in front. */
  private stand(image: DisplayNode, at: Pixel): void {
    if (this.panel) putOn(this.panel.m_map, image, at);
    image.sortingOrder = LAYER_TROOP + Math.round(at.y);
  }
}
