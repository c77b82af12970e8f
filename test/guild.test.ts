/*
 * Plays the guild's screens in a headless client: a story logs in with an account, taps as a
 * player would, and then checks the client's data, the shown text or the requests that went out.
 * `outside` is the world beyond the client: its `delay`, `isLate` and `isDead` slow down, hold
 * back or cut off answers, and through its `world` the server speaks unasked. `orders.deliver`
 * hands a message to the client directly. Stories that raise `delay` set it back to 1 themselves,
 * as later steps count on quick answers. The last two tests call plain functions and need no
 * player.
 */
import { expect, test, vi } from 'vitest';
import { membership } from '../sandbox/game/guild/guilds';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { fights } from '../src/core/fights';
import { hostPage } from '../src/core/hostPage';
import { orders } from '../src/core/orders';
import { UI3DScene } from '../src/d3/ui/ui3DScene';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { GOLD } from '../src/data/config/currencies';
import { q_god_debris } from '../src/data/config/godLookTables';
import { GuildConfigManager, GuildJob } from '../src/data/config/guild/guildRights';
import { q_guildtech, q_guildtech_group } from '../src/data/config/guild/guildSkillManager';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { GUILD_BOSS_ZONE } from '../src/data/nodes/copies/copyBossNode';
import { GuildRedPoint } from '../src/data/nodes/guild/guildDataModel';
import { TechOpt } from '../src/data/nodes/guild/guildDataNode';
import { listUnsent } from '../src/data/nodes/guild/unsentPackets';
import { Channel } from '../src/data/nodes/society/chatChannel';
import { RoleInfo } from '../src/data/nodes/society/roleInfo';
import { OpeningType } from '../src/data/troops/selectGodParam';
import { TroopGroup, TroopIndex } from '../src/data/troops/troopIndex';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { TEAM_MY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { GuildBossFight } from '../src/fight/modes/guildBossFight';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang, langList } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { stage } from '../src/platform/node';
import { TextInput } from '../src/platform/text/textInput';
import { ChatInfoBean, ResGetChatRecordsMsg } from '../src/protocol/chat';
import type { GodPictorialInfo } from '../src/protocol/godRecords';
import {
  ReqChangeGuildBadgeMsg,
  ReqGodJobGuildTechOptMsg,
  ReqGuildAutoArgeeApplyMsg,
  ReqGuildGetBoxMsg,
  ResChangeGuildBadgeMsg,
  ResGuildAloneGuildInfoMsg,
  ResGuildGetGuildListMsg,
  ResGuildIdAndNameMsg,
  ResGuildTechResetCostMsg,
} from '../src/protocol/guild';
import {
  type GuildHelpBean,
  GuildHelpSimpleBean,
  NoSendRedPacketBean,
  ReqAddGuildHelpInfosMsg,
  ResGuildHelpNumChangeMsg,
} from '../src/protocol/guildHelp';
import { ReqEditGodTroopMsg, ResEditGodTroopMsg } from '../src/protocol/troops';
import type { GuildView } from '../src/ui/features/guild/parts';
import { neighbours } from '../src/ui/framework/neighbours';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { backPageMain } from '../src/ui/framework/utils/uiNav';
import { outside, type Player, play } from './headless';
import { payingShell } from './payingShell';
import { shownNodes } from './shownNodes';

/**
 * Looked up anew at each call, so that it follows joining and leaving; undefined for a player
 * without a guild.
 */
const guild = () => services.data.GuildData.mGuildData?.simpleInfo;
const held = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);

/**
 * Waits for each target to appear before it taps, and half a second afterwards, so one list of
 * taps can lead through several windows. A target may be a shown text such as `Accept all` or the
 * name of a node such as `QD`.
 */
async function tapAll(player: Player, ...taps: string[]) {
  for (const what of taps) {
    await player.until(() => player.find(what), what);
    await player.tap(what);
    await player.wait(500);
  }
}

/** Into the frontmost box. */
function write(words: string) {
  // The last text box in the order of the stage is the one in front. It is emptied first, so that
  // a text already in it, such as the present notice, does not mix with the new words.
  const field = shownNodes(stage).findLast(node => node instanceof TextInput)!;
  field.text = '';
  field.type(words);
  field.blur();
}

/**
 * The home counts as loaded once a packet can be opened, so this suits only accounts whose guild
 * has a packet waiting for them.
 */
async function home(account: string): Promise<Player> {
  const player = await play({ account });
  await tapAll(player, 'Guild');
  await player.until(() => player.find('Tap to open'), 'the guild’s home');
  await player.wait(1000);
  return player;
}

