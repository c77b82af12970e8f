import { CopyTypeName } from '../../../data/config/copyTypeName';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';

export type TroopMode = ReturnType<typeof troopMode>;

/** All that the formation window asks about the kind of an opening. */
export function troopMode(zone: number, troop: number) {
  const isAmong = (group: keyof typeof TroopGroup) => TroopGroup[group].includes(troop);
  const isPeak = isAmong('peakArena');
  const isVoyage = isAmong('voyageAttack') || isAmong('voyageDefence');
  const isBattleRoyale = isAmong('battleRoyale');
  const isAdventure = troop === TroopIndex.adventure;
  const isDungeon = troop === TroopIndex.dungeonGod;
  const isCampAttack = troop === TroopIndex.campAttack;
  const isGarrison = troop === TroopIndex.campGarrison;
  const isStarMaze = troop === TroopIndex.starMaze;
  const isTwelveStars = troop === TroopIndex.twelveStars;
  const isTranscend = zone === CopyTypeName.copyTsr;
  const isTrial = troop === TroopIndex.godTrial;
  const isTrialActivity = troop === TroopIndex.godTrialActivity;
  const isGodFire = troop === TroopIndex.godFire;
  const isGuildWar = isAmong('guildWar');
  const closesItself = isPeak || isAmong('crossArenaDefence') || isAmong('voyageDefence');
  const isStepped =
    closesItself || isVoyage || isBattleRoyale || isAmong('crossArenaAttack') || isAmong('hookBoss');
  return {
    isPeak,
    isVoyage,
    isBattleRoyale,
    isAdventure,
    /** The one god who walks through the dungeon; `isDungeonTeam` are those among whom he is chosen. */
    isDungeon,
    isDungeonTeam: troop === TroopIndex.dungeonTeam,
    isCampAttack,
    isGarrison,
    isStarMaze,
    isTwelveStars,
    isTranscend,
    isTrial,
    isTrialActivity,
    isGodFire,
    isGuildWar,
    isAbyss: CopyTypeName.isAbyssZone(zone),
    /** The button leads from troop to troop. */
    isStepped,
    /** At the end all troops go back to the opener, who saves them. */
    handsBack: isStepped || isGuildWar,
    /** After the last step; else the opener closes the window. */
    closesItself,
    /** Gods keep their wounds from fight to fight. */
    showsHp:
      isAdventure || isDungeon || isCampAttack || isGarrison || isStarMaze || isTwelveStars || isTranscend,
    /** Heroes fight with other powers than they have elsewhere. */
    hasOwnPowers: isPeak || isStarMaze || isTrialActivity,
    /** A preset would get round the rules of the others. */
    allowsPresets: !(isDungeon || isGarrison || isTrial || isTrialActivity || isGodFire || isBattleRoyale),
    /** Hallows and dragons go into fights: not with a free arrangement, nor with lent troops. */
    hasHelpers: troop !== TroopIndex.free && troop !== TroopIndex.dungeonTeam && !isTrial,
  };
}
