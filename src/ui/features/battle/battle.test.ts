/*
 * Tests the fight page and its panels in a headless player. Most tests open the tool for test
 * fights with `givenTestFight`, and those that need fighters go on with `begin`; others feed
 * made-up data straight to the page or to a dialog. The page is one shared instance and some
 * settings are static, so tests put back what they change. Config tables replaced through `given`
 * are restored for the same reason.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { type Player, play } from '../../../../test/headless';
import { fights } from '../../../core/fights';
import { q_arena } from '../../../data/config/arenas/arenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_god_troop_light } from '../../../data/config/gods/godGrowthTables';
import { q_guild_boss_reward, q_guild_buff } from '../../../data/config/zoneTables';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GREY } from '../../../platform/node';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { PlayerDamageBean, ResDamageRankingWorldBossMsg } from '../../../protocol/worldBoss';
import { openDragonSkillPreDlg } from '../../common/dragons/dragonDialogs';
import { openDialog } from '../../framework/openDialog';
import { drawCopyRow } from './copyGains';
import { FightDragonSkillInfo } from './fightDragonSkill';
import { FightPageCtrl } from './fightPageCtrl';
import { halosOf, smallBonusText } from './haloLines';

// Starting the game and fighting a battle out take far longer than the few seconds that vitest
// grants by default.
vi.setConfig({ testTimeout: 120_000 });

const page = FightPageCtrl.Instance;
/**
 * Looked up at the time of the call, because a new fight replaces the old one. It holds only while
 * a fight exists.
 */
const fight = () => GameCenter.tempFight!;
const body = () => page.View.m_LeftCom.m_down.m_obj;

/**
 * The handler exists only once the code of fights has arrived, so that is awaited before the tool
 * is opened. The mask has to be gone as well before a test taps.
 */
async function givenTestFight(): Promise<Player> {
  const player = await play({ account: 'veteran' });
  await player.until(() => fights.handler, 'the code of fights');
  fights.handler!.onTestFight(undefined);
  await player.until(() => player.find('Begin') && !services.uiSystem.maskUIisShow, 'the tool');
  return player;
}

/**
 * The first card tells that the page shows the fight; a further 700 ms let it settle before a test
 * acts.
 */
async function begin(player: Player) {
  await player.tap('Begin');
  await player.until(() => player.find('card0'), 'the cards');
  await player.wait(700);
}

test('a tester chooses a team, and casts its big skill by hand', async () => {
  const player = await givenTestFight();
  await player.tap('Team');
  await player.tap('1006Soluna');
  await player.tap('OK');
  // This tap switches automatic casting, and the one near the end switches it back. In between the
  // skill waits for the tap on the card.
  await player.tap('autoFightIcon');
  await begin(player);
  // Team 2 is the enemy's. Collecting the rest in `others` also proves that the chosen team has a
  // single fighter.
  const [enemy, ...others] = fight().field.getPlayerManager().getAllTeamPlayer(2);
  expect([enemy.identity.getGodInfo()?.modelId, enemy.identity.getGodInfo()?.level, others]).toEqual([
    1006,
    80,
    [],
  ]);

  const [god] = fight().field.getPlayerManager().getAllTeamPlayer(1);
  const card = page.View.m_GodList.rowOf(0)!.m_item;
  // The page gets copies with no health, so the grey look is tested without felling a fighter.
  page.refreshGodCards(
    fight()
      .bars.collectGodInfo()
      .map(entry => ({ ...entry, hp: 0 })),
  );
  expect(card.m_godIcon.saturation, 'the fallen are grey').toBe(GREY);
  // Adding the full maximum fills the anger whatever it was before; the page then has 600 ms to
  // show the card as ready.
  god.anger.addSp(god.anger.getSpMax());
  await player.wait(600);
  expect(card.m_look.selectedIndex).toBe(1);
  await player.tap('card0');
  // The look returns to 0 when the anger is gone, which shows that the tap has cast the skill.
  await player.until(() => card.m_look.selectedIndex === 0, 'the anger to be spent');
  await player.tap('autoFightIcon');
  await player.until(() => page.View.m_EnemyPercent.text === '0', 'the victory');
});

test('a card shows the divine fire that its hero has won since the last fight', async () => {
  const player = await givenTestFight();
  await begin(player);
  const [card] = fight().bars.collectGodInfo();
  const risen = { ...card, godInfo: { ...card.godInfo, reincarnateLv: 3 } };
  // Draws the hero as he was, then no cards, as between two fights, then the risen hero. A card
  // that kept its first drawing would lack the fire.
  for (const cards of [[card], [], [risen]]) page.refreshGodCards(cards);
  expect(page.View.m_GodList.rowOf(0)!.m_item.m_godIcon.child('fire')?.visible).toBe(true);
});

