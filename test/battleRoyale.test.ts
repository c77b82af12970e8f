/*
 * Plays the battle of islands with a headless client against a sandbox world, from the lobby over
 * map, troops and lessons to rankings, replays and results. `play` logs an account in and returns
 * the lord who taps and waits; `onTheMap` and `withCastle` build on it and bring him to the map or
 * to a standing castle. The client's state is read through `royaleData()`, while sandbox buttons,
 * `move` and `eliminate` change the server's season. `outside.delay`, `outside.isLate` and
 * `outside.release` decide when answers arrive, and many tests live from what happens before they
 * do.
 */
import { expect, test, vi } from 'vitest';
import { currentSeason, seasonInfo } from '../sandbox/game/battleRoyale/course';
import { eliminate, move } from '../sandbox/game/battleRoyale/marches';
import type { Season } from '../sandbox/game/battleRoyale/season';
import { press } from '../sandbox/game/buttons';
import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { fights } from '../src/core/fights';
import { orders } from '../src/core/orders';
import { ifStillHere } from '../src/core/whereabouts';
import { UI3DScene } from '../src/d3/ui/ui3DScene';
import {
  bigStageEnd,
  Camp,
  CastleState,
  getAreaId,
  getMonsters,
  PointType,
  RankFlag,
  sameTile,
  type Tile,
  TroopJob,
  tileDistance,
} from '../src/data/config/battleRoyale/rules';
import { MapEvent } from '../src/data/nodes/battleRoyale/mapEvent';
import { BattleRoyaleRebotInfo } from '../src/data/nodes/battleRoyale/rebotInfo';
import { TeamState } from '../src/data/nodes/battleRoyale/teamInfo';
import type { ReplayObject } from '../src/data/replays/replayObject';
import { TEAM_ENEMY, TEAM_MY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { fightScreen } from '../src/fight/ports';
import { DialogWindowType } from '../src/framework/dialogTypes';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { lang } from '../src/framework/utils/lang';
import type { List } from '../src/platform/kit/list';
import { pointer } from '../src/platform/pointer';
import { gameScreen } from '../src/platform/screen';
import {
  BRFightRoundBean,
  BRRecordBean,
  BRSeasonBean,
  NotifyFightResultMsg,
  PointBean,
  ReqBRRankMsg,
  ReqBRTroopOptMsg,
  ResBRGuideInfoMsg,
  ResBRMyCastleInfoMsg,
  ResBRRankMsg,
  ResBRSeasonInfoMsg,
  TroopInMapBean,
} from '../src/protocol/battleRoyale';
import { ResHeartMsg } from '../src/protocol/connection';
import { RoleSimpleBean } from '../src/protocol/roleRecords';
import { ReqLeaveSglZoneMsg } from '../src/protocol/zoneFight';
import { openRoyaleMap } from '../src/ui/common/battleRoyale/entry';
import { BattleRoyaleMain } from '../src/ui/features/battleRoyale/battleRoyaleMain';
import { atlasUrl, castleImages } from '../src/ui/features/battleRoyale/campItem';
import { BattleRoyaleGuideMgr } from '../src/ui/features/battleRoyale/guide/guideMgr';
import { MapUtils, royaleData, royaleReq } from '../src/ui/features/battleRoyale/map/mapUtils';
import type { MiniMapPanel } from '../src/ui/features/battleRoyale/map/miniMap';
import { neighbours } from '../src/ui/framework/neighbours';
import { openDialog } from '../src/ui/framework/openDialog';
import { outside, play } from './headless';

const NEXT_STAGE = 'Next stage of the battle of islands';
/**
 * Looked up at each call instead of being kept, since the map is closed and opened again within
 * some tests. It throws while there is no map.
 */
const scene = () => BattleRoyaleMain.instance!.m_scene;

type Lord = Awaited<ReturnType<typeof play>>;

/**
 * The map jumps to the tile first, because the place on screen depends on where the map stands.
 * Only then are tile, map pixel and screen position worked out, in that order.
 */
function tapTile({ x, y }: Tile): void {
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, x, y);
  const pixel = scene().toPixelPos(x, y);
  const place = scene().toScreenPos(pixel.x, pixel.y);
  pointer.tap(place.x, place.y);
}

/** Taps the free tile of an area that is nearest to a place. */
function tapFreeTile(area: number, near: Tile): Tile {
  // `filter` and `map` make new arrays, so the sorting leaves the scene's own list as it is. An
  // area without a free tile would give `undefined` and fail in `tapTile`.
  const [tile] = scene()
    .getTileGridList()
    .filter(grid => grid.area === area && !grid.getObj())
    .map(({ tileX: x, tileY: y }) => ({ x, y }))
    .sort((a, b) => tileDistance(a, near) - tileDistance(b, near));
  tapTile(tile);
  return tile;
}

/**
 * The filter drops whatever lies at distance 0, that is, on the tile of the own castle: of the
 * distances 0, 3 and 2 the thing at 2 is returned. The castle's position must be known before the
 * call, and without candidates the result is `undefined`.
 */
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

/**
 * The battle is started first, then the lobby is opened and the explanation that lies over it
 * closed. The next stage is pressed while the lord waits in the lobby, and the map then comes
 * without another tap.
 */
async function onTheMap(): Promise<Lord> {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.taps('prompt8');
  await sees(lord, 'The course of a battle');
  await lord.taps('closeBtn');
  await sees(lord, 'Sand Vipers');
  await lord.press(NEXT_STAGE);
  await lord.see('miniMap');
  return lord;
}

/**
 * Leaves the lord with a standing castle in area 1. The tile really tapped is returned by
 * `tapFreeTile` and compared with the castle's position, since (6, 6) itself may be taken.
 */
async function withCastle(): Promise<Lord> {
  const lord = await onTheMap();
  const home = tapFreeTile(1, { x: 6, y: 6 });
  await sees(lord, 'Found your castle here?');
  await lord.taps('OK');
  await lord.until(() => royaleData().myCastle.getState() === CastleState.standing, 'the castle');
  expect(royaleData().myCastle.pos).toMatchObject(home);
  // The scene's object may have no `ui`, or one without an icon. Both cases end in a value that
  // differs from the expected address, so the expectation fails instead of throwing.
  const castle = scene().getObj(home.x, home.y)?.ui;
  expect(castle && 'm_icon' in castle && castle.m_icon.url).toBe(atlasUrl + castleImages[Camp.own]);
  return lord;
}

/**
 * Returns once the march is ordered, without waiting for the server to confirm it. Callers that
 * need the troop on its way wait for its state themselves, and others use the gap to send a second
 * order at once.
 */
async function sendTroop(lord: Lord, tile: Tile): Promise<void> {
  tapTile(tile);
  await lord.taps('Send a troop', 'March');
}

