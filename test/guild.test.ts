import { expect, test } from 'vitest';
import { q_red_envelopes } from '../src/data/config/guild/guildPkgManager';
import { q_guildtech } from '../src/data/config/guild/guildSkillManager';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { listUnsent } from '../src/data/nodes/guild/unsentPackets';
import { Channel } from '../src/data/nodes/society/chatChannel';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import { type GuildHelpBean, NoSendRedPacketBean } from '../src/protocol/guildHelp';
import { ReqRechargeMsg } from '../src/protocol/recharge';
import { DialogWindowType } from '../src/ui/framework/dialogTypes';
import { openDialog } from '../src/ui/framework/openDialog';
import { closeDialogByType } from '../src/ui/framework/utils/uiNav';
import { type Player, play } from './headless';

const guild = () => services.data.GuildData.mGuildData?.simpleInfo;
const held = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);

async function tapAll(player: Player, ...taps: string[]) {
  for (const what of taps) {
    await player.until(() => player.find(what), what);
    await player.tap(what);
    await player.wait(500);
  }
}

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
  expect([guild()?.memberNum, services.data.GuildData.members.length]).toEqual([10, 10]);
  closeDialogByType(DialogWindowType.GuildApplyDlg);
  await tapAll(player, 'n16', 'QD');
  expect(guild()).toMatchObject({ guildLevel: 5, guildMoney: 6000 });
  expect(player.find('Leave')).toBeFalsy();

  await player.press('Guild job: member');
  await player.wait(300);
  expect(['Settings', 'Rename', 'Recruit', 'Applicants'].filter(title => player.find(title))).toEqual([]);
  await tapAll(player, 'Leave', 'QD', 'Red Foxe', 'Apply');
  expect(guild()?.guildName).toBe('Red Foxes');
});

test('a member pays a tribute, opens a box, grabs and sends packets, asks for pieces and gives some', async () => {
  const player = await home('veteran2');
  const { GuildNode, GuildData } = services.data;
  const [help] = services.data.ChatNode.getChatData(
    Channel.guild,
  ).subData.values() as Iterable<GuildHelpBean>;
  await player.receive(`${help.itemId},3`);
  const pieces = held(help.itemId);
  await tapAll(player, 'Give', 'sure');
  expect([held(help.itemId), help.nowNum]).toEqual([pieces - 1, 1]);

  await tapAll(player, 'Tap to open', 'hint');
  expect(GuildNode.canGetPkgs).toEqual([]);
  expect(player.text()).toContain('Emptied in');
  closeDialogByType(DialogWindowType.GuildPkgResult);

  await tapAll(player, 'Tribute', 'gx_bt', 'OK', 'box1');
  expect([GuildData.waterMids.length, GuildData.doneRewardList]).toEqual([1, [1]]);
  closeDialogByType(DialogWindowType.GuildTreeDialog);

  await tapAll(player, 'Red packets', 'Earned', 'Send');
  expect(GuildNode.canGetPkgs).toHaveLength(1);
  await tapAll(player, 'Red packets');
  // There is no shell here that would take the money.
  MsgDispatcher.Instance.sendNetData(new ReqRechargeMsg({ qid: q_red_envelopes.get(2)?.q_productid }));
  await player.until(() => GuildNode.GetSendCount(2), 'the paid packet');
  await player.wait(500);

  await tapAll(player, 'Pieces', 'sure', 'sure');
  expect(GuildNode.helpData.helpCd).toBeGreaterThan(0);
});

test('skills rise in turn and are reset; heroes are lent, borrowed and returned', async () => {
  const player = await home('veteran3');
  const { GuildNode, guildAssGodsNode: lending, AssisGodsNode } = services.data;
  const levels = () => [...GuildNode.getTypeMids(1).values()].map(id => q_guildtech.get(id)?.q_lv);
  await tapAll(player, 'Skills', 'Learn');
  expect(levels()).toEqual([4, 4, 4, 3, 3]);
  await tapAll(player, 'Reset', 'QD');
  expect(levels()).toEqual([0, 0, 0, 0, 0]);

  await tapAll(player, 'Helpers', 'My heroes', 'Request', 'n5');
  expect([lending.myReqPlayers.length, lending.myOutGods.length]).toEqual([0, 1]);
  closeDialogByType(DialogWindowType.GuildAssGodMgrDlg);
  openDialog(DialogWindowType.GuildAssGodDlg, lending.infos.at(-1)!);
  await tapAll(player, 'Request');
  await player.until(() => lending.myLentMerc, 'the borrowed hero');
  closeDialogByType(DialogWindowType.GuildAssGodDlg);
  const { gId } = lending.myLentMerc!;
  expect(AssisGodsNode.getAssisGodPictorialInfo(gId)?.assKey).toBe('GUILD_MERC');
  await tapAll(player, 'helper', lang('107164'));
  expect([lending.myLentMerc, AssisGodsNode.getAssisGodPictorialInfo(gId)]).toEqual([undefined, undefined]);
});

test('of most tasks one packet is listed, of a type that stands alone all', () => {
  const earned = (...tasks: number[]) => tasks.map(taskId => new NoSendRedPacketBean({ taskId }));
  const listed = (...given: Parameters<typeof listUnsent>) =>
    listUnsent(...given).map(one => `${one.taskId}:${one.state}`);
  expect(listed(earned(102, 101, 104, 999), [101, 102, 104])).toEqual(['101:1', '104:1', '105:0']);
  expect(listed([], [101])).toEqual(['102:0', '104:0', '105:0']);
  expect(listed([], [101, 102, 103])).toEqual(['104:0', '105:0']);
});

test('the bar moves evenly from box to box', async () => {
  const { barShare } = await import('../src/ui/features/guild/guildTree');
  expect([0, 50, 200, 700].map(activity => barShare(activity, [100, 300, 600]))).toEqual([0, 1 / 6, 0.5, 1]);
});
