/*
 * Takes a purchase from the button to the shell and handles the game server's report of it. A
 * payment passes the general switch, the product lookup, the age limits and, for an unbound guest,
 * account binding before the order is sent. One shared cooldown keeps a second order from
 * following too soon. The report arrives separately through RechargeCompleted, not through the
 * shell's answer.
 */
import type { Recharge } from '../../data/config/moneyTables';
import { cfg } from '../../framework/cfg';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GameCtx } from '../../framework/utils/gameCtx';
import { lang } from '../../framework/utils/lang';
import { parseJson } from '../../framework/utils/text';
import { ResRechargeSuccessMsg } from '../../protocol/recharge';
import { openRealNameDialog } from '../dialogs';
import { GameConfig } from '../gameConfig';
import { CutName } from '../playerName';
import { running } from '../running';
import { callShell, hasOperation } from './bridge';
import { RechargeButtonCD } from './rechargeButtonCD';

/** Gets -1 when there is no such product, 0 when the shell has answered. */
export type PaymentResult = (result: -1 | 0) => void;

/** Milliseconds for which the shell's payment view may cover the game and silence it. */
const HEARTBEAT_PAUSE = 30_000;

export const payButton = new RechargeButtonCD();

/**
 * The callback hears only of an unknown product or of the shell's answer. When payment is switched
 * off, refused by age, stopped by the cooldown or not offered by the shell, the player gets a
 * message and the callback stays silent.
 */
export function pay(productId: number, coins?: number, type?: number, done?: PaymentResult): void {
  if (!GameConfig.ios_pay_enabled) {
    services.floatTip(lang('canNotCharge'));
    return;
  }
  const product = services.products.getProto(productId);
  if (!product) {
    H5Console.error(`there is no product ${productId}`);
    done?.(-1);
    return;
  }
  const order = orderOf(product, coins, type);
  if (GameConfig.needRealNameAuth && isRefused(order.money)) return;
  H5Console.log('heartbeats pause for 30 s');
  GameConfig.heartBeatPauseTime = HEARTBEAT_PAUSE;
  const send = () => sendOrder(order, done);
  // Only an explicit false asks for binding; without login info the order goes straight out. The
  // order is sent from the callback, so a failed binding sends nothing.
  if (GameConfig.IS_TTMINI_GAME && GameCtx.ttLoginInfo?.isBinding === false) ttBindAccount(send);
  else send();
}

function sendOrder(order: object, done?: PaymentResult): void {
  if (payButton.getCD() > 0) {
    services.floatTip(lang('tooFastTips'));
    return;
  }
  // Starts before the call, because the answer removes it. Set afterwards, it would outlast an
  // answer that came at once.
  payButton.setCD(services.limits.rechargeButtonCd || GameConfig.rechargeButtonCD);
  const isAsked = callShell('Recharge', order, answer => {
    H5Console.log('Recharge', answer, parseJson<{ code?: unknown }>(answer)?.code);
    payButton.removeCD();
    done?.(0);
  });
  if (isAsked) return;
  // No answer will come from an operation that doesn't exist, so the cooldown is lifted here.
  payButton.removeCD();
  services.floatTip(lang('canNotCharge'));
}

function orderOf(product: Recharge, coins?: number, type?: number) {
  const isOverseas = String(cfg.overseasPkg) === '1';
  const { uid, token, loginTime, Server } = GameConfig;
  const player = services.data.CharactorInfo;
  const payCode = services.data.WXNode?.sponsorPayCode;
  return {
    money: isOverseas ? product.q_cost_dollar : product.q_cost,
    moneyType: isOverseas ? 'USD' : 'CNY',
    coinNum: coins || type ? 0 : product.q_diamond,
    type: type || product.q_type,
    productId: String(product.q_id),
    productName: String(product.q_name),
    productDesc: '',
    user_id: uid,
    token,
    loginTime,
    packageId: cfg.packageId,
    server_id: Server?.mainId,
    server_name: Server?.serverName,
    role_id: String(player?.personId ?? ''),
    role_name: CutName(player?.name),
    role_level: player?.level,
    role_vip: player?.vipLv,
    ...(payCode && { payCode }),
  };
}

/** Minors may spend so much at once and so much in a month, and the youngest nothing. */
function isRefused(price: number): boolean {
  const { hasAuthed, mAge, adultAge, rechargeLimit16, rechargeLimit18, rechargeMonth } =
    services.data.authNode;
  const refuse = (key: string, onOk?: () => void) => {
    services.alert(lang(key), { okTitle: lang('sure'), onOk });
    return true;
  };
  // Reaching a limit exactly is allowed. With limits of 50 at once and 200 a month and 160 already
  // spent, a price of 40 passes and 41 is refused.
  const isOver = ([once, month]: readonly [number, number]) => price > once || rechargeMonth + price > month;
  // Comes first, since the age checks below are meant for players who have been authenticated. The
  // price plays no part here.
  if (!hasAuthed) return refuse('107711', openRealNameDialog);
  if (mAge >= adultAge) return false;
  if (mAge < 8) return refuse('107709');
  // Ages 8 to 15 that pass this limit still have to pass the one for minors below.
  if (mAge < 16 && isOver(rechargeLimit16)) return refuse('107706');
  return isOver(rechargeLimit18) && refuse('107710');
}

/** Called for every payment that the game server reports. */
export function RechargeCompleted(message: object): void {
  callShell('rechargeCompleted', message);
  if (!(message instanceof ResRechargeSuccessMsg)) return;
  const record = GameCtx.antiAddictionInfo;
  // Added before the early return below, so the month's sum grows even when no message is shown. A
  // missing sum counts as 0.
  if (record) record.rechargeMonth = (Number(record.rechargeMonth) || 0) + message.rechargeCost;
  const product = services.products.getProto(message.qid);
  if (Number(cfg.enableRechargeTips) !== 1 || !product) return;
  services.alert(lang('qd0046_ko', services.products.priceText(product)), { fontSize: 24 });
}

/** A guest binds the account before paying. Should it turn out to be another account, the game begins anew. */
export function ttBindAccount(next: () => void): void {
  if (!hasOperation('SdkBindAccount')) {
    next();
    return;
  }
  // A copy, so that the comparison still has the old values if the login info is changed in place
  // during binding.
  const before = { ...GameCtx.ttLoginInfo };
  const success = () => {
    const now = GameCtx.ttLoginInfo;
    const isSameGuest = now?.anonymousId === before.anonymousId;
    // A new uid counts as another account only if the player was bound both before and after. A
    // guest who binds for the first time may therefore get a new uid and still go on to pay.
    const hasChanged = now?.uid !== before.uid && now?.isBinding && before.isBinding;
    if (!isSameGuest || hasChanged) running.process.connectSystem.back2Login();
    else next();
  };
  callShell('SdkBindAccount', { success, fail: () => H5Console.log('guest binding failed') });
}
