/*
 * Checks how the guild's data nodes react to sequences of server messages and events. Apart from
 * the test of GuildInfo, which works on the object alone, the tests set up a player with
 * givenPlayer or givenGods and deliver messages through `tell`. They then look at the state of the
 * nodes, at the requests found by `asked` or at the windows listed in `opened`. Config rows that a
 * case depends on are put in place with `given` before the messages that need them.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { ResAssisGodsInfoMsg } from '../../../protocol/assistGods';
import { encodeBean } from '../../../protocol/beanBytes';
import { ChatInfoBean, ResChatMsg } from '../../../protocol/chat';
import {
  GuildInfo as GuildRecord,
  GuildSimpleInfo,
  ResGuildAloneGuildInfoMsg,
  ResGuildCreateMsg,
  ResGuildGetGuildListMsg,
  ResGuildIdAndNameMsg,
  ResGuildTechInfosMsg,
} from '../../../protocol/guild';
import { ReqGuildBossInfoMsg, ResGuildBossInfoMsg } from '../../../protocol/guildBoss';
import * as help from '../../../protocol/guildHelp';
import * as wire from '../../../protocol/mercenaries';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { GuildSimpleAttributeBean, GuildSimpleBean } from '../../../protocol/roleRecords';
import { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { q_god_debris } from '../../config/godLookTables';
import { q_red_envelopes } from '../../config/guild/guildPkgManager';
import { q_guildtech, q_guildtech_group } from '../../config/guild/guildSkillManager';
import { q_guild_help_config } from '../../config/guild/guildTables';
import { q_sglzone_cfg } from '../../config/zoneTables';
import { GUILD_BOSS_ZONE } from '../copies/copyBossNode';
import { AssistKey } from '../gods/assisGodsDataNode';
import { Channel, ChatSubtype } from '../society/chatChannel';
import { chatLinesOf, HelpStatus } from './guildHelpData';
import { GuildAttribute, GuildInfo } from './guildInfo';
import { PacketStatus } from './guildPackets';
import { MercArea, MercFlag, MercKey } from './mercenary';

/**
 * Stands in the place of a hero's id, and makes a change hold for all lent heroes.
 */
const EVERY_HERO = -1n;

/**
 * The applicant's id travels as text in a key and value pair. Without an applicant the list stays
 * empty, as in the cases where applications are cleared.
 */
const news = (flg: number, gId: bigint, applicant?: string) =>
  new wire.ResApplicantChangeMsg({
    flg,
    gId,
    applicants: applicant ? [new wire.MercDynInfo({ key: MercKey.applicantId, value: applicant })] : [],
  });

/**
 * Here the heroes themselves go, not the applicants, so their applications have to vanish with
 * them.
 */
const gone = (...mgodId: bigint[]) =>
  new wire.ResMercInfoAddDelMsg({ optArea: MercArea.appliedFor, flg: MercFlag.gone, mgodId });

// Keys read applicant_hero: each case starts from 7_1, 8_1 and 7_2. When 7 withdraws from hero 1,
// only 7_1 goes; when he withdraws from all, 7_2 goes as well. The last case names hero 3, which
// was never told, so nothing may be added.
test.each([
  ['one withdraws from one hero', news(MercFlag.gone, 1n, '7'), ['8_1', '7_2']],
  ['one withdraws from all', news(MercFlag.gone, EVERY_HERO, '7'), ['8_1']],
  ['those for one hero are cleared', news(MercFlag.cleared, 1n), ['7_2']],
  ['all are cleared', news(MercFlag.cleared, EVERY_HERO), []],
  ['the heroes are gone', gone(1n, 2n), []],
  ['one comes for an unknown hero', news(MercFlag.added, 3n, '7'), ['7_1', '8_1', '7_2']],
])('applications for lent heroes: %s', (_, change, left) => {
  const { data, tell } = givenGods([]);
  const node = data.guildAssGodsNode;
  const info = [1n, 2n].map(gId => new wire.MercInfo({ gId }));
  tell(new wire.ResClearAllInfoMsg());
  tell(new wire.ResMercInfoAddDelMsg({ optArea: MercArea.appliedFor, flg: MercFlag.added, info }));
  // The change comes last, when all three applications are in place; the heroes had to be told
  // before them, as an application for an unknown hero is ignored.
  tell(news(MercFlag.added, 1n, '7'), news(MercFlag.added, 1n, '8'), news(MercFlag.added, 2n, '7'), change);
  // The node keeps the applications in three places, which must agree in content and in order
  // after any of these changes.
  expect([node.allAppKeys, node.selectKeys, [...node.dicApp.keys()]]).toEqual([left, left, left]);
  expect(node.reqRP).toBe(left.length > 0);
});

