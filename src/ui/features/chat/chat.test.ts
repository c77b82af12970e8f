/*
 * Plays the chat from the outside: a headless player taps and types in the panel while other
 * visitors speak in the same world, and the tests compare what is shown, sent and heard. givenChat
 * opens the panel on a tab, givenOther brings in a second account, and write fills an input
 * without sending it. The waits between steps let answers and redraws arrive. Switches such as
 * outside.delay, isDeaf and isDead are shared, so a test that sets one turns it back before it
 * ends. Several tests cut the connection to pin down which words come back, and for whom.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { outside, type Player, play, startAfresh, visit } from '../../../../test/headless';
import { shownNodes } from '../../../../test/shownNodes';
import { isOpen } from '../../../../test/stories';
import { Visitor } from '../../../../test/visitor';
import { GameConfig } from '../../../core/gameConfig';
import { Channel } from '../../../data/nodes/society/chatChannel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import { stage } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import type { TextInput } from '../../../platform/text/textInput';
import { ChatInfoBean, ReqChatMsg, ResChatMsg, ResSystemNoticeMsg } from '../../../protocol/chat';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { cutToWeight } from '../../common/chat/chatInput';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { openHornChatDlg } from '../../framework/utils/uiOpeners';
import { ChatCmd } from './chatCmd';

beforeEach(startAfresh);

/**
 * The wait after the tap lets the tab's lines arrive, so that a test starts from a settled panel.
 */
async function givenChat(tab = 'World') {
  const player = await play({ account: 'veteran' });
  neighbours.mainPage!.showChatPanel(true);
  await player.taps(tab);
  await player.wait(200);
  return player;
}

function givenOther(name: string, account = 'ben') {
  const other = new Visitor(outside.world);
  other.play(account, account);
  other.play(account, account);
  other.player.name = name;
  return other;
}

function write(words: string) {
  // Other nodes may have the same name, so only one that can take the focus counts, and of several
  // the last shown is used.
  const field = shownNodes(stage).findLast(node => node.name === 'Text' && 'focus' in node) as TextInput;
  field.type(words);
  field.blur();
}

const sees = (player: Player, words: string) => player.until(() => player.text().includes(words), words);
const heard = (other: Visitor) => other.hear(ResChatMsg).map(({ chatInfos }) => chatInfos[0].condition);

test('two accounts chat, look at each other, whisper and block', async () => {
  const player = await givenChat();
  const ben = givenOther('Ben');
  write('Anybody here?');
  await player.taps('sendBtn');
  await sees(player, 'Anybody here?');
  expect(heard(ben)).toEqual(['Anybody here?']);
  ben.ask(new ReqChatMsg({ condition: 'Only me' }));
  await sees(player, 'Only me');

  await player.taps('Ben');
  await player.taps('Whisper');
  await player.wait(500);
  // Hearing also takes away what has come so far. The expectation below matches the length of the
  // array too, so it holds only if Ben hears the whisper and nothing else.
  ben.hear(ResChatMsg);
  write('Psst');
  await player.taps('sendBtn');
  await player.wait(200);
  expect(ben.hear(ResChatMsg)).toMatchObject([{ chattype: 3, chatInfos: [{ condition: 'Psst' }] }]);

  await player.taps('World');
  await player.taps('Ben');
  await player.taps('Block');
  await player.wait(300);
  ben.ask(new ReqChatMsg({ condition: 'Hey!' }));
  // The blocked line gets time to arrive; without the wait its absence would prove nothing.
  await player.wait(300);
  expect(player.text()).not.toContain('Hey!');
});

