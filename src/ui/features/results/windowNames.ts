import { type CopyFlag, CopyTypeName } from '../../../data/config/copyTypeName';

type Window = keyof typeof import('./modes/all');

/** The result windows of `modes/`, with their kinds of fights. All others show the plain `WarResultCmd`. */
export const resultWindows: readonly (readonly [Window, ...CopyFlag[]])[] = [
  ['WarResult_EXTRA', 'superWar'],
  ['WarResult_LADDER', 'ladderWar'],
  ['WarResult_GVG', 'copyGVG'],
  ['WarResult_CROSS_PEAK', 'copyPeakArena'],
  ['WarResult_WILD', 'copyExped'],
  ['WarResult_ARENA', 'copyAthletics'],
  ['WarResult_CROSS_ARENA', 'troyWar'],
  ['WarResult_COMPARE', 'copyCompareNotes'],
  ['WarResult_WORLD_GUILD', 'copyWorldBoss'],
  ['WarResult_GUILD_BOSS', 'copyGuild', 'copyGuild2'],
  ['WarResult_GUILD_BOSS_CROSS', 'crossGuildBoss'],
  ['WarResult_DEVIL', 'copyLowBefall', 'copyHighBefall'],
  ['WarResult_DAILY', 'copyGem', 'copyWing', 'copyGold', 'copyEXP'],
  ['WarResult_ADVENTURE', 'copyAdventure', 'copyDga'],
  ['WarResult_GRAB_STATUE', 'copyGbs'],
  ['WarResult_ACTIVITY_BOSS', 'copyActBoss'],
  ['WarResult_TSR', 'copyTsr'],
  ['WarResult_BATTLE_ROYALE', 'copyBattleRoyale'],
];

/** The class of the result window for a fight's copy type. */
export function warResultName(copyType: number): string {
  const row = resultWindows.find(([, ...flags]) => flags.some(flag => CopyTypeName[flag] === copyType));
  return row?.[0] ?? 'WarResultCmd';
}
