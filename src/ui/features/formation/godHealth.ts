/*
 * Tells how much health and anger a god brings to an opening and whether he may still be used
 * there. The mode of the opening picks the store that is asked. Nothing is kept here, so each call
 * gives the state of the moment.
 */
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { type Health, UNHURT } from '../../../data/troops/health';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { Opening } from './opening';

// What earlier fights have left of the player's gods, in the modes that keep it.

export function healthOf({ mode, zone }: Opening, { godId, modelId }: GodPictorialInfo): Health {
  const { AdventureData, campArena, transcendRoad, starCopyNode, GodData } = services.data;
  if (mode.isAdventure) return AdventureData.getGodHp(godId) ?? UNHURT;
  if (mode.isCampAttack || mode.isGarrison) {
    const inAttack = campArena.getAtkTeamHpInfo(godId);
    // A god with full health in the attack record gets his defence record instead. One who was
    // hurt in the attack keeps the attack record, whatever the defence says.
    return inAttack.hp >= GlobalConst.maxHp ? campArena.getDefTeamHpInfo(godId) : inAttack;
  }
  if (mode.isTranscend) return transcendRoad.getGodHpInfo(godId);
  if (mode.isStarMaze)
    return { hp: starCopyNode.getGodHP(modelId), anger: starCopyNode.getGodAnger(modelId) };
  return { hp: GodData.getGodHP(zone, godId), anger: GodData.getGodAnger(zone, godId) };
}

/**
 * A maximum of 0 means that uses aren't limited.
 */
export const countsUses = ({ mode }: Opening): boolean =>
  mode.isTranscend && services.data.transcendRoad.maxGodUseCount > 0;

/**
 * True wherever uses aren't counted. With a maximum of 3, a god used twice passes and one used
 * three times doesn't.
 */
export const hasUsesLeft = (opening: Opening, { godId }: GodPictorialInfo): boolean =>
  !countsUses(opening) ||
  services.data.transcendRoad.getGodUseCount(godId) < services.data.transcendRoad.maxGodUseCount;

/** In the camp war a god who guards a city can't attack. */
export const isOnGuard = ({ mode }: Opening, { godId }: GodPictorialInfo): boolean =>
  mode.isCampAttack && services.data.campArena.isGodInDefTeam(godId);

/**
 * A god who isn't a mercenary is never spent, whatever count is left for the zone.
 */
export const isSpentMercenary = ({ zone }: Opening, { assKey }: GodPictorialInfo): boolean =>
  assKey === AssistKey.mercenary && services.data.guildAssGodsNode.GetLeftEnterCnt(zone) <= 0;