// Two challenges are allowed, so one used leaves 1 and two used leave 0. A boss whose time ended a
// second ago, or one with 30 seconds still to wait, gives 0 although both challenges are unused.
test.each([
  ['is open', { stays: 60, waits: 0, used: 1 }, 1],
  ['has gone', { stays: -1, waits: 0, used: 0 }, 0],
  ['must be waited for', { stays: 60, waits: 30, used: 0 }, 0],
  ['was fought twice', { stays: 60, waits: 0, used: 2 }, 0],
])(
  'the challenges of which a red point tells when the guild’s boss %s',
  (_, { stays, waits, used }, count) => {
    const { data, tell } = givenGods([]);
    // Server time is in milliseconds, so 60 seconds add 60,000. Rounding down is needed because
    // BigInt throws on a number with a fraction.
    const after = (seconds: number) => BigInt(Math.floor(GameUtils.ServerTime) + 1000 * seconds);
    const times = { cleanTime: after(stays), allowTimeTick: after(waits) };
    given(q_sglzone_cfg, [{ q_zoneid: GUILD_BOSS_ZONE, q_enter_num: 2 }]);
    tell(new ResGuildBossInfoMsg({ zoneId: GUILD_BOSS_ZONE, challengcnt: used, ...times }));
    expect([data.BossNode.bossTipNum, data.BossNode.getBossRedPoint(GUILD_BOSS_ZONE)]).toEqual([
      count,
      count > 0,
    ]);
  },
);

test('what another member has spent on the guild’s boss is gone, though only the boss’s state tells of it', () => {
  const { data, tell } = givenPlayer();
  const { GuildData: guild } = data;
  // The guild has to be known first: the setter of bossActivity drops the value while there is no
  // guild of his own to hold it.
  tell(new ResGuildCreateMsg({ guildInfo: new GuildRecord({ guildId: 7n, guildBossActivity: 5000 }) }));
  expect(guild.bossActivity).toBe(5000);
  tell(new ResGuildBossInfoMsg({ zoneId: GUILD_BOSS_ZONE, guildBossActivityValue: 2000 }));
  expect(guild.bossActivity).toBe(2000);
});

test('whoever is no longer of a guild isn’t called to its boss', () => {
  const { data, tell } = givenPlayer();
  given(q_sglzone_cfg, [{ q_zoneid: GUILD_BOSS_ZONE, q_enter_num: 2 }]);
  const cleanTime = BigInt(Math.floor(GameUtils.ServerTime) + 60_000);
  tell(new ResGuildBossInfoMsg({ zoneId: GUILD_BOSS_ZONE, cleanTime }));
  expect(data.BossNode.bossTipNum).toBe(2);
  // A message without a guild's id means that he belongs to none. The boss still has a minute left
  // and both challenges are unused, so only the lost guild can bring the count from 2 to 0.
  tell(new ResGuildIdAndNameMsg());
  expect(data.BossNode.bossTipNum).toBe(0);
});

test('who doesn’t know his guild yet may ask to cheer its boss, and ask it for pieces', () => {
  const { data, asked } = givenPlayer();
  given(q_god_debris, [{ q_id: 5, q_troopId: 1 }]);
  given(q_guild_help_config, [{ q_id: 10, q_value: '3' }]);
  expect(data.GuildBossNode.cheerJobLimit).toBe(false);
  // With no guild data the level counts as Infinity, which is below no required level, so the
  // request goes out and the server decides. A default of 0 would be refused here for any level
  // above 0.
  data.GuildNode.ReqAddGuildHelpInfos(5);
  expect(asked(help.ReqAddGuildHelpInfosMsg)).toHaveLength(1);
});

