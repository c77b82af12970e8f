/*
 * Plays server messages to the data node and looks at which windows open and when. `tell` delivers
 * messages, `pass` lets time go by and `opened` collects the windows with their arguments. The
 * announced end of a server is kept beside the node's class and not in its instance, and several
 * tests also set shared objects such as `GameConfig` and `tutorial`, so mind what one case leaves
 * for the next.
 */
import { expect, it, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { running } from '../../../core/running';
import type { ServerData } from '../../../core/serverData';
import { type Guide, tutorial } from '../../../core/tutorial';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { ResCloseServerMsg, ResDiscardMsgMsg } from '../../../protocol/connection';
import { ResOpenFunPanelMsg } from '../../../protocol/functionOpen';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';

it.each([
  [0, 0],
  [5, 5000],
])('a server that closes in %i s says goodbye after %i ms', (time, ms) => {
  const { data, tell, pass, opened } = givenPlayer();
  const forceCloseGuide = vi.fn();
  tutorial.guide = { forceCloseGuide } as unknown as Guide;
  tell(new ResCloseServerMsg({ time }));
  expect(data.ServerDataNode.willCloseServer).toBe(true);
  expect(running.process.connectSystem.stopReConnect).toBe(true);
  if (ms) {
    // At 3500 ms the last check was at 3000 and found 2 s left. The one at 5000 finds 0 and opens
    // the dialog.
    pass(ms - 1500);
    expect(opened).toEqual([]);
    pass(1500);
  }
  // The checks must have stopped with the first goodbye; if they went on, these five seconds would
  // bring more dialogs.
  pass(5000);
  tutorial.guide = null;
  expect(opened).toMatchObject([[79, { isModal: true, sortingTop: true }]]);
  expect(forceCloseGuide).toHaveBeenCalledOnce();
});

// After the name come the server he arrives at, the milliseconds he was away and the number of
// goodbyes expected.
it.each([
  ['at another server nobody hears of it', 2, 1000, 0],
  ['nor at the same one, when it has opened again', 1, 60_000, 0],
  ['who comes back to it before is told', 1, 1000, 1],
])('a server that closes is left: %s', (_, serverID, away, goodbyes) => {
  const { data, tell, pass, opened } = givenPlayer();
  GameConfig.Server = { serverID: 1 } as ServerData;
  tell(new ResCloseServerMsg({ time: 30 }));
  // Moves only the server's time, by hand. Of the 30 s announced, 29 are left after 1000 ms, and
  // after 60,000 the end lies 30 s back, which counts as opened again.
  GameUtils.ServerTime += away;
  GameConfig.Server = { serverID } as ServerData;
  tell(new ResMyPlayerInfoMsg({ personId: 1n }));
  expect(data.ServerDataNode.willCloseServer).toBe(goodbyes > 0);
  // Longer than the 29 s that may be left, so a goodbye still due has come by then.
  pass(40_000);
  GameConfig.Server = null;
  expect(opened.filter(([dialog]) => dialog === 79)).toHaveLength(goodbyes);
});

it('a dropped request uncovers the screen', () => {
  const { tell } = givenPlayer();
  const covers: boolean[] = [];
  services.modalWait = show => covers.push(show);
  tell(new ResDiscardMsgMsg({ msgid: 5 }));
  expect(covers).toEqual([false]);
});

const panel = (funId: number, panelFlg: number, addParam = '') =>
  new ResOpenFunPanelMsg({ funId, panelFlg, addParam });

// Flag 1 goes straight to `serverOpenPanel`, and 117 does so even with 0 if paying is allowed.
// With flag 0 the others become a link made of id and parameter, except 604 with '330', which has
// a dialog of its own.
it.each([
  ['a panel of its own', panel(20, 1), true, [['serverOpenPanel', panel(20, 1)]]],
  ['the first recharge', panel(117, 0), true, [['serverOpenPanel', panel(117, 0)]]],
  ['no recharge without payment', panel(117, 0), false, []],
  ['the channel', panel(604, 0, '330'), true, [[438, { isModal: true }]]],
  ['any other by its link', panel(20, 0, '3'), true, [['Panel_20_3']]],
])('the server opens %s', (_, message, mayPay, windows) => {
  const { tell, opened } = givenPlayer();
  GameConfig.ios_pay_enabled = mayPay;
  tell(message);
  expect(opened).toEqual(windows);
});

it('panels wait for the end of a fight, and the first one ends on top', () => {
  const { tell, pass, opened } = givenPlayer();
  services.engineState = () => GameConfig.StateBattleTemp;
  tell(panel(20, 1), panel(21, 1), panel(22, 0));
  // Four rounds of the 500 ms check, all during the fight, must open nothing.
  pass(2000);
  expect(opened).toEqual([]);
  services.engineState = () => GameConfig.StateGameing;
  pass(500);
  // The waiting ones are opened in reverse, 22, 21, 20, so 20, which came first, lies on top.
  expect(opened).toMatchObject([
    ['Panel_22_'],
    ['serverOpenPanel', { funId: 21 }],
    ['serverOpenPanel', { funId: 20 }],
  ]);
});

it('a panel that still waits is not for the next account', () => {
  const { tell, pass, opened } = givenPlayer();
  services.engineState = () => GameConfig.StateBattleTemp;
  tell(panel(20, 1));
  // Sent while the panel still waits. The 500 ms afterwards would be enough to open it if the wait
  // went on.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  services.engineState = () => GameConfig.StateGameing;
  pass(500);
  // Looks for this one window only, so others opened on the way don't matter.
  expect(opened.map(([what]) => what)).not.toContain('serverOpenPanel');
});