test('words for somebody who has not written yet go to nobody else after a lost connection', async () => {
  const player = await givenChat();
  const ben = givenOther('Ben');
  const { id: targetId } = ben.player;
  // Cleo's whisper puts another conversation into the list. The panel falls back to the first
  // conversation when the chosen one is missing, so if Ben's were lost with the connection, the
  // words meant for him would go to her.
  givenOther('Cleo', 'cleo').ask(
    new ReqChatMsg({
      chattype: Channel.private,
      targetId: services.data.CharactorInfo.personId,
      condition: 'Hi',
    }),
  );
  ben.ask(new ReqChatMsg({ condition: 'Only me' }));
  await sees(player, 'Only me');
  for (const what of ['Ben', 'Whisper']) await player.taps(what);
  await player.wait(500);
  write('Psst');
  player.loseConnection();
  await player.wait(5000);
  await player.taps('sendBtn');
  expect(player.sent(ReqChatMsg)).toMatchObject([{ targetId, condition: 'Psst' }]);
});

test('what is half written to somebody waits for him, and is for nobody else', async () => {
  const player = await givenChat();
  const ben = givenOther('Ben');
  const written = () => ChatCmd.Instance!.Input;
  write('Hello all');
  ChatCmd.Instance!.privateChat(ben.player.id);
  // Turning to Ben puts the world's draft away and begins with an empty input.
  expect(written()).toBe('');
  write('Psst');
  // The words were written under World, but All sends to the same channel, so the same draft comes
  // back.
  await player.taps('All');
  expect(written()).toBe('Hello all');
  await player.taps('Private');
  expect(written()).toBe('Psst');
});

test('a private line that has arrived on a line that broke doesn’t come back as unsent', async () => {
  const player = await givenChat();
  const ben = givenOther('Ben');
  ChatCmd.Instance!.privateChat(ben.player.id);
  write('Psst');
  outside.isDeaf = true;
  await player.taps('sendBtn');
  await player.wait(1000);
  outside.isDeaf = false;
  player.loseConnection();
  await player.wait(5000);
  // The whisper was sent while the line was deaf, and the connection was lost after that. Ben must
  // have it exactly once, which rules out a loss as well as a second sending, and the input must
  // not offer it again.
  expect([heard(ben), ChatCmd.Instance!.Input]).toEqual([['Psst'], '']);
  await sees(player, 'Psst');
});

test('words that are lost with the connection come back, unless the chat has them', async () => {
  const player = await givenChat();
  const written = () => ChatCmd.Instance!.Input;
  write('Heard by all');
  // Here the words reach the chat and only the answer is lost. If they came back into the input,
  // another tap would say them twice.
  await player.loseAnswerTo(() => player.taps('sendBtn'));
  await player.wait(5000);
  await sees(player, 'Heard by all');
  expect(written()).toBe('');

  write('Heard by nobody');
  // Now the words themselves are lost. They leave the input at the tap and must return to it once
  // there is a new connection.
  outside.isDead = true;
  await player.taps('sendBtn');
  expect(written()).toBe('');
  outside.isDead = false;
  player.loseConnection();
  await player.until(written, 'the words');
  expect(written()).toBe('Heard by nobody');
  await player.taps('sendBtn');
  await sees(player, 'Heard by nobody');
});

test('who joins or leaves a guild while he chats finds its tab, or not', async () => {
  const player = await givenChat('Guild');
  const tabs = (player.find('channel') as Component).child('n0') as List;
  const tellGuild = async (guildId: bigint, guildName: string) => {
    outside.world.tellAll(new ResGuildIdAndNameMsg({ guildId, guildName }));
    await player.wait(200);
    return [ChatCmd.Instance!.channel, tabs.numItems];
  };
  // Guild id 0 means no guild: the player is moved from the guild's tab to the world, and one of
  // seven tabs goes. Joining brings the tab back but doesn't turn the player to it.
  expect(await tellGuild(0n, '')).toEqual([Channel.world, 6]);
  expect(await tellGuild(4n, 'Owls')).toEqual([Channel.world, 7]);
});

