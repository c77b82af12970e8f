/*
 * Plays the friends pages headlessly, from taps to the requests sent and the texts shown.
 * `atFriends` starts an account and opens the page, and `search` types into the search dialog.
 * Some tests slow down or hold back the server's answers through `outside`, which they share, so
 * each puts the delay back when it is done. The last test needs no player and checks only the
 * sorting.
 */
import { expect, test } from 'vitest';
import { outside, type Player, play } from '../../../../test/headless';
import { RelationInfo } from '../../../data/nodes/society/relationInfo';
import { RoleAttribute } from '../../../data/nodes/society/roleAttribute';
import { services } from '../../../framework/services';
import type { List } from '../../../platform/kit/list';
import { GREY } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import type { TextInput } from '../../../platform/text/textInput';
import { ResMailSimpleListMsg } from '../../../protocol/mail';
import { ReqAddRelationMsg, ReqRecommendsMsg, ResRelationListMsg } from '../../../protocol/relations';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { byPresence } from './friendTab';

/**
 * A name that would become a picture if it were read as markup.
 */
const MARKED = '[img]x[/img]';

async function atFriends(account: string): Promise<Player> {
  const player = await play({ account });
  await player.wait(3000);
  await player.taps('smallIcon2');
  return player;
}

async function search(player: Player, typed: string): Promise<void> {
  (player.find('inputText') as TextInput).text = typed;
  await player.tap('Search');
}

/**
 * Reads the shared services, so it tells of the player started last.
 */
const friends = () => [...services.data.getSociDataByType(1)!.keys()];

test('two players befriend each other, exchange points and part; markup in a name stays plain', async () => {
  // Ben plays briefly first, only so that his record exists and Anna can search for his id.
  const ben = (await play({ account: 'veteranBen' })).record;
  const anna = await atFriends('veteranAnna');
  const annaId = String(anna.record.id);
  anna.record.name = MARKED;
  await anna.taps('addFri');
  await search(anna, String(ben.id));
  await anna.taps('Ask them');
  expect(anna.sent(ReqAddRelationMsg)).toMatchObject([{ type: 4, roleIds: [ben.id] }]);

  let player = await atFriends('veteranBen');
  await player.taps('applyGray', 'Accept');
  expect(friends()).toContain(annaId);
  expect(player.text()).toContain('Nobody is waiting');
  // Back on the first tab the new friend can be given points. After giving and taking, the player
  // has points and the same button is dead, since today's share is used up.
  await player.taps('yesFriGray');
  expect(player.find('bt_song')!.touchable).toBe(true);
  await player.taps('Give and take');
  expect(services.data.SociData.m_fpPoint).toBeGreaterThan(0n);
  expect(player.find('bt_song')!.touchable).toBe(false);

  // The page's text comes as pieces joined by ' | '. The piece with the end of the markup is
  // Anna's name as shown, and it leads to her row.
  const name = player.find(
    player
      .text()
      .split(' | ')
      .find(text => text.includes('img]'))!,
  )!;
  // Rows share the names of their children, so her tick box gets a name of its own, or the tap
  // could hit another friend's.
  name.parent!.children.find(child => child.name === 'chooses')!.name = 'hers';
  await player.taps('hers');
  expect(player.find('addFri')).toBeUndefined();
  await player.taps('delFri');
  const shown = (player.find('Tip') as TextField).runs.map(run => ('text' in run ? run.text : '')).join('');
  // Zero-width spaces are dropped before comparing, as the shown name may contain them.
  expect(shown.replaceAll('\u200b', '')).toContain(MARKED);
  // The colour around the name must act as markup and not turn up as text.
  expect(shown).not.toContain('font');
  await player.taps('sureBtn');
  expect(friends()).not.toContain(annaId);
  expect(player.find('addFri')).toBeDefined();

  // Anna starts again, to show that parting has removed Ben from her list too.
  player = await atFriends('veteranAnna');
  expect(friends()).not.toContain(String(ben.id));
});

