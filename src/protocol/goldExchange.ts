import { i32, list, msg, payment, rec } from './wire';

/** So much gold for so many diamonds, so many more times today. */
export class GoldOffer extends rec({ id: i32, gold: i32, price: i32, left: i32 }) {}
export class ReqGoldExchangeInfoMsg extends msg(103280, {}) {}
export class ResGoldExchangeInfoMsg extends msg(103180, { offers: list(GoldOffer) }) {}
export class ReqGoldExchangeMsg extends payment(103281, { id: i32 }) {}
export class ResGoldExchangeMsg extends msg(103181, { offers: list(GoldOffer) }) {}
