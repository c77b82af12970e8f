import type { Samples, Sitter } from '../../../../test/screens/sample';
import { TroopJob } from '../../../data/config/battleRoyale/rules';
import { MapEvent, raise } from '../../../data/nodes/battleRoyale/mapEvent';
import { openBattleRoyale } from '../../common/battleRoyale/entry';
import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import { royaleData, royaleReq } from './map/mapUtils';

const HOME = { x: 6, y: 6 };
const NEXT_STAGE = 'Next stage of the battle of islands';

/** Opens the map of a fresh season, on which the veteran has his castle. */
export async function onTheMap(player: Sitter): Promise<void> {
  await player.press('Start a battle of islands');
  await player.press(NEXT_STAGE);
  await player.until(() => royaleData().isCanCreateBaseStage, 'the first stage');
  openBattleRoyale();
  await player.until(() => royaleData().isCanCreateBase, 'the map');
  // Robots may have taken a tile.
  for (let x = HOME.x; !royaleData().myCastle.getMapMyCastle(); x--) {
    royaleReq().reqBREnterMap2Play({ x, y: HOME.y });
    await player.wait(500);
  }
  await player.see('location');
  await player.tap('location');
}

export const samples: Samples = {
  async 'the lobby'(player) {
    royaleReq().reqBRRSeason();
    await player.until(() => royaleData().season.hasSeason, 'the season');
    royaleData().isOpenedProcess = true;
    openBattleRoyale();
    await player.see('Sand Vipers');
  },
  'the rewards': () => openDialog(DialogWindowType.BattleRoyaleRewardDlg, 0),
  async 'a march and an attack'(player) {
    await onTheMap(player);
    const { myCastle, mapInfo } = royaleData();
    royaleReq().reqReqBRTroopOpt(
      TroopJob.send,
      myCastle.teams[0].troopIdx,
      [...mapInfo.mapBuff.keys()].at(-1)!,
    );
    await player.until(() => !myCastle.canEditTeam(myCastle.teams[0].troopIdx), 'the march');
    await player.press('An attack on my castle');
    await player.wait(2000);
  },
  async 'the mini map'(player) {
    await onTheMap(player);
    await player.tap('miniMap');
    await player.see('Go there');
  },
  async 'the storm'(player) {
    await onTheMap(player);
    await player.press('Crystal for my castle');
    await player.press(NEXT_STAGE);
    await player.press(NEXT_STAGE);
    await player.wait(3000);
  },
  async 'the grassland'(player) {
    await onTheMap(player);
    raise(MapEvent.LOCATION, 16, 16);
  },
};
