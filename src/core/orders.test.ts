/*
 * Checks what the shared `orders` keeps for one connection: which messages count as told, and
 * which cause `occasion` names. The tests share that instance, so both begin a new connection
 * before they are done.
 */
import { expect, test } from 'vitest';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { clock } from '../platform/clock';
import { pointer } from '../platform/pointer';
import { ReqGodExchangeMsg } from '../protocol/godExchange';
import { ReqGodJobGuildTechOptMsg } from '../protocol/guild';
import { ResMailSimpleListMsg } from '../protocol/mail';
import { ResShopInfoMsg } from '../protocol/shop';
import type { WireMessage } from '../protocol/wire';
import { hasTold, orders } from './orders';

test('what the server has told counts for one connection, and for whoever hears it just now', () => {
  const heard: boolean[] = [];
  MsgDispatcher.Instance.addNetListen(
    heard,
    () => heard.push(hasTold(ResShopInfoMsg), hasTold(ResMailSimpleListMsg)),
    ResShopInfoMsg,
  );
  // `deliver` notes the id before it dispatches, so the listener already finds this message told.
  orders.deliver(new ResShopInfoMsg());
  expect(heard).toEqual([true, false]);
  orders.begin();
  expect(hasTold(ResShopInfoMsg)).toBe(false);
});

test('the log lays what a login brings on the login, not on what the client asks by itself behind it', () => {
  const causeOf = (order: WireMessage) => {
    orders.send(order);
    return orders.occasion.split(', after ')[1];
  };
  pointer.tap(10, 10);
  orders.enter();
  clock.step(100);
  expect(causeOf(new ReqGodJobGuildTechOptMsg())).toBe('the login');
  // The first tap fell in the same instant as the login, and only a later touch makes an order the
  // player's own. This one comes 100 ms after it.
  pointer.tap(10, 10);
  expect(causeOf(new ReqGodExchangeMsg())).toBe('ReqGodExchangeMsg');
  orders.begin(false);
});
