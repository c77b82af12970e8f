import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { openShopTab, q_shop_desc } from '../../../data/config/shopPages';
import { PageUIType } from '../../../framework/pageUIType';
import { PageArgsVO } from '../../framework/pageArgs';
import { allowedPage } from '../../framework/pages/allowedPage';
import './index';

vi.mock('../../framework/utils/confirmations');

const CLOSED = 777;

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
  given(q_shop_desc, [{ q_id: 1, q_desc: `Lair,,,0,2,${CLOSED}|Arena,,,0,6,122|Guild,,,0,3,142` }]);
  expect([0, 1, 2].map(tab => openShopTab(0, tab))).toEqual([1, 1, 2]);
});
