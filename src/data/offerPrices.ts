import { pay } from '../core/shell/payment';
import { SDKOperate } from '../core/shell/sdkOperate';
import { services } from '../framework/services';
import { q_recharge } from './config/moneyTables';
import { shopColumn, showMoneyTxt } from './text/prices';

/** Fills the slots about payments and what money buys, of which the login screen offers nothing. */
export function offerPrices(): void {
  SDKOperate.pay = (...order) => {
    services.data.RechargeNode.awaitPayment();
    pay(...order);
  };
  services.roubleSign = shop => shopColumn(-1, shop);
  services.products = { getProto: q_recharge.get, priceText: showMoneyTxt };
}