test('who loses his guild while he chats finds the world’s older lines, and takes no words there or to the next guild', async () => {
  await (await play({ account: 'veteran2' })).press('A long talk in the chat');
  const player = await givenChat('Guild');
  write('Only for us');
  outside.world.tellAll(new ResGuildIdAndNameMsg({ guildId: 0n, guildName: '' }));
  await player.wait(300);
  // The panel has turned to the world by itself, and the words stay behind as a draft for the
  // guild that was left.
  expect(ChatCmd.Instance!.Input).toBe('');
  const list = player.find('chatContent') as List;
  // Reaching the top asks for the next page of the world. That works only if what was known of the
  // guild's pages has been forgotten on the way.
  list.scrollPane.scrollToStart(true);
  await player.until(() => list.numItems > 100, 'the second page');
  outside.world.tellAll(new ResGuildIdAndNameMsg({ guildId: 4n, guildName: 'Owls' }));
  await player.wait(300);
  await player.taps('Guild');
  // Drafts for guilds are kept by the guild's id, so guild 4 doesn't inherit the words for the one
  // before.
  expect(ChatCmd.Instance!.Input).toBe('');
});

test('a notice that stands in several channels is read once among all lines', async () => {
  const player = await givenChat('All');
  outside.world.tellAll(new ResSystemNoticeMsg({ types: [4, 7, 8], content: 'The server rests tonight' }));
  await player.wait(500);
  // Splitting at the words gives one piece more than there are occurrences, hence the minus one.
  expect(player.text().split('The server rests tonight').length - 1).toBe(1);
});

test('what happens twice in a second is told twice', async () => {
  const player = await givenChat('All');
  // Both lines have the same second and the same words and differ in cid alone, so a list that
  // merged lines by time and text would lose one.
  const news = (cid: bigint) => new ChatInfoBean({ cid, time: 2e9, condition: 'Ann has found a dragon' });
  outside.world.tellAll(
    new ResChatMsg({ chattype: Channel.world, chatInfos: [news(1n << 40n), news(2n << 40n)] }),
  );
  await player.wait(500);
  expect(player.text().split('Ann has found a dragon').length - 1).toBe(2);
});