test('a leader accepts applicants and raises the guild; as a member he may only leave, and joins another', async () => {
  const player = await home('veteran');
  await tapAll(player, 'Members', 'Applicants', 'Accept all');
  // The guild's record holds a count and the list of members is kept apart from it; accepting
  // applicants must change both.
  expect([guild()?.memberNum, services.data.GuildData.members.length]).toEqual([10, 10]);
  closeDialogByType(DialogWindowType.GuildApplyDlg);
  await tapAll(player, 'n16', 'QD');
  expect(guild()).toMatchObject({ guildLevel: 5, guildMoney: 6000 });
  expect(player.find('Leave')).toBeFalsy();

  await player.press('Guild job: member');
  await player.wait(300);
  // Filtering the titles, instead of checking them one by one, makes a failure name the buttons
  // that were left.
  expect(['Settings', 'Rename', 'Recruit', 'Applicants'].filter(title => player.find(title))).toEqual([]);
  await tapAll(player, 'Leave', 'QD', 'Red Fox', 'Apply');
  expect(guild()?.guildName).toBe('Red Fox');
});

test('who leaves is warned of the wait for the next guild, however late the server tells of it', async () => {
  const player = await play({ account: 'veteranWhoLeavesAgain' });
  membership(player.record).entered = 2;
  await player.press('Guild job: member');
  openPage(PageUIType.guild, 1);
  await player.until(() => services.data.GuildData.members.length, 'the members');
  // Set after the members have come, so that the first opening is quick and only what is asked
  // from here on arrives late.
  outside.delay = 40;
  openPage(PageUIType.guild, 0);
  await tapAll(player, 'Members', 'Leave');
  // While the answer is under way the question must not show text 98 as if no wait were known.
  // Text 95 has to come by itself, without a further tap.
  expect(player.text()).not.toContain(lang('98'));
  await player.until(() => player.text().includes(lang('95')), 'the warning');
  outside.delay = 1;
});

test('the window of the guild offers nothing before the server has told of the guild', async () => {
  // Holds back just these two answers; the others still arrive, so the window can open without
  // knowing the guild. After `release`, `tapAll` waits for the button, which proves that the
  // window catches up by itself.
  outside.isLate = id => [ResGuildAloneGuildInfoMsg, ResGuildGetGuildListMsg].some(type => type.id === id);
  const player = await play({ account: 'veteranWhoIsEarly' });
  await tapAll(player, 'Guild', 'Members');
  expect(player.find('Settings')).toBeUndefined();
  outside.release();
  await tapAll(player, 'Settings');
});

test('a new member is welcomed with the button of the notice', async () => {
  const player = await home('veteranWhoWelcomes');
  await tapAll(player, 'Members', 'Applicants', 'Accept all');
  // The windows are closed first, because the chat panel belongs to the main page beneath them.
  closeAll();
  neighbours.mainPage?.showChatPanel({ show: true, channel: Channel.guild });
  await player.wait(600);
  await tapAll(player, 'Welcome!');
  await player.until(() => player.text().includes('Welcome among us, '), 'the welcome');
});

test('a member pays a tribute, opens a box, grabs and sends packets, asks for pieces and gives some', async () => {
  const player = await home('veteran2');
  const { GuildNode, GuildData } = services.data;
  // The first request for help in the guild's channel. The same object is read again after the
  // gift, so the client has to update this record in place.
  const [help] = services.data.ChatNode.getChatData(
    Channel.guild,
  ).subData.values() as Iterable<GuildHelpBean>;
  const { q_needDebrisNum: need } = q_god_debris.get(help.itemId)!;
  // Fills the pieces up to a multiple of what a hero costs: with a need of 50 and 20 held, 30 are
  // added. With 100 held another 50 come, so the amount is never 0. Giving one piece then breaks a
  // full set, which is why the warning `givesHeroAway` is expected below.
  await player.receive(`${help.itemId},${need - (held(help.itemId) % need)}`);
  const pieces = held(help.itemId);
  await tapAll(player, 'Give');
  expect(player.text()).toContain(`${lang('hcNeedTxt2', need)} · ${lang('106305', pieces)}`);
  await tapAll(player, 'sure');
  expect(player.text()).toContain(lang('givesHeroAway'));
  await tapAll(player, lang('sure'));
  expect([held(help.itemId), help.nowNum]).toEqual([pieces - 1, 1]);

  await tapAll(player, 'Tap to open', 'hint');
  // Opening the packet must also take it off the list of those that can be opened, and the button
  // must go once the result is closed.
  expect(GuildNode.canGetPkgs).toEqual([]);
  expect(player.text()).toContain('Emptied in');
  closeDialogByType(DialogWindowType.GuildPkgResult);
  await player.wait(500);
  expect(player.text()).not.toContain('Tap to open');

  await tapAll(player, 'Tribute', 'gx_bt', 'OK', 'box1', 'Tap anywhere to go on');
  expect([GuildData.waterMids.length, GuildData.doneRewardList]).toEqual([1, [1]]);
  closeDialogByType(DialogWindowType.GuildTreeDialog);

  await tapAll(player, 'Red packets', 'Earned', 'Send');
  expect(GuildNode.canGetPkgs).toHaveLength(1);
  await tapAll(player, 'Red packets');
  // The shell that can pay is there for this purchase alone. `hostPage` is shared by the tests, so
  // it is cleared right after the tap.
  hostPage.native = payingShell();
  await tapAll(player, 'Send for $4.99');
  hostPage.native = undefined;
  await player.until(() => GuildNode.GetSendCount(2), 'the paid packet');
  await player.see('New VIP level');
  // The purchase also raises the VIP level, and its window would lie over the buttons that are
  // tapped next.
  closeDialogByType(DialogWindowType.VIPLevelUpTip);
  await player.wait(500);

  await tapAll(player, 'Tap anywhere to go on', 'Pieces', 'sure', 'sure');
  expect(GuildNode.helpData.helpCd).toBeGreaterThan(0);
});

