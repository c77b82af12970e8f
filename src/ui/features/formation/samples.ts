/*
 * Gives named situations in which the formation window and its neighbouring dialogs can be opened
 * with made-up data. Most of them build the message with which a server names the troops, and hand
 * it to `WarTeamMsg` together with options for the enemy, a boss or dragons. Others open a page or
 * dialog directly. The asynchronous ones also act as the player and must wait for each step before
 * the next.
 */
import { SMALL_TROOP } from '../../../../sandbox/content/troops';
import type { Samples } from '../../../../test/screens/sample';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { BossInfo } from '../../../data/troops/bossInfo';
import { SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GodTroopShowGroup, GodTroopShowInfo, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { SglZoneDragonBean, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { getEnemyInfo } from '../../main/hook/enemyTeam';

const PRESETS_TAB = 4;
const SECOND_TROOP_CHAPTER = 1001415;
/**
 * The boss has 640000 of 1000000 health left, so a health bar has to show 64 %, neither full nor
 * empty.
 */
const boss = new BossInfo({ id: 105, name: 'Great Young Dragon', level: 90, hp: 640000, maxHp: 1000000 });
/**
 * Positions count from 1, the index from 0: model 1005 stands at 1 and model 1011 at 4.
 */
const rivals = [1005, 1008, 1009, 1011].map(
  (modelId, i) =>
    new GodTroopShowInfo({ pos: i + 1, elfInfo: new SglZoneGodElfInfo({ modelId, level: 120, starCnt: 7 }) }),
);

/** Why the button is blue. */
const STEP = 'a step to the next troop looks other than the fight';

/** Opens the window as a mode does whose server has named these troops. */
function open(
  zoneModelId: number,
  troops: readonly number[],
  options = SelectGodPageParam.buildDefault(),
  showInfo: GodTroopShowInfo[] = [],
): void {
  // The groups share one `showInfo` array, so each named troop meets the same rivals.
  const groups = troops.map(troopIndex => new GodTroopShowGroup({ troopIndex, showInfo }));
  const selector = new ResZoneFightSelectorMsg({ zoneModelId, groups });
  WarTeamMsg.Instance.OpenSelectGodPage(selector, null, null, OpeningType.fight, options);
}

/**
 * A function, so that the enemy is looked up when the sample opens and not when the module loads.
 */
const againstMonsters = () => SelectGodPageParam.buildEnemyInfo(getEnemyInfo(0));
/**
 * Changes the options that it is given and returns the same object. A player with fewer than four
 * gods brings those he has.
 */
const withBestGods = (options: SelectGodPageParam) =>
  Object.assign(options, { gods: GodDataCtrl.Instance.GodPicInfos.slice(0, 4) });
/**
 * The player's own dragons stand in for the enemy's; only their ids are taken over.
 */
const withDragons = () =>
  new SelectGodPageParam({
    enemyDragons: services.data.DragonNode.getData().dragons.map(
      ({ dragonId }) => new SglZoneDragonBean({ dragonId }),
    ),
  });
const openCampaign = () => open(CopyTypeName.copyExped, [TroopGroup.hookBoss[0]], againstMonsters());

export const samples: Samples = {
  'against the boss of a stage': openCampaign,
  async 'the presets'(player) {
    // The window has to be open before the first tap, and the list of presets before the second.
    openCampaign();
    await player.tap('Presets');
    await player.tap('Scouts');
  },
  'the hallows': () =>
    openDialog(DialogWindowType.HolySelectDialog, TroopGroup.hookBoss[0], { isModal: true }),
  'three troops against another player'(player) {
    player.allow('(ui/fight) is blue', STEP);
    open(CopyTypeName.troyWar, TroopGroup.crossArenaDefence, withDragons(), rivals);
  },
  'a hidden enemy'(player) {
    player.allow('(ui/fight) is blue', STEP);
    open(CopyTypeName.troyWar, [118], new SelectGodPageParam({ teamHide: new Map([[115, 1]]) }), rivals);
  },
  'a defence': () =>
    open(CopyTypeName.copyDga, [TroopIndex.ladderDefence], withBestGods(new SelectGodPageParam())),
  'a troop with rules': () => open(CopyTypeName.copyGem, [SMALL_TROOP], againstMonsters()),
  'a world boss': () =>
    open(
      CopyTypeName.copyWorldBoss,
      TroopGroup.boss.slice(0, 1),
      withBestGods(SelectGodPageParam.buildBoss(boss)),
    ),
  'a devil': () =>
    open(
      CopyTypeName.copyLowBefall,
      [TroopIndex.devil],
      withBestGods(SelectGodPageParam.buildDevil(boss, 1n)),
    ),
  'the adventure': () =>
    open(CopyTypeName.copyAdventure, [TroopIndex.adventure], withBestGods(new SelectGodPageParam())),
  'the dungeon': () => open(CopyTypeName.copyDga, [TroopIndex.dungeonGod]),
  'the camp war': () => open(CopyTypeName.copyCampArena, [TroopIndex.campAttack]),
  'the editor of presets': () => openPage(PageUIType.gods, PRESETS_TAB),
  'one more troop': () =>
    openDialog(DialogWindowType.HookTeamOpenDlg, [Number(services.globalValue(SECOND_TROOP_CHAPTER))]),
  async 'the troops for the last boss'(player) {
    await player.press('The way to the last boss');
    // The highest index used below is 26, so the player needs at least 27 gods.
    const godIds = GodDataCtrl.Instance.GodPicInfos.map(god => god.godId);
    // 0n leaves a slot empty: this troop has a gap in the middle, the next one at its start.
    WarTeamMsg.Instance.sendEditGodTeam(136, [godIds[17], 0n, godIds[20]]);
    WarTeamMsg.Instance.sendEditGodTeam(137, [0n, godIds[26]]);
    // The two troops are sent without waiting for an answer, so the dialog opens half a second
    // later.
    await player.wait(500);
    openDialog(DialogWindowType.HookBossTeamDialog, null, { isModal: true });
  },
};
