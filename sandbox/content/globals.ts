import { q_globalcfg } from '../../src/data/config/globalProto';
import { rows } from './content';

// Values of the whole game, by the numbers under which the client asks for them.

const nameLengths = { default: 1018002, en: 1018005, ru: 1018009 };

rows(q_globalcfg, [
  ...Object.values(nameLengths).map(q_id => ({ q_id: String(q_id), q_val: '2,14' })),
  { q_id: '1001410', q_val: 'Wanderer' },
  // The level at which the news can be read in the game.
  { q_id: '1031002', q_val: '2' },
  { q_id: '1060001', q_val: '1,1,60' },
]);
