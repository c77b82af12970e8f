/*
 * Gathers the peak arena's rules, players, teams and replays into one object, and adds the
 * dialogs, texts and countdowns that its screens share. Values that change are getters, so they
 * are worked out at each read from the data services or the modules behind them. The countdown
 * texts are computed for the moment of the call and don't run on by themselves.
 */
import { ResPath } from '../../../core/resPath';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  checkPeriod,
  inEditTime,
  isBelowJoinLevel,
  ReqTopArenaInfo,
} from '../../../data/nodes/peakArena/peakRules';
import { MatchStage, SessionState } from '../../../data/nodes/peakArena/topArenaModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { langList } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import { toDateTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { openDialog } from '../../framework/openDialog';
import type { PagePeakArena } from '../../packages/PagePeakArena';
import { UIIndex } from '../notices/reminders';
import { Players, ShowPlayer, TopArenaPlayer2CrossArenaPlayer } from './peakPlayers';
import { getFakeGodPictInfo, peakTeams, ReqEditGodTroop, ReqEditGodTroopGroup } from './peakTeams';
import * as videos from './peakVideos';

type StageLabel = View<(typeof PagePeakArena)['components']['PeriodTime']>;

const modal = { isModal: true };
const ZONE_ROW = 60;
/** More zones scroll. */
const MOST_ZONE_ROWS = 6;

/**
 * The list is looked up at each call and not when the module loads. An index beyond its end gives
 * an empty text.
 */
const entryOf = (key: string) => (index: number) => langList(key)[index] ?? '';

/** What the screens of the peak arena share, with one another and with the hall and the formation window. */
export const PeakUtils = {
  ReqTopArenaInfo,
  inEditTime,
  checkPeriod,
  get LvLimit(): boolean {
    return isBelowJoinLevel();
  },

  Players,
  ShowPlayer,
  TopArenaPlayer2CrossArenaPlayer,

  // A getter, because the teams belong to the current player and may be rebuilt after a save.
  get Teams() {
    return peakTeams();
  },
  ReqEditGodTroop,
  ReqEditGodTroopGroup,
  getFakeGodPictInfo,

  get inAutoFighting(): boolean {
    return videos.playback.inAutoFighting;
  },
  autoPlayVideos: videos.autoPlayVideos,
  PlayReportVideo: videos.PlayReportVideo,
  playVideo: videos.playVideo,
  clearFightVideos: videos.clearFightVideos,
  OpenPeakPage: videos.OpenPeakPage,

  showDetailWind: (reportId: string, from?: number) =>
    openDialog(DialogWindowType.PeakFightDetail, reportId, { ...modal, others: from }),
  showGuessRecordDlg: (from: number) => openDialog(DialogWindowType.GuessRecordDlg, [from], modal),
  sendBulletDlg: () => openDialog(DialogWindowType.SendBulletDlg, null, modal),
  showTeamWind: () => openDialog(DialogWindowType.PeakTeamWind, null, modal),

  GetLangText_113001: entryOf('113001'),
  GetLangText_113003: entryOf('113003'),
  GetLangText_113004: entryOf('113004'),
  GetLangText_113007: entryOf('113007'),
  // Periods outside the season have no picture and give an empty address.
  GetPeriodIcon: (period: number) =>
    services.data.topArena.isSeasonPeriod(period) ? `${ResPath.peakTopPath}df_period_${period}.png` : '',
  getItemHtmlIcon: (itemId: number) => `[img=32,32,0,middle]${itemIconUrl(itemId)}[/img]`,
  // Two entries give 120, six or more give 360.
  getListHeight: (_list: unknown, entries: number) => Math.min(entries, MOST_ZONE_ROWS) * ZONE_ROW,

  /** What the current period waits for, as markup. */
  get TimeTxt(): string {
    const { topArena, topGuess } = services.data;
    const { isActive, period } = topArena.getData();
    if (!isActive || period === 0 || period === 7) return '';
    // A player who has already bet needn't wait for the bets to close, so that countdown is passed
    // over and the next one shows.
    const untilBetsClose = topGuess.hasGuessWin(period) ? 0 : topArena.cd_guessEnd;
    const countdowns = [untilBetsClose, topArena.cd_fightStart, topArena.cd_fightEnd];
    // The first countdown above zero wins, and its position also picks the text. With 0, 90 and
    // 300 seconds left, 90 is shown with entry 1. If none runs, zeros stand with entry 2, that of
    // the fight's end.
    const running = countdowns.findIndex(seconds => seconds > 0);
    const time = running < 0 ? '00:00:00' : toDateTime(countdowns[running]);
    return `${inGreen(time)} ${PeakUtils.GetLangText_113001(running < 0 ? 2 : running)}`;
  },

  setStageCom(label: StageLabel, view: UIIndex): void {
    const { topArena, topGuess } = services.data;
    // For the guess view the label also depends on the record shown there: one of another period
    // hides it. Without a record, or in other views, that condition is met.
    const shown = view === UIIndex.GUESS ? topGuess.queryRecordShouldShowNow() : null;
    const stage = topArena.nowMatchStage;
    label.visible =
      (!shown || shown.period === topArena.getData().period) &&
      topArena.sessionState === SessionState.running &&
      stage !== MatchStage.none;
    // A hidden label keeps its old texts, and the index below is not worked out for a stage that
    // has no page.
    if (!label.visible) return;
    // Counts from the stage `prepare`, which gives 0. The same number picks the controller's page,
    // the name and one of the three countdowns, so their orders must agree.
    const page = stage - MatchStage.prepare;
    label.m_c1.selectedIndex = page;
    label.m_n1.text = langList('peakStages')[page];
    label.title = toDateTime([topArena.prepareCdTime, topArena.guessCdTime, topArena.fightCdTime][page]);
    label.m_n0.url = `${ResPath.peakTopPath}df_zi_bg.png`;
  },
};