test('markup, links and addresses in a name or a line stay plain', async () => {
  const player = await givenChat();
  const nasty = '[url=Panel_1]x[/url][img=9,9,0,top]http://e.vil[/img]<a href="b">c</a><img src="//d"/>';
  const ben = givenOther('<img src="n"/>[url=a]b[/url]');
  outside.world.act(ben.player, turn => turn.player.level++);
  ben.ask(new ReqChatMsg({ condition: nasty }));
  const [{ chatInfos }] = ben.hear(ResChatMsg);
  // The same words are told again under the next id and with a negative shorcutId, so that the
  // markup also passes through the drawing of such lines.
  const notice = Object.assign(chatInfos[0], { cid: chatInfos[0].cid + 1n, shorcutId: -231951 });
  outside.world.tellAll(new ResChatMsg({ chatInfos: [notice] }));
  await sees(player, 'e.vil');
  await player.taps('head');
  await player.wait(500);
  const fields = shownNodes(stage).filter(node => node instanceof TextField);
  const runs = JSON.stringify(fields.flatMap(field => field.runs));
  expect(runs).toContain('e.vil');
  // The pattern looks for a quoted value that consists of nothing but one of the targets, as a
  // link or a picture would carry it. The same words inside a longer plain text are allowed, and
  // the check before proves that they are shown.
  expect(runs).not.toMatch(/":"(Panel_1|a|b|n|\/\/d|http:\/\/e\.vil)"/);
});

test('a quick phrase goes without words, and the next must wait', async () => {
  const player = await givenChat();
  await player.taps('quick_bt');
  await player.taps('n5');
  await player.wait(300);
  // A phrase travels as its number, and sendMessage leaves the text empty.
  expect(player.sent(ReqChatMsg)).toMatchObject([{ chattype: 0, shorcutId: 6, condition: '' }]);
  await player.taps('quick_bt');
  // The phrase that was just sent has started the wait, so the opener must not bring up the list.
  // The same is checked again after a new connection, which must not shorten the wait.
  expect(player.find('QuickChat')).toBeUndefined();
  player.loseConnection();
  await player.wait(5000);
  expect(ChatCmd.Instance?.channel).toBe(Channel.world);
  await player.taps('quick_bt');
  expect(player.find('QuickChat')).toBeUndefined();
  // Private takes the button over from the tab before it, and passing through News must not make
  // it forget that the world had one.
  for (const tab of ['News', 'Private']) await player.taps(tab);
  expect(player.find('quick_bt')).toBeDefined();
});

test('the chat closes where the runtime leaves room for its button, too', async () => {
  // The panel reads this switch while it is built and then moves its close button above the bar.
  // The switch can therefore be turned back before the tap, which must still find the button
  // there.
  GameConfig.ADAPT_MINI_GAME = true;
  const player = await givenChat('Private');
  GameConfig.ADAPT_MINI_GAME = false;
  await player.taps('closeBtn');
  expect(GameUtils.ChatShow).toBe(false);
});

test('older lines come at the top of the list, and new ones wait while the player reads there', async () => {
  await (await play({ account: 'veteran2' })).press('A long talk in the chat');
  const player = await givenChat();
  const list = player.find('chatContent') as List;
  expect([list.numItems, player.text().includes('250 ...')]).toEqual([100, true]);
  player.loseConnection();
  await player.wait(5000);
  expect(list.scrollPane.posY).toBe(list.scrollPane.maxY);
  list.scrollPane.scrollToStart(true);
  await player.until(() => list.numItems > 100, 'the second page');
  await player.wait(300);
  // The first page held a hundred lines up to 250, so it began at 151. When the older page is put
  // above it, the list must stay at that line instead of jumping to the new top.
  expect(player.text()).toContain('151 ...');
  givenOther('Ben').ask(new ReqChatMsg({ condition: 'The latest' }));
  // The player isn't at the end, so Ben's line only raises the tip; the tap on it leads down to
  // the line.
  await player.taps('New messages');
  await sees(player, 'Ben |');
});

test('a channel is called empty only when the server has told its lines', async () => {
  const player = await play({ account: 'veteran' });
  const isCalledEmpty = () => player.text().includes('There is nothing here yet.');
  // On the slowed line the lists are still without rows when they are checked, so a panel that
  // went by the number of rows alone would call them empty.
  outside.delay = 20;
  neighbours.mainPage!.showChatPanel(true);
  await player.until(() => player.find('chatContent'), 'the chat');
  for (const tab of ['World', 'Guild']) {
    await player.taps(tab);
    await player.wait(300);
    expect(isCalledEmpty(), tab).toBe(false);
  }
  outside.delay = 1;
  // Once the answers arrive, the guild proves to have no lines, and now the text has to appear.
  await player.until(isCalledEmpty, 'the silence of the guild');
});

test('a shared god becomes a link', async () => {
  const player = await play({ account: 'veteran' });
  openDialog(DialogWindowType.ShareDlg, [1, 1n]);
  await player.taps('World');
  await sees(player, 'Shared!');
  neighbours.mainPage!.showChatPanel(true);
  const links = () =>
    shownNodes(stage).filter(node => node instanceof TextField && node.text.includes('Itemshow'));
  await player.until(() => links().length, 'the link');
  // The event is emitted by hand with the target cut out of the field's own text, in place of a
  // tap on exactly that part of it.
  links()[0].emit('link', /Itemshow[\d_]+/.exec((links()[0] as TextField).text)![0]);
  await player.until(() => services.uiSystem.getOpeningDialogs().length, 'the god');
});

test('what is shared on a slow line closes no window that was opened since', async () => {
  const player = await play({ account: 'veteran' });
  openDialog(DialogWindowType.ShareDlg, [1, 1n]);
  await player.see('World');
  outside.delay = 20;
  await player.tap('World');
  await player.tap('close');
  // The first window is closed while its share is still under way, and another of the same type is
  // opened. The late answer belongs to the first and must leave this one alone.
  openDialog(DialogWindowType.ShareDlg, [1, 2n]);
  await sees(player, 'Shared!');
  outside.delay = 1;
  expect(isOpen(DialogWindowType.ShareDlg)).toBe(true);
});

test('horns cost one each and pass by one after another', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('A neighbour blows a horn');
  openHornChatDlg();
  await sees(player, 'Speaking horn');
  await player.wait(400);
  write('Hear me');
  await player.taps('n4');
  await sees(player, 'Everybody has heard you.');
  expect(player.text()).toContain('Baker Joe');
  // The neighbour's horn is still passing when the player blows his own. After 9000 the
  // neighbour's is gone while the other is on show, and after 6000 more the banner is gone too, so
  // the two ran in turn and not side by side.
  await player.wait(9000);
  expect(player.text()).not.toContain('Baker Joe');
  expect(player.find('19')).toBeDefined();
  await player.wait(6000);
  expect(player.find('HornBroadCastCom')).toBeUndefined();
});

