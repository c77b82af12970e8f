/*
 * Picks by copy type how a recorded fight is played again and hands back a closure, so choosing
 * starts no replay. Some closures check the mode's loosely typed data when they are called; one
 * that finds the wrong type plays nothing and gives `false`. A type without an entry falls through
 * to `playAgain`, the one path that can leave the caller with undefined.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GuildBossVideo } from '../../../data/nodes/guild/guildBossVideo';
import { GVGDetailMix } from '../../../data/nodes/guildWar/gvgReportDataNode';
import type { HurtData } from '../../../data/replays/resultData';
import { playAgain } from '../../../data/zoneFights/replayRoad';
import { services } from '../../../framework/services';
import { TopPlayerInfo, TopReportDetail } from '../../../protocol/topArena';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { playVideo } from '../../common/peakArena/peakVideos';

const REPEAT = true;

/**
 * Plays the fight of a damage record again. Nothing if that can't be. Modes whose replays all come over a `ReplayRoad` need
 * no line here.
 */
export function replayOf(
  copyType: number,
  recordId: string,
  { self, target, msg, othersData = {} }: HurtData,
): (() => unknown) | undefined {
  const nodes = services.data;
  const { data, detail, report, player1, player2, from } = othersData;
  const byZone = {
    [CopyTypeName.copyGVG]: () => detail instanceof GVGDetailMix && GVGUtils.watchFightVideo(detail),
    [CopyTypeName.copyPeakArena]: () =>
      report instanceof TopReportDetail &&
      player1 instanceof TopPlayerInfo &&
      player2 instanceof TopPlayerInfo &&
      playVideo(report, player1, player2, null, from),
    [CopyTypeName.superWar]: () => nodes.ExtraRank.onVideoHandler(othersData),
    [CopyTypeName.crossGuildBoss]: () =>
      data instanceof GuildBossVideo && nodes.GuildBossNode.PlayVideoRecord(data, REPEAT),
    [CopyTypeName.copyBattleRoyale]: () =>
      nodes.BattleRoyaleNode.getData().fightRecordHandler.playVideo(recordId),
  };
  // Abyss zones are told by a predicate and not by a single key, so they are asked for before the
  // table is read.
  if (CopyTypeName.isAbyssZone(copyType))
    return () => nodes.AbyssNode.PlayVideoRecord(recordId, self, target, msg, REPEAT);
  return byZone[copyType] ?? playAgain(recordId);
}
