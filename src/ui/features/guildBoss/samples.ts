/*
 * Lists named states of the guild boss screens and the steps by which a test player reaches each,
 * either by opening the page and tapping labels or by continuing from another state.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { fights } from '../../../core/fights';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const BOSS_TAB = 1;

/**
 * Sub-page 0 is the season and 1 the opened boss, as the page reads its argument. The second of
 * waiting lets the page appear before the taps, which run one after another.
 */
const by =
  (subPage: number, ...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.guild, BOSS_TAB, { args: subPage });
    await player.wait(1000);
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the boss of the season': by(0),
  'the best fights': by(0, 'Damage ranking'),
  'the prizes of the season': by(0, 'Prizes'),
  'the guilds by damage': by(0, 'Standings'),
  'a cheer': () => openDialog(DialogWindowType.CheerTipDlg),
  'the lair is closed': by(1),
  'the prizes of the lair': by(1, 'Prizes'),
  async 'the damage in the lair'(player) {
    // The boss must be live before its damage can be viewed, so this press precedes the page.
    await player.press('The lair opens');
    await by(1, 'Damage ranking')(player);
  },
  'the best member': by(1, 'Best member'),
  'the fight in the lair': after('the damage in the lair', async player => {
    await by(1, 'attack', 'fight')(player);
    await player.until(() => fights.center?.tempFight, 'the fight');
    await player.wait(9000);
  }),
  async 'after the season'(player) {
    await player.press("Next stage of the guilds' season");
    await by(0)(player);
  },
};