// It comes first: once a season has run, the sandbox tells of it unasked.
test('the season is known after a change of account in the midst of a fight', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.until(() => fights.handler, 'the code of fights');
  fights.handler!.onTestFight(undefined);
  await lord.until(() => GameCenter.tempFight, 'the fight');
  await lord.wait(1000);
  // The second login comes while the fight is still running. Nothing is awaited between it and the
  // expectation, so the season has to be known by the time `play` returns.
  await play({ account: 'anna' });
  expect(royaleData().season.hasSeason).toBe(true);
});

test('the lobby shows the last champions until the next season begins', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.until(() => royaleData().season.hasSeason, 'the season');
  // Set before the opening; unlike `onTheMap`, the test then has no explanation of the course to
  // close.
  royaleData().isOpenedProcess = true;
  services.windows.openBattleRoyale();
  await sees(lord, 'Sand Vipers');
  await lord.press('Start a battle of islands');
  await lord.until(() => royaleData().season.isSeasonBegin, 'its announcement');
  // The map may have asked for it before its season ended.
  orders.deliver(new ResBRMyCastleInfoMsg());
  await lord.wait(1000);
  expect(lord.text()).toContain('Sand Vipers');
});

test('the next battle begins when its countdown ends, and runs when the clock was moved into its midst', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.press('An hour later');
  royaleData().isOpenedProcess = true;
  services.windows.openBattleRoyale();
  await sees(lord, 'The next battle begins in');
  await lord.press(NEXT_STAGE);
  await lord.see('miniMap');
  expect(royaleData().season.getBigStageId()).toBe(1);
  // The start time is a bigint and `Date` takes a number, hence the conversion. The hour is read
  // in UTC, so the time zone of the machine doesn't matter.
  const start = new Date(Number(royaleData().season.getStartTime()));
  expect([start.getUTCHours(), start.getUTCMinutes()]).toEqual([20, 0]);

  await lord.press('An hour later');
  // `moveClock` takes a difference, not a time. The stage end counts in seconds from the start:
  // were it 300, the target would be the start plus 300 000 ms, and the present time is taken off
  // that.
  outside.world.moveClock(
    Number(seasonInfo(outside.world).season.startTime) + 1000 * bigStageEnd(1) - outside.world.now(),
  );
  await lord.until(() => royaleData().season.getBigStageId() === 2, 'the second stage');
});

test('a player mines, claims a task, chats, defends, flees the storm and wins', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  const mine = nearest(mapInfo.mapMine.values());
  await sendTroop(lord, mine);
  // The second order for the same mine is to be refused with a message, while the first troop goes
  // on and begins to mine.
  await sendTroop(lord, mine);
  await sees(lord, 'bound there already');
  await lord.until(() => myCastle.teams[0].state === TeamState.mining, 'the mining');
  await sees(lord, '✓');
  await lord.taps('task');
  await sees(lord, 'Win 3 fights');
  services.sendUIMsg(UIMsgType.closeDialogs);

  await lord.taps('smallIcon0');
  await lord.until(() => BattleRoyaleMain.instance!.chatWnd.children.length > 3, 'the chat above the map');
  neighbours.mainPage!.showChatPanel(false);

  await lord.press('An attack on my castle');
  await lord.taps('warning');
  await lord.taps('Set a defence');
  await lord.taps('team1');
  // News of the castle must not change the choice.
  await lord.press('Crystal for my castle');
  await lord.wait(300);
  await lord.taps('Defend');
  // The first troop is bound to the mine, so the defence is given to the second, at index 1.
  await lord.until(() => myCastle.teams[1].state === TeamState.defending, 'the defence');

  await lord.press(NEXT_STAGE);
  await sees(lord, 'The storm reaches your castle');
  // First a tile in area 1, which the storm will reach as well, so the question carries a warning.
  // It is cancelled, and the castle stays where it is for the next stage.
  tapFreeTile(1, myCastle.pos);
  await sees(lord, 'The storm will soon reach that place too.');
  await lord.taps('Cancel');

  await lord.press(NEXT_STAGE);
  await sees(lord, 'the storm takes');
  // Area 2 isn't threatened yet, so the same question must come without the warning.
  tapFreeTile(2, { x: 10, y: 10 });
  await sees(lord, 'to move your castle');
  expect(lord.text()).not.toContain('will soon reach');
  await lord.taps('OK');
  await lord.until(() => getAreaId(myCastle.pos.x, myCastle.pos.y) === 2, 'the move');

  await lord.taps('smallIcon0');
  await lord.press('My castle wins');
  await sees(lord, 'Castles razed');
  await lord.taps('sureButton');
  await sees(lord, 'The best lords');
  // While the map was open the small icons could be elsewhere; after the result they must hang in
  // the view of the main page again.
  expect(neighbours.mainPage!.View!.m_littleIcons.parent).toBe(neighbours.mainPage!.View);
  services.sendUIMsg(UIMsgType.closeAll);
  // The chat went with the map, so its icon is back.
  await lord.see('smallIcon0');
});

// The targets are functions because the map's data exist only once `withCastle` has run inside the
// test, long after this table is built.
test.each([
  ['rogues', () => royaleData().mapInfo.mapBuff.values()],
  ['a castle', () => [...royaleData().mapInfo.mapCastle.values()].filter(castle => !castle.guildId)],
])('an attack on %s is shown in the small view, and replayed from the records', async (_, targets) => {
  const lord = await withCastle();
  GameCenter.setAutoUseBigSkill(false);
  // A spy without an implementation still calls the real method. These two are there to read the
  // last call, which must have emptied both titles.
  const setListTitle = vi.spyOn(fightScreen.page, 'setListTitle');
  const setCopyName = vi.spyOn(fightScreen.page, 'setCopyName');
  await sendTroop(lord, nearest(targets()));
  await lord.see('miniScene');
  // The fight is kept by reference, so that `isDeleted` can still be read from it after the small
  // view has ended.
  const small = GameCenter.fightList.find(fight => fight.scene.isConnectToMinied)!;
  // it leaves nothing to the next fight on screen
  expect(GameCenter.autoUseBigSkill).toBe(false);
  expect(setListTitle).toHaveBeenLastCalledWith('', '');
  expect(setCopyName).toHaveBeenLastCalledWith('', '');
  setListTitle.mockRestore();
  setCopyName.mockRestore();
  // The outcome must not be given away while the small fight is still running; the banner may come
  // only after its end.
  expect(lord.text()).not.toMatch(/Attack (won|failed)/);
  await lord.until(() => small.isDeleted, 'the end of the small fight', 15_000);
  await lord.until(() => /Attack (won|failed)/.test(lord.text()), 'the banner');

  await lord.taps('Records');
  await lord.taps('Details');
  await lord.taps('Watch the fight');
  // Compared with `false` itself, because the optional chain gives `undefined` while there is no
  // fight, and that must not pass for a replay on the big screen.
  await lord.until(() => GameCenter.tempFight?.scene.isConnectToMinied === false, 'the replay');
  await lord.until(() => lord.find('OK'), 'its result', 120_000);
  await lord.taps('OK');
  await sees(lord, 'Watch the fight');
  expect(GameCenter.tempFight).toBe(null);
  // a replay has entered no zone
  expect(lord.sent(ReqLeaveSglZoneMsg)).toEqual([]);
});

