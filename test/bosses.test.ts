/*
 * Plays through the fights against world bosses, the season's guild boss and the boss of the
 * guild's lair, by tapping what a player would tap and then checking texts, the data nodes and the
 * messages sent. A new veteran is made before each test, and all dialogs are closed after it.
 * Several tests slow down, hold back or lose the server's replies through the shared outside
 * object or the player, to see that counts and windows still come out right.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { closeAll, closeDialogByType } from '../src/core/dialogs';
import { GameConfig } from '../src/core/gameConfig';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { TEAM_ENEMY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { GuildBossFight } from '../src/fight/modes/guildBossFight';
import type { WorldBossFight } from '../src/fight/modes/worldBossFight';
import type { VideoSeasonGuildBossFight } from '../src/fight/videos/videoMonsterFight';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { lang } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { ResGuildAloneGuildInfoMsg } from '../src/protocol/guild';
import { ReqSeasonBossCheerMsg } from '../src/protocol/guildBoss';
import { ReqDamageWorldBossMsg } from '../src/protocol/worldBoss';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { FRAME } from './hand';
import { outside, type Player, play } from './headless';
import { confirmResult, failOnLoggedErrors, isOpen, newVeteran } from './stories';

let player: Player;

/**
 * Waits until one of the shown texts starts with Challenges and has the number between > and <, as
 * in markup. The two signs keep 1 from matching a text that says >10<.
 */
const seeChallenges = (left: number) =>
  player.until(
    () =>
      player
        .text()
        .split(' | ')
        .some(text => text.startsWith('Challenges') && text.includes(`>${left}<`)),
    `${left} challenges`,
  );

beforeEach(async () => {
  player = await newVeteran();
});
// The mocked H5Console.error is what tells of logged errors, so a test that provokes some on
// purpose has to clear the mock before it ends.
failOnLoggedErrors(async () => {
  closeAll();
  await player.wait(500);
});

test('a boss of the world is hurt, falls, and is brought back for diamonds', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses', 'Btn', 'fight');
  await confirmResult(player);
  await seeChallenges(9);
  // Taken once and read again after the revival, so the check of its hp counts on the node
  // updating this same object.
  const [boss] = services.data.BossNode.worldBossArr;
  expect(services.data.BossNode.worldBossArr.filter(one => one.fightcnt === 6)).toHaveLength(1);

  // The fight took the count from 10 to 9, and the bought challenge brings it back to 10.
  await player.taps('addCount', 'sure');
  await seeChallenges(10);

  await player.press('A neighbour kills the first world boss');
  await player.taps('Revive', 'sureBtn');
  await player.see('fight');
  expect(boss.hp).toBe(boss.maxHp);
  // The fight has closed the page, and its way back is still that from before.
  await player.taps('LeavePageBox');
  await player.see('World bosses');
});

test('who brings a boss back goes on to fight him, also on a slow line', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses');
  await player.press('A neighbour kills the first world boss');
  await player.taps('Revive');
  await player.wait(500);
  // Slowed only now, when the offer is already open, so that the delay falls on the purchase and
  // the start of the fight.
  outside.delay = 35;
  await player.taps('sureBtn', 'fight');
  outside.delay = 1;
  // There is no expect here: the test passes if the fight could be tapped and these four seconds
  // bring no logged error.
  await player.wait(4000);
});

test('challenges whose reply was lost are counted, and not offered again at the old price', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses', 'addCount');
  await player.loseAnswerTo('sure');
  // The veteran starts with 10 challenges. The server has sold one more, so the client must arrive
  // at 11 although the reply to the purchase never came.
  await seeChallenges(11);
  expect(player.find('sure')).toBeUndefined();
  // The lost line may log errors, which would fail the test afterwards. This comes last, so it
  // forgives everything logged up to here.
  vi.mocked(H5Console.error).mockClear();
});