test('a horn passes by over a page that is opened meanwhile, and not over the next login', async () => {
  const player = await play({ account: 'veteran' });
  await player.press('A neighbour blows a horn');
  await player.until(() => player.find('HornBroadCastCom'), 'the banner');
  await player.open(PageUIType.shop);
  await player.tap(player.find('HornBroadCastCom')!.child('n1')!);
  await player.until(() => services.uiSystem.getOpeningDialogs().length, "the speaker's card");
  // Another account enters while the banner is still up, and nothing of it may be carried over.
  expect((await visit('ben')).find('HornBroadCastCom')).toBeUndefined();
});

test('a line that needs no translation says so', async () => {
  const player = await givenChat();
  await player.taps('tranBtn');
  await sees(player, 'This needs no translation.');
});

test('a complaint counts only when it has arrived, and goes out as it is shown', async () => {
  const player = await givenChat();
  // Only the first post fails; later ones go to fetch as it was before the spy.
  const post = vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new Error('no network'));
  await player.taps('Baker Joe');
  await player.taps('Report');
  for (const what of ['An offensive name', 'Advertising', 'n16']) await player.taps(what);
  await sees(player, 'did not arrive');
  for (const what of ['n15', 'Baker Joe', 'Report', 'n16']) await player.taps(what);
  await sees(player, 'We will look into it.');
  const body = JSON.parse(String(post.mock.lastCall![1]!.body));
  // The second complaint was sent without choosing the reasons again, so the two from the first
  // attempt must still stand in the form. As no words were written, the body has no desc at all.
  expect([body.flags, body.playerId, 'desc' in body]).toEqual([[2, 5], '6', false]);
});

test.each([
  ['字'.repeat(16), '字'.repeat(15)],
  [`${'a'.repeat(28)}@1@`, 'a'.repeat(28)],
  [`${'a'.repeat(26)}@1@`, `${'a'.repeat(26)}@1@`],
])('of %s there fits %s', async (text, fitting) => {
  await play();
  expect(cutToWeight(text, 30)).toBe(fitting);
});

test('a conversation that the player has deleted stays so', async () => {
  const player = await givenChat();
  const ben = givenOther('Ben');
  const peer = String(ben.player.id);
  const conversations = () => [...services.data.ChatNode.getChatData(Channel.private).privateList.keys()];
  ChatCmd.Instance!.privateChat(ben.player.id);
  write('Psst');
  await player.taps('sendBtn');
  await player.wait(200);
  expect(conversations()).toContain(peer);
  services.data.ChatNode.deletePrivateChat(peer);
  // Leaving the tab and coming back asks the server for the records again, and its answer must not
  // revive the conversation.
  await player.taps('All', 'Private');
  await player.wait(500);
  expect(conversations()).not.toContain(peer);
});