test('troops are edited and called back from their panel, and a fallen castle gets its result', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  // The faces carry no name to tap by, so a point within the troop's panel is converted to stage
  // coordinates.
  const faces = lord.find('troop0')!.localToStage(60, 100);
  pointer.tap(faces.x, faces.y);
  // Counting starts at 1 because the first troop is already in view: with three troops there are
  // two taps.
  for (let troop = 1; troop < myCastle.teams.length; troop++) await lord.taps('Next troop');
  await lord.taps('Confirm');
  await sees(lord, 'Your troops are saved.');
  await sendTroop(lord, nearest(mapInfo.mapMine.values()));
  // before the troop arrives
  await lord.tap('order0');
  await lord.wait(400);
  await lord.tap('OK');
  await lord.until(() => myCastle.teams[0].state === TeamState.idle, 'the return');
  // The troop turned back before it reached the mine, so no fight can have been recorded.
  expect(royaleData().fightRecords).toEqual([]);

  await lord.press('My castle falls');
  await sees(lord, 'Your battle is over.');
  await lord.taps('sureButton');
  await lord.taps('order0');
  await sees(lord, 'You are out of this battle.');
});

/** Alone on the map: where an ally had come first there would be no fight. */
async function fightForMine(lord: Lord): Promise<void> {
  const season = currentSeason(outside.world)!;
  // Only robots are removed; the castles of real accounts, the lord's own among them, stay.
  for (const castle of season.standing) if (castle.isRobot) eliminate(season, castle);
  await sendTroop(lord, nearest(royaleData().mapInfo.mapMine.values()));
  await lord.until(() => royaleData().fightRecords.length, 'the fight', 30_000);
}

/**
 * Each step waits for a lesson, lets the hand come to rest and then taps the middle of the hole.
 * The hole is read anew for each step, as it moves on with the lesson. After the last tap nothing
 * is checked: the caller must wait for the effect.
 */
async function followHand(lord: Lord, steps: number): Promise<void> {
  for (let step = 0; step < steps; step++) {
    await lord.until(() => BattleRoyaleGuideMgr.Instance.isGuiding, 'a lesson');
    await lord.wait(500);
    const { x, y } = guideHole();
    pointer.tap(x, y);
    await lord.wait(300);
  }
}

test('the tutorial leads to a castle, a mine, a defence and a move: its hand is all that a newcomer needs', async () => {
  const lord = await onTheMap();
  const { myCastle, mapInfo, guide } = royaleData();
  await lord.press('Teach me the battle of islands anew');
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 6, 6);
  // The first tap picks the tile and the second confirms the castle.
  await followHand(lord, 2);
  await lord.until(() => myCastle.getMapMyCastle(), 'the castle');
  const mine = nearest(mapInfo.mapMine.values());
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, mine.x, mine.y);
  // Three taps, as in `sendTroop`: the mine, the sending of a troop and the march.
  await followHand(lord, 3);
  expect(myCastle.teams[0].state).toBe(TeamState.marching);

  await lord.press('An attack on my castle');
  await followHand(lord, 3);
  expect(myCastle.isDefMyCastle).toBe(true);

  await lord.press('Crystal for my castle');
  await lord.press(NEXT_STAGE);
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 10, 10);
  await followHand(lord, 2);
  await lord.until(() => getAreaId(myCastle.pos.x, myCastle.pos.y) === 2, 'the move');
  // The groups are listed in the order in which they were taught: castle, mine, defence, move.
  expect(guide.getGroupIds()).toEqual([1, 2, 3, 4]);
});

test('who closes the window to which a lesson has led is taught anew, and only of a mine that his troops can reach', async () => {
  const lord = await onTheMap();
  const { myCastle, mapInfo } = royaleData();
  await lord.press('Teach me the battle of islands anew');
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 6, 6);
  await followHand(lord, 1);
  // The window is closed between the two steps of the lesson. It has to start over from its first
  // step, so two taps are needed again afterwards, not the one that was left.
  await lord.taps('Cancel');
  await lord.wait(5000);
  await followHand(lord, 2);
  await lord.until(() => myCastle.getMapMyCastle(), 'the castle');

  // Sorted with the greatest distance first, so of mines at 3 and 9 the one at 9 leads. The map
  // then jumps there, and no lesson may begin for a mine out of reach.
  const farthest = [...mapInfo.mapMine.values()]
    .map(({ point }) => point)
    .filter(({ x, y }) => getAreaId(x, y) === 1)
    .sort((a, b) => tileDistance(b, myCastle.pos) - tileDistance(a, myCastle.pos));
  const [{ x, y }] = farthest;
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, x, y);
  await lord.wait(3000);
  expect(BattleRoyaleGuideMgr.Instance.isGuiding).toBe(false);
});

test('whose castle stands far from any mine is shown one, and a defence also before that', async () => {
  const lord = await onTheMap();
  const mines = [...royaleData().mapInfo.mapMine.values()].map(({ point }) => point);
  // Looks for a free tile in column 4, below row 8, whose distance to every mine is greater than
  // 2: a mine at 2 rules it out, one at 3 doesn't.
  const remote = scene()
    .getTileGridList()
    .map(({ tileX: x, tileY: y }) => ({ x, y }))
    .find(
      tile =>
        tile.x === 4 &&
        tile.y > 8 &&
        !scene().getObj(tile.x, tile.y) &&
        mines.every(mine => tileDistance(mine, tile) > 2),
    )!;
  await lord.press('Teach me the battle of islands anew');
  tapTile(remote);
  await sees(lord, 'Found your castle here?');
  await lord.taps('OK');
  await sees(lord, 'Nobody defends your castle.');
  await sees(lord, 'Send a troop to this mine');

  const { x, y } = remote;
  // Jumps to the far side of the map in both directions. The tile lies in column 4, so x becomes
  // 50; y becomes 50 for a row below 26 and 2 for the others.
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, x < 26 ? 50 : 2, y < 26 ? 50 : 2);
  await lord.wait(3000);
  expect(BattleRoyaleGuideMgr.Instance.isGuiding).toBe(false);
  await lord.press('An attack on my castle');
  // The lesson on the mine was left undone, and the defence must be taught all the same.
  await sees(lord, 'Set a defence.');
  await followHand(lord, 3);
  expect(royaleData().myCastle.isDefMyCastle).toBe(true);
  await lord.until(() => !lord.text().includes('Nobody defends your castle.'), 'the defence on the map');
});

