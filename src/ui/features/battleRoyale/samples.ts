/*
 * Scripts that bring the game to the screens of the battle, one for each named sample. Many begin
 * with `onTheMap`, which starts a season and founds a castle; those that need a fight go through
 * `attack`, which builds on it. Orders are sent through `royaleReq` and their effects read from
 * `royaleData`, so the steps wait for a state there, or for something on the screen, before they
 * go on. Their order matters, since each relies on what the one before has brought about.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { fights } from '../../../core/fights';
import { type Tile, TroopJob, tileDistance } from '../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../data/nodes/battleRoyale/mapEvent';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ReqAvatarChangeMsg } from '../../../protocol/appearance';
import { openBattleRoyale } from '../../common/battleRoyale/entry';
import { openDialog } from '../../framework/openDialog';
import { BattleRoyaleUtils as Utils } from './battleRoyaleUtils';
import { royaleData, royaleReq } from './map/mapUtils';

const HOME = { x: 6, y: 6 };
const NEXT_STAGE = 'Next stage of the battle of islands';
const HERO_PORTRAIT = 1101;

/** Opens the map of a fresh season, on which the veteran has no castle yet. */
async function onFreshMap(player: Sitter): Promise<void> {
  await player.press('Start a battle of islands');
  await player.press(NEXT_STAGE);
  // The two waits aren't the same: this one is for the stage that allows castles, and the map is
  // opened only then. The second one follows the opening and tells that a castle can be placed.
  await player.until(() => royaleData().isCanCreateBaseStage, 'the first stage');
  openBattleRoyale();
  await player.until(() => royaleData().isCanCreateBase, 'the map');
}

/** Opens the map of a fresh season, on which the veteran has his castle. */
export async function onTheMap(player: Sitter): Promise<void> {
  await onFreshMap(player);
  // Robots may have taken a tile.
  for (let x = HOME.x; !royaleData().myCastle.getMapMyCastle(); x--) {
    // Each try asks for a tile in the same row, one further left than the last: 6, then 5, then 4.
    // The pause gives the answer time to arrive before the loop looks for the castle again.
    royaleReq().reqBREnterMap2Play({ x, y: HOME.y });
    await player.wait(500);
  }
  await player.see('location');
  await player.tap('location');
}

/** Of those that aren't the veteran's own castle. */
function nearest<Thing extends { point: Tile }>(things: ReadonlyMap<bigint, Thing>): Thing {
  const distance = ({ point }: Thing) => tileDistance(point, royaleData().myCastle.pos);
  // A distance of 0 is falsy, so the filter drops whatever stands on the player's own tile, which
  // is how his castle falls out. Of the distances 4, 0 and 2, the 4 and the 2 remain, and the
  // thing at 2 comes first. Something else has to be on the map, for callers use the result at
  // once.
  return [...things.values()].filter(distance).sort((a, b) => distance(a) - distance(b))[0];
}

const nearestRogues = () => nearest(royaleData().mapInfo.mapBuff).rogueId;

function nearestRival(): bigint {
  const castles = [...royaleData().mapInfo.mapCastle];
  // Only castles without a guild count as rivals here. The filtered entries go back into a map
  // because `nearest` takes one.
  return nearest(new Map(castles.filter(([, castle]) => !castle.guildId))).castleId;
}

/**
 * Sends a troop to a target and returns once a fight is on record. The target comes as a function
 * because the season's map is known only after `onTheMap` has run; an id worked out by the caller
 * beforehand would be too early.
 */
async function attack(player: Sitter, target: () => bigint, team = 0): Promise<void> {
  await onTheMap(player);
  const { myCastle } = royaleData();
  royaleReq().reqReqBRTroopOpt(TroopJob.send, myCastle.teams[team].troopIdx, target());
  await player.press('Crystal for my castle');
  // That the team can no longer be edited is taken as the sign that the order has been accepted.
  await player.until(() => !myCastle.canEditTeam(myCastle.teams[team].troopIdx), 'the march');
  // Before the camera the sandbox's clock doesn't keep pace with the client's.
  await player.press(NEXT_STAGE);
  // The wait ends with the first record, so samples may read `fightRecords[0]` right after an
  // attack.
  await player.until(() => royaleData().fightRecords.length, 'the fight');
}