test('no more pieces are given than are still needed, though others were quicker', async () => {
  const player = await home('veteranWhoGivesMany');
  const [help] = services.data.ChatNode.getChatData(
    Channel.guild,
  ).subData.values() as Iterable<GuildHelpBean>;
  await player.receive(`${help.itemId},5`);
  const pieces = held(help.itemId);
  await tapAll(player, 'Give', 'Add', 'Add', 'Add');
  // Others have given all but two: of 10 pieces wanted, 8 are there. The message goes to the
  // client alone, so it is the client that must cut the gift, raised by three taps on `Add`, down
  // to two.
  const news = new GuildHelpSimpleBean({ helpId: help.helpId, nowNum: help.itemNum - 2 });
  orders.deliver(new ResGuildHelpNumChangeMsg({ helpSimpleInfos: [news] }));
  await tapAll(player, 'sure');
  expect(held(help.itemId)).toBe(pieces - 2);
});

test('skills rise in turn and are reset; heroes are lent, borrowed and returned', async () => {
  const player = await home('veteran3');
  const { GuildNode, guildAssGodsNode: lending, AssisGodsNode } = services.data;
  // The levels of the skills of type 1, in the order in which the node holds them.
  const levels = () => [...GuildNode.getTypeMids(1).values()].map(id => q_guildtech.get(id)?.q_lv);
  await tapAll(player, 'Skills', 'Learn');
  expect(levels()).toEqual([4, 4, 4, 3, 3]);

  // Watches the effect that celebrates a learned skill. After a new login the server tells the
  // same skills again, and these must not be taken for new ones.
  const celebrate = vi.spyOn(UI3DScene.prototype, 'loadEffectWithin');
  player.loseConnection();
  // The loss of the old knowledge is awaited first; otherwise the next wait would end at once on
  // the skills known before the login.
  await player.until(() => !GuildNode.knowsTechs, 'the login');
  await player.until(() => GuildNode.knowsTechs, 'the skills');
  expect(celebrate).not.toHaveBeenCalled();
  celebrate.mockRestore();
  await player.wait(1000);
  await tapAll(player, 'Reset');
  const price = services.data.GuildNode.ReSetCost;
  const resets = () =>
    player.sent(ReqGodJobGuildTechOptMsg).filter(({ optFlag }) => optFlag === TechOpt.reset).length;
  // Nobody pays a higher price than he was told.
  for (const cost of [price + 1, price + 2]) {
    // The price rises while the question is open, and the tap on `QD` must then send no request.
    // It rises twice: with 100 at first, he is told 101 and then 102, and the tap after each only
    // makes him read anew. The tap that follows the loop meets an unchanged price and pays.
    outside.world.tell(player.record, new ResGuildTechResetCostMsg({ cost }));
    await player.wait(200);
    await tapAll(player, 'QD');
  }
  expect(resets()).toBe(0);
  // Nor twice, though he has asked again before the answer came.
  outside.delay = 60;
  // The second `Reset` falls between the request and its answer. The window that it may open must
  // be gone when the answer has come, and just one request may have been sent.
  await tapAll(player, 'QD', 'Reset');
  outside.delay = 1;
  await tapAll(player, 'Tap anywhere to go on');
  expect(services.uiSystem.hasDialogOpening()).toBe(false);
  expect(resets()).toBe(1);
  expect(levels()).toEqual([0, 0, 0, 0, 0]);

  await tapAll(player, 'Helpers', 'My heroes', 'Request', 'n5');
  // The accepted request leaves the list of those who ask, and the hero joins those who are lent
  // out.
  expect([lending.myReqPlayers.length, lending.myOutGods.length]).toEqual([0, 1]);
  closeDialogByType(DialogWindowType.GuildAssGodMgrDlg);
  openDialog(DialogWindowType.GuildAssGodDlg, lending.infos.at(-1)!);
  await tapAll(player, 'Request');
  await player.until(() => lending.myLentMerc, 'the borrowed hero');
  closeDialogByType(DialogWindowType.GuildAssGodDlg);
  // Kept apart, because `myLentMerc` is undefined once the hero is returned and the last check
  // still needs his id.
  const { gId } = lending.myLentMerc!;
  // A borrowed hero is held in `AssisGodsNode` under a key of his own, apart from the player's
  // heroes.
  expect(AssisGodsNode.getAssisGodPictorialInfo(gId)?.assKey).toBe('GUILD_MERC');
  await tapAll(player, 'helper', lang('107164'), 'QD');
  expect([lending.myLentMerc, AssisGodsNode.getAssisGodPictorialInfo(gId)]).toEqual([undefined, undefined]);
});

