import { expect, test, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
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
