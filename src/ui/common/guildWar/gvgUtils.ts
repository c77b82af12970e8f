/*
 * Gathers what the screens of the guild war share: which part of the season runs, how long a clash
 * is still being shown, requests to the server and the playing of replays. Most answers are
 * computed from the data nodes at the moment of the call. State of its own is small: the page's
 * last arguments, the tab to return to and the ids of fetched replays. `showFightDetailWnd` sets
 * that tab, and `watchFightVideo` leads back to it.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { GVGMatchProtoMgr, q_gvg_timetable } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { FIGHTS_OF_TAB, Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import type { GVGDetailMix } from '../../../data/nodes/guildWar/gvgReportDataNode';
import { fetchReplay, onRecordError } from '../../../data/replays/fetchRecord';
import { clearResults } from '../../../data/zoneFights/replayRoad';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortServerId } from '../../../framework/utils/text';
import { ReqCrossGvgGroupInfoMsg, ReqCrossGvgInfoMsg } from '../../../protocol/crossGuildWar';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import type { PageArgsVO } from '../../framework/pageArgs';
import { onLoadOver } from '../peakArena/peakVideos';
import { periodOfFight, slotsOfTab } from './bracket';

export const WarTab = { main: 0, knockout: 1 } as const;

/**
 * Ids of the replays that were asked for here, so that `clearFightVideos` drops these and no
 * others.
 */
const downloaded = ofPlayer(new Set<string>());
/** The tab to which a replay leads back. */
let originTab: number = WarTab.main;

/** Seconds that it takes at most to show a clash of the knockout. */
export function longestClash(): number {
  const { gvgReport, gvgTeam } = services.data;
  // If each duel puts out one fighter, two sides of 5 are done after 9 duels at the latest; with a
  // delay of 10 seconds that makes 90.
  return (2 * gvgTeam.getData().maxFightNum - 1) * gvgReport.getData().reportDelay;
}

/** What the screens of the guild war share. */
export const GVGUtils = {
  /** With what the page was last shown. */
  PageVO: null as PageArgsVO | null,

  get is_race_dieout(): boolean {
    // Compares the periods as numbers, so this relies on those of the knockout being greater than
    // `Period.points`.
    return services.data.gvgMatch.getData().period > Period.points;
  },
  get Permission(): boolean {
    return GVGMatchProtoMgr.Instance.checkPermission(services.data.gvgMatch.getData().guildJob);
  },
  get guildInfo() {
    return services.data.GuildData.mGuildData?.simpleInfo;
  },

  get cheerIconURL(): string {
    return ResPath.GVGIconPath('gvg_cheer');
  },
  get PhysicalUrl(): string {
    return ResPath.getGoodsIcon('shenji_shenli');
  },
  getIconUrl: (period: number): string =>
    ResPath.GVGIconPath(q_gvg_timetable.get(period)?.q_icon ?? 'gvg_period0'),
  getServerId: shortServerId,
  /** The marks of a report's first and second guild. */
  getStateUrls: (type: number): string[] =>
    type === 0 ? ['jinji_icon_win', 'jinji_icon_lose'] : ['jinji_icon_lose', 'jinji_icon_win'],
  /** The own guild stands on the left. */
  needSwapGuild: (secondGuildId: bigint): boolean => secondGuildId === GVGUtils.guildInfo?.guildId,

  isOneNilPass(fight: number, tab: number): boolean {
    const slots = slotsOfTab(tab);
    // True when exactly one of the two slots is taken. Fight 1 looks at slots 2 and 3; two guilds,
    // or none at all, give false.
    return !slots[2 * fight] !== !slots[2 * fight + 1];
  },

  /** A report that hasn't come yet is taken to have as many duels as can be. */
  getFightDelayTime(period: number): number {
    // Gives the seconds until the longest clash of the period has been shown. With a start at 1000
    // and a longest clash of 90, 60 are left at 1030 and 0 from 1090 on. It is 0 as well while the
    // start is unknown or `lastSeasonCleared` is not set.
    const { gvgMatch, gvgReport } = services.data;
    const start = gvgMatch.periodStart(period);
    if (start === undefined || !gvgMatch.lastSeasonCleared) return 0;
    const lengths = gvgMatch
      .getData()
      .dieOutReportDict.flatMap((ids, tab) =>
        ids.slice(0, FIGHTS_OF_TAB).filter((id, fight) => id && periodOfFight(tab, fight) === period),
      )
      .map(id => gvgReport.getData().fightEndTimeDict.get(String(id)) ?? longestClash());
    // The inner 0 covers a period without reports: what is left is then the time up to its start.
    // The outer one keeps the result from going negative afterwards.
    return Math.max(start + Math.max(0, ...lengths) - gvgMatch.gvgServerTime, 0);
  },

  // The data may name the winner while the final is still being shown, so he counts only when no
  // delay is left.
  get hasChampionGuild(): boolean {
    const [champion] = services.data.gvgMatch.getDieOutGuildsInFinalTab(Period.rest);
    return !!champion && GVGUtils.getFightDelayTime(Period.final) === 0;
  },

  /** The guild's troops come with it, since the red points count them. */
  reqCrossGvgInfo(): void {
    MsgDispatcher.Instance.sendNetData(new ReqCrossGvgInfoMsg());
    services.data.gvgTeam.reqTroopList();
  },
  ReqCrossGvgGroupInfo(): void {
    MsgDispatcher.Instance.sendNetData(new ReqCrossGvgGroupInfoMsg());
  },
  reqCrossGvgInfoGroup(): void {
    GVGUtils.reqCrossGvgInfo();
    GVGUtils.ReqCrossGvgGroupInfo();
  },

  onResCrossGvgSignupMsg(): void {
    if (services.data.gvgMatch.isRegister) services.floatTip(lang('gvgSignedUp'));
    GVGUtils.reqCrossGvgInfo();
  },
  /** Who has lost his guild or his zone leaves the page. */
  onResPushCrossGvgZone(): void {
    // Asks for the groups as well, since the change of zone may concern them too.
    if (services.data.gvgMatch.canEnter) GVGUtils.reqCrossGvgInfoGroup();
    else closeAll();
  },

  showFightDetailWnd(
    reportId?: bigint,
    period?: number,
    origin: number = WarTab.main,
    guild1?: object,
    guild2?: object,
  ): void {
    // Remembered here because the replay is started later, from a call that doesn't know the tab.
    originTab = origin;
    openDialog(DialogWindowType.Window_GVG_1, { reportId, period }, { others: { guild1, guild2 } });
  },

  watchFightVideo(detail: GVGDetailMix): void {
    clearResults();
    // Noted before the answer comes, so that a replay which arrives in the meantime is already
    // known to `clearFightVideos`.
    downloaded.add(detail.id);
    fetchReplay(detail.id, (recordId, replay) => {
      if (!replay) return;
      fights.handler?.onPlayFightVideoGVG({
        replay,
        outParam: { recordId, report: detail.info, detail },
        onLoaded: onLoadOver,
        // Reads the tab when the replay ends, not when it starts.
        onFinish: () => openPage(PageUIType.guildWar, originTab),
        showsLoading: true,
        canLeave: true,
      });
    });
  },
  clearFightVideos(): void {
    for (const id of downloaded) services.data.fightReplay.removeRecord(id);
    downloaded.clear();
  },
  onError: onRecordError,
};

ofPlayer(GVGUtils);
