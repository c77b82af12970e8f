import { parseJson } from '../../src/framework/utils/text';
import { ReqRechargeMsg, ResRechargeSuccessMsg } from '../../src/protocol/recharge';
import type { Edition } from '../editions';
import type { World } from '../game';
import type { Turn } from '../game/handlers';
import { buy } from '../game/recharge';
import type { Switches } from '../game/world';
import type { Overlay } from './overlay';

/** Sends an operation of the native shell to the sandbox. Gives the answer as text. */
type Ask = (operation: string, argument: string) => Promise<string>;

/**
 * What the shell of a phone offers the game, as far as a web page can: it pays at once, and for free, and says so. Runs
 * in the page, so it may use nothing but its arguments.
 */
export function makeShell(
  ask: Ask,
  page: Record<string, (answer: string) => void>,
  { tell }: Overlay,
  { iosApp, realName, login, appInfo }: Partial<Switches> & Partial<Edition> = {},
) {
  let copied = '';
  // The account is the one that last played on this device.
  const logIn = () =>
    setTimeout(() =>
      page.setSkdData(
        JSON.stringify({
          user_id: localStorage.getItem('uid') || 'player',
          needRealNameAuth: Number(realName),
          ...login,
        }),
      ),
    );
  return {
    Recharge(answer: string, order: string) {
      tell(
        'The store would ask here. You pay nothing.',
        'Здесь магазин спросил бы об оплате. Вы ничего не платите.',
      );
      void ask('Recharge', order).then(text => page[answer](text));
    },
    setClipboarTxt(_: string, text: string) {
      copied = text;
      void globalThis.navigator?.clipboard?.writeText(text);
    },
    getClipboarTxt: (answer: string) => page[answer](copied),
    ...((realName || login) && { SdkLogin: () => void logIn(), SdkSwitchAccount: () => void logIn() }),
    ...(appInfo && { SdkAppInfo: (answer: string) => page[answer](JSON.stringify(appInfo)) }),
    // Nothing is deleted: the player is only logged out.
    ...(iosApp && { SdkDeleteAccount: () => page.sdkLogout('') }),
  };
}

interface Order {
  productId: string;
  user_id: string;
  role_id: string;
  money: number;
  moneyType: string;
}

/** Does what the shell was asked for. */
export function answerShell(operation: string, argument: string, world: World): object | undefined {
  if (operation !== 'Recharge') return undefined;
  const { productId, user_id, role_id, money = 0, moneyType } = parseJson<Partial<Order>>(argument) ?? {};
  // Everybody sees a player's number, but only he has his account.
  const player = world.players.find(({ id, account }) => String(id) === role_id && account === user_id);
  if (!player) return { code: 1 };
  const qid = Number(productId);
  const pay = (turn: Turn) => {
    if (!buy(turn, qid)) return;
    const order = { qid, oid: `free-${world.now()}`, rechargeTime: BigInt(world.now()) };
    turn.send(new ResRechargeSuccessMsg({ ...order, rechargeCurrency: moneyType, rechargeCost: money }));
  };
  world.act(player, pay, ReqRechargeMsg);
  return { code: 0 };
}
