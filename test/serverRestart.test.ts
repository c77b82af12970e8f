/*
 * Fights three kinds of battle through a restart of the server and checks that the gain is booked
 * all the same. Each case supplies how the fight begins, how its gain is read and what it should
 * be. The common part waits for the enemy, takes the server away for five seconds, and confirms
 * the result once it can be reached again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { closeAll } from '../src/core/dialogs';
import { CopyTypeName } from '../src/data/config/copyTypeName';
import { TEAM_ENEMY } from '../src/fight/constants';
import { GameCenter } from '../src/fight/entry/gameCenter';
import { H5Console } from '../src/framework/h5Console';
import { PageUIType } from '../src/framework/pageUIType';
import { services } from '../src/framework/services';
import { openPage } from '../src/ui/framework/openPage';
import { link_Click } from '../src/ui/framework/utils/links';
import { outside, type Player } from './headless';
import { confirmResult, failOnLoggedErrors, newVeteran } from './stories';

let player: Player;

beforeEach(async () => {
  player = await newVeteran();
});
failOnLoggedErrors(async () => {
  closeAll();
  await player.wait(500);
});

const data = () => services.data;

test.each<[mode: string, begin: () => Promise<void>, gain: () => unknown, gained: unknown]>([
  [
    'a floor of the abyss',
    async () => {
      link_Click('Panel_157');
      await player.taps(`zone${CopyTypeName.copyChasm}`, 'floorButton23', 'fight');
    },
    () => [data().AbyssNode.Passedfloor, data().AbyssNode.TorchCnt],
    [23, 9],
  ],
  [
    'a boss of the world',
    async () => {
      openPage(PageUIType.dailyCopy);
      await player.taps('World bosses', 'Btn', 'fight');
    },
    () => player.text().includes('>9<'),
    true,
  ],
  [
    'a devil, for the last ticket,',
    async () => {
      // One ticket, counted from this moment, so the fight has to bring the count to exactly 0.
      Object.assign(player.record.kept.devils, { tickets: 1, ticketsSince: outside.world.now() });
      openPage(PageUIType.devil);
      data().DevilNode.reqSetWishBefallBoss(37_103);
      await player.wait(500);
      await player.taps('hopeBtn', 'fight_bt', 'fight');
    },
    () => data().DevilNode.getTicketCount(),
    0,
  ],
])('%s is fought to its end though the server starts again meanwhile', async (_, begin, gain, gained) => {
  await begin();
  // The server may go down only when the battle is really running; before the enemy stands there,
  // the case would test a lost start.
  await player.until(() => GameCenter.tempFight?.field.getPlayerManager().hasTeam(TEAM_ENEMY), 'the enemy');
  await player.wait(2000);
  outside.isReachable = false;
  player.restartServer();
  await player.wait(5000);
  outside.isReachable = true;
  await confirmResult(player);
  await player.wait(2000);
  expect(gain()).toEqual(gained);
  // Calls recorded during the outage are dropped here, so that they don't count for whoever reads
  // this mock afterwards.
  vi.mocked(H5Console.error).mockClear();
});
