/*
 * Plays server messages to a player's ChatNode and checks what the channels, the unread marks, the
 * lines passing over the main page, the waiting times and the stored private history become. Lines
 * are built with one number as both id and time, so their order is easy to read from the ids. Most
 * tests start with a last known line of 10, which makes 11 the first new one. Stored history and
 * tables outlive a single test and are therefore set up again before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { storage } from '../../../platform/storage';
import {
  ChatInfoBean,
  ReqGetChatRecordsMsg,
  ResChatMsg,
  ResCrossChatSwitchStateMsg,
  ResGetChatRecordsMsg,
} from '../../../protocol/chat';
import { ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { RelationInfoBean, ResAddRelationMsg, ResRelationListMsg } from '../../../protocol/relations';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { q_chatquick_text } from '../../config/chatTables';
import { q_globalcfg } from '../../config/globalProto';
import { q_prompt_def } from '../../config/promptProtoMgr';
import { Channel, ChatSubtype } from './chatChannel';
import { MAX_PEERS, MAX_PRIVATE_LINES } from './privateChats';
import { RelationType } from './relationInfo';

/**
 * The player's own id. The storage key ends in it, and lines come from role 2 unless a test says
 * otherwise.
 */
const ME = 1;
const KEY = 'privateChat_1';
const role = (id: number) => new RoleSimpleBean({ roleId: BigInt(id) });
/**
 * `more` is spread last, so a test can override any of the defaults, the sender included.
 */
const line = (id: number, from = 2, more: Partial<ChatInfoBean> = {}) =>
  new ChatInfoBean({ cid: BigInt(id), time: id, sender: [role(from)], condition: `line ${id}`, ...more });
const said = (chattype: number, ...chatInfos: ChatInfoBean[]) => new ResChatMsg({ chattype, chatInfos });
const lines = (first: number, count: number) => Array.from({ length: count }, (_, i) => line(first + i));

function givenChat(record: Partial<ResMyPlayerInfoMsg> = {}) {
  // `record` comes after the default, so a test of paging can set a higher last id.
  const player = givenPlayer({ chatLastId: 10n, ...record });
  const chat = player.data.ChatNode;
  const texts = (channel: number) =>
    chat
      .getChatData(channel)
      .chatList.toArray()
      .map(one => one.condition);
  return { ...player, chat, texts };
}

beforeEach(() => {
  // A history left by one test would otherwise be loaded at the next test's login.
  storage.store.removeItem(KEY);
  // The world channel keeps 150 lines here, so a test can overflow it with few messages.
  given(q_globalcfg, [{ q_id: '1002115', q_val: '150' }]);
  given(q_chatquick_text, [
    { q_id: 1, q_text: 'Hello' },
    { q_id: 3, q_text: '' },
  ]);
  given(q_prompt_def, [
    { q_id: 5, q_text: '{0} meets {1}', q_type: '4,4,8' },
    { q_id: 7, q_text: 'News', q_type: '4,7' },
    { q_id: 300001, q_text: '{0}', q_type: '4' },
    { q_id: 27017, q_text: 'Join us [url=guildBtn,3,a,{0},7][/url]', q_type: '3' },
  ]);
});

test('only lines of others from after the login are unread, and records repeat nothing', () => {
  const { chat, tell, texts } = givenChat();
  tell(
    said(Channel.world, line(10), line(11), line(12, ME)),
    new ResGetChatRecordsMsg({ chatInfos: [line(11)] }),
  );
  expect(texts(Channel.world)).toEqual(['line 10', 'line 11', 'line 12']);
  expect([chat.getChatData(Channel.world).unRead, chat.littleChatDates.length]).toEqual([[11], 2]);
});

// A positive id picks a quick text, and an empty text gives no line. A negative one picks the
// prompt of that number and fills it with the condition split at commas; without such a prompt
// there is no line. A zero-width space after the bracket keeps [img] from being read as a tag.
test.each([
  [{ shorcutId: 1 }, ['Hello']],
  [{ shorcutId: 3 }, []],
  [{ shorcutId: -5, condition: 'A,[img]' }, ['A meets [\u200bimg]']],
  [{ shorcutId: -5, condition: '' }, ['']],
  [{ shorcutId: -6 }, []],
])('a shortcut %o gives %o', (more, expected) => {
  const { tell, texts, tips } = givenChat();
  tell(said(Channel.world, line(11, 2, more)));
  expect([texts(Channel.world), tips]).toEqual([expected, []]);
});

