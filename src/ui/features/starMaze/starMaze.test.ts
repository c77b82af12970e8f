import { expect, test } from 'vitest';
import { type Player, play, startAfresh } from '../../../../test/headless';
import { StargazeMapData } from '../../../data/nodes/stars/stargazeMapData';
import { services } from '../../../framework/services';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';

const maze = () => services.data.starCopyNode;
const isOpen = (type: number) => services.uiSystem.hasDialogOpening(type);

async function tap(player: Player, ...names: string[]) {
  for (const name of names) {
    await player.until(() => player.find(name), name);
    await player.wait(1500);
    await player.tap(name);
  }
  await player.wait(1500);
}

async function inMaze(button?: string) {
  startAfresh();
  const player = await play({ account: 'veteran' });
  if (button) await player.press(button);
  await player.open(PageUIType.starMaze);
  return player;
}

async function fight(player: Player, event: string) {
  await tap(player, event, 'fight');
  await player.until(() => isOpen(Type.WarResultCmd), 'the result', 200_000);
  await player.wait(3000);
  await tap(player, 'OK');
  await player.wait(2000);
}

test('a run costs an entry, scans its nodes, gathers a buff and can be given up', async () => {
  const player = await inMaze();
  await tap(player, 'Enter', 'fight1', 'shade', 'node_850112', 'event8611', 'shade');
  expect([maze().leftCnt, maze().exploreNodes, maze().filterBuffs.length]).toEqual([1, [850112, 850111], 1]);
  await tap(player, 'Give up', 'OK');
  expect([maze().getData().stageId, isOpen(Type.StarCopyDiffDlg)]).toEqual([0, true]);
});

test('a stuff heals, and a fight leads back to the map with its wounds', async () => {
  const player = await inMaze('Star maze: half way');
  await tap(player, 'Go on');
  await fight(player, 'event8601');
  expect([isOpen(Type.StarCopyMapView), !!player.find('event8601')]).toEqual([true, false]);
  expect(maze().getData().godAbilitys.size).toBeGreaterThan(0);
  await tap(player, 'Pouch', 'stuff2', 'use', 'patient1', 'OK');
  expect(maze().getGodAnger(maze().aliveGods[0].modelId)).toBe(10000);
});

test('the server fights the boss, whose chest ends the run', async () => {
  const player = await inMaze('Star maze: before the boss');
  await tap(player, 'Go on', 'switch');
  await fight(player, 'event8606');
  await tap(player, 'bossChest');
  expect([maze().getData().stageId, isOpen(Type.GetGiftTip)]).toEqual([0, true]);
});

test('a pair of nodes has one link, and only listed neighbours wake', () => {
  const map = new StargazeMapData();
  map.init(['2,9', '1', '1'].map((q_connect, i) => ({ q_id: i + 1, q_pos: '0,0', q_connect })));
  map.setExplored([1]);
  expect(Object.values(map.nodeDict).map(({ state }) => state)).toEqual([2, 1, 0]);
  expect(map.links.map(({ active }) => active)).toEqual([true, false]);
});

test('the ring turns; a blocked node is fought free, and the elite opens the next stage', async () => {
  const player = await inMaze('Star maze: half way');
  const card = () => player.find('maze8502')!;
  card().emit('click', undefined as never);
  await player.wait(600);
  expect(player.find('Go on')).toBeFalsy();
  player.find('maze8501')!.emit('click', undefined as never);
  await tap(player, 'Go on', 'switch', 'node_850114', 'node_850116');
  await player.wait(1000);
  expect(maze().nowNodeId).toBe(850114);
  await fight(player, 'event8603');
  await tap(player, 'node_850116');
  await fight(player, 'event8605');
  await tap(player, 'OK', 'Next stage');
  await player.until(() => maze().getData().stageId === 85012, 'the second stage');
});

test('sweeps use the entries up; then two quick taps buy one', async () => {
  const player = await inMaze();
  await tap(player, 'Enter', 'sweep1', 'sweep1');
  expect(maze().leftCnt).toBe(0);
  for (const name of ['sweep1', 'fight1']) player.find(name)!.emit('click', undefined as never);
  await player.wait(1000);
  expect([maze().getData().todayBuyCnt, maze().getData().challengCnt]).toEqual([1, 3]);
});
