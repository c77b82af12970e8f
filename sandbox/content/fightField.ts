import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_stand_pos } from '../../src/data/config/monsterTables';
import { rows } from './content';

const TROOP_SIZES = [1, 2, 3, 4, 5];

rows(
  q_stand_pos,
  TROOP_SIZES.map(size => ({ q_id: size, q_people_num: size })),
);

rows(q_globalcfg, [
  { q_id: '1000602', q_val: '1.2' }, // the radius of a body that has none of its own
  { q_id: '1000610', q_val: '60' }, // how much defence halves a blow, for each level
]);