test('notices go where their types say, and their buttons wait for an answer', () => {
  const { chat, tell, texts } = givenChat();
  const invitation = new PersonalNoticeMsg({ promptIndex: 27017, values: ['[S2]Bo'] });
  // Prompt 5 names type 4 twice but enters the world channel once; its 8 puts it into the system
  // channel as well.
  tell(new PersonalNoticeMsg({ promptIndex: 5, values: ['A', 'B'] }), invitation);
  expect([texts(Channel.world), texts(Channel.system)]).toEqual([['A meets B'], ['A meets B']]);
  const [notice] = chat.guildMsgs;
  // The button's fields come without the leading name, and the notice's value has taken the place
  // of {0}.
  expect(chat.getGuildBtnDatas(notice).map(chat.formatGuildBtn)).toEqual([['3', 'a', '[S2]Bo', '7']]);
  // The list holds role 7, the number in the button's last field, and the button is gone
  // afterwards.
  tell(new ResRelationListMsg({ type: 1, relationInfos: [new RelationInfoBean({ role: role(7) })] }));
  expect(chat.getGuildBtnDatas(notice)).toEqual([]);
  // Once the player has a guild, neither the earlier invitation nor its repetition stands in the
  // guild channel.
  tell(new ResMyPlayerInfoMsg({ personId: 1n, guild: 4n }), invitation);
  expect(texts(Channel.guild)).toEqual([]);
});

test('news pass over the main page when they come, and not again with the records', () => {
  const { chat, tell, texts } = givenChat();
  const news = line(11, 2, { promptIndex: 7 });
  tell(said(Channel.world, news));
  // Taking the lines out while counting them leaves the list empty, so the last check sees only
  // what the records add.
  expect(chat.littleChatDates.splice(0)).toHaveLength(1);
  tell(new ResGetChatRecordsMsg({ chatInfos: [news] }));
  expect([texts(Channel.world), chat.littleChatDates]).toEqual([['News'], []]);
});

test('what a full channel has let go doesn’t pass over the main page again with an older page', () => {
  const { chat, tell } = givenChat();
  tell(said(Channel.world, ...lines(11, 160)));
  chat.clearLittleChat();
  tell(new ResGetChatRecordsMsg({ chatInfos: lines(11, 100) }));
  expect(chat.littleChatDates).toEqual([]);
});

test('a notice in all languages reads in the player’s, also among the records', () => {
  const { tell, texts } = givenChat();
  // The single value is a JSON text with one entry for each language.
  const notice = line(11, 2, { promptIndex: 300001, values: ['{"cn":"你好","en":"Hello"}'] });
  tell(new ResGetChatRecordsMsg({ chatInfos: [notice] }));
  expect(texts(Channel.world)).toEqual(['Hello']);
});

test('a notice that this client doesn’t know is told once, and never for a line that the server has kept', () => {
  const { tell, tips } = givenChat();
  tell(new PersonalNoticeMsg({ promptIndex: 99 }));
  expect(tips).toHaveLength(1);
  // The same unknown prompt inside a chat line must stay silent, so the count of toasts remains at
  // one.
  tell(said(Channel.world, line(11, 2, { promptIndex: 99 })));
  expect(tips).toHaveLength(1);
});

test('who changes his guild reads nothing that was said in the last one', () => {
  const { tell, texts } = givenChat({ guild: 4n });
  tell(said(Channel.guild, line(11)), said(Channel.world, line(12)));
  // The same guild id with a new name is no change of guild. A different id empties the guild
  // channel, but not the world's.
  tell(new ResGuildIdAndNameMsg({ guildId: 4n, guildName: 'A new name' }));
  expect(texts(Channel.guild)).toEqual(['line 11']);
  tell(new ResGuildIdAndNameMsg({ guildId: 5n }), said(Channel.guild, line(13)));
  expect([texts(Channel.guild), texts(Channel.world)]).toEqual([['line 13'], ['line 12']]);
});