test('who lacks the gold for a skill buys it over the page, and learns at once', async () => {
  const player = await home('veteranWithoutGold');
  // Leaves exactly 100 gold whatever the account began with: for 5000 held, the amount received is
  // -4900.
  await player.receive(`${GOLD},${100 - services.data.CharactorInfo.gold}`);
  // Looks for the red point among the nodes beside the button, so the skills must be on show when
  // this is called.
  const isMarked = () => shownNodes(player.find('Learn')!.parent!).some(({ name }) => name === 'rp');
  await tapAll(player, 'Skills');
  expect(isMarked()).toBe(false);
  await tapAll(player, '+', 'Buy');
  closeDialogByType(DialogWindowType.GoldExchangeWindow);
  // The gold is bought in a window over the page, and the page beneath has to notice it without
  // being opened again.
  await player.until(isMarked, 'the red point');
  // Called for its effect: requests sent up to here are left out of the count below.
  player.sent(ReqGodJobGuildTechOptMsg);
  await tapAll(player, 'Learn');
  expect(player.sent(ReqGodJobGuildTechOptMsg)).toHaveLength(1);
});

test('a leader saves the settings, gives a job, expels a member and talks to the guild', async () => {
  const player = await home('veteran4');
  const { GuildData } = services.data;
  write('Good morning');
  await tapAll(player, 'Send', 'Chat');
  write('From the panel');
  await tapAll(player, 'Send');
  const said = services.data.ChatNode.getChatData(Channel.guild).chatList.toArray();
  // One line was written on the guild's page and one in the chat panel; both must reach the same
  // channel, in this order.
  expect(said.slice(-2).map(line => line.condition)).toEqual(['Good morning', 'From the panel']);
  expect(player.text()).toContain('From the panel');
  neighbours.mainPage?.showChatPanel({ show: false });
  await player.wait(600);

  await tapAll(player, 'Members', 'Settings');
  write('Boss at eight');
  await tapAll(player, 'Take everybody');
  // Row 0 is the badge with the id 1, which the guild bears after saving.
  await player.tap((player.find('medal_list') as List).rowOf(0)!);
  await tapAll(player, 'Save');
  expect(GuildData.mGuildData).toMatchObject({ guildBulletin: 'Boss at eight', autoGuildAgreeAdd: 1 });

  expect(guild()?.badgeQid).toBe(1);

  await tapAll(player, 'Settings');
  // Called to leave out the change of badge that was requested above.
  player.sent(ReqChangeGuildBadgeMsg);
  const { guildId } = guild()!;
  // Another member changes the badge while the settings are open. Saving a new notice must not
  // send the badge that the window showed when it was opened, since that would undo his choice.
  const byAnother = new ResChangeGuildBadgeMsg({ guildId, badgeQid: 3 });
  orders.deliver(byAnother);
  write('Boss at nine');
  await tapAll(player, 'Save');
  expect(GuildData.mGuildData?.guildBulletin).toBe('Boss at nine');
  expect(player.sent(ReqChangeGuildBadgeMsg)).toEqual([]);

  const members = () => GuildData.members.map(({ role }) => new RoleInfo(role));
  // Undefined for a name that is no longer among the members, which is how the expulsion is
  // checked.
  const jobOf = (name: string) => members().find(role => role.name === name)?.guildJob;
  // Both names are picked before anything changes, because the first man would no longer pass this
  // filter once he is appointed.
  const [risen, expelled] = members()
    .filter(role => role.guildJob === GuildJob.member)
    .map(role => role.name);
  await tapAll(player, risen, 'Change job', 'Appoint', 'QD');
  expect(jobOf(risen)).toBe(GuildJob.elite);
  await tapAll(player, expelled, 'Expel', 'OK');
  expect([jobOf(expelled), guild()?.memberNum]).toEqual([undefined, 6]);
});

