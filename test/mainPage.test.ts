/*
 * Plays the game from its main page as a headless player who finds things by their text or name,
 * taps them and waits for what should follow. The account chosen in play decides what the player
 * starts with. Single walks come first; then one group goes through whole sets of entrances and
 * links, and there each test must also end without logged errors. State such as the screen's size
 * or open dialogs outlives a step, so tests put it back or close it before they go on.
 */
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { ScreenConfig } from '../src/core/screenConfig';
import * as innerTables from '../src/data/config/activities/innerActivityTables';
import { q_adventures, q_arena_entrance } from '../src/data/config/entranceTables';
import { q_stronger_way } from '../src/data/config/honourProtoManagers';
import { q_getways } from '../src/data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../src/data/config/itemProtoManager';
import { LangProtoMgr } from '../src/data/config/langProtoMgr';
import { q_daily_task, q_tasktype } from '../src/data/config/tasks/taskTables';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { H5Console } from '../src/framework/h5Console';
import { services } from '../src/framework/services';
import { DAY } from '../src/framework/utils/durations';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { pointer } from '../src/platform/pointer';
import { gameScreen } from '../src/platform/screen';
import { goToTarget } from '../src/ui/features/tasks/dailyTargets';
import { neighbours } from '../src/ui/framework/neighbours';
import { link_Click } from '../src/ui/framework/utils/links';
import { MainRedPointSystem } from '../src/ui/main/mainRedPointSystem';
import { screens, walkEntrances } from './entrances';
import { canTap, centreOf } from './hand';
import { outside, type Player, play } from './headless';
import { Sitting, uiSystem } from './screens/sitting';

const BAG = 102;
const OFFICE = 107;
const GUILD_WAR = 702;
const bread = 1500460001;
const chest = 1500471001;
/**
 * Read anew at each call, so that a value taken before a purchase can be compared with the one
 * after it.
 */
const gold = () => services.data.CharactorInfo.gold;
const held = (item: number) => ItemProtoManager.Instance.getBagNumByMid(item);
const back = 'LeavePageBox';

test('from the main page a player goes to the fight, the bag, the shop and the city, and comes back', async () => {
  const anna = await play({ account: 'anna' });
  await anna.until(() => anna.find('Market'), 'the city');

  await anna.tap('Fight');
  await anna.until(() => anna.find('Fight the boss'), 'the road');
  // The first chapter leads to an office.
  expect(anna.find('worldMap')).toMatchObject({ m_n1: { visible: true } });
  await anna.tap('City');
  await anna.until(() => anna.find('Market'), 'the city');

  // The gift is written as "item,count" pairs. The three loaves are then found in the bag by their
  // count, "3".
  await anna.receive(`-1,5000;${bread},3`);
  await anna.tap('Bag');
  await anna.until(() => anna.find('3'), 'the bread in the bag');
  await anna.tap('3');
  await anna.until(() => anna.text().includes('Still warm.'), 'the bread’s window');
  await anna.tap('Close');
  await anna.tap(back);

  await anna.tap('Shop');
  await anna.until(() => anna.find('GoodsCell') ?? anna.find('CostKind'), 'the goods');
  // Taken after the gift has arrived, so that the gift can't hide what the purchase costs.
  const before = gold();
  await anna.tap('CostKind');
  await anna.until(() => anna.find('Buy'), 'the question how many');
  await anna.tap('Buy');
  await anna.until(() => anna.find('closeTip'), 'what was bought');
  await anna.tap('closeTip');
  expect(gold()).toBeLessThan(before);
  await anna.tap(back);
  await anna.until(() => anna.find('Market'), 'the city');
});

test('the town fills the screen, also when the phone is folded or unfolded', async () => {
  const notch = vi.spyOn(ScreenConfig, 'hasFringe', 'get');
  // The size belongs to a screen that later tests share, so it is put back even when this test
  // fails.
  onTestFinished(() => {
    notch.mockRestore();
    gameScreen.setScreenSize(720, 1280);
  });
  await play({ account: 'anna' });
  const town = neighbours.mainCity!.View!;
  // Returns to 1280 at the end, so that something left over from the tall screen would show. Each
  // pair holds the stage positions of the town's upper and lower edge.
  const edges = [1280, 1520, 1280].map(height => {
    notch.mockReturnValue(height > 1280);
    gameScreen.setScreenSize(720, height);
    return [town.localToStage(0, 0).y, town.localToStage(0, town.height).y];
  });
  expect(edges).toEqual([
    [0, 1280],
    [0, 1520],
    [0, 1280],
  ]);
});

