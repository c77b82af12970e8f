import { running } from '../../core/running';
import { clock } from '../../platform/clock';
import { RESULT_PATIENCE } from '../constants';

/** Whatever is sent now is lost. */
export const isOffline = (): boolean => running.process.connectSystem?.IS_SERVER_CONNECT === false;

/** For a fight that has told its end. Without a connection it tells it again, and the wait begins then. */
export function waitForResult(fight: object, giveUp: () => void) {
  if (!isOffline()) clock.once(RESULT_PATIENCE, fight, giveUp);
}
