import type { Samples, Sitter } from '../../../../test/screens/sample';
import { closeDialogByType } from '../../../core/dialogs';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { Period } from '../../../data/nodes/campWar/campArenaModel';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import type { DialogType } from '../../../framework/dialogTypes';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openAnyDialog, openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const NEXT_STAGE = 'Next stage of the war of camps';
const war = () => services.data.campArena;

async function onTheMap(player: Sitter, period: number = Period.war) {
  war().reqCampArenaInfo();
  await player.until(() => war().getMyCampId() > 0, 'the camps');
  while (war().getData().period !== period) {
    await player.press(NEXT_STAGE);
    await player.wait(500);
  }
  openPage(PageUIType.campWar);
  await player.see('city11');
  await player.wait(500);
}

async function inCity(player: Sitter, id: number) {
  await onTheMap(player);
  openDialog(Type.CampCityChallengeDlg, [war().getCampNode(id)!]);
  await player.wait(2000);
}

async function lookAtTheHurt(player: Sitter) {
  await inCity(player, 25);
  war().reqEnterFight(war().getCampNode(25)!, war().getCampNode(25)!.challegeId);
  await player.until(() => services.uiSystem.hasDialogOpening(Type.WarResultCmd), 'the result');
  openDialog(Type.CampGodReliveDlg);
}

const opening = (type: DialogType) => async (player: Sitter) => {
  await onTheMap(player);
  await player.press('Another camp attacks');
  openAnyDialog(type);
};

const rewards = (tab: number) => async (player: Sitter) => {
  await opening(Type.CampRewardDlg)(player);
  await player.wait(500);
  await player.tap(`tab${tab}`);
};

export const samples: Samples = {
  'the camps gather': player => onTheMap(player, Period.gathering),
  async 'the war'(player) {
    await onTheMap(player);
    for (const _ of [1, 2, 3]) await player.press('Another camp attacks');
  },
  async 'the blessing'(player) {
    await onTheMap(player, Period.finalBattle);
  },
  async 'the final battle'(player) {
    await onTheMap(player, Period.finalBattle);
    closeDialogByType(Type.EventNodeDlg);
  },
  async 'the cities of the camp'(player) {
    await onTheMap(player);
    await player.tap('btnUpDown');
    player.lookAt('comDown');
  },
  'a city of the camp': player => inCity(player, 14),
  'a city of the enemy': player => inCity(player, 25),
  'the hurt': lookAtTheHurt,
  async 'nobody is hurt any more'(player) {
    await lookAtTheHurt(player);
    await player.wait(1000);
    await player.tap('all');
  },
  'no troop is stationed': opening(Type.CampDefenseDlg),
  async 'a stationed troop'(player) {
    await onTheMap(player);
    const { campGarrison } = TroopIndex;
    WarTeamMsg.Instance.sendEditGodTeam(campGarrison, [GodDataCtrl.Instance.GodPicInfos.at(-1)!.godId]);
    war().reqEncampTeam(14);
    await player.until(() => war().getData().allEncampTeams.length, 'the troop');
    openDialog(Type.CampDefenseDlg);
  },
  energy: opening(Type.CampEnergyBuyDlg),
  'the journal': opening(Type.CampJournalDlg),
  'the best fighters': opening(Type.CampSituationDlg),
  'the standing': opening(Type.CampSimpleDlg),
  'rewards of the camps': rewards(0),
  'rewards of the fighters': rewards(1),
  tasks: rewards(2),
  'the frame': rewards(3),
  async 'who fights'(player) {
    await onTheMap(player);
    await player.tap('timePre');
  },
  async 'the final battle begins'(player) {
    await player.press('Tell of the final battle of camps');
  },
  async 'the end'(player) {
    await onTheMap(player, Period.finalBattle);
    closeDialogByType(Type.EventNodeDlg);
    await player.press(NEXT_STAGE);
    await player.until(() => services.uiSystem.hasDialogOpening(Type.CampFinalsResult), 'the end');
    await player.wait(2000);
  },
  peace: player => onTheMap(player, Period.none),
  async 'an own city in peace'(player) {
    await onTheMap(player, Period.none);
    openDialog(Type.CampCityChallengeDlg, [war().getCampNode(14)!]);
    await player.wait(2000);
  },
};
