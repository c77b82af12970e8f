/*
 * Picks gods for missions and works out what speeding up and refreshing cost. The rules come from
 * the mission tables, while the state of the missions and the player's gods are read from the
 * services at each call, so nothing is cached here. Choosing a team builds on the sorted list of
 * gods, and a refresh first settles its price and then either sends the request or shows a tip.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { HOUR } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { DIAMONDS } from '../currencies';
import { ALL_ELEMENTS, q_god } from '../godTables';
import { q_item } from '../itemTables';
import { costsOf, held } from './costs';
import {
  MISSION_GODS,
  MissionState,
  q_godexped_cond,
  q_godexped_cost,
  q_godexped_main,
} from './godExpeditionTables';

const settings = () => q_godexped_main.values().at(0);
const missions = () => services.data.GodExpeditionDataNode;
const elementOf = (god: GodPictorialInfo) => q_god.get(god.modelId)?.q_troopId;

/** The conditions, prices and rewards of the gods' missions. */
export class GodExpeditionProtoManager {
  static readonly Instance = new GodExpeditionProtoManager();

  /**
   * Prices hang on the quality, not on the condition itself: the condition's row gives the
   * quality, and that is the key of the price.
   */
  condId2GetCost(conditionId: number) {
    return q_godexped_cost.find(q_godexped_cond.get(conditionId)?.q_quality);
  }

  // who can go

  /** Those at home first, and of them those with the most stars. */
  godByElement(element: number): GodPictorialInfo[] {
    // As a number, 0 for home and 1 for out, it can be subtracted in the sort.
    const isOut = (god: GodPictorialInfo) => Number(missions().isGodGoout(god.godId));
    return services.data.GodData.getPicData()
      .values()
      .filter(god => element === ALL_ELEMENTS || elementOf(god) === element)
      .sort(
        (a, b) => isOut(a) - isOut(b) || b.starCnt - a.starCnt || b.level - a.level || a.modelId - b.modelId,
      );
  }

  /** The fewest and weakest gods at home that meet the conditions; none when they can't be met. */
  randomGodByConds(star: number, elements: readonly number[]): GodPictorialInfo[] {
    // The list runs from strong to weak, so once reversed each find below meets the weakest
    // fitting god first.
    const atHome = this.godByElement(ALL_ELEMENTS)
      .filter(god => !missions().isGodGoout(god.godId))
      .reverse();
    // A repeated element would otherwise ask for a second god of the same kind.
    const wanted = [...new Set(elements)];
    const starred = atHome.filter(god => god.starCnt >= star);
    // A leader of a wanted element saves a place. For elements 1 and 2, a leader of element 1
    // leaves one god to find; one of element 3 leaves two, which just fills the team of three.
    const leader = starred.find(god => wanted.includes(elementOf(god) ?? 0)) ?? starred.at(0);
    if (!leader) return [];
    const missing = wanted.filter(element => element !== elementOf(leader));
    // Only the leader needs the stars, so the others come from all gods at home. An element that
    // nobody covers adds no entry, which the comparison of lengths then notices.
    const others = missing.flatMap(element => atHome.find(god => elementOf(god) === element) ?? []);
    return others.length === missing.length && others.length < MISSION_GODS ? [leader, ...others] : [];
  }

  isTaskOver(): boolean {
    const begun = missions().godExpeditionTasks.filter(task => task.state !== MissionState.offered);
    // Finished missions count until they leave the list. A limit of 0 or a missing row means no
    // limit, which is why this uses || and not ??.
    return begun.length >= (settings()?.q_max_tasks || Number.POSITIVE_INFINITY);
  }

  openTaskOverAlert(): void {
    const args = { msg: lang('expeditionLimit', settings()?.q_max_tasks) };
    services.openDialog(DialogWindowType.AlertOKDialog, { args, isModal: true });
  }

  // prices

  getSpeedUpNeedDiamondNum(): number {
    return settings()?.q_speedup ?? 0;
  }

  /** A part of an hour costs as much as a whole one. */
  speedUpPrice(remainingMs: number): number {
    return Math.ceil(remainingMs / HOUR) * this.getSpeedUpNeedDiamondNum();
  }

  getFreeRefreshReel(): number {
    return settings()?.q_free_refresh ?? 0;
  }

  getRefreshReelId(): number {
    return costsOf(settings()?.q_refresh_cost).at(0)?.id ?? 0;
  }

  getRefreshReelOnce(): number {
    return costsOf(settings()?.q_refresh_cost).at(0)?.num ?? 0;
  }

  getRefreshReel(): number {
    return held(this.getRefreshReelId());
  }

  getRefreshNeedDiamondNum(): number {
    return settings()?.q_refresh_diamond ?? 0;
  }

  /** What the next refresh costs; nothing while it is free. */
  get refreshPrice(): [item: number, count: number] | undefined {
    // With 3 free refreshes, a curRefresh of 0 to 2 costs nothing; from 3 on the item is taken if
    // enough of it is held, else diamonds.
    if (missions().curRefresh < this.getFreeRefreshReel()) return undefined;
    return this.getRefreshReel() >= this.getRefreshReelOnce()
      ? [this.getRefreshReelId(), this.getRefreshReelOnce()]
      : [DIAMONDS, this.getRefreshNeedDiamondNum()];
  }

  refreshTask(): void {
    const price = this.refreshPrice;
    // The item is only chosen as the price when it suffices, so the tip can name nothing but
    // diamonds.
    const canPay = !price || held(price[0]) >= price[1];
    if (canPay) missions().reqGodExpedRefresh();
    else services.floatTip(lang('lacktips_4', q_item.get(price[0])?.q_name));
  }
}
