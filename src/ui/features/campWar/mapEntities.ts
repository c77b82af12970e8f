/*
 * Draws what lies on the war's maps: the cities, their points on the small map and the roads of
 * the guards. The entities keep a city's id and look the record up when they draw, so they hold no
 * stale data. For a big city display draws everything and ends in refreshTime, which can also be
 * called alone for the parts that depend on the clock. The pointing ring is shared state between
 * showQuan, hideQuan and display.
 */
import { hasTold } from '../../../core/orders';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { showsTarget } from '../../../data/nodes/campWar/attackRules';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { random } from '../../../framework/random';
import { secondToTimeStr } from '../../../framework/utils/times';
import { createView } from '../../../platform/kit/build';
import type { Transition } from '../../../platform/kit/transition';
import type { DisplayNode } from '../../../platform/node';
import { ResCrossSvsInfoMsg } from '../../../protocol/campWar';
import { onTap } from '../../framework/buttonEffects';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { troopsIn, war, whyNotStation } from './parts';

/** Plays without end, from somewhere between two milliseconds, so that the cities don't blink together. */
function loopWhile(isOn: boolean, transition: Transition, least: number, most: number): void {
  // A transition that is already playing is left alone, or each call from refreshTime would make
  // it jump. With least 10 and most 200, a random value of 0.5 starts it at 105.
  if (!isOn) transition.stop();
  else if (!transition.playing) transition.play({ times: Infinity, from: least + random() * (most - least) });
}

/** A city on the map. */
export class MapNodeEntity {
  readonly view = createView(PagePowerWar, 'MapNode');

  constructor(
    private readonly m_cityID: number,
    onClick: (city: CampCity) => void,
  ) {
    this.view.name = `city${m_cityID}`;
    this.view.m_mvDun.m_dome.url = campPicture('slz_dun');
    onTap(this.view.m_boxClick, () => onClick(this.city));
  }

  display(): void {
    const { view, city } = this;
    const { row } = city;
    // Counts from 0, as the controller does, while the picture names count from 1: a home base
    // with colour 0 gets slz_main1.
    const colour = CampUtil.getCampIndex(city);
    const isMine = city.camp === war().getMyCampId();
    view.setPosition(city.x - CampUtil.getMapBoundOffset(), city.y);
    view.m_color.selectedIndex = colour;
    view.m_building.url = campPicture(`slz_${city.isHeart ? 'main' : 'city'}${colour + 1}`);
    view.m_id.text = row.q_name;
    view.m_cityIcon.url = CampUtil.getCityIcon(row.q_isheart);
    view.m_comReward.m_rewardIcon.url = CampUtil.getCityRewardIcon(row.q_defprofit1);
    // Blank until ResCrossSvsInfoMsg has come, as the count of troops means nothing before.
    view.m_progress.text = hasTold(ResCrossSvsInfoMsg) ? troopsIn(city) : '';
    view.m_comMiaoZhun.visible = showsTarget(city, war().front);
    loopWhile(view.m_comMiaoZhun.visible, view.m_comMiaoZhun.m_t0, 10, 200);
    view.m_cRedGreen.selectedIndex = Number(!isMine);
    // The flag invites the player to station a troop: the city is of his camp, stands empty, and
    // whyNotStation finds no obstacle.
    view.m_comQi.visible = isMine && city.encampCount === 0 && !whyNotStation();
    view.m_guardIcon.visible = war().hasGuard(city.id);
    view.m_guardIcon.m_icon.url = campPicture(`slz_guard${colour + 1}`);
    // While the city is being pointed out its ring must survive a redraw. Otherwise hideQuan is
    // run to bring the still ring up to date with the player's troops.
    if (!view.m_comQuan.visible) this.hideQuan();
    this.refreshTime();
  }

  /** What changes every second. */
  refreshTime(): void {
    const { view } = this;
    const { id, protectCDTime, rewardCDTime } = this.city;
    view.m_time.visible = view.m_iconClock.visible = view.m_mvDun.visible = protectCDTime > 0;
    view.m_time.text = secondToTimeStr(protectCDTime);
    loopWhile(protectCDTime > 0, view.m_mvDun.m_t0, 0, 1400);

    // A time of 0 doesn't count as near, since no countdown is running then.
    const isRewardNear = rewardCDTime > 0 && rewardCDTime < CampUtil.setting(CampSetting.rewardIconTime);
    view.m_comReward.visible = isRewardNear && !war().hasGuard(id);
    loopWhile(isRewardNear, view.m_t0, 100, 800);
    view.m_guardIcon.m_time.ubb = war().getGuardMoveNextCd(id);
  }

  /** Points the city out. */
  showQuan(): void {
    this.view.m_comQuan.visible = true;
    this.view.m_comQuanNoAni.visible = false;
  }

  /** A still ring stays where the player has a troop. */
  hideQuan(): void {
    const { allEncampTeams } = war().getData();
    this.view.m_comQuan.visible = false;
    this.view.m_comQuanNoAni.visible = allEncampTeams.some(({ cityId }) => cityId === this.m_cityID);
  }

  /**
   * The id must belong to a known city; the callers read its fields without a check.
   */
  private get city(): CampCity {
    return war().getCampNode(this.m_cityID)!;
  }
}

/** A city on the small map. */
export class MiniMapPointEntity {
  readonly view = createView(PagePowerWar, 'MiniPoint');

  constructor(private readonly m_cityID: number) {}

  display(): void {
    const city = war().getCampNode(this.m_cityID)!;
    this.view.m_dot.url = campPicture(`slz_dot${CampUtil.getCampIndexMiniMap(city)}`);
    this.view.m_isGuard.selectedIndex = CampUtil.getIsGuardIndex(city);
    this.view.setPosition(city.miniX, city.miniY);
  }
}

/** Leads from a guard to the city where it goes next. */
export class GuardRoadEntity {
  private readonly m_com = createView(PagePowerWar, 'GuardRoad');

  constructor(parent: DisplayNode) {
    // It can't be touched, so that taps reach what lies beneath it.
    this.m_com.visible = this.m_com.touchable = false;
    // The middle of the left edge becomes the anchor, so setVector can place one end, stretch the
    // width and turn the road around that end.
    this.m_com.setPivot(0, 0.5, true);
    parent.add(this.m_com);
  }

  show(isShown: boolean): void {
    this.m_com.visible = isShown;
  }

  /**
   * Does nothing while the road is hidden, so show(true) has to come before it. The road starts at
   * the second point and runs to the first: from (0, 0) to (3, 4) it is 5 long and turned by about
   * 53 degrees.
   */
  setVector(x1: number, y1: number, x2: number, y2: number): void {
    if (!this.m_com.visible) return;
    this.m_com.setPosition(x2, y2);
    this.m_com.width = Math.hypot(x1 - x2, y1 - y2);
    this.m_com.rotation = (Math.atan2(y1 - y2, x1 - x2) * 180) / Math.PI;
  }
}
