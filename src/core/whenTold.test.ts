/*
 * Checks that a tap put off until the server answers counts once at most, and not at all after the
 * player has moved on, tapped something else or logged out. Each case starts the orders anew, lets
 * taps wait, delivers answers and then steps the clock.
 */
import { expect, test, vi } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { PageUIType } from '../framework/pageUIType';
import { clock } from '../platform/clock';
import { ResMineInfoMsg } from '../protocol/mine';
import { ResWorldBossPanelInfoMsg } from '../protocol/worldBoss';
import { DisplayLayerManager } from './displayLayerManager';
import { orders } from './orders';
import { whenTold } from './whenTold';

const hub = MsgDispatcher.Instance;
const places = DisplayLayerManager.Instance;
const comes = () => orders.deliver(new ResMineInfoMsg());

test.each<[acts: number, when: string, meanwhile: () => unknown]>([
  [1, 'the server has told', comes],
  [1, 'the server turns out never to tell', () => orders.passOver([ResMineInfoMsg.id])],
  [1, 'the server tells on the next connection', () => orders.begin()],
  [0, 'the player has gone elsewhere', () => (places.pageInShowUIType = PageUIType.mine)],
  [0, 'he has tapped something else that waits', () => whenTold(ResWorldBossPanelInfoMsg, () => {})],
  [0, 'he has logged out', () => hub.sendEvent(Message.CHANGE_ACCOUNT)],
])('of two taps that wait for an answer %i counts when %s', (acts, _, meanwhile) => {
  givenPlayer();
  orders.begin();
  // `whereabouts` gives the page type only while `pageUI_InShow` is set; without the object here,
  // the move to another page would go unnoticed.
  Object.assign(places, { pageUI_InShow: {}, pageInShowUIType: PageUIType.arena });
  const act = vi.fn();
  whenTold(ResMineInfoMsg, act);
  // Ends the wait of the first tap, so 1 is expected, not 2.
  whenTold(ResMineInfoMsg, act);
  expect(act).not.toHaveBeenCalled();
  meanwhile();
  comes();
  comes();
  // An answer only queues `act` with `callLater`; it runs in this step.
  clock.step(20);
  expect(act).toHaveBeenCalledTimes(acts);
});

// The tap listens first, yet comes second in `steps`, as its act is put off.
test('a tap that waits counts when its page has heard the answer, too, though that has begun to listen later', () => {
  givenPlayer();
  orders.begin();
  const steps: string[] = [];
  whenTold(ResMineInfoMsg, () => steps.push('the tap'));
  hub.addNetListen(steps, () => steps.push('the page'), ResMineInfoMsg);
  comes();
  clock.step(20);
  hub.removeNetListen(steps);
  expect(steps).toEqual(['the page', 'the tap']);
});
