/*
 * Runs a player's data, with no screen, against the sandbox's server. What the client sends lands
 * in a queue by way of the dispatcher; `settle` hands the queue to the visitor and tells his
 * answers back to the client. `command` and `request` go round that queue and are answered at
 * once. So whatever a node of the data asks for by itself shows its effect only after `settle`.
 */
import { expect, test } from 'vitest';
import { offers } from '../sandbox/content/offers';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { GmCommandMsg } from '../src/protocol/connection';
import { ReqUseItemMsg } from '../src/protocol/items';
import { ReqRechargeMsg } from '../src/protocol/recharge';
import type { WireMessage } from '../src/protocol/wire';
import { givenPlayer } from './givenPlayer';
import { Visitor } from './visitor';

/** The data of a player whose requests the sandbox answers. */
function onSandbox() {
  // The server comes first: it loads the tables that both read.
  const visitor = new Visitor();
  // Must stand before the login below, for it is this client that hears the answers.
  const client = givenPlayer();
  const requests: WireMessage[] = [];
  MsgDispatcher.Instance.addListener(Message.SEND_NET_DATA, visitor, (one: WireMessage) =>
    requests.push(one),
  );
  /** Lets everything settle that was asked for, and what follows from the answers. */
  const settle = () => {
    client.pass(5000);
    // The length is read anew at each turn, so a request that an answer gives rise to is still
    // answered in the same call.
    while (requests.length) {
      client.tell(...visitor.ask(requests.shift()!));
      client.pass(600);
    }
  };
  // What the client asks for because of these answers stays in the queue until the next `settle`.
  const command = (text: string) => client.tell(...visitor.ask(new GmCommandMsg({ command: text })));
  const request = (message: WireMessage) => client.tell(...visitor.ask(message));
  client.tell(...visitor.play('anna', 'Anna'));
  settle();
  return { ...client, command, request, settle };
}

const CHEST = 1500470001;

test('the bag, the shop and the functions follow what the server does', () => {
  const { data, command, request, settle, opened } = onSandbox();
  expect(data.CharactorInfo).toMatchObject({ name: 'Anna', level: 1 });
  expect([102, 128].map(id => data.FuncOpenData.funcHasOpen(id))).toEqual([true, false]);
  expect(data.RPData.hasRP(108)).toBe(true);

  command('experience 200');
  settle();
  expect(data.CharactorInfo.level).toBe(3);
  expect(data.FuncOpenData.funcHasOpen(230)).toBe(true);
  expect(opened.map(([what]) => what)).toContain('openNewFuncDlg');

  command(`give ${CHEST} 1`);
  // Counts on the chest lying first in the bag. The gold can be read right after it, since
  // `request` needs no settling.
  request(new ReqUseItemMsg({ itemId: data.BagPack[0].itemId, num: 1 }));
  expect(data.CharactorInfo.gold).toBe(5000);

  data.ShopNode.reqShopInfo(1);
  settle();
  // What counts at once doesn't lie in the bag.
  const goods = data.ShopNode.getShopInfo(1).shopDynItems.find(one => one.q_item_id > 1000)!;
  data.ShopNode.reqBuyItem(1, goods.q_id, 1);
  settle();
  expect(data.ShopNode.getBuyTimes(1, goods.q_id)).toBe(1);
  expect(data.BagPack.some(item => item.itemModelId === goods.q_item_id)).toBe(true);
  // One piece was bought out of the 5000 from the chest, so exactly one price is missing.
  expect(data.CharactorInfo.gold).toBe(5000 - goods.q_price);
});

test('what a player is and owns changes with his requests', () => {
  const { data, command, request, settle } = onSandbox();
  const player = data.CharactorNode;
  command('give -2 1000');
  let isRenamed = false;
  player.reqChangeName('Bella', 1, () => {
    isRenamed = true;
  });
  player.ReqSetClientRoleParam(1810, '1');
  data.TitleNode.reqTitleChange(2);
  // Overtakes the requests above: they still wait in the queue, while a command reaches the server
  // at once.
  command('give 1500460001 5');
  player.ReqLegionReward(1, 5);
  settle();
  expect([isRenamed, player.getClientRoleParams(1810)]).toEqual([true, 1]);
  expect(data.CharactorInfo).toMatchObject({ name: 'Bella', titleId: 2, legionLv: 2, diamond: 800 });

  request(new ReqRechargeMsg({ qid: 3 }));
  request(new ReqRechargeMsg({ qid: offers.lifeCard.id }));
  data.RechargeNode.reqLifeCardReward();
  data.RechargeNode.ReqGetFirstRechargeReward(1);
  settle();
  expect(data.RechargeNode.lifeCardInfo).toMatchObject({ isRecharge: true, isObtain: true });
  expect(data.RechargeNode.hasGetReward(1)).toBe(true);
  expect(data.CharactorInfo.vipLv).toBe(1);
});
