import { expect, test } from 'vitest';
import { play } from '../../../../test/headless';
import { held } from '../../../data/config/gods/costs';
import { HuntTicket } from '../../../data/config/treasureHuntProtoMgr';
import { services } from '../../../framework/services';
import { openPage } from '../../framework/openPage';
import { PageUIType } from '../../framework/pageUIType';
import { percentText } from './odds';

const SPIN = 5000;

async function atTheWheel() {
  const player = await play({ account: 'veteran' });
  await player.until(() => player.find('Market'), 'the city');
  openPage(PageUIType.treasureHunt);
  await player.wait(1000);
  return player;
}

test('a double tap spins once; hunting again earns a box; the other wheel takes its own tickets', async () => {
  const player = await atTheWheel();
  const [tickets, royal] = [held(HuntTicket.ordinary), held(HuntTicket.senior)];
  await player.tap('btn_tanbao15');
  await player.tap('btn_tanbao15');
  await player.wait(SPIN);
  expect(held(HuntTicket.ordinary)).toBe(tickets - 12);
  await player.tap('btn_more');
  await player.wait(SPIN);
  await player.tap('btn_ok');
  await player.wait(500);
  expect(services.data.tanbaoData.ticket_LUCK).toBe(tickets - 24);
  await player.tap('box0');
  await player.wait(1000);
  expect(services.data.tanbaoData.getInfo(1)?.boxIds).toEqual([1]);
  await player.tap('closeTip');
  await player.wait(500);
  await player.tap('Royal wheel');
  await player.tap('btn_tanbao1');
  await player.wait(SPIN);
  expect(held(HuntTicket.senior)).toBe(royal - 1);
});

test.each([0, 1500])('a paid spin is shown to a player who leaves after %i ms', async ms => {
  const player = await atTheWheel();
  await player.tap('btn_tanbao1');
  await player.wait(ms);
  openPage(PageUIType.shop);
  await player.wait(SPIN);
  expect(player.find('btn_ok')).toBeTruthy();
});

test('small odds get more decimals', () => {
  const texts = [0.125, 0.005, 0.0005, 0.00005, 0.000000012].map(percentText);
  expect(texts).toEqual(['12.50%', '0.50%', '0.05%', '0.005%', '0.00000%']);
});