test('a leader who changes his mind before the server has answered has what he chose last', async () => {
  const player = await home('veteranWithSecondThoughts');
  const [takesAll, decides] = langList('509');
  await tapAll(player, 'Members');
  outside.delay = 100;
  // The settings are opened a second time while the first `Save` is unanswered. Compared with only
  // what the server has confirmed, the second choice could look like no change and be left out; so
  // both must go out, 1 and then 0.
  await tapAll(player, 'Settings', takesAll, 'Save', 'Settings', decides, 'Save');
  outside.delay = 1;
  const saved = player.sent(ReqGuildAutoArgeeApplyMsg).map(({ autoArgeeAddGuild }) => autoArgeeAddGuild);
  expect(saved).toEqual([1, 0]);
});

test('the light of a new skill shines over no skill of another class', async () => {
  const player = await home('veteranWhoLearnsInPassing');
  await tapAll(player, 'Skills');
  // The effect is replaced by nothing, so that the test itself decides when it has finished
  // loading.
  const lights = vi.spyOn(UI3DScene.prototype, 'loadEffectWithin').mockImplementation(() => {});
  await tapAll(player, 'Learn');
  // The fourth argument of the first call is what runs once the light is loaded.
  const [[, , , onLoaded]] = lights.mock.calls;
  lights.mockRestore();
  // The player turns to the second class before the light is there. A light that comes too late
  // has to be destroyed, as the skill it was meant for is no longer shown.
  await tapAll(player, q_guildtech_group.values()[1].q_class);
  const light = { destroy: vi.fn() };
  onLoaded?.(light as never);
  expect(light.destroy).toHaveBeenCalled();
});

test('who is expelled finds himself before the list of guilds, whichever tab and windows were open', async () => {
  const player = await home('veteranExpelled');
  // Another tab, a tab within it and two windows are opened on purpose, so that the expulsion has
  // to clear away more than one thing.
  openPage(PageUIType.guild, 3);
  await tapAll(player, 'My heroes');
  openDialog(DialogWindowType.CreatGuildDlg, 1);
  openDialog(DialogWindowType.GuildApplyDlg);
  await player.see('Applicants');
  await player.press('Be expelled from the guild');
  const isFree = () => !services.uiSystem.hasDialogOpening();
  await player.until(isFree, 'no window');
  await player.see('Found a guild');

  // The opposite case: the window for founding a guild is right for a player without one, and must
  // close as soon as a guild has taken him.
  openDialog(DialogWindowType.CreatGuildDlg);
  await player.until(() => !isFree(), 'the question for a name');
  outside.world.tellAll(new ResGuildIdAndNameMsg({ guildId: 1n, guildName: 'The Owls' }));
  await player.until(isFree, 'no window for whom a guild has taken');
});

test('a red packet that is opened while the connection breaks no longer asks for a tap', async () => {
  const player = await home('veteranOpensUnheard');
  await tapAll(player, 'Tap to open');
  // The client never hears that the packet was opened, so it has to learn from the new login that
  // nothing is left to tap.
  await player.loseAnswerTo('hint');
  await player.settle();
  expect(services.uiSystem.hasDialogOpening(DialogWindowType.RedPkgTipDialog)).toBe(false);
});

test('who is expelled while the connection is lost can no longer pay for a packet to the guild', async () => {
  const player = await home('veteranExpelledUnheard');
  openDialog(DialogWindowType.GuildRedPkg);
  await player.until(() => services.uiSystem.hasDialogOpening(), 'the packets');
  // The line is dead during the expulsion, so the client is not told. That is why the window is
  // still open after the connection is lost, and why only the new login, for which up to 30
  // seconds are allowed, can close it.
  outside.isDead = true;
  await player.press('Be expelled from the guild');
  player.loseConnection();
  outside.isDead = false;
  expect(services.uiSystem.hasDialogOpening()).toBe(true);
  await player.until(() => !services.uiSystem.hasDialogOpening(), 'no window', 30_000);
});

test('a lost connection takes nothing from the home and the tributes that are open', async () => {
  const player = await home('veteran5');
  await tapAll(player, 'Tribute', 'gx_bt', 'OK');
  // The lengths of three lists that a new login fills again: tributes paid, applicants and packets
  // not yet sent.
  const known = () => {
    const { GuildData, GuildNode } = services.data;
    const { waterMids, ApplyList } = GuildData;
    return [waterMids, ApplyList, GuildNode.noSendReds].map(list => list.length);
  };
  expect(known()).toEqual([1, 3, 2]);
  player.loseConnection();
  // Waits until the tributes are empty, the sign that the login has cleared the data. Without this
  // the last check could pass on the old lists.
  await player.until(() => !known()[0], 'the new login');
  await player.wait(1000);
  expect(known()).toEqual([1, 3, 2]);
});