test('a lesson that began before the server told what the player knows leaves the map free', async () => {
  const lord = await onTheMap();
  await lord.wait(1000);
  // An empty message makes the client believe that nothing has been taught yet, and the event
  // makes it check again. So a lesson begins although the server knows better.
  royaleData().guide.setData(new ResBRGuideInfoMsg());
  MsgDispatcher.Instance.sendEvent(MapEvent.RESET_GUIDE_CHECK);
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 6, 6);
  await lord.until(() => BattleRoyaleGuideMgr.Instance.isGuiding, 'the lesson');
  const known = new ResBRGuideInfoMsg({ guideGroupIds: [1, 2, 3, 4] });
  orders.deliver(known);
  // Nothing is awaited after the delivery: the lesson has to end while the message is being
  // handled.
  expect(BattleRoyaleGuideMgr.Instance.isGuiding).toBe(false);
});

test('on a slow line nobody is taught what he knows already', async () => {
  await onTheMap();
  // The first login has brought the battle to its first stage and is replaced here, so this client
  // has to learn everything over a slow line.
  const lord = await play({ account: 'veteran' });
  await lord.until(() => royaleData().season.isStageBegin, 'the battle');
  outside.delay = 30;
  services.windows.openBattleRoyale();
  await lord.see('miniMap');
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 6, 6);
  let lessons = 0;
  // Looks 80 times, every 100 ms, because a lesson that flashes up and goes again would escape a
  // single look at the end. Each `true` adds 1 to the sum.
  for (let passed = 0; passed < 8000; passed += 100) {
    await lord.wait(100);
    lessons += Number(BattleRoyaleGuideMgr.Instance.isGuiding);
  }
  outside.delay = 1;
  expect(lessons).toBe(0);
});

test('a lesson that lets the player tap nothing else points elsewhere when another castle settles on its tile', async () => {
  const lord = await onTheMap();
  await lord.press('Teach me the battle of islands anew');
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 6, 6);
  await lord.until(() => BattleRoyaleGuideMgr.Instance.isGuiding, 'the lesson');
  const { x, y } = scene().screenCentreToTilePos();
  const season = currentSeason(outside.world)!;
  // The lord has no castle yet, so the first standing one belongs to somebody else. It settles on
  // the tile in the middle of the screen, and the hand has to find a free one.
  move(season, season.standing[0], { x, y });
  await lord.wait(2500);
  await followHand(lord, 2);
  await lord.until(() => royaleData().myCastle.getMapMyCastle(), 'the castle');
});

test('who founds his castle before he is taught to isn’t taught it while the server answers', async () => {
  const lord = await onTheMap();
  await lord.press('Teach me the battle of islands anew');
  tapFreeTile(1, { x: 6, y: 6 });
  await sees(lord, 'Found your castle here?');
  await lord.tap('OK');
  outside.delay = 40;
  const { myCastle } = royaleData();
  // One entry for each 100 ms until the castle stands. More than 20 of them prove that the wait
  // lasted over two seconds; without that, a quick answer would make the missing lesson mean
  // nothing.
  const taught: boolean[] = [];
  while (myCastle.getState() !== CastleState.standing) {
    await lord.wait(100);
    taught.push(BattleRoyaleGuideMgr.Instance.isGuiding);
  }
  outside.delay = 1;
  expect([taught.length > 20, taught.includes(true)]).toEqual([true, false]);
});

test('a task teaches its lesson, and a troop helps an ally until it is called back', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  // Three ways to shift the map under the hand: landscape, portrait again, and a jump. After each
  // the lesson must be gone at once, and the next round starts it anew from the task.
  const moves = [
    () => gameScreen.setScreenSize(1280, 720),
    () => gameScreen.setScreenSize(720, 1280),
    () => MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 10, 10),
  ];
  for (const moveMap of moves) {
    await lord.taps('task');
    expect(BattleRoyaleGuideMgr.Instance.isGuiding).toBe(true);
    moveMap();
    expect(BattleRoyaleGuideMgr.Instance.isGuiding, 'a hand that points beside its target').toBe(false);
  }
  await lord.taps('task');
  await followHand(lord, 3);
  expect(myCastle.teams[0].state).toBe(TeamState.marching);

  const allies = [...mapInfo.mapCastle.values()].filter(
    ({ castleId }) => royaleData().getCityType(castleId) === Camp.guild,
  );
  tapTile(nearest(allies));
  await lord.taps('Help defend');
  await lord.taps('Defend');
  await lord.until(() => myCastle.teams[1].state === TeamState.helping, 'the help', 30_000);
  await lord.taps('order1');
  await lord.taps('OK');
  // Called back, the troop isn't idle at once: it marches home first.
  await lord.until(() => myCastle.teams[1].state === TeamState.marching, 'the way home');
});

test('a scroll fetches the rest of a ranking; it comes anew at each opening, and after a lost connection, as does a result', async () => {
  const lord = await withCastle();
  const ranks = () => royaleData().rankInfo.getPersonalRanks(RankFlag.score);
  const castles = royaleData().mapInfo.mapCastle.size;
  await lord.taps('Ranks');
  for (let page = 0; page < 3; page++) {
    await lord.wait(500);
    (lord.find('personalRank') as List).scrollPane.scrollToEnd();
  }
  await lord.wait(500);
  // The battle goes on between the pages: whoever drops to the next one leaves a gap.
  const places = ranks().map(({ rank }) => rank);
  // The first place is 1, the last equals the number of castles, and a set as large as the list
  // rules out doubles.
  expect([places[0], places.at(-1), new Set(places).size]).toEqual([1, castles, places.length]);
  // A few gaps are allowed: with 50 castles at least 48 places must have come.
  expect(places.length).toBeGreaterThan(castles - 3);
  // Emptied before the connection is lost, so that any places found afterwards must have been
  // fetched by the new connection.
  royaleData().rankInfo.clearPersonalRank();
  lord.loseConnection();
  await lord.until(() => ranks().length, 'the ranking', 30_000);
  await lord.taps('closeBtn');
  const [before] = ranks();
  await lord.taps('Ranks');
  // Compares the objects, not their content: even an unchanged first place is a new object once
  // the ranking has come again. The length is tested first because the list may be empty in
  // between.
  await lord.until(() => ranks().length && ranks()[0] !== before, 'the places of now');
  await lord.taps('closeBtn');

  press(outside.world, 'My castle falls');
  await lord.until(() => royaleData().myCastle.getState() === CastleState.out, 'the fall');
  // The connection goes right after the fall is known and before the result has been seen, so the
  // result has to come over the new one.
  lord.loseConnection();
  await sees(lord, 'Your battle is over.');
});

