/*
 * Drives `page.renew` with fake timers and a stubbed fetch to show when it reloads.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from './page';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('a repair waits until each file is there to its end, but not for ever', async () => {
  vi.useFakeTimers();
  const reload = vi.spyOn(page, 'reload').mockImplementation(() => {});
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ name: '/large.js' } as PerformanceEntry]);
  let end = () => {};
  // The body stays open until `end` closes it, so `arrayBuffer()` keeps waiting.
  const body = () => new ReadableStream({ start: file => void (end = () => file.close()) });
  vi.stubGlobal('fetch', async () => new Response(body()));

  void page.renew();
  await vi.advanceTimersByTimeAsync(5000);
  expect(reload).not.toHaveBeenCalled();
  end();
  // Advancing by 0 lets pending promises settle without moving time on.
  await vi.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledOnce();

  // This body is never closed, so the 15,000 ms limit brings the second reload.
  void page.renew();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reload).toHaveBeenCalledTimes(2);
});
