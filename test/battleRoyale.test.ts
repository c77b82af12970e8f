import { expect, test } from 'vitest';
import { CastleState, getAreaId, type Tile, tileDistance } from '../src/data/config/battleRoyale/rules';
import { MapEvent, raise } from '../src/data/nodes/battleRoyale/mapEvent';
import { TeamState } from '../src/data/nodes/battleRoyale/teamInfo';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { pointer } from '../src/platform/pointer';
import { BattleRoyaleMain } from '../src/ui/features/battleRoyale/battleRoyaleMain';
import { BattleRoyaleGuideMgr } from '../src/ui/features/battleRoyale/guide/guideMgr';
import { royaleData } from '../src/ui/features/battleRoyale/map/mapUtils';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { mainPage } from '../src/ui/main/mainPageApi';
import { play } from './headless';

const NEXT_STAGE = 'Next stage of the battle of islands';
const scene = () => BattleRoyaleMain.instance!.m_scene;

type Lord = Awaited<ReturnType<typeof play>>;

function tapTile({ x, y }: Tile): void {
  raise(MapEvent.LOCATION, x, y);
  const pixel = scene().toPixelPos(x, y);
  const place = scene().toScreenPos(pixel.x, pixel.y);
  pointer.tap(place.x, place.y);
}

/** Taps the free tile of an area that is nearest to a place. */
function tapFreeTile(area: number, near: Tile): Tile {
  const [tile] = scene()
    .getTileGridList()
    .filter(grid => grid.area === area && !grid.getObj())
    .map(({ tileX: x, tileY: y }) => ({ x, y }))
    .sort((a, b) => tileDistance(a, near) - tileDistance(b, near));
  tapTile(tile);
  return tile;
}

function nearest(things: Iterable<{ point: Tile }>): Tile {
  const distance = (tile: Tile) => tileDistance(tile, royaleData().myCastle.pos);
  return [...things]
    .map(thing => thing.point)
    .filter(distance)
    .sort((a, b) => distance(a) - distance(b))[0];
}

/** The middle of the place that the lesson leaves open. */
// biome-ignore lint/complexity/useLiteralKeys: the overlay isn't public
const guideHole = () => BattleRoyaleGuideMgr.Instance['guide']!['overlay']['hole'];

const sees = (lord: Lord, text: string) => lord.until(() => lord.text().includes(text), text, 30_000);

/** As soon as it is there and has come to rest. */
async function tap(lord: Lord, what: string): Promise<void> {
  await lord.until(() => lord.find(what), what);
  await lord.wait(400);
  await lord.tap(what);
}

async function onTheMap(): Promise<Lord> {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await tap(lord, 'prompt8');
  await sees(lord, 'The course of a battle');
  await tap(lord, 'closeBtn');
  await sees(lord, 'Sand Vipers');
  await lord.press(NEXT_STAGE);
  await lord.until(() => lord.find('miniMap'), 'the map');
  return lord;
}

async function withCastle(): Promise<Lord> {
  const lord = await onTheMap();
  const home = tapFreeTile(1, { x: 6, y: 6 });
  await sees(lord, 'Found your castle here?');
  await tap(lord, 'OK');
  await lord.until(() => royaleData().myCastle.getState() === CastleState.standing, 'the castle');
  expect(royaleData().myCastle.pos).toMatchObject(home);
  return lord;
}

async function sendTroop(lord: Lord, tile: Tile): Promise<void> {
  tapTile(tile);
  await tap(lord, 'Send a troop');
  await tap(lord, 'March');
  await lord.wait(500);
}

// It comes first: once a season has run, the sandbox tells of it unasked.
test('the season is known after a change of account', async () => {
  for (const account of ['anna', 'veteran']) {
    const lord = await play({ account });
    expect(royaleData().season.hasSeason, account).toBe(true);
    await lord.open(PageUIType.battleRoyaleShow);
  }
});

