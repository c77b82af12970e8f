import { running } from '../../core/running';
import { clock } from '../../platform/clock';
import { RESULT_PATIENCE } from '../constants';

/** So long before the patience ends, the line is checked. */
const CHECK_BEFORE = 1000;

/**
 * For a fight that has told its end. Without a connection it tells it again, and the wait begins then: also on a line
 * that has died in silence.
 */
export function waitForResult(fight: object, giveUp: () => void) {
  const { connectSystem } = running.process;
  if (connectSystem?.IS_SERVER_CONNECT === false) return;
  connectSystem?.ReqHeartMsg();
  clock.once(RESULT_PATIENCE - CHECK_BEFORE, fight, () => {
    if (clock.has(fight, giveUp)) connectSystem?.heartCheck();
  });
  clock.once(RESULT_PATIENCE, fight, giveUp);
}
