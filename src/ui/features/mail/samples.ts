/*
 * Opens the mail tab in the states worth looking at, getting there by taps on visible words.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

const MAIL_TAB = 1;

/**
 * The tap makes the page slide its kinds away; the pause gives that slide time before the next
 * tap.
 */
async function openKind(player: Sitter, kind: string): Promise<void> {
  openPage(PageUIType.society, MAIL_TAB);
  await player.tap(kind);
  await player.wait(300);
}

export const samples: Samples = {
  'the kinds of mail': () => openPage(PageUIType.society, MAIL_TAB),
  'the mails of a kind': player => openKind(player, 'Letters'),
  async 'a mail with presents'(player) {
    await openKind(player, 'Letters');
    await player.tap('Welcome!');
  },
  async 'news of an office'(player) {
    await openKind(player, 'News');
    await player.tap('A friend has risen');
  },
};
