/*
 * Plays out the events that fallen bosses leave in the dungeon, and runs its shop. One handler
 * finds the event, lets the rule for its type decide the outcome, then records the step, gives the
 * goods and answers the client. Rules work on the shared crawl: the merchant's goods lie in the
 * same list as the shop's, told apart by their merchant field.
 */
import {
  DgaEventType,
  EVENT_DONE,
  q_dungeon_mora,
  q_dungeon_quiz,
  q_dungeon_shop_item,
} from '../../../src/data/config/adventure/dgaProtoMgr';
import { FingerResult } from '../../../src/data/nodes/adventure/dgaGames';
import * as wire from '../../../src/protocol/dungeon';
import { SOULS } from '../../content/adventure/souls';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from '../../content/items';
import { on, type Turn } from '../handlers';
import { refuse } from '../refuse';
import { type Goods, give, giveInPassing, pay } from '../wallet';
import { bossAt, crawlOf, type FloorEvent } from './crawl';

/** What an event gives, what else the client is told of it, and whether it stays. Nothing refuses it. */
type Outcome = { goods?: Goods; told?: readonly (string | number)[]; stays?: boolean } | undefined;
type ShopGoods = ReturnType<typeof crawlOf>['goods'][number];
type Rule = (turn: Turn, event: FloorEvent, params: readonly string[]) => Outcome;

/**
 * The step of an event that was visited and stays open, as the merchant does until his farewell.
 */
const MET = 1;

const leftOf = ({ shopId, buyCount }: ShopGoods) =>
  (q_dungeon_shop_item.find(shopId)?.q_buy_num ?? 0) - buyCount;

/** At his farewell the goods that he still has go into the dungeon's shop. */
const merchant: Rule = (turn, { qid, step }, [farewell]) => {
  const crawl = crawlOf(turn);
  // He lays out his goods on the first visit only, even if that is also the farewell. Positions
  // run on through the whole list: after 5 entries his first is 6.
  if (step !== MET)
    for (const shopId of q_dungeon_shop_item.keys())
      crawl.goods.push({ shopId, posId: crawl.goods.length + 1, buyCount: 0, merchant: qid });
  const his = crawl.goods.filter(goods => goods.merchant === qid && (!farewell || leftOf(goods) > 0));
  if (farewell) {
    // Only the owner changes. posId and buyCount stay, so buying works the same before and after
    // the move to the shop.
    for (const goods of his) goods.merchant = 0n;
    crawl.hasNewGoods ||= his.length > 0;
  }
  return {
    told: his.map(({ shopId, posId, buyCount }) => `${shopId},${posId},${buyCount}`),
    stays: !farewell,
  };
};

const mora: Rule = (turn, { eventId }, [betId]) => {
  // Bets count from 1, so "2" picks the second part. A missing or unknown bet yields no stake and
  // is refused.
  const stake = q_dungeon_mora.find(eventId)?.q_bets.split(';')[Number(betId) - 1];
  if (!stake || !pay(turn, stake)) return undefined;
  const result = 1 + turn.world.roll(3);
  // The stake was paid above. A draw gives it back here; a win gives it back and once more as
  // goods, a gain of one stake.
  if (result !== FingerResult.lost) give(turn, stake, { shownBy: wire.ResDungeonEventDoMsg });
  return { goods: result === FingerResult.won ? stake : '', told: [result] };
};

const rules: Readonly<Record<number, Rule | undefined>> = {
  [DgaEventType.shop]: merchant,
  [DgaEventType.mora]: mora,
  // On floor 2 this is 6000 gold.
  [DgaEventType.box]: turn => ({ goods: `${GOLD},${3000 * crawlOf(turn).floor}` }),
  [DgaEventType.soul](turn, { subIds }, [id]) {
    // Only a card that this event offered may be taken.
    if (!subIds.includes(Number(id))) return undefined;
    crawlOf(turn).souls.push(Number(id));
    return { told: [id] };
  },
  [DgaEventType.bigBox](turn) {
    const soul = SOULS[turn.world.roll(SOULS.length)];
    crawlOf(turn).souls.push(soul);
    return { goods: `${DIAMONDS},30;${BREAKTHROUGH_STONE},20`, told: [soul] };
  },
  [DgaEventType.quiz](_, { subIds }, [, answer]) {
    // The answer is the second parameter. A wrong one also ends the event, with no goods and a 0
    // for the client.
    const isCorrect = q_dungeon_quiz.find(subIds[0])?.q_correct_answer === Number(answer);
    return { goods: isCorrect ? `${DIAMONDS},10` : '', told: [Number(isCorrect)] };
  },
  [DgaEventType.item](turn, { subIds }) {
    const item = crawlOf(turn).items.find(({ modelId }) => modelId === subIds[0]);
    // The count goes up while the text is built, so the client reads the new number.
    return item && { told: [`${item.modelId},${++item.num},${item.useCount}`] };
  },
};

on(wire.ReqDungeonEventDoMsg, (turn, { pos, qid, params }) => {
  // Finished events aren't found, so a repeated request can't earn the goods again.
  const event = bossAt(turn, pos)?.events.find(one => one.qid === qid && one.step !== EVENT_DONE);
  const outcome = event && rules[event.eventType]?.(turn, event, params);
  // A rule without an outcome leaves the step as it was, and the event can be tried again.
  if (!outcome) return refuse(turn);
  const { goods = '', told = [], stays } = outcome;
  event.step = stays ? MET : EVENT_DONE;
  give(turn, goods, { shownBy: wire.ResDungeonEventDoMsg });
  turn.send(
    new wire.ResDungeonEventDoMsg({
      pos,
      qid,
      eventType: event.eventType,
      step: event.step,
      params: [goods, ...told.map(String)],
    }),
  );
});

const buyInfo = ({ shopId, posId, buyCount }: ShopGoods) =>
  new wire.DungeonShopBuyInfo({ shopId, posId, buyCount });

on(wire.ReqDungeonShopMsg, turn => {
  const crawl = crawlOf(turn);
  crawl.hasNewGoods = false;
  // Goods that a merchant still holds are left out until his farewell.
  turn.send(
    new wire.ResDungeonShopMsg({ shopInfos: crawl.goods.filter(goods => !goods.merchant).map(buyInfo) }),
  );
});

on(wire.ReqDungeonBuyMsg, (turn, { posId, count }) => {
  const goods = crawlOf(turn).goods.find(one => one.posId === posId);
  const row = q_dungeon_shop_item.find(goods?.shopId);
  // leftOf is 0 or less for sold-out goods, so any count of 1 or more is refused.
  if (!goods || !row || count < 1 || count > leftOf(goods)) return refuse(turn);
  if (!pay(turn, `${row.q_money},${row.q_price}`, count)) return;
  // Counted only once the price is paid, so a failed payment uses up no stock.
  goods.buyCount += count;
  giveInPassing(turn, row.q_item, count);
  turn.send(new wire.ResDungeonBuyMsg({ buyInfo: buyInfo(goods) }));
});