test('a card shows all buffs of its hero, however many they are', async () => {
  const player = await givenTestFight();
  await begin(player);
  const [card] = fight().bars.collectGodInfo();
  // Draws the card with so many buffs and returns the right edge of each icon.
  const ends = (count: number) => {
    page.refreshGodCards([{ ...card, buffIcons: Array.from({ length: count }, (_, i) => `buff${i}`) }]);
    const list = page.View.m_GodList.rowOf(0)!.m_item.m_BuffList;
    return list.children.map(icon => icon.x + icon.width);
  };
  // Two icons end at 26 and 54, so they stand 28 apart. At that distance six would end at 26 + 5 *
  // 28 = 166; they have to move closer together for the last to end at 110.
  expect(ends(2)).toEqual([26, 54]);
  expect(ends(6)).toHaveLength(6);
  expect(ends(6).at(-1)).toBeCloseTo(110);
});

test('the chosen speed holds for fights only, and leaving takes page and tool away', async () => {
  const player = await givenTestFight();
  await begin(player);
  await player.tap('speedBt');
  // The speed and the picture on its button have to change together.
  expect([GameCenter.getQuickFightSpeed(), page.View.m_speedBt.url]).toEqual([
    2,
    expect.stringContaining('js2'),
  ]);
  await player.tap('LeaveIcon');
  await player.wait(500);
  await player.tap('OK');
  await player.wait(500);
  expect([GameCenter.tempFight, player.find('Begin'), player.find('card0')]).toEqual([
    null,
    undefined,
    undefined,
  ]);
  // Without a fight the speed is back at 1, yet the next fight starts with the 2 chosen before.
  // The empty percentage shows that the page keeps no text of the old fight.
  expect(GameCenter.getQuickFightSpeed()).toBe(1);
  fights.handler!.onTestFight(undefined);
  expect([GameCenter.getQuickFightSpeed(), page.View.m_myPercent.text]).toEqual([2, '']);
});

test('the question whether to leave goes with the fight', async () => {
  const player = await givenTestFight();
  await begin(player);
  await player.tap('LeaveIcon');
  await player.until(() => player.find('OK'), 'the question');
  // Leaves through the handler while the question is still open, as when a fight ends by itself.
  // Nobody answers the question, so it has to close unasked, within 2000 ms.
  fights.handler!.onBtnLeaveCopy();
  await player.until(() => !player.find('OK'), 'the question to go', 2000);
});

test('a locked switch says why; dragons are seen only on a side that has one', async () => {
  const player = await givenTestFight();
  // The second argument is the reason that a tap on the locked switch shows.
  GameCenter.setAutoUseBigSkill(false, 'Not yet');
  await player.tap('autoFightIcon');
  await player.until(() => player.text().includes('Not yet'), 'the reason');
  expect(GameCenter.autoUseBigSkill).toBe(false);
  // The setting is static and would stay locked for later tests.
  GameCenter.setAutoUseBigSkill(true);

  const dragon = { ...FightDragonSkillInfo.getEmpty(), dragonId: 1 };
  // The dragon on the player's side is in the fourth slot, the enemy's in the second. Only the
  // latter makes its side visible, and not before `showAll`.
  page.dragonSkill.setMySkill([null, null, null, dragon]);
  page.dragonSkill.setEnemySkill([null, dragon]);
  expect(page.View.m_enemyDragon.visible).toBe(false);
  page.dragonSkill.showAll();
  expect([page.View.m_myDragon.visible, page.View.m_enemyDragon.visible]).toEqual([false, true]);
});

test('the windows that tell of a fight close with it', async () => {
  const player = await givenTestFight();
  openDragonSkillPreDlg([{ ...FightDragonSkillInfo.getEmpty(), dragonId: 1 }]);
  await player.until(() => player.find('Fighting dragons'), 'the dragons');
  // Closes the page and not the dialog, which has to follow by itself.
  page.close();
  await player.wait(500);
  expect(player.find('Fighting dragons')).toBeFalsy();
});