test('the map comes also when the server tells of the season late, whatever the player taps meanwhile', async () => {
  await onTheMap();
  // Messages with these ids are held back until `release`. The filter is set before the login, so
  // the news of the season is caught from the very beginning.
  outside.isLate = id => [ResBRSeasonInfoMsg, ResHeartMsg].some(type => type.id === id);
  const lord = await play({ account: 'veteran' });
  openRoyaleMap();
  await lord.see('miniMap');
  // As a tap on a packet in the chat does.
  ifStillHere(() => {});
  outside.release();
  await lord.until(() => royaleData().mapInfo.hasView, 'the map');
});

test('nobody who taps the map before the server has told of the season reads that the battle is still to open', async () => {
  await onTheMap();
  outside.isLate = id => [ResBRSeasonInfoMsg, ResHeartMsg].some(type => type.id === id);
  const lord = await play({ account: 'veteran' });
  openRoyaleMap();
  await lord.see('miniMap');
  tapTile({ x: 6, y: 6 });
  await lord.wait(300);
  expect(lord.text()).not.toContain('The battle opens');
  outside.release();
  // No second tap follows the release: the question must come from the tap that was made while the
  // season was unknown.
  await sees(lord, 'Found your castle here?');
});

test('the situation is asked for anew, though it was closed before its last answer came', async () => {
  const lord = await withCastle();
  outside.delay = 20;
  await lord.taps('Situation', 'close');
  await lord.wait(3000);
  outside.delay = 1;
  // The answer arrived after the window was closed, and its places were kept nevertheless.
  expect(royaleData().rankInfo.getPersonalRankCount(RankFlag.situation)).toBeGreaterThan(0);
  lord.sent(ReqBRRankMsg);
  await lord.taps('Situation');
  // The request must begin at place 0 and not go on behind the places that are already there.
  // Matching against an array also demands that it is the one request sent.
  expect(lord.sent(ReqBRRankMsg)).toMatchObject([{ from: 0 }]);

  await lord.wait(1000);
  // The window is still open when its list is emptied. The places must return by themselves,
  // without a tap or a scroll.
  royaleData().rankInfo.clearPersonalRank();
  await lord.wait(20_000);
  expect(royaleData().rankInfo.getPersonalRankCount(RankFlag.situation), 'a short one grows').toBe(20);
});

test('between seasons the rankings say that the player has no place', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.until(() => royaleData().season.hasSeason, 'the season');
  // The greatest signed 64-bit number as the start puts the season into a future that no clock
  // here reaches, so none is running.
  royaleData().season.setSeason(new BRSeasonBean({ startTime: 2n ** 63n - 1n }));
  openDialog(DialogWindowType.BattleRoyaleRankDlg, [RankFlag.score, RankFlag.guilds]);
  await sees(lord, lang('nomingci'));
  expect(lord.sent(ReqBRRankMsg)).toEqual([]);
});

test('who founds no castle in time has no task any more', async () => {
  const lord = await onTheMap();
  await lord.see('task');
  // The stages are pressed on until castles can no longer be founded. The pause lets the news
  // reach the client before the condition is read again; otherwise more stages than needed could
  // pass.
  while (royaleData().isCanCreateBaseStage) {
    await lord.press(NEXT_STAGE);
    await lord.wait(500);
  }
  expect(!!lord.find('task')).toBe(false);
});

// `happen` is called while the client is cut off. The second case ignores its argument and presses
// on until the world has no current season, however many stages that takes. `next` is what must be
// seen after the result is confirmed.
test.each([
  [
    'a castle that falls',
    (season: Season) => eliminate(season, season.standingCastle(MapUtils.getMyCastleId())!),
    'miniMap',
  ],
  [
    'a season that ends',
    () => {
      while (currentSeason(outside.world)) press(outside.world, NEXT_STAGE);
    },
    'The best lords',
  ],
])('%s during a lost connection has its result, and then the way on', async (_, happen, next) => {
  const lord = await withCastle();
  lord.loseConnection();
  // Waits until the server has dropped the connection; what happened earlier could still reach the
  // client as ordinary news.
  await lord.until(() => !outside.world.connections.size, 'the silence');
  happen(currentSeason(outside.world)!);
  await sees(lord, 'Your battle is over.');
  await lord.taps('OK');
  await lord.until(() => !lord.text().includes('Your battle is over.'), 'the way on');
  await lord.see(next);
});

test('whose castle falls while he is in the city is told on the map, once, and how long he lasted', async () => {
  const lord = await withCastle();
  // Leaves for the city, makes sure that the map is gone, lets ten seconds pass and opens the map
  // anew. The first return must show the result, the second must not.
  const returnToMap = async () => {
    services.sendUIMsg(UIMsgType.closeAll);
    await lord.until(() => !lord.find('miniMap'), 'the city');
    await lord.wait(10_000);
    services.windows.openBattleRoyale();
    await lord.see('miniMap');
  };
  services.sendUIMsg(UIMsgType.closeAll);
  await lord.until(() => !lord.find('miniMap'), 'the city');
  await lord.press('My castle falls');
  await returnToMap();
  await lord.see('sureButton');
  expect(lord.text()).toContain('Your battle is over.');
  // The text still holds its markup, and the dot matches the slash of the closing tag. The time
  // must lie between 00:00 and 00:09, although ten seconds have passed in the city since the fall.
  expect(lord.text()).toMatch(/Survived<.font> +00:0\d/);
  await lord.taps('sureButton');
  await returnToMap();
  await lord.wait(4000);
  expect(lord.text()).not.toContain('Your battle is over.');
});

test('the map shows no march that ended during a lost connection, while the player was in the city', async () => {
  const lord = await withCastle();
  services.sendUIMsg(UIMsgType.closeAll);
  const { mapTeam } = royaleData().mapInfo;
  await lord.until(() => mapTeam.size > 5, 'marches');
  // A snapshot of the ids, because `mapTeam` itself goes on changing.
  const marches = [...mapTeam.keys()];
  outside.isDeaf = true;
  await lord.wait(20_000);
  lord.loseConnection();
  outside.isDeaf = false;
  await lord.wait(5000);
  services.windows.openBattleRoyale();
  await lord.see('miniMap');
  const onTheWay = [...currentSeason(outside.world)!.troops].map(troop => troop.march?.troopId);
  // Only the marches known before the silence are judged. One that is still shown must also be on
  // its way in the server's season; new marches don't count here.
  expect(marches.filter(id => mapTeam.has(id) && !onTheWay.includes(id))).toEqual([]);
});