test('a bought challenge is counted though its window was closed before the reply came', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses', 'addCount');
  outside.delay = 10;
  await player.tap('sure');
  // The reply is still on its way, so whatever counts the challenge can't depend on this window
  // being open.
  closeDialogByType(DialogWindowType.BuyChallengle);
  await seeChallenges(11);
  outside.delay = 1;
});

test('a challenge that comes back while the player looks on is counted', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses');
  await player.taps('Btn', 'fight');
  await confirmResult(player);
  await seeChallenges(9);
  await player.press('An hour later');
  await seeChallenges(10);
});

test('what a boss has taken while the connection was lost counts, and so does the end', async () => {
  openPage(PageUIType.dailyCopy);
  await player.taps('World bosses', 'Btn', 'fight');
  // The fight may not exist yet, hence the optional chaining. Its boss is needed below, so the
  // line mustn't be cut before the enemy team is there.
  await player.until(() => GameCenter.tempFight?.field.getPlayerManager().hasTeam(TEAM_ENEMY), 'the boss');
  const fight = GameCenter.tempFight as WorldBossFight;
  // The result is dropped on purpose: the call is made so that the check at the end sees only
  // reports sent from here on.
  player.sent(ReqDamageWorldBossMsg);
  player.loseConnection();
  await player.wait(FRAME);
  // The damage and the end of the time both happen while there is no connection, so their report
  // can go out only after it is back.
  fight.onPeopleBeInjure(fight.m_boss!, 500);
  fight.onUILimitTimeOver();
  await confirmResult(player);
  // Comparing with a list of one also catches a missing report and a second one. The damage may
  // exceed 500, since the fight itself may have hurt the boss too.
  expect(player.sent(ReqDamageWorldBossMsg).map(({ damage }) => damage >= 500)).toEqual([true]);
  vi.mocked(H5Console.error).mockClear();
});

test("the season's boss: a cheer, a fight whose replay counts the damage up, and a replay from the ranking", async () => {
  const node = services.data.GuildBossNode;
  openPage(PageUIType.guild, 1);
  await player.taps('cheer', 'attack');
  // These copies keep the values from before the fight, which the replay is measured against
  // below.
  const { hp, maxHp } = node.bossInfo;
  await player.see(`${hp}/${maxHp}`);
  await player.taps('fight');
  const replay = await confirmResult<VideoSeasonGuildBossFight>(player);
  expect(replay._rankInjureEnd).toBeLessThanOrEqual(Number(hp));
  expect(node.chearCd).toBeGreaterThan(0);
  // For a total of 1000 the replay must have counted beyond 900 by its end. A replay without
  // damage fails too, as 0 is not greater than 0.
  expect(replay._rankInjureNow).toBeGreaterThan(0.9 * replay._rankInjureEnd);
  await seeChallenges(2);

  await player.taps('Damage ranking', 'n28');
  await confirmResult(player);
  await player.see('n28');
  const names = node.getData().hurtRankList.map(({ facade }) => facade.roleId);
  // The names are role ids; a set drops repeats, so equal sizes mean that nobody is ranked twice.
  expect(new Set(names).size).toBe(names.length);
});

test("a cheer is ordered also by who taps before the server has told of the guild's means", async () => {
  // Has to be set before the login below, which is why this test starts a second player on the
  // same account instead of using the one made beforehand.
  outside.isLate = id => id === ResGuildAloneGuildInfoMsg.id;
  player = await play({ account: GameConfig.uid });
  openPage(PageUIType.guild, 1);
  await player.taps('cheer');
  expect(player.text()).not.toContain(lang('107102'));
  outside.release();
  // No second tap follows the release: the tap made too early must be remembered and carried out.
  await player.until(() => services.data.GuildBossNode.chearCd > 0, 'the cheer');
});