test('a replay of the arena is skipped only by who has earned it', async () => {
  const player = await givenTestFight();
  const prompts = vi.spyOn(services, 'showPrompt').mockImplementation(() => {});
  // This value comes back as the number 999 in the first prompt below.
  const globals = vi.spyOn(services, 'globalValue').mockReturnValue('999');
  // Sets what the arena asks for, then tries to skip. The parameter `fights` hides the import of
  // that name inside this function.
  const skipWith = async (vip: number, fights: number) => {
    given(q_arena, [{ q_id: 1, q_break_fight_vip: vip, q_break_fight_times: fights }]);
    await player.tap('skipBt');
    await player.wait(500);
  };
  page.setZoneModelId(CopyTypeName.copyAthletics);
  page.setSkipBtnShow(true, true);
  // The first try fails at the VIP level 99; the second asks for no level, and fails at the 5
  // fights. So both refusals have their own prompt.
  await skipWith(99, 0);
  await skipWith(0, 5);
  expect(prompts.mock.calls).toEqual([
    [160002, [999, 99]],
    [103216, [5]],
  ]);
  globals.mockRestore();
  // With nothing asked for, the same tap ends the fight and takes the button away.
  await skipWith(0, 0);
  expect([GameCenter.tempFight, page.View.m_skipBt.visible]).toEqual([null, false]);
  q_arena.restore();
});

test('the left panel ranks damage, folded until a tap, and unfolds by itself to count what a copy yields', async () => {
  const player = await givenTestFight();
  // The negative ids keep these foes from being taken for the player, whose own row must then come
  // from `myDmg`.
  const bean = (n: number) => {
    const attributes = [new RoleSimpleAttributeBean({ type: 2, value: `Foe${n}` })];
    return new PlayerDamageBean({
      damage: BigInt(n),
      role: new RoleSimpleBean({ roleId: BigInt(-n), attributes }),
    });
  };
  const rankInfos = Array.from({ length: 12 }, (_, i) => bean(i + 1));
  page.setInjureRankByName(new ResDamageRankingWorldBossMsg({ rankInfos, myDmg: 6n }));
  await player.wait(200);
  expect(body().visible).toBe(false);
  // Twelve rows are more than a height of 390 can hold, so the list scrolls, with the greatest
  // damage on top.
  const { m_list: list, m_list_one: own } = body();
  expect([list.height, list.scrollPane.maxY > 0, list.rowOf(0)!.child('n5')]).toMatchObject([
    390,
    true,
    { text: 'Foe12' },
  ]);
  // The best damage of 12 fills a bar of 166, so the player's 6 gives 166 * 6 / 12 = 83.
  expect([own.rowOf(0)!.child('n5'), own.rowOf(0)!.child('n2')]).toMatchObject([
    { text: 'Me' },
    { width: 83 },
  ]);

  // Three small rows fit into a height of 102 without scrolling, and null for the player's own row
  // hides that list.
  page.setInjureRankRows(
    [3, 2, 1].map(dmg => ({ kind: 1, dmg })),
    null,
  );
  expect([list.height, list.scrollPane.maxY, own.visible]).toEqual([102, 0, false]);

  // 9,999,999 is just below the limit for shortening and stays whole, while 12,345,678 is
  // shortened. The wait outlasts the 400 ms of counting.
  page.setCopyData(CopyTypeName.copyEXP, [9_999_999, 12_345_678]);
  await player.wait(500);
  expect([body().m_num_1.text, body().m_num_2.text.length < 8, list.visible]).toEqual([
    '9999999',
    true,
    false,
  ]);
  expect(body()).toMatchObject({ visible: true, y: 0 });
  page.setCopyData(CopyTypeName.copyGem, [3, 4]);
  const row = body().m_copy_list.rowOf(0)!;
  // No icon is found for 5, so its token stays as text. The first "#-1#" gives way to four blanks,
  // and the second stays, since a row has room for one icon.
  drawCopyRow('#5# #-1#7 #-1#', row);
  expect([row.m_sp.visible, row.m_content.text]).toEqual([true, `#5# ${'&nbsp;'.repeat(4)}7 #-1#`]);
});

test("a threshold that is met exactly earns a guild's buff, and fills the bar of its reward", async () => {
  await givenTestFight();
  // The same two rows serve as rewards and as buffs, so that the different handling of an exact
  // hit shows.
  const tiers = [100, 300].map((q_boss_hurted, i) => ({ q_id: i + 1, q_type: 7, q_boss_hurted }));
  given(q_guild_boss_reward, tiers);
  given(q_guild_buff, tiers);
  page.handlerGuildBoss();
  const { m_rewardBoxCount, m_jinduTxt, m_jindu1: bar, m_buffCount } = page.View;
  // Returns rewards passed, text, filled share of the bar and buffs earned. A visible bar without
  // a portion counts as full, a hidden one as 0.
  const after = (damage: number) => {
    page.handlerProcess(7, damage);
    return [
      m_rewardBoxCount.text,
      m_jinduTxt.text,
      bar.visible ? (bar.portion?.share ?? 1) : 0,
      m_buffCount.text,
    ];
  };
  // At 150 the bar runs from 100 to 300, and 50 / 200 is 0.25. At 300 the second buff is earned,
  // but the reward's bar stays full at a count of 1; only beyond it, at 350, does the count become
  // 2.
  expect([0, 150, 300, 350].map(after)).toEqual([
    ['0', '0/100', 0, ''],
    ['1', '150/300', 0.25, '1'],
    ['1', '300/300', 1, '2'],
    ['2', '350/300', 1, '2'],
  ]);
  q_guild_boss_reward.restore();
  q_guild_buff.restore();
});