test('the search refuses what is no id, friends, and a second batch at once; it asks about the black-listed', async () => {
  const player = await atFriends('veteranCleo');
  services.data.SociData.ReqAddRelation(2, [4n]);
  // Reads off the request that has just put 4 on the black list, so that the later checks see only
  // what the search dialog sends.
  player.sent(ReqAddRelationMsg);
  await player.taps('addFri');
  player.sent(ReqRecommendsMsg);
  // Nothing typed, the player's own id, an exponent, a fraction, and twenty nines, which is more
  // than 64 bits hold: none of them may reach the server.
  for (const typed of ['', String(player.record.id), '1e5', '1.5', '9'.repeat(20)])
    await search(player, typed);
  expect(player.sent(ReqRecommendsMsg)).toEqual([]);

  // 1 is a friend already and is refused outright. 4 is on the black list, so the request waits
  // until the player says OK.
  await search(player, '1');
  await player.taps('Ask them');
  await search(player, '4');
  await player.taps('Ask them');
  expect(player.sent(ReqAddRelationMsg)).toEqual([]);
  await player.taps('OK');
  expect(player.sent(ReqAddRelationMsg)).toMatchObject([{ type: 4, roleIds: [4n] }]);

  // A new batch can be had only after a pause: the button counts down from 3 seconds and then
  // works again.
  await player.taps('changeBtn');
  expect(player.find('Others 3s')).toBeDefined();
  await player.wait(3000);
  expect(player.find('changeBtn')!.touchable).toBe(true);
});

test('whoever searches before the first recommendations are there sees the one he has asked for', async () => {
  const player = await atFriends('veteranDora');
  // The slow answers let the search start before the first recommendations arrive. When both are
  // in, the list must hold the one person asked for and not the recommended ones.
  outside.delay = 30;
  await player.taps('addFri');
  await search(player, '4');
  await player.wait(8000);
  outside.delay = 1;
  const rows = (player.find('searchList') as List).numItems;
  expect([rows, player.text().includes('Sir Naps-a-Lot')]).toEqual([1, true]);

  // An id that finds nobody brings up the tip. Opened anew, the dialog must not show it while the
  // answer is still on its way.
  await search(player, '999999');
  await player.see('tipText');
  await player.taps('closeBtn');
  outside.delay = 30;
  await player.taps('addFri');
  expect(player.find('tipText'), 'nobody knows yet whom the server recommends').toBeUndefined();
  outside.delay = 1;
});

test('an answer takes no id away that is being typed meanwhile', async () => {
  const player = await atFriends('veteranFay');
  await player.taps('addFri');
  const input = player.find('inputText') as TextInput;
  outside.delay = 30;
  await search(player, '4');
  // Typed after the search was sent and before its row appears; the answer must leave it alone.
  input.text = '12';
  await player.until(() => (player.find('searchList') as List).numItems === 1, 'whom he has searched');
  outside.delay = 1;
  expect(input.text).toBe('12');
});

test('nobody is said to be without friends or mail before the server has told of them', async () => {
  // Without heartbeats nobody takes what is late for something that the server never tells.
  outside.isLate = id => [ResRelationListMsg, ResMailSimpleListMsg].some(type => type.id === id);
  const player = await play({ account: 'veteranEve' });
  const isGrey = (name: string) => player.find(name)!.saturation === GREY;
  await player.taps('smallIcon2');
  await player.wait(300);
  // Neither the text for an empty list nor a counter of 0 may appear while the list is held back.
  expect(player.text()).not.toMatch(/The road is shorter|\]0\[/);
  expect(isGrey('oneKey')).toBe(false);
  await player.taps('Mail');
  await player.wait(300);
  expect(player.text()).not.toMatch(/The postman/);
  expect(isGrey('allGet')).toBe(false);
  // Now the held answers arrive, and the counter shows the three friends there really are.
  outside.release();
  await player.settle();
  await player.taps('Friends');
  expect(player.text()).toMatch(/\]3\[/);
});

test('friends who are there stand first, by power; then those who left, the last one first', () => {
  const friend = (roleId: bigint, facts: Record<number, number>) => {
    // `Object.entries` turns the numeric keys into strings, so the type is made a number again.
    const attributes = Object.entries(facts).map(
      ([type, value]) => new RoleSimpleAttributeBean({ type: Number(type), value: String(value) }),
    );
    return new RelationInfo(new RoleSimpleBean({ roleId, attributes }));
  };
  const { isOnline, fightPower, offline } = RoleAttribute;
  // Friend 4 has the most power, but power counts only among those who are there, and he left
  // before friend 3, so he comes last. The two who have left carry no `isOnline` at all, which
  // must count as absent.
  const all = [
    friend(4n, { [offline]: 100, [fightPower]: 9000 }),
    friend(2n, { [isOnline]: 1, [fightPower]: 500 }),
    friend(3n, { [offline]: 200 }),
    friend(1n, { [isOnline]: 1, [fightPower]: 900 }),
  ];
  expect(all.sort(byPresence).map(({ roleInfo }) => roleInfo.id)).toEqual([1n, 2n, 3n, 4n]);
});
