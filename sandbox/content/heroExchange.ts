import { q_godexchange } from '../../src/data/config/gods/godGrowthTables';
import { rows } from './content';

const CRYSTALS = -22;

/** By the stars of the hero. */
rows(q_godexchange, [
  { q_id: 4, q_cost: `${CRYSTALS},20` },
  { q_id: 5, q_cost: `${CRYSTALS},100` },
]);