test('the lobby gives way to a battle that has begun during a lost connection', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.until(() => royaleData().season.hasSeason, 'the season');
  royaleData().isOpenedProcess = true;
  await lord.open(PageUIType.battleRoyaleShow);
  lord.loseConnection();
  await lord.until(() => !outside.world.connections.size, 'the silence');
  // Both buttons are pressed on the world itself while no client is connected, so the lobby can
  // learn of the battle only from what it is told on its return.
  press(outside.world, 'Start a battle of islands');
  press(outside.world, NEXT_STAGE);
  await lord.see('miniMap');
});

test('the records tell also of a fight during a lost connection', async () => {
  const lord = await withCastle();
  await fightForMine(lord);
  const [{ id }] = royaleData().fightRecords;
  await lord.taps('Records');
  // The real record is swapped for one with the id just below it, as if the fight had happened
  // unseen. After the new connection the real id must be in the list again.
  royaleData().fightRecords = [new BRRecordBean({ id: id - 1n })];
  lord.loseConnection();
  await lord.until(() => royaleData().fightRecords.some(record => record.id === id), 'its record');
});

test('a replay builds a monster beside the heroes of a side, with the health that it has kept', async () => {
  const lord = await withCastle();
  await fightForMine(lord);
  const [{ fightRounds, defenderMId }] = royaleData().fightRecords;
  let told: ReplayObject | undefined;
  services.data.fightReplay.loadRecord(fightRounds[0].videoId, null, (_id, replay) => {
    told = replay;
  });
  await lord.until(() => told, 'the record');
  services.sendUIMsg(UIMsgType.closeAll);
  const [{ modelId, level }] = getMonsters(defenderMId, PointType.mine);
  const monster = { monModelId: modelId, lvAttrId: level, zoneFactorId: 1 };
  // Overrides three fields of a real record: both sides get the same monster, and the 7 in
  // `saveData2` must come back below as the health of the only fighter on the enemy's side. The
  // own side counts six with its monster.
  const otherMsg = {
    ...told!.otherMsg,
    MonCombinMId1: monster,
    MonCombinMId2: monster,
    saveData2: [[1, 7, 0]],
  };
  const replay = { ...told!, otherMsg } as ReplayObject;
  fights.handler!.onPlayFightVideoBattleRoyalePVP({
    replay,
    onFinish() {},
    showsLoading: false,
    canLeave: true,
  });
  await lord.until(() => GameCenter.tempFight, 'the replay');
  const team = (id: number) => GameCenter.tempFight!.field.getPlayerManager().getAllTeamPlayer(id);
  expect(team(TEAM_MY)).toHaveLength(6);
  expect(team(TEAM_ENEMY).map(fighter => fighter.health.getHp())).toEqual([7]);
});

test('a troop that sets out after the end of its fight is seen on its way home', async () => {
  await withCastle();
  const { myCastle, mapInfo } = royaleData();
  const [{ mineId: targetId, point: beginPoint }] = mapInfo.mapMine.values();
  const { castleId } = myCastle.data;
  const hub = MsgDispatcher.Instance;
  // Reports a troop on its way from the mine to the castle, marked as returning, and gives back
  // the map's object for it, which is looked up by the id as a string.
  const comeHome = (troopId: bigint) => {
    const way = { beginPoint, targetPoint: new PointBean(myCastle.pos), isReturn: 1 };
    hub.sendEvent(MapEvent.SYNC_TROOP, new TroopInMapBean({ troopId, castleId, ...way }));
    return scene().getTroop(String(troopId))!;
  };
  const fight = new NotifyFightResultMsg({ attackCastleId: castleId, beenAttackId: targetId });
  hub.sendEvent(MapEvent.SYNC_FIGHT_RESULT, fight);
  const fighter = comeHome(1n);
  // The result of the fight is known but its view hasn't ended, so the returning troop stays
  // hidden.
  expect(fighter.visible).toBe(false);

  const record = new BRRecordBean({ id: 1n, targetId });
  record.afacade.roleId = castleId;
  hub.sendEvent(MapEvent.SYNC_FIGHT_RECORD, record);
  hub.sendEvent(MapEvent.END_MINI_FIGHT, record);
  // The end of the view brings out the troop that was hidden, and one that sets out after it is
  // visible from the start.
  expect([fighter.visible, comeHome(2n).visible]).toEqual([true, true]);
});

test('a small view whose file is no replay makes way for the next attack', async () => {
  const lord = await withCastle();
  // The key is the `videoId` of the record below, and the empty object has nothing of a replay in
  // it. The view counts as playing right after the event and must have given up half a second
  // later.
  services.data.fightReplay.getData().recDict.set('broken', {} as ReplayObject);
  const record = new BRRecordBean({ fightRounds: [new BRFightRoundBean({ videoId: 'broken' })] });
  record.afacade.roleId = royaleData().myCastle.data.castleId;
  MsgDispatcher.Instance.sendEvent(MapEvent.SYNC_FIGHT_RECORD, record);
  expect(scene().miniFight?.isPlayingRecord).toBe(true);
  await lord.wait(500);
  expect(scene().miniFight?.isPlayingRecord).toBe(false);
});

test('a robot is shown with its strongest troop, of two equals the first', async () => {
  await play();
  const troop = (level: number, fightPower: number) => [undefined, { modelId: 1, level, fightPower }];
  // Whole-number keys are walked in ascending order, however they are written: 1, 2, 3 with the
  // powers 5, 9 and 9. Troops 2 and 3 are equal, so troop 2 with level 20 must win.
  const troops = { 3: troop(30, 9), 1: troop(10, 5), 2: troop(20, 9) };
  const { player } = new BattleRoyaleRebotInfo({ id: 1n, role: new RoleSimpleBean(), troops });
  expect(player!.arenaGods).toMatchObject([{ troopPos: 2, godDetailInfo: { level: 20 } }]);
});

test('after a lost connection a castle that was looked at has its new owner, or its window closes with it', async () => {
  const lord = await withCastle();
  const season = currentSeason(outside.world)!;
  const others = [...royaleData().mapInfo.mapCastle.values()].filter(({ guildId }) => !guildId);
  const point = nearest(others);
  // `nearest` returns only a tile, so the castle is found again by its place.
  const { castleId } = others.find(other => sameTile(other.point, point))!;
  tapTile(point);
  await lord.see('Send a troop');
  const seen = scene().screenCentreToTilePos();
  // Makes a change while the client is cut off. The old view must first be seen to go, or the wait
  // for the new one would be satisfied at once by the old.
  const relogin = async (change: () => void) => {
    lord.loseConnection();
    await lord.until(() => !outside.world.connections.size, 'the silence');
    change();
    await lord.until(() => !royaleData().mapInfo.hasView, 'the resynchronisation');
    await lord.until(() => royaleData().mapInfo.hasView, 'the new view');
    await lord.wait(500);
  };
  const castle = season.standingCastle(castleId)!;
  await relogin(() => Object.assign(castle.lord, { name: 'Zora' }));
  expect(lord.text()).toMatch(/Lv\.\d+ Zora/);
  // The new view must not move the map: the same tile is in the middle as before.
  expect(scene().screenCentreToTilePos()).toEqual(seen);
  await relogin(() => eliminate(season, castle));
  expect(lord.find('Send a troop')).toBeUndefined();
});