test('whoever is of no guild after a lost connection has no borrowed hero any more', () => {
  const { data, tell } = givenPlayer({ guild: 7n });
  const hero = { key: AssistKey.mercenary, abilitys: [new SglZoneGodElfInfo({ godId: 9n })] };
  tell(new wire.ResMyLentMercMsg({ infos: [new wire.MercInfo({ gId: 9n })] }), new ResAssisGodsInfoMsg(hero));
  // A function, so that both nodes are read afresh after each login.
  const borrowed = () => [!!data.guildAssGodsNode.myLentMerc, !!data.AssisGodsNode.getFightAssisGod(9n, 0)];
  // Logging in again with the same guild must leave the borrowed hero alone; this shows that the
  // loss below comes from the missing guild and not from the login itself.
  tell(new ResMyPlayerInfoMsg({ personId: 1n, guild: 7n }));
  expect(borrowed()).toEqual([true, true]);
  tell(new ResMyPlayerInfoMsg({ personId: 1n }));
  expect(borrowed()).toEqual([false, false]);
});

test('a new day’s challenges of the guild’s boss are asked for', () => {
  const { asked } = givenPlayer();
  // The new day is a local event and not a server message, so it goes through the dispatcher
  // instead of `tell`.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  expect(asked(ReqGuildBossInfoMsg).map(({ qid }) => qid)).toEqual([GUILD_BOSS_ZONE]);
});

// The numbers are places in the `news` array: 0 is the guild's description, 1 the message that he
// has joined. Either may arrive first, and both orders must end in the same state.
test.each([
  ['before', [0, 1]],
  ['after', [1, 0]],
])('a guild that the server describes %s the player has joined it is his own', (_, order) => {
  const { data, tell } = givenPlayer();
  const news = [
    new ResGuildAloneGuildInfoMsg({ guildInfo: new GuildRecord({ guildId: 7n, badgeQid: 3 }) }),
    new ResGuildIdAndNameMsg({ guildId: 7n }),
  ];
  tell(...order.map(place => news[place]));
  // The description has to reach two places, the guild's data and the player's own info, which
  // holds the badge.
  expect([data.GuildData.mGuildData?.guildId, data.CharactorInfo.badgeQid]).toEqual([7n, 3]);
  tell(new ResGuildIdAndNameMsg());
  expect(data.GuildData.mGuildData).toBeUndefined();
});

test('who learns only the name of the guild that he has joined finds the rest in the list of guilds', () => {
  const { data, tell } = givenPlayer();
  // Guild 7 stands second, so taking simply the first of the list would fail; the match has to be
  // made by id.
  const guildList = [6n, 7n].map(
    guildId => new GuildSimpleInfo({ guildId, masterName: `Leader ${guildId}` }),
  );
  tell(new ResGuildIdAndNameMsg({ guildId: 7n }), new ResGuildGetGuildListMsg({ guildList }));
  expect(data.GuildData.mGuildData?.simpleInfo.masterName).toBe('Leader 7');
});

test('the own guild’s record adds to what is known of a guild, that of any server replaces it', () => {
  const attributes = [new GuildSimpleAttributeBean({ type: GuildAttribute.masterVip, value: '4' })];
  // The 9 is ignored, because a GuildSimpleBean brings its own server, 2.
  const guild = new GuildInfo(new GuildSimpleBean({ serverId: 2, attributes }), 9);
  const facts = () => [guild.serverId, guild.masterVip, guild.guildName];
  expect(facts()).toEqual([2, 4, '']);
  // This kind of record has no server of its own, so the 9 counts now. The VIP level of 4
  // survives, since the record says nothing of it.
  guild.setGuildInfo(new GuildSimpleInfo({ guildName: 'Larks' }), 9);
  expect(facts()).toEqual([9, 4, 'Larks']);
  // Even an empty record of this kind clears the dictionary first, so both the 4 and the name are
  // gone.
  guild.setGuildInfo(new GuildSimpleBean());
  expect(facts()).toEqual([0, 0, '']);
});

