/*
 * Fetches the replays of peak arena fights and hands them to the fight handler, either one fight
 * or a whole match in a row. For a match the report is asked for first, then its fights are loaded
 * one after the other, and playing starts when the last has arrived. `playback.inAutoFighting`
 * bars a second match meanwhile; it is cleared by a failed load or by the return to the arena's
 * page.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { ifStillHere } from '../../../core/whereabouts';
import { fetchReplay } from '../../../data/replays/fetchRecord';
import { PeakFightVideos } from '../../../data/replays/resultData';
import { clearResults } from '../../../data/zoneFights/replayRoad';
import { H5Console } from '../../../framework/h5Console';
import { ofPlayer } from '../../../framework/ofPlayer';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ResTopReportMsg, TopPlayerInfo, TopReportDetail } from '../../../protocol/topArena';
import { openPage } from '../../framework/openPage';
import { OpenPeakPageArgs, UIIndex } from '../notices/reminders';

// The replays of the peak arena. `from` is the view of its page to which they lead back.

export const NO_VIEW = -1;
export const MATCHES_TAB = 1;

export const playback = ofPlayer({
  /** While a whole match is loaded or played. */
  inAutoFighting: false,
  /** The records that single replays have fetched. */
  recIds: new Set<string>(),
});

/** Plays all fights of a match in a row. */
export function autoPlayVideos(reportId: string, from = NO_VIEW): void {
  if (playback.inAutoFighting) {
    H5Console.error('已经在连续播录像中！！！');
    return;
  }
  const play = ifStillHere((report: ResTopReportMsg) => {
    // Leaves before the flag is set, so a match without fights doesn't block the next one.
    if (!report.detailList.length) {
      services.floatTip(lang('113071'));
      return;
    }
    // The loader takes fights from the front of this list, so its order is the order of play.
    report.detailList.sort((a, b) => a.order - b.order);
    playback.inAutoFighting = true;
    PlayReportVideo(report, from);
  });
  services.data.topReport.ReqTopReport(reportId, play);
}

/** Plays the report that the server has just told. */
export function PlayReportVideo(
  { time, player1, player2, detailList }: ResTopReportMsg,
  from = NO_VIEW,
): void {
  clearResults();
  const { reportId } = services.data.topReport.getData();
  const videos = new PeakFightVideos(from, time, player1, player2, reportId);
  // Takes one fight off the list, fetches it and calls itself from the answer. Fetching them
  // together could put the records in another order than the fights. The report's own `detailList`
  // is empty afterwards.
  const loadNext = () => {
    const fight = detailList.shift();
    if (!fight) {
      playAll(videos);
      return;
    }
    videos.reports.push(fight);
    fetchReplay(fight.fightRecId, (id, record) => {
      // One missing record ends the whole match: nothing is played, and the flag is cleared so
      // that the player can try again.
      if (!record) return onError();
      videos.records.set(id, record);
      videos.recordLists.push(record);
      loadNext();
    });
  };
  loadNext();
}

export function playVideo(
  report: TopReportDetail,
  player1: TopPlayerInfo,
  player2: TopPlayerInfo,
  finished?: (() => void) | null,
  from = NO_VIEW,
  videoBtn = true,
  noLoading = false,
): void {
  clearResults();
  // Noted before the fetch, so `clearFightVideos` covers this record whether or not the replay is
  // ever shown.
  playback.recIds.add(report.fightRecId);
  fetchReplay(report.fightRecId, (recordId, replay) => {
    // Without a replay neither `finished` nor the way back to the page is called.
    if (!replay) return;
    fights.handler?.onPlayFightVideoTop({
      replay,
      outParam: { recordId, report, player1, player2, from, videoBtn },
      onFinish: finished ?? (() => OpenPeakPage(from)),
      onLoaded: onLoadOver,
      showsLoading: !noLoading,
      canLeave: true,
    });
  });
}

export function clearFightVideos(): void {
  for (const id of playback.recIds) services.data.fightReplay.removeRecord(id);
  playback.recIds.clear();
}

/**
 * Each return to the page clears the flag, which lets another match start. A `from` that is no
 * member of `UIIndex` opens the page without arguments.
 */
export function OpenPeakPage(from: number): void {
  playback.inAutoFighting = false;
  openPage(PageUIType.peakArena, MATCHES_TAB, { args: from in UIIndex ? new OpenPeakPageArgs(from) : null });
}

export function onLoadOver(): void {
  closeAll();
}

/** The download has told the player already. */
export function onError(): void {
  playback.inAutoFighting = false;
}

function playAll(videos: PeakFightVideos): void {
  // With no handler `onFinish` would never come, and the flag would stay set.
  if (!fights.handler) onError();
  fights.handler?.onPlayFightVideoTopContinuous({
    replays: videos.recordLists,
    outParam: videos,
    onFinish: () => OpenPeakPage(videos.from),
    onLoaded: onLoadOver,
  });
}