test('the window of a castle follows it to another tile, and closes when it has fallen', async () => {
  const lord = await withCastle();
  const season = currentSeason(outside.world)!;
  const others = [...royaleData().mapInfo.mapCastle.values()].filter(({ guildId }) => !guildId);
  const point = nearest(others);
  const castle = season.standingCastle(others.find(other => sameTile(other.point, point))!.castleId)!;
  tapTile(point);
  await lord.see('Send a troop');
  // Any free tile of area 1 will do here, so the first in the list is taken.
  const free = scene()
    .getTileGridList()
    .find(tile => tile.area === 1 && !tile.getObj())!;
  move(season, castle, { x: free.tileX, y: free.tileY });
  await sees(lord, lang('royalePlace', free.tileX, free.tileY));
  eliminate(season, castle);
  await lord.until(() => !lord.find('Send a troop'), 'no window');
});

test('the choice of a troop tells when its target has moved out of reach, and closes when it has fallen, and the window of the own castle with the castle', async () => {
  const lord = await withCastle();
  const season = currentSeason(outside.world)!;
  const home = { ...royaleData().myCastle.pos };
  const others = [...royaleData().mapInfo.mapCastle.values()].filter(({ guildId }) => !guildId);
  const point = nearest(others);
  const target = season.standingCastle(others.find(other => sameTile(other.point, point))!.castleId)!;
  // Taps the fixed tile `point`, so the target must be standing there whenever this is called.
  const choose = async () => {
    tapTile(point);
    await lord.taps('Send a troop');
    await lord.see('March');
  };
  await choose();
  // From here on the map has another record of it.
  royaleReq().reqBRView();
  await lord.wait(300);
  // The last free tile of the area, not the first as above, so that the target ends up too far
  // away for a march.
  const far = scene()
    .getTileGridList()
    .findLast(tile => tile.area === 1 && !tile.getObj())!;
  move(season, target, { x: far.tileX, y: far.tileY });
  await sees(lord, lang('royalePlace', far.tileX, far.tileY));
  await lord.taps('March');
  await sees(lord, 'That is too far from your castle.');
  // Puts the target back on the tile that `choose` taps.
  move(season, target, point);
  await lord.wait(300);
  await choose();
  eliminate(season, target);
  await lord.until(() => !lord.find('March'), 'no choice');

  await lord.wait(300);
  tapTile(home);
  await lord.see('Set a defence');
  eliminate(season, season.standingCastle(MapUtils.getMyCastleId())!);
  await lord.until(() => !lord.find('Set a defence'), 'no window');
});

test('an open mini map follows the storm, and a lost connection leaves its marks', async () => {
  const lord = await withCastle();
  await lord.taps('miniMap');
  await lord.see('panel');
  // Counted before and after the new connection: marks that were lost or drawn twice would change
  // the number.
  const marks = () => lord.find('panel')!.children[0].children.length;
  const before = marks();
  lord.loseConnection();
  await lord.until(() => !royaleData().mapInfo.hasView, 'the resynchronisation');
  await lord.until(() => royaleData().mapInfo.hasView, 'the new view');
  await lord.wait(500);
  expect(marks()).toBe(before);

  const { m_danger } = (lord.find('panel') as MiniMapPanel).m_map;
  for (let stage = 0; stage < 2; stage++) await lord.press(NEXT_STAGE);
  await lord.until(() => m_danger.visible && m_danger.m_area1.visible, 'the storm');
});

test('the map tells how to found a castle and until when, and its help opens the questions', async () => {
  const lord = await onTheMap();
  // The open end lets any second of that minute pass, from 04:59 down to 04:00.
  await sees(lord, 'Found your castle! Time left: 04:');
  await lord.taps('location');
  await sees(lord, 'only in the first 5 min');
  services.sendUIMsg(UIMsgType.closeDialogs);
  await lord.taps('wenhaoBox');
  await sees(lord, 'The storm');
});

test('who taps the map as the battle begins founds his castle at once, though the server is still telling of him', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.wait(300);
  await lord.open(PageUIType.battleRoyale);
  await sees(lord, 'The course of a battle');
  await lord.taps('closeBtn');
  // Slowed before the stage begins, so the tap falls into the time when the client knows the stage
  // but still waits for news of the lord.
  outside.delay = 20;
  await lord.press(NEXT_STAGE);
  await lord.until(() => royaleData().season.isStageBegin, 'the first stage');
  tapFreeTile(1, { x: 6, y: 6 });
  await sees(lord, 'Found your castle here?');
  await lord.taps('OK');
  // On a slow line he taps once more.
  const other = tapFreeTile(1, { x: 8, y: 3 });
  await lord.until(() => royaleData().myCastle.getMapMyCastle(), 'the castle');
  await lord.wait(2000);
  // The second tap came while the first castle was still being founded. It may neither ask again,
  // even two seconds later, nor decide where the castle stands.
  expect(lord.text()).not.toContain('Found your castle here?');
  expect(royaleData().myCastle.pos).not.toMatchObject(other);
});

test('whose castle stands is led there while the map is still coming, and calls a troop back once', async () => {
  const lord = await withCastle();
  const { myCastle, mapInfo } = royaleData();
  const { x, y } = myCastle.pos;
  services.sendUIMsg(UIMsgType.closeAll);
  await lord.until(() => !lord.find('miniMap'), 'the city');
  outside.delay = 30;
  await lord.open(PageUIType.battleRoyale);
  // Moves the map away from the castle, so that finding the castle in the middle can only be the
  // work of the tap on `location`.
  MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 40, 40);
  await lord.tap('location');
  // Both halves belong together: the map's view is still missing, and yet the castle's tile is in
  // the middle already.
  expect([mapInfo.hasView, scene().screenCentreToTilePos()]).toEqual([false, { x, y }]);
  await lord.until(() => mapInfo.hasView, 'the map');
  await lord.wait(3000);
  outside.delay = 1;

  await sendTroop(lord, nearest(mapInfo.mapMine.values()));
  await lord.until(() => myCastle.teams[0].state === TeamState.marching, 'the march');
  lord.sent(ReqBRTroopOptMsg);
  outside.delay = 30;
  // On the slow line the second round of taps comes before the answer to the first. One request in
  // all must result from the two.
  await lord.taps('order0', 'OK');
  await lord.taps('order0', 'OK');
  outside.delay = 1;
  await lord.until(() => myCastle.teams[0].state === TeamState.idle, 'the return');
  expect(lord.sent(ReqBRTroopOptMsg)).toHaveLength(1);
});

