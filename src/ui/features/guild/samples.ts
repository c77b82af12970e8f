/*
 * Maps the name of each guild screen to the steps that bring a test player there. Most entries use
 * tapping, which opens the guild's page at a tab and taps labels in turn, while the others open a
 * dialog, follow a link or wait for data first. One sample builds on another through after, which
 * finds it by its key, so the two names must change together.
 */
import { after, type Sample, type Samples } from '../../../../test/screens/sample';
import { q_god_debris } from '../../../data/config/godLookTables';
import { getSimpleItems } from '../../../data/text/simpleItems';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openGuildHelpOtherDlg } from '../../common/chat/helpParams';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { link_Click } from '../../framework/utils/links';

/**
 * These are the indices by which Page_GuildCmd picks its tabs. It has no name for 5 and falls back
 * to GuildPageCtrl, which learns from its arguments to list all guilds.
 */
const Tab = { home: 0, skills: 2, helpers: 3, shop: 4, guilds: 5 } as const;

/** Opens a tab of the guild's page and taps these, one after another. */
const tapping =
  (tab: number, ...taps: string[]): Sample =>
  async player => {
    openPage(PageUIType.guild, tab);
    // Gives the page time to appear before the first tap.
    await player.wait(600);
    // Awaited one by one, since a tap may open the window that holds the next label.
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the home': tapping(Tab.home),
  'the members': tapping(Tab.home, 'Members'),
  'the applicants': tapping(Tab.home, 'Members', 'Applicants'),
  'the settings': tapping(Tab.home, 'Members', 'Settings'),
  'a new name': tapping(Tab.home, 'Members', 'Rename'),
  async 'a new name, by its tag'(player) {
    // Reaches the renaming through a link, without opening the members first.
    link_Click('panel_140_rename');
    await player.see('A new name');
  },
  'funds and activity': () => openDialog(DialogWindowType.GuildRuleDlg),
  'the tributes': tapping(Tab.home, 'Tribute'),
  'the journal': tapping(Tab.home, 'Journal'),
  'packets to buy': tapping(Tab.home, 'Red packets'),
  'packets that were earned': tapping(Tab.home, 'Red packets', 'Earned'),
  'a red packet': tapping(Tab.home, 'Tap to open'),
  'who was luckiest': after('a red packet', async player => {
    const { GuildNode } = services.data;
    // Asks for the share directly instead of tapping. It needs at least one packet in canGetPkgs.
    GuildNode.ReqGuildRedReceive(GuildNode.canGetPkgs[0]);
    await player.see('Tap anywhere to go on');
  }),
  'pieces to ask for': tapping(Tab.home, 'Pieces'),
  'the question before asking': tapping(Tab.home, 'Pieces', 'sure'),
  'pieces to give': () => openGuildHelpOtherDlg(5, getSimpleItems(`${q_god_debris.keys()[3]},0`), () => {}),
  'the skills': tapping(Tab.skills, 'Learn'),
  'the shop': tapping(Tab.shop),
  'all guilds': tapping(Tab.guilds),
  'who wants my heroes': tapping(Tab.helpers, 'My heroes', 'Request'),
  async 'who lends a hero'(player) {
    // The tab is opened first and infos read only afterwards. The last entry is used, so the list
    // must not be empty by then.
    await tapping(Tab.helpers)(player);
    const { infos } = services.data.guildAssGodsNode;
    openDialog(DialogWindowType.GuildAssGodDlg, infos.at(-1)!);
    await player.tap('Request');
  },
  async 'the helpers'(player) {
    await player.wait(5000);
    // The page is opened only once the borrowed hero is known, so that it can be shown at once.
    await player.until(() => services.data.guildAssGodsNode.myLentMerc, 'the borrowed hero');
    openPage(PageUIType.guild, Tab.helpers);
  },
  'the borrowed hero': tapping(Tab.helpers, 'helper'),
  async 'a guild to join'(player) {
    // The player has to leave his guild first, because the home tab would otherwise show him his
    // own instead of others to join.
    await player.press('Be expelled from the guild');
    await tapping(Tab.home, 'Tea Club')(player);
  },
};