test('who has asked for pieces is done with it, though the answer was lost', async () => {
  const player = await home('veteranWhoAsksForPieces');
  await tapAll(player, 'Pieces', 'sure');
  // As no answer arrives, the window may close only after the client has logged in again, hence
  // the long limit.
  await player.loseAnswerTo('sure');
  await player.until(() => !services.uiSystem.hasDialogOpening(), 'no window', 30_000);
});

test('who asks for pieces of another hero before the answer asks once', async () => {
  const player = await home('veteranWhoWantsAllPieces');
  await tapAll(player, 'Pieces', 'sure');
  outside.delay = 60;
  await tapAll(player, 'sure');
  // The second hero of the list is chosen while the request for the first is still unanswered.
  // Confirming him must send nothing more.
  await player.tap((player.find('items') as List).children[1]);
  await tapAll(player, 'sure', 'sure');
  outside.delay = 1;
  await player.until(() => !services.uiSystem.hasDialogOpening(), 'no window');
  expect(player.sent(ReqAddGuildHelpInfosMsg)).toHaveLength(1);
});

test('older lines of the guild’s talk come above those that the player reads', async () => {
  const player = await home('veteran6');
  const deliver = (first: number, last: number) => {
    const chatInfos = Array.from({ length: last - first + 1 }, (_, i) => first + i).map(
      time => new ChatInfoBean({ cid: BigInt(time), time, condition: `line ${time}` }),
    );
    const page = new ResGetChatRecordsMsg({ chattype: Channel.guild, chatInfos });
    orders.deliver(page);
    return player.wait(300);
  };
  const read = () => player.text().match(/line \d+/g);
  await deliver(51, 80);
  (player.find('n2') as List).scrollPane.scrollToStart();
  await player.wait(300);
  expect(read()?.[0]).toBe('line 51');
  await deliver(1, 50);
  expect(read()?.[0]).toBe('line 51');
});

test('a guild is founded for diamonds, once, and dissolved by its only member', async () => {
  const player = await home('veteran5');
  const diamonds = services.data.CharactorInfo.diamond;
  await tapAll(player, 'Red packets');
  // He is expelled with the window of packets open, and its offer to pay for the guild must go
  // before he founds another.
  await player.press('Be expelled from the guild');
  await player.until(() => !player.text().includes('Send for'), 'the end of paying for the guild');
  await tapAll(player, 'Found a guild');
  write('Tea Club');
  await tapAll(player, 'cost_bt');
  // A refused name costs nothing: there is still no guild, and the diamonds are the same.
  expect([guild(), services.data.CharactorInfo.diamond]).toEqual([undefined, diamonds]);

  write('Larks');
  await tapAll(player, 'cost_bt', 'Members');
  expect([guild()?.guildName, services.data.GuildData.job]).toEqual(['Larks', GuildJob.leader]);
  expect(services.data.CharactorInfo.diamond).toBe(
    diamonds - GuildConfigManager.Instance.number('CREATE_NEED_DIAMOND'),
  );

  // On a slow line he thinks of a better name, and pays for the first only.
  const { diamond } = services.data.CharactorInfo;
  await tapAll(player, 'Rename');
  outside.delay = 20;
  for (const name of ['Owls', 'Wrens']) {
    write(name);
    await player.tap('cost_bt');
    await player.wait(500);
  }
  outside.delay = 1;
  await player.wait(3000);
  expect([guild()?.guildName, diamond - services.data.CharactorInfo.diamond]).toEqual([
    'Owls',
    GuildConfigManager.Instance.number('CHANGE_GUILD_NAME_NEED_DIAMOND'),
  ]);
  await tapAll(player, 'n13', 'QD');
  expect(guild()).toBeUndefined();
  // Who has just dissolved a guild reads on the button how long he must wait, in a form such as
  // `Found a guild(1:05:09)`.
  expect(player.text()).toMatch(/Found a guild\(\d+:\d\d:\d\d\)/);
});