test.each([
  ['a troop', 'Take this troop off the walls?', (lord: Lord) => lord.tap('order0')],
  ['his castle', 'Set a defence', (_: Lord, home: Tile) => tapTile(home)],
])('who taps %s before the server has told of it gets what belongs to it', async (_, wanted, tap) => {
  const before = await withCastle();
  const { myCastle } = royaleData();
  // A copy, taken before the second login replaces the client and its data.
  const home = { ...myCastle.pos };
  royaleReq().reqReqBRTroopOpt(TroopJob.defend, myCastle.teams[0].troopIdx, myCastle.data.castleId);
  await before.until(() => myCastle.isDefMyCastle, 'the defence');
  const lord = await play({ account: 'veteran' });
  await lord.until(() => royaleData().season.isStageBegin, 'the season');
  // Holds back nothing but the news of the castle. The view of the map still arrives, so the lord
  // can tap while the client doesn't know his castle.
  outside.isLate = id => id === ResBRMyCastleInfoMsg.id;
  openRoyaleMap();
  await lord.until(() => royaleData().mapInfo.hasView, 'the map');
  await lord.see('order0');
  await tap(lord, home);
  outside.release();
  await sees(lord, wanted);
});

test('a result waits for the places of the player, though a page of the guilds comes before them', async () => {
  const lord = await withCastle();
  await lord.taps('Gains');
  await sees(lord, lang('205048'));
  // Marks a gain as new while the window of the gains is open; being seen, it must lose the mark
  // by itself.
  royaleData().setAddBuffRp(true);
  await lord.wait(2500);
  expect(royaleData().m_addBuffRp, 'a gain that he sees is new').toBe(false);

  outside.isLate = id => id === ResBRRankMsg.id;
  await lord.press('My castle falls');
  await lord.until(() => royaleData().myCastle.getState() === CastleState.out, 'the fall');
  // Delivered straight to the client, past the filter that holds back the answers of the server. A
  // page of the guilds isn't what the result waits for, so nothing may open yet.
  orders.deliver(new ResBRRankMsg({ flg: RankFlag.guilds }));
  await lord.wait(3000);
  expect(lord.text()).not.toContain('Your battle is over.');
  outside.release();
  await sees(lord, 'Your battle is over.');
});

test('on a slow line each target gets a troop of its own', async () => {
  const lord = await withCastle();
  const { mapInfo, myCastle } = royaleData();
  const first = nearest(mapInfo.mapMine.values());
  // Filtering out the tile of the first mine leaves the next nearest one.
  const second = nearest([...mapInfo.mapMine.values()].filter(({ point }) => !sameTile(point, first)));
  outside.delay = 60;
  await sendTroop(lord, first);
  await sendTroop(lord, second);
  await sendTroop(lord, second);
  await sees(lord, 'bound there already');
  outside.delay = 1;
  const [{ troopIdx }, { troopIdx: next }] = myCastle.teams;
  // Three orders, two requests: the second target gets the next troop although the first order
  // isn't answered yet, and the repeated one is refused before anything is sent.
  expect(lord.sent(ReqBRTroopOptMsg)).toMatchObject([{ troopIdx }, { troopIdx: next }]);
});

test('a map that is left while it is asked for anew stays away', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.wait(300);
  await lord.open(PageUIType.battleRoyale);
  expect(lord.text(), 'nobody has told how many there are').not.toContain('Castles');
  lord.loseConnection();
  await lord.until(() => royaleData().mapInfo.hasView, 'a view from before the first stage');
  await lord.wait(300);
  await lord.press(NEXT_STAGE);
  await lord.until(() => royaleData().isCanCreateBase, 'leave to found a castle on a map that opened early');

  lord.loseConnection();
  // The map is left exactly while it has no view, so the answer comes after it has been closed and
  // must not draw it again.
  await lord.until(() => !royaleData().mapInfo.hasView, 'the resynchronisation');
  services.sendUIMsg(UIMsgType.closeAll);
  await lord.wait(2000);
  expect(
    scene()
      .getTileGridList()
      .some(tile => tile.isVisible()),
  ).toBe(false);
});

test('who has gone elsewhere before the server answers stays there', async () => {
  const lord = await onTheMap();
  services.sendUIMsg(UIMsgType.closeAll);
  await lord.wait(1000);
  outside.delay = 20;
  await lord.taps('prompt8');
  // The bag is opened while the answer to the tap on `prompt8` is still under way; when it comes,
  // it must not bring up the battle.
  await lord.taps('Bag');
  await lord.wait(5000);
  outside.delay = 1;
  expect(DisplayLayerManager.Instance.pageInShowUIType).toBe(PageUIType.bag);
});

test('whoever leaves the map for the hall of wars stays there, though he has tapped twice to enter it', async () => {
  const lord = await onTheMap();
  await lord.taps('LeavePageBox');
  await lord.scrollTo('Battle of islands');
  outside.delay = 40;
  await lord.tap('Battle of islands');
  await lord.wait(1500);
  // A second tap before the first is answered. The map opens and is left again, and whatever the
  // second tap still brings must not lead back to it.
  await lord.tap('Battle of islands');
  await lord.see('miniMap');
  await lord.wait(300);
  await lord.tap('LeavePageBox');
  await lord.wait(5000);
  outside.delay = 1;
  expect(DisplayLayerManager.Instance.pageInShowUIType).toBe(PageUIType.crossSports);
});

test('whoever waits for the battle over its course reads when it ends, once it has begun', async () => {
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.taps('prompt8');
  await sees(lord, 'Begins in');
  await lord.press(NEXT_STAGE);
  // The window stays open over the change of stage, so its text has to change by itself.
  await sees(lord, 'The season ends in');
  expect(lord.text()).not.toContain('Begins in');
});

test('hearts fly around the way into a battle that one can still join', async () => {
  const load = vi.spyOn(UI3DScene.prototype, 'loadEffectWithin');
  const lord = await play({ account: 'veteran' });
  await lord.press('Start a battle of islands');
  await lord.press(NEXT_STAGE);
  await lord.see('prompt8');
  await lord.until(() => load.mock.lastCall, 'the hearts');
  const [, icon, place] = load.mock.lastCall!;
  load.mockRestore();
  // The effect belongs to the icon and sits in its middle: on an icon of 80 by 60 that is (40,
  // 30).
  expect([icon, place]).toEqual([lord.find('prompt8'), { x: icon.width / 2, y: icon.height / 2 }]);
});

test('the coordinates follow the map wherever it jumps', async () => {
  const lord = await onTheMap();
  // Two different places, so that a text which stays at the first jump is noticed.
  for (const at of [16, 12]) {
    MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, at, at);
    await sees(lord, lang('royalePlace', at, at));
  }
});
