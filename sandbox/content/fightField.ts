import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_mapbase, q_stand_pos } from '../../src/data/config/monsterTables';
import { meadowBlocks } from '../models/meadow';
import { jsonSheet, rows } from './content';
import { say } from './say';
import { texts } from './texts';

const MEADOW = 'map_meadow';
const BLOCKS = `${MEADOW}_ABlock`;
const TEST_MAP = 3046;
const USUAL_ZONE_MAP = 3031;
const TROOP_SIZES = [1, 2, 3, 4, 5];

/** All fight in the same meadow: its model, its blocks, and where the player's troop and the other enter it. */
export const meadow = { modelId: MEADOW, magBlockData: BLOCKS, default: '-6,14;6,-14' };

texts({ fightMiss: say('Miss', 'Мимо') });

jsonSheet(BLOCKS, meadowBlocks);

rows(
  q_mapbase,
  [TEST_MAP, USUAL_ZONE_MAP].map(q_id => ({ q_id, mapName: 'Clover Meadow', music: 'nile,5000', ...meadow })),
);

rows(
  q_stand_pos,
  TROOP_SIZES.map(size => ({ q_id: size, q_people_num: size })),
);

rows(q_globalcfg, [
  { q_id: '1000602', q_val: '1.2' }, // the radius of a body that has none of its own
  { q_id: '1000610', q_val: '60' }, // how much defence halves a blow, for each level
]);
