/*
 * Decides which tabs a hero's page has, with their icons, titles and red points. `ownTabs` builds
 * the list for an own hero from his stars, fire and arms, while `pictureTabs` gives a fixed one.
 * The star tab uses the same `awakens` rule to decide whether it shows him directly, so the two
 * must stay in step.
 */
import { ResPath } from '../../../core/resPath';
import { GlobalProto } from '../../../data/config/globalProto';
import { isFullGodStar } from '../../../data/config/gods/godLevels';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { isCreation, isGodFire, isStarOpen } from '../../../data/gods/godRules';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo } from '../../../protocol/godRecords';
import { GodPicTab, GodTab } from '../../common/gods/godPage';
import { TabItemInfo } from '../../framework/widgets/tabUI';

// Which tabs a hero has.

export const GodFunction = { hero: 190, book: 137, arms: 171, potential: 1609 } as const;
/** Global values: the level and the stars from which a hero has arms. */
const ARMS_LEVEL = 1040011;
const ARMS_STAR = 1040014;

const points = GodRedPointCtrl.Instance;
const { creationStar } = GlobalConst.GodConst;

export interface TabEntry {
  tab: number;
  item: TabItemInfo;
}

/**
 * `icon` is a file name without its ending, and `title` is the id of a text.
 */
const entry = (tab: number, icon: string, title: string, hasRp = false): TabEntry => ({
  tab,
  item: new TabItemInfo(`${ResPath.sysUrl}${icon}.png`, lang(title)).setRp(hasRp),
});

export function ownTabs(god: GodInfo): TabEntry[] {
  const { godId } = god;
  const tabs = [
    entry(GodTab.UpLvl, 'tianshen_peiyang', '103000', points.getGodGrowUpTagRedPoint(godId)),
    entry(GodTab.Equip, 'beibao_zhuangbei', '106422', points.getGodEquipTagRedPoint(godId)),
  ];
  // A hero with divine fire gets no red point on the star tab, whatever the controller says.
  const canRise = !isGodFire(god) && points.getGodUpStarTagRedPoint(godId);
  // The same tab has two faces. A hero who awakens keeps it even with full stars; any other loses
  // it once his stars are full.
  if (awakens(god)) tabs.push(entry(GodTab.UpStar, 'tianshen_juexing', '112001', canRise));
  else if (!isFullGodStar(god.modelId, god.starCnt)) {
    tabs.push(entry(GodTab.UpStar, 'tianshen_shengxing', '103001', canRise));
  }
  if (hasArms(god)) tabs.push(entry(GodTab.Arm, 'emblem_wz1', '114006', points.hasArmTargetRP(godId)));
  return tabs;
}

export const pictureTabs = (): TabEntry[] => [entry(GodPicTab.PicInfo, 'hallows_sx', '8008')];

/** Growth, unless there is something to do only about the equipment. */
export const firstTab = (godId: bigint): number =>
  !points.getGodGrowUpTagRedPoint(godId) && points.getGodEquipTagRedPoint(godId)
    ? GodTab.Equip
    : GodTab.UpLvl;

/** The function whose title and help the head shows. */
export function functionOfTab(isOwned: boolean, tab: number): number {
  // Has to come first: a picture's tabs are numbered by `GodPicTab`, so comparing them with
  // `GodTab` below would mean nothing.
  if (!isOwned) return GodFunction.book;
  if (tab === GodTab.Paten) return GodFunction.potential;
  return tab === GodTab.Arm ? GodFunction.arms : GodFunction.hero;
}

/** Whether the hero's further stars are awakenings. */
export const awakens = (god: GodInfo): boolean => isCreation(god.starCnt) || isGodFire(god);

/**
 * True past the creation star, or when the star right after it is open to him. If that star were
 * 10, a hero with 11 passes at once, and one with 10 only if star 11 is open.
 */
export const isOpenCreation = (god: GodInfo): boolean =>
  god.starCnt > creationStar || isStarOpen(god, creationStar + 1);

function hasArms(god: GodInfo): boolean {
  const needed = (id: number) => GlobalProto.Instance.getValueByNumber(id);
  // Comes before all else, so even arms he wears bring no tab while the function is closed.
  if (!funcHasOpen(GodFunction.arms)) return false;
  // Who has been reset still wears his.
  if (god.arms.length) return true;
  // Fire is enough by itself. Otherwise level and stars must both reach their limits, and being
  // equal to them counts.
  return isGodFire(god) || (god.level >= needed(ARMS_LEVEL) && god.starCnt >= needed(ARMS_STAR));
}
