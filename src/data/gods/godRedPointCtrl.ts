import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { GlobalProto } from '../config/globalProto';
import { q_god } from '../config/godTables';
import { GatherSoulCounter, isSpare } from './gatherSoulCounter';
import * as gear from './gearRedPoints';
import { GodDataCtrl } from './godDataCtrl';
import { hasGodRp, isOnPanthon } from './godRules';
import * as growth from './growthRedPoints';

/** Whose icons may be red: those of the five best gods, and in the collection those in the pantheon as well. */
export const RedPointMode = { collection: 0, mainPage: 1 } as const;

const Point = { collection: 136, mainPage: 132, fromServer: 292, statue: 602, aboveStatue: 159 } as const;
/** A global value: so many gods below these stars are worth decomposing. */
const EXTRACT_COUNT = 1006006;
const EXTRACT_BELOW_STARS = 3;
const STATUE_STARS = [4, 5, 6];

/** All that an icon shows. The growth tab is never red for a god in the pantheon. */
const iconRules = [
  gear.getGodEquipTagRedPoint,
  growth.getGodGrowUpTagRedPoint,
  growth.getGodUpStarTagRedPoint,
  gear.hasArmTargetRP,
  growth.hasSkinTargetRp,
  growth.hasGodTalentRp,
  growth.hasGodIntroduceRp,
  growth.hasCanGodFireRp,
];

const gatherSoul = ofPlayer({ wasEntered: false });

/** Where red points show for gods. Every one is worked out when it is asked for. */
export const GodRedPointCtrl = {
  Instance: {
    ...gear,
    ...growth,
    setMainGodRedPoint,
    getMainGodRedPoint,
    getGodBagRedPoint,
    getGodIconRedPoint,
    hasGodIntroducePicRp,
    getGodPicRedPoint,
    hasGodExtractRp,
    GatherSoulRP,
    setEnterGatherSoul(hasEntered: boolean): void {
      gatherSoul.wasEntered = hasEntered;
    },
  },
};

export function setMainGodRedPoint(): void {
  const { RPData } = services.data;
  RPData.clientSetRP(Point.collection, getMainGodRedPoint(RedPointMode.collection));
  RPData.clientSetRP(Point.mainPage, getMainGodRedPoint(RedPointMode.mainPage));
}

function getMainGodRedPoint(mode: number): 0 | 1 {
  if (getGodBagRedPoint(mode)) return 1;
  return mode === RedPointMode.mainPage && services.data.RPData.hasRP(Point.fromServer) ? 1 : 0;
}

function getGodBagRedPoint(mode: number): boolean {
  return GodDataCtrl.Instance.GodPicInfos.some(god => getGodIconRedPoint(god, mode));
}

function getGodIconRedPoint(
  god: GodPictorialInfo | undefined,
  mode: number = RedPointMode.collection,
): boolean {
  if (!god) return false;
  const mayShow = hasGodRp(god.godId) || (mode === RedPointMode.collection && isOnPanthon(god));
  return mayShow && iconRules.some(rule => rule(god.godId));
}

function hasGodIntroducePicRp(modelId: number): boolean {
  return services.data.GodData.hasGodModelIds.includes(modelId) && growth.isNewModel(modelId);
}

export function getGodPicRedPoint(): boolean {
  return GodDataCtrl.Instance.godPics.some(card => hasGodIntroducePicRp(card.modelId));
}

export function hasGodExtractRp(): boolean {
  const { length } = GodDataCtrl.Instance.GodPicInfos.filter(
    god => god.starCnt < EXTRACT_BELOW_STARS && isSpare(god),
  );
  return length > 0 && length >= GlobalProto.Instance.getValueByNumber(EXTRACT_COUNT);
}

/** Marks the statue while it can make a god and the player hasn't been there. */
export function GatherSoulRP(): void {
  const shows = !gatherSoul.wasEntered && statueCanMakeAGod();
  services.data.RPData.clientSetRP(Point.statue, shows ? 1 : 0, Point.aboveStatue);
}

/** The statue takes a god of the model, one star below: only those that the player has are worth counting for. */
function statueCanMakeAGod(): boolean {
  const counter = new GatherSoulCounter();
  const gods = GodDataCtrl.Instance.GodPicInfos;
  return STATUE_STARS.some(star => {
    const modelIds = new Set(gods.filter(god => god.starCnt === star - 1).map(god => god.modelId));
    return [...modelIds].some(modelId => {
      const model = q_god.get(modelId);
      if (!model || model.q_initStar >= star || model.q_star_max < star) return false;
      const { now, max } = counter.countForGatherSoulGodStatue(model, star);
      return now >= max;
    });
  });
}