test('a borrowed hero fights in the lair, which uses up an entry, and never counts as the player’s own', async () => {
  const player = await home('veteran6');
  const { guildAssGodsNode: lending, GodData } = services.data;
  await tapAll(player, 'Helpers');
  openDialog(DialogWindowType.GuildAssGodDlg, lending.infos.at(-1)!);
  await tapAll(player, 'Request');
  await player.until(() => lending.myLentMerc && fights.handler, 'the borrowed hero');
  closeDialogByType(DialogWindowType.GuildAssGodDlg);
  const { gId } = lending.myLentMerc!;
  // Counted before the fight, as the check below expects exactly one entry less.
  const entries = lending.GetLeftEnterCnt(GUILD_BOSS_ZONE);

  await player.press('The lair opens');
  openPage(PageUIType.guild, 1, { args: 1 });
  await tapAll(player, 'attack');
  const heroes = shownNodes(stage).findLast(node => node.name === 'gods') as List;
  // Scrolls to the hero first, since `rowOf` may have no row for one who is out of view.
  const tapHero = async (index: number) => {
    heroes.scrollTo(index);
    await player.wait(300);
    await player.tap(heroes.rowOf(index)!);
    await player.wait(600);
  };
  const listed = heroes.items as readonly GodPictorialInfo[];
  // Hero 1 is tapped out of the full troop to make room, and the borrowed one takes his place.
  await tapHero(listed.findIndex(god => god.godId === 1n));
  await tapHero(listed.findIndex(god => god.godId === gId));
  await tapAll(player, 'fight');
  await player.until(() => (GameCenter.tempFight as GuildBossFight | null)?.m_boss, 'the boss');
  expect(GameCenter.tempFight?.fightersOf(TEAM_MY).map(god => god.getFightData().tsLongID)).toContain(gId);
  // The entry is used up when the fight begins, not when its result is shown.
  expect(lending.GetLeftEnterCnt(GUILD_BOSS_ZONE)).toBe(entries - 1);
  await player.until(() => player.find('sureBtn'), 'the result', 200_000);
  expect(GodData.getGodInfo(gId)).toBeFalsy();

  openDialog(DialogWindowType.GuildAssGodRevDlg);
  await player.see(lang('107164'));
  await player.tap(lang('107164'));
  await player.wait(500);
  expect(player.text()).toContain('you would have to apply anew');
  // The hero is returned but the answer is lost, so the client learns of it by the new login,
  // which must also close this window.
  await player.loseAnswerTo(lang('107164'));
  await player.until(() => !lending.myLentMerc, 'the login');
  await player.wait(500);
  expect(services.uiSystem.hasDialogOpening(DialogWindowType.GuildAssGodRevDlg)).toBe(false);
  // The place of the returned hero stays empty as `0n`, and the others keep theirs; hero 1, who
  // made room for him, does not come back by himself.
  expect(services.data.WarTeamData.getWarTeam(TroopGroup.unknownBoss[0])).toEqual([0n, 2n, 3n, 4n, 5n]);
});

test('a borrowed hero fights monsters only, and the player reads in which troops he is missed', async () => {
  const player = await home('veteranWhoBorrows');
  const { guildAssGodsNode: lending, WarTeamData, GodData } = services.data;
  await tapAll(player, 'Helpers');
  openDialog(DialogWindowType.GuildAssGodDlg, lending.infos.at(-1)!);
  await tapAll(player, 'Request');
  await player.until(() => lending.myLentMerc, 'the borrowed hero');
  closeAll();
  const { gId } = lending.myLentMerc!;
  const [campaign] = TroopGroup.hookBoss;
  const { arenaAttack } = TroopIndex;

  WarTeamMsg.Instance.sendEditGodTeam(campaign, [gId, 2n, 3n, 4n, 5n]);
  // The troop of the arena is emptied, so that its window has to fill the five places itself. Each
  // id must then be found among the player's own heroes, which the borrowed one is not.
  WarTeamMsg.Instance.sendEditGodTeam(arenaAttack, [0n, 0n, 0n, 0n, 0n]);
  await player.wait(300);
  services.data.arenaSeasonNode.showFightWindow();
  await player.until(() => WarTeamData.getWarTeam(arenaAttack)[4], 'the troop of the arena');
  expect(WarTeamData.getWarTeam(arenaAttack).map(id => !!GodData.getGodPicInfo(id))).toEqual(
    Array(5).fill(true),
  );
  WarTeamMsg.Instance.sendEditGodTeam(arenaAttack, [gId, 2n, 3n, 4n, 5n]);
  await player.wait(300);
  // The borrowed hero is replaced by `0n`, and the other four are not moved up.
  expect(WarTeamData.getWarTeam(arenaAttack)).toEqual([0n, 2n, 3n, 4n, 5n]);
  closeAll();

  // As another server may have stored it.
  outside.world.tell(
    player.record,
    new ResEditGodTroopMsg({ index: arenaAttack, godIds: [gId, 2n, 3n, 4n, 5n] }),
  );
  const formation = { zoneModelId: CopyTypeName.copyAthletics, troopIndex: arenaAttack };
  WarTeamMsg.Instance.OpenSelectGodPage(formation, null, () => {}, OpeningType.save);
  await player.see(lang('troopNoBorrowed'));
  expect((player.find('gods') as List).items).not.toContainEqual(expect.objectContaining({ godId: gId }));
  await tapAll(player, 'fight');
  // Even from a stored troop that contains him, the order goes out with his place empty.
  expect(player.sent(ReqEditGodTroopMsg).at(-1)?.godIds).toEqual([0n, 2n, 3n, 4n, 5n]);

  closeAll();
  lending.ReqReturnMerc(gId);
  backPageMain();
  // The full stop right after `Campaign` matters: no further troop is named, for the arena had
  // already lost him before he was returned.
  await player.until(() => player.text().includes('an empty place in your troops: Campaign.'), 'the news');
});

