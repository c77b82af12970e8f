import { expect, test } from 'vitest';
import { Period } from '../src/data/nodes/campWar/campArenaModel';
import { TroopIndex } from '../src/data/troops/troopIndex';
import { WarTeamMsg } from '../src/data/troops/warTeamMsg';
import { closeDialog } from '../src/data/zoneFights/warResult';
import { services } from '../src/framework/services';
import type { List } from '../src/platform/kit/list';
import { ReqCrossSvsAttackMsg, ReqCrossSvsLeaveMsg } from '../src/protocol/campWar';
import { DialogWindowType as Type } from '../src/ui/framework/dialogTypes';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { mainPage } from '../src/ui/main/mainPageApi';
import { type Player, play, startAfresh } from './headless';

const war = () => services.data.campArena;
const isOpen = (type: number) => services.uiSystem.hasDialogOpening(type);
const SKY_SEAT = 25;

async function tap(player: Player, ...names: string[]) {
  for (const name of names) {
    await player.until(() => player.find(name), name);
    await player.wait(700);
    await player.tap(name);
  }
}

/** In the formation window. */
async function pickFirstGod(player: Player) {
  await player.wait(1000);
  (player.find('gods') as List).rowOf(0)!.name = 'firstGod';
  await tap(player, 'firstGod');
}

async function atWar() {
  startAfresh();
  const player = await play({ account: 'veteran' });
  war().reqCampArenaInfo();
  await player.until(() => war().getMyCampId(), 'the camps');
  while (war().getData().period !== Period.war) {
    await player.press('Next stage of the war of camps');
    await player.wait(500);
  }
  await player.open(PageUIType.campWar);
  return player;
}

test('the guards of a city are beaten, it is taken, and it pays', async () => {
  const player = await atWar();
  const city = war().getCampNode(SKY_SEAT)!;
  await tap(player, `city${SKY_SEAT}`, 'Skip the fight');
  for (const left of [1, 0]) {
    if (!left) await tap(player, `city${SKY_SEAT}`);
    await tap(player, 'Fight');
    await player.until(() => isOpen(Type.WarResultCmd), 'the result');
    expect([city.encampCount, isOpen(Type.CampCityChallengeDlg)]).toEqual([left, false]);
    await player.wait(2000);
    closeDialog(Type.WarResultCmd);
  }
  expect(player.sent(ReqCrossSvsAttackMsg)).toHaveLength(2);

  const [leader] = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
  expect(war().getGodEnergyCount(leader)).toBe(3);
  await tap(player, `city${SKY_SEAT}`, 'place0');
  await player.until(() => isOpen(Type.SelectGodPage), 'the formation window');
  await pickFirstGod(player);
  await tap(player, 'fight');
  await player.until(() => war().getData().allEncampTeams.length, 'the garrison');
  expect([city.protectCDTime > 0, city.camp]).toEqual([true, war().getMyCampId()]);

  await tap(player, 'closeBtn');
  await player.press('An hour later');
  await tap(player, 'box');
  await player.until(() => isOpen(Type.GetGiftTip), 'the pay');
  expect(war().getData().boxState).toBe(0);
});

test('a fight that is watched leads back to the map, and who leaves gives the chat back', async () => {
  const player = await atWar();
  await tap(player, `city${SKY_SEAT}`, 'Fight');
  await player.until(() => isOpen(Type.WarResultCmd), 'the result');
  await player.wait(2000);
  closeDialog(Type.WarResultCmd);
  await tap(player, 'Rewards', 'tab2', 'Claim');
  await player.until(() => !war().getTaskRp(), 'the claim');

  closeDialog(Type.CampRewardDlg);
  player.sent(ReqCrossSvsLeaveMsg);
  await player.open(PageUIType.shop);
  await player.wait(500);
  const view = mainPage()!.View!;
  expect([view.m_littleIcons.parent === view, player.sent(ReqCrossSvsLeaveMsg).length]).toEqual([true, 1]);
});
