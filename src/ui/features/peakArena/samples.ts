/*
 * Lists named screens of the peak arena, each with the steps that bring a player there. Most go
 * through view, which opens the page, waits until the stage greeting is over and taps buttons by
 * their labels. Others build on an earlier sample by its name: the featured match leads to the
 * decided match, then to the honour hall and the rewards, each moving the arena on or opening more
 * of it. Renaming a sample therefore means changing the samples that follow it too.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { fetchRecord } from '../../../data/replays/fetchRecord';
import { PeakFightVideos } from '../../../data/replays/resultData';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { OpenPeakPageArgs, UIIndex } from '../../common/notices/reminders';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { openPeakFlowPathDlg, openPeakResultDlg } from '../../framework/utils/uiOpeners';

const NEXT_STAGE = 'Next stage of the peak arena';
/**
 * Milliseconds to wait until the greeting of StageTip is over. It takes 200 to slide in, 1200 to
 * stay and 100 to fade, 1500 together, and it covers the whole screen, so an earlier tap could
 * land on it.
 */
const STAGE_TIP = 2000;

/** Opens a view and taps its buttons in turn. */
const view =
  (index: UIIndex, ...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.peakArena, 1, { args: new OpenPeakPageArgs(index) });
    player.allow('n7/comment/', 'comments fly over everything');
    await player.see('Groups');
    await player.wait(STAGE_TIP);
    // One after the other, since a later label may only exist in what the tap before it opened, as
    // with 'Overview' and then 'My guesses'.
    for (const what of taps) await player.tap(what);
  };

/**
 * Waits on the data and not on the screen, so a view opened afterwards is built for the right
 * period.
 */
const untilPeriod = (player: Sitter, period: number) =>
  player.until(() => services.data.topArena.getData().period === period, `period ${period}`);

export const samples: Samples = {
  async 'the featured match'(player) {
    await player.press("Bets on the peak arena's final");
    await untilPeriod(player, 6);
    await view(UIIndex.GUESS)(player);
  },
  'a bet': view(UIIndex.GUESS, 'Bet'),
  'past bets': view(UIIndex.GUESS, 'My bets'),
  'a comment': view(UIIndex.GUESS, 'Comment'),
  'the overview': view(UIIndex.GUESS, 'Overview'),
  'the guesses of the overview': view(UIIndex.GUESS, 'Overview', 'My guesses'),
  'a group': view(UIIndex.TEAMFIGHT),
  async 'the zones of the groups'(player) {
    for (const over of ['(panel/zones/name) lies over', '(drop/panel/zones)'])
      player.allow(over, 'the open list covers what is below it, and never the reverse');
    await view(UIIndex.TEAMFIGHT, 'Sunrise zone')(player);
  },
  'the finals': view(UIIndex.FINALFIGHT),
  'own matches': view(UIIndex.MINEFIGHT),
  'the troops': view(UIIndex.MINEFIGHT, 'Troops'),
  'a report': view(UIIndex.FINALFIGHT, 'state_0'),
  'the damage of a match': after('a report', async player => {
    const { topGuess, topReport } = services.data;
    // Relies on a record being there under 5 and would throw without one.
    const { reportId } = topGuess.getRecord(5)!;
    topReport.ReqTopReport(reportId, ({ time, player1, player2, detailList }) => {
      const videos = new PeakFightVideos(UIIndex.GUESS, time, player1, player2, reportId);
      videos.reports.push(...detailList);
      // Who has come twice may have asked for the report of a match that isn't over.
      if (!detailList.length) return;
      // Only the first fight's record is fetched before the dialog opens; the dialog gets the
      // whole list of reports, but a record for just this one.
      fetchRecord(detailList[0].fightRecId, (id, record) => {
        videos.records.set(id, record!);
        openDialog(DialogWindowType.PeakHurtRecord, { othersData: videos });
      });
    });
    // Nothing awaits the two nested callbacks, so this is what holds the sample back until the
    // dialog is up.
    await player.see('Fight 2');
  }),
  'the schedule': openPeakFlowPathDlg,
  "a period's result": () => openPeakResultDlg(4),
  'the decided match': after('the featured match', async player => {
    await player.press(NEXT_STAGE);
    await view(UIIndex.FINALFIGHT)(player);
    await player.tap('Cancel');
    await player.tap('Guess');
  }),
  'the honour hall': after('the decided match', async player => {
    await player.press(NEXT_STAGE);
    // The page is opened only once the period is 7, or it could still show the stage before.
    await untilPeriod(player, 7);
    openPage(PageUIType.peakArena);
  }),
  'the rewards': after('the honour hall', async player => {
    openPage(PageUIType.peakArena);
    await player.tap('Rewards');
  }),
  async 'between seasons'(player) {
    await player.press(NEXT_STAGE);
    openPage(PageUIType.peakArena, 1);
  },
};
