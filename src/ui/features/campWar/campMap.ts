/*
 * Builds the map of the camp war and keeps it up to date. The constructor makes a marker and a
 * small-map point for each known city and a guard road for each camp, so the war's data has to
 * hold them by then; later calls only redraw or move these. `refresh` redraws everything,
 * `refreshTime` only the markers' times. `fitTo` adapts the map to the window, and `pointOut`
 * scrolls to a city and moves the single ring to it.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { CampArenaProtoMgr } from '../../../data/config/campWar/campArenaProtoMgr';
import { Period } from '../../../data/nodes/campWar/campArenaModel';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { stopTweens, tween } from '../../../platform/tween';
import { GuardRoadEntity, MapNodeEntity, MiniMapPointEntity } from './mapEntities';
import { type CampPart, war } from './parts';

/** By camp. */
const CLOUDS = ['slz_cloud2', 'slz_cloud1', 'slz_cloud3'];
/** How far above a city's foot a road begins, and ends. */
const Road = { guard: 163, city: 53 } as const;
const SCROLL_TIME = 300;

/** The map of the war with its cities, guards and clouds, and the small map beside it. */
export class CampMap {
  private readonly m_mapDic = new Map<number, MapNodeEntity>();
  private readonly m_miniMapDic = new Map<number, MiniMapPointEntity>();
  private readonly m_guardRoadDic = new Map<number, GuardRoadEntity>();
  private m_nowQuanCity: MapNodeEntity | undefined;

  constructor(
    private readonly pane: CampPart<'MapPane'>,
    small: CampPart<'LittleMapCom'>,
    onClickCity: (city: CampCity) => void,
  ) {
    const { m_picture, m_roads, m_cities } = pane.m_content;
    const { nodeDict, campInfos } = war().getData();
    m_picture.url = small.m_n1.url = campPicture('slz_map');
    for (const [i, cloud] of this.clouds.entries()) cloud.url = campPicture(CLOUDS[i]);
    // Done once, here: a second shift would add to the first. `fitTo` takes the same offset off
    // the width twice, once for each side.
    for (const part of [m_picture, ...this.clouds]) part.x -= CampUtil.getMapBoundOffset();
    for (const { camp } of campInfos) this.m_guardRoadDic.set(camp, new GuardRoadEntity(m_roads));
    for (const id of nodeDict.keys()) {
      const [marker, point] = [new MapNodeEntity(id, onClickCity), new MiniMapPointEntity(id)];
      this.m_mapDic.set(id, marker);
      this.m_miniMapDic.set(id, point);
      m_cities.add(marker.view);
      small.m_n2.add(point.view);
    }
  }

  /** Centres a map that is narrower than the window. Gives the room that is left at each side. */
  fitTo(width: number): number {
    const content = this.pane.m_content;
    // A content 2000 wide with an offset of 100 and a scale of 0.5 is 900 wide on the screen. In a
    // window of 1000 that leaves a margin of 50; in one of 800 the difference is negative and the
    // margin 0.
    const mapWidth = (content.width - 2 * CampUtil.getMapBoundOffset()) * content.scaleX;
    const margin = Math.max((width - mapWidth) / 2, 0);
    content.x = margin;
    this.pane.scrollPane.setContentSize(mapWidth, content.height * content.scaleY);
    return margin;
  }

  /** All cities: whether one is a target depends on its neighbours. */
  refresh(): void {
    for (const entity of [...this.m_mapDic.values(), ...this.m_miniMapDic.values()]) entity.display();
    this._refreshCloud();
    this._refreshGuardRoads();
  }

  refreshTime(): void {
    for (const marker of this.m_mapDic.values()) marker.refreshTime();
  }

  /** Brings a city into view, with a ring around it. */
  pointOut(cityId: number): void {
    // The old ring goes before the new city is looked up, so an unknown id leaves no ring at all,
    // and two never show together.
    this.m_nowQuanCity?.hideQuan();
    this.m_nowQuanCity = this.m_mapDic.get(cityId);
    this.m_nowQuanCity?.showQuan();
    this._moveCampToCenter(cityId);
  }

  _moveCampToCenter(cityId: number): void {
    const { scrollPane, m_content: content } = this.pane;
    const marker = this.m_mapDic.get(cityId)?.view;
    if (!marker) return;
    // Markers are placed in unscaled units, the pane scrolls in scaled ones. At a scale of 0.5, a
    // marker at 3000 lies at 1500, and a window 1000 wide has to scroll to 1000 to have it in the
    // middle.
    const posX = content.scaleX * marker.x - ScreenConfig.WINDOW_WIDTH / 2;
    const posY = content.scaleY * marker.y - ScreenConfig.WINDOW_HIGHT / 2;
    // A scroll to another city may still be under way, and the two tweens would pull the pane in
    // different directions.
    stopTweens(scrollPane);
    tween(scrollPane, { posX, posY }, SCROLL_TIME);
  }

  stop(): void {
    stopTweens(this.pane.scrollPane);
    this.m_nowQuanCity?.hideQuan();
    this.m_nowQuanCity = undefined;
  }

  private get clouds() {
    const { m_cloud1, m_cloud2, m_cloud3 } = this.pane.m_content;
    return [m_cloud1, m_cloud2, m_cloud3];
  }

  /** While the camps gather, none sees the others. */
  private _refreshCloud(): void {
    const { myCamp, period } = war().front;
    // Camps count from 1 and clouds from 0, so the cloud at index 0 covers camp 1. For a player of
    // camp 2 the clouds at 0 and 2 show; with a camp of 0 none does.
    for (const [i, cloud] of this.clouds.entries())
      cloud.visible = period === Period.gathering && myCamp > 0 && myCamp !== i + 1;
  }

  private _refreshGuardRoads(): void {
    for (const [camp, road] of this.m_guardRoadDic) {
      const guard = war().getGuardOfCamp(camp);
      // The road leads from the guard's city to the one of the next stage. Without a guard both
      // ids are 0, and a road shows only when each end has a marker.
      const nextId = guard ? CampArenaProtoMgr.Instance.getPatrolCampCityId(guard.stageId + 1, camp) : 0;
      const [from, to] = [guard?.cityId ?? 0, nextId].map(id => this.m_mapDic.get(id)?.view);
      road.show(!!from && !!to);
      // Y grows downwards, so subtracting lifts the ends above the cities' feet: for two cities at
      // 500 the road begins at 337 and ends at 447.
      if (from && to) road.setVector(from.x, from.y - Road.guard, to.x, to.y - Road.city);
    }
  }
}
