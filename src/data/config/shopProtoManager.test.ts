/*
 * Checks the managers of shops, gift packs, first rewards and VIP rights against small tables made
 * up on the spot. Tables are filled with `given` and the player's state with `givenClient`, before
 * the managers are asked. The goods of shop 8 are set up anew before each test, as the first two
 * tests share them.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { cfg } from '../../framework/cfg';
import { q_globalcfg } from './globalProto';
import { q_freegift, q_speaker_gift, q_weekly_gift } from './moneyTables';
import { RechargeProtoManager } from './rechargeProtoManager';
import { q_first_charge, ReFirstManager } from './reFirstManager';
import { q_shop, ShopProtoManager } from './shopProtoManager';
import { q_vip, VipProtoManager } from './vipProtoManager';

/**
 * Function 202 leads to shop 8, so the shield, once on, hides the goods given below.
 */
const atLevel = (level: number, isZRShield = false) =>
  givenClient({ CharactorInfo: { level }, FuncOpenData: { isZRShield, zandroShieldIds: [202] } });

beforeEach(() => {
  // Goods are told of up to 5 levels ahead.
  given(q_globalcfg, [{ q_id: '1024002', q_val: '5' }]);
  given(
    q_shop,
    [1, 40, 999, 20, 33].map((q_need_level, i) => ({ q_id: i + 1, q_type: 8, q_need_level })),
  );
});

// Levels 1 and 999 don't count, which leaves 20, 33 and 40. At 30 the nearest is 33, so 3; at 40
// nothing lies ahead; at 10 the nearest is 10 levels away, more than 5.
it.each([
  [30, 3],
  [40, 0],
  [10, 0],
])('at level %i the next goods are %i levels away', (level, missing) => {
  atLevel(level);
  expect(ShopProtoManager.Instance.getNextOpenLvDiff(8)).toBe(missing);
});

it('tells nothing of goods whose shop the channel hides', () => {
  // Without the shield this level would give 3, as above.
  atLevel(30, true);
  expect(ShopProtoManager.Instance.getNextOpenLvDiff(8)).toBe(0);
  expect(ShopProtoManager.Instance.getShopIndexArr(9)).toEqual([]);
});

it('takes a gift pack that several tables hold from the last, and drops closed ones', () => {
  given(q_weekly_gift, [
    { q_id: 1, q_reward: 'weekly' },
    { q_id: 2, q_reward: 'weekly' },
  ]);
  given(q_freegift, [{ q_id: 1, q_reward: 'free' }]);
  given(q_speaker_gift, [
    { q_id: 1, q_open: 1 },
    { q_id: 2, q_open: 0 },
  ]);
  // Pack 1 is in both tables and the free one wins; pack 2 is only weekly.
  const { Instance } = RechargeProtoManager;
  expect([1, 2].map(id => [Instance.getGiftProto(id)?.q_reward, Instance.isFree(id)])).toEqual([
    ['free', 1],
    ['weekly', 0],
  ]);
  expect(q_speaker_gift.keys()).toEqual([1]);
});

it('follows the set of first rewards that the server chooses', () => {
  given(q_first_charge, [
    { q_id: 1, q_type: 1, q_reward_type: 1, q_reward_days: 3 },
    { q_id: 2, q_type: 1, q_reward_type: 1, q_reward_days: 1 },
    { q_id: 3, q_type: 1, q_reward_type: 2, q_reward_days: 1 },
  ]);
  const { Instance } = ReFirstManager;
  const rewards = () => Instance.getProtos(1).map(row => row.q_id);
  // Row 2 with 1 day comes before row 1 with 3, whatever their ids.
  expect(rewards()).toEqual([2, 1]);
  cfg.firstChargeType = 2;
  Instance.updateFirstChargeProtos();
  expect(rewards()).toEqual([3]);
});

it('knows the rights of the own VIP level, and from which level on others have them', () => {
  given(q_vip, [{ q_id: 0 }, { q_id: 1, q_sweep_guild: 1 }, { q_id: 2, q_sweep_guild: 1, q_buyAbyss: -1 }]);
  givenClient({ CharactorInfo: { vipLv: 1 } });
  const vip = VipProtoManager.Instance;
  // Level 1 may sweep for the guild and is the lowest that may. The -1 of level 2 doesn't count
  // for a player of level 1, hence the 0.
  expect([vip.canSweep_guild, vip.sweep_viplv_guild, vip.canSweep_daily, vip.max_buySweep_abyss]).toEqual([
    true,
    1,
    false,
    0,
  ]);
  expect(vip.maxVIPLv).toBe(2);
});