test('while the boss of the season rests, the guild pays for no cheer', async () => {
  await player.press("Next stage of the guilds' season");
  openPage(PageUIType.guild, 1, { args: 0 });
  await player.until(() => services.data.GuildBossNode.isResting, 'the rest');
  await player.taps('cheer', 'attack');
  // Neither a request nor the window for choosing heroes may come of the tap on the cheer.
  expect(player.sent(ReqSeasonBossCheerMsg)).toEqual([]);
  expect(isOpen(DialogWindowType.SelectGodPage)).toBe(false);
});

test('the lair is opened, fought, swept with the best damage, and then has no challenge left', async () => {
  // as after a fight of the season: what the page was opened for mustn't undo the player's choice
  openPage(PageUIType.guild, 1, { args: 0 });
  await player.wait(1000);
  await player.tap((player.find('tabs') as List).rowOf(1)!);
  await player.taps('open', 'OK');
  await player.wait(1000);
  expect(!!player.find('cheer')).toBe(false);
  // The city reminds of the boss, and leads back to him.
  await player.taps('LeavePageBox', 'prompt2', 'To the lair', 'attack', 'fight');
  await player.see('Damage ranking');
  await player.tap('Damage ranking');
  await player.see('Me');
  await player.taps('buffIcon');
  await player.until(() => player.text().includes('Hits harder.'), 'what the boss gains', 2000);
  await player.taps('close');
  const running = GameCenter.tempFight as GuildBossFight;
  await player.until(() => running.m_tempInjure > 100_000, 'much damage', 100_000);
  await player.wait(1000);
  // A damage such as 105K passes, while 0K doesn't, because the first digit must be 1 to 9.
  expect(player.text()).toMatch(/[1-9]\S+K \| Me/);
  // Its result is lost with the line, and shown when the client asks again.
  await player.loseAnswerTo(async () => running.onBtnLeaveImpl());
  const fight = await confirmResult<GuildBossFight>(player);
  vi.mocked(H5Console.error).mockClear();
  // A function, so that each poll reads the state anew instead of one fetched before the server's
  // answer.
  const state = () => services.data.BossNode.getGuildBoss;
  // Rounded down first, since BigInt throws on a fraction: 100000.7 becomes 100000n.
  const damage = BigInt(Math.floor(fight.m_tempInjure));
  await player.until(() => state()?.maxHurt === damage, 'the best damage');

  await player.taps('sweep', 'OK');
  await seeChallenges(0);
  // The reminder follows the challenges: 0 when none is left, and 1 again after the purchase at
  // the end.
  expect(services.data.BossNode.bossTipNum).toBe(0);

  closeDialogByType(DialogWindowType.GetGiftTip);
  await player.wait(500);
  expect(player.text()).not.toContain('Guild merit');
  await player.taps('Best member');
  await player.until(() => player.text().includes('Guild merit'), 'the names of the share', 2000);
  await player.taps('OK');

  openDialog(DialogWindowType.BuyChallengle, CopyTypeName.copyGuild);
  await player.taps('sure');
  await seeChallenges(1);
  expect(services.data.BossNode.bossTipNum).toBe(1);
});

test('the best member is told of the boss that was asked about, not of the one before', async () => {
  // Slow enough that the answer about boss 1 can still be under way when the window for boss 2
  // opens.
  outside.delay = 20;
  openDialog(DialogWindowType.GuildBossHurtRank, { bossId: 1 });
  await player.wait(500);
  closeAll();
  openDialog(DialogWindowType.TopPlayerReward, { bossId: 2 });
  await player.wait(2500);
  expect(player.text()).not.toContain(lang('107115'));
  outside.delay = 1;
  await player.until(() => player.text().includes(lang('107115')), 'the best member');
});

test('the offer to bring a boss back closes when somebody else has done it', async () => {
  await player.press('A neighbour kills the first world boss');
  openPage(PageUIType.worldBoss);
  await player.taps('Revive');
  // Seen first, because the wait for a closed window would pass at once if it had never opened.
  await player.see('sureBtn');
  await player.press('The world bosses come back');
  await player.until(() => !isOpen(DialogWindowType.BuyBox), 'the end of the offer', 1000);
});