export const samples: Samples = {
  async 'the lobby'(player) {
    await player.until(() => royaleData().season.hasSeason, 'the season');
    // The lobby and the champions show the hero of his portrait.
    MsgDispatcher.Instance.sendNetData(new ReqAvatarChangeMsg({ avatarMid: HERO_PORTRAIT }));
    royaleData().isOpenedProcess = true;
    openBattleRoyale();
    await player.see('Sand Vipers');
  },
  'the rewards': () => openDialog(DialogWindowType.BattleRoyaleRewardDlg, 0),
  async 'a march and an attack'(player) {
    await onTheMap(player);
    const { myCastle, mapInfo } = royaleData();
    // The troop goes to the last entry of `mapBuff`, not to the nearest, so at least one entry has
    // to be there.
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
  async 'a mine'(player) {
    await onTheMap(player);
    Utils.openInfoDlg(nearest(royaleData().mapInfo.mapMine));
  },
  async 'the choice of a troop'(player) {
    await onTheMap(player);
    Utils.openInfoDlg(nearest(royaleData().mapInfo.mapBuff));
    await player.tap('Send a troop');
    await player.see('Guards');
  },
  async 'a castle'(player) {
    await onTheMap(player);
    Utils.openCheckCityDlg(nearest(royaleData().mapInfo.mapCastle));
  },
  async 'a warning'(player) {
    await onTheMap(player);
    await player.press('An attack on my castle');
    // Waits until the attack is known to the client, since the tap that follows needs the warning
    // on the screen.
    await player.until(() => royaleData().isAttackCastle, 'the attack');
    await player.tap('warning');
  },
  async 'the own castle'(player) {
    await onTheMap(player);
    const { teams, data } = royaleData().myCastle;
    // An order to defend names the player's own castle as its target.
    royaleReq().reqReqBRTroopOpt(TroopJob.defend, teams[0].troopIdx, data.castleId);
    Utils.openCityDlg();
  },
  async 'a fight in the small view'(player) {
    // A weak troop fights for longer.
    await attack(player, nearestRival, 2);
    await player.see('miniScene');
  },
  async 'the gains'(player) {
    await attack(player, nearestRogues);
    await player.tap('Gains');
  },
  async 'the records'(player) {
    await attack(player, nearestRogues);
    await player.tap('Records');
  },
  async 'the details of a record'(player) {
    await attack(player, nearestRogues);
    Utils.openFightDetailDlg(royaleData().fightRecords[0]);
    await player.see('Watch the fight');
  },
  async 'the situation'(player) {
    await onTheMap(player);
    await player.tap('Situation');
    await player.see('Arne');
  },
  'the rankings': () => Utils.openRankDlg(0),
  'the stage': () => openDialog(DialogWindowType.BattleRoyaleStageDlg),
  'the course of a season': Utils.openProcessDlg,
  async 'how to found a castle'(player) {
    // Not `onTheMap`, which would found the castle that this screen is still asking for.
    await onFreshMap(player);
    await player.tap('location');
  },
  async 'the questions'(player) {
    Utils.openBattleRoyaleFAQ();
    await player.tap('topic0');
  },
  async 'a defeat'(player) {
    await onTheMap(player);
    await player.press('My castle falls');
    await player.see('sureButton');
  },
  async 'the champions'(player) {
    await onTheMap(player);
    await player.press('My castle wins');
    await player.wait(3000);
  },
  async 'the grassland'(player) {
    await onTheMap(player);
    MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, 16, 16);
  },
  async 'a lesson'(player) {
    await onTheMap(player);
    await player.press('Teach me the battle of islands anew');
    await player.wait(2500);
  },
  async 'a replay'(player) {
    await attack(player, nearestRogues);
    Utils.openFightDetailDlg(royaleData().fightRecords[0]);
    await player.tap('Watch the fight');
    // There may be no `center` yet when the wait begins, hence the optional access. The further
    // second lets the replay get under way.
    await player.until(() => fights.center?.tempFight, 'the replay');
    await player.wait(1000);
  },
};
