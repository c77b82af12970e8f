/*
 * Describes a dragon for the dragon page, and what that page opens with. The factories choose
 * between a normal view and a preview. The table row is read once in the constructor, while the
 * player's record is fetched from the dragon node at each access, so an instance that a screen
 * keeps follows later unlocks and stars.
 */
import { services } from '../../../framework/services';
import type { DragonBean } from '../../../protocol/dragons';
import { DragonProtoMgr } from '../../config/holyLand/dragonProtoMgr';

const tables = DragonProtoMgr.Instance;

/** A dragon that the dragon page shows: the player's own, one that he lacks, or a preview. */
export class DragonMainInfo {
  static getDragonMainParam(dragonId: number): DragonMainInfo {
    return new DragonMainInfo(dragonId, false);
  }

  static getPreviewDragonMainParam(dragonId: number): DragonMainInfo {
    return new DragonMainInfo(dragonId, true);
  }

  readonly dragonCfg: ReturnType<typeof tables.getDragonMain>;

  private constructor(
    readonly dragonId: number,
    readonly isPreview: boolean,
  ) {
    this.dragonCfg = tables.getDragonMain(dragonId);
  }

  get info(): DragonBean | undefined {
    return services.data.DragonNode.getData().getDragonInfo(this.dragonId);
  }

  get isActive(): boolean {
    // A preview counts as inactive even for a dragon that the player has, which also closes its
    // skills and training below.
    return !this.isPreview && !!this.info;
  }

  get isOpenSkill(): boolean {
    // `isActive` has just found `info`, so the assertion doesn't meet undefined.
    return this.isActive && tables.isOpenSkillCom(this.info!.stars);
  }

  get isOpenTrain(): boolean {
    return this.isActive && tables.isOpenTrainCom(this.info!.stars);
  }
}

/** What the dragon page opens with. */
export class DragonMainInfoParam {
  static getParam(dragon: DragonMainInfo, dragons: readonly DragonMainInfo[], titleIndex = 0) {
    return new DragonMainInfoParam(dragon, dragons, false, titleIndex);
  }

  static getPreviewParam(dragon: DragonMainInfo, titleIndex = 0) {
    // The empty list leaves a preview no other dragons to step through.
    return new DragonMainInfoParam(dragon, [], true, titleIndex);
  }

  private constructor(
    readonly dragon: DragonMainInfo,
    /** Those through which the page steps. */
    readonly dragons: readonly DragonMainInfo[],
    readonly isPreview: boolean,
    /** The tab that opens. */
    readonly titleIndex: number,
  ) {}
}
