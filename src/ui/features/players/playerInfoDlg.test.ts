/*
 * Runs the player's card, and the hero and guild windows reached from it, in a headless client
 * against a pretended world. The tests drop answers, break the connection or push messages as if
 * others had acted, then read what is on screen or which requests were sent. Most of them wait for
 * a text that only a window with fresh data can show.
 */
import { expect, test, vi } from 'vitest';
import { outside, play } from '../../../../test/headless';
import { GuildJob } from '../../../data/config/guild/guildRights';
import { RelationType } from '../../../data/nodes/society/relationInfo';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqGuildJobChangeMsg, ReqGuildKickMsg, ResGuildQuitMsg } from '../../../protocol/guild';
import { RelationInfoBean, ResRelationListMsg } from '../../../protocol/relations';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { Action } from './cardButtons';

const NEIGHBOUR = 4n;
const HERO = 1n;
const FROM_THE_CHAT = 3;

test('another player, and his hero, show after all when the first answer was lost', async () => {
  const player = await play({ account: 'veteran' });
  for (const [open, shown] of [
    [() => CheckPlayer(NEIGHBOUR, FROM_THE_CHAT), 'Whisper'],
    [() => openGodDetailDialog({ ownerId: NEIGHBOUR, godId: HERO, modelId: 0 }), 'Master Bao'],
  ] as const) {
    // An answer serves again for a while.
    await player.wait(6000);
    // The world must be dead before the window opens, so that its question goes out and is lost.
    outside.isDead = true;
    open();
    await player.wait(1000);
    expect(player.text()).not.toContain(shown);
    outside.isDead = false;
    // Nothing opens the window a second time. It has to ask again by itself once the connection is
    // back.
    player.loseConnection();
    await player.until(() => player.text().includes(shown), shown);
  }
});

test('a question about a player that the server has passed over takes no answer from the next', async () => {
  const player = await play({ account: 'veteranWhoAsksTwice' });
  // For an unknown player the world gives no answer, so the first question stays open while the
  // second is asked.
  const world = vi.spyOn(outside.world, 'findPlayer').mockReturnValue(undefined);
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  await player.wait(1000);
  world.mockRestore();
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  await player.see('Whisper');
  await player.wait(6000);
  openGodDetailDialog({ ownerId: NEIGHBOUR, godId: HERO, modelId: 0 });
  await player.until(() => player.text().includes('Master Bao'), 'his hero');
});

test('a private chat is covered by no window from which it was opened', async () => {
  const player = await play({ account: 'veteranWhispers' });
  await player.open(PageUIType.guild);
  await player.taps('Members');
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  // Phrases belongs to the chat, so this tap is the actual check that neither the guild page nor
  // the card lies on top.
  await player.taps('Whisper', 'Phrases');
});

test('the jobs of a guild are shown as they are after an appointment whose answer was lost', async () => {
  const player = await play({ account: 'veteranWhoAppoints' });
  await player.open(PageUIType.guild);
  await player.taps('Members', 'Elder', 'Change job', 'Appoint');
  await player.loseAnswerTo('OK');
  // Elite is the last row of the jobs, so the text ends with its count and button. It had one
  // holder; the elder makes two and his button turns to Dismiss, although the reply to OK never
  // came.
  await player.until(() => player.text().endsWith('2</font>/4） | Dismiss'), 'the elder to be elite');
});

test('a seat in the guild is free as soon as its holder has left', async () => {
  const player = await play({ account: 'veteranWhoseEliteLeaves' });
  await player.open(PageUIType.guild);
  await player.taps('Members', 'Elder', 'Change job');
  await player.until(() => player.text().endsWith('1</font>/4） | Appoint'), 'the elite');
  const elite = services.data.GuildData.members.find(
    ({ role }) => new RoleInfo(role).guildJob === GuildJob.elite,
  )!;
  // The quit message is among the news that the jobs listen to, so the open dialog counts its
  // seats again.
  outside.world.tell(player.record, new ResGuildQuitMsg({ userId: elite.role.roleId }));
  await player.until(() => player.text().endsWith('0</font>/4） | Appoint'), 'the free seat');
});

test('nobody can give a job to a member who has left meanwhile, or expel him', async () => {
  const player = await play({ account: 'veteranWhoseOfficersLeave' });
  await player.open(PageUIType.guild);
  // Lets the present holder of a job quit. He is looked up at the time of the call, so somebody
  // must still hold that job.
  const leaves = (job: number) => {
    const { members } = services.data.GuildData;
    const { roleId: userId } = members.find(({ role }) => new RoleInfo(role).guildJob === job)!.role;
    outside.world.tell(player.record, new ResGuildQuitMsg({ userId }));
  };
  await player.taps('Members', 'Elder', 'Change job', 'Appoint');
  // The question is still open at this point. The jobs close beneath it, and the OK that follows
  // must send nothing.
  leaves(GuildJob.elder);
  await player.until(() => !player.find('Appoint'), 'the jobs to close');
  await player.taps('OK', 'Elite');
  await player.see('Change job');
  leaves(GuildJob.elite);
  // The card itself stays open here and only loses the buttons meant for officers, as the check
  // for Whisper shows.
  await player.until(() => !player.find('Change job'), 'the offers of officers to go');
  expect(player.find('Whisper')).toBeDefined();
  await player.taps('closeBtn', 'Vice leader', 'Expel');
  leaves(GuildJob.viceLeader);
  await player.taps('OK');
  // Neither OK, for the job or for the expulsion, may have sent a request after its member was
  // gone.
  expect([player.sent(ReqGuildJobChangeMsg), player.sent(ReqGuildKickMsg)]).toEqual([[], []]);
});

test('a card that opens before the server has told of the friends still knows one of them', async () => {
  const player = await play({ account: 'veteranWhoKnowsHisFriends' });
  CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
  // The number of an action is also the key of its label.
  await player.see(lang(`${Action.befriend}`));
  const relationInfos = [new RelationInfoBean({ role: new RoleSimpleBean({ roleId: NEIGHBOUR }) })];
  outside.world.tell(player.record, new ResRelationListMsg({ type: RelationType.friends, relationInfos }));
  // The absence of a button can't be waited for like a text, so the message gets some time before
  // the check.
  await player.wait(200);
  expect(player.find(lang(`${Action.befriend}`))).toBeUndefined();
  expect(player.find('Whisper')).toBeDefined();
});