test('a player mines, claims a task, chats, defends, flees the storm and wins', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  const mine = nearest(mapInfo.mapMine.values());
  await sendTroop(lord, mine);
  await sendTroop(lord, mine);
  await sees(lord, 'bound there already');
  await lord.until(() => myCastle.teams[0].state === TeamState.mining, 'the mining');
  await sees(lord, '✓');
  await tap(lord, 'task');
  await sees(lord, 'Win 3 fights');
  services.sendUIMsg(UIMsgType.closeDialogs);

  await tap(lord, 'smallIcon0');
  await lord.until(() => BattleRoyaleMain.instance!.chatWnd.children.length > 3, 'the chat above the map');
  mainPage()!.showChatPanel(false);

  await lord.press('An attack on my castle');
  await tap(lord, 'warning');
  await tap(lord, 'Set a defence');
  await tap(lord, 'team1');
  // News of the castle must not change the choice.
  await lord.press('Crystal for my castle');
  await lord.wait(300);
  await tap(lord, 'Defend');
  await lord.until(() => myCastle.teams[1].state === TeamState.defending, 'the defence');

  await lord.press(NEXT_STAGE);
  await lord.press(NEXT_STAGE);
  await sees(lord, 'the storm takes');
  tapFreeTile(2, { x: 10, y: 10 });
  await sees(lord, 'to move your castle');
  await tap(lord, 'OK');
  await lord.until(() => getAreaId(myCastle.pos.x, myCastle.pos.y) === 2, 'the move');

  await lord.press('My castle wins');
  await sees(lord, 'Castles razed');
  await tap(lord, 'sureButton');
  await sees(lord, 'The best lords');
  expect(mainPage()!.View!.m_littleIcons.parent).toBe(mainPage()!.View);
});

test.each([
  ['rogues', () => royaleData().mapInfo.mapBuff.values()],
  ['a castle', () => [...royaleData().mapInfo.mapCastle.values()].filter(castle => !castle.guildId)],
])('an attack on %s is shown in the small view, and replayed from the records', async (_, targets) => {
  const lord = await withCastle();
  await sendTroop(lord, nearest(targets()));
  await lord.until(() => lord.find('miniScene'), 'the small view');
  const small = GameCenter.fightList.find(fight => fight.isConnectToMinied)!;
  expect(lord.text()).not.toMatch(/Attack (won|failed)/);
  await lord.until(() => small.isDeleted, 'the end of the small fight', 15_000);
  await lord.until(() => /Attack (won|failed)/.test(lord.text()), 'the banner');

  await tap(lord, 'Records');
  await tap(lord, 'Details');
  await tap(lord, 'Watch the fight');
  await lord.until(() => GameCenter.tempFight?.isConnectToMinied === false, 'the replay');
  await lord.until(() => lord.find('OK'), 'its result', 120_000);
  await tap(lord, 'OK');
  await sees(lord, 'Watch the fight');
  expect(GameCenter.tempFight).toBe(null);
});

test('troops are edited and called back from their panel, and a fallen castle gets its result', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  await tap(lord, 'order0');
  for (let troop = 1; troop < myCastle.teams.length; troop++) await tap(lord, 'Next troop');
  await tap(lord, 'Confirm');
  await sees(lord, 'Your troops are saved.');
  await sendTroop(lord, nearest(mapInfo.mapMine.values()));
  await tap(lord, 'order0');
  await tap(lord, 'OK');
  await lord.until(() => myCastle.teams[0].state === TeamState.idle, 'the return');
  expect(royaleData().fightRecords).toEqual([]);

  await lord.press('My castle falls');
  await sees(lord, 'Your battle is over.');
  await tap(lord, 'sureButton');
  await tap(lord, 'order0');
  await sees(lord, 'You are out of this battle.');
});

test('the tutorial leads to a castle and a mine: its hand is all that a newcomer needs', async () => {
  const lord = await onTheMap();
  await lord.press('Teach me the battle of islands anew');
  const followHand = async () => {
    await lord.until(() => BattleRoyaleGuideMgr.Instance.isGuiding, 'a lesson');
    await lord.wait(1000);
    const { x, y } = guideHole();
    pointer.tap(x, y);
    await lord.wait(300);
  };
  for (let step = 0; step < 2; step++) await followHand();
  await lord.until(() => royaleData().myCastle.getMapMyCastle(), 'the castle');
  const mine = nearest(royaleData().mapInfo.mapMine.values());
  raise(MapEvent.LOCATION, mine.x, mine.y);
  for (let step = 0; step < 3; step++) await followHand();
  expect(royaleData().myCastle.teams[0].state).toBe(TeamState.marching);
  expect(royaleData().guide.getGroupIds()).toEqual([1, 2]);
});

test('a map that is left while it is asked for anew stays away', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.wait(300);
  await lord.open(PageUIType.battleRoyale);
  await lord.press(NEXT_STAGE);
  await lord.until(() => royaleData().isCanCreateBase, 'leave to found a castle on a map that opened early');

  lord.loseConnection();
  await lord.until(() => !royaleData().mapInfo.hasView, 'the resynchronisation');
  services.sendUIMsg(UIMsgType.closeAll);
  await lord.wait(2000);
  expect(
    scene()
      .getTileGridList()
      .some(tile => tile.isVisible()),
  ).toBe(false);
});
