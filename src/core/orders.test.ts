import { expect, test } from 'vitest';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { ResMailSimpleListMsg } from '../protocol/mail';
import { ResShopInfoMsg } from '../protocol/shop';
import { hasTold, orders } from './orders';

test('what the server has told counts for one connection, and for whoever hears it just now', () => {
  const heard: boolean[] = [];
  MsgDispatcher.Instance.addNetListen(
    heard,
    () => heard.push(hasTold(ResShopInfoMsg), hasTold(ResMailSimpleListMsg)),
    ResShopInfoMsg,
  );
  orders.deliver(new ResShopInfoMsg());
  expect(heard).toEqual([true, false]);
  orders.begin();
  expect(hasTold(ResShopInfoMsg)).toBe(false);
});
