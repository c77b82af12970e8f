/*
 * Drives the shared clock by hand and checks the order in which callbacks leave their notes.
 * `step` runs a whole frame, `endFrame` only the deferred calls. The clock is one object for all
 * the tests here and isn't reset between them, so whatever repeats or has no end must be cleared
 * by the test that started it.
 */
import { expect, test, vi } from 'vitest';
import { clock } from './clock';
import { report } from './report';

test('who is cleared by a deferred call before his own is not called', () => {
  const called: string[] = [];
  const [one, all] = [{}, {}];
  const refresh = () => called.push('one');
  clock.callLater(clock, () => {
    called.push('first');
    clock.clear(one, refresh);
    clock.clearAll(all);
    clock.callLater(clock, () => called.push('last'));
  });
  clock.callLater(one, refresh);
  clock.callLater(all, () => called.push('all'));
  clock.step(16);
  expect(called).toEqual(['first', 'last']);
});

test('deferred calls that ask for one another without end stop neither the game nor others, and are named once', () => {
  const error = vi.spyOn(report, 'error').mockImplementation(() => {});
  const panel = new (class Panel {
    fits = 0;
    fit(): void {
      this.fits++;
      clock.callLater(this, this.fill);
    }
    fill(): void {
      clock.callLater(this, this.fit);
    }
  })();
  const other = vi.fn();
  clock.callLater(panel, panel.fit);
  clock.step(16);
  // Of the 20 rounds in a frame `fit` has every other one, thus 10. The call left over is `fit`
  // again, so the next frame adds 10 more.
  const { fits } = panel;
  clock.callLater(other, other);
  clock.step(16);
  expect(panel.fits).toBe(2 * fits);
  expect(other).toHaveBeenCalledOnce();
  expect(error.mock.calls).toEqual([[expect.stringMatching(/Panel\.fi(t|ll)/)]]);

  clock.clearAll(panel);
  clock.step(16);
  expect(panel.fits).toBe(2 * fits);
});

test('who catches up, be it in a deferred call, shows first what is told once, and then what follows from anything', () => {
  const done: string[] = [];
  const note = (what: string) => () => done.push(what);
  clock.everyBeat(done, note('look'));
  clock.afterBurst(done, () => {
    done.push('tell');
    clock.callLater(done, note('draw'));
  });
  // The catch-up empties the queue from within, so `another` runs inside it, before `look`.
  clock.callLater(done, () => clock.catchUp());
  clock.callLater(done, note('another'));
  clock.endFrame();
  clock.clearAll(done);
  expect(done).toEqual(['tell', 'another', 'draw', 'look']);
});