test('the bag’s button has a red point while something in it can be opened', async () => {
  const ben = await play({ account: 'ben' });
  await ben.until(() => ben.find('Market'), 'the city');
  const isMarked = () => (MainRedPointSystem.Instance.getRedPoint(BAG) as { visible: boolean }).visible;
  // Asked before the gift as well, since otherwise a point that is always lit would pass.
  expect(isMarked()).toBe(false);
  await ben.receive(`${chest},1`);
  await ben.wait(1000);
  expect(isMarked()).toBe(true);

  await ben.tap('Bag');
  await ben.until(() => ben.find('1'), 'the chest');
  // The chest is found by its count, as just one was given.
  await ben.tap('1');
  await ben.until(() => ben.find('Open'), 'the chest’s window');
  await ben.tap('Open');
  await ben.wait(1000);
  expect(held(chest)).toBe(0);
  expect(isMarked()).toBe(false);
});

test('functions that aren’t open say so, and the diamonds lead to their page', async () => {
  const cleo = await play({ account: 'cleo' });
  await cleo.until(() => cleo.find('Market'), 'the city');
  await cleo.tap('Guild');
  await cleo.until(() => cleo.text().includes('Find companions'), 'a tip');
  await cleo.wait(500);
  await cleo.tap('closeBtn');
  await cleo.wait(500);
  await cleo.tap('DiamondClickItem');
  await cleo.until(() => cleo.find('$0.99'), 'the prices');
});

test('the veteran needs no tutorial, finds late functions open, and sees the server’s clock move', async () => {
  // The tutorial is switched on here, so it is the account itself that must make it unnecessary.
  const veteran = await play({ account: 'veteran', tutorial: true });
  await veteran.until(() => veteran.find('Market'), 'the city');
  expect(services.isGuiding()).toBe(false);
  expect([OFFICE, GUILD_WAR].map(id => services.data.FuncOpenData.funcHasOpen(id))).toEqual([true, true]);

  const before = GameUtils.ServerTime;
  await veteran.press('A day later');
  // Time also passes while the button is pressed. toBeCloseTo allows a difference of less than
  // 0.005 days, about seven minutes.
  expect((GameUtils.ServerTime - before) / DAY).toBeCloseTo(1);
});

/**
 * These icons are looked for on the road, the others in the city where the player starts.
 */
const onTheRoad = ['Rank', 'Starter pack', 'Free VIP', 'Adverts'];
test.each([...onTheRoad, 'Dailies', 'Goals', 'Benefits', 'Events', 'Diamonds', 'Advice'])(
  'the icon "%s" is in sight, and a tap on it opens a screen',
  async icon => {
    const player = await play({ account: 'veteran' });
    if (onTheRoad.includes(icon)) await player.tap('Fight');
    await player.wait(1500);
    // Kept from before the tap, because afterwards the same search might find nothing. The tap has
    // worked once this icon has left the stage or something lies over it.
    const entry = player.find(icon)!;
    await player.tap(icon);
    await player.until(() => !entry.isOnStage || !canTap(entry), 'a screen over the city', 5000);
  },
);

test('the road leads to the tasks of the chapter', async () => {
  const player = await play({ account: 'veteran' });
  await player.tap('Fight');
  await player.scrollTo('chaterTaskIcon');
  await player.tap('chaterTaskIcon');
  await player.until(() => player.find('Claim') && player.find('closeBtn'), 'the tasks', 5000);
});

