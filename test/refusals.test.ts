import { expect, test, vi } from 'vitest';
import { GOLD } from '../src/data/config/currencies';
import { CHIP } from '../src/data/config/peakArena/topArenaProtoMgr';
import { q_first_charge } from '../src/data/config/reFirstManager';
import { MatchStage } from '../src/data/nodes/peakArena/topArenaModel';
import type { Button } from '../src/platform/kit/button';
import type { TextField } from '../src/platform/text/textField';
import * as war from '../src/protocol/campWar';
import { ResCurrencyChangeMsg, ResGoldChangeMsg } from '../src/protocol/player';
import * as recharge from '../src/protocol/recharge';
import * as arena from '../src/protocol/topArena';
import type { MessageClass, WireMessage } from '../src/protocol/wire';
import { CampGodReliveDlg } from '../src/ui/features/campWar/godReliveDlg';
import { PeakGuessComp } from '../src/ui/features/peakArena/peakGuessComp';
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
  [
    'a guess for gold',
    PeakGuessComp,
    'n14/n4',
    new arena.ResTopGuessInfoMsg({ recordList: [new arena.TopGuessRecord({ period: 0 })] }),
    arena.ReqTopGuessBetMsg,
    new arena.ResTopGuessBetMsg({ errCode: 1 }),
  ],
])('who is refused %s can try again at once', (_, type, button, news, order, refusal) => {
  const { data, tell, asked, connect } = givenPlayer({}, { language: 'en' });
  connect();
  given(q_first_charge, [{ q_id: 1, q_type: 1, q_reward_type: 1 }]);
  vi.spyOn(data.topArena, 'isSeasonPeriod').mockReturnValue(true);
  const { tap } = givenDialog(type);
  tell(new ResCurrencyChangeMsg({ currencyId: CHIP, num: 1n }));
  tell(news);
  tap(button);
  tap(button);
  expect(asked(order)).toHaveLength(1);
  tell(refusal);
  tap(button);
  expect(asked(order)).toHaveLength(2);
});

test.each([
  ['gold', GOLD, 'n14/n3', 49, 1n],
  ['a chip', CHIP, 'n14/n4', 50, 0n],
])('a guess without %s is refused aloud, and what is red tells why', (_, missing, red, gold, chips) => {
  const { data, tell, pass, asked, opened } = givenPlayer();
  vi.spyOn(data.topArena, 'isSeasonPeriod').mockReturnValue(true);
  vi.spyOn(data.topArena, 'nowMatchStage', 'get').mockReturnValue(MatchStage.guess);
  const { tap, part } = givenDialog(PeakGuessComp);
  tell(new arena.ResTopGuessInfoMsg({ recordList: [new arena.TopGuessRecord({ period: 0, bet1: 50 })] }));
  const colours = () => [part<TextField>('n14/n3').color, part<Button>('n14/n4').titleField!.color];
  const usual = colours();
  tell(new ResGoldChangeMsg({ gold }));
  tell(new ResCurrencyChangeMsg({ currencyId: CHIP, num: chips }));
  pass(200);
  const isRed = colours().map((colour, index) => colour !== usual[index]);
  expect(isRed).toEqual([red === 'n14/n3', red === 'n14/n4']);
  tap('n14/n4');
  expect([asked(arena.ReqTopGuessBetMsg), opened]).toEqual([[], [['showInsufficientTip', missing]]]);
});