test('a lost connection leaves the buttons of a notice; each login tells anew of the channel between servers', () => {
  const { chat, tell, texts } = givenChat();
  tell(
    new ResCrossChatSwitchStateMsg({ crossChatSwitchState: 1 }),
    new PersonalNoticeMsg({ promptIndex: 27017, values: ['Bo'] }),
  );
  const [notice] = chat.guildMsgs;
  // Logging in as the same person is a reconnect: the notice and its button stay, while the switch
  // falls back to 0 until the server tells it again. Another person starts with nothing.
  const login = (personId: bigint) => {
    tell(new ResMyPlayerInfoMsg({ personId }));
    return [texts(Channel.guild).length, chat.getGuildBtnDatas(notice).length, chat.crossChannelSwitch];
  };
  expect(login(1n)).toEqual([1, 1, 0]);
  expect(login(2n)).toEqual([0, 0, 0]);
});

test('older pages are counted from the first, and push no newer line out', () => {
  const { chat, tell, asked, texts } = givenChat({ chatLastId: 250n });
  chat.ReqGetChatRecords(Channel.world);
  // The first page is still on its way, so this request isn't sent.
  chat.ReqGetChatRecords(Channel.world, 2);
  expect(asked(ReqGetChatRecordsMsg)).toHaveLength(1);
  tell(new ResGetChatRecordsMsg({ chatInfos: lines(151, 100) }));
  chat.ReqGetChatRecords(Channel.world, 2);
  tell(new ResGetChatRecordsMsg({ chatInfos: lines(51, 100) }));
  chat.ReqGetChatRecords(Channel.world, 3);
  // Page 1 was 151 to 250 and page 2 was 51 to 150, which leaves 1 to 50 for page 3.
  expect(asked(ReqGetChatRecordsMsg).at(-1)).toMatchObject({ fromId: 1n, toId: 50n });
  // Of the 200 lines received the newest 150 stay, 101 to 250, although the older page came last.
  expect(texts(Channel.world)).toEqual(lines(101, 150).map(one => one.condition));
});

test('the pages of one channel are not counted from the lines of another', () => {
  const { chat, tell, asked } = givenChat({ chatLastId: 900n });
  const records = (chattype: number, first: number, count = 100) =>
    tell(new ResGetChatRecordsMsg({ chattype, chatInfos: lines(first, count) }));
  chat.ReqGetChatRecords(Channel.guild);
  records(Channel.guild, 151);
  chat.ReqGetChatRecords(Channel.world);
  records(Channel.world, 800, 20);
  chat.ReqGetChatRecords(Channel.guild, 2);
  records(Channel.guild, 151);
  chat.ReqGetChatRecords(Channel.guild, 2);
  // The range ends just below 151, the lowest guild line. The world's 800 to 819, which arrived in
  // between, must not move it.
  expect(asked(ReqGetChatRecordsMsg).at(-1)).toMatchObject({
    chattype: Channel.guild,
    fromId: 50n,
    toId: 150n,
  });
});

test('a line that comes again is shown once, whether alone or among the records', () => {
  const { tell, texts } = givenChat();
  const records = new ResGetChatRecordsMsg({ chatInfos: lines(11, 2) });
  tell(records, said(Channel.world, line(12)), records);
  expect(texts(Channel.world)).toEqual(['line 11', 'line 12']);
});

test('the sender is answered by his own line, and waits only after new ones', () => {
  const { chat, tell, pass } = givenChat();
  const answered = vi.fn();
  chat.sendChatMsg(Channel.world, '', 0n, [], 1, [], answered);
  tell(said(Channel.world, line(11)));
  expect(answered).not.toHaveBeenCalled();
  tell(said(Channel.world, line(12, ME, { shorcutId: 1 })));
  pass(2000);
  tell(new ResGetChatRecordsMsg({ chatInfos: [line(12, ME, { shorcutId: 1 })] }));
  // The wait is five minutes less the two seconds that have passed. The records bring the same
  // line again, which neither answers twice nor starts the wait anew.
  expect([answered.mock.calls.length, GlobalConst.shortCoolTime]).toEqual([1, 298_000]);
});

