import { expect, test } from 'vitest';
import {
  CastleState,
  getAreaId,
  type Tile,
  TroopJob,
  tileDistance,
} from '../src/data/config/battleRoyale/rules';
import { MapEvent, raise } from '../src/data/nodes/battleRoyale/mapEvent';
import { TeamState } from '../src/data/nodes/battleRoyale/teamInfo';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { pointer } from '../src/platform/pointer';
import { openBattleRoyale } from '../src/ui/common/battleRoyale/entry';
import { BattleRoyaleMain } from '../src/ui/features/battleRoyale/battleRoyaleMain';
import { royaleData, royaleReq } from '../src/ui/features/battleRoyale/map/mapUtils';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { play } from './headless';

const NEXT_STAGE = 'Next stage of the battle of islands';
const scene = () => BattleRoyaleMain.instance!.m_scene;

/** Taps the free tile of an area that is nearest to a place. */
function tapFreeTile(area: number, near: Tile): Tile {
  const [tile] = scene()
    .getTileGridList()
    .filter(grid => grid.area === area && !grid.getObj())
    .map(({ tileX: x, tileY: y }) => ({ x, y }))
    .sort((a, b) => tileDistance(a, near) - tileDistance(b, near));
  raise(MapEvent.LOCATION, tile.x, tile.y);
  const pixel = scene().toPixelPos(tile.x, tile.y);
  const { x, y } = scene().toScreenPos(pixel.x, pixel.y);
  pointer.tap(x, y);
  return tile;
}

test('from the lobby a player founds a castle, mines, routs rogues, is warned, flees the storm and wins', async () => {
  const lord = await play({ account: 'veteran' });
  const { myCastle, mapInfo } = royaleData();
  const sees = (text: string) => lord.until(() => lord.text().includes(text), text);
  royaleData().isOpenedProcess = true;
  openBattleRoyale();
  await sees('Sand Vipers');

  await lord.press('Start a battle of islands');
  await lord.press(NEXT_STAGE);
  await lord.until(() => lord.find('miniMap'), 'the map');
  const home = tapFreeTile(1, { x: 6, y: 6 });
  await sees('Found your castle here?');
  await lord.tap('OK');
  await lord.until(() => myCastle.getState() === CastleState.standing, 'the castle');
  expect(myCastle.pos).toMatchObject(home);

  const [miners, raiders] = myCastle.teams;
  const [mine] = [...mapInfo.mapMine.values()].sort(
    (a, b) => tileDistance(a.point, home) - tileDistance(b.point, home),
  );
  royaleReq().reqReqBRTroopOpt(TroopJob.send, miners.troopIdx, mine.mineId);
  royaleReq().reqReqBRTroopOpt(TroopJob.send, raiders.troopIdx, [...mapInfo.mapBuff.keys()].at(-1)!);
  await lord.wait(300);
  expect(myCastle.isFightSameTarget(mine.mineId)).toBe(true);
  await sees('Attack won');
  await lord.until(() => miners.state === TeamState.mining, 'the mining');
  await lord.wait(13_000);
  expect(myCastle.data.resFromMine).toBeGreaterThan(0n);
  expect(royaleData().fightRecords.length).toBeGreaterThan(1);

  await lord.press('An attack on my castle');
  await lord.until(() => lord.find('warning'), 'the warning');
  for (let i = 0; i < 2; i++) {
    await lord.press('Crystal for my castle');
    await lord.press(NEXT_STAGE);
  }
  await sees('the storm takes');
  expect(scene().dangerArea).toBe(1);
  tapFreeTile(2, { x: 10, y: 10 });
  await sees('to move your castle');
  await lord.tap('OK');
  await lord.until(() => getAreaId(myCastle.pos.x, myCastle.pos.y) === 2, 'the move');

  await lord.press('My castle wins');
  await lord.until(() => royaleData().getResult() && royaleData().season.isBeforePlay, 'the victory');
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
