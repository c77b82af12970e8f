/*
 * Opens a dialog for a player without a real server, tells it the news that makes its button
 * useful, and counts the requests that taps send. Both rows of the table take the same road: a
 * request without an answer holds the button back, and the refusal frees it.
 */
import { expect, test } from 'vitest';
import { q_first_charge } from '../src/data/config/reFirstManager';
import * as war from '../src/protocol/campWar';
import * as recharge from '../src/protocol/recharge';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import { CampGodReliveDlg } from '../src/ui/features/campWar/godReliveDlg';
import { FirstRe } from '../src/ui/features/recharge/firstRe';
import type { UIWndBase } from '../src/ui/framework/dialog';
import { given } from './given';
import { givenDialog } from './givenDialog';
import { givenPlayer } from './givenPlayer';

test.each<[string, new () => UIWndBase, string, WireMessage, MessageClass<WireMessage>, WireMessage]>([
  [
    'the reward of a first payment',
    FirstRe,
    'n6',
    new recharge.ResFirstRechargeInfoMsg({ totalMoney: 99, qid1: 1 }),
    recharge.ReqGetFirstRechargeRewardMsg,
    new recharge.ResGetFirstRechargeRewardMsg({ state: 0, qid: 1 }),
  ],
  [
    'the cure of a hero',
    CampGodReliveDlg,
    'one',
    new war.ResCrossSvsReviveGodListMsg({ attackGodList: [new war.CrossSvsGodInfo({ godId: 5n })] }),
    war.ReqCrossSvsReviveMsg,
    new war.ResCrossSvsReviveMsg({ code: 1 }),
  ],
])('who is refused %s can try again at once', (_, type, button, news, order, refusal) => {
  const { tell, asked, connect } = givenPlayer({}, { language: 'en' });
  connect();
  // The row's q_id is 1, the same number that the news and the refusal of the first case carry.
  given(q_first_charge, [{ q_id: 1, q_type: 1, q_reward_type: 1 }]);
  const { tap } = givenDialog(type);
  tell(news);
  tap(button);
  tap(button);
  expect(asked(order)).toHaveLength(1);
  tell(refusal);
  tap(button);
  // The count runs from the start: two taps before the refusal make one request, the tap after it
  // makes the second.
  expect(asked(order)).toHaveLength(2);
});
