import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { World } from '../game/world';
import { hostScript } from './hostPage';

/** What the page shows over the game once its shell has been asked for something. */
function shownBy(operation: string, chosen: string | null): string[] {
  const shown: { textContent: string }[] = [];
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
    setTimeout: () => {},
    answer: () => {},
  };
  const script = hostScript('en', new World().switches);
  runInNewContext(`const window = globalThis; ${script}; native.${operation}('answer', '{}')`, page);
  return shown.map(({ textContent }) => textContent);
}

test('who buys or watches something reads in his language what a phone would do', () => {
  expect(shownBy('Recharge', null)).toEqual(['The store would ask here. You pay nothing.']);
  expect(shownBy('Recharge', 'ru')).toEqual(['Здесь магазин спросил бы об оплате. Вы ничего не платите.']);
  expect(shownBy('SdkShowRewardedAd', 'ru')).toEqual(['Здесь была бы реклама.']);
});
