import { q_globalcfg } from '../../src/data/config/globalProto';
import { rows } from './content';
import { say } from './say';

// Values of the whole game, by the numbers under which the client asks for them.

/** Seconds for which a stage of the campaign pays once to whoever waits there. */
export const IDLE_PERIOD = 30;

const values: Readonly<Record<number, string | number>> = {
  // the campaign
  1000616: 90, // seconds for a boss
  1000617: IDLE_PERIOD,

  // heroes
  1000112: 300, // the most room for them
  1000114: 10, // diamonds for one more
  1006006: 10, // so many weak ones are worth recycling

  // names
  1001410: say('Nomad', 'Путник'),
  1018002: '2,14', // shortest and longest, for languages without a row of their own
  1018005: '2,14',
  1018009: '2,14',

  // levels from which on somebody may talk to the world, the guild, friends and other servers
  1002101: 1,
  1002104: 1,
  1002107: 1,
  1002102: 1,
  1002110: 5,
  1034001: 1,
  1034002: 1,
  1002105: 3, // seconds between two lines for everybody

  // what shows from which level on
  1001413: 2, // free summons
  1001414: 5,
  1024002: 5, // goods that open in so many levels
  1031001: 5,
  1031002: 2, // the news

  1015001: '-12,-4,-1,-2', // the order of rewards, the last one first
  1060001: '1,1,60',
  1340001: 3, // seconds between two payments
};

rows(
  q_globalcfg,
  Object.entries(values).map(([q_id, value]) => ({ q_id, q_val: String(value) })),
);