test("the bar of an activity's boss has its number before the fight tells the first damage", async () => {
  await givenTestFight();
  const { m_progress, m_jinduTxt } = page.View;
  page.handlerActivityBOSS();
  expect([m_progress.visible, m_jinduTxt.text]).toEqual([true, '0']);
  // With a single range that ends at 100, the text gets its threshold for the first time.
  page.setActivityBOSSProcess([{ min: 0, max: 100 }], 40);
  expect(m_jinduTxt.text).toBe('40/100');
});

test('the list of effects follows the fight, and empties with it', async () => {
  const player = await givenTestFight();
  await begin(player);
  await player.tap('buffBt');
  await player.until(() => player.find('lineList2'), 'the list');
  const rows = () =>
    ['lineList1', 'lineList2'].map(name => (player.find(name) as { numItems?: number }).numItems);
  expect(rows()).toEqual([2, 2]);
  // The fight goes on by itself until one team has lost a fighter, and that team's list has to
  // lose a row.
  await player.until(() => rows().includes(1), 'a fighter to fall');
  // Deletes the fight under the open list, which must empty rather than keep its last rows.
  fight().onDelete();
  await player.wait(600);
  expect(rows()).toEqual([0, 0]);
  fights.handler!.onTempFightOver(true);
});

test('the statistics pair the teams, and measure against the best of both', async () => {
  const player = await play({ account: 'veteran' });
  const record = (teamID: number, injure: number, cure = 0) =>
    Object.assign(new ShowRecord(), { teamID, monsterID: 1, monsterLevel: 3, injure, cure });
  // Team 1 stands on the left. Its only record meets the first of team 2, so the second row has no
  // left half.
  openDialog(DialogWindowType.HurtStatisitcs, [record(2, 800), record(1, 400, -5), record(2, 200)]);
  await player.until(() => player.find('Healing'), 'the dialog');
  await player.wait(1500);
  // Reads the halves row by row, left before right, as text and scale of the bar; a hidden half
  // gives false.
  const halves = () =>
    player
      .find('list')!
      .children.flatMap(row => [row.child('mine')!, row.child('theirs')!])
      .map(
        half => half.visible && [(half.child('value') as { text?: string }).text, half.child('bar')!.scaleX],
      );
  // The best of both teams is 800, so 400 scales to 0.5 and 200 to 0.25.
  expect(halves()).toEqual([['400', 0.5], ['800', 1], false, ['200', 0.25]]);
  await player.tap('Healing');
  await player.wait(1500);
  // The healing of -5 is shown as 0. With a best of 0 the bars have to be empty, not the result of
  // a division by zero.
  expect(halves()).toEqual([['0', 0], ['0', 0], false, ['0', 0]]);
});

test('of the small halos only the last that is met is active', async () => {
  await play({ account: 'veteran' });
  const needs = [
    [1, 3],
    [1, 5],
    [1, 6],
    [2, 1],
    [2, 2],
    [2, 3],
  ];
  given(
    q_god_troop_light,
    needs.map(([q_type, q_group], i) => ({ q_id: i + 1, q_type, q_group, q_godAttr: '10,1500;' })),
  );
  const { small, lightAndDark } = halosOf(
    new Map([
      [1, 3],
      [2, 1],
      [4, 2],
    ]),
  );
  // The digits are the halos, the small ones first. Of the small only the second is active; of
  // light and dark the first two are active together.
  expect([...small, ...lightAndDark].map(halo => +halo.isActive).join('')).toBe('010110');
  // The 1500 in the attribute text is shown as 15%.
  expect(smallBonusText(small[1])).toContain("<font color ='#00FF00'> +15%</font>");
  // Fights give nothing for light and dark alone.
  const tooFew = halosOf(new Map([[4, 2]]));
  expect(tooFew.lightAndDark.filter(halo => halo.isActive)).toEqual([]);
  q_god_troop_light.restore();
});