test('the chat asks once about a request for pieces, and shows how many were given of one that has ended', () => {
  const { data, tell } = givenPlayer();
  const beanBytes = encodeBean(new help.GuildHelpBean({ helpId: 7n, itemNum: 5, nowNum: 2 }));
  const line = new ChatInfoBean({ cid: 1n, subtype: ChatSubtype.guildHelp, beanBytes });
  tell(new ResChatMsg({ chattype: Channel.guild, chatInfos: [line] }));
  const [request] = chatLinesOf([7n]);
  data.GuildNode.ReqGetGuildHelpInfos([7n]);
  // The answer names no request, so the line keeps its count of 2 and stays marked as asked for.
  tell(new help.ResGetGuildHelpInfosMsg());
  expect(request).toMatchObject({ nowNum: 2, reqHelp: true });
  const ended = new help.GuildHelpSimpleBean({ helpId: 7n, status: HelpStatus.closed, nowNum: 3 });
  // This is the first news of request 7: its state is created as open with a count of 3, the count
  // is copied to the chat's line, and only then is the status set to closed.
  tell(new help.ResGetGuildHelpInfosMsg({ helpSimpleInfos: [ended] }));
  expect(request.nowNum).toBe(3);
});

test('how the guild’s requests for pieces stand is known until the player leaves his account', () => {
  const { data, tell } = givenPlayer();
  const { helpData } = data.GuildNode;
  const ended = new help.GuildHelpSimpleBean({ helpId: 7n, status: HelpStatus.closed, nowNum: 3 });
  // A login replaces the guild's data and its skills but leaves helpData alone, as it brings no
  // news of the requests. Only the change of account empties it.
  tell(new help.ResGetGuildHelpInfosMsg({ helpSimpleInfos: [ended] }), new ResMyPlayerInfoMsg());
  expect(helpData.helpDic.get(7n)).toMatchObject({ status: HelpStatus.closed, nowNum: 3 });
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(helpData.helpDic.size).toBe(0);
});

test('a class whose skills aren’t told yet has no red point', () => {
  const { data, tell } = givenPlayer();
  given(q_guildtech_group, [{ q_job: 1, q_tech_order: '1' }]);
  // Skill 1 leads on to row 2 and has no cost, so it can be raised from the start. That leaves the
  // missing news from the server as the only reason for no red point.
  given(q_guildtech, [
    { q_id: 1, q_godJob: 1, q_tech_type: 1, q_next_lv_id: 2 },
    { q_id: 2, q_godJob: 1, q_tech_type: 1, q_lv: 1 },
  ]);
  data.GuildNode._setRPData();
  expect(data.GuildNode.getRPvisible(1)).toBe(false);
  // Even a message without any class counts as news: from then on the default levels are taken as
  // true, and the point shows.
  tell(new ResGuildTechInfosMsg());
  expect(data.GuildNode.getRPvisible(1)).toBe(true);
});

test('a red packet that others have emptied since it was offered shows who has grabbed it', () => {
  const { data, tell, opened, asked } = givenPlayer({ guild: 7n });
  given(q_red_envelopes, [{ q_id: 1, q_num: 1 }]);
  const packet = (status: number, ...receivers: help.ReceiverBean[]) =>
    new help.GuildRedPacketBean({ redId: 1n, modelId: 1, status, receivers });
  // This object is kept and handed over below in its old, open state, as a window would do that
  // was drawn before the packet was emptied.
  const offered = packet(PacketStatus.open);
  tell(new help.ResGuildRedPacketMsg({ guildRedPackets: [offered] }));
  const emptied = packet(PacketStatus.emptied, new help.ReceiverBean());
  tell(new help.ResGuildRedPacketMsg({ guildRedPackets: [emptied] }));
  data.GuildNode.ReqGuildRedReceive(offered);
  // The node must go by the newest state of packet 1 and not by the object passed in: nothing is
  // requested, and the result is shown at once.
  expect(asked(help.ReqGuildRedReceiveMsg)).toEqual([]);
  expect(opened).toEqual([['showGuildPkgResult', 1n, false, false]]);
});

test('of two red packets that are tapped on a slow line the last one is shown', () => {
  const { data, tell, opened } = givenPlayer();
  // Both taps come before either answer. The answer for packet 1 then arrives when 2 is already
  // wanted, and must open nothing.
  for (const redId of [1n, 2n]) data.GuildNode.GrabRedPkg(redId);
  for (const redId of [1n, 2n])
    tell(new help.ResGuildRedClickMsg({ guildRedPacket: new help.GuildRedPacketBean({ redId }) }));
  expect(opened).toEqual([['showGuildPkgResult', 2n, false, false]]);
});
