/*
 * Drives the covers through `ModalWait`, as the game does, and looks at `maskUIisShow` and at the
 * calls of `onEnded`. Each test starts with a reset clock and a new `UISystem`, so no cover of an
 * earlier test counts. Time passes only through `clock.step`, which lets a test look before and
 * after the curtain's motion.
 */
import { beforeEach, expect, test } from 'vitest';
import { givenClient } from '../../../../test/given';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { report } from '../../../platform/report';
import { transport } from '../../../platform/resources/httpRequest';
import { loader } from '../../../platform/resources/loaderManager';
import { ModalWait } from '../utils/uiNav';
import { offerUI } from './offerUI';

beforeEach(() => {
  clock.reset();
  givenClient();
  services.engineState = () => '';
  // Requests are answered with 404 and reports are silenced, for the covers must work without
  // their pictures.
  transport.send = async () => ({ status: 404, data: undefined });
  loader.retryNum = 0;
  report.warn = report.error = () => {};
  offerUI();
});

const isCovered = () => services.uiSystem.maskUIisShow;
const loading = 1;

// The last column tells whether the screen is covered right after the request to uncover it, and
// 600 ms later.
test.each([
  ['a plain cover goes at once, whoever takes it off', 1, 0, loading, [false, false]],
  ['a curtain opens first', 3, 0, 0, [true, false]],
  ['only who put the loading screen up takes it off', 0, loading, 0, [true, true]],
  ['which goes by his own request', 0, loading, loading, [true, false]],
])('%s', (_, look, channel, hideChannel, [atOnce, later]) => {
  const ended: string[] = [];
  ModalWait(true, 'Wait', { look, onEnded: () => ended.push('ended'), channel });
  expect(isCovered()).toBe(true);
  ModalWait(false, '', { channel: hideChannel });
  expect(isCovered()).toBe(atOnce);
  // 12 steps of 50 ms make 600, more than the 500 that the curtain takes.
  for (let i = 0; i < 12; i++) clock.step(50);
  expect([isCovered(), ended]).toEqual([later, later ? [] : ['ended']]);
});

test('the loading screen comes back when a cover that took its place goes', () => {
  const ended: string[] = [];
  ModalWait(true, 'Connecting', { channel: loading });
  ModalWait(true, '', { look: 1, onEnded: () => ended.push('ended') });
  ModalWait(false);
  expect([isCovered(), ended]).toEqual([true, ['ended']]);
  // Without the channel this changes nothing, as the loading screen is already the one shown.
  ModalWait(false);
  expect(isCovered()).toBe(true);
  ModalWait(false, '', { channel: loading });
  for (let i = 0; i < 12; i++) clock.step(50);
  expect(isCovered()).toBe(false);
});

test.each([
  ['cover', 1, 0],
  ['loading screen', 0, loading],
])('a tap takes a %s off only when it allows that', (_, look, channel) => {
  // The cover is added to the layer anew whenever it is shown, so it is the last child.
  const tap = () =>
    DisplayLayerManager.Instance.layer_Popup.children.at(-1)!.emit('click', undefined as never);
  for (const allows of [false, true]) {
    ModalWait(true, '', { look, isHide: allows, channel });
    tap();
    expect(isCovered()).toBe(!allows);
  }
});
