import { q_recharge } from '../../src/data/config/moneyTables';
import { ResPlayerVipInfoMsg } from '../../src/protocol/player';
import {
  ReqRechargeMsg,
  ResCChargeRecordMsg,
  ResRechargeMonenyChangeMsg,
  ResRechargeSuccessMsg,
} from '../../src/protocol/recharge';
import { DIAMONDS } from '../content/items';
import { on, onEnter, type Turn } from './handlers';
import { roomOf } from './heroes';
import { keep, type Player, passedSince } from './player';
import { forVeteran } from './veteran';
import { amountOf, giveInPassing } from './wallet';

/** Diamonds that a VIP level needs more than the one before it. */
export const VIP_STEP = 500;
const MAX_VIP = 15;

const purchases = keep('purchases', () => ({
  diamonds: 0,
  products: [] as number[],
}));

/** When each product was bought last. */
const times = keep('purchaseTimes', () => ({}) as Record<number, number>);

export const paidDiamonds = (player: Player) => purchases(player).diamonds;
/** When a player bought a product, in milliseconds. */
export function boughtOn({ player, world }: Turn, product: number): number | undefined {
  const own = times(player);
  return product in own ? world.now() - passedSince(own, product, world.now()) : undefined;
}

const afterPurchase: ((turn: Turn, product: number) => void)[] = [];

/** Runs when a product has been paid, for features that sell more than its row gives. */
export function onPurchase(step: (turn: Turn, product: number) => void): void {
  afterPurchase.push(step);
}

const afterDiamonds: ((turn: Turn, diamonds: number) => void)[] = [];

/** Runs with the diamonds that a purchase has brought, also in a pack, but without the bonus: those of the VIP level. */
export function onPaidDiamonds(step: (turn: Turn, diamonds: number) => void): void {
  afterDiamonds.push(step);
}

/** What happens when the shop has its money. In the sandbox it always has. */
export function buy(turn: Turn, product: number): boolean {
  const bought = q_recharge.get(product);
  if (!bought) return false;
  const record = purchases(turn.player);
  const before = amountOf(turn.player, DIAMONDS);
  const isDoubled = bought.q_extra > 0 && !record.products.includes(product);
  const onTop = isDoubled ? bought.q_diamond : bought.q_extra;
  if (!record.products.includes(product)) record.products.push(product);
  times(turn.player)[product] = turn.world.now();
  const diamonds = bought.q_diamond + onTop;
  if (diamonds) giveInPassing(turn, `${DIAMONDS},${diamonds}`);
  if (bought.q_reward) giveInPassing(turn, bought.q_reward);
  for (const step of afterPurchase) step(turn, product);
  const paid = amountOf(turn.player, DIAMONDS) - before - onTop;
  record.diamonds += paid;
  for (const step of afterDiamonds) step(turn, paid);
  turn.send(
    new ResRechargeMonenyChangeMsg({ rechargeMoney: record.diamonds }),
    new ResCChargeRecordMsg({ cChargeIds: record.products }),
  );
  const vip = Math.min(Math.floor(record.diamonds / VIP_STEP), MAX_VIP);
  if (vip > turn.player.vip) {
    turn.player.vip = vip;
    turn.send(new ResPlayerVipInfoMsg({ playerId: turn.player.id, vipLv: vip }), roomOf(turn.player));
  }
  return true;
}

on(ReqRechargeMsg, (turn, request) => {
  if (buy(turn, request.qid)) turn.send(new ResRechargeSuccessMsg({ ...request }));
});

onEnter(({ player, send }) => {
  const { diamonds, products } = purchases(player);
  send(
    new ResRechargeMonenyChangeMsg({ rechargeMoney: diamonds }),
    new ResCChargeRecordMsg({ cChargeIds: products }),
  );
});

const VETERAN_VIP = 12;

forVeteran(({ player }) => {
  player.vip = VETERAN_VIP;
  purchases(player).diamonds = (VETERAN_VIP + 0.5) * VIP_STEP;
});
