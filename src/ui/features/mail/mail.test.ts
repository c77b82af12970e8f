/*
 * Drives the mail page through a headless player, who taps what he finds by its visible words, and
 * reads the result from `MailNode` or the screen. The last two tests call `wordsOf` and `kindsOf`
 * directly with small mails made on the spot.
 */
import { expect, test } from 'vitest';
import { outside, play } from '../../../../test/headless';
import { services } from '../../../framework/services';
import { UBB2HTML } from '../../../framework/utils/markup';
import { GREY } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { MailSimple } from '../../../protocol/mail';
import { kindsOf } from './mailKinds';
import { wordsOf } from './mailTexts';

test('a player claims one mail, then all, deletes them and is back at the empty list', async () => {
  const player = await play();
  const { MailNode, CharactorInfo } = services.data;
  await player.taps('smallIcon1', 'Letters', 'Welcome!', 'Claim');
  expect(CharactorInfo.gold).toBeGreaterThanOrEqual(20000);
  expect(player.find('Claimed')!.parent!.touchable).toBe(false);
  await player.taps('closeTip', 'Throw away', 'OK');
  expect(player.text()).not.toContain('Dear traveller');
  expect(MailNode.getData()).toHaveLength(1);

  // The mail that is left still has something to claim, so `canDeleteMails` is empty and the
  // button grey until "Claim all" has run.
  expect(player.find('Delete')!.parent!.saturation).toBe(GREY);
  await player.taps('Claim all', 'closeTip', 'Delete');
  // The parcel comes between the question and the "OK". The deletion holds the ids from before, so
  // the parcel has to survive it.
  await player.press('A parcel by mail');
  await player.taps('OK');
  expect(MailNode.m_type).toBeUndefined();
  await player.taps('Read all');
  expect(MailNode.getData().every(({ isRead }) => isRead)).toBe(true);
  await player.taps('Rewards');
  expect(MailNode.MailNum).toBe(1);
  expect(player.text()).toContain('For you!');
});

test('a deletion whose answer is lost closes the mail, and leads from the empty kind to the others', async () => {
  const player = await play({ account: 'annaWhoseLineBreaks' });
  await player.press('A parcel by mail');
  await player.taps('smallIcon1', 'Rewards', 'For you!', 'Claim', 'closeTip', 'Throw away');
  // Without the answer the dialog must still close, and the now empty "Rewards" must give way to
  // the kinds, or "Letters" below couldn't be tapped.
  await player.loseAnswerTo('OK');
  await player.until(() => !player.text().includes('For you!'), 'the mail to close');
  await player.taps('Letters');
});

test('of two mails that are tapped on a slow line the last one opens', async () => {
  const player = await play({ account: 'annaOnASlowLine' });
  await player.taps('smallIcon1', 'Letters');
  // Both taps fall before the first answer, so two requests are under way at once.
  outside.delay = 5;
  await player.tap('Welcome!');
  await player.tap('From your grandmother');
  outside.delay = 1;
  await player.see('Throw away');
  expect((player.find('n10') as TextField).text).toBe('From your grandmother');
});

test('parameters stay plain in a template that has markup; only the duel shows servers', () => {
  const textOf = (tempId: number, name: string) =>
    UBB2HTML(wordsOf(new MailSimple({ tempId, params: [name] })).text);
  expect(textOf(2, '[img]x[/img]<a href="y">')).not.toMatch(/<img|<a /);
  expect(textOf(2, '[2]Pepper')).toMatch(/#ffd97a[^>]*>Pepper</);
  expect(textOf(105, '[2]Pepper')).toContain('[S2]Pepper');
  expect(wordsOf(new MailSimple()).title).toBe('Your bag was full');
});

test('kinds with something unread come first, then the newest, then by number', () => {
  const mail = (gmMailType: number, isRead: number, sendTime: bigint) =>
    new MailSimple({ gmMailType, isRead, sendTime });
  // Kind 5 leads by its unread mail although that is the oldest, and shows it before its own newer
  // read one. Kinds 2 and 3 tie at 50, so the lower number wins.
  const kinds = kindsOf([mail(3, 1, 50n), mail(2, 1, 50n), mail(1, 1, 10n), mail(5, 1, 9n), mail(5, 0, 1n)]);
  expect(kinds.map(([first]) => [first.gmMailType, first.sendTime])).toEqual([
    [5, 1n],
    [2, 50n],
    [3, 50n],
    [1, 10n],
  ]);
});