describe('the veteran', () => {
  /** "Copy ID", five honours that explain themselves, and the head of the page. */
  const IN_THE_PROFILE = [
    'Component/n11',
    ...[0, 1, 2, 3, 4].map(honour => `n3/Component#${honour}`),
    'Head/LeavePageBox',
    'Head/wenhaoBox',
  ];
  let player: Player;
  // Works only between beforeEach, which puts the spy in place, and the restoring in afterEach.
  const errors = () => vi.mocked(H5Console.error).mock.calls.map(String);
  // Taps only if the landmark is missing, so a player who is already there isn't led away again.
  const goTo = async (landmark: string, way: string) => {
    if (player.find(landmark)) return;
    await player.tap(way);
    await player.wait(1500);
  };

  beforeEach(async () => {
    player = await play({ account: 'veteranWalks' });
    // Closes what an earlier test left open before anything is recorded. Errors from that clearing
    // up therefore don't count against the next test.
    await new Sitting(player).end();
    vi.spyOn(H5Console, 'error');
    outside.logged.length = 0;
  });
  afterEach(() => {
    // The faults are collected before the spies are restored, and compared only after that, so a
    // failing test doesn't leave its spy behind for the next one. Messages about enableSubscribe
    // or copying don't count.
    const faults = [...errors().filter(text => !/enableSubscribe|can’t copy/.test(text)), ...outside.logged];
    vi.restoreAllMocks();
    expect(faults).toEqual([]);
  });

  // The last column is the exact list, in order, that the walk must report as inPlace. A new
  // entrance of that kind has to be added here.
  test.each([
    ['city', 'Market', 'City', ['leftButtons/arrow', 'footerGroup/n322']],
    ['road', 'Fight the boss', 'Fight', ['leftButtons/arrow', 'footerGroup/n322']],
    ['profile', 'Copy ID', 'CharactorIcon', IN_THE_PROFILE],
  ])('reaches all entrances of the %s, and the back button leads back', async (_, landmark, way, inPlace) => {
    const walk = await walkEntrances(player, () => goTo(landmark, way));
    expect(walk).toEqual({
      entered: expect.toSatisfy(count => count > 10),
      inPlace,
      oneWay: [],
      covered: [],
    });
  });

  test('a double tap on the button between the city and the road goes there and stays', async () => {
    await goTo('Market', 'City');
    // The spot is read once, so the second tap hits the same place even if another button is there
    // by then.
    const { x, y } = centreOf(player.find('n322')!);
    for (let taps = 0; taps < 2; taps++) {
      pointer.tap(x, y);
      await player.wait(400);
    }
    await player.see('Fight the boss');
  });

  test('a link to one of the shops opens that one', async () => {
    const { ShopNode } = services.data;
    const shops: unknown[] = [];
    for (const link of ['Panel_120', 'Panel_123', 'Panel_125', 'Panel_2053']) {
      link_Click(link);
      await player.wait(1000);
      // Read before the shop is closed again. The four links must give the shops 1, 7, 5 and 20,
      // in this order.
      shops.push(ShopNode.CurrentShopId);
      await new Sitting(player).end();
    }
    expect(shops).toEqual([1, 7, 5, 20]);
  });

  test('arrives wherever the tables link to', async () => {
    // Gathers function ids from all these tables. Rows without q_goto, or with an empty one, turn
    // into an empty list, which flatMap drops.
    const functions = [
      ...q_getways.values().map(way => way.q_typeId),
      ...q_stronger_way.values().map(way => way.q_jump),
      ...q_adventures.values().map(way => way.q_openid),
      ...q_arena_entrance.values().map(way => way.q_key),
      ...LangProtoMgr.Instance.StrongWayTip.map(way => way.key),
      ...Object.values(innerTables).flatMap(table =>
        table.values().flatMap(row => ('q_goto' in row && row.q_goto) || []),
      ),
    ];
    // An id 120 becomes "Panel_120", while q_link already holds whole links. The set lets a target
    // named by several tables be visited once.
    const links = new Set([
      ...functions.map(id => `Panel_${id}`),
      ...q_tasktype.values().flatMap(row => row.q_link || []),
    ]);
    const dailyGoals = q_daily_task.values().filter(task => task.q_uitype > 0);
    // Links and daily goals become pairs of a name and an action, so that one loop can follow
    // both.
    const ways = [
      ...[...links].map(link => [link, () => link_Click(link)] as const),
      ...dailyGoals.map(task => [task.q_task_name, () => goToTarget(task.q_uitype, 0, () => {})] as const),
    ];
    // Names are collected and compared at the end, so one run shows all that lead astray and not
    // just the first.
    const astray: string[] = [];
    for (const [name, follow] of ways) {
      await goTo('Market', 'City');
      follow();
      await player.wait(500);
      // The road is asked for separately, so that a link which leads there counts as arrived even
      // when no screen has opened.
      const hasArrived = screens() || player.find('Fight the boss');
      // A tip that the function isn't open counts as astray too, though a dialog has opened.
      if (!hasArrived || uiSystem().hasDialogOpening(DialogWindowType.FuncOpenTip)) astray.push(name);
      await new Sitting(player).end();
    }
    expect(astray).toEqual([]);
  });
});
