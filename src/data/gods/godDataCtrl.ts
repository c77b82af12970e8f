import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import type { GodInfo, GodPictorialInfo } from '../../protocol/godRecords';
import { ResGodInfoMsg } from '../../protocol/gods';
import type { SglZoneGodElfInfo } from '../../protocol/zoneRecords';
import { getGodCanMaxLvl } from '../config/gods/godLevels';
import { q_god } from '../config/godTables';
import { get_canFight_Gods, getCanFightTroop, warpChooseGodInfos } from '../troops/fightingGods';
import { getAutoDecpRewards, getGodEffect } from './gainedGods';
import { GodCardInfo } from './godCards';
import type { GodIntroduceParam } from './godIntroduceParam';
import { changeGodInfo, changeGodPictorialInfo, deepCopy, getNewPictorialInfo } from './godRecordCopies';
import { GodRequests, type Reply } from './godRequests';
import { getGodPicMaxStar, isGodFire } from './godRules';

type MaybeId = bigint | null | undefined;

/**
 * Through this screens see the player's gods and ask for changes. The records that it hands out are the stored ones:
 * they change as the server tells, before any callback runs.
 */
export class GodDataCtrl extends GodRequests {
  static readonly Instance = ofPlayer(new GodDataCtrl());

  /** The cards through which the detail page pages, empty for a single god; and the one that it shows. */
  godCardsData: GodCardInfo[] = [];
  lastIndex = 0;
  /** With what the detail page was opened last. */
  godInfoPageArgs: readonly GodIntroduceParam[] = [];
  /** How gods were when the player last let them grow. */
  private readonly lastGodInfos = new Map<bigint, GodInfo | undefined>();
  private lastGodId = 0n;

  readonly changeGodInfo = changeGodInfo;
  readonly changeGodInfoArr = (gods: readonly SglZoneGodElfInfo[]) => gods.map(god => changeGodInfo(god));
  readonly changeGodPictorialInfo = changeGodPictorialInfo;
  readonly getNewPictorialInfo = getNewPictorialInfo;
  readonly warpChooseGodInfos = warpChooseGodInfos;
  readonly get_canFight_Gods = get_canFight_Gods;
  readonly getCanFightTroop = getCanFightTroop;
  readonly getGodEffect = getGodEffect;
  readonly getAutoDecpRewards = getAutoDecpRewards;

  get godData() {
    return services.data.GodData;
  }

  // one god

  getGodPicByGodId(godId: MaybeId): GodPictorialInfo | undefined {
    return godId ? this.godData.getGodPicInfo(godId) : undefined;
  }

  /** Nothing while the god's details haven't come. */
  getGodInfoByGodId(godId: MaybeId): GodInfo | undefined {
    return godId ? this.godData.getGodInfo(godId) : undefined;
  }

  /** Asks for the details first where they are missing, or from before a lost connection. Any number of callers may wait. */
  getGodInfo(godId: bigint, callback: (god: GodInfo) => void): void {
    const god = this.godData.isCurrent(godId) ? this.getGodInfoByGodId(godId) : undefined;
    if (god) callback(god);
    else this.godData.reqGodInfo(godId, callback);
  }

  getGodTalents(godId: bigint, callback: (god: GodInfo) => void): void {
    this.getGodInfo(godId, callback);
  }

  /**
   * For windows: draws a god at once as far as it is known, and again when newer details have come. A window that waited
   * for them would show, and pay for, the god of its last opening until then.
   */
  drawGodInfo(godId: bigint, draw: (god: GodInfo) => void): void {
    if (!this.godData.isCurrent(godId)) this.godData.reqGodInfo(godId, draw);
    const known = this.getGodInfoByGodId(godId);
    if (known) draw(known);
  }

  SendGodDetailInfoMsg(godId: bigint, callback?: Reply<ResGodInfoMsg>): void {
    this.godData.reqGodInfo(godId, godInfo => callback?.(new ResGodInfoMsg({ godInfo })));
  }

  /** A new star changes more than its message tells: skills, runes. */
  refreshGodData(godId: bigint): void {
    this.godData.reqGodInfo(godId);
  }

  getEquipStrengthLv(godId: bigint, slot: number): number {
    return this.getGodPicByGodId(godId)?.slots.find(({ slotId }) => slotId === slot)?.level ?? 0;
  }

  /** Remembers a god as it is, to show later what has changed. */
  setLastGodInfo(godId: bigint): void {
    this.lastGodId = godId;
    this.lastGodInfos.set(godId, deepCopy(this.getGodInfoByGodId(godId)));
  }

  get getLastGodInfo(): GodInfo | undefined {
    return this.getInfoBefore(this.lastGodId);
  }

  /** For the result of one god's growth: on a slow line the player may have gone on with another since. */
  getInfoBefore(godId: bigint): GodInfo | undefined {
    return this.lastGodInfos.get(godId);
  }

  // all gods

  /** A new list at every reading. */
  get GodPicInfos(): GodPictorialInfo[] {
    return this.godData.getPicData().values();
  }

  /** The models that the player has or has had. */
  get hasGods(): readonly number[] {
    return this.godData.hasGodModelIds;
  }

  getFireGods(): GodPictorialInfo[] {
    return this.GodPicInfos.filter(isGodFire);
  }

  /** The strongest god for 1 (or less), the second strongest for 2, and so on. */
  getMaxPowerGod(place: number): GodPictorialInfo | undefined {
    return this.GodPicInfos.sort((a, b) => b.fightPower - a.fightPower)[Math.max(place, 1) - 1];
  }

  /** A card for each own god. However they are sorted, of equal gods the one who fights comes first. */
  get godCardInfos(): GodCardInfo[] {
    return services.data.WarTeamData.fightersFirst(this.GodPicInfos).map(god => {
      const { godId, level, breakcnt, status, reincarnateLv } = god;
      const renamed = { star: god.starCnt, power: god.fightPower, isLock: god.islock };
      return Object.assign(
        new GodCardInfo(god.modelId),
        { godId, level, breakcnt, status, reincarnateLv },
        renamed,
      );
    });
  }

  /** A card for each model. */
  get godPics(): GodCardInfo[] {
    const owned = new Set(this.hasGods);
    return q_god
      .values()
      .filter(model => model.q_lock !== 1)
      .map(({ q_id, q_star_max }) => {
        const star = getGodPicMaxStar(q_star_max);
        return Object.assign(new GodCardInfo(q_id), {
          star,
          level: getGodCanMaxLvl(star),
          grayed: !owned.has(q_id),
        });
      });
  }

  // the room for gods

  get GodNnum(): number {
    return this.godData.getPicData().size();
  }

  get godBagMax(): number {
    return this.godData.godBagMax;
  }

  get buyParam(): [forSale: number, purchases: number] {
    const { godBagLimit, godBagMax, godBagBuyNum } = this.godData;
    return [Math.max(godBagLimit - godBagMax, 0), godBagBuyNum];
  }
}
