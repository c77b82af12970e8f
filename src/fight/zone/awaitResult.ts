import { running } from '../../core/running';
import { clock } from '../../platform/clock';
import { RESULT_PATIENCE } from '../constants';

/** For a fight that has told its end. Without a connection it tells it again, and the wait begins then. */
export function waitForResult(fight: object, giveUp: () => void) {
  const isOffline = running.process.connectSystem?.IS_SERVER_CONNECT === false;
  if (!isOffline) clock.once(RESULT_PATIENCE, fight, giveUp);
}
