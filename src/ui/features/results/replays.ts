import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GuildBossVideo } from '../../../data/nodes/guild/guildBossVideo';
import { GVGDetailMix } from '../../../data/nodes/guildWar/gvgReportDataNode';
import type { HurtData } from '../../../data/replays/resultData';
import { services } from '../../../framework/services';
import { TopPlayerInfo, TopReportDetail } from '../../../protocol/topArena';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { playVideo } from '../../common/peakArena/peakVideos';

const REPEAT = true;

/** Has the fight of a damage record played again by its mode. */
export function startReplay(
  copyType: number,
  recordId: string,
  { self, target, msg, othersData = {} }: HurtData,
): void {
  const nodes = services.data;
  const { data, detail, report, player1, player2, from } = othersData;
  const byZone = {
    [CopyTypeName.copyStar]: () => nodes.TwelveStarsNode.PlayVideoRecord(recordId, data, REPEAT),
    [CopyTypeName.copyGbs]: () => nodes.grabStatue.onLoadReport(),
    [CopyTypeName.copyAthletics]: () => nodes.arenaSeasonNode.PlayVideoRecord(recordId, data, REPEAT),
    [CopyTypeName.copyCampArena]: () => nodes.campArena.onLoadVideo(recordId, msg),
    [CopyTypeName.copyGVG]: () => detail instanceof GVGDetailMix && GVGUtils.watchFightVideo(detail),
    [CopyTypeName.copyPeakArena]: () =>
      report instanceof TopReportDetail &&
      player1 instanceof TopPlayerInfo &&
      player2 instanceof TopPlayerInfo &&
      playVideo(report, player1, player2, null, from),
    [CopyTypeName.ladderWar]: () => nodes.LadderNode.onVideoHandler(othersData),
    [CopyTypeName.superWar]: () => nodes.ExtraRank.onVideoHandler(othersData),
    [CopyTypeName.crossGuildBoss]: () =>
      data instanceof GuildBossVideo && nodes.GuildBossNode.PlayVideoRecord(data, REPEAT),
    [CopyTypeName.copyBattleRoyale]: () =>
      nodes.BattleRoyaleNode.getData().fightRecordHandler.playVideo(recordId),
  };
  if (CopyTypeName.isAbyssZone(copyType))
    nodes.AbyssNode.PlayVideoRecord(recordId, self, target, msg, REPEAT);
  else byZone[copyType]?.();
}
