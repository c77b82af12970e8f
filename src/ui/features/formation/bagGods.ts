/*
 * Builds the list of gods that can be picked for a troop under one element tab. candidates takes
 * the gods the player has in this mode, withAssistGods brings in the assisting ones, a filter
 * drops the unfit, and the adventure's lent gods join before orderFor sorts them all. The mode
 * inside the opening steers each of these steps.
 */
import { ALL_ELEMENTS } from '../../../data/config/godTables';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isCanFight } from '../../../data/gods/godRules';
import { dgaTeam } from '../../../data/nodes/adventure/dgaTroops';
import { getGodQualityId } from '../../../data/text/godStars';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { GuideUtils } from '../../main/guide/guideUtils';
import { elementOf, type Opening } from './opening';
import { ownGodsOf } from './powers';

const LEAST_TRIAL_QUALITY = 5;

/** The gods that the bag offers under the tab of an element, in their order. */
export function bagGods(opening: Opening, tab: number | undefined): GodPictorialInfo[] {
  if (tab === undefined) return [];
  const { mode, rules, canSelects } = opening;
  const { campArena, AdventureData } = services.data;
  // A mode without rules sets no limits on the level.
  const hasLevel = (god: GodPictorialInfo) =>
    !rules || isCanFight(god, rules.q_god_min_lv, rules.q_god_max_lv);
  // The tab for all elements still keeps to those in canSelects. A single tab is compared with the
  // god's element alone.
  const isOffered = (god: GodPictorialInfo) =>
    hasLevel(god) &&
    !(mode.isPeak && god.starCnt < TopArenaProtoMgr.Instance.godQua) &&
    !(mode.isGarrison && campArena.isGodInDefTeam(god.godId)) &&
    (tab === ALL_ELEMENTS ? canSelects : [tab]).includes(elementOf(god.modelId));
  const lent = mode.isAdventure ? AdventureData.tempGodPics : [];

  // Lent gods are joined after the main filter, so they are checked just for level and element,
  // and under the tab for all elements canSelects doesn't apply to them.
  const gods = [
    ...withAssistGods(opening, candidates(opening)).filter(isOffered),
    ...lent.filter(god => hasLevel(god) && (tab === ALL_ELEMENTS || tab === elementOf(god.modelId))),
  ].sort(orderFor(opening));
  if (services.isGuiding()) GuideUtils.handleWarTeamPos(gods);
  return gods;
}

function candidates({ mode }: Opening): GodPictorialInfo[] {
  // A dungeon troop can have empty places, which are dropped here.
  if (mode.isDungeon) return ownGodsOf(dgaTeam()).filter(god => !!god);
  return [
    ...(mode.isStarMaze ? services.data.starCopyNode.pictorialInfos : GodDataCtrl.Instance.GodPicInfos),
  ];
}

function withAssistGods({ mode, zone, troop, args }: Opening, gods: GodPictorialInfo[]): GodPictorialInfo[] {
  const { AssisGodsNode, ActivitySglNode } = services.data;
  // In a trial the given gods are not used: the list consists of the assisting gods for the
  // members of the troop, and a member without one adds nothing.
  if (mode.isTrial)
    return WarTeamMsg.Instance.getWarTeam(troop).flatMap(
      godId => AssisGodsNode.getFightAssisGod(godId, troop) ?? [],
    );
  if (!mode.isTrialActivity) return AssisGodsNode.getWarTeamAssisGods(zone, gods);
  // The trial activity takes gods from quality 5 up, and the rest are dropped before the activity
  // sees them.
  const worthy = gods.filter(god => getGodQualityId(god.starCnt) >= LEAST_TRIAL_QUALITY);
  const activity = String(args.dynamic?.activityId);
  return AssisGodsNode.getAssisGodsBysKey(zone, activity, ActivitySglNode.getData().getFightGods(worthy));
}

function orderFor({ mode }: Opening): (a: GodPictorialInfo, b: GodPictorialInfo) => number {
  const isGuiding = services.isGuiding();
  return (a, b) => {
    // The peak arena levels all gods, and the maze gives them other powers.
    const byLevel = mode.isPeak ? 0 : b.level - a.level;
    const byPower = mode.isPeak || mode.isStarMaze ? 0 : b.fightPower - a.fightPower;
    const byStars = b.starCnt - a.starCnt;
    // A difference of 0 passes the decision to the next criterion. With equal reincarnateLv,
    // levels 80 and 75 put the 80 first, and stars matter only if the levels are equal too. During
    // a guide stars come before level, and reincarnateLv and power are left out.
    const byStrength = isGuiding
      ? byStars || byLevel
      : b.reincarnateLv - a.reincarnateLv || byLevel || byStars || byPower;
    // Gods with an assKey come first whatever their strength. The modelId, lowest first, settles
    // what is still equal.
    return Number(!!b.assKey) - Number(!!a.assKey) || byStrength || a.modelId - b.modelId;
  };
}