test('each of two lines that are on their way gets its own answer, and comes back if it is lost', () => {
  const { chat, tell } = givenChat();
  const answered: string[] = [];
  const say = (words: string, shortcut = 0) =>
    chat.sendChatMsg(Channel.guild, words, 0n, [], shortcut, [], () => answered.push(words));
  for (const name of ['Ann', 'Bo', 'Bo', 'Cid']) say(name, -5);
  // Both lines carry the same condition, yet each answers just one waiting message, the earliest
  // first.
  for (const cid of [11, 12])
    tell(said(Channel.guild, line(cid, ME, { shorcutId: -5, condition: 'Ann,Bo' })));
  expect(answered).toEqual(['Ann', 'Bo']);

  for (const words of ['Good', 'evening']) say(words);
  // The new login and the empty records show that the waiting words never arrived. `takeLost` then
  // hands them back one at a time, in the order they were written.
  tell(new ResMyPlayerInfoMsg({ personId: 1n }), new ResGetChatRecordsMsg({ chattype: Channel.guild }));
  expect(chat.ownLines.takeLost(Channel.guild)).toBe('Good');
  say('Good');
  tell(said(Channel.guild, line(13, ME, { condition: 'Good' })));
  expect([1, 2].map(() => chat.ownLines.takeLost(Channel.guild))).toEqual(['evening', '']);
});

test('who has written waits no longer for a sleep of his phone', () => {
  const { tell, pass } = givenChat();
  tell(said(Channel.world, line(11, ME), line(12, ME, { shorcutId: 1 })));
  // The server's time jumps a minute ahead while no timer runs, as after a sleep. With the second
  // that follows, 61 of the 300 seconds are over and 239 remain.
  GameUtils.ServerTime += 60 * SECOND;
  pass(SECOND);
  expect([GlobalConst.chatCoolTime, GlobalConst.shortCoolTime]).toEqual([0, 239 * SECOND]);
});

test('the next player on the device waits for nothing that the last one has written', () => {
  const { tell } = givenChat();
  tell(said(Channel.world, line(11, ME)));
  expect(GlobalConst.chatCoolTime).toBeGreaterThan(0);
  // The account changes before the next player logs in; the wait of the last one must not carry
  // over.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  tell(new ResMyPlayerInfoMsg({ personId: 2n }));
  expect(GlobalConst.chatCoolTime).toBe(0);
});

test('private lines outlive the login until they are deleted; the blocked are not heard', () => {
  const { chat, tell } = givenChat();
  const blocked = new RelationInfoBean({ role: role(3) });
  // Blocks role 3. The two relations added next name the same role and must not lift the block.
  tell(new ResRelationListMsg({ type: 2, relationInfos: [blocked] }));
  for (const type of [RelationType.apply, RelationType.applications])
    tell(new ResAddRelationMsg({ type, roles: [blocked] }));
  tell(said(Channel.private, line(12), line(11, ME, { receiver: [role(2)] }), line(12), line(13, 3)));
  const unread = () => [...chat.getChatData(Channel.private).unReadprivate];
  expect(unread()).toEqual([['2', 1]]);
  tell(new ResMyPlayerInfoMsg({ personId: 1n }));
  expect(unread()).toEqual([['2', 1]]);
  // Going to another player and back reloads the history from storage. The lines then stand in
  // order of time, 11 before 12, and count as read.
  tell(new ResMyPlayerInfoMsg({ personId: 2n }), new ResMyPlayerInfoMsg({ personId: 1n }));
  const { privateList, unReadprivate } = chat.getChatData(Channel.private);
  expect([
    privateList
      .get('2')!
      .toArray()
      .map(({ cid }) => cid),
    unReadprivate.size,
  ]).toEqual([[11n, 12n], 0]);
  chat.deletePrivateChat('2');
  // With its only conversation deleted, nothing may stay behind in storage.
  expect(storage.store.getItem(KEY)).toBeFalsy();
});

test('the records of a long conversation bring no line back that it has let go', () => {
  const { chat, tell } = givenChat();
  const { unReadprivate } = chat.getChatData(Channel.private);
  const records = new ResGetChatRecordsMsg({
    chattype: Channel.private,
    chatInfos: lines(11, MAX_PRIVATE_LINES + 5),
  });
  tell(records);
  unReadprivate.clear();
  chat.clearLittleChat();
  // The dropped lines are no longer in the conversation, yet must not count as new when the same
  // records come again.
  tell(records);
  expect([unReadprivate.size, chat.littleChatDates]).toEqual([0, []]);
});

