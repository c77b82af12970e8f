import { expect, test } from 'vitest';
import { services } from '../src/framework/services';
import { ReqStoryGetNowTalkMsg } from '../src/protocol/story';
import { play } from './headless';

const money = () => services.data.CharactorInfo.gold;

test('each account comes into the game and finds its own things again', async () => {
  const anna = await play({ account: 'anna' });
  expect(anna.record.name).toBe('Wanderer');
  expect(anna.sent(ReqStoryGetNowTalkMsg)).toHaveLength(1);
  expect(anna.text()).toContain('Wanderer');
  await anna.receive('-1,700');
  expect(money()).toBe(700);

  const ben = await play({ account: 'ben' });
  expect([ben.record.name, money()]).toEqual(['Wanderer 2', 0]);
  await play({ account: 'anna' });
  expect(money()).toBe(700);
});
