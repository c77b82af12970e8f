/*
 * Checks that the store works alike when the browser's own one throws, is missing or is full.
 */
import { expect, test, vi } from 'vitest';
import { report } from '../report';
import { browserStore } from './browserStore';

/**
 * It already holds a value for "old", which the newer one kept in memory must hide.
 */
const full = {
  getItem: (key: string) => (key === 'old' ? 'kept' : null),
  removeItem() {},
  setItem() {
    throw new Error('no room');
  },
};
const forbidden = {
  get localStorage() {
    throw new Error('forbidden');
  },
};

test.each([
  ['forbids its store', forbidden],
  ['has no store', { localStorage: null }],
  ['has no room', { localStorage: full }],
])('a player is remembered until the page closes, though the browser %s', (_, page) => {
  vi.spyOn(report, 'error').mockImplementation(() => {});
  // The descriptor is copied, not the value: reading the forbidden one here would throw before the
  // store is even made.
  Object.defineProperty(globalThis, 'localStorage', {
    ...Object.getOwnPropertyDescriptor(page, 'localStorage'),
    configurable: true,
  });
  const store = browserStore();
  store.setItem('uid', 'anna');
  store.setItem('old', 'new');
  expect([store.getItem('uid'), store.getItem('old')]).toEqual(['anna', 'new']);
  expect(store.isFleeting?.('uid')).toBe(true);
  store.removeItem('uid');
  expect(store.getItem('uid')).toBe(null);
});