test('the records of more people than are kept end no conversation, nor the one that the player has begun', () => {
  const { chat, tell } = givenChat();
  const { privateList, unReadprivate } = chat.getChatData(Channel.private);
  // Each line has a sender of its own, from 100 on, so there are five more people than
  // conversations are kept.
  const chatInfos = Array.from({ length: MAX_PEERS + 5 }, (_, i) => line(11 + i, 100 + i));
  const records = new ResGetChatRecordsMsg({ chattype: Channel.private, chatInfos });
  tell(records);
  chat.openPrivateChat('7');
  // Copied, because the map itself may change with the next records.
  const peers = [...privateList.keys()];
  unReadprivate.clear();
  tell(records);
  expect([[...privateList.keys()], unReadprivate.size]).toEqual([peers, 0]);
  // A live line from a new person gets its place, but not at the cost of the conversation just
  // opened, which has no lines yet.
  tell(said(Channel.private, line(900, 900)));
  expect([privateList.has('7'), privateList.has('900')]).toEqual([true, true]);
});

test('a conversation that has made room for another has its lines again when the player comes back to it', () => {
  const { chat, tell } = givenChat();
  const { privateList } = chat.getChatData(Channel.private);
  const chatInfos = Array.from({ length: MAX_PEERS + 1 }, (_, i) => line(11 + i, 100 + i));
  // One person too many, so the conversation with 100, the first to write, has to go.
  tell(said(Channel.private, ...chatInfos));
  expect(privateList.has('100')).toBe(false);
  // Opening it again must lift whatever keeps dropped lines out, or the records would leave it
  // empty.
  chat.openPrivateChat('100');
  tell(new ResGetChatRecordsMsg({ chattype: Channel.private, chatInfos }));
  expect(privateList.get('100')?.toArray()).toMatchObject([{ condition: 'line 11' }]);
});

// The first text isn't JSON at all; the second can be parsed, but its line has no sender.
test.each(['{oops', '[{"cidStr":"1","sender":[]}]'])('the broken history %s is thrown away', stored => {
  // Stored before the player is made, since the history is read at the login.
  storage.store.setItem(KEY, stored);
  const { chat } = givenChat();
  expect(chat.getChatData(Channel.private).privateList.size).toBe(0);
  expect(storage.store.getItem(KEY)).toBeFalsy();
});

test('10,000 lines in every channel leave memory and storage bounded', () => {
  const { chat, tell } = givenChat();
  const channels = [Channel.world, Channel.guild, Channel.horn, Channel.system, Channel.private];
  for (let first = 100; first < 10_100; first += 200) {
    for (const channel of channels) {
      tell(
        said(
          channel,
          ...Array.from({ length: 200 }, (_, i) => line(first + i, 2 + Math.floor((first + i) / 100))),
        ),
      );
    }
  }
  for (const { chatList, unRead } of channels.map(channel => chat.getChatData(channel))) {
    expect(chatList.size()).toBeLessThanOrEqual(500);
    expect(unRead.length).toBeLessThanOrEqual(5000);
  }
  const { privateList, unReadprivate } = chat.getChatData(Channel.private);
  expect([privateList.size, unReadprivate.size]).toEqual([MAX_PEERS, MAX_PEERS]);
  // Every conversation kept is also full, so the stored history is exactly at its limit.
  expect(JSON.parse(storage.store.getItem(KEY)!)).toHaveLength(MAX_PEERS * MAX_PRIVATE_LINES);
  expect([chat.hornChatMsgs.length, chat.littleChatDates.length]).toEqual([
    100,
    GlobalConst.maxLittleChatCnt,
  ]);
});

test('a line whose packed record is cut short costs none of the others', () => {
  const { tell, texts } = givenChat();
  // One byte is too short for a red packet. The line must keep its text without the record, and
  // the next line must still arrive.
  tell(said(Channel.guild, line(11, 2, { subtype: ChatSubtype.redPacket, beanBytes: [1] }), line(12)));
  expect(texts(Channel.guild)).toEqual(['line 11', 'line 12']);
});
