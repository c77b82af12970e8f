import type { GodPictorialInfo } from '../../protocol/godRecords';
import { CostType, getSpecifiedGodProto, getUpStarConds } from '../config/gods/godStarRise';
import { type God, q_god } from '../config/godTables';
import { GodDataCtrl } from './godDataCtrl';
import { isGodFire, isGodInTroops, isOnPanthon, onLock } from './godRules';

export type TestGodPicInfo = (god: GodPictorialInfo) => boolean;
type Excluded = readonly (GodPictorialInfo | undefined)[] | null;

export interface GatherSoulCounterSingleResult {
  now: number;
}
export interface GatherSoulCounterResult extends GatherSoulCounterSingleResult {
  max: number;
}

/** Which gods meet a condition of raising a model to the target star. */
export function materialTest(
  type: number,
  raised: God,
  costStar: number,
  targetStar: number,
): TestGodPicInfo {
  const fits = modelTest(type, raised, targetStar);
  return god => god.starCnt === costStar && fits(god.modelId);
}

function modelTest(type: number, raised: God, targetStar: number): (modelId: number) => boolean {
  if (type === CostType.sameModel) return modelId => modelId === raised.q_id;
  if (type === CostType.sameElement) return modelId => q_god.get(modelId)?.q_troopId === raised.q_troopId;
  if (type !== CostType.specified) return () => type === CostType.any;
  const specified = getSpecifiedGodProto(raised.q_id, targetStar - 1);
  return modelId => modelId === specified?.q_id;
}

/** Whether the player still has the god, and nothing keeps it from being used up. */
export function isSpare({ godId }: { godId: bigint }): boolean {
  const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
  return !!god && !isGodFire(god) && !isOnPanthon(god) && !onLock(godId) && !isGodInTroops(godId);
}

/** Counts the own gods that can serve as material for a star: none that is locked or stands in a troop. */
export class GatherSoulCounter {
  static transformLongsToGodPictorialInfos(godIds?: readonly bigint[] | null) {
    return (godIds ?? []).map(godId => GodDataCtrl.Instance.getGodPicByGodId(godId));
  }

  /** Whether there is a main god for the statue: the model itself, one star below the target. */
  countSingleBigHead(raised: God, targetStar: number, excluded?: Excluded): GatherSoulCounterSingleResult {
    return { now: this.takeMainGod(raised, targetStar, excluded).size };
  }

  countSingle(
    raised: God,
    targetStar: number,
    slot: number,
    excluded?: Excluded,
  ): GatherSoulCounterSingleResult {
    const cond = getUpStarConds(targetStar - 1)[slot];
    if (!cond) return { now: 0 };
    const [type, star, count] = cond;
    const used = new Set<GodPictorialInfo>();
    this.transferListToUsed(
      this.getGodPicInfosWith(materialTest(type, raised, star, targetStar)),
      used,
      excluded,
      count,
    );
    return { now: used.size };
  }

  /** The whole next star of an own god, which is no material for itself. */
  countForUpStar(raised: God, targetStar: number, godId: bigint): GatherSoulCounterResult {
    return this.countConditions(raised, targetStar, new Set(), godId);
  }

  /** Adds to the used gods those that the next star of an own one takes. */
  keepForUpStar({ modelId, starCnt, godId }: GodPictorialInfo, used: Set<GodPictorialInfo>): void {
    const raised = q_god.get(modelId);
    if (raised) this.countConditions(raised, starCnt + 1, used, godId);
  }

  /** All that the statue takes: the main god has the first pick. */
  countForGatherSoulGodStatue(raised: God, targetStar: number): GatherSoulCounterResult {
    const { now, max } = this.countConditions(raised, targetStar, this.takeMainGod(raised, targetStar));
    return { now, max: max + 1 };
  }

  /** Gods with divine fire are never material. */
  getGodPicInfosWith(test: TestGodPicInfo, excludedId?: bigint): GodPictorialInfo[] {
    return GodDataCtrl.Instance.GodPicInfos.filter(
      god => test(god) && god.godId !== excludedId && !isGodFire(god) && god.modelId !== 0,
    );
  }

  transferListToUsed(
    candidates: readonly GodPictorialInfo[],
    used: Set<GodPictorialInfo>,
    excluded: Excluded | undefined,
    count: number,
  ): void {
    let missing = count;
    for (const god of candidates) {
      if (missing <= 0) return;
      if (used.has(god) || excluded?.includes(god) || !isSpare(god)) continue;
      used.add(god);
      missing--;
    }
  }

  private takeMainGod(raised: God, targetStar: number, excluded?: Excluded): Set<GodPictorialInfo> {
    const used = new Set<GodPictorialInfo>();
    const test = materialTest(CostType.sameModel, raised, targetStar - 1, targetStar);
    this.transferListToUsed(this.getGodPicInfosWith(test), used, excluded, 1);
    return used;
  }

  /** A god counts for one slot at most, and an earlier slot has the first pick. */
  private countConditions(raised: God, targetStar: number, used: Set<GodPictorialInfo>, excludedId?: bigint) {
    let max = 0;
    for (const [type, star, count] of getUpStarConds(targetStar - 1)) {
      max += count;
      const candidates = this.getGodPicInfosWith(materialTest(type, raised, star, targetStar), excludedId);
      this.transferListToUsed(candidates, used, null, count);
    }
    return { now: used.size, max };
  }
}
