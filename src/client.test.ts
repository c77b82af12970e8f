/*
 * Starts the whole client against a faked transport, page and clock, and records each address it
 * asks for. Nothing may be fetched while the page has no width or the runtime's flag is not yet
 * true. After both, the version file, the art of the start-up package and the login screen must
 * follow in that order.
 */
import { expect, it, vi } from 'vitest';
import { startClient } from './client';
import { GameConfig } from './core/gameConfig';
import { GameProcess } from './core/gameProcess';
import { hostPage } from './core/hostPage';
import { cfg } from './framework/cfg';
import { services } from './framework/services';
import { clock } from './platform/clock';
import { device } from './platform/device';
import { page } from './platform/page';
import { transport } from './platform/resources/httpRequest';
import { textSettings } from './platform/text/measure';

it('comes up once the page has a width and its runtime is ready, and ends on the login screen', async () => {
  const asked: string[] = [];
  transport.send = async ({ url }) => {
    asked.push(url);
    // Refusing the Android version file makes the client fall back to the plain one, so both show
    // up in the list below.
    if (url.includes('_android_')) return { status: 404, data: undefined };
    const art = { name: 'AppPreload', sprites: {} };
    const data = url.endsWith('.fui')
      ? new TextEncoder().encode(JSON.stringify(art)).buffer
      : new ArrayBuffer(40);
    return { status: 200, data: url.endsWith('.json') ? '{}' : data };
  };
  const settle = async () => {
    // Each round lets waiting promises and timers run before the clock moves by 100, so ten rounds
    // advance it by 1000.
    for (let i = 0; i < 10; i++) {
      await new Promise(done => setTimeout(done));
      clock.step(100);
    }
  };
  let resized = () => {};
  vi.spyOn(page, 'width', 'get').mockReturnValue(0);
  vi.spyOn(page, 'onceResized').mockImplementation(handler => {
    resized = handler;
  });
  const open = vi.fn();
  hostPage.cfg = { language: 'vn', LayoutCHN: true, resCdn: 'http://cdn', resVersion: 3 };
  hostPage.PROTO = {};
  // A truthy 1 must not count as ready: the list stays empty until this is exactly true.
  hostPage.InstantGameBoost = 1;
  device.agent = 'Android Mobile';

  startClient();
  services.loginScreen = { current: null, open };
  await settle();
  // The mocked width stays 0, so calling the handler is all that tells the client of a resize.
  resized();
  await settle();
  expect(asked).toEqual([]);
  hostPage.InstantGameBoost = true;
  await settle();

  expect(asked).toEqual([
    // The server has no art in the phone's own format.
    'http://cdn/version/vn_android_3.json',
    'http://cdn/version/vn_3.json',
    'http://cdn/res/uivn/AppPreload_atlas0.png',
    'http://cdn/res/uivn/AppPreload.fui',
  ]);
  // The views of the start-up package are code of their own.
  await expect.poll(() => open).toHaveBeenCalledExactlyOnceWith(false, true);
  expect(cfg).toMatchObject({ oslang: 'vn', d3PlatForm: 'web' });
  expect(textSettings.LayoutCHN).toBe(true);
  expect(GameProcess.Instance.State).toBe(GameConfig.StateLogin);
});
