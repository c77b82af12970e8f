/*
 * Tests what the frame is told about the shop: closed tabs are refused, the first open one is
 * picked, and the head lists the moneys that are needed. The index is imported for its effect
 * alone, because it registers the rules that allowedPage asks.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DIAMONDS } from '../../../data/config/currencies';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { openShopTab, q_shop_desc } from '../../../data/config/shopPages';
import { q_shop, q_shop_rule } from '../../../data/config/shopProtoManager';
import { PageUIType } from '../../../framework/pageUIType';
import { ResShopInfoMsg } from '../../../protocol/shop';
import { PageArgsVO } from '../../framework/pageArgs';
import { allowedPage } from '../../framework/pages/allowedPage';
import { shopRules } from './frameRules';
import './index';

vi.mock('../../framework/utils/confirmations');

/**
 * The one id that the faked funcHasOpen refuses; every other counts as open.
 */
const CLOSED = 777;

// The tab may come as a plain number or inside a list, and both must be read alike.
test.each([
  ['code', 1],
  ['a link', [1]],
])('a closed tab of the shop stays closed when %s asks for it', (_, tab) => {
  const { data } = givenPlayer();
  vi.spyOn(data.FuncOpenData, 'funcHasOpen').mockImplementation(id => id !== CLOSED);
  vi.spyOn(ModeTextProtoManager.Instance, 'get_shop_data').mockImplementation((_page, index) =>
    index === 1 ? ({ funcKey: CLOSED } as never) : undefined,
  );
  expect(allowedPage(PageUIType.shop, new PageArgsVO(0, 0))).toBe(PageUIType.shop);
  expect(allowedPage(PageUIType.shop, new PageArgsVO(0, tab))).toBeUndefined();
});

test('a page of shops begins with the first that is open', () => {
  const { data } = givenPlayer();
  vi.spyOn(data.FuncOpenData, 'funcHasOpen').mockImplementation(id => id !== CLOSED);
  // The last field of each entry is the key that opens it. Lair is closed, so asking for tab 0
  // gives 1, while tabs 1 and 2 stay as they are.
  given(q_shop_desc, [{ q_id: 1, q_desc: `Lair,,,0,2,${CLOSED}|Arena,,,0,6,122|Guild,,,0,3,142` }]);
  expect([0, 1, 2].map(tab => openShopTab(0, tab))).toEqual([1, 1, 2]);
});

test('the head shows every money that the goods cost which the shop lists at his level', () => {
  const { data, tell } = givenPlayer({ level: 10 });
  const [MERIT, GLORY, RELICS] = [-36, -38, -39];
  given(q_shop_rule, [{ q_id: 15, q_money_show: MERIT }]);
  // RELICS need level 11 and the player has 10, so they must be missing. MERIT comes from the rule
  // and from two goods, yet may be listed only once.
  given(
    q_shop,
    [MERIT, GLORY, MERIT, RELICS].map((q_cost_id, i) => ({
      q_id: i,
      q_type: 15,
      q_price: 5,
      q_cost_id,
      q_need_level: q_cost_id === RELICS ? 11 : 1,
      q_end_level: 99,
    })),
  );
  tell(new ResShopInfoMsg({ shopModelId: 15 }));
  data.ShopNode.CurrentShopId = 15;
  const { moneys } = shopRules;
  expect(moneys instanceof Function && moneys(0, null)).toEqual([DIAMONDS, MERIT, GLORY]);
});
