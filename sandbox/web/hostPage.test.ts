/*
 * Runs the text of host.js in an empty Node context whose globals are a hand-made page, then
 * checks what the script did to that page: the lines it put over the game, or the name it stored.
 * Each page has just enough for the path under test.
 */
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { World } from '../game/world';
import { hostScript } from './hostPage';
import { Site } from './site';

/** What the page shows over the game once its shell has been asked for something. */
function shownBy(operation: string, chosen: string | null): string[] {
  const shown: { textContent: string }[] = [];
  // Having no cookie makes the script's `match` throw, but its `try` has read `chosen` by then, so
  // the language still counts.
  const document = {
    createElement: () => ({ style: {} }),
    body: { appendChild: (element: { textContent: string }) => shown.push(element) },
  };
  const page = {
    document,
    location: { hash: '' },
    history: {},
    addEventListener() {},
    localStorage: { getItem: () => chosen },
    fetch: async () => ({ text: async () => '{}' }),
    URLSearchParams,
    // A new context has no timers of its own, and `tell` needs one to remove its line.
    setTimeout: () => {},
    answer: () => {},
  };
  const script = hostScript('en', new World().switches);
  // `shown` is read right after this, so a line must appear before the operation first waits.
  runInNewContext(`const window = globalThis; ${script}; native.${operation}('answer', '{}')`, page);
  return shown.map(({ textContent }) => textContent);
}

test('who buys or watches something reads in his language what a phone would do', () => {
  expect(shownBy('Recharge', null)).toEqual(['The store would ask here. You pay nothing.']);
  expect(shownBy('Recharge', 'ru')).toEqual(['Здесь магазин спросил бы об оплате. Вы ничего не платите.']);
  expect(shownBy('SdkShowRewardedAd', 'ru')).toEqual(['Здесь была бы реклама.']);
});

test('a guest whose browser has deleted what pages keep goes on as himself', async () => {
  const site = new Site(new World(), '/nowhere');
  // The login server answers a guest's uid with a cookie, which the page below hands back without
  // its attributes.
  const { headers } = await site.answer(new URL('http://sandbox/login-server/serverList?uid=guest1x'));
  const kept: string[][] = [];
  const page = {
    document: { cookie: `other=1; ${headers?.['set-cookie'].split(';')[0]}`, body: {} },
    localStorage: { length: 0, getItem: () => null, setItem: (...entry: string[]) => kept.push(entry) },
    location: {},
    history: {},
    addEventListener() {},
  };
  runInNewContext(`const window = globalThis; ${hostScript('en', site.world.switches)}`, page);
  expect(kept).toEqual([['uid', 'guest1x']]);
});