test('who may not pay all tributes reads so before the first, and of the last one that it must wait', async () => {
  const player = await home('veteranWhoPaysTributes');
  const isMarked = () => services.data.GuildData.hasWaterRp;
  // How many things the red point of the tributes stands for, not just whether it shows.
  const calls = () => services.data.RPData.getData().get(GuildRedPoint.tribute);
  // Only the tribute in gold calls to him, and later the boxes that he has earned.
  expect([isMarked(), calls()]).toEqual([true, 1]);
  await tapAll(player, 'Tribute');
  expect(player.text()).toContain('Choose 2 of 3.');
  const tributes = (player.find('list') as List).children as GuildView<'GongXian'>[];
  for (const row of [0, 1]) {
    await player.tap(tributes[row].m_gx_bt);
    await player.wait(700);
    // Not each tribute asks for a confirmation, so `OK` is tapped only where it is offered.
    if (player.find('OK')) await player.tap('OK');
    await player.until(() => services.data.GuildData.waterMids.length > row, 'the payment');
    await player.wait(1500);
    // After the first tribute one earned box calls to him, and after the second two do.
    expect(calls()).toBe(row + 1);
  }
  await tapAll(player, 'Tomorrow');
  expect(player.text()).toContain('You have paid 2 tributes today.');
  // The boxes whose need the guild's activity has reached are opened by plain requests, since the
  // red point goes out only when none is left to fetch.
  for (const { id, need } of GuildConfigManager.Instance.activityBoxes)
    if (guild()!.guildActivityValue >= need)
      MsgDispatcher.Instance.sendNetData(new ReqGuildGetBoxMsg({ boxId: id }));
  await player.until(() => !isMarked(), 'the end of the red point');
});

test('a new day begins without activity, and with all its tributes', async () => {
  const player = await home('veteranOverMidnight');
  const { GuildData } = services.data;
  await tapAll(player, 'Tribute', 'gx_bt', 'OK');
  closeDialogByType(DialogWindowType.GuildTreeDialog);
  const known = () => [GuildData.waterMids.length > 0, !!guild()?.guildActivityValue];
  // Both must be true before midnight, or the wait for the new day would end at once.
  expect(known()).toEqual([true, true]);
  await player.press('A day later');
  await player.until(() => !known().includes(true), 'the new day');
});

test('of most tasks one packet is listed, of a type that stands alone all', () => {
  const earned = (...tasks: number[]) => tasks.map(taskId => new NoSendRedPacketBean({ taskId }));
  const listed = (...given: Parameters<typeof listUnsent>) =>
    listUnsent(...given).map(one => `${one.taskId}:${one.state}`);
  // Who has sent all has nothing left to earn.
  expect(listed([], [101, 102, 103, 104, 105])).toEqual([]);
  vi.spyOn(GuildConfigManager.Instance, 'byPassPkgTypes', 'get').mockReturnValue([2]);
  // Tasks 101 to 103 share a type, and of them just the first earned is listed, so 102 is left
  // out. 104 and 105 are of the type that stands alone and are both listed, with state 1 for
  // earned and 0 for still to earn. 999 is no known task and is dropped.
  expect(listed(earned(102, 101, 104, 999), [101, 102, 104])).toEqual(['101:1', '104:1', '105:0']);
  // With 101 done and nothing waiting to be sent, the next task of its type, 102, is shown as
  // still to earn. Once 103 is done as well, that type disappears from the list.
  expect(listed([], [101])).toEqual(['102:0', '104:0', '105:0']);
  expect(listed([], [101, 102, 103])).toEqual(['104:0', '105:0']);
});

test('the bar moves evenly from box to box', async () => {
  const { barShare } = await import('../src/ui/features/guild/guildTree');
  // Each of the three boxes takes a third of the bar, however far apart their needs are. 50 is
  // half of the way to 100, so 1/6; 200 is half of the way from 100 to 300, so 1/3 + 1/6 = 0.5;
  // 700 lies beyond the last box and stays at 1.
  expect([0, 50, 200, 700].map(activity => barShare(activity, [100, 300, 600]))).toEqual([0, 1 / 6, 0.5, 1]);
});
