import type { HostPage } from '../../src/core/hostPage';

/**
 * The back button of a phone, as far as a browser has one: the game hears of each press, and a press in the city leaves it.
 * Runs in the page, so it may use nothing but its argument.
 */
export function makeBackButton(page: Pick<HostPage, 'backButtonEvent'>) {
  // Each press uses up an entry of the history. Browsers pass over those that were made without a touch, so a touch provides for
  // several presses. Where the game heeds none, the next one behind them leaves it.
  const PRESSES = 5;
  const entry = () => Number(history.state) || 0;
  let last = entry();
  let isLeaving = false;
  const leave = () => {
    isLeaving = entry() > 0;
    history.back();
  };

  addEventListener('pointerup', ({ button }) => {
    // A mouse may have a back button of its own.
    if (button) return;
    isLeaving = false;
    while (entry() < PRESSES) history.pushState(entry() + 1, '');
    last = PRESSES;
  });
  addEventListener('popstate', () => {
    // Browsers also lead forward again.
    const isPress = entry() < last;
    last = entry();
    if (isLeaving) leave();
    else if (isPress) (page.backButtonEvent ?? leave)();
  });
  return { ShowExitView: leave };
}
