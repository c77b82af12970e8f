/*
 * Describes screens of the guild war as named steps that a test player carries out. The helpers
 * tab, main and stage return such steps, and after puts another sample before one that needs its
 * state. The knockout samples advance the war one stage at a time, so each of them depends on the
 * period reached before it.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GVGUtils, WarTab } from '../../common/guildWar/gvgUtils';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const war = () => services.data.gvgMatch.getData();

/** Opens a tab and taps its buttons in turn. */
const tab =
  (index: number, ...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.guildWar, index);
    // The page gets half a second before the first tap and again after the last one; the taps run
    // strictly one after another.
    await player.wait(500);
    for (const what of taps) await player.tap(what);
    await player.wait(500);
  };
const main = (...taps: string[]) => tab(WarTab.main, ...taps);

const stage =
  (period: number, ...taps: string[]) =>
  async (player: Sitter) => {
    await player.press('Next stage of the guild war');
    // One press moves the war on by one stage, so the period given must be the one that comes
    // next. The tab is opened only after the data has reached it, or it would show the earlier
    // stage.
    await player.until(() => war().period === period, `period ${period}`);
    await tab(WarTab.knockout, ...taps)(player);
  };

export const samples: Samples = {
  // Starting a new week gives the samples built on this one a known beginning, whatever ran
  // before.
  async 'before signing up'(player) {
    await player.press('A new week of the guild war');
    await main()(player);
  },
  'own troops': main('My troops'),
  'the schedule': main('Schedule'),
  "last week's knockout": tab(WarTab.knockout, 'Finals'),
  'the points race': after('before signing up', async player => {
    // The standing is set before the page opens, so the first drawing already has it.
    await player.press('My guild leads the points race');
    await main()(player);
  }),
  'the line-up': main('Line-up'),
  'the fighting order': after('the points race', () =>
    openDialog(DialogWindowType.Window_GVG_5, String(services.data.gvgTeam.FightTeams[1].id)),
  ),
  'the rewards': main('Rewards'),
  'the ranking': main('Ranking'),
  'an opponent': after('the points race', async player => {
    await main('To battle', 'Find opponent')(player);
    // Leaves time for the roll through the names, which goes on after the tap.
    await player.wait(3200);
  }),
  'a challenge': after('an opponent', async player => {
    await main('To battle', 'n13')(player);
    await player.see('Replay');
  }),
  'the records': main('Records'),
  'cheers and the journal': after('the points race', main('Cheer', 'cheer')),
  'the last sixteen': after('the points race', stage(Period.groups)),
  "a guild's troops": after('the last sixteen', tab(WarTab.knockout, 'Dawn Watch')),
  async 'a clash that is being played'(player) {
    // This sample sets up no stage of its own: it waits until the first fight of the first tab has
    // a report id. A missing id or one of zero keeps it waiting.
    await player.until(() => war().dieOutReportDict[0]?.[0], 'the clashes');
    GVGUtils.showFightDetailWnd(war().dieOutReportDict[0][0], Period.groups);
    await player.wait(3000);
  },
  'the finals of the groups': after('the last sixteen', stage(Period.groupFinals, 'Group A')),
  'the last four': stage(Period.semiFinals),
  'the final': after('the last four', stage(Period.final)),
  'the champion': after('the final', stage(Period.rest, 'Finals')),
};
